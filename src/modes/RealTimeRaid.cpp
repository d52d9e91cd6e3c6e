#include "modes/RealTimeRaid.h"

#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/units/UnitMgr.h"
#include "core/Def.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "modes/CpUI_RealTimeRaid.h"
#include "modes/RaidWating.h"
#include "net/Net.h"
#include "platform/tasks/Clock.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"
#include "ui/CenterMsg.h"
#include "ui/MsgBox.h"
#include "ui/Remembers.h"
#include "ui/commands/Commands.h"

// From the choice of a level to the last word of the battle server. What the units do stands in
// RaidRelay.cpp.

namespace {

using namespace RealTimeRaid;

const Remembers remembers{m_SeletedStage};
bool m_bAsksForRoom = false; // and hasn't heard yet

// Whoever has gone on to something else doesn't wait for a raid any more.
bool IsWaiting() {
    return UIMgr::CurUIState() == eUI::RealTimeRaid || UIMgr::CurUIState() == eUI::RealRaidWating;
}

// In the raid's stage, whose end isn't decided yet. Once a side has fallen the battle server has nothing more
// to say, and may close the line: from there on the game server gives what has been won.
bool IsFighting() {
    if (m_nIndunIdx == NoRoom || SceneMgr::CurScene() != eScene::Battle) return false;
    if (Stage::StageType() != eStageType::RealTimeRaid) return false;
    if (Stage::m_eState == Stage::eState::Battle) return !Stage::HasSideFallen();
    return Stage::m_eState != Stage::eState::Reward && Stage::m_eState != Stage::eState::End;
}

void AskForRoom() {
    if (!m_SeletedStage) return;
    INDUN_ENTER_WAIT_REQ_C_TO_S req;
    req.nID_Umbrick = User::data.nID_Umbrick;
    req.nStageIdx = m_SeletedStage->wIdx;
    Net::SendAside(req);
    m_bAsksForRoom = true;
}

void ForgetRoom() {
    m_nIndunIdx = NoRoom;
    m_bMaster = m_bBattleStart = m_bAsksForRoom = false;
}

// The others go on without this phone; nobody comes back into a room.
void LoseRaid() {
    UpdateAISet(false);
    ForgetRoom();
    Net::Disconnect(LINE::BATTLE);
    CenterMsg::Close();
    MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_RAID_STRING08"), "default", eCmd::ToLobby);
}

// Also for a line that was lost and has come back, or can't.
void RecvConnect(bool bConnect, LINE, bool) {
    if (IsFighting()) return LoseRaid();
    if (bConnect && IsWaiting()) return AskForRoom();
    Net::Disconnect(LINE::BATTLE);
    CpUI_RealTimeRaid::LockInputLevelButton(false);
    if (UIMgr::CurUIState() == eUI::RealRaidWating) RealTimeRaid::LoseRoom();
}

void OfferEntries() {
    MsgBox::Ask(Format(KW::Get("STR_RAID_STRING07"), Def::REAL_RAID_INIT_COST_GEM),
                eCmd::RD_ResetRealRaidCnt);
}

}

CRaidMember::CRaidMember(const RAID_MEMBER_DATA& data) : m_Data(data), m_Unit(Shared<CUnitInfo>::Make()) {
    m_Unit->UpdateData(data.unit, false);
    m_Unit->UpdateEquipData(data.equip);
}
bool CRaidMember::IsOwn() const { return User::data.chName == m_Data.szName; }

