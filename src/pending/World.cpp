#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_WorldMap.h"
#include "world/WorldMap.h"

PENDING void Cmd_PT_OpenLabyrinth() { NotBuiltYet(); }
PENDING void Cmd_PT_OpenTrialTower() { NotBuiltYet(); }
PENDING void Cmd_PT_OpenEventDungeon() { NotBuiltYet(); }
PENDING void Cmd_AM_StartExplore() { NotBuiltYet(); }
PENDING void Cmd_AM_SelectFriend(int) { NotBuiltYet(); }
PENDING void Cmd_AM_OpenBattleArenaUI(int) { NotBuiltYet(); }
PENDING void Cmd_AM_ToStageInfo(int) { NotBuiltYet(); }
PENDING void Cmd_PT_OpenPartyTutorial() { NotBuiltYet(); }
PENDING void Cmd_PT_OpenPartyForBattleReady(int, int) { NotBuiltYet(); }
PENDING void Cmd_PT_StartSellUnit() { NotBuiltYet(); }
PENDING void Cmd_PT_SellUnit() { NotBuiltYet(); }
PENDING void Cmd_PT_CancleSellUnit() { NotBuiltYet(); }
PENDING void Cmd_PT_EditParty() { NotBuiltYet(); }
PENDING void Cmd_PT_ApplyEditParty() { NotBuiltYet(); }
PENDING void Cmd_PT_CancleEditParty() { NotBuiltYet(); }
PENDING void Cmd_PT_StartExtractUnit() { NotBuiltYet(); }
PENDING void Cmd_PT_ApplyExtractUnit() { NotBuiltYet(); }
PENDING void Cmd_PT_CancleExtractUnit() { NotBuiltYet(); }
PENDING void Cmd_PT_BuyGP() { NotBuiltYet(); }
PENDING void Cmd_PT_ShowExtractReward() { NotBuiltYet(); }
PENDING void Cmd_PT_CloseReward() { NotBuiltYet(); }
PENDING void Cmd_ToParty(int) { NotBuiltYet(); }
PENDING void Cmd_NextParty() { NotBuiltYet(); }
PENDING void Cmd_PrevParty() { NotBuiltYet(); }
PENDING void Cmd_SelectParty(int) { NotBuiltYet(); }
PENDING void Cmd_ClickPartyMember(int) { NotBuiltYet(); }
PENDING void Cmd_PT_AutoParty() { NotBuiltYet(); }
PENDING void Cmd_PT_SimpleAutoParty() { NotBuiltYet(); }
PENDING void Cmd_PT_ClickUnitSlot(int) { NotBuiltYet(); }
PENDING void Cmd_PT_EnterBattle() { NotBuiltYet(); }
PENDING void Cmd_PT_EnterEndlessDungeon() { NotBuiltYet(); }
PENDING void Cmd_PT_SelectSlime() { NotBuiltYet(); }
PENDING void Cmd_PT_SelectTab(int) { NotBuiltYet(); }
PENDING void Cmd_CU_OpenCollection() { NotBuiltYet(); }
PENDING void Cmd_GU_OpenGuild() { NotBuiltYet(); }
PENDING void Cmd_AU_OpenAuction() { NotBuiltYet(); }

