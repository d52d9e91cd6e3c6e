#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena.h"
#include "arena/CpUI_BattleArenaUserInfo.h"
#include "arena/CpUI_BattleArena_Preview.h"
#include "arena/CpUI_BattleArena_UserInfo.h"
#include "battle/Stage.h"
#include "battle/stage/SetMatch.h"
#include "data/tables/StageTbl.h"
#include "guild/CpUI_Guild_War_Log.h"
#include "guild/CpUI_Guild_War_Preview.h"
#include "guild/GuildWar.h"
#include "player/User.h"
#include "tour/Playing.h"
#include "tour/Windows.h"

// Who fights whom, in the arena and in guild wars.

namespace {

using enum CpUI_BattleArena_UserInfo::eInfoType;

// Nobody can go in twice in two seconds.
void Enter(int nParties) {
    Playing::AdvanceFor(2);
    Press(eCmd::ToBattleArena);
    Playing::AdvanceUntil(CpUI_BattleArena::IsShow);
    BattleArena::PartyCnt = nParties;
}

template <int nParties> void ShowPreview() {
    Enter(nParties);
    CpUI_BattleArena_Preview::Show(true, 0);
}

// Before a set of a match, a moment after it has begun.
void ShowSplash(std::string_view strStage, int nSet) {
    Enter(3);
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = StageTbl::GetData(strStage);
    Stage::m_SetMatch = {.Enemy = BattleArena::m_aEnemy[0], .nCurSet = nSet};
    CpUI_BattleArenaUserInfo::Show(true);
}

void ShowWarPreview() {
    Enter(3);
    Guild::m_WarEnemyParty = BattleArena::m_aEnemy[1];
    Guild::m_MyBattleRoom.aUserData[0].szUser = User::GameID;
    Guild::m_MyBattleRoom.aUserData[0].byFlag = 3;
    Guild::m_WarBattleRoom.aUserData[0].szUser = Guild::m_WarEnemyParty->strName;
    Guild::m_WarBattleRoom.aUserData[0].byFlag = 1;
    UIMgr::Show(eUI::GuildWarInfo);
    CpUI_Guild_War_Preview::Show(true);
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
    {"versus-war", ShowWarPreview},
    {"versus-war-fights", ShowFights},
    {"versus-war-no-fights",
     [] {
         Guild::m_aGuildWarLogData.clear();
         CpUI_Guild_War_Log::Show(true);
     }},
    {"versus-one", ShowPreview<1>},
    {"versus-three", ShowPreview<3>},
    {"versus-five", ShowPreview<5>},
    {"versus-who-opponent",
     [] {
         Enter(5);
         CpUI_BattleArena_UserInfo::Show(true, ENEMY, 1);
     }},
    {"versus-who-myself",
     [] {
         Enter(2);
         CpUI_BattleArena_UserInfo::Show(true, PLAYER, -1);
     }},
    {"versus-who-ranked",
     [] {
         Enter(5);
         BattleArena::m_BAUserInfo = *BattleArena::m_aEnemy[2];
         CpUI_BattleArena_UserInfo::Show(true, RANK, -1);
     }},
};
