/*
 * Shows health, shields, buffs and speech above units, and energy above siege objects. The fixture
 * loads the built content, places a hero before a camera at z -10 and gives him a bar. Tests
 * change the unit's data and advance the clock, and the bar picks up health and place by itself,
 * while buff icons are refreshed by a call to UpdateUI_BuffDebuff(). Deleted bars are used again
 * for other units, so nothing of the former owner may remain.
 */
#include "battle/presentation/HeadInfo.h"

#include "battle/presentation/CCamera.h"
#include "battle/presentation/Headinfo_RaidObject.h"
#include "battle/units/CpActCtrl.h"
#include "content/OpenContent.h"
#include "core/Def.h"
#include "core/resources/ResourceMgr.h"
#include "platform/render/Canvas.h"
#include "platform/ui/FrontOrder.h"
#include "support/BattleTest.h"

namespace {

class HeadInfoTest : public BattleTest {
protected:
    HeadInfoTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        LookFrom({0, 1, -10});
        hero = Add(eUnitType::Ally, ePartyPos::FrontLeft, "Mordet000", 30);
        bar = HeadInfo::InitHeadInfo(hero);
    }

    // The buff keeps a bare pointer to the skill, so the skill has to live as long as the unit
    // holds the buff. That is why callers pass static ones.
    static void Lay(const Ref<CUnit>& unit, const CSkillData& skill) {
        auto buff = Shared<CBuff>::Make();
        buff->tbl = &skill;
        buff->aContEff = skill.aContEffect;
        unit->m_BuffCtrl.m_BuffList.push_back(buff);
    }
    static int IconsOn(const Ref<HeadInfo>& bar) {
        return static_cast<int>(std::ranges::count_if(
            bar->m_aBuff, [](const Ref<Picture>& icon) { return icon->Owner().IsActiveSelf(); }));
    }
    // The scale counts as well because an active bubble may still be too small to be read.
    bool Speaks() const { return bar->m_Ment->Owner().IsActive() && bar->m_Ment->Owner().Scale().x > 0.5f; }

    Ref<CUnit> hero;
    Ref<HeadInfo> bar;
};

}

TEST_F(HeadInfoTest, ShowsWhatIsMissingAndWhatAShieldAdds) {
    // The gauges are filled by what is missing. The whole is the full health plus the shield: with
    // half the health and a shield of a quarter it is 1.25, so 0.5 / 1.25 leaves 0.6 missing, and
    // 0.75 / 1.25 leaves 0.4 when the shield is counted.
    struct Case {
        float fHealth, fShield; // of the most that he can have
        float fMissing, fMissingWithShield;
    };
    float fMost = hero->Ability(eAbility::Health_Max);
    for (const Case& c : {Case{1, 0, 0, 0},
                          {0.25f, 0, 0.75f, 0.75f},
                          {1, 0.5f, 1 / 3.f, 0},
                          {0.5f, 0.25f, 0.6f, 0.4f},
                          {0, 0, 1, 1}}) {
        hero->m_nCurHealth = ToWhole<int>(fMost * c.fHealth);
        hero->m_UnitInfo->aContEffect[eContEff::AbsorbDmgAD].fAddValue = fMost * c.fShield;
        Advance();
        EXPECT_NEAR(bar->m_HPGage->FillAmount(), c.fMissing, 0.01f) << c.fHealth << " " << c.fShield;
        EXPECT_NEAR(bar->m_HPGage_Shield->FillAmount(), c.fMissingWithShield, 0.01f);
    }
}

