/*
 * Holds a helper that opens a mode's screen unless its stage type is closed.
 */
#include "modes/CpUI_Area_EndlessDungeon.h"
#include "modes/EndlessDungeon.h"
#include "modes/EventDungeonMgr.h"
#include "modes/Labyrinth.h"
#include "battle/Stage.h"
#include "battle/stage/Replies.h"
#include "modes/BRMsg.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_HallOfHeroes.h"
#include "modes/CpUI_Raid_Tutorial.h"
#include "modes/CpUI_RealTimeRaid.h"
#include "modes/DefenseDungeon.h"
#include "modes/Raid.h"
#include "modes/RaidMsg.h"
#include "modes/RaidWating.h"
#include "modes/RealTimeRaid.h"
#include "modes/SelectRaid.h"
#include "modes/TrialTower.h"
#include "modes/WantedSys.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

// TellIfClosed has to be asked first: when it returns true, Show isn't called, and the current
// screen is left as it is.
static void Enter(eStageType type, eUI screen) {
    if (!Stage::TellIfClosed(type)) UIMgr::Show(screen);
}

