#include "inventory/CpUI_InvenItem.h"
#include "inventory/Kinds.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "social/CpUI_GiftNoteBox.h"
#include "social/Gift.h"
#include "support/AnsweredTest.h"

namespace {

// The server answers after 50 ms, and the player is as quick as buttons are.
class GoodLineTest : public AnsweredTest {
protected:
    void Touch(const Ref<Object>& button) {
        ASSERT_TRUE(button);
        Tap(button);
        for (float fTime = 0; fTime < 0.05f; fTime += FrameLength) {
            Advance();
            EXPECT_FALSE(CpUI_Connecting::IsShow() && CpUI_Connecting::m_This->m_goConnect->IsActive());
        }
        for (const PACKET& request : server.TakeRest())
            for (const PACKET& reply : Answers::To(request)) Net::Handle(LINE::GAME, reply);
        AdvanceFor(0.3f);
    }
    void TouchButton(eCmd command, int nValue = 0) {
        Ref<CpCmd> button = Windows::Find(command, nValue);
        ASSERT_TRUE(button) << NameOf(command);
        Touch(&button->Owner());
    }
    static bool IsChoice(const Shared<CGift>& gift) {
        ShownReward reward = Gift::RewardOf(*gift);
        return reward.item && reward.item->m_Tbl->itemType == eItemType::QuadRuple;
    }
};

}

TEST_F(GoodLineTest, SellingOneAfterTheOtherNeverStops) {
    UIMgr::Show(eUI::Inven_Item);
    AdvanceFor(0.5f);
    for (int i = 0; i < 5; ++i) {
        const Kind& kind = KindOf(eShowType::ITEM);
        int nPlace = 0;
        while (!IsEquipment(*kind.At(nPlace).Tbl())) ++nPlace;
        std::int64_t nSerial = kind.At(nPlace).Serial();
        TouchButton(eCmd::ClickItemSlot, CpUI_InvenItem::m_This->m_CpUIList_Item->GetListIdx(nPlace));
        TouchButton(eCmd::TI_SellItem_Direct);
        Touch(MsgBox::Getbutton(MsgBox::eButton::Left));
        EXPECT_FALSE(User::GetItem(nSerial));
    }
}

TEST_F(GoodLineTest, SoDoesTakingGifts) {
    std::erase_if(User::GiftList, IsChoice);
    UIMgr::Show(eUI::GiftNote);
    AdvanceFor(0.5f);
    for (int i = 0; i < 4; ++i) {
        std::size_t nGifts = User::GiftList.size();
        TouchButton(eCmd::GI_ReceiveGift, CpUI_GiftNoteBox::m_This->m_ulGiftList->GetListIdx(0));
        EXPECT_EQ(User::GiftList.size(), nGifts - 1);
        if (MsgBox::bShow()) Touch(MsgBox::Getbutton(MsgBox::eButton::Middle));
    }
}
