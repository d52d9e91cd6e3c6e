/*
 * Checks the rules of the practice server by handing it requests directly, without playing through
 * the game's windows. The tests set up the account in player, heroes, parties, stages, arena, bag
 * and friends, send a request through Ask or Answers::To, and look at the reply and at what has
 * become of the account. A fight needs its requests in order: enter the stage, explore until
 * somebody is met, then report the result. The happy hours are reckoned from a date alone and need
 * no account.
 */
#include "battle/stage/Flow.h"
#include "content/OpenContent.h"
#include "data/tables/ExpTbl.h"
#include "net/protocol/Arena.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/NetResult.h"
#include "practice/Answers.h"
#include "practice/Enter.h"
#include "practice/Make.h"
#include "practice/Server.h"
#include "practice/answers/Arena.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Friends.h"
#include "practice/answers/HappyHours.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Parties.h"
#include "practice/answers/Player.h"
#include "practice/answers/Stages.h"
#include "support/GameTest.h"

namespace {

// What the practice server takes and gives for a stage: 0 for the lent account, 1 for a beginner.
class BattleRulesTest : public GameTest, public ::testing::WithParamInterface<bool> {
protected:
    BattleRulesTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        Account::Open(GetParam());
        Account::Begin("Mira");
    }

    // Only the first packet of the answer is read, as a Reply. The request must therefore be one
    // that is answered, and with that type first.
    template <class Reply, class Request> static Reply Ask(const Request& req) {
        return Answers::To(PACKET(req)).front().template As<Reply>();
    }
    static I32 Enter(std::string_view strStage, std::string_view strFriend = {}) {
        ENTER_STAGE_REQ_C_TO_S req;
        req.wStageIdx = StageTbl::GetData(strStage)->wIdx;
        req.szFriendName = strFriend;
        return Ask<ENTER_STAGE_RES_S_TO_C>(req).nResult;
    }
    // Sets the opponent, the fights left and the time of the last one anew at each call, so that a
    // test can enter several times without being refused for want of fights or for rest.
    static ENTER_STAGE_RES_S_TO_C EnterArena() {
        arena->opponents = {Text<14>("Annika")};
        player->data.byBattleArenaCnt = 5;
        player->data.tLastBattleArena = 0;
        ENTER_STAGE_REQ_C_TO_S req;
        req.byStageType = U8(eStageType::BattleArena);
        req.wStageIdx = StageTbl::GetData("StageBa00")->wIdx;
        req.szTargetUserName = "Annika";
        return Ask<ENTER_STAGE_RES_S_TO_C>(req);
    }
    static int StaminaInAnHour() {
        // Nobody waits for an hour: the time from which stamina is reckoned is moved back instead,
        // and the next request makes the server add what has grown since.
        player->tSp -= Hour;
        Answers::To(PACKET(SERVER_TIME_REQ_C_TO_S()));
        return player->data.nSp;
    }
    // All fights of the stage; what the last one has brought.
    static BATTLE_REWARD_RES_S_TO_C Win() {
        BATTLE_REWARD_REQ_C_TO_S req;
        req.byWin = 1;
        for (;;) {
            auto event = Ask<EXPLORE_EVENT_RES_S_TO_C>(START_EXPLORE_REQ_C_TO_S());
            // Gold on the way is no fight and has nothing to report, so he just explores on.
            if (event.nResult == I32(eExploreEvent::ExpGold)) continue;
            auto res = Ask<BATTLE_REWARD_RES_S_TO_C>(req);
            // Each fight but the last is answered with RES_EXPLORE_CONTINUE. Whatever else comes
            // ends the loop, a refusal too, so callers that care must look at nResult.
            if (res.nResult != NET_RESULT::RES_EXPLORE_CONTINUE) return res;
        }
    }
};

INSTANTIATE_TEST_SUITE_P(, BattleRulesTest, ::testing::Bool(),
                         [](const auto& test) { return test.param ? "Beginner" : "Lent"; });

}

TEST(HappyHoursTest, BeginAndEndAsAnnounced) {
    auto at = [](int day, int hour) {
        // The hours are those of a clock with an offset of nine hours. The flags come back in the
        // order map, dungeon, heroes.
        Date server{.year = 2026, .month = 12, .day = day, .hour = hour, .offset = 9 * Hour};
        HappyHours happy = HappyHoursAt(SecondsAt(server));
        return std::array{happy.isGoldOnMapDouble, happy.isGoldInDungeonDouble, happy.isExpOfHeroesDouble};
    };
    constexpr std::array none{false, false, false};
    constexpr int Friday = 4; // of December 2026
    // Both edges of each span are tried. The first hour belongs to it and the closing one does
    // not: on Friday 19 is in and 23 is out, while Sunday lasts until midnight, so 23 is in and
    // Monday at 0 is out.
    EXPECT_EQ(at(Friday, 18), none);
    EXPECT_EQ(at(Friday, 19), (std::array{true, false, false}));
    EXPECT_EQ(at(Friday, 23), none);
    EXPECT_EQ(at(Friday + 1, 0), (std::array{false, true, false}));
    EXPECT_EQ(at(Friday + 2, 23), (std::array{false, false, true}));
    EXPECT_EQ(at(Friday + 3, 0), none);
}

