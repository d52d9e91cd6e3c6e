/*
 * Drives the unit panel that TooltipUnit::Show opens and checks what its labels, buttons and list
 * then say. The panel is one shared instance: a test shows a unit in some eState, sends commands,
 * touches or a server answer, and reads the outcome from the panel, from TooltipUnit's statics or
 * from the unit itself. Tests of pure display build their units on the spot, while those of
 * equipment, sorting and touch use User's lists, where a change to the hero is a change to the
 * very object on show.
 */
#include "battle/units/CUnit.h"
#include "heroes/CpUI_UnitSlot.h"
#include "heroes/UnitTranscendence.h"
#include "inventory/CpUI_RecommendItem.h"
#include "party/Party.h"
#include "player/Possessions.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"

namespace {

using eState = TooltipUnit::eState;

class HeroPanelTest : public SampleTest {
protected:
    // Builds a unit that belongs to no list of the player, so a test can pick any level and grade.
    // The code must exist in the unit table, since the row is dereferenced unchecked, and the
    // numbers must fit into a byte.
    static Shared<CUnitInfo> Make(std::string_view strCode, int nLevel, int nEnchant = 0, int nUpgrade = 0) {
        auto unit = Shared<CUnitInfo>::Make();
        unit->UpdateData({.wIdx = U16(UnitTbl::GetData(strCode)->wIdx),
                          .byLevel = U8(nLevel),
                          .byEnchant = U8(nEnchant),
                          .byUpgrade = U8(nUpgrade)},
                         false);
        return unit;
    }
    // Dereferences the shared instance, so the panel has to exist before this is called.
    static TooltipUnit& Panel() { return *TooltipUnit::m_This; }
    // The buttons of pets that are there.
    static std::string WaysToGrow() {
        std::string ways;
        // The letters come out in the order of this list, not in the order of the screen: upgrade
        // and transcendence together give "ut", never "tu". Expected strings must keep to it.
        for (auto [button, way] : {std::pair{Panel().m_goUpgradeBtn_Pet, 'u'},
                                   {Panel().m_goPromotionButton, 'p'},
                                   {Panel().m_goFusionButton, 'f'},
                                   {Panel().m_goTranscendenceButton, 't'}})
            if (button->IsActive()) ways += way;
        return ways;
    }
    static void TakeAllOff(CUnitInfo& hero) {
        // The items go to the bag by swapping places with an empty one. The empty slot is looked
        // up again for each item because the swap before has just filled the last one, so the bag
        // needs as many free slots as the hero wears items.
        for (const Own<CItem>& item : hero.equip)
            if (item->IsValid()) User::Item[User::FindEmptyItemSlot()]->Swarp(item);
    }
};

}

TEST_F(HeroPanelTest, SaysHowFarHeIs) {
    // Upgrade 2 puts the limit of Mordet005 at 74: level 73 reads "73/74" and level 74 reads MAX,
    // to which the book adds the number. The owl is made with enchant 3 and upgrade 2 and must
    // show "+2", so a pet's suffix comes from the upgrade and a hero's from the enchant.
    const struct {
        Shared<CUnitInfo> unit;
        eState state;
        std::string_view strName, strLevel;
    } cases[] = {
        {Make("Mordet005", 73, 3, 2), eState::Default, "Mordet +3", "Lv.73/74"},
        {Make("Mordet005", 74, 0, 2), eState::Default, "Mordet", "Lv.[efad00]MAX"},
        {Make("Mordet005", 74, 0, 2), eState::Book, "Mordet", "Lv.[efad00]MAX[-]/74"},
        {Make("PetOwl005", 69, 3, 2), eState::Default, "Lantern Owl +2", "Lv.69/70"},
    };
    for (const auto& [unit, state, strName, strLevel] : cases) {
        TooltipUnit::Show(true, unit, state);
        EXPECT_EQ(Panel().m_Hero->m_UnitName->Text(), strName);
        EXPECT_EQ(Panel().m_Hero->m_Lv->Text(), strLevel);
    }
}

TEST_F(HeroPanelTest, PetsGrowAsTheirLevelLetsThem) {
    const struct {
        std::string_view strCode;
        int nLevel;
        std::string_view strWays;
    } cases[] = {
        {"PetOwl003", 49, "ut"}, {"PetOwl003", 50, "pt"}, {"PetOwl005", 70, "ft"}, {"Mordet003", 50, ""}};
    // At 49 PetOwl003 can still be upgraded; at 50 promotion takes the place of upgrading.
    // PetOwl005 at 70 gets fusion instead. The hero has none of these buttons and shows the
    // equipment part, which pets must not have.
    for (auto [strCode, nLevel, strWays] : cases) {
        TooltipUnit::Show(true, Make(strCode, nLevel), eState::Default);
        EXPECT_EQ(WaysToGrow(), strWays);
        EXPECT_EQ(Panel().m_goEquip->IsActive(), strWays.empty());
    }
}

