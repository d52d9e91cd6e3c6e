/*
 * Lists the player's valid cards and hands the touched one on, to the mixing window in the CardMix
 * state and otherwise to a panel on the window's side. Show sets the state first, because
 * UpdateUI_CardList filters by it, and sorts before it draws. The list is laid out for
 * byCardSlotCnt places and not for the number of cards.
 */
#include "inventory/CpUI_InvenCardPopUp.h"

#include "crafting/CardMix.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/Places.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "ui/Rows.h"

REGISTER(CpUI_InvenCardPopUp)

Ref<CpUI_InvenCardPopUp> CpUI_InvenCardPopUp::Show(eTTSide side, eUIState state) {
    m_eUIState = state;
    if (!m_This && Open()) {
        m_This->m_eSide = side;
        m_This->m_goMoveRoot->SetPosition(PlaceOnSide(side));
    }
    InvenSort::Sort(eInven::eCard);
    UpdateUI();
    return m_This;
}

void CpUI_InvenCardPopUp::Close() {
    Window::Close(true);
    m_eUIState = eUIState::CNT;
}

void CpUI_InvenCardPopUp::OnCreated() {
    MakeRows<CpUI_CardSlot>(&m_CpUIList_Card->Owner(), "pf_Inven_Card_PopUp_Slot", m_aCard);
    m_CpUIList_Card->onUpdateList = [this](int nListIdx, int nDataIdx) {
        ShowPlace(m_aCard[nListIdx], m_aInvenCard, User::data.byCardSlotCnt, nDataIdx);
    };
}

void CpUI_InvenCardPopUp::UpdateUI() { UpdateUI_CardList(true); }

void CpUI_InvenCardPopUp::UpdateUI_CardList(bool bResetPos) {
    if (!m_This) return;
    m_This->m_aInvenCard.clear();
    // While mixing, cards that are already selected are left out, so the same card can't be picked
    // from here twice.
    for (const Shared<CCard>& card : User::Card)
        if (card->IsValid() &&
            (m_eUIState != eUIState::CardMix || !CardMix::IsInSelectedCards(card->m_Data.Serial)))
            m_This->m_aInvenCard.push_back(card);
    m_This->m_ulEmpty->SetActive(m_This->m_aInvenCard.empty());
    const Ref<CpUIList>& list = m_This->m_CpUIList_Card;
    if (bResetPos) return list->ShowFromStart(User::data.byCardSlotCnt);
    list->Refresh(User::data.byCardSlotCnt);
}

void CpUI_InvenCardPopUp::ProcClickCardSlot(int nListIdx) {
    if (!m_This) return;
    const Shared<CCard>* touched = EntryOf(m_This->m_CpUIList_Card, nListIdx, m_This->m_aInvenCard);
    if (!touched) return;
    Shared<CCard> card = *touched; // the list is about to change
    if (m_eUIState == eUIState::CardMix) {
        CardMix::ProcSelectCardInInvenCardPopUp(card);
        // The selection has changed, so the cards are filtered again; false keeps the player's
        // place in the list.
        UpdateUI_CardList(false);
    } else
        TooltipItem::Show(card, TooltipItem::eUIState::Equip, m_This->m_eSide);
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Equip_Item_0, Equip_Item_7, Equip_Item_8);
}
