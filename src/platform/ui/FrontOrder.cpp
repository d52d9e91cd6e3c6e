/*
 * Boils an object's place down to a key of numbers and compares two keys; only when they are equal
 * does the order in the tree decide. For that the paths from the root are compared up to where
 * they part.
 */
#include "platform/ui/FrontOrder.h"

#include "platform/scene/Scene.h"
#include "platform/ui/Panel.h"

namespace {

int DepthOf(const Object& object) {
    if (Ref<Widget> widget = object.Get<Widget>()) return widget->Depth();
    List<Ref<Widget>> below = object.GetAllBelow<Widget>();
    if (below.empty()) return 0;
    int deepest = below.front()->Depth();
    for (const Ref<Widget>& widget : below) deepest = std::min(deepest, widget->Depth());
    return deepest;
}

List<const Object*> PathTo(const Object& object) {
    List<const Object*> path;
    for (const Object* at = &object; at; at = at->Parent().Get()) path.push_back(at);
    std::reverse(path.begin(), path.end());
    return path;
}

}

FrontPlace::FrontPlace(const Object& object, float cameraDepth)
    : camera(cameraDepth), z(Z(object)), depth(DepthOf(object)), object(&object) {
    if (Ref<Panel> above = object.GetAbove<Panel>()) panel = above->Number();
}

int FrontPlace::Z(const Object& object) {
    float z = 0;
    // From the object up to the root, each parent scales and shifts what lies below: a child at -2
    // in a parent at 5 with scale 0.5 lies at 4, which gives 400.
    for (const Object* at = &object; at; at = at->Parent().Get()) z = at->Position().z + at->Scale().z * z;
    return ToWhole<int>(std::round(z * 100));
}

bool IsInFront(const FrontPlace& a, const FrontPlace& b) {
    if (a.Key() != b.Key()) return a.Key() > b.Key();
    // A place without an object is never in front of an equal one.
    return a.object && b.object && IsLaterInTree(*a.object, *b.object);
}

bool IsInFront(const Object& a, const Object& b) { return IsInFront(FrontPlace(a), FrontPlace(b)); }

bool IsLaterInTree(const Object& a, const Object& b) {
    List<const Object*> pathA = PathTo(a), pathB = PathTo(b);
    auto [atA, atB] = std::mismatch(pathA.begin(), pathA.end(), pathB.begin(), pathB.end());
    // One path is the beginning of the other. Only if it is b's, and a goes on further, is a the
    // later one; an object is not later than itself.
    if (atA == pathA.end() || atB == pathB.end()) return atA != pathA.end();
    const List<Object*>& siblings = atA == pathA.begin() ? Scene::Roots() : (*atA)->Parent()->Children();
    for (const Object* sibling : siblings) {
        // The two branches are siblings here, and whichever is met first is the earlier one.
        if (sibling == *atA) return false;
        if (sibling == *atB) return true;
    }
    return false;
}
