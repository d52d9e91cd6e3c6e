#pragma once

#include "ui/commands/eCmd.h"

// The ways of a player through the game, by touch alone: which buttons he presses, each as soon as it can be
// touched. They are told by their commands, so that a new look of a window changes nothing here.

struct Step {
    eCmd button = eCmd::CNT; // CNT: the film that is playing
    int value = 0;
    std::string_view screen = {}; // what he sees before, when a picture of it is worth while
    std::string_view typed = {};  // what he writes before
    float pause = 1.8f;           // until all has faded in
};

namespace Way {

// From the first start to the lobby.
inline constexpr Step NewPlayer[] = {
    {eCmd::Notice_Close, 0, "notice"},
    {eCmd::CI_Close, 0, "makers", "", 3},
    {eCmd::PatchStart, 0, "download"},
    {eCmd::UC_Detail, 1},
    {eCmd::UC_DetailClose, 0, "terms"},
    {eCmd::UC_Confirm, 1},
    {eCmd::UC_Confirm, 0},
    {eCmd::UC_Confirm_All, 0, "consent"},
    {eCmd::DL_LoginSelect, 5, "logins"},
    {eCmd::LI_OpenLogIn, 0, "title"},
    {eCmd::LI_OpenLogIn, 0, "language"},
    {eCmd::LI_RegistAccount, 0, "name", "Mira"},
    {eCmd::SkipOpening, 0, "story", "", 6},
    {eCmd::CNT, 0, "film"},
    {eCmd::DB_CloseBanner, 0, "news"},
    {eCmd::DB_CloseBanner},
};
// A beginner comes to the story's battle instead of the lobby and its news.
inline constexpr std::span Beginner = std::span(NewPlayer).first<std::size(NewPlayer) - 2>();
inline constexpr Step LogOutAndInAgain[] = {
    {eCmd::TUI_OpenPopupMenu}, {eCmd::ShowOption, 1},     {eCmd::OPT_ChangeTab, 1},
    {eCmd::OPT_LOGOUT},        {eCmd::DL_LoginSelect, 5}, {eCmd::LI_OpenLogIn},
};
inline constexpr Step SecondStart[] = {{eCmd::CI_Close}, {eCmd::LI_OpenLogIn}};

// Called with the name of each screen that has one, while it is to be seen.
using Look = std::function<void(std::string_view screen)>;
// False, with an error that names the button, when one doesn't come.
bool Go(std::span<const Step> steps, const Look& look = {});

// The lobby is there, and with it everything about the player.
bool ArriveInLobby();

}