TEST_F(HeadInfoTest, ALossTrailsAndAHealDoesNot) {
    // A first frame at full health, so that the loss has something to trail from.
    Advance();
    hero->m_nCurHealth /= 10;
    AdvanceFor(0.5f);
    // One tenth of the health is left, so the trail has to reach 0.9. After half a second it is on
    // its way at about 0.35; a second later it has arrived.
    EXPECT_NEAR(bar->m_HPGageAfter->FillAmount(), 0.35f, 0.03f);
    AdvanceFor(1);
    EXPECT_NEAR(bar->m_HPGageAfter->FillAmount(), 0.9f, 0.01f);
    hero->m_nCurHealth = hero->MaxHealth();
    Advance();
    // After a heal the trail must not linger, so one frame has to be enough.
    EXPECT_EQ(bar->m_HPGageAfter->FillAmount(), 0);
}

TEST_F(HeadInfoTest, SpeaksWhenItsTimeHasComeUnlessDead) {
    // The number is the delay in seconds, and both lines wait at the same time. The checks fall at
    // 0.9, 1.2, 2.3 and 3.5 seconds: before the first line, during it, during the second and after
    // both.
    bar->ProcMent("Onward!", 1);
    bar->ProcMent("Wait for me!", 2);
    AdvanceFor(0.9f);
    EXPECT_FALSE(Speaks());
    AdvanceFor(0.3f);
    EXPECT_TRUE(Speaks());
    EXPECT_EQ(bar->m_MentText->Text(), "Onward!");
    AdvanceFor(1.1f); // the second line isn't cut off with the first
    EXPECT_TRUE(Speaks());
    EXPECT_EQ(bar->m_MentText->Text(), "Wait for me!");
    AdvanceFor(1.2f);
    EXPECT_FALSE(Speaks());

    bar->ProcMent("One more thing", 1);
    // He dies while the line is still waiting, and death has to silence it.
    hero->m_eUnitState = eUnitState::Die;
    AdvanceFor(1.2f);
    EXPECT_FALSE(Speaks());
}

TEST_F(HeadInfoTest, TheNextOwnerHearsNothingOfTheLast) {
    static CSkillData shout{.code = "SPBonus01"};
    Lay(hero, shout);
    bar->UpdateUI_BuffDebuff();
    bar->UpdateUI_BuffDebuffAlram(*hero->m_BuffCtrl.m_BuffList[0]);
    // One line is being spoken and another is due in half a second when the bar is given back.
    // Both must be dropped, hence the check 0.6 seconds after the bar has its new owner.
    bar->ProcMent("Ouch!", 0);
    bar->ProcMent("My bar!", 0.5f);
    Advance();
    ASSERT_TRUE(Speaks());
    HeadInfo::Delete(bar);
    Advance();

    Ref<CUnit> wolf = Add(eUnitType::Enemy, ePartyPos::FrontLeft, "Wolf00011");
    // Everything below relies on getting the very same bar again; a new one would pass without
    // proving anything.
    ASSERT_EQ(HeadInfo::InitHeadInfo(wolf), bar);
    EXPECT_EQ(bar->m_goBuffMent->ChildCount(), 0);
    EXPECT_EQ(IconsOn(bar), 0);
    AdvanceFor(0.6f);
    EXPECT_FALSE(Speaks());
    EXPECT_LT(bar->m_HPGageAfter->FillAmount(), 0.01f);
    EXPECT_EQ(bar->m_HP->PictureName(), "Gauge_Battle_EnermyHP");
}

TEST_F(HeadInfoTest, WithoutATemplateNobodyHasABar) {
    // Without its bundle the bar can't be made. Callers get an empty reference, which Delete() has
    // to accept.
    ResourceMgr::DestroyAssetBundle("ui");
    EXPECT_FALSE(HeadInfo::InitHeadInfo(hero));
    HeadInfo::Delete({});
}

