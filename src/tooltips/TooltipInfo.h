#pragma once

#include "platform/scene/Object.h"

// A bubble beside the item, hero or monster that the player has tapped, which says in a few lines what it is.
// In templates, icons that only show something are InfoItem and InfoUnit, which open it.

namespace TooltipInfo {

void Show(bool bShow, const Ref<Object>& goBeside);

}
