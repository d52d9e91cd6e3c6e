#!/bin/sh
# apart.sh CHECKOUT BUILD: starts games by CHECKOUT/play, with the programs and the content of a build folder, while
# somebody else's server waits where a game looks for one. Fails when one of them gets to another's account.
set -eu
checkout=$1 build=$2

here=$(mktemp -d)
trap 'kill $others $game 2>/dev/null || :; wait; rm -rf "$here"' EXIT
others= game=
trap exit HUP INT TERM
export HOME="$here/own" TMPDIR="$here" SDL_VIDEODRIVER=dummy SDL_AUDIODRIVER=dummy
unset XDG_DATA_HOME DISPLAY WAYLAND_DISPLAY
cd "$here"
mkdir -p own others tools/setup build/play/tools
cp "$checkout/play" .
printf '%s\n' 'set -eu; say() { :; }; install_missing() { :; }; build() { :; }' >tools/setup/build.sh
ln -s "$build/content" build/content
ln -s "$build/game" "$build/tour" "$build/practice" build/play
ln -s /bin/true build/play/tools/build_content

fail() {
    printf '%s\n' "$1"
    tail -n 30 ./*.log
    exit 1
}
await() { # PROGRAM FILE: until the program has written it
    until [ -e "$2" ]; do
        kill -0 "$1" 2>/dev/null || fail "Nobody has written $2."
        sleep 0.1
    done
}

HOME="$here/others" "$build/practice/practice" build/content --tell port >others.log 2>&1 & others=$!
until [ -e port ] || ! kill -0 $others 2>/dev/null; do sleep 0.1; done # or the port is another's already
./play --tour pictures --only none >tour.log 2>&1 || fail "The tour doesn't get through."
! find others -name account | grep . || fail "The tour has played with somebody else's account."

data=own/.local/share/game
DISPLAY=none ./play >game.log 2>&1 & game=$!
await $game $data/settings.db
status=0
DISPLAY=none timeout 60 ./play >second.log 2>&1 || status=$?
[ $status = 1 ] || fail "The same player's game is open twice."
grep -q 'open already' second.log || fail "Nobody says why the game doesn't open."
kill $game
wait $game || :

before=$(cksum $data/settings.db)
DISPLAY=none timeout 60 ./play http://127.0.0.1:9/else >visit.log 2>&1 & game=$!
await $game $data/@http%3A%2F%2F127.0.0.1%3A9%2Felse/settings.db
kill $game
wait $game || :
[ "$before" = "$(cksum $data/settings.db)" ] || fail "Another content server has changed the player's settings."
