/*
 * Shows the common boxes, messages and notices that other windows use, each on its own and with
 * sample content. Most message boxes with a special type go through OpenBox, which fills in the
 * arguments they have in common.
 */
#include "data/KW.h"
#include "player/Possessions.h"
#include "tour/Windows.h"
#include "ui/CSBox.h"
#include "ui/CenterBox.h"
#include "ui/CenterMsg.h"
#include "ui/Connecting.h"
#include "ui/CpUI_Notice.h"
#include "ui/CpUI_SelectBox.h"
#include "ui/MsgBox.h"

// What the two texts mean depends on the type: the arena class passes its code as the message, and
// the box with a field passes "1 - 1000" in place of an item code. Count and price stay at -1
// where a box has none.
static void OpenBox(eMsgBoxType eType, std::string_view strMsg, std::string_view strItemCode = "default",
                    int nItemCnt = -1, int nPrice = -1) {
    // Both commands just close the box, so no answer buys or uses anything.
    MsgBox::Open(eType, strMsg, "default", eCmd::CloseMsgBox, eCmd::CloseMsgBox, "default", "default",
                 strItemCode, nItemCnt, nPrice);
}

static const Windows ui{
    {"ui-message", [] { MsgBox::Notice(KW::Get("STR_MSG_UNITUPGRADE_07")); }},
    {"ui-question", [] { MsgBox::Ask(KW::Get("STR_MSG_TYINGGOODS05"), eCmd::CloseMsgBox); }},
    {"ui-question-with-field", [] { OpenBox(eMsgBoxType::Input, KW::Get("STR_MESSAGE_7"), "1 - 1000"); }},
    {"ui-too-little-stamina",
     [] {
         // The exchange empties the bag and keeps its old content, which is put back right after
         // the box has opened. Later entries thus find the bag as it was.
         auto bag = std::exchange(User::Item, {}); // so that there is no potion
         OpenBox(eMsgBoxType::BuySp, "");
         User::Item = bag;
     }},
    {"ui-too-few-gems", [] { OpenBox(eMsgBoxType::BuyGem, "default", "default", 120, 300); }},
    {"ui-item", [] { OpenBox(eMsgBoxType::ConfirmItem, KW::Get("STR_MESSAGE_84"), "IGem00000", 50); }},
    {"ui-potion", [] { OpenBox(eMsgBoxType::UseSp, ""); }},
    {"ui-for-gems",
     [] { OpenBox(eMsgBoxType::UseGem, Format(KW::Get("STR_MSG_ADDCARDSLOT"), 50), "default", 1870, 50); }},
    {"ui-arena-season", [] { OpenBox(eMsgBoxType::BattleArenaSeasonReward, ""); }},
    {"ui-coming-soon", [] { CSBox::Open(""); }},
    {"ui-arena-class", [] { OpenBox(eMsgBoxType::BattleArenaFirstReward, "BArena003"); }},
    {"ui-message-in-the-middle", [] { CenterMsg::Show(Format(KW::Get("STR_MSG_UNITUPGRADE_07"), 40)); }},
    {"ui-news-from-elsewhere", [] { CenterBox::Open(KW::Get("STR_MESSAGE_27_3")); }},
    {"ui-banner", [] { CpUI_Notice::Show(true, "", 10, CpUI_Notice::eNoticeType::Auto); }, 6},
    {"ui-how-many", [] { CpUI_SelectBox::Show([] { return 31; }, [](int) {}); }},
    {"ui-waiting", [] { Connecting::Show(true); }},
};
static const BackLeads nowhere{{"ui-waiting"}, {CpUI_Connecting::IsShow}};
