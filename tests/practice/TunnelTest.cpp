/*
 * Brings the game to the moment when it asks the server for a fight, and then makes the line slow
 * or lets it die. The rows of a table say how to get there, who has to lose and what is touched,
 * and the tests run once for each row they are given. The fixture plays both sides: Serve counts
 * the awaited request, holds replies back or drops the line, while GetThere, Touch and Ask do what
 * the player does. GetThere has to come before Touch, since requests with a button don't count
 * until it is done.
 */
#include "battle/stage/Requests.h"
#include "net/protocol/EndlessDungeon.h"
#include "net/protocol/Explore.h"
#include "party/CpUI_Party.h"
#include "party/Party.h"
#include "platform/scene/Collider.h"
#include "platform/ui/Touch.h"
#include "practice/Fell.h"
#include "practice/StagePlay.h"
#include "session/Lines.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"

// The train goes into a tunnel just when the player has asked for a fight, or his fight for the next step.

namespace {

// One row of the table. GetThere starts the way, and the side named by loser is felled until the
// button or the request is there. With bConfirms a box comes after the button, and its left button
// is touched as well.
struct Way {
    std::string_view strName;
    Message request;
    void (*GetThere)();
    eUnitType loser; // until it is asked for, or shown what he touches
    eCmd button;     // CNT when the game asks by itself
    int nValue;
    bool bConfirms = false;
    bool bAsksAgain = false; // with the next line
};

// Needs User::CurArea, which the fixture's constructor sets.
void OpenParty() {
    Stage::m_Stage = User::CurArea->aStage[0];
    Party::OpenForBattleReady(int(CpUI_Party::eState::SelectFriend));
}
void EnterStage() {
    OpenParty();
    Stage::SendEnterStage();
}
// The three ways with a button have to stand first, because WithoutALineTest takes just the first
// three.
const Way ways[] = {
    {"Entry", MessageOf<ENTER_STAGE_REQ_C_TO_S>(), OpenParty, eUnitType::Enemy, eCmd::PT_EnterBattle, 0},
    {"OnceMore", MessageOf<ENTER_STAGE_REQ_C_TO_S>(), EnterStage, eUnitType::Enemy, eCmd::SC_ButtonCombine,
     0},
    {"Revival", MessageOf<CONTINUE_STAGE_REQ_C_TO_S>(), EnterStage, eUnitType::Ally, eCmd::SC_ButtonCombine,
     6, true},
    {"NextFloor", MessageOf<ENTER_NEXT_FLOOR_REQ_C_TO_S>(), [] { Stage::EnterEndlessDungeon(1); },
     eUnitType::Enemy, eCmd::CNT, 0, false, true},
    {"NextPartyOfEndlessDungeon", MessageOf<RETRY_ENDLESS_DUNGEON_REQ_C_TO_S>(),
     [] { Stage::EnterEndlessDungeon(1); }, eUnitType::Ally, eCmd::CNT, 0, false, true},
    {"NextPartyOfRaid", MessageOf<RETRY_RAID_REQ_C_TO_S>(), [] { Stage::EnterRaid("Area00010"); },
     eUnitType::Ally, eCmd::CNT, 0, false, true},
};

class TunnelTest : public StagePlayTest, public ::testing::WithParamInterface<Way> {
protected:
    // The line is closed and connected again with Net::GameLineCallback, since the tests depend on
    // how the game itself takes the loss of it.
    TunnelTest() {
        Net::Disconnect(LINE::GAME);
        m_Server.Connect(LINE::GAME, Net::GameLineCallback);
        User::CurArea = User::GetArea(1);
    }

