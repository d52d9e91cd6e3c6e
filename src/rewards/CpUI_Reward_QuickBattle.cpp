/*
 * Shows the battles of a quick run, a row each, and below them what the party has gained. The
 * results lie in static arrays, and CpUI_WorldMap::m_nQuickBattleRecvCnt tells which came last;
 * both must be set before Show. Show is called again for each further result, and rows already
 * drawn stay as they are.
 */
#include "rewards/CpUI_Reward_QuickBattle.h"

#include "battle/Stage.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "player/Possessions.h"
#include "ui/CpTweenCmd.h"
#include "world/CpUI_WorldMap.h"

REGISTER(CpUI_QBRewardItem)
REGISTER(CpUI_QBExpResult)
REGISTER(CpUI_Reward_QuickBattle)

using Result = CpUI_Reward_QuickBattle;

// Money has a line of its own.
static bool HasSlot(const REWARD& reward) {
    return reward.wIdx != 0 && eRewardType(reward.byType) <= eRewardType::Card;
}

// What was found pops up one by one.
void CpUI_QBRewardItem::UpdateUI(int nBattle, const QB_REWARD& reward) {
    Utility::SetTextWithFont(m_ulTitle, Format(KW::Get("STR_STAGEINFO_04"), nBattle));
    m_ulCost->SetText(fmt::format("-{}", Stage::m_Stage->tbl->nCostSP));
    m_ulRewardGold->SetText(ToText(reward.m_nGold, "n0"));
    // Finds of the battle before may not all be there yet.
    for (const Ref<CpTweenCmd>& queue : Owner().GetAllBelow<CpTweenCmd>()) Destroy(queue);
    for (const Ref<CpUI_RewardSlot>& slot : m_aReward) slot->SetActive(false);
    std::size_t nSlot = 0;
    for (const REWARD& found : reward.m_aReward) {
        if (!HasSlot(found)) continue;
        // Counts only finds that have a slot, so money causes no pause. The third find has nSlot 2
        // and a delay of 0.06, and is switched on at 0.56 seconds.
        float fDelay = 0.03f * static_cast<float>(nSlot);
        const Ref<CpUI_RewardSlot>& slot = m_aReward[nSlot++];
        slot->UpdateData(found);
        slot->Owner().SetScale(0.5f);
        // Queued on the row, which is already active, since the slot itself is still hidden.
        CpTweenCmd::Active(&Owner(), slot, true, 0.5f + fDelay);
        CpTweenCmd::Scale(slot, 0.07f, Vec3(1), fDelay, Curve::Linear);
    }
}

void CpUI_QBExpResult::UpdateUI() {
    Utility::SetTextWithFont(m_uITitle, KW::Get("STR_STAGEINFO_05"));
    Utility::SetTextWithFont(m_ulQuickBattleBtnTitle, KW::Get("STR_STAGEINFO_01"));
    Utility::SetTextWithFont(m_ulQuickBattle5BtnTitle, KW::Get("STR_STAGEINFO_02"));
    m_ulQuickBattleCnt->SetText(fmt::format("x {}( {} )", Stage::m_Stage->tbl->nBattleTicket,
                                            User::GetItemCnt(ItemTbl::GetData("RaidTick0"))));
    CpUI_QBExpResult_Item::ShowParty(m_aItem, Result::m_aUnitExp, Result::m_aLvUp);
    m_ulUserRewardExp->SetText(
        fmt::format("{} [FEB100]+{}", KW::Get("STR_EXPLORE_EXP"), ToText(Result::m_nUserExp, "n0")));
    m_UserExp->UpdateUI();
    m_StageMaxReward->UpdateUI();
}

void Result::InitRewardList() {
    m_aQBReward = {};
    m_nUserExp = 0;
    m_aUnitExp = {};
    m_aLvUp = {};
}

void Result::Show(bool bShow) {
    if (!bShow) {
        if (m_This) WindowSteps::ShrinkBox(m_This->m_goBox);
        return Close();
    }
    // The rows and the party's part read the stage's table without asking again.
    if (!Stage::m_Stage || !Stage::m_Stage->tbl) return;
    // Has to be asked before Open. The box grows only when the window is new, not with each
    // further battle.
    bool bNew = !m_This;
    if (!Open()) return;
    if (bNew) WindowSteps::GrowBox(m_This->m_goBox);
    m_This->UpdateUI();
}

void Result::UpdateUI() {
    Utility::SetTextWithFont(m_ulTitle, KW::Get("STR_STAGEINFO_03"));
    int nLast = CpUI_WorldMap::m_nQuickBattleRecvCnt;
    // The number is used as an index, so 0 is the first battle. Outside the ten rows only the
    // stage's reward is refreshed.
    if (nLast < 0 || nLast >= std::ssize(m_aItem)) return m_ExpResult->m_StageMaxReward->UpdateUI();
    for (int i = 0; i < std::ssize(m_aItem); ++i) {
        // Asked before SetActive changes the answer. With nLast 2, rows 0 and 1 are kept if they
        // were showing, and row 2 is drawn. A new run starts at 0, which redraws row 0 and hides
        // the others.
        bool bKnown = i < nLast && m_aItem[i]->Owner().IsActiveSelf();
        m_aItem[i]->SetActive(i <= nLast);
        if (i <= nLast && !bKnown) m_aItem[i]->UpdateUI(i + 1, m_aQBReward[i]);
    }
    // The first battle starts the list from its beginning; later ones bring the newest row to the
    // centre.
    if (nLast == 0)
        m_DragPanel->ResetToStart();
    else
        m_goItemRoot->Recenter(&m_aItem[nLast]->Owner());
    m_ExpResult->UpdateUI();
}

void Result::UpdateUI_StageMaxLvReward() {
    if (m_This) m_This->m_ExpResult->m_StageMaxReward->UpdateUI();
}
