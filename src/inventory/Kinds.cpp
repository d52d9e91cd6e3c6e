/*
 * Two tables describe the inventory: Kinds tells for each tab where its things are kept and how
 * many places it has, States tells for each eUISubState its tab and its work. Both are read by
 * enum value, so the order of their entries matters. The methods of Kind turn a place or a serial
 * into a Possession, which hides from the caller whether an item or a card is behind it.
 */
#include "inventory/Kinds.h"

#include "core/Def.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "tooltips/TooltipItem.h"

namespace {

using enum InvenItem::eUISubState;

// The upper row of the window first, then the lower one.
constexpr std::string_view EssenceCodes[] = {"Essence06", "Essence09", "Essence05", "Essence08", "Essence07",
                                             "Essence01", "Essence04", "Essence00", "Essence03", "Essence02"};
// The index is the place, so place 3 belongs to Medal0003. Kind::At checks a place against
// places() alone, so the list must be at least as long as MEDAL_SLOT_MAX.
constexpr std::string_view MedalCodes[] = {"Medal0000", "Medal0001", "Medal0002", "Medal0003", "Medal0004",
                                           "Medal0005", "Medal0006", "Medal0007", "Medal0008", "Medal0009"};

// In the order of eShowType. The places are functions, so that they follow User::data as it
// changes. Cards leave out aItem and find, and the methods below take these nulls as the sign to
// use User::Card.
const Array<Kind, 6> Kinds{
    Kind{.browse = Item,
         .sell = Sell_Item,
         .order = eInven::eItem,
         .places = [] { return int(User::data.byItemSlotCnt); },
         .aItem = &User::Item,
         .find = [](std::int64_t Serial) { return User::GetItem(Serial, eFromType::Inven); }},
    Kind{.browse = Card,
         .sell = Sell_Card,
         .order = eInven::eCard,
         .places = [] { return int(User::data.byCardSlotCnt); }},
    Kind{.browse = Essence,
         .sell = Sell_Essence,
         .order = eInven::CNT,
         .places = [] { return Def::ESSENCE_SLOT_MAX; },
         .aItem = &User::Essence,
         .find = User::GetEssence,
         .aCode = EssenceCodes},
    Kind{.browse = Piece,
         .sell = Sell_Piece,
         .order = eInven::ePiece,
         .places = [] { return Def::PIECE_SLOT_MAX; },
         .aItem = &User::Piece,
         .find = User::GetPiece},
    Kind{.browse = Medal,
         .sell = Sell_Medal,
         .order = eInven::CNT,
         .places = [] { return Def::MEDAL_SLOT_MAX; },
         .aItem = &User::Medal,
         .find = User::GetMedal,
         .aCode = MedalCodes},
    Kind{.browse = SoulStone,
         .sell = Sell_SoulStone,
         .order = eInven::eSoulStone,
         .places = [] { return int(User::data.bySoulStoneSlotCnt); },
         .aItem = &User::SoulStone,
         .find = User::GetSoulStone},
};

// By eUISubState.
constexpr Array<State, 16> States{
    State{eShowType::ITEM, eWork::Browse}, {eShowType::CARD, eWork::Browse},
    {eShowType::ESSENCE, eWork::Browse},   {eShowType::ITEM, eWork::Sell},
    {eShowType::CARD, eWork::Sell},        {eShowType::ESSENCE, eWork::Sell},
    {eShowType::ITEM, eWork::Dismantle},   {eShowType::ESSENCE, eWork::Exchange},
    {eShowType::PIECE, eWork::Browse},     {eShowType::PIECE, eWork::Sell},
    {eShowType::PIECE, eWork::Make},       {eShowType::MEDAL, eWork::Browse},
    {eShowType::MEDAL, eWork::Sell},       {eShowType::SOULSTONE, eWork::Browse},
    {eShowType::SOULSTONE, eWork::Sell},   {eShowType::SOULSTONE, eWork::Dismantle},
};

}

bool Possession::IsSame(const Possession& other) const {
    // Validity comes first, because Serial() reads through item when there is no card. A card and
    // an item never match, even with equal serials.
    return *this && other && !card == !other.card && Serial() != 0 && Serial() == other.Serial();
}

void Possession::SetCount(int nCount) const {
    if (item) item->SetCount(nCount);
    // A card has no count, so any number from 1 up leaves it alone.
    if (card && nCount < 1) card->Init();
}

Possession InPanel() {
    constexpr eTTSide side = eTTSide::Right;
    if (!TooltipItem::IsShow(side)) return {};
    if (TooltipItem::aTTType[side] == eTTType::Card) return {.card = TooltipItem::aCard[side]};
    return {.item = TooltipItem::aItem[side]};
}

// Without codes a place is simply an index into the list, and null beyond its end. With codes the
// place is fixed, and the list is searched for the thing that belongs there.
Possession Kind::At(int nPlace) const {
    if (nPlace < 0 || nPlace >= places()) return {};
    if (!aItem) return {.card = nPlace < std::ssize(User::Card) ? User::Card[nPlace] : nullptr};
    if (aCode.empty()) return {.item = nPlace < std::ssize(*aItem) ? (*aItem)[nPlace] : nullptr};
    Row<CItemData> tbl = ItemTbl::GetData(aCode[nPlace]);
    // Without the test of tbl, an unknown code would match an item that has no table row either.
    auto owned = std::ranges::find_if(*aItem, [&](auto& item) { return tbl && item->m_Tbl == tbl; });
    if (owned != aItem->end()) return {.item = *owned};
    // A new item with only its table row set stands for what the player lacks, so the caller still
    // learns what belongs here. It isn't added to the list.
    auto missing = Shared<CItem>::Make();
    missing->m_Tbl = tbl;
    return {.item = missing};
}

Possession Kind::Find(std::int64_t Serial) const {
    if (find) return {.item = find(Serial)};
    return {.card = User::GetCard(Serial)};
}

// Counts valid entries rather than the length of the list, which may hold emptied ones.
int Kind::CountOwned() const {
    auto isThere = [](const auto& entry) { return entry->IsValid(); };
    return static_cast<int>(aItem ? std::ranges::count_if(*aItem, isThere)
                                  : std::ranges::count_if(User::Card, isThere));
}

const Kind& KindOf(eShowType tab) { return Kinds[tab]; }

eShowType TabOf(eItemType type) {
    switch (type) {
    case eItemType::Card: return eShowType::CARD;
    case eItemType::Essence: return eShowType::ESSENCE;
    case eItemType::Piece: return eShowType::PIECE;
    case eItemType::Medal: return eShowType::MEDAL;
    case eItemType::SoulStone: return eShowType::SOULSTONE;
    // Types without a tab of their own belong to the items.
    default: return eShowType::ITEM;
    }
}

// Dismantle_Item, for instance, is number 6 and gives ITEM with Dismantle. CNT has no entry and
// must not be passed.
State StateOf(InvenItem::eUISubState state) { return States[state]; }