TEST_P(BattleRulesTest, StaminaIsUsedAndComesBack) {
    int nMost = UserExpTbl::GetData(player->data.byLevel)->nSp;
    player->data.nSp = 5;
    EXPECT_EQ(Enter("Stage1000"), NET_RESULT::RES_SUCCESS);
    // The stage takes 4, so 1 is left, which is too little for the second try.
    EXPECT_EQ(player->data.nSp, 1);
    EXPECT_EQ(Server::TakeTold().front().As<SP_UPDATE_RES_S_TO_C>().nSp, 1) << "or the game shows 5";
    EXPECT_EQ(Enter("Stage1000"), NET_RESULT::RES_NEED_MORE_SP);
    // An hour brings 12, one for every five minutes: 1 + 12 = 13.
    EXPECT_EQ(StaminaInAnHour(), 13);
    // One below the limit, the hour's 12 would go far beyond it, but growth stops at the limit.
    player->data.nSp = nMost - 1;
    EXPECT_EQ(StaminaInAnHour(), nMost);
    // Above the limit nothing grows, but nothing is cut off either.
    player->data.nSp = nMost + 50; // potions fill it further
    EXPECT_EQ(StaminaInAnHour(), nMost + 50);
}

TEST_P(BattleRulesTest, ClockThatIsSetBackTakesNoStamina) {
    player->data.nSp = 5;
    // A start that lies a day ahead is what remains when the clock has been set back: the time
    // passed is negative and must not be taken off.
    player->tSp = Now() + Day;
    Answers::To(PACKET(SERVER_TIME_REQ_C_TO_S()));
    EXPECT_EQ(player->data.nSp, 5);
    // 5 + 12 = 17 shows that the request before has also brought the start back to the present.
    // Still a day ahead, it would have given nothing for this hour.
    EXPECT_EQ(StaminaInAnHour(), 17);
}

TEST_P(BattleRulesTest, FirstVictoryLeadsToTheTownWhereALessonWaits) {
    auto leadsThere = [](std::string_view strStage) {
        Enter(strStage);
        return Win().byLobbyEvent == 1;
    };
    bool bBeginner = GetParam(); // the other one has won there before
    EXPECT_EQ(leadsThere("Stage1000"), bBeginner);
    // The call before has won the stage, so now it is a repeated victory for the beginner as well.
    EXPECT_FALSE(leadsThere("Stage1000"));
    EXPECT_FALSE(leadsThere("Stage1001"));
}

TEST_P(BattleRulesTest, WhatIsWonIsThereAtTheNextStart) {
    Row<CStageData> stage = StageTbl::GetData("Stage1001");
    heroes->units[0] = MakeUnit(heroes->units[0].Serial, "Keld00001"); // who still has much to learn
    int nMoney = player->data.nMoney, nExp = player->data.nExp, nOpen = static_cast<int>(stages->open.size());
    Enter(GetParam() ? "Stage1000" : "StagL1000"); // the last one that is open
    BATTLE_REWARD_RES_S_TO_C res = Win();
    Enter("Stage1001");
    // Noted between the two victories, so that the sum below holds only what the two foes of
    // Stage1001 teach.
    int nHeroExp = heroes->units[0].nExp;
    Win();
    Account::Save();
    // Opening the account again replaces what is in memory, so the checks below see only what Save
    // has written down.
    Account::Open();
    EXPECT_EQ(heroes->units[0].nExp, nHeroExp + stage->aMobInfo[0].nExp + stage->aMobInfo[1].nExp);
    EXPECT_GT(heroes->units[0].byLevel, 1);
    EXPECT_GT(player->data.nMoney, nMoney + res.nRewardMoney);
    EXPECT_GT(player->data.nExp, nExp + res.nRewardExp);
    EXPECT_GT(std::ssize(stages->open), nOpen);
}

