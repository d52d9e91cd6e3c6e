/*
 * Checks picking heroes from the unit window for sale, as food for an upgrade and for evolution.
 * Each test opens the window in one state, taps heroes by serial and compares the selection, the
 * price text and the message box.
 */
#include "inventory/InvenUnit.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitUpgrade.h"
#include "party/CpUI_Party.h"
#include "party/SellUnit.h"
#include "player/User.h"
#include "player/model/CPartyInfo.h"
#include "support/Packets.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"

namespace {

using eState = CpUI_InvenUnit::eState;

// Twelve heroes, of whom the first fights.
class InvenUnitTest : public PlayerWindowTest {
protected:
    InvenUnitTest() {
        LoadTable("CharData", "wIdx\tCode\tgrade\tnUpgradeCost\tEvolutionCode\n"
                              "101\tSquire\tNormal\t100\tEvo\n");
        for (int serial = 1; serial <= 12; ++serial) {
            UNIT_DATA unit = MakeUnit(101, serial);
            unit.byLevel = 10;
            User::AddUnit(unit, false);
        }
        User::aParty[eParty::Normal]->m_aParty[0]->m_aMember[0]->serial = 1;
    }
    static void Tap(std::int64_t serial) {
        // The list of party members has two rows in front of the heroes, so data index 0 is row 2
        // there. GetListIdx then turns the row into the index that the click expects.
        int nRowsBefore = CpUI_InvenUnit::UIState == eState::Select_PartyMember ? 2 : 0;
        for (int nDataIdx = 0; nDataIdx < 12; ++nDataIdx)
            if (User::m_aUnit[nDataIdx]->data.Serial == serial)
                InvenUnit::ProcClickUnitSlot(
                    CpUI_InvenUnit::m_This->m_CpUIList->GetListIdx(nDataIdx + nRowsBefore));
    }
    static std::string Price() { return CpUI_InvenUnit::m_This->m_CostText->Text(); }
};

}

TEST_F(InvenUnitTest, TenHeroesAreSoldAtATimeAndNobodyWhoFights) {
    InvenUnit::Show(true, eState::Sell, false);
    for (int serial = 1; serial <= 12; ++serial) Tap(serial);
    // Hero 1 is refused because he is in the party, and 12 because ten are picked by then. The ten
    // are alike, so 600 means 60 for each.
    EXPECT_EQ(Party::m_SelectList_Unit, (Serials{2, 3, 4, 5, 6, 7, 8, 9, 10, 11}));
    EXPECT_EQ(Price(), "600");
    Press(eCmd::SellUnit);
    EXPECT_TRUE(MsgBox::m_This->m_Msg->Text().find("600") != std::string::npos);

    SELL_UNIT_RES_S_TO_C res;
    res.nMoney = 700;
    res.wCount = 2;
    res.aSerial[0] = 2;
    res.aSerial[1] = 3;
    ComeAwaited(res);
    EXPECT_EQ(CpUI_InvenUnit::m_This->m_SlotCnt->Text(), "10 / 150");
    // Two of twelve are gone, which leaves 10. The sum is 0 although eight of the picked heroes
    // are still there: the reply ends the whole selection.
    EXPECT_EQ(Price(), "0");
}

TEST_F(InvenUnitTest, FavouritesAreFedWithAWarning) {
    UnitUpgrade::m_lBaseUnit = 2;
    User::GetUnit(3)->data.bChoice = 1;
    InvenUnit::Show(true, eState::Select_Up_Material, false);
    for (int serial = 1; serial <= 12; ++serial) Tap(serial);
    // 1 fights and 2 is the one being fed. From 3 on eight are taken, so 11 and 12 come too late.
    EXPECT_EQ(InvenUnit::SelectList, (Serials{3, 4, 5, 6, 7, 8, 9, 10}));
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_MSG_WARNINGUNITFAVOURITE"));
    Tap(3);
    EXPECT_EQ(InvenUnit::SelectList.size(), 7U);
    // A second tap takes the favourite out again. Seven heroes at 200 each make 1,400.
    EXPECT_EQ(Price(), "1,400");
}

TEST_F(InvenUnitTest, OnlyGrownHeroesEvolve) {
    InvenUnit::Show(true, eState::Select_Evolution_Unit, false);
    // At level 10, as the fixture made him, the tap has no effect. At level 20 the same tap places
    // him.
    Tap(4);
    EXPECT_EQ(UnitEvolution::m_lBaseUnit, 0);
    User::GetUnit(4)->data.byLevel = 20;
    Tap(4);
    EXPECT_EQ(UnitEvolution::m_lBaseUnit, 4);
}
