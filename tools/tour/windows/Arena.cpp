#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena.h"
#include "player/User.h"
#include "tour/Playing.h"
#include "tour/Windows.h"

// Nobody can go in twice in two seconds.
constexpr float Pause = 2;

static void Enter() {
    Press(eCmd::ToBattleArena);
    Playing::AdvanceUntil(CpUI_BattleArena::IsShow);
    Playing::AdvanceFor(0.5f); // until the server has counted
}

static const Windows arena{
    {"arena", Enter, Pause},
    {"arena-tired",
     [] {
         Enter();
         User::data.byBattleArenaCnt = 0;
         BattleArena::m_tCoolTime = User::RunningTime() + 251;
         User::BattleArenaData.bySeasonRewardState = User::BattleArenaData.nSeasonOldRanking = 1;
         CpUI_BattleArena::UpdateUI();
     },
     Pause},
    {"arena-best",
     [] {
         Enter();
         BattleArena::m_aEnemy.clear();
         User::BattleArenaData.nRanking = 1;
         CpUI_BattleArena::UpdateUI();
     },
     Pause},
};
