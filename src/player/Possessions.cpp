/*
 * Finds, counts, adds and removes things in the player's lists. The templates at the top reach
 * each record through RecordOf, so units, items and cards share one search. A failed search gives
 * a null pointer or -1, and At turns -1 into null, which lets the Add functions chain lookups and
 * test the result once. They look for the serial first, then for a free place, fill the object
 * there and save a new mark under its serial in DB. Removing clears the object in its place and
 * leaves the list's length alone.
 */
#include "player/Possessions.h"

#include "player/DB.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "player/model/CPartyInfo.h"

namespace {

// Units keep their record in data, items and cards in m_Data; the templates below need an overload
// for each type they search.
const UNIT_DATA& RecordOf(const CUnitInfo& unit) { return unit.data; }
const ITEM_DATA& RecordOf(const CItem& item) { return item.m_Data; }
const CARD_DATA& RecordOf(const CCard& card) { return card.m_Data; }

// A serial of 0 stands in every empty place and names nothing.
template <class Places> auto Find(const Places& places, std::int64_t serial) {
    // The result is a Shared pointer whatever the list holds. A hero's equip has Own pointers and
    // the bags have Shared ones, so the hit is converted to the type of none, which also gives all
    // returns the one type that auto demands.
    Shared<std::remove_cvref_t<decltype(**places.begin())>> none;
    if (serial == 0) return none;
    for (const auto& thing : places)
        if (RecordOf(*thing).Serial == serial) return decltype(none)(thing);
    return none;
}

// Finds the first item with this code. IsValid is asked before the table row is read, since an
// empty place may have no row.
Shared<CItem> Find(const List<Shared<CItem>>& places, std::string_view code) {
    for (const Shared<CItem>& item : places)
        if (item->IsValid() && item->m_Tbl->code == code) return item;
    return nullptr;
}

// None outside.
template <class T> Shared<T> At(const List<Shared<T>>& places, int place) {
    // The size is compared as a signed number, so the -1 that FindFree gives for a full list is
    // caught here and becomes null.
    return place >= 0 && place < std::ssize(places) ? places[place] : nullptr;
}

// Those that the player has paid for. The server may grant more than there are.
template <class T> auto Usable(const List<Shared<T>>& places, int count) {
    // first() must not be asked for more than the list has: 60 paid places in a list of 50 give a
    // view of 50. The view starts at place 0, so an index found in it is also the index in the
    // list. It owns nothing and is meant for immediate use.
    return std::span(places).first(std::min<std::size_t>(count, places.size()));
}

constexpr auto isFree = [](const auto& thing) { return RecordOf(*thing).Serial == 0; };

template <class Places> int FindFree(const Places& places) {
    auto found = std::ranges::find_if(places, isFree);
    return found == places.end() ? -1 : static_cast<int>(found - places.begin());
}
template <class Places> int CountFree(const Places& places) {
    return static_cast<int>(std::ranges::count_if(places, isFree));
}

// Goes by IsValid instead of the serial, and its callers pass whole lists, so things beyond the
// paid places count too.
template <class Places> int CountValid(const Places& places) {
    return static_cast<int>(std::ranges::count_if(places, [](auto& thing) { return thing->IsValid(); }));
}
int CountUnits(const List<Shared<CUnitInfo>>& places, Row<CUnitData> tbl) {
    // A null row would otherwise equal the tbl of every unit that has none.
    if (!tbl) return 0;
    return static_cast<int>(std::ranges::count_if(places, [&](auto& unit) { return unit->tbl == tbl; }));
}
// Adds up what the places contain, not the places: stacks of 30 and 12 give 42.
int CountWhere(const List<Shared<CItem>>& places, auto&& isCounted) {
    int count = 0;
    for (const Shared<CItem>& item : places)
        if (isCounted(*item)) count = SumOf(count, item->m_Data.nCount);
    return count;
}
int CountItems(const List<Shared<CItem>>& places, Row<CItemData> tbl) {
    // An unknown row counts nothing, even though places without an item may have a null row too.
    return CountWhere(places, [&](const CItem& item) { return tbl && item.m_Tbl == tbl; });
}

}

