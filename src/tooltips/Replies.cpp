/*
 * Connects the server's replies about cards, boxes, VIP experience and pieces with their receivers
 * in TooltipItem, and empties what the item and unit panels hold in static variables. Both are
 * static objects that nothing here calls by name.
 */
#include "net/Handler.h"
#include "player/Forgets.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"

namespace Net {

using enum NET_RESULT;

// The texts pair a result with the key of the message that explains it, so a missing free slot
// gets words of its own for each kind of inventory.
static const Handlers tooltips{
    On<ADD_ITEM_CARDSLOT_RES_S_TO_C>("Net_AddItemCardSlot", TooltipItem::RecvAddItemCardSlot, OrReason),
    On<EQUIP_CARD_RES_S_TO_C>("Net_EquipCard", TooltipItem::RecvEquipItemCard, OrReason),
    On<UNEQUIP_CARD_RES_S_TO_C>("Net_UnequipCard", TooltipItem::RecvUnequipItemCard,
                                {.only = RES_SUCCESS,
                                 .texts = {{RES_CARD_INVEN_NEED_EMPTY_SLOT, "STR_MSG_ERRUNEQUIPCARD"}},
                                 .release = NothingWaits,
                                 .strLog = "RecvUnequipItemCard"}),
    On<ITEM_USE_RANDOMBOX_RES_S_TO_C>("Net_ItemUseRandomBox", TooltipItem::RecvUseRandomBoxRes, OrReason),
    On<ITEM_USE_VIPEXP_RES_S_TO_C>("Net_ItemUseVipExp", TooltipItem::RecvUseVipExpRes, OrReason),
    On<MAKE_PIECE_RES_S_TO_C>(
        "Net_MakePieceRes", TooltipItem::RecvMakePiece,
        {.besides = {RES_MAKE_PIECE_GET_PIECE_FAILED, RES_MAKE_PIECE_PIECE_TABLE_FAILED,
                     RES_MAKE_PIECE_MAKE_TABLE_FAILED, RES_MAKE_PIECE_RESULT_TABLE_FAILED},
         .texts = {{RES_UNIT_INVEN_NEED_EMPTY_SLOT, "STR_MSG_ERRUNUIT"},
                   {RES_ITEM_INVEN_NEED_EMPTY_SLOT, "STR_PIECE_03"}},
         .release = NothingWaits}),
};

// Closing a panel leaves its copies in these arrays, so they have to be emptied by themselves.
static const Forgets forgets{[] {
    TooltipItem::aTTType = {};
    TooltipItem::aItem = {};
    TooltipItem::aCard = {};
    TooltipItem::aItemTbl = {};
    TooltipUnit::m_UnitInfo = nullptr;
}};

}
