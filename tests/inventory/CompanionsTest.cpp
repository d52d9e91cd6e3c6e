/*
 * Walks through the inventory screen and checks which panels, pickers and work windows share it
 * after each touch. InView names everything open in one string, and the tests compare it with the
 * view expected after each step. Touch picks a thing from the open tab, and the other helpers act
 * on the panels that this brought up. Two more tests cover the exchange of essences and the way
 * back from selling and the like.
 */
#include "crafting/CardMix.h"
#include "crafting/CpUI_Exchange_Essence.h"
#include "crafting/CpUI_Reset_Item_Option.h"
#include "crafting/ItemUpgrade.h"
#include "crafting/SoulStoneMix.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/CpUI_RecommendItem.h"
#include "player/Possessions.h"
#include "support/SampleTest.h"
#include "tooltips/CpUI_ItemLines.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"

namespace {

using enum InvenItem::eUISubState;
using enum eTTSide;

// What shares the screen with the inventory, in alphabetical order.
std::string InView() {
    // The names are added in alphabetical order, so the string does not depend on which window
    // opened first.
    List<std::string_view> open;
    auto add = [&](std::string_view name, bool bOpen) {
        if (bOpen) open.push_back(name);
    };
    add("best gear", CpUI_RecommendItem::IsShow());
    add("cards", CpUI_InvenCardPopUp::IsShow());
    add("enhancing", ItemUpgrade::IsShow());
    add("hero", TooltipUnit::IsShow());
    add("items", CpUI_InvenItemPopUp::IsShow());
    add("left", TooltipItem::IsShow(Left));
    // Cards and stones are mixed in different windows, but the steps treat them as one; the picker
    // beside them shows which it is.
    add("mixing", CardMix::IsShow() || SoulStoneMix::IsShow());
    add("right", TooltipItem::IsShow(Right));
    add("runes", CpUI_Reset_Item_Option::IsShow());
    return fmt::format("{}", fmt::join(open, " "));
}

class CompanionsTest : public SampleTest {
protected:
    // A touch on the first thing of this type in the open tab.
    static void Touch(eItemType type) {
        const Kind& kind = KindOf(OpenState().tab);
        // The place is counted in the open tab, which must hold a thing of this type, because only
        // finding one ends the search.
        int nPlace = 0;
        while (kind.At(nPlace).Tbl()->itemType != type) ++nPlace;
        const CpUI_InvenItem& window = *CpUI_InvenItem::m_This;
        CpCmd::ProcessCmd(
            eCmd::ClickItemSlot,
            std::array{(kind.aItem ? window.m_CpUIList_Item : window.m_CpUIList_Card)->GetListIdx(nPlace)});
    }
    static void PressOnPanel(eCmd command) {
        // The command gets the right panel as its sender, so that panel must be open and its item
        // or card is the one acted upon.
        CpCmd::ProcessCmd(command, {}, {}, TooltipItem::GetThis(Right));
    }
    static void CloseSide(eTTSide side) {
        // A side without a panel is passed over in silence; the comparison of the view after the
        // step has to show it.
        for (const Ref<TooltipItem>& panel : UIMgr::UIClipping()->GetAllBelow<TooltipItem>())
            if (panel->m_eSide == side) return InvenItem::ProcCloseTooltipItem(panel);
    }
};

}

