/*
 * Opens the windows of the arena, most of them by going in as the player does and pressing on from
 * there. Some entries then overwrite the arena data in memory and have the window drawn again, to
 * show states that this player isn't in. That data is shared, so an entry may find what an earlier
 * one has left.
 */
#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena.h"
#include "arena/CpUI_BattleArena_Rank.h"
#include "arena/CpUI_BattleArena_Record.h"
#include "player/User.h"
#include "rewards/CpUI_Reward_Quest.h"
#include "tour/Playing.h"
#include "tour/Windows.h"
#include "ui/MsgBox.h"

// Nobody can go in twice in two seconds.
constexpr float Pause = 2;

static void Enter() {
    Press(eCmd::ToBattleArena);
    Await(CpUI_BattleArena::IsShow);
    Playing::AdvanceFor(0.5f); // until the server has counted
}

// Asks for what another window shows.
static void EnterAnd(eCmd button, bool (*isThere)()) {
    // The button belongs to the arena's own window, so that has to be open first.
    Enter();
    Press(button);
    Await(isThere);
}

static void OpenBoard() {
    Enter();
    Press(eCmd::AM_OpenBattleArenaUI);
}

// Entries that go in carry Pause: Visit lets it pass after opening, so two seconds lie between one
// entrance and the next.
static const Windows arena{
    {"arena", Enter, Pause},
    {"arena-tired",
     [] {
         Enter();
         // Changed after Enter, so that what comes with entering doesn't replace it. The window
         // shows it only after UpdateUI.
         User::data.byBattleArenaCnt = 0;
         // A point on the running clock, not a length: 251 from now.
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
    {"arena-ranking", [] { EnterAnd(eCmd::BA_Show_Ranking, CpUI_BattleArena_Rank::IsShow); }, Pause},
    {"arena-champions", [] { EnterAnd(eCmd::BA_Show_Season_Rank, CpUI_BattleArena_Rank::IsShow); }, Pause},
    {"arena-battles", [] { EnterAnd(eCmd::BA_Show_Record, CpUI_BattleArena_Record::IsShow); }, Pause},
    {"arena-battles-none",
     [] {
         // Shown directly, because the way through the arena would ask for the battles again and
         // could fill the list.
         BattleArena::m_aRecordData.clear();
         CpUI_BattleArena_Record::Show(true);
     }},
    {"arena-season-gift", [] { EnterAnd(eCmd::BA_Req_SeasonGift, MsgBox::bShow); }, Pause},
    {"arena-daily-reward",
     [] {
         Command(eCmd::BA_Receive);
         Await(CpUI_Reward_Quest::IsShow);
     },
     3},
    {"arena-class-old", [] { BattleArena::ArenaClassUp_Test(true); }, 1.9f},
    {"arena-class-bursts", [] { BattleArena::ArenaClassUp_Test(true); }, 2.65f},
    {"arena-class-new", [] { BattleArena::ArenaClassUp_Test(true); }, 6.5f},
    {"arena-classes", OpenBoard, Pause},
    {"arena-class-rewards",
     [] {
         OpenBoard();
         // The command is the one that OpenBoard presses with value 0; only the value tells the
         // two buttons apart.
         Press(eCmd::AM_OpenBattleArenaUI, 3);
     },
     Pause},
    {"arena-score", [] { Command(eCmd::BA_OpenScore, 1); }},
};
