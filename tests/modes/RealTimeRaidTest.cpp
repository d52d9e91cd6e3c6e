#include "modes/RealTimeRaid.h"

#include "battle/stage/Opening.h"
#include "battle/units/CpActCtrl.h"
#include "core/Game.h"
#include "modes/CpUI_RealTimeRaid.h"
#include "player/Possessions.h"
#include "practice/StagePlay.h"
#include "support/Packets.h"
#include "ui/MsgBox.h"
#include "world/CpUI_BattleInfo.h"

namespace {

// The player's phone in a real-time raid. The test plays the battle server, and the others.
class RealTimeRaidTest : public StagePlayTest {
protected:
    // Address and port have to be in place before a test presses RD_EnterWait, for that opens the
    // line. The port is known here because m_Battle, a member, is built before this body runs.
    RealTimeRaidTest() {
        Net::m_BattleServer.szAddr = "127.0.0.1";
        Net::m_BattleServer.wPort = m_Battle.Port();
        UIMgr::Show(eUI::RealTimeRaid);
        AdvanceFor(1.5f); // the loading screen goes
    }
    // A line that is still trying to connect counts as connected here. A false means that the
    // phone has given the line up, not merely that it broke.
    static bool IsConnected() { return Net::eConnectState(LINE::BATTLE) != CONNECT_STATE::DISCONNECT; }

    // Three of five, with the player between the others.
    static INDUN_ENTER_WAIT_RES_S_TO_C Room(int nMaster) {
        INDUN_ENTER_WAIT_RES_S_TO_C room{.nInDunIdx = I32(7)};
        const std::string names[] = {"Tam", std::string(User::data.chName), "Ysolde"};
        // nMaster counts in this order: 0 is Tam, 1 the player, 2 Ysolde. The remaining places
        // keep their defaults. The heroes are borrowed from the player's own first three, so he
        // must have that many.
        for (int i = 0; i < std::ssize(names); ++i) {
            room.aMember[i].szName = names[i];
            room.aMember[i].byMaster = i == nMaster;
            room.aMember[i].unit = User::m_aUnit[i]->data;
        }
        return room;
    }
    void Connect() {
        m_Battle.Accept();
        ASSERT_TRUE(AdvanceUntil([] { return Net::eConnectState(LINE::BATTLE) == CONNECT_STATE::CONNECT; }));
    }
    void Gather(int nMaster = Own) {
        Windows::Press(eCmd::RD_EnterWait);
        Connect();
        m_Battle.Expect<INDUN_ENTER_WAIT_REQ_C_TO_S>();
        m_Battle.Send(Room(nMaster));
        ASSERT_TRUE(AdvanceUntil([] { return UIMgr::CurUIState() == eUI::RealRaidWating; }));
        AdvanceFor(0.4f);
    }
    // As far as the boss, who waits for the last player.
    void EnterBattle(int nMaster = Own) {
        Gather(nMaster);
        m_Battle.Send(INDUN_ENTER_RES_S_TO_C());
        ASSERT_TRUE(PlayUntil([] { return UnitMgr::GetEnemyCnt() > 0 && !Stage::m_bOpening; }));
        EXPECT_EQ(m_Battle.Expect<INDUN_READY_COMPLETE_REQ_C_TO_S>().nInDunIdx, 7);
    }
    void BeginBattle(int nMaster = Own) {
        EnterBattle(nMaster);
        m_Battle.Send(INDUN_START_BATTLE_RES_S_TO_C());
        ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
    }
    // Who thinks on this phone: 1 does, and each is also reported.
    static std::string PlayedHere() {
        // The digits stand for units 0, 1, 2 and 6: the three members in the order of Room, then
        // the boss. "0100" says that this phone plays its own hero alone. m_bAI and m_bSendPacket
        // have to agree, or a unit would think here without being reported.
        std::string strPlayed;
        for (int byIdx : {0, 1, 2, 6}) {
            Ref<CUnit> unit = RealTimeRaid::GetUnitByIdx(byIdx);
            EXPECT_EQ(unit->m_bAI, unit->m_bSendPacket);
            strPlayed += unit->m_bAI ? '1' : '0';
        }
        return strPlayed;
    }

