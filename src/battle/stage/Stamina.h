#pragma once

#include "data/tables/StageTbl.h"

// What entering a stage costs.

namespace Stage {

// Whether the player has that much stamina, or as many action points. Other costs need neither.
bool HasStaminaFor(const CStageData& tbl);
// The server has let him in for it.
void PayStaminaFor(const CStageData& tbl);
// Offers a potion of the player's, or one from the store.
void OfferStaminaFor(const CStageData& tbl);

}
