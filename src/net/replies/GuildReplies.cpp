/*
 * Takes the server's replies about the guild and sends each to the function in Guild that deals
 * with its result code. A reply with several meanings is looked up in a small constant table by
 * HandOn, so a new meaning takes one more row. The two chat handlers keep
 * Chatting::m_nGuildChannel in step with the server, where 0 stands for no channel, and refresh
 * the chat window if it is open.
 */
#include "guild/Guild.h"
#include "net/replies/Replies.h"
#include "player/User.h"
#include "social/Chatting.h"
#include "social/CpUI_Chatting.h"
#include "ui/MsgBox.h"

namespace Net {

using enum NET_RESULT;

// One record answers every question about a guild, and its result tells which.

template <class Record> struct Answer {
    NET_RESULT result;
    void (*receive)(const Record& recv);
};
// N comes from the table itself, so its length is written nowhere. The first row with the reply's
// result wins, and a result without a row is dropped silently.
template <class Record, std::size_t N>
static void HandOn(const Answer<Record> (&answers)[N], const Record& recv) {
    auto answer = std::ranges::find_if(answers, [&](auto& a) { return recv.nResult == a.result; });
    if (answer != std::end(answers)) answer->receive(recv);
}

void Net_GuildInfo(const GUILD_INFO_RES_S_TO_C& recv) {
    // Creating a guild and joining one are answered with the same full record as a plain query, so
    // these three results share one receiver.
    static constexpr Answer<GUILD_INFO_RES_S_TO_C> answers[] = {
        {RES_GUILD_INFO_SUCCESS, Guild::RecvGuildInfo},
        {RES_GUILD_CREATE_SUCCESS, Guild::RecvGuildInfo},
        {RES_GUILD_JOIN_INFO_SUCESS, Guild::RecvGuildInfo},
        {RES_GUILD_FIND_SUCCESS, Guild::RecvFindGuild},
        {RES_GUILD_FIND_INFO_SUCESS, Guild::RecvFindGuildInfo},
        {RES_GUILD_ASK_LIST_SUCCESS, Guild::RecvGuildAskList},
        {RES_GUILD_WAR_MYGUILD_SUCCESS, Guild::RecvGuildWarMyGuild},
        {RES_GUILD_WAR_WARGUILD_SUCCESS, Guild::RecvGuildWarGuild},
        {RES_GUILD_FRIST_CONNECT_SUCCESS, Guild::RecvGuildFristConnectInfo},
    };
    HandOn(answers, recv);
}

void Net_GuildWarLog(const GUILD_LOG_WAR_RESULT_RES_S_TO_C& recv) {
    static constexpr Answer<GUILD_LOG_WAR_RESULT_RES_S_TO_C> answers[] = {
        {RES_GUILD_LOG_WAR_MEMBER_RESULT_SUCCESS, Guild::RecvGuildWarMemberLog},
        {RES_GUILD_LOG_WAR_RESULT_SUCCESS, Guild::RecvGuildWarLog},
    };
    HandOn(answers, recv);
}

void Net_GuildMatching(const GUILD_WAR_MATCHING_RES_S_TO_C& recv) {
    if (recv.nResult == RES_GUILD_WAR_MATCHING_SUCCESS) Guild::RecvGuildWarMatching(recv);
    if (recv.nResult == RES_GUILD_WAR_MATCHING_FAILED) MsgBox::Open(eMsgBoxType::OneButton, "", "fail");
}

// The guild's channel in the chat. Unlike elsewhere, only 1 is a refusal.

constexpr int RefusedByChat = 1;

void Net_Guild_Chat_ConnetRes(const CHAT_GUILD_CONNECT_RES_S_TO_C& recv) {
    if (recv.byResult == RefusedByChat) {
        Chatting::m_nGuildChannel = 0;
        return;
    }
    // The channel's number isn't in the reply but comes from the guild info, which must have been
    // stored before this.
    Chatting::m_nGuildChannel = User::m_GuildInfo.m_nGuildChannel;
    if (CpUI_Chatting::IsShow()) CpUI_Chatting::m_This->SetAutoGuildBtn();
}

void Net_Chat_DisconnectGuildChannel(const CHAT_GUILD_DISCONNECT_RES_S_TO_C& recv) {
    if (recv.byResult == RefusedByChat) return;
    Chatting::m_nGuildChannel = 0;
    // The channel is cleared before this test, so that it is right even while the chat is closed.
    if (!CpUI_Chatting::IsShow()) return;
    CpUI_Chatting::m_This->SetAutoGuildBtn();
    CpUI_Chatting::m_This->PressNormal();
}

}
