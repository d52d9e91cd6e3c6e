/*
 * Keeps a list of objects with a type each, and destroys them later by type or all at once.
 */
#include "battle/CpGarbageEfx.h"

namespace {

struct SGarbage {
    Ref<Object> obj;
    CpGarbageEfx::eType type;
};
List<SGarbage> m_goGarbage;

// What is destroyed can bring new ones.
template <class Fits> void DestroyIf(const Fits& fits) {
    // The list is emptied before the loop, so an object added during Destroy lands in the new list
    // and can't disturb the walk.
    for (const SGarbage& garbage : std::exchange(m_goGarbage, {}))
        if (fits(garbage))
            Destroy(garbage.obj);
        else if (garbage.obj)
            m_goGarbage.push_back(garbage);
}

}

namespace CpGarbageEfx {

void Add(const Ref<Object>& garbage, eType type) {
    if (garbage) m_goGarbage.push_back({garbage, type});
}
void Destroy(eType type) {
    DestroyIf([&](const SGarbage& garbage) { return garbage.type == type; });
}
void AllDestroy() {
    DestroyIf([](const SGarbage&) { return true; });
}

}
