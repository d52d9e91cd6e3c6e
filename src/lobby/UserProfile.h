#pragma once

#include "net/protocol/Data.h"
#include "net/protocol/Party.h"
#include "net/protocol/User.h"
#include "player/model/CUnitInfo.h"

// A player as others see him: the player himself, somebody whom he visits, or an opponent in the arena.

namespace UserProfile {

enum class eType { User, Friend, BattleArena, CNT };
// Whom the player visits comes from the server and is shown by RecvVisitUserRes.
void SendVisitUserReq(std::string_view strName);
void Show(bool bShow, int nState, bool bDestroyImmediately);
// Gives what brings back whom he visits now, for the way back.
std::function<void()> KeepVisit();

// Who is shown. The guild's commands act on him.
inline std::string m_strUserName;
inline std::int64_t m_nLeaderUnitSerial = 0; // of the hero who stands for him, 0 for none

// Who stands for the player himself: whom he has chosen for that, otherwise the leader of his party.
Shared<CUnitInfo> OwnFace();
// In rankings it is who leads this party, if anybody does.
Shared<CUnitInfo> OwnFace(eParty party);

// For the window
inline constexpr int Nobody = 6; // in place of a place in the party
inline std::uint8_t m_byUserLv = 0;
inline int m_nUserExp = 0;
inline eBA_Class m_eUserClass = eBA_Class::CNT;
inline std::string m_strUserComment, m_strGuildName;
inline Array<Own<CUnitInfo>, 6> m_aUnitInfo; // his party, by ePartyPos
inline int m_nCurSelectIdx = 0, m_nLeaderIdx = Nobody;
inline Own<CUnitInfo> m_LeaderUnitInfo;

void ClickUnitIcon(int nValue);
void ClickLeaderUnitButton();
// What a place for equipment in the hero's panel shows.
void ProcClickToolTipUnitEquipSlot(int nIdx);
void ProcEditComment();
void ProcSendNote();

// Where the player chooses who stands for him
void CloseInvenUnitPopUp();
void ProcClickInvenUnitPopUpSlot(int nUIIdx);

// The server's replies
void RecvVisitUserRes(const VISIT_USER_RES_S_TO_C& recv);
void RecvUpdateComment(const UPDATE_COMMENT_RES_S_TO_C& recv);
void RecvUpdateLeaderUnitRes(const LEADER_UNIT_UPDATE_RES_S_TO_C& recv);

}
