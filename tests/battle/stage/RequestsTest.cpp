/*
 * Drives the requests that a stage sends to the server and what it makes of the answers. A test
 * sets up the stage and the user's data, calls a function of Stage or BattleRecord, and compares
 * the names of the messages sent, which m_Server.Rest() hands back, with those it expects. Answers
 * come in through Come, ComeAwaited or Answer, and the tests then look at the scene, the window,
 * the money or the stage state. Stage, User, UIMgr and MsgBox are static, so the order of steps
 * matters, and one case of a loop hands its state on to the next.
 */
#include "battle/stage/Requests.h"
#include "player/model/CPartyInfo.h"

#include "battle/RewardSys.h"
#include "battle/stage/Director.h"
#include "battle/stage/Replies.h"
#include "modes/BattleRecord.h"
#include "net/Net.h"
#include "player/model/CNote.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "scenes/SceneMgr.h"
#include "social/CpUI_GiftNoteBox.h"
#include "support/StageTest.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_WorldMap.h"

namespace {

class RequestsTest : public StageTest {
protected:
    // Two frames pass after the battle result has come, so that the checks behind it see what the
    // stage has made of it.
    void Answer(const BATTLE_REWARD_RES_S_TO_C& res) {
        Come(res);
        AdvanceFrames(2);
    }
};

}

TEST_F(RequestsTest, WhatIsUnknownIsNotAskedFor) {
    m_Server.Rest();
    User::CurArea = nullptr;
    m_Tbl.StageType = eStageType::DefenseDungeon; // without waves
    auto defense = Shared<CStage>::Make();
    defense->tbl = &m_Tbl;
    // The list goes from no stage at all, over one whose tbl is left unset, to a defence stage
    // that has a row but no waves.
    for (const Shared<CStage>& stage : {Shared<CStage>(), Shared<CStage>::Make(), defense}) {
        Stage::m_Stage = stage;
        EXPECT_FALSE(Stage::SendEnterStage(100));
        EXPECT_FALSE(Stage::EnterRealTimeRaid());
        // The defence stage does have a row, so only the two ways of entering are checked for it.
        if (stage == defense) break;
        EXPECT_FALSE(Stage::SendLeaveStage(eStageLeaveType::Default));
        EXPECT_FALSE(Stage::ProcReenterCurStage());
        EXPECT_FALSE(Stage::SendStageLvMaxRewardReq());
        EXPECT_FALSE(Stage::ProcEnterStage(-1));
        EXPECT_EQ(Stage::ProcEnterNextFloor(), Stage::eNextFloor::Refused);
        // ProcContinue returns nothing here; if it sent a request, that would show only in the
        // list compared at the end.
        Stage::ProcContinue();
    }
    EXPECT_FALSE(Stage::EnterRaid("Nowhere"));
    Stage::EnterEndlessDungeon(1000);
    Stage::EnterWanted_CounterAttack(-1);
    for (int nCard : {-1, 100}) Stage::MoveToUI(nCard);
    // The answer names stage index 1000, for which this test has loaded no row, so it must not
    // lead out of the lobby even though it is awaited.
    ComeAwaited(ENTER_BATTLE_ROOM_RES_S_TO_C{.wStageIdx = U16(1000)});
    // Nothing has taken the list since the start of the test, so a single request from any call
    // above would show here.
    EXPECT_EQ(m_Server.Rest(), List<std::string>());
    EXPECT_TRUE(IsInLobby());
}

