/*
 * Lays out the top bar for one screen and fills it with the title, the player, his balances,
 * offers and red dots. Show looks the screen up, keeps it in m_State and opens the window; the
 * layout then decides which parts are seen, and UpdateUI fills them. Tables tie each panel and dot
 * to the function that supplies its value, and plain loops walk them. Balances are written again
 * after every update, while the rest waits for one of the refreshers to be called.
 */
#include "lobby/CpUI_TrayUserInfo.h"

#include "arena/BattleArena.h"
#include "core/Utility.h"
#include "data/ControlTbl.h"
#include "data/KW.h"
#include "data/tables/ExpTbl.h"
#include "lobby/ConnectReward.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_LobbyPopupMenu.h"
#include "lobby/NewAlram.h"
#include "lobby/TrayScreens.h"
#include "platform/base/Durations.h"
#include "player/User.h"
#include "quests/Quest.h"
#include "store/Goods.h"
#include "store/Store.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"

REGISTER(CpUI_TrayUserInfo)

namespace {

using Tray = CpUI_TrayUserInfo;

// Points can exceed their maximum, and then a colour tag goes in front: 130 of 120 is tagged, 120
// of 120 is not.
std::string ToPoints(int nValue, int nMax) {
    return fmt::format("{}{}/{}", nValue > nMax ? "[62EAFA]" : "", nValue, nMax);
}
// From ten million on, the last three digits are cut to zero before shortening, so 12,345,678 goes
// in as 12,345,000. Smaller sums are written in full.
std::string ToGold(int nMoney) {
    constexpr int Many = 10'000'000;
    return nMoney >= Many ? ShortCount(nMoney - nMoney % 1000) : ToText(nMoney, "n0");
}

// What the player owns, and where it stands in each layout.
constexpr float Off = 9999;
// x is indexed by eTrayLayout, so its numbers must keep the order of that enum. Off in a column
// means that the layout does not show the panel.
struct MoneyPanel {
    Ref<Object> Tray::*panel;
    Ref<Label> Tray::*value;
    std::string_view strIcon;
    std::string (*balance)();
    float x[static_cast<int>(eTrayLayout::CNT)];
};
constexpr MoneyPanel MoneyPanels[] = {
    // clang-format off
    //                                                            Lobby   Standard Profile Shop    Guild   RefreshShop
    {&Tray::m_goInfo_SP, &Tray::m_ulSp, "Icon_Sp0000000",
     [] { return ToPoints(User::data.nSp, User::data.nSpMax); }, {-31,    -31,     -31,    Off,    Off,    Off}},
    {&Tray::m_goInfo_AP, &Tray::m_ulAp, "Icon_Ap0000000",
     [] { return ToPoints(User::data.nAp, User::data.nApMax); }, {105,    105,     105,    Off,    Off,    Off}},
    {&Tray::m_goInfo_GP, &Tray::m_ulGp, "Icon_IGCoin000",
     [] { return ToText(User::data.nGuildCoin, "n0"); },         {Off,    Off,     Off,    Off,    -22,    -195}},
    {&Tray::m_goInfo_Gold, &Tray::m_ulMoney, "Icon_IGold0000",
     [] { return ToGold(User::data.nMoney); },                   {267.6f, 267.6f,  267.6f, 104.6f, 267.6f, 50}},
    {&Tray::m_goInfo_Gem, &Tray::m_ulGem, "Icon_IGem00000",
     [] { return ToText(User::data.nGem, "n0"); },               {458.6f, 458.6f,  458.6f, 295.6f, 458.6f, 246}},
    {&Tray::m_goInfo_HC, &Tray::m_ulHcoin, "Icon_IHCoin000",
     [] { return ToText(User::data.nHCoin, "n0"); },             {Off,    Off,     Off,    482,    Off,    442}},
    // clang-format on
};

// The parts that only the lobby has.
constexpr Ref<Object> Tray::*LobbyParts[] = {
    &Tray::m_UserInfoRoot,    &Tray::m_goPopupMenu,       &Tray::m_goEvent,        &Tray::m_goStore,
    &Tray::m_goConnectReward, &Tray::m_goVipBtn,          &Tray::m_goSpecialEvent, &Tray::m_goPopupBtn,
    &Tray::m_goBtn_explore,   &Tray::m_goUserConfirm_Key,
};

struct RedDot {
    Ref<Object> Tray::*dot;
    bool (*isOn)();
};
// The last of them goes by what the others have found out.
constexpr RedDot RedDots[] = {
    {&Tray::m_goNew_Hero, NewAlram::Get_AllUnitAlram},
    {&Tray::m_goNew_Item, NewAlram::Get_AllItemAlram},
    {&Tray::m_goNew_NormalQuest, NewAlram::Get_AllNormalQuestAlram},
    {&Tray::m_goNew_EventQuest, NewAlram::Get_AllEventQuestAlram},
    {&Tray::m_goNew_Friend, NewAlram::Get_AllFriendAlram},
    {&Tray::m_goNew_Mail, NewAlram::Get_AllMailAlram},
    {&Tray::m_goNew_SoulScroll, [] { return NewAlram::QuickSoulScroll; }},
    {&Tray::m_goNew_Mission, NewAlram::Get_MissionAlram},
    {&Tray::m_goNew_SpecialEvent, NewAlram::Get_SpecialEventAlram},
    {&Tray::m_goNewPopupMenu, NewAlram::Get_QuickTrayMenu},
    {&Tray::m_goNew_ConnectReward, NewAlram::Get_ConnectRewardAlram},
    {&Tray::m_goNew_Advertize, NewAlram::Get_AdvertizeAlram},
    {&Tray::m_goNewAt, [] { return NewAlram::Get_AttendanceAlram(eAttendanceType::eAT_NEW); }},
    {&Tray::m_goComeBackAt, [] { return NewAlram::Get_AttendanceAlram(eAttendanceType::eAT_COMEBACK); }},
    {&Tray::m_goEventAt, [] { return NewAlram::Get_AttendanceAlram(eAttendanceType::eAT_EVENT); }},
    {&Tray::m_goNew_All, [] { return !Tray::m_bShowQuickBtn && NewAlram::Get_AllQuickAlram(); }},
};

// True while at least one quest of the two level-up packs is not yet Clear. Quests without a table
// row are passed over before their state is asked for.
bool IsLvUpPackOpen() {
    return std::ranges::any_of(std::array{eQuestType::LvUpPack_0, eQuestType::LvUpPack_1},
                               [](eQuestType type) {
                                   return std::ranges::any_of(User::QuestInfo[type], [](auto& quest) {
                                       return quest->m_Tbl && Quest::StateOf(*quest) != eQuestState::Clear;
                                   });
                               });
}

}

