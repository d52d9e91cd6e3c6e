/*
 * Answers what the player can look up about the arena, plays the attacks of others on him, and
 * hands out rewards for days, seasons and classes. Lists are put together on request from People,
 * the player's own data and arena; Attacks keeps just who came and when. A won fight leads through
 * ExpectRevenge() to a delayed entry there and a message to the game. The daily reward rests on
 * two times in Attacks, when it was last taken and when it was last seen, so that
 * KeepRewardOfDay() can turn a missed one into a gift before the rank falls.
 */
#include "data/tables/BArenaTbl.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/Pages.h"
#include "practice/Server.h"
#include "practice/answers/Arena.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Guild.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Parties.h"
#include "practice/answers/Player.h"

// What the arena tells about everybody, who attacks the player, and what his place and his class are worth.

namespace {

// Limits the attacks alone. Battles() joins them with up to 20 records of the player's own fights,
// so it may sort 40.
constexpr std::size_t MostBattles = 20;

// How the hero who stands for somebody is named in lists.
struct Face {
    int index, level;
    explicit Face(const UNIT_DATA_S& hero) : index(hero.wIdx), level(hero.byLevel) {}
};

// Level, rank and hero aren't kept here; RecordOf() looks them up anew for each request.
struct Attack {
    Text<14> szName;
    I64 tTime;
};
struct Attacks {
    List<Attack> latest; // the last one first
    // Zero in either means that it hasn't happened yet. tShown moves on with each call of
    // KeepRewardOfDay().
    I64 tReward, tShown; // when he has taken the daily one, and seen it last

