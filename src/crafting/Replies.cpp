#include "crafting/CardMix.h"
#include "crafting/CpResetItemOption.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "crafting/ItemDismantle.h"
#include "crafting/ItemUpgrade.h"
#include "crafting/SoulStoneMix.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Handler.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/Store.h"
#include "tooltips/TooltipItem.h"

namespace Net {

// New options for an item

static bool IsTicket(const Shared<CItem>& item) {
    return item && item->IsValid() && item->m_Tbl->itemType == eItemType::ResetOptionTicket;
}

// Sorting may have moved it. Should its serial be unknown, the noted place counts while it holds a ticket.
static Shared<CItem> FindTicket() {
    using namespace CpResetItemOption;
    if (Shared<CItem> ticket = User::GetItem(m_ResetTicketSerial, eFromType::Inven); IsTicket(ticket))
        return ticket;
    if (m_nTicketIndex < 0 || m_nTicketIndex >= std::ssize(User::Item)) return nullptr;
    const Shared<CItem>& there = User::Item[m_nTicketIndex];
    return IsTicket(there) ? there : nullptr;
}

static bool ShowsItem(eTTSide side, std::int64_t Serial) {
    auto at = static_cast<std::size_t>(side);
    return TooltipItem::IsShow(side) && TooltipItem::aTTType[at] == eTTType::Item &&
           TooltipItem::aItem[at]->m_Data.Serial == Serial;
}

static void RecvNewOptions(const ITEM_RESET_OPTION_RES_S_TO_C& recv) {
    Shared<CItem> item = User::GetItem(recv.ItemData.Serial);
    if (!item) return;
    Store::m_BaseItem = Shared<CItem>::Make(*item);
    item->m_aOption = {};
    item->m_aUpExOption = {};
    item->UpdateItem(recv.ItemData, item->m_Tbl);
    Store::m_ResetItem = item;
    User::data.nMoney = recv.nMoney;
    if (CpResetItemOption::m_eResetCostkind == CpResetItemOption::eResetCostKind::Ticket)
        if (Shared<CItem> ticket = FindTicket()) User::RemoveItem(ticket, 1);

    CpUI_Store_Reward::Show(true, eRewardType::ItemReOption);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    eTTSide side = ShowsItem(eTTSide::Right, item->m_Data.Serial) ? eTTSide::Right : eTTSide::Left;
    TooltipItem::Show(item, TooltipItem::eUIState::Default, side);
}

static const Handlers crafting{
    On<ITEM_RESET_OPTION_RES_S_TO_C>("Net_ItemResetOption", RecvNewOptions, MayBeRefused),
    On<ITEM_MAKE_RES_S_TO_C>("Net_ItemMake", CpUI_ItemMake_Popup::RecvItemMake,
                             {.hide = eHide::Before,
                              .texts = {{NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT, "STR_MSG_ERRUNEQUIP"}},
                              .release = NothingWaits,
                              .strLog = "Net_ItemMake"}),
    On<ITEM_UPGRADE_RES_S_TO_C>("Net_ItemUpgrade", ItemUpgrade::RecvItemUpgrade, MayBeRefused),
    On<ITEM_DISMANTLE_RES_S_TO_C>("Net_ItemDismantle", ItemDismantle::RecvItemDismantle,
                                  {.release = NothingWaits, .strLog = "Net_ItemDismantle"}),
    On<CARD_MIX_RES_S_TO_C>("Net_CardMix", CardMix::RecvCardMix, MayBeRefused),
    On<SOUL_STONE_MIX_RES_S_TO_C>("Net_SoulStoneMix", SoulStoneMix::RecvSoulStoneMix, MayBeRefused),
};

}