    void Serve() override {
        // After a loss nothing is read or answered until the game is connected again and its new
        // line has been accepted.
        if (m_bLost) {
            Playing::WaitForOthers();
            if (!Stands()) return;
            m_Server.Accept();
            m_bLost = false;
        }
        for (const PACKET& request : m_Server.TakeRest()) {
            // "OnceMore" sends the same request to get into its first fight. Without m_bReady that
            // one would be taken for the request that meets the tunnel.
            const bool bAsked = request.What() == GetParam().request && m_bReady;
            m_nAsked += bAsked;
            // Only the first request sets the end of the tunnel, so asking again doesn't make it
            // longer.
            if (bAsked && m_nAsked == 1) m_fOutOfTunnel = Clock::RealTime() + m_fTunnel;
            std::ranges::move(Answers::To(request), std::back_inserter(m_Replies));
            // Only the first request kills the line, and the replies collected so far are lost
            // with it. A second one is answered like any other.
            if (!bAsked || m_nAsked > 1 || !m_bLineDies) continue;
            m_Replies.clear();
            return LoseLine();
        }
        // m_fOutOfTunnel is 0 until the request is counted, so replies on the way there go out at
        // once.
        if (m_Replies.empty() || Clock::RealTime() < m_fOutOfTunnel) return;
        for (const PACKET& reply : std::exchange(m_Replies, {})) m_Server.Send(reply);
        m_Server.AdvanceUntilHandled();
    }

    static bool Stands() { return Net::eConnectState(LINE::GAME) == CONNECT_STATE::CONNECT; }
    // The game sets out for the next one at once.
    void LoseLine() {
        m_Server.Close();
        // Serve accepts a new line only if the game has noticed the loss. The update after it lets
        // the fight react before m_bHeldOn notes whether the game shows that it is connecting.
        m_bLost = AdvanceUntil([] { return !Stands(); });
        Stage::Update();
        m_bHeldOn = CpUI_Connecting::IsShow();
    }

    // As far as the button, or the request where there is none.
    void GetThere() {
        const Way& way = GetParam();
        way.GetThere();
        auto isThere = [&] { return way.button != eCmd::CNT && Windows::Find(way.button, way.nValue); };
        // Where the game asks by itself, the request may come during the loop below, so it has to
        // count from the start.
        m_bReady = way.button == eCmd::CNT;
        ASSERT_TRUE(PlayUntil([&] {
            Fell(way.loser);
            return m_nAsked > 0 || isThere();
        }));
        LetPass(1); // it still moves
        m_bReady = true;
    }
    void Touch() {
        const Way& way = GetParam();
        Windows::Press(way.button, way.nValue);
        if (way.bConfirms) Tap(MsgBox::Getbutton(MsgBox::eButton::Left));
    }
    void Ask() {
        GetThere();
        if (GetParam().button != eCmd::CNT) Touch();
        ASSERT_TRUE(PlayUntil([&] { return m_nAsked > 0; }));
    }
    void LetPass(float fSeconds) {
        // The end is fixed when the lambda is made, so the time runs from the call and not from
        // each check.
        PlayUntil([fEnd = Clock::RealTime() + fSeconds] { return Clock::RealTime() >= fEnd; });
    }

    // One after the other.
    void TouchWhateverIsThere() {
        // A button under another window is left out: what Touch::At finds at its place has to be
        // the button itself.
        auto canBeTouched = [](Collider* collider) {
            return collider->Owner().Get<CpCmd>() &&
                   Touch::At(Playing::PlaceOf(&collider->Owner())) == &collider->Owner();
        };
        List<Collider*> buttons = Collider::All();
        std::erase_if(buttons, std::not_fn(canBeTouched));
        // m_nTouched runs on from call to call, so three buttons that stay there are touched in
        // the order 0, 1, 2, 0.
        if (!buttons.empty()) Tap(&buttons[m_nTouched++ % buttons.size()]->Owner());
    }

    // The battle flag alone isn't enough: after a defeat an ally that is no pet has to stand
    // again.
    static bool IsFighting() {
        auto stands = [](const Ref<CUnit>& ally) { return !ally->IsPet() && ally->CanBattle(); };
        return Stage::m_bBattle && std::ranges::any_of(UnitMgr::Allies(), stands);
    }

