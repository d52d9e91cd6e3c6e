#include "net/protocol/Arena.h"

#include "net/protocol/User.h"
#include "practice/Answers.h"
#include "practice/People.h"

// The player's place in the arena, and the best of all.

namespace {

struct ArenaPlace {
    BATTLE_ARENA_DATA data;

    void Begin() { Take(99'999); }
    void Lend() { Take(3120); }
    void Take(int rank) {
        data.szUserName = Account::Name();
        data.nRanking = data.nOldRanking = data.nMaxRanking = rank;
        data.byArenaClass = People::ArenaClassAt(rank);
    }
    FIELDS(data)
};
Kept<ArenaPlace> place;

BATTLE_ARENA_RANK_LIST_DATA RecordOf(const Person& person) {
    UNIT_DATA_S leader = person.Leader();
    return {Text<14>(person.name), I32(person.level), I32(person.rank), I32(leader.wIdx),
            I32(leader.byLevel)};
}

}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) { return BATTLE_ARENA_INFO_RES_S_TO_C{.ArenaData = place->data}; },
    [](const ARENA_RANK_LIST_REQ_C_TO_S&) {
        ARENA_RANK_LIST_RES_S_TO_C res;
        std::ranges::transform(People::All().first(std::min(People::All().size(), res.aRankData.size())),
                               res.aRankData.begin(), RecordOf);
        return res;
    },
};