TEST_P(BattleRulesTest, EndlessDungeonBeginsAtItsFirstFloorAndEndsWhenThePlayerGivesUp) {
    // Hides the Enter of the fixture: here wStageIdx carries the floor itself, not the index of a
    // row in the stage table.
    auto Enter = [](int nFloor) {
        ENTER_STAGE_REQ_C_TO_S req;
        req.byStageType = U8(eStageType::EndlessDungeon);
        req.wStageIdx = nFloor;
        return Ask<ENTER_STAGE_RES_S_TO_C>(req).nResult;
    };
    EXPECT_NE(Enter(5), NET_RESULT::RES_SUCCESS);
    EXPECT_EQ(Enter(1), NET_RESULT::RES_SUCCESS);
    // With a hero in a second party a defeat is not yet the end: the server asks for the next
    // party, until the player says that he gives up.
    parties->sets[eParty::EndlessDungeon].aParty[1][0] = heroes->units[0].Serial; // there is somebody left
    Answers::To(PACKET(START_EXPLORE_REQ_C_TO_S()));
    BATTLE_REWARD_REQ_C_TO_S req;
    req.byWin = 0;
    EXPECT_EQ(Ask<BATTLE_REWARD_RES_S_TO_C>(req).nResult, NET_RESULT::RES_SELECT_ENDLESS_DUNGEON_PARTY);
    req.byGiveUpEndless = 1;
    EXPECT_EQ(Ask<BATTLE_REWARD_RES_S_TO_C>(req).nResult, NET_RESULT::RES_SUCCESS);
}

TEST_P(BattleRulesTest, NextPartyOfAMatchIsOneWithHeroesOfThoseThatFightInThePlayersClass) {
    struct {
        int nRank, nNext; // -1: the match is lost
    } cases[] = {{1, 3}, {1000, -1}};
    auto& set = parties->sets[eParty::BattleArena];
    set.aParty = {};
    // Only parties 0 and 3 have a hero. When the first has lost, rank 1 goes on with 3, passing
    // over the empty 1 and 2. At rank 1000 party 3 does not take part, so nobody is left and the
    // match is lost.
    for (int nFilled : {0, 3}) set.aParty[nFilled][0] = heroes->units[0].Serial;
    for (auto [nRank, nNext] : cases) {
        arena->data.nRanking = nRank;
        ASSERT_EQ(EnterArena().nResult, NET_RESULT::RES_SUCCESS);
        Answers::To(PACKET(START_EXPLORE_REQ_C_TO_S()));
        auto res = Ask<BATTLE_REWARD_RES_S_TO_C>(BATTLE_REWARD_REQ_C_TO_S());
        bool bGoesOn = res.nResult == NET_RESULT::RES_BATTLE_ARENA_NEXT_SET;
        EXPECT_EQ(bGoesOn ? int(res.byAllyPartyIdx) : -1, nNext) << nRank;
    }
}

TEST_P(BattleRulesTest, WhoeverStaysAtHomeHelpsNobodyInTheArena) {
    heroes->units.clear();
    for (std::string_view comrade : {"Mordet000", "Keld00000", "Isaura000"}) bag->Win(comrade, 1);
    auto& set = parties->sets[eParty::BattleArena];
    set.aParty = {};
    set.aParty[0][0] = heroes->units[0].Serial;
    auto strength = [] {
        EnterAsPlayer(); // the server reckons with what the game knows
        return EnterArena().aAllyInfo[0].aAbility;
    };
    const auto among = strength();
    // Sends away the two who are in no party. The one who fights is units[0] and stays, so his
    // strength may not change.
    heroes->units.resize(1);
    EXPECT_EQ(strength(), among);
}

// The game asks again when it has lost its line before the answer came.
TEST_P(BattleRulesTest, WhoeverAsksAgainGetsTheSameOnce) {
    auto explore = [] { return Ask<EXPLORE_EVENT_RES_S_TO_C>(START_EXPLORE_REQ_C_TO_S()); };
    // True if he meets a fight, not gold, and it is the one with this number.
    auto meets = [&](int nFight) {
        auto event = explore();
        return event.nResult != I32(eExploreEvent::ExpGold) && event.byProcCnt == nFight;
    };
    BATTLE_REWARD_REQ_C_TO_S won;
    won.byWin = 1;
    player->data.nSp = player->data.nAp = 100;
    Enter("Stage1000");
    // Asked twice with no result reported in between, the server must name the same fight and not
    // go on to the second.
    EXPECT_TRUE(meets(1) && meets(1));
    Ask<BATTLE_REWARD_RES_S_TO_C>(won);
    // The gold is found once: the next question already leads to fight 2, which then stays until
    // it is reported.
    EXPECT_EQ(explore().nResult, I32(eExploreEvent::ExpGold));
    EXPECT_TRUE(meets(2) && meets(2));

    ENTER_STAGE_REQ_C_TO_S dungeon;
    dungeon.byStageType = U8(eStageType::EndlessDungeon);
    dungeon.wStageIdx = 1;
    Ask<ENTER_STAGE_RES_S_TO_C>(dungeon);
    explore();
    Ask<BATTLE_REWARD_RES_S_TO_C>(won);
    auto climb = [] {
        auto res = Ask<ENTER_NEXT_FLOOR_RES_S_TO_C>(ENTER_NEXT_FLOOR_REQ_C_TO_S());
        return std::tuple(int(res.nResult), int(res.wStageIdx), int(player->data.nSp), int(player->data.nAp));
    };
    // The tuple holds the floor and what is left of nSp and nAp after the climb. The second
    // request must give the same, so the player neither skips a floor nor pays twice.
    auto second = climb();
    EXPECT_EQ(std::get<1>(second), 2);
    EXPECT_EQ(climb(), second);
}

