/*
 * Decides which of the two mission ways is shown and answers the buttons of its window. Tab, page
 * and chosen mission are kept in the statics of CpUI_Mission; the tab, arrow and list handlers
 * change them and then have the window redrawn. CurWay puts a Way together anew from the tables
 * and the player's records at each call, so it follows the tab. Claiming and going first check
 * that what is chosen is what the record stands at.
 */
#include "quests/Mission.h"

#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "player/User.h"
#include "quests/Quest.h"
#include "tooltips/TooltipExplore.h"
#include "ui/MsgBox.h"

namespace {

using eTabType = CpUI_Mission::eTabType;
using Mission::Way;

Shared<CQuest> RecordOf(eQuestType type) {
    const auto& quests = User::QuestInfo[type];
    // Only the first record of a type counts; without one the callers get null and have to test
    // for it.
    return quests.empty() ? nullptr : quests.front();
}

Way WayOf(eTabType tab) {
    using enum eQuestType;
    if (tab == eTabType::Guild)
        return {QuestTbl::m_aMission1, QuestTbl::m_aMissionClear_1, RecordOf(Mission_1),
                RecordOf(MissionClear_1)};
    return {QuestTbl::m_aMission0, QuestTbl::m_aMissionClear_0, RecordOf(Mission_0),
            RecordOf(MissionClear_0)};
}

bool IsIn(const Shared<CQuest>& quest, eQuestState state) { return quest && Quest::StateOf(*quest) == state; }
bool HasReward(const Way& way) {
    return IsIn(way.mission, eQuestState::Reward) || IsIn(way.page, eQuestState::Reward);
}
bool IsFinished(const Way& way) {
    // Steps count from 0, so of 5 pages the last is step 4. A claimed page before that doesn't
    // finish the way.
    return IsIn(way.page, eQuestState::Clear) && way.page->m_Data.byStep + 1 == std::ssize(way.pages);
}

void ChooseWay() {
    Way knight = WayOf(eTabType::Knight), guild = WayOf(eTabType::Guild);
    eTabType& tab = CpUI_Mission::m_tabState;
    // A waiting reward decides first, the knight's before the guild's. Otherwise a finished way
    // gives place to the other, and if neither is finished the tab stays.
    if (HasReward(knight))
        tab = eTabType::Knight;
    else if (HasReward(guild))
        tab = eTabType::Guild;
    else if (IsFinished(guild))
        tab = eTabType::Knight;
    else if (IsFinished(knight))
        tab = eTabType::Guild;
}

bool IsChosen(const Shared<CQuest>& mission) {
    const auto& missions = Mission::CurWay().missions;
    int nChosen = CpUI_Mission::m_nProcNum;
    // The range is checked because Click_Btn_List stores its row unchecked.
    return mission && nChosen >= 0 && nChosen < std::ssize(missions) && missions[nChosen] == mission->m_Tbl;
}

}

namespace Mission {

Way CurWay() { return WayOf(CpUI_Mission::m_tabState); }

void Show(bool bShow, int nState) {
    if (bShow) UpdateStateInfo(true);
    CpUI_Mission::Show(bShow, nState);
}

void UpdateStateInfo(bool bTab) {
    // Must come before CurWay, which reads the tab chosen here.
    if (bTab) ChooseWay();
    Way way = CurWay();
    if (!way.mission || !way.page) return;
    CpUI_Mission::m_nPageNum = way.page->m_Data.byStep;
    CpUI_Mission::m_nProcNum = way.mission->m_Data.byStep;
    // The mission has moved on already, but the page waits for its reward.
    bool bPageWaits =
        IsIn(way.page, eQuestState::Reward) && CpUI_Mission::m_nPageNum + 1 < std::ssize(way.pages);
    // Chooses the last mission of the waiting page, so that page and mission match: on page 0 that
    // is PageSize - 1. On the last page the mission's own step is kept.
    if (bPageWaits) CpUI_Mission::m_nProcNum = CpUI_Mission::m_nPageNum * PageSize + PageSize - 1;
}

void Click_Btn_Tab(int nTab) {
    if (nTab < 0 || nTab >= static_cast<int>(eTabType::CNT))
        return CpDebug::Log("Mission.Click_Btn_Tab().BUG;");
    CpUI_Mission::m_tabState = static_cast<eTabType>(nTab);
    UpdateStateInfo(false);
    CpUI_Mission::UpdateUI();
}

// Behind the last page comes the first.
void Click_Btn_Arrow(int nDirection) {
    int nPages = static_cast<int>(CurWay().pages.size());
    if (nDirection < 0 || nDirection >= CNT) return CpDebug::Log("Mission.Click_Btn_Arrow().BUG;");
    // The remainder below can't be taken by 0.
    if (nPages == 0) return;
    // One step left is taken as nPages - 1 steps right, so the sum never goes below 0: with 5
    // pages, left of page 0 is (0 + 4) % 5 = 4.
    int nWay = nDirection == Left ? nPages - 1 : 1;
    CpUI_Mission::m_nPageNum = (CpUI_Mission::m_nPageNum + nWay) % nPages;
    CpUI_Mission::UpdateUI();
}

void Click_Btn_List(int nRow) {
    CpUI_Mission::m_nProcNum = CpUI_Mission::m_nPageNum * PageSize + nRow;
    CpUI_Mission::UpdateUI();
}

void SendQuestRewardReq(int nGiftType) {
    if (nGiftType != OfMission && nGiftType != OfPage) return;
    m_nGiftType = nGiftType;
    Way way = CurWay();
    const Shared<CQuest>& target = nGiftType == OfPage ? way.page : way.mission;
    bool bShown =
        nGiftType == OfPage ? target && target->m_Data.byStep == CpUI_Mission::m_nPageNum : IsChosen(target);
    // The player may have leafed to another page or chosen another mission; only the one on record
    // can be claimed.
    if (!bShown || !IsIn(target, eQuestState::Reward)) return MsgBox::Notice(KW::Get("STR_Mission024"));
    Quest::Claim(target);
}

void Click_Btn_Go() {
    Way way = CurWay();
    if (!IsChosen(way.mission)) return MsgBox::Notice(KW::Get("STR_Mission025"));
    // The first call finds no message box and asks; a call while one is open goes on to the stage.
    if (!MsgBox::bShow()) return MsgBox::Ask(KW::Get("STR_MESSAGE_87"), eCmd::MU_GoBtn);
    TooltipExplore::MoveToStage(way.mission->m_Tbl->eNaviType);
}

}
