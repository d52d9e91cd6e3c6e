/*
 * Keeps m_Guild, m_MemberList and m_AskList in step with the server. A command checks rank and a
 * few rules here and sends; the matching Recv function changes the data once the answer is there,
 * so nothing has to be taken back after a refusal. Belong and BelongNowhere set and clear the
 * membership in User::m_GuildInfo, whichever answer or notice brings it about. Commands that ask
 * for confirmation run twice, first to open the message box and then, with the box showing, to
 * send.
 */
#include "data/KW.h"
#include "data/tables/SlangTbl.h"
#include "guild/Ask.h"
#include "guild/CpUI_Guild.h"
#include "guild/CpUI_GuildBoard.h"
#include "guild/CpUI_Guild_Manager.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/CpUI_Select_Option.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/UserProfile.h"
#include "net/protocol/NetResult.h"
#include "platform/tasks/MainThread.h"
#include "player/User.h"
#include "social/Chatting.h"
#include "ui/CenterBox.h"
#include "ui/MsgBox.h"
#include "ui/News.h"
#include "ui/commands/Commands.h"

// Who belongs to the player's guild: coming, going, ranks, and what the guild says of itself.

using namespace Guild;
using enum eGuildGrade;
using eTab = CpUI_Guild_Manager::eUIGuildManager;

// Tells the player when his rank isn't enough.
static bool IsAtLeast(eGuildGrade grade) {
    // A smaller grade is a higher rank, so whoever is above the asked rank passes as well.
    if (GetGuildGrade() <= grade) return true;
    MsgBox::Notice(KW::Get("STR_MSG_GUILD31"));
    return false;
}

// How many that were.
static auto Remove(Members& members, const Text<14>& szName) {
    // Names are what identifies a member here. An unknown name gives 0, so RecvGuildMemberKick
    // lowers the count just by those that were really there.
    return std::erase_if(members, [&](auto& member) { return member->szName == szName; });
}

// Who asks to join

void Cmd_GD_MGR_Open(int nState) {
    // Tabs before Ask open at once. Ask itself first fetches its list, and RecvGuildAskList turns
    // to the tab; other numbers do nothing.
    if (nState >= 0 && nState < static_cast<int>(eTab::Ask)) return UIMgr::Show(eUI::GuildManager, nState);
    if (nState == static_cast<int>(eTab::Ask) && CpUI_Guild_Manager::IsShow())
        AskForGuild<GUILD_ASK_LIST_REQ_C_TO_S>();
}

void Guild::RecvGuildAskList(const GUILD_INFO_RES_S_TO_C& recv) {
    m_AskList = MembersOf(recv);
    if (CpUI_Guild_Manager::IsShow()) UIMgr::Show(eUI::GuildManager, eTab::Ask);
}

void Cmd_GD_Accept(int nIdx) {
    Shared<GUILD_MEMBER_DATA> who = CpUI_Guild_Manager::AskerAt(nIdx);
    if (!who || !IsAtLeast(eGD_ViceMaster)) return;
    // One more has to fit, hence >=: with room for 20 and 20 members, nobody else is let in.
    if (m_Guild.nMemberCnt >= MostMembers(m_Guild.nLv)) return MsgBox::Notice(KW::Get("STR_MSG_GUILD39"));
    SendOnceForGuild(
        GUILD_ACCEPT_REQ_C_TO_S{.nLv = m_Guild.nLv, .szTargetName = who->szName, .Seq = m_Guild.nSeq});
}

void Guild::RecvGuildAccept(const GUILD_ACCEPT_RES_S_TO_C& recv) {
    if (recv.MemberData.szName.Empty()) return;
    Remove(m_AskList, recv.MemberData.szName);
    // Taken out first, so that a member who is already listed is replaced by the newer record
    // instead of standing there twice.
    Remove(m_MemberList, recv.MemberData.szName);
    m_MemberList.push_back(Shared<GUILD_MEMBER_DATA>::Make(recv.MemberData));
    CpUI_Guild_Manager::Redraw();
}

