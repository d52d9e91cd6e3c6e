#pragma once

#include "world/CArea.h"

// The labyrinth: five dungeons, one for each element, with floor upon floor.

namespace Labyrinth {

// Fire, water, tree, iron, earth. The tables of areas and stages fill them.
extern List<Shared<CArea>> m_aArea;

inline eBattleSpeed m_LabyrinthSpeed = eBattleSpeed::Normal; // the player's choice

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
