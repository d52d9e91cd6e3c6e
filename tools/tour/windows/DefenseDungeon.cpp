/*
 * Names two views of the defense dungeon, both with the clear progress set before the window is
 * shown.
 */
#include "player/User.h"
#include "tour/Windows.h"

static const Windows defense{
    {"defense-dungeon",
     [] {
         User::data.nDefenseClear = 1003;
         UIMgr::Show(eUI::DefenseDungeon);
     }},
    {"defense-dungeon-locked",
     [] {
         User::data.nDefenseClear = 1003;
         UIMgr::Show(eUI::DefenseDungeon);
         Press(eCmd::DD_Select, 6);
     }},
};
