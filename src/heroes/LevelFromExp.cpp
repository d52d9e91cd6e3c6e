/*
 * Climbs level by level for as long as the experience suffices, either with totals that run on
 * across levels or with amounts that start anew at each.
 */
#include "heroes/LevelFromExp.h"

#include "data/tables/ExpTbl.h"

LevelReached LevelFromExp(int nLevel, int nMaxLevel, int nExp,
                          const std::function<std::optional<LevelSpan>(int nLevel)>& span) {
    for (; nLevel < nMaxLevel; ++nLevel) {
        std::optional<LevelSpan> level = span(nLevel);
        if (!level) break;
        // Reaching the end counts as passing: with spans 0 to 100 and 100 to 300, 100 is already
        // the second level at share 0, and 200 is half of it.
        if (nExp >= level->nTo) continue;
        float fShare =
            ShareOf(static_cast<float>(nExp - level->nFrom), static_cast<float>(level->nTo - level->nFrom));
        return {nLevel, std::max(fShare, 0.0f)};
    }
    return {nLevel, 1};
}

LevelReached LevelFromExp(const CUnitInfo& info, int nMoreExp) {
    eGrade grade = info.tbl->grade;
    return LevelFromExp(info.data.byLevel, CUnitInfo::GetMaxLevel(info), SumOf<int>(info.data.nExp, nMoreExp),
                        [grade](int nLevel) -> std::optional<LevelSpan> {
                            // The row of the next level holds both ends of the present one.
                            Row<CUnitExpData> next = UnitExpTbl::GetData(nLevel + 1);
                            if (!next || grade >= eGrade::CNT) return {};
                            return LevelSpan{next->aPrevNeedTotalExp[grade], next->aNeedTotalExp[grade]};
                        });
}

LevelWithin FillLevels(LevelWithin now, int nLastLevel, const std::function<int(int nLevel)>& need) {
    auto fNeed = static_cast<float>(need(now.nLevel));
    // A need of 0 stops the climb, or levels without a row would be passed for nothing.
    while (now.nLevel < nLastLevel && now.fExp >= fNeed && fNeed > 0) {
        now.fExp -= fNeed;
        now.nLevel += 1;
        fNeed = static_cast<float>(need(now.nLevel));
    }
    now.fExp = std::min(now.fExp, fNeed);
    return now;
}
