/*
 * Keeps the list of open stages and hands out the gift for an area with full stars. Play builds
 * such a list from the tables for any number of cleared stages; Begin, Lend and OpenNext all rest
 * on it, so the order of the map is settled in one place. HasCleared and HasAllStars look stages
 * up with Find, for which a closed stage is simply missing.
 */
#include "practice/answers/Stages.h"

#include "core/Def.h"
#include "data/tables/AreaTbl.h"
#include "data/tables/StageTbl.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/NetResult.h"
#include "practice/Pages.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Player.h"

// The pointer leads into open, so don't keep it across Begin or Lend, which replace the list.
STAGE_DATA_S* Stages::Find(int wIdx) {
    auto stage = std::ranges::find(open, wIdx, &STAGE_DATA_S::wIdx);
    return stage == open.end() ? nullptr : &*stage;
}

bool Stages::HasCleared(std::string_view code) {
    Row<CStageData> row = StageTbl::GetData(code); // none for the endless dungeon's floors
    const STAGE_DATA_S* stage = row ? Find(row->wIdx) : nullptr;
    return stage && stage->byBossClear;
}

// So many of the world map's, and the next one is open.
static List<STAGE_DATA_S> Play(int clearedStages) {
    List<STAGE_DATA_S> open;
    for (Row<CAreaData> area : AreaTbl::Data()) {
        if (area->areaType != eAreaType::Explore) continue;
        for (std::string_view code : area->StageCode) {
            int cleared = static_cast<int>(open.size());
            // cleared is the index of the stage about to be added. Below clearedStages it has been
            // beaten, equal to it is the next one, and above it is left out: Play(0) gives one
            // stage, Play(120) up to 121.
            if (!IsCode(code) || cleared > clearedStages) continue;
            Row<CStageData> row = StageTbl::GetData(code);
            STAGE_DATA_S stage;
            stage.wIdx = row->wIdx;
            if (cleared < clearedStages) {
                stage.byState = 1; // entered before
                // Earlier stages have had more time to rise: of 120 cleared, the first gets 1 +
                // 120 / 10 = 13, or the limit if that is lower, and the last gets 1.
                stage.byLevel = std::min(1 + (clearedStages - cleared) / 10, row->nLimitLv);
                stage.wCurProcCnt = row->nStepCnt;
                stage.byBossClear = 1;
                stage.wExp = row->nDungeonExp / 2;
                // What the last level gives was taken, but for the last stage of an area.
                if (stage.byLevel == row->nLimitLv) {
                    // Indices 9, 19 and so on keep their reward to be taken, with full experience.
                    stage.byLvMaxReward = cleared % 10 < 9;
                    stage.wExp = stage.byLvMaxReward ? 0 : row->nDungeonExp;
                }
                // Of 120 cleared stages, those with indices 112, 114, 116 and 118 get two stars,
                // all others three.
                stage.byRank = cleared < clearedStages - 8 || cleared % 2 ? 3 : 2;
            }
            open.push_back(stage);
        }
    }
    return open;
}

std::optional<STAGE_DATA_S> Stages::OpenNext() {
    // With five open, Play(5) gives a sixth that is untouched. Only that one is taken over, so the
    // player's own progress stays; equal sizes mean that the map has ended.
    List<STAGE_DATA_S> further = Play(static_cast<int>(open.size()));
    if (further.size() == open.size()) return {};
    return open.emplace_back(further.back());
}

void Stages::Begin() { open = Play(0); }
// Whoever tries the game finds everything open, and the third difficulty just begun.
void Stages::Lend() { open = Play(120); }

static bool HasAllStars(const CAreaData& area) {
    constexpr int Best = 3;
    return std::ranges::all_of(area.StageCode, [](std::string_view code) {
        // An entry without a code is no stage and mustn't keep the stars from being complete.
        if (!IsCode(code)) return true;
        const STAGE_DATA_S* stage = stages->Find(StageTbl::GetData(code)->wIdx);
        return stage && stage->byRank == Best;
    });
}

static const Answers answers{
    // The gift for all stars of an area, once.
    [](const AREA_GIFT_REQ_C_TO_S& req) -> Replies {
        auto area =
            std::ranges::find(AreaTbl::Data(), int(req.areaIdnx), [](auto& row) { return row->nIdx; });
        // One bit for each area: area 3 has 1 << 2 = 4. The mask keeps the shift within 64 bits
        // for whatever number is sent.
        std::int64_t gift = std::int64_t(1) << ((req.areaIdnx - 1) & 63);
        std::int64_t taken = player->data.m_nClearGiftInfo;
        AREA_GIFT_RES_S_TO_C res;
        bool isThere = area != AreaTbl::Data().end() && (*area)->strClearGift != NoGift;
        // isThere has to come first, as only then may area be dereferenced.
        if (!isThere || (taken & gift) || !HasAllStars(**area)) {
            res.nResult = NET_RESULT::RES_FAILED;
            return {res};
        }
        player->data.m_nClearGiftInfo = taken | gift;
        const CAreaData& row = **area;
        return {res, gifts->Add(
                         {eGiftType::PerfectClear, row.strClearGift, row.nClearGiftNum, row.nClearGiftType})};
    },
    [](const USERINFO_REQ_C_TO_S&) {
        STAGEINFO_RES_S_TO_C res;
        res.wCount = Fill(res.aStage, stages->open);
        return res;
    },
};
