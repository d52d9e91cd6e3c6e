#pragma once

#include "net/protocol/Guild.h"
#include "net/protocol/NetResult.h"
#include "practice/Account.h"
#include "practice/Make.h"
#include "practice/People.h"

// The player's guild as the server knows it, and the others that he can join or fight. Whatever a guild does
// has answers in a file of its own, which read and change this record:
//
//     membership->Live();
//     membership->Player()->byAttend = 1;

// What happens in a guild stays there when the player goes, and is found when he comes back.
template <class Record> struct LeftBehind {
    I64 guild; // its number
    Record record;
};
template <class Record> void LeaveBehind(List<Record>& records, I64 guild, List<LeftBehind<Record>>& all) {
    for (const Record& record : records) all.push_back({guild, record});
    records.clear();
}
template <class Record> List<Record> FindAgain(List<LeftBehind<Record>>& all, I64 guild) {
    List<Record> records;
    for (const LeftBehind<Record>& each : all)
        if (each.guild == guild) records.push_back(each.record);
    std::erase_if(all, [=](auto& each) { return each.guild == guild; });
    return records;
}

struct LeftGuild {
    GUILD_DATA_S guild;
    I64 tLived;
};

struct Membership {
    GUILD_DATA_S guild;                // without a number: the player has none
    List<GUILD_MEMBER_DATA_S> members; // he is among them
    List<GUILD_MEMBER_DATA_S> asking;  // who would like to join
    List<GUILDCHAT_DATA_S> chat;
    Text<16> asked;           // the guild that the player would like to join
    I64 tLeft;                // when he left his last one,
    GUILD_MEMBER_DATA_S last; // and as what
    I64 tLived;
    List<LeftGuild> leftGuilds;
    List<LeftBehind<GUILD_MEMBER_DATA_S>> leftMembers; // with the player's own records
    List<LeftBehind<GUILDCHAT_DATA_S>> leftChat;
    bool hasHandedOver = false; // he may still announce the new master

    // A new day begins when it is time, and the others have done what they do meanwhile. Call it before the
    // record is read.
    void Live();

    GUILD_MEMBER_DATA_S* Player(); // none without a guild
    GUILD_MEMBER_DATA_S* Find(std::string_view name);
    // Whether the player is a master, or at least a vice-master.
    bool IsMaster();
    bool MayManage();

    // What a member does for the guild: both once a day.
    void Attend(GUILD_MEMBER_DATA_S& member);
    void Contribute(GUILD_MEMBER_DATA_S& member, int points);
    // What he has done to the guild's boss in a fight, and all fights of another player's day once they are
    // over.
    void Raid(GUILD_MEMBER_DATA_S& member, int damage);
    void RaidAllDay(GUILD_MEMBER_DATA_S& member);
    // What the last day's damage has earned the player, by mail, unless he has had it. Too late is when that
    // day isn't yesterday any more.
    void SendRaidReward(bool isTooLate = false);

    void Lend();
    void Say(const GUILDCHAT_DATA_S& line);
    FIELDS(guild, members, asking, chat, asked, tLeft, last, tLived, leftGuilds, leftMembers, leftChat)
};
inline Kept<Membership> membership;

constexpr int SmallestGift = 300; // experience and points, as the window promises

// How often a member may fight the guild's boss each day.
U8 RaidEntriesOf(const GUILD_MEMBER_DATA_S& member);

// All guilds but the player's own, if he has founded it.
namespace Guilds {

List<GUILD_DATA_S> All();
// Without a number when there is none of that name.
GUILD_DATA_S Find(std::string_view name);
List<GUILD_MEMBER_DATA_S> MembersOf(std::string_view name);
// Where somebody belongs now; empty for nowhere.
Text<16> Of(const Person& person);

}

// The one reply that tells of a guild, whatever the question was.
GUILD_INFO_RES_S_TO_C TellGuild(NET_RESULT result, const GUILD_DATA_S& guild,
                                const List<GUILD_MEMBER_DATA_S>& members);
