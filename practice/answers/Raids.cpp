#include "net/protocol/Raid.h"

#include "data/tables/RewTbl.h"
#include "net/protocol/KingdomWar.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/User.h"
#include "practice/Answers.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Friends.h"
#include "practice/answers/Player.h"

// Rankings and rewards: of the raid, which is 0, of the real-time raid, which is 1, and of the kingdoms' war.
// Who is how good at one of them is nearly who is how strong.

namespace {

struct Standing {
    const Person* person; // none for the player
    int score;
};

int ScoreOf(const Person& person, int raid) {
    int luck = person.rank * (raid + 3) % 17;
    return person.level * (1'200 + 45 * luck);
}

struct Raids {
    Array<I32, 2> score{};
    Array<U8, 2> hasReward{};

    void Lend() {
        score = {I32(78'400), I32(91'250)};
        hasReward = {U8(1), U8(1)};
    }
    FIELDS(score, hasReward)
};
Kept<Raids> raids;

// The best first.
List<Standing> StandingsOf(int raid) {
    List<Standing> all;
    for (const Person& person : People::All()) all.push_back({&person, ScoreOf(person, raid)});
    if (raids->score[raid] > 0) all.push_back({nullptr, raids->score[raid]});
    std::ranges::sort(all, std::greater(), &Standing::score);
    return all;
}

RAID_RANK_DATA_S RecordOf(const Standing& standing, int rank) {
    RAID_RANK_DATA_S record{.nRanking = I32(rank), .nScore = I32(standing.score), .nJoinNum = I32(4)};
    record.szUserName = standing.person ? Text<14>(standing.person->name) : player->data.chName;
    record.byLevel = standing.person ? U8(standing.person->level) : player->data.byLevel;
    if (standing.person) record.LeaderUnitData = standing.person->LeaderInRanking();
    return record;
}

RAID_INFO_RES_S_TO_C InfoOf(int raid) {
    List<Standing> all = StandingsOf(raid);
    auto own = std::ranges::find(all, nullptr, &Standing::person);
    int rank = own == all.end() ? 0 : People::RankAt(own - all.begin());
    RAID_INFO_RES_S_TO_C res{.byType = U8(raid), .byActive = U8(1), .End_Hour = U8(24)};
    res.RaidData.szUserName = player->data.chName;
    res.RaidData.nRanking = rank;
    res.RaidData.nScore = raids->score[raid];
    res.RaidData.byPercent = rank ? 12 : 0;
    res.RaidData.nOldRanking = rank ? rank + 9 : 0;
    res.RaidData.byOldPercent = rank ? 15 : 0;
    res.RaidData.byRewardState = raids->hasReward[raid];
    return res;
}

TOTAL_RAID_RANK_INFO_RES_S_TO_C RankAll(int raid, U8 type) {
    TOTAL_RAID_RANK_INFO_RES_S_TO_C res{.byRankType = type};
    List<Standing> all = StandingsOf(raid);
    for (std::size_t i = 0; i < std::min(all.size(), res.aRankData.size()); ++i)
        res.aRankData[i] = RecordOf(all[i], static_cast<int>(i) + 1);
    return res;
}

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
    for (const Standing& standing : StandingsOf(0)) {
        if (!standing.person || count == res.aRankData.size()) continue;
        ++rank;
        if (type == Friends && !friends->Has(standing.person->name)) continue;
        RAID_RANK_DATA_S record = RecordOf(standing, rank);
        res.aRankData[count++] = {record.szUserName, record.byLevel,      record.nRanking,      record.nScore,
                                  record.nJoinNum,   record.byArenaClass, record.LeaderUnitData};
    }
    return res;
}

RECEIVE_RAID_REWARD_RES_S_TO_C Reward(int raid) {
    RECEIVE_RAID_REWARD_RES_S_TO_C res;
    if (!std::exchange(raids->hasReward[raid], U8(0))) {
        res.nResult = NET_RESULT::RES_ALREADY_RECEIVED_REWARD;
        return res;
    }
    constexpr int Tier = 9;
    Row<CRankRewData> tier = raid == 0 ? RaidRewTbl::GetData(Tier) : RealRaidRewTbl::GetData(Tier);
    for (int i = 0; i < std::ssize(tier->aReward); ++i)
        res.aGacha[i] = bag->Win(tier->aReward[i].Code, tier->aReward[i].nValue);
    return res;
}

}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) {
        return Replies{InfoOf(0), InfoOf(1)};
    },
    // The types are: friends, all; in the real-time raid friends, all.
    [](const RAID_RANK_INFO_REQ_C_TO_S& req) -> Replies {
        int raid = req.byRankType / 2;
        if (raid > 1) return {};
        return req.byRankType % 2 == 0 ? Replies(RankFriends(raid, req.byRankType))
                                       : Replies(RankAll(raid, req.byRankType));
    },
    [](const RECEIVE_RAID_REWARD_REQ_C_TO_S& req) { return Reward(req.byType == 1 ? 1 : 0); },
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
