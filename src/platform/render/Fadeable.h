#pragma once

#include "platform/scene/Object.h"

// What an alpha tween can fade: widgets, panels, pictures and materials in the world.

class Fadeable : public Component {
public:
    virtual float Alpha() const = 0;
    virtual void SetAlpha(float alpha) = 0;
};
