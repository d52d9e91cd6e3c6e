/*
 * Plays the arena by touch against the practice server: a climb to a better class with the
 * purchases around it, a fight that is left early, and the two lessons. Visit leads from the lobby
 * to the list of opponents, and FightSet decides one set of a match, so its calls must follow the
 * order of the sets. ServeTired takes the place of Serve where the player has to run out of
 * fights.
 */
#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena.h"
#include "lobby/CpUI_Lobby.h"
#include "player/model/CItem.h"
#include "practice/StageTrip.h"
#include "practice/answers/Arena.h"
#include "practice/answers/Player.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "ui/Connecting.h"

// The arena, by touch alone.

namespace {

class ArenaTripTest : public StageTripTest {
protected:
    // For somebody who is good at it, but has only one fight left.
    static void ServeTired() {
        Answers tired{[](const USERINFO_REQ_C_TO_S&) {
            // The first request cuts his fights to one. A later one that finds fewer than two
            // changes nothing, or the fight he has used would come back, with his old rank and
            // class.
            if (player->data.byBattleArenaCnt < 2) return; // the game asks again
            arena->data.nRanking = 520;
            player->data.byBattleArena_Class = eBA_Class::GRADE_DIA_3;
            player->data.byBattleArenaCnt = 1;
        }};
        Serve();
    }
    void Visit() {
        CpUI_Lobby::UpdatePanel_Pos(CpUI_Lobby::eOpenIcon::BattleArena);
        Press(eCmd::ToBattleArena);
        ASSERT_TRUE(AdvanceUntil(CpUI_BattleArena::IsShow));
    }
    void FightSet(int nSet, eUnitType loser) {
        ASSERT_TRUE(PlayUntil([&] { return Stage::m_bBattle && Stage::m_SetMatch.nCurSet == nSet; }));
        // Fell is called again at each check until the set counter has moved past nSet, so a
        // single call need not end the set.
        EXPECT_TRUE(PlayUntil([&] {
            Fell(loser);
            return Stage::m_SetMatch.nCurSet > nSet;
        }));
    }
};

}

TEST_F(ArenaTripTest, PlayerClimbsAClassAndBuysANewTry) {
    Program server(ServeTired);
    Start(Way::NewPlayer);
    Visit();
    EXPECT_EQ(BattleArena::m_aEnemy.size(), 5u);
    for (const Shared<CBAUserInfo>& enemy : BattleArena::m_aEnemy) {
        EXPECT_LT(enemy->nRank, 520);
        EXPECT_TRUE(enemy->m_Party.m_aParty[4]->Leader());
        EXPECT_TRUE(enemy->m_Party.m_aParty[4]->Leader()->equip[0]->IsValid());
    }

    // Others cost gold.
    int nMoney = User::data.nMoney;
    AdvanceFor(2);
    Press(eCmd::BA_Refresh_MatchList);
    Press(eCmd::BA_Refresh_MatchList);
    // Two presses, but one price: exactly 1000 gold may be gone.
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nMoney == nMoney - 1000; }));
    ASSERT_TRUE(AdvanceUntil([] { return !CpUI_Connecting::m_This; }));
    for (int i = 0; i < std::ssize(BattleArena::m_aEnemy); ++i)
        EXPECT_TRUE(CpUI_BattleArena::m_This->m_cpTarget[i]->m_ulName->Text().ends_with(
            BattleArena::m_aEnemy[i]->strName));

    // The first to win two sets.
    int nRank = BattleArena::m_aEnemy[3]->nRank;
    // The rank of this opponent was noted before the fight, as the winner takes it over.
    Press(eCmd::BA_Show_Preview, 3);
    Touch(eCmd::EnterBattleArena);
    FightSet(0, eUnitType::Enemy);
    // That makes one set each, so the third, which Finish plays, has to decide.
    FightSet(1, eUnitType::Ally);
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::BattleArena_Win);
    EXPECT_EQ(User::BattleArenaData.nRanking, nRank);
    EXPECT_LT(int(User::data.byBattleArena_Class), int(eBA_Class::GRADE_DIA_3));
    Touch(eCmd::ToBattleArena);
    ASSERT_TRUE(ArriveAt(eUI::BattleArena));

    // He has used up his fights, and has to rest.
    using enum BattleArena::eInitType;
    ASSERT_TRUE(AdvanceUntil([] { return BattleArena::Check_InitBtn(Remain); }));
    EXPECT_TRUE(BattleArena::Check_InitBtn(Cooltime));
    int nGem = User::data.nGem;
    Touch(eCmd::BA_GradeUpReward); // the new class is celebrated, and rewarded
    Press(eCmd::Event_ProcTutorial);
    for (eCmd purchase : {eCmd::BA_Init_RemainCnt, eCmd::BA_Init_CoolTime}) {
        Touch(purchase);
        Press(purchase);
    }
    // The two purchases cost 20 gems together.
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nGem == nGem - 20; }));
    EXPECT_FALSE(BattleArena::Check_InitBtn(CNT));
}

TEST_F(ArenaTripTest, WhoeverLeavesAFightHasToRestToo) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Visit();
    int nFights = User::data.byBattleArenaCnt;
    Press(eCmd::BA_Show_Preview, 0);
    Touch(eCmd::EnterBattleArena);
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
    Press(eCmd::Opt_ShowBattle, 1);
    Press(eCmd::Opt_ToArea);
    ASSERT_TRUE(AdvanceUntil(CpUI_BattleArena::IsShow));
    // The fight counts as used although it was not fought out.
    EXPECT_TRUE(AdvanceUntil([=] { return User::data.byBattleArenaCnt == nFights - 1; }));
    EXPECT_TRUE(BattleArena::Check_InitBtn(BattleArena::eInitType::Cooltime));
}

TEST_F(ArenaTripTest, ArenaIsTaught) {
    using enum eTutorial_1;
    Program server(Serve);
    Start(Way::NewPlayer);
    User::data.nTutorialQuater = 1;
    // All bits but these two are set, so only the arena's lessons are still to be learnt.
    User::data.nTutorialInfo = ~Tutorial::Bits(Battle_Arena_0, Battle_Arena_1);
    // Only the first lesson is started by hand; the second has to begin with the visit.
    Tutorial::StartTutorial(Battle_Arena_0);
    ASSERT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Battle_Arena_0); }));
    ASSERT_TRUE(PlayUntil([] { return !CpUI_QuestMent::IsShow(); }));
    Visit();
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Battle_Arena_1); }));
}
