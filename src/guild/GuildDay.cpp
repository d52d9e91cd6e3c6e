/*
 * Checks a member's daily wishes against the client's copy of the guild, sends them, and writes
 * the server's replies back into that copy. The commands at the end call the Send methods, which
 * either show a reason for refusal or send one request and leave the guild's data as it is. The
 * data changes in the Recv methods, which then redraw the guild's window. Both sides share m_Guild
 * and the player's own entry in m_MemberList, so a flag set by a reply is what refuses the next
 * attempt.
 */
#include "guild/GuildDay.h"

#include "core/Def.h"
#include "data/tables/ExpTbl.h"
#include "guild/Ask.h"
#include "guild/CpUI_Guild_Manager.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/GuildRaid.h"
#include "help/CpUI_HelpMsgBox.h"
#include "lobby/CpUI_Lobby.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/News.h"
#include "ui/commands/Commands.h"

// The position in this array is the kind that the commands pass, that goes out as
// byContributeGrade and that comes back in the reply. Changing the order would change what is
// asked for.
const Array<Guild::Contribution, 3> Guild::Contributions{
    {{{eMoneyType::Gold, Def::GUILD_CONTRIBUTE_COST1, "STR_MSG_GUILD52", "STR_GUILD60", "STR_GUILD61"},
      {eMoneyType::Gold, Def::GUILD_CONTRIBUTE_COST2, "STR_MSG_GUILD53", "STR_GUILD62", "STR_GUILD63"},
      {eMoneyType::Gem, Def::GUILD_CONTRIBUTE_COST3, "STR_MSG_GUILD54", "STR_GUILD64", "STR_GUILD65"}}}};

// Guards the index wherever it comes from outside: from a command, and from the server's reply.
static bool IsKind(int nKind) { return nKind >= 0 && nKind < std::ssize(Guild::Contributions); }

// Counts the thresholds that nAttend has reached, which needs them in ascending order. Exactly
// GUILD_ATTEND_CNT2 members give 2, one fewer gives 1; below the first threshold it is 0.
int Guild::AttendGrade(int nAttend) {
    constexpr int grades[] = {Def::GUILD_ATTEND_CNT1, Def::GUILD_ATTEND_CNT2, Def::GUILD_ATTEND_CNT3,
                              Def::GUILD_ATTEND_CNT4, Def::GUILD_ATTEND_CNT5};
    return static_cast<int>(std::ranges::upper_bound(grades, nAttend) - std::begin(grades));
}

float Guild::ShareOfLevel() {
    // At the last level, or when the table has no row, there is nothing to measure against, and
    // the share is 0.
    Row<CGuildExpData> level = m_Guild.nLv < Def::GUILD_LV_MAX ? GuildExpTbl::GetData(m_Guild.nLv) : nullptr;
    return level ? level->ShareOfWay(m_Guild.nExp) : 0;
}

// What the player asks for

static void Refuse(std::string_view strKey) { MsgBox::Notice(KW::Get(strKey)); }

// The player's own entry; none while nothing can be done for the guild.
static Shared<GUILD_MEMBER_DATA> Doer() {
    // Callers have to test for null: the window may be closed, or the player may have no entry in
    // the list.
    return CpUI_Guild_Manager::IsShow() ? Guild::GetMyGuildInfo() : nullptr;
}

void Guild::SendGuild_Attend() {
    Shared<GUILD_MEMBER_DATA> me = Doer();
    if (!me) return;
    if (me->byAttend == 1) return Refuse("STR_MSG_GUILD48");
    SendOnceForGuild<GUILD_ATTEND_REQ_C_TO_S>();
}

void Guild::SendAttendReward() {
    Shared<GUILD_MEMBER_DATA> me = Doer();
    if (!me) return;
    // The reward goes by the earlier day's count, so without attendance then there is nothing to
    // fetch.
    if (m_Guild.wBeforeAttend == 0) return Refuse("STR_MSG_GUILD51");
    if (me->byAttendReward == 1) return Refuse("STR_MSG_GUILD49");
    SendOnceForGuild<GUILD_ATTEND_REWARD_REQ_C_TO_S>();
}

void Guild::SendGuild_Contribute(int nKind) {
    Shared<GUILD_MEMBER_DATA> me = Doer();
    if (!me || !IsKind(nKind)) return;
    const Contribution& gift = Contributions[nKind];
    // The price is looked at before the daily limit: who has already given and is short of money
    // as well reads about the money.
    if (User::GetMoney(gift.money) < gift.nCost) return Refuse("STR_MSG_GUILD56");
    if (me->byContribute != 0) return Refuse("STR_MSG_GUILD50");
    SendOnceForGuild(GUILD_CONTRIBUTE_REQ_C_TO_S{.byContributeGrade = U8(nKind)});
}

