/*
 * Answers questions about the player's guild from the member list and the user's data, and picks
 * the screen to show. Lookups by name end in FindMember, so they know nobody until the list has
 * been filled. GuildOpen either shows a screen or, where its data is lacking, asks the server
 * first.
 */
#include "guild/Guild.h"

#include "guild/Ask.h"
#include "guild/CpUI_Guild.h"
#include "guild/CpUI_Guild_Manager.h"
#include "guild/CpUI_LobbyGuild.h"
#include "platform/base/Sort.h"
#include "player/User.h"
#include "ui/commands/Commands.h"

using enum eGuildGrade;

// Compares whole names and gives null for who isn't there; callers must check.
static Shared<GUILD_MEMBER_DATA> FindMember(std::string_view strName) {
    auto found = std::ranges::find_if(Guild::m_MemberList, [&](const Shared<GUILD_MEMBER_DATA>& member) {
        return ToText(member->szName) == strName;
    });
    return found == Guild::m_MemberList.end() ? nullptr : *found;
}

// Judged by the user's own data and not by the member list, so it can be true while GetMyGuildInfo
// still finds nobody.
bool Guild::IsGuild() {
    return User::m_GuildInfo.m_nGuildChannel != 0 && !User::m_GuildInfo.m_szGuildName.Empty();
}
Shared<GUILD_MEMBER_DATA> Guild::GetMyGuildInfo() { return FindMember(User::GameID); }
bool Guild::IsMyGuild(std::string_view strName) { return static_cast<bool>(FindMember(strName)); }

eGuildGrade Guild::WhatIsHisGrade(std::string_view strName) {
    Shared<GUILD_MEMBER_DATA> member = FindMember(strName);
    return member ? static_cast<eGuildGrade>(int(member->nGrade)) : eGD_CNT;
}
eGuildGrade Guild::GetGuildGrade() { return WhatIsHisGrade(User::GameID); }

bool Guild::ViceMasterCheck() {
    auto nThere = std::ranges::count_if(
        m_MemberList, [](auto& member) { return member->nGrade == static_cast<int>(eGD_ViceMaster); });
    // Three up to level 39, four from 40, five at 50.
    int nMost = m_Guild.nLv < 40 ? 3 : m_Guild.nLv == 50 ? 5 : 4;
    return nThere < nMost;
}

// Whole division adds one place for every four levels above 30: level 33 still has 30, level 34
// has 31, level 50 has 35.
int Guild::MostMembers(int nLv) { return nLv < 31 ? 30 : 30 + (nLv - 30) / 4; }
std::string Guild::MemberCount(const GUILD_DATA& guild) {
    return fmt::format("{} / {}", guild.nMemberCnt, MostMembers(guild.nLv));
}

std::string Guild::TopPercent(int nRanking, int nLast) {
    // Without a place or a total it counts as 100%, which also keeps the division from a zero.
    // Place 7 of 100 gives "(7%)"; a place beyond the total stays at 100.
    bool bRanked = nRanking != 0 && nLast > 0;
    return fmt::format("({}%)", bRanked ? std::min(100, ToWhole<int>(100.0 * nRanking / nLast)) : 100);
}

void Guild::GuildMemverSorting(eMemberSorting type) {
    using Member = Shared<GUILD_MEMBER_DATA>;
    switch (type) {
    case eMemberSorting::Grade:
        // Ascending, as the master has the lowest number. The two below swap a and b to put the
        // highest level and the latest login first.
        return Sort(m_MemberList, [](const Member& a, const Member& b) { return a->nGrade <=> b->nGrade; });
    case eMemberSorting::Lv:
        return Sort(m_MemberList, [](const Member& a, const Member& b) { return b->byLv <=> a->byLv; });
    case eMemberSorting::Conncting:
        return Sort(m_MemberList,
                    [](const Member& a, const Member& b) { return b->nLastLogin <=> a->nLastLogin; });
    case eMemberSorting::CNT: return;
    }
}

Guild::Members Guild::MembersOf(const GUILD_INFO_RES_S_TO_C& recv) {
    Members members;
    // The count comes with the reply; clamping keeps the span within the array, whether it is
    // negative or too large. Entries without a name are then left out, so there may be fewer
    // members than nCnt.
    auto nCount = std::clamp<std::ptrdiff_t>(recv.nCnt, 0, std::ssize(recv.aGuildMemberData));
    for (const GUILD_MEMBER_DATA& member : std::span(recv.aGuildMemberData).first(nCount))
        if (!member.szName.Empty()) members.push_back(Shared<GUILD_MEMBER_DATA>::Make(member));
    return members;
}

// The screens

static void AskForOwnGuild() {
    const GUILD_INFO& own = User::m_GuildInfo;
    Guild::Ask(GUILD_INFO_REQ_C_TO_S{.nSeq = own.m_nGuildChannel, .szGuildName = own.m_szGuildName});
}

void Guild::GuildOpen(eUIGuild state) {
    if (state != eUIGuild::Find) return UIMgr::Show(eUI::Guild, state);
    // Without a guild, offers that are already here are shown again instead of being asked for.
    if (!IsGuild()) return m_RecommendList.empty() ? AskForOffers() : UIMgr::Show(eUI::Guild, eUIGuild::Find);
    m_bGuildLoading ? UIMgr::Show(eUI::Guild, eUIGuild::Lobby) : AskForOwnGuild();
}

// Both windows are told on each call, so that showing the hall hides the home window and the other
// way round. With bShow false both go.
void Guild::Show(bool bShow, int nState) {
    auto state = static_cast<eUIGuild>(nState);
    bool bHall = state == eUIGuild::Lobby;
    CpUI_Guild::Show(bShow && !bHall, state);
    CpUI_LobbyGuild::Show(bShow && bHall);
}

void Guild::GuildManagerShow(bool bShow, int nState, bool) { CpUI_Guild_Manager::Show(bShow, nState); }

void Cmd_GD_Open(int nState) { Guild::GuildOpen(static_cast<Guild::eUIGuild>(nState)); }