TEST_F(HeadInfoTest, ShowsTheFirstEightBuffsInTwoRows) {
    static const CSkillData blessing{.icon = "Icon_Skill_Fire_Boost"};
    struct Case {
        int nBuffs, nIcons;
        float fRaised;
    };
    // A row holds four icons. The fifth buff opens a second row and raises the top by 25, and of
    // ten buffs eight are shown. The last case makes sure that old icons vanish again.
    for (const Case& c : {Case{4, 4, 0}, {5, 5, 25}, {10, 8, 25}, {0, 0, 0}}) {
        hero->m_BuffCtrl.m_BuffList.clear();
        for (int i = 0; i < c.nBuffs; ++i) Lay(hero, blessing);
        bar->UpdateUI_BuffDebuff();
        EXPECT_EQ(IconsOn(bar), c.nIcons);
        EXPECT_EQ(bar->m_goBuffTop->Position().y, c.fRaised);
    }
}

TEST_F(HeadInfoTest, NamesANewBuffInAPicture) {
    struct Case {
        std::string_view strCode;
        List<CONT_EFFECT> effects;
        std::string_view strPicture; // empty when it has no name
    };
    using enum eContEff;
    // A skill code with a picture of its own wins over its effects, as for SPBonus01. Otherwise an
    // effect and its sign decide: -0.1 attack speed gives the Reduce picture. Provoke has no
    // picture, so Bite is named after its bleeding, and Taunt gets no name at all.
    for (const Case& c : {Case{"SPBonus01", {{true, AD, 0, 0.1f}}, "TripleComboBonus"},
                          {"Roar", {{true, AD, 0, 0.1f}}, "PhysicalAttackIncrease"},
                          {"Curse", {{true, AttackSpeed, 0, -0.1f}}, "AttackSpeedReduce"},
                          {"Bite", {{true, Provoke, 1}, {true, DotDmgBleeding, 1}}, "Bleeing"},
                          {"Taunt", {{true, Provoke, 1}}, ""}}) {
        CSkillData skill{.code = c.strCode};
        std::ranges::copy(c.effects, skill.aContEffect.begin());
        CBuff buff;
        buff.tbl = &skill;
        buff.aContEff = skill.aContEffect;
        bar->UpdateUI_BuffDebuffAlram(buff);
        const List<Object*>& names = bar->m_goBuffMent->Children();
        ASSERT_EQ(names.size(), c.strPicture.empty() ? 0 : 1) << c.strCode;
        if (names.empty()) continue;
        Ref<Texture> texture = names[0]->Find("texture_font")->Get<Picture>()->UsedTexture();
        ASSERT_TRUE(texture) << c.strPicture;
        // The pictures contain words, so there is one for each language, told apart by the nation
        // code at the end of its name.
        EXPECT_EQ(texture->Name(), fmt::format("{}{}", c.strPicture, Def::GetNationCode()));
        // The name is gone after this time; otherwise the next case would count two.
        AdvanceFor(1.1f);
    }
}

TEST_F(HeadInfoTest, HangsAboveItsUnitAndNearerOnesCoverThoseBehind) {
    Ref<CUnit> other = Add(eUnitType::Ally, ePartyPos::BackMid, "Mordet000");
    Ref<HeadInfo> behind = HeadInfo::InitHeadInfo(other);
    auto isInFront = [](const Ref<HeadInfo>& a, const Ref<HeadInfo>& b) {
        return IsInFront(a->m_HP->Owner(), b->m_HP->Owner());
    };
    for (bool bNearer : {true, false}) {
        // The camera looks from z -10, so the hero is in front of the other at -2 and behind him
        // at 2.
        hero->SetPosition({0, 0, bNearer ? -2 : 2});
        other->SetPosition({1, 0, 0});
        AdvanceFrames(2);
        EXPECT_EQ(isInFront(bar, behind), bNearer);
        Vec2 place = bar->m_HeadInfoRoot->Place();
        Vec2 head = Stage::m_ActorCamera.PlaceOnScreen(hero->m_ActCtrl->Dummy_Head->WorldPosition());
        // The hero stands in the middle at x 0, and his bar has to be centered above his head.
        EXPECT_NEAR(place.x, 0.5f, 0.001f);
        EXPECT_GT(place.y, head.y);
        EXPECT_LT(place.y, head.y + 0.05f);
    }
}

