/*
 * Handles the daily duties of a guild member and the growth of the guild, all on the shared
 * membership record. Attending and contributing bring the guild experience, which allows levels;
 * levels bring skill points, and these together with guild points buy skills. Coins go to the
 * player himself. Each handler makes its checks before it changes anything, so a refusal leaves
 * the record as it was.
 */
#include "guild/GuildDay.h"
#include "core/Def.h"
#include "data/tables/ExpTbl.h"
#include "guild/GuildSkills.h"
#include "practice/Answers.h"
#include "practice/answers/Guild.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

// What the player does for his guild each day, and what the guild makes of it: levels and skills.

namespace {

using enum NET_RESULT;
using enum eQuestGoal;

struct Gift {
    int points; // experience and points for the guild, and as many of his own for the player
    int coins;
    eQuestGoal deed;
};
// The request's kind indexes this table and Guild::Contributions alike, so both must keep the same
// order. Kind 1 costs what Contributions[1] says and brings 700 points and 60 coins.
constexpr Gift gifts[] = {{SmallestGift, 30, Guild_Contribute_Low},
                          {700, 60, Guild_Contribute_Mid},
                          {1500, 150, Guild_Contribute_High}};
constexpr int AttendExp = 50;

// Reads the totals when it is called, so call it after the change that it is to report.
GUILD_UPDATE_EXP_POINT_RES_S_TO_C TellProgress() {
    return {{I32(RES_GUILD_UPDATE_EXP_POINT_SUCCESS)},
            I32(int(membership->guild.nExp)),
            I32(int(membership->guild.nPoint))};
}

void Earn(int coins) {
    player->data.nGuildCoin += coins;
    player->TellMoney();
}

Replies Attend() {
    GUILD_MEMBER_DATA_S* member = membership->Player();
    if (!member || member->byAttend) return Refused<GUILD_ATTEND_RES_S_TO_C>(RES_GUILD_ATTEND_FAILED);
    membership->Attend(*member);
    // Comes on top of what membership->Attend does, and before TellProgress reads the total.
    membership->guild.nExp += AttendExp;
    Happened(GuildAttendance);
    return {GUILD_ATTEND_RES_S_TO_C{{I32(RES_GUILD_ATTEND_SUCCESS)}}, TellProgress()};
}

GUILD_ATTEND_REWARD_RES_S_TO_C Reward() {
    GUILD_MEMBER_DATA_S* member = membership->Player();
    U16 attended = membership->guild.wBeforeAttend;
    // Only wBeforeAttend and the reward flag count here, not byAttend: a member can collect before
    // he has attended himself.
    if (!member || member->byAttendReward || attended == 0)
        return Refused<GUILD_ATTEND_REWARD_RES_S_TO_C>(RES_GUILD_ATTEND_REWARD_FAILED);
    member->byAttendReward = 1;
    Earn(Def::GUILD_ATTEND_COINS * Guild::AttendGrade(attended));
    return {{I32(RES_GUILD_ATTEND_REWARD_SUCCESS)}, attended};
}

Replies Contribute(int kind) {
    GUILD_MEMBER_DATA_S* member = membership->Player();
    // The upper bound protects both tables that kind indexes below.
    if (!member || member->byContribute || kind >= std::ssize(gifts))
        return Refused<GUILD_CONTRIBUTE_RES_S_TO_C>(RES_GUILD_CONTRIBUTE_FAILED);
    const Guild::Contribution& price = Guild::Contributions[kind];
    // Paying is the last check, so nothing can be refused once the money is gone.
    if (player->Pay(price.money, price.nCost) != RES_SUCCESS)
        return Refused<GUILD_CONTRIBUTE_RES_S_TO_C>(RES_GUILD_CONTRIBUTE_MORE_COST);
    const Gift& gift = gifts[kind];
    membership->Contribute(*member, gift.points);
    Earn(gift.coins);
    // One contribution counts for two quest goals: contributing at all, and this size of gift.
    Happened(GuildContribute);
    Happened(gift.deed);
    return {GUILD_CONTRIBUTE_RES_S_TO_C{{I32(RES_GUILD_CONTRIBUTE_SUCCESS)}, member->byContribute, U8(kind)},
            TellProgress(),
            GUILD_UPDATE_REPUTE_RES_S_TO_C{{I32(RES_GUILD_UPDATE_REPUTE_SUCCESS)}, member->nGuildPoint}};
}

// Experience is compared with what the present level's row asks for, but not spent, so nExp goes
// on growing across levels. One request raises one level, and every refusal has the same result.
GUILD_LV_UP_RES_S_TO_C LevelUp() {
    GUILD_DATA_S& guild = membership->guild;
    Row<CGuildExpData> level = GuildExpTbl::GetData(guild.nLv);
    if (!membership->IsMaster() || guild.nLv >= Def::GUILD_LV_MAX || !level || guild.nExp < level->nGuildExp)
        return Refused<GUILD_LV_UP_RES_S_TO_C>(RES_GUILD_LV_UP_MORE_EXP);
    guild.nLv += 1;
    guild.bySkillPoint += Def::GUILD_SKILL_POINT;
    return {{I32(RES_GUILD_LV_UP_SUCCESS)}, guild.nLv, I32(int(guild.nExp)), guild.bySkillPoint};
}

GUILD_SKILL_UP_RES_S_TO_C Learn(int index) {
    GUILD_DATA_S& guild = membership->guild;
    List<Row<CSkillData>> skills = Guild::GuildSkills();
    // The index is checked before it is used on aSkill. No skill may pass the guild's level: in a
    // guild of level 3, a skill at 2 can still rise and one at 3 can't.
    if (!membership->IsMaster() || index < 0 || index >= std::ssize(skills) ||
        guild.aSkill[index] >= guild.nLv)
        return Refused<GUILD_SKILL_UP_RES_S_TO_C>(RES_GUILD_SKILL_UP_FAILED);
    // The price depends on the skill's present level, so it is taken before the level rises.
    int price = Guild::SkillUpCost(*skills[index], guild.aSkill[index]);
    if (guild.bySkillPoint == 0) return Refused<GUILD_SKILL_UP_RES_S_TO_C>(RES_GUILD_SKILL_UP_MORE_SP);
    if (guild.nPoint < price) return Refused<GUILD_SKILL_UP_RES_S_TO_C>(RES_GUILD_SKILL_UP_MORE_GP);
    guild.nPoint -= price;
    guild.bySkillPoint -= 1;
    guild.aSkill[index] += 1;
    return {{I32(RES_GUILD_SKILL_UP_SUCCESS)}, I32(int(guild.nPoint)), guild.bySkillPoint, guild.aSkill};
}

GUILD_SKILL_RESET_RES_S_TO_C Forget() {
    GUILD_DATA_S& guild = membership->guild;
    if (!membership->IsMaster() || guild.nPoint < Def::GUILD_SKILL_RESET_COST)
        return Refused<GUILD_SKILL_RESET_RES_S_TO_C>(RES_GUILD_SKILL_RESET_MORE_COST);
    guild.nPoint -= Def::GUILD_SKILL_RESET_COST;
    // Skill points are worked out anew from the level and not added up from the skills: at level 4
    // there are four times GUILD_SKILL_POINT. Guild points spent on the skills don't come back.
    guild.bySkillPoint = Def::GUILD_SKILL_POINT * guild.nLv;
    guild.aSkill = {};
    return {{I32(RES_GUILD_SKILL_RESET_SUCCESS)}, I32(int(guild.nPoint)), guild.bySkillPoint};
}

}

static const Answers answers{
    [](const GUILD_ATTEND_REQ_C_TO_S&) { return Attend(); },
    [](const GUILD_ATTEND_REWARD_REQ_C_TO_S&) { return Reward(); },
    [](const GUILD_CONTRIBUTE_REQ_C_TO_S& req) { return Contribute(req.byContributeGrade); },
    [](const GUILD_LV_UP_REQ_C_TO_S&) { return LevelUp(); },
    [](const GUILD_SKILL_UP_REQ_C_TO_S& req) { return Learn(req.nIndex); },
    [](const GUILD_SKILL_RESET_REQ_C_TO_S&) { return Forget(); },
};