    static constexpr int Own = 1;
    Peer m_Battle;
};

}

TEST_F(RealTimeRaidTest, PlayerWaitsForTheOthersAndLeavesThemWithTheRoom) {
    Windows::Press(eCmd::RD_SelectRTimeRaid_Stage, CpUI_RealTimeRaid::m_This->m_CpUIList->GetListIdx(3));
    Windows::Press(eCmd::RD_EnterWait);
    Windows::Press(eCmd::RD_EnterWait); // on the way nothing more is asked
    EXPECT_FALSE(CpUI_RealTimeRaid::m_This->m_aUtSlot[6]->Owner().Get<Collider>()->IsEnabled());
    Connect();
    EXPECT_EQ(m_Battle.Expect<INDUN_ENTER_WAIT_REQ_C_TO_S>().nStageIdx, 2003);
    m_Battle.Send(Room(0));
    ASSERT_TRUE(AdvanceUntil([] { return UIMgr::CurUIState() == eUI::RealRaidWating; }));
    EXPECT_FALSE(RealTimeRaid::m_bMaster);
    m_Battle.Send(Room(Own)); // somebody has come or gone
    ASSERT_TRUE(AdvanceUntil([] { return RealTimeRaid::m_bMaster; }));

    // Whoever is quicker than the server keeps the line.
    UIMgr::Show(eUI::RealTimeRaid);
    EXPECT_EQ(RealTimeRaid::m_nIndunIdx, RealTimeRaid::NoRoom);
    Advance();
    Windows::Press(eCmd::RD_EnterWait);
    // Leaving and entering again go out on the same line, with no second Accept. The reply to the
    // leaving must not close it, since a new room is already asked for.
    m_Battle.Expect<INDUN_LEAVE_DUNGEON_REQ_C_TO_S>();
    m_Battle.Expect<INDUN_ENTER_WAIT_REQ_C_TO_S>();
    m_Battle.Send(INDUN_LEAVE_DUNGEON_RES_S_TO_C());
    m_Battle.Send(Room(0));
    ASSERT_TRUE(AdvanceUntil([] { return UIMgr::CurUIState() == eUI::RealRaidWating; }));
    UIMgr::Show(eUI::Lobby);
    m_Battle.Expect<INDUN_LEAVE_DUNGEON_REQ_C_TO_S>();
    m_Battle.Send(INDUN_LEAVE_DUNGEON_RES_S_TO_C());
    EXPECT_TRUE(AdvanceUntil([] { return !IsConnected(); }));
    EXPECT_FALSE(MsgBox::bShow());
}

TEST_F(RealTimeRaidTest, WhoeverHasLeftIsShownNoRoomUntilHeGetsAnother) {
    Windows::Press(eCmd::RD_EnterWait);
    Connect();
    m_Battle.Expect<INDUN_ENTER_WAIT_REQ_C_TO_S>();
    UIMgr::Show(eUI::Lobby);
    UIMgr::Show(eUI::RealTimeRaid);
    AdvanceFor(0.5f);
    Windows::Press(eCmd::RD_EnterWait);
    m_Battle.Expect<INDUN_LEAVE_DUNGEON_REQ_C_TO_S>();
    m_Battle.Send(Room(0));
    m_Battle.Send(INDUN_LEAVE_DUNGEON_RES_S_TO_C());
    // Room(0) answers the first request and was sent ahead of the reply to the leaving. Once that
    // reply has been handled, so has the room, and the check of the window doesn't come too early.
    ASSERT_TRUE(AdvanceUntil(
        [] { return !Net::IsOnItsWay(LINE::BATTLE, MessageOf<INDUN_LEAVE_DUNGEON_RES_S_TO_C>()); }));
    ASSERT_EQ(UIMgr::CurUIState(), eUI::RealTimeRaid);
    m_Battle.Expect<INDUN_ENTER_WAIT_REQ_C_TO_S>();
    m_Battle.Send(Room(Own));
    EXPECT_TRUE(AdvanceUntil([] { return UIMgr::CurUIState() == eUI::RealRaidWating; }));
    EXPECT_TRUE(RealTimeRaid::m_bMaster);
}

