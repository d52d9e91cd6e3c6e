#!/bin/sh
# apart.sh CHECKOUT BUILD: starts games by CHECKOUT/play, with the programs and the content of a build folder, while
# somebody else's server waits where a game looks for one. Fails when one of them gets to another's account.
. "$(dirname "$0")/checkout.sh"

mkdir others
HOME="$here/others" "$build/practice/practice" build/content --tell port >others.log 2>&1 & server=$!
until [ -e port ] || ! kill -0 $server 2>/dev/null; do sleep 0.1; done # or the port is another's already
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
