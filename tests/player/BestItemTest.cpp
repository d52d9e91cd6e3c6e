/*
 * Checks which item of the bag is proposed for a hero's equipment slot. The hero is the one in
 * TooltipUnit::m_UnitInfo, which Show replaces by a new one, and the candidates are what a test
 * has put in through User::AddItem. Best asks for the winner and gives its serial, so tests name
 * items by serial. The last test looks at the value by which items are compared.
 */
#include "support/PlayerTest.h"
#include "tooltips/TooltipUnit.h"

namespace {

class BestItemTest : public PlayerTest {
protected:
    BestItemTest() { Show(Archer); }

    void Show(int hero) {
        TooltipUnit::m_UnitInfo = Shared<CUnitInfo>::Make();
        TooltipUnit::m_UnitInfo->UpdateData(MakeUnit(hero, 1), false);
    }
    // Takes the item by value, so the caller's record is not changed; the option goes into the
    // first place.
    static ITEM_DATA With(ITEM_DATA item, eOptionEff option, float value) {
        item.aOptionType[0] = option;
        item.aOptionValue[0] = value;
        return item;
    }
    // By serial, 0 for none.
    static std::int64_t Best(eEquipSlot slot, eSortBestItem sort = eSortBestItem::Standard) {
        Shared<CItem> best = User::GetBestItem(TooltipUnit::m_UnitInfo, slot, sort);
        return best ? std::int64_t(best->m_Data.Serial) : 0;
    }
};

}

TEST_F(BestItemTest, SuitsTheHero) {
    EXPECT_EQ(Best(eEquipSlot::Weapon), 0);
    User::AddItem(MakeItem(Staff, 1), false);
    User::AddItem(MakeItem(Ring, 2), false);
    EXPECT_EQ(Best(eEquipSlot::Weapon), 0); // only for mages
    EXPECT_EQ(Best(eEquipSlot::Necklace), 0);
    EXPECT_EQ(Best(eEquipSlot::Ring), 2);
    User::AddItem(With(MakeItem(Sword, 3), eOptionEff::AP, 9), false);
    User::AddItem(With(MakeItem(Sword, 4), eOptionEff::AD, 1), false);
    // AP 9 is the larger number, but for an archer AD 1 is worth more.
    EXPECT_EQ(Best(eEquipSlot::Weapon), 4);
    Show(Wizard);
    EXPECT_EQ(Best(eEquipSlot::Weapon), 1); // a higher grade
    TooltipUnit::m_UnitInfo = nullptr;
    EXPECT_EQ(Best(eEquipSlot::Weapon), 1); // for nobody in particular
    EXPECT_EQ(Best(eEquipSlot::Necklace), 0);
}

TEST_F(BestItemTest, GainsMostOfWhatIsAskedFor) {
    // All three have the same value, so only the kind of the option can decide. GainExp looks for
    // GainUnitExp.
    User::AddItem(With(MakeItem(Sword, 1), eOptionEff::GainGold, 0.1f), false);
    User::AddItem(With(MakeItem(Sword, 2), eOptionEff::GainItem, 0.1f), false);
    User::AddItem(With(MakeItem(Sword, 3), eOptionEff::GainUnitExp, 0.1f), false);
    EXPECT_EQ(Best(eEquipSlot::Weapon, eSortBestItem::GainGold), 1);
    EXPECT_EQ(Best(eEquipSlot::Weapon, eSortBestItem::GainItem), 2);
    EXPECT_EQ(Best(eEquipSlot::Weapon, eSortBestItem::GainExp), 3);
}

TEST_F(BestItemTest, IsNoWorseThanWhatTheHeroWears) {
    User::AddItem(With(MakeItem(Sword, 1), eOptionEff::AD, 5), false);
    Shared<CItem> worn = TooltipUnit::m_UnitInfo->equip[eEquipSlot::Weapon];
    // The sword in the bag has AD 5. At 4 and at the tie of 5 a sword is offered, at 6 none. The
    // worn sword has serial 1 too, so the 0 also shows that it is not offered itself.
    for (auto [value, best] : {std::pair(4.0f, 1), {5.0f, 1}, {6.0f, 0}}) {
        worn->UpdateItem(With(MakeItem(Sword, 1), eOptionEff::AD, value), ItemTbl::GetData(Sword));
        EXPECT_EQ(Best(eEquipSlot::Weapon), best) << value;
    }
}

TEST_F(BestItemTest, CountsCardsByTheirPlace) {
    // Both have 10 of their own and 5 from enhancing. The card gives a sword its option 1, 10 + 5
    // + 3 = 18, and armor its option 3, 10 + 5 + 7 = 22.
    for (auto [kind, sum] : {std::pair(Sword, 18.0f), {Armor, 22.0f}}) {
        Shared<CItem> item = Shared<CItem>::Make();
        item->UpdateItem(With(MakeItem(kind, 1), eOptionEff::AD, 10), ItemTbl::GetData(kind));
        // Has to come after UpdateItem, which fills these options from the record.
        item->m_aUpExOption[1] = CItem::ConvertOptionEffToContEff(eOptionEff::AD, 5);
        CCard& card = *item->m_aCard[1];
        card.m_Tbl = ItemTbl::GetData(Card);
        card.m_aOption[1] = CItem::ConvertOptionEffToContEff(eOptionEff::AD, 3);
        card.m_aOption[3] = CItem::ConvertOptionEffToContEff(eOptionEff::AD, 7);
        EXPECT_EQ(User::GetBestItemOptValue(eContEff::AD, item, true), sum);
        // AD is converted to an added value with a multiplier of 0, and with false nothing is left
        // to sum.
        EXPECT_EQ(User::GetBestItemOptValue(eContEff::AD, item, false), 0);
    }
}
