#pragma once

#include "net/protocol/Data.h"
#include "ui/commands/eCmd.h"

// The outcome of whatever the player was rewarded for: a battle, a quest, a box that was opened. Who rewards
// him writes it here and opens the window that shows it.

namespace RewardSys {

void Init();

enum class eType {
    Win,
    Lose,
    End,
    BattleArena_Win,
    BattleArena_Lose,
    EndlessWin,
    EndlessLose,
    Quest,
    StageLvMax,
    Reward,
    GuildRaid,
    GuildWar_Win,
    GuildWar_Lose,
    HallOfHeros_Win,
    HallOfHeros_Lose,
    Mission_Page,
    Mission_Stage,
    RealRaid_Lose,
    CNT
};
void Begin(eType type);
void End();
inline eType m_eType = eType::CNT; // of the open window

inline Array<REWARD, 6> m_aReward; // the empty ones last
// For the window that is about to open.
void Fill(std::span<const REWARD> aReward);
// The player gets these, and the window that is open shows them.
void Receive(std::span<const REWARD> aReward);
// The player gets these. Unless he has gone on since he asked for them, he sees them in a window of their
// own.
void Take(std::span<const REWARD> aReward);
inline int m_nExp = 0, m_nGold = 0, m_nHCoin = 0, m_nGp = 0, m_nKWScore = 0;
inline int m_byClearRank = 0;
inline bool m_bLvUp = false; // the player,
inline int m_nLvBefore = 0;  // from this level
inline bool m_bLobbyEvent = false;

// A button of the result window. While a quest has something to say, its command waits for the quest to run
// it.
void Button_Combine(int nType);
inline eCmd m_Cmd = eCmd::CNT;

}
