#pragma once

// The town from which the player goes everywhere.

namespace CLobby {

void Show(bool bShow);

}
