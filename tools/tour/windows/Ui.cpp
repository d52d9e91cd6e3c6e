#include "data/KW.h"
#include "tour/Windows.h"
#include "ui/CenterBox.h"
#include "ui/CenterMsg.h"
#include "ui/Connecting.h"
#include "ui/CpUI_Notice.h"
#include "ui/CpUI_SelectBox.h"
#include "ui/MsgBox.h"

static const Windows ui{
    {"ui-message", [] { MsgBox::Notice(KW::Get("STR_MSG_UNITUPGRADE_07")); }},
    {"ui-question", [] { MsgBox::Ask(KW::Get("STR_MSG_TYINGGOODS05"), eCmd::CloseMsgBox); }},
    {"ui-message-in-the-middle", [] { CenterMsg::Show(KW::Get("STR_MSG_UNITUPGRADE_07")); }},
    {"ui-news-from-elsewhere", [] { CenterBox::Open(KW::Get("STR_MESSAGE_27_3")); }},
    {"ui-banner", [] { CpUI_Notice::Show(true, "", 10, CpUI_Notice::eNoticeType::Auto); }, 6},
    {"ui-how-many", [] { CpUI_SelectBox::Show([] { return 31; }, [](int) {}); }},
    {"ui-waiting", [] { Connecting::Show(true); }},
};
