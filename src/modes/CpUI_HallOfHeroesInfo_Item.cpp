/*
 * Fills one row with what a fighter has done in a battle: his hero, his battles, his damage and
 * his share in the damage of all. The share is reckoned over BattleRecord::m_BattleRecordInfo each
 * time, so the info that is handed in should come from that same record.
 */
#include "modes/CpUI_HallOfHeroesInfo_Item.h"

#include "battle/stage/Team.h"
#include "core/Utility.h"
#include "lobby/UserProfile.h"
#include "player/User.h"
#include "ui/Figures.h"

REGISTER(CpUI_HallOfHeroesInfo_Item)

static std::int64_t DamageOfAll() {
    std::int64_t nSum = 0;
    for (const auto& fighter : BattleRecord::m_BattleRecordInfo.m_aBRInfo) nSum += fighter.m_Data.nAccumDmg;
    return nSum;
}

// The record says too little of a hero to know how far he can grow; only the player's own is known better.
static void ShowHero(const Ref<CpUI_UnitIcon>& icon, const BattleRecord::CBattleRoom_Info& info) {
    Shared<CUnitInfo> own = info.m_Data.szName == User::data.chName ? UserProfile::OwnFace() : nullptr;
    // The player's own hero is used only if he is the unit in the record; otherwise the icon is
    // made from the recorded unit and level.
    if (own && own->data.wIdx == info.m_Data.wUnitIdx) return icon->UpdateUI(own, true, true, false);
    icon->UpdateUI(Stage::MakeInfo(info.m_UnitTbl, info.m_Data.byUnitLv), true, false, false);
}

void CpUI_HallOfHeroesInfo_Item::UpdateUI(const BattleRecord::CBattleRoom_Info& info, bool bMVP) {
    const BATTLE_RECORD_INFO& data = info.m_Data;
    m_UserLevel->SetText(AtLevel(int(data.byLv)));
    Utility::SetTextWithFont(m_UserName, ToText(data.szName), false);
    Utility::SetLabelPos_Auto(Alignment::Left, m_UserLevel, m_UserName, -10);
    if (info.m_UnitTbl) ShowHero(m_UnitIcon, info);
    m_BattleCnt->SetText(ToText(data.wBattleCnt));
    m_Dmg->SetText(ToText(data.nAccumDmg, "n0"));
    // With 250 of 1000 damage the share is 0.25 and the label reads 25%. It is never shown above
    // 100%.
    float fShare = std::min(ShareOf(data.nAccumDmg, static_cast<float>(DamageOfAll())), 1.0f);
    m_DmgRate->SetText(ToText(fShare * 100, "f0") + "%");
    m_Mvp->SetActive(bMVP);
}