TEST_F(RequestsTest, WhatIsPressedTwiceHappensOnce) {
    // Row 8 gives ProcEnterNextFloor somewhere to go; LastFloorLeadsHome loads row 7 alone and
    // ends in the lobby.
    LoadTable("EndlessDungeonData", "wIdx\tCode\tStageType\tResCode\n"
                                    "8\tFloor8\tEndlessDungeon\tLobby\n");
    // Gems are at hand, so that a price can't be what holds a request back.
    User::SetMoney(eMoneyType::Gem, 1000);
    struct {
        std::string_view strRequest;
        eStageType type;
        void (*press)();
    } cases[] = {
        {"ENTER_STAGE_REQ_C_TO_S", eStageType::Normal, [] { Stage::SendEnterStage(); }},
        {"ENTER_BATTLE_ROOM_REQ_C_TO_S", eStageType::HallOfHeroes,
         [] { BattleRecord::SendJoinBattleReq(5); }},
        {"ENTER_NEXT_FLOOR_REQ_C_TO_S", eStageType::EndlessDungeon, [] { Stage::ProcEnterNextFloor(); }},
        {"STAGE_LV_MAX_REWARD_REQ_C_TO_S", eStageType::Normal, [] { Stage::SendStageLvMaxRewardReq(); }},
        {"LEAVE_STAGE_REQ_C_TO_S", eStageType::Normal,
         [] { Stage::SendLeaveStage(eStageLeaveType::ToLobby); }},
        {"CONTINUE_STAGE_REQ_C_TO_S", eStageType::Normal,
         [] {
             // The box is opened anew at each press, so the second press finds the same screen as
             // the first, and a request that isn't sent can't be put down to a missing box.
             MsgBox::Notice("Go on?");
             Stage::ProcContinue();
         }},
    };
    for (auto [strRequest, type, press] : cases) {
        Enter(type);
        // Entering the stage may send messages of its own; they are dropped here so that the list
        // holds only what the presses send.
        m_Server.Rest();
        // Neither an answer nor a frame comes between the two presses, so the second one meets a
        // request that is still open.
        for (int i = 0; i < 2; ++i) press();
        EXPECT_EQ(m_Server.Rest(), List<std::string>{std::string(strRequest)});
    }
}

// Nobody knows whether he has paid for it already. By the time that the answer comes, he looks at his bag.
TEST_F(RequestsTest, EntryWithoutAnAnswerIsNotPaidTwiceAndLeadsNowhereLater) {
    // Row 7 has to exist because the answers name index 7. Without it an unknown stage, and not
    // the late arrival, could be what keeps him in the lobby.
    LoadTable("StageData", "wIdx\tCode\tStageType\tResCode\n"
                           "7\tHall\tHallOfHeroes\tLobby\n");
    ENTER_BATTLE_ROOM_RES_S_TO_C refused, entered{.wStageIdx = U16(7)};
    refused.nResult = I32(NET_RESULT::RES_FAILED);
    struct {
        void (*enter)();
        std::function<void()> answer;
    } cases[] = {
        {[] { Stage::SendEnterStage(); },
         [] {
             ENTER_STAGE_RES_S_TO_C stage{.wStageIdx = U16(7)};
             // The count rides on an answer that comes too late to lead into the stage; the check
             // after the loop shows that it is stored all the same.
             stage.byWantedCnt = 2;
             Come(stage);
         }},
        {[] { BattleRecord::SendJoinBattleReq(5); }, [=] { Come(entered); }},
        {[] { BattleRecord::SendJoinBattleReq(5); }, [=] { Come(refused); }},
    };
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &m_Tbl;
    for (const auto& [enter, answer] : cases) {
        UIMgr::Show(eUI::Friend);
        m_Server.Rest();
        enter();
        // After 30.1 seconds the wait must have been given up and the box about the missing answer
        // be open. The second enter must send nothing, which is why one message is expected for
        // both calls together.
        AdvanceFor(30.1f);
        enter();
        EXPECT_EQ(m_Server.Rest().size(), 1u);
        ASSERT_TRUE(MsgBox::bShow());
        EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_NOANSWER"));
        MsgBox::Close(true);
        // He moves on to another window before the answer arrives. Both the scene and this window
        // have to stay as they are, whether the answer grants the entry or refuses it.
        UIMgr::Show(eUI::Inven_Item);
        answer();
        AdvanceFrames(5);
        EXPECT_TRUE(IsInLobby());
        EXPECT_EQ(UIMgr::CurUIState(), eUI::Inven_Item);
    }
    EXPECT_EQ(User::data.byWantedCnt, 2) << "what the server says still counts";
}

