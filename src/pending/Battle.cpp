/*
 * These are placeholder battle commands. Each handler ignores its arguments, calls NotBuiltYet and
 * returns, so no battle state changes and no order of calls matters. The same names and parameter
 * lists are defined without the PENDING marker in Commands.cpp, so a change to a signature has to
 * be made in both places and in the header they share.
 */
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void Cmd_EnterMission(int, int) { NotBuiltYet(); }
PENDING void Cmd_ToExplore() { NotBuiltYet(); }
PENDING void Cmd_EndBattle() { NotBuiltYet(); }
PENDING void Cmd_CloseReward() { NotBuiltYet(); }
PENDING void Cmd_Toggle_Battle_Fast() { NotBuiltYet(); }
PENDING void Cmd_Toggle_Battle_Fastest() { NotBuiltYet(); }
PENDING void Cmd_Toggle_Battle_Auto() { NotBuiltYet(); }
// The parameters are unnamed because nothing reads them. Both are plain ints, so the compiler
// accepts them in either order and the header has to settle which is which.
PENDING void Cmd_UseSkill(int, int) { NotBuiltYet(); }
PENDING void Cmd_ReleaseSkillReserve() { NotBuiltYet(); }
PENDING void Cmd_Use_SpecialCombo() { NotBuiltYet(); }
PENDING void Cmd_MissionEnd() { NotBuiltYet(); }
PENDING void Cmd_Toggle_Auto_RePlay() { NotBuiltYet(); }
PENDING void Cmd_Proc_Auto_RePlay() { NotBuiltYet(); }
PENDING void Cmd_Set_Auto_Replay_False() { NotBuiltYet(); }
PENDING void Cmd_BT_ChangeCamera() { NotBuiltYet(); }
PENDING void Cmd_BT_SkipRaidOpenning() { NotBuiltYet(); }
PENDING void Cmd_BT_AllSelect() { NotBuiltYet(); }
PENDING void Cmd_BT_SpeedUp() { NotBuiltYet(); }
PENDING void Cmd_Battle_Pause(int) { NotBuiltYet(); }
PENDING void Cmd_SC_Option_ToWorld() { NotBuiltYet(); }
PENDING void Cmd_BF_ToMoveUI(int) { NotBuiltYet(); }
PENDING void Cmd_SC_ToLobby() { NotBuiltYet(); }
PENDING void Cmd_SC_ToWorld() { NotBuiltYet(); }
PENDING void Cmd_SC_BattleList(int) { NotBuiltYet(); }
PENDING void Cmd_SC_ExploreContinue() { NotBuiltYet(); }
PENDING void Cmd_SC_GoToNextStage() { NotBuiltYet(); }
PENDING void Cmd_SC_GoToNextFloor() { NotBuiltYet(); }
PENDING void Cmd_SC_Continue() { NotBuiltYet(); }
PENDING void Cmd_SC_ButtonCombine(int, int) { NotBuiltYet(); }
PENDING void Cmd_SC_StageMaxLvReward() { NotBuiltYet(); }
PENDING void Cmd_SC_ToGuildRaid() { NotBuiltYet(); }
PENDING void Cmd_OpenStatistics(int) { NotBuiltYet(); }
PENDING void Cmd_CloseStatistics() { NotBuiltYet(); }
