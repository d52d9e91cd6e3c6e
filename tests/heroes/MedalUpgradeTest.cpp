/*
 * Plays a medal upgrade from the hero's profile, with the test itself in the server's part: medals
 * are picked from the list with a count, sent with one touch, and answered when the test lets the
 * answer in. The fixture opens the profile and then the medal window, so Choose has a list to pick
 * from. Counts and Abilities turn the state into strings that can be compared before and after.
 */
#include "heroes/MedalUpgrade.h"
#include "heroes/CpUI_MedalUpgrade.h"
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/UnitProfile.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"
#include "ui/CpUI_SelectBox.h"
#include "ui/MsgBox.h"

namespace {

class MedalUpgradeTest : public SampleTest {
protected:
    MedalUpgradeTest() {
        server.Connect(LINE::GAME);
        // The last-level test wants Rest to be empty, so what connecting leaves there must not
        // still be lying about.
        server.TakeRest();
        UnitProfile::m_UnitInfo = hero;
        CpUI_UnitProfile::m_eUIState = CpUI_UnitProfile::eUIState::Ability;
        UIMgr::Show(eUI::UnitProfile);
        Press(eCmd::TU_OpenMedalUpgrade);
    }
    void Choose(int nMedal, int nCnt) {
        MedalUpgrade::ProcSelectItemInInvenItemPopUp(User::Medal[nMedal]);
        // Without a box there is no count to enter, so Choose ends quietly; only the counts
        // checked later show that nothing was taken.
        if (!CpUI_SelectBox::m_This) return;
        CpUI_SelectBox::m_This->m_upInput->SetText(ToText(nCnt));
        CpUI_SelectBox::Select();
        AdvanceFor(0.5f); // it goes
    }
    static std::string Counts() {
        std::string counts;
        // Medals already laid into the window are not free: 18 less the chosen 3 and 2 gives 13.
        for (int i = 0; i < 4; ++i) counts += fmt::format("{} ", MedalUpgrade::FreeCount(*User::Medal[i]));
        return counts;
    }
    // All that the profile says about his abilities.
    static std::string Abilities() {
        std::string strAll;
        for (const Ref<CpUI_AbilityData>& line :
             CpUI_UnitProfile::m_This->m_goAbility->GetAllBelow<CpUI_AbilityData>())
            strAll += line->ul_value->Text();
        return strAll;
    }
    static CpUI_MedalUpgrade& Window() { return *CpUI_MedalUpgrade::m_This; }

    Peer server;
    Shared<CUnitInfo> hero = User::GetUnitAt(0);
    // Members are initialised before the constructor's body runs, so these counts date from before
    // the window opened.
    std::string before = Counts();
};

}

