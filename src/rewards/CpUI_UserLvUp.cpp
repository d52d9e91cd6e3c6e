/*
 * Compares the level tables before and after a battle and shows what has grown, in a row without
 * gaps.
 */
#include "rewards/CpUI_UserLvUp.h"

#include "battle/RewardSys.h"
#include "data/tables/ExpTbl.h"
#include "player/User.h"
#include "ui/Figures.h"
#include "ui/PlaceInRow.h"

REGISTER(CpUI_UserLvUp)

void CpUI_UserLvUp::UpdateUI() {
    // Taking the flag resets it, so the next call hides the badge.
    bool bLvUp = std::exchange(RewardSys::m_bLvUp, false);
    SetActive(bLvUp);
    Row<CUserExpData> level = UserExpTbl::GetData(User::data.byLevel),
                      before = UserExpTbl::GetData(RewardSys::m_nLvBefore);
    if (!bLvUp || !level || !before) return;
    m_ulUserLvUp->SetText(AtLevel(User::data.byLevel));
    int aGain[] = {level->nSp - before->nSp, level->nAp - before->nAp, level->nFriend - before->nFriend};
    int nGains = static_cast<int>(std::ranges::count_if(aGain, [](int nGain) { return nGain > 0; }));
    for (int i = 0, nth = 0; i < std::ssize(aGain); ++i) {
        m_cpUserLvUpReward[i].m_goGain->SetActive(aGain[i] > 0);
        m_cpUserLvUpReward[i].m_ulDesc->SetText(fmt::format("+{}", aGain[i]));
        // Only gains that are shown take a place: with 2, 0 and 1, the third stands second of two.
        if (aGain[i] > 0) m_cpUserLvUpReward[i].m_goGain->SetX(PlaceInRow(nth++, nGains, 74));
    }
}