// The raid's line stands, but not the one on which he enters it.
TEST_F(RealTimeRaidTest, WhoeverCannotGoAlongIsLedOutOfTheWaitingRoom) {
    Gather();
    // Refusing comes before closing, or the phone could connect anew before it is turned away.
    m_Server.Refuse();
    m_Server.Close();
    ASSERT_TRUE(AdvanceUntil([] { return Net::eConnectState(LINE::GAME) != CONNECT_STATE::CONNECT; }));
    m_Battle.Send(INDUN_ENTER_RES_S_TO_C());
    EXPECT_TRUE(AdvanceUntil([] {
        Stage::Update();
        return MsgBox::bShow();
    }));
    EXPECT_EQ(UIMgr::CurUIState(), eUI::RealTimeRaid);
    m_Battle.Expect<INDUN_LEAVE_DUNGEON_REQ_C_TO_S>();
}

TEST_F(RealTimeRaidTest, WaitingRoomClosesWhenItsServerIsGone) {
    Gather();
    m_Battle.Refuse();
    m_Battle.Close();
    EXPECT_TRUE(AdvanceUntil([] { return MsgBox::bShow(); }));
    EXPECT_EQ(UIMgr::CurUIState(), eUI::RealTimeRaid);
    EXPECT_FALSE(IsConnected());
}

TEST_F(RealTimeRaidTest, RefusedOrLateRoomsAreNone) {
    auto room = Room(Own);
    // Makes a refusal of it, though the rest of the reply is a complete room.
    room.nResult = 5;
    Come(room);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::RealTimeRaid);
    UIMgr::Show(eUI::Lobby);
    Come(Room(Own));
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby);
    EXPECT_EQ(RealTimeRaid::m_nIndunIdx, RealTimeRaid::NoRoom);
}

TEST_F(RealTimeRaidTest, EntriesAndRoomForPrizesAreNeeded) {
    User::data.byRealRaidCnt = 0;
    User::SetMoney(eMoneyType::Gem, 19);
    Windows::Press(eCmd::RD_EnterWait);
    // Says yes to the question on the screen and returns the text of the message that follows. An
    // empty string means that the yes went through without another message.
    auto yes = [&] {
        MsgBox::ProcBtnCmd(MsgBox::eButton::Left, MsgBox::m_This);
        return std::string(MsgBox::bShow() ? MsgBox::m_This->m_Msg->Text() : "");
    };
    EXPECT_EQ(yes(), KW::Get("STR_REFRESHSTORE_11"));
    MsgBox::Close(true);
    AdvanceFor(0.4f);
    // This sets his data afresh, so the entries have to be emptied again after it.
    EnterAsPlayer(); // with what the server knows
    User::data.byRealRaidCnt = 0;
    Windows::Press(eCmd::RD_EnterWait);
    EXPECT_EQ(yes(), "");
    EXPECT_TRUE(PlayUntil([] { return User::data.byRealRaidCnt == 5; }));
    EXPECT_FALSE(IsConnected());
}

