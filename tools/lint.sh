#!/usr/bin/env bash
# Finds what the compiler lets pass, and ends with 1 if there is anything: C++ that isn't formatted, lines of pages that
# are too long, names in them that don't exist, and bugs that clang-tidy knows.
# tools/lint.sh --mend formats the code instead of complaining. A part of a path after that keeps clang-tidy, which takes
# longest, to your files: tools/lint.sh --mend features/news
source "$(dirname "$0")/common.sh"
install_missing
format=(--dry-run --Werror)
case ${1:-} in
    --mend) format=(-i); shift ;;
    -*) die "tools/lint.sh [--mend] [PART OF A PATH]" ;;
esac
jobs=${JOBS:-$(nproc)}
found=0

say "Format of the C++ files"
find src tests bench \( -name '*.cpp' -o -name '*.h' \) -print0 |
    xargs -0 -P "$jobs" -n 16 clang-format$llvm "${format[@]}" || found=1
say "Lines of pages over 120 characters"  # a long text in one may be the reason
! LC_ALL=C.UTF-8 grep -rnE --include='*.qml' '.{121}' src tests | grep -vE '"[^"]{60,}"' || found=1

target=all_qmltyperegistrations build test -DCMAKE_BUILD_TYPE=Debug -DSANITIZE=ON
say "Pages"
cmake --build build/test -j "$jobs" --target all_qmllint -- -k0 --quiet 2>&1 |
    sed -E '/^(FAILED: |cd |ninja: )/d; /^Info: /,+2d' || found=1  # most infos are lists that Qt 6.4 takes for unknown

say "Bugs in src"
# What is compiled as one is read as one, too.
mapfile -t batches < <(grep -rl --include='unity_*.cxx' "$PWD/src/.*${1:-}" build/test/src)
run-clang-tidy$llvm -quiet -p build/test -j "$jobs" "^$PWD/src/.*${1:-}" "${batches[@]}" >build/tidy.log 2>&1 ||
    { grep -vE '^(\[ *[0-9]+/|Running |[0-9]+ warnings? |$)' build/tidy.log; found=1; }
! grep -q ' for 0 files ' build/tidy.log || die "No file there has \"$1\" in its path."

[ $found = 0 ] && say "Nothing found"
exit $found
