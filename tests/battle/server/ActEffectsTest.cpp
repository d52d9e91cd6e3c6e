/*
 * Checks what a skill's active effects make of a hit, first one at a time and then as part of a
 * whole cast. The single effects go through ProcActEff, which writes its verdict into a DMG_INFO
 * that the tests read field by field. The whole casts take their skills from a table loaded by the
 * test and are judged by the health and buffs the wolf has left. Hero, wolf and the effects given
 * to them are shared within a test, so later checks often build on what earlier ones left behind.
 */
#include "battle/server/Judgement.h"
#include "support/DuelTest.h"

namespace {

using enum eActEff;

// The defaults leave an effect without any strength, so a row states only the values that matter
// to it. fIncrease is counted once per skill level, which is why the level 2 used by Apply doubles
// it.
ACT_EFFECT Of(eActEff kind, float fAddValue = 0, float fMultiValue = 0, int nKind = 2, float fIncrease = 0) {
    return {.eEffect = kind,
            .fAddValue = fAddValue,
            .fMultiValue = fMultiValue,
            .nKind = nKind,
            .fIncrease = fIncrease};
}

class ActEffectsTest : public DuelTest {
protected:
    // On the wolf; a skill of level 2.
    DMG_INFO Apply(const Ref<CUnit>& actor, const ACT_EFFECT& effect, int nHitCntMax = 1) {
        // Starts blank for each call, so a field the effect doesn't touch keeps its default: CNT
        // for the two types and 0 for the numbers. The tables below rely on that to show that
        // nothing happened.
        DMG_INFO dmgInfo;
        dmgInfo.byHitCntMax = static_cast<std::uint8_t>(nHitCntMax);
        ClientBattleSys::ProcActEff(actor, wolf, 2, &skill, effect, dmgInfo);
        return dmgInfo;
    }

    // A member rather than a local, so that a test can change nAttackKind between two calls of
    // Apply.
    CSkillData skill{.nAttackKind = 0};
};

}

TEST_F(ActEffectsTest, EachDoesItsOwn) {
    wolf->m_UnitInfo->aAbility[eAbility::ADDef] = 650; // a quarter less
    // An empty actor is a hit that nobody deals, which keeps the damage rows exact: 1000 less a
    // quarter is 750, or 375 for each of two hits. DmgPerMaxHP takes 0.25 + 2 * 0.125 = 0.5 of
    // 100000. With a multiplier of 0 the increase doesn't reach the share, and the least damage of
    // 1 remains. Die and AbsoluteKill take the full health, and for Die even three hits don't
    // divide it.
    struct {
        Ref<CUnit> actor;
        ACT_EFFECT effect;
        int nHitCntMax;
        eDmgType dt;
        int nDmg;
        eDmgType healType;
        int nHeal, nLifeSteal;
    } cases[] = {
        {{}, Of(AddDmg, 1000), 1, eDmgType::Dmg, 750, eDmgType::CNT, 0, 0},
        {{}, Of(AddDmg, 1000), 2, eDmgType::Dmg, 375, eDmgType::CNT, 0, 0},
        {{}, Of(IgnoreDefence, 1000), 1, eDmgType::Dmg, 1000, eDmgType::CNT, 0, 0},
        {{}, Of(DmgPerMaxHP, 0, 0.25f, 2, 0.125f), 1, eDmgType::Dmg, 50000, eDmgType::CNT, 0, 0},
        {{}, Of(DmgPerMaxHP, 0, 0, 2, 0.01f), 1, eDmgType::Dmg, 1, eDmgType::CNT, 0, 0},
        {hero, Of(Die), 3, eDmgType::Dmg, 100000, eDmgType::CNT, 0, 0},
        {hero, Of(AbsoluteKill), 1, eDmgType::Dmg, 100000, eDmgType::CNT, 0, 0},
        {hero, Of(Heal, 100, 0.5f, 1), 1, eDmgType::CNT, 0, eDmgType::Heal, 3100, 0},
        {hero, Of(Heal, 0, 0.5f, 0), 2, eDmgType::CNT, 0, eDmgType::Heal, 250, 0},
        {{}, Of(Heal, 100, 0.5f, 1), 1, eDmgType::CNT, 0, eDmgType::Heal, 100, 0},
        {hero, Of(Heal, -100), 1, eDmgType::CNT, 0, eDmgType::Heal, 0, 0},
        {hero, Of(Resurrect, 0, 0.3f), 1, eDmgType::CNT, 0, eDmgType::CNT, 0, 0}, // he is alive
        {hero, Of(AddSpecialGage, 100), 2, eDmgType::SpecialGage, 50, eDmgType::CNT, 0, 0},
        {hero, Of(AddCooltime, -1.5f, 0, 2, 0.25f), 1, eDmgType::Cooltime, -1000, eDmgType::CNT, 0, 500},
        {{}, Of(AddCooltime, 1.5f, 0.5f, 2, 0.25f), 2, eDmgType::Cooltime, 750, eDmgType::CNT, 0, 250},
        {hero, Of(Takedown), 1, eDmgType::Takedown, 0, eDmgType::CNT, 0, 0},
        {hero, Of(Takeoff), 1, eDmgType::Takeoff, 0, eDmgType::CNT, 0, 0},
        {hero, Of(KnockBack, 3), 1, eDmgType::CNT, 0, eDmgType::CNT, 0, 0},
    };
    // All five fields are compared for each row, so an effect that also wrote into a field
    // belonging to another kind would be noticed. For AddCooltime, nLifeSteal holds the increase
    // alone in milliseconds: 2 * 0.25 s = 500, or 250 for each of two hits.
    for (const auto& [actor, effect, nHitCntMax, dt, nDmg, healType, nHeal, nLifeSteal] : cases) {
        DMG_INFO dmgInfo = Apply(actor, effect, nHitCntMax);
        EXPECT_EQ(dmgInfo.byDmgType, dt) << NameOf(effect.eEffect);
        EXPECT_EQ(dmgInfo.nDmg, nDmg) << NameOf(effect.eEffect);
        EXPECT_EQ(dmgInfo.byHealType, healType) << NameOf(effect.eEffect);
        EXPECT_EQ(dmgInfo.nHeal, nHeal) << NameOf(effect.eEffect);
        EXPECT_EQ(dmgInfo.nLifeSteal, nLifeSteal) << NameOf(effect.eEffect);
    }
}

