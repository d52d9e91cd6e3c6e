/*
 * Gives tests of single battle rules two opponents whose own thinking is off. The constructor
 * fills the character table, adds both units and starts the battle. Strike and Cast then send one
 * hit and run an update, Lost measures what an action costs in health, and Wait lets whole frames
 * pass.
 */
#include "support/DuelTest.h"

#include "battle/ClientBattleSys.h"
#include "platform/tasks/Clock.h"

DuelTest::DuelTest() {
    // The four rows share their numbers and differ in type, group, class, attribute and attack, so
    // that a test can tell what these change.
    LoadTable("CharData", "wIdx\tCode\tunitDataType\tunitGroup\tclassType\tattribute\tattackType\tstrBaseCode"
                          "\tfAD\tfAP\tfHealth\tfHitRate\n"
                          "1\tHero\tHuman\tNormal\tAttacker\tFire\tMelee\tHeroes\t1000\t2000\t100000\t1000\n"
                          "2\tWolf\tMonster\tNormal\tMage\tTree\tMelee\tWolves\t1000\t2000\t100000\t1000\n"
                          "3\tDemon\tGorzan\tEvilRegion\tSupporter\tWater\tRange\tDemons\t1000\t2000\t100000"
                          "\t1000\n"
                          "4\tCat\tPet\tNormal\tEtc\tEarth\tRange\tCats\t1000\t2000\t100000\t1000\n");
    hero = AddIdle(eUnitType::Ally, ePartyPos::FrontLeft, "Hero");
    wolf = AddIdle(eUnitType::Enemy, ePartyPos::FrontLeft, "Wolf");
    StartBattle();
    Advance(); // nothing is ready at the very beginning of time
}

Ref<CUnit> DuelTest::AddIdle(eUnitType side, ePartyPos place, std::string_view strCode) {
    Ref<CUnit> unit = Add(side, place, strCode);
    unit->m_bAI = false;
    unit->m_UnitInfo->data.byLevel = 50;
    unit->m_UnitInfo->data.wMedalLevel = 0;
    unit->UpdateAbility();
    // Filled last, because UpdateAbility may have changed the maximum.
    unit->m_nCurHealth = unit->MaxHealth();
    return unit;
}

void DuelTest::Give(const Ref<CUnit>& unit, eContEff kind, float fAddValue, float fMultiValue, float fFunc,
                    std::string_view strFunction) {
    // The whole entry is replaced: a second Give of the same kind doesn't add to the first.
    CONT_EFFECT& effect = unit->m_UnitInfo->aContEffect[kind];
    effect = {.bActive = true, .eEffect = kind, .fAddValue = fAddValue, .fMultiValue = fMultiValue};
    effect.fFunc = fFunc;
    effect.strFunction = strFunction;
}

void DuelTest::Strike(int nHitCntMax, int nCurHit) {
    CUnit::ProcSendActAttackHit(hero, wolf, nHitCntMax, nCurHit);
    ClientBattleSys::Update();
}

void DuelTest::Cast(const Ref<CUnit>& actor, const Ref<CUnit>& target, std::string_view strSkill, int nSlot,
                    int nHitCntMax, int nCurHit) {
    CUnit::ProcSendActSkillHit(actor, target, nSlot, SkillTbl::GetData(strSkill), nHitCntMax, nCurHit);
    ClientBattleSys::Update();
}

void DuelTest::Wait(float fSeconds) {
    // Only whole frames pass, so it may take a little longer than fSeconds.
    for (float fEnd = Clock::Time() + fSeconds; Clock::Time() < fEnd;) AdvanceBattle();
}

int DuelTest::Lost(const Ref<CUnit>& unit, const std::function<void()>& action) {
    // Falling from 100000 to 99400 gives 600; rising from 99400 to 99900 gives -500.
    int nBefore = unit->m_nCurHealth;
    action();
    return nBefore - unit->m_nCurHealth;
}

std::string DuelTest::BuffsOf(const Ref<CUnit>& unit) {
    std::string codes;
    for (const Shared<CBuff>& buff : unit->m_BuffCtrl.m_BuffList)
        codes.append(codes.empty() ? "" : " ").append(buff->tbl->code);
    return codes;
}