TEST_F(HeroPanelTest, CommentsAreOnHeroesWhoAreLookedUp) {
    for (auto [state, bComments] :
         {std::pair(eState::Book, true), {eState::Chatting, true}, {eState::UnitInven, false}}) {
        TooltipUnit::Show(true, Make("Mordet005", 1), state);
        EXPECT_EQ(Panel().m_goCharBoardButton->IsActive(), bComments) << NameOf(state);
    }
}

TEST_F(HeroPanelTest, TouchInTheListShowsAnotherHeroUntilThePanelCloses) {
    TooltipUnit::Show(true, User::m_aUnit[0], eState::Default);
    Advance();
    // The command takes the list's own index, so the third place is translated by GetListIdx
    // first.
    Press(eCmd::TU_ClickUnitSlot, Panel().m_CpUIList_Unit->GetListIdx(2));
    EXPECT_EQ(TooltipUnit::m_UnitInfo, User::m_aUnit[2]);
    EXPECT_TRUE(TooltipUnit::m_UnitCam->IsActive());
    TooltipUnit::Show(false, {}, eState::Default);
    EXPECT_FALSE(TooltipUnit::m_UnitInfo);
    EXPECT_FALSE(TooltipUnit::IsShow());
}

TEST_F(HeroPanelTest, TheListBeginsWithThePartyWhoeverIsShown) {
    // Sorting by level and showing the last unit sets up the opposite of what is expected: opening
    // the panel must switch the order to the party and still leave the list at its first line.
    InvenSort::m_Sort_Unit = eSortUnit::Level;
    InvenSort::Sort(eInven::eUnit);
    TooltipUnit::Show(true, User::GetUnitAt(User::GetUnitCnt() - 1), eState::Default);
    AdvanceFor(1);
    EXPECT_EQ(Panel().m_CpUIList_Unit->m_nStartLineIdx, 0);
    EXPECT_TRUE(Party::IsMember(eParty::Normal, User::m_aUnit[0]));
    TooltipUnit::Show(false, {}, eState::Default);
    EXPECT_EQ(InvenSort::m_Sort_Unit, eSortUnit::Party) << "until the player chooses another order";
}

TEST_F(HeroPanelTest, WhatTheHeroHasLostIsNotInTheListEither) {
    TooltipUnit::Show(true, User::m_aUnit[0], eState::Default);
    const CUnitInfo& hero = *User::m_aUnit[0]; // of the party, which comes first
    int nRow = Panel().m_CpUIList_Unit->GetListIdx(0);
    // The row is reached through the control that carries its click command and index; the slot
    // component sits on the same object.
    Ref<CpUI_UnitSlot> row = Windows::Find(eCmd::TU_ClickUnitSlot, nRow)->Owner().Get<CpUI_UnitSlot>();
    // Without this the last check could pass on a row that never showed a weapon.
    ASSERT_TRUE(row->m_equip[eEquipSlot::Weapon]->Owner().IsActive());
    ITEM_DISMANTLE_RES_S_TO_C extracted;
    // The answer is written by hand and names the worn weapon by its serial, so the row must
    // follow a loss that no command in this test has caused.
    extracted.RemoveItem = hero.equip[eEquipSlot::Weapon]->m_Data.Serial;
    extracted.ResultItem = User::Item[0]->m_Data;
    Come(extracted);
    EXPECT_FALSE(row->m_equip[eEquipSlot::Weapon]->Owner().IsActive());
}

TEST_F(HeroPanelTest, HeroStrikesWhenTouchedAndTurnsWithTheFinger) {
    TooltipUnit::Show(true, User::m_aUnit[0], eState::Default);
    Advance();
    Ref<Object> place = &Panel().m_Hero->m_Model->Owner();
    Ref<CUnit> hero = Panel().m_Hero->m_Model->Unit();
    // Facing is read from the model anew at each call, as the drags turn it in between.
    auto looksRight = [&] { return hero->m_GameObject->Forward().x > 0; };
    Tap(place);
    EXPECT_EQ(hero->m_eUnitState, eUnitState::Attack);
    EXPECT_TRUE(looksRight());
    Drag(place, {-50, 0});
    EXPECT_FALSE(looksRight());
    Drag(place, {50, 0});
    EXPECT_TRUE(looksRight());
}

TEST_F(HeroPanelTest, ShorterRechargeTimeIsBetterAndToldOnce) {
    Shared<CUnitInfo> hero = User::m_aUnit[0];
    TooltipUnit::Show(true, hero, eState::Default);
    // Both sides are copies of the same weapon with the options removed, so the options added
    // below are the whole difference between them.
    for (Own<CItem>* item : {&TooltipUnit::m_TempEquip, &TooltipUnit::m_TempUnequip}) {
        (*item)->Copy(hero->equip[eEquipSlot::Weapon]);
        (*item)->m_aOption = {};
    }
    CONT_EFFECT shorter{.eEffect = eContEff::ReduceCoolTime, .fMultiValue = 0.03f};
    // Two options of 0.03 in separate places must be summed into one line, 0.06 or "-6.0%". The
    // second label staying empty proves that they were not listed one by one.
    TooltipUnit::m_TempEquip->m_aOption[0] = TooltipUnit::m_TempEquip->m_aOption[2] = shorter;
    TooltipUnit::ProcEquipChangeTextEffect(hero, 0);
    EXPECT_EQ(Panel().m_ulAbilEffect[0]->Text(), "[72ff00]Recharge time -6.0%");
    EXPECT_EQ(Panel().m_ulAbilEffect[1]->Text(), "");
}

