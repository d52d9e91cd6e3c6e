#include "net/protocol/BattleRoom.h"
#include "net/protocol/User.h"
#include "practice/Answers.h"

// The bosses that are summoned with hero stones, and the rooms in which several players fight them.

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) { return HERO_STONE_INFO_RES_S_TO_C(); },
    [](const BATTLE_ROOM_REQ_C_TO_S& req) {
        return BATTLE_ROOM_RES_S_TO_C{.byEnd = U8(1), .byType = req.byType};
    },
};
