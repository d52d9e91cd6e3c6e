#pragma once

#include "player/model/CArea.h"

// The labyrinth: five dungeons, one for each element, with floor upon floor. Its window shows them, and a
// victory on the player's highest floor opens the next one.

namespace Labyrinth {

// Fire, water, tree, iron, earth.
inline Array<Shared<CArea>, 5> m_aArea;
// Makes them from the tables, for a player of whom nothing is known yet.
void Init();

inline eBattleSpeed m_LabyrinthSpeed = eBattleSpeed::Normal; // the player's choice

inline int m_nCurDungeonType = 0, m_nCurFloor = 0; // the chosen one
bool IsCleared();                                  // it can be repeated by itself
// A floor that was won may be the player's highest.
void CheckNeedSendClearData();

void Enter_Party_Labyrinth(); // with the party that the player chooses then
void Show(bool bShow);

}
