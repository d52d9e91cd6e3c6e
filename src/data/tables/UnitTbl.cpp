/*
 * Finds unit rows by index or code, and sorts those that belong in the collection book into its
 * groups while they are added.
 */
#include "data/tables/UnitTbl.h"

#include "data/RowMap.h"

namespace UnitTbl {

static RowMap<std::uint16_t, CUnitData> byIndex;
static RowMap<std::string_view, CUnitData> byCode;

List<Row<CUnitData>> m_aBook_Hero, m_aBook_Monster, m_aBook_Pet, m_aBook_Event, m_aBook_EvilRegion;

static List<Row<CUnitData>>* BookGroupOf(const CUnitData& unit) {
    // Rows above the Normal grade stay out, so that a hero with several grades isn't listed once
    // for each.
    if (unit.nBook == -1 || unit.grade != eGrade::Normal) return nullptr;
    // The group goes before the type: an event pet is listed under events, not pets.
    if (unit.unitGroup == eUnitGroupType::Event) return &m_aBook_Event;
    if (unit.unitGroup == eUnitGroupType::EvilRegion) return &m_aBook_EvilRegion;
    if (unit.unitGroup != eUnitGroupType::Normal) return nullptr;
    switch (unit.unitDataType) {
    case eUnitDataType::Human: return &m_aBook_Hero;
    case eUnitDataType::Monster: return &m_aBook_Monster;
    case eUnitDataType::Pet: return &m_aBook_Pet;
    default: return nullptr;
    }
}

void Add(const CUnitData& unit) {
    if (auto* group = BookGroupOf(unit)) group->push_back(&unit);
    byIndex.Add(unit.wIdx, unit);
    byCode.Add(unit.Code, unit);
}

Row<CUnitData> GetData(std::uint16_t wIdx) { return byIndex.Get(wIdx); }
Row<CUnitData> GetData(std::string_view Code) { return Code.empty() ? nullptr : byCode.Get(Code); }

}
