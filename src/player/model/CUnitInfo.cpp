/*
 * Fills a unit from server records and works out its levels. UpdateData comes first, for it finds
 * the table row on which pet checks, skills, level limits and experience depend; equipment
 * follows, items before cards. SetLevel derives the experience from a level, UnitLevelUp the level
 * from experience, and both read the same table of totals.
 */
#include "player/model/CUnitInfo.h"

#include "core/Def.h"
#include "data/tables/ExpTbl.h"
#include "player/model/CItem.h"

static constexpr Array<int, 6> levelCaps{Def::LV_MAX_NORMAL, Def::LV_MAX_MAGIC,  Def::LV_MAX_RARE,
                                         Def::LV_MAX_MASTER, Def::LV_MAX_UNIQUE, Def::LV_MAX_LEGEND};

static bool IsGrade(eGrade grade) { return grade >= eGrade::Normal && grade <= eGrade::Legend; }

CUnitInfo::CUnitInfo() = default;
CUnitInfo::CUnitInfo(const CUnitInfo&) = default;
CUnitInfo& CUnitInfo::operator=(const CUnitInfo&) = default;

// Assigns instead of replacing the object, so that whoever shares it sees the empty unit too.
void CUnitInfo::Init() {
    static const CUnitInfo empty;
    *this = empty;
}

void CUnitInfo::Copy(const Shared<CUnitInfo>& unitInfo) {
    if (unitInfo) *this = *unitInfo;
}

bool CUnitInfo::UpdateData(const UNIT_DATA& unitData, bool bIgnoreTbl) {
    Row<CUnitData> row = UnitTbl::GetData(unitData.wIdx);
    if (!row && !bIgnoreTbl) return false;
    tbl = row;
    data = unitData;
    // Without a row there are no skills to look up, and aSkill keeps the rows it had.
    if (!tbl) return true;
    for (int i = 0; i < std::ssize(aSkill); ++i) aSkill[i].tbl = SkillTbl::GetData(tbl->aSkill[i]);
    // Must follow the loop, which has just filled this slot from the table. The level is copied as
    // well, so that GetSkillLevel can treat the special skill like the others.
    if (IsPet() && data.nExSkill >= 1) {
        aSkill[Def::PET_EXSKILL_SLOT].tbl = SkillTbl::GetData(static_cast<std::uint16_t>(data.nExSkill));
        data.aSkillLevel[Def::PET_EXSKILL_SLOT] = data.byExSkillLevel;
    }
    return true;
}

void CUnitInfo::UpdateEquipData(const UNIT_ITEM_DATA& UnitItemData) {
    // Items go first, because the cards are offered to whatever the slots hold at that moment.
    UpdateItemData(UnitItemData);
    UpdateCardData(UnitItemData);
}

void CUnitInfo::UpdateItemData(const UNIT_ITEM_DATA& UnitItemData) {
    for (int i = 0; i < std::ssize(equip); ++i) {
        const ITEM_DATA& item = UnitItemData.ItemData[i];
        Row<CItemData> row = ItemTbl::GetData(item.wIdx);
        // A record without a table row leaves its slot as it was.
        if (!row) continue;
        equip[i]->Init();
        equip[i]->UpdateItem(item, row);
    }
}

void CUnitInfo::UpdateCardData(const UNIT_ITEM_DATA& UnitItemData) {
    for (Own<CItem>& item : equip)
        for (const CARD_DATA& card : UnitItemData.CardData) item->TakeCard(card);
}

// None beyond the last level.
static std::optional<int> ExpOf(int nLv, eGrade grade) {
    Row<CUnitExpData> level = UnitExpTbl::GetData(nLv);
    // The grade is used as an index below, so one outside Normal to Legend must stop here.
    if (!level || !IsGrade(grade)) return std::nullopt;
    return level->aNeedTotalExp[grade];
}

void CUnitInfo::SetLevel(int nLv) {
    std::optional<int> exp = tbl ? ExpOf(nLv, tbl->grade) : std::nullopt;
    if (!exp) return;
    data.nExp = *exp;
    data.byLevel = static_cast<std::uint8_t>(nLv);
}

int CUnitInfo::GetSkillLevel(int nSkillIdx) const {
    if (nSkillIdx < 0 || nSkillIdx >= std::ssize(aSkill) || !aSkill[nSkillIdx].IsValid()) return 0;
    auto added = [&](eContEff effect) {
        return aContEffect[effect].IsActive() ? ToWhole<int>(aContEffect[effect].fAddValue) : 0;
    };
    // An inactive effect adds 0. A passive skill of level 3 with +1 for all and +2 for passive
    // skills comes to 6; an active one would get the 1 but not the 2.
    int level = SumOf<int>(data.aSkillLevel[nSkillIdx], added(eContEff::AddSkillLv_All));
    eSkillType type = aSkill[nSkillIdx].tbl->type;
    if (type == eSkillType::Active) level = SumOf(level, added(eContEff::AddSkillLv_Active));
    if (type == eSkillType::Passive) level = SumOf(level, added(eContEff::AddSkillLv_Passive));
    return level;
}

bool CUnitInfo::UnitLevelUp(CUnitInfo& info) {
    int before = info.data.byLevel;
    // The table holds totals, so experience is compared but not spent. If levels 5 and 6 take 100
    // and 250, a unit of level 4 with 180 rises to 5 and stops. The unit must have its table row,
    // from which the grade is read.
    for (int steps = 0; steps < Def::LV_MAX_LEGEND && !CheckLvMax(info); ++steps) {
        std::optional<int> exp = ExpOf(info.data.byLevel + 1, info.tbl->grade);
        if (!exp || info.data.nExp < *exp) break;
        info.data.byLevel += 1;
    }
    return info.data.byLevel != before;
}

// An unknown grade gets the limit of Normal here, while CheckLvMax answers false for it.
int CUnitInfo::GetMaxLevel(eGrade grade) { return IsGrade(grade) ? levelCaps[grade] : levelCaps[0]; }
int CUnitInfo::GetMaxLevel(eGrade grade, int byUpgrade) {
    // Each transcendence of a Legend hero adds two levels, so three add 6; in other grades they
    // add none.
    return GetMaxLevel(grade) + (grade == eGrade::Legend ? 2 * byUpgrade : 0);
}
int CUnitInfo::GetMaxLevel(const CUnitInfo& info) {
    return info.IsPet() ? GetMaxLevel(info.tbl->grade) : GetMaxLevel(info.tbl->grade, info.data.byUpgrade);
}

bool CUnitInfo::CheckLvMax(eGrade grade, int nLevel) {
    return IsGrade(grade) && nLevel >= GetMaxLevel(grade);
}
bool CUnitInfo::CheckLvMax(eGrade grade, int nLevel, int byUpgrade) {
    return IsGrade(grade) && nLevel >= GetMaxLevel(grade, byUpgrade);
}
bool CUnitInfo::CheckLvMax(const CUnitInfo& info) {
    return IsGrade(info.tbl->grade) && info.data.byLevel >= GetMaxLevel(info);
}

// Tables say "for all" in two ways.
static bool IsForAll(eClassType type) { return type == eClassType(-1) || type == eClassType::CNT; }

bool CUnitInfo::CanEquip(Row<CUnitData> unitTbl, Row<CItemData> itemTbl) {
    // Relies on the order of eItemType: whatever comes after Ring can't be worn.
    if (!unitTbl || !itemTbl || itemTbl->itemType > eItemType::Ring) return false;
    return IsForAll(itemTbl->eEquipType) || itemTbl->eEquipType == unitTbl->classType;
}