void Guild::SendGuild_LvUp() {
    if (!CpUI_Guild_Manager::IsShow()) return;
    if (GetGuildGrade() != eGuildGrade::eGD_Master) return Refuse("STR_MSG_GUILD31");
    // The row of the present level holds the experience needed to leave it. With 1000 in the row,
    // a guild with 999 is refused and one with 1000 may rise.
    Row<CGuildExpData> level = GuildExpTbl::GetData(m_Guild.nLv);
    if (!level) return;
    if (m_Guild.nExp < level->nGuildExp) return Refuse("STR_MSG_GUILD60");
    SendOnceForGuild(GUILD_LV_UP_REQ_C_TO_S{.nLv = m_Guild.nLv});
}

// The server's replies

// After login, so that the town shows where something waits; the first visit asks anew. Also comes when a new
// day has begun, or a lost line is back.
void Guild::RecvGuildFristConnectInfo(const GUILD_INFO_RES_S_TO_C& recv) {
    // Has to be stored first, since the raid request below takes the guild's name from it.
    m_Guild = recv.GuildData;
    m_MemberList = MembersOf(recv);
    // The raid's page may be open, or wait behind a battle, and speaks of today.
    if (!m_MyGuildRaidRankData.szGuildName.Empty())
        Net::Send(GUILD_RAID_RANK_REQ_C_TO_S{.szGuildName = m_Guild.szName});
    CpUI_Lobby::UpdateUI_Alram();
    CpUI_LobbyGuild::Check_GuildAlarm();
    CpUI_Guild_Manager::Redraw();
}

void Guild::RecvGuildAttend() {
    // The reply carries no data, so the new count is worked out here: 7 attendants become 8. It
    // goes up even if the player's own entry isn't found.
    m_Guild.wNowAttend += 1;
    if (Shared<GUILD_MEMBER_DATA> me = GetMyGuildInfo()) me->byAttend = 1;
    CpUI_Guild_Manager::Redraw();
}

void Guild::RecvGuildAttendReward(const GUILD_ATTEND_REWARD_RES_S_TO_C& recv) {
    if (Shared<GUILD_MEMBER_DATA> me = GetMyGuildInfo()) me->byAttendReward = 1;
    CpUI_Guild_Manager::Redraw();
    News::Tell(Format(KW::Get("STR_MSG_GUILD55"), AttendGrade(recv.wAttendNum)));
}

void Guild::RecvGuildContribute(const GUILD_CONTRIBUTE_RES_S_TO_C& recv) {
    // Takes the server's number as it is; SendGuild_Contribute refuses as soon as it isn't 0.
    if (Shared<GUILD_MEMBER_DATA> me = GetMyGuildInfo()) me->byContribute = recv.byContributeNum;
    CpUI_Guild_Manager::Redraw();
    // An unknown grade from the server brings no thanks, but the member's entry has been updated
    // all the same.
    if (IsKind(recv.byContributeGrade)) News::Tell(KW::Get(Contributions[recv.byContributeGrade].strThanks));
}

void Guild::RecvGuildUpdateExpPoint(const GUILD_UPDATE_EXP_POINT_RES_S_TO_C& recv) {
    m_Guild.nExp = recv.nGExp;
    m_Guild.nPoint = recv.nGPoint;
    CpUI_Guild_Manager::Redraw();
}

// Whoever did something last stands last, until the members are sorted again.
void Guild::RecvGuildUpdateRepute(const GUILD_UPDATE_REPUTE_RES_S_TO_C& recv) {
    auto me = std::ranges::find(m_MemberList, GetMyGuildInfo());
    if (me == m_MemberList.end()) return;
    (*me)->nGuildPoint = recv.nGRepute;
    // Moves the entry to the end and keeps the order of the others: A, me, B, C becomes A, B, C,
    // me. The points must be written before this, because afterwards the iterator stands on B.
    std::rotate(me, me + 1, m_MemberList.end());
    CpUI_Guild_Manager::Redraw();
}

void Guild::RecvGuildLvUp(const GUILD_LV_UP_RES_S_TO_C& recv) {
    News::Tell(KW::Get("STR_MSG_GUILD63"));
    // Level, experience and skill points are taken as the server states them; nothing is
    // subtracted here for the step up.
    m_Guild.nLv = recv.nLv;
    m_Guild.nExp = recv.nExp;
    m_Guild.bySkillPoint = recv.bySkillPoint;
    CpUI_Guild_Manager::Redraw();
}

// Commands

static void Help(CpUI_HelpMsgBox::eHelpMsgState topic) {
    if (CpUI_Guild_Manager::IsShow()) CpUI_HelpMsgBox::Show(true, topic);
}

void Cmd_GD_Attend() { Guild::SendGuild_Attend(); }
void Cmd_GD_AttendReward() { Guild::SendAttendReward(); }
void Cmd_GD_AttendHelp() { Help(CpUI_HelpMsgBox::eHelpMsgState::GuildAttend); }
void Cmd_GD_Contribute(int nKind) { Guild::SendGuild_Contribute(nKind); }
void Cmd_GD_ContributeHelp() { Help(CpUI_HelpMsgBox::eHelpMsgState::GuildContribute); }
void Cmd_GD_LvUp() { Guild::SendGuild_LvUp(); }
