#include "practice/People.h"
#include "content/OpenContent.h"
#include "net/protocol/Arena.h"
#include "net/protocol/Guild.h"
#include "net/protocol/NetResult.h"
#include "practice/Answers.h"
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
    std::set<std::int64_t> serials;
    std::set<eBA_Class> classes;
    for (const Person& person : People::All()) {
        classes.insert(person.ArenaClass());
        for (int number = 0; number < 5; ++number) {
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

TEST_F(PeopleTest, WhoeverWritesHasJustBeenHere) {
    const Person& person = *People::Find("Pilvi");
    EXPECT_LT(person.LastLogin(), Now() - Day);
    notes->Add(person.name, "Hello!");
    EXPECT_EQ(person.LastLogin(), Now());
    Clock::SetUtcSeconds(Now() + Hour);
    EXPECT_EQ(person.LastLogin(), Now() - Hour);
}
