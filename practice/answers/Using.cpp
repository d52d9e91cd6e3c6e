/*
 * Turns a used item into what it is worth. Both kinds of boxes differ in how the reward is found,
 * by a draw or by the player's choice, and then share TakeOut. Pieces go through MakeHero, which
 * follows a recipe. Everything comes from and goes into the bag, and room for the result is
 * checked before anything is used up.
 */
#include "data/tables/ItemMakeDataTbl.h"
#include "net/protocol/Item.h"
#include "net/protocol/NetResult.h"
#include "practice/Answers.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Draws.h"
#include "practice/answers/Quests.h"

// What comes of things that the player uses: boxes with something unknown in them, and pieces of heroes.

namespace {

using enum NET_RESULT;

// Asks for room first, so that a refusal leaves the box unopened in the bag.
ITEM_USE_RANDOMBOX_RES_S_TO_C TakeOut(I64 box, const sRewardInfo& inIt) {
    if (NET_RESULT room = bag->RoomFor(inIt.Code); room != RES_SUCCESS) return {{I32(room)}};
    ITEM_USE_RANDOMBOX_RES_S_TO_C res{.randomBox = bag->Use(box, 1)};
    res.aReward[0] = bag->Win(inIt.Code, inIt.nCnt);
    return res;
}

ITEM_USE_RANDOMBOX_RES_S_TO_C OpenBox(const ITEM_USE_RANDOMBOX_REQ_C_TO_S& req) {
    Row<CItemData> row = RowOf(bag->Find(req.ItemSerial));
    // An unknown serial, an item of another type and a missing draw all end as null here, and get
    // the same refusal.
    Row<CGachaData> draw =
        row && row->itemType == eItemType::RandomBox ? GachaTbl::GetData(row->makeCode) : nullptr;
    if (!draw) return {{I32(RES_INVALID_ITEM_SERIAL)}};
    return TakeOut(req.ItemSerial, Draw(*draw));
}

ITEM_USE_RANDOMBOX_RES_S_TO_C ChooseFromBox(const ITEM_USE_SELECTMBOX_REQ_C_TO_S& req) {
    Row<CItemData> row = RowOf(bag->Find(req.ItemSerial));
    // Choose may find nothing under the number asked for; then the box isn't touched.
    const sRewardInfo* chosen =
        row && row->itemType == eItemType::MagicJewel ? Choose(*row, req.nNum) : nullptr;
    return chosen ? TakeOut(req.ItemSerial, *chosen)
                  : ITEM_USE_RANDOMBOX_RES_S_TO_C{{I32(RES_INVALID_ITEM_SERIAL)}};
}

// The item's makeCode leads to the recipe, which names both the hero and how many pieces he costs.
MAKE_PIECE_RES_S_TO_C MakeHero(const MAKE_PIECE_REQ_C_TO_S& req) {
    Row<CItemData> row = RowOf(bag->Find(req.aSerial[0]));
    if (!row || row->itemType != eItemType::Piece) return {{I32(RES_MAKE_PIECE_GET_PIECE_FAILED)}};
    Row<CItemMakeData> recipe = ItemMakeDataTbl::GetData(row->makeCode);
    if (!recipe) return {{I32(RES_MAKE_PIECE_MAKE_TABLE_FAILED)}};
    std::string_view hero = recipe->aInfo.resultItem;
    if (NET_RESULT room = bag->RoomFor(hero); room != RES_SUCCESS) return {{I32(room)}};
    // The last step that can fail. A serial of 0 means that the pieces weren't taken, so the hero
    // is given and the quest told of him only after this check.
    ITEM_S_S left = bag->Use(req.aSerial[0], recipe->aInfo.material.aItem[0].nCnt);
    if (left.Serial == 0) return {{I32(RES_MAKE_PIECE_GET_PIECE_FAILED)}};
    Happened(eQuestGoal::MakeHero_Piece);
    return {.Item = left, .wIdx = bag->Give(hero, 1).wIdx};
}

}

static const Answers answers{
    [](const ITEM_USE_RANDOMBOX_REQ_C_TO_S& req) { return OpenBox(req); },
    [](const ITEM_USE_SELECTMBOX_REQ_C_TO_S& req) { return ChooseFromBox(req); },
    [](const MAKE_PIECE_REQ_C_TO_S& req) { return MakeHero(req); },
};
