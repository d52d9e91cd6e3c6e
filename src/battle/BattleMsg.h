#pragma once

// The banners of a battle: an enemy, a boss, the start, the victory.

namespace BattleMsg {

enum class eType {
    MeetEnemy,
    MeetBoss,
    BattleReady,
    PartyToBattleReady,
    BattleStart,
    MissionClear,
    ArenaStart,
    MeetRandomBoss,
    CNT
};
void Show(bool bShow, eType type);
bool IsPlay();
// One plays, or the party walks or fights: no window of the lobby may open over that.
bool IsBattling();
// A fight of the arena, its pauses included: the player stays until it is over.
bool IsArenaBattle();

// Their templates, from entering a stage to leaving it.
void LoadRes();
void ReleaseRes();

}
