/*
 * Leads a gift from the store's list to the last question. ShowFriendList keeps the article,
 * choosing a friend keeps his name, and Cmd_OpenGiftBox needs both before it asks.
 */
#include "data/KW.h"
#include "player/Forgets.h"
#include "player/User.h"
#include "store/CpUI_Store.h"
#include "store/CpUI_Store_FriendList.h"
#include "store/Goods.h"
#include "store/Store.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// An article for a friend: which one, to whom, and whether the player is sure.

namespace {

Row<CStoreData> goods;
std::string strReceiver; // his name, for the list may change while the player thinks
// Clearing the name is enough: without it Cmd_OpenGiftBox does nothing until a friend is chosen
// again.
const Forgets forgets{[] { strReceiver.clear(); }};

}

void Store::ShowFriendList(bool bShow, int nUIIdx) {
    if (!bShow) return CpUI_Store_FriendList::Show(false);
    Row<CStoreData> chosen = IsShow() ? CpUI_Store::m_This->GoodsAt(nUIIdx) : nullptr;
    // Money is checked before the list opens, so that nobody picks a friend for something he can't
    // pay.
    if (!chosen || !CheckMoney(chosen)) return;
    goods = chosen;
    CpUI_Store_FriendList::Show(true);
}

void Cmd_OpenStoreFriendList(int nValue, int nIdx) { Store::ShowFriendList(nValue != 0, nIdx); }

void Cmd_SelectFriendFromFriendList(int nIdx) {
    if (!CpUI_Store_FriendList::m_This) return;
    const Shared<CFriend>* chosen =
        EntryOf(CpUI_Store_FriendList::m_This->m_CpUIList, nIdx, User::FriendList);
    if (!chosen) return;
    strReceiver = (*chosen)->data.szFriendName;
    CpUI_Store_FriendList::Show(false);
    Cmd_OpenGiftBox();
}

void Cmd_OpenGiftBox() {
    if (!goods || strReceiver.empty()) return;
    Goods::ShowBox(eMsgBoxType::ConfirmItem_TwoBtn,
                   Format(KW::Get("STR_MESSAGE_27_33"), strReceiver, Goods::PriceText(goods, goods->fCost)),
                   goods, eCmd::GI_SendGift);
    // The left button carries the name along with its command, and needs the box that was opened
    // just above.
    MsgBox::Btn()[MsgBox::eButton::Left].cmdStrValue = strReceiver;
}
