#pragma once

#include "platform/scene/Object.h"

// A short explanation beside what the player holds his finger on.

namespace TooltipInfo {

void Show(bool bShow, int nIdx, const Ref<Object>& goBeside);

}
