#pragma once

#include "platform/scene/Component.h"

// What every part may know of the running game. Main drives it.

namespace Game {

inline bool m_bGameOut = false;    // there is no way on but to quit
inline bool m_openingFlag = false; // the opening film plays, and the login follows it

// Lives from the first frame to the last. Work that outlasts scene changes runs here.
inline Ref<Component> m_Lasting;

}
