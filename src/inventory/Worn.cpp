#include "inventory/Worn.h"

#include "heroes/AbilitySources.h"
#include "heroes/CpUI_UnitProfile.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/CpUI_InvenUnit.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "party/CpUI_Party.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipSoulScroll.h"
#include "tooltips/TooltipUnit.h"

namespace {

// Whatever holds things: its number, the things, and the record that names them. Scrolls count from -1 down.
template <class Visit> void ForEachPlace(const Visit& visit) {
    auto all = [&](std::int64_t holder, auto& things, auto& serials) {
        for (int i = 0; i < std::ssize(things); ++i) visit(std::pair(holder, i), things[i], serials[i]);
    };
    for (const Shared<CUnitInfo>& hero : User::m_aUnit)
        if (hero->IsValid()) all(hero->data.Serial, hero->equip, hero->data.Equip);
    for (int i = 0; i < std::ssize(User::aSoulScroll); ++i)
        all(-1 - i, User::aSoulScroll[i]->m_aEquip, User::aSoulScroll[i]->m_Data.aEquip);
}

Shared<CItem> FreePlaceIn(const List<Shared<CItem>>& bag) {
    auto place = std::ranges::find_if(bag, [](auto& item) { return !item->IsValid(); });
    return place == bag.end() ? nullptr : *place;
}

void RedrawAll() {
    using Picker = CpUI_InvenItemPopUp;
    if (TooltipUnit::IsShow()) TooltipUnit::UpdateUI(TooltipUnit::m_UnitInfo);
    for (eTTSide side : {eTTSide::Left, eTTSide::Right})
        if (TooltipItem::IsShow(side)) TooltipItem::UpdateUI(side);
    if (Picker::IsShow()) Picker::UpdateUI(Picker::m_eUIState, Picker::m_eTab);
    if (CpUI_InvenItem::IsShow()) CpUI_InvenItem::m_This->UpdateUI();
    if (CpUI_InvenUnit::IsShow()) CpUI_InvenUnit::m_This->UpdateUI();
    if (CpUI_Party::IsShow()) CpUI_Party::m_This->UpdateUI();
    if (CpUI_UnitProfile::IsShow()) CpUI_UnitProfile::UpdateUI();
    TooltipSoulScroll::UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

}

Worn::Worn() {
    ForEachPlace(
        [this](Place place, const Shared<CItem>& thing, auto&) { m_Things[place] = thing->m_Data.Serial; });
}

std::function<void()> Worn::PutBack() const {
    return [before = m_Things, after = Worn().m_Things] {
        auto hasChanged = [&](Place place) {
            auto was = before.find(place), is = after.find(place);
            return was != before.end() && is != after.end() && was->second != is->second;
        };
        // In a bag, or where the change has brought it.
        auto find = [&](std::int64_t serial) {
            Shared<CItem> found = User::GetItem(serial, eFromType::Inven);
            if (!found) found = User::GetSoulStone(serial, eFromType::Inven);
            ForEachPlace([&](Place place, const Shared<CItem>& thing, I64&) {
                if (thing->m_Data.Serial == serial && hasChanged(place) && after.at(place) == serial)
                    found = thing;
            });
            return found;
        };
        ForEachPlace([&](Place place, const Shared<CItem>& thing, I64&) {
            if (!hasChanged(place) || thing->m_Data.Serial != after.at(place)) return;
            std::int64_t serial = before.at(place);
            const List<Shared<CItem>>& bag = place.first < 0 ? User::SoulStone : User::Item;
            if (Shared<CItem> other = serial != 0 ? find(serial) : FreePlaceIn(bag)) other->Swarp(thing);
        });
        ForEachPlace([&](Place place, const Shared<CItem>& thing, I64& serial) {
            if (hasChanged(place)) serial = thing->m_Data.Serial;
        });
        for (const Shared<CUnitInfo>& hero : User::m_aUnit)
            if (hero->IsValid()) Strengthen(*hero);
        RedrawAll();
    };
}
