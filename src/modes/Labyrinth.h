#pragma once

#include "player/model/CArea.h"

// The labyrinth: five dungeons, one for each element, with floor upon floor.

namespace Labyrinth {

// Fire, water, tree, iron, earth.
inline Array<Shared<CArea>, 5> m_aArea;
// Makes them from the tables, for a player of whom nothing is known yet.
void Init();

inline eBattleSpeed m_LabyrinthSpeed = eBattleSpeed::Normal; // the player's choice

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
