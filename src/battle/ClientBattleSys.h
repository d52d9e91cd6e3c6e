#pragma once

// The server of battles that only this player sees; it runs in the game itself.

namespace ClientBattleSys {

// Once a frame: hands its results to the stage.
void Update();

}
