/*
 * Keeps the drawn x of windows that stand off the middle, so that each new rate is applied to the
 * drawn value and not to one already scaled.
 */
#include "ui/PutAside.h"

#include "ui/UIMgr.h"

namespace {

struct Placed {
    Ref<Object> window;
    float fDrawn; // from the middle to the right
};
List<Placed> placed;

}

void PutAside::At(const Ref<Object>& window, const Vec3& drawn) {
    std::erase_if(placed, [&](const Placed& other) { return !other.window || other.window == window; });
    window->SetPosition({drawn.x * UIMgr::fResRate(), drawn.y, drawn.z});
    // At x 0 the rate changes nothing, so there is nothing to remember.
    if (drawn.x != 0) placed.push_back({window, drawn.x});
}

void PutAside::PlaceAnew() {
    for (const Placed& each : placed)
        if (each.window) each.window->SetX(each.fDrawn * UIMgr::fResRate());
}
