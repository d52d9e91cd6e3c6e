#include "player/User.h"
#include "store/CpUI_SelectGacha.h"
#include "store/CpUI_Store_FriendList.h"
#include "store/CpUI_Store_Gacha.h"
#include "store/CpUI_Store_Gift.h"
#include "store/Store.h"
#include "tour/Windows.h"

namespace {

void ShowDraws(int nFamily) {
    Store::m_StoreData = StoreTbl::GetData(nFamily);
    CpUI_Store_Gacha::Show(true);
}

void ChooseFrom(std::string_view strBox) {
    CpUI_SelectGacha::m_CItemData = ItemTbl::GetData(strBox);
    CpUI_SelectGacha::Show(true);
}

using enum CpUI_Store_Gift::eStoreUIState;
void ShowPresent(CpUI_Store_Gift::eStoreUIState state) {
    CpUI_Store_Gift::Show(true, state);
    CpUI_Store_Gift::m_This->SetGiftInfo("Anselm", StoreTbl::GetData("Potion005"));
}

}

static const Windows draws{
    {"store-draw-heroes", [] { ShowDraws(1); }},
    {"store-draw-pets", [] { ShowDraws(10); }},
    {"store-choose-essence", [] { ChooseFrom("Jewel0000"); }},
    {"store-choose-armour", [] { ChooseFrom("Jewel0001"); }},
    {"store-choose-gift", [] { ChooseFrom("GiftBox00"); }},
    {"store-friends", [] { CpUI_Store_FriendList::Show(true); }},
    {"store-friends-none",
     [] {
         User::FriendList.clear();
         CpUI_Store_FriendList::Show(true);
     }},
    {"store-present", [] { ShowPresent(Choice_UI); }},
    {"store-present-sure", [] { ShowPresent(Confirm_UI); }},
};