void Tray::Show(bool bShow, eUI nState, bool bDestroyImmediately) {
    if (!bShow || !FindTrayScreen(nState)) return Close(bDestroyImmediately);
    // Set only once the screen is known to have a layout, because UpdateUI_Layout and ShowTitle
    // use the result of FindTrayScreen without checking it. When the bar is closed instead, the
    // last screen stays here.
    m_State = nState;
    if (!Open()) return;
    m_This->UpdateUI_Layout();
    m_This->UpdateUI();
    // Each showing lifts the block on touches, so one left on by the previous screen does not
    // carry over.
    m_This->m_BoxCollider->SetActive(false);
}

void Tray::Hide(bool bHide) {
    if (m_This) m_This->Owner().SetActive(!bHide);
}

// The icons are the same in every layout, so setting them once is enough.
void Tray::OnCreated() {
    for (const MoneyPanel& money : MoneyPanels)
        CpTweenCmd::Texture((this->*money.panel)->Find("icon"), "UITexture_Icon_Item", money.strIcon);
}

// Reads the balances straight from User::data, so whoever spends or earns something need not tell
// the bar.
void Tray::OnAfterUpdate() {
    for (const MoneyPanel& money : MoneyPanels) (this->*money.value)->SetText(money.balance());
}

void Tray::UpdateUI_Layout() {
    const TrayScreen& screen = *FindTrayScreen(m_State);
    bool bLobby = screen.layout == eTrayLayout::Lobby;
    for (Ref<Object> Tray::*part : LobbyParts) (this->*part)->SetActive(bLobby);
    m_goInfo->SetActive(!bLobby);
    m_goLvPackage->SetActive(bLobby && IsLvUpPackOpen());
    m_goEventDungeon->SetActive(bLobby && ControlTbl::strEventDungeon == "true");
    m_goNotice->SetActive(bLobby && ControlTbl::strWebview == "true");
    m_usBGFrame->SetAlpha(screen.bFrame ? 1 : 0);
    m_goBtnChatting->SetActive(bLobby || m_State == eUI::Guild);
    m_goBtnChatting->SetX(bLobby ? -130 : -170); // beside what he owns

    // On the two screens about people it comes with the shortcuts.
    m_MoneyRoot->SetActive(screen.layout != eTrayLayout::Profile);
    // In the Shop layout, for example, gold stands at 104.6, gems at 295.6 and HC at 482, while
    // SP, AP and GP are hidden. Only x comes from the table; height and depth stay as the template
    // has them.
    for (const MoneyPanel& money : MoneyPanels) {
        const Ref<Object>& panel = this->*money.panel;
        float x = money.x[static_cast<int>(screen.layout)];
        panel->SetActive(x != Off);
        panel->SetPosition({x, panel->Position().y, panel->Position().z});
    }
    InitQuickMenu(bLobby);
    InitGoogleMenu();
}

