/*
 * Runs the guild raid from entry to reward. TakeEntry and CountDamage are hooked into the stage's
 * start and end, and Raid books the damage of the player as well as that of the other members.
 * Rank sets this day's total, nRaidPoint, against totals worked out for the other guilds. Rewards
 * go by nRaidOldPoint instead, and the member's flag sees to it that they are sent once.
 */
#include "core/Def.h"
#include "data/tables/StageTbl.h"
#include "player/ServerDate.h"
#include "practice/Answers.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Guild.h"
#include "practice/answers/Modes.h"
#include "practice/answers/Player.h"

// The raid of the player's guild: whoever fights adds his damage to the guild's, which is ranked and, a day
// later, rewarded.

namespace {

using enum NET_RESULT;

// The better the guild was, the more everybody gets: in guild coins and gems.
struct Prize {
    int points, coins, gems;
};
// Ordered from the highest threshold down, because the search takes the first one that is reached.
// The last row, with 1, catches every positive total.
constexpr Prize prizes[] = {
    {Def::GUILD_RAID_S_RANK, 400, 60}, {Def::GUILD_RAID_A_RANK, 300, 40}, {Def::GUILD_RAID_B_RANK, 220, 30},
    {Def::GUILD_RAID_C_RANK, 160, 20}, {Def::GUILD_RAID_D_RANK, 100, 15}, {1, 50, 10},
};

// True in the first half hour of a day, when rewards can't be collected yet: 29 minutes after the
// day began they are refused, after 30 they are given.
bool IsCounting() {
    constexpr int HalfAnHour = Hour / 2;
    return Now() - BeginOf(DayOf(Now())) < HalfAnHour;
}

int BossOfToday() {
    constexpr int Sunday = 471;
    // The bosses' stages follow each other from Sunday on: a Wednesday, weekday 3, gives 474.
    return Sunday + ServerDate(Now()).weekday;
}

NET_RESULT TakeEntry(const CStageData& stage, const ENTER_STAGE_REQ_C_TO_S&, ENTER_STAGE_RES_S_TO_C& res) {
    // A new day has to begin first, or the entries and the boss might belong to different days.
    membership->Live();
    GUILD_MEMBER_DATA_S* member = membership->Player();
    if (!member || member->byRaidCnt == 0 || stage.wIdx != BossOfToday()) return RES_DONT_HAVE_LICENSE;
    // The entry is spent on the way in; how the fight ends makes no difference to it.
    member->byRaidCnt -= 1;
    res.byGuildRaidCnt = member->byRaidCnt;
    return RES_SUCCESS;
}

// The damage counts whether the fight was won or lost. The player may have no guild by now, hence
// the check.
void CountDamage(const CStageData&, bool, BATTLE_REWARD_RES_S_TO_C&) {
    GUILD_MEMBER_DATA_S* member = membership->Player();
    if (!member) return;
    membership->Raid(*member, Mode::report.nAccuDamageInStage);
    Server::Tell(GUILD_RAID_POINT_UPDATE_RES_S_TO_C{{I32(RES_GUILD_RAID_POINT_UPDATE_SUCCESS)},
                                                    membership->guild.nRaidPoint,
                                                    member->nRaidPoint,
                                                    member->nTopRaidPoint});
}

// The others fight as well as somebody of their level can, on some days better than on others.
int DamageOf(const Person& person) {
    constexpr int Percent = 100, Worst = 80;
    // The remainder lies between 0 and 40, so the form is 80 to 120 percent and stays the same all
    // day. Level 50 on day 100 gives 1650 % 41 = 10, a form of 90, and so 95000 * 90 / 100 = 85500
    // damage.
    int form = Worst + static_cast<int>((person.level * 7 + DayOf(Now()) * 13) % 41);
    return person.level * person.level * 38 * form / Percent;
}
// All or nothing: whoever passes is credited with all his fights, by Rank and by RaidAllDay.
bool HasFoughtToday(const Person& person) {
    constexpr int Longest = 3 * 60;
    return person.HasFoughtSince(BeginOf(DayOf(Now())), Def::GUILD_MAX_RAID_CNT * Longest);
}

const Mode raid{{.type = eStageType::GuildRaid, .enter = TakeEntry, .end = CountDamage}};

GUILD_RAID_RANK_RES_S_TO_C Rank() {
    membership->Live();
    List<GUILD_DATA_S> guilds = Guilds::All();
    // The player's guild may be in the list as well. It is taken out and added again below from
    // membership, which has the points really fought for.
    std::erase_if(guilds, [](auto& guild) { return guild.szName == membership->guild.szName; });
    for (GUILD_DATA_S& guild : guilds) {
        guild.nRaidPoint = 0;
        for (const GUILD_MEMBER_DATA_S& member : Guilds::MembersOf(ToText(guild.szName)))
            if (const Person& person = *People::Find(ToText(member.szName)); HasFoughtToday(person))
                guild.nRaidPoint += Def::GUILD_MAX_RAID_CNT * DamageOf(person);
    }
    guilds.push_back(membership->guild);
    // Equal totals keep their order, so the player's guild, added last, stands behind others with
    // the same points.
    std::ranges::stable_sort(guilds, std::greater(), &GUILD_DATA_S::nRaidPoint);

    GUILD_RAID_RANK_RES_S_TO_C res{{I32(RES_GUILD_RAID_RANK_DATA_SUCCESS)}};
    for (std::size_t place = 0; place < guilds.size(); ++place) {
        const GUILD_DATA_S& guild = guilds[place];
        // A guild without points has place 0, which means unranked. The player's own rank is
        // reported even when it doesn't fit into the list.
        GUILD_RANK_DATA_S rank{.nRanking = I32(guild.nRaidPoint > 0 ? int(place) + 1 : 0),
                               .szGuildName = guild.szName,
                               .nLv = guild.nLv,
                               .nPoint = guild.nRaidPoint,
                               .nLastRank = I32(int(guilds.size()))};
        if (guild.szName == membership->guild.szName) res.myRankData = rank;
        if (rank.nRanking > 0 && place < res.aRankData.size()) res.aRankData[place] = rank;
    }
    return res;
}

bool HasReward() {
    GUILD_MEMBER_DATA_S* member = membership->Player();
    return member && !member->byRaidReward && membership->guild.nRaidOldPoint > 0;
}

Replies Reward() {
    if (!HasReward() || IsCounting())
        return Refused<GUILD_RAID_REWARD_RES_S_TO_C>(RES_GUILD_RAID_REWARD_FAILED);
    // The reply only names the total; coins and gems go out through SendRaidReward.
    int points = membership->guild.nRaidOldPoint;
    membership->SendRaidReward();
    return GUILD_RAID_REWARD_RES_S_TO_C{{I32(RES_GUILD_RAID_REWARD_SUCCESS)}, I32(points)};
}

GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C Refill() {
    using Reply = GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C;
    GUILD_MEMBER_DATA_S* member = membership->Player();
    // Entries can be bought only when none are left, so a refill never overwrites a remaining one.
    if (!member || member->byRaidCnt > 0) return Refused<Reply>(RES_FAILED);
    if (!player->Pay(&USER_DATA_S::nGem, Def::GUILD_INIT_RAID_CNT_COST))
        return Refused<Reply>(RES_NEED_MORE_GEM);
    member->byRaidCnt = RaidEntriesOf(*member);
    return {{}, player->data.nGem, member->byRaidCnt};
}

}

