#!/bin/sh
# play.sh BUILD: starts the practice server and lets the game play by itself, from the first start on a new device
# to the lobby and through every window that the tour knows. The programs and the content are those of a build
# folder. Fails when the game doesn't get there, or when anybody has logged an error.
set -eu
build=$1
limit=3000 # seconds that nobody needs, not even on a machine with much else to do

device=$(mktemp -d)
trap 'kill $server 2>/dev/null || :; wait; rm -rf "$device"' EXIT
trap exit HUP INT TERM
export HOME="$device" XDG_DATA_HOME="$device" TMPDIR="$device"
mkdir "$device/build"
ln -s "$build/content" "$device/build/content"
cd "$device"

fail() {
    printf '%s\n' "$1"
    tail -n 30 ./*.log
    exit 1
}

# Waits for a line of a program's log, as long as the program runs, and prints what stands behind the text.
await() {
    until grep -q "$3" "$2"; do
        kill -0 "$1" 2>/dev/null || return 1
        sleep 0.1
    done
    sed -n "s/.*$3//p" "$2"
}

timeout $limit "$build/practice/practice" build/content 0 --noon >server.log 2>&1 &
server=$!
port=$(await $server server.log 'waits at port ') || fail "The practice server doesn't start."

timeout $limit "$build/tour" "$port" --marks --german >tour.log 2>&1 || fail "The game doesn't get through."

# The game itself opens its window, and ends when somebody closes it.
SDL_VIDEODRIVER=dummy SDL_AUDIODRIVER=dummy timeout $limit "$build/game" >game.log 2>&1 &
game=$!
await $game game.log 'Window opened' >/dev/null || fail "The game doesn't start."
kill $game
wait $game || fail "The game doesn't end as it should."

! grep -h '\[error\]' ./*.log || fail "These errors were logged."
