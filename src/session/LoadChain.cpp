#include "account/LogIn.h"
#include "account/TollavenBannerManager.h"
#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena.h"
#include "core/Build.h"
#include "core/Game.h"
#include "core/debug/CpDebug.h"
#include "lobby/ConnectReward.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "lobby/GoldTree.h"
#include "modes/CpUI_RealTimeRaid.h"
#include "modes/WantedSys.h"
#include "net/Handler.h"
#include "net/Net.h"
#include "player/DB.h"
#include "player/Replies.h"
#include "quests/CpUI_Attendance.h"
#include "quests/Tutorial.h"
#include "scenes/SceneMgr.h"
#include "session/Lines.h"
#include "social/CpUI_Friend.h"
#include "social/CpUI_GiftNoteBox.h"
#include "store/Package.h"
#include "ui/Connecting.h"
#include "ui/NoticeMgr.h"
#include "world/CpUI_BattleInfo.h"

// After a login the client asks for everything about the player, one kind after the other: each reply, once
// complete, asks for the next kind. A failed one ends the chain, and the lobby stays closed.

namespace Net {

using enum NET_RESULT;

static bool IsLoading() { return User::m_NetState == eNetState::WaitUserInfo; }
static bool IsPlaying() { return User::m_NetState == eNetState::UserInfoRecvComplete; }

// A long load is none that has failed, as long as something comes.
static void WaitForMore() {
    if (IsLoading()) LogIn::Wait();
}

static void StartTimers() {
    constexpr std::int64_t Unknown = -1;
    std::int64_t tNow = User::m_tLoginServerTime;
    std::int64_t untilArena = User::SecondsBetween(tNow, User::data.tLastBattleArena);
    BattleArena::m_tCoolTime = untilArena > 0 ? User::RunningTime() + untilArena : 0;
    GoldTree::SetTakeFlow(std::max<std::int64_t>(User::SecondsBetween(User::data.tLastGoldTree, tNow), 0));
    ConnectReward::m_tFlowTime = std::max(User::SecondsBetween(User::data.tLastConnectReward, tNow), Unknown);
}

// He is in the game: what he has learnt and chosen is known here sooner than there.
static void RefreshUserInfo(const USERINFO_RES_S_TO_C& recv) {
    const USER_DATA before = User::data;
    User::RecvUserInfo(recv);
    User::data.nTutorialQuater = before.nTutorialQuater;
    User::data.nTutorialInfo = before.nTutorialInfo;
    User::data.byTutorialClear = before.byTutorialClear;
    User::data.nTutorial_IgnoreQuater = before.nTutorial_IgnoreQuater;
    User::data.aStorePackage = before.aStorePackage;
    StartTimers();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    // These say how often he may still enter.
    WantedSys::UpdateUI();
    CpUI_BattleArena::UpdateUI();
    CpUI_RealTimeRaid::UpdateUI();
    CpUI_BattleInfo::UpdateUI();
}

// Also comes when a lost line is back.
static void RecvUserInfo(const USERINFO_RES_S_TO_C& recv) {
    if (IsPlaying()) return RefreshUserInfo(recv);
    WaitForMore();
    User::RecvUserInfo(recv);
    Send(PARTYINFO_REQ_C_TO_S());
}

static void RecvPartyInfo(const PARTYINFO_RES_S_TO_C& recv) {
    WaitForMore();
    User::RecvPartyInfo(recv);
    Send(UNITINVEN_REQ_C_TO_S());
}

// Possessions come in steps of ten pages. The server sends the pages by itself, but must be asked for each
// step.
template <class Request, class NextKind, class Page> static void GoOnAfter(const Page& page) {
    constexpr int LastOfStep = 9;
    WaitForMore();
    if (page.byEnd == 1) return Send(NextKind());
    if (page.bySubStep != LastOfStep) return;
    Request req;
    req.byStep = page.byStep;
    req.byStep += 1;
    Send(req);
}

static void RecvUnitInven(const UNITINVEN_RES_S_TO_C& recv) {
    User::RecvUnitData(recv);
    GoOnAfter<UNITINVEN_REQ_C_TO_S, PETINVEN_REQ_C_TO_S>(recv);
}
static void RecvPetInven(const PETINVEN_RES_S_TO_C& recv) {
    User::RecvPetData(recv);
    GoOnAfter<PETINVEN_REQ_C_TO_S, ITEMINVEN_REQ_C_TO_S>(recv);
}
static void RecvItemInven(const ITEMINVEN_RES_S_TO_C& recv) {
    User::RecvItemData(recv);
    GoOnAfter<ITEMINVEN_REQ_C_TO_S, CARDINVEN_REQ_C_TO_S>(recv);
}
static void RecvCardInven(const CARDINVEN_RES_S_TO_C& recv) {
    User::RecvCardData(recv);
    GoOnAfter<CARDINVEN_REQ_C_TO_S, PIECEINVEN_REQ_C_TO_S>(recv);
}
static void RecvPieceInven(const PIECEINVEN_RES_S_TO_C& recv) {
    User::RecvPieceData(recv);
    GoOnAfter<PIECEINVEN_REQ_C_TO_S, SOULSTONEINVEN_REQ_C_TO_S>(recv);
}
static void RecvSoulStoneInven(const SOULSTONEINVEN_RES_S_TO_C& recv) {
    User::RecvSoulStoneData(recv);
    GoOnAfter<SOULSTONEINVEN_REQ_C_TO_S, FRIENDINFO_REQ_C_TO_S>(recv);
}

static bool m_bFriendsAnew = false; // the next page is the first one

static void RecvFriendInfo(const FRIENDINFO_RES_S_TO_C& recv) {
    WaitForMore();
    if (std::exchange(m_bFriendsAnew, recv.byEnd == 1))
        for (auto* friends : {&User::FriendList, &User::FriendInviteList, &User::FriendAcceptList})
            friends->clear();
    User::RecvFriendInfo(recv);
    if (recv.byEnd == 1 && !IsPlaying()) return Send(GIFTINFO_REQ_C_TO_S());
    CpUI_Friend::Redraw(); // its buttons are about those in the lists
    CpUI_TrayUserInfo::UpdateUI_Alram();
}

static void ShowPost() {
    CpUI_GiftNoteBox::UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_Alram();
}

// Also comes when the player refreshes the gift box.
static void RecvGiftInfo(const GIFTINFO_RES_S_TO_C& recv) {
    bool bRefresh = recv.nResult == RES_REFRESH_GIFT;
    WaitForMore();
    User::RecvGiftInfo(recv);
    if (bRefresh) ShowPost();
    if (!bRefresh && recv.byEnd == 1) Send(NOTEINFO_REQ_C_TO_S());
}

// All is loaded

static void AskForRooms() { Send(BATTLE_ROOM_REQ_C_TO_S()); }

static void AskForGuild() {
    const GUILD_INFO& own = User::m_GuildInfo;
    if (!own.m_szGuildName.Empty())
        Send(GUILD_INFO_REQ_C_TO_S{.nSeq = own.m_nGuildChannel, .szGuildName = own.m_szGuildName},
             MSGT_GUILD::_GUILD_FRIST_CONNECT_INFO_REQ_C_TO_S);
}
static void AskForGuildChat() {
    const GUILD_INFO& own = User::m_GuildInfo;
    if (!own.m_szGuildName.Empty()) Send(GUILD_CHAT_INFO_REQ_C_TO_S{.szGuildName = own.m_szGuildName});
}

static void OpenFirstScreen() {
    if (!Tutorial::CheckTutorial(eTutorial_0::Enter_Stage_0_0)) Tutorial::m_bStoryTutorial = true;
    if (Tutorial::m_bStoryTutorial) return Tutorial::TutorialStoryStart();
    SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, false, 0);
    TollavenBannerManager::Show(true);
}

