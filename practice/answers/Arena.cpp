/*
 * Runs the player's fights on a ladder where a smaller rank is better. ChooseOpponents() picks
 * names near his rank, the match requests describe them, and Enter() admits him to a fight against
 * one of them, at the cost of a daily count and a waiting time. Enter() puts the name at the back
 * of arena->rivals; End() judges that entry, notes the result and may let him climb, while the
 * separate leave message removes the front entry. Ranks, offers, open fights and records live in
 * the shared arena, but counts, waiting time and class in player->data.
 */
#include "practice/answers/Arena.h"

#include "arena/BattleArena.h"
#include "core/Def.h"
#include "data/tables/VipTbl.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/Server.h"
#include "practice/answers/Modes.h"
#include "practice/answers/Player.h"

// The arena: who fights the player, how often a day, and how far he climbs by it.

constexpr int Last = 99'999;

// All four ranks start out equal. After Begin() the best rank is therefore Last itself, by which
// HasClimbed() knows that he hasn't won a place yet.
static void Take(BATTLE_ARENA_DATA& data, int rank) {
    data.szUserName = Account::Name();
    data.nRanking = data.nOldRanking = data.nMaxRanking = data.nSeasonMaxRanking = rank;
    data.byArenaClass = People::ArenaClassAt(rank);
}
void ArenaPlace::Begin() { Take(data, Last); }
void ArenaPlace::Lend() {
    Take(data, 3120);
    data.nSeasonOldRanking = 2985;
    data.bySeasonRewardState = 1;
}

bool ArenaPlace::HasClimbed() const { return data.nMaxRanking < Last; }

// KeepRewardOfDay() reads nRanking, so it has to run before the loss. He falls by one place and a
// twentieth of his rank: 3120 becomes 3120 + 1 + 156 = 3277, and rank 1 still becomes 2. The best
// ranks stay as they are, so HasClimbed() doesn't change here.
eBA_Class ArenaPlace::LoseGround() {
    constexpr int ShareOf = 20;
    KeepRewardOfDay();
    data.nRanking = std::min(data.nRanking + 1 + data.nRanking / ShareOf, Last);
    data.nOldRanking = data.nRanking;
    return People::ArenaClassAt(data.nRanking);
}

