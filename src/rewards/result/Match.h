#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"

// The end of a match between parties: in the arena, in a guild war, in the hall of heroes, and a lost raid in
// real time.

enum class eMatch { BattleArena, GuildWar, HallOfHeroes, RealTimeRaid };

// Both outcomes have a way to the statistics and a way on.
class CpUI_MatchResult : public Component {
public:
    Ref<Picture> m_utTitle;
    Ref<Object> m_goMenu; // the statistics
    Ref<Object> m_goExit;
    FIELDS(m_utTitle, m_goMenu, m_goExit)

protected:
    void ShowWayOn(eMatch match);
};

class CpUI_MatchVictory : public CpUI_MatchResult {
public:
    void UpdateUI(eMatch match);

    // What the victory has changed
    Ref<Object> m_goArenaRank;
    Ref<Label> m_ulArenaResult, m_ulDescription;
    Ref<Label> m_ulNewRank, m_ulArrow_New, m_ulOldRank;
    Ref<Object> m_goArenaCompare; // by how much
    Ref<Label> m_ulCompare, m_ulArrow_Compare, m_ulBracket;
    Array<Ref<Sprite>, 3> m_usFlag; // of a guild war's victory
    FIELDS(Inherited<CpUI_MatchResult>(this), m_goArenaRank, m_ulArenaResult, m_ulDescription, m_ulNewRank,
           m_ulArrow_New, m_ulOldRank, m_goArenaCompare, m_ulCompare, m_ulArrow_Compare, m_ulBracket,
           m_usFlag)

private:
    void ShowRank();
    void ShowClimb(int nOld, int nNew);
    void ShowFlags();
};

class CpUI_MatchDefeat : public CpUI_MatchResult {
public:
    void UpdateUI(eMatch match);
};
