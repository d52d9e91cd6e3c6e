#pragma once

#include "data/tables/ItemTbl.h"
#include "data/tables/SkillTbl.h"
#include "net/protocol/Data.h"
#include "platform/base/Shared.h"

// A hero or a pet: level, equipment, skills and strength. The player's list, parties and windows share the
// same object; every unit in a battle has one of its own.

class CItem;

class CUnitInfo {
public:
    // Written out, so that whoever knows a hero needn't know what an item is.
    CUnitInfo();
    CUnitInfo(const CUnitInfo& other);
    CUnitInfo& operator=(const CUnitInfo& other);

    UNIT_DATA data;                      // Serial 0: an empty place
    Array<Own<CItem>, 4> equip;          // by eEquipSlot
    Array<float, 14> aAbility{};         // by eAbility, as of the last UpdateAbility
    Array<CONT_EFFECT, 132> aContEffect; // by eContEff: what makes it stronger or weaker, added up
    Array<SKILL, 7> aSkill;              // the last is the special skill
    eAttribute attribute = eAttribute::CNT;
    Row<CUnitData> tbl;

    void Init();
    bool IsValid() const { return static_cast<bool>(tbl); }
    bool IsPet() const { return tbl && tbl->unitDataType == eUnitDataType::Pet; }
    // Nothing happens for none.
    void Copy(const Shared<CUnitInfo>& unitInfo);

    // Takes over what the server says. False, and nothing changes, when the hero table doesn't know the unit;
    // with bIgnoreTbl it is taken over all the same, without a row.
    bool UpdateData(const UNIT_DATA& unitData, bool bIgnoreTbl);
    // What it wears, and the cards in that.
    void UpdateEquipData(const UNIT_ITEM_DATA& UnitItemData);
    void UpdateItemData(const UNIT_ITEM_DATA& UnitItemData);
    void UpdateCardData(const UNIT_ITEM_DATA& UnitItemData);

    // With the least experience that the level takes.
    void SetLevel(int nLv);
    // With what equipment adds; 0 for an empty place.
    int GetSkillLevel(int nSkillIdx) const;

    // Raises the level as far as the experience goes; false when it stays.
    static bool UnitLevelUp(CUnitInfo& info);
    // The highest level: of a unit, of pets of a grade, of heroes of a grade after so many transcendences.
    static int GetMaxLevel(const CUnitInfo& info);
    static int GetMaxLevel(eGrade grade);
    static int GetMaxLevel(eGrade grade, int byUpgrade);
    // Whether it is reached. Never in a grade that doesn't exist.
    static bool CheckLvMax(const CUnitInfo& info);
    static bool CheckLvMax(eGrade grade, int nLevel);
    static bool CheckLvMax(eGrade grade, int nLevel, int byUpgrade);

    static bool CanEquip(Row<CUnitData> unitTbl, Row<CItemData> itemTbl);

    // Calculates aAbility anew from the level and from aContEffect, which heroes/AbilitySources.h fills.
    static void UpdateAbility(CUnitInfo& unitInfo);
    // One of them as it would be now; those that grow with Str, Dex and Int take these from aAbility. 0
    // without a row, as the next one.
    static float Calc_Ability(const CUnitInfo& info, eAbility ability);
    // The one number by which players compare heroes: grade, levels and equipment, no effects.
    static int Calc_Power(const CUnitInfo& info);
};
