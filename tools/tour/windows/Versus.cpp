/*
 * Shows the arena and the guild wars: the parties, the splash before a set, details about players
 * and the log of fights. Entries for the arena begin with Enter, which waits until its window is
 * there; only then are data replaced or further buttons pressed. The guild war log needs no such
 * visit, as its data are written by hand just before it is shown.
 */
#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena.h"
#include "arena/CpUI_BattleArenaUserInfo.h"
#include "arena/CpUI_BattleArena_Rank.h"
#include "arena/CpUI_BattleArena_UserInfo.h"
#include "battle/Stage.h"
#include "battle/stage/SetMatch.h"
#include "data/tables/StageTbl.h"
#include "guild/CpUI_Guild_War_Log.h"
#include "guild/GuildWar.h"
#include "player/User.h"
#include "tour/Playing.h"
#include "tour/Windows.h"

// Who fights whom, in the arena and in guild wars.

namespace {

// Nobody can go in twice in two seconds.
void Enter() {
    Playing::AdvanceFor(2);
    Press(eCmd::ToBattleArena);
    // The callers go on at once with the window and with the enemies, so they must not run before
    // it is shown.
    Await(CpUI_BattleArena::IsShow);
}

// As if the player had this place. The better it is, the more parties fight.
template <int nRanking> void EnterAs() {
    Enter();
    // Written after entering and followed by UpdateUI, so that the open window is drawn again with
    // this place instead of the player's own.
    User::BattleArenaData.nRanking = nRanking;
    CpUI_BattleArena::UpdateUI();
}

// The place is a template argument, so that each instance is a plain function without parameters
// and can stand in the table as it is. 3'120, 150 and 2 give one, three and five parties.
template <int nRanking> void ShowPreview() {
    EnterAs<nRanking>();
    Press(eCmd::BA_Show_Preview);
}

// Before a set of a match, a moment after it has begun.
void ShowSplash(std::string_view strStage, int nSet) {
    Enter();
    // The stage and the match are made up here, without a real fight, and both must be in place
    // before the splash is shown. Enter has to come earlier still, as the opponent is the first in
    // the arena's list of enemies.
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = StageTbl::GetData(strStage);
    Stage::m_SetMatch = {.Enemy = BattleArena::m_aEnemy[0], .nCurSet = nSet};
    CpUI_BattleArenaUserInfo::Show(true);
}

GUILD_LOG_DATA Fight(std::string_view strGuild, std::string_view strAttack, std::string_view strDefence,
                     int nFlags) {
    GUILD_LOG_DATA fight;
    fight.szGuildName = strGuild;
    fight.szAttackName = strAttack;
    fight.szDeffenseName = strDefence;
    fight.byStealFlag = static_cast<std::uint8_t>(nFlags);
    return fight;
}

void ShowFights() {
    // Three fights carry the own guild's name and three another's, and the flags 0 to 3 all occur,
    // so the log shows each combination of steal bits at least once.
    std::string strOwn = ToText(Guild::m_Guild.szName);
    Guild::m_aGuildWarLogData = {
        Fight("Oakenhold", "Mira", "Brannock", 2), Fight("Oakenhold", "Anselm", "하늘다람쥐", 0),
        Fight(strOwn, "Brannock", "Mira", 1),      Fight(strOwn, "Wenzel", "Anselm", 0),
        Fight("Oakenhold", "Mira", "Wenzel", 3),   Fight(strOwn, "Brannock", "Isolde", 0)};
    CpUI_Guild_War_Log::Show(true);
}

}

static const Windows versus{
    {"versus-splash", [] { ShowSplash("StageBa00", 0); }, 0.9f},
    {"versus-splash-clash", [] { ShowSplash("StageBa00", 1); }, 0.25f},
    {"versus-splash-war", [] { ShowSplash("GuildWar0", 1); }, 0.9f},
    {"versus-war-fights", ShowFights},
    {"versus-war-no-fights",
     [] {
         Guild::m_aGuildWarLogData.clear();
         CpUI_Guild_War_Log::Show(true);
     }},
    {"versus-one", ShowPreview<3'120>},
    {"versus-three", ShowPreview<150>},
    {"versus-five", ShowPreview<2>},
    {"versus-who-opponent",
     [] {
         Enter();
         Press(eCmd::BA_Show_EnemyInfo, 1);
     }},
    {"versus-who-myself",
     [] {
         Enter();
         Press(eCmd::BA_Show_PlayerInfo);
     }},
    {"versus-who-ranked",
     [] {
         Enter();
         Press(eCmd::BA_Show_Ranking);
         Await(CpUI_BattleArena_Rank::IsShow);
         // The number comes from the first place of the ranking, so the ranking must be open
         // before it can be read.
         Press(eCmd::BA_Show_UserInfo, CpUI_BattleArena_Rank::m_This->m_ulRankList->GetListIdx(0));
         Await(CpUI_BattleArena_UserInfo::IsShow);
     }},
};
