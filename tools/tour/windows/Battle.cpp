#include "battle/CpUI_StageClear.h"
#include "tour/Windows.h"

static const Windows battle{
    {"stage-clear", [] { CpUI_StageClear::Show(true, false); }},
};
