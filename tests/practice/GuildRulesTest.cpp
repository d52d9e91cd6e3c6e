/*
 * Requests go straight to the practice answers here, without the game's screens, and the replies
 * are compared with the state in membership. The test takes a player through two guilds of his own
 * and back to the first, moving the clock by hand. It separates what stays with a guild, its wars,
 * from what goes with the player, his raid entries and his gift of the day.
 */
#include "content/OpenContent.h"
#include "net/protocol/NetResult.h"
#include "practice/Answers.h"
#include "practice/Server.h"
#include "practice/answers/Guild.h"
#include "support/GameTest.h"

namespace {

// What belongs to a guild, and what to the player, who was an ordinary member of his first one.
class GuildRulesTest : public GameTest {
protected:
    GuildRulesTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        Account::Begin("Mira");
        membership->Player()->nGrade = I32(eGuildGrade::eGD_NewMember);
    }
    // Reads the first of the answers and ignores the others, so at least one must come, and it
    // must be of the type Reply.
    template <class Reply, class Request> static Reply Ask(const Request& req) {
        return Answers::To(PACKET(req)).front().template As<Reply>();
    }
    static void Leave() {
        EXPECT_EQ(Ask<GUILD_SECEDE_RES_S_TO_C>(GUILD_SECEDE_REQ_C_TO_S()).nResult,
                  NET_RESULT::RES_GUILD_SECEDE_SUCCESS);
    }
    static void Found(std::string_view name) {
        GUILD_CREATE_REQ_C_TO_S req;
        req.szGuildName = name;
        EXPECT_EQ(Ask<GUILD_INFO_RES_S_TO_C>(req).nResult, NET_RESULT::RES_GUILD_CREATE_SUCCESS);
    }
    // Hands the result back unchecked, because a refusal is expected as often as a success.
    static NET_RESULT Contribute() {
        return NET_RESULT(int(Ask<GUILD_CONTRIBUTE_RES_S_TO_C>(GUILD_CONTRIBUTE_REQ_C_TO_S()).nResult));
    }
    static auto Wars() {
        auto wars = Ask<GUILD_LOG_WAR_RESULT_RES_S_TO_C>(GUILD_LOG_WAR_RESULT_REQ_C_TO_S()).aLogData;
        // The reply has a place for a war even where there was none. Those without a guild's name
        // are empty and don't count.
        return std::ranges::count_if(wars, [](auto& war) { return !war.szGuildName.Empty(); });
    }
};

}

TEST_F(GuildRulesTest, WarsStayWithAGuildAndWhatWasUsedUpWithThePlayer) {
    using enum NET_RESULT;
    EXPECT_EQ(Contribute(), RES_GUILD_CONTRIBUTE_SUCCESS);
    // All his entries are used up. A new guild must not give them back.
    membership->Player()->byRaidCnt = 0;
    auto nWars = Wars();
    EXPECT_GT(nWars, 0);

    for (std::string_view name : {"Owls", "Larks"}) { // the first one is gone without him
        Leave();
        Found(name);
        EXPECT_EQ(Wars(), 0);
        EXPECT_EQ(membership->Player()->byRaidCnt, 0);
        EXPECT_EQ(Contribute(), RES_GUILD_CONTRIBUTE_FAILED);
    }

    Clock::SetUtcSeconds(Now() + Day);
    // The clock alone doesn't renew anything here; Live is called after it has moved, and then he
    // may give again.
    membership->Live();
    EXPECT_EQ(Contribute(), RES_GUILD_CONTRIBUTE_SUCCESS);
    Leave();
    Clock::SetUtcSeconds(Now() + Hour);
    GUILD_JOIN_REQ_C_TO_S req;
    req.szGuildName = "Lanternwatch";
    Answers::To(PACKET(req));
    Server::Pass(10);
    EXPECT_EQ(Wars(), nWars);
    EXPECT_GT(membership->Player()->byRaidCnt, 0);
    // He gave earlier on this day in another guild, and that still counts. The entries, however,
    // have come back with the new day.
    EXPECT_EQ(Contribute(), RES_GUILD_CONTRIBUTE_FAILED);
}
