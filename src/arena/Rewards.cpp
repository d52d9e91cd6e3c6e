/*
 * Requests the arena's rewards and announces them in message boxes. The season gift depends on
 * bySeasonRewardState, which is tested before the request and cleared by the answer. For a new
 * class, the old best ranks are compared with the present ones to choose the box.
 */
#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena.h"
#include "battle/CpGarbageEfx.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "lobby/CpUI_Lobby.h"
#include "net/Net.h"
#include "net/protocol/NetResult.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// What the arena gives: each day and at the end of a season for the player's place, and for every class that
// he reaches.

namespace BattleArena {

void RecvBattleArenaSeasonGiftRes(const ARENA_BATTLE_SEASON_GIFT_RES_S_TO_C&) {
    // Must be cleared before the screen is updated; from then on another request ends in a notice.
    User::BattleArenaData.bySeasonRewardState = 0;
    CpUI_BattleArena::UpdateUI();
    MsgBox::Open(eMsgBoxType::BattleArenaSeasonReward, "", "default", eCmd::Event_ProcTutorial);
}

void RecvBattleArenaClassUpRes(const ARENA_CLASS_UP_RES_S_TO_C& recv) {
    if (recv.nResult != NET_RESULT::RES_SUCCESS)
        CpDebug::Log(fmt::format("RecvBattleArenaClassUpRes: {}", int(recv.nResult)));
}

}

void Cmd_BA_Receive() { Net::SendOnce(RECEIVE_BATTLE_ARENA_REWARD_REQ_C_TO_S()); }

void Cmd_BA_Req_SeasonGift() {
    // An already settled gift is reported before a missing place, so 0 in both fields gives the
    // first notice.
    if (User::BattleArenaData.bySeasonRewardState == 0) return MsgBox::Notice(KW::Get("STR_SEASON_POPUP00"));
    if (User::BattleArenaData.nSeasonOldRanking <= 0) return MsgBox::Notice(KW::Get("STR_SEASON_POPUP02"));
    Net::SendOnce(ARENA_BATTLE_SEASON_GIFT_REQ_C_TO_S());
}

// The touch that ends the celebration of a class
void Cmd_BattleArenaGradeUpReward(const std::string& strClass) {
    // Comes before the early return, so the effects go away even when no box follows.
    CpGarbageEfx::Destroy(CpGarbageEfx::eType::BattleArena);
    auto isBetter = [](int nRank, int nOldRank) {
        // A smaller class value is the better one: going from 3 to 2 counts, staying at 2 doesn't.
        return BattleArena::GetArenaClass(nRank) < BattleArena::GetArenaClass(nOldRank);
    };
    const BATTLE_ARENA_DATA& arena = User::BattleArenaData;
    bool bFirst = isBetter(arena.nRanking, BattleArena::m_nOldMaxRanking);
    bool bInSeason = isBetter(arena.nSeasonMaxRanking, BattleArena::m_nSeasonOldMaxRanking);
    // In the lobby the box opens even without a better class.
    if (!bFirst && !bInSeason && !CpUI_Lobby::IsShow()) return;
    // If both comparisons hold, the first reward wins over the one of the season.
    MsgBox::Open(bInSeason && !bFirst ? eMsgBoxType::BattleArenaCalssUpReward
                                      : eMsgBoxType::BattleArenaFirstReward,
                 strClass, "default", eCmd::Event_ProcTutorial);
}