static void BeginToPlay() {
    User::m_NetState = eNetState::UserInfoRecvComplete;
    StartTimers();
    AskForRooms();
    AskForGuild();
    AskForGuildChat();

    constexpr int Due = 1;
    bool bAttendance = User::m_Attendance.byAttendanceState == Due;
    CpUI_Lobby::m_bAttendance = bAttendance;
    OpenFirstScreen();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    Connecting::Show(false, 10, true);
    DB::Load_BattleOption();
    LogIn::Show(false, LogIn::eUISubState::CNT);
    NoticeMgr::m_bNoticePermit = true;
    if (bAttendance && !Tutorial::m_bStoryTutorial) {
        CpUI_Attendance::ShowNextAttendance();
        Package::Init_DailyPackage();
    }
}

static void RecvNoteInfo(const NOTEINFO_RES_S_TO_C& recv) {
    CpDebug::Log("Net_NoteInfo");
    WaitForMore();
    User::RecvNoteInfo(recv);
    if (recv.byEnd != 1) return;
    if (IsPlaying()) return ShowPost();
    if (IsLoading()) BeginToPlay();
}

// Whoever is in the game. A battle has numbers of its own, so this waits for its end.
static Task CoLoadAgain() {
    co_await Until([] { return SceneMgr::CurScene() != eScene::Battle; });
    if (!IsPlaying()) co_return;
    USERINFO_REQ_C_TO_S req;
    req.byMarket = Build::GAME_MARKET_ID;
    req.byLogin = 0; // it is the same session
    Send(req);
    Send(FRIENDINFO_REQ_C_TO_S());
    m_bFriendsAnew = true;
    Send(REFRESH_GIFT_REQ_C_TO_S());
    Send(NOTEINFO_REQ_C_TO_S());
    AskForGuild();
}
void LoadAgain() {
    static Task loading;
    if (!Game::m_Lasting) return;
    loading.Stop();
    loading = Game::m_Lasting->Start(CoLoadAgain());
}

