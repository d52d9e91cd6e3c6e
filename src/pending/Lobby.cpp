/*
 * Answers the buttons of attendance, quests, missions, event quests and the tutorial. Each command
 * logs its call and drops its arguments, so no tab, page or reward changes here.
 */
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void Cmd_AC_CloseAttendance(int) { NotBuiltYet(); }
PENDING void Cmd_AC_OpenAttendance(int) { NotBuiltYet(); }
PENDING void Cmd_TT_Skip() { NotBuiltYet(); }
// These are free functions, so the parameter list matters to whoever builds one:
// Cmd_QU_OpenQuest() without the int would compile as another overload, and calls with an int
// would still end here.
PENDING void Cmd_QU_OpenQuest(int) { NotBuiltYet(); }
PENDING void Cmd_QU_CloseQuest() { NotBuiltYet(); }
PENDING void Cmd_QU_ClickTab(int) { NotBuiltYet(); }
PENDING void Cmd_QU_ProcReward(int) { NotBuiltYet(); }
PENDING void Cmd_QU_CloseQuestInfo() { NotBuiltYet(); }
PENDING void Cmd_QU_OpenQuestMent() { NotBuiltYet(); }
PENDING void Cmd_QU_RequestStoryQuest() { NotBuiltYet(); }
PENDING void Cmd_QU_PopupClose() { NotBuiltYet(); }
PENDING void Cmd_QU_StartQuestInfo() { NotBuiltYet(); }
PENDING void Cmd_QU_QuestEnd() { NotBuiltYet(); }
PENDING void Cmd_QU_QuestNavi(int) { NotBuiltYet(); }
PENDING void Cmd_QU_BuyLvUpPackage() { NotBuiltYet(); }
PENDING void Cmd_MU_OpenMission() { NotBuiltYet(); }
PENDING void Cmd_MU_MissionClose() { NotBuiltYet(); }
PENDING void Cmd_MU_TabBtn(int) { NotBuiltYet(); }
PENDING void Cmd_MU_ChangePage(int) { NotBuiltYet(); }
PENDING void Cmd_MU_OpenProc(int) { NotBuiltYet(); }
// The lower-case u is part of the name that callers link to; Cmd_MU_GetReward would be a different
// function.
PENDING void Cmd_Mu_GetReward(int) { NotBuiltYet(); }
PENDING void Cmd_MU_GoBtn() { NotBuiltYet(); }
PENDING void Cmd_EQ_OpenEventQuest() { NotBuiltYet(); }
PENDING void Cmd_EQ_CloseEventQuest() { NotBuiltYet(); }
PENDING void Cmd_EQ_LeftSlot(int) { NotBuiltYet(); }
PENDING void Cmd_ProcTutorial() { NotBuiltYet(); }
PENDING void Cmd_OpeningTutorial() { NotBuiltYet(); }
PENDING void Cmd_Event_ProcTutorial() { NotBuiltYet(); }
PENDING void Cmd_GlacemoorTutorial(int) { NotBuiltYet(); }
PENDING void Cmd_TT_ShowToolTip(Ref<Object>, int) { NotBuiltYet(); }
