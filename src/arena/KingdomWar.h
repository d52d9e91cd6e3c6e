#pragma once

// The war between the two kingdoms.

namespace KingdomWar {

void Init();

}
