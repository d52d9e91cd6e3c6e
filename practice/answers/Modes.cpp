/*
 * Keeps the rules of each game mode by stage type, and calls them when a battle is entered or
 * ended.
 */
#include "practice/answers/Modes.h"

static std::map<eStageType, ModeRules>& All() {
    // Made on first use, because Mode objects in other files register before main and in no fixed
    // order.
    static std::map<eStageType, ModeRules> all;
    return all;
}

Mode::Mode(ModeRules rules) { All()[rules.type] = rules; }

NET_RESULT Mode::Enter(const CStageData& stage, const ENTER_STAGE_REQ_C_TO_S& req,
                       ENTER_STAGE_RES_S_TO_C& res) {
    auto mode = All().find(stage.StageType);
    // A stage without rules of its own, or without an entry rule, is open to everybody.
    if (mode == All().end() || !mode->second.enter) return NET_RESULT::RES_SUCCESS;
    return mode->second.enter(stage, req, res);
}

void Mode::End(const CStageData& stage, bool hasWon, BATTLE_REWARD_RES_S_TO_C& res) {
    auto mode = All().find(stage.StageType);
    if (mode != All().end() && mode->second.end) mode->second.end(stage, hasWon, res);
}

const CRankRewData& TierFor(int place, Row<CRankRewData> (*table)(int nIdx)) {
    // Tiers count from 1, and a range of 0 closes the table by taking all the rest. With ranges 1,
    // 3 and 0, place 2 gets tier 2 and place 9 gets tier 3.
    int tier = 1;
    while (table(tier)->nRange != 0 && place > table(tier)->nRange) ++tier;
    return *table(tier);
}