TEST_F(CompanionsTest, PanelsAndPickersMakeRoomForEachOther) {
    // The steps build on each other: each begins with the view that the one before has left, so
    // moving or removing one changes what the next ones find. Each expected string is the whole
    // view, so a window that should have closed is noticed as well.
    const struct {
        std::string_view what;
        void (*does)();
        std::string_view then;
    } steps[] = {
        {"a weapon is tried on", [] { Touch(eItemType::Weapon); }, "hero right"},
        {"and put away", [] { CloseSide(Right); }, ""},
        {"a card for a weapon is looked at",
         [] {
             // The item goes to the left and the picker is told to use the right, so the card
             // touched in it appears beside the item.
             TooltipItem::Show(User::Item[0], TooltipItem::eUIState::Default, Left);
             CpUI_InvenCardPopUp::Show(Right, CpUI_InvenCardPopUp::eUIState::Default);
             CpUI_InvenCardPopUp::ProcClickCardSlot(
                 CpUI_InvenCardPopUp::m_This->m_CpUIList_Card->GetListIdx(0));
         },
         "cards left right"},
        {"back, to the other cards", [] { UIMgr::Return(); }, "cards left"},
        {"and back again", [] { UIMgr::Return(); }, ""},
        {"and again", [] { Touch(eItemType::Weapon); }, "hero right"},
        {"beside the hero's own", [] { InvenItem::ProcClickToolTipUnitEquipSlot(0); }, "hero left right"},
        {"which goes", [] { CloseSide(Left); }, "hero right"},
        {"a ring has other rings beside it", [] { InvenItem::ProcClickToolTipUnitEquipSlot(3); },
         "hero items left"},
        {"no such place", [] { InvenItem::ProcClickToolTipUnitEquipSlot(4); }, "hero items left"},
        {"the ring goes", [] { CloseSide(Left); }, "hero items"},
        {"the picker takes all with it", [] { InvenItem::ProcCloseInvenItemPopUp(); }, ""},
        {"the runes of one",
         [] {
             // The step before has closed everything, so a weapon must be touched again before
             // there is a right panel to press on.
             Touch(eItemType::Weapon);
             PressOnPanel(eCmd::TI_ItemResetOption);
         },
         "hero right runes"},
        {"that is enhanced", [] { PressOnPanel(eCmd::TI_ItemUpgrade); }, "enhancing items"},
        {"is looked at again", [] { UIMgr::Return(); }, "hero right"},
        {"gets a card",
         [] {
             // The weapon moves from right to left to make room for the chosen card, so the next
             // command on the right panel is about the card.
             TooltipItem::ProcClickCardSlot(TooltipItem::GetThis(Right), 0);
             CpUI_InvenCardPopUp::ProcClickCardSlot(
                 CpUI_InvenCardPopUp::m_This->m_CpUIList_Card->GetListIdx(0));
         },
         "cards hero left right"},
        {"that is mixed instead", [] { PressOnPanel(eCmd::TI_UseItem); }, "cards mixing"},
        {"and used up",
         [] {
             // Init empties the card while the mixing window is open. Going back then has no card
             // to show again, and the view stays empty, unlike after enhancing, where the weapon
             // comes back.
             User::GetCard(TooltipItem::aCard[Right]->m_Data.Serial)->Init();
             UIMgr::Return();
         },
         ""},
        {"and is gone itself",
         [] {
             Touch(eItemType::Weapon);
             // Nothing is closed by hand here: the panels must go by themselves within the 0.1
             // seconds that the loop lets pass.
             User::GetItem(TooltipItem::aItem[Right]->m_Data.Serial)->Init();
         },
         ""},
        {"nothing is mixed here", [] { CpCmd::ProcessCmd(eCmd::II_ShowMixMenu); }, ""},
        {"cards are",
         [] {
             // On the tab of items the same command has just done nothing, so the tab of cards has
             // to be opened first.
             UIMgr::Show(eUI::Inven_Item, Card);
             CpCmd::ProcessCmd(eCmd::II_ShowMixMenu);
         },
         "cards mixing"},
        {"until the picker closes", [] { InvenItem::ProcCloseInvenCardPopUp(); }, ""},
        {"a card shows where it fits", [] { Touch(eItemType::Card); }, "items right"},
        {"and is mixed", [] { CpCmd::ProcessCmd(eCmd::CM_OpenCardMix); }, "cards mixing"},
        {"or not", [] { CpCmd::ProcessCmd(eCmd::CM_CloseCardMix); }, "items right"},
        {"alone", [] { CloseSide(Right); }, ""},
        {"stones are mixed, too",
         [] {
             // Stones are mixed with the picker of items beside them, while cards have their own.
             UIMgr::Show(eUI::Inven_Item, SoulStone);
             CpCmd::ProcessCmd(eCmd::II_ShowMixMenu);
         },
         "items mixing"},
        {"back", [] { UIMgr::Return(); }, ""},
        {"a stone", [] { Touch(eItemType::SoulStone); }, "right"},
        {"is mixed", [] { CpCmd::ProcessCmd(eCmd::II_ShowMixMenu); }, "items mixing"},
        {"or not", [] { CpCmd::ProcessCmd(eCmd::IIP_CloseInvenItemPopUp); }, "right"},
        {"back", [] { UIMgr::Return(); }, ""},
    };
    UIMgr::Show(eUI::Inven_Item, Item);
    for (const auto& step : steps) {
        step.does();
        // A short while for windows that close by themselves; the longer wait after the check
        // comes before the next touch.
        AdvanceFor(0.1f);
        EXPECT_EQ(InView(), step.then) << step.what;
        AdvanceFor(0.5f);
    }
    // Several steps went back, and each time this closed panels but did not leave the inventory.
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Inven_Item);
}