void Cmd_GD_Refusal(int nIdx) {
    Shared<GUILD_MEMBER_DATA> who = CpUI_Guild_Manager::AskerAt(nIdx);
    if (!who || !IsAtLeast(eGD_ViceMaster)) return;
    SendOnceForGuild(GUILD_REFUSAL_REQ_C_TO_S{.szTargetName = who->szName});
}

void Guild::RecvGuildRefusal(const GUILD_REFUSAL_RES_S_TO_C& recv) {
    Remove(m_AskList, recv.szTargetName);
    CpUI_Guild_Manager::Redraw();
}

void Cmd_GD_State_Change() {
    if (!CpUI_Guild_Manager::IsShow() || !IsAtLeast(eGD_Master)) return;
    bool bAuto = m_Guild.byType == static_cast<int>(eGuildState::eGDS_Auto);
    SendOnceForGuild(GUILD_STATE_CHANGE_REQ_C_TO_S{
        .byType = U8(bAuto ? eGuildState::eGDS_NotAuto : eGuildState::eGDS_Auto)});
}

void Guild::RecvGuildStateChange(const GUILD_STATE_CHANGE_RES_S_TO_C& recv) {
    m_Guild.byType = recv.byType;
    CpUI_Guild_Manager::Redraw();
}

// What the guild says of itself

void Cmd_GD_NoticeChange() {
    constexpr int MostLetters = 30;
    if (!CpUI_Guild_Manager::IsShow() || !IsAtLeast(eGD_ViceMaster)) return;
    // m_byLetterState tells which of the two texts is meant. It is read in both passes, so it must
    // not change while the box is open.
    bool bIntroduce = CpUI_Guild_Manager::m_byLetterState != 0;
    if (!MsgBox::bShow())
        return MsgBox::AskForText(KW::Get(bIntroduce ? "STR_MSG_GUILD24" : "STR_MSG_GUILD25"),
                                  eCmd::GD_NoticeChange, MostLetters,
                                  ToText(bIntroduce ? m_Guild.szIntroduce : m_Guild.szNotice));

    std::string strText = MsgBox::GetStringLabel();
    if (SlangTbl::IsBanned(strText)) return MsgBox::Notice(KW::Get("STR_MSG_GUILD38"));
    if (bIntroduce)
        return SendOnceForGuild(GUILD_INTRODUCE_CHANGE_REQ_C_TO_S{.szIntroduce = Text<31>(strText)});
    SendOnceForGuild(GUILD_NOTICE_CHANGE_REQ_C_TO_S{.szNotice = Text<31>(strText)});
}

void Guild::RecvGuildIntroduce(const GUILD_INTRODUCE_CHANGE_RES_S_TO_C& recv) {
    m_Guild.szIntroduce = recv.szIntroduce;
    CpUI_Guild_Manager::Redraw();
}
void Guild::RecvGuildNotice(const GUILD_NOTICE_CHANGE_RES_S_TO_C& recv) {
    m_Guild.szNotice = recv.szNotice;
    CpUI_Guild_Manager::Redraw();
}

// Ranks, and who has to go: from a member's profile

void Cmd_GD_KickMember() {
    if (!MsgBox::bShow())
        return MsgBox::Open(eMsgBoxType::TwoButton,
                            Format(KW::Get("STR_MSG_GUILD17"), UserProfile::m_strUserName),
                            KW::Get("STR_MSG_GUILD33"), eCmd::GD_KickMember);
    if (!IsAtLeast(eGD_Master)) return;
    if (m_Guild.byWarState != 0) return MsgBox::Notice(KW::Get("STR_GUILDWAR_MSG10"));
    SendOnceForGuild(GUILD_MEMBER_KICK_REQ_C_TO_S{.szTargetName = Text<14>(UserProfile::m_strUserName)});
}

void Guild::RecvGuildMemberKick(const GUILD_MEMBER_KICK_RES_S_TO_C& recv) {
    m_Guild.nMemberCnt -= Remove(m_MemberList, recv.szTargetName); // there is room for somebody who asks
    // Leaves the profile for the player who asked for the kick; a message nobody waits for changes
    // the list and the count alone.
    if (Net::IsAwaited()) Cmd_Return();
}

