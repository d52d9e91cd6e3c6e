#include "battle/RewardSys.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Requests.h"
#include "battle/stage/SetMatch.h"
#include "battle/units/UnitMgr.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "platform/tasks/Clock.h"
#include "practice/Trip.h"
#include "quests/CpUI_QuestMent.h"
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
    // A battle takes no longer than the machine does, but the server gets its time. Whoever speaks is heard
    // out.
    bool PlayUntil(const std::function<bool()>& condition) {
        constexpr std::chrono::duration<float> frame(FrameLength);
        constexpr float Longest = 600;
        for (float end = Clock::RealTime() + Longest; Clock::RealTime() < end && !condition(); Advance()) {
            if (CpUI_QuestMent::m_This) Cmd_ProcTutorial();
            if (Stage::m_bWaitRecvStartExploreRes || Stage::m_bWaitRecvBattleRewardRes ||
                Stage::m_eState == Stage::eState::End || Stage::m_eState == Stage::eState::CNT)
                std::this_thread::sleep_for(frame);
        }
        return condition();
    }
    bool ArriveAt(auto place) {
        return PlayUntil([&] { return IsAt(place); });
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
               PlayUntil([] { return Stage::m_bBattle; });
    }

    // Everybody on a side falls, whenever he stands.
    static void Fell(eUnitType side) {
        for (const Ref<CUnit>& unit : List(UnitMgr::Units()))
            if (unit->m_eUnitType == side && unit->CanBattle() && Stage::m_bBattle)
                unit->ApplyDamage(eDmgType::Dmg, unit->m_nCurHealth);
    }
    // Plays on until the result is there.
    RewardSys::eType Finish(eUnitType loser) {
        PlayUntil([&] {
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
    ASSERT_TRUE(PlayUntil([] { return RewardSys::m_eType == RewardSys::eType::Win; }));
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
