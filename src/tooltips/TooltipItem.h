#pragma once

#include "platform/scene/Object.h"

// The panels that show an item, a card or a soul stone, one on each side of the screen.

enum class eTTSide { Left, Right };

class TooltipItem : public Component {
public:
    static void Close(eTTSide side);
    static bool IsShow(eTTSide side);
};
