#!/bin/sh
# ended.sh CHECKOUT BUILD: starts a game by CHECKOUT/play, with the programs and the content of a build folder, and ends
# the script or the game's server by force. Fails when any other of the three stays open.
. "$(dirname "$0")/checkout.sh"

# What play starts notes who it is.
rm build/play/practice build/play/game
mkdir build/play/practice
for program in practice/practice game; do
    printf '%s\n' '#!/bin/sh' "echo \$\$ >'$here/${program#*/}.id'" "exec '$build/$program' \"\$@\"" >build/play/$program
    chmod +x build/play/$program
done
trap 'kill $(cat ./*.id) 2>/dev/null || :; wait; rm -rf "$here"' EXIT

mkfifo open
for ended in play practice; do
    timeout 300 cat open >$ended.log & reader=$! # as long as one of them can write
    DISPLAY=none ./play >open 2>&1 & echo $! >play.id
    until grep -q 'Window opened' $ended.log; do
        kill -0 $reader 2>/dev/null || fail "The game doesn't start."
        sleep 0.1
    done
    kill -KILL "$(cat $ended.id)"
    wait $reader || fail "Something stays open when $ended has ended."
done
