#pragma once

#include "support/BattleTest.h"
#include "support/Tables.h"

// What a single rule of battles comes to: a hero and a wolf who do nothing by themselves. Both have level 50,
// an attack of 1000, magic of 2000 and 100000 health; every blow hits, none is critical, and nothing protects
// from it.
//
//     TEST_F(DuelTest, BlowsHurt) {
//         EXPECT_GT(Lost(wolf, [&] { Strike(); }), 0);
//     }

class DuelTest : public BattleTest {
protected:
    DuelTest();

    Ref<CUnit> AddIdle(eUnitType side, ePartyPos place, std::string_view strCode);

    // As from a buff; the next calculation of its abilities forgets it.
    static void Give(const Ref<CUnit>& unit, eContEff kind, float fAddValue, float fMultiValue = 0,
                     float fFunc = 0, std::string_view strFunction = {});

    // The hero's blow, and anybody's skill, or nobody's: they come to pass at once. No slot: it is no skill
    // of his own.
    void Strike(int nHitCntMax = 1, int nCurHit = 0);
    static void Cast(const Ref<CUnit>& actor, const Ref<CUnit>& target, std::string_view strSkill,
                     int nSlot = NoSlot, int nHitCntMax = 1, int nCurHit = 0);
    void Wait(float fSeconds); // while the battle goes on
    // Health; below 0 when the unit has been healed.
    static int Lost(const Ref<CUnit>& unit, const std::function<void()>& action);
    // Codes with a blank between them.
    static std::string BuffsOf(const Ref<CUnit>& unit);

    Ref<CUnit> hero, wolf;
};
