/*
 * Owns the units that CreateUnit makes and lists those that stand, all together and by side. Two
 * lifetimes are kept apart: Delete releases a unit and takes it off the lists, while its memory
 * stays in made. Update frees that memory once no reference is left, and then runs each valid
 * unit.
 */
#include "battle/units/UnitMgr.h"

namespace {

List<std::unique_ptr<CUnit>> made; // also those who have been released, until nobody refers to them
List<Ref<CUnit>> m_aUnit, m_aAlly, m_aEnemy;

// Serials go round from 0 to 254 and leave out 255, which is NoUnit: after 254 comes 254 + 1
// modulo 255, that is 0. Those still in use are skipped.
std::uint8_t GetUnitSerial() {
    static std::uint8_t m_bySerial = 0;
    auto next = [] { return m_bySerial = static_cast<std::uint8_t>((m_bySerial + 1) % NoUnit); };
    for (int i = 0; i < NoUnit; ++i)
        if (!UnitMgr::GetUnit(next())) return m_bySerial;
    // With all 255 taken one is used twice, and GetUnit then finds whoever came first.
    return next();
}

Ref<CUnit> At(const List<Ref<CUnit>>& units, int nIdx) {
    return nIdx >= 0 && nIdx < std::ssize(units) ? units[nIdx] : nullptr;
}

template <class Value> Ref<CUnit> First(const List<Ref<CUnit>>& units, Value CUnit::*field, Value value) {
    auto found = std::ranges::find_if(units, [&](const Ref<CUnit>& unit) { return (*unit).*field == value; });
    return found == units.end() ? nullptr : *found;
}

void Destroy(List<Ref<CUnit>>& side) {
    // The list is swapped for an empty one before the walk, because Delete removes units from
    // these very lists.
    for (const Ref<CUnit>& unit : std::exchange(side, {})) UnitMgr::Delete(unit);
}

}

namespace UnitMgr {

Ref<CUnit> CreateUnit(const Shared<CUnitInfo>& UnitInfo, eUnitType eType, ePartyPos ePos, int nHp, int nHpMax,
                      bool bLeader, bool bChain) {
    Ref<CUnit> unit = made.emplace_back(std::make_unique<CUnit>()).get();
    // A unit whose row is missing is listed and returned all the same, but isn't valid.
    unit->Create(UnitInfo, eType, ePos, GetUnitSerial(), nHp, nHpMax, bLeader, bChain);
    // Listed only after Create, so nothing that Create sets off can find the unit here yet.
    m_aUnit.push_back(unit);
    if (eType == eUnitType::Ally) m_aAlly.push_back(unit);
    if (eType == eUnitType::Enemy) m_aEnemy.push_back(unit);
    return unit;
}

void Delete(const Ref<CUnit>& unit) {
    if (!unit) return;
    Ref<CUnit> gone = unit; // the caller's reference may be one of those that go
    gone->Release();
    // A unit can stand in two lists, in m_aUnit and in that of its side; it must leave both, or
    // its references would never reach 0.
    for (List<Ref<CUnit>>* units : {&m_aUnit, &m_aAlly, &m_aEnemy}) units->Remove(gone);
}

void ProcDestroyAlly() { Destroy(m_aAlly); }
void ProcDestroyEnemy() { Destroy(m_aEnemy); }
void ClearAll() { Destroy(m_aUnit); }

void Update() {
    // The lists hold references themselves, so a unit that is still listed is never freed here.
    std::erase_if(made, [](const std::unique_ptr<CUnit>& unit) { return unit->References() == 0; });
    // Goes by index and asks for the count each time, as units can come and go while one of them
    // updates.
    for (int i = 0; i < GetUnitCnt(); ++i)
        if (Ref<CUnit> unit = m_aUnit[i]; unit->m_bValid) Guard("CUnit", [&] { unit->Update(); });
}

const List<Ref<CUnit>>& Units() { return m_aUnit; }
const List<Ref<CUnit>>& Allies() { return m_aAlly; }
const List<Ref<CUnit>>& Enemies() { return m_aEnemy; }

int GetUnitCnt() { return static_cast<int>(m_aUnit.size()); }
int GetAllyCnt() { return static_cast<int>(m_aAlly.size()); }
int GetEnemyCnt() { return static_cast<int>(m_aEnemy.size()); }
Ref<CUnit> GetUnitAt(int nIdx) { return At(m_aUnit, nIdx); }
Ref<CUnit> GetAllyAt(int nIdx) { return At(m_aAlly, nIdx); }
Ref<CUnit> GetEnemyAt(int nIdx) { return At(m_aEnemy, nIdx); }

Ref<CUnit> GetAlly(ePartyPos pos) { return First(m_aAlly, &CUnit::m_ePartyPos, pos); }
Ref<CUnit> GetEnemy(ePartyPos pos) { return First(m_aEnemy, &CUnit::m_ePartyPos, pos); }
Ref<CUnit> GetUnit(int bySerial) {
    if (bySerial == NoUnit) return {}; // whoever is in no table has it, too
    return First(m_aUnit, &CUnit::m_bySerial, static_cast<std::uint8_t>(bySerial));
}

}
