#pragma once

#include "battle/ClientBattleSys.h"
#include "battle/units/UnitMgr.h"

// Two full parties of the game's own heroes, each with a pet, who fight as long as a measurement takes.

inline void Add(eUnitType side, ePartyPos place, std::string_view strCode) {
    UNIT_DATA data;
    data.wIdx = UnitTbl::GetData(strCode)->wIdx;
    for (auto& level : data.aSkillLevel) level = 30;
    auto info = Shared<CUnitInfo>::Make();
    info->UpdateData(data, false);
    info->SetLevel(60);
    UnitMgr::CreateUnit(info, side, place);
}

inline void AddParties() {
    constexpr std::pair<std::string_view, std::string_view> pairs[] = {
        {"Keld00005", "Brannoc05"}, {"Mordet005", "Tavoch005"},  {"Sivra0005", "Yaskel005"},
        {"Dunho0005", "Nimmet005"}, {"Isaura005", "Bexa000005"}, {"PetOwl005", "PetFox005"}};
    for (int i = 0; i < std::ssize(pairs); ++i) {
        Add(eUnitType::Ally, static_cast<ePartyPos>(i), pairs[i].first);
        Add(eUnitType::Enemy, static_cast<ePartyPos>(i), pairs[i].second);
    }
}

// Whoever falls gets up again, so that all twelve fight until the end.
inline void AdvanceRules() {
    ClientBattleSys::Update();
    UnitMgr::Update();
    for (const Ref<CUnit>& unit : List(UnitMgr::Units()))
        if (!unit->CanBattle()) unit->ApplyDamage(eDmgType::Resurrect, unit->MaxHealth());
}
