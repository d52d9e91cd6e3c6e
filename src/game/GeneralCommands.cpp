/*
 * Carries out commands from buttons and keys by handing each to the window, connection or manager
 * that owns the matter. The largest part is the Back key: Cmd_Return goes down the table Overlays,
 * lets the first thing that is open deal with the press, and stops there. With none open it clears
 * a few leftovers and lets UIMgr::Return lead to another screen. The rest reconnects the servers,
 * restarts the patcher, passes on presses in boxes, spends potions and feeds developers made-up
 * messages.
 */
#include "account/Channel.h"
#include "account/LogIn.h"
#include "account/NaverPlug.h"
#include "account/Publisher.h"
#include "account/TollavenBannerManager.h"
#include "account/UserConfirm_Key.h"
#include "arena/CpUI_BattleArena_Efx.h"
#include "battle/BattleMsg.h"
#include "battle/CpGarbageEfx.h"
#include "battle/Stage.h"
#include "battle/Statistics.h"
#include "core/Build.h"
#include "core/Game.h"
#include "data/KW.h"
#include "game/Cheat.h"
#include "game/Main.h"
#include "guild/CpUI_Select_Option.h"
#include "help/CpUI_HelpMsgBox.h"
#include "heroes/CpUI_GrowthResult.h"
#include "heroes/Growth.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/InvenItem.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "modes/BRMsg.h"
#include "net/Net.h"
#include "party/Party.h"
#include "patch/CpUI_Patch.h"
#include "patch/PatchManager.h"
#include "platform/app/App.h"
#include "platform/base/Durations.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/CpUI_Attendance.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "rewards/CpUI_Reward_Quest.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "rewards/CpUI_Store_Reward.h"
#include "scenes/SceneMgr.h"
#include "session/Lines.h"
#include "social/Chatting.h"
#include "social/CpUI_Chatting.h"
#include "social/CpUI_Friend.h"
#include "store/CpUI_Package.h"
#include "store/Package.h"
#include "store/Store.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/CSBox.h"
#include "ui/CenterMsg.h"
#include "ui/Connecting.h"
#include "ui/LastWord.h"
#include "ui/MsgBox.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"
#include "ui/commands/CpCmd.h"
#include "world/CpUI_WorldMap.h"

// Commands that belong to no feature: from screen to screen and back, the boxes, and what developers need.

void Cmd_Destroy() {
    if (Game::m_bGameOut) App::Quit();
}

void Cmd_ToLobby() {
    // In the lobby scene it is enough to show the screen; from a battle the scene itself has to
    // change first.
    if (SceneMgr::CurScene() == eScene::Lobby)
        UIMgr::Show(eUI::Lobby);
    else
        SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, false, 0);
}

void Cmd_ToWorld() { SceneMgr::ChangeScene(eScene::Lobby, eUI::World, false, 0); }

void Cmd_ToBattle() { UIMgr::Show(eUI::Battle); }

// The Back key