// The stage costs 5 throughout. With 4 points and no potion the box offers to buy, with 4 and a
// potion to use it, and with 5 no box opens although the server has refused. In the last case the
// other kind is missing, and the potion at hand doesn't change the offer to buy.
TEST_F(RequestsTest, MissingStaminaIsOffered) {
    struct {
        NET_RESULT result;
        int nCostType, nOwned, nPotions;
        std::optional<eMsgBoxType> box;
    } cases[] = {
        {NET_RESULT::RES_NEED_MORE_SP, 0, 4, 0, eMsgBoxType::BuySp},
        {NET_RESULT::RES_NEED_MORE_SP, 0, 4, 1, eMsgBoxType::UseSp},
        {NET_RESULT::RES_NEED_MORE_SP, 0, 5, 1, std::nullopt}, // it has grown meanwhile
        {NET_RESULT::RES_NEED_MORE_AP, 1, 4, 1, eMsgBoxType::BuyAp},
    };
    m_Tbl.nCostSP = 5;
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &m_Tbl;
    for (auto [result, nCostType, nOwned, nPotions, box] : cases) {
        // Without this the third case, which expects no box, would still find the one from the
        // second.
        MsgBox::Close(true);
        m_Tbl.nCostType = nCostType;
        // Both stocks get the same amount, whichever of them nCostType makes the stage use.
        User::data.nSp = User::data.nAp = nOwned;
        // Nothing takes the potion away again between the cases, so the case without one has to
        // stay first.
        if (nPotions > 0) User::AddItem(MakeItem(Potion, 70), false);
        Stage::SendEnterStage();
        Come(ENTER_STAGE_RES_S_TO_C{{I32(result)}, U16(7)});
        EXPECT_EQ(MsgBox::bShow(), box.has_value());
        EXPECT_TRUE(IsInLobby());
    }
}

TEST_F(RequestsTest, WonRoomIsMarkedWhereThereIsOne) {
    for (bool bRoom : {false, true}) {
        Fight(eStageType::HallOfHeroes);
        // The room is made in both rounds but handed to the stage only in the second. In the first
        // the win has no room to mark, and the one left outside must keep its state of Battle.
        auto room = Shared<CBattleRoomData>::Make();
        if (bRoom) Stage::m_BattleRoom = room;
        Answer({.byWin = U8(1)});
        EXPECT_EQ(Stage::m_eState, Stage::eState::Reward);
        EXPECT_EQ(room->m_BattleRoomData.byState, static_cast<int>(bRoom ? eBRState::Win : eBRState::Battle));
    }
}

// The help that stands by him comes in the first one; whoever goes there without it is advised at once.
TEST_F(RequestsTest, EachDefeatAtTheFirstGateTeachesSomething) {
    m_Tbl.Code = "Stage1009";
    Fight(eStageType::Normal, false);
    // An answer with nothing filled in counts as a defeat. The first one starts the help, which
    // holds back the Reward state.
    Answer({});
    EXPECT_TRUE(Stage::m_bLoseTutorial);
    EXPECT_NE(Stage::m_eState, Stage::eState::Reward);

    Cmd_ToLobby();
    Arrive();
    // Once this bit has been sent, the same defeat at the same stage goes on to Reward and sets
    // the lose type instead of starting the help.
    Tutorial::SendTutorial(0, Tutorial::BitOf(eTutorial_0::Lose_Tutorial0));
    Fight(eStageType::Normal, false);
    Answer({});
    EXPECT_EQ(Stage::m_eState, Stage::eState::Reward);
    EXPECT_EQ(Tutorial::m_eLoseType, Tutorial::eLoseType::Lose1_10);
}

