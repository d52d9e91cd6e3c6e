#include "player/Possessions.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "tour/Windows.h"

namespace {

using enum eTTSide;
using State = TooltipItem::eUIState;

Shared<CItem> Find(const List<Shared<CItem>>& owned, std::string_view code) {
    return *std::ranges::find_if(
        owned, [&](const Shared<CItem>& item) { return item->IsValid() && item->m_Tbl->code == code; });
}
void Show(const Shared<CItem>& item, State state = State::Default, eTTSide side = Right) {
    TooltipItem::Show(item, state, side);
}

// The first hero's weapon, and another one that he can't wear or that is better in some ways.
void Compare(std::string_view code) {
    TooltipUnit::m_UnitInfo = User::m_aUnit[0];
    Show(User::m_aUnit[0]->equip[0], State::UnitEquip, Left);
    Show(Find(User::Item, code));
}

// Everything that there can be to say.
void ShowTheRichest() {
    auto item = Shared<CItem>::Make(*User::m_aUnit[0]->equip[1]);
    item->m_Data.byUpgrade = 15;
    item->m_fUpAddValue = 640;
    item->m_aUpExOption.fill({.eEffect = eContEff::ReduceDmgByFenlow, .fMultiValue = 0.025f});
    item->m_aOption.fill({.eEffect = eContEff::ReduceDmgByGorzan, .fMultiValue = 0.045f});
    item->m_Data.bLock = {};
    for (Own<CCard>& card : item->m_aCard) card->Copy(User::Card[0]);
    Show(item, State::UnitEquip);
}

}

static const Windows items{
    {"item-richest", ShowTheRichest},
    {"item-worn", [] { Show(User::m_aUnit[0]->equip[1], State::UnitEquip, Right); }},
    {"item-compared", [] { Compare("WeapA0002"); }},
    {"item-other-class", [] { Compare("WeapM0000"); }},
    {"item-potion", [] { Show(Find(User::Item, "SpPotion0")); }},
    {"item-design", [] { Show(Find(User::Item, "Design001")); }},
    {"item-card", [] { TooltipItem::Show(User::Card[0], State::Default, Right); }},
    {"item-essence", [] { Show(Find(User::Essence, "Essence00")); }},
    {"item-keepsake", [] { Show(Find(User::Piece, "Piece0030")); }},
    {"item-medal", [] { Show(Find(User::Medal, "Medal0006")); }},
    {"item-soul-stone", [] { Show(Find(User::SoulStone, "SoulT0004")); }},
};
