#pragma once

#include "platform/ui/FrontOrder.h"

// Beside a collider, for figures that stand in front of each other, as the buildings of a street do: a finger
// touches the one that the player sees there, and goes past what a picture leaves free.

class TouchedBySight : public Component {
public:
    // How near it is what a finger touches at a place in the world; none where it goes past.
    std::optional<FrontPlace> At(const Vec3& world) const;
};