namespace RealTimeRaid {

// The way in

void Show(bool bShow, bool bDestroyImmediately) {
    if (!m_SeletedStage && !StageTbl::m_aRealTimeRaid.empty())
        m_SeletedStage = StageTbl::m_aRealTimeRaid.front();
    CpUI_RealTimeRaid::Show(bShow, bDestroyImmediately);
}

void ResetRealRaidCntReq() {
    if (!MsgBox::bShow()) return OfferEntries();
    if (User::data.byRealRaidCnt != 0) return; // a new day has brought some
    if (User::data.nGem < Def::REAL_RAID_INIT_COST_GEM)
        return MsgBox::Ask(KW::Get("STR_REFRESHSTORE_11"), eCmd::OpenForceGemTab);
    Net::SendOnce(INDUN_UPDATE_COUNT_REQ_C_TO_S());
}

void RecvEntries(const INDUN_UPDATE_COUNT_RES_S_TO_C& recv) {
    User::data.byRealRaidCnt = recv.byRealRaidCnt;
    User::SetMoney(eMoneyType::Gem, recv.nGem);
    CpUI_RealTimeRaid::UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void SendEnterWait() {
    constexpr int RoomForRewards = 5;
    if (User::data.byRealRaidCnt == 0) return OfferEntries();
    if (User::GetEmptyItemSlotCnt() <= RoomForRewards) return MsgBox::Notice(KW::Get("STR_MESSAGE_27_30"));
    if (!Stage::m_Stage || !Stage::m_Stage->tbl) return;
    CpUI_RealTimeRaid::LockInputLevelButton(true);
    switch (Net::eConnectState(LINE::BATTLE)) {
    case CONNECT_STATE::CONNECT: return AskForRoom();
    case CONNECT_STATE::DISCONNECT:
        if (Net::Connect(LINE::BATTLE, Net::m_BattleServer.szDomainName, Net::m_BattleServer.szAddr,
                         Net::m_BattleServer.wPort, RecvConnect))
            return;
        CpUI_RealTimeRaid::LockInputLevelButton(false);
        return MsgBox::Notice(KW::Get("STR_RAID_STRING08"));
    default: return; // on its way
    }
}

// The room

void LoseRoom() {
    UIMgr::Show(eUI::RealTimeRaid, 0, false);
    MsgBox::Notice(KW::Get("STR_RAID_STRING08"));
}

void RecvEnterWait(const INDUN_ENTER_WAIT_RES_S_TO_C& recv) {
    // Until the server has heard that the player has left, it speaks of the room that he was in.
    if (Net::IsOnItsWay(LINE::BATTLE, MessageOf<INDUN_LEAVE_DUNGEON_RES_S_TO_C>())) return;
    m_bAsksForRoom = false;
    CpUI_RealTimeRaid::LockInputLevelButton(false);
    if (!IsWaiting()) return LeaveDungeon();
    if (recv.nResult != 0) return MsgBox::Notice(KW::Get("STR_REFUSED"));
    m_nIndunIdx = recv.nInDunIdx;
    m_aMember = {recv.aMember.begin(), recv.aMember.end()};
    m_bMaster = std::ranges::any_of(
        m_aMember, [](const CRaidMember& member) { return member.m_Data.byMaster == 1 && member.IsOwn(); });
    UIMgr::Show(eUI::RealRaidWating);
}

// Whoever was the master before has left, and his hero stays.
void RecvMasterInfo(const INDUN_MASTER_INFO_RES_S_TO_C& recv) {
    if (recv.nResult != 0) return;
    const CRaidMember* master = nullptr;
    for (const CRaidMember& member : m_aMember)
        if (member.m_Unit->IsValid() && member.m_Data.szName == recv.szMasterName) master = &member;
    for (CRaidMember& member : m_aMember) {
        if (master && &member != master && member.m_Data.byMaster == 1) member.m_Data.byAI = 1;
        member.m_Data.byMaster = &member == master;
    }
    m_bMaster = User::data.chName == recv.szMasterName;
    UpdateAISet(true);
}

void EnterRealTimeRaid(const INDUN_ENTER_RES_S_TO_C& recv) {
    if (!IsWaiting()) return LeaveDungeon();
    if (recv.nResult != 0) return;
    m_bBattleStart = false;
    RaidWating::StartCount();
}

// The battle

bool IsPlayedHere(const CRaidMember& member) {
    return member.IsOwn() || (member.m_Data.byAI == 1 && m_bMaster);
}

void UpdateAISet(bool bOn) {
    for (const Ref<CUnit>& unit : UnitMgr::Units()) {
        int nPlace = static_cast<int>(unit->m_ePartyPos);
        bool bHere = false;
        if (bOn && unit->m_eUnitType == eUnitType::Enemy) bHere = m_bMaster;
        if (bOn && unit->m_eUnitType == eUnitType::Ally) {
            if (nPlace >= std::ssize(m_aMember)) continue;
            bHere = IsPlayedHere(m_aMember[nPlace]);
        }
        unit->m_bAI = unit->m_bSendPacket = bHere;
    }
}

void StartBattle(const INDUN_START_BATTLE_RES_S_TO_C&) {
    CenterMsg::Close();
    m_bBattleStart = true;
    UpdateAISet(true);
    m_fLastPacketRecvTime = Clock::RealTime();
}

Task CoUpdate() {
    constexpr float BetweenLooks = 3, Longest = 10;
    for (;;) {
        co_await Seconds(BetweenLooks);
        bool bSilent = m_bBattleStart && Stage::m_eState == Stage::eState::Battle &&
                       Clock::RealTime() > m_fLastPacketRecvTime + Longest;
        if (bSilent && IsFighting() && !MsgBox::bShow()) LoseRaid();
        co_await NextFrame();
    }
}

// The way out

void LeaveDungeon() {
    ForgetRoom();
    if (Net::eConnectState(LINE::BATTLE) == CONNECT_STATE::TRYCONNECT) Net::Disconnect(LINE::BATTLE);
    if (Net::eConnectState(LINE::BATTLE) == CONNECT_STATE::CONNECT)
        Net::SendAside(INDUN_LEAVE_DUNGEON_REQ_C_TO_S());
}

void LeaveDungeonRes(const INDUN_LEAVE_DUNGEON_RES_S_TO_C&) {
    if (IsFighting()) return LoseRaid();
    // The player is quicker than the server, and needs the line again.
    if (m_bAsksForRoom) return AskForRoom();
    Net::Disconnect(LINE::BATTLE);
    m_bBattleStart = false;
}

void Release() { LeaveDungeon(); }

}

void Cmd_RD_SelectRTimeRaid_Stage(int nIdx) { CpUI_RealTimeRaid::SelectStage(nIdx); }
void Cmd_RD_EnterWait() { RealTimeRaid::SendEnterWait(); }
void Cmd_RD_ResetRealRaidCnt() { RealTimeRaid::ResetRealRaidCntReq(); }
