/*
 * Finds an item's recipe by its makeCode and compares what the recipe takes with the player's
 * items and gold. SerialOf picks single items by code, one for each call, and the caller passes in
 * the serials that are already picked.
 */
#include "crafting/Recipe.h"

#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"

Row<CItemMakeData> Recipe::Of(Row<CItemData> item) {
    return item && IsCode(item->makeCode) ? ItemMakeDataTbl::GetData(item->makeCode) : nullptr;
}

std::span<const Recipe::CMaterial> Recipe::MaterialsOf(const CItemMakeInfo& recipe) {
    return std::span(recipe.material.aItem).first(std::clamp(recipe.nMatCount, 0, Materials));
}

bool Recipe::HasMaterials(const CItemMakeInfo& recipe, Row<CItemData> base) {
    // Needs are added up per row before they are compared, so a base that is also a material
    // counts in both roles: with a base and 2 of the same as material, the player must own 3.
    Map<const CItemData*, int> needed;
    if (base) needed[base.Get()] = 1;
    for (const CMaterial& material : MaterialsOf(recipe))
        if (material.nMatType == eMakeType::Item)
            needed[ItemTbl::GetData(material.code).Get()] += material.nCnt;
    return std::ranges::all_of(needed,
                               [](auto& entry) { return User::GetOwnedCnt(entry.first) >= entry.second; });
}

bool Recipe::HasGold(const CItemMakeInfo& recipe) {
    return recipe.material.nGold >= 0 && recipe.material.nGold <= User::data.nMoney;
}

std::int64_t Recipe::SerialOf(std::string_view strCode, std::span<const std::int64_t> taken) {
    auto IsLeft = [&](const CItem& item) {
        // A stack can be picked as often as it has pieces, and a count of 0 still stands for one.
        // With 3 in the stack and its serial twice in taken, 2 < 3 leaves one more.
        return std::ranges::count(taken, item.m_Data.Serial) < std::max<int>(item.m_Data.nCount, 1);
    };
    auto Loss = [](const CItem& item) {
        bool bCards = std::ranges::any_of(item.m_aCard, [](auto& card) { return card->IsValid(); });
        // Tuples compare from left to right, so cards weigh more than the upgrade, and the upgrade
        // more than experience: an item at 5 without cards is picked before one at 0 with a card.
        return std::tuple(bCards, int(item.m_Data.byUpgrade), int(item.m_Data.nExp));
    };
    Shared<CItem> least;
    for (const List<Shared<CItem>>* place : {&User::Item, &User::Essence, &User::Piece})
        for (const Shared<CItem>& item : *place)
            if (item->IsValid() && item->m_Tbl->code == strCode && IsLeft(*item) &&
                (!least || Loss(*item) < Loss(*least)))
                least = item;
    return least ? least->m_Data.Serial : 0;
}
