#pragma once

#include "platform/render/Canvas.h"

// What cameras show: a batch of widgets, a picture in the world, an effect. It is on the screen from
// Screen::Add to Screen::Remove; for a component usually from OnEnabled to OnDisabled.

class Camera;
class PictureGroup;

// Who covers whom within one camera: the later in this order is the nearer.
struct DrawOrder {
    int sorting = 0;
    // The batches of panels count from FirstQueue in steps of 2, so that an effect fits just before or behind
    // each. Without a queue, an effect in a window covers what is as far from the camera as itself, or
    // farther.
    int queue = FirstQueue;
    float distance = 0; // from the camera; the farther one is drawn first
    // What is drawn together, one after the other, though another one may stand between its parts.
    const PictureGroup* group = nullptr;
    float distanceInGroup = 0;
    float groupOpacity = 1; // of the whole, as this part knows it

    static constexpr int FirstQueue = 3000;
    static constexpr int NoQueue = -1;
};

class Drawable {
public:
    virtual ~Drawable() = default;

    // Only cameras that show this layer draw it.
    virtual int DrawnLayer() const = 0;
    virtual DrawOrder OrderIn(const Camera& camera) const = 0;
    // Camera::ToCanvas turns places in the world into pixels of the canvas.
    virtual void Draw(Canvas& canvas, const Camera& camera) = 0;
};

namespace Screen {

void Add(Drawable& drawable);
void Remove(Drawable& drawable);

}
