#include "battle/units/CUnit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"

#include <benchmark/benchmark.h>

// What each buff that comes or goes costs: all abilities of a hero with seven passive skills and four items
// of one set, each with all its options and two cards.

static void UpdateAbilityOfAFullHero(benchmark::State& state) {
    User::Init();
    CONT_EFFECT more;
    more.eEffect = eContEff::AD;
    more.fAddValue = 1;

    CUnitData row;
    CSkillData skill;
    skill.aPassiveEffect.fill(more);
    SetItemData set;
    Array<CItemData, 4> items;
    CUnit unit;
    unit.m_eUnitType = eUnitType::Ally;
    unit.m_strResCode = row.ResCode;
    unit.m_bApplyChain = true;
    unit.m_UnitInfo = Shared<CUnitInfo>::Make();
    unit.m_UnitInfo->tbl = &row;
    for (SKILL& slot : unit.m_UnitInfo->aSkill) slot.tbl = &skill;
    for (int i = 0; i < std::ssize(items); ++i) {
        items[i].itemType = eItemType(i);
        CItem& item = *unit.m_UnitInfo->equip[i];
        item.m_Tbl = &items[i];
        item.m_SetTbl = &set;
        item.m_aOption.fill(more);
        item.m_aUpExOption.fill(more);
        for (Own<CCard>& card : item.m_aCard) {
            card->m_Tbl = &items[i];
            card->m_aOption.fill(more);
        }
    }
    for (auto _ : state) unit.UpdateAbility();
    // 7 skills with 3 effects; 4 items with 4 options, 3 of enhancing and 2 of each card
    if (unit.ContEffect(eContEff::AD).fAddValue != 21 + 44) state.SkipWithError("effects are missing");
}
BENCHMARK(UpdateAbilityOfAFullHero)->Unit(benchmark::kMicrosecond);
