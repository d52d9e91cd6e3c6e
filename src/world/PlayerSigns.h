#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"

// What the windows about a stage and about an area both say of the player.

namespace PlayerSigns {

void ShowMenu(const Ref<Label>& unit, const Ref<Label>& party, const Ref<Label>& shop,
              const Ref<Label>& friends);
// With gauges. The energy for stages, and that for arenas.
void ShowSp(const Ref<Label>& text, const Ref<Sprite>& gauge);
void ShowAp(const Ref<Label>& text, const Ref<Sprite>& gauge);
void ShowKingdom(const Ref<Sprite>& mark, bool bOstmar);

}
