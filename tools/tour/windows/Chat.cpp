/*
 * Fills the chat with a made-up conversation, handed straight to Chatting's receiving functions,
 * and names the views on it. Listen clears what was there, puts in public talk, finds and guild
 * talk in a fixed order and then shows the window. LookAt counts on that order to reach a find by
 * its place. The strip views hand over a single message and leave the window alone.
 */
#include "player/User.h"
#include "social/Chatting.h"
#include "social/CpUI_Chatting.h"
#include "social/CpUI_ChattingMini.h"
#include "tour/Playing.h"
#include "tour/Windows.h"

namespace {

NOTICE_MSG_S_TO_C Said(std::string_view name, std::string_view text, eChatting type = eChatting::Defalut,
                       int nClass = 12, int nMinutes = 0) {
    // Read once, on the first call, so the messages keep exact distances from one another:
    // nMinutes = 150 gives a time 9000 seconds before this one.
    static std::int64_t now = Clock::UtcSeconds();
    return {.byRank = U8(nClass),
            .szSendId = Text<14>(name),
            .szMsg = Text<65>(text),
            .byType = U8(type),
            .tTime = I64(now - nMinutes * 60)};
}

// As after a quarter of an hour.
void Listen() {
    // Forget also leaves the guild, so the channel is kept aside and put back before the guild's
    // messages arrive.
    std::int64_t nGuildChannel = Chatting::m_nGuildChannel;
    Chatting::Forget();
    Chatting::m_nGuildChannel = nGuildChannel;
    using enum eChatting;
    using Chatting::RecvNoticeMsg;
    Chatting::RecvChatInfo({.wChannel = U16(7)});
    RecvNoticeMsg(Said("Mirela", "Hello! Good to see you."));
    RecvNoticeMsg(Said("Edmund", "Has anybody beaten the Goblin King yet?", Defalut, 15));
    RecvNoticeMsg(
        Said("하늘다람쥐",
             "오늘 시련의 탑 40층까지 올라갔어요. 그런데 보스가 너무 강해서 동료가 두 명이나 쓰러졌네요.",
             Defalut, 9));
    RecvNoticeMsg(Said("", "The lantern festival begins on Friday!", Notice));
    RecvNoticeMsg(Said("Bartolo", "Where do I get a pet?", Defalut, 22));
    RecvNoticeMsg(Said(
        "龍騎士",
        "今天我們打贏了高塔的首領隊伍裡每個人都活下來了真是太好了大家辛苦了明天晚上八點再一起去好嗎記得帶湯",
        Defalut, 3));
    RecvNoticeMsg(Said("มะลิ", "วันนี้เราชนะบอสของหอคอยแล้วทุกคนรอดชีวิตกลับมาดีใจมากพรุ่งนี้ไปอีก", Defalut, 6));
    RecvNoticeMsg(Said(ToText(User::data.chName), "I'm on my way!"));
    // The loop runs over the table numbers, so i counts the rounds apart from them. Odd rounds
    // come from Ottoline, and rounds 1 and 4, with 17 and 11, announce a unit; the other five
    // announce items.
    for (int i = 0; std::uint16_t wIdx : {81, 17, 163, 87, 11, 63, 96}) {
        NOTICE_MSG_S_TO_C found = Said(i % 2 ? "Ottoline" : "겨울나무", "", i % 3 == 1 ? Unit : Item);
        // The text stays empty; this number alone says what was found.
        found.wIdx = wIdx;
        RecvNoticeMsg(found);
        ++i;
    }
    Chatting::RecvBroadCastingMsg({.szSendId = Text<14>("Caspian"), .wIdx = U16(78)});
    // 60 * 24 * 3 is 4320 minutes, so this message is three days old.
    RecvNoticeMsg(Said("Anselm", "The lamp stays lit.", Guild, 10, 60 * 24 * 3));
    RecvNoticeMsg(Said("Theodora", "오늘 레이드 같이 가요!", Guild, 11, 150));
    RecvNoticeMsg(
        Said("Quentin", "Saturday we wake the giant. Bring soup, and somebody who heals!!", Guild, 14, 7));
    RecvNoticeMsg(Said("Marek", "On my way!", Guild, 20));
    Chatting::Show(true);
}

// What the line in this place announces.
void LookAt(int nPlace) {
    constexpr int BeyondView = 2; // rows reach so far
    Listen();
    Playing::AdvanceFor(0.1f);
    // Places 0, 1 and 2 press rows 2, 3 and 4. A message added to or taken out of Listen can shift
    // what they hit.
    Press(eCmd::CT_Click_Alarm, nPlace + BeyondView);
}

}

static const Windows chat{
    {"chat", Listen},
    {"chat-nothing",
     [] {
         // Put back only after Show, unlike in Listen, so that the window opens without a guild
         // and the account still has its channel afterwards.
         std::int64_t nGuildChannel = Chatting::m_nGuildChannel;
         Chatting::Forget(); // and out of the guild
         Chatting::Show(true);
         Chatting::m_nGuildChannel = nGuildChannel;
     }},
    {"chat-one",
     [] {
         Listen();
         Press(eCmd::CT_ChangeChatMode);
     }},
    {"chat-guild",
     [] {
         Listen();
         CpUI_Chatting::m_This->PressGuild();
     }},
    {"chat-menu",
     [] {
         Listen();
         // Some time passes before the presses. Rows are then tried from 7 down to 1, and the
         // first that opens the menu ends the search; if none does, the view is the chat without a
         // menu.
         Playing::AdvanceFor(0.1f);
         // Not every row has one, and long names move them.
         for (int nRow = 7; nRow > 0 && !CpUI_Chatting::m_This->m_UserMenu->IsActive(); --nRow)
             Press(eCmd::CT_Click_Normal, nRow);
     }},
    {"chat-channel",
     [] {
         Listen();
         Press(eCmd::ShowChangeChanel);
     }},
    {"chat-found-item", [] { LookAt(0); }},
    {"chat-found-hero", [] { LookAt(1); }},
    {"chat-found-card", [] { LookAt(2); }},
    {"chat-strip",
     [] { Chatting::RecvNoticeMsg(Said("Edmund", "Has anybody beaten the Goblin King yet?")); }},
    {"chat-strip-find",
     [] {
         NOTICE_MSG_S_TO_C found = Said("Ottoline", "", eChatting::Item);
         found.wIdx = 63;
         Chatting::RecvNoticeMsg(found);
     }},
};
