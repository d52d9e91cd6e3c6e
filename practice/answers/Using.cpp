#include "data/tables/GachaTbl.h"
#include "data/tables/ItemMakeDataTbl.h"
#include "net/protocol/Item.h"
#include "net/protocol/NetResult.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

// What comes of things that the player uses: boxes with something unknown in them, and pieces of heroes.

namespace {

using enum NET_RESULT;

// One of the entries, by their rates.
template <class Entries> const auto& Draw(const Entries& entries) {
    int nSum = 0;
    for (const auto& entry : entries) nSum += entry.nRate;
    int nLeft = Roll(nSum);
    return *std::ranges::find_if(entries, [&](const auto& entry) { return (nLeft -= entry.nRate) < 0; });
}

NET_RESULT RoomFor(std::string_view code) {
    const USER_DATA_S& data = player->data;
    if (Row<CUnitData> unit = UnitTbl::GetData(code)) {
        if (unit->unitDataType == eUnitDataType::Pet)
            return std::ssize(heroes->pets) < data.byPetSlotCnt ? RES_SUCCESS : RES_PET_INVEN_NEED_EMPTY_SLOT;
        return std::ssize(heroes->units) < data.byUnitSlotCnt ? RES_SUCCESS : RES_UNIT_INVEN_NEED_EMPTY_SLOT;
    }
    Row<CItemData> item = ItemTbl::GetData(code);
    if (item && item->itemType == eItemType::Card)
        return bag->FreePlacesForCards() > 0 ? RES_SUCCESS : RES_CARD_INVEN_NEED_EMPTY_SLOT;
    return bag->FreePlaces() > 0 ? RES_SUCCESS : RES_ITEM_INVEN_NEED_EMPTY_SLOT;
}

ITEM_USE_RANDOMBOX_RES_S_TO_C OpenBox(const ITEM_USE_RANDOMBOX_REQ_C_TO_S& req) {
    const ITEM_DATA_S* box = bag->Find(req.ItemSerial);
    Row<CItemData> row = box ? ItemTbl::GetData(box->wIdx) : nullptr;
    Row<CGachaData> draw =
        row && row->itemType == eItemType::RandomBox ? GachaTbl::GetData(row->makeCode) : nullptr;
    if (!draw) return {{I32(RES_INVALID_ITEM_SERIAL)}};
    const sRewardInfo& inIt = Draw(RandBoxTbl::GetData(Draw(draw->aGacha).Code)->aReward);
    if (NET_RESULT room = RoomFor(inIt.Code); room != RES_SUCCESS) return {{I32(room)}};
    ITEM_USE_RANDOMBOX_RES_S_TO_C res{.randomBox = {req.ItemSerial, I32(box->nCount - 1)}};
    bag->Spend(req.ItemSerial, 1);
    res.aReward[0] = bag->Win(inIt.Code, inIt.nCnt);
    return res;
}

MAKE_PIECE_RES_S_TO_C MakeHero(const MAKE_PIECE_REQ_C_TO_S& req) {
    const ITEM_DATA_S* piece = bag->Find(req.aSerial[0]);
    Row<CItemData> row = piece ? ItemTbl::GetData(piece->wIdx) : nullptr;
    if (!row || row->itemType != eItemType::Piece) return {{I32(RES_MAKE_PIECE_GET_PIECE_FAILED)}};
    Row<CItemMakeData> recipe = ItemMakeDataTbl::GetData(row->makeCode);
    if (!recipe) return {{I32(RES_MAKE_PIECE_MAKE_TABLE_FAILED)}};
    std::string_view hero = recipe->aInfo.resultItem;
    if (NET_RESULT room = RoomFor(hero); room != RES_SUCCESS) return {{I32(room)}};
    int nLeft = piece->nCount - recipe->aInfo.material.aItem[0].nCnt;
    if (!bag->Spend(req.aSerial[0], recipe->aInfo.material.aItem[0].nCnt))
        return {{I32(RES_MAKE_PIECE_GET_PIECE_FAILED)}};
    Happened(eQuestGoal::MakeHero_Piece);
    return {.Item = {req.aSerial[0], I32(nLeft)}, .wIdx = bag->Give(hero, 1).wIdx};
}

}

static const Answers answers{
    [](const ITEM_USE_RANDOMBOX_REQ_C_TO_S& req) { return OpenBox(req); },
    [](const MAKE_PIECE_REQ_C_TO_S& req) { return MakeHero(req); },
};
