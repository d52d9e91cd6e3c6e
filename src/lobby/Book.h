#pragma once

#include "net/protocol/Unit.h"
#include "player/model/CItem.h"

// The collection book: everybody and everything that there is to collect, owned or not. The player can see
// how a hero grows, and buy him.

namespace Book {

void Show(bool bShow);

enum class eUISubState { HERO, PET, ITEM, CARD, SOULSTONE, CNT };
inline eUISubState UISubState = eUISubState::HERO; // the open tab
void SetUIState(int nValue);

// Somebody or something to collect. Both are none where a chapter ends before its line does.
struct Entry {
    Row<CUnitData> unit;
    Row<CItemData> item;
    explicit operator bool() const { return unit || item; }
};

// What a tab shows: its chapters one after the other, each beginning on a new line.
struct Chapter {
    std::string_view strTitle; // KW
    int nFirst;                // the place of its first entry
};
struct Page {
    List<Entry> entries;
    List<Chapter> chapters; // those without entries are left out
};
inline Array<Page, 5> m_aPage; // by eUISubState
constexpr int EntriesPerLine(eUISubState tab) { return tab == eUISubState::CARD ? 7 : 8; }

// The entry after another one or before it, past places without any and around both ends.
int Neighbour(const List<Entry>& entries, int nPlace, bool bNext);

// The hero that is looked at, see BookHero.cpp. He is the one of UnitProfile.
void ShowHero(int nPlace, Row<CUnitData> unit);
// What the player gets for hero coins. None for who isn't sold.
Row<CUnitData> GoodsOf(Row<CUnitData> unit);

// The thing that is looked at, see BookItem.cpp.
void ShowItem(Row<CItemData> item);
void ShowCard(int nPlace, Row<CItemData> card);
inline Own<CItem> m_SelectedItemData;
inline bool m_bFindDesign = false; // a recipe makes it

// The server's replies
void RecvCanBuyUnit(const BUY_UNIT_CAN_RES_S_TO_C& recv);
void RecvBuyUnit(const BUY_UNIT_RES_S_TO_C& recv);

}
