/*
 * Logs the arrival of a server time reply and leaves its contents unread.
 */
#include "lobby/GoldTree.h"

#include "pending/NotBuiltYet.h"

PENDING void GoldTree::RecvServerTimeStateRes(const SERVER_TIME_RES_S_TO_C&) { NotBuiltYet(); }
