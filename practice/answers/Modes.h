#pragma once

#include "data/tables/RewTbl.h"
#include "data/tables/StageTbl.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/Explore.h"
#include "net/protocol/NetResult.h"

// Game modes with entries, records or rewards of their own. Battles.cpp plays every battle, and a mode says
// beside its answers what it adds:
//
//     static const Mode tower{{.type = eStageType::TrialTower, .enter = TakeEntry, .end = RaiseRecord}};

struct ModeRules {
    eStageType type;
    // Takes an entry from the player, and tells what is left; or the reason why he can't go in.
    using Enter = NET_RESULT(const CStageData&, const ENTER_STAGE_REQ_C_TO_S&, ENTER_STAGE_RES_S_TO_C&);
    Enter* enter = nullptr;
    // After the last fight of the battle: once, however often the game reports it.
    void (*end)(const CStageData& stage, bool hasWon, BATTLE_REWARD_RES_S_TO_C& res) = nullptr;
};

// What a place in a ranking is worth, by one of the tables of RewTbl.h.
const CRankRewData& TierFor(int place, Row<CRankRewData> (*table)(int nIdx));

class Mode {
public:
    explicit Mode(ModeRules rules);
    static NET_RESULT Enter(const CStageData& stage, const ENTER_STAGE_REQ_C_TO_S& req,
                            ENTER_STAGE_RES_S_TO_C& res);
    static void End(const CStageData& stage, bool hasWon, BATTLE_REWARD_RES_S_TO_C& res);

    // What the game says of the battle that ends.
    static inline BATTLE_REWARD_REQ_C_TO_S report{};
};
