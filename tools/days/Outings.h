#pragma once

// Where a diligent player fights, with the party that he really has.

namespace Outings {

// On the world map, until the stamina or the time is gone.
void GoOnMap(std::int64_t until);
// Everything else that has entries for him today.
void VisitModes();

int WonStages(); // of the map

}
