#include "modes/CpUI_HallOfHeroes_Gift.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "modes/BattleRecord.h"
#include "player/User.h"

REGISTER(CpUI_HallOfHeroes_Gift)

void CpUI_HallOfHeroes_Gift::UpdateUI() {
    using BattleRecord::SummonsForHero;
    int nSummons = User::m_HeroStone.wHeroStoneExp;
    bool bEnough = nSummons >= SummonsForHero;
    Utility::SetTextWithFont(m_ulRemainingValue, bEnough ? std::string(KW::Get("STR_HOH_TOUCH"))
                                                         : fmt::format("{}/{}", nSummons, SummonsForHero));
    m_usGauge->SetFillAmount(ShareOf(nSummons, SummonsForHero));
    m_usRewardBtn->SetPicture(bEnough ? "Img_Box00" : "Img_Box00_Gray");
}
