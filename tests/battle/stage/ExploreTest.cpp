/*
 * Checks exploring, where the client walks on, asks the server what happens and acts on the
 * answer. Come puts the stage into the state of waiting and delivers an event, after which the
 * tests look at the next state, the distance, the player's goods or the requests that went out.
 * The last test walks a hero far along to see that there is ground under him.
 */
#include "battle/stage/Battlefield.h"
#include "battle/stage/Director.h"
#include "battle/units/UnitMgr.h"
#include "platform/tasks/Clock.h"
#include "support/StageTest.h"
#include "ui/MsgBox.h"

namespace {

class ExploreTest : public StageTest {
protected:
    // The server answers the request that has been sent.
    static void Come(eExploreEvent event, const Array<U16, 4>& aValue = {}) {
        // Former events may have moved the stage on. It is put back to waiting so that the answer
        // meets the state in which a request leaves it.
        Stage::m_eState = Stage::eState::Explore;
        Stage::m_eStep = eStep::Idle;
        Stage::m_bWaitRecvStartExploreRes = true;
        EXPLORE_EVENT_RES_S_TO_C res{{I32(event)}};
        res.aValue = aValue;
        // Ends up as the player's nSp, which FindsCountHoweverRichThePlayerIs relies on.
        res.nCostSp = 40;
        ::Come(res);
    }
};

}

TEST_F(ExploreTest, EachEventLeadsOn) {
    using enum eExploreEvent;
    using Stage::eState;
    struct {
        eExploreEvent event;
        eState next; // CNT: he goes on exploring
        // The defaults equal what the loop sets before each event, so they stand for "unchanged".
        int nMobIdx = 1;
        float fMeetAfter = 0;
    } cases[] = {
        {Mob_0, eState::Prologue, 0, 0.5f},
        {Mob_1, eState::Prologue, 1, 0.5f},
        {Mob_2, eState::Prologue, 2, 0.5f},
        {Mob_3, eState::Prologue, 3, 0.5f},
        {Boss, eState::Prologue, 3, 2},
        {Sp, eState::Explore},
        {Ap, eState::Explore},
        {ExpGold, eState::Explore},
        {StageClear, eState::End},
        {MeetFriend, eState::CNT},
        {Arena, eState::Prologue},
        {Wanted, eState::Prologue, 1, 0.5f},
        {RandomBoss, eState::Prologue, 1, 3},
        {Raid, eState::Prologue, 1, 0.5f},
        {GuildWar, eState::Prologue},
        {static_cast<eExploreEvent>(1000), eState::CNT},
    };
    Enter(eStageType::Normal);
    for (auto [event, next, nMobIdx, fMeetAfter] : cases) {
        Stage::m_nMobIdx = 1;
        Stage::m_EnemyMeetDelay = Clock::Time();
        float fBefore = Stage::m_fCurExploreDist;
        Come(event);
        // The next state means something only while the current one is being left. Otherwise a
        // value from a former case would be compared.
        EXPECT_EQ(Stage::m_eStep == eStep::Exit ? Stage::m_eNextState : eState::CNT, next) << NameOf(event);
        EXPECT_EQ(Stage::m_nMobIdx, nMobIdx) << NameOf(event);
        EXPECT_FLOAT_EQ(Stage::m_EnemyMeetDelay - Clock::Time(), fMeetAfter) << NameOf(event);
        // Going on is part of all these answers, even of a number that is no known event.
        EXPECT_EQ(Stage::m_fCurExploreDist, fBefore + 10) << NameOf(event);
    }
}

