#pragma once

// The ballista and the blocker of a raid: each gathers energy until the player can fire it, and takes more
// every time.

enum class eRaidUnitType { Balista, Blocker };

class CRaidObjectInfo {
public:
    int nObjectLevel = 0;
    int nCurEnergy = 0;
    int nMaxEnergy = 0; // what firing takes
    eRaidUnitType eType = eRaidUnitType::Balista;

    void Init(eRaidUnitType type, int nObjectLevel_, int nCurEnergy_);
    bool CanUse() const { return nCurEnergy >= nMaxEnergy; }
    // It has been fired.
    void Action();

    static int GetMaxEnergy(int nAttackCount, eRaidUnitType type);
};
