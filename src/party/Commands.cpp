/*
 * Binds the buttons of the party window, and those that lead to it, to the functions that do the
 * work. Most commands pass straight through to Party; the rest add what belongs to the press
 * alone, such as stopping the automatic replay, a confirming message or a step of the tutorial.
 * While Party::m_ReEnter is set, choosing another party or clicking a member is ignored, so that
 * the party can't change under a pending re-entry.
 */
#include "ui/commands/Commands.h"
#include "battle/BattleMsg.h"
#include "battle/Stage.h"
#include "data/KW.h"
#include "modes/EventDungeonMgr.h"
#include "modes/Labyrinth.h"
#include "modes/TrialTower.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "party/SellUnit.h"
#include "player/User.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "ui/CenterBox.h"

// The buttons of the party window, and the ways to it.

void Cmd_ToParty(int nState) {
    if (BattleMsg::IsBattling()) return;
    // States that stand for a battle need the preparation in OpenForBattleReady; the others just
    // show the window.
    Party::IsPurpose(nState) ? Party::OpenForBattleReady(nState) : UIMgr::Show(eUI::Party, nState);
}

// The player takes over from what goes by itself.
void Cmd_PT_OpenPartyForBattleReady(int nState) {
    User::bAutoReplay = false;
    Party::OpenForBattleReady(nState);
}
void Cmd_PT_OpenLabyrinth() {
    User::bAutoReplay = false;
    Labyrinth::Enter_Party_Labyrinth();
}
void Cmd_PT_OpenTrialTower() { TrialTower::Enter_Party_TrialTower(); }
void Cmd_PT_OpenEventDungeon() { EventDungeonMgr::Enter_Party_EventDungeon(); }
// The lesson leads straight into the dungeon, and a beginner has no party for it yet.
void Cmd_PT_OpenPartyTutorial() {
    Party::OpenForBattleReady(int(CpUI_Party::eState::EnterEndlessDungeon));
    // The check follows the opening and looks at the party being edited. A party that already has
    // a hero is left alone.
    if (!Party::HasHero(*Party::m_TempParty.CurParty())) Party::SimpleAutoParty();
}

// Editing

void Cmd_PT_EditParty() {
    Party::StartEditParty();
    Tutorial::EnterAfterTutorial();
}
void Cmd_PT_ApplyEditParty() { Party::ApplyEditParty(); }
void Cmd_PT_CancleEditParty() { Party::CancleEditParty(); }
void Cmd_NextParty() { Party::NextParty(); }
void Cmd_PrevParty() { Party::PrevParty(); }
void Cmd_SelectParty(int nIdx) {
    if (!Party::m_ReEnter) Party::SelectParty(nIdx);
}
void Cmd_ClickPartyMember(int nSlot) {
    if (!Party::m_ReEnter) Party::ClickPartyMember(nSlot);
}
void Cmd_PT_AutoParty() {
    // The party is filled in any case. Only the message is held back while somebody is speaking,
    // so that it doesn't cover the speech.
    if (Party::AutoParty() && !CpUI_QuestMent::IsShow()) CenterBox::Open(KW::Get("STR_PARTY_AUTO"));
}
void Cmd_PT_SimpleAutoParty() {
    // True means that the party was filled and the editing was left as well, so the message
    // doesn't appear if either failed.
    if (!Party::SimpleAutoParty()) return;
    // Asks Purpose, which names the battle that the window was opened for, and not its present
    // state.
    bool bTower = CpUI_Party::Purpose == CpUI_Party::eState::EnterTrialTower;
    CenterBox::Open(KW::Get(bTower ? "STR_PARTY_TOWER" : "STR_PARTY_AUTO"));
}
void Cmd_PT_ClickUnitSlot(int nIdx) { Party::ClickUnitSlot(nIdx); }
void Cmd_PT_SelectTab(int nState) { Party::SelectTab(nState); }

// Into the battle

void Cmd_AM_SelectFriend(int nIdx) { Party::SelectFriend(nIdx); }
// The stage is whichever was noted last, so one must have been chosen before this button can be
// pressed.
void Cmd_AM_StartExplore() { Party::EnterStage(Party::m_nCurrentStageIndex); }
void Cmd_PT_EnterBattle() { Party::EnterBattle(); }
void Cmd_PT_EnterEndlessDungeon() {
    // Must come first, since the battle is entered with the party that this sets up.
    Party::MakeTempParty();
    Party::EnterBattle();
}

// Selling and extracting

void Cmd_PT_StartSellUnit() { Party::StartSellUnit(); }
void Cmd_PT_SellUnit() { Party::SendSellUnitReq(); }
void Cmd_PT_CancleSellUnit() { Party::CancleSellUnit(); }
void Cmd_PT_StartExtractUnit() { Party::StartExtractUnit(); }
void Cmd_PT_ApplyExtractUnit() { Party::ApplyExtractUnit(); }
void Cmd_PT_CancleExtractUnit() { Party::CancleExtractUnit(); }
void Cmd_PT_SelectSlime() { Party::SelectSlime(); }
void Cmd_PT_BuyGP() { Party::BuyGP(); }
void Cmd_PT_ShowExtractReward() { Party::ShowExtractReward(); }
void Cmd_PT_CloseReward() {
    // The window is closed before the tutorial goes on, so that its next step isn't hidden behind
    // the reward.
    CpUI_Reward_ExtractUnit::Show(false);
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Extract_Essence_0, Extract_Essence_5, Extract_Essence_6);
}
