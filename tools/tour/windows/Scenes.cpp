/*
 * Shows the loading screen as Char and as Tutorial, and ties both to the login window.
 */
#include "scenes/CpUI_Loading.h"
#include "tour/Windows.h"

static const Windows scenes{
    {"scenes-loading", [] { CpUI_Loading::Show(true, CpUI_Loading::eLoadingType::Char, true); }},
    {"scenes-loading-tip", [] { CpUI_Loading::Show(true, CpUI_Loading::eLoadingType::Tutorial, true); }},
};
static const OnScreen betweenScenes{eUI::LogIn, {"scenes"}};
static const BackLeads nowhere{{"scenes"}, {CpUI_Loading::IsShow}};