    void Lend() {
        // The oldest has to stand first, because Add() puts each one in front of the others:
        // Oswin, 2 hours ago, ends up at the head.
        constexpr std::pair<std::string_view, int> lately[] = {
            {"Mirela", 50}, {"Fiammetta", 31}, {"새벽별", 19}, {"Gunnhild", 7}, {"Oswin", 2}};
        for (auto [name, hoursAgo] : lately) Add(name, Now() - hoursAgo * Hour);
    }
    void Add(std::string_view name, std::int64_t time) {
        People::WasHere(name, time);
        latest.insert(latest.begin(), {Text<14>(name), I64(time)});
        if (latest.size() > MostBattles) latest.pop_back();
    }
    FIELDS(latest, tReward, tShown)
};
Kept<Attacks> attacks;

// The better player wins.
BATTLE_ARENA_RECORD_LIST_DATA RecordOf(const Attack& attack) {
    // Names in Attacks have to be ones that People knows, as the result is used without a check.
    const Person& person = *People::Find(ToText(attack.szName));
    Face face(person.Leader());
    // The result is seen from the player's side, and he wins a tie: at level 40 against 40 byResut
    // is 1.
    return {.szUserName = Text<14>(Account::Name()),
            .szTargetName = attack.szName,
            .wLv = U16(person.level),
            .nRank = I32(arena->RankOf(person)),
            .wUnitIdx = U16(face.index),
            .wUnitLv = U16(face.level),
            .tBattleTime = attack.tTime,
            .byResut = U8(person.level <= player->data.byLevel)};
}

// One of the player's own parties, in the form of those of others.
Person::Party OwnParty(int number) {
    // Places keep their numbers: an empty one, with serial 0, or one whose hero is gone is skipped
    // and stays blank, so that units, equipment and leader still match by index.
    const auto& set = parties->sets[eParty::BattleArena];
    Person::Party party;
    for (int i = 0; i < std::ssize(party.units); ++i) {
        I64 serial = set.aParty[number][i];
        const UNIT_DATA_S* unit = serial == 0 ? nullptr : heroes->Find(serial);
        if (!unit) continue;
        party.units[i] = *unit;
        party.equip[i] = bag->WornBy(*unit);
        if (serial == set.aLeader[number]) party.leader = i;
    }
    return party;
}
Array<ITEM_DATA_S, 5> OwnSoulStones() {
    // Taken from the first scroll; a place whose stone isn't found stays blank.
    Array<ITEM_DATA_S, 5> stones;
    for (int i = 0; i < std::ssize(stones); ++i)
        if (const ITEM_DATA_S* stone = bag->Find(bag->soulScrolls[0].aEquip[i])) stones[i] = *stone;
    return stones;
}

// Rankings

// As far as the game knows everybody by name.
ARENA_RANK_LIST_RES_S_TO_C TheBest() {
    List<BATTLE_ARENA_RANK_LIST_DATA> best;
    auto add = [&](const Text<14>& name, int level, int rank, const UNIT_DATA_S& leader) {
        Face face(leader);
        best.push_back({name, I32(level), I32(rank), I32(face.index), I32(face.level)});
    };
    for (const Person& person : People::All())
        add(Text<14>(person.name), person.level, arena->RankOf(person), person.Leader());
    Person::Party own = OwnParty(0);
    // The player has to be in the list, because RankOf() has moved others down to make room for
    // him. At rank 4 he fills the gap between 3 and 5; without him the list would end at 3.
    add(player->data.chName, player->data.byLevel, arena->data.nRanking, own.units[own.leader]);
    std::ranges::sort(best, {}, [](auto& player) { return int(player.nRank); });
    // Counts the ranks that follow each other from 1, which needs the sorting above. Of 1, 2, 3, 5
    // the first three stay.
    int known = 0;
    while (known < std::ssize(best) && best[known].nRank == known + 1) ++known;
    best.resize(known);
    ARENA_RANK_LIST_RES_S_TO_C res;
    Fill(res.aRankData, best);
    return res;
}

// The first season comes first.
ARENA_BATTLE_SEASON_RANK_RES_S_TO_C Winners() {
    constexpr std::string_view winners[] = {"Ottoline", "Brandt",   "Brandt",  "Halvard",
                                            "은하수",   "Melusine", "은하수",  "Radomir",
                                            "Serafine", "Halvard",  "Serafine"};
    ARENA_BATTLE_SEASON_RANK_RES_S_TO_C res;
    for (int i = 0; i < std::ssize(winners); ++i) {
        // Each name above has to be known to People. Level and hero are those of today, not of the
        // season.
        const Person& person = *People::Find(winners[i]);
        Face face(person.Leader());
        res.aSeasonRankData[i] = {I32(i + 1), I32(person.level), I32(face.index), I32(face.level),
                                  Text<14>(person.name)};
    }
    return res;
}

ARENA_BATTLE_RECORD_RES_S_TO_C Battles() {
    List<BATTLE_ARENA_RECORD_LIST_DATA> all = arena->records;
    std::ranges::transform(attacks->latest, std::back_inserter(all), RecordOf);
    // Own fights and attacks mix by time, newest first. For equal times the stable sort leaves his
    // own fights ahead.
    std::ranges::stable_sort(all, std::greater(),
                             [](auto& battle) { return std::int64_t(battle.tBattleTime); });
    ARENA_BATTLE_RECORD_RES_S_TO_C res;
    Fill(res.aRecordData, all);
    return res;
}

// Somebody in one of them

bool IsPlayer(const Text<14>& name) { return name == player->data.chName; }

// Serves others and the player alike: partyAt gives the party for a number, from a Person or from
// OwnParty(). The hero shown for the whole person is the leader of party 0.
ARENA_USER_INFO_RES_S_TO_C WithParties(ARENA_USER_INFO_RES_S_TO_C res, auto&& partyAt) {
    for (int i = 0; i < std::ssize(res.aParty_Unit); ++i) {
        Person::Party party = partyAt(i);
        res.byLeaderSlot[i] = party.leader;
        res.aParty_Unit[i] = party.units;
    }
    Person::Party first = partyAt(0);
    res.LeaderUnitData = first.units[first.leader];
    res.LeaderUnitItemData = first.equip[first.leader];
    return res;
}
ARENA_USER_INFO_RES_S_TO_C Describe(const Person& person) {
    return WithParties({.szUserName = Text<14>(person.name),
                        .szComment = Text<31>(person.comment),
                        .nRank = I32(arena->RankOf(person)),
                        .byLevel = U8(person.level),
                        .szGuildName = Guilds::Of(person)},
                       [&](int number) { return person.GetParty(number); });
}
// His rank is read directly, since RankOf() is made for others and would shift it by one.
ARENA_USER_INFO_RES_S_TO_C DescribePlayer() {
    return WithParties({.szUserName = player->data.chName,
                        .szComment = player->data.chComment,
                        .nRank = arena->data.nRanking,
                        .byLevel = player->data.byLevel,
                        .szGuildName = membership->guild.szName},
                       OwnParty);
}

// Rewards

RECEIVE_BATTLE_ARENA_REWARD_RES_S_TO_C RewardDay() {
    using Reply = RECEIVE_BATTLE_ARENA_REWARD_RES_S_TO_C;
    if (!BArenaGiftTbl::GetDataByRank(arena->data.nRanking))
        return Refused<Reply>(NET_RESULT::RES_INVALID_BATTLE_ARENA_REWARD);
    // Fetched before TakeRewardOfDay(), after which RewardOfDay() gives nothing until the next
    // day. It is also empty for a player who hasn't climbed yet, who gets the same refusal.
    Row<CBArenaGiftData> gift = RewardOfDay();
    if (!gift) return Refused<Reply>(NET_RESULT::RES_ALREADY_RECEIVED_REWARD);
    TakeRewardOfDay();
    Reply res;
    res.aGacha[0] = bag->Win(gift->RewardCode, gift->nValue);
    return res;
}

ARENA_BATTLE_SEASON_GIFT_RES_S_TO_C RewardSeason() {
    using Reply = ARENA_BATTLE_SEASON_GIFT_RES_S_TO_C;
    Row<CBArenaGiftData> gift = BArenaGiftTbl::GetDataByRank(arena->data.nSeasonOldRanking);
    // The state is cleared in the same step that checks it, so a second request is refused.
    // Without a gift for the old season's rank the right side isn't reached and the state stays.
    if (!gift || !std::exchange(arena->data.bySeasonRewardState, U8(0)))
        return Refused<Reply>(NET_RESULT::RES_FAILED);
    Server::Tell(gifts->Add({eGiftType::BattleArenaSeasonmReward, gift->strSeasonRewardCode,
                             gift->nSeasonValue, gift->seasonRewardType}));
    return {};
}

}

