/*
 * Answers the four requests by which a hero or pet grows at the cost of other units, items and
 * gold. Each handler takes a CUnitInfo from InfoOf, tests the request, takes the price, changes
 * that CUnitInfo and stores it with Keep; the units used up leave heroes, and Happened reports the
 * deed to the quests. All refusals stand before the first thing is taken, so a refused request
 * costs nothing. The object at the end ties each request to its handler.
 */
#include "core/Def.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "net/protocol/Unit.h"
#include "practice/Answers.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

// Heroes and pets grow by the rules that the game shows.

namespace {

using enum NET_RESULT;
using enum eQuestGoal;

// One of the player's heroes or pets, as he is now; without a row when there is no such one.
CUnitInfo InfoOf(I64 serial) {
    CUnitInfo info;
    if (const UNIT_DATA_S* unit = heroes->Find(serial)) info.UpdateData(*unit, false);
    return info;
}
// Find isn't tested here, so the unit must still be in heroes. The handlers see to that with
// IsValid, and MayGo stops a unit from being used up for itself.
void Keep(const CUnitInfo& info) { *heroes->Find(info.data.Serial) = info.data; }

// Whether he can go for another one.
bool MayGo(I64 serial, I64 other) {
    // heroes->face is the player's leader, who must not vanish.
    return heroes->Find(serial) && serial != heroes->face && serial != other;
}

// Feeding

UPGRADE_UNIT_RES_S_TO_C Feed(const UPGRADE_UNIT_REQ_C_TO_S& req) {
    CUnitInfo target = InfoOf(req.UnitSerial);
    if (!target.IsValid() || CUnitInfo::CheckLvMax(target))
        return Refused<UPGRADE_UNIT_RES_S_TO_C>(RES_FAILED);
    // Exp and price are summed before anything is touched. Three pieces of a food with nExp 100
    // and nGold 50 add 300 and 150.
    UnitUpgrade::Food sum;
    auto add = [&](const UnitUpgrade::Food& food, int nCnt) {
        sum.nExp += food.nExp * nCnt;
        sum.nGold += food.nGold * nCnt;
    };
    for (I64 serial : req.aMaterial) {
        // A serial of 0 is an empty slot.
        if (serial == 0) continue;
        if (!MayGo(serial, req.UnitSerial)) return Refused<UPGRADE_UNIT_RES_S_TO_C>(RES_INVALID_SERIAL);
        CUnitInfo unit = InfoOf(serial);
        add(UnitUpgrade::FoodOf(*unit.tbl, unit.data.byLevel), 1);
    }
    for (const ITEM_S_S& food : req.aItem) {
        if (food.Serial == 0) continue;
        const ITEM_DATA_S* item = bag->Find(food.Serial);
        // A count below 1 would lower both the exp and the price.
        if (!item || food.nCnt < 1 || item->nCount < food.nCnt)
            return Refused<UPGRADE_UNIT_RES_S_TO_C>(RES_INVALID_ITEM_SERIAL);
        add(UnitUpgrade::FoodOf(*ItemTbl::GetData(item->wIdx), item->byUpgrade), food.nCnt);
    }
    // The last test: once the gold is gone, nothing below may refuse.
    if (!player->Pay(&USER_DATA_S::nMoney, sum.nGold))
        return Refused<UPGRADE_UNIT_RES_S_TO_C>(RES_WANT_FOR_GOLD);

    target.data.nExp += sum.nExp;
    CUnitInfo::UnitLevelUp(target);
    if (CUnitInfo::CheckLvMax(target)) target.SetLevel(target.data.byLevel); // the rest is lost
    Keep(target);
    for (I64 serial : req.aMaterial) heroes->Remove(serial);
    UPGRADE_UNIT_RES_S_TO_C res{.UpSerial = req.UnitSerial,
                                .nUpExp = target.data.nExp,
                                .byLevel = target.data.byLevel,
                                .nMoney = player->data.nMoney,
                                .aMaterial = req.aMaterial};
    // Entries keep their index, so empty slots stay where they were in the request.
    for (int i = 0; i < std::ssize(req.aItem); ++i) {
        bag->Spend(req.aItem[i].Serial, req.aItem[i].nCnt);
        res.aItem[i] = req.aItem[i];
    }
    Happened(target.IsPet() ? Pet_Upgrade : Unit_Upgrade);
    return res;
}

// Evolution

using UnitEvolution::eKind;

EVOLUTION_UNIT_RES_S_TO_C Evolve(const EVOLUTION_UNIT_REQ_C_TO_S& req) {
    using Reply = EVOLUTION_UNIT_RES_S_TO_C;
    // Indexed by eKind, so the order must follow that enum.
    constexpr Array<eQuestGoal, 4> goals{Unit_Evolution, Pet_Evolution, Unit_Evolution, Unit_ClassChange};
    CUnitInfo unit = InfoOf(req.EvoUnit), helper = InfoOf(req.MatUnit);
    // The order matters: byType is known to be in range before it is cast for IsGrown.
    if (!unit.IsValid() || req.byType >= U8(eKind::CNT) ||
        !UnitEvolution::IsGrown(unit, eKind(int(req.byType))))
        return Refused<Reply>(RES_FAILED);
    auto kind = static_cast<eKind>(int(req.byType));
    // A MatUnit of 0 means that no helper was sent, which is allowed here; the kinds that need one
    // are refused below.
    if (req.MatUnit != 0 && !MayGo(req.MatUnit, req.EvoUnit)) return Refused<Reply>(RES_INVALID_SERIAL);

    bool bSlime = req.MatType == U16(UnitEvolution::eMaterial::Slime) && helper.IsValid();
    // There are two ways to a new form, and one rules out the other: a slime as helper, or a
    // recipe from the table. Whichever applies has to fill into.
    Row<CEvolutionData> recipe = bSlime ? nullptr : UnitEvolution::RecipeOf(unit, kind);
    Row<CUnitData> into;
    if (bSlime) into = UnitEvolution::AfterSlime(*unit.tbl, *helper.tbl);
    if (recipe) into = UnitTbl::GetData(recipe->aInfo[0].resultUnit);
    // A class change needs a helper who is a master.
    bool bAlone = kind == eKind::Change && (!helper.IsValid() || !UnitEvolution::IsMaster(*helper.tbl));
    if (!into || bAlone) return Refused<Reply>(RES_FAILED);

    // Without a slime, into can only have come from a recipe, so recipe isn't null here.
    int nGold = bSlime ? UnitEvolution::SlimePrice(*helper.tbl) : recipe->aInfo[0].material.nGold;
    // Only compared for now, because the item may still be missing. Gold is taken once that is
    // settled too.
    if (player->data.nMoney < nGold) return Refused<Reply>(RES_WANT_FOR_GOLD);
    Reply res{.byType = req.byType, .MatUnit = req.MatUnit};
    // A slime or a class change costs no item.
    if (recipe && kind != eKind::Change) {
        const auto& material = recipe->aInfo[0].material.aItem[0];
        const ITEM_DATA_S* item = bag->Find(*ItemTbl::GetData(material.code));
        if (!item || item->nCount < material.nCnt) return Refused<Reply>(RES_INVALID_ITEM_SERIAL);
        res.aMatItem[0] = bag->Use(item->Serial, material.nCnt);
    }
    player->Pay(&USER_DATA_S::nMoney, nGold);
    heroes->Remove(req.MatUnit);
    unit = UnitEvolution::Promoted(unit, into, kind);
    Keep(unit);
    Happened(goals[kind]);
    res.EvoUnit = unit.data;
    res.nMoney = player->data.nMoney;
    return res;
}

// Succession and transcendence

// What a pet gets from another one has to be learnt anew, unless it is the same.
void Inherit(UNIT_DATA_S& pet, const CSkillData& skill) {
    // Returning here keeps the level of a skill he already has. A new one starts at 1, in both
    // places that hold the level.
    if (pet.nExSkill == skill.nIdx) return;
    pet.nExSkill = skill.nIdx;
    pet.byExSkillLevel = pet.aSkillLevel[Def::PET_EXSKILL_SLOT] = 1;
}

SUCCESSION_UNIT_RES_S_TO_C Succeed(const SUCCESSION_UNIT_REQ_C_TO_S& req) {
    using Reply = SUCCESSION_UNIT_RES_S_TO_C;
    CUnitInfo unit = InfoOf(req.SuccessionUnit), other = InfoOf(req.MaterialUnit);
    if (!unit.IsValid() || !MayGo(req.MaterialUnit, req.SuccessionUnit))
        return Refused<Reply>(RES_INVALID_SERIAL);
    bool bSameKind = unit.tbl->strBaseCode == other.tbl->strBaseCode;
    // Heroes need a partner with the same strBaseCode, pets one with another: for a hero IsPet is
    // false, so false == false refuses a stranger, and for a pet true == true refuses its like. A
    // hero and a pet don't mix, and a partner already upgraded is refused.
    if (bSameKind == unit.IsPet() || unit.IsPet() != other.IsPet() || other.data.byUpgrade != 0)
        return Refused<Reply>(RES_FAILED);
    if (!player->Pay(&USER_DATA_S::nMoney, UnitSuccession::CostOf(unit, other)))
        return Refused<Reply>(RES_WANT_FOR_GOLD);
    unit = UnitSuccession::Succeeded(unit, other);
    if (unit.IsPet()) Inherit(unit.data, *SkillTbl::GetData(other.tbl->aSkill[0]));
    Keep(unit);
    heroes->Remove(req.MaterialUnit);
    Happened(unit.IsPet() ? Pet_Fusion : Unit_Succession);
    return {.nMoney = player->data.nMoney,
            .byType = req.byType,
            .SuccessionUnit = unit.data,
            .MaterialUnit = req.MaterialUnit};
}

TRANSCENDENCE_UNIT_RES_S_TO_C Transcend(const TRANSCENDENCE_UNIT_REQ_C_TO_S& req) {
    using Reply = TRANSCENDENCE_UNIT_RES_S_TO_C;
    // CanTranscendence takes the Shared itself, hence no plain CUnitInfo as elsewhere.
    auto unit = Shared<CUnitInfo>::Make(InfoOf(req.TransUnit));
    CUnitInfo other = InfoOf(req.MaterialUnit);
    if (!unit->IsValid() || !MayGo(req.MaterialUnit, req.TransUnit))
        return Refused<Reply>(RES_INVALID_SERIAL);
    // For a pet just the limit counts: at Most - 1 it may take one more step, at Most none.
    bool bReady = unit->IsPet() ? unit->data.byUpgrade < UnitTranscendence::Most
                                : UnitTranscendence::CanTranscendence(unit);
    if (!bReady || !UnitTranscendence::CanHelp(other, *unit)) return Refused<Reply>(RES_FAILED);
    // The price goes by the step he stands on, so it is taken before byUpgrade rises.
    if (!player->Pay(&USER_DATA_S::nMoney, UnitTranscendence::CostOf(unit->data.byUpgrade)))
        return Refused<Reply>(RES_WANT_FOR_GOLD);
    unit->data.byUpgrade += 1;
    Keep(*unit);
    heroes->Remove(req.MaterialUnit);
    Happened(unit->IsPet() ? Pet_Enchant : Unit_Transcendence);
    return {.nMoney = player->data.nMoney,
            .byType = req.byType,
            .TransUnit = unit->data,
            .MaterialUnit = req.MaterialUnit};
}

}

// The type of each lambda's parameter says which request it takes.
static const Answers answers{
    [](const UPGRADE_UNIT_REQ_C_TO_S& req) { return Feed(req); },
    [](const EVOLUTION_UNIT_REQ_C_TO_S& req) { return Evolve(req); },
    [](const SUCCESSION_UNIT_REQ_C_TO_S& req) { return Succeed(req); },
    [](const TRANSCENDENCE_UNIT_REQ_C_TO_S& req) { return Transcend(req); },
};
