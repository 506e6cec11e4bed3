# What ./run, ./test, bench/run and tools/lint.sh share: install what is missing, then build. Sourced, not run.
set -euo pipefail
cd "$(dirname "${BASH_SOURCE[0]}")/.."

# What is new enough in Debian 12 has a number in its name; later systems have it without.
llvm='' boost=''
grep -qs bookworm /etc/os-release && llvm=-19 boost=1.81
packages=(clang$llvm libclang-rt$llvm-dev llvm$llvm lld$llvm clang-format$llvm clang-tidy$llvm cmake ninja-build ccache
    qt6-base-dev qt6-declarative-dev qt6-declarative-dev-tools qt6-websockets-dev qt6-httpserver-dev qt6-multimedia-dev
    libqt6sql6-sqlite libboost-json$boost-dev libicu-dev libgl-dev libvulkan-dev
    qml6-module-qtqml qml6-module-qtqml-models qml6-module-qtqml-workerscript qml6-module-qtquick
    qml6-module-qtquick-controls qml6-module-qtquick-layouts qml6-module-qtquick-shapes
    qml6-module-qtquick-templates qml6-module-qtquick-window
    fonts-noto-core fonts-noto-extra python3-fonttools python3-shapely)

say() { printf '\n== %s\n' "$*"; }
die() { printf '\n%s\n' "$*" >&2; exit 1; }

install_missing() {
    local missing=() package installed
    installed=$(dpkg-query -W -f='/${Package} ${db:Status-Status}/' "${packages[@]}" 2>/dev/null) || true
    for package in "${packages[@]}"; do
        [[ $installed == *"/$package installed/"* ]] || missing+=("$package")
    done
    [ ${#missing[@]} = 0 ] && return
    command -v apt-get >/dev/null || die "Goalward builds on Debian 12 and later. Missing here: ${missing[*]}"
    say "Installing ${#missing[@]} packages: ${missing[*]}"
    local as_root=()
    if [ "$(id -u)" != 0 ]; then
        as_root=(sudo)
        sudo apt-get --version >/dev/null || die "Only root can install them: apt-get install ${missing[*]}"
    fi
    "${as_root[@]}" apt-get update -qq || die "The list of packages can't be fetched. Is the network there?"
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" \
        >/dev/null || die "The packages can't be installed. Try: apt-get install ${missing[*]}"
}

# build FOLDER [CMake options ...]: everything, or $target alone. What it prints of a good build is one line that counts
# up, or one for each tenth where that is no terminal: many a machine that runs tests ends what is silent for ten minutes.
build() {
    local folder=build/$1
    shift
    local -x LANG=${LANG:-C.UTF-8}  # without one, Qt 6.8 complains about it once for each page
    export NINJA_STATUS='%p '
    export CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime
    export CCACHE_DEPEND=1  # reads no file twice: the first build takes an eighth less
    # CMake knows every file by its full path. A clone that was moved couldn't be built, and a copy would build what
    # lies at the old place.
    local place=$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "$folder/CMakeCache.txt" 2>/dev/null)
    [ "$place" -ef . ] || rm -rf "$folder"
    if [ ! -f "$folder/build.ninja" ]; then
        say "Preparing $folder"
        cmake -S . -B "$folder" -G Ninja -DCMAKE_CXX_COMPILER=clang++$llvm \
            -DCMAKE_CXX_COMPILER_LAUNCHER="${COMPILER_LAUNCHER:-ccache}" "$@" >"$folder.log" 2>&1 ||
            { tail -n 30 "$folder.log" >&2; rm -f "$folder/build.ninja"; die "CMake failed: see $folder.log"; }
    fi
    # Clang refuses what it has precompiled of headers that a system update replaced. Ninja doesn't notice: they are dated
    # as of their package, which may be older than the last build.
    local header
    for header in "$folder"/{src,tests}/*/CMakeFiles/*/cmake_pch.hxx.pch; do
        [ ! -f "$header" ] || [ -z "$(find /var/lib/dpkg/info -name '*-dev*.list' -newer "$header")" ] || rm "$header"
    done
    say "Building $folder"
    local make=(cmake --build "$folder" ${JOBS:+-j "$JOBS"} ${target:+--target "$target"})
    if [ -t 1 ]; then "${make[@]}"
    else "${make[@]}" | sed -uE '/^ *[0-9]*[1-9]% /d; s/^( *[0-9]+%) .*/\1/' | stdbuf -oL uniq
    fi || die "The build failed: the first error above tells why."
}

mkdir -p build
