/*
 * Checks where the player gets to when a stage ends or he leaves it. The constructor builds two
 * areas of two stages each and a table of tower floors. The end of a battle goes through
 * Stage::ProcEndBattle, a chosen way out through ComeToLeave, which sends the request and hands in
 * the answer. Arrive then sees the change of scene through, after which the tests compare the
 * scene and the window, or the stage he is in.
 */
#include "battle/stage/Director.h"
#include "battle/stage/Requests.h"
#include "party/Party.h"
#include "player/model/CArea.h"
#include "scenes/SceneMgr.h"
#include "support/StageTest.h"
#include "support/Tables.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

class WaysOutTest : public StageTest {
protected:
    WaysOutTest() {
        for (int i = 0; i < 2; ++i) {
            auto area = Shared<CArea>::Make();
            m_aAreaTbl[i].nIdx = i;
            m_aAreaTbl[i].Code = i == 0 ? "Area0" : "Area1";
            m_aAreaTbl[i].NextArea = i == 0 ? "Area1" : "Area0"; // the map has no end
            area->code = m_aAreaTbl[i].Code;
            area->tbl = &m_aAreaTbl[i];
            for (int j = 0; j < 2; ++j) {
                auto stage = Shared<CStage>::Make();
                stage->code = fmt::format("Stage{}{}", i, j);
                stage->bUnlock = true;
                // All four stages share one row, so only their codes and their places in the areas
                // tell them apart.
                stage->tbl = &m_Tbl;
                area->aStage.push_back(stage);
            }
            User::aArea.push_back(area);
        }
        // The fifty rows run from index 313 with TowerN000 to index 362 with TowerN049.
        std::string strTower = "wIdx\tCode\n";
        for (int i = 0; i < 50; ++i) strTower += fmt::format("{}\tTowerN{:03}\n", 313 + i, i);
        LoadTable("StageData", strTower);
    }

    // The answer repeats the type that was asked for. Waiting for the change of scene is left to
    // the caller, since some tests look before it or let the time run by hand.
    void ComeToLeave(eStageLeaveType type) {
        Stage::SendLeaveStage(type);
        Come(LEAVE_STAGE_RES_S_TO_C{.wLeaveType = U16(type)});
    }

    CAreaData m_aAreaTbl[2];
};

}

TEST_F(WaysOutTest, EachStageLeadsToWhereItBelongs) {
    using enum eStageType;
    // Won means that the last step of the stage is done, WonPart that only the first one is. Left
    // means that he goes by himself and the battle isn't ended for him.
    enum When { Won, WonPart, Lost, Left };
    struct {
        eStageType type;
        When when;
        eScene scene;
        eUI screen;
    } cases[] = {
        {Normal, Won, eScene::Lobby, eUI::World},
        {Normal, WonPart, eScene::Lobby, eUI::Lobby},
        {Normal, Lost, eScene::Lobby, eUI::Lobby},
        {Normal, Left, eScene::Lobby, eUI::World},
        {Labyrinth, Won, eScene::Battle, eUI::Labyrinth},
        {Raid, Won, eScene::Lobby, eUI::Lobby},
        {Wanted, Lost, eScene::Battle, eUI::Wanted},
        {BattleArena, Won, eScene::Battle, eUI::BattleArena},
        {BattleArena, WonPart, eScene::Battle, eUI::Battle}, // the next set
        {BattleArena, Lost, eScene::Battle, eUI::BattleArena},
        {BattleArena, Left, eScene::Battle, eUI::BattleArena},
        {TrialTower, Won, eScene::Battle, eUI::TrialTower},
        {GuildRaid, Won, eScene::Battle, eUI::Guild},
        {Tutorial, Won, eScene::Lobby, eUI::Lobby},
        {HallOfHeroes, Won, eScene::Battle, eUI::BattleRecord},
        {EndlessDungeon, Lost, eScene::Battle, eUI::EndlessDungeon},
        {EventDungeon, Won, eScene::Battle, eUI::EventDungeon},
        {DefenseDungeon, Won, eScene::Battle, eUI::DefenseDungeon},
        {RealTimeRaid, Won, eScene::Lobby, eUI::Lobby},
    };
    for (auto [type, when, scene, screen] : cases) {
        Enter(type);
        Stage::m_eState = Stage::eState::Reward;
        // The step is Idle and not Enter, so the result isn't begun anew.
        Stage::m_eStep = eStep::Idle;
        Stage::m_Result.bWin = when != Lost;
        // This count is what tells a stage won as a whole from one won in part.
        Stage::m_Stage->SetCurProcCnt(when == Won ? m_Tbl.nStepCnt : 1);
        if (when == Left)
            ComeToLeave(eStageLeaveType::Default);
        else
            Stage::ProcEndBattle(false);
        Arrive();
        // Many modes open their own window while the scene is still Battle, so both are compared.
        // An arena won in part differs from one won as a whole only by the window.
        EXPECT_EQ(SceneMgr::CurScene(), scene) << NameOf(type) << when;
        EXPECT_EQ(UIMgr::CurUIState(), screen) << NameOf(type) << when;
    }
}

