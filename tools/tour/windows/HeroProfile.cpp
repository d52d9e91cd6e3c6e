#include "heroes/CpUI_UnitProfile.h"
#include "heroes/UnitProfile.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "tour/Windows.h"

using enum CpUI_UnitProfile::eUIState;

template <CpUI_UnitProfile::eUIState Tab> static void Open() {
    UnitProfile::m_UnitInfo = User::GetUnitAt(0);
    CpUI_UnitProfile::m_eUIState = Tab;
    UIMgr::Show(eUI::UnitProfile);
}

static const Windows heroProfile{
    {"hero-skills", Open<Skill>},
    {"hero-abilities", Open<Ability>},
    {"hero-abilities-details",
     [] {
         DB::Save_StatInfo(true);
         Open<Ability>();
     }},
    {"hero-story", Open<Story>},
    {"hero-bonds", Open<Chain>},
};
