#pragma once

#include "platform/scene/Object.h"

// What lies in front of what, the same for drawing and for touches: first the camera's depth, then the place
// along z in the world (smaller is nearer), the panel's number, the widget's depth, and last the later child.

struct FrontPlace {
    float camera = 0;
    int z = 0;
    int panel = 0;
    int depth = 0;
    const Object* object = nullptr;

    FrontPlace() = default;
    // An object without a widget, such as a bare collider, stands as deep as the deepest widget below it.
    explicit FrontPlace(const Object& object, float cameraDepth = 0);

    // In hundredths, so that rounding pulls nothing apart; and as if nothing were turned, for a card that is
    // turned over would lose what lies on its far half.
    static int Z(const Object& object);
    // Greater is nearer.
    auto Key() const { return std::tuple(camera, -static_cast<std::int64_t>(z), panel, depth); }
};

bool IsInFront(const FrontPlace& a, const FrontPlace& b);
// Of two objects that the same camera shows.
bool IsInFront(const Object& a, const Object& b);

// Below the other, or below a later child of an object above both.
bool IsLaterInTree(const Object& a, const Object& b);
