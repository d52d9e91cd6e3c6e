/*
 * Holds the results of actions in queues and hands them to Stage when Update is called. Queue only
 * stores a copy, so whoever produces a result never runs the receiver at that moment. Deliver
 * empties one queue after the other and passes each result on to m_Tell, if that is set.
 */
#include "battle/ClientBattleSys.h"

#include "battle/server/Judgement.h"
#include "battle/stage/ActionReplies.h"
#include "battle/units/SendAction.h"
#include "net/protocol/Packet.h"

#include <deque>

namespace {

// Each result type gets its own queue, created at first use.
template <class Result> std::deque<Result>& Waiting() {
    static std::deque<Result> results;
    return results;
}

// Also what comes while the others are delivered.
template <class Result> void Deliver(void (*receive)(const Result&)) {
    for (std::deque<Result>& results = Waiting<Result>(); !results.empty();) {
        // Copied and removed before the receiver runs, as that may queue more of the same type.
        // The loop then delivers those too.
        Result result = results.front();
        results.pop_front();
        Guard("ClientBattleSys", [&] { receive(result); });
        if (ClientBattleSys::m_Tell) ClientBattleSys::m_Tell(PACKET(result));
    }
}

}

namespace ClientBattleSys {

void Update() {
    // The order counts: a buff removal queued by an attack still goes out in this Update, while an
    // attack queued by a removal waits for the next.
    Deliver(Stage::RecvActAttackRes);
    Deliver(Stage::RecvActSkillRes);
    Deliver(Stage::RecvActSkillListRes);
    Deliver<ACT_BUFF_REMOVE_RES_S_TO_C>(Stage::RecvActBuffRemoveRes);
}

void Queue(const ACT_ATTACK_HIT_RES_S_TO_C& result) {
    Waiting<ACT_ATTACK_HIT_RES_S_TO_C>().push_back(result);
}
void Queue(const ACT_SKILL_HIT_RES_S_TO_C& result) { Waiting<ACT_SKILL_HIT_RES_S_TO_C>().push_back(result); }
void Queue(const ACT_SKILL_HIT_LIST_RES_S_TO_C& result) {
    Waiting<ACT_SKILL_HIT_LIST_RES_S_TO_C>().push_back(result);
}
void Queue(const ACT_BUFF_REMOVE_RES_S_TO_C& result) {
    Waiting<ACT_BUFF_REMOVE_RES_S_TO_C>().push_back(result);
}

void QueueBuffRemoval(const Ref<CUnit>& actor, const Ref<CUnit>& target, Row<CSkillData> tbl,
                      bool bExplosion) {
    ACT_BUFF_REMOVE_RES_S_TO_C result;
    result.byActorIdx = GetActorIdx(actor);
    result.byTargetIdx = GetActorIdx(target);
    result.wSkillIdx = static_cast<std::uint16_t>(tbl->nIdx);
    result.byExplosion = bExplosion;
    Queue(result);
}

void QueueBuffRemoval(const Ref<CUnit>& actor, const Ref<CUnit>& target, eContEff eff) {
    // If the target has no such buff, nothing is queued.
    if (Shared<CBuff> buff = target->m_BuffCtrl.GetBuff(eff)) QueueBuffRemoval(actor, target, buff->tbl);
}

}
