#pragma once

// What players write about a hero.

namespace CharBoard {

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
