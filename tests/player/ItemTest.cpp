/*
 * Checks what an item makes of its record: effects from options, the gain from enhancing, copies,
 * prices, and the sums of a scroll of soul stones. Options of a record are pairs of kind and
 * value, and ConvertOptionEffToContEff turns each into an effect. UpdateItem and
 * CSoulScroll::UpdateAbility may be called again on the same object, and nothing of an earlier
 * call may remain.
 */
#include "player/model/CSoulScroll.h"
#include "support/PlayerTest.h"

using ItemTest = PlayerTest;

static CONT_EFFECT EffectOf(eOptionEff option, float value) {
    return CItem::ConvertOptionEffToContEff(option, value);
}

TEST_F(ItemTest, OptionsHaveTheirEffects) {
    // The option decides whether the value is added or multiplies, and its name does not always
    // tell: CriticalRate multiplies without a _Multi. SkillShield adds 1 whatever the 3 says. CNT
    // and numbers beyond it give an effect of kind CNT with zeros.
    struct {
        eOptionEff option;
        eContEff effect;
        float add, multi;
    } cases[] = {
        {eOptionEff::AD, eContEff::AD, 3, 0},
        {eOptionEff::APReg_Multi, eContEff::APReg, 0, 3},
        {eOptionEff::CriticalRate, eContEff::CriticalRate, 0, 3},
        {eOptionEff::GainGold, eContEff::GainGold, 0, 3},
        {eOptionEff::Resurrect, eContEff::Resurrect, 0, 3},
        {eOptionEff::AddSkillLv_All, eContEff::AddSkillLv_All, 3, 0},
        {eOptionEff::ReduceCoolTimeByHit, eContEff::ReduceCooltimeByHit, 3, 0},
        {eOptionEff::ReduceDmgByBasin_Multi, eContEff::ReduceDmgByFenlow, 0, 3},
        {eOptionEff::ReduceDmgPerMaxHP_Multi, eContEff::ReduceDmgPerMaxHP, 0, 3},
        {eOptionEff::SkillShield, eContEff::ImmuneSkill, 1, 0},
        {eOptionEff::CNT, eContEff::CNT, 0, 0},
        {eOptionEff(255), eContEff::CNT, 0, 0},
    };
    for (const auto& [option, effect, add, multi] : cases) {
        CONT_EFFECT made = EffectOf(option, 3);
        EXPECT_EQ(made.eEffect, effect) << NameOf(option);
        EXPECT_EQ(made.fAddValue, add) << NameOf(option);
        EXPECT_EQ(made.fMultiValue, multi) << NameOf(option);
    }
    EXPECT_EQ(EffectOf(eOptionEff::SkillShield, 0.35f).fFunc, 1);
}

TEST_F(ItemTest, EnhancingAddsToTheValueAndBringsOptions) {
    LoadTable("EquipUpgradeData", "code\taPlus\nBlades\t1,2,3,4,50\n");
    ITEM_DATA data = MakeItem(Sword, 1);
    data.aUpExOptionType[1] = eOptionEff::APReg_Multi;
    data.aUpExOptionValue[1] = 2;
    CItem item;
    // Neither level has a value in aPlus, and the options of enhancing stay away with it.
    for (int notEnhanced : {0, 16}) {
        data.byUpgrade = notEnhanced;
        item.UpdateItem(data, ItemTbl::GetData(Sword));
        EXPECT_EQ(item.m_fUpAddValue, 0);
        EXPECT_EQ(item.m_aUpExOption[1].eEffect, eContEff::CNT);
    }
    data.byUpgrade = 5;
    item.UpdateItem(data, ItemTbl::GetData(Sword));
    // The fifth value of aPlus, as level 1 takes the first.
    EXPECT_EQ(item.m_fUpAddValue, 50);
    EXPECT_EQ(item.m_aUpExOption[0].eEffect, eContEff::CNT);
    EXPECT_EQ(item.m_aUpExOption[1].fMultiValue, 2);

    // Another option in the same place leaves nothing of the one before.
    data.aUpExOptionType[1] = eOptionEff::APReg;
    item.UpdateItem(data, ItemTbl::GetData(Sword));
    // APReg adds its value, so the multiplier 2 of the former option has to be gone.
    EXPECT_EQ(item.m_aUpExOption[1].fMultiValue, 0);
}

