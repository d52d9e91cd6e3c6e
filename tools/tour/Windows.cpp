#include "tour/Windows.h"

#include "account/Channel.h"
#include "account/CpUI_Openning.h"
#include "account/CpUI_Option.h"
#include "account/LoginSelect.h"
#include "account/TollavenQuit.h"
#include "account/UserConfirm.h"
#include "account/UserConfirm_Key.h"
#include "game/Cheat.h"
#include "help/CpUI_HelpMsgBox.h"
#include "scenes/CpUI_Loading.h"
#include "tour/Playing.h"
#include "ui/CenterBox.h"
#include "ui/CenterMsg.h"
#include "ui/Connecting.h"
#include "ui/CpUI_Notice.h"
#include "ui/CpUI_SelectBox.h"
#include "ui/MsgBox.h"
#include "ui/commands/CpCmd.h"

static void Press(eCmd button, int nValue = 0) { CpCmd::ProcessCmd(button, std::array{nValue}); }

template <CpUI_UserConfirm::eUIState Page> static void OpenPage() { UserConfirm::Show(true, Page); }

static void OpenTransferKey() {
    UserConfirm_Key::Show(true, UserConfirm_Key::eState::Button);
    Press(eCmd::UCK_Confirm);
    Playing::AdvanceUntil([] { return !UserConfirm_Key::AuthKey().empty(); });
}

static constexpr TourWindow windows[] = {
    // Account
    {"options", [] { Press(eCmd::ShowOption, 1); }},
    {"options-more", [] { Press(eCmd::ShowOption, 1), Press(eCmd::OPT_ChangeTab, 1); }},
    {"options-languages", [] { Press(eCmd::ShowOption, 1), Press(eCmd::OPT_SHOW_LANGUAGE); }},
    {"coupon", [] { Press(eCmd::DC_OpenCoupon); }},
    {"credits", [] { Press(eCmd::OPT_CREATOR); }, 12},
    {"transfer-key", OpenTransferKey},
    {"channels", [] { Channel::Show(true); }},
    {"login-chosen", [] { LoginSelect::Show(true, LoginSelect::eUIState::LoginComplete); }},
    {"account-transfer", OpenPage<CpUI_UserConfirm::eUIState::Transfer>},
    {"account-login", OpenPage<CpUI_UserConfirm::eUIState::TollavenLogin>},
    {"account-new", OpenPage<CpUI_UserConfirm::eUIState::MakeAccount>},
    {"account-find-id", OpenPage<CpUI_UserConfirm::eUIState::SearchID>},
    {"account-find-password", OpenPage<CpUI_UserConfirm::eUIState::SearchPW>},
    {"quit", TollavenQuit::Btn_OpenTollavenQuit},
    {"story-1", [] { CpUI_Openning::Show(true, 1); }, 5},
    {"story-2", [] { CpUI_Openning::Show(true, 2); }, 5},

    // Messages
    {"message", [] { MsgBox::Notice(KW::Get("STR_MSG_UNITUPGRADE_07")); }},
    {"question", [] { MsgBox::Ask(KW::Get("STR_MSG_TYINGGOODS05"), eCmd::CloseMsgBox); }},
    {"message-in-the-middle", [] { CenterMsg::Show(KW::Get("STR_MSG_UNITUPGRADE_07")); }},
    {"news-from-elsewhere", [] { CenterBox::Open(KW::Get("STR_MESSAGE_27_3")); }},
    {"banner", [] { CpUI_Notice::Show(true, "", 10, CpUI_Notice::eNoticeType::Auto); }, 6},
    {"help", [] { CpUI_HelpMsgBox::Show(true, CpUI_HelpMsgBox::eHelpMsgState::Endless); }},
    {"help-arena", [] { CpUI_HelpMsgBox::Show(true, CpUI_HelpMsgBox::eHelpMsgState::BattleArena); }},
    {"how-many", [] { CpUI_SelectBox::Show([] { return 31; }, [](int) {}); }},
    {"waiting", [] { Connecting::Show(true); }},
    {"loading", [] { CpUI_Loading::Show(true, CpUI_Loading::eLoadingType::Char, true); }},

    {"console", [] { Cheat::Show(true); }},
};

std::span<const TourWindow> TourWindows() { return windows; }
