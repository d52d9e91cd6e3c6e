/*
 * Checks how each source of a hero's strength, from medals and equipment to passives and chains,
 * adds to the effect table aContEffect. A test prepares the data of one hero, calls the Apply
 * function for that source and reads the sums by kind of effect. The functions add to what the
 * table already holds, so a test that runs several cases empties it between them. Table rows are
 * mostly built on the spot, and the hero only points to them.
 */
#include "heroes/AbilitySources.h"
#include "support/PlayerTest.h"

namespace {

class AbilitySourcesTest : public PlayerTest {
protected:
    static CONT_EFFECT Effect(eContEff kind, float add, float multi = 0) {
        CONT_EFFECT effect;
        effect.eEffect = kind;
        effect.fAddValue = add;
        effect.fMultiValue = multi;
        return effect;
    }
    float Sum(eContEff kind) const { return hero.aContEffect[kind].fAddValue; }

    CUnitData row{.classType = eClassType::Mage};
    CUnitInfo hero;
    // The hero points at the fixture's own row, so a test that changes the row changes the class
    // or kind of the hero with it.
    AbilitySourcesTest() { hero.tbl = &row; }
};

}

TEST_F(AbilitySourcesTest, TrainingSuitsTheClass) {
    // The medal level comes out as AddAllStatus, 7 for 7. Enchant 3 and upgrade 2 together give 80
    // to each attribute, 60 more to the one that suits the class, and 3000 health. A monster
    // counts like a human, Etc has no favoured attribute and gets no health, and a pet gets
    // nothing at all.
    hero.data.wMedalLevel = 7;
    hero.data.byEnchant = 3;
    hero.data.byUpgrade = 2;
    struct {
        eClassType type;
        eUnitDataType kind;
        float Str, Dex, Int, health, all;
    } cases[] = {
        {eClassType::Defencer, eUnitDataType::Human, 140, 80, 80, 3000, 7},
        {eClassType::Attacker, eUnitDataType::Human, 80, 140, 80, 3000, 7},
        {eClassType::Supporter, eUnitDataType::Human, 80, 80, 140, 3000, 7},
        {eClassType::Mage, eUnitDataType::Monster, 80, 80, 140, 3000, 7},
        {eClassType::Etc, eUnitDataType::Human, 80, 80, 80, 0, 7},
        {eClassType::Mage, eUnitDataType::Pet, 0, 0, 0, 0, 0},
    };
    for (const auto& [type, kind, Str, Dex, Int, health, all] : cases) {
        row.classType = type;
        row.unitDataType = kind;
        // Without this the sums of the case before would be counted again.
        hero.aContEffect = {};
        ApplyMedal(hero);
        ApplyEnchant(hero);
        ApplyTranscendence(hero);
        EXPECT_EQ(Sum(eContEff::Strength), Str) << NameOf(type);
        EXPECT_EQ(Sum(eContEff::Dexterity), Dex) << NameOf(type);
        EXPECT_EQ(Sum(eContEff::Intelligence), Int) << NameOf(type);
        EXPECT_EQ(Sum(eContEff::Health_Max), health) << NameOf(type);
        EXPECT_EQ(Sum(eContEff::AddAllStatus), all) << NameOf(type);
    }
}

