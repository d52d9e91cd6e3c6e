/*
 * One session takes heroes through evolution, succession, transcendence and an upgrade, and a new
 * login then checks what has been kept. The steps build on each other: the evolved hero is the one
 * who goes on to succession, and the transcended one receives the upgrade. They are followed by
 * serial, because evolution changes the code.
 */
#include "heroes/CpUI_GrowthPair.h"
#include "heroes/CpUI_UnitEvolution.h"
#include "heroes/CpUI_UnitUpgrade.h"
#include "heroes/UnitSuccession.h"
#include "practice/Trip.h"

namespace {

// Heroes grow on the practice server, by touch alone.
class GrowthTripTest : public TripTest {
protected:
    // Gives the first hero with this code, or null if there is none. Units without a table entry
    // are passed over. The callers use the result unchecked, so the new player must own these
    // heroes.
    static Shared<CUnitInfo> Find(std::string_view code) {
        const List<Shared<CUnitInfo>>& units = User::m_aUnit;
        auto hero =
            std::ranges::find_if(units, [&](auto& unit) { return unit->tbl && unit->tbl->Code == code; });
        return hero == units.end() ? nullptr : *hero;
    }
};

}

TEST_F(GrowthTripTest, WhoeverHasGrownIsSoAfterTheNextLogin) {
    Program server(Serve);
    Start(Way::NewPlayer);
    // Both serials are taken before the evolution. Afterwards two heroes bear the code Hestrid04,
    // and Find could no longer tell them apart.
    std::int64_t hero = Find("Hestrid03")->data.Serial, other = Find("Hestrid04")->data.Serial;
    Growth::Choose(hero);
    UIMgr::Show(eUI::UnitEvolution);
    AdvanceFor(0.5f);
    Press(eCmd::UE_ClickResultUnit);
    Press(eCmd::UE_CheckEvol);
    EXPECT_TRUE(AdvanceUntil([&] { return User::GetUnit(hero)->tbl->Code == "Hestrid04"; }));
    AdvanceFor(2);
    Press(eCmd::UE_OpenUnitEvolution); // on from his success

    Press(eCmd::US_OpenUnitSuccession);
    Press(eCmd::US_ClickSuccession);
    Press(eCmd::US_CheckSuccession);
    // The second Hestrid04 is used up by the succession, and GetUnit then gives null for his
    // serial.
    EXPECT_TRUE(AdvanceUntil([&] { return !User::GetUnit(other); }));
    AdvanceFor(2);
    Press(eCmd::US_OpenUnitSuccession);

    std::int64_t legend = Find("Sivra0005")->data.Serial;
    Growth::Choose(legend);
    Press(eCmd::UT_OpenUnitTranscendence);
    Press(eCmd::IUP_Open, static_cast<int>(CpUI_InvenUnitPopUp::eUIState::TranscendenceMaterialUnit));
    Press(eCmd::IUP_ClickUnitSlot, CpUI_InvenUnitPopUp::m_This->m_CpUIList->GetListIdx(0));
    Press(eCmd::UT_ClickTranscendence);
    Press(eCmd::UT_CheckTranscendence);
    EXPECT_TRUE(AdvanceUntil([&] { return User::GetUnit(legend)->data.byUpgrade == 1; }));
    AdvanceFor(2);
    Press(eCmd::UT_OpenUnitTranscendence);

    Press(eCmd::OpenUnitUpgrade, 1);
    Press(eCmd::UU_SelectUnit, CpUI_UnitUpgrade::m_This->m_CpUIList_Unit->GetListIdx(0));
    int nExp = User::GetUnit(legend)->data.nExp;
    Press(eCmd::UpgradeUnit);
    Press(eCmd::UpgradeUnit); // although the slime is precious
    EXPECT_TRUE(AdvanceUntil([&] { return User::GetUnit(legend)->data.nExp > nExp; }));
    AdvanceFor(6);
    Press(eCmd::Return);

    // Read after all the costs are paid. An equal sum after the login shows that client and server
    // have counted the same costs.
    int nMoney = User::data.nMoney;
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(User::GetUnit(hero)->tbl->Code, "Hestrid04");
    EXPECT_EQ(User::GetUnit(hero)->data.byLevel, 60);
    EXPECT_FALSE(User::GetUnit(other));
    EXPECT_EQ(User::GetUnit(legend)->data.byUpgrade, 1);
    EXPECT_GT(User::GetUnit(legend)->data.nExp, nExp);
    EXPECT_EQ(User::data.nMoney, nMoney);
}
