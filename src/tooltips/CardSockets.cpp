/*
 * Takes a click on a card socket through to the request, and the server's reply back into the
 * item. ProcClickCardSlot chooses by the socket's state: a locked one is opened, a filled one
 * emptied, and for an empty one the cards are offered. The two steps that cost something run
 * twice: the first pass asks, and "yes" runs a command that leads to the same function, which
 * sends because the box is still open. Nothing in the item changes until the reply arrives, and
 * the Recv functions then keep serials, cards and locks in step.
 */
#include "core/Def.h"
#include "core/debug/CpDebug.h"
#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/Redraw.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// Two sockets in each piece of equipment: opened for gems, filled with cards, emptied for gold.

namespace {

using enum eTTSide;

constexpr int PriceOfSocket = Def::UNLOCK_CARDSLOT_COST;
// Unlock is 0, so a bLock of zero means an open socket.
enum eLock { Unlock, Lock };

// Guards the arrays of two, since the number comes from buttons and from the server.
constexpr bool IsSocket(int nIdx) { return nIdx == 0 || nIdx == 1; }

// The item stands on the left then, and the cards on the right.
void OfferCards(const Shared<CItem>& item, eTTSide from) {
    if (!User::HaveCard()) return MsgBox::Notice(KW::Get("STR_EMPTYCARD"));
    // The cards need the right side. An item that was clicked there moves to the left, and the
    // hero's panel gives way to it.
    if (from == Right) {
        TooltipUnit::ShowActorAndTopLayer(false);
        TooltipItem::Show(item, TooltipItem::eUIState::Default, Left);
    }
    TooltipItem::Close(Right);
    // The list of items would otherwise share the right side with the list of cards.
    if (CpUI_InvenItemPopUp::IsShow() && CpUI_InvenItemPopUp::m_This->m_eSide == Right)
        CpUI_InvenItemPopUp::Close();
    CpUI_InvenCardPopUp::Show(Right, CpUI_InvenCardPopUp::eUIState::Default);
}

void OpenSocket(const Shared<CItem>& item, int nIdx, const Ref<Component>& component) {
    // Checked on both passes, so the gems must suffice before the question and again at "yes".
    if (User::data.nGem < PriceOfSocket)
        return MsgBox::Open(eMsgBoxType::BuyGem, "default", KW::Get("STR_CARDSLOTOPEN00"), eCmd::CloseMsgBox,
                            eCmd::CloseMsgBox, "default", "default", "default", User::data.nGem,
                            PriceOfSocket);
    // With no box open this is the first pass. The socket and the panel go along with the
    // question, so that the command can come back with them.
    if (!MsgBox::bShow()) {
        MsgBox::Ask(Format(KW::Get("STR_MSG_ADDCARDSLOT"), PriceOfSocket), eCmd::TI_UnlockCardSlot, {nIdx},
                    component);
        return MsgBox::SetSubject(std::int64_t(item->m_Data.Serial));
    }
    ADD_ITEM_CARDSLOT_REQ_C_TO_S req;
    req.ItemSerial = item->m_Data.Serial;
    req.byEquipSlot = nIdx;
    Net::SendOnce(req);
}

// -1 when there is none.
int FreeSocketOf(const CItem& item) {
    // The lowest open and empty socket wins. With both open and a card in the first, the result is
    // 1; if the second is locked instead, it is -1.
    for (int i = 0; i < std::ssize(item.m_aCard); ++i)
        if (item.m_Data.bLock[i] == Unlock && !item.m_aCard[i]->IsValid()) return i;
    return -1;
}

void SocketTheCard() {
    // The card goes into what the left panel shows, so that has to be a piece of equipment. The
    // table row is tested for null before IsEquipment reads it.
    if (!TooltipItem::IsShow(Left) || !TooltipItem::aItemTbl[Left] ||
        !IsEquipment(*TooltipItem::aItemTbl[Left]))
        return MsgBox::Notice(KW::Get("HT_ITEM_4_8"));
    Shared<CItem> item = User::GetItem(TooltipItem::aItem[Left]->m_Data.Serial);
    if (!item) return;
    int nSocket = FreeSocketOf(*item);
    if (nSocket < 0) return MsgBox::Notice(KW::Get("STR_CARDTOOLTIP_04"));
    EQUIP_CARD_REQ_C_TO_S req;
    req.ItemSerial = item->m_Data.Serial;
    req.byEquipSlot = nSocket;
    req.CardSerial = TooltipItem::aCard[Right]->m_Data.Serial;
    // The sound is tied to the sending: a request that SendOnce doesn't send stays silent.
    if (Net::SendOnce(req)) SoundMgr::PlayUIEffectSound("Equip");
}

// The cards are offered again where the card was that has gone into the item.
void GoOnWithCards() {
    // Each side is looked at by itself, and the list opens on the side where the card's panel was
    // closed.
    for (eTTSide side : {Left, Right})
        if (TooltipItem::IsShow(side, eTTType::Card)) {
            TooltipItem::Close(side);
            CpUI_InvenCardPopUp::Show(side, CpUI_InvenCardPopUp::eUIState::Default);
        }
}

void ShowWhatHasBecomeOf(const Shared<CItem>& item) {
    TooltipItem::UpdateItem(item);
    RedrawPossessions();
}

}

