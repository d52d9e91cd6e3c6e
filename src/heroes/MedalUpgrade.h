#pragma once

// Medals strengthen a hero.

namespace MedalUpgrade {

void Show(bool bShow);
bool IsShow();

}
