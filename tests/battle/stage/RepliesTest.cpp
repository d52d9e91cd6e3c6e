/*
 * Checks what becomes of the player when the server's answer to a request from a stage comes late,
 * twice, as a refusal, after he has left or not at all. The table exchanges pairs each request
 * with the function that asks, the one that answers and the outcome to expect. Begin enters the
 * stage and asks, time or other events pass, and Answer delivers the reply. Wealth, Place and
 * HasWayOn then read the static game state to tell whether something was gained, moved or got
 * stuck.
 */
#include "battle/stage/Replies.h"

#include "battle/CpUI_BattleOption.h"
#include "battle/RewardSys.h"
#include "battle/stage/Director.h"
#include "battle/stage/Requests.h"
#include "data/tables/DefeatGuideTbl.h"
#include "net/Net.h"
#include "player/Forgets.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/CpUI_UserLvUp.h"
#include "scenes/SceneMgr.h"
#include "support/StageTest.h"
#include "ui/LastWord.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

using enum NET_RESULT;

// In a stage of this kind the player asks for something.
struct Exchange {
    std::string_view strName;
    eStageType type;
    void (*Ask)();
    void (*Answer)(NET_RESULT result);
    // Counted as Wealth counts: 100 is 100 gold or one hero.
    int nGain = 0; // by the answer
    int nOnward = 0;
};
// The fight goes on by the answer; when the line is lost before, the game asks again by itself.
enum { GoesOn = 1, AsksAgain = 2 };

template <class Reply> void ComeWith(NET_RESULT result, Reply reply) {
    // The result is written last, so what the caller filled in comes along even with a refusal.
    reply.nResult = I32(result);
    Come(reply);
}
template <class Reply> void ComeBare(NET_RESULT result) { ComeWith<Reply>(result, {}); }

void Report() {
    Stage::m_eState = Stage::eState::Battle;
    Stage::m_eStep = eStep::Idle;
    Stage::ProcSendBattleReward(true, false);
}
void LoseBattle() {
    Stage::m_eState = Stage::eState::Reward;
    Stage::m_eStep = eStep::Enter;
    Stage::m_Result = {};
    // Lets the stage run through the Enter step before the caller asks for something.
    Playing::AdvanceFor(0.1f);
}
REWARD_S Hero(int nSerial) {
    return {.byType = U8(eRewardType::Unit), .wIdx = U16(Knight), .Serial = I64(nSerial), .nCnt = I32(1)};
}

