/*
 * Checks the simulated people who share the practice world with the player: their parties, and
 * where they appear in the guild, the rankings and the arena. The fixture opens the built tables
 * and begins an account named Mira. Most tests then hand a request packet straight to Answers::To
 * and read the reply as a typed record. Some change shared state first, such as arena, notes or
 * the clock, so the change has to come before the call that should show it.
 */
#include "practice/People.h"
#include "content/OpenContent.h"
#include "net/protocol/Arena.h"
#include "net/protocol/EndlessDungeon.h"
#include "net/protocol/Guild.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/Raid.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Arena.h"
#include "practice/answers/Notes.h"
#include "support/GameTest.h"

namespace {

class PeopleTest : public GameTest {
protected:
    PeopleTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        Account::Begin("Mira");
    }
};

}

TEST_F(PeopleTest, EverybodyHasPartiesThatStayTheSame) {
    // One set serves all people and all five party numbers, so a serial that turns up twice
    // anywhere fails the insert.
    std::set<std::int64_t> serials;
    std::set<eBA_Class> classes;
    for (const Person& person : People::All()) {
        classes.insert(person.ArenaClass());
        for (int number = 0; number < 5; ++number) {
            // Asking twice for the same number shows that a party isn't made anew with other
            // serials on a second call.
            Person::Party party = person.GetParty(number), again = person.GetParty(number);
            for (int i = 0; i < std::ssize(party.units); ++i) {
                EXPECT_TRUE(serials.insert(party.units[i].Serial).second) << person.name;
                EXPECT_EQ(party.units[i].Serial, again.units[i].Serial);
                for (int slot = 0; slot < 4; ++slot)
                    EXPECT_EQ(party.units[i].Equip[slot], party.equip[i].ItemData[slot].Serial);
            }
        }
    }
    EXPECT_EQ(classes.size(), 22u) << "the arena needs opponents of all classes";
}

TEST_F(PeopleTest, GuildAnswersEachQuestionWithItsOwnResult) {
    // Both messages carry the same record and differ only in their message number, so the result
    // has to be chosen by that number.
    for (auto [message, result] :
         {std::pair(Message(MSGT_GUILD::_GUILD_FRIST_CONNECT_INFO_REQ_C_TO_S),
                    NET_RESULT::RES_GUILD_FRIST_CONNECT_SUCCESS),
          std::pair(MessageOf<GUILD_INFO_REQ_C_TO_S>(), NET_RESULT::RES_GUILD_INFO_SUCCESS)}) {
        Replies replies = Answers::To(PACKET(GUILD_INFO_REQ_C_TO_S(), message));
        ASSERT_EQ(replies.size(), 1u);
        auto res = replies[0].As<GUILD_INFO_RES_S_TO_C>();
        EXPECT_EQ(res.nResult, result);
        EXPECT_EQ(res.GuildData.szMaster, "Mira");
        EXPECT_EQ(res.aGuildMemberData[0].szName, "Mira");
        EXPECT_GT(res.nCnt, 5);
        auto member =
            std::ranges::find(res.aGuildMemberData, Text<14>("Anselm"), &GUILD_MEMBER_DATA_S::szName);
        ASSERT_NE(member, res.aGuildMemberData.end());
        EXPECT_EQ(member->leaderUnitData.Serial, People::Find("Anselm")->Leader().Serial);
    }
}

TEST_F(PeopleTest, NobodyStandsInARankingBeforeHeCanHaveFought) {
    // The second argument only lends its type, to say which record the reply is read as. Rows with
    // rank 0 are unfilled and dropped.
    auto records = [](auto req, auto reply) {
        auto res = Answers::To(PACKET(req)).front().template As<decltype(reply)>();
        List<typename decltype(res.aRankData)::value_type> all;
        std::ranges::copy_if(res.aRankData, std::back_inserter(all),
                             [](auto& row) { return row.nRanking > 0; });
        return all;
    };
    ENDLESS_DUNGEON_RANK_INFO_REQ_C_TO_S endless;
    RAID_RANK_INFO_REQ_C_TO_S raid;
    endless.byRankType = 0;
    raid.byRankType = 1;
    // Starting from a midnight makes the age of the day known: after 3 minutes the rankings must
    // be empty, after 30 and 720 they must not.
    std::int64_t tMidnight = BeginOf(DayOf(Now()) + 1);
    for (int nMinute : {3, 30, 12 * 60}) {
        Clock::SetUtcSeconds(tMidnight + nMinute * Minute);
        auto runs = records(endless, TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C());
        // The clock counts seconds and nTime milliseconds: 30 minutes into the day no run may
        // exceed 30 * 60 * 1000 = 1,800,000.
        for (const ENDLESS_DUNGEON_RANK_DATA_S& run : runs) EXPECT_LE(run.nTime, nMinute * Minute * 1000);
        EXPECT_EQ(runs.empty(), nMinute == 3) << nMinute;
        EXPECT_EQ(records(raid, TOTAL_RAID_RANK_INFO_RES_S_TO_C()).empty(), nMinute == 3) << nMinute;
    }
}

TEST_F(PeopleTest, BestOfTheArenaStandInARowWithThePlayer) {
    auto best = [] {
        auto res = Answers::To(PACKET(ARENA_RANK_LIST_REQ_C_TO_S())).front().As<ARENA_RANK_LIST_RES_S_TO_C>();
        List<std::string> names;
        for (const BATTLE_ARENA_RANK_LIST_DATA& row : res.aRankData) {
            // Rank 0 ends the list. The rows before it must be numbered 1, 2, 3 and so on, without
            // gaps or shared places.
            if (row.nRank == 0) break;
            names.push_back(ToText(row.szUserName));
            EXPECT_EQ(row.nRank, std::ssize(names));
        }
        return names;
    };
    EXPECT_EQ(best().size(), 10u);
    // With a rank the player joins the ten others, which makes 11 rows, and as the fourth he
    // stands at index 3.
    arena->data.nRanking = 4;
    EXPECT_EQ(best().size(), 11u);
    EXPECT_EQ(best()[3], "Mira");
    ARENA_USER_INFO_REQ_C_TO_S req;
    req.szUserName = "Mira";
    auto player = Answers::To(PACKET(req)).front().As<ARENA_USER_INFO_RES_S_TO_C>();
    EXPECT_EQ(player.nRank, 4);
    EXPECT_NE(player.LeaderUnitData.Serial, 0);
}

TEST_F(PeopleTest, WhoeverWritesHasJustBeenHere) {
    const Person& person = *People::Find("Pilvi");
    EXPECT_LT(person.LastLogin(), Now() - Day);
    notes->Add(person.name, "Hello!");
    EXPECT_EQ(person.LastLogin(), Now());
    // An hour later the login must still lie at the moment of the note, and not move along with
    // the clock.
    Clock::SetUtcSeconds(Now() + Hour);
    EXPECT_EQ(person.LastLogin(), Now() - Hour);
}
