/*
 * Sends the guild window's requests for a player without a guild and files the answers in
 * m_RecommendList, m_FindGuild and m_FindMemberList before redrawing the page. The commands change
 * none of these themselves; they check what can be checked here and send. What lasts between them
 * is User::m_GuildInfo.m_szAskGuildName: an application the server has taken note of sets it, a
 * withdrawn one clears it, and while it is filled joining and founding are refused.
 */
#include "data/KW.h"
#include "data/tables/SlangTbl.h"
#include "guild/Ask.h"
#include "guild/CpUI_Guild.h"
#include "net/protocol/NetResult.h"
#include "platform/base/Durations.h"
#include "platform/ui/Typed.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/News.h"
#include "ui/commands/Commands.h"

// For who has no guild: those on offer, a look at one of them, joining, and founding one.

using namespace Guild;

static bool HasAsked() { return !User::m_GuildInfo.m_szAskGuildName.Empty(); }

void Guild::AskForOffers() {
    GUILD_RECOMMEND_REQ_C_TO_S req;
    req.szGuildName = "";
    Ask(req);
}

void Guild::SendGuildInfoFind(std::string_view strGuildName) {
    Ask(GUILD_FIND_INFO_REQ_C_TO_S{.szGuildName = Text<16>(strGuildName)});
}

static void Join(const GUILD_DATA& guild) {
    if (HasAsked()) return MsgBox::Notice(KW::Get("STR_MSG_GUILD30"));
    GUILD_JOIN_REQ_C_TO_S req;
    req.nLv = guild.nLv;
    req.szGuildName = guild.szName;
    SendOnce(req);
}

void Cmd_GD_RecommendRefresh() {
    if (CpUI_Guild::IsShow()) AskForOffers();
}

void Cmd_GD_Find() {
    if (!CpUI_Guild::IsShow()) return;
    const std::string& strName = CpUI_Guild::m_This->m_InputFindGuild->Text();
    if (strName.empty()) return MsgBox::Notice(KW::Get("HT_FRIEND_7_13"));
    Ask(GUILD_FIND_REQ_C_TO_S{.szGuildName = Text<16>(strName)});
}

void Cmd_GD_FindGuild(int nIdx) {
    if (const GUILD_DATA* guild = CpUI_Guild::GuildAt(nIdx)) SendGuildInfoFind(ToText(guild->szName));
}

void Cmd_GD_Join(int nIdx) {
    const GUILD_DATA* guild = CpUI_Guild::GuildAt(nIdx);
    if (guild && guild->nLv != 0) Join(*guild);
}

void Cmd_GD_SelectJoin() {
    if (CpUI_Guild::IsShow()) Join(m_FindGuild);
}

void Cmd_GD_JoinCancle(int nIdx) {
    const GUILD_DATA* guild = CpUI_Guild::GuildAt(nIdx);
    // There must be an application to withdraw; its name stays filled until RecvGuildJoinCancle
    // clears it.
    if (guild && HasAsked()) SendOnce(GUILD_JOIN_CANCLE_REQ_C_TO_S{.szGuildName = guild->szName});
}

void Cmd_GD_Create() {
    if (!CpUI_Guild::IsShow()) return;
    const Ref<InputField>&name = CpUI_Guild::m_This->m_InputGuildName,
          &introduce = CpUI_Guild::m_This->m_InputGuildInfo;
    auto refuse = [](std::string_view strWhy) { MsgBox::Notice(KW::Get(strWhy)); };

    // The first check that fails speaks and ends the attempt, so a player short of both level and
    // money hears of the level alone. Having exactly FoundingLevel and FoundingPrice is enough.
    if (HasAsked()) return refuse("STR_MSG_GUILD30");
    if (!IsAnythingVisible(name->Text())) return refuse("STR_MSG_GUILD28");
    if (User::data.byLevel < FoundingLevel) return refuse("STR_MSG_GUILD43");
    if (User::data.nMoney < FoundingPrice) return refuse("STR_MSG_GUILD42");
    if (SlangTbl::IsBanned(name->Text())) {
        name->SetText("");
        return refuse("STR_MSG_GUILD28");
    }
    if (SlangTbl::IsBanned(introduce->Text())) {
        introduce->SetText("");
        return refuse("STR_MSG_GUILD38");
    }
    GUILD_CREATE_REQ_C_TO_S req;
    req.szGuildName = name->Text();
    req.szIntroduce = introduce->Text();
    SendOnce(req);
}

