#include "crafting/CardMix.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "crafting/ItemMake.h"
#include "crafting/ItemUpgrade.h"
#include "crafting/SoulStoneMix.h"
#include "data/tables/EquipUpgradeTbl.h"
#include "player/Possessions.h"
#include "tooltips/TooltipItem.h"
#include "tour/Windows.h"

namespace {

Shared<CItem> Owned(std::string_view strCode) {
    for (const List<Shared<CItem>>* place : {&User::Item, &User::SoulStone})
        for (const Shared<CItem>& item : *place)
            if (item->IsValid() && item->m_Tbl->code == strCode) return item;
    return nullptr;
}

void ShowMaking(std::string_view strDesign) {
    TooltipItem::Show(Owned(strDesign), TooltipItem::eUIState::Default, eTTSide::Right);
    TooltipItem::aItem[int(eTTSide::Right)]->Copy(Owned(strDesign));
    CpUI_ItemMake_Popup::Show(true);
}

void Enhance(int nStones) {
    ItemUpgrade::Begin(Owned("WeapA0002"));
    for (int i = 0; i < nStones; ++i) ItemUpgrade::ProcSelectItemInInvenItemPopUp(Owned("UpStone01"));
}

void MixCards(std::initializer_list<std::string_view> codes) {
    CardMix::Show(true);
    for (std::string_view strCode : codes)
        for (const Shared<CCard>& card : User::Card)
            if (card->IsValid() && card->m_Tbl->code == strCode &&
                !CardMix::IsInSelectedCards(card->m_Data.Serial)) {
                CardMix::ProcSelectCardInInvenCardPopUp(card);
                break;
            }
}

void MixStones(int nCount) {
    SoulStoneMix::Show(true);
    for (const Shared<CItem>& stone : User::SoulStone)
        if (nCount > 0 && stone->IsValid() && stone->m_Tbl->code == "SoulF0000") {
            SoulStoneMix::ProcSelectSoulStoneInInvenItemPopUp(stone);
            --nCount;
        }
}

void MakeOlder(ItemMake::eUISubState state) {
    ItemMake::m_BaseItemTbl = ItemTbl::GetData("Design001");
    ItemMake::Show(true, state);
}

const Windows crafting{
    {"crafting-make", [] { ShowMaking("Design001"); }},
    {"crafting-make-hero", [] { ShowMaking("Design006"); }},
    {"crafting-make-where",
     [] {
         ShowMaking("Design001");
         CpUI_ItemMake_Popup::UpdateList(1);
     }},
    {"crafting-make-material",
     [] {
         ShowMaking("Design001");
         CpUI_ItemMake_Popup::UpdateList(0);
     }},
    {"crafting-make-older", [] { MakeOlder(ItemMake::eUISubState::BaseItem); }},
    {"crafting-make-older-done", [] { MakeOlder(ItemMake::eUISubState::Result); }, 2},
    {"crafting-enhance-empty", [] { ItemUpgrade::Begin(nullptr); }},
    {"crafting-enhance", [] { Enhance(0); }},
    {"crafting-enhance-stones", [] { Enhance(3); }},
    {"crafting-enhance-flying",
     [] {
         Enhance(3);
         Press(eCmd::IU_SendUpgradeItem);
     },
     1.6f},
    {"crafting-enhance-done",
     [] {
         Enhance(5);
         Press(eCmd::IU_SendUpgradeItem);
     },
     9},
    {"crafting-cards-empty", [] { CardMix::Show(true); }},
    {"crafting-cards",
     [] {
         MixCards({"CardMa000", "CardMa000", "CardMb000"});
     }},
    {"crafting-cards-older",
     [] {
         MixCards({"CardMa000", "CardMa000"});
         CardMix::ShowOlder(true);
     }},
    {"crafting-stones", [] { MixStones(3); }},
    {"crafting-stones-empty", [] { MixStones(0); }},
};

const OnScreen inventory{eUI::Inven_Item, {"crafting"}};

}
