#pragma once

// The forum of the players.

namespace NaverPlug {

void Init();
void ExecuteNotice();

}
