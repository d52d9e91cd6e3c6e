/*
 * Sells picked things or a single one in two passes and then applies the reply. The first call of
 * a command finds no message box and asks; "yes" calls it again, and the open box tells it to
 * send. Nothing is taken away at sending. That waits for the reply, where TakeAway corrects each
 * stack, ShowSale takes over the gold and redraws, and the panels close if they showed something
 * that was sold.
 */
#include "core/Def.h"
#include "core/debug/CpDebug.h"
#include "heroes/AbilitySources.h"
#include "heroes/UnitProfile.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/GivingAway.h"
#include "inventory/Kinds.h"
#include "inventory/Redraw.h"
#include "inventory/SellBox.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// Selling: what was picked in the inventory, or the one thing whose panel is open.

namespace {

// As requests and replies number them. Cards have messages of their own.
constexpr eShowType SoldAs[] = {eShowType::ITEM, eShowType::ESSENCE, eShowType::PIECE, eShowType::MEDAL,
                                eShowType::SOULSTONE};

// The things must fit into the request's array, for nothing is cut off here; picking in the
// inventory stops at Def::SELL_MAX. Returns what SendOnce says, by which the caller decides
// whether the picks can be forgotten.
bool Send(eShowType tab, std::span<const ListSlot> sold) {
    if (tab == eShowType::CARD) {
        SELL_CARD_REQ_C_TO_S req;
        req.wCount = static_cast<std::uint16_t>(sold.size());
        std::ranges::transform(sold, req.aSerial.begin(), &ListSlot::m_nSerial);
        return Net::SendOnce(req);
    }
    SELL_ITEM_REQ_C_TO_S req;
    // The number is the position in SoldAs: ITEM gives 0, ESSENCE 1, SOULSTONE 4. RecvSellItemRes
    // reads it back by the same array, so its order is part of the protocol.
    req.byType = static_cast<std::uint8_t>(std::ranges::find(SoldAs, tab) - SoldAs);
    req.wCount = static_cast<std::uint16_t>(sold.size());
    std::ranges::transform(sold, req.aItem.begin(), [](const ListSlot& slot) {
        return ITEM_S{I64(slot.m_nSerial), I32(static_cast<std::uint16_t>(slot.m_nCnt))};
    });
    return Net::SendOnce(req);
}

void Consider(PreciousThings& precious, const Possession& it) {
    it.card ? precious.Consider(*it.card) : precious.Consider(*it.item);
}

void Ask(const PreciousThings& precious, int nCost, eCmd yes) {
    MsgBox::Open(eMsgBoxType::TwoButton, SaleQuestion(precious.Warning(), nCost), KW::Get("STR_MSG_WARNING"),
                 yes);
}

// From its panel

void SellWhole(const Possession& it, const Ref<Component>& panel) {
    // Runs twice for one sale: without a message box it asks, with one it sends. The count is read
    // anew each time.
    const ListSlot whole{it.Serial(), it.Count()};
    if (MsgBox::bShow()) {
        Send(TabOf(it.Tbl()->itemType), {&whole, 1});
        return;
    }
    PreciousThings precious;
    Consider(precious, it);
    Ask(precious, PriceOf(*it.Tbl(), it.Count()), eCmd::TI_SellItem_Direct);
    // The button carries the panel along, so this can't be set until Ask has opened the box.
    if (MsgBox::bShow()) MsgBox::Btn()[MsgBox::eButton::Left].cmdComponent = panel;
    MsgBox::SetSubject(it.Serial());
}

// Sends without a further question, since the player has already confirmed count and price in the
// SellBox.
void SellSome(const Shared<CItem>& item, int nCount) {
    const ListSlot some{item->m_Data.Serial, nCount};
    Send(TabOf(item->m_Tbl->itemType), {&some, 1});
}

// After the reply

void ShowSale(const Kind& kind, int nMoney) {
    // The reply brings the new balance, not the proceeds. Sorting comes before drawing, or the
    // lists would show the order from before the sale.
    User::SetMoney(eMoneyType::Gold, nMoney);
    InvenSort::Sort(kind.order);
    RedrawPossessions();
}

}

void ForgetSelection() {
    m_SelectList.clear();
    if (CpUI_InvenItem::IsShow()) CpUI_InvenItem::m_This->UpdateUI_Select();
}

