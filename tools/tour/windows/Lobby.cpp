/*
 * Fills a table of entries for the bar at the top, the lobby's labels and trees, and its gifts.
 * The bar is shown with altered balances that are put back at once. Trees and labels are set out
 * on an empty backdrop, one for each state or grade, so a single picture holds them all. The gifts
 * are asked of the server, and its answer is awaited.
 */
#include "core/resources/ResourceMgr.h"
#include "lobby/CpUI_HeadInfo_Lobby.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "lobby/GoldTree.h"
#include "platform/assets/Assets.h"
#include "player/User.h"
#include "player/model/CUnitInfo.h"
#include "tour/Windows.h"
#include "ui/MsgBox.h"

namespace {

// The bar alone, laid out for a screen, over the lobby; with balances that need all their room.
void ShowBar(eUI screen) {
    // A copy of the whole record, so one assignment at the end undoes the balances and nSp
    // together.
    const USER_DATA own = User::data;
    for (eMoneyType type : {eMoneyType::Gold, eMoneyType::Gem, eMoneyType::HeroCoin, eMoneyType::GuildCoin})
        User::SetMoney(type, 123'456'789);
    User::data.nSp = 220;
    CpUI_TrayUserInfo::Show(true, screen, false);
    // Comes after Show, which must still meet the large numbers.
    User::data = own;
}

// Instead of the town, which would hide what stands in it.
Ref<Object> MakeStreet() {
    CpUI_Lobby::Show(false);
    Ref<Object> street = Copy(ReadTemplate("street", "<Panel><Shade color='6B4467FF'/></Panel>"));
    // Parented to the clipping area of the UI; what the callers make is then hung into this
    // street.
    street->SetParent(UIMgr::UIClipping());
    return street;
}
void PlantGoldTrees() {
    Ref<Object> street = MakeStreet();
    for (int i = 0; i < static_cast<int>(GoldTree::eGoldTreeState::CNT); ++i) {
        // The state is one shared value and not an argument, so it is set anew before each tree is
        // made.
        GoldTree::m_GoldTreeState = static_cast<GoldTree::eGoldTreeState>(i);
        Ref<Object> tree = ResourceMgr::Instantiate("UI", "LobbyGoldTree", eLoadType::AssetBundle);
        tree->SetParent(street);
        // Three to a row: tree 4 stands at -400 + 1 * 400 = 0 across and, being past the first
        // three, at -300 in height.
        tree->SetPosition({-400 + i % 3 * 400, i < 3 ? 20 : -300, 0});
    }
}
void ShowHeadLabels() {
    Ref<Object> street = MakeStreet();
    for (int i = 0; i < static_cast<int>(eGrade::CNT); ++i) {
        // Label 3 shows the highest level of a Master, to try the widest case; the others count up
        // from 7, so label 1 shows 8.
        auto label = CpUI_HeadInfo_Lobby::Create(i == 3 ? CUnitInfo::GetMaxLevel(eGrade::Master) : 7 + i,
                                                 "Morwyth", static_cast<eGrade>(i));
        label->Owner().SetParent(street);
        label->Owner().SetPosition({-300 + i % 3 * 300, i < 3 ? 60 : -60, 0});
    }
}

// The server's answer is a box.
void Ask(eCmd command) {
    Press(command);
    Await(MsgBox::bShow);
}

}

static const Windows lobby{
    {"bar-lobby", [] { ShowBar(eUI::Lobby); }},
    {"bar-lobby-nothing-left",
     [] {
         // ShowBar puts back only User::data as it finds it, which already has the 5 in it, so
         // this entry must restore both values itself.
         auto periods = std::exchange(User::m_aPeriodTime, {});
         int nGifts = std::exchange(User::data.nConnectRewardCnt, I32(5));
         ShowBar(eUI::Lobby);
         User::m_aPeriodTime = periods;
         User::data.nConnectRewardCnt = nGifts;
     }},
    {"bar-standard", [] { ShowBar(eUI::Wanted); }},
    {"bar-profile", [] { ShowBar(eUI::Friend); }},
    {"bar-shop", [] { ShowBar(eUI::Store); }},
    {"bar-guild", [] { ShowBar(eUI::GuildManager); }},
    {"bar-refresh-shop", [] { ShowBar(eUI::RefreshStore); }},
    {"bar-quick-menu",
     [] {
         ShowBar(eUI::Friend);
         Press(eCmd::TUI_ToggleQuickMenu);
     }},
    {"bar-visits", [] { Press(eCmd::TUI_TogglePopupMenu); }},
    {"bar-games",
     [] {
         ShowBar(eUI::Lobby);
         CpUI_TrayUserInfo::ToggleGoogleMenu();
     }},
    {"lobby-gold-tree", PlantGoldTrees},
    {"lobby-heads", ShowHeadLabels},
    {"lobby-harvest", [] { Ask(eCmd::GT_GoldTreeTake); }},
    {"lobby-hourly-gift", [] { Ask(eCmd::CR_ConnectRewardTake); }},
    {"lobby-menu", [] { Press(eCmd::TUI_OpenPopupMenu); }},
};
// These names must match those in the table above, as the entries are referred to by name only.
static const OnScreen inTheStreet{eUI::LogIn, {"lobby-gold-tree", "lobby-heads"}};
