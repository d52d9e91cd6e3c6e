#pragma once

#include "data/tables/StageTbl.h"

// What entering a stage costs.

namespace Stage {

// As buttons say it: "10 Stamina". Empty where it costs nothing, or without a stage.
std::string PriceOf(Row<CStageData> tbl);
std::string CurPrice(); // of the present stage
// Whether the player has that much stamina, or as many action points. Other costs need neither.
bool HasStaminaFor(const CStageData& tbl);
// Offers a potion of the player's, or one from the store.
void OfferStaminaFor(const CStageData& tbl);
// The same in the middle of a stage, where the other way leads out of it: for stamina (0) or action points
// (1).
void OfferStaminaOrLeave(int nCostType);

}
