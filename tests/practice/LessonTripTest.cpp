/*
 * Takes single lessons of the tutorial and follows what they point at until their last step is
 * marked as done. Forget makes the chosen steps open and the others done, then the lesson is begun
 * by going to the lobby or the world, or by StartTutorial. Lessons::Follow does the touching until
 * its condition holds. Afterwards the test looks at what the lesson should have changed, such as
 * stones, gold, heroes or the screen.
 */
#include "battle/stage/Flow.h"
#include "lobby/CpUI_Lobby.h"
#include "player/model/CGift.h"
#include "player/model/CItem.h"
#include "practice/Trip.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "tour/Lessons.h"
#include "ui/commands/Commands.h"
#include "world/WorldMap.h"

// Lessons that begin in the lobby, for a player who touches what he is shown.

namespace {

using LessonTripTest = TripTest;

// As if he had been taught everything else.
template <class Step> void Forget(Step first, Step last) {
    // The type of the step tells the quarter, so first and last must come from the same enum,
    // which the template enforces.
    User::data.nTutorialQuater = Tutorial::QuarterOf<Step>;
    // A set bit means done. If the steps were bits 2 to 4, these three would be 0 and all the rest
    // 1. This changes the game's own data and sends nothing to the server.
    User::data.nTutorialInfo = ~Tutorial::Bits(first, last);
}

bool HasCardInNewWeapon() {
    // Both conditions must hold for the same hero. A card in an old weapon, or the new weapon
    // without a card, is not enough.
    return std::ranges::any_of(User::m_aUnit, [](const Shared<CUnitInfo>& hero) {
        return hero->equip[0]->m_aCard[0]->IsValid() && hero->equip[0]->m_Tbl->code == "WeapD0002";
    });
}

}

TEST_F(LessonTripTest, EquipmentIsEnhancedWithAWhetstone) {
    using enum eTutorial_1;
    auto count = [](eItemType first, eItemType last) {
        int nCount = 0;
        // The kinds are compared by their order in the enum, so Weapon to Ring takes in whatever
        // stands between them. Stacks count by their size.
        for (const Shared<CItem>& item : User::Item)
            if (item->IsValid() && item->m_Tbl->itemType >= first && item->m_Tbl->itemType <= last)
                nCount += item->m_Data.nCount;
        return nCount;
    };
    auto countEquipment = [=] { return count(eItemType::Weapon, eItemType::Ring); };
    auto countStones = [=] { return count(eItemType::UpgradeStone, eItemType::UpgradeStone); };
    Program server(Serve);
    Start(Way::NewPlayer);
    int nEquipment = countEquipment(), nStones = countStones();
    Forget(Upgrade_Item_0, Upgrade_Item_6);
    Cmd_ToLobby();
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Upgrade_Item_6); }));
    // The same amount of equipment shows that the stone was used up and no item with it.
    EXPECT_EQ(countEquipment(), nEquipment);
    EXPECT_EQ(countStones(), nStones - 1);
}

TEST_F(LessonTripTest, HeroLearnsASkill) {
    using enum eTutorial_0;
    Program server(Serve);
    Start(Way::NewPlayer);
    int nGold = User::data.nMoney;
    Forget(Skill_Upgrade_0, Skill_Upgrade_5);
    // Begun directly, without a walk to the lobby, so this lesson is the one that Follow meets.
    Tutorial::StartTutorial(Skill_Upgrade_0);
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Skill_Upgrade_5); }));
    EXPECT_LT(User::data.nMoney, nGold);
}

TEST_F(LessonTripTest, HeroGetsAnotherWeaponAndACardForIt) {
    using enum eTutorial_0;
    Program server(Serve);
    Start(Way::NewPlayer);
    Forget(Equip_Item_0, Equip_Item_11);
    Tutorial::StartTutorial(Equip_Item_0); // the lobby would go on with the lessons of later quarters
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Equip_Item_11); }));
    EXPECT_TRUE(HasCardInNewWeapon());
}

