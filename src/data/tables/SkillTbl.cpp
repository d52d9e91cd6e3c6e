/*
 * Looks up skills by number or code and works out the price of their levels.
 */
#include "data/tables/SkillTbl.h"

#include "data/RowMap.h"

int CSkillData::CostAfter(int nLevel) const {
    // With 100 gold, an adjustment of 2 and 5 hero levels per skill level, level 3 gives 100 + 2 *
    // 15 = 130.
    return nSkillUpGold + ToWhole<int>(fSkillUpGoldAdjust * static_cast<float>(nSkillUpLvAdjust * nLevel));
}

namespace SkillTbl {

static RowMap<std::uint16_t, CSkillData> byIndex;
static RowMap<std::string_view, CSkillData> byCode;

void Add(const CSkillData& skill) {
    byIndex.Add(static_cast<std::uint16_t>(skill.nIdx), skill);
    byCode.Add(skill.code, skill);
}

Row<CSkillData> GetData(std::uint16_t wIdx) { return byIndex.Get(wIdx); }
Row<CSkillData> GetData(std::string_view Code) { return byCode.Get(Code); }

}
