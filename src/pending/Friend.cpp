#include "social/Friend.h"

#include "player/User.h"

void Friend::UpdateFriendAlarm() { m_bAlarm = !User::FriendAcceptList.empty(); }