// Sets what is left of a stack and clears what refers to it; true if the open panel was showing
// it. A pick stays while enough is left for it: with 5 left a pick of 3 stays, with 2 left it is
// dropped.
bool TakeAway(const Kind& kind, std::int64_t Serial, int nLeft) {
    Possession gone = kind.Find(Serial);
    // Cards have no aItem, so for them no wearer is looked for. What a hero wears is taken from
    // his slot instead of the bag.
    auto [hero, slot] = kind.aItem ? User::GetWearer(Serial) : User::Wearer();
    if (hero) gone = {.item = hero->equip[slot]};
    // Compared before the count changes, as the thing may no longer be recognisable once it is
    // used up.
    bool bShown = gone.IsSame(InPanel());
    if (gone) gone.SetCount(nLeft);
    if (gone.item && nLeft > 0) TooltipItem::UpdateItem(gone.item);
    if (hero) {
        // The record gives up the serial before Strengthen works out the hero again, so that the
        // thing doesn't count any more.
        hero->data.Equip[slot] = 0;
        Strengthen(*hero);
    }
    // A scroll names its stones by serial, and 0 is an empty place. While some of the stack is
    // left, the serial is still good.
    if (nLeft < 1)
        for (const Shared<CSoulScroll>& scroll : User::aSoulScroll)
            std::ranges::replace(scroll->m_Data.aEquip, I64(Serial), I64(0));
    // Whatever else he has picked since stays picked.
    std::erase_if(m_SelectList,
                  [&](const ListSlot& pick) { return pick.m_nSerial == Serial && pick.m_nCnt > nLeft; });
    return bShown;
}

int GetSellCost() {
    int nCost = 0;
    const Kind& kind = KindOf(OpenState().tab);
    // Picks that can't be found any more add nothing to the price.
    for (const ListSlot& slot : m_SelectList)
        if (Possession it = kind.Find(slot.m_nSerial)) nCost = SumOf(nCost, PriceOf(*it.Tbl(), slot.m_nCnt));
    return nCost;
}

PreciousThings PreciousPicks() {
    PreciousThings precious;
    for (const ListSlot& slot : m_SelectList)
        if (Possession it = KindOf(OpenState().tab).Find(slot.m_nSerial)) Consider(precious, it);
    return precious;
}

// "Yes" comes back here.
void Cmd_II_SellItem() {
    if (OpenState().work != eWork::Sell) return CpDebug::Log("판매 모드가 아님");
    if (m_SelectList.empty()) return CpDebug::Log("선택된 아이템이 없음");
    if (!MsgBox::bShow()) return Ask(PreciousPicks(), GetSellCost(), eCmd::II_SellItem);
    // If nothing could be sent, the picks stay and the player can try again.
    if (Send(OpenState().tab, m_SelectList)) ForgetSelection();
}

namespace InvenItem {

void SendSellItem(const Shared<CItem>& item, const Ref<Component>& panel) {
    if (!item || !item->IsValid()) return;
    std::int64_t Serial = item->m_Data.Serial;
    if (User::GetItem(Serial, eFromType::UnitEquip))
        return MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_EQUIPERR_18_1"), KW::Get("STR_MSG_WARNING"));
    eShowType tab = TabOf(item->m_Tbl->itemType);
    // Looked up again in the bag by its serial, so that the count is the bag's and not that of the
    // item passed in.
    Possession owned = KindOf(tab).Find(Serial);
    if (!owned) return CpDebug::Log("item is null");
    // Soul stones skip the box and go as a whole, whatever their count.
    if (owned.Count() > 1 && tab != eShowType::SOULSTONE) return SellBox::Open(owned.item, SellSome);
    SellWhole(owned, panel);
}

void SendSellCard(const Shared<CCard>& card, const Ref<Component>& panel) {
    if (!card) return;
    if (Possession owned = KindOf(eShowType::CARD).Find(card->m_Data.Serial)) SellWhole(owned, panel);
}

// The server has sold them. The player goes on selling, and whatever else he looks at by now stays open; a
// panel closes by itself when what it shows has gone.
void RecvSellItemRes(const SELL_ITEM_RES_S_TO_C& recv) {
    // Checked before it is used as an index into SoldAs.
    if (recv.byType >= std::size(SoldAs)) return;
    const Kind& kind = KindOf(SoldAs[recv.byType]);
    bool bShown = false;
    // The count is what is left, not what was sold: 3 sold out of 10 come back as 7. The |= calls
    // TakeAway for each entry, even after one was found in the panel.
    for (const ITEM_S& rest : Valid(recv.aItem, recv.wCount))
        bShown |= TakeAway(kind, rest.Serial, rest.nCnt);
    ShowSale(kind, recv.nMoney);
    // Nothing closes when the panel showed something else or the player has moved on; the
    // possessions are up to date by then all the same.
    if (!bShown || !Net::IsAwaited()) return;
    TooltipItem::Close();
    CpUI_InvenCardPopUp::Close();
    if (UIMgr::CurUIState() != eUI::SoulScroll) CpUI_InvenItemPopUp::Close();
    if (UIMgr::CurUIState() == eUI::UnitProfile) UnitProfile::PostEvent_SellItem();
}

void RecvSellCardRes(const SELL_CARD_RES_S_TO_C& recv) {
    const Kind& kind = KindOf(eShowType::CARD);
    bool bShown = false;
    // Cards come as bare serials, without a count that is left.
    for (std::int64_t Serial : Valid(recv.aSerial, recv.wCount)) bShown |= TakeAway(kind, Serial);
    ShowSale(kind, recv.nMoney);
    if (!bShown || !Net::IsAwaited()) return;
    TooltipItem::Close();
    CpUI_InvenItemPopUp::Close();
    CpUI_InvenCardPopUp::Close();
    TooltipUnit::ShowActorAndTopLayer(true);
}

}
