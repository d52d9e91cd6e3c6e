/*
 * Prepares ten fights in several modes, then walks back through them and checks that the party
 * window asks the server for the same fight as before. The choose functions set the static choice
 * of a mode and lead to the party window, which OpenParty expects after the explorer answer. Start
 * records the enter request and has it refused, so that no battle begins and the way back stays
 * open.
 */
#include "battle/Stage.h"
#include "modes/DefenseDungeon.h"
#include "modes/Labyrinth.h"
#include "modes/ModeEntry.h"
#include "modes/TrialTower.h"
#include "modes/WantedSys.h"
#include "net/protocol/BattleRoom.h"
#include "net/protocol/Friend.h"
#include "net/protocol/NetResult.h"
#include "party/Party.h"
#include "player/User.h"
#include "practice/answers/HallOfHeroes.h"
#include "support/AnsweredTest.h"
#include "ui/commands/Commands.h"

namespace {

// The sample player prepares one fight after the other, and begins none.
class ChosenFightTest : public AnsweredTest {
protected:
    void OpenParty(void (*choose)()) {
        UIMgr::Show(eUI::Quest); // from where he is led elsewhere
        choose();
        Answer<EXPLORER_INFO_REQ_C_TO_S>();
        ASSERT_EQ(UIMgr::CurUIState(), eUI::Party);
    }
    // What the server is asked for. It refuses.
    List<int> Start() {
        AdvanceFor(0.5f);
        Press(eCmd::PT_EnterBattle);
        List<int> asked;
        // The whole body is kept, so two fights count as equal only if all their bytes are. An
        // empty list means that no enter request with a body went out.
        for (const PACKET& packet : server.TakeRest())
            if (packet.What() == MessageOf<ENTER_STAGE_REQ_C_TO_S>() ||
                packet.What() == MessageOf<ENTER_BATTLE_ROOM_REQ_C_TO_S>())
                asked.assign(packet.byData.begin(), packet.byData.end());
        // Both refusals come whichever request was sent, so Start needn't know the mode.
        Come(ENTER_STAGE_RES_S_TO_C{{I32(NET_RESULT::RES_DONT_HAVE_LICENSE)}});
        Come(ENTER_BATTLE_ROOM_RES_S_TO_C{{I32(NET_RESULT::RES_INVALID_BATTLE_ROOM)}});
        Told();
        return asked;
    }
};

// Straight from his quests, for the way back doesn't lead past every mode's own screen.
template <int nDungeon, int nFloor> void ChooseLabyrinth() {
    Labyrinth::m_nCurDungeonType = nDungeon;
    Labyrinth::m_nCurFloor = nFloor;
    Cmd_PT_OpenLabyrinth();
}
void ChooseTower() {
    TrialTower::m_eTrialTowerLevel = TrialTower::eTrialTowerLevel::Hard;
    Cmd_PT_OpenTrialTower();
}
template <int nStage> void ChooseDefence() {
    DefenseDungeon::m_DefenseTbl = StageTbl::GetData(fmt::format("DefDg{:04}", nStage));
    Cmd_DD_Enter();
}
template <int nPoster> void ChooseBounty() {
    WantedSys::m_WantedTbl = WantedTbl::GetDataList(3)->at(nPoster);
    Row<CStageData> stage = StageTbl::GetData(WantedSys::m_WantedTbl->strStage);
    ModeEntry::Choose(eStageType::Wanted, ModeEntry::NewStage(stage), stage->wIdx);
}
// Both rooms use the stage of rooms[0], so only the serial tells them apart.
template <int nRoom> void ChooseRoom() {
    Party::m_BattleRoomSerial = nRoom;
    Row<CStageData> stage = StageTbl::GetData(hall->rooms[0].data.wStageIdx);
    ModeEntry::Choose(eStageType::HallOfHeroes, ModeEntry::NewStage(stage), stage->wIdx);
}

}

TEST_F(ChosenFightTest, TheWayBackLeadsToTheFightThatWasChosenThere) {
    // Four modes come twice with others in between. ChooseLabyrinth<0, 0> must be found again
    // although <2, 1> has overwritten the static floor since.
    constexpr void (*choices[])() = {ChooseRoom<0>,    ChooseLabyrinth<0, 0>,   ChooseTower,
                                     ChooseDefence<0>, ChooseBounty<0>,         ChooseLabyrinth<2, 1>,
                                     ChooseDefence<1>, Cmd_PT_OpenEventDungeon, ChooseBounty<1>,
                                     ChooseRoom<1>};
    List<List<int>> asked;
    for (auto choose : choices) {
        OpenParty(choose);
        asked.push_back(Start());
        EXPECT_FALSE(asked.back().empty()) << asked.size();
    }
    // The last fight chosen is the first one met on the way back, hence the reading from the end.
    for (; !asked.empty(); asked.pop_back()) {
        ASSERT_EQ(UIMgr::CurUIState(), eUI::Party);
        EXPECT_EQ(Start(), asked.back()) << asked.size();
        for (int i = 0; i < 2; ++i) Cmd_Return(); // by way of his quests
    }
}
