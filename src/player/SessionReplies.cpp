/*
 * Replaces the player's record with the one the server sends, keeps the login's identity and
 * restarts the server clock from the reply.
 */
#include "data/tables/ExpTbl.h"
#include "player/Replies.h"

namespace User {

void RecvUserInfo(const USERINFO_RES_S_TO_C& recv) {
    m_chNationCode = recv.chNationCode;
    // The identity is that of the login.
    const USER_DATA before = data;
    data = recv.u;
    data.byDID = before.byDID;
    data.nID_Umbrick = before.nID_Umbrick;
    data.nSessionKey = before.nSessionKey;
    BattleArenaData.byArenaClass = recv.u.byBattleArena_Class;
    // For a level without a row, the maxima stay as the reply gave them.
    if (Row<CUserExpData> level = UserExpTbl::GetData(data.byLevel)) {
        data.nSpMax = level->nSp;
        data.nApMax = level->nAp;
        data.byFriendMax = level->nFriend;
    }
    m_tLoginServerTime = recv.tCurSeverTime;
    SetServerTime(recv.tCurSeverTime);
}

}
