#pragma once

#include "platform/scene/Object.h"

// What an alpha tween can fade: widgets, panels, pictures and materials in the world.

class Fadeable : public Component {
public:
    virtual float Alpha() const = 0;
    virtual void SetAlpha(float alpha) = 0;

    // Where an object has several, the first of these fades. Panels count as widgets.
    enum class Kind { Widget, Picture, Material };
    virtual Kind FadeKind() const { return Kind::Widget; }
};

// What fades when the object does: something of its own, else the first widget below; none when it has
// nothing.
Ref<Fadeable> FadeableOf(const Object& object);