TEST_F(ItemTest, CopiesShareNothing) {
    User::AddItem(MakeItem(Sword, 1), false);
    Shared<CItem> sword = User::GetItem(1), copy = Shared<CItem>::Make();
    sword->m_aCard[0]->m_Data.Serial = 5;
    Shared<CCard> card = copy->m_aCard[0]; // a window keeps it
    copy->Copy(sword);
    // Copy writes into the card that the item already has, so a reference taken earlier stays good
    // and sees the new serial.
    EXPECT_EQ(card->m_Data.Serial, 5);
    card->m_Data.Serial = 6;
    copy->m_Data.nCount = 7;
    EXPECT_EQ(sword->m_aCard[0]->m_Data.Serial, 5);
    EXPECT_EQ(sword->m_Data.nCount, 1);

    EXPECT_TRUE(sword->Swarp(copy));
    EXPECT_EQ(sword->m_Data.nCount, 7);
    // Contents are exchanged and the objects stay where they are: this card had 6 and now has the
    // 5 of the sword's card.
    EXPECT_EQ(card->m_Data.Serial, 5);
    EXPECT_FALSE(sword->Swarp(nullptr));
    sword->Copy(nullptr);
    EXPECT_TRUE(sword->IsValid());
}

TEST_F(ItemTest, PricesOfNewOptionsAndOfTakingCardsOut) {
    EXPECT_EQ(CItem::CalcResetOptionCost(0, 4, 0), 5000);
    EXPECT_EQ(CItem::CalcResetOptionCost(0, 5, 0), 6000);
    EXPECT_EQ(CItem::CalcResetOptionCost(4, 12, 3), 1120000);
    EXPECT_EQ(CItem::CalcResetOptionCost(5, 15, 9), 20480000);
    // The first argument goes from 0 to 5; outside it there is no price.
    EXPECT_EQ(CItem::CalcResetOptionCost(6, 0, 0) + CItem::CalcResetOptionCost(-1, 0, 0), 0);
    EXPECT_EQ(CCard::CalcUnEquipCardCost(3), 100000);
    EXPECT_EQ(CCard::CalcUnEquipCardCost(6) + CCard::CalcUnEquipCardCost(-1), 0);
}

TEST_F(ItemTest, SoulStonesAndTheirSetsAddUp) {
    LoadTable("SetItemData", "code\tEffData[0].eEffect\tEffData[0].fAddValue\tEffData[1].eEffect\t"
                             "EffData[1].fAddValue\tEffData[2].eEffect\n"
                             "Stones\tAP\t100\tAD\t1000\tTenacity\n");
    CSoulScroll scroll;
    ITEM_DATA stone = MakeItem(Stone, 1);
    stone.aOptionType[0] = eOptionEff::AD;
    stone.aOptionValue[0] = 5;
    stone.aOptionType[1] = eOptionEff::SkillShield;
    for (int i : {0, 2, 4}) scroll.m_aEquip[i]->UpdateItem(stone, ItemTbl::GetData(Stone));
    // The second call must not add to the first: AD is 3 * 5 + 1000 = 1015 each time.
    for (int times = 0; times < 2; ++times) scroll.UpdateAbility();
    EXPECT_EQ(scroll.m_aContEffect[eContEff::AD].fAddValue, 1015);
    EXPECT_EQ(scroll.m_aContEffect[eContEff::AP].fAddValue, 100);
    // Three stones bring the first two effects of the set, but not the third.
    EXPECT_FALSE(scroll.m_aContEffect[eContEff::Tenacity].IsActive());
    EXPECT_FALSE(scroll.m_aContEffect[eContEff::ImmuneSkill].IsActive());
}