namespace {

constexpr int Parties = 5;

// Some of those right before him, and always the next one. The best have to do with those behind them, too.
void ChooseOpponents() {
    constexpr int Most = 5, Near = 8;
    List<const Person*> others;
    // Counts on People::All() giving the best first. The first five are taken whatever their rank,
    // so at rank 3 he gets the two ahead of him and three behind.
    for (const Person& person : People::All())
        if (arena->RankOf(person) < arena->data.nRanking || others.size() < Most) others.push_back(&person);
    // Cutting at the front leaves the eight nearest to him. Roll() gets one less than the size to
    // keep the last entry, the next one ahead of him, out of the draw.
    if (others.size() > Near) others.erase(others.begin(), others.end() - Near);
    while (others.size() > Most) others.erase(others.begin() + Roll(static_cast<int>(others.size()) - 1));
    arena->opponents.clear();
    for (const Person* person : others) arena->opponents.push_back(Text<14>(person->name));
}

// None where fewer have been offered.
const Person* Opponent(std::size_t place) {
    return place < arena->opponents.size() ? People::Find(std::string(arena->opponents[place])) : nullptr;
}

// The game waits for five, whoever there is.
ARENA_FIND_MATCH_UNIT_RES_S_TO_C Introduce(int place) {
    ARENA_FIND_MATCH_UNIT_RES_S_TO_C res{.byState = U8(place)};
    const Person* person = Opponent(place);
    // Without an opponent the reply names just its place, and the other fields keep their
    // defaults.
    if (!person) return res;
    res.nRank = arena->RankOf(*person);
    res.szName = person->name;
    res.byClass = person->ArenaClass();
    res.wUserLv = person->level;
    for (int i = 0; i < Parties; ++i) {
        Person::Party party = person->GetParty(i);
        res.byLeaderIdx[i] = party.leader;
        res.aParty_Unit[i] = party.units;
    }
    return res;
}
ARENA_FIND_MATCH_ITEM_RES_S_TO_C Equipment(int place, int party) {
    ARENA_FIND_MATCH_ITEM_RES_S_TO_C res{.byEnemyIdx = U8(place), .byPartyIdx = U8(party)};
    const Person* person = Opponent(place);
    if (!person) return res;
    res.szName = person->name;
    res.aEquip = person->GetParty(party).equip;
    res.aSoulStone = person->SoulStones();
    return res;
}

// Fights

int MostFights() {
    return User::MostEntries(BattleArena::Fights, eVipContentsType::eVCT_BattleArena, player->data.nVipGrade);
}

ARENA_UPDATE_COUNT_RES_S_TO_C Counts(int type, NET_RESULT result) {
    // The number before the time is how many fights he has used. A refill needs a count of zero,
    // so each one adds a full MostFights(): with 5 a day, one refill and 2 left, it is 5 * 2 - 2 =
    // 8.
    const USER_DATA_S& data = player->data;
    return {{I32(result)},
            U8(type),
            I32(data.byBattleArenaCnt),
            data.tLastBattleArena,
            I32(data.byBattleArena_CountInit_Cnt),
            I32(data.byBattleArena_TimeInit_Cnt),
            data.nGem,
            I32(MostFights() * (1 + data.byBattleArena_CountInit_Cnt) - data.byBattleArenaCnt),
            I64(Now())};
}

NET_RESULT Enter(const CStageData&, const ENTER_STAGE_REQ_C_TO_S& req, ENTER_STAGE_RES_S_TO_C&) {
    player->Recover();
    USER_DATA_S& data = player->data;
    // The three refusals come before the first deduction, so a refused entry costs neither a fight
    // nor waiting time.
    if (!arena->opponents.Contains(req.szTargetUserName)) return NET_RESULT::RES_FAILED;
    if (data.byBattleArenaCnt == 0) return NET_RESULT::RES_WRONG_BATTLE_ARENA_REMAIN;
    if (data.tLastBattleArena > Now()) return NET_RESULT::RES_WRONG_BATTLE_ARENA_COOLTIME;
    data.byBattleArenaCnt -= 1;
    // In spite of its name this holds the moment from which the next fight is allowed, so it lies
    // ahead of now.
    data.tLastBattleArena = Now() + Def::BATTLE_ARENA_COOL_TIME;
    arena->rivals.push_back(req.szTargetUserName);
    return NET_RESULT::RES_SUCCESS;
}

void Note(const Person& rival, bool hasWon) {
    constexpr std::size_t Most = 20;
    UNIT_DATA_S leader = rival.Leader();
    // End() calls this before Climb(), so the rank noted is the one that the rival held during the
    // fight.
    arena->records.insert(arena->records.begin(), {.szUserName = Text<14>(Account::Name()),
                                                   .szTargetName = Text<14>(rival.name),
                                                   .wLv = U16(rival.level),
                                                   .nRank = I32(arena->RankOf(rival)),
                                                   .wUnitIdx = leader.wIdx,
                                                   .wUnitLv = U16(leader.byLevel),
                                                   .tBattleTime = I64(Now()),
                                                   .byResut = U8(hasWon)});
    if (arena->records.size() > Most) arena->records.pop_back();
}

// Whoever beats somebody better takes his place.
void Climb(int rank) {
    BATTLE_ARENA_DATA& data = arena->data;
    // Has to come before the best ranks change below, because RewardClass() compares the new rank
    // with them.
    RewardClass(rank);
    data.nRanking = rank;
    data.nMaxRanking = std::min<int>(data.nMaxRanking, rank);
    data.nSeasonMaxRanking = std::min<int>(data.nSeasonMaxRanking, rank);
    eBA_Class reached = People::ArenaClassAt(rank);
    if (reached == player->data.byBattleArena_Class) return;
    data.byArenaClass = player->data.byBattleArena_Class = U8(reached);
    Server::Tell(USER_UPDATE_CLASS_UP_S_TO_C{.byArenaClass = U8(reached)});
}

// The oldest one.
void LeaveFight() {
    if (arena->rivals.empty()) return;
    // A judged fight has lost its name, finds nobody and goes without a record. One that still has
    // its name counts as lost.
    if (const Person* rival = People::Find(ToText(arena->rivals.front()))) Note(*rival, false);
    arena->rivals.erase(arena->rivals.begin());
}

// Whom he has just fought; none when that has been judged.
const Person* TakeRival() {
    // The name is cleared but the entry stays for the leave message to remove. If A is judged and
    // B entered before that message comes, it takes the empty entry of A at the front, and B stays
    // open.
    return arena->rivals.empty() ? nullptr : People::Find(ToText(std::exchange(arena->rivals.back(), {})));
}

void End(const CStageData&, bool hasWon, BATTLE_REWARD_RES_S_TO_C& res) {
    BATTLE_ARENA_DATA& data = arena->data;
    // Kept before a climb, so that the old and the new rank can be told apart afterwards.
    data.nOldRanking = data.nRanking;
    if (const Person* rival = TakeRival()) {
        Note(*rival, hasWon);
        if (hasWon) ExpectRevenge(*rival);
        // A rival behind the player has a larger rank here, so beating him moves nobody.
        int rank = arena->RankOf(*rival);
        if (hasWon && rank < data.nRanking) Climb(rank);
    }
    // Comes after the climb, since the choice depends on the new rank.
    ChooseOpponents();
    res.nBattleArenaRank = data.nRanking;
    res.nBattleArenaMaxRank = data.nMaxRanking;
    res.nBattleArenaSeasonMaxRank = data.nSeasonMaxRanking;
    res.byBattleArenaClass = player->data.byBattleArena_Class;
}

}

