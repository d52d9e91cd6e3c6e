#pragma once

#include "platform/scene/Object.h"

// Lays what flies along its way, with its flat side towards whoever looks at it: arrows, bolts and the tails
// of bullets. It stands below the bullet in the effect's template; what is below it is drawn flying to the
// right.

class CpPaperDart : public Component {
public:
    // After the bullet and the camera have moved.
    static constexpr int Order = 1;
    void OnEnabled() override { ShowFlatSide(); }
    void OnAfterUpdate() override { ShowFlatSide(); }

private:
    void ShowFlatSide();
};