    // The first is a length in seconds, the second a moment on Clock::RealTime.
    float m_fTunnel = 0, m_fOutOfTunnel = 0;
    bool m_bLineDies = false, m_bHeldOn = false;
    int m_nAsked = 0;
    std::size_t m_nTouched = 0;

private:
    // m_bLost holds from the noticed loss until Serve has accepted the next line.
    bool m_bReady = false, m_bLost = false;
    Replies m_Replies;
};

}

// For a part of the time he has his phone in his pocket.
TEST_P(TunnelTest, FightThatWasPaidForBeginsBehindIt) {
    constexpr float Pocket = 300;
    // 340 seconds in all. 300 of them pass as one gap between two frames, one before it, and about
    // 38 after it with touching; the loop stops a second before the replies may come.
    m_fTunnel = 40 + Pocket;
    Ask();
    LetPass(1);
    Clock::PassBetweenFrames(Pocket);
    PlayUntil([&] {
        TouchWhateverIsThere();
        return Clock::RealTime() > m_fOutOfTunnel - 1;
    });
    EXPECT_TRUE(CpUI_Connecting::IsShow());
    EXPECT_TRUE(PlayUntil(IsFighting));
    // However much was touched, the request went out once.
    EXPECT_EQ(m_nAsked, 1);
}

TEST_P(TunnelTest, LineThatDiesThereEitherAsksAgainOrHeIsToldOfIt) {
    m_bLineDies = true;
    Ask();
    // The ways on which the game asks by itself hold on and ask again. On the others he is back in
    // the lobby or at the reward, and a box tells him.
    EXPECT_EQ(m_bHeldOn, GetParam().bAsksAgain);
    if (GetParam().bAsksAgain) {
        EXPECT_TRUE(PlayUntil(IsFighting));
        return;
    }
    EXPECT_TRUE(SceneMgr::CurScene() == eScene::Lobby || CpUI_Reward::IsPlay());
    ASSERT_TRUE(PlayUntil([] { return MsgBox::bShow() && !CpUI_Loading::IsShow(); }));
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_NOANSWER"));
    EXPECT_EQ(m_nAsked, 1);
}

static std::string NameOfWay(const ::testing::TestParamInfo<Way>& test) {
    return std::string(test.param.strName);
}
INSTANTIATE_TEST_SUITE_P(, TunnelTest, ::testing::ValuesIn(ways), NameOfWay);

using WithoutALineTest = TunnelTest;

// He touches it when the line is known as lost, and gives up before there is another one.
TEST_P(WithoutALineTest, WhatHeHasGivenUpIsNeverPaidFor) {
    GetThere();
    const int nPort = m_Server.Port();
    // The port has to refuse before the line dies, or the game would have a new line at once.
    m_Server.Refuse();
    LoseLine();
    Touch();
    // The game gives up between 59 and 61 seconds after the touch.
    LetPass(59);
    EXPECT_TRUE(CpUI_Connecting::IsShow());
    LetPass(2);
    EXPECT_FALSE(CpUI_Connecting::IsShow());
    // The new server takes the old port, which is why the number was kept before.
    m_Server = Peer(nPort);
    ASSERT_TRUE(PlayUntil(Stands));
    // m_bReady is still set, so a request that was only put off would be counted in these seconds.
    LetPass(5);
    EXPECT_EQ(m_nAsked, 0);
    EXPECT_FALSE(MsgBox::bShow()) << "nothing is lost";
    EXPECT_TRUE(SceneMgr::CurScene() == eScene::Lobby || CpUI_Reward::IsPlay());
    if (!Windows::Find(GetParam().button, GetParam().nValue)) return;
    Touch();
    EXPECT_TRUE(PlayUntil(IsFighting)) << "he can ask again";
}

// The alias gives the test a suite of its own, so that it can run with fewer rows. In the others
// there is no button to touch.
INSTANTIATE_TEST_SUITE_P(, WithoutALineTest, ::testing::ValuesIn(std::span(ways).first(3)), NameOfWay);