TEST_F(WaysOutTest, DefeatedHeroesGoBackToAnOpenRoom) {
    for (eBRState state : {eBRState::Battle, eBRState::Win, eBRState::Lose, eBRState::Fail}) {
        Enter(eStageType::Normal);
        Stage::m_eState = Stage::eState::Reward;
        // A result with nothing filled in is a defeat.
        Stage::m_Result = {};
        Stage::m_RoomSerial = 5;
        Stage::m_BattleRoom = Shared<CBattleRoomData>::Make();
        // Only a room still in Battle lets him try again, by way of the world map. One that is
        // won, lost or failed leads to the lobby, and the stage lets go of the room in each case.
        Stage::m_BattleRoom->m_BattleRoomData.byState = static_cast<std::uint8_t>(state);
        Stage::ProcEndBattle(false);
        Arrive();
        EXPECT_EQ(UIMgr::CurUIState(), state == eBRState::Battle ? eUI::World : eUI::Lobby) << NameOf(state);
        EXPECT_FALSE(Stage::m_BattleRoom);
    }
}

TEST_F(WaysOutTest, EachWayOfLeavingHasItsScreen) {
    using enum eStageLeaveType;
    for (auto [type, screen] : {std::pair(Default, eUI::World),
                                {ToLobby, eUI::Lobby},
                                {ToWorld, eUI::World},
                                {Option_ToWorld, eUI::World},
                                {BattleArena, eUI::BattleArena},
                                {RaidInfo, eUI::BattleInfo},
                                {GuildRaid, eUI::GuildRaid},
                                {GuildRaid, eUI::Lobby}}) { // the guild has expelled him
        // The channel is 1 only for the case that expects the guild raid. The second GuildRaid
        // case has the same guild name but channel 0, and that alone sends him to the lobby.
        User::m_GuildInfo.m_nGuildChannel = screen == eUI::GuildRaid;
        User::m_GuildInfo.m_szGuildName = "Ember Pact";
        Enter(eStageType::Normal);
        ComeToLeave(type);
        Arrive();
        EXPECT_TRUE(IsInLobby()) << NameOf(type);
        EXPECT_EQ(UIMgr::CurUIState(), screen) << NameOf(type);
    }
}

TEST_F(WaysOutTest, WhoeverWaitsInVainForAScreenGetsHome) {
    using enum eStageLeaveType;
    User::CurArea = User::aArea[0];
    // The last type is a bare number without a name here, and it has to lead home like the others.
    for (eStageLeaveType type : {EnterNextStage, ReEntry, MeetRandBoss, BattleList, GuildWar, DefenseDungeon,
                                 static_cast<eStageLeaveType>(13)}) {
        Enter(eStageType::Normal);
        Stage::m_Stage->code = "Stage00";
        ComeToLeave(type);
        // These are 22 steps of half a second, 11 seconds in all. By then the wait for a screen
        // must have been given up.
        for (int i = 0; i < 22; ++i) Advance(0.5f);
        EXPECT_TRUE(IsInLobby()) << NameOf(type);
        Arrive();
    }
}

TEST_F(WaysOutTest, NextStageMayLieInTheNextArea) {
    // The next stage is sought in the same area first and then in the one behind it. Stage11 has
    // none, although the NextArea of its area points back to Area0.
    struct {
        int nArea;
        const char *strStage, *strNext; // none: there is no next one
        bool bLocked = false;
    } cases[] = {{0, "Stage00", "Stage01"},
                 {0, "Stage01", "Stage10"},
                 {0, "Stage00", "Stage10", true},
                 {1, "Stage10", "Stage11"},
                 {1, "Stage11", nullptr}};
    for (auto [nArea, strStage, strNext, bLocked] : cases) {
        Enter(eStageType::Normal);
        User::CurArea = User::aArea[nArea];
        // In the locked case this is the very stage he comes from, and the way then leads to
        // Stage10 in the next area and not to Stage01.
        User::CurArea->aStage[0]->bUnlock = !bLocked;
        Stage::m_Stage->code = strStage;
        ComeToLeave(eStageLeaveType::EnterNextStage);
        EXPECT_EQ(IsInLobby(), !strNext) << strStage;
        if (!strNext) continue;
        EXPECT_EQ(Stage::m_Stage->code, strNext);
        // The current area, the index in it and the stage have to agree; after Stage01 all three
        // have moved on to Area1.
        EXPECT_EQ(User::CurArea->aStage[Party::m_nCurrentStageIndex], Stage::m_Stage);
        // The lock is undone by way of area 0, because User::CurArea may point to the next area by
        // now.
        User::aArea[0]->aStage[0]->bUnlock = true;
    }
}

TEST_F(WaysOutTest, BackPressesTheOnlyButtonOfABoxOnlyInAStage) {
    for (bool bInStage : {true, false}) {
        if (bInStage) Enter(eStageType::Normal);
        m_Server.TakeRest();
        // The button of this box carries the command to go to the lobby. In a stage the way back
        // presses it, which sends one request; outside it only closes the box.
        MsgBox::Open(eMsgBoxType::OneButton, "", "default", eCmd::SC_ToLobby);
        Cmd_Return();
        EXPECT_FALSE(MsgBox::bShow());
        EXPECT_EQ(m_Server.Rest().size(), bInStage ? 1u : 0u);
        // The round inside the stage comes first, so this brings him out of it for the second one.
        Cmd_ToLobby();
        Arrive();
    }
}