// Whoever has never won there has no place to be rewarded for.
static Row<CBArenaGiftData> RewardOfPlace() {
    return arena->HasClimbed() ? BArenaGiftTbl::GetDataByRank(arena->data.nRanking) : nullptr;
}
Row<CBArenaGiftData> RewardOfDay() {
    bool isTaken = DayOf(attacks->tReward) == DayOf(Now());
    return isTaken ? nullptr : RewardOfPlace();
}
void TakeRewardOfDay() { attacks->tReward = Now(); }
void KeepRewardOfDay() {
    // The time moves on even when nothing is given, so each day shown is looked at once.
    std::int64_t day = DayOf(std::exchange(attacks->tShown, I64(Now())));
    // Nothing is owed for a first visit, for the day that still runs, or for a day whose reward he
    // took. Shown on day 100, last taken on day 99 and called on day 102, it gives the gift of day
    // 100, priced by the rank he still has.
    if (day == DayOf(0) || day == DayOf(Now()) || day == DayOf(attacks->tReward)) return;
    if (Row<CBArenaGiftData> gift = RewardOfPlace())
        gifts->Add({eGiftType::BattleArenaDaily, gift->RewardCode, gift->nValue, gift->RewardType},
                   BeginOf(day));
}

I64 LastAttack() { return attacks->latest.empty() ? I64() : attacks->latest[0].tTime; }

