/*
 * Opens the windows around the player's account. Options, coupon and credits are reached through
 * the menu with Press, as the player does it; the login pages, the title and the story are shown
 * directly. The objects at the end put the entries, the screen they belong to and the ways back
 * into the shared lists from which the tour works.
 */
#include "account/Channel.h"
#include "account/CpUI_Openning.h"
#include "account/LoginSelect.h"
#include "account/TollavenQuit.h"
#include "account/UserConfirm.h"
#include "account/UserConfirm_Key.h"
#include "patch/CpUI_Patch.h"
#include "tour/Windows.h"
#include "ui/MsgBox.h"

// Before the login
static void OpenTitle() { UIMgr::Show(eUI::Patch, CpUI_Patch::eUIState::CNT); }
// The page is a template argument because TourWindow::open is a plain function pointer: each page
// gives a function of its own without parameters.
template <CpUI_UserConfirm::eUIState Page> static void OpenPage() { UIMgr::Show(eUI::TollavenLogin, Page); }
template <int Part> static void OpenStory() {
    OpenTitle();
    CpUI_Openning::Show(true, Part);
}

static void OpenTransferKey() {
    UserConfirm_Key::Show(true, UserConfirm_Key::eState::Button);
    Press(eCmd::UCK_Confirm);
    // Holds the picture back until there is a key to show; the entry's pause of one second might
    // end before that.
    Await([] { return !UserConfirm_Key::AuthKey().empty(); });
}

// Needs no pause between the two, as Press itself tries for some frames until the button is there.
static void OpenFromMenu(eCmd button, int nValue = 0) {
    Press(eCmd::TUI_OpenPopupMenu);
    Press(button, nValue);
}
static void OpenOptions(int nTab) {
    // Tab 0 leads to the languages, tab 1 to the forum and the credits.
    OpenFromMenu(eCmd::ShowOption, 1);
    Press(eCmd::OPT_ChangeTab, nTab);
}

static const Windows account{
    {"account-options", [] { OpenOptions(0); }},
    {"account-options-more", [] { OpenOptions(1); }},
    {"account-options-forum", [] { OpenOptions(1), Press(eCmd::OPT_MOVE_CAFE); }},
    {"account-options-languages", [] { OpenOptions(0), Press(eCmd::OPT_SHOW_LANGUAGE); }},
    {"account-coupon", [] { OpenFromMenu(eCmd::DC_OpenCoupon); }},
    {"account-coupon-refused",
     [] {
         OpenFromMenu(eCmd::DC_OpenCoupon);
         Press(eCmd::DC_ConfirmCoupon); // without a number
         // The refusal comes as a box. If none comes, this throws and the entry counts as not
         // opened.
         Await(MsgBox::bShow);
     }},
    {"account-credits",
     [] {
         OpenOptions(1);
         Press(eCmd::OPT_CREATOR);
     },
     12},
    {"account-transfer-key", OpenTransferKey},
    {"account-channels", [] { Channel::Show(true); }},
    {"account-login-chosen",
     [] {
         OpenTitle();
         LoginSelect::Show(true, LoginSelect::eUIState::LoginComplete);
     }},
    {"account-transfer-account", OpenPage<CpUI_UserConfirm::eUIState::Transfer>},
    {"account-login", OpenPage<CpUI_UserConfirm::eUIState::TollavenLogin>},
    {"account-login-refused",
     [] {
         OpenPage<CpUI_UserConfirm::eUIState::TollavenLogin>();
         Press(eCmd::DL_ProcTollavenLogin); // without a name
     }},
    {"account-new", OpenPage<CpUI_UserConfirm::eUIState::MakeAccount>},
    {"account-find-id", OpenPage<CpUI_UserConfirm::eUIState::SearchID>},
    {"account-find-password", OpenPage<CpUI_UserConfirm::eUIState::SearchPW>},
    {"account-quit", TollavenQuit::Btn_OpenTollavenQuit},
    {"account-story-1", OpenStory<1>, 5},
    {"account-story-2", OpenStory<2>, 5},
};
static const OnScreen beforeTheGame{eUI::LogIn, {"account-channels"}};
// These are beginnings: "account-login" also covers the entries for a chosen and a refused login,
// "account-find" those for id and password.
static const BackLeads toTheQuestion{
    {"account-find", "account-login", "account-new", "account-transfer-account"}, {TollavenQuit::IsShow}};
static const BackLeads nowhere{{"account-story"}, {CpUI_Openning::IsShow}};