TEST_F(ExploreTest, WhoeverCantGoOnStandsStillAndIsOfferedTheWayHome) {
    using enum eExploreEvent;
    // Rest takes the messages off the server's queue, so each call tells only of requests since
    // the last one.
    auto isAsked = [&] { return m_Server.Rest().Contains("START_EXPLORE_REQ_C_TO_S"); };
    for (auto [event, button] : {std::pair(NoSp, MsgBox::eButton::Right),
                                 {NoAp, MsgBox::eButton::Right},
                                 {WrongStage, MsgBox::eButton::Middle}}) {
        Enter(eStageType::Normal);
        Come(event);
        EXPECT_EQ(Stage::m_fCurExploreDist, 0) << NameOf(event);
        // Called just to empty the queue, or the request from before the answer would be taken for
        // a new one.
        isAsked(); // on the way there
        AdvanceFor(5);
        EXPECT_FALSE(isAsked()) << "while he decides";
        MsgBox::Close();
        // Longer than the two seconds after which a walking party asks.
        AdvanceFor(2.5f);
        EXPECT_TRUE(isAsked()) << "he may have found a potion";

        Come(event);
        AdvanceFor(0.5f);
        Tap(MsgBox::Getbutton(button));
        ::Come(LEAVE_STAGE_RES_S_TO_C{.wStageIdx = U16(m_Tbl.wIdx)});
        Arrive();
        EXPECT_TRUE(IsInLobby()) << NameOf(event);
    }
}

TEST_F(ExploreTest, FindsCountHoweverRichThePlayerIs) {
    Enter(eStageType::Normal);
    // Totals travel in 16 bits and wrap round. As long as the client's own sum fits, the server's
    // total is taken: 1234 instead of 1100. Beyond 65535 the own sum counts: 65436 + 100 = 65536
    // arrives as 0, and 5000100 arrives as 19364, which is 5000100 less 76 times 65536.
    struct {
        int nBefore, nGain, nTotal, nAfter;
    } cases[] = {
        {1000, 100, 1234, 1234}, // the server knows better
        {65435, 100, 65535, 65535},
        {65436, 100, 0, 65536},
        {5000000, 100, 19364, 5000100},
    };
    for (auto [nBefore, nGain, nTotal, nAfter] : cases) {
        User::SetMoney(eMoneyType::Gold, nBefore);
        User::data.nExp = nBefore;
        // Gain and total are sent twice, once for gold and once for experience.
        Come(eExploreEvent::ExpGold, {U16(nGain), U16(nTotal), U16(nGain), U16(nTotal)});
        EXPECT_EQ(User::data.nMoney, nAfter);
        EXPECT_EQ(User::data.nExp, nAfter);
    }
    EXPECT_EQ(User::data.nSp, 40);
    Come(eExploreEvent::Sp, {U16(5), U16(45)});
    EXPECT_EQ(User::data.nSp, 45);
    Come(eExploreEvent::Ap, {U16(1), U16(7)});
    EXPECT_EQ(User::data.nAp, 7);
}

TEST_F(ExploreTest, ServerIsAskedAfterTwoSecondsAndOnce) {
    // Counts and empties the queue, so the later expectations see only what came since.
    auto count = [&] { return std::ranges::count(m_Server.Rest(), "START_EXPLORE_REQ_C_TO_S"); };
    Enter(eStageType::Normal);
    AdvanceFor(1.5f);
    EXPECT_EQ(count(), 0);
    AdvanceFor(5);
    EXPECT_EQ(count(), 1) << "nobody asks twice";

    Enter(eStageType::TrialTower);
    EXPECT_EQ(count(), 1) << "at once";
}

TEST_F(ExploreTest, GroundNeverEnds) {
    constexpr float Length = 20;
    Enter(eStageType::Normal);
    auto info = Shared<CUnitInfo>::Make();
    info->UpdateData(MakeUnit(Knight, 1), false);
    Ref<CUnit> hero = UnitMgr::CreateUnit(info, eUnitType::Ally, ePartyPos::FrontLeft);
    // The stage believes that a request is under way and sends none, so no event disturbs the
    // walk.
    Stage::m_bWaitRecvStartExploreRes = true;
    for (float x = -1; x > -500; x -= 10) {
        hero->SetPosition({x, 0, 0});
        AdvanceFrames(2);
        EXPECT_TRUE(std::ranges::any_of(Stage::m_MapSector, [&](const Stage::sMapSector& block) {
            // He walks towards negative x and a block reaches 20 that way from its origin. At x =
            // -31 some block must therefore have its origin between -31 and -11.
            float fBehind = block.gameObject->WorldPosition().x - x;
            return fBehind >= 0 && fBehind <= Length;
        })) << x;
    }
}