static const Mode mode{{.type = eStageType::BattleArena, .enter = Enter, .end = End}};

// At login each fight left open is settled as lost. The loop ends because LeaveFight() removes one
// entry per call, even when it finds nobody.
static const Answers answers{
    // Comes after each fight, but sometimes behind the next entry. Whoever leaves before the end has lost.
    [](const LEAVE_BATTLE_ARENA_QUEUE_REQ_C_TO_S&) { LeaveFight(); },
    [](const LOGIN_REQ_C_TO_S&) {
        while (!arena->rivals.empty()) LeaveFight();
    },
    [](const USERINFO_REQ_C_TO_S&) {
        player->Recover(); // on a new day he has lost ground
        // Another class than in his own record would mean that he hasn't seen his rise yet.
        arena->data.byArenaClass = player->data.byBattleArena_Class;
        // The time is that of the last attack by somebody else, not of his own last fight.
        return BATTLE_ARENA_INFO_RES_S_TO_C{.ArenaData = arena->data, .tLastBattle = LastAttack()};
    },
    [](const ARENA_USER_RANK_REQ_C_TO_S& req) -> Replies {
        using Reply = ARENA_USER_RANK_RES_S_TO_C;
        if (req.byRefresh == 1) {
            if (!player->Pay(&USER_DATA_S::nMoney, BattleArena::RefreshPrice))
                return Refused<Reply>(NET_RESULT::RES_WANT_FOR_GOLD);
            player->TellMoney();
        }
        // The first choice is free; a refresh has been paid for above. Otherwise the old offer
        // stays, and Enter() goes on accepting its names.
        if (req.byRefresh == 1 || arena->opponents.empty()) ChooseOpponents();
        return Reply{.nRank = arena->data.nRanking,
                     .nMaxRank = arena->data.nMaxRanking,
                     .byClass = player->data.byBattleArena_Class};
    },
    [](const ARENA_FIND_MATCH_UNIT_REQ_C_TO_S&) {
        return Replies{Introduce(0), Introduce(1), Introduce(2), Introduce(3), Introduce(4)};
    },
    [](const ARENA_FIND_MATCH_ITEM_REQ_C_TO_S& req) {
        Replies replies;
        for (int party = 0; party < Parties; ++party) replies.emplace_back(Equipment(req.byEnemyIdx, party));
        return replies;
    },
    [](const ARENA_UPDATE_COUNT_REQ_C_TO_S& req) {
        enum { CoolTime, Count };
        player->Recover();
        USER_DATA_S& data = player->data;
        if (req.byType > Count) return Counts(req.byType, NET_RESULT::RES_UPDATE_BATTLE_ARENA_INFO);
        // Gems are taken just for what helps him. With 2 fights left a refill changes nothing,
        // costs nothing and still reports success.
        bool isNeeded = req.byType == Count ? data.byBattleArenaCnt == 0 : data.tLastBattleArena > Now();
        if (isNeeded && !player->Pay(&USER_DATA_S::nGem, BattleArena::InitPrice))
            return Counts(req.byType, NET_RESULT::RES_NEED_MORE_GEM);
        if (isNeeded && req.byType == Count) {
            data.byBattleArenaCnt = MostFights();
            data.byBattleArena_CountInit_Cnt += 1;
        } else if (isNeeded) {
            // Enter() refuses while this time is later than now, so setting it to now ends the
            // wait at once.
            data.tLastBattleArena = Now();
            data.byBattleArena_TimeInit_Cnt += 1;
        }
        return Counts(req.byType, NET_RESULT::RES_SUCCESS);
    },
};
