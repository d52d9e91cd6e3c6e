#pragma once

// The sample player is in the game of this very process, as after a login but without a connection: for
// pictures and tests of windows. Needs the game's content with all its tables.
void EnterAsSamplePlayer();
// The same for the account that is open.
void EnterAsPlayer();
