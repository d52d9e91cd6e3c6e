/*
 * Stands between the chat server and the chat windows. Messages become CChatting lines, are cut
 * into rows, go into the channel, guild or alarm list by their kind, and pass by in the small
 * strip while the window is closed. What the player says is sent but not listed until the server
 * returns it. Channel numbers are kept in User::wChatChannel and m_nGuildChannel, and the latter
 * also decides whether the guild is joined again after a reconnect.
 */
#include "social/Chatting.h"

#include "arena/BattleArena.h"
#include "core/Def.h"
#include "data/KW.h"
#include "data/tables/SlangTbl.h"
#include "guild/Guild.h"
#include "net/Net.h"
#include "platform/base/ReadValue.h"
#include "player/User.h"
#include "session/Lines.h"
#include "social/CpUI_Chatting.h"
#include "social/CpUI_ChattingMini.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

using Kind = eChatting;

Task Chatting::CoUpdate() {
    for (;;) {
        co_await Seconds(Def::CHAT_CHECK_TIME);
        // Only an open line gets this sign of life. In any other state the round is skipped;
        // opening the line again is left to Show.
        if (Net::eConnectState(LINE::CHAT) == CONNECT_STATE::CONNECT) Net::Send(LIVE_REQ_C_TO_S());
        co_await NextFrame();
    }
}

// A line that was lost is picked up again on this occasion.
void Chatting::Show(bool bShow) {
    const SERVER_DATA& server = Net::m_ChatServer;
    // Tested so that a line in use isn't opened a second time. It goes for hiding too, since bShow
    // plays no part here.
    if (Net::eConnectState(LINE::CHAT) == CONNECT_STATE::DISCONNECT)
        Net::Connect(LINE::CHAT, server.szDomainName, server.szAddr, server.wChatPort, Net::ConnectCallback);
    CpUI_Chatting::Show(bShow);
}
bool Chatting::IsShow() { return CpUI_Chatting::IsShow(); }

void Chatting::Forget() {
    for (ChatLines* lines : {&m_ChatList, &m_GuildChatList, &m_AlramChatList}) lines->Clear();
    // 0 stands for no guild channel and keeps RecvChatInfo from joining one.
    m_nGuildChannel = 0;
}

// What comes

// The lists that a line stands in, by its kind.
struct Places {
    bool bChannel, bGuild, bAlarm;
};
// Indexed by the number of the kind, so the order must be that of eChatting: Guild is 6 and finds
// the last row. A new kind needs its row here in the same place.
static constexpr Places aPlaces[] = {
    {true, false, false}, // Defalut
    {true, true, false},  // Notice
    {true, true, false},  // SystemAlram
    {true, true, false},  // EventAlram
    {false, false, true}, // Item
    {false, false, true}, // Unit
    {false, true, false}, // Guild
};

// The strip gets the whole line, uncut, and only on these four screens.
static void PassBy(const CChatting& line) {
    constexpr eUI screens[] = {eUI::Lobby, eUI::World, eUI::Battle, eUI::Guild};
    bool bRoom = std::ranges::find(screens, UIMgr::CurUIState()) != std::end(screens);
    if (bRoom && !CpUI_Chatting::IsShow()) CpUI_ChattingMini::Show(line);
}

static void AddChattingMessage(const CChatting& line) {
    // The kind may be a bare number from the server. One from CNT upwards has no row in aPlaces:
    // it enters no list, but still passes by.
    if (line.m_eType < Kind::CNT) {
        Places places = aPlaces[static_cast<int>(line.m_eType)];
        // The rows of a long line go into a list one after the other. A long Notice thus adds two
        // rows each to the channel and the guild list.
        for (const CChatting& row : StrLengthCut(line)) {
            if (places.bChannel) Chatting::m_ChatList.Add(row);
            if (places.bGuild) Chatting::m_GuildChatList.Add(row);
            if (places.bAlarm) Chatting::m_AlramChatList.Add(row);
        }
    }
    PassBy(line);
}

// Only the player needs to know, and only in his channel.
static void TellPlayer(std::string_view strMsg) {
    // Added directly, so it isn't cut and doesn't pass by in the strip.
    Chatting::m_ChatList.Add({.m_eType = Kind::SystemAlram, .m_strMsg = std::string(strMsg)});
}

void Chatting::RecvNoticeMsg(const NOTICE_MSG_S_TO_C& recv) {
    // The server's number is taken for the kind as it is, and SendChattingMsg sends the same
    // numbers. The order of eChatting is therefore part of the protocol.
    AddChattingMessage({.m_eType = Kind(int(recv.byType)),
                        .m_eClass = eBA_Class(int(recv.byRank)),
                        .m_strID = ToText(recv.szSendId),
                        .m_strMsg = ToText(recv.szMsg),
                        .m_wIndex = recv.wIdx,
                        .m_tTime = recv.tTime});
}

