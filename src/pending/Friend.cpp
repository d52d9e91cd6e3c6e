/*
 * Recomputes m_bAlarm at each call: true while FriendAcceptList has entries, false when it's
 * empty.
 */
#include "social/Friend.h"

#include "pending/NotBuiltYet.h"

#include "player/User.h"

PENDING void Friend::UpdateFriendAlarm() { m_bAlarm = !User::FriendAcceptList.empty(); }
