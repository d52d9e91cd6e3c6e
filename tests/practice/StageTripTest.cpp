#include "battle/RewardSys.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Requests.h"
#include "battle/stage/SetMatch.h"
#include "battle/units/UnitMgr.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "practice/People.h"
#include "practice/Trip.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"
#include "ui/commands/Commands.h"

namespace {

// Stages against the practice server, from their entry to the way home.
class StageTripTest : public TripTest {
protected:
    static bool IsAt(Stage::eState state) { return Stage::m_eState == state && !CpUI_Loading::IsShow(); }
    static bool IsAt(eUI screen) {
        return SceneMgr::CurScene() == eScene::Lobby && UIMgr::CurUIState() == screen &&
               !CpUI_Loading::IsShow();
    }
    bool ArriveAt(auto place) {
        return AdvanceUntil([&] { return IsAt(place); });
    }

    void Choose(Row<CStageData> stage) {
        Stage::m_Stage = Shared<CStage>::Make();
        Stage::m_Stage->tbl = stage;
        Stage::m_Stage->code = stage->Code;
    }
    // False when the battle doesn't begin.
    bool EnterBattle(std::string_view strStage) {
        Choose(StageTbl::GetData(strStage));
        return Stage::SendEnterStage() && ArriveAt(Stage::eState::Battle) &&
               AdvanceUntil([] { return Stage::m_bBattle; });
    }

    // Everybody on a side falls, whenever he stands.
    static void Fell(eUnitType side) {
        for (const Ref<CUnit>& unit : List(UnitMgr::Units()))
            if (unit->m_eUnitType == side && unit->CanBattle() && Stage::m_bBattle)
                unit->ApplyDamage(eDmgType::Dmg, unit->m_nCurHealth);
    }
    // Plays on until the result is there.
    RewardSys::eType Finish(eUnitType loser) {
        AdvanceUntil([&] {
            Fell(loser);
            return RewardSys::m_eType != RewardSys::eType::CNT;
        });
        return RewardSys::m_eType;
    }
};

}

TEST_F(StageTripTest, StageIsWonLostAndLeft) {
    Program server(Serve);
    Start(Way::NewPlayer);

    // By the heroes' own strength.
    int nMoney = User::data.nMoney;
    ASSERT_TRUE(EnterBattle("Stage1000"));
    ASSERT_TRUE(AdvanceUntil([] { return RewardSys::m_eType == RewardSys::eType::Win; }));
    EXPECT_GT(User::data.nMoney, nMoney + RewardSys::m_nGold);
    EXPECT_EQ(RewardSys::m_aReward[0].byType, eRewardType::Item);
    Cmd_SC_ButtonCombine(3, 0);
    ASSERT_TRUE(ArriveAt(eUI::World));

    ASSERT_TRUE(EnterBattle("Stage1001"));
    EXPECT_EQ(Finish(eUnitType::Ally), RewardSys::eType::Lose);
    Cmd_SC_ButtonCombine(2, 0);
    ASSERT_TRUE(ArriveAt(eUI::Lobby));

    ASSERT_TRUE(EnterBattle("Stage1002"));
    Cmd_SC_Option_ToWorld();
    ASSERT_TRUE(ArriveAt(eUI::World));
    EXPECT_TRUE(UnitMgr::Units().empty());
}
