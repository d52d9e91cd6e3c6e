/*
 * Opens and closes the windows that lie over a battle: banners, pause, advice after a defeat,
 * statistics, the choice of an endless dungeon's next party, and the numbers of a hit. Each test
 * sets up a battle or static flags, shows the window, moves the clock and looks at what is active.
 * Timed windows are checked shortly before and after their end. The pause acts on Clock::Scale,
 * which aiming and closing must leave right, so several tests read it after each step.
 */
#include "battle/BattleMsg.h"
#include "battle/CpUI_BattleEndless.h"
#include "battle/CpUI_BattleOption.h"
#include "battle/CpUI_Tutorial_Lose.h"
#include "battle/Statistics.h"
#include "battle/hud/CpUI_DamageFont.h"
#include "battle/presentation/CpUI_SkillHighlight.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Flow.h"
#include "core/resources/ResourceMgr.h"
#include "modes/BRMsg.h"
#include "party/Party.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/FrontOrder.h"
#include "player/User.h"
#include "support/DuelTest.h"
#include "support/WindowTest.h"

// What comes and goes over the battle screen.

using BattleWindowsTest = WithWindows<DuelTest>;

TEST_F(BattleWindowsTest, BannerEndsAlsoWithoutItsEffects) {
    struct {
        BattleMsg::eType type;
        float fLength;
    } cases[] = {{BattleMsg::eType::MeetEnemy, 2.1f},
                 {BattleMsg::eType::MeetBoss, 3.88f},
                 {BattleMsg::eType::MissionClear, 2},
                 {BattleMsg::eType::BattleStart, 0.7f}};
    for (bool bEffects : {true, false}) {
        // The second round runs without the bundle, so the length of a banner must not hang on an
        // effect that plays to its end.
        if (!bEffects) ResourceMgr::DestroyAssetBundle("effect");
        for (auto [type, fLength] : cases) {
            BattleMsg::Show(true, type);
            // The banner must last until 0.1 seconds before its length and be gone 0.1 after it:
            // MeetBoss still plays at 3.78 and no longer at 3.98.
            AdvanceFor(fLength - 0.1f);
            EXPECT_TRUE(BattleMsg::IsPlay()) << int(type);
            AdvanceFor(0.2f);
            EXPECT_FALSE(BattleMsg::IsPlay()) << int(type);
        }
    }
    // A banner can also be ended halfway, and the type doesn't matter then.
    BattleMsg::Show(true, BattleMsg::eType::MeetBoss);
    BattleMsg::Show(false, BattleMsg::eType::CNT);
    EXPECT_FALSE(BattleMsg::IsPlay());
}

TEST_F(BattleWindowsTest, PauseStopsTheTimeButNotInTheArena) {
    using enum eStageType;
    for (eStageType type : {Normal, RealTimeRaid, BattleArena}) {
        StartBattle(type);
        CpUI_BattleOption::Show(true, true);
        Advance();
        // In the arena the fight goes on behind the window. The real-time raid stops the time, but
        // has no sign that says so.
        EXPECT_EQ(Clock::Scale(), type == BattleArena ? 1 : 0) << int(type);
        EXPECT_EQ(CpUI_BattleOption::m_This->m_usPaused->IsActive(), type == Normal) << int(type);
        AdvanceFor(0.4f);
        Press(eCmd::Opt_ShowBattle);
        EXPECT_FALSE(CpUI_BattleOption::IsShow());
        // Closing has to set the time going again, or the next battle would stand still.
        EXPECT_EQ(Clock::Scale(), 1);
    }
}

TEST_F(BattleWindowsTest, PauseSaysWhatLeavingARaidThrowsAway) {
    using enum eStageType;
    for (eStageType type : {Normal, Labyrinth, Raid, GuildRaid, RealTimeRaid}) {
        StartBattle(type);
        CpUI_BattleOption::Show(true, false);
        // Only these two raids have the warning; the real-time raid has none in spite of its name.
        EXPECT_EQ(CpUI_BattleOption::m_This->m_ulLeave->Owner().IsActive(),
                  type == Raid || type == GuildRaid);
    }
}

