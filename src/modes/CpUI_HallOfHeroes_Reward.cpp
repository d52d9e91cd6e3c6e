/*
 * Makes the three offered heroes from BattleRecord::m_aHeroRewardIndex, which has to be filled
 * before Show, and shows them together with the refreshes that are left.
 */
#include "modes/CpUI_HallOfHeroes_Reward.h"

#include "battle/stage/Team.h"
#include "core/debug/CpDebug.h"
#include "modes/BattleRecord.h"

REGISTER(CpUI_HallOfHeroes_Reward)

void CpUI_HallOfHeroes_Reward::Show(bool bShow, int nRefreshes) {
    if (!bShow) return Close();
    Array<Shared<CUnitInfo>, 3> heroes;
    for (int i = 0; i < std::ssize(heroes); ++i) {
        // All three are made, at level 1, before the window opens, so it doesn't open at all if
        // one of them can't be made.
        heroes[i] = Stage::MakeInfo(
            UnitTbl::GetData(static_cast<std::uint16_t>(BattleRecord::m_aHeroRewardIndex[i])), 1);
        if (!heroes[i]) return CpDebug::Log(" (ShowHeroReward)");
    }
    if (!Open()) return;
    for (int i = 0; i < std::ssize(heroes); ++i) m_This->m_aRewardUnit[i]->UpdateUI(heroes[i]);
    m_This->m_goAdditionalHeroRefreshBtn->SetActive(nRefreshes > 0);
    m_This->m_ulRefreshCountEmpty->SetActive(nRefreshes <= 0);
    m_This->m_ulAdditionalHeroRefreshCount->SetText(
        fmt::format("{}/{}", nRefreshes, BattleRecord::MostRefreshes));
}
