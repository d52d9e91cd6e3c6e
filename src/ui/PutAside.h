#pragma once

#include "platform/scene/Object.h"

// Windows that stand beside others, such as an item's panel at the left edge, find their place anew when the
// screen takes another shape:
//
//     PutAside::At(panel, {-630, 0, -55});

namespace PutAside {

// A window below UIMgr::UIClipping, in its place on the 16:9 that all windows are drawn for.
void At(const Ref<Object>& window, const Vec3& drawn);

// For UIMgr.
void PlaceAnew();

}
