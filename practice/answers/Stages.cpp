#include "practice/answers/Stages.h"

#include "core/Def.h"
#include "data/tables/AreaTbl.h"
#include "data/tables/StageTbl.h"
#include "net/protocol/User.h"
#include "practice/Pages.h"

bool Stages::HasCleared(std::string_view code) const {
    Row<CStageData> row = StageTbl::GetData(code);
    auto stage = std::ranges::find(open, row->wIdx, [](auto& played) { return played.wIdx; });
    return stage != open.end() && stage->byBossClear;
}

// So many of the world map's, and the next one is open.
static List<STAGE_DATA_S> Play(int clearedStages) {
    List<STAGE_DATA_S> open;
    for (Row<CAreaData> area : AreaTbl::Data()) {
        if (area->areaType != eAreaType::Explore) continue;
        for (std::string_view code : area->StageCode) {
            int cleared = static_cast<int>(open.size());
            if (!IsCode(code) || cleared > clearedStages) continue;
            Row<CStageData> row = StageTbl::GetData(code);
            STAGE_DATA_S stage;
            stage.wIdx = row->wIdx;
            if (cleared < clearedStages) {
                stage.byState = 1; // entered before
                stage.byLevel = std::min(1 + (clearedStages - cleared) / 10, row->nLimitLv);
                stage.wCurProcCnt = row->nStepCnt;
                stage.byBossClear = 1;
                stage.wExp = row->nDungeonExp / 2;
                // What the last level gives was taken, but for the last stage of an area.
                if (stage.byLevel == row->nLimitLv) {
                    stage.byLvMaxReward = cleared % 10 < 9;
                    stage.wExp = stage.byLvMaxReward ? 0 : row->nDungeonExp;
                }
                stage.byRank = cleared < clearedStages - 8 || cleared % 2 ? 3 : 2;
            }
            open.push_back(stage);
        }
    }
    return open;
}

std::optional<STAGE_DATA_S> Stages::OpenNext() {
    List<STAGE_DATA_S> further = Play(static_cast<int>(open.size()));
    if (further.size() == open.size()) return {};
    return open.emplace_back(further.back());
}

void Stages::Begin() { open = Play(0); }
// Three more, and the second difficulty is open.
void Stages::Lend() { open = Play(57); }

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) {
        STAGEINFO_RES_S_TO_C res;
        res.wCount = Fill(res.aStage, stages->open);
        return res;
    },
};
