/*
 * Decides by stage and by role where a request goes. In the real-time raid the phone that plays
 * the unit sends it to the battle server; otherwise ClientBattleSys judges it within the same
 * call, or, if it has no judgement for this kind, passes it to m_Tell when that is set.
 * GetActorIdx and GetActor translate between units and the numbers in those records.
 */
#include "battle/units/SendAction.h"

#include "battle/ClientBattleSys.h"
#include "battle/Stage.h"
#include "battle/units/UnitMgr.h"
#include "modes/RealTimeRaid.h"
#include "net/Net.h"
#include "net/protocol/BattleAction.h"

static bool IsJudgedByServer() { return Stage::StageType() == eStageType::RealTimeRaid; }

// What waits for a line that is down would come too late.
static bool IsRaidConnected() {
    return RealTimeRaid::m_nIndunIdx != RealTimeRaid::NoRoom &&
           Net::eConnectState(LINE::BATTLE) == CONNECT_STATE::CONNECT;
}

// The raid has its own numbering, elsewhere the unit's serial is its number. GetActor must choose
// by the same condition, or a number would lead to another unit.
std::uint8_t GetActorIdx(const Ref<CUnit>& unit) {
    if (IsJudgedByServer()) return RealTimeRaid::GetUnitIdx(unit);
    return unit ? unit->m_bySerial : NoUnit;
}

Ref<CUnit> GetActor(int byIdx) {
    return IsJudgedByServer() ? RealTimeRaid::GetUnitByIdx(byIdx) : UnitMgr::GetUnit(byIdx);
}

bool IsPlayedElsewhere(const CUnit& unit) {
    return RealTimeRaid::m_nIndunIdx != RealTimeRaid::NoRoom && !unit.m_bSendPacket;
}

template <class Request> void SendAction(const Ref<CUnit>& actor, Request req) {
    bool bRaid = IsJudgedByServer(), bServer = ClientBattleSys::m_Tell; // or this is that server
    if (bRaid && (!actor || !actor->m_bSendPacket)) return;             // its phone does it
    if (bRaid && !bServer) {
        // Filled in here, so callers needn't know the room. Without a connection the request is
        // dropped, not kept.
        req.nIndunIdx = RealTimeRaid::m_nIndunIdx;
        if (IsRaidConnected()) Net::Send(req);
    } else if constexpr (requires { ClientBattleSys::Judge(req); }) {
        // Chosen while compiling, by whether Judge accepts this type of request. For the others
        // this branch doesn't exist and the next one applies.
        ClientBattleSys::Judge(req);
    } else if (bServer) {
        ClientBattleSys::m_Tell(PACKET(req));
    }
}

void SendMove(const Ref<CUnit>& actor, const Vec3& pos, float fSpeed, int nStyle) {
    ACT_MOVE_REQ_C_TO_S req;
    req.byUnitIdx = GetActorIdx(actor);
    req.byStyle = static_cast<std::uint8_t>(nStyle);
    // The first three values are the place, the fourth is the speed.
    for (int i = 0; i < 3; ++i) req.aValue[i] = pos[i];
    req.aValue[3] = fSpeed;
    SendAction(actor, req);
}

void SendBuffEnd(const Ref<CUnit>& actor, const CBuff& buff) {
    ACT_BUFF_REMOVE_REQ_C_TO_S req;
    // The buff's owner is actor and target at once; the buff itself is named by the number of its
    // row.
    req.byActorIdx = req.byTargetIdx = GetActorIdx(actor);
    req.wSkillIdx = static_cast<std::uint16_t>(buff.tbl->nIdx);
    SendAction(actor, req);
}

// The template's body is in this file only, so each type of request that others send needs its
// line here; without it the program doesn't link.
template void SendAction(const Ref<CUnit>&, ACT_MOVE_REQ_C_TO_S);
template void SendAction(const Ref<CUnit>&, ACT_ACTION_REQ_C_TO_S);
template void SendAction(const Ref<CUnit>&, ACT_FIRE_BULLET_REQ_C_TO_S);
template void SendAction(const Ref<CUnit>&, ACT_ATTACK_HIT_REQ_C_TO_S);
template void SendAction(const Ref<CUnit>&, ACT_SKILL_HIT_REQ_C_TO_S);
template void SendAction(const Ref<CUnit>&, ACT_SKILL_HIT_LIST_REQ_C_TO_S);
template void SendAction(const Ref<CUnit>&, ACT_BUFF_EFFECT_REQ_C_TO_S);
template void SendAction(const Ref<CUnit>&, ACT_BUFF_REMOVE_REQ_C_TO_S);
