/*
 * Placeholder for a server time reply: the packet's contents are ignored.
 */
#include "lobby/ConnectReward.h"

#include "pending/NotBuiltYet.h"

PENDING void ConnectReward::RecvServerTimeRes(const SERVER_TIME_RES_S_TO_C&) { NotBuiltYet(); }
