#pragma once

// What developers have switched on in their console (game/Cheat.h), for the rules that it changes.

namespace Cheat {

inline bool m_bCoolTime = false;     // the player's skills are ready again at once
inline bool m_bUnbetable = false;    // nothing does damage
inline bool m_bTutorialSkip = false; // the player has been shown everything
inline bool m_bUpdateUnit = false;   // the hero in the hero's panel moves

}