TEST_F(ActEffectsTest, OthersHelpOrHinder) {
    Give(wolf, eContEff::RecoveryRate, 10, 0.2f);
    Give(hero, eContEff::AddHeal, 20, 0.3f);
    Give(hero, eContEff::AddSpecialGage, 10, 0.5f);
    // The shares of healer and healed are added before they multiply: 1000 * (1 + 0.2 + 0.3) + 10
    // + 20 = 1530. Multiplying them one after the other would give more. Without a healer only the
    // wolf's own part counts: 1000 * 1.2 + 10 = 1210.
    EXPECT_EQ(Apply(hero, Of(Heal, 1000)).nHeal, 1530);
    EXPECT_EQ(Apply({}, Of(Heal, 1000)).nHeal, 1210);
    EXPECT_EQ(Apply(hero, Of(AddSpecialGage, 100)).nDmg, 160);
    Give(wolf, eContEff::ReduceDmgPerMaxHP, 1000, 0.5f);
    // The fixed part goes off before the share: (10000 - 1000) * 0.5 = 4500. The other order would
    // give 4000.
    EXPECT_EQ(Apply({}, Of(DmgPerMaxHP, 0, 0.1f)).nDmg, 4500);
    Give(wolf, eContEff::ImmuneDmgPerMaxHP, 0);
    // Immunity gives a true 0, not the least damage of 1.
    EXPECT_EQ(Apply({}, Of(DmgPerMaxHP, 0, 0.1f)).nDmg, 0);

    Give(hero, eContEff::Blind, 0);
    EXPECT_EQ(Apply(hero, Of(AddDmg, 1000)).byDmgType, eDmgType::Miss);
    // With this attack kind AddDmg no longer misses for a blind hero, but DmgPerMaxHP still does.
    skill.nAttackKind = 1;
    EXPECT_EQ(Apply(hero, Of(AddDmg, 1000)).byDmgType, eDmgType::Dmg);
    EXPECT_EQ(Apply(hero, Of(DmgPerMaxHP, 0, 0.1f)).byDmgType, eDmgType::Miss);
}

TEST_F(ActEffectsTest, TheDeadComeBackWithPartOfTheirHealth) {
    wolf->m_nCurHealth = 0;
    // Apply only reports the healing and doesn't carry it out, so the wolf is still dead for the
    // next two calls. 0.3 of 100000 is 30000, or 10000 for each of three hits.
    EXPECT_EQ(Apply(hero, Of(Resurrect, 0, 0.3f)).nHeal, 30000);
    EXPECT_EQ(Apply(hero, Of(Resurrect, 0, 0.3f), 3).nHeal, 10000);
    EXPECT_EQ(Apply(hero, Of(Resurrect, 0, 0.3f)).byHealType, eDmgType::Resurrect);
}

