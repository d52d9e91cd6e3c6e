/*
 * Picks what fades with an object: its own Fadeable of the lowest Kind, the earlier on a tie, else
 * the first Widget found below it.
 */
#include "platform/render/Fadeable.h"

Ref<Fadeable> FadeableOf(const Object& object) {
    Fadeable* own = nullptr;
    for (Component* component : object.Components()) {
        auto* fadeable = dynamic_cast<Fadeable*>(component);
        if (fadeable && (!own || fadeable->FadeKind() < own->FadeKind())) own = fadeable;
    }
    if (own) return own;
    for (const Ref<Fadeable>& below : object.GetAllBelow<Fadeable>()) {
        if (below->FadeKind() == Fadeable::Kind::Widget) return below;
    }
    return {};
}