TEST_F(LessonTripTest, WhoCanBeSparedLeavesHisEssence) {
    using enum eTutorial_0;
    Program server(Serve);
    Start(Way::NewPlayer);
    int nHeroes = User::GetUnitCnt();
    Forget(Extract_Essence_0, Extract_Essence_6);
    Tutorial::StartTutorial(Extract_Essence_0);
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Extract_Essence_6); }));
    EXPECT_LT(User::GetUnitCnt(), nHeroes);
}

TEST_F(LessonTripTest, FirstFoeIsCalledToTheHallOfHeroesAndMet) {
    using enum eTutorial_1;
    Program server(Serve);
    Start(Way::NewPlayer);
    Forget(Random_Boss_0, Random_Boss_6);
    Cmd_ToLobby();
    // The lesson is followed into the battle itself, past its last step, so the end is read from
    // the stage and not from the tutorial.
    auto hasMet = [] { return Stage::StageType() == eStageType::HallOfHeroes && Stage::IsBattleState(); };
    EXPECT_TRUE(Lessons::Follow(hasMet));
    EXPECT_TRUE(Tutorial::AreDone(Random_Boss_0, Random_Boss_3) && Tutorial::CheckTutorial(Random_Boss_6));
}

TEST_F(LessonTripTest, WantedAreShownOnTheirBoard) {
    using enum eTutorial_1;
    Program server(Serve);
    Start(Way::NewPlayer);
    Forget(Wanted_Area_0, Wanted_Area_1);
    Cmd_ToLobby();
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Wanted_Area_1); }));
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Wanted);
}

TEST_F(LessonTripTest, FirstDrawIsFreeAndBringsAHero) {
    using enum eTutorial_0;
    Program server(Serve);
    Start(Way::NewPlayer);
    int nHeroes = User::GetUnitCnt(), nGems = User::data.nGem;
    Forget(Gacha_Unit_0, Gacha_Unit_3);
    // The store's icon has to be in view before the lesson points at it.
    CpUI_Lobby::UpdatePanel_Pos(CpUI_Lobby::eOpenIcon::Store);
    Tutorial::StartTutorial(Gacha_Unit_0);
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Gacha_Unit_3); }));
    EXPECT_EQ(User::GetUnitCnt(), nHeroes + 1);
    // Unchanged gems prove that the draw was free; the new hero proves that it took place.
    EXPECT_EQ(User::data.nGem, nGems);
    // Followed once more, since the last step is marked before the player is back in the lobby.
    EXPECT_TRUE(Lessons::Follow([] { return UIMgr::CurUIState() == eUI::Lobby; }));
}

TEST_F(LessonTripTest, ConsolationWaitsInTheMailbox) {
    using enum eTutorial_0;
    Program server(Serve);
    Start(Way::NewPlayer);
    std::size_t nGifts = User::GiftList.size();
    Forget(Beginner_Package0, Beginner_Package2);
    // Forget has changed the game's data alone, while the gift is the server's to give.
    Tutorial::SendTutorial(0, Tutorial::BitOf(Enter_Stage_0_0)); // the server forgets them, too
    Tutorial::StartTutorial(Beginner_Package0);
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Beginner_Package2); }));
    EXPECT_EQ(UIMgr::CurUIState(), eUI::GiftNote);
    EXPECT_EQ(User::GiftList.size(), nGifts + 1);
}

TEST_F(LessonTripTest, ShipIsSpokenOfUntilItSails) {
    using enum eTutorial_3;
    Program server(Serve);
    Start(Way::NewPlayer);
    Forget(Tutorial_Glacemoor1, Tutorial_Glacemoor4);
    // Set in the game's memory only, to meet the lesson's condition without a battle.
    WorldMap::FindStage("StagL6009").stage->m_Data.byLvMaxReward = 1; // cleared
    Cmd_ToWorld();
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Tutorial_Glacemoor3); }));
    // The talk has to be over before the button for the ship is pressed, and that press is made
    // here by the test.
    EXPECT_TRUE(Lessons::Follow([] { return !CpUI_QuestMent::m_This; }));
    Press(eCmd::AM_MoveWorld);
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Tutorial_Glacemoor4); }));
    EXPECT_EQ(User::CurArea->code, "AreaL0007");
}
