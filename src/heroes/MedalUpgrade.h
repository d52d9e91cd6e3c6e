#pragma once

#include "net/protocol/Unit.h"

// Medals strengthen a hero.

namespace MedalUpgrade {

void Show(bool bShow);
bool IsShow();

void RecvItemUpgrade(const MEDAL_UPGRADE_RES_S_TO_C& recv);

}
