/*
 * Tests two windows in which the player chooses: the box that gives one of several things, and the
 * list of friends with the time of their last login. Both are filled from static data when they
 * are shown, so that data has to be set before Show. The box is then judged by the marks on its
 * slots and by the request that its button sends, the friend list by the text in its rows.
 */
#include "core/Language.h"
#include "net/protocol/Gift.h"
#include "net/protocol/Item.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "store/CpUI_SelectGacha.h"
#include "store/CpUI_Store_FriendList.h"
#include "support/AnsweredTest.h"

// What the player picks himself: one of several things, and the friend who gets a present.

namespace {

class ChoicesTest : public AnsweredTest {
protected:
    // The expected texts below, such as "3 d ago", are the English ones.
    ChoicesTest() { CurLanguage = eLanguage::EN; }

    static CpUI_SelectGacha& OpenBox(std::string_view strCode) {
        // Serial and item are read from these statics, so they are set before the window opens.
        // The 77 comes back in the request for a gift.
        CpUI_SelectGacha::Serial = 77;
        CpUI_SelectGacha::m_CItemData = ItemTbl::GetData(strCode);
        CpUI_SelectGacha::Show(true);
        return *CpUI_SelectGacha::m_This;
    }
    static List<std::string> Marked() {
        List<std::string> marked;
        for (auto& slot : CpUI_SelectGacha::m_This->Owner().GetAllBelow<CpUI_SelectGacha_Slot>())
            if (slot->m_usSelect->Owner().IsActive()) marked.push_back(slot->m_ulNmae->Text());
        return marked;
    }
};

}

TEST_F(ChoicesTest, WhatIsMarkedIsWhatIsAskedFor) {
    OpenBox("Jewel0001");
    // One thing is marked from the start, so the button works without a choice and asks for number
    // 0.
    ASSERT_EQ(Marked().size(), 1u);
    Press(eCmd::SelectGachaRequest);
    EXPECT_EQ(server.Expect<ITEM_USE_SELECTMBOX_REQ_C_TO_S>().nNum, 0);
    Come(ITEM_USE_RANDOMBOX_RES_S_TO_C{{.nResult = I32(NET_RESULT::RES_FAILED)}});
    MsgBox::Close(true);
    CpUI_SelectGacha::Show(false);

    // A gift box uses the same window but sends RECEIVE_GIFT_REQ_C_TO_S, with the chosen number
    // and the serial, where the jewel sent ITEM_USE_SELECTMBOX_REQ_C_TO_S.
    CpUI_SelectGacha& box = OpenBox("GiftBox00");
    box.SelectGachaSlot(box.m_CpUIList->GetListIdx(2));
    std::string strChosen = Marked()[0];
    // A second press on the marked slot must not unmark it, and a place outside the list must
    // leave the mark where it is.
    box.SelectGachaSlot(box.m_CpUIList->GetListIdx(2)); // again
    box.SelectGachaSlot(box.m_CpUIList->GetListIdx(9)); // nothing there
    EXPECT_EQ(Marked(), List<std::string>{strChosen});
    Press(eCmd::SelectGachaRequest);
    auto req = server.Expect<RECEIVE_GIFT_REQ_C_TO_S>();
    EXPECT_EQ(std::pair(int(req.nNum), std::int64_t(req.Serial)), std::pair(2, std::int64_t(77)));
}

TEST_F(ChoicesTest, FriendListSaysWhoWasHereLately) {
    constexpr std::int64_t Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;
    // Only the largest unit is told: 3 days and 1 hour become "3 d ago". Less than a minute is not
    // shown as 0, so 40 seconds become "1 min ago".
    constexpr std::pair<std::int64_t, std::string_view> cases[] = {{45 * Day, "[ff0000]Long ago"},
                                                                   {3 * Day + Hour, "[ffffff]3 d ago"},
                                                                   {5 * Hour, "[74eb00]5 h ago"},
                                                                   {7 * Minute, "[74eb00]7 min ago"},
                                                                   {40, "[74eb00]1 min ago"}};
    // The loop below writes to the first five friends, so the test stops here if there are fewer.
    ASSERT_GE(User::FriendList.size(), std::size(cases));
    for (int i = 0; i < std::ssize(cases); ++i)
        User::FriendList[i]->data.tLastLogin = Clock::UtcSeconds() - cases[i].first;
    CpUI_Store_FriendList::Show(true);
    CpUI_Store_FriendList& list = *CpUI_Store_FriendList::m_This;
    auto rows = list.Owner().GetAllBelow<CpUI_Store_FriendList_Slot>();
    for (int i = 0; i < std::ssize(cases); ++i)
        EXPECT_EQ(rows[list.m_CpUIList->GetListIdx(i)]->m_ulLastLogin->Text(), cases[i].second);
}
