#pragma once

// The forum of the players.

namespace NaverPlug {

void Init();
// Each time the lobby opens.
void ExecuteFirst();

void ExecuteNotice();

}