// The tickets themselves say nothing that the rooms don't.
static void RecvBattleRoomTicket(const BATTLE_ROOM_TICKET_INFO_RES_S_TO_C&) { AskForRooms(); }

// Before the lessons can begin, the game must know which stages are open.
static void RecvStageInfo(const STAGEINFO_RES_S_TO_C& recv) {
    User::RecvStageInfo(recv);
    if (!IsPlaying()) Tutorial::Init();
}

// Who isn't told everything can't play. He hears of it, and tries again from the title.
static void EndLoad() { Connecting::Show(false); }
static const ReplyOptions OrEnds{.only = RES_SUCCESS, .release = EndLoad};

static const Handlers loadChain{
    On<STAGEINFO_RES_S_TO_C>("Net_StageInfo", RecvStageInfo),
    On<USERINFO_RES_S_TO_C>("Net_UserInfo", RecvUserInfo, OrEnds),
    On<PARTYINFO_RES_S_TO_C>("Net_PartyInfo", RecvPartyInfo),
    On<UNITINVEN_RES_S_TO_C>("Net_UnitInven", RecvUnitInven, OrEnds),
    On<PETINVEN_RES_S_TO_C>("Net_PetInven", RecvPetInven, OrEnds),
    On<ITEMINVEN_RES_S_TO_C>("Net_ItemInven", RecvItemInven, OrEnds),
    On<CARDINVEN_RES_S_TO_C>("Net_CardInven", RecvCardInven, OrEnds),
    On<PIECEINVEN_RES_S_TO_C>("Net_PieceInven", RecvPieceInven, OrEnds),
    On<SOULSTONEINVEN_RES_S_TO_C>("Net_SoulStoneInven", RecvSoulStoneInven, OrEnds),
    On<FRIENDINFO_RES_S_TO_C>("Net_FriendInfo", RecvFriendInfo, OrEnds),
    On<GIFTINFO_RES_S_TO_C>("Net_GiftInfo", RecvGiftInfo,
                            {.only = RES_SUCCESS, .besides = {RES_REFRESH_GIFT}, .release = EndLoad}),
    On<NOTEINFO_RES_S_TO_C>("Net_NoteInfo", RecvNoteInfo, OrEnds),
    On<BATTLE_ROOM_TICKET_INFO_RES_S_TO_C>("Net_BattleRoomTicket", RecvBattleRoomTicket,
                                           {.only = RES_SUCCESS}),
    On<ESSENCEINVEN_RES_S_TO_C>("Net_EssenceInven", User::RecvEssenceData),
    On<MEDALINVEN_RES_S_TO_C>("Net_MedalInven", User::RecvMedalData),
    On<SOULSCROLL_RES_S_TO_C>("Net_SoulScroll", User::RecvSoulScrollData),
    On<OPTIONINFO_RES_S_TO_C>("Net_OptionInfo", User::RecvOptionInfo),
};

}
