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
}

static void EnterAnd(eCmd button, int nValue = 0) {
    Enter();
    Press(button, nValue);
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
    {"arena-ranking", [] { EnterAnd(eCmd::BA_Show_Ranking); }, Pause},
    {"arena-champions", [] { EnterAnd(eCmd::BA_Show_Season_Rank); }, Pause},
    {"arena-battles", [] { EnterAnd(eCmd::BA_Show_Record); }, Pause},
    {"arena-season-gift", [] { EnterAnd(eCmd::BA_Req_SeasonGift); }, Pause},
    {"arena-daily-reward", [] { Press(eCmd::BA_Receive); }, 3},
    {"arena-class-old", [] { BattleArena::ArenaClassUp_Test(true); }, 1.9f},
    {"arena-class-bursts", [] { BattleArena::ArenaClassUp_Test(true); }, 2.65f},
    {"arena-class-new", [] { BattleArena::ArenaClassUp_Test(true); }, 6.5f},
    {"arena-classes", [] { Press(eCmd::AM_OpenBattleArenaUI, 0); }},
    {"arena-class-rewards", [] { Press(eCmd::AM_OpenBattleArenaUI, 3); }},
    {"arena-score", [] { Press(eCmd::BA_OpenScore, 1); }},
};