const Exchange exchanges[] = {
    {"replay", eStageType::Normal,
     [] {
         LoseBattle();
         RewardSys::End();
         Stage::SendEnterStage();
     },
     [](NET_RESULT result) { ComeWith<ENTER_STAGE_RES_S_TO_C>(result, {.wStageIdx = U16(7)}); }, 0, GoesOn},
    {"exploring", eStageType::Normal,
     [] {
         Stage::m_fAutoTimer = 2;
         Playing::AdvanceFor(0.1f);
     },
     [](NET_RESULT result) {
         bool bFound = result == RES_SUCCESS;
         // The reply's first field takes an exploring event, so the result is translated: success
         // to ExpGold, anything else to WrongStage.
         EXPLORE_EVENT_RES_S_TO_C res{{I32(bFound ? eExploreEvent::ExpGold : eExploreEvent::WrongStage)}};
         res.nCostSp = bFound ? 50 : 0;
         // The second value is reckoned from the money held when answering: 1100 from 1000, but
         // 1200 if the answer is given again, so a repeat that is booked shows up in Wealth.
         res.aValue = {U16(100), U16(User::data.nMoney + 100), U16(10), U16(10)};
         Come(res);
     },
     100, AsksAgain},
    {"report", eStageType::Normal, Report,
     [](NET_RESULT result) {
         // The 100 gold is in the refused reply too, so a refusal that still pays out is noticed.
         BATTLE_REWARD_RES_S_TO_C res{.byWin = U8(1), .nRewardMoney = I32(100)};
         res.nUserSp = 50;
         ComeWith(result, res);
     },
     100, GoesOn | AsksAgain},
    {"report of a part", eStageType::Normal, Report,
     [](NET_RESULT result) {
         ComeBare<BATTLE_REWARD_RES_S_TO_C>(result == RES_SUCCESS ? RES_EXPLORE_CONTINUE : result);
     },
     0, GoesOn | AsksAgain},
    {"leaving", eStageType::Normal, [] { Stage::SendLeaveStage(eStageLeaveType::ToWorld); },
     [](NET_RESULT result) {
         ComeWith<LEAVE_STAGE_RES_S_TO_C>(result, {.wLeaveType = U16(eStageLeaveType::ToWorld)});
     },
     0, AsksAgain},
    {"next floor", eStageType::EndlessDungeon,
     [] {
         Report();
         Stage::ProcEnterNextFloor();
     },
     [](NET_RESULT result) { ComeWith<ENTER_NEXT_FLOOR_RES_S_TO_C>(result, {.wStageIdx = U16(7)}); }, 0,
     GoesOn | AsksAgain},
    {"next party of the endless dungeon", eStageType::EndlessDungeon,
     [] {
         Report();
         Stage::SendRetryEndlessDungeonReq();
     },
     ComeBare<RETRY_ENDLESS_DUNGEON_RES_S_TO_C>, 0, GoesOn | AsksAgain},
    {"next party of a raid", eStageType::Raid,
     [] {
         Report();
         Stage::SendRetryRaidReq();
     },
     ComeBare<RETRY_RAID_RES_S_TO_C>, 0, GoesOn | AsksAgain},
    {"revival", eStageType::Normal,
     [] {
         LoseBattle();
         // Gems are not part of Wealth, so the entry keeps the default gain of 0.
         User::SetMoney(eMoneyType::Gem, 100);
         MsgBox::Notice("Go on?");
         Stage::ProcContinue();
     },
     [](NET_RESULT result) { ComeWith<CONTINUE_STAGE_RES_S_TO_C>(result, {.nGem = I32(50)}); }},
    {"last reward of a stage", eStageType::Normal,
     [] {
         LoseBattle();
         Stage::SendStageLvMaxRewardReq();
     },
     [](NET_RESULT result) { ComeWith<STAGE_LV_MAX_REWARD_RES_S_TO_C>(result, {.Reward = Hero(9)}); }, 100},
    {"gift after a defeat", eStageType::Normal,
     [] {
         LoseBattle();
         Stage::SendDefeatGuideReq(static_cast<int>(eDefeat::eNothing));
     },
     [](NET_RESULT result) { ComeWith<DEFEATGUIDE_RES_S_TO_C>(result, {.aGacha = {Hero(10)}}); }, 100},
};

class StageRepliesTest : public StageTest {
protected:
    StageRepliesTest() {
        // The reply for the next floor names index 7, which must be found here.
        LoadTable("EndlessDungeonData", "wIdx\tCode\tStageType\tResCode\n"
                                        "7\tFloor7\tEndlessDungeon\tLobby\n"
                                        "8\tFloor8\tEndlessDungeon\tLobby\n");
        User::data.nSp = 50;
        User::SetMoney(eMoneyType::Gold, 1000);
    }

    void Begin(const Exchange& exchange) {
        Enter(exchange.type);
        exchange.Ask();
    }

