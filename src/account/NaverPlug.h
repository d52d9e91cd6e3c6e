#pragma once

// The forum of the players.

namespace NaverPlug {

void ExecuteNotice();

}
