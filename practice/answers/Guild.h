#pragma once

#include "net/protocol/Guild.h"
#include "net/protocol/NetResult.h"
#include "practice/Account.h"
#include "practice/Make.h"

// The player's guild as the server knows it, and the others that he can join or fight. Whatever a guild does
// has answers in a file of its own, which read and change this record:
//
//     membership->Live();
//     membership->Player()->byAttend = 1;

struct Membership {
    GUILD_DATA_S guild;                // without a number: the player has none
    List<GUILD_MEMBER_DATA_S> members; // he is among them
    List<GUILD_MEMBER_DATA_S> asking;  // who would like to join
    List<GUILDCHAT_DATA_S> chat;
    Text<16> asked; // the guild that the player would like to join
    Text<16> left;  // his last one, and when he left it
    I64 tLeft;
    I64 tLived;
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
    // What the last day's damage has earned the player, by mail, unless he has had it.
    void SendRaidReward();

    void Lend();
    void Say(const GUILDCHAT_DATA_S& line);
    FIELDS(guild, members, asking, chat, asked, left, tLeft, tLived)
};
inline Kept<Membership> membership;

constexpr int SmallestGift = 300; // experience and points, as the window promises

// How often a member may fight the guild's boss each day.
U8 RaidEntriesOf(const GUILD_MEMBER_DATA_S& member);

// All guilds but one that the player has founded.
namespace Guilds {

List<GUILD_DATA_S> All();
// Without a number when there is none of that name.
GUILD_DATA_S Find(std::string_view name);
List<GUILD_MEMBER_DATA_S> MembersOf(std::string_view name);

}

// The one reply that tells of a guild, whatever the question was.
GUILD_INFO_RES_S_TO_C TellGuild(NET_RESULT result, const GUILD_DATA_S& guild,
                                const List<GUILD_MEMBER_DATA_S>& members);
