/*
 * Works out how much energy a raid object needs at its level. Action begins the next level with no
 * energy, and Init derives the new maximum from that level.
 */
#include "battle/units/CRaidObjectInfo.h"

#include "core/Def.h"

void CRaidObjectInfo::Init(eRaidUnitType type, int nObjectLevel_, int nCurEnergy_) {
    eType = type;
    nObjectLevel = std::max(1, nObjectLevel_);
    nCurEnergy = std::max(0, nCurEnergy_);
    nMaxEnergy = GetMaxEnergy(nObjectLevel, type);
}

void CRaidObjectInfo::Action() { Init(eType, nObjectLevel + 1, 0); }

int CRaidObjectInfo::GetMaxEnergy(int nAttackCount, eRaidUnitType type) {
    auto energy = [&](std::int64_t perLevel, int least, int most) {
        // Multiplied in 64 bits, so the product can't overflow before it is clamped. With 10 a
        // level between 30 and 100, level 2 needs 30 and level 5 needs 50.
        return static_cast<int>(std::clamp<std::int64_t>(nAttackCount * perLevel, least, most));
    };
    switch (type) {
    case eRaidUnitType::Balista:
        return energy(Def::RAID_BALISTA_LV_ENERGY, Def::RAID_BALISTA_MIN_ENERGY,
                      Def::RAID_BALISTA_MAX_ENERGY);
    case eRaidUnitType::Blocker:
        return energy(Def::RAID_BLOCKER_LV_ENERGY, Def::RAID_BLOCKER_MIN_ENERGY,
                      Def::RAID_BLOCKER_MAX_ENERGY);
    }
    return 0;
}
