#pragma once

#include "platform/base/Shared.h"
#include "player/model/CStage.h"

// The stage that the player is in, from entering it to leaving it: he explores, meets enemies, fights, is
// rewarded. This is what everybody may ask and call. What only the battle needs stands in stage/, a header
// for each matter:
//     Flow.h          its states, and what leads from one to the next
//     Requests.h      entering and leaving it, and all that the result window offers
//     Replies.h       what the game server answers
//     Director.h      the fight: who takes part, its clocks, its end
//     Battlefield.h   where everybody stands
//     SkillReserve.h  what the player does in a fight
//     Speed.h         how fast it goes, and what goes by itself
//     Defense.h       the defence dungeon and the raid's siege objects
//     ActionReplies.h what blows, skills and buffs have done
//     Camera.h        how it is looked at
//     Highlight.h     the close-up of special skills
//     Opening.h       how raids begin

namespace Stage {

void Init();
// Once a frame, which counts in battles only.
void Update();
// The fingers on the battlefield.
bool ProcInput();

// A battlefield is made in eighteen steps, from 0 to 17, so that a gauge can show how far it is; Enter takes
// them all at once.
void Enter();
void Enter_Step(int nStep);
void Leave();
// Forgets the stage that was played.
void Release();

enum class eState { Explore, Prologue, MeetEnemy, Battle, Reward, End, CNT };
inline eState m_eState = eState::CNT;
inline Shared<CStage> m_Stage; // none outside
inline int m_nMobIdx = 0;      // which of its groups of enemies comes next
inline bool m_bExplore = false;
inline int m_nOpeningType = 0; // the part of a raid's opening that plays, 6 when it is over

// CNT outside of stages.
inline eStageType StageType() { return m_Stage && m_Stage->tbl ? m_Stage->tbl->StageType : eStageType::CNT; }

// What the player can do already. A stage is known by its code, a kind of content by its kind of stage.
bool CheckStageClear(std::string_view strCode);
bool CheckContentsClear(eStageType type);
std::string_view WhyClosed(eStageType type); // the key of what opens it; empty when it is open
bool TellIfClosed(eStageType type);          // true, with that in a box, while it is closed
bool StageValidate(eStageType type);         // nobody asks it: raids and bounties, which it denies, are open

// For the screens; the state is a CpUI_Battle::eUIState.
void ShowBattle(bool bShow, int nSubState, bool bDestroyImmediately);
void ShowStageClear(bool bShow, bool bDestroyImmediately);
void UpdateUI_Battle();

// For the options: the clock of the endless dungeon starts or stops, and the units get their round shadows.
void EndlessDungeonTimer(bool bShow, bool bSend);
void SetShadowOption(int nType);

// For developers: how the battlefield looks without its lights.
void ShowLightmaps(bool bShow);

}