TEST_F(RequestsTest, RevengeUsesUpItsNoteOnlyWhenItHasBegun) {
    LoadTable("StageData", "wIdx\tCode\tStageType\tResCode\n"
                           "7\tStageWa01\tWanted\tLobby\n"
                           "8\tElsewhere\tNormal\tLobby\n");
    auto note = Shared<CNote>::Make();
    note->etype = eNoteType::Wanted;
    note->date = 70;
    // It is the only note, so index 0 of the list in the gift window is this one.
    User::NoteList = {note};
    struct {
        // A refused revenge keeps its note, a granted ordinary entry uses none, and only a granted
        // revenge deletes it. The ordinary entry comes right after the refused revenge, so a note
        // still remembered from there would be used up wrongly and show.
        bool bRevenge, bRefused;
        List<std::string> notesUsedUp;
    } cases[] = {{true, true, {}}, {false, false, {}}, {true, false, {"DELETE_NOTE_REQ_C_TO_S"}}};
    for (const auto& [bRevenge, bRefused, used] : cases) {
        Cmd_ToLobby();
        Arrive();
        // The revenge takes its note from the list of this window, so the window has to be open
        // before the call below.
        UIMgr::Show(eUI::GiftNote, 1);
        AdvanceFor(0.5f);
        Stage::m_Stage = Shared<CStage>::Make();
        Stage::m_Stage->tbl = StageTbl::GetData("Elsewhere");
        bRevenge ? Stage::EnterWanted_CounterAttack(CpUI_GiftNoteBox::m_This->m_ulNoteList->GetListIdx(0))
                 : void(Stage::SendEnterStage());
        EXPECT_TRUE(m_Server.Rest().Contains("ENTER_STAGE_REQ_C_TO_S"));
        // False turns into result 0, which grants the entry, and true into 1, which refuses it.
        // The index is read from whatever stage is current by now, so the answer fits both kinds
        // of entry.
        Come(ENTER_STAGE_RES_S_TO_C{{I32(bRefused)}, U16(Stage::m_Stage->tbl->wIdx)});
        EXPECT_EQ(m_Server.Rest(), used);
        MsgBox::Close(true);
    }
}

TEST_F(RequestsTest, HelpAfterTheFirstDefeatEndsWithTheStage) {
    Fight(eStageType::Normal, false);
    Stage::LoseTutorial(eLoseTutorialType::Bexa);
    // He leaves one second into the help, so whatever it still had to do is pending when the next
    // stage begins.
    AdvanceFor(1);
    Cmd_ToLobby();
    Arrive();
    Enter(eStageType::Normal);
    // Six seconds give a leftover of the help time to act in the new stage. It must do nothing
    // there, and the delay must be above zero again for a later defeat.
    AdvanceFor(6);
    EXPECT_FALSE(Stage::m_bLoseTutorial);
    EXPECT_EQ(Stage::m_eState, Stage::eState::Explore) << "not the battle of before";
    EXPECT_GT(Stage::m_fLoseTutorialDelay, 0) << "it never comes again";
}

TEST_F(RequestsTest, LastFloorLeadsHome) {
    LoadTable("EndlessDungeonData", "wIdx\tCode\tStageType\tResCode\n"
                                    "7\tFloor7\tEndlessDungeon\tLobby\n");
    Fight(eStageType::EndlessDungeon);
    Answer({.byWin = U8(1)});
    Arrive();
    EXPECT_TRUE(IsInLobby());
}

TEST_F(RequestsTest, EachQuickBattleHasItsOwnRow) {
    auto& rows = CpUI_Reward_QuickBattle::m_aQBReward;
    UIMgr::Show(eUI::World);
    // The wait count decides whether money is booked. Here it has not been raised and the 5 are
    // dropped, while LateResultOfAQuickBattleOpensNothing sets it to 1 and gets them.
    Answer({.nRewardMoney = I32(5)});
    EXPECT_EQ(User::data.nMoney, 0) << "nobody has asked for it";

    CpUI_WorldMap::m_nQuickBattleWaitCnt = 12;
    CpUI_Connecting::WaitFor(MessageOf<BATTLE_REWARD_RES_S_TO_C>());
    User::data.byBattleArena_Class = 3;
    // The reports pay 1 to 12, which makes 78 in all. Rows 0 to 9 must hold 1 to 10 afterwards, so
    // the last two reports add their money without overwriting an earlier row.
    for (int i = 1; i <= 12; ++i) Answer({.nRewardMoney = I32(i)});
    for (int i = 0; i < 10; ++i) EXPECT_EQ(rows[i].m_nGold, i + 1);
    EXPECT_EQ(User::data.nMoney, 78);
    EXPECT_EQ(User::data.byBattleArena_Class, 3) << "these battles are fought elsewhere";

    // The failed report uses up one of the two awaited battles without paying its 1000. The other
    // pays 2, so 78 becomes 80 and the count falls to 0, even though he has gone to the lobby
    // meanwhile.
    CpUI_WorldMap::m_nQuickBattleWaitCnt = 2;
    Answer({.nResult = I32(NET_RESULT::RES_FAILED), .nRewardMoney = I32(1000)});
    UIMgr::Show(eUI::Lobby);
    Answer({.nRewardMoney = I32(2)});
    EXPECT_EQ(User::data.nMoney, 80);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby);
    EXPECT_EQ(CpUI_WorldMap::m_nQuickBattleWaitCnt, 0);
}

