/*
 * Lets the player pick one reward out of a box and sends his pick to the server. Serial and
 * m_CItemData must be set before Show(true); UpdateUI then looks up the box by the item's makeCode
 * and copies its rewards to m_aChoice. The place in that list is the number sent, so nothing may
 * be sorted or taken out of its middle. Show(false) clears both statics again.
 */
#include "store/CpUI_SelectGacha.h"

#include "core/Utility.h"
#include "net/Net.h"
#include "net/protocol/Gift.h"
#include "net/protocol/Item.h"
#include "rewards/ShownReward.h"
#include "ui/Rows.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_SelectGacha)
REGISTER(CpUI_SelectGacha_Slot)

static bool IsGap(const sRewardInfo& choice) { return choice.nCnt < 0; }

void CpUI_SelectGacha_Slot::UpdateUI(const sRewardInfo& choice, bool bChosen) {
    m_usSelect->SetActive(bChosen);
    ShownReward shown = ShownReward::Of(choice.rewardType, choice.Code, choice.nCnt);
    // The item is tested first, since the reward may be something else, such as a hero.
    bool bCard = shown.item && shown.item->m_Tbl->itemType == eItemType::Card;
    m_CpUI_CardSlot->SetActive(bCard);
    m_ulNmae->SetActive(shown && !bCard); // a card bears its own
    if (bCard) m_CpUI_CardSlot->UpdateData(shown.item->m_Tbl);
    // For a card the item is left out, so that it isn't drawn a second time in the item slot; the
    // card slot has it already.
    ShownReward{shown.hero, bCard ? nullptr : shown.item}.ShowOn(m_CpUI_ItemSlot, m_CpUI_UnitIcon);
    if (shown) Utility::SetTextWithFont(m_ulNmae, shown.Name());
}

void CpUI_SelectGacha::OnCreated() {
    MakeRows<CpUI_SelectGacha_Slot>(&m_CpUIList->Owner(), "pf_Select_Gacha_Slot", m_aSelectGachaSlot);
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const Ref<CpUI_SelectGacha_Slot>& slot = m_aSelectGachaSlot[nListIdx];
        const sRewardInfo* choice = EntryFor(slot, m_aChoice, nDataIdx);
        if (!choice) return;
        // The row is hidden but the place still counts. With a gap at place 1, the reward after it
        // stays number 2.
        if (IsGap(*choice)) return slot->SetActive(false);
        slot->UpdateUI(*choice, nDataIdx == nNum);
    };
}

void CpUI_SelectGacha::Show(bool bShow) {
    // Without an item nothing opens. A failed opening ends at the next line and leaves Serial and
    // m_CItemData as they were.
    if (bShow && m_CItemData && Open()) return m_This->UpdateUI();
    if (bShow) return;
    Close(true);
    Serial = 0;
    m_CItemData = nullptr;
}

void CpUI_SelectGacha::UpdateUI() {
    Utility::SetTextWithFont(m_ulTitle, m_CItemData->aName[CurLanguage]);
    // The server knows each by its place, so gaps stay.
    m_aChoice.clear();
    // Unknown boxes leave the list empty. Gaps at the end are then cut off, since no place after
    // them can shift: reward, gap, reward, gap, gap becomes a list of 3.
    if (Row<CRandBoxData> box = RandBoxTbl::GetData(m_CItemData->makeCode))
        m_aChoice.assign(box->aReward.begin(), box->aReward.end());
    while (!m_aChoice.empty() && IsGap(m_aChoice.back())) m_aChoice.pop_back();
    nNum = 0;
    // Needs the final number of choices, so it comes after the gaps at the end are gone.
    FitHeight();
    m_CpUIList->ShowFromStart(static_cast<int>(m_aChoice.size()));
}

void CpUI_SelectGacha::FitHeight() {
    constexpr float Box = 640, Choose = -574, List = 476, View = 464, OneLine = 226;
    // If one line is enough, the box loses the height of the others: 476 - 226 = 250. The frame
    // then goes from 640 to 390, the inset to 226 and the clipped view from 464 to 214, with its
    // centre moved by 125. The box moves from 320 to 195 and m_goChoose from -574 to -324. With
    // more lines fLess is 0 and the full measures hold.
    float fLess = std::ssize(m_aChoice) > m_CpUIList->m_ItemPerLine ? 0 : List - OneLine;
    m_usFrame->SetHeight(Box - fLess);
    m_usInset->SetHeight(List - fLess);
    m_View->SetClipRegion({0, fLess / 2, m_View->ClipRegion().z, View - fLess});
    m_goBox->SetY((Box - fLess) / 2);
    m_goChoose->SetY(Choose + fLess);
}

void CpUI_SelectGacha::SelectGachaSlot(int nListIdx) {
    if (!EntryOf(m_CpUIList, nListIdx, m_aChoice)) return;
    // The row pressed is turned into a place in m_aChoice, because the list may have been
    // scrolled. All rows are then redrawn, so the mark leaves the old choice as well.
    nNum = m_CpUIList->GetDataIdx(nListIdx);
    m_CpUIList->UpdateListAll();
}

// Jewels and gifts go to the server in different requests, though both carry the place and the
// serial. The jewel's request also names the message that answers it, the one for random boxes.
// Other kinds of item send nothing. m_CItemData must still be set here.
void CpUI_SelectGacha::SelectRequest() const {
    if (m_CItemData->itemType == eItemType::MagicJewel) {
        ITEM_USE_SELECTMBOX_REQ_C_TO_S req;
        req.nNum = nNum;
        req.ItemSerial = Serial;
        Net::SendOnce(req, MessageOf<ITEM_USE_RANDOMBOX_RES_S_TO_C>());
    } else if (m_CItemData->itemType == eItemType::QuadRuple) {
        RECEIVE_GIFT_REQ_C_TO_S req;
        req.nNum = nNum;
        req.Serial = Serial;
        Net::SendOnce(req);
    }
}

void Cmd_SelectGacha(int nIdx) {
    if (CpUI_SelectGacha::m_This) CpUI_SelectGacha::m_This->SelectGachaSlot(nIdx);
}
void Cmd_SelectGachaClose() { CpUI_SelectGacha::Show(false); }
void Cmd_SelectGachaRequest() {
    if (CpUI_SelectGacha::m_This) CpUI_SelectGacha::m_This->SelectRequest();
}
