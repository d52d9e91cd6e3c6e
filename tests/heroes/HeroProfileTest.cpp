/*
 * Tests the hero profile window: lessons for skills, the breakdown of abilities, and which tab it
 * opens on. The window takes its hero and tab from statics, so these are set first and the window
 * is shown afterwards. Requests go to a Peer that plays the game server; a test takes a request
 * from it, has Answers make the reply and hands that back with Come, which is when levels and gold
 * change.
 */
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/Growth.h"
#include "heroes/UnitProfile.h"
#include "platform/settings/Settings.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"
#include "ui/MsgBox.h"

namespace {

using enum CpUI_UnitProfile::eUIState;

class HeroProfileTest : public SampleTest {
protected:
    // Connected before any test body runs, so that every request of the window has somewhere to
    // go.
    HeroProfileTest() { server.Connect(LINE::GAME); }
    // nHero is a place in User's list, which sorting can change, and not a serial. The tab and the
    // hero must be set before Show.
    void Open(CpUI_UnitProfile::eUIState tab, int nHero = 0) {
        CpUI_UnitProfile::m_eUIState = tab;
        UnitProfile::m_UnitInfo = User::GetUnitAt(nHero);
        UIMgr::Show(eUI::UnitProfile);
    }
    static CpUI_UnitProfile& Window() { return *CpUI_UnitProfile::m_This; }
    // How many levels the game asks the server for.
    int Asked() {
        // Counts one kind of request by name, so other traffic does not disturb the checks for
        // zero.
        auto rest = server.Rest();
        return static_cast<int>(std::ranges::count(rest, "UNIT_SKILL_LV_UP_REQ_C_TO_S"));
    }

    Peer server;
};

}

TEST_F(HeroProfileTest, TeachesTheSkillInTheLine) {
    Open(Skill);
    // The line is addressed by its place in the list, but the request must carry the skill's own
    // index, which is 6 for the last line of this hero.
    int nLast = static_cast<int>(UnitProfile::SkillSlots(*UnitProfile::m_UnitInfo).size()) - 1;
    server.TakeRest();
    Press(eCmd::UP_SkillLevelUp, nLast);
    auto req = server.Expect<UNIT_SKILL_LV_UP_REQ_C_TO_S>();
    EXPECT_EQ(req.bySkillIdx, 6);
    EXPECT_EQ(req.byType, 0);

    const CpUI_SkillSlot& line = *Window().m_cpSkill[nLast];
    // Level, gold and cost are noted before the answer arrives, since the answer raises the level
    // and with it changes the next price.
    int nLevel = UnitProfile::m_UnitInfo->data.aSkillLevel[6], nGold = User::data.nMoney;
    int nCost = UnitProfile::m_UnitInfo->aSkill[6].tbl->CostAfter(nLevel);
    EXPECT_EQ(line.m_ulCostValue->Text(), Growth::PriceText(nCost));
    Come(Answers::To(PACKET(req)).front().As<UNIT_SKILL_LV_UP_RES_S_TO_C>());
    EXPECT_EQ(UnitProfile::m_UnitInfo->data.aSkillLevel[6], nLevel + 1);
    EXPECT_EQ(User::data.nMoney, nGold - nCost);
    EXPECT_TRUE(line.m_ulSkillName->Text().ends_with(fmt::format("Lv.{}", nLevel + 1)));

    // With no gold the press must end in a message and never reach the server.
    User::SetMoney(eMoneyType::Gold, 0);
    Press(eCmd::UP_SkillLevelUp, nLast);
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), "Not enough gold. Battles and the store bring more.");
    EXPECT_EQ(Asked(), 0);
}

TEST_F(HeroProfileTest, HeldButtonTeachesUntilSomethingComesBetween) {
    Open(Skill);
    Ref<Object> button = &Window().m_cpSkill[0]->m_usSkillBtn->Owner();
    Vec2 place = PlaceOf(button);
    server.TakeRest();
    Input::FingerDown(0, place);
    // Each round holds the button for 0.7 seconds and gets one lesson, then holds it as long again
    // and gets none, because the last request is still open. Only the answer lets the next round
    // begin, although the finger never leaves the button.
    for (int nLessons : {1, 2}) {
        AdvanceFor(0.7f);
        auto req = server.Expect<UNIT_SKILL_LV_UP_REQ_C_TO_S>();
        EXPECT_EQ(req.bySkillIdx, 0) << nLessons;
        AdvanceFor(0.7f);
        EXPECT_EQ(Asked(), 0) << "the server hasn't answered yet";
        Come(Answers::To(PACKET(req)).front().As<UNIT_SKILL_LV_UP_RES_S_TO_C>());
    }
    // A message box ends the series for good: the finger is still down after it closes, yet no
    // further lesson may be asked for.
    MsgBox::Notice("The sky is falling.");
    AdvanceFor(1.2f);
    MsgBox::Close(true);
    AdvanceFor(1.2f);
    EXPECT_EQ(Asked(), 0);

    // A new touch is needed to start again, so the old one is lifted and its traffic dropped. This
    // time the window closes after 0.2 seconds, before the first lesson is due.
    Input::FingerUp(0);
    AdvanceFor(1);
    server.TakeRest();
    Input::FingerDown(0, place);
    AdvanceFor(0.2f);
    UnitProfile::Show(false, 0);
    AdvanceFor(1.2f);
    EXPECT_EQ(Asked(), 0) << "the window has closed";
}

