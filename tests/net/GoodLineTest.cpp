/*
 * Sells, takes gifts, teaches and feeds at the pace of quick fingers, and checks that the waiting
 * indicator isn't seen on a line that answers soon. TouchButton finds the button of a command and
 * hands it to Touch, which taps it and calls AnswerSoon. That takes the requests, makes the
 * replies with Answers::To and handles them, so the effect of a tap is there before the next
 * check.
 */
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/CpUI_UnitUpgrade.h"
#include "heroes/UnitProfile.h"
#include "heroes/UnitUpgrade.h"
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
        AnswerSoon();
        AdvanceFor(0.3f);
    }
    void AnswerSoon() {
        for (float fTime = 0; fTime < 0.05f; fTime += FrameLength) {
            Advance();
            // The indicator may be up to hold back touches, but its picture must not show in any
            // of these frames.
            EXPECT_FALSE(CpUI_Connecting::IsShow() && CpUI_Connecting::m_This->m_goConnect->IsActive());
        }
        for (const PACKET& request : server.TakeRest())
            for (const PACKET& reply : Answers::To(request)) Net::Handle(LINE::GAME, reply);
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
        // Noted before the sale, because the places can shift afterwards while the serial stays
        // with its item.
        std::int64_t nSerial = kind.At(nPlace).Serial();
        TouchButton(eCmd::ClickItemSlot, CpUI_InvenItem::m_This->m_CpUIList_Item->GetListIdx(nPlace));
        TouchButton(eCmd::TI_SellItem_Direct);
        Touch(MsgBox::Getbutton(MsgBox::eButton::Left));
        EXPECT_FALSE(User::GetItem(nSerial));
    }
}

TEST_F(GoodLineTest, SoDoesTakingGifts) {
    // Gifts that offer a choice are left out, so that the plain taps below are enough.
    std::erase_if(User::GiftList, IsChoice);
    UIMgr::Show(eUI::GiftNote);
    AdvanceFor(0.5f);
    for (int i = 0; i < 4; ++i) {
        std::size_t nGifts = User::GiftList.size();
        // Place 0 each time, as the list gets one shorter with each gift.
        TouchButton(eCmd::GI_ReceiveGift, CpUI_GiftNoteBox::m_This->m_ulGiftList->GetListIdx(0));
        EXPECT_EQ(User::GiftList.size(), nGifts - 1);
        if (MsgBox::bShow()) Touch(MsgBox::Getbutton(MsgBox::eButton::Middle));
    }
}

TEST_F(GoodLineTest, HeldFingerTeachesEachHalfSecond) {
    Shared<CUnitInfo> hero = UnitProfile::m_UnitInfo = User::GetUnitAt(0);
    CpUI_UnitProfile::m_eUIState = CpUI_UnitProfile::eUIState::Skill;
    UIMgr::Show(eUI::UnitProfile);
    AdvanceFor(0.5f);
    int nLevel = hero->data.aSkillLevel[0];
    Input::FingerDown(0, PlaceOf(&CpUI_UnitProfile::m_This->m_cpSkill[0]->m_usSkillBtn->Owner()));
    // Lessons fall due at 0.5, 1, 1.5 and 2 seconds. A fifth would need 2.5, so 2.3 gives four
    // with time to spare on both sides.
    for (float fEnd = Clock::RealTime() + 2.3f; Clock::RealTime() < fEnd;) AnswerSoon();
    Input::FingerUp(0);
    EXPECT_EQ(hero->data.aSkillLevel[0], nLevel + 4);
}

TEST_F(GoodLineTest, WhoeverWasFedCanBeFedAgainAsSoonAsHeHasLearned) {
    auto hero =
        std::ranges::find_if(User::m_aUnit, [](auto& unit) { return unit->tbl->Code == "Ilmarin01"; });
    Growth::Choose((*hero)->data.Serial);
    UIMgr::Show(eUI::UnitUpgrade);
    AdvanceFor(0.5f);
    for (std::string_view strFood : {"TSlime000", "FSlime000"}) {
        const List<Shared<CUnitInfo>>& list = UnitUpgrade::m_InvenUnit;
        // Looked up anew in each round, for the list changes once the first food is eaten.
        auto food = std::ranges::find_if(list, [&](auto& unit) { return unit->tbl->Code == strFood; });
        int nExp = UnitUpgrade::Target()->data.nExp, nPlace = static_cast<int>(food - list.begin());
        TouchButton(eCmd::UU_SelectUnit, CpUI_UnitUpgrade::m_This->m_CpUIList_Unit->GetListIdx(nPlace));
        TouchButton(eCmd::UpgradeUnit);
        EXPECT_GT(UnitUpgrade::Target()->data.nExp, nExp);
        AdvanceFor(6);
        if (CpUI_UnitUpgrade::IsResult()) TouchButton(eCmd::UU_CloseResult);
    }
}