// Replies

void Guild::RecvGuildRecommend(const GUILD_RECOMMEND_RES_S_TO_C& recv) {
    m_RecommendList.clear();
    // The count comes from outside and first() must not be given more than the array holds: -1
    // becomes 0, and a count above the array's size becomes that size.
    auto nCount = std::clamp<std::ptrdiff_t>(recv.nCnt, 0, std::ssize(recv.aGuildData));
    for (const GUILD_DATA& guild : std::span(recv.aGuildData).first(nCount))
        if (guild.nSeq != 0) m_RecommendList.push_back(guild);
    // Shows the window to a player who waits for this answer; otherwise the page is just redrawn.
    Net::IsAwaited() ? UIMgr::Show(eUI::Guild, eUIGuild::Find) : CpUI_Guild::Redraw(eUIGuild::Find);
}

void Guild::RecvFindGuild(const GUILD_INFO_RES_S_TO_C& recv) {
    m_RecommendList.clear();
    // The find takes the place of the recommendations, so the list holds one guild or, with a
    // count of 0, none.
    if (recv.nCnt > 0) m_RecommendList.push_back(recv.GuildData);
    CpUI_Guild::Redraw(eUIGuild::Find);
}

void Guild::RecvFindGuildInfo(const GUILD_INFO_RES_S_TO_C& recv) {
    if (!Net::IsAwaited()) return;
    m_FindGuild = recv.nCnt > 0 ? recv.GuildData : GUILD_DATA();
    m_FindMemberList = MembersOf(recv);
    if (CpUI_Guild::IsShow()) return CpUI_Guild::Redraw(eUIGuild::FindInfo);
    UIMgr::Show(eUI::Guild, eUIGuild::FindWarInfo);
}

static void RemoveOffer(const Text<16>& szName) {
    std::erase_if(m_RecommendList, [&](const GUILD_DATA& guild) { return guild.szName == szName; });
}

void Guild::RecvGuildJoin(const GUILD_JOIN_RES_S_TO_C& recv) {
    switch (static_cast<NET_RESULT>(int(recv.nResult))) {
    case NET_RESULT::RES_GUILD_JOIN_ASK_SUCCESS: User::m_GuildInfo.m_szAskGuildName = recv.szGuildName; break;
    case NET_RESULT::RES_GUILD_JOIN_FAILED:
        RemoveOffer(recv.szGuildName);
        News::Tell(KW::Get("STR_MSG_GUILD37"));
        break;
    case NET_RESULT::RES_GUILD_JOIN_FAILED_MEMBER_MAX:
        RemoveOffer(recv.szGuildName);
        News::Tell(KW::Get("STR_MSG_GUILD45"));
        break;
    case NET_RESULT::RES_GUILD_JOIN_MORE_TIME:
        // Whole hours, rounded down but at least 1: 150 minutes are told as 2, 20 minutes as 1
        // instead of 0.
        News::Tell(Format(KW::Get("STR_MSG_GUILD61"), std::max(recv.tJoinTime / Hour, std::int64_t(1))));
        break;
    // RES_GUILD_JOIN_SUCCESS ends up here too: it changes no data, since Guild::RecvGuildInfo
    // takes in the guild itself.
    default: break;
    }
    CpUI_Guild::Redraw(eUIGuild::Find);
}

void Guild::RecvGuildJoinCancle() {
    User::m_GuildInfo.m_szAskGuildName = "";
    CpUI_Guild::Redraw(eUIGuild::Find);
}
