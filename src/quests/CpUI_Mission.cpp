/*
 * Draws the missions of the way that Mission::CurWay returns, fetched anew by each part. No
 * mission carries a mark of its own: whether it is done, current or still to come follows from
 * comparing its number with that of the player's current one. m_nPageNum and m_nProcNum choose
 * what is seen, and UpdateUI checks both against the lists before the other methods index them
 * unchecked.
 */
#include "quests/CpUI_Mission.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "quests/Mission.h"
#include "quests/Quest.h"
#include "ui/Tabs.h"

REGISTER(CpUI_Mission)

namespace {

using Mission::PageSize;

bool IsIn(const List<Row<CQuestData>>& rows, int nRow) { return nRow >= 0 && nRow < std::ssize(rows); }

// Missions are done in the order of their numbers.
bool IsBefore(Row<CQuestData> row, const CQuest& current) { return row->nIdx < current.m_Tbl->nIdx; }

// Some goals are either reached or not, whatever the server counts.
bool HasNoSteps(const CQuestData& mission) {
    constexpr int OneMore = 475;
    constexpr std::string_view codes[] = {"MissioN16", "MissioN55", "MissioN57", "MissioN58",
                                          "MissioN62", "MissioN63", "MissioN67", "MissioN68"};
    return mission.nIdx == OneMore || std::ranges::find(codes, mission.Code) != std::end(codes);
}

// Only the state decides for goals without steps; the others show the count, such as 3 / 10.
std::string StepOf(const CQuest& mission) {
    bool bDone = Quest::StateOf(mission) == eQuestState::Reward;
    if (HasNoSteps(*mission.m_Tbl)) return bDone ? "1 / 1" : "0 / 1";
    return Format("{0:n0} / {1:n0}", mission.m_Data.nGoalCnt, mission.m_Tbl->nTargetValue);
}

// An item with its name and how many of it there are. The names of its first reward are enough.
std::string ShowReward(const Ref<CpUI_ItemSlot>& slot, const CQuestData& quest) {
    const sQuestRewardInfo& reward = quest.aReward[0];
    Row<CItemData> item = ItemTbl::GetData(reward.Code);
    // A reward that isn't an item hides the slot and returns an empty text, so nothing of the
    // mission shown before remains.
    slot->SetActive(static_cast<bool>(item));
    if (!item) return "";
    slot->UpdateData(item);
    return Format("{0} X\u00a0{1:n0}", item->aName[CurLanguage], reward.nCnt);
}

}

void CpUI_Mission::GetButton::Show(bool bShow, bool bReady) const {
    m_usButton->SetActive(bShow);
    m_usButton->SetPicture(bReady ? "Btn_RN02" : "Btn_RN05");
    // Callers work out bReady separately, so a hidden button must keep its glow from showing.
    m_goGlow->SetActive(bShow && bReady);
}

void CpUI_Mission::Show(bool bShow, int nState) {
    if (!bShow) return Close(true);
    if (!Open()) return;
    // Has to come before UpdateUI, which draws whatever page and mission are set by then.
    if (nState == -1) Mission::UpdateStateInfo(false);
    UpdateUI();
}

void CpUI_Mission::UpdateUI() {
    if (!m_This) return;
    Mission::Way way = Mission::CurWay();
    // A way can lack a current mission or page, and the chosen numbers can lie outside its lists.
    // The content is then hidden, while the tabs are still drawn.
    bool bThere = way.mission && way.page && IsIn(way.missions, m_nProcNum) && IsIn(way.pages, m_nPageNum);
    ShowTabs(m_This->m_aTab, m_tabState);
    m_This->m_goContent->SetActive(bThere);
    if (!bThere) return;
    m_This->UpdateUI_Page();
    m_This->UpdateUI_List();
    m_This->UpdateUI_Mission();
}

