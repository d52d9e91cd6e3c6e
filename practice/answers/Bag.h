#pragma once

#include "data/tables/ItemTbl.h"
#include "net/protocol/SoulStone.h"
#include "practice/Account.h"

// Everything that the player owns beside heroes and pets, with what they wear and what scrolls and sockets
// hold.

struct Bag {
    List<ITEM_DATA_S> items, essences, pieces, medals, soulStones;
    List<CARD_DATA_S> cards;
    Array<SOUL_SCROLL_DATA_S, 4> soulScrolls;

    // What the player has won: things, money, a hero. In the record it goes to the game.
    REWARD_S Win(std::string_view code, int count);
    // The same where the reply only shows it: the game is told to add it.
    REWARD_S Give(std::string_view code, int count);

    void Begin();
    void Lend();
    List<ITEM_DATA_S>& PlaceOf(eItemType type);
    FIELDS(items, essences, pieces, medals, soulStones, cards, soulScrolls)
};
inline Kept<Bag> bag;
