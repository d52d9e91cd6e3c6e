/*
 * Placeholder screen that returns a default-constructed Ref even when asked to show.
 */
#include "modes/CpUI_HallOfHeroes.h"

#include "pending/NotBuiltYet.h"

PENDING Ref<CpUI_HallOfHeroes> CpUI_HallOfHeroes::Show(bool, eUIState) {
    NotBuiltYet();
    return {};
}
