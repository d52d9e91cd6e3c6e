#pragma once

#include "platform/scene/Object.h"
#include "player/model/CUnitInfo.h"

// The hero's panel, which lies over other windows.

namespace TooltipUnit {

void Init();

inline Ref<Object> m_UnitCam;        // shows the hero's body; none while the panel is closed
inline Shared<CUnitInfo> m_UnitInfo; // who is shown, and whom equipment is chosen for

enum class eState { Default, Inventory, UnitInven, UnitProfile, UserProfile, Book, Chatting, CNT };
void Show(bool bShow, const Shared<CUnitInfo>& unitInfo, eState state);
bool IsShow();
// After the shown hero has got another level.
void UpdateUI_Lv(const Shared<CUnitInfo>& unitInfo);
// As it is for a hero of the player's.
void UpdateUI_State_Reset();
// Whether the best equipment for the hero lies beside it.
bool IsShowRecommend();

}
