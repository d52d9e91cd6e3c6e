#pragma once

#include "platform/base/Shared.h"
#include "world/CStage.h"

// The stage that the player is in, from entering it to leaving it.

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

// For developers: how the battlefield looks without its lights.
void ShowLightmaps(bool bShow);

enum class eState { Explore, Prologue, MeetEnemy, Battle, Reward, StageClear, End, MeetArenaUser, CNT };
inline eState m_eState = eState::CNT;
inline Shared<CStage> m_Stage; // none outside
inline std::string m_strStageCode;
inline bool m_bExplore = false;
inline int m_nOpeningType = 0; // the part of a raid's opening that plays, 6 when it is over

void ShowBattle(bool bShow, int nSubState, bool bDestroyImmediately);
void ShowStageClear(bool bShow, bool bDestroyImmediately);

}
