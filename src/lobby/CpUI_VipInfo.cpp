/*
 * Shows the player's own VIP grade above and one chosen grade with its gifts below. Show opens the
 * window and picks the grade, then UpdateUI reads its row from VipTbl and lets ShowOwn and
 * ShowReward fill the two halves from User::data and that row. Stored grades are one above the
 * number the player reads: 1 means no VIP, and the texts subtract 1. UpdateUI must run again after
 * m_nCurGrade or the player's data change.
 */
#include "lobby/CpUI_VipInfo.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "lobby/UserProfile.h"
#include "player/User.h"
#include "rewards/ShownReward.h"
#include "ui/Figures.h"
#include "ui/PlaceInRow.h"

REGISTER(CpUI_VipReward)
REGISTER(CpUI_VipInfo)

namespace {

constexpr int NoVip = 1;

std::string ToNeed(float fNeed) { return std::floor(fNeed) == fNeed ? ToText(fNeed) : ToText(fNeed, "n1"); }

}

void CpUI_VipInfo::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (!Open()) return;
    // A player without VIP begins at stored grade 2, which the title shows as 1.
    m_This->m_nCurGrade = std::max<int>(User::data.nVipGrade, NoVip + 1);
    m_This->UpdateUI();
}

void CpUI_VipInfo::UpdateUI() {
    Row<CVipData> grade = VipTbl::GetData(static_cast<std::uint16_t>(m_nCurGrade));
    if (!grade) return;
    ShowOwn();
    m_ulTitle->SetText(Format(KW::Get("STR_NVIP06"), m_nCurGrade - 1));
    m_ulDesc->SetText(KW::Get(grade->DescCode));
    ShowReward(*grade);
}

void CpUI_VipInfo::ShowOwn() {
    m_LeaderUnit->UpdateUI(UserProfile::OwnFace(), true, true, true);
    int nGrade = User::data.nVipGrade;
    m_ulGrade->SetText(Format(KW::Get("STR_NVIP02"), nGrade - 1));

    Row<CVipData> next = VipTbl::GetData(static_cast<std::uint16_t>(nGrade + 1));
    m_goNext->SetActive(static_cast<bool>(next));
    if (!next) return;
    auto fNeeded = static_cast<float>(next->nVipExp);
    m_ulGauge->SetFillAmount(ShareOf(User::data.fVipExp, fNeeded));
    // The next stored grade is nGrade + 1 and so reads as nGrade. With 100 needed and 40.5 earned,
    // 59.5 is still missing.
    m_ulNext2->SetText(
        Format(KW::Get("STR_NVIP04"), ToNeed(std::max(fNeeded - User::data.fVipExp, 0.0f)), nGrade));
}

void CpUI_VipInfo::ShowReward(const CVipData& grade) {
    constexpr float Pitch = 159;
    m_ulRewardTitle->SetText(Format(KW::Get("STR_NVIP07"), m_nCurGrade - 1));
    auto isGift = [](const CVipGift& gift) {
        return static_cast<bool>(ShownReward::Of(gift.nKind, gift.Code, gift.nCount));
    };
    // Counted before the loop because PlaceInRow needs the final number. Gifts in entries 0 and 2
    // take places 0 and 1 of 2, without a gap.
    auto nCount = static_cast<int>(std::ranges::count_if(grade.aGift, isGift));
    for (int i = 0, nPlace = 0; i < std::ssize(m_aReward); ++i) {
        const CVipGift& gift = grade.aGift[i];
        const CpUI_VipReward& reward = *m_aReward[i];
        ShownReward shown = ShownReward::Of(gift.nKind, gift.Code, gift.nCount);
        reward.Owner().SetActive(static_cast<bool>(shown));
        if (!shown) continue;
        shown.ShowOn(reward.m_Item, reward.m_Unit);
        reward.m_ulCnt->SetText("X" + ShortCount(gift.nCount, 999));
        reward.Owner().SetX(PlaceInRow(nPlace++, nCount, Pitch));
    }

    bool bReached = User::data.nVipGrade >= m_nCurGrade;
    // The bit with the number of the stored grade tells that its gift was taken: for grade 3, bit
    // 3.
    bool bTaken = bReached && (User::data.dVipGift >> (m_nCurGrade % 64) & 1);
    m_goReward->SetActive(bTaken);
    m_usBtn->SetActive(!bTaken);
    m_usBtn->SetPicture(bReached ? "Button" : "ButtonGray");
}
