/*
 * Ties the server's replies about crafting to the functions that take them. An entry joins a reply
 * type, a name and a receiver with the options for handling that reply.
 */
#include "crafting/CardMix.h"
#include "crafting/CpResetItemOption.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "crafting/ItemDismantle.h"
#include "crafting/ItemUpgrade.h"
#include "crafting/SoulStoneMix.h"
#include "net/Handler.h"

namespace Net {

// Nothing here refers to this table by name, so it takes effect through its constructor, during
// static initialisation. The reply type is a template argument of On and has to fit the receiver
// beside it.
static const Handlers crafting{
    On<ITEM_RESET_OPTION_RES_S_TO_C>("Net_ItemResetOption", CpResetItemOption::RecvResetOption, OrReason),
    On<ITEM_MAKE_RES_S_TO_C>("Net_ItemMake", CpUI_ItemMake_Popup::RecvItemMake,
                             {.hide = eHide::Before,
                              .besides = {NET_RESULT::RES_ESSENCE_CHANGE_SUCCES},
                              .texts = {{NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT, "STR_MSG_ERRUNEQUIP"}},
                              .release = NothingWaits,
                              .strLog = "Net_ItemMake"}),
    On<ITEM_UPGRADE_RES_S_TO_C>("Net_ItemUpgrade", ItemUpgrade::RecvItemUpgrade, OrReason),
    On<ITEM_DISMANTLE_RES_S_TO_C>("Net_ItemDismantle", ItemDismantle::RecvItemDismantle,
                                  {.release = NothingWaits, .strLog = "Net_ItemDismantle"}),
    On<CARD_MIX_RES_S_TO_C>("Net_CardMix", CardMix::RecvCardMix, OrReason),
    On<SOUL_STONE_MIX_RES_S_TO_C>("Net_SoulStoneMix", SoulStoneMix::RecvSoulStoneMix, OrReason),
};

}