namespace {

// What the Back key closes before it leads to another screen: the first of them that is there.
struct Overlay {
    // Asked on each press until one says yes, so it may only look and must change nothing.
    bool (*isThere)();
    // Called right after isThere has said yes. The press ends with it, even when it does nothing.
    void (*close)();
};

// Swallows the press. Its entries keep Back from the entries below them and from the screen, for
// as long as a reward or battle message plays or the stage explores.
void LeaveAsItIs() {}

// Elsewhere the panels of items belong to the screen.
bool IsAnItemShownOverIt() {
    // On other screens the rules behind UIMgr::Return decide about item pages, as in the inventory
    // and the hero profile.
    bool bOver = UIMgr::CurUIState() == eUI::UnitEvolution || UIMgr::CurUIState() == eUI::UserProfile ||
                 Chatting::IsShow();
    return bOver && TooltipItem::IsShow(eTTSide::Right);
}

// In the lobby it stands beside the town.
bool IsQuickMenuOverScreen() {
    return CpUI_TrayUserInfo::IsShow() && CpUI_TrayUserInfo::m_bShowQuickBtn &&
           CpUI_TrayUserInfo::m_State != eUI::Lobby;
}

// The only button of a box can be the only way on. At the title it also starts downloads, which may cost
// money.
void LeaveBox() {
    // The box stays and the press is spent, because Cmd_Return has already settled on this entry.
    if (UIMgr::CurUIState() == eUI::Patch && MsgBox::IsOnlyButtonWayOn()) return;
    // In a battle the only button gets pressed, so that its command runs. Close follows on other
    // screens, where the button isn't touched, or when PressOnlyButton returns false.
    if (UIMgr::CurUIState() != eUI::Battle || !MsgBox::PressOnlyButton()) MsgBox::Close(false);
}

bool IsAskedForName() {
    using enum LogIn::eUISubState;
    // Both states count alike. The table answers them with a logout, so Back gives up the account
    // instead of just hiding the window.
    return LogIn::IsShow() && (LogIn::m_eState == CreateAccount || LogIn::m_eState == CreateAccountUmbrick);
}

// The order decides, so a special case must stand above the general one that would catch it too.
// LastWord::IsTold comes before MsgBox::bShow, so that its button is pressed and LeaveBox isn't
// asked. With a message box over a playing CpUI_Reward, the first press goes to the box; once that
// is gone, further ones are swallowed until the reward has ended.
constexpr Overlay Overlays[] = {
    {[] { return static_cast<bool>(Cheat::m_This); }, Cheat::Toggle},
    {Statistics::IsShow, Cmd_CloseStatistics},
    {CpUI_Reward_Quest::IsPlay, Cmd_CloseReward},
    {CpUI_Store_Reward::IsShow, Store::ProcSkipStoreResult},
    {CpUI_Reward_ExtractUnit::IsShow, [] { CpUI_Reward_ExtractUnit::Show(false); }},
    {LastWord::IsTold, [] { MsgBox::PressOnlyButton(); }},
    {MsgBox::bShow, LeaveBox},
    {CpUI_Reward::IsPlay, LeaveAsItIs},
    {CpUI_Attendance::IsShow, OverScreen::LeaveNewest}, // lies over the news
    {TollavenBannerManager::IsShow, Cmd_DB_CloseBanner},
    {Channel::IsShow, Cmd_LI_CloseChannel},
    {UserConfirm_Key::IsShow, UserConfirm_Key::Btn_Close},
    {IsAskedForName, Cmd_OPT_LOGOUT},
    {CpUI_Reward_QuickBattle::IsShow, Cmd_AM_CloseQuickBattleReward},
    {CpUI_Package::IsShow, Cmd_PackageClose},
    {IsQuickMenuOverScreen, CpUI_TrayUserInfo::ToggleQuickMenu},
    {OverScreen::IsAny, OverScreen::LeaveNewest},
    // Parts of the screen
    {[] { return CpUI_WorldMap::m_This && CpUI_WorldMap::m_This->m_goStageInfo->IsActive(); },
     Cmd_AM_CloseStageInfo},
    {[] { return CpUI_WorldMap::m_This && CpUI_WorldMap::m_This->m_CG_Win_Root->IsActive(); },
     [] { Cmd_AM_Gift_Win(0); }},
    {CpUI_GrowthResult::IsAnyShown, CpUI_GrowthResult::GoOn},
    {CpUI_BattleArena_Efx::IsShow, [] { CpGarbageEfx::Destroy(CpGarbageEfx::eType::BattleArena); }},
    {IsAnItemShownOverIt, [] { TooltipItem::Close(eTTSide::Right); }},
    {CpUI_Chatting::IsInFront, [] { Chatting::Show(false); }},
    {[] { return UIMgr::CurUIState() == eUI::UnitEvolution && TooltipUnit::IsShow(); },
     Cmd_TU_CloseTooltipUnit},
    {BattleMsg::IsPlay, LeaveAsItIs},
    {[] { return Stage::m_bExplore; }, LeaveAsItIs},
};

// Two lessons go on when the player comes back from the window that they were about.
void GoOnWithTutorial() {
    using enum eTutorial_0;
    // One of the three calls is made for each return. The upgrade lesson isn't tried before
    // CheckTutorial accepts Equip_Item_10; after that it goes on with step 7, and then with step
    // 8.
    if (!Tutorial::CheckTutorial(Equip_Item_10))
        Tutorial::StartTutorialAfter(Equip_Item_0, Equip_Item_9, Equip_Item_10);
    else if (!Tutorial::CheckTutorial(Upgrade_Unit_7))
        Tutorial::StartTutorialAfter(Upgrade_Unit_0, Upgrade_Unit_6, Upgrade_Unit_7);
    else
        Tutorial::StartTutorialAfter(Upgrade_Unit_0, Upgrade_Unit_7, Upgrade_Unit_8);
}

}