namespace User {

// Heroes and pets are searched apart, so a pet's serial is not found unless bPet is set.
Shared<CUnitInfo> GetUnit(std::int64_t Serial, bool bPet) { return Find(bPet ? m_aPet : m_aUnit, Serial); }
Shared<CUnitInfo> GetPet(std::int64_t Serial) { return Find(m_aPet, Serial); }
Shared<CCard> GetCard(std::int64_t Serial) { return Find(Card, Serial); }
Shared<CItem> GetEssence(std::int64_t Serial) { return Find(Essence, Serial); }
Shared<CItem> GetEssence(std::string_view strCode) { return Find(Essence, strCode); }
Shared<CItem> GetPiece(std::int64_t Serial) { return Find(Piece, Serial); }
Shared<CItem> GetMedal(std::int64_t Serial) { return Find(Medal, Serial); }
Shared<CItem> GetMedal(std::string_view strCode) { return Find(Medal, strCode); }

Shared<CItem> GetItem(std::int64_t Serial, eFromType fromType) {
    if (fromType == eFromType::Inven) return Find(Item, Serial);
    // Any type but Inven means worn items, and these are looked for on heroes, not on pets.
    for (const Shared<CUnitInfo>& unit : m_aUnit)
        if (Shared<CItem> worn = Find(unit->equip, Serial)) return worn;
    return nullptr;
}
Shared<CItem> GetItem(std::int64_t Serial) {
    Shared<CItem> item = GetItem(Serial, eFromType::Inven);
    return item ? item : GetItem(Serial, eFromType::UnitEquip);
}

Wearer GetWearer(std::int64_t Serial) {
    // Without this, serial 0 would match the first empty slot and name a hero who wears nothing
    // there.
    if (Serial == 0) return {};
    for (const Shared<CUnitInfo>& unit : m_aUnit)
        for (int nSlot = 0; nSlot < std::ssize(unit->equip); ++nSlot)
            if (unit->equip[nSlot]->m_Data.Serial == Serial) return {unit, static_cast<eEquipSlot>(nSlot)};
    return {};
}

Shared<CItem> GetSoulStone(std::int64_t Serial, eFromType fromType) {
    return fromType == eFromType::Inven ? Find(SoulStone, Serial) : nullptr;
}
Shared<CItem> GetSoulStone(std::int64_t Serial) {
    // The bag comes first, then the scrolls. AddSoulStone relies on both, so that a stone already
    // set in a scroll is updated there and not added to the bag.
    if (Shared<CItem> stone = Find(SoulStone, Serial)) return stone;
    for (const Shared<CSoulScroll>& scroll : aSoulScroll)
        if (Shared<CItem> stone = Find(scroll->m_aEquip, Serial)) return stone;
    return nullptr;
}

Shared<CUnitInfo> GetUnitAt(int nIdx) { return At(m_aUnit, nIdx); }
Shared<CUnitInfo> GetPetAt(int nIdx) { return At(m_aPet, nIdx); }

int FindEmptyUnitSlot() { return FindFree(Usable(m_aUnit, data.byUnitSlotCnt)); }
int FindEmptyPetSlot() { return FindFree(Usable(m_aPet, data.byPetSlotCnt)); }
int FindEmptyItemSlot() { return FindFree(Usable(Item, data.byItemSlotCnt)); }
int FindEmptySlot() { return FindFree(Usable(Card, data.byCardSlotCnt)); }
// Essences, pieces and medals have no paid limit, so the whole list is searched.
int FindEmptyEssenceSlot() { return FindFree(Essence); }
int FindEmptyPieceSlot() { return FindFree(Piece); }
int FindEmptyMedalSlot() { return FindFree(Medal); }
int FindEmptySoulStoneSlot() { return FindFree(Usable(SoulStone, data.bySoulStoneSlotCnt)); }

int GetEmptyUnitSlotCnt() { return CountFree(Usable(m_aUnit, data.byUnitSlotCnt)); }
int GetEmptyPetSlotCnt() { return CountFree(Usable(m_aPet, data.byPetSlotCnt)); }
int GetEmptyItemSlotCnt() { return CountFree(Usable(Item, data.byItemSlotCnt)); }
int GetEmptySlotCnt() { return CountFree(Usable(Card, data.byCardSlotCnt)); }
int GetEmptyPieceSlotCnt() { return CountFree(Piece); }

int GetUnitCnt() { return CountValid(m_aUnit); }
int GetUnitCnt(Row<CUnitData> tbl) { return CountUnits(m_aUnit, tbl); }
int GetPetCnt() { return CountValid(m_aPet); }
int GetPetCnt(Row<CUnitData> tbl) { return CountUnits(m_aPet, tbl); }
int GetItemCnt(Row<CItemData> tbl) { return CountItems(Item, tbl); }
int GetEssenceCnt(Row<CItemData> tbl) { return CountItems(Essence, tbl); }
int GetEssenceCnt(std::string_view strCode) { return GetEssenceCnt(ItemTbl::GetData(strCode)); }
int GetPieceCnt(Row<CItemData> tbl) { return CountItems(Piece, tbl); }
int GetPieceCnt(std::uint16_t wIdx) { return GetPieceCnt(ItemTbl::GetData(wIdx)); }
int GetMedalCnt(Row<CItemData> tbl) { return CountItems(Medal, tbl); }

int GetOwnedCnt(Row<CItemData> tbl) {
    int nCount = 0;
    // Adds up the five bags. Worn items and stones set in scrolls lie outside them and are not
    // counted.
    for (const auto* place : {&Item, &Essence, &Piece, &Medal, &SoulStone}) nCount += CountItems(*place, tbl);
    return nCount;
}

int GetItemCount(int wIdx) {
    // Compares the index in the record, not the table row. Index 0 stands for no item and gives 0.
    return CountWhere(Item, [&](const CItem& item) { return wIdx != 0 && item.m_Data.wIdx == wIdx; });
}

Shared<CItem> GetWeakestPotion(eItemType type) {
    Shared<CItem> weakest;
    for (const Shared<CItem>& item : Item) {
        // Places without a row are passed over before the type is read.
        if (!item->m_Tbl || item->m_Tbl->itemType != type) continue;
        // Only a smaller value replaces the one found, so the earlier place wins a tie: values of
        // 50, 20 and 20 give the second item.
        if (!weakest || item->m_Tbl->nValueMin < weakest->m_Tbl->nValueMin) weakest = item;
    }
    return weakest;
}

// Takes the first match in the present order of Item, so sorting the bag can change which of
// several stacks this names.
std::int64_t GetItemSerial(Row<CItemData> tbl) {
    for (const Shared<CItem>& item : Item)
        if (tbl && item->m_Tbl == tbl) return item->m_Data.Serial;
    return 0;
}

bool HaveCard() { return CountValid(Card) > 0; }

bool CheckChainUnit(std::string_view BaseCode) {
    return std::ranges::any_of(
        m_aUnit, [&](auto& unit) { return unit->IsValid() && unit->tbl->strBaseCode == BaseCode; });
}

Shared<CUnitInfo> GetCurPartyLeader(eParty type) {
    // The kind may have no parties and the parties no current one; both end in null.
    Shared<CPartyInfo::CParty> party = aParty[type] ? aParty[type]->CurParty() : nullptr;
    if (!party) return nullptr;
    for (const auto& member : party->m_aMember)
        if (member->bLeader) return GetUnit(member->serial);
    return nullptr;
}

static bool Remove(const Shared<CUnitInfo>& unit) {
    // The object stays in its place and is cleared there, so whoever still keeps the pointer sees
    // an empty unit.
    if (unit) unit->Init();
    return static_cast<bool>(unit);
}
bool RemoveUnit(std::int64_t Serial, bool bPet) { return Remove(GetUnit(Serial, bPet)); }
bool RemovePet(std::int64_t Serial) { return Remove(GetPet(Serial)); }

bool RemoveItem(const Shared<CItem>& removeItem, int nCnt) {
    // Only what lies in Item can be removed; a worn item is refused because it isn't in that list.
    if (!removeItem || nCnt < 1 || !Item.Contains(removeItem) || !removeItem->IsValid()) return false;
    // Of 10, taking 3 leaves 7 under the same serial, while taking 10 or 12 clears the place.
    if (removeItem->m_Data.nCount > nCnt) {
        removeItem->m_Data.nCount -= nCnt;
    } else {
        // The mark is stored under the serial, so it must be deleted before Init clears the item.
        DB::Delete_NewKey(ToText(removeItem->m_Data.Serial));
        removeItem->Init();
    }
    return true;
}

static void MarkAsNew(std::int64_t serial, bool bNew) {
    // With bNew false nothing is written or deleted, so marks saved earlier outlive the lists that
    // come at login.
    if (bNew) DB::Save_NewKey(ToText(serial));
}

static void Add(const Shared<CUnitInfo>& place, const UNIT_DATA& unit, bool bNew) {
    // place is null when the list is full. The mark is saved only once UpdateData has accepted the
    // record.
    if (place && place->UpdateData(unit, false)) MarkAsNew(unit.Serial, bNew);
}
void AddUnit(const UNIT_DATA& unit, bool bNew) {
    if (!GetUnit(unit.Serial)) Add(GetUnitAt(FindEmptyUnitSlot()), unit, bNew);
}
void AddPet(const UNIT_DATA& unit, bool bNew) {
    if (!GetPet(unit.Serial)) Add(GetPetAt(FindEmptyPetSlot()), unit, bNew);
}

void AddCard(const CARD_DATA& card, bool bNew) {
    Row<CItemData> tbl = ItemTbl::GetData(card.wIdx);
    Shared<CCard> place = At(Card, FindEmptySlot());
    // Everything is checked before the place is touched, so a dropped card leaves it free.
    if (!tbl || !place || GetCard(card.Serial)) return;
    place->m_Data = card;
    place->m_Tbl = tbl;
    // UpdateCard is given no arguments, so the record and the row have to be set before it.
    place->UpdateCard();
    MarkAsNew(card.Serial, bNew);
}

// Brings the player's own item up to date, or puts a new one into a free place.
static void Add(const Shared<CItem>& own, const Shared<CItem>& place, const ITEM_DATA& item, bool bNew,
                std::optional<eItemType> type = {}) {
    Row<CItemData> tbl = ItemTbl::GetData(item.wIdx);
    // With a type given, a record of another type is dropped: a medal passed to AddPiece goes
    // nowhere. A full list matters only for a new item, since one that the player has needs no
    // free place.
    if (!tbl || (type && tbl->itemType != *type) || (!own && !place)) return;
    // Only a free place is cleared first; an item that the player already has is updated as it
    // stands.
    if (!own) place->Init();
    (own ? own : place)->UpdateItem(item, tbl);
    MarkAsNew(item.Serial, bNew);
}

void AddItem(const ITEM_DATA& item, bool bNew) {
    // Looks in the bag alone and names no type, so any row in the table is accepted. At login
    // RecvItemData has already given worn items to their heroes.
    Add(GetItem(item.Serial, eFromType::Inven), At(Item, FindEmptyItemSlot()), item, bNew);
}
void AddEssence(const ITEM_DATA& item, bool bNew) {
    Add(GetEssence(item.Serial), At(Essence, FindEmptyEssenceSlot()), item, bNew, eItemType::Essence);
}
void AddPiece(const ITEM_DATA& item, bool bNew) {
    Add(GetPiece(item.Serial), At(Piece, FindEmptyPieceSlot()), item, bNew, eItemType::Piece);
}
void AddMedal(const ITEM_DATA& item, bool bNew) {
    Add(GetMedal(item.Serial), At(Medal, FindEmptyMedalSlot()), item, bNew, eItemType::Medal);
}
void AddSoulStone(const ITEM_DATA& item, bool bNew) {
    // The server may give more than the player has places for.
    Add(GetSoulStone(item.Serial), At(SoulStone, FindFree(SoulStone)), item, bNew, eItemType::SoulStone);
}

}
