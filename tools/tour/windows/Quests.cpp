/*
 * Opens the quest window on its tabs, and the missions, special events, attendance boards and
 * quest rewards around it. The helpers are templates on the tab or type, so each instance is a
 * plain function that can stand in the table without a lambda. Open does the navigation, and
 * OpenFestival and PressIn build on it. Where a window needs a certain progress, the player's own
 * quest records are changed before it opens. Steps that depend on the server's answer end in a
 * wait.
 */
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "quests/CpUI_Attendance.h"
#include "quests/CpUI_Quest.h"
#include "quests/CpUI_QuestInfo.h"
#include "quests/CpUI_QuestReward.h"
#include "rewards/CpUI_Reward_Quest.h"
#include "tour/Playing.h"
#include "tour/Windows.h"
#include "ui/MsgBox.h"
#include "world/WorldMap.h"

namespace {

// By its button, and its tab if it has one.
template <int State> void Open() {
    using enum CpUI_Quest::eUIState;
    // The first tab of the group that State belongs to. It relies on the order of the enum, with
    // the festival tabs after the ordinary ones and the level packs last: LvUpPack_1 gives
    // LvUpPack_0, Event_1 gives Event_0 and Weekly gives Daily.
    constexpr int First = State >= LvUpPack_0 ? LvUpPack_0 : State >= Event_0 ? Event_0 : Daily;
    Press(eCmd::QU_OpenQuest, First);
    // A tab's number counts from the first of its group, hence State - First. Story and Event_2
    // have no tab to press, so they are reached by the command with the full state, as is First
    // itself.
    bool bTab = State != First && State != Story && State != Event_2;
    bTab ? Press(eCmd::QU_ClickTab, State - First) : Command(eCmd::QU_OpenQuest, State);
}

// Only the first time brings the news with it.
template <int State, bool bNews = false> void OpenFestival() {
    // The setting is kept per player and has to be written before the window opens: 0 brings the
    // news, 1 says it has been seen.
    Settings::Set("EVENT_OPEN" + User::PlayerPrefsID(), static_cast<int>(!bNews));
    Open<State>();
}

template <int nEntry> void OpenSpecial() {
    Press(eCmd::EQ_OpenEventQuest);
    Press(eCmd::EQ_LeftSlot, nEntry);
}

// The first quest, as soon as it is there.
template <int State, eCmd Button> void PressIn() {
    Open<State>();
    // Half a second for the window to build its list, as the next line already reads the first row
    // from it.
    Playing::AdvanceFor(0.5f);
    Press(Button, CpUI_Quest::m_This->m_Normal.m_list->GetListIdx(0));
}
// As if the player were at this step of the story.
void AskForWay() {
    // A reference, so the player's own quest is changed, and it stays so afterwards.
    CQuest& last = *User::QuestInfo[eQuestType::Story].front();
    last.m_Data.byState = eQuestState::Play;
    last.m_Data.nGoalCnt = 0;
    // The stage is found by the quest's clear code, so that code has to name a stage on the map.
    // It is unlocked before the button that leads there is pressed.
    WorldMap::FindStage(last.m_Tbl->strClearCode).stage->bUnlock = true;
    PressIn<CpUI_Quest::Story, eCmd::QU_QuestNavi>();
}
// The server's answer brings it.
void WaitForReward() { Await(CpUI_Reward_Quest::IsPlay); }

template <eAttendanceType Type> void OpenVisits() { CpUI_Attendance::Show(true, static_cast<int>(Type)); }
// At the first login of a day. Today is marked on the month's board only once.
template <eAttendanceType Type> void OpenVisitsOfToday() {
    // The state is 1 only while the board opens, then 0, whatever it was before.
    User::m_Attendance.byAttendanceState = 1;
    OpenVisits<Type>();
    User::m_Attendance.byAttendanceState = 0;
}

void OpenMissions() {
    Press(eCmd::TUI_OpenPopupMenu);
    Press(eCmd::MU_OpenMission);
}

const Windows quests{
    {"quests-day", Open<CpUI_Quest::Daily>},
    {"quests-week", Open<CpUI_Quest::Weekly>},
    {"quests-month", Open<CpUI_Quest::Monthly>},
    {"quests-fighting", Open<CpUI_Quest::Battle>},
    {"quests-collecting", Open<CpUI_Quest::Collect>},
    {"quests-growing", Open<CpUI_Quest::Consume>},
    {"quests-story", Open<CpUI_Quest::Story>},
    {"quests-festival-news", OpenFestival<CpUI_Quest::Event_0, true>},
    {"quests-festival-1", OpenFestival<CpUI_Quest::Event_0>},
    {"quests-festival-2", OpenFestival<CpUI_Quest::Event_1>},
    {"quests-festival-3", OpenFestival<CpUI_Quest::Event_2>},
    {"quests-levels-1", Open<CpUI_Quest::LvUpPack_0>},
    {"quests-levels-2", Open<CpUI_Quest::LvUpPack_1>},
    {"quests-way", AskForWay},
    {"quests-way-to-stage",
     [] {
         AskForWay();
         // Answers the message box that AskForWay has brought up.
         MsgBox::ProcBtnCmd(MsgBox::eButton::Left, MsgBox::m_This);
     }},
    {"quests-claimed",
     [] {
         PressIn<CpUI_Quest::Battle, eCmd::QU_ProcReward>();
         WaitForReward();
     },
     2},
    {"quests-begin", [] { CpUI_QuestReward::Show(true, QuestTbl::GetData(10, 2)); }},
    {"quests-info", [] { CpUI_QuestInfo::Show(true, User::QuestInfo[eQuestType::Weekly].front()); }},
    {"missions-knight",
     [] {
         OpenMissions();
         Press(eCmd::MU_TabBtn, 0);
     }},
    {"missions-guild",
     [] {
         OpenMissions();
         Press(eCmd::MU_TabBtn, 1);
     }},
    {"missions-all-done",
     [] {
         // The ampersand belongs to the first name only: mission is the player's record itself,
         // while ownMission is a copy of it to restore from. The same goes for page and ownPage.
         CQuest &mission = *User::QuestInfo[eQuestType::Mission_1].front(), ownMission = mission;
         CQuest &page = *User::QuestInfo[eQuestType::MissionClear_1].front(), ownPage = page;
         for (eQuestType type : {eQuestType::Mission_1, eQuestType::MissionClear_1}) {
             CQuest& record = *User::QuestInfo[type].front();
             const auto& rows =
                 type == eQuestType::Mission_1 ? QuestTbl::m_aMission1 : QuestTbl::m_aMissionClear_1;
             // The record is moved to the last row of its table, and byStep is that row's index:
             // with 12 rows it is 11. The table must not be empty, since back() needs a row.
             record.m_Tbl = rows.back();
             record.m_Data.byStep = static_cast<std::uint8_t>(rows.size() - 1);
             record.m_Data.byState = eQuestState::Clear;
         }
         OpenMissions();
         Press(eCmd::MU_TabBtn, 1);
         // Assigning through the references puts table row, step and state back into the player's
         // records. It has to wait until the page has been opened with the changed ones.
         mission = ownMission;
         page = ownPage;
     }},
    {"missions-next-page",
     [] {
         OpenMissions();
         Press(eCmd::MU_ChangePage, 1);
         Press(eCmd::MU_OpenProc, 2);
     }},
    {"missions-claimed",
     [] {
         OpenMissions();
         Press(eCmd::MU_TabBtn, 0);
         Press(eCmd::MU_GetReward, 1);
         WaitForReward();
     },
     2},
    {"specials-hot-time", OpenSpecial<0>},
    {"specials-1", OpenSpecial<1>},
    {"specials-2", OpenSpecial<2>},
    {"specials-3", OpenSpecial<3>},
    {"specials-4", OpenSpecial<4>},
    {"visits-event", OpenVisits<eAttendanceType::eAT_EVENT>},
    {"visits-newcomers", OpenVisits<eAttendanceType::eAT_NEW>},
    {"visits-returners", OpenVisits<eAttendanceType::eAT_COMEBACK>},
    {"visits-event-today", OpenVisitsOfToday<eAttendanceType::eAT_EVENT>, 2},
    {"visits-today", OpenVisitsOfToday<eAttendanceType::eAT_NORMAL>, 2},
    {"visits-month", OpenVisits<eAttendanceType::eAT_NORMAL>},
};

}
