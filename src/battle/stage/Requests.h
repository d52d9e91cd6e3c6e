#pragma once

#include "net/protocol/Explore.h"

// What the player asks for around a stage. Where something is missing he is told, and nothing is sent.

namespace Stage {

// Entering: the stage of the current area that was chosen in the party window, or m_Stage as it is.
bool SendEnterStage(int nValue);
bool SendEnterStage();
void EnterEndlessDungeon(int idx); // a floor
bool EnterRaid(std::string_view strArea);
bool EnterRealTimeRaid();
void EnterKingdomWar(std::string_view strArea);
void EnterKingdomWarRaid(std::string_view strArea);
inline constexpr std::string_view RevengeStage = "StageWa01";
void EnterWanted_CounterAttack(int nNoteIndex); // by its place in the window of notes
// A stage on the world map has been touched, by its place in the area: shows it, or claims its last reward.
bool ProcEnterStage(int nValue);

// Leaving. The answer brings the player to where the type says; false, and nothing happens, without a stage.
bool SendLeaveStage(eStageLeaveType LeaveType);
// From the result window to what fits the kind of stage; bLeave: he has left.
void ProcEndBattle(bool bLeave);

// The stage once more, from the result window or by itself.
bool ProcReenterCurStage();
// A lost one, for gems; the first time it asks.
void ProcContinue();
enum class eNextFloor { Refused, Asked, Sent }; // Asked: a box tells what is missing
eNextFloor ProcEnterNextFloor();
bool SendRetryEndlessDungeonReq();
bool SendRetryRaidReq();
bool SendStageLvMaxRewardReq();

// Advice after a defeat, an eDefeat: a gift that belongs to it, and the screen that a card of it leads to.
void SendDefeatGuideReq(int nValue);
void MoveToUI(int nCard);

}