    // One number for both kinds of gain: 1000 gold and 2 units make 1200; another hero or 100 more
    // gold makes 1300.
    static int Wealth() { return User::data.nMoney + 100 * User::GetUnitCnt(); }
    // Where the player is, and how it goes on there.
    static auto Place() {
        return std::tuple(SceneMgr::CurScene(), UIMgr::CurUIState(), Stage::m_eState, Stage::m_eStep,
                          Stage::m_bBattle, Stage::m_nAccmulateGoldInStage, RewardSys::m_eType);
    }
    // Tells whether the game can go on without an answer. In Battle and Reward the state alone
    // does not say so: m_bBattle must be set, or the reward type must be other than CNT. An
    // unlisted state counts as stuck.
    static bool HasWayOn() {
        if (IsInLobby()) return true;
        switch (Stage::m_eState) {
        case Stage::eState::Explore:
        case Stage::eState::Prologue:
        case Stage::eState::MeetEnemy: return true;
        case Stage::eState::Battle: return Stage::m_bBattle;
        case Stage::eState::Reward: return RewardSys::m_eType != RewardSys::eType::CNT;
        default: return false;
        }
    }
};

}

TEST_F(StageRepliesTest, WhoeverHearsNothingHasAWayOn) {
    for (const Exchange& exchange : exchanges) {
        Begin(exchange);
        // 122 steps of 0.5 make 61 seconds of silence, after which he must no longer be waiting.
        for (int i = 0; i < 122; ++i) Advance(0.5f);
        EXPECT_TRUE(HasWayOn()) << exchange.strName;
    }
}

// With the session all is gone that he would see at home.
TEST_F(StageRepliesTest, NobodyIsLedHomeBehindTheLastWord) {
    for (const Exchange& exchange : exchanges) {
        Begin(exchange);
        LastWord::Tell("The end", eCmd::Destroy);
        for (int i = 0; i < 122; ++i) Advance(0.5f);
        EXPECT_FALSE(IsInLobby()) << exchange.strName;
    }
}

// He has come through a tunnel, and had his phone in his pocket.
TEST_F(StageRepliesTest, FightGoesOnHoweverLateItsAnswerComes) {
    for (const Exchange& exchange : exchanges) {
        // Entries without the GoesOn bit, such as exploring or leaving, are passed over; their
        // answer need not bring the fight on.
        if (!(exchange.nOnward & GoesOn)) continue;
        Begin(exchange);
        AdvanceFor(25);
        // 350 seconds go by, but only 50 of them in frames. The 300 in one leap must not count as
        // silence, or the game would have given up before the answer comes.
        Clock::PassBetweenFrames(300);
        AdvanceFor(25);
        EXPECT_FALSE(HasWayOn()) << exchange.strName;
        exchange.Answer(RES_SUCCESS);
        EXPECT_TRUE(AdvanceUntil(HasWayOn)) << exchange.strName;
        EXPECT_FALSE(IsInLobby()) << exchange.strName;
    }
}

TEST_F(StageRepliesTest, AnswerDoesNotEndThePause) {
    Enter(eStageType::Normal);
    Report();
    CpUI_BattleOption::Show(true, true);
    AdvanceFor(20);
    ComeBare<BATTLE_REWARD_RES_S_TO_C>(RES_EXPLORE_CONTINUE);
    AdvanceFor(1);
    EXPECT_TRUE(CpUI_BattleOption::IsShow());
    EXPECT_EQ(Clock::Scale(), 0);
    CpUI_BattleOption::Show(false, false);
    AdvanceFor(1);
    EXPECT_EQ(Stage::m_eState, Stage::eState::Explore);
}