static void SendGuildChangeGrade(int nGrade) {
    if (!IsAtLeast(eGD_Master)) return;
    SendOnceForGuild(GUILD_GRADE_CHANGE_REQ_C_TO_S{.szTargetName = Text<14>(UserProfile::m_strUserName),
                                                   .nMyGrade = I32(GetGuildGrade()),
                                                   .nTargetGrade = I32(nGrade),
                                                   .LeaderUnit = I64(UserProfile::m_nLeaderUnitSerial)});
}
void Cmd_GD_ChangeGrade() { CpUI_Select_Option::Show(SendGuildChangeGrade); }

void Guild::RecvGuildGradeChange(const GUILD_GRADE_CHANGE_RES_S_TO_C& recv) {
    bool bNewMaster = recv.nTargetGrade == static_cast<int>(eGD_Master);
    for (const Shared<GUILD_MEMBER_DATA>& member : m_MemberList) {
        if (member->szName != recv.szTargetName) continue;
        member->nGrade = recv.nTargetGrade;
        if (!bNewMaster) continue;
        // m_Guild carries its own copy of the master's name, level and leader unit, which has to
        // follow the new master.
        m_Guild.szMaster = member->szName;
        m_Guild.byMasterLv = member->byLv;
        m_Guild.leaderUnitData = member->leaderUnitData;
    }
    // Handing over the mastership costs the player his own: a master alone can send the request,
    // and without this two entries would be master.
    if (Shared<GUILD_MEMBER_DATA> player = GetMyGuildInfo(); player && bNewMaster)
        player->nGrade = static_cast<int>(eGD_NewMember);
    if (!Net::IsAwaited()) return;
    if (bNewMaster)
        Net::SendAside(GUILD_BOARD_NOTICE_REQ_C_TO_S{.szNotice = Text<46>(KW::Get("STR_GUILD96"))});
    Cmd_Return();
}

// The player comes

static void Belong(const GUILD_DATA& guild) {
    // The guild's number doubles as its chat channel and as the sign of belonging: 0 means no
    // guild.
    User::m_GuildInfo.m_nGuildChannel = guild.nSeq;
    User::m_GuildInfo.m_szGuildName = guild.szName;
    User::m_GuildInfo.m_szAskGuildName = "";
    Chatting::ConnectGuildChannel();
}

void Guild::RecvGuildInfo(const GUILD_INFO_RES_S_TO_C& recv) {
    // Emptied before the count is looked at, so that an answer without a guild leaves no old one
    // behind.
    m_Guild = {};
    m_MemberList.clear();
    if (recv.nCnt < 1) return;
    m_Guild = recv.GuildData;
    m_MemberList = MembersOf(recv);

    // Who is taken in at the door hears of it without having asked.
    bool bEnters = Net::IsAwaited() || (CpUI_Guild::IsShow() && !News::WouldDisturb());
    // Three results lead here. RES_GUILD_INFO_SUCCESS just fills the data; founding and being
    // taken in also bring news and membership, and founding the money the server reports.
    bool bFounded = recv.nResult == NET_RESULT::RES_GUILD_CREATE_SUCCESS;
    if (bFounded || recv.nResult == NET_RESULT::RES_GUILD_JOIN_INFO_SUCESS) {
        if (bFounded) User::SetMoney(eMoneyType::Gold, recv.nMoney);
        std::string strNews =
            Format(KW::Get(bFounded ? "STR_MSG_GUILD44" : "STR_MSG_GUILD41"), ToText(m_Guild.szName));
        bEnters ? MsgBox::Notice(strNews) : News::Tell(strNews);
        Belong(m_Guild);
    }
    if (bEnters) UIMgr::Show(eUI::Guild, eUIGuild::Lobby);
    m_bGuildLoading = true; // the town forgets it as it closes
}

// The player goes

