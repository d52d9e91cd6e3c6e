# checkout.sh CHECKOUT BUILD, read by the tests that start games by CHECKOUT/play: they do so in a folder where it finds
# the programs and the content of a build folder, and on a device where nobody has played.
set -eu
checkout=$1 build=$2

here=$(mktemp -d)
server= game=
trap 'kill $server $game 2>/dev/null || :; wait; rm -rf "$here"' EXIT
trap exit HUP INT TERM
export HOME="$here/own" TMPDIR="$here" SDL_VIDEODRIVER=dummy SDL_AUDIODRIVER=dummy
unset XDG_DATA_HOME DISPLAY WAYLAND_DISPLAY
cd "$here"
mkdir -p own tools/setup build/play/tools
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
