/*
 * Fills a wheel with the sort orders of one kind of possessions and applies the one chosen. Show
 * fills the wheel and slides the box in or out, the wheel's callbacks keep m_OnLine up to date,
 * and Click compares the tapped entry with it to decide between turning and choosing.
 */
#include "inventory/CpUI_InvenSort.h"

#include "data/KW.h"
#include "inventory/SortMenu.h"
#include "platform/ui/Label.h"

REGISTER(CpUI_InvenSort)

static void Slide(const Ref<Object>& box, bool bShow) {
    constexpr float ScreenHeight = 720, SlideTime = 0.3f;
    UIMgr::seSlideFromBottom(box, bShow, ScreenHeight, SlideTime);
}

void CpUI_InvenSort::Show(bool bShow, eInven kind) {
    if (bShow && Open()) {
        m_This->UpdateUI(kind);
        Slide(m_This->m_goBox, true);
    } else if (m_This) {
        Slide(m_This->m_goBox, false);
        Close();
    }
}

void CpUI_InvenSort::OnCreated() {
    constexpr Vec2 FromLineToEdge{0, 170}; // the first and the last order come onto the line, too
    m_Wheel->Owner().GetAbove<ScrollView>()->SetRoomAround(FromLineToEdge, FromLineToEdge);
    // While the wheel turns nothing is on the line, so a tap can only turn it to another entry and
    // never choose one.
    m_Wheel->onStart = [this] { m_OnLine = nullptr; };
    m_Wheel->onFinished = [this] { m_OnLine = m_Wheel->centeredObject(); };
}

void CpUI_InvenSort::UpdateUI(eInven kind) {
    m_kind = kind;
    std::span<const std::string_view> orders = InvenSort::OrdersOf(kind);
    // With five orders, entries 0 to 4 show their names and 5 to 7 are hidden.
    for (int i = 0; i < std::ssize(m_aEntry); ++i) {
        bool bThere = i < std::ssize(orders);
        m_aEntry[i]->SetActive(bThere);
        if (bThere) m_aEntry[i]->Owner().GetBelow<Label>()->SetText(KW::Get(orders[i]));
    }
    m_Wheel->Recenter(&m_aEntry[0]->Owner());
}

// What is on the line is a little larger.
void CpUI_InvenSort::OnUpdate() {
    constexpr float Near = 30, Larger = 0.1f;
    for (const Ref<Sprite>& entry : m_aEntry) {
        // At 15 from the line the scale is 1 + 0.1 * (1 - 0.5) = 1.05; from 30 on it stays 1.
        float fAway = std::abs(m_goBox->ToLocal(entry->Owner().WorldPosition()).y);
        entry->Owner().SetScale(1 + Larger * std::max(1 - fAway / Near, 0.0f));
    }
}

void CpUI_InvenSort::Click(int nEntry) {
    if (nEntry < 0 || nEntry >= std::ssize(m_aEntry)) return;
    Ref<Object> tapped = &m_aEntry[nEntry]->Owner();
    if (tapped != m_OnLine) return m_Wheel->Recenter(tapped);
    InvenSort::Choose(m_kind, nEntry);
    Show(false, m_kind);
}