void Cmd_GD_Secede() {
    if (!CpUI_Guild_Manager::IsShow() || User::m_GuildInfo.m_nGuildChannel == 0) return;
    bool bMaster = GetGuildGrade() == eGD_Master;
    // A master can go only when he is the last: two in the list are refused, one is let through to
    // the question.
    if (bMaster && m_MemberList.size() > 1) return MsgBox::Notice(KW::Get("STR_MSG_GUILD21"));
    if (bMaster && m_Guild.byWarState != 0) return MsgBox::Notice(KW::Get("STR_GUILDWAR_MSG11"));
    if (!MsgBox::bShow())
        return MsgBox::Ask(Format(KW::Get(bMaster ? "STR_MSG_GUILD19" : "STR_MSG_GUILD40"), HoursBetween),
                           eCmd::GD_Secede);
    SendOnceForGuild(GUILD_SECEDE_REQ_C_TO_S{.nGrade = I32(GetGuildGrade())});
}

// Whoever is there has to leave, as soon as he has put down what he is at.
static void LeaveHall() {
    // Tested anew on every run, since a posted call comes later, when the player may have left the
    // screen or joined another guild. The range relies on the guild screens standing together in
    // eUI, from Guild to GuildWarInfo.
    if (IsGuild() || UIMgr::CurUIState() < eUI::Guild || UIMgr::CurUIState() > eUI::GuildWarInfo) return;
    if (!Net::IsAwaited() && News::WouldDisturb()) return MainThread::Post(LeaveHall);
    CpUI_GuildBoard::Show(false);
    Cmd_ToLobby();
}

// Nothing of it is left, neither what waited there for the player.
static void BelongNowhere() {
    Chatting::GuildChannelDisconnet();
    User::m_GuildInfo.m_nGuildChannel = 0;
    User::m_GuildInfo.m_szGuildName = User::m_GuildInfo.m_szAskGuildName = "";
    m_Guild = {};
    m_MemberList.clear();
    m_RecommendList.clear();
    m_bGuildLoading = false;
    // Has to follow the reset, because LeaveHall does nothing while IsGuild() holds.
    LeaveHall();
    CpUI_LobbyGuild::Check_GuildAlarm();
    CpUI_Lobby::UpdateUI_Alram();
}

void Guild::RecvGuildSecede(const GUILD_SECEDE_RES_S_TO_C& recv) {
    BelongNowhere();
    // A kick goes through BelongNowhere too, but this time is noted for leaving of one's own will
    // alone.
    User::m_GuildInfo.m_tmSecedeGuildTime = recv.nSecedeTime;
}

// Somebody else has decided about the player

// Who has waited at the door has nothing left to do there, as soon as he has put down what he is at.
static void LeaveDoor() {
    if (!IsGuild() || !CpUI_Guild::IsShow()) return;
    // Posts itself again until the player is free; the tests above end it if he has closed the
    // window meanwhile.
    News::WouldDisturb() ? MainThread::Post(LeaveDoor) : UIMgr::Return();
}

void Guild::RecvGuildServerNotice(const GUILD_SERVER_NOTICE_RES_S_TO_C& recv) {
    switch (static_cast<NET_RESULT>(int(recv.nResult))) {
    case NET_RESULT::RES_GUILD_SERVER_JOIN_ACCEPT:
        Belong(recv.GuildData);
        // The notice brings the guild's data but no members. RecvGuildInfo sets the flag once they
        // are there.
        m_bGuildLoading = false;
        CenterBox::Open(Format(KW::Get("STR_MSG_GUILD34"), ToText(recv.GuildData.szName)));
        LeaveDoor();
        return;
    case NET_RESULT::RES_GUILD_SERVER_MEMBER_KICK:
        BelongNowhere();
        CenterBox::Open(KW::Get("STR_MSG_GUILD35"));
        return;
    case NET_RESULT::RES_GUILD_SERVER_JOIN_REFUSAL:
        // Ends the pending application, so the player may apply again or found a guild.
        User::m_GuildInfo.m_szAskGuildName = "";
        CenterBox::Open(KW::Get("STR_MSG_GUILD36"));
        CpUI_Guild::Redraw(eUIGuild::Find);
        return;
    default: return;
    }
}
