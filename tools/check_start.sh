#!/usr/bin/env bash
# check_start.sh GAME: starts the game without a display on an empty data folder. Fails unless it reaches its first
# screen and can load all others, and if the log or a page tells of an error.
set -uo pipefail
game=$1
folder=$(mktemp -d)
trap 'rm -rf "$folder"' EXIT
export QT_QPA_PLATFORM=offscreen QT_QUICK_BACKEND=software
export LSAN_OPTIONS="suppressions=$(dirname "$0")/../tests/leaks.txt:print_suppressions=0"
printf '\n== Starting the game on an empty data folder\n'
env -u DISPLAY -u QT_QPA_PLATFORM "$game" --version || exit 1
timeout 120 "$game" --data "$folder/data" --check-pages >"$folder/log" 2>&1
ended=$?
errors=$(grep -E ' \[Error\] |ERROR: |runtime error: |\.(qml|js):[0-9]+' "$folder/log")
if [ $ended != 0 ] || [ -n "$errors" ]; then
    tail -n 60 "$folder/log"
    printf '\nThe game did not start cleanly (exit code %s).\n%s\n' "$ended" "$errors"
    exit 1
fi
echo "The game reached its first screen and loaded all others without an error."
