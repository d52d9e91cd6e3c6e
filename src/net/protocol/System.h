#pragma once

#include "net/protocol/Wire.h"

// Notices to everybody, and the commands of the developer console.

struct MAINTENANCE_NOTICE_S_TO_C {
    I32 nMin;
};
struct MESSAGE_NOTICE_S_TO_C {
    Text<65> szMessage;
};

struct CHEAT_REQ_C_TO_S : PlayerRequest {
    I32 nType;
    Text<10> code;
    I32 nValue;
};