TEST_F(BattleWindowsTest, PauseEndsTheAimingOfASkill) {
    // Static, so that the pointer handed to the aiming stays valid beyond the body of the test.
    static CSkillData storm;
    storm.range = eSkillRange::Area;
    storm.castingEffect = "Effect_Area_Fire";
    storm.fSkillSize = 1;
    StartBattle();
    SkillAreaEffect::Start(hero, {}, &storm, 0);
    ASSERT_TRUE(SkillAreaEffect::AimedAt());
    CpUI_BattleOption::Show(true, true);
    Advance();
    EXPECT_FALSE(SkillAreaEffect::AimedAt());
    EXPECT_EQ(Clock::Scale(), 0);
    // The pause has already ended the aiming, so this late call finds nothing to finish and must
    // not start the time behind the window.
    SkillAreaEffect::End(true); // the finger goes up
    Advance();
    EXPECT_EQ(Clock::Scale(), 0);
}

// Of a special skill, and of the player's room in the hall of heroes.
TEST_F(BattleWindowsTest, PauseLiesOverPortraitsAndNews) {
    CUnitData shown;
    shown.Skill_Portrait = "Face";
    // Portrait and news are put up first, as the pause has to come in front of what is already
    // there.
    ASSERT_TRUE(CpUI_SkillHighlight::Play(&shown));
    BRMsg::RecvBattleRoomMsg({.data = {.szName = Text<14>("Tam"), .byType = U8(eBRMsg::EnterFriend)}});
    CpUI_BattleOption::Show(true, true);
    AdvanceFor(0.4f);
    const Object& pause = CpUI_BattleOption::m_This->Owner();
    int nBelow = 0;
    for (Object* other : UIMgr::UINormal()->Children()) {
        if (other == &pause) continue;
        // Compares the pause with each visible widget of every other window, not just with the
        // windows themselves.
        for (const Ref<Widget>& part : other->GetAllBelow<Widget>(Inactive::Skip)) {
            ++nBelow;
            EXPECT_TRUE(IsInFront(pause, part->Owner())) << other->Name();
        }
    }
    // Without enough widgets to compare with, the loop would pass and prove nothing.
    EXPECT_GT(nBelow, 10);
}

TEST_F(BattleWindowsTest, AdviceComesOnceAndTheNextDefeatHasItsResult) {
    Tutorial::m_bLoseTutorial = true;
    // Uses up the flag as it shows the advice, so the advice comes only once for each time it is
    // set.
    Tutorial::TutorialStoryUpdate();
    ASSERT_TRUE(CpUI_Tutorial_Lose::IsShow());
    EXPECT_FALSE(Tutorial::m_bLoseTutorial);
    // The button appears about one second after the window, between 0.9 and 1.1.
    AdvanceFor(0.9f);
    EXPECT_FALSE(CpUI_Tutorial_Lose::m_This->m_goBtn->IsActive());
    AdvanceFor(0.2f);
    EXPECT_TRUE(CpUI_Tutorial_Lose::m_This->m_goBtn->IsActive());

    // Another screen comes before it could be shown.
    Tutorial::m_bLoseTutorial = true;
    UIMgr::Show(eUI::Battle);
    Tutorial::TutorialStoryUpdate();
    // Neither the old window nor a new one is open, although the flag was set again.
    EXPECT_FALSE(CpUI_Tutorial_Lose::IsShow());
}