// What the buffs of a wolf are after each skill.
TEST_F(ActEffectsTest, BuffsAreTakenAway) {
    LoadTable("SkillData", "nIdx\tcode\tbuffType\tfContEffectTime\taContEffect\taActEffect\tnBuffOverlap\n"
                           "1\tBless\tBuff\t9\tAP, 1\n"
                           "2\tHaste\tBuff\t9\tAD, 1\n"
                           "3\tOil\tDebuff\t9\tAP, -1\tCallSkill, , , 1, Fire\t5\n"
                           "4\tWeakness\tDebuff\t9\tAD, -1\n"
                           "5\tFire\tDebuff\t\t\tAddDmg, 500\n"
                           "11\tSteal\tDebuff\t\t\tRemoveBuff, , , 1\n"
                           "12\tDispel\tDebuff\t\t\tRemoveBuff\n"
                           "13\tCure\tBuff\t\t\tRemoveDebuff\n"
                           "14\tSpark\tDebuff\t\t\tBuffExplosion, , , 1, Oil\n");
    // strLeft names the buffs in the order they were laid. Steal takes one buff, the first, while
    // Dispel takes both. Cure takes Oil and leaves Weakness. Oil calls Fire only when Spark
    // explodes it, not when Cure removes it, hence the single row that hurts.
    struct {
        const char *strSkill, *strLeft;
        bool bHurts;
    } cases[] = {{"Steal", "Haste Oil Weakness", false},
                 {"Dispel", "Oil Weakness", false},
                 {"Cure", "Bless Haste Weakness", false},
                 {"Spark", "Bless Haste Weakness", true}};
    for (auto [strSkill, strLeft, bHurts] : cases) {
        wolf->ClearBuff(true);
        for (const char* strBuff : {"Bless", "Haste", "Oil", "Weakness"}) Cast(hero, wolf, strBuff);
        // The four buffs are laid before the count begins. The frame after the cast is inside it,
        // so that damage from a skill called by the explosion is still counted.
        int nLost = Lost(wolf, [&] {
            Cast(hero, wolf, strSkill);
            AdvanceBattle();
        });
        EXPECT_EQ(BuffsOf(wolf), strLeft) << strSkill;
        EXPECT_EQ(nLost > 0, bHurts) << strSkill;
    }
    // Builds on the last row, which left Bless, Haste and Weakness. Three layers of Oil are more
    // than the 1 in Spark's effect, so nothing explodes, and Oil stands last because it was laid
    // anew.
    for (int i = 0; i < 3; ++i) Cast(hero, wolf, "Oil");
    Cast(hero, wolf, "Spark");
    EXPECT_EQ(BuffsOf(wolf), "Bless Haste Weakness Oil") << "too much of it";
}

TEST_F(ActEffectsTest, ThreeOfThemMakeOneHit) {
    LoadTable("SkillData", "nIdx\tcode\tnAttackKind\taActEffect\n"
                           "1\tTwice\t0\tAddDmg, 1000; AddDmg, 500\n"
                           "2\tGauge\t0\tAddDmg, 1000; AddSpecialGage, 30\n"
                           "3\tDeath\t0\tDie\n"
                           "4\tDoom\t0\tDie; Die\n");
    EXPECT_EQ(Lost(wolf, [&] { Cast({}, wolf, "Twice"); }), 1500);
    Give(wolf, eContEff::AbsorbDmg, 1200);
    // The first 1000 leave 200 of the shield, and these take their part of the second 500, so 300
    // come through.
    EXPECT_EQ(Lost(wolf, [&] { Cast({}, wolf, "Twice"); }), 300) << "the shield keeps what it has taken";
    // A hit has one type and one number. The gauge comes last and decides both, so the 1000 before
    // it cost no health and the gauge gets 30, not 1030.
    EXPECT_EQ(Lost(wolf, [&] { Cast({}, wolf, "Gauge"); }), 0);
    EXPECT_EQ(wolf->m_UnitInfo->data.nSpecial, 30);

    // More than a float can tell apart, and more than fits together.
    for (auto [strSkill, nHealth] : {std::pair("Death", 16'777'217), {"Doom", 2'000'000'001}}) {
        // The wolf has to be brought back first, because Death leaves him dead for the second
        // round. 16777217 is 2^24 + 1, which a float rounds to 16777216, so damage kept as a float
        // would leave him 1 health. Doom takes 2000000001 twice, and that sum is beyond a 32-bit
        // int.
        wolf->ApplyDamage(eDmgType::Resurrect, 1);
        wolf->m_nCurHealth = nHealth;
        Cast({}, wolf, strSkill);
        EXPECT_EQ(wolf->m_nCurHealth, 0) << strSkill;
    }
}

TEST_F(ActEffectsTest, SomeChangePlaces) {
    Vec3 heroAt = hero->Position(), wolfAt = wolf->Position();
    // If both stood on the same spot, the swap couldn't be seen.
    ASSERT_NE(heroAt, wolfAt);
    Apply(hero, Of(ChangePos));
    EXPECT_EQ(std::pair(hero->Position(), wolf->Position()), std::pair(wolfAt, heroAt));
    Give(wolf, eContEff::ImmuneContEff, 0);
    Apply(hero, Of(ChangePos));
    // The first swap put the wolf where the hero had been. Being immune he stays there, where a
    // second swap would have sent him back.
    EXPECT_EQ(wolf->Position(), heroAt);
}
