#include "crafting/CpResetItemOption.h"

#include "crafting/CpUI_Reset_Item_Option.h"
#include "data/KW.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Net.h"
#include "player/Forgets.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/Store.h"
#include "tooltips/TooltipItem.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

enum class eResetCostKind { Money, Ticket };
struct Payment {
    eResetCostKind kind = eResetCostKind::Money;
    std::int64_t TicketSerial = 0;
};
// What the player is asked about, and what he has paid for the options that are to come.
Payment chosen, sent;

const Forgets forgets{[] {
    CpResetItemOption::m_ResetOptionItem = nullptr;
    chosen = sent = {};
}};

void Ask(std::string_view strKey) {
    if (!MsgBox::bShow())
        MsgBox::Ask(Format(KW::Get(strKey), CpResetItemOption::m_nItemResetOptionCost), eCmd::ResetItemOp);
}

void AskForGold() {
    int nCost = CpResetItemOption::m_nItemResetOptionCost;
    if (User::data.nMoney < nCost) return MsgBox::Notice(Format(KW::Get("STR_EQUIPOPTION01"), nCost));
    chosen = {eResetCostKind::Money};
    Ask("STR_MSG_EQUIPOPTION00");
}

void AskForTicket() {
    auto ticket = std::ranges::find_if(User::Item, [](const Shared<CItem>& item) {
        return item->IsValid() && item->m_Tbl->itemType == eItemType::ResetOptionTicket;
    });
    if (ticket == User::Item.end()) return MsgBox::Notice(KW::Get("STR_EQUIPOPTION03"));
    chosen = {eResetCostKind::Ticket, (*ticket)->m_Data.Serial};
    Ask("STR_EQUIPOPTION02");
}

}

void CpResetItemOption::Show(bool bShow, eUIType eType, bool, const Shared<CItem>& ShowItem) {
    if (ShowItem) m_ResetOptionItem = ShowItem;
    if (bShow) m_eUIType = eType;
    CpUI_Reset_Item_Option::show(bShow);
}

void CpResetItemOption::SetOptionItem(const Ref<Component>& component) {
    Shared<CItem> own = TooltipItem::GetOwnItem(component);
    if (!own) return;
    m_ResetOptionItem = own;
    const CItem& item = *own;
    m_nItemResetOptionCost = CItem::CalcResetOptionCost(static_cast<int>(item.m_Tbl->nGrade),
                                                        item.m_Data.byUpgrade, item.m_Data.byState);
}

void CpResetItemOption::RecvResetOption(const ITEM_RESET_OPTION_RES_S_TO_C& recv) {
    Shared<CItem> item = User::GetItem(recv.ItemData.Serial);
    if (!item) return;
    Store::m_BaseItem = Shared<CItem>::Make(*item);
    item->m_aOption = {};
    item->m_aUpExOption = {};
    item->UpdateItem(recv.ItemData, item->m_Tbl);
    Store::m_ResetItem = item;
    User::data.nMoney = recv.nMoney;
    if (sent.kind == eResetCostKind::Ticket)
        if (Shared<CItem> ticket = User::GetItem(sent.TicketSerial, eFromType::Inven))
            User::RemoveItem(ticket, 1);

    CpUI_Store_Reward::Show(true, eRewardType::ItemReOption);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    bool bRight = TooltipItem::IsShow(eTTSide::Right, item->m_Data.Serial);
    TooltipItem::Show(item, TooltipItem::eUIState::Default, bRight ? eTTSide::Right : eTTSide::Left);
}

void Cmd_TI_ItemResetOption(Ref<Component> component) {
    CpResetItemOption::SetOptionItem(component);
    CpResetItemOption::Show(true, CpResetItemOption::eUIType::ResetOption, false, {});
}

void Cmd_ItemResetOp(int nKind) {
    nKind == static_cast<int>(eResetCostKind::Money) ? AskForGold() : AskForTicket();
}

void Cmd_ResetItemOp() {
    const Shared<CItem>& item = CpResetItemOption::m_ResetOptionItem;
    Cmd_ItemResetOptionClose();
    if (!item || !item->IsValid()) return; // sold meanwhile
    ITEM_RESET_OPTION_REQ_C_TO_S req;
    req.ItemSerial = item->m_Data.Serial;
    req.byUseFlag = static_cast<int>(chosen.kind);
    req.TicketSerial = chosen.TicketSerial;
    if (Net::SendOnce(req)) sent = chosen;
}

void Cmd_ItemResetOptionClose() {
    CpResetItemOption::Show(false, CpResetItemOption::eUIType::ResetOption, false, {});
}
