/*
 * Leads through the pages of an exchange: choice, amount, agreement and result. Show is the way in
 * and out for all of them: it checks that the essences a page needs are there, then opens the box,
 * turns the page or closes. One number of exchanges, kept between pages, gives both the amounts on
 * the labels and those in the request. The server's answer turns to the last page.
 */
#include "crafting/CpUI_Exchange_Essence.h"

#include "net/Ask.h"
#include "ui/CpTweenCmd.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_Exchange_Essence)

using Box = CpUI_Exchange_Essence;
using enum Box::eExChageType;

static constexpr float PageTime = 0.2f;

// In one exchange
static constexpr int Given = 3, Received = 2;
static int m_nExchanges = 1;

static bool IsKnown(const Shared<CItem>& essence) { return essence && essence->IsValid(); }

void Box::Show(bool bShow, int nValue) {
    auto page = eExChageType(nValue);
    // The first page offers all the essences, so each must be known; the later ones need the one
    // that was picked. A page that is not ready closes the box just as a request to close does.
    bool bReady = page == ECT_SELECT ? std::ranges::all_of(m_aEssence, IsKnown) : IsKnown(m_ChageEssence);
    if (!bShow || !bReady) {
        if (!m_This) return;
        WindowSteps::ShrinkBox(m_This->m_goBox);
        Close();
        m_SelectEssence = m_ChageEssence = nullptr;
        m_nExchanges = 1;
        return;
    }
    // Going back to the choice starts the amount afresh.
    if (page == ECT_SELECT) m_nExchanges = 1;
    // A new box has ECT_CNT as its page, which equals none that can be asked for, so its first
    // page is always drawn.
    if (!Open() || m_This->m_Type == page) return;
    m_This->m_Type = page;
    m_This->UpdateUI();
}

void Box::OnCreated() {
    WindowSteps::FadeIn(&Owner());
    WindowSteps::GrowBox(m_goBox);
    // UpdateUI compares each page with whether it is active, so all must start hidden for the
    // first to fade in.
    for (const Ref<Object>& page : m_aPage) page->SetActive(false);
}

void Box::UpdateUI() {
    for (std::size_t i = 0; i < m_aPage.size(); ++i) {
        bool bOpen = eExChageType(i) == m_Type;
        if (bOpen == m_aPage[i]->IsActiveSelf()) continue;
        m_aPage[i]->SetActive(true);
        UIMgr::seFade(m_aPage[i], bOpen, PageTime);
        UIMgr::seScale(m_aPage[i], bOpen, PageTime);
        // The page that leaves has to stay active while it fades, and goes only when PageTime is
        // over.
        if (!bOpen) CpTweenCmd::Active(&Owner(), m_aPage[i], false, PageTime);
    }
    for (std::size_t i = 0; i < m_aEssence.size(); ++i) m_aSelectItem[i]->UpdateData(m_aEssence[i]->m_Tbl);
    if (m_Type == ECT_SELECT) return;
    if (m_SelectEssence->IsValid()) // afterwards the last one may be gone
        for (const Ref<CpUI_ItemSlot>& slot : m_aGiven) slot->UpdateData(m_SelectEssence->m_Tbl);
    for (const Ref<CpUI_ItemSlot>& slot : m_aReceived) slot->UpdateData(m_ChageEssence->m_Tbl);
    UpdateUI_KW();
}

void Box::UpdateUI_KW() {
    for (const Ref<Label>& label : m_aGivenNum) label->SetText(ToText(m_nExchanges * Given));
    for (const Ref<Label>& label : m_aReceivedNum) label->SetText(ToText(m_nExchanges * Received));
}

void Cmd_II_ExEssenceClose() { Box::Show(false, 0); }

void Cmd_II_ExEssenceSelect(int nValue) {
    if (!Box::m_This || nValue < 0 || nValue >= std::ssize(Box::m_aEssence)) return;
    Box::m_ChageEssence = Box::m_aEssence[nValue];
    Box::Show(true, int(ECT_INPUT));
}

void Box::EssenceCountChange(int nValue) {
    if (!m_This || !IsKnown(m_SelectEssence) || !IsKnown(m_ChageEssence)) return;
    // Rounded down: 10 essences allow 3 exchanges and leave one over. At least 1, because clamp
    // needs an upper bound no lower than its lower one.
    int nMost = std::max(m_SelectEssence->m_Data.nCount / Given, 1);
    // In the order of the buttons. The clamp holds a step past either end: at 3 of 3, one more
    // asks for 4 and stays at 3.
    const Array<int, 4> wanted{m_nExchanges + 1, m_nExchanges - 1, nMost, 1};
    if (nValue < 0 || nValue >= std::ssize(wanted)) return;
    m_nExchanges = std::clamp(wanted[nValue], 1, nMost);
    m_This->UpdateUI_KW();
}
void Cmd_II_ExEssenceCountChange(int nValue) { Box::EssenceCountChange(nValue); }

void Cmd_II_ExEssenceChange() {
    if (Box::m_This) Box::Show(true, int(ECT_CHECK));
}

void Box::SendExchangeEssenceReq() {
    if (!IsKnown(m_SelectEssence) || !IsKnown(m_ChageEssence)) return;
    EXCHANGE_ESSENCE_REQ_C_TO_S req;
    req.ChangeEssence.nCnt = m_nExchanges * Given;
    req.wChangedEssenceIdx = m_ChageEssence->m_Tbl->wIdx;
    req.wChangedEssenceCount = m_nExchanges * Received;
    req.wChangeIdx = m_SelectEssence->m_Tbl->wIdx;
    // The answer comes as the message for made items, so that is named as the one to wait for.
    Net::SendOnce(req, MessageOf<ITEM_MAKE_RES_S_TO_C>());
}
void Cmd_II_ExEssenceChangeCheck() { Box::SendExchangeEssenceReq(); }

// Behind a late answer he is still asked about what has been done, and whoever agreed would pay once more.
static bool AsksAbout(const ITEM_MAKE_RES_S_TO_C& done) {
    // The given stack, the wanted kind and the amount must all match what the box shows: with 2
    // exchanges chosen, only an answer that made 4 does.
    bool bGiven = !IsKnown(Box::m_SelectEssence) || // the last of them
                  Box::m_SelectEssence->m_Data.Serial == done.aItem[0].Serial;
    return bGiven && IsKnown(Box::m_ChageEssence) && Box::m_ChageEssence->m_Tbl->wIdx == done.Create.wIdx &&
           m_nExchanges * Received == done.nCreateCnt;
}
void Box::RecvExchangeEssence(const ITEM_MAKE_RES_S_TO_C& recv) {
    if (m_This && (Net::IsAwaited() || AsksAbout(recv))) Show(true, int(ECT_RESULT));
}
