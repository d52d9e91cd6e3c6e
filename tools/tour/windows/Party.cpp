/*
 * Lists the states of the party window by name, each with a function that brings the game there.
 * Nearly all the work goes through Show, which builds a new stage, gives it a table row and the
 * player's friends, and opens the window. Data the window needs from elsewhere, such as the
 * tower's or the defence dungeon's row, is set before Show. Steps that act on the open window,
 * such as choosing a tab, a friend or units to sell, come after it.
 */
#include "battle/Stage.h"
#include "core/Def.h"
#include "data/tables/StageTbl.h"
#include "guild/GuildRaid.h"
#include "modes/DefenseDungeon.h"
#include "modes/TrialTower.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "party/SellUnit.h"
#include "platform/tasks/Clock.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "tour/Windows.h"
#include "tour/windows/Help.h"

namespace {

using enum CpUI_Party::eState;

// The window in one of its states, on the way into a stage.
void Show(CpUI_Party::eState state, std::string_view strStage = "Stage1002") {
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = StageTbl::GetData(strStage);
    // The second friend gets a tExplore 5025 seconds ahead, which is 1 hour, 23 minutes and 45
    // seconds. With fewer than two friends the size check skips this, as index 1 would not exist.
    Party::m_FriendList = User::FriendList;
    // One needs a rest
    if (Party::m_FriendList.size() > 1) Party::m_FriendList[1]->data.tExplore = Clock::UtcSeconds() + 5025;
    Party::OpenForBattleReady(static_cast<int>(state));
}

}

static const Windows party{
    {"party-heroes", [] { Show(HeroManagement); }},
    {"party-pets",
     [] {
         Show(HeroManagement);
         Party::SelectTab(1);
     }},
    {"party-pets-none",
     [] {
         // The exchange empties the player's list and keeps the pets here. They go back only after
         // the tab is chosen, so neither the opening nor the change of tab finds a pet.
         List<Shared<CUnitInfo>> pets = std::exchange(User::m_aPet, {});
         Show(HeroManagement);
         Party::SelectTab(1);
         User::m_aPet = pets;
     }},
    {"party-edit", [] { Show(EditParty); }},
    {"party-leader",
     [] {
         Show(EditParty);
         // The window is already open, so this only moves it on to SelectLeader. Going through
         // Show again would build another stage.
         UIMgr::Show(eUI::Party, SelectLeader);
     }},
    {"party-friends", [] { Show(SelectFriend); }},
    {"party-friends-none",
     [] {
         // Show fills Party::m_FriendList from this list, so it has to be empty before the call
         // and may be filled again only after it.
         List<Shared<CFriend>> friends = std::exchange(User::FriendList, {});
         Show(SelectFriend);
         User::FriendList = friends;
     }},
    {"party-edit-arena", [] { Show(EditBattleArenaParty); }},
    {"party-wanted", [] { Show(EnterWanted, "Wanted000"); }},
    {"party-raid", [] { Show(EnterRaid, "StageRai0"); }},
    {"party-tower",
     [] {
         TrialTower::m_CurTrialTowerData = StageTbl::GetData("TowerE017"); // which is hard to please
         Show(EnterTrialTower, "TowerE017");
     }},
    {"party-endless", [] { Show(EnterEndlessDungeon); }},
    {"party-sell",
     [] {
         Show(HeroManagement);
         Party::StartSellUnit();
         Party::SelectSlime();
     }},
    {"party-sell-question",
     [] {
         Show(HeroManagement);
         Party::StartSellUnit();
         // Serials go straight into the selection. IsValid is asked first, so tbl is read for
         // valid units only. The size is tested anew for each unit, so the list stops growing at
         // SELL_MAX however many units are left.
         for (const Shared<CUnitInfo>& unit : User::m_aUnit) // as many precious ones as there can be
             if (unit->IsValid() && unit->tbl->grade > eGrade::Normal &&
                 std::ssize(Party::m_SelectList_Unit) < Def::SELL_MAX)
                 Party::m_SelectList_Unit.push_back(unit->data.Serial);
         Party::SendSellUnitReq();
     }},
    {"party-extract",
     [] {
         Show(HeroManagement);
         Party::StartExtractUnit();
         Party::SelectSlime();
     }},
    {"party-sell-pets",
     [] {
         Show(HeroManagement);
         Party::SelectTab(1);
         Party::StartSellUnit();
     }},
    {"party-extract-pets",
     [] {
         Show(HeroManagement);
         Party::SelectTab(1);
         Party::StartExtractUnit();
     }},
    {"party-arena", [] { Show(EnterBattleArena_Atk, "StageBa00"); }},
    {"party-hall", [] { Show(EnterHallOfHeroes, "HeroHall0"); }},
    {"party-friend-place",
     [] {
         Show(SelectFriend);
         Party::SelectFriend(2);
     }},
    {"party-friend-place-free",
     [] {
         Show(SelectFriend);
         // Member 1 leaves the edited party before the friend is chosen, so the choice meets a
         // free place, unlike in the entry above.
         Party::RemoveMember(Party::m_TempParty.m_byCurPartyIdx, 1);
         Party::SelectFriend(2);
     }},
    {"party-friend-chosen",
     [] {
         Show(SelectFriend);
         Party::SelectFriend(2);
         Party::ClickPartyMember(1);
     }},
    {"party-labyrinth", [] { Show(EnterLabyrinth, "LabyrF001"); }},
    {"party-repeat-help",
     [] {
         Show(EnterLabyrinth, "LabyrF001");
         AskAbout(CpUI_HelpMsgBox::eHelpMsgState::AutoReplay);
     }},
    {"party-guild-raid",
     [] {
         Guild::m_eToday = Guild::eUIGuildDay::Wednesday;
         Show(EnterGuildRaid, "GuildRai3");
     }},
    {"party-edit-guild-war", [] { Show(EditGuildWarParty); }},
    {"party-defence",
     [] {
         // TakeSkillsOf dereferences this row, so it has to be set first. It is the same row that
         // Show then gives to the stage.
         DefenseDungeon::m_DefenseTbl = StageTbl::GetData("DefDg0014");
         DefenseDungeon::TakeSkillsOf(*DefenseDungeon::m_DefenseTbl);
         Show(EnterDefenseDungeon, "DefDg0014");
     }},
    {"party-raid-real-time", [] { Show(EnterRealTimeRaid, "RealRai00"); }},
    {"party-event", [] { Show(EnterEventDungeon, "EventD101"); }},
};
