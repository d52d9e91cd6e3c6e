/*
 * Spends medals on a hero and raises one of his skills, then compares him with a copy taken before
 * the next login. Way::Go presses each list of steps in order, and the test waits for the effect
 * of one list before it goes on to the next. The hero is kept by serial and fetched again at each
 * look.
 */
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitProfile.h"
#include "practice/Trip.h"
#include "ui/commands/Commands.h"

// The player pins medals on a hero and teaches him, by touch alone.
TEST_F(TripTest, WhatAHeroHasEarnedAndLearntIsThereAfterTheNextLogin) {
    constexpr int First = 10, FirstHero = 4, Yes = 0;
    static constexpr Step medals[] = {
        {eCmd::ToParty},
        {eCmd::PT_ClickUnitSlot, FirstHero},
        {eCmd::TU_OpenMedalUpgrade},
        {eCmd::IIP_ClickItemSlot, First},
        {eCmd::UU_SelectBox, Yes},
        {eCmd::TU_SendMedalUpgrade},
    };
    static constexpr Step skill[] = {{eCmd::TU_CloseMedalUpgrade}, {eCmd::UP_SkillLevelUp, 1}};
    Program server(Serve);
    Start(Way::NewPlayer);
    ASSERT_TRUE(Way::Go(medals));
    std::int64_t serial = UnitProfile::m_UnitInfo->data.Serial;
    auto Hero = [=]() -> const UNIT_DATA& { return User::GetUnit(serial)->data; };
    auto Medals = [] {
        int nCount = 0;
        for (const Shared<CItem>& medal : User::Medal) nCount += medal->m_Data.nCount;
        return nCount;
    };
    // Either sign will do, as a level gained may leave little or no experience over. The hero has
    // to begin without either, or the wait would end at once.
    ASSERT_TRUE(AdvanceUntil([&] { return Hero().nMedalExp > 0 || Hero().wMedalLevel > 1; }));
    // The medals are counted after the spending, so this is the number that the login must bring
    // back. Index 1 is the skill that the second list of steps raises.
    int nSkill = Hero().aSkillLevel[1], nMedals = Medals();
    AdvanceFor(3); // the medals fly
    ASSERT_TRUE(Way::Go(skill));
    ASSERT_TRUE(AdvanceUntil([&] { return Hero().aSkillLevel[1] == nSkill + 1; }));

    // A copy and not a reference, since the login brings the data anew.
    UNIT_DATA before = Hero();
    Cmd_ToLobby();
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(Hero().wMedalLevel, before.wMedalLevel);
    EXPECT_EQ(Hero().nMedalExp, before.nMedalExp);
    EXPECT_EQ(Hero().aSkillLevel, before.aSkillLevel);
    EXPECT_EQ(Medals(), nMedals);
}
