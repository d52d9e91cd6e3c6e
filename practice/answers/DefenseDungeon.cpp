#include "practice/answers/Modes.h"
#include "practice/answers/Player.h"

// The defence opens stage by stage. The player's mark is the number of the next one.

static const Mode defense{{
    .type = eStageType::DefenseDungeon,
    .enter =
        [](const CStageData& stage, const ENTER_STAGE_REQ_C_TO_S&, ENTER_STAGE_RES_S_TO_C&) {
            constexpr int First = 1000;
            return stage.wIdx <= std::max<int>(player->data.nDefenseClear, First)
                       ? NET_RESULT::RES_SUCCESS
                       : NET_RESULT::RES_DONT_HAVE_LICENSE;
        },
    .end =
        [](const CStageData& stage, bool hasWon, BATTLE_REWARD_RES_S_TO_C& res) {
            I32& mark = player->data.nDefenseClear;
            if (hasWon) mark = std::max<int>(mark, stage.wIdx + 1);
            res.nDefenseClear = mark;
        },
}};
