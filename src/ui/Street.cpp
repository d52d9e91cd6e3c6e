/*
 * Hands touches and the wheel on to the ScrollView that sits on the same object as the dragged
 * panel. Way looks it up for each event, and without one the event is dropped.
 */
#include "ui/Street.h"

Ref<ScrollView> Street::Way() const {
    Ref<Panel> dragged = Dragged();
    return dragged ? dragged->Owner().Get<ScrollView>() : nullptr;
}

void Street::SetReach(float fReach) const {
    // Nothing lies on the panel itself.
    Rect view = Dragged()->ClipArea();
    // Half the view plus the reach: a view 1280 wide with fReach 300 gets 940 to either side.
    Vec2 room = Vec2(view.width, view.height) / 2.0f + Vec2(fReach, 0);
    Way()->SetRoomAround(room, room);
}

void Street::OnPress(const TouchInfo& touch) {
    if (Ref<ScrollView> way = Way()) way->OnPress(touch);
}
void Street::OnDrag(const TouchInfo& touch) {
    if (Ref<ScrollView> way = Way()) way->OnDrag(touch);
}
void Street::OnRelease(const TouchInfo& touch) {
    if (Ref<ScrollView> way = Way()) way->OnRelease(touch);
}
void Street::OnWheel(float steps) {
    if (Ref<ScrollView> way = Way()) way->OnWheel(steps);
}
