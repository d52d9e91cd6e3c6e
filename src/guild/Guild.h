#pragma once

#include "data/tables/StoreTbl.h"

// The guild that the player has joined.

namespace Guild {

// What the guild store sells.
inline List<Row<CStoreData>> m_aStoreData;

}
