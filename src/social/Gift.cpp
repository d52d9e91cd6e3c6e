#include "social/Gift.h"

#include "data/KW.h"
#include "net/Net.h"
#include "net/protocol/NetResult.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"
#include "social/CpUI_GiftNoteBox.h"
#include "ui/CenterBox.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

void Gift::SendGiftReq(std::string_view strFriend, Row<CStoreData> goods) {
    if (!goods || goods->emoney == eMoneyType::Cash) return;
    SEND_GIFT_REQ_C_TO_S req;
    req.szFriendName = strFriend;
    req.wStoreIdx = goods->nIdx;
    req.nCount = static_cast<int>(goods->fValue);
    Net::SendOnce(req);
}

void Cmd_GI_SendGift(int, int nGoods, const std::string& strFriend) {
    Gift::SendGiftReq(strFriend, StoreTbl::GetData(nGoods));
}

// To the sender it says that his gift is on its way, to others that they have got some.
void Gift::RecvSendGiftRes(const SEND_GIFT_RES_S_TO_C& recv) {
    constexpr int Sent = -1;
    if (recv.nResult != NET_RESULT::RES_SUCCESS) return;
    m_tPlayTime = User::RunningTime();
    for (const GIFT_DATA& gift : Valid(recv.data, recv.nCount)) {
        if (gift.nSerial == Sent && gift.nCount == Sent && gift.szSender == User::data.chName)
            return MsgBox::Notice(Format(KW::Get("STR_MESSAGE_1"), std::string(gift.szName)));
        User::GiftList.push_back(Shared<CGift>::Make(gift));
    }
    User::SortingGift();
    if (CpUI_GiftNoteBox::IsShow()) CpUI_GiftNoteBox::m_This->UpdateUI();
    if (SceneMgr::CurScene() == eScene::Lobby) CenterBox::Open(KW::Get("STR_MESSAGE_27_3"));
}

void Gift::AddGiftRes(const ADD_GIFT_RES_S_TO_C& recv) {
    if (recv.nResult == NET_RESULT::RES_SUCCESS) User::GiftList.push_back(Shared<CGift>::Make(recv.GiftData));
}
