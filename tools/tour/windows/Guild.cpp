#include "guild/CpUI_Select_Option.h"
#include "tour/Windows.h"

static const Windows guild{
    {"guild-grades", [] { CpUI_Select_Option::Show([](int) {}); }},
};