void Tray::UpdateUI_UserInfo() {
    if (m_This) m_This->UpdateUI();
}

// Only the title of the world map depends on the area, so on other screens there is nothing to
// write anew.
void Tray::ChangeAreaName() {
    if (m_This && m_State == eUI::World) m_This->ShowTitle();
}

void Tray::UpdateUI() {
    ShowTitle();
    OnAfterUpdate();
    // The player and the package belong to parts that the layout hides outside the lobby, so they
    // are filled only there.
    if (m_State == eUI::Lobby) {
        ShowPlayer();
        ShowPackage();
    }
    UpdateUI_PopupMenu();
    UpdateUI_QuickMenu();
}

void Tray::ShowTitle() { Utility::SetTextWithFont(m_ulUIName, FindTrayScreen(m_State)->Title()); }

void Tray::ShowPlayer() {
    const USER_DATA& data = User::data;
    Utility::SetTextWithFont(m_ulName, fmt::format("[FFF5C4]{}", ToText(data.chName)));
    m_ulLv->SetText(AtLevel(data.byLevel));
    // The stored grade is one higher than the one shown: 1 reads as 0, and 4 as 3.
    m_ulVipInfo->SetText(std::to_string(data.nVipGrade - 1));
    int nRanking = User::BattleArenaData.nRanking;
    // A ranking of 0 has a sign of its own and is never turned into a class.
    std::string_view strClass =
        nRanking == 0 ? "Icon_BArena000"
                      : BattleArena::GetArenaClassSpriteName(BattleArena::GetArenaClass(nRanking));
    // The texture is set only when the class has changed, since this runs at every refresh.
    // m_strClass is a view and not a copy, so the name must outlive this call.
    if (std::exchange(m_strClass, strClass) != strClass)
        CpTweenCmd::Texture(m_usGrade, "UITexture_Icon_Rank", strClass);
    // At the last level it stays as it is.
    if (Row<CUserExpData> next = UserExpTbl::GetData(data.byLevel + 1)) {
        float fShare = next->ShareOfWay(data.nExp);
        // The fraction is cut off, not rounded: a share of 0.996 reads 99%, so 100% does not
        // appear before the gauge is full.
        m_ulExp->SetText(fmt::format("{}%", static_cast<int>(fShare * 100)));
        m_usExp->SetFillAmount(fShare);
    }
}

void Tray::ShowPackage() {
    std::int64_t tPlain = User::m_aPeriodTime[eStorePeriod::Period];
    std::int64_t tPremium = User::m_aPeriodTime[eStorePeriod::PremiumPeriod];
    // The later of the two end times counts, in whole days: 50 hours left give 2, while 47 give 1
    // and already bring back the text for buying.
    std::int64_t nDays = User::SecondsBetween(User::ServerTime(), std::max(tPlain, tPremium)) / Day;
    m_ulPeriodDay->SetText(nDays >= 2 ? Format(KW::Get("STR_PERIOD_DAYS"), nDays)
                                      : std::string(KW::Get("STR_PERIOD_BUY")));
    // With less than two days left the button stays only if the gem store has a period package for
    // sale.
    m_usPeriod->SetActive(nDays >= 2 || std::ranges::any_of(Store::m_aItem[eStore::Gem], [](auto& goods) {
                              return goods->itemType == eRewardType::Period && Goods::IsForSale(goods);
                          }));
    // The premium picture needs the premium time to end later; if both end together, the plain one
    // is shown.
    m_usPeriod->SetPicture(nDays >= 2 && tPlain < tPremium ? "Btn_Lobby_premiumpackage"
                                                           : "Btn_Lobby_package");
    // Until the day's rewards are used up this names the whole interval in minutes, not the time
    // still to wait.
    m_ulRemainTime->SetText(User::data.nConnectRewardCnt >= ConnectReward::MostADay
                                ? std::string(KW::Get("STR_CONNECT_REWARD_06"))
                                : Format(KW::Get("STR_MINUTE"), ConnectReward::Interval / 60));
}

void Tray::UpdateUI_Alram() {
    if (!m_This) return;
    for (const RedDot& red : RedDots) (m_This.Get()->*red.dot)->SetActive(red.isOn());
    // The popup menu has its own dots for missions and daily visits, which must change along with
    // these.
    CpUI_LobbyPopupMenu::Redraw();
}