// He may think about it for as long as he likes.
TEST_F(StageRepliesTest, WhatTheGameAsksForByItselfWaitsForTheEndOfThePause) {
    const struct {
        eStageType type;
        NET_RESULT result;
        std::string strRequest;
    } cases[] = {
        {eStageType::Raid, RES_SELECT_RAID_PARTY, "RETRY_RAID_REQ_C_TO_S"},
        {eStageType::EndlessDungeon, RES_SELECT_ENDLESS_DUNGEON_PARTY, "RETRY_ENDLESS_DUNGEON_REQ_C_TO_S"},
        {eStageType::EndlessDungeon, RES_SUCCESS, "ENTER_NEXT_FLOOR_REQ_C_TO_S"},
    };
    for (const auto& [type, result, strRequest] : cases) {
        Enter(type);
        Report();
        CpUI_BattleOption::Show(true, true);
        // Longer than the 61 seconds of silence in the tests above, so waiting for the reply
        // during a pause must not run out either.
        AdvanceFor(70);
        ComeWith<BATTLE_REWARD_RES_S_TO_C>(result, {.byWin = U8(1)});
        AdvanceFor(1);
        EXPECT_TRUE(CpUI_BattleOption::IsShow()) << strRequest;
        // The reply has come, but its follow-up request may go out only once the menu is closed.
        EXPECT_FALSE(m_Server.Rest().Contains(strRequest));
        CpUI_BattleOption::Show(false, false);
        AdvanceFor(1);
        EXPECT_TRUE(m_Server.Rest().Contains(strRequest)) << strRequest;
        Cmd_ToLobby();
        Arrive();
    }
}

TEST_F(StageRepliesTest, WhatAFightGoesOnByIsAskedAgainBeforeAllElse) {
    Net::Disconnect(LINE::GAME);
    Advance();
    for (const Exchange& exchange : exchanges) {
        auto server = std::make_unique<Peer>();
        // The second server must listen on the same port, where the game will look for it.
        const int nPort = server->Port();
        server->Connect(LINE::GAME, [](bool bConnect, LINE line, bool) {
            if (bConnect) Net::Greet(line, [] {});
        });
        Begin(exchange);
        List<std::string> asked = server->Rest();
        server->Refuse(); // the first attempt to come back fails,
        server->Close();
        auto lineIs = [](CONNECT_STATE state) { return Net::eConnectState(LINE::GAME) == state; };
        // Both states are awaited in order, so the failed attempt is over before the new server
        // opens.
        ASSERT_TRUE(AdvanceUntil([&] { return lineIs(CONNECT_STATE::TRYCONNECT); }));
        ASSERT_TRUE(AdvanceUntil([&] { return lineIs(CONNECT_STATE::DISCONNECT); }));
        Net::Send(SERVER_TIME_REQ_C_TO_S()); // and meanwhile he does something else
        Peer again(nPort);
        AdvanceFor(1.5f);
        again.Accept();
        ASSERT_TRUE(AdvanceUntil([&] { return lineIs(CONNECT_STATE::CONNECT); }));
        // Requests without the AsksAgain bit are not expected again on the new connection, only
        // the one made meanwhile.
        if (!(exchange.nOnward & AsksAgain)) asked.clear();
        // The list is compared in order: repeated requests first, the one made while the line was
        // down last.
        asked.push_back("SERVER_TIME_REQ_C_TO_S");
        EXPECT_EQ(again.Rest(), asked) << exchange.strName;
        Cmd_ToLobby();
        Arrive();
        Forgets::All(); // the next one is another player
        Net::Disconnect(LINE::GAME);
        Advance();
    }
}

TEST_F(StageRepliesTest, RefusalChangesNothingAndLeavesAWayOn) {
    for (const Exchange& exchange : exchanges) {
        Begin(exchange);
        int nWealth = Wealth();
        exchange.Answer(RES_FAILED);
        EXPECT_EQ(Wealth(), nWealth) << exchange.strName;
        EXPECT_EQ(User::data.nSp, 50) << exchange.strName;
        Arrive();
        EXPECT_TRUE(HasWayOn()) << exchange.strName;
    }
}

TEST_F(StageRepliesTest, SecondAnswerChangesNothing) {
    for (const Exchange& exchange : exchanges) {
        Begin(exchange);
        int nWealth = Wealth();
        exchange.Answer(RES_SUCCESS);
        Arrive();
        // In the lobby another screen is opened, so an answer that switches the screen again
        // changes Place.
        if (IsInLobby()) UIMgr::Show(eUI::Friend);
        Stage::m_nAccmulateGoldInStage = 1; // entering forgets it
        auto place = Place();
        // A repeat may differ from the first answer, so a late refusal is tried as well.
        for (NET_RESULT result : {RES_SUCCESS, RES_FAILED}) {
            exchange.Answer(result);
            EXPECT_EQ(Place(), place) << exchange.strName;
            // The gain is counted once: with 1000 gold at the start, 1100 after one report and
            // still 1100 after three replies.
            EXPECT_EQ(Wealth(), nWealth + exchange.nGain) << exchange.strName;
        }
    }
}

