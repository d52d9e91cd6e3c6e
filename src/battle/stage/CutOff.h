#pragma once

// A fight that is cut off because the game has been closed brings nothing, and what it cost is gone. The
// player hears so when he is back in town.

namespace CutOff {

void Begin();
void End();
bool Tell(); // whether there is something to tell, which waits for an OK

}
