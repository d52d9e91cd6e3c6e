/*
 * Plays one long session in which the player changes his comment and leader, takes a VIP gift and
 * buys a hero, then logs in again to see what the server kept. Each press acts on the screen that
 * the one before it left open, so the steps can't be reordered freely. AdvanceUntil waits for the
 * server's answer before the next step relies on it.
 */
#include "lobby/Book.h"
#include "lobby/UserProfile.h"
#include "practice/Trip.h"
#include "ui/commands/Commands.h"

namespace {

// The profile, the VIP grades and the collection book against the practice server, by touch alone.
using ProfileTripTest = TripTest;

}

TEST_F(ProfileTripTest, WhatThePlayerChoosesIsThereAfterTheNextLogin) {
    Program server(Serve);
    Start(Way::NewPlayer);

    Press(eCmd::OpenStrongHold);
    Press(eCmd::UP_EditComment);
    Press(eCmd::UP_EditComment, 0, " Soon.");
    EXPECT_TRUE(AdvanceUntil([] { return ToText(User::data.chComment) == "Off to the old mill! Soon."; }));
    // Kept so that the wait below can tell the new leader from the old one.
    std::int64_t old = User::m_GuildInfo.m_nLeaderUnitSerial;
    Press(eCmd::UP_ClickLeaderUnitButton);
    Press(eCmd::IUP_ClickUnitSlot, 12);
    EXPECT_TRUE(AdvanceUntil([&] { return User::m_GuildInfo.m_nLeaderUnitSerial != old; }));
    std::int64_t face = User::m_GuildInfo.m_nLeaderUnitSerial;
    Press(eCmd::Return);

    Press(eCmd::VIP_Info_Open);
    Press(eCmd::VIP_Reward);
    EXPECT_TRUE(AdvanceUntil([] { return User::data.dVipGift != 0; }));
    Press(eCmd::Return);

    // Dunho for 300 of 346 hero coins
    Press(eCmd::TUI_OpenPopupMenu);
    Press(eCmd::BK_Open);
    Press(eCmd::BK_Unit, 18);
    int nUnits = User::GetUnitCnt();
    Press(eCmd::BK_SendCanBuyUnit);
    Press(eCmd::BK_SendBuyUnit);
    // 346 - 300 = 46. Once the coins have changed the answer has arrived, so the heroes can be
    // counted without another wait.
    EXPECT_TRUE(AdvanceUntil([] { return User::data.nHCoin == 46; }));
    EXPECT_EQ(User::GetUnitCnt(), nUnits + 1);
    Press(eCmd::ST_SkipStoreResult);
    Press(eCmd::CloseStoreReward);
    Press(eCmd::BK_SetNext, 1); // his page is back
    Press(eCmd::Return);
    Press(eCmd::BK_Tap, 1);
    Press(eCmd::Return);

    // From here on the values come from a new login, and must equal those seen before it.
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(ToText(User::data.chComment), "Off to the old mill! Soon.");
    EXPECT_EQ(User::m_GuildInfo.m_nLeaderUnitSerial, face);
    EXPECT_EQ(User::data.nHCoin, 46);
    EXPECT_EQ(User::GetUnitCnt(), nUnits + 1);
}
