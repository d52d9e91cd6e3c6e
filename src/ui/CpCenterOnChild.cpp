/*
 * After a drag, or when enabled, finds the active child that would come to rest nearest to the
 * middle. A spring then moves the scroll view until that child is there.
 */
#include "ui/CpCenterOnChild.h"

#include "platform/anim/Spring.h"

REGISTER(CpCenterOnChild)

void CpCenterOnChild::OnEnabled() { Recenter(); }

void CpCenterOnChild::Recenter() {
    if (!mDrag) {
        mDrag = Owner().GetAbove<ScrollView>();
        if (!mDrag) {
            Log::Warn(fmt::format("{} requires {} on a parent object in order to work", Type().name,
                                  TypeName<ScrollView>()));
            return SetEnabled(false);
        }
        // The scroll view keeps this callback, so it checks that the component still exists and is
        // enabled.
        mDrag->onDragFinished = [self = Ref(this)] {
            if (self && self->IsEnabled()) self->Recenter();
        };
    }
    const Object& view = mDrag->Owner();
    // What will lie in the middle is still that far away from it: with the middle at 0 and 200 to
    // go, the entry at -200 is meant.
    Vec3 rest = view.ToLocal(Centre()) - Vec3(mDrag->WayToRest(), 0) / view.Scale();
    mDrag->SetMomentum(Vec2(0));

    Ref<Object> nearest;
    float fNearest = std::numeric_limits<float>::max();
    for (Object* entry : Owner().Children()) {
        if (!entry->IsActiveSelf()) continue;
        float fDistance = glm::distance(view.ToLocal(entry->WorldPosition()), rest);
        if (fDistance >= fNearest) continue;
        fNearest = fDistance;
        nearest = entry;
    }
    Recenter(nearest);
}

void CpCenterOnChild::Recenter(const Ref<Object>& entry) {
    mCenteredObject = entry;
    if (!entry || !mDrag) return;
    if (onStart) onStart();

    Object& view = mDrag->Owner();
    // Measured in the view's own space, then scaled to that of its parent, in which Position
    // counts. An entry at 150 with the middle at 0 moves an unscaled view by -150.
    Vec3 way = (view.ToLocal(Centre()) - view.ToLocal(entry->WorldPosition())) * view.Scale();
    if (mDrag->Direction() == ScrollDirection::Horizontal) way.y = 0;
    if (mDrag->Direction() == ScrollDirection::Vertical) way.x = 0;
    way.z = 0;
    SpringPanel::Begin(&view, view.Position() + way, springStrength)->onFinished = onFinished;
}

// The middle of what is in view, in the world.
Vec3 CpCenterOnChild::Centre() const {
    auto corners = mDrag->Owner().Get<Panel>()->WorldCorners();
    return (corners[0] + corners[2]) / 2.0f;
}