TEST_F(AbilitySourcesTest, EquipmentCountsByItsKindWithCardsAndSets) {
    SetItemData set;
    set.EffData[0].eEffect = eContEff::Tenacity;
    set.EffData[0].fAddValue = 100;
    set.EffData[1].eEffect = eContEff::HitRate;
    set.EffData[1].fAddValue = 1000;
    // One item for each of the first four item types. These rows and the card must outlive
    // ApplyEquip, because the items keep pointers to them.
    CItemData tbl[4], card;
    for (int i = 0; i < 4; ++i) {
        tbl[i].itemType = eItemType(i);
        CItem& item = *hero.equip[i];
        item.m_Tbl = &tbl[i];
        // The value and what upgrading added are summed: 10 + 0.5 = 10.5, under a different effect
        // for each of the four types.
        item.m_Data.nValue = 10;
        item.m_fUpAddValue = 0.5f;
        item.m_aCard[0]->m_Tbl = &card;
        // A card carries an option for each sort of slot, and only the one that fits its item
        // counts. Two of the four items use option 1 and the other two option 2, so each sum is 2
        // and not 4.
        item.m_aCard[0]->m_aOption[1] = Effect(eContEff::GainGold, 1);
        item.m_aCard[0]->m_aOption[2] = Effect(eContEff::GainItem, 1);
        item.m_aUpExOption[2] = Effect(eContEff::ImmuneSkill, 1);
        // Three items belong to the set, yet its effects count once: Tenacity is 100, not 300.
        if (i > 0) item.m_SetTbl = &set;
    }
    ApplyEquip(hero);
    for (eContEff kind : {eContEff::AD, eContEff::ADDef, eContEff::APReg, eContEff::AP})
        EXPECT_EQ(Sum(kind), 10.5f) << NameOf(kind);
    EXPECT_EQ(Sum(eContEff::GainGold), 2); // weapon and ring
    EXPECT_EQ(Sum(eContEff::GainItem), 2); // armour and necklace
    EXPECT_EQ(Sum(eContEff::Tenacity), 100);
    EXPECT_EQ(Sum(eContEff::HitRate), 1000);
    EXPECT_FALSE(hero.aContEffect[eContEff::ImmuneSkill].IsActive());
}

TEST_F(AbilitySourcesTest, PassivesGrowWithTheirLevelWhereTheyRaise) {
    CSkillData skill;
    skill.aPassiveEffect[0] = Effect(eContEff::AP, 10, -0.5f);
    // The increase counts per level on the added value: 10 + 2 * 4 = 18. The negative multiplier
    // stays at -0.5 whatever the level.
    skill.aPassiveEffect[0].fIncrease = 2;
    hero.aSkill[3].tbl = &skill;
    hero.data.aSkillLevel[3] = 4;
    ApplyPassive(hero, 0);
    EXPECT_EQ(Sum(eContEff::AP), 18);
    EXPECT_EQ(hero.aContEffect[eContEff::AP].fMultiValue, -0.5f);
}

TEST_F(AbilitySourcesTest, WoundsStrengthenSome) {
    hero.aAbility[eAbility::Health_Max] = 1000;
    CONT_EFFECT rage = Effect(eContEff::AbilityByHpRate, 0, 0.4f);
    // The effect names the kind it raises in fFunc, which is a float, hence the cast.
    rage.fFunc = static_cast<float>(eContEff::AD);
    // The multiplier grows with the share of health that is lost: at 250 of 1000 it is 0.75 * 0.4
    // = 0.3, and at 0 the full 0.4. Health above the maximum counts as unhurt and must not give a
    // negative value.
    for (auto [health, multi] : {std::pair(250, 0.3f), {1000, 0.0f}, {1001, 0.0f}, {0, 0.4f}}) {
        hero.aContEffect = {};
        ApplyContEffect(hero, health, rage);
        EXPECT_FLOAT_EQ(hero.aContEffect[eContEff::AD].fMultiValue, multi) << health;
    }
    // Nothing is expected of the last two calls but that they return.
    rage.fFunc = 132;
    ApplyContEffect(hero, 0, rage);
    ApplyContEffect(hero, 0, {}); // of no kind
}

TEST_F(AbilitySourcesTest, ChainsTakeAllTheirHeroes) {
    LoadTable("ChainData", "nIdx\tCode\tnHeroCount\tHeroCode\tEffData.eEffect\tEffData.fAddValue\n"
                           "1\tFriends\t2\tKnights,Archers\tAD\t50\n");
    row.strChainCode = {"Friends", NoCode, NoCode};
    // With the knight alone the chain gives nothing; once the archer is there, too, it gives its
    // 50.
    User::AddUnit(MakeUnit(Knight, 1), false);
    ApplyChain(hero);
    EXPECT_EQ(Sum(eContEff::AD), 0);
    User::AddUnit(MakeUnit(Archer, 2), false);
    ApplyChain(hero);
    EXPECT_EQ(Sum(eContEff::AD), 50);
}
