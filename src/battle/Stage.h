#pragma once

#include "platform/base/Shared.h"
#include "world/CStage.h"

// The stage that the player is in, from entering it to leaving it.

namespace Stage {

inline Shared<CStage> m_Stage; // none outside

}