void ExpectRevenge(const Person& rival) {
    // The name is captured instead of the reference, which needn't last for two minutes. The
    // attack is added before the message, so that LastAttack() already gives its time.
    Server::Later(std::chrono::minutes(2), [name = rival.name] {
        attacks->Add(name, Now());
        Server::Tell(ARENA_BATTLE_RECORD_ALRAM_RES_S_TO_C{.tLastTime = LastAttack()});
    });
}

void RewardClass(int rank) {
    eBA_Class reached = People::ArenaClassAt(rank);
    // A smaller class is better. With class 4 as his best ever and 6 as his best this season,
    // reaching 3 brings the first reward, 5 the season's one and 6 nothing. Both best ranks must
    // still be the old ones here.
    bool isFirst = reached < People::ArenaClassAt(arena->data.nMaxRanking);
    if (!isFirst && reached >= People::ArenaClassAt(arena->data.nSeasonMaxRanking)) return;
    // Rows are counted one below the class, so class 3 reads row 2.
    const sBArenaRewardInfo& reward =
        BArenaTbl::GetData(static_cast<int>(reached) - 1)->aReward[isFirst ? 0 : 1];
    Server::Tell(
        gifts->Add({isFirst ? eGiftType::BattleArenaFirstReward : eGiftType::BattleArenaClassUpReward,
                    reward.Code, reward.nValue, reward.nType}));
}

static const Answers answers{
    [](const ARENA_RANK_LIST_REQ_C_TO_S&) { return TheBest(); },
    [](const ARENA_BATTLE_SEASON_RANK_REQ_C_TO_S&) { return Winners(); },
    [](const ARENA_BATTLE_RECORD_REQ_C_TO_S&) { return Battles(); },
    [](const ARENA_USER_INFO_REQ_C_TO_S& req) {
        // The player is told apart by name first, as his data comes from his own records and not
        // from People.
        if (IsPlayer(req.szUserName)) return DescribePlayer();
        const Person* person = People::Find(ToText(req.szUserName));
        return person ? Describe(*person) : Refused<ARENA_USER_INFO_RES_S_TO_C>(NET_RESULT::RES_FAILED);
    },
    [](const ARENA_USER_ITEM_INFO_REQ_C_TO_S& req) {
        // OwnParty() doesn't check its number, so the limit is tested here; a larger one goes on
        // to the search among the others.
        if (IsPlayer(req.szUserName) &&
            req.byPartyIdx < std::ssize(parties->sets[eParty::BattleArena].aParty))
            return ARENA_USER_ITEM_INFO_RES_S_TO_C{.szUserName = req.szUserName,
                                                   .byPartyIdx = req.byPartyIdx,
                                                   .aUnitItemData = OwnParty(req.byPartyIdx).equip,
                                                   .aSoulStone = OwnSoulStones()};
        const Person* person = People::Find(ToText(req.szUserName));
        if (!person) return Refused<ARENA_USER_ITEM_INFO_RES_S_TO_C>(NET_RESULT::RES_FAILED);
        return ARENA_USER_ITEM_INFO_RES_S_TO_C{.szUserName = req.szUserName,
                                               .byPartyIdx = req.byPartyIdx,
                                               .aUnitItemData = person->GetParty(req.byPartyIdx).equip,
                                               .aSoulStone = person->SoulStones()};
    },
    [](const RECEIVE_BATTLE_ARENA_REWARD_REQ_C_TO_S&) { return RewardDay(); },
    [](const ARENA_BATTLE_SEASON_GIFT_REQ_C_TO_S&) { return RewardSeason(); },
    [](const INCREASE_BATTLE_ARENA_SCORE_REQ_C_TO_S& req) {
        using Reply = INCREASE_BATTLE_ARENA_SCORE_RES_S_TO_C;
        // Zero and negative scores are refused before Pay() sees them, so a negative price can't
        // be asked for.
        if (req.nArenaScore <= 0 || !player->Pay(&USER_DATA_S::nGp, req.nArenaScore))
            return Refused<Reply>(NET_RESULT::RES_WRONG_GP_VALUE);
        player->TellMoney();
        return Reply{.nArenaScore = req.nArenaScore};
    },
};
