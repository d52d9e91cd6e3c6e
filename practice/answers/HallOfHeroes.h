#pragma once

#include "net/protocol/BattleResult.h"
#include "net/protocol/BattleRoom.h"
#include "practice/Account.h"

// The rooms in which summoned bosses are fought, by the player and by others, and his summons. Battles.cpp
// plays his battles there.

struct Hall {
    struct Room {
        BATTLE_ROOM_DATA_S data;
        Array<MOB_GEN_INFO_S, 6> bosses;
        Array<BATTLE_RECORD_INFO_S, 12> fighters; // those who have a name
        I64 tFought;                              // when one of the others has last been there
    };
    HERO_STONE_DATA_S summons{.wHeroStoneLevel = U16(1)};
    I64 tRenewed;          // each day brings new summons
    Array<I32, 3> offered; // the heroes of whom one joins the player
    List<Room> rooms;
    I64 playing;         // the room in which the player is
    Array<I32, 6> found; // how healthy he has met the bosses there

    void Lend();
    // None when it is closed.
    Room* FindOpen(I64 serial);
    void Enter(Room& room);
    // Whether all bosses have fallen now; none when they had before.
    std::optional<bool> Leave(const BATTLE_ROOM_REWARD_REQ_C_TO_S& report);
    FIELDS(summons, tRenewed, offered, rooms, playing, found)
};
inline Kept<Hall> hall;
