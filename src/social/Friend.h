#pragma once

// Finding, inviting and keeping friends.

namespace Friend {

void Init();

inline bool m_bAlarm = false; // somebody waits for an answer
void UpdateFriendAlarm();

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
