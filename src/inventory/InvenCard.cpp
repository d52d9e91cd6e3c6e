/*
 * Fills a fixed row of slots from the sorted cards and brings a touched slot into the middle.
 */
#include "inventory/InvenCard.h"

#include "inventory/Kinds.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/commands/Commands.h"

void InvenCard::UpdateUI() {
    InvenSort::Sort(eInven::eCard);
    int nCard = KindOf(eShowType::CARD).CountOwned();
    m_SlotCnt->SetText(fmt::format("{} / {}", nCard, User::data.byCardSlotCnt));
    // The count serves as a limit for the index, so valid cards have to stand first in User::Card.
    // With 3 cards, slots 0 to 2 are filled and the rest hidden.
    for (std::size_t i = 0; i < m_aSlot.size(); ++i) {
        bool bThere = static_cast<int>(i) < nCard;
        m_aSlot[i]->SetActive(bThere);
        if (bThere) m_aSlot[i]->UpdateData(User::Card[i]);
    }
}

void InvenCard::ClickCardSlot(int nIdx) {
    if (nIdx >= 0 && nIdx < std::ssize(m_aSlot)) m_GridCard->Recenter(&m_aSlot[nIdx]->Owner());
}

void Cmd_IC_ClickCardSlot(int nIdx) { InvenCard::ClickCardSlot(nIdx); }
