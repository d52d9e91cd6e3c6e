/*
 * Shows how far the player's summons have come towards SummonsForHero, as a count, a gauge and a
 * box whose picture changes once they are enough.
 */
#include "modes/CpUI_HallOfHeroes_Gift.h"

#include "modes/BattleRecord.h"
#include "player/User.h"

REGISTER(CpUI_HallOfHeroes_Gift)

void CpUI_HallOfHeroes_Gift::UpdateUI() {
    using BattleRecord::SummonsForHero;
    int nSummons = User::m_HeroStone.wHeroStoneExp;
    m_ulRemainingValue->SetText(fmt::format("{}/{}", nSummons, SummonsForHero));
    m_usGauge->SetFillAmount(ShareOf(nSummons, SummonsForHero));
    m_usRewardBtn->SetPicture(nSummons >= SummonsForHero ? "Img_Box00" : "Img_Box00_Gray");
}
