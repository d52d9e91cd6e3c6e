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

ITEM_USE_RANDOMBOX_RES_S_TO_C TakeOut(const ITEM_DATA_S& box, const sRewardInfo& inIt) {
    if (NET_RESULT room = bag->RoomFor(inIt.Code); room != RES_SUCCESS) return {{I32(room)}};
    I64 serial = box.Serial;
    ITEM_USE_RANDOMBOX_RES_S_TO_C res{.randomBox = {serial, I32(box.nCount - 1)}};
    bag->Spend(serial, 1);
    res.aReward[0] = bag->Win(inIt.Code, inIt.nCnt);
    return res;
}

ITEM_USE_RANDOMBOX_RES_S_TO_C OpenBox(const ITEM_USE_RANDOMBOX_REQ_C_TO_S& req) {
    const ITEM_DATA_S* box = bag->Find(req.ItemSerial);
    Row<CItemData> row = box ? ItemTbl::GetData(box->wIdx) : nullptr;
    Row<CGachaData> draw =
        row && row->itemType == eItemType::RandomBox ? GachaTbl::GetData(row->makeCode) : nullptr;
    if (!draw) return {{I32(RES_INVALID_ITEM_SERIAL)}};
    return TakeOut(*box, Draw(*draw));
}

ITEM_USE_RANDOMBOX_RES_S_TO_C ChooseFromBox(const ITEM_USE_SELECTMBOX_REQ_C_TO_S& req) {
    const ITEM_DATA_S* box = bag->Find(req.ItemSerial);
    Row<CItemData> row = box ? ItemTbl::GetData(box->wIdx) : nullptr;
    const sRewardInfo* chosen =
        row && row->itemType == eItemType::MagicJewel ? Choose(*row, req.nNum) : nullptr;
    return chosen ? TakeOut(*box, *chosen) : ITEM_USE_RANDOMBOX_RES_S_TO_C{{I32(RES_INVALID_ITEM_SERIAL)}};
}

MAKE_PIECE_RES_S_TO_C MakeHero(const MAKE_PIECE_REQ_C_TO_S& req) {
    const ITEM_DATA_S* piece = bag->Find(req.aSerial[0]);
    Row<CItemData> row = piece ? ItemTbl::GetData(piece->wIdx) : nullptr;
    if (!row || row->itemType != eItemType::Piece) return {{I32(RES_MAKE_PIECE_GET_PIECE_FAILED)}};
    Row<CItemMakeData> recipe = ItemMakeDataTbl::GetData(row->makeCode);
    if (!recipe) return {{I32(RES_MAKE_PIECE_MAKE_TABLE_FAILED)}};
    std::string_view hero = recipe->aInfo.resultItem;
    if (NET_RESULT room = bag->RoomFor(hero); room != RES_SUCCESS) return {{I32(room)}};
    int nLeft = piece->nCount - recipe->aInfo.material.aItem[0].nCnt;
    if (!bag->Spend(req.aSerial[0], recipe->aInfo.material.aItem[0].nCnt))
        return {{I32(RES_MAKE_PIECE_GET_PIECE_FAILED)}};
    Happened(eQuestGoal::MakeHero_Piece);
    return {.Item = {req.aSerial[0], I32(nLeft)}, .wIdx = bag->Give(hero, 1).wIdx};
}

}

static const Answers answers{
    [](const ITEM_USE_RANDOMBOX_REQ_C_TO_S& req) { return OpenBox(req); },
    [](const ITEM_USE_SELECTMBOX_REQ_C_TO_S& req) { return ChooseFromBox(req); },
    [](const MAKE_PIECE_REQ_C_TO_S& req) { return MakeHero(req); },
};