TEST_F(RealTimeRaidTest, EachUnitIsPlayedByOnePhone) {
    BeginBattle(0);
    EXPECT_EQ(PlayedHere(), "0100");
    Come(INDUN_MASTER_INFO_RES_S_TO_C{{I32(3)}, User::data.chName}); // a refusal
    EXPECT_EQ(PlayedHere(), "0100");
    // As master he takes over Tam's hero and the boss, 0 and 6, beside his own. Ysolde still plays
    // hers, so the third digit stays 0.
    Come(INDUN_MASTER_INFO_RES_S_TO_C{{}, User::data.chName});
    EXPECT_EQ(PlayedHere(), "1101"); // the old master has gone, and his hero stays
    Come(INDUN_MASTER_INFO_RES_S_TO_C{{}, Text<14>("Ysolde")});
    EXPECT_EQ(PlayedHere(), "0100");
}

TEST_F(RealTimeRaidTest, OthersAreSeenToMoveAndToAct) {
    BeginBattle(0);
    Ref<CUnit> tam = RealTimeRaid::GetUnitByIdx(0), boss = RealTimeRaid::GetUnitByIdx(6);
    ACT_MOVE_RES_S_TO_C move{.nIndunIdx = I32(7), .byUnitIdx = U8(0)};
    move.aValue = {F32(3), F32(0), F32(2), F32(3.5f)};
    // The wrong room comes first, while the target still differs from (3, 0, 2). The other way
    // round, a move wrongly taken from room 8 wouldn't be noticed.
    for (int nRoom : {8, 7}) {
        move.nIndunIdx = nRoom;
        Come(move);
        EXPECT_EQ(tam->m_ActCtrl->m_MoveTargetPos == Vec3(3, 0, 2), nRoom == 7);
    }
    constexpr float Infinity = std::numeric_limits<float>::infinity();
    // Each case has one bad number: a NaN, an infinity or a speed below zero. The last has 4 for x
    // instead of 3, so that a move wrongly taken would show.
    for (auto [x, fSpeed] :
         {std::pair(std::numeric_limits<float>::quiet_NaN(), 3.5f), {Infinity, 3.5f}, {4, -1}}) {
        move.aValue = {F32(x), F32(0), F32(2), F32(fSpeed)}; // he would be gone for good
        Come(move);
        EXPECT_EQ(tam->m_ActCtrl->m_MoveTargetPos, Vec3(3, 0, 2));
    }
    ACT_ACTION_RES_S_TO_C act{.nIndunIdx = I32(7), .byActorIdx = U8(0), .byTargetIdx = U8(6)};
    act.byAniType = eAniType::Attack;
    Come(act);
    EXPECT_EQ(tam->m_eUnitState, eUnitState::Attack);
    EXPECT_EQ(tam->m_ActTarget, boss);
    act.byAniType = eAniType::Casting;
    for (int nSlot : {5, 7, 255}) { // he hasn't got any of these
        act.bySkillIdx = nSlot;
        Come(act);
        EXPECT_EQ(tam->m_eUnitState, eUnitState::Casting);
    }

    int nHealth = boss->m_nCurHealth;
    ACT_ATTACK_HIT_RES_S_TO_C hit{.byActorIdx = U8(0)};
    hit.DmgInfo.byTargetIdx = 6;
    hit.DmgInfo.byDmgType = eDmgType::Dmg;
    hit.DmgInfo.nDmg = 500;
    Come(hit);
    EXPECT_EQ(boss->m_nCurHealth, nHealth - 500);
}

TEST_F(RealTimeRaidTest, SilentOrLostServerEndsTheRaidButNotAWonOne) {
    BeginBattle();
    Game::m_Lasting->Start(RealTimeRaid::CoUpdate());
    // Fifteen seconds of silence do no harm while the reward is given. Back in battle, four more
    // are enough to end the raid and to stop all units, the player's included.
    Stage::m_eState = Stage::eState::Reward;
    AdvanceFor(15);
    EXPECT_FALSE(MsgBox::bShow());
    Stage::m_eState = Stage::eState::Battle;
    AdvanceFor(4);
    ASSERT_TRUE(MsgBox::bShow());
    EXPECT_EQ(PlayedHere(), "0000");
    EXPECT_FALSE(IsConnected());
    MsgBox::ProcBtnCmd(MsgBox::eButton::Middle, MsgBox::m_This);
    EXPECT_TRUE(PlayUntil([] { return UIMgr::CurUIState() == eUI::Lobby && !CpUI_Loading::IsShow(); }));
}

