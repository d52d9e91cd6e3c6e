#include "inventory/InvenCard.h"

#include "player/Possessions.h"
#include "player/User.h"
#include "ui/commands/Commands.h"

void InvenCard::UpdateUI() {
    InvenSort::Sort(eInven::eCard);
    auto nCard = std::ranges::count_if(User::Card, [](const Shared<CCard>& card) { return card->IsValid(); });
    m_SlotCnt->SetText(fmt::format("{} / {}", nCard, User::data.byCardSlotCnt));
    for (std::size_t i = 0; i < m_aSlot.size(); ++i) {
        bool bThere = i < static_cast<std::size_t>(nCard);
        m_aSlot[i]->SetActive(bThere);
        if (bThere) m_aSlot[i]->UpdateData(User::Card[i]);
    }
}

void InvenCard::ClickCardSlot(int nIdx) {
    if (nIdx >= 0 && nIdx < std::ssize(m_aSlot)) m_GridCard->Recenter(&m_aSlot[nIdx]->Owner());
}

void Cmd_IC_ClickCardSlot(int nIdx) { InvenCard::ClickCardSlot(nIdx); }
