/*
 * Takes five kinds of requests, told apart by overload, and judges none: no reply is made or
 * queued for them.
 */
#include "battle/ClientBattleSys.h"
#include "pending/NotBuiltYet.h"

PENDING void ClientBattleSys::Judge(const ACT_ATTACK_HIT_REQ_C_TO_S&) {}
PENDING void ClientBattleSys::Judge(const ACT_SKILL_HIT_REQ_C_TO_S&) {}
PENDING void ClientBattleSys::Judge(const ACT_SKILL_HIT_LIST_REQ_C_TO_S&) {}
PENDING void ClientBattleSys::Judge(const ACT_BUFF_EFFECT_REQ_C_TO_S&) {}
PENDING void ClientBattleSys::Judge(const ACT_BUFF_REMOVE_REQ_C_TO_S&) {}
