#pragma once

#include "net/protocol/User.h"

// A player as others see them.

namespace UserProfile {

void Init();

void Show(bool bShow, int nState, bool bDestroyImmediately);

// The server's replies
void RecvUpdateComment(const UPDATE_COMMENT_RES_S_TO_C& recv);
void RecvUpdateLeaderUnitRes(const LEADER_UNIT_UPDATE_RES_S_TO_C& recv);

}
