#pragma once

#include "data/tables/ItemTbl.h"
#include "data/tables/RewTbl.h"
#include "net/protocol/NetResult.h"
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
    void Win(const CRankRewData& tier, std::span<REWARD_S> won);
    // The same where the reply only shows it: the game is told to add it.
    REWARD_S Give(std::string_view code, int count);

    // One that lies in the bag, is worn or set; none when the player has no such thing.
    ITEM_DATA_S* Find(I64 serial);
    ITEM_DATA_S* Find(const CItemData& kind); // the first one
    // Uses up so many of them. False, and nothing changes, when the player has fewer.
    bool Spend(I64 serial, int count);
    // The same for replies, which say how many are left; without a serial when the player has fewer.
    ITEM_S_S Use(I64 serial, int count);
    void Remove(I64 serial); // with the cards in it

    UNIT_ITEM_DATA_S WornBy(const UNIT_DATA_S& hero); // with the cards in it
    bool IsInSocket(I64 card);
    int FreePlaces(); // for items
    int FreePlacesForCards();
    int FreePlacesForSoulStones();
    // Whether so many of these can come, heroes and pets among them.
    NET_RESULT RoomFor(std::string_view code, int count = 1);

    void Begin();
    void Lend();
    List<ITEM_DATA_S>& PlaceOf(eItemType type);
    Array<List<ITEM_DATA_S>*, 5> Places() { return {&items, &essences, &pieces, &medals, &soulStones}; }
    FIELDS(items, essences, pieces, medals, soulStones, cards, soulScrolls)
};
inline Kept<Bag> bag;

inline Row<CItemData> RowOf(const ITEM_DATA_S* item) { return item ? ItemTbl::GetData(item->wIdx) : nullptr; }