void Membership::SendRaidReward(bool isTooLate) {
    // HasReward also guarantees what follows: that there is a player, and that the total is at
    // least 1, so the search always ends at a prize.
    if (!HasReward()) return;
    // Marked before anything is sent, so that another call finds no reward.
    Player()->byRaidReward = 1;
    const Prize& prize =
        *std::ranges::find_if(prizes, [&](auto& each) { return guild.nRaidOldPoint >= each.points; });
    const Line late = {"Guild raid: not collected in time", "길드 레이드: 받지 않은 보상",
                       "Gildenraid: nicht abgeholt"};
    for (const Present& reward : {Present{eGiftType::GuildRaid, "IGCoin000", prize.coins, eRewardType::GCoin},
                                  Present{eGiftType::GuildRaid, "IGem00000", prize.gems, eRewardType::Gem}})
        Server::Tell(isTooLate ? gifts->Keep(reward, late) : gifts->Add(reward));
}

void Membership::Raid(GUILD_MEMBER_DATA_S& member, int damage) {
    guild.nRaidPoint += damage;
    member.nRaidPoint += damage;
    // The sums grow with each fight, but this is the best single one: 500 and then 300 give a sum
    // of 800 and a top of 500.
    member.nTopRaidPoint = std::max<int>(member.nTopRaidPoint, damage);
}
void Membership::RaidAllDay(GUILD_MEMBER_DATA_S& member) {
    const Person* person = People::Find(ToText(member.szName));
    if (!person || !HasFoughtToday(*person)) return;
    // Uses up the entries that are left, so a second call on the same day adds nothing.
    for (; member.byRaidCnt > 0; member.byRaidCnt -= 1) Raid(member, DamageOf(*person));
}

static const Answers answers{
    [](const GUILD_RAID_RANK_REQ_C_TO_S&) { return Rank(); },
    [](const GUILD_RAID_ENTER_REQ_C_TO_S&) {
        // Only tells whether there is an entry; TakeEntry is what spends it.
        GUILD_MEMBER_DATA_S* member = membership->Player();
        bool hasEntry = member && member->byRaidCnt > 0;
        return GUILD_RAID_ENTER_RES_S_TO_C{{I32(hasEntry ? RES_SUCCESS : RES_FAILED)}, I64(Now())};
    },
    [](const GUILD_INIT_REMAIN_RAID_CNT_REQ_C_TO_S&) { return Refill(); },
    [](const GUILD_RAID_REWARD_REQ_C_TO_S&) { return Reward(); },
};