void Cmd_Return() {
    // One press closes one thing: returning here leaves the flags, the history and the lessons
    // below untouched.
    for (const Overlay& overlay : Overlays)
        if (overlay.isThere()) return overlay.close();

    // Cleared before UIMgr::Return, so that the next screen doesn't open with them still set.
    CpUI_Friend::m_bProventRefresh = Package::m_bStandby = false;
    CenterMsg::Close();
    UIMgr::Return();
    // Comes after the change of screen, and is tried even when UIMgr::Return has left the player
    // where he was.
    GoOnWithTutorial();
}

void CpCmd::SetEmpty() { Growth::Choose(0); }

// Connections and content

void Cmd_ReStart() {
    MsgBox::Close(false);
    CpUI_QuestMent::Close();
    // Goes up before either connection is asked for and stays up: this function doesn't wait for
    // the outcome, which reaches the callbacks.
    Connecting::Show(true);
    // The addresses are those that Net already holds, so they must have been filled in before.
    // Both lines have their own port and callback.
    const SERVER_DATA &game = Net::m_GameServer, &chat = Net::m_ChatServer;
    Net::Connect(LINE::GAME, game.szDomainName, game.szAddr, game.wPort, Net::GameLineCallback);
    Net::Connect(LINE::CHAT, chat.szDomainName, chat.szAddr, chat.wChatPort, Net::ConnectCallback);
}

void Cmd_ReStartPatch() {
    Log::Write("####### [CMD] Cmd_ReStartPatch() #######");
    CpUI_Patch::m_This->m_goPatchOK->SetActive(false);
    PatchManager::Instance()->ProcReStartPatch();
}

void Cmd_PatchStart() {
    Log::Write("####### [CMD] Cmd_PatchStart() #######");
    PatchManager::Instance()->Start(PatchManager::Instance()->scDownloadPatch());
}

void Cmd_CI_Close() { Main::CI_Close(); }
void Cmd_Notice_Close() { Main::Notice_Close(); }

// Boxes

void Cmd_HelpOpen(int nState) { CpUI_HelpMsgBox::Show(true, nState); }
void Cmd_HelpClose() { CpUI_HelpMsgBox::Show(false); }
void Cmd_BA_Help_Tab(int nState) {
    using eTab = CpUI_HelpMsgBox::eHelpBAState;
    // Without the help box the press is dropped. The number is cast unchecked, so the button has
    // to carry a value of eHelpBAState.
    if (CpUI_HelpMsgBox::m_This) CpUI_HelpMsgBox::m_This->UpdatgeUI_BAHelpTab(static_cast<eTab>(nState));
}

void Cmd_ClickMsgBox(int nButton, Ref<Component> component) {
    using enum MsgBox::eButton;
    // 0 is the left button and 1 the right; whatever else comes, such as 2, counts as the middle
    // one.
    MsgBox::ProcBtnCmd(nButton == 0 ? Left : nButton == 1 ? Right : Middle, component);
}
void Cmd_CloseMsgBox() { MsgBox::Close(false); }