TEST_F(MedalUpgradeTest, GivesWhatThePlayerHasChosen) {
    Choose(0, 3);
    Choose(1, 25);
    Choose(0, 2);
    EXPECT_EQ(Counts(), "13 0 7 2 ");
    EXPECT_EQ(MedalUpgrade::GetUpgradeCost(), 3'000);
    // The 3 and the 2 lie together in slot 0, so one touch gives back all 5 and 13 becomes 18.
    Press(eCmd::IU_ClickItemSlot, 0);
    EXPECT_EQ(Counts(), "18 0 7 2 ");
    Choose(2, 7);

    // Noted before sending, because the answer changes this same hero.
    int nLevel = hero->data.wMedalLevel, nExp = hero->data.nMedalExp;
    float fStrength = hero->aAbility[eAbility::Str];
    std::string strAbilities = Abilities();
    Press(eCmd::TU_SendMedalUpgrade);
    // The answer is only prepared here and handed over by Come below, which leaves time for a
    // touch in between.
    auto recv = Answers::To(PACKET(server.Expect<MEDAL_UPGRADE_REQ_C_TO_S>())).front();
    // Much happens before the server answers.
    Choose(0, 4);
    Come(recv.As<MEDAL_UPGRADE_RES_S_TO_C>());
    // The first count is 18 and not 14, so the 4 touched during the wait neither were spent nor
    // stayed in the window.
    EXPECT_EQ(Counts(), "18 0 0 2 ");
    EXPECT_EQ(int(hero->data.wMedalLevel), nLevel + 1);
    // The 25 and 7 medals sent bring 320 together. The need of the old level is used up and the
    // rest stays, which holds for a gain of exactly one level.
    EXPECT_EQ(int(hero->data.nMedalExp), nExp + 320 - MedalUpgrade::NeedOf(nLevel));
    EXPECT_GT(hero->aAbility[eAbility::Str], fStrength);
    EXPECT_NE(Abilities(), strAbilities);
}

TEST_F(MedalUpgradeTest, SecondTouchDoesNothingWhileTheAwardIsShown) {
    Choose(0, 3);
    Press(eCmd::TU_SendMedalUpgrade);
    server.Send(Answers::To(PACKET(server.Expect<MEDAL_UPGRADE_REQ_C_TO_S>())).front());
    server.AdvanceUntilHandled();
    Press(eCmd::TU_SendMedalUpgrade);
    EXPECT_FALSE(MsgBox::bShow());
    AdvanceFor(10);
    Press(eCmd::TU_SendMedalUpgrade);
    EXPECT_TRUE(MsgBox::bShow()) << "nothing is chosen";
}

TEST_F(MedalUpgradeTest, TakesNothingWhenThePlayerLeaves) {
    Choose(0, 18);
    EXPECT_TRUE(Counts().starts_with("0 "));
    UIMgr::Return();
    EXPECT_FALSE(MedalUpgrade::IsShow());
    EXPECT_FALSE(CpUI_InvenItemPopUp::IsShow());
    EXPECT_EQ(Counts(), before);
}

TEST_F(MedalUpgradeTest, EndsWithTheLastLevel) {
    hero->data.wMedalLevel = 199;
    // Five points short of level 200, so the choice below reaches it and the preview ends with a
    // full gauge.
    hero->data.nMedalExp = MedalUpgrade::NeedOf(199) - 5;
    Choose(1, 25);
    EXPECT_EQ(Window().m_ulStatusAfter->Text(), "+200");
    EXPECT_EQ(Window().m_ulMedalLevel->Text(), "Lv.20 / 20");
    EXPECT_EQ(Window().m_usGaugeNext->FillAmount(), 1);
    // Set by hand while the medals still lie in the window, so the refusal is about the level and
    // not about an empty choice.
    hero->data.wMedalLevel = 200;
    Press(eCmd::TU_SendMedalUpgrade);
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), "This hero already bears the highest medal there is.");
    EXPECT_TRUE(server.Rest().empty());
}

TEST_F(MedalUpgradeTest, ListTakesThePlaceOfWhatLayBesideTheHero) {
    auto canChoose = [] {
        Press(eCmd::TU_OpenMedalUpgrade);
        // A select box after a touch on the first row shows that the picker now serves the medal
        // window.
        Press(eCmd::IIP_ClickItemSlot, CpUI_InvenItemPopUp::m_This->m_CpUIList_Item->GetListIdx(0));
        return CpUI_SelectBox::IsShow();
    };
    MedalUpgrade::Show(false);
    Press(eCmd::TU_AutoEquip);
    EXPECT_TRUE(canChoose()) << "the best gear";
    CpUI_SelectBox::Select();
    UIMgr::Show(eUI::Inven_Item);
    AdvanceFor(1);
    auto weapon = std::ranges::find_if(User::Item, [](const Shared<CItem>& item) {
        // IsValid comes first, so that m_Tbl is not read for an empty place.
        return item->IsValid() && item->m_Tbl->itemType == eItemType::Weapon;
    });
    auto nPlace = static_cast<int>(weapon - User::Item.begin());
    // nPlace counts in User::Item, while the command takes the list's own index, hence GetListIdx.
    CpCmd::ProcessCmd(eCmd::ClickItemSlot,
                      std::array{CpUI_InvenItem::m_This->m_CpUIList_Item->GetListIdx(nPlace)});
    AdvanceFor(1);
    EXPECT_TRUE(canChoose()) << "a piece of equipment";
}