TEST_F(StageRepliesTest, WhoeverHasLeftOnlyGetsWhatHeHasWon) {
    for (const Exchange& exchange : exchanges) {
        Begin(exchange);
        Cmd_ToLobby();
        Arrive();
        int nWealth = Wealth();
        exchange.Answer(RES_SUCCESS);
        Arrive();
        EXPECT_TRUE(IsInLobby()) << exchange.strName;
        EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby) << exchange.strName;
        EXPECT_EQ(Wealth(), nWealth + exchange.nGain) << exchange.strName;
        EXPECT_EQ(User::data.nSp, 50) << exchange.strName;
    }
}

TEST_F(StageRepliesTest, HeroesAndStageAlsoGrowWhenThePlayerHasLeft) {
    User::AddUnit(MakeUnit(Knight, 9), false);
    Enter(eStageType::Normal);
    // Held before leaving, to read the stage afterwards without relying on Stage::m_Stage.
    Shared<CStage> stage = Stage::m_Stage;
    Report();
    // Fighter and experience are matched by position: serial 9 stands at FrontRight, and the 30 in
    // the same slot is his.
    Stage::m_aFighters[ePartyPos::FrontRight] = 9;
    Cmd_ToLobby();
    Arrive();
    BATTLE_REWARD_RES_S_TO_C res{.byWin = U8(1), .wStageExp = U16(20), .byStageLevel = U8(3)};
    res.aRewardUnitExp[ePartyPos::FrontRight] = 30;
    for (int i = 0; i < 2; ++i) Come(res); // the second time nobody waits for it
    // 30 and not 60: the second reply adds nothing.
    EXPECT_EQ(User::GetUnit(9)->data.nExp, 30);
    EXPECT_EQ(stage->Level(), 3);
    EXPECT_EQ(stage->Exp(), 20);
}

TEST_F(StageRepliesTest, LevelsThatComeAtOnceAreCountedTogether) {
    // Total experience of 100 is needed for level 2 and 300 for level 3, so a reward of 300 at
    // level 1 climbs two levels at once.
    LoadTable("UserExpData", "nLv\tnPrevNeedTotalExp\tnNeedTotalExp\tnSp\n"
                             "1\t0\t0\t60\n2\t0\t100\t61\n3\t100\t300\t62\n");
    User::data.byLevel = 1;
    Enter(eStageType::Normal);
    Report();
    Come(BATTLE_REWARD_RES_S_TO_C{.byWin = U8(1), .nRewardExp = I32(300), .byLvUp = U8(1)});
    ASSERT_TRUE(AdvanceUntil(CpUI_Reward::IsPlay));
    EXPECT_EQ(CpUI_Reward::m_This->m_goUserLvUpEfx->m_cpUserLvUpReward[0].m_ulDesc->Text(), "+2");
}

TEST_F(StageRepliesTest, NothingKeepsBackWhoeverLeaves) {
    for (const Exchange& exchange : exchanges) {
        Begin(exchange);
        Stage::SendLeaveStage(eStageLeaveType::ToWorld);
        // The older request is answered first, while leaving is still pending; even its success
        // must not keep him in the stage.
        exchange.Answer(RES_SUCCESS);
        Come(LEAVE_STAGE_RES_S_TO_C{.wLeaveType = U16(eStageLeaveType::ToWorld)});
        Arrive();
        EXPECT_TRUE(IsInLobby()) << exchange.strName;
        EXPECT_EQ(UIMgr::CurUIState(), eUI::World) << exchange.strName;
    }
}
