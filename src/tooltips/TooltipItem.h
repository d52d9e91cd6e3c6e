#pragma once

#include "platform/scene/Object.h"

// The panels that show an item, a card or a soul stone, one on each side of the screen.

enum class eTTSide { Left, Right };

class TooltipItem : public Component {
public:
    static void Init();

    static void Close(eTTSide side);
    static bool IsShow(eTTSide side);
    // Takes the shown piece of equipment off its hero, or all of them.
    static void SendUnequipItem(const Ref<Component>& component, bool bUnequipAll);
};