TEST_F(HeroProfileTest, AbilitiesSayWhatTheyConsistOf) {
    Shared<CUnitInfo> hero = User::GetUnitAt(0);
    // Joins the value and its breakdown with a blank, so a line without a breakdown ends in that
    // blank. A title that is not listed gives "none".
    auto Line = [](std::string_view strName) {
        for (const Ref<CpUI_AbilityData>& line : Window().m_goAbility->GetAllBelow<CpUI_AbilityData>())
            if (line->ul_title->Text() == strName)
                return line->ul_value->Text() + " " + line->ul_ability->Text();
        return std::string("none");
    };
    // Everything worn is emptied and the hero's own enchant and upgrade are zeroed, so the parts
    // expected below have one source each: 5 strength from the weapon's option and 20 from medal
    // level 20.
    for (const Own<CItem>& item : hero->equip) item->Init();
    hero->equip[0]->m_Tbl = ItemTbl::GetData("WeapD0005");
    hero->equip[0]->m_aOption[0] = {.eEffect = eContEff::Strength, .fAddValue = 5};
    hero->equip[0]->m_aOption[1] = {.eEffect = eContEff::LifeSteal, .fAddValue = 3, .fMultiValue = 0.05f};
    hero->equip[0]->m_aOption[2] = {.eEffect = eContEff::ImmuneSkill, .fAddValue = 7};
    hero->data.byEnchant = 0;
    hero->data.byUpgrade = 0;
    hero->data.wMedalLevel = 20;
    DB::Save_StatInfo(true);
    Open(Ability);
    // Only the end is compared, which leaves the hero's base value out of the test.
    EXPECT_TRUE(Line("Strength").ends_with("[C2C0C0] + [80A500]5[C2C0C0] + [B76001]20[C2C0C0])"))
        << Line("Strength");
    EXPECT_EQ(Line("Range"), "1.2 ");
    DB::Save_StatInfo(false);
    // The window is already open, so the changed setting shows only after a refresh.
    CpUI_UnitProfile::UpdateUI();
    EXPECT_TRUE(Line("Strength").ends_with(" "));
}

TEST_F(HeroProfileTest, LookingAtHeroesDoesNotChangeWhoIsTheStrongest) {
    // Opening the party sorts User's list by attack. Serials are copied because the list itself is
    // reordered, and comparing them shows whether looking at heroes has altered the attack they
    // are sorted by.
    auto strongestFirst = [] {
        InvenSort::m_Sort_Unit = eSortUnit::Atk;
        InvenSort::m_Sort_Unit_HighLow = eHighLow::High;
        UIMgr::Show(eUI::Party); // lists them
        List<std::int64_t> serials;
        for (const Shared<CUnitInfo>& unit : User::m_aUnit) serials.push_back(unit->data.Serial);
        return serials;
    };
    const auto before = strongestFirst();
    for (int i = 0; i < 12; ++i) {
        UnitProfile::m_UnitInfo = User::GetUnitAt(i);
        UIMgr::Show(eUI::UnitProfile);
        AdvanceFor(0.2f);
    }
    EXPECT_EQ(strongestFirst(), before);
}

TEST_F(HeroProfileTest, OpensOnTheTabOfTheLastTime) {
    struct Case {
        const char* strStored;
        CpUI_UnitProfile::eUIState tab;
    };
    // A number outside the tabs and a text that is no number both fall back to Skill, the same tab
    // as "4".
    for (const Case& c : {Case{"2", Story}, Case{"4", Skill}, Case{"-1", Skill}, Case{"x", Skill}}) {
        Settings::Set("UNIT_PROFILE", std::string_view(c.strStored));
        UnitProfile::Init();
        EXPECT_EQ(CpUI_UnitProfile::m_eUIState, c.tab) << c.strStored;
    }
    Open(Skill);
    Press(eCmd::UP_ClickUnitProfileTab, int(Chain));
    EXPECT_EQ(Settings::Text("UNIT_PROFILE"), "3");
    EXPECT_TRUE(Window().m_cpChain[0]->m_ulCondition->Text().find("Mordet") != std::string::npos);

    // A slime has no friends.
    int nSlime = 0;
    while (User::GetUnitAt(nSlime)->tbl->Code != "TSlime000") ++nSlime;
    // Asked for the Chain tab, a unit without chains must be moved to another one, and the stored
    // "0" shows that the move is saved too.
    Open(Chain, nSlime);
    EXPECT_EQ(Settings::Text("UNIT_PROFILE"), "0");
}