TEST_F(HeroPanelTest, BetterWeaponRisesAndAWorseOneSinks) {
    Shared<CUnitInfo> hero = User::m_aUnit[0];
    TooltipUnit::Show(true, hero, eState::Default);
    TooltipUnit::m_TempEquip->Copy(hero->equip[eEquipSlot::Weapon]);
    // An empty item on the other side makes the first comparison a pure gain. The swap at the end
    // of the loop turns it into a pure loss for the second round.
    TooltipUnit::m_TempUnequip->Init();
    for (bool bBetter : {true, false}) {
        TooltipUnit::ProcEquipChangeTextEffect(hero, 0);
        const Label& line = *Panel().m_ulAbilEffect[0];
        EXPECT_TRUE(line.Text().starts_with(bBetter ? "[72ff00]" : "[ff0000]")) << line.Text();
        EXPECT_EQ(Panel().m_goEquipEffect[0]->IsActive(), bBetter);
        AdvanceFor(0.6f);
        // The height is taken while the line is still visible and compared half a second later, so
        // the direction of movement is tested rather than a fixed position.
        float fHeight = line.Owner().Position().y;
        EXPECT_TRUE(line.Owner().IsActive());
        AdvanceFor(0.5f);
        EXPECT_EQ(line.Owner().Position().y > fHeight, bBetter);
        // Switched off by hand, or the effect left from the better weapon would spoil the check
        // for the worse one.
        Panel().m_goEquipEffect[0]->SetActive(false);
        TooltipUnit::m_TempEquip->Swarp(TooltipUnit::m_TempUnequip);
    }
}

TEST_F(HeroPanelTest, BestEquipmentIsPutOnAtOnce) {
    Peer server;
    server.Connect(LINE::GAME);
    Shared<CUnitInfo> hero = User::m_aUnit[0];
    TakeAllOff(*hero);
    TooltipUnit::Show(true, hero, eState::Default);
    float fAttack = hero->aAbility[eAbility::AD];
    Press(eCmd::TU_AutoEquip, 0);
    // Noted now because the window is gone once the recommendation is accepted.
    std::int64_t best = CpUI_RecommendItem::m_This->m_aRecommendEquip[0]->m_Item->m_Data.Serial;
    EXPECT_FALSE(CpUI_RecommendItem::m_This->m_aBaseEquip[0]->m_Item);
    // Drops what was sent so far, so the request expected below can only come from putting the
    // equipment on.
    server.TakeRest();
    Press(eCmd::TU_SetBestEquip);
    EXPECT_FALSE(CpUI_RecommendItem::m_This);
    EXPECT_EQ(hero->equip[0]->m_Data.Serial, best);
    EXPECT_GT(hero->aAbility[eAbility::AD], fAttack);
    EXPECT_EQ(server.Expect<EQUIP_ITEM_REQ_C_TO_S>().aItemSerial[0], best);

    // The hero now wears the best there is: the window shows its default text, and agreeing must
    // send nothing.
    Press(eCmd::TU_AutoEquip, 0);
    EXPECT_TRUE(CpUI_RecommendItem::m_This->m_ulDefault->Owner().IsActive());
    Press(eCmd::TU_SetBestEquip);
    EXPECT_TRUE(server.TakeRest().empty());

    // The items are taken off behind the open window, which has to notice it by the next frame
    // instead of showing what he wore when it opened.
    Press(eCmd::TU_AutoEquip, 0);
    TakeAllOff(*hero); // beside it
    Advance();
    EXPECT_FALSE(CpUI_RecommendItem::m_This->m_aBaseEquip[0]->m_Item);
}

TEST_F(HeroPanelTest, BestEquipmentIsFoundForEachPlaceEvenIfASetIsBroken) {
    auto hasWholeSet = [](const Shared<CUnitInfo>& unit) {
        // Three set effects count as a whole set here. At least one of the player's units must
        // have them, as the search result is dereferenced unchecked.
        return CItem::SetEffects(unit->equip).size() == 3;
    };
    Shared<CUnitInfo> hero = *std::ranges::find_if(User::m_aUnit, hasWholeSet);
    ITEM_DATA stronger = hero->equip[eEquipSlot::Necklace]->m_Data;
    stronger.wIdx = ItemTbl::GetData("NeckB0005")->wIdx; // as precious, but of another set
    // A serial of its own keeps the new necklace apart from the one it was copied from, and the
    // higher value makes it the better choice for its place although it breaks the set.
    stronger.Serial = stronger.Serial + 1'000'000;
    stronger.nValue = stronger.nValue + 1'000;
    User::AddItem(stronger, false);
    TooltipUnit::Show(true, hero, eState::Default);
    Press(eCmd::TU_AutoEquip, 0);
    Press(eCmd::TU_SetBestEquip);
    EXPECT_EQ(hero->equip[eEquipSlot::Necklace]->m_Data.Serial, stronger.Serial);
}
