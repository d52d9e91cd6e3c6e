/*
 * Opens the small windows by the commands behind their buttons and the Back key, and checks what
 * closes, what is remembered and what is asked. The news form a chain in which closing one banner
 * brings the next, until m_This is empty. Back takes away the window that lies on top, then the
 * options, and only then asks about leaving.
 */
#include "account/Option.h"
#include "account/TollavenBannerManager.h"
#include "account/TollavenQuit.h"
#include "data/ControlTbl.h"
#include "data/KW.h"
#include "net/protocol/Bonus.h"
#include "platform/app/App.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "support/Packets.h"
#include "support/WindowTest.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

// The publisher's news, the credits, coupons and the question before leaving.
class SmallWindowsTest : public WindowTest {
protected:
    // A fixed clock makes the days countable: four full days after the start of 1970 it is the
    // 5th, the number that a later test writes into BANNER_DAY_OFF settings.
    SmallWindowsTest() { User::SetServerTime(Day5); }

    static constexpr std::int64_t Day = 24 * 60 * 60, Day5 = 4 * Day;

    // The number of the one that is seen; -1 for none.
    static int Banner() {
        if (!TollavenBannerManager::m_This) return -1;
        const List<Ref<Picture>>& banners = TollavenBannerManager::m_This->m_utBanner;
        auto shown = std::ranges::find_if(banners, [](auto& one) { return one->Owner().IsActiveSelf(); });
        return shown == banners.end() ? -1 : static_cast<int>(shown - banners.begin());
    }
};

}

TEST_F(SmallWindowsTest, NewsCanBeSwitchedOffForADay) {
    ControlTbl::nBannerCnt = 2;
    TollavenBannerManager::Show(true);
    EXPECT_EQ(Banner(), 0);
    // Switches banner 0 off for today and goes on to banner 1. That one is closed in the plain
    // way, so it isn't remembered as switched off.
    Cmd_DB_CloseDay();
    EXPECT_EQ(Banner(), 1);
    Cmd_DB_CloseBanner();
    EXPECT_FALSE(TollavenBannerManager::m_This);

    // What is remembered is the day of the month. On the 5th banner 0 is left out, on the 6th it
    // is back, and 31 days later it is the 5th of February, so it is left out again.
    const std::pair<std::int64_t, int> cases[] = {{0, 1}, {Day, 0}, {31 * Day, 1}};
    for (auto [tLater, nBanner] : cases) {
        User::SetServerTime(Day5 + tLater);
        TollavenBannerManager::Show(true);
        EXPECT_EQ(Banner(), nBanner) << tLater;
        TollavenBannerManager::Show(false);
    }
}

TEST_F(SmallWindowsTest, NewsEndBeforeWhatIsSwitchedOffOrHasNoPlace) {
    // A banner that is off is passed over at the beginning but ends the chain later on. Of three
    // banners, with 1 off only banner 0 is seen, while with 0 off banners 1 and 2 are. A count of
    // 9 still gives 5, as there are no more places.
    struct {
        int nCount, nOff;
        int nSeen;
    } cases[] = {{0, -1, 0}, {3, 1, 1}, {3, 0, 2}, {9, -1, 5}};
    for (auto [nCount, nOff, nSeen] : cases) {
        ControlTbl::nBannerCnt = nCount;
        if (nOff >= 0) Settings::Set(fmt::format("BANNER_DAY_OFF_{}", nOff), 5);
        TollavenBannerManager::Show(true);
        int nBanners = 0;
        // Closing the last banner empties m_This, so the number of closings is the number of
        // banners seen.
        for (; TollavenBannerManager::m_This; Cmd_DB_CloseBanner()) ++nBanners;
        EXPECT_EQ(nBanners, nSeen) << nCount;
        // Settings last beyond a round. Banner 1, switched off in the second case, would otherwise
        // end the third case before anything is seen.
        for (int i = 0; i < 3; ++i) Settings::Delete(fmt::format("BANNER_DAY_OFF_{}", i));
    }
}

TEST_F(SmallWindowsTest, ServersVerdictOnACouponStandsOverItsWindow) {
    Cmd_DC_OpenCoupon();
    // Results 0 and 1800 to 1802 have texts of their own, and another number such as 7 gets the
    // general refusal.
    const std::pair<int, std::string_view> cases[] = {{0, "STR_COUPON_DES_02"},
                                                      {1800, "STR_COUPON_DES_03"},
                                                      {1801, "STR_COUPON_DES_04"},
                                                      {1802, "STR_COUPON_DES_05"},
                                                      {7, "STR_REFUSED"}};
    for (auto [nResult, strKey] : cases) {
        COUPON_RES_S_TO_C res;
        res.nResult = nResult;
        Come(res);
        // Stops the test if no box is open, because the next check reads through MsgBox::m_This.
        ASSERT_TRUE(MsgBox::bShow()) << nResult;
        EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get(strKey));
        MsgBox::Close(true);
        EXPECT_TRUE(UIMgr::UINormal()->Find("pf_Coupon(Clone)"));
    }
}

TEST_F(SmallWindowsTest, BackClosesTheOptionsBeforeItAsksAboutLeaving) {
    UIMgr::Show(eUI::Lobby);
    Option::Show(true);
    Cmd_Return();
    EXPECT_FALSE(Option::IsShow());
    EXPECT_FALSE(UIMgr::UINormal()->Find("pf_TollavenQuit(Clone)"));
    // The first Back only closed the options, and this one opens the question. Answering no leaves
    // the program running, so the question has to be opened again for the yes.
    Cmd_Return();
    Press(eCmd::DQ_CloseQuit);
    EXPECT_FALSE(App::HasQuit());
    Cmd_Return();
    Press(eCmd::DQ_ProcQuit);
    EXPECT_TRUE(App::HasQuit());
}

TEST_F(SmallWindowsTest, BackClosesWhatLiesOverTheOptionsFirst) {
    const std::pair<void (*)(), std::string_view> cases[] = {
        {Cmd_DC_OpenCoupon, "pf_Coupon(Clone)"},
        {Cmd_LI_OpenChannel, "Channel(Clone)"},
        {Cmd_TUI_UserConfirm_Key, "UserConfirm_Key(Clone)"},
        {TollavenQuit::Btn_OpenTollavenQuit, "pf_TollavenQuit(Clone)"},
    };
    UIMgr::Show(eUI::Lobby);
    Option::Show(true);
    for (auto [open, strName] : cases) {
        open();
        // The windows hang under two different roots, so both are searched.
        auto window = [=] { return UIMgr::UINormal()->Find(strName) || UIMgr::UIClipping()->Find(strName); };
        EXPECT_TRUE(window()) << strName;
        Cmd_Return();
        EXPECT_FALSE(window()) << strName;
        EXPECT_TRUE(Option::IsShow()) << strName;
    }
}

TEST_F(SmallWindowsTest, CreditsGoByUntilTheyAreTouchedOrOver) {
    auto credits = [] { return UIMgr::UIClipping()->Find("Creator(Clone)"); };
    Cmd_OPT_CREATOR();
    AdvanceFor(30);
    ASSERT_TRUE(credits());
    // After 30 seconds the credits are still running, and a touch, with a frame between down and
    // up, ends them within 0.2 seconds. Left alone, they are gone after 35.
    Input::FingerDown(1, {100, 100});
    Advance();
    Input::FingerUp(1);
    AdvanceFor(0.2f);
    EXPECT_FALSE(credits());
    Cmd_OPT_CREATOR();
    AdvanceFor(35);
    EXPECT_FALSE(credits());
}