// Also what it teaches the hero who has made room for a friend before.
TEST_P(BattleRulesTest, QuickBattleBringsAsMuchAsALongOne) {
    player->data.nSp = 1000;
    heroes->units[0] = MakeUnit(heroes->units[0].Serial, "Keld00001"); // who still has much to learn
    stages->open[0].byRank = 3;
    bag->Give("RaidTick0", 10);
    int nGold = player->data.nMoney, nExp = player->data.nExp;
    Enter("Stage1000");
    Win();
    // From here on nGold and nExp no longer hold what he owned but what the long battle has
    // brought.
    nGold = player->data.nMoney - nGold;
    nExp = player->data.nExp - nExp;

    const auto& set = parties->sets[eParty::Normal];
    UPDATE_PARTYINFO_REQ_C_TO_S makeRoom;
    makeRoom.byCurPartyIdx = makeRoom.byIdx = set.byCurPartyIdx;
    makeRoom.aParty = set.aParty[set.byCurPartyIdx];
    makeRoom.byFriend = 0;
    // Takes the hero out of the first place, leaves it empty for the friend and names him in
    // UnitSerial, all in one step. The party must have been copied before.
    makeRoom.UnitSerial = std::exchange(makeRoom.aParty[0], I64());
    Answers::To(PACKET(makeRoom));
    QUICKBATTLE_REQ_C_TO_S req;
    req.wStageIdx = stages->open[0].wIdx;
    auto res = Ask<BATTLE_REWARD_RES_S_TO_C>(req);
    EXPECT_EQ(res.nRewardMoney, nGold);
    EXPECT_EQ(res.nRewardExp, nExp);
    // The first place of the party is empty now, yet the hero who stood there has to learn
    // something.
    EXPECT_GT(res.aRewardUnitExp[0], 0);
}

TEST_P(BattleRulesTest, FriendRestsAfterHeHasHelped) {
    friends->known = {{Text<14>("Anselm"), U8(FRIEND_FLAG::NORMAL)}};
    player->data.nSp = 0;
    Enter("Stage1000", "Anselm");
    // Without stamina he is not let in, so the friend has not helped and need not rest.
    EXPECT_EQ(friends->known[0].tExplore, 0);
    player->data.nSp = 10;
    Enter("Stage1000", "Anselm");
    EXPECT_GT(friends->known[0].tExplore, Now());
}

TEST_P(BattleRulesTest, LevelComesWithTheExperienceThatItTakes) {
    int nLevel = player->data.byLevel;
    // The table counts experience from the very beginning, so what he has already is taken off.
    // One point less must not be enough, and the last point must be.
    int nMissing = UserExpTbl::GetData(nLevel + 1)->nNeedTotalExp - player->data.nExp;
    EXPECT_FALSE(player->Learn(nMissing - 1));
    EXPECT_TRUE(player->Learn(1));
    EXPECT_EQ(player->data.byLevel, nLevel + 1);
}

TEST_P(BattleRulesTest, AStageRewardsWhoeverHasBroughtItToItsLastLevel) {
    player->data.nSp = 1000;
    stages->open[0].byLevel = 1;
    stages->open[0].wExp = stages->open[0].byLvMaxReward = 0;
    STAGE_LV_MAX_REWARD_REQ_C_TO_S claim;
    claim.wStageIdx = stages->open[0].wIdx;
    auto isRefused = [&] { return Ask<STAGE_LV_MAX_REWARD_RES_S_TO_C>(claim).nResult != 0; };
    // Claims first and fights only when refused, so the count is the number of victories before
    // the claim succeeded. That claim also takes the reward, which is why the next one is refused.
    // The limit of 100 ends the loop if no claim ever succeeds.
    auto countClears = [&] {
        int nClears = 0;
        for (; isRefused() && nClears < 100; ++nClears) {
            Enter("Stage1000");
            Win();
        }
        return nClears;
    };
    EXPECT_EQ(countClears(), 25); // five for each level
    EXPECT_TRUE(isRefused());
    EXPECT_EQ(countClears(), 25); // another one is no cheaper
}
