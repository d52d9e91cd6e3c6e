#pragma once

// After the player has got, given away or changed something: whatever shows his possessions, over whichever
// screen, shows them as they are now. Nothing opens or closes, and every list stays where he has scrolled it.
void RedrawPossessions();