TEST_F(BattleWindowsTest, StatisticsMarkTheBestOfEachSide) {
    Ref<CUnit> friendly = AddIdle(eUnitType::Ally, ePartyPos::BackMid, "Hero");
    Ref<CUnit> cat = AddIdle(eUnitType::Ally, ePartyPos::Pet, "Cat");
    hero->m_aStatistic = {{2, 1234.9f, 0, 50, 0, 0}};
    friendly->m_aStatistic = {{2, 900, 0, 40, 0, 0}};
    // The pet gets no row of its own: its 60 is not among the values expected below.
    cat->m_aStatistic = {{0, 0, 0, 60, 0, 0}};
    Statistics::Init();
    for (int i = 0; i < 7; ++i) {
        Statistics::MakeNextStatistics();
        // Changes the unit after its values were recorded. The first battle must keep the 2, so
        // the record can't refer to the unit.
        hero->m_aStatistic[0] = 9; // the first battle stays as it was
    }
    // Seven battles were recorded, yet index 5 opens nothing, while index 0 does.
    Statistics::Show(true, 5);
    EXPECT_FALSE(Statistics::IsShow());
    Statistics::Show(true, 0);
    AdvanceFor(0.3f);

    std::string shown; // all values in the order of the rows, the best with a star
    for (const Ref<Label>& label : UIMgr::UINormal()->GetAllBelow<Label>(Inactive::Skip))
        if (label->Owner().Name() == "m_ulStatistics")
            shown += label->Text() + (label->Effect() == LabelEffect::Outline ? "* " : " ");
    // Equal values both get the star, as the two 2s do, and a zero gets none. The 1234.9 is cut to
    // 1,234, not rounded.
    EXPECT_EQ(shown, "2* 1,234* 0 50 0 0 2* 900 0 40 0 0 0 0 0 0 0 0 ");
    Press(eCmd::ST_OpenStatistics, 4);
    Press(eCmd::ST_CloseStatistics);
    EXPECT_FALSE(Statistics::IsShow());
}

// Of the parties the first has fallen, the second has only a pet, and nobody is in the last.
TEST_F(BattleWindowsTest, EndlessDungeonOffersWhoCanFightAndIsGivenUpWhenOneSideIsDown) {
    StartBattle(eStageType::EndlessDungeon);
    CPartyInfo& parties = *(User::aParty[eParty::EndlessDungeon] = Shared<CPartyInfo>::Make());
    // A serial other than 0 is what makes a place in a party taken.
    parties.m_aParty[0]->m_aMember[2]->serial = 1;
    parties.m_aParty[1]->m_aMember[int(ePartyPos::Pet)]->serial = 2;
    parties.m_aParty[2]->m_aMember[0]->serial = 3;
    parties.m_byCurPartyIdx = 1;
    CpUI_BattleEndless::Show(true);
    AdvanceFor(0.4f);
    std::string strShown;
    for (int i = 0; i < 4; ++i) {
        bool bFallen = CpUI_BattleEndless::m_This->m_ulTeamDie[i]->Owner().IsActive();
        bool bOffered = CpUI_BattleEndless::m_This->m_goButtonCollider[i]->Owner().IsActive();
        // The mark of the fallen goes before the offer, so a party with both would be told as
        // fallen.
        strShown += bFallen ? "fallen " : bOffered ? "choose " : "- ";
    }
    EXPECT_EQ(strShown, "fallen - choose - ");
    // Giving up leaves the window open, while trying again closes it.
    Press(eCmd::ED_Giveup);
    EXPECT_TRUE(CpUI_BattleEndless::IsShow());
    Press(eCmd::ED_RetryBattle);
    EXPECT_FALSE(CpUI_BattleEndless::IsShow());
}

TEST_F(BattleWindowsTest, NumbersStandAboveWhoIsHitAndGo) {
    LookFrom({0, 2, -20});
    CpUI_DamageFont::Show(eDmgType::Heal, wolf, 1'234'567, false);
    Ref<CpUI_DamageFont> number = UIMgr::UICamera()->GetBelow<CpUI_DamageFont>();
    ASSERT_TRUE(number);
    std::string shown;
    for (const Ref<Sprite>& digit : number->m_usNumber) shown += digit->PictureName();
    // Of the seven digits the first six are shown and the 7 at the end is dropped.
    EXPECT_EQ(shown, "1_H2_H3_H4_H5_H6_H"); // there is room for six
    AdvanceFor(0.8f);
    // The reference turns empty once its object is destroyed, so this proves that the number is
    // gone and not merely hidden.
    EXPECT_FALSE(number);
}
