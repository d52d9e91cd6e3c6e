/*
 * Turns a reward into a model that windows can draw, either a hero or an item. Both ways in, by
 * REWARD and by code, choose the table from the type and end in one of the two local Show
 * functions, which give an empty result for a missing row. The other methods read whichever of the
 * two is set.
 */
#include "rewards/ShownReward.h"

#include "core/Def.h"
#include "core/Language.h"
#include "core/resources/SoundMgr.h"
#include "ui/MsgBox.h"

namespace {

constexpr int GuildCoin = 780;
constexpr std::pair<eRewardType, int> money[] = {
    {eRewardType::Gold, Def::MONEY_INDEX}, {eRewardType::HeroCoin, Def::HCOIN_INDEX},
    {eRewardType::Gem, Def::GEM_INDEX},    {eRewardType::GP, Def::GP_INDEX},
    {eRewardType::GCoin, GuildCoin},
};
// These bring their own row of the item table, while the money above has fixed ones.
constexpr eRewardType items[] = {eRewardType::Item, eRewardType::Card, eRewardType::SP, eRewardType::AP};

bool IsItem(eRewardType type) { return std::ranges::find(items, type) != std::end(items); }
auto FindMoney(eRewardType type) {
    return std::ranges::find(money, type, &std::pair<eRewardType, int>::first);
}

ShownReward Show(Row<CUnitData> tbl) {
    if (!tbl) return {};
    auto hero = Shared<CUnitInfo>::Make();
    hero->tbl = tbl;
    // Besides the row only the level is set; the rest of the data keeps its defaults.
    hero->data.byLevel = 1;
    return {hero, {}};
}

ShownReward Show(Row<CItemData> tbl, int nCount) {
    if (!tbl) return {};
    auto item = Shared<CItem>::Make();
    item->m_Tbl = tbl;
    item->m_Data.nCount = nCount;
    return {{}, item};
}

}

ShownReward ShownReward::Of(const REWARD& reward) {
    auto type = static_cast<eRewardType>(int(reward.byType));
    if (type == eRewardType::Unit) return Show(UnitTbl::GetData(reward.wIdx));
    if (IsItem(type)) return Show(ItemTbl::GetData(reward.wIdx), reward.nOverlapedCnt);
    // For money the index of the reward isn't used: GCoin leads to row 780, whatever wIdx says.
    if (auto row = FindMoney(type); row != std::end(money))
        return Show(ItemTbl::GetData(static_cast<std::uint16_t>(row->second)), reward.nOverlapedCnt);
    return {};
}

ShownReward ShownReward::Of(eRewardType type, std::string_view strCode, int nCount) {
    if (type == eRewardType::Unit) return Show(UnitTbl::GetData(strCode));
    // A code names its row directly, so money needs no fixed index here.
    if (IsItem(type) || FindMoney(type) != std::end(money)) return Show(ItemTbl::GetData(strCode), nCount);
    return {};
}

void ShownReward::ShowOn(const Ref<CpUI_ItemSlot>& slot, const Ref<CpUI_UnitIcon>& icon) const {
    slot->SetActive(static_cast<bool>(item));
    icon->SetActive(static_cast<bool>(hero));
    if (hero) icon->UpdateUI(hero, false, true, true);
    if (!item) return;
    // Weapons and armour are drawn from the item alone; everything else is given its count as
    // well.
    if (item->m_Tbl->itemType == eItemType::Weapon || item->m_Tbl->itemType == eItemType::Armor)
        slot->UpdateData(item);
    else
        slot->UpdateMsgData(item, item->m_Data.nCount);
}

// Needs a hero or an item, as Name and Grade do: without a hero they read the item unasked. Test
// the result of Of first.
void ShownReward::Announce(std::string_view strText, int nCount) const {
    SoundMgr::PlayUIEffectSound("Shop_Buy");
    MsgBox::Open(eMsgBoxType::GiftItem, strText, Name(), eCmd::CloseMsgBox, eCmd::CloseMsgBox, "default",
                 "default", hero ? hero->tbl->Code : item->m_Tbl->code, nCount, -1,
                 hero ? hero->tbl->IconCode : item->m_Tbl->iconResCode, Grade());
}

std::string_view ShownReward::Name() const {
    return hero ? hero->tbl->aName[CurLanguage] : item->m_Tbl->aName[CurLanguage];
}

eGrade ShownReward::Grade() const { return hero ? hero->tbl->grade : item->m_Tbl->nGrade; }
