/*
 * Gathers rewards in ten fixed places, adds up repeated items, and shows them in a box that is
 * sized by their number. Fill comes before Show, which draws what the static places and their
 * count hold. Each Fill starts from nothing, so two calls don't add up.
 */
#include "rewards/CpUI_Reward_ExtractUnit.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "rewards/CpUI_Store_Reward.h"
#include "ui/PlaceInRow.h"

REGISTER(CpUI_Reward_ExtractUnit)

using Box = CpUI_Reward_ExtractUnit;

namespace {

// The item's own place, or the next free one; none when all are taken.
Shared<CItem> PlaceFor(int nIdx) {
    // Fill clears all places and then takes them in order, so the first free one means that the
    // item isn't further on. With 7 and 9 stored, 9 finds the second place and 4 gets the third.
    for (const Shared<CItem>& item : Box::m_aRewardItem)
        if (!item->IsValid() || item->m_Data.wIdx == nIdx) return item;
    return nullptr;
}

}

void Box::Init() { Fill({}); }

void Box::Fill(std::span<const REWARD> rewards) {
    for (const Shared<CItem>& item : m_aRewardItem) item->Init();
    for (const REWARD& reward : rewards) {
        Row<CItemData> row = reward.wIdx == 0 ? nullptr : ItemTbl::GetData(reward.wIdx);
        Shared<CItem> item = row ? PlaceFor(reward.wIdx) : nullptr;
        // Skips index 0, items without a row in the table, and new items once all ten places are
        // taken.
        if (!item) continue;
        item->m_Tbl = row;
        item->m_Data.wIdx = reward.wIdx;
        // A nOverlapedCnt other than zero counts in place of nCnt.
        item->m_Data.nCount =
            SumOf<int>(item->m_Data.nCount, reward.nOverlapedCnt != 0 ? reward.nOverlapedCnt : reward.nCnt);
    }
    // The filled places lie at the front, so this count also serves as the limit when they are
    // drawn.
    m_nRewardCnt = static_cast<int>(std::ranges::count_if(m_aRewardItem, &CItem::IsValid, &Own<CItem>::Get));
}

void Box::Show(bool bShow) {
    if (!bShow) {
        if (m_This) WindowSteps::ShrinkBox(m_This->m_goBox);
        return Close();
    }
    if (!Open()) return;
    WindowSteps::GrowBox(m_This->m_goBox);
    UpdateUI();
}

void Box::UpdateUI() {
    if (!m_This) return;
    // It lies above what is being revealed, and above the hero there.
    if (CpUI_Store_Reward::m_This) Utility::SetLayer(&m_This->Owner(), eLayer::GUI_TOP, true);
    Utility::SetTextWithFont(m_This->m_ulTitle, KW::Get("STR_EXTRACTION_09"));
    Utility::SetTextWithFont(m_This->m_ulBtn, KW::Get("STR_OK"));
    m_This->UpdateUI_RewardItem();
}

// Up to five lie in a row, more of them in two with the longer one above.
void Box::UpdateUI_RewardItem() {
    for (int i = 0; i < std::ssize(m_aItem); ++i) {
        m_aItem[i]->SetActive(i < m_nRewardCnt);
        if (i < m_nRewardCnt) m_aItem[i]->UpdateData(m_aRewardItem[i]);
    }
    bool bTwoRows = m_nRewardCnt > 5;
    // Rounded up, so seven make four above and three below. In a single row all of them count as
    // upper.
    int nUpper = bTwoRows ? (m_nRewardCnt + 1) / 2 : m_nRewardCnt;
    for (int i = 0; i < m_nRewardCnt; ++i) {
        bool bUpper = i < nUpper;
        // The lower row counts from zero again: of seven, index 5 is place 1 of 3.
        int nInRow = bUpper ? nUpper : m_nRewardCnt - nUpper, nPlace = bUpper ? i : i - nUpper;
        m_aItem[i]->Owner().SetPosition({PlaceInRow(nPlace, nInRow, 150),
                                         !bTwoRows ? 0
                                         : bUpper  ? 90
                                                   : -90,
                                         0});
    }
    // The upper row is never the shorter one, so it decides the width: four items make a wide, low
    // box, six a narrow, high one.
    bool bWide = nUpper > 3;
    m_usBg_0->SetWidth(bWide ? 770 : 500);
    m_usBg_0->SetHeight(bTwoRows ? 520 : 400);
    m_usBg_1->SetWidth(bWide ? 744 : 460);
    m_usBg_1->SetHeight(bTwoRows ? 344 : 190);
    m_ulTitle->Owner().SetPosition({0, bTwoRows ? 217 : 140, -4});
    m_goBtn->SetPosition({0, bTwoRows ? -218 : -150, -4});
}
