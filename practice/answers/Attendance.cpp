#include "net/protocol/Bonus.h"
#include "net/protocol/User.h"
#include "practice/Answers.h"

// What the player gets for coming back.

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) { return ATTENDANCE_INFO_RES_S_TO_C(); },
};
