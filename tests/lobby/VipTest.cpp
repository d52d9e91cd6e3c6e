/*
 * Checks the VIP window: browsing the grades, the short texts, the summed benefits and the
 * claiming of a gift. Open writes grade and points into User::data before showing the window, and
 * the cases then read the window's static instance. Claiming needs a server to talk to, so that
 * case runs on another fixture.
 */
#include "data/tables/VipTbl.h"
#include "lobby/CpUI_VipBuffMsg.h"
#include "lobby/CpUI_VipInfo.h"
#include "lobby/VipInfo.h"
#include "player/User.h"
#include "support/AnsweredTest.h"

namespace {

class VipTest : public SampleTest {
protected:
    static CpUI_VipInfo& Open(int nGrade, float fExp) {
        User::data.nVipGrade = nGrade;
        User::data.fVipExp = fExp;
        UIMgr::Show(eUI::VipInfo);
        return *CpUI_VipInfo::m_This;
    }
    // What can be done with the gift below.
    static std::string Gift() {
        const CpUI_VipInfo& window = *CpUI_VipInfo::m_This;
        return window.m_goReward->IsActive() ? "taken" : window.m_usBtn->PictureName();
    }
};

}

TEST_F(VipTest, GradesAreBrowsedInARingFromTheOwnOne) {
    // The ring runs from 2 to 13: stored grade 1 opens on 2, a step back (0) wraps to 13 and a
    // step on (1) returns to 2.
    EXPECT_EQ(Open(1, 0).m_nCurGrade, 2);
    EXPECT_EQ(Gift(), "ButtonGray");
    VipInfo::InfoNext(0);
    EXPECT_EQ(CpUI_VipInfo::m_This->m_nCurGrade, 13);
    VipInfo::InfoNext(1);
    EXPECT_EQ(CpUI_VipInfo::m_This->m_nCurGrade, 2);

    // Bit 4 marks the gift of grade 4 as taken. Grade 3 has no bit set and has been reached, so
    // its button is not gray.
    User::data.dVipGift = 1 << 4;
    Open(4, 122);
    EXPECT_EQ(Gift(), "taken");
    VipInfo::InfoNext(0);
    EXPECT_EQ(Gift(), "Button");
}

TEST_F(VipTest, NumbersAreShort) {
    // The goal is 300 points: 300 - 165.5 = 134.5, and 300 - 290 is written as 10, without
    // decimals. Stored grade 4 has "VIP 4" as its next one.
    EXPECT_EQ(Open(4, 165.5f).m_ulNext2->Text(), "134.5 more points to VIP 4");
    EXPECT_EQ(Open(4, 290).m_ulNext2->Text(), "10 more points to VIP 4");
    EXPECT_FALSE(Open(13, 99'999).m_goNext->IsActive());
    EXPECT_EQ(CpUI_VipInfo::m_This->m_aReward[2]->m_ulCnt->Text(), "X3K");
}

TEST_F(VipTest, BenefitsOfAllGradesAddUp) {
    Open(13, 99'999);
    CpUI_VipBuffMsg::Show(true);
    List<std::string> lines;
    for (const auto& slot : CpUI_VipBuffMsg::m_This->m_aBuffSlot)
        if (slot->Owner().IsActive())
            lines.push_back(slot->m_ulTitle->Text() + " " + slot->m_ulValue->Text());
    EXPECT_EQ(lines, (List<std::string>{"Experience +5%", "Gold found +5%", "Health +6%", "Attack +6%",
                                        "Magic +6%"}));
    UIMgr::Show(eUI::Lobby);
    // Leaving for the lobby must also clear the static pointer to the message.
    EXPECT_FALSE(CpUI_VipBuffMsg::m_This);
}

using VipGiftTest = AnsweredTest;
TEST_F(VipGiftTest, GiftOfTheShownGradeComesWithoutWords) {
    User::data.nVipGrade = 4;
    UIMgr::Show(eUI::VipInfo);
    VipInfo::SendReward();
    // The request carries the stored grade.
    EXPECT_EQ(server.Expect<VIP_REWARD_REQ_C_TO_S>().nIdx, 4);
    ComeAwaited(VIP_REWARD_RES_S_TO_C());
    EXPECT_EQ(Told(), "");
}
