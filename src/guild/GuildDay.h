#pragma once

#include "data/tables/Rewards.h"
#include "net/protocol/Guild.h"

// What members do for their guild each day, and how it grows by that. All of it is asked for in the guild's
// window.

namespace Guild {

// What a member can give the guild, once a day.
struct Contribution {
    eMoneyType money;
    int nCost;
    std::string_view strThanks;         // the key of a text
    std::string_view strPoint, strCoin; // of what it brings the guild, and the member in guild coins
};
extern const Array<Contribution, 3> Contributions;

void SendGuild_Attend();
void SendAttendReward(); // for how many attended yesterday
void SendGuild_Contribute(int nKind);
void SendGuild_LvUp();

// The size of the reward, from 0 to 5, when this many have attended.
int AttendGrade(int nAttend);
// How much of the way to its next level the guild has behind it; 0 at the last one.
float ShareOfLevel();

// The server's replies
void RecvGuildAttend();
void RecvGuildAttendReward(const GUILD_ATTEND_REWARD_RES_S_TO_C& recv);
void RecvGuildContribute(const GUILD_CONTRIBUTE_RES_S_TO_C& recv);
void RecvGuildUpdateExpPoint(const GUILD_UPDATE_EXP_POINT_RES_S_TO_C& recv);
void RecvGuildUpdateRepute(const GUILD_UPDATE_REPUTE_RES_S_TO_C& recv);
void RecvGuildLvUp(const GUILD_LV_UP_RES_S_TO_C& recv);

}