// Four buttons lead to the same box, and Cmd_CloseComingSoonBox takes it away again.
void Cmd_ClickComingSoonBox() { CSBox::Open(""); }
void Cmd_CU_OpenCollection() { CSBox::Open(""); }
void Cmd_GU_OpenGuild() { CSBox::Open(""); }
void Cmd_AU_OpenAuction() { CSBox::Open(""); }
void Cmd_CloseComingSoonBox() { CSBox::Close(); }

void Cmd_Vertical_Option_Send() { CpUI_Select_Option::MsgBtnCallFunc(); }

void Cmd_UseSpPotion() {
    // Null means that there is no such potion; then nothing is sent.
    if (Shared<CItem> potion = User::GetWeakestPotion(eItemType::SpPotion))
        InvenItem::SendUseSpPotion(potion);
}
void Cmd_UseApPotion() {
    if (Shared<CItem> potion = User::GetWeakestPotion(eItemType::ApPotion))
        InvenItem::SendUseApPotion(potion);
}

// Reminds the player of goods that last for a time: how long they still do, or that they can be bought again.
void Cmd_ShowPeriod() {
    constexpr int StoreTab = 4;
    // The two-button box below carries this same command. Pressed there, it runs again with the
    // box still up, and that tells the second call, which goes to the store, from the first.
    if (MsgBox::bShow()) return Cmd_OpenStore(StoreTab);

    using enum eStorePeriod;
    // The one that ends later counts; if both end together, it is the ordinary one.
    bool bPremium = User::m_aPeriodTime[Period] < User::m_aPeriodTime[PremiumPeriod];
    std::int64_t tEnd = User::m_aPeriodTime[bPremium ? PremiumPeriod : Period];
    // Whole days, cut toward zero: with 1.9 days left this is 1 and the player is asked to buy,
    // with 2.0 it is 2 and he is told the time. An end in the past gives 0 or less and also leads
    // to the question.
    std::int64_t nDays = (tEnd - User::ServerTime()) / Day;
    if (nDays < 2)
        return MsgBox::Open(eMsgBoxType::TwoButton, KW::Get("STR_MSG_TYINGGOODS05"), "default",
                            eCmd::ShowPeriod);
    MsgBox::Open(eMsgBoxType::OneButton,
                 Format(KW::Get(bPremium ? "STR_MSG_TYINGGOODS04" : "STR_MSG_TYINGGOODS00"), nDays),
                 KW::Get(bPremium ? "STR_MSG_TYINGGOODS03" : "STR_TYINGGOODS00"));
}

// The games service

void Cmd_GS_OpenLeaderboard() { Publisher::ShowLeaderboards(); }
void Cmd_GS_OpenAchievement() { Publisher::ShowAchievements(); }

// For developers

void Cmd_Cheat(int nValue) { Cheat::ProcCheat(nValue); }

void Cmd_IB_Event() {
    // One button, two uses: builds without a console show the notices instead.
    if (Build::HasConsole())
        Cheat::Toggle();
    else
        NaverPlug::ExecuteNotice();
}

// As if the fighters in a room of the hall of heroes had done much.
void Cmd_Test() {
    auto announce = [](int nTimes, int wUnitIdx, int byType) {
        BATTLE_ROOM_MSG_RES_S_TO_C recv;
        recv.data.szName = "Test";
        recv.data.nDmg = 12345;
        // Narrowed to the message's own fields: an index above 65535 or a type above 255 would
        // wrap around.
        recv.data.wUnitIdx = static_cast<std::uint16_t>(wUnitIdx);
        recv.data.byType = static_cast<std::uint8_t>(byType);
        // Given straight to the receiver, so the announcements appear without a server having sent
        // them.
        for (int i = 0; i < nTimes; ++i) BRMsg::RecvBattleRoomMsg(recv);
    };
    // Five messages for unit 10, then ten for unit 18 with the other type, all within one call.
    announce(5, 10, 1);
    announce(10, 18, 2);
}
