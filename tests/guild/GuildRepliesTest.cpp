/*
 * Feeds the guild channel's connect and disconnect replies to the client and watches
 * Chatting::m_nGuildChannel. Result 1 is the refusal and changes nothing, while a 2 still connects
 * and a 0 disconnects. The channel's number comes from User::m_GuildInfo, as these replies are
 * given nothing but a result.
 */
#include "net/protocol/Chat.h"
#include "player/User.h"
#include "social/Chatting.h"
#include "support/GameTest.h"
#include "support/Packets.h"

template <class Record> static void ComeResult(int byResult) {
    Record res;
    res.byResult = static_cast<std::uint8_t>(byResult);
    Come(res);
}

TEST_F(GameTest, OnlyOneIsARefusalInTheGuildsChannel) {
    User::m_GuildInfo.m_nGuildChannel = 5;
    ComeResult<CHAT_GUILD_CONNECT_RES_S_TO_C>(2);
    EXPECT_EQ(Chatting::m_nGuildChannel, 5);
    ComeResult<CHAT_GUILD_DISCONNECT_RES_S_TO_C>(1);
    EXPECT_EQ(Chatting::m_nGuildChannel, 5);
    ComeResult<CHAT_GUILD_DISCONNECT_RES_S_TO_C>(0);
    EXPECT_EQ(Chatting::m_nGuildChannel, 0);
    // Differs from both 0 and 5, so that a refusal taken for a success would show.
    User::m_GuildInfo.m_nGuildChannel = 6;
    ComeResult<CHAT_GUILD_CONNECT_RES_S_TO_C>(1);
    EXPECT_EQ(Chatting::m_nGuildChannel, 0);
}
