/*
 * Keeps tutorial steps in a map per quarter, and story scenes in one map by code.
 */
#include "data/tables/TutorialTbl.h"

#include "data/RowMap.h"

static Array<RowMap<std::int64_t, CTutorialData>, 5> quarters;

static bool IsQuarter(int nQuater) { return nQuater >= 0 && nQuater < std::ssize(quarters); }

void TutorialTbl::Add(const CTutorialData& step) {
    // A step with a quarter outside 0 to 4, such as the default -1, is dropped.
    if (IsQuarter(step.nQuater)) quarters[step.nQuater].Add(step.nIdx, step);
}

Row<CTutorialData> TutorialTbl::GetData(int nQuater, std::int64_t nIdx) {
    // The range is checked first, so quarter 5 gives null, not a read past the array.
    Row<CTutorialData> step = IsQuarter(nQuater) ? quarters[nQuater].Get(nIdx) : nullptr;
    return DebugMiss(step, "튜토리얼 정보 없음 nIdx = ", fmt::format("{}, nQuater = {}", nIdx, nQuater));
}

static RowMap<std::string_view, CStoryData> scenes;
void StoryTbl::Add(const CStoryData& scene) { scenes.Add(scene.Code, scene); }
Row<CStoryData> StoryTbl::GetData(std::string_view Code) { return scenes.Get(Code); }