void TooltipItem::ProcClickCardSlot(const Ref<Component>& component, int nIdx) {
    using enum eTutorial_0;
    if (Tutorial::StartTutorialAfter(Equip_Item_0, Equip_Item_6, Equip_Item_7)) {
        InvenSort::m_Sort_Card = eSortCard::Date;
        InvenSort::m_Sort_Card_HighLow = eHighLow::High;
    }
    Shared<CItem> item = GetOwnItem(component);
    bool bHere = UIMgr::CurUIState() == eUI::Inven_Item || UIMgr::CurUIState() == eUI::UnitProfile;
    if (!item || !IsSocket(nIdx) || !bHere) return;
    // The lock is looked at first, then the card's serial, where 0 stands for an empty socket.
    // What passes both tests can take a card.
    if (item->m_Data.bLock[nIdx] != Unlock) return OpenSocket(item, nIdx, component);
    if (item->m_Data.CardSerial[nIdx] != 0) return SendUnequipItemCard(component, nIdx);
    OfferCards(item, As<TooltipItem>(component)->m_eSide);
}

void TooltipItem::SendEquipCardToItem(const Ref<Component>& component) {
    Ref<TooltipItem> panel = As<TooltipItem>(component);
    // Only a valid card on the right side counts; a click from the left panel does nothing.
    if (panel && panel->m_eSide == Right && aTTType[Right] == eTTType::Card && aCard[Right]->IsValid())
        SocketTheCard();
}

void TooltipItem::SendTu_EquipCardToItem(const Ref<Component>& component) {
    if (As<TooltipItem>(component)) SocketTheCard();
}

void TooltipItem::SendUnequipItemCard(const Ref<Component>& component, int nCardSlot) {
    Shared<CItem> item = GetOwnItem(component);
    if (!item || !IsSocket(nCardSlot)) return;
    // The index has been checked above. The card itself is needed, as its grade sets the price.
    const CCard& card = *item->m_aCard[nCardSlot];
    if (!card.IsValid()) return CpDebug::Log("Already UnEquip card");
    int nPrice = CCard::CalcUnEquipCardCost(static_cast<int>(card.m_Tbl->nGrade));
    if (User::data.nMoney < nPrice) return MsgBox::Notice(Format(KW::Get("STR_MSG_CARDCLEAR01"), nPrice));
    // The first pass ends here with the question. Cmd_TI_UnEquipCard then calls this function
    // again with the same socket.
    if (!MsgBox::bShow()) {
        MsgBox::Ask(Format(KW::Get("STR_MSG_CARDCLEAR00"), nPrice), eCmd::TI_UnEquipCard, {nCardSlot},
                    component);
        return MsgBox::SetSubject(std::int64_t(item->m_Data.Serial));
    }
    // The card goes back among the player's cards, so one slot there has to be free. This is
    // looked at only after "yes".
    if (User::GetEmptySlotCnt() < 1) return MsgBox::Notice(KW::Get("STR_MSG_ERRUNEQUIPCARD"));
    UNEQUIP_CARD_REQ_C_TO_S req;
    req.ItemSerial = item->m_Data.Serial;
    req.byUnequipSlot = nCardSlot;
    Net::SendOnce(req);
}

void TooltipItem::RecvEquipItemCard(const EQUIP_CARD_RES_S_TO_C& recv) {
    Shared<CItem> item = User::GetItem(recv.ItemSerial);
    if (!item || !IsSocket(recv.byEquipSlot)) return;
    // The serial and the card object are two records of the same thing, so both are changed. Swarp
    // exchanges contents: the card enters the socket, and its old slot gets what the socket held.
    item->m_Data.CardSerial[recv.byEquipSlot] = recv.EquipCardSerial;
    if (Shared<CCard> card = User::GetCard(recv.EquipCardSerial))
        card->Swarp(item->m_aCard[recv.byEquipSlot]);
    InvenSort::Sort_Card();
    ShowWhatHasBecomeOf(item);
    // The item is up to date by now in any case. Only a player who waits for the reply has his
    // panels changed and his lesson continued.
    if (!Net::IsAwaited()) return;
    GoOnWithCards();
    CheckTutorial();
}

void TooltipItem::RecvUnequipItemCard(const UNEQUIP_CARD_RES_S_TO_C& recv) {
    // The reply carries the new total, not the price. It is set before the item is looked up, so
    // the gold is right even when the item isn't found.
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    Shared<CItem> item = User::GetItem(recv.ItemSerial);
    if (!item || !IsSocket(recv.byUnequipSlot)) return;
    item->m_Data.CardSerial[recv.byUnequipSlot] = 0;
    // Again an exchange: the card moves into the free slot, and the socket gets that slot's empty
    // card.
    if (int nFree = User::FindEmptySlot(); nFree >= 0)
        User::Card[nFree]->Swarp(item->m_aCard[recv.byUnequipSlot]);
    ShowWhatHasBecomeOf(item);
    CpUI_InvenCardPopUp::UpdateUI();
}

// As with gold above, the gems are set before the checks that may end the function.
void TooltipItem::RecvAddItemCardSlot(const ADD_ITEM_CARDSLOT_RES_S_TO_C& recv) {
    User::SetMoney(eMoneyType::Gem, recv.nGem);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    Shared<CItem> item = User::GetItem(recv.ItemSerial);
    if (!item || !IsSocket(recv.byEquipSlot)) return;
    item->m_Data.bLock[recv.byEquipSlot] = Unlock;
    ShowWhatHasBecomeOf(item);
}

// The "yes" to the question about gold. The box still counts as open, which makes this the pass
// that sends.
void Cmd_TI_UnEquipCard(Ref<Component> component, int nSlot) {
    TooltipItem::SendUnequipItemCard(component, nSlot);
}
// A lesson means what the hero wears.
void Cmd_TI_UnlockCardSlot(Ref<Component> component, int nSlot) {
    // The click is simply repeated. The socket is still locked, so it leads to OpenSocket again,
    // which now finds the box open and sends.
    TooltipItem::ProcClickCardSlot(component ? component : TooltipItem::GetThis(Left), nSlot);
}
