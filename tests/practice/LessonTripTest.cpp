#include "inventory/Kinds.h"
#include "practice/Trip.h"
#include "quests/Tutorial.h"
#include "tour/Lessons.h"
#include "ui/commands/Commands.h"

// Lessons that begin in the lobby, for a player who touches what he is shown.

namespace {

using LessonTripTest = TripTest;

// As if he had been taught everything else.
template <class Step> void Forget(Step first, Step last) {
    User::data.nTutorialQuater = Tutorial::QuarterOf<Step>;
    User::data.nTutorialInfo = ~Tutorial::Bits(first, last);
}

}

TEST_F(LessonTripTest, EquipmentIsEnhancedWithWhatIsLeastMissed) {
    using enum eTutorial_1;
    Program server(Serve);
    Start(Way::NewPlayer);
    int nItems = KindOf(eShowType::ITEM).CountOwned();
    Forget(Upgrade_Item_0, Upgrade_Item_6);
    Cmd_ToLobby();
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Upgrade_Item_6); }));
    EXPECT_EQ(KindOf(eShowType::ITEM).CountOwned(), nItems - 1);
}

TEST_F(LessonTripTest, HeroGetsTheMillersFindAndACardInIt) {
    using enum eTutorial_0;
    Program server(Serve);
    Start(Way::NewPlayer);
    Forget(Equip_Item_0, Equip_Item_11);
    for (const Shared<CArea>& area : User::aArea | std::views::drop(1))
        for (const Shared<CStage>& stage : area->aStage) stage->m_Data = {};
    Cmd_ToLobby();
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Equip_Item_11); }));
    EXPECT_TRUE(std::ranges::any_of(User::m_aUnit, [](const Shared<CUnitInfo>& hero) {
        const CItem& weapon = *hero->equip[eEquipSlot::Weapon];
        return weapon.IsValid() && weapon.m_Tbl->code == "WeapD0002" && weapon.m_aCard[0]->IsValid();
    }));
}
