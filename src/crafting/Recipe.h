#pragma once

#include "data/tables/ItemMakeDataTbl.h"
#include "data/tables/ItemTbl.h"

// Recipes, and what the player has of what they take.

namespace Recipe {

using CMaterial = CItemMakeInfo::CMaterialInfo::CItemInfo;
inline constexpr int Materials = CItemMakeInfo::ITEM_MAKE_MATERIAL_ITEM_CNT;

// What makes it or, of a design, what it teaches; none for what isn't made.
Row<CItemMakeData> Of(Row<CItemData> item);
std::span<const CMaterial> MaterialsOf(const CItemMakeInfo& recipe);

// Whether the player has all items that it takes. One of base goes, too, unless that is none.
bool HasMaterials(const CItemMakeInfo& recipe, Row<CItemData> base);
bool HasGold(const CItemMakeInfo& recipe);
// One of the player's that isn't taken yet; of equipment one without cards, and the one that has been
// enhanced least. 0 when he has none.
std::int64_t SerialOf(std::string_view strCode, std::span<const std::int64_t> taken);

}
