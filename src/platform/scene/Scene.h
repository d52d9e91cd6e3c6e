#pragma once

#include "platform/scene/Object.h"

// Runs the callbacks of all objects in their order. For the frame function and the scene module; everybody
// else meets objects through Object.h and levels through Level.h.

struct Scene {
    static const List<Object*>& Roots();

    static void RunFirstFrames();
    static void RunUpdates();
    static void RunAfterUpdates();

    // Delayed destructions that are due, then the release of fingers, "disabled" and "destroyed" of all that
    // is going.
    static bool HasDestroyed();
    static void RemoveDestroyed();

    // Destroys all but what survives level loads.
    static void Clear();
    // Destroys everything, at the end of the program.
    static void End();

    // Calls an application callback on every running component.
    static void ForEachRunning(const char* callback, const std::function<void(Component&)>& call);

    // A new object that is part of an asset: no callbacks, never drawn, copied by Copy.
    static std::unique_ptr<Object> MakeTemplate(std::string name);
    static Object& AddToTemplate(Object& parent, std::string name);
    static Object& AddToTemplate(Object& parent, std::unique_ptr<Object> child);
    // A copy that becomes part of another asset.
    static std::unique_ptr<Object> CopyForTemplate(Object& original);

    static std::unique_ptr<Object> CopyParts(Object& original, bool forTemplate, List<Component*>& created);
    static Ref<Object> CopyTree(Object& original, const Vec3& position, const Quat& rotation);

    static void AddRoot(Object& object);
    static void RemoveRoot(Object& object);
    static void Created(Component& component);
    // After a change of a component's or an object's flags or of a parent.
    static void RefreshRunning(Component& component);
    static void RefreshActive(Object& object);
    static void Remove(Object& object);
    static void Remove(Component& component);
};