TEST_F(HeadInfoTest, BarsLieNeitherOnEachOtherNorBehindTheUpperRow) {
    // Pixels on a screen 720 high. Places are fractions counted from below, so (1 - y) * Height
    // gives the distance from the upper edge.
    constexpr float Height = 720, UpperRow = 80, Thickness = 12;
    Ref<CUnit> other = Add(eUnitType::Ally, ePartyPos::BackMid, "Mordet000");
    Ref<HeadInfo> behind = HeadInfo::InitHeadInfo(other);
    // At height 0 the two bars would overlap, as the units stand almost in one spot. At 20 the
    // units are far above the view, and the bars have to stop below the upper row and still keep
    // apart.
    for (float fStandsAt : {0.0f, 20.0f}) {
        hero->SetPosition({0, fStandsAt, 0});
        other->SetPosition({0.2f, fStandsAt, 0.1f});
        AdvanceFor(0.5f);
        float fBar = (1 - bar->m_HeadInfoRoot->Place().y) * Height;
        float fBehind = (1 - behind->m_HeadInfoRoot->Place().y) * Height;
        EXPECT_GE(std::min(fBar, fBehind), UpperRow);
        EXPECT_GE(std::abs(fBar - fBehind), Thickness);
    }
}

TEST_F(HeadInfoTest, TwelveBarsWithBuffsNeedFewDrawCalls) {
    static const CSkillData buffs[] = {{.icon = "Icon_Skill_Fire_Boost"}, {.icon = "Icon_Skill_Iron_Shield"}};
    Screen::ShowInMemory();
    List<Ref<HeadInfo>> bars;
    for (int i = 0; i < 12; ++i) {
        Ref<CUnit> unit = Add(eUnitType::Enemy, ePartyPos::FrontLeft, "Wolf00011");
        unit->SetPosition({static_cast<float>(i) * 0.5f - 3, 0, static_cast<float>(i % 3) * 2});
        for (const CSkillData& buff : buffs) Lay(unit, buff);
        bars.push_back(HeadInfo::InitHeadInfo(unit));
    }
    AdvanceFor(0.5f);
    int nWithBars = Screen::DrawCalls();
    for (const Ref<HeadInfo>& each : bars) HeadInfo::Delete(each);
    Advance();
    // The units remain when the bars are deleted, so the difference is what the bars alone cost.
    int nCalls = nWithBars - Screen::DrawCalls();
    // The lower limit shows that the bars were drawn at all. The upper one allows a single call
    // per bar on average, though each bar has a gauge and two icons, so they must share calls.
    EXPECT_GE(nCalls, 3);
    EXPECT_LE(nCalls, 12);
}

TEST_F(HeadInfoTest, SiegeObjectsShowFiftyEnergyToASegment) {
    struct Case {
        int nMax, nWidth;
        float fSpent;
    };
    // 120 energy needs three segments of fifty, hence a width of 150. 800 would need sixteen, but
    // the width ends at 500. With no energy at all the width is 1, which keeps the scale finite,
    // and the gauge counts as spent.
    for (const Case& c : {Case{120, 150, 0.75f}, {800, 500, 0.75f}, {0, 1, 1}}) {
        hero->m_RaidObjectInfo.emplace().nMaxEnergy = c.nMax;
        hero->m_RaidObjectInfo->nCurEnergy = c.nMax / 4;
        Ref<Headinfo_RaidObject> energy = Headinfo_RaidObject::InitHeadInfo(hero);
        Advance();
        EXPECT_EQ(energy->m_Energy->Width(), c.nWidth);
        // The gauge is scaled against its width, so it takes up 105 on the screen however many
        // segments it has.
        EXPECT_NEAR(energy->m_goGage->Scale().x * static_cast<float>(c.nWidth), 105, 0.01f);
        EXPECT_EQ(energy->m_HPGage->FillAmount(), c.fSpent);
        EXPECT_FALSE(energy->m_Select_Skill->IsActiveSelf());
    }
}