TEST_F(RequestsTest, NobodyLearnsBeyondTheHighestLevel) {
    auto& members = User::aParty[eParty::Normal]->CurParty()->m_aMember;
    for (int i : {0, 1}) {
        User::AddUnit(MakeUnit(Knight, 9 + i), false);
        // A member names its hero both by serial and by unit, and the two have to agree.
        members[i]->serial = 9 + i;
        members[i]->SetUnit(User::GetUnit(9 + i));
    }
    // The second hero stands at his highest level. The answer gives 30 to both, but the window may
    // show it only for the first and must show 0 for him.
    User::GetUnit(10)->data.byLevel = CUnitInfo::GetMaxLevel(*User::GetUnit(10));
    UIMgr::Show(eUI::World);
    CpUI_WorldMap::m_nQuickBattleWaitCnt = 1;
    CpUI_Connecting::WaitFor(MessageOf<BATTLE_REWARD_RES_S_TO_C>());
    Answer({.aRewardUnitExp = {{I32(30), I32(30)}}});
    EXPECT_EQ(CpUI_Reward_QuickBattle::m_aUnitExp[0], 30);
    EXPECT_EQ(CpUI_Reward_QuickBattle::m_aUnitExp[1], 0);
}

TEST_F(RequestsTest, LateResultOfAQuickBattleOpensNothing) {
    UIMgr::Show(eUI::World);
    CpUI_WorldMap::m_nQuickBattleWaitCnt = 1;
    // No WaitFor has been called this time, so nobody is waiting on the screen: the money is
    // booked, but the map stays where it is.
    Answer({.nRewardMoney = I32(5)});
    EXPECT_EQ(User::data.nMoney, 5);
    EXPECT_EQ(CpUI_WorldMap::m_eUIState, CpUI_WorldMap::eUISubState::Area);
    EXPECT_FALSE(CpUI_Reward_QuickBattle::IsShow());
}

// The report of an earlier fight would judge the one there.
TEST_F(RequestsTest, RoomIsEnteredOnceAndWithoutOldReports) {
    LoadTable("StageData", "wIdx\tCode\tStageType\tResCode\n"
                           "7\tHall\tHallOfHeroes\tLobby\n");
    const Message result = MessageOf<BATTLE_REWARD_RES_S_TO_C>();
    Enter(eStageType::Normal);
    // Reporting the win makes the result a message to be expected. He leaves before it comes, and
    // it is still expected in the lobby.
    Stage::ProcSendBattleReward(true, false);
    Cmd_ToLobby();
    Arrive();
    EXPECT_TRUE(Net::IsToCome(result));
    const ENTER_BATTLE_ROOM_RES_S_TO_C entered{.Serial = I64(5), .wStageIdx = U16(7), .byMobIdx = U8(2)};
    // Entering the room has to strike the old result off the expected messages, and to take over
    // the serial and the mob index from the answer.
    ComeAwaited(entered);
    Arrive();
    EXPECT_FALSE(Net::IsToCome(result));
    EXPECT_EQ(Stage::m_RoomSerial, 5);
    EXPECT_EQ(Stage::m_nMobIdx, 2);
    Cmd_ToLobby();
    Arrive();
    // The same answer comes once more, this time without being awaited, and must not lead him out
    // of the lobby again.
    Come(entered);
    EXPECT_TRUE(IsInLobby());
}