void CpUI_Mission::UpdateUI_Page() {
    Mission::Way way = Mission::CurWay();
    Row<CQuestData> page = way.pages[m_nPageNum];
    eQuestState state = Quest::StateOf(*way.page);
    // Pages before the player's own are done, and his own is once its reward has been taken.
    bool bDone = IsBefore(page, *way.page) || state == eQuestState::Clear;
    Utility::SetTextWithFont(m_ulPage, page->Name[CurLanguage]);
    std::string strReward = ShowReward(m_PageReward, *page);
    Utility::SetTextWithFont(m_PageReward->m_Count, strReward);
    m_goGauge->SetActive(!bDone);
    // A later page shows its button too, but only the player's own page can be ready.
    m_PageGet.Show(!bDone, page == way.page->m_Tbl && state == eQuestState::Reward);
}

void CpUI_Mission::UpdateUI_List() {
    Mission::Way way = Mission::CurWay();
    const CQuest& current = *way.mission;
    eQuestState state = Quest::StateOf(current);
    int nDone = 0;
    for (int i = 0; i < PageSize; ++i) {
        // Rows count within the page, missions through all pages: with five to a page, row 3 of
        // page 2 is mission 13. The last page may fill only some of its rows.
        int nMission = m_nPageNum * PageSize + i;
        const ListRow& row = m_aRow[i];
        row.m_goRoot->SetActive(IsIn(way.missions, nMission));
        if (!IsIn(way.missions, nMission)) continue;
        Row<CQuestData> mission = way.missions[nMission];
        bool bCurrent = mission == current.m_Tbl;
        bool bDone = IsBefore(mission, current) || (bCurrent && state == eQuestState::Clear);
        Utility::SetTextWithFont(row.m_ulTitle, mission->Name[CurLanguage]);
        row.m_goDone->SetActive(bDone);
        row.m_ulState->SetActive(!bDone);
        Utility::SetTextWithFont(row.m_ulState, KW::Get(!bCurrent                    ? "STR_Mission022"
                                                        : state == eQuestState::Play ? "STR_GUILDWAR09"
                                                                                     : "STR_Mission023"));
        // A mission whose reward is waiting isn't ticked off yet but already counts for the gauge.
        // Two done and a third waiting fill 3 of 5, or 0.6.
        nDone += bDone || (bCurrent && state == eQuestState::Reward);
    }
    m_usGauge->SetFillAmount(static_cast<float>(nDone) / PageSize);
    // The chosen mission can lie on another page than the one shown, and the frame is then hidden.
    m_goSelect->SetActive(m_nPageNum == m_nProcNum / PageSize);
    const Vec3& place = m_aRow[m_nProcNum % PageSize].m_goRoot->Position();
    // Keeps its own z, so that it stays at its depth relative to the rows.
    m_goSelect->SetPosition({place.x, place.y, m_goSelect->Position().z});
}

void CpUI_Mission::UpdateUI_Mission() {
    Row<CQuestData> mission = Mission::CurWay().missions[m_nProcNum];
    Utility::SetTextWithFont(m_ulTitle, mission->Name[CurLanguage]);
    Utility::SetTextWithFont(m_ulPurpose, mission->Purpose[CurLanguage]);
    Utility::SetTextWithFont(m_ulTip, mission->aTip[CurLanguage]);
    Utility::SetTextWithFont(m_ulReward, ShowReward(m_Reward, *mission));
    UpdateUI_Buttons(mission);
}

void CpUI_Mission::UpdateUI_Buttons(Row<CQuestData> mission) {
    const CQuest& current = *Mission::CurWay().mission;
    eQuestState state = Quest::StateOf(current);
    bool bCurrent = mission == current.m_Tbl;
    bool bDone = IsBefore(mission, current) || state == eQuestState::Clear;
    m_usGo->SetActive(!bDone);
    // Missions still to come keep the button, but in gray.
    m_usGo->SetPicture(bCurrent ? "ButtonBlue" : "ButtonGray");
    m_Get.Show(!bDone, bCurrent && state == eQuestState::Reward);
    // Progress exists only in the player's current quest; the other missions are mere table rows
    // without a count.
    m_ulStep->SetActive(bCurrent && !bDone);
    if (bCurrent) Utility::SetTextWithFont(m_ulStep, StepOf(current));
}
