#pragma once

#include "data/tables/BArenaTbl.h"
#include "net/protocol/Arena.h"
#include "practice/Account.h"
#include "practice/People.h"

// The player's place in the arena, whom he can fight there, and how his fights have ended.

struct ArenaPlace {
    BATTLE_ARENA_DATA data;
    List<Text<14>> opponents;                    // whom he has been offered
    List<Text<14>> rivals;                       // in fights that he hasn't left; empty once judged
    List<BATTLE_ARENA_RECORD_LIST_DATA> records; // newest first

    // Where others stand now: whoever has been passed by the player is one place farther down.
    int RankOf(const Person& person) const { return person.rank + (person.rank >= data.nRanking); }

    bool HasClimbed() const;
    // Each night some pass the player. The class in which he is then.
    eBA_Class LoseGround();

    void Begin();
    void Lend();
    FIELDS(data, opponents, rivals, records)
};
inline Kept<ArenaPlace> arena;

// Others who attack the player, see ArenaNews.cpp. Whoever has lost against him comes back.
void ExpectRevenge(const Person& rival);
I64 LastAttack(); // 0 for none

// What his place is worth today, until he has taken it; none for a place that is worth nothing.
Row<CBArenaGiftData> RewardOfDay();
void TakeRewardOfDay();
// That of another day, which he was shown and hasn't taken, becomes a gift like any other.
void KeepRewardOfDay();

// A place that he is about to take is worth a gift when he was never in its class, or not in this season.
void RewardClass(int rank);
