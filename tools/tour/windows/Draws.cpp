/*
 * Names the views of the store: draws, boxes to choose from, friends and presents. The draws and
 * the boxes put their table row into a static member and then show the window, which is not told
 * otherwise what to offer. Giving to a friend goes through the store's own commands instead.
 */
#include "player/User.h"
#include "store/CpUI_SelectGacha.h"
#include "store/CpUI_Store.h"
#include "store/CpUI_Store_FriendList.h"
#include "store/CpUI_Store_Gacha.h"
#include "store/CpUI_Store_Gift.h"
#include "store/Store.h"
#include "tour/Windows.h"
#include "ui/commands/Commands.h"

namespace {

void ShowDraws(int nFamily) {
    Store::m_StoreData = StoreTbl::GetData(nFamily);
    CpUI_Store_Gacha::Show(true);
}

void ChooseFrom(std::string_view strBox) {
    CpUI_SelectGacha::m_CItemData = ItemTbl::GetData(strBox);
    CpUI_SelectGacha::Show(true);
}

// From the shelf to the question.
void GiveToFriend() {
    Cmd_OpenStore(static_cast<int>(eStore::Potion));
    // Each step reads its index from the window the step before has opened: the ware from the
    // store's list, then the friend from the friends' list. They cannot change places.
    Store::ShowFriendList(true, CpUI_Store::m_This->m_CpUIList->GetListIdx(0));
    Cmd_SelectFriendFromFriendList(CpUI_Store_FriendList::m_This->m_CpUIList->GetListIdx(0));
}

using enum CpUI_Store_Gift::eStoreUIState;
void ShowPresent(CpUI_Store_Gift::eStoreUIState state) {
    CpUI_Store_Gift::Show(true, state);
    // Comes after Show, as it needs the window that m_This points to.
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
         // The account's list is empty only while the window opens, and gets its friends back
         // right after.
         auto friends = std::exchange(User::FriendList, {});
         CpUI_Store_FriendList::Show(true);
         User::FriendList = friends;
     }},
    {"store-give", GiveToFriend},
    {"store-points",
     [] {
         // Set before the store opens, so that the store and the gift command both find 950
         // points.
         User::data.nMileage = 950;
         Cmd_OpenStore(static_cast<int>(eStore::GItem));
         Cmd_ML_GetGift();
     }},
    {"store-present", [] { ShowPresent(Choice_UI); }},
    {"store-present-sure", [] { ShowPresent(Confirm_UI); }},
};
