/*
 * Gives an item new options for gold or a ticket. Choosing the item keeps a copy of it and works
 * out the price; a payment command then checks that the player can pay and leaves a ready request
 * with the message box. Agreeing sends that request, and the answer updates the item, the gold and
 * the ticket before the result is shown. The ticket's serial is kept from sending to answer.
 */
#include "crafting/CpResetItemOption.h"

#include "crafting/CpUI_Reset_Item_Option.h"
#include "data/KW.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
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

// What the player has paid with for the options that are to come; 0 for gold.
std::int64_t m_lTicket = 0;

const Forgets forgets{[] {
    CpResetItemOption::m_ResetOptionItem = nullptr;
    m_lTicket = 0;
}};

void Ask(std::string_view strKey, eResetCostKind kind, std::int64_t lTicket = 0) {
    const Shared<CItem>& item = CpResetItemOption::m_ResetOptionItem;
    // A question that is already open is not replaced, so its request stays the one that the
    // player sees.
    if (MsgBox::bShow() || !item) return;
    MsgBox::Ask(Format(KW::Get(strKey), CpResetItemOption::m_nItemResetOptionCost), eCmd::ResetItemOp);
    ITEM_RESET_OPTION_REQ_C_TO_S req;
    req.ItemSerial = item->m_Data.Serial;
    req.byUseFlag = static_cast<int>(kind);
    req.TicketSerial = lTicket;
    // The request travels with the question, so agreeing sends what was asked about, even if
    // another item has been chosen since.
    MsgBox::SetSubject(req);
}

void AskForGold() {
    int nCost = CpResetItemOption::m_nItemResetOptionCost;
    if (User::data.nMoney < nCost) return MsgBox::Notice(Format(KW::Get("STR_EQUIPOPTION01"), nCost));
    Ask("STR_MSG_EQUIPOPTION00", eResetCostKind::Money);
}

void AskForTicket() {
    auto ticket = std::ranges::find_if(User::Item, [](const Shared<CItem>& item) {
        // Validity is asked first, so the table row is read only for a valid item.
        return item->IsValid() && item->m_Tbl->itemType == eItemType::ResetOptionTicket;
    });
    if (ticket == User::Item.end()) return MsgBox::Notice(KW::Get("STR_EQUIPOPTION03"));
    Ask("STR_EQUIPOPTION02", eResetCostKind::Ticket, (*ticket)->m_Data.Serial);
}

}

void CpResetItemOption::Show(bool bShow, eUIType eType, const Shared<CItem>& ShowItem) {
    if (ShowItem) m_ResetOptionItem = ShowItem;
    // Closing leaves the kind as it was.
    if (bShow) m_eUIType = eType;
    CpUI_Reset_Item_Option::Show(bShow);
}

void CpResetItemOption::SetOptionItem(const Ref<Component>& component) {
    Shared<CItem> own = TooltipItem::GetOwnItem(component);
    if (!own) return;
    m_ResetOptionItem = Shared<CItem>::Make(*own); // its place may soon be another one's
    const CItem& item = *own;
    m_nItemResetOptionCost = CItem::CalcResetOptionCost(static_cast<int>(item.m_Tbl->nGrade),
                                                        item.m_Data.byUpgrade, item.m_Data.byState);
}

void CpResetItemOption::RecvResetOption(const ITEM_RESET_OPTION_RES_S_TO_C& recv) {
    Shared<CItem> item = User::GetItem(recv.ItemData.Serial);
    if (!item) return;
    // Copied before anything changes, as the update below writes into the same object and the
    // reward window needs the old options too.
    auto before = Shared<CItem>::Make(*item);
    item->m_aOption = {};
    item->m_aUpExOption = {};
    item->UpdateItem(recv.ItemData, item->m_Tbl);
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    // Read and set to 0 in one step, so a further answer cannot take the same ticket again.
    if (Shared<CItem> ticket = User::GetItem(std::exchange(m_lTicket, 0), eFromType::Inven))
        User::RemoveItem(ticket, 1);
    TooltipItem::UpdateItem(item);
    RedrawPossessions();
    // The possessions are right by now in any case; only an awaited answer opens the reward
    // window.
    if (!Net::IsAwaited()) return;
    Store::m_BaseItem = before;
    Store::m_ResetItem = item;
    CpUI_Store_Reward::Show(true, eRewardType::ItemReOption);
}

void Cmd_TI_ItemResetOption(Ref<Component> component) {
    CpResetItemOption::SetOptionItem(component);
    CpResetItemOption::Show(true, CpResetItemOption::eUIType::ResetOption, {});
}

void Cmd_ItemResetOp(int nKind) {
    nKind == static_cast<int>(eResetCostKind::Money) ? AskForGold() : AskForTicket();
}

void Cmd_ResetItemOp() {
    auto req = MsgBox::SubjectOr(ITEM_RESET_OPTION_REQ_C_TO_S());
    Cmd_ItemResetOptionClose();
    if (!User::GetItem(req.ItemSerial)) return; // sold meanwhile
    // Remembered only once the request has gone out, so a declined second one does not overwrite
    // the ticket of the first.
    if (Net::SendOnce(req)) m_lTicket = req.TicketSerial;
}

void Cmd_ItemResetOptionClose() {
    CpResetItemOption::Show(false, CpResetItemOption::eUIType::ResetOption, {});
}