// The others fell the boss while the player pauses. Then their server has nothing more to say.
TEST_F(RealTimeRaidTest, WonRaidIsntLostWhateverBecomesOfItsLine) {
    BeginBattle(0);
    Game::m_Lasting->Start(RealTimeRaid::CoUpdate());
    Windows::Press(eCmd::Opt_ShowBattle, 1);
    ACT_ATTACK_HIT_RES_S_TO_C hit{.byActorIdx = U8(0)};
    hit.DmgInfo.byTargetIdx = 6;
    hit.DmgInfo.byDmgType = eDmgType::Dmg;
    hit.DmgInfo.nDmg = Stage::Boss()->m_nCurHealth;
    Come(hit);
    AdvanceFor(12);
    Windows::Press(eCmd::Opt_ShowBattle, 0);
    AdvanceFor(1); // he falls
    m_Battle.Close();
    // Either outcome ends the wait, so a message that shouldn't come is caught by the next check
    // and not by a timeout.
    EXPECT_TRUE(PlayUntil([] { return RewardSys::m_eType != RewardSys::eType::CNT || MsgBox::bShow(); }));
    EXPECT_FALSE(MsgBox::bShow());
    EXPECT_EQ(RewardSys::m_eType, RewardSys::eType::Win);
}

// He is still on the battlefield.
TEST_F(RealTimeRaidTest, WhoeverGoesBackFromTheNextRoomAfterAWonRaidHasLeftIt) {
    auto expectToLeave = [this] {
        while (m_Battle.Next().What() != MessageOf<INDUN_LEAVE_DUNGEON_REQ_C_TO_S>()) {}
        m_Battle.Send(INDUN_LEAVE_DUNGEON_RES_S_TO_C());
        EXPECT_TRUE(AdvanceUntil([] { return !IsConnected(); }));
    };
    BeginBattle();
    Stage::m_eState = Stage::eState::Reward;
    UIMgr::Show(eUI::BattleInfo, CpUI_BattleInfo::eUIState::Real_Raid_Rank_Friend);
    expectToLeave();
    UIMgr::Show(eUI::RealTimeRaid);
    AdvanceFor(0.5f);
    // The first line is closed by now, so Gather accepts a second one. Going back must leave this
    // new room too, though the stage of the won raid still stands.
    Gather();
    UIMgr::Show(eUI::RealTimeRaid);
    expectToLeave();
}

TEST_F(RealTimeRaidTest, BrokenLineEndsTheRaidBeforeItHasBegun) {
    EnterBattle();
    // Here the peer isn't told to refuse. The phone gives up all the same and doesn't try for a
    // new line.
    m_Battle.Close();
    EXPECT_TRUE(AdvanceUntil([] { return MsgBox::bShow(); }));
    EXPECT_FALSE(IsConnected());
}

TEST_F(RealTimeRaidTest, WhoeverLeavesTheBattleHearsOfNoLostConnection) {
    BeginBattle();
    Windows::Press(eCmd::Opt_ShowBattle, 1);
    Windows::Press(eCmd::Opt_ToArea);
    while (m_Battle.Next().What() != MessageOf<INDUN_LEAVE_DUNGEON_REQ_C_TO_S>()) {}
    m_Battle.Send(INDUN_LEAVE_DUNGEON_RES_S_TO_C());
    EXPECT_TRUE(AdvanceUntil([] { return !IsConnected(); }));
    EXPECT_FALSE(MsgBox::bShow());
    EXPECT_TRUE(PlayUntil([] { return UIMgr::CurUIState() == eUI::Lobby; }));
}
