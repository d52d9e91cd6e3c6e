#pragma once

#include "platform/scene/Object.h"

// Keeps an object turned towards the player: names over heads, glints, flat trees. No template has it yet.

class CpBillboard : public Component {
public:
    void OnAfterUpdate() override;
};