void Chatting::RecvBroadCastingMsg(const BROADCASTING_MSG_S_TO_C& recv) {
    // A broadcast brings neither text nor time. Text makes the words from the index and the event
    // type, and stays empty if the table has no such row.
    AddChattingMessage({.m_eType = Kind::EventAlram,
                        .m_eClass = eBA_Class(int(recv.byUserRankClass)),
                        .m_strID = ToText(recv.szSendId),
                        .m_wIndex = recv.wIdx,
                        .m_EventType = MSG_BROADCASTING_TYPE(int(recv.byType))});
}

void Chatting::RecvGuildChattingInfoRes(const GUILD_CHAT_INFO_RES_S_TO_C& recv) {
    for (const GUILDCHAT_DATA_S& said : recv.aGuildChatData) {
        // The first place without a name ends the list; whatever follows isn't read.
        if (said.szName.Empty()) return;
        AddChattingMessage({.m_eType = Kind::Guild,
                            .m_eClass = eBA_Class(int(said.byRank)),
                            .m_strID = ToText(said.szName),
                            .m_strMsg = ToText(said.szMsg),
                            .m_tTime = said.tLogTime});
    }
}

// Channels

static void EnterChannel(std::uint16_t wChannel) {
    // Set first, because the requests for speaking and for changing the channel read it.
    User::wChatChannel = wChannel;
    TellPlayer(Format(KW::Get("STR_CHAT_ENTERCHANNEL"), wChannel));
    CpUI_Chatting::UpdateUI_ChannelInfo();
}

void Chatting::RecvChatInfo(const CONNECT_RES_S_TO_C& recv) {
    EnterChannel(recv.wChannel);
    // With a line that was lost the server has also lost who listens to the guild.
    if (m_nGuildChannel != 0) ConnectGuildChannel();
}

void Chatting::Recv_ChatChanel_Change(const CHANGE_CHANNEL_RES_S_TO_C& recv) {
    EnterChannel(recv.wNewChannel);
}

void Cmd_ShowChangeChanel() {
    MsgBox::Open(eMsgBoxType::Input, KW::Get("STR_MESSAGE_7"), KW::Get("STR_MESSAGE_9"),
                 eCmd::SendChangeChanel, eCmd::CloseMsgBox, "default", "default", KW::Get("STR_MESSAGE_8"));
}
void Cmd_SendChangeChanel() { Chatting::Send_ChatChanel_Change(MsgBox::GetStringLabel()); }

void Chatting::Send_ChatChanel_Change(std::string_view str) {
    constexpr int Last = static_cast<int>(CHATTING_GROUP::VELMORA_END);
    int nChannel = 0;
    // Text that is no number, 0 and anything above Last only bring a message. A valid number
    // changes nothing yet either: the channel is entered when Recv_ChatChanel_Change gets the
    // reply.
    if (!ReadValue(str, nChannel) || nChannel < 1 || nChannel > Last)
        return TellPlayer(KW::Get("STR_MESSAGE_4"));
    CHANGE_CHANNEL_REQ_C_TO_S req;
    req.wNewChannel = nChannel;
    Net::Send(req);
}

// The channel comes from User::m_GuildInfo through the request's constructor, not from
// m_nGuildChannel.
void Chatting::ConnectGuildChannel() { Net::Send(CHAT_GUILD_CONNECT_REQ_C_TO_S()); }

void Chatting::GuildChannelDisconnet() {
    CHAT_GUILD_DISCONNECT_REQ_C_TO_S req;
    req.nChannel = m_nGuildChannel;
    Net::Send(req);
    m_GuildChatList.Clear();
}

// Speaking. The line comes back from the server like everybody else's.

void Chatting::SendChattingMsg(std::string_view str, eChatting type, std::uint16_t wIdx) {
    MSG_REQ_C_TO_S req;
    req.byRank = static_cast<int>(BattleArena::GetArenaClass(User::BattleArenaData.nRanking));
    // Masked once, before anything goes out, so both requests for the guild carry the same masked
    // text.
    req.szMsg = SlangTbl::Masked(str);
    req.byType = static_cast<int>(type);
    req.wIdx = wIdx;
    // The channel needs just this one request. For the guild it also carries channel and guild
    // name, and a second one follows.
    if (type != Kind::Guild) return Net::Send(req);
    req.nGuildChannel = m_nGuildChannel;
    req.szSenderGuild = Guild::m_Guild.szName;
    Net::Send(req);

    // Repeats rank, guild and text from req instead of working them out again, so the two can't
    // differ.
    MSG_GUILD_REQ_C_TO_S log;
    log.byRank = req.byRank;
    log.szSenderGuild = req.szSenderGuild;
    log.szMsg = req.szMsg;
    Net::Send(log);
}
