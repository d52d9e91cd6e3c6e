/*
 * Names the views of making, enhancing and mixing. Most go by way of the bag: Touch opens it and
 * taps an item, and MixCards and MixStones open it on their own tab and fill the mix. Enhance
 * builds on Touch, and Strengthen and ShowLamps build on Enhance to show a result without asking
 * the server. Views that share a function, such as the three on Strengthen, differ only in the
 * number after it: 1.3, 5.15 and 9.
 */
#include "crafting/CardMix.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "crafting/CpUI_ItemUpgrade.h"
#include "crafting/Enhancing.h"
#include "crafting/ItemMake.h"
#include "crafting/ItemUpgrade.h"
#include "crafting/SoulStoneMix.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/CpUI_InvenUnitPopUp.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "tour/Windows.h"
#include "tour/windows/Bag.h"

namespace {

// Looks through the items before the soul stones and returns the first valid one with this code,
// or null if there is none. The callers use the result without asking, so the code has to be one
// the account owns.
Shared<CItem> Owned(std::string_view strCode) {
    for (const List<Shared<CItem>>* place : {&User::Item, &User::SoulStone})
        for (const Shared<CItem>& item : *place)
            if (item->IsValid() && item->m_Tbl->code == strCode) return item;
    return nullptr;
}

void Touch(std::string_view strCode) {
    Bag::Open();
    Bag::Tap(strCode);
}

// Puts the weapon up for enhancing and offers UpStone01 nStones times. With 0 the window shows the
// weapon alone.
void Enhance(int nStones) {
    Touch("WeapA0002");
    Press(eCmd::TI_ItemUpgrade);
    for (int i = 0; i < nStones; ++i) ItemUpgrade::ProcSelectItemInInvenItemPopUp(Owned("UpStone01"));
}

// With what the server would say; it would take its own time.
void Strengthen() {
    Enhance(3);
    ITEM_UPGRADE_RES_S_TO_C recv;
    // Money and weapon start out as they are now, so the answer changes only what is set below.
    recv.nMoney = User::data.nMoney;
    recv.Upgrade = ItemUpgrade::Target()->m_Data;
    for (int i = 0; i < 3; ++i) {
        // The rounds leave 20, 19 and 18 stones, give 300, 400 and 500 experience and carry the
        // result types 0, 1 and 2, so one answer shows three different results.
        recv.aMaterialItem[i] = {I64(Owned("UpStone01")->m_Data.Serial), I32(20 - i)};
        recv.aGainExp[i] = 300 + 100 * i;
        recv.aResultType[i] = i;
    }
    recv.Upgrade.aUpExOptionType[0] = U8(int(eOptionEff::CriticalRate));
    recv.Upgrade.aUpExOptionValue[0] = 0.05f;
    recv.Upgrade.nExp += 2400;
    // LevelAt works from the raised experience, so this has to follow the addition above.
    recv.Upgrade.byUpgrade = Enhancing::LevelAt(recv.Upgrade.byUpgrade, recv.Upgrade.nExp).nLevel;
    ItemUpgrade::RecvItemUpgrade(recv);
}

void ShowLamps(bool bResult) {
    Enhance(0);
    CpUI_ItemUpgrade::ShowOlderResult(bResult, "+5%");
}

// For each code the first valid card that is not yet selected goes into the mix. Naming CardMa000
// twice therefore takes two different cards, told apart by their serials. A code with no card left
// is passed over, and the mix is then smaller than the list.
void MixCards(std::initializer_list<std::string_view> codes) {
    Bag::Open(InvenItem::eUISubState::Card);
    Press(eCmd::II_ShowMixMenu);
    for (std::string_view strCode : codes)
        for (const Shared<CCard>& card : User::Card)
            if (card->IsValid() && card->m_Tbl->code == strCode &&
                !CardMix::IsInSelectedCards(card->m_Data.Serial)) {
                // The break leaves only the search for this code; without it every copy of the
                // card would be offered.
                CardMix::ProcSelectCardInInvenCardPopUp(card);
                break;
            }
}

// Puts in up to nCount soul stones of one kind, fewer if the account has fewer. With 0 the mix
// still opens, but empty.
void MixStones(int nCount) {
    Bag::Open(InvenItem::eUISubState::SoulStone);
    Press(eCmd::II_ShowMixMenu);
    for (const Shared<CItem>& stone : User::SoulStone)
        if (nCount > 0 && stone->IsValid() && stone->m_Tbl->code == "SoulF0000") {
            SoulStoneMix::ProcSelectSoulStoneInInvenItemPopUp(stone);
            --nCount;
        }
}

void MakeOlder(ItemMake::eUISubState state) {
    Bag::Open();
    // The window is given only a state, so the design has to be in place before it is shown.
    ItemMake::m_BaseItemTbl = ItemTbl::GetData("Design001");
    ItemMake::Show(true, state);
}

const BackLeads isNotTried{{"crafting-cards-older"}, {}}; // nobody opens it any more

const Windows crafting{
    {"crafting-make", [] { Touch("Design001"); }},
    {"crafting-make-hero", [] { Touch("Design006"); }},
    {"crafting-make-ask",
     [] {
         Touch("Design006");
         Press(eCmd::TI_MakeItem);
     }},
    {"crafting-make-choose-hero",
     [] {
         // A made-up slime of level 7 joins the account, so there is at least this one when the
         // choice of heroes opens.
         UNIT_DATA slime{
             .wIdx = U16(UnitTbl::GetData("TSlime000")->wIdx), .Serial = I64(4711), .byLevel = U8(7)};
         User::AddUnit(slime, false);
         Touch("Design006");
         CpUI_ItemMake_Popup::OpenInvenUnitPopUp(int(CpUI_InvenUnitPopUp::eUIState::ItemMakeMaterialUnit), 0);
     }},
    {"crafting-make-where",
     [] {
         Touch("Design001");
         CpUI_ItemMake_Popup::UpdateList(1);
     }},
    {"crafting-make-material",
     [] {
         Touch("Design001");
         CpUI_ItemMake_Popup::UpdateList(0);
     }},
    {"crafting-make-older", [] { MakeOlder(ItemMake::eUISubState::BaseItem); }},
    {"crafting-make-older-done", [] { MakeOlder(ItemMake::eUISubState::Result); }, 2},
    {"crafting-enhance-empty",
     [] {
         Enhance(0);
         // Takes the weapon out again, which leaves the window open with nothing in it.
         ItemUpgrade::Begin(nullptr);
     }},
    {"crafting-enhance", [] { Enhance(0); }},
    {"crafting-enhance-stones", [] { Enhance(3); }},
    {"crafting-enhance-most",
     [] {
         // The owned weapon itself is changed, since Enhance reaches it through the bag and would
         // not see a changed copy. The copy in before only keeps the old values.
         Shared<CItem> sabre = Owned("WeapA0002");
         auto before = Shared<CItem>::Make(*sabre);
         sabre->m_Data.byUpgrade = 15;
         // The end of level 14's span is where level 15 begins, so experience and level agree.
         sabre->m_Data.nExp = Enhancing::SpanOf(14)->nTo;
         sabre->m_aUpExOption.fill({.eEffect = eContEff::CriticalRate, .fMultiValue = 0.05f});
         Enhance(0);
         // Gives the weapon its old values back once the window has been opened with the changed
         // ones.
         sabre->Copy(before);
     }},
    {"crafting-enhance-flying", Strengthen, 1.3f},
    {"crafting-enhance-excellent", Strengthen, 5.15f},
    {"crafting-enhance-done", Strengthen, 9},
    {"crafting-enhance-older", [] { ShowLamps(true); }, 3.2f},
    {"crafting-enhance-older-done", [] { ShowLamps(true); }, 8},
    {"crafting-enhance-older-failed", [] { ShowLamps(false); }, 8},
    {"crafting-cards-empty", [] { MixCards({}); }},
    {"crafting-cards",
     [] {
         MixCards({"CardMa000", "CardMa000", "CardMb000"});
     }},
    {"crafting-cards-older",
     [] {
         MixCards({"CardMa000", "CardMa000"});
         CardMix::ShowOlder(true);
     }},
    {"crafting-cards-picker",
     [] {
         MixCards({});
         Press(eCmd::ICP_ClickCardSlot, CpUI_InvenCardPopUp::m_This->m_CpUIList_Card->GetListIdx(0));
     }},
    {"crafting-stones-picker",
     [] {
         MixStones(0);
         Press(eCmd::IIP_ClickItemSlot, CpUI_InvenItemPopUp::m_This->m_CpUIList_Item->GetListIdx(1));
     }},
    {"crafting-stones", [] { MixStones(3); }},
    {"crafting-stones-empty", [] { MixStones(0); }},
};

}
