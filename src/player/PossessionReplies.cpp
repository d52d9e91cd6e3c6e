/*
 * Sorts the server's login lists into holders and bags. Items, cards and soul stones are first
 * offered to what may hold them, and reach the Add functions only when nothing takes them; the
 * other kinds go there directly. Holders are recognised by serials stored earlier, so scroll
 * records must come before soul stones, just as heroes come before items. Everything is added with
 * bNew false, so no new mark is saved.
 */
#include "player/Possessions.h"
#include "player/Replies.h"
#include "player/model/CItem.h"
#include "player/model/CPartyInfo.h"

// After login the server lists everything that the player owns. What is worn, socketed or set goes to its
// holder, whose record names it; the rest goes into the player's lists.

namespace User {

void RecvUnitData(const UNITINVEN_RES_S_TO_C& recv) {
    for (const UNIT_DATA& unit : Valid(recv.aUnit, recv.wCount)) AddUnit(unit, false);
}

void RecvPetData(const PETINVEN_RES_S_TO_C& recv) {
    for (const UNIT_DATA& unit : Valid(recv.aUnit, recv.wCount)) AddPet(unit, false);
    // A list may come in several replies; the parties are updated once, after the last one.
    if (recv.byEnd == 1)
        for (const Shared<CPartyInfo>& parties : aParty) parties->UpdateParty();
}

// False when the holder has nothing with this serial.
template <std::size_t N>
static bool Wear(Array<Own<CItem>, N>& equip, const Array<I64, N>& serials, const ITEM_DATA& item) {
    // Both arrays share their slot order: with serials {0, 70, 0}, item 70 goes to equip[1].
    auto found = std::ranges::find(serials, item.Serial);
    // Empty slots have serial 0 as well, so an item without a serial would otherwise land in the
    // first of them.
    if (item.Serial == 0 || found == serials.end()) return false;
    CItem& worn = *equip[found - serials.begin()];
    worn.Init();
    worn.UpdateItem(item, ItemTbl::GetData(item.wIdx));
    return true;
}

void RecvItemData(const ITEMINVEN_RES_S_TO_C& recv) {
    for (const ITEM_DATA& item : Valid(recv.aItem, recv.wCount)) {
        auto wears = [&](auto& unit) { return Wear(unit->equip, unit->data.Equip, item); };
        if (item.wIdx != 0 && !std::ranges::any_of(m_aUnit, wears)) AddItem(item, false);
    }
}

static bool Mount(const CARD_DATA& card) {
    // any_of stops at the first item that takes the card, so it ends up in one place.
    auto takes = [&](auto& item) { return item->TakeCard(card); };
    auto wears = [&](auto& unit) { return std::ranges::any_of(unit->equip, takes); };
    return std::ranges::any_of(m_aUnit, wears) || std::ranges::any_of(Item, takes);
}

void RecvCardData(const CARDINVEN_RES_S_TO_C& recv) {
    for (const CARD_DATA& card : Valid(recv.aCard, recv.wCount))
        if (!Mount(card)) AddCard(card, false);
}

void RecvEssenceData(const ESSENCEINVEN_RES_S_TO_C& recv) {
    for (const ITEM_DATA& essence : Valid(recv.aEssence, recv.wCnt)) AddEssence(essence, false);
}
void RecvPieceData(const PIECEINVEN_RES_S_TO_C& recv) {
    for (const ITEM_DATA& piece : Valid(recv.aPiece, recv.wCount)) AddPiece(piece, false);
}
void RecvMedalData(const MEDALINVEN_RES_S_TO_C& recv) {
    for (const ITEM_DATA& medal : Valid(recv.aMedal, recv.wCnt)) AddMedal(medal, false);
}

void RecvSoulScrollData(const SOULSCROLL_RES_S_TO_C& recv) {
    // RecvSoulStoneData looks for its stones among the serials stored here.
    for (int i = 0; i < std::ssize(aSoulScroll); ++i) aSoulScroll[i]->m_Data = recv.aSoulScroll[i];
}

void RecvSoulStoneData(const SOULSTONEINVEN_RES_S_TO_C& recv) {
    for (const ITEM_DATA& stone : Valid(recv.aSoulStone, recv.wCount)) {
        auto holds = [&](auto& scroll) { return Wear(scroll->m_aEquip, scroll->m_Data.aEquip, stone); };
        if (stone.wIdx != 0 && !std::ranges::any_of(aSoulScroll, holds)) AddSoulStone(stone, false);
    }
}

}