TEST_F(CompanionsTest, ListsOpenAboveWhatWasThere) {
    UIMgr::Show(eUI::Inven_Item, Item);
    Touch(eItemType::Weapon);
    // Here the wait comes before each touch and none after it, so the view must be right at once.
    // The best gear opens beside the panels, a list of rings replaces it and the right panel, and
    // the cards take the place of both the rings and the runes.
    const struct {
        void (*does)();
        std::string_view then;
    } steps[] = {
        {[] { Press(eCmd::TU_AutoEquip, 0); }, "best gear hero right"},
        {[] { Press(eCmd::TU_ClickEquipSlot, 3); }, "hero items left"},
        {[] { CpCmd::ProcessCmd(eCmd::TI_ItemResetOption, {}, {}, TooltipItem::GetThis(Left)); },
         "hero items left runes"},
        {[] { TooltipItem::ProcClickCardSlot(TooltipItem::GetThis(Left), 0); }, "cards hero left"},
    };
    for (const auto& step : steps) {
        AdvanceFor(0.5f);
        step.does();
        EXPECT_EQ(InView(), step.then);
    }
}

TEST_F(CompanionsTest, EssencesAreExchangedForTheOthersOfTheirRow) {
    UIMgr::Show(eUI::Inven_Item, Exchange_Essence);
    const Kind& kind = KindOf(eShowType::ESSENCE);
    using Box = CpUI_Exchange_Essence;
    // Ten essences stand in two rows of five, and only the upper row can be exchanged. With three
    // or more of a kind it is selected, with fewer a message appears, and the lower row does
    // neither.
    for (int nPlace = 0; nPlace < 10; ++nPlace) {
        // Selection and message are left over from the previous place and must be cleared, or they
        // would pass for results of this touch.
        Box::m_SelectEssence = nullptr;
        MsgBox::Close(true);
        Possession it = kind.At(nPlace);
        CpCmd::ProcessCmd(eCmd::II_ClickEssenceSlot, std::array{nPlace});
        bool bUpper = nPlace < 5, bEnough = it.Count() >= 3;
        EXPECT_EQ(Box::m_SelectEssence, bUpper && bEnough ? it.item : nullptr) << nPlace;
        EXPECT_EQ(MsgBox::bShow(), bUpper && !bEnough) << nPlace;
        if (!Box::m_SelectEssence) continue;
        // The targets are the other four of the row in their order: for place 2 they are 0, 1, 3
        // and 4. So target moves on only when i is not the chosen place.
        auto target = Box::m_aEssence.begin();
        for (int i = 0; i < 5; ++i) {
            if (i == nPlace) continue;
            EXPECT_EQ((*target++)->m_Tbl, kind.At(i).Tbl()) << nPlace;
        }
    }
}

TEST_F(CompanionsTest, BackLeadsFromSellingAndTheLikeToItsTab) {
    // Each kind of work is paired with the tab it belongs to. Going back once must stay in the
    // inventory and open that tab, not the one for items.
    for (auto [work, tab] : {std::pair{Sell_Card, Card}, std::pair{Dismantle_SoulStone, SoulStone},
                             std::pair{Exchange_Essence, Essence}}) {
        UIMgr::Show(eUI::Inven_Item, work);
        UIMgr::Return();
        EXPECT_EQ(UIMgr::CurUIState(), eUI::Inven_Item);
        EXPECT_EQ(InvenItem::UISubState(), tab);
    }
}
