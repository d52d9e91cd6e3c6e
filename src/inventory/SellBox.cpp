/*
 * Lets the player type how many of a stack are to go, and hands the count to whoever opened the
 * box. The stack may shrink or its place may get another item meanwhile, so OnUpdate, OnTyped and
 * Confirm ask CountThere anew instead of relying on the count at opening.
 */
#include "inventory/SellBox.h"

#include "data/KW.h"
#include "inventory/GivingAway.h"
#include "platform/base/ReadValue.h"
#include "ui/CpUI_SelectBox.h"
#include "ui/commands/Commands.h"

REGISTER(SellBox)

void SellBox::Open(const Shared<CItem>& item, TakeCount take) {
    // A box that is still open for another stack goes first, with its callback.
    Window::Close(true);
    if (!Window::Open()) return;
    m_This->m_Item = item;
    m_This->m_nSerial = item->m_Data.Serial;
    m_This->m_Take = std::move(take);
    m_This->m_nThere = item->m_Data.nCount;
    m_This->m_uiSellInput->SetText(std::to_string(m_This->m_nThere));
}

void SellBox::Close() {
    if (m_This) WindowSteps::ShrinkBox(m_This->m_goBox);
    Window::Close();
}

void SellBox::OnCreated() {
    WindowSteps::GrowBox(m_goBox);
    m_uiSellInput->onChange = [this] { OnTyped(); };
}

int SellBox::CountThere() const {
    // 0 stands for a stack that has gone, also when another serial lies in its place.
    return m_Item->IsValid() && m_Item->m_Data.Serial == m_nSerial ? m_Item->m_Data.nCount : 0;
}

// An earlier sale may take some of the stack, or all of it, while he still counts.
void SellBox::OnUpdate() {
    int nThere = CountThere();
    // Stores the new count and compares the old one in one go. From 10 to 4 the typed count is
    // checked again; at 0 the box closes.
    if (std::exchange(m_nThere, nThere) == nThere) return;
    nThere > 0 ? OnTyped() : Close();
}

void SellBox::OnTyped() {
    if (CountThere() < 1) return;
    CpUI_SelectBox::KeepCount(m_uiSellInput, CountThere());
    if (int nCount = 0; ReadValue(m_uiSellInput->Text(), nCount))
        m_ulSellMoney->SetText(
            fmt::format("{} {}", ToText(PriceOf(*m_Item->m_Tbl, nCount), "n0"), KW::Get("STR_GOLD_ENG")));
}

void SellBox::Confirm() {
    int nCount = 0;
    if (CountThere() < 1) return;
    OnTyped();
    // What can't be read, or is below 1, is replaced by the whole stack, and the box stays open.
    if (!ReadValue(m_uiSellInput->Text(), nCount) || nCount < 1)
        return m_uiSellInput->SetText(std::to_string(CountThere()));
    // Taken out first, so that it can be called after the box has closed.
    TakeCount take = std::move(m_Take);
    Close();
    take(m_Item, nCount);
}

void Cmd_ClickSellBox(int nValue) {
    if (!SellBox::m_This) return;
    nValue == 0 ? SellBox::m_This->Confirm() : SellBox::Close();
}
