/*
 * Hands the end of a battle to NotBuiltYet(): the ending itself, both replies, the guide request
 * and the move to another screen.
 */
#include "battle/stage/Replies.h"
#include "battle/stage/Requests.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::ProcEndBattle(bool) { NotBuiltYet(); }
PENDING void Stage::SendDefeatGuideReq(int) { NotBuiltYet(); }
PENDING void Stage::MoveToUI(int) { NotBuiltYet(); }
PENDING void Stage::RecvBattleRewardRes(const BATTLE_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Stage::RecvDefeatGuideRewardRes(const DEFEATGUIDE_RES_S_TO_C&) { NotBuiltYet(); }
