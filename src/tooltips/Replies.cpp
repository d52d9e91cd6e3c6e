#include "net/Handler.h"
#include "player/Forgets.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"

namespace Net {

static const Handlers tooltips{
    On<ADD_ITEM_CARDSLOT_RES_S_TO_C>("Net_AddItemCardSlot", TooltipItem::RecvAddItemCardSlot, MayBeRefused),
    On<EQUIP_CARD_RES_S_TO_C>("Net_EquipCard", TooltipItem::RecvEquipItemCard, MayBeRefused),
    On<UNEQUIP_CARD_RES_S_TO_C>("Net_UnequipCard", TooltipItem::RecvUnequipItemCard),
    On<ITEM_USE_RANDOMBOX_RES_S_TO_C>("Net_ItemUseRandomBox", TooltipItem::RecvUseRandomBoxRes, MayBeRefused),
    On<ITEM_USE_VIPEXP_RES_S_TO_C>("Net_ItemUseVipExp", TooltipItem::RecvUseVipExpRes),
    On<MAKE_PIECE_RES_S_TO_C>("Net_MakePieceRes", TooltipItem::RecvMakePiece),
};

static const Forgets forgets{[] {
    TooltipItem::aTTType = {};
    TooltipItem::aItem = {};
    TooltipUnit::m_UnitInfo = nullptr;
}};

}
