#include "battle/Stage.h"
#include "party/CpUI_Party.h"
#include "player/model/CPartyInfo.h"
#include "practice/Trip.h"
#include "quests/Tutorial.h"
#include "tour/Lessons.h"

// A beginner who touches what he is shown comes from the story's battle through his first two stages. Then
// the lessons leave him alone for a while, and he looks after his heroes.
TEST_F(TripTest, TutorialLeadsABeginnerThroughHisFirstMinutes) {
    static constexpr Step changeParty[] = {{eCmd::ToParty, int(CpUI_Party::eState::HeroManagement)},
                                           {eCmd::PT_EditParty},
                                           {eCmd::ClickPartyMember, 1},
                                           {eCmd::PT_ApplyEditParty},
                                           {eCmd::Return}};
    Program server(ServeBeginner);
    Main::OpenFirstScene();
    ASSERT_TRUE(Way::Go(Way::Beginner));
    ASSERT_TRUE(AdvanceUntil([] { return User::m_NetState == eNetState::UserInfoRecvComplete; }));
    ASSERT_TRUE(ComeThereInSpiteOfBack());
    ASSERT_TRUE(Lessons::Follow([] { return Stage::CheckStageClear("Stage1000"); }));
    EXPECT_TRUE(Tutorial::CheckTutorial(eTutorial_0::Enter_Stage_0_3));
    ASSERT_TRUE(Lessons::Follow(
        [] { return Stage::CheckStageClear("Stage1001") && UIMgr::CurUIState() == eUI::Lobby; }));
    EXPECT_TRUE(Tutorial::CheckTutorial(eTutorial_0::Enter_Stage_1_2));

    auto second = [] { return User::aParty[eParty::Normal]->m_aParty[0]->m_aMember[1]->serial; };
    EXPECT_NE(second(), 0);
    EXPECT_TRUE(Way::Go(changeParty) && Way::ArriveInLobby());
    EXPECT_EQ(second(), 0);
}
