#include "net/protocol/Explore.h"
#include "net/protocol/User.h"
#include "practice/Answers.h"

// How far the player has come in the trial tower.

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) { return TRIAL_TOWER_INFO_RES_S_TO_C(); },
};
