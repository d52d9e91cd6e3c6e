#pragma once

#include "platform/anim/Spring.h"

// Springs an object with a clipped panel to a place, as a hero in the party window who was dropped nowhere:
//
//     CpSpringPanel::Begin(m_goMember, m_vecHome, 8)->onFinished = [] { … };

using CpSpringPanel = SpringPanel;
