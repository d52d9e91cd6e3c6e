/*
 * Scores, ranks and rewards of two raids are kept for the player and worked out anew for everyone
 * else. A ranking isn't stored: StandingsSince builds and sorts it on each request. BeginPeriods
 * closes a day or week that has run out, so it has to run before a current rank is read. A
 * finished battle goes from a mode's end through Count, which changes the score and tells the game
 * what InfoOf makes of it. The kingdoms' war borrows the scores of the first raid.
 */
#include "data/tables/VipTbl.h"
#include "net/protocol/Raid.h"

#include "core/Def.h"
#include "data/tables/RewTbl.h"
#include "net/protocol/KingdomWar.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/User.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Friends.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Modes.h"
#include "practice/answers/Player.h"

// Entries, points, rankings and rewards: of the raid, which is 0, of the real-time raid, which is 1, and of
// the kingdoms' war. Who is how good at one of them is nearly who is how strong.

namespace {

// Lives only as long as one answer is being made, as person points to an entry of People::All()
// and isn't a copy.
struct Standing {
    const Person* person; // none for the player
    int score;
};

// The values are also indices into the arrays of Raids, so they have to stay 0 and 1.
enum { Raid, RealTimeRaid };

// Nothing is random here, so a person has the same score each time a ranking is built. With level
// 50 and rank 10, luck in the first raid is 30 % 17 = 13 and the score 50 * (1200 + 585) = 89250.
int ScoreOf(const Person& person, int raid) {
    int luck = person.rank * (raid + 3) % 17;
    // Level 57 and luck 6 give 5 * 100 * (1 + 3) = 2000; both divisions drop the remainder, so
    // scores are whole hundreds and nobody below level 10 has any.
    if (raid == RealTimeRaid) return person.level / 10 * 100 * (1 + luck / 2); // so many battles in a week
    return person.level * (1'200 + 45 * luck);
}

// The first counts by day, the other by week.
std::int64_t PeriodOf(int raid, std::int64_t time) { return raid == Raid ? DayOf(time) : WeekOf(time); }
// BeginOf wants a day, so a week is first turned into its Monday.
std::int64_t BeginOfPeriod(int raid, std::int64_t time) {
    return BeginOf(raid == Raid ? DayOf(time) : MondayOf(WeekOf(time)));
}

// Each array is indexed by raid. score and battles belong to the running period, oldRank and
// hasReward to the last one in which the player had a rank.
struct Raids {
    Array<I32, 2> score{}, battles{}, oldRank{};
    Array<U8, 2> hasReward{};
    // The moment up to which the periods are settled; StandingsOf takes its period from here, not
    // from the clock.
    I64 tCounted;

    void Lend() {
        score = {I32(0), I32(2'300)}; // today he hasn't fought yet
        battles = {I32(0), I32(6)};
        oldRank = {I32(171), I32(183)};
        hasReward = {U8(1), U8(1)};
        // Without this the periods would look long past, and the next BeginPeriods would clear the
        // scores set above.
        tCounted = Now();
    }
    void BeginPeriods();
    FIELDS(score, battles, oldRank, hasReward, tCounted)
};
Kept<Raids> raids;

// The best first.
List<Standing> StandingsSince(std::int64_t begin, int raid) {
    constexpr int Takes = 10 * Minute;
    List<Standing> all;
    for (const Person& person : People::All())
        if (person.HasFoughtSince(begin, Takes)) all.push_back({&person, ScoreOf(person, raid)});
    // The player is listed whatever begin is, but only with points: battles that brought none
    // leave him without a rank.
    if (raids->score[raid] > 0) all.push_back({nullptr, raids->score[raid]});
    // The sort isn't stable, so people with equal scores may stand in either order.
    std::ranges::sort(all, std::greater(), &Standing::score);
    return all;
}
// Going by tCounted lets BeginPeriods still see the ranking of the period that has just ended. All
// others have to call BeginPeriods first to get the present one.
List<Standing> StandingsOf(int raid) { return StandingsSince(BeginOfPeriod(raid, raids->tCounted), raid); }

// 0 for a player who hasn't fought.
int OwnRank(int raid) {
    List<Standing> all = StandingsOf(raid);
    auto own = std::ranges::find(all, nullptr, &Standing::person);
    return own == all.end() ? 0 : People::RankAt(own - all.begin());
}

// Goes by oldRank, so a reward has to be worked out before a new rank is written there.
const CRankRewData& RewardFor(int raid) {
    return TierFor(raids->oldRank[raid], raid == Raid ? RaidRewTbl::GetData : RealRaidRewTbl::GetData);
}

// Whoever took part in the last one has earned something.
void Raids::BeginPeriods() {
    for (int raid : {Raid, RealTimeRaid}) {
        if (PeriodOf(raid, tCounted) == PeriodOf(raid, Now())) continue;
        // With rank 0 he took no part: oldRank and hasReward stay, and a reward from before can
        // still be collected.
        if (int rank = OwnRank(raid)) {
            // An uncollected reward moves to the gifts now, as the next lines overwrite the rank
            // it depends on.
            if (hasReward[raid])
                gifts->Keep(RewardFor(raid), {"Raid: not collected in time", "레이드: 받지 않은 보상",
                                              "Raid: nicht abgeholt"});
            oldRank[raid] = rank;
            hasReward[raid] = 1;
        }
        // Only after OwnRank, which needs the old score.
        score[raid] = battles[raid] = 0;
    }
    // Comes after the loop, because both raids compare with the old time and rank by it.
    tCounted = Now();
}

RAID_RANK_DATA_S RecordOf(const Standing& standing, int rank) {
    RAID_RANK_DATA_S record{.nRanking = I32(rank), .nScore = I32(standing.score), .nJoinNum = I32(4)};
    record.szUserName = standing.person ? Text<14>(standing.person->name) : player->data.chName;
    record.byLevel = standing.person ? U8(standing.person->level) : player->data.byLevel;
    record.LeaderUnitData = People::InRanking(standing.person ? standing.person->Leader() : heroes->Face());
    return record;
}

// Both are always open.
RAID_INFO_RES_S_TO_C InfoOf(int raid) {
    // Has to come first, or rank and oldRank would still be those of the period before.
    raids->BeginPeriods();
    int rank = OwnRank(raid), oldRank = raids->oldRank[raid];
    RAID_INFO_RES_S_TO_C res{
        .byType = U8(raid), .byActive = U8(1), .End_Daily = U8(6), .End_Hour = U8(23), .End_Min = U8(59)};
    res.RaidData.szUserName = player->data.chName;
    res.RaidData.nRanking = rank;
    res.RaidData.nScore = raids->score[raid];
    res.RaidData.nJoinNum = raids->battles[raid];
    res.RaidData.byPercent = People::PercentAt(rank);
    res.RaidData.nOldRanking = oldRank;
    res.RaidData.byOldPercent = People::PercentAt(oldRank);
    res.RaidData.byRewardState = raids->hasReward[raid];
    return res;
}

TOTAL_RAID_RANK_INFO_RES_S_TO_C RankAll(int raid, U8 type) {
    TOTAL_RAID_RANK_INFO_RES_S_TO_C res{.byRankType = type};
    List<Standing> all = StandingsOf(raid);
    // The shorter of list and array sets the end; places left over keep their defaults.
    for (std::size_t i = 0; i < std::min(all.size(), res.aRankData.size()); ++i)
        res.aRankData[i] = RecordOf(all[i], static_cast<int>(i) + 1);
    return res;
}

// A friend keeps his rank among all: friends at places 0 and 7 of the list get RankAt(0) and
// RankAt(7). The player, who has no person, is left out.
FRIEND_RAID_RANK_INFO_RES_S_TO_C RankFriends(int raid, U8 type) {
    FRIEND_RAID_RANK_INFO_RES_S_TO_C res{.byRankType = type, .byEnd = U8(1)};
    List<Standing> all = StandingsOf(raid);
    List<RAID_RANK_DATA_S> records;
    for (std::size_t i = 0; i < all.size(); ++i)
        if (all[i].person && friends->Has(all[i].person->name))
            records.push_back(RecordOf(all[i], People::RankAt(i)));
    res.wCnt = Fill(res.aRankData, records);
    return res;
}

// Who is good at raids is good at the kingdoms' war, in which the player hasn't fought yet.
KINGDOM_WAR_RANK_INFO_RES_S_TO_C RankWarriors(U8 type) {
    constexpr int Friends = 3;
    KINGDOM_WAR_RANK_INFO_RES_S_TO_C res{.byRankType = type};
    int rank = 0;
    std::size_t count = 0;
    // A begin of 0 lets in whoever has fought at any time, not just today.
    for (const Standing& standing : StandingsSince(0, Raid)) {
        if (!standing.person || count == res.aRankData.size()) continue;
        // Counted before friends are picked out, so friends who are second and fifth show ranks 2
        // and 5.
        ++rank;
        if (type == Friends && !friends->Has(standing.person->name)) continue;
        RAID_RANK_DATA_S record = RecordOf(standing, rank);
        res.aRankData[count++] = {record.szUserName, record.byLevel,      record.nRanking,      record.nScore,
                                  record.nJoinNum,   record.byArenaClass, record.LeaderUnitData};
    }
    return res;
}

// A battle is over, and the game hears at once how the player stands now.
void Count(int raid, int points) {
    // A battle that ends after midnight thus counts for the new day; otherwise its points would go
    // to the old one and be cleared with it.
    raids->BeginPeriods();
    raids->score[raid] += points;
    raids->battles[raid] += 1;
    Server::Tell(InfoOf(raid));
}

RECEIVE_RAID_REWARD_RES_S_TO_C Reward(int raid) {
    RECEIVE_RAID_REWARD_RES_S_TO_C res;
    // The flag is read and cleared in one step, so a second request is refused. No period is begun
    // here: the reward is for oldRank as BeginPeriods last left it.
    if (!std::exchange(raids->hasReward[raid], U8(0))) {
        res.nResult = NET_RESULT::RES_ALREADY_RECEIVED_REWARD;
        return res;
    }
    bag->Win(RewardFor(raid), res.aGacha);
    return res;
}

}

// What his parties have done to the boss counts, also when they have lost.
static const Mode raidRules{{
    .type = eStageType::Raid,
    .enter =
        [](const CStageData&, const ENTER_STAGE_REQ_C_TO_S&, ENTER_STAGE_RES_S_TO_C& res) {
            if (player->data.byRaidCnt == 0) return NET_RESULT::RES_WRONG_RAID_COUNT;
            // The entry is gone on entering, however the battle ends. The check above keeps the
            // unsigned count from wrapping below 0.
            player->data.byRaidCnt -= 1;
            res.byRaidCnt = player->data.byRaidCnt;
            return NET_RESULT::RES_SUCCESS;
        },
    .end =
        [](const CStageData&, bool, BATTLE_REWARD_RES_S_TO_C&) {
            constexpr int DamagePerPoint = 20;
            // The division drops the rest: 1990 damage give 99 points.
            Count(Raid, Mode::report.nAccuDamageInStage / DamagePerPoint);
        },
}};

// An entry is used up by a battle that has come to its end.
static const Mode realTimeRaidRules{{
    .type = eStageType::RealTimeRaid,
    .enter =
        [](const CStageData&, const ENTER_STAGE_REQ_C_TO_S&, ENTER_STAGE_RES_S_TO_C&) {
            return player->data.byRealRaidCnt == 0 ? NET_RESULT::RES_WRONG_RAID_COUNT
                                                   : NET_RESULT::RES_SUCCESS;
        },
    .end =
        [](const CStageData& stage, bool hasWon, BATTLE_REWARD_RES_S_TO_C& res) {
            player->data.byRealRaidCnt -= 1;
            res.byRealRaidCnt = player->data.byRealRaidCnt;
            // A defeat adds no points but still counts as a battle.
            Count(RealTimeRaid, hasWon ? static_cast<int>(stage.nClearPoint) : 0);
        },
}};

static const Answers answers{
    [](const INDUN_UPDATE_COUNT_REQ_C_TO_S&) {
        if (!player->Pay(&USER_DATA_S::nGem, Def::REAL_RAID_INIT_COST_GEM))
            return Refused<INDUN_UPDATE_COUNT_RES_S_TO_C>(NET_RESULT::RES_NEED_MORE_GEM);
        // The entries are set to the most that his VIP grade allows, not added to those he has
        // left.
        player->data.byRealRaidCnt = User::MostEntries(
            Def::REAL_RAID_REMAIN_CNT, eVipContentsType::eVCT_RealTimeRaid, player->data.nVipGrade);
        return INDUN_UPDATE_COUNT_RES_S_TO_C{.byRealRaidCnt = player->data.byRealRaidCnt,
                                             .nGem = player->data.nGem};
    },
    [](const USERINFO_REQ_C_TO_S&) {
        return Replies{InfoOf(Raid), InfoOf(RealTimeRaid)};
    },
    // The types are: friends, all; in the real-time raid friends, all.
    [](const RAID_RANK_INFO_REQ_C_TO_S& req) -> Replies {
        raids->BeginPeriods();
        // Types 0 and 1 are the first raid, 2 and 3 the second, and the even ones are for friends:
        // 3 asks for everybody in the real-time raid. From 4 on there is no reply.
        int raid = req.byRankType / 2;
        if (raid > RealTimeRaid) return {};
        return req.byRankType % 2 == 0 ? Replies(RankFriends(raid, req.byRankType))
                                       : Replies(RankAll(raid, req.byRankType));
    },
    [](const RECEIVE_RAID_REWARD_REQ_C_TO_S& req) { return Reward(req.byType == 1 ? RealTimeRaid : Raid); },
    [](const KINGDOM_WAR_RANK_INFO_REQ_C_TO_S& req) { return RankWarriors(req.byRankType); },
    [](const KINGDOM_WAR_AREA_INFO_REQ_C_TO_S&) {
        KINGDOM_WAR_AREA_INFO_RES_S_TO_C res;
        for (int i = 0; i < std::ssize(res.aAreaData); ++i) res.aAreaData[i].byAreaIndex = i;
        return res;
    },
    // Nobody has fought in it yet.
    [](const RECEIVE_KINGDOM_WAR_REWARD_REQ_C_TO_S&) {
        return RECEIVE_KINGDOM_WAR_REWARD_RES_S_TO_C{{I32(NET_RESULT::RES_ALREADY_RECEIVED_REWARD)}};
    },
};
