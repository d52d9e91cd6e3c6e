#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena.h"
#include "arena/CpUI_BattleArena_Preview.h"
#include "arena/CpUI_BattleArena_UserInfo.h"
#include "tour/Playing.h"
#include "tour/Windows.h"

// What stands over the arena's window.

namespace {

using enum CpUI_BattleArena_UserInfo::eInfoType;

void Enter(int nParties) {
    Press(eCmd::ToBattleArena);
    Playing::AdvanceUntil(CpUI_BattleArena::IsShow);
    BattleArena::PartyCnt = nParties;
}

template <int nParties> void ShowPreview() {
    Enter(nParties);
    CpUI_BattleArena_Preview::Show(true, 0);
}

}

static const Windows versus{
    {"versus-one", ShowPreview<1>, 2},
    {"versus-three", ShowPreview<3>, 2},
    {"versus-five", ShowPreview<5>, 2},
    {"versus-who-opponent",
     [] {
         Enter(5);
         CpUI_BattleArena_UserInfo::Show(true, ENEMY, 1);
     },
     2},
    {"versus-who-myself",
     [] {
         Enter(2);
         CpUI_BattleArena_UserInfo::Show(true, PLAYER, -1);
     },
     2},
    {"versus-who-ranked",
     [] {
         Enter(5);
         BattleArena::m_BAUserInfo = *BattleArena::m_aEnemy[2];
         CpUI_BattleArena_UserInfo::Show(true, RANK, -1);
     },
     2},
};
