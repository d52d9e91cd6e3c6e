/*
 * Collects functions as Forgets objects are constructed and runs them in that order.
 */
#include "player/Forgets.h"

// Made on first use, since a static Forgets in another file may be constructed before this file's
// own statics.
static List<void (*)()>& Features() {
    static List<void (*)()> features;
    return features;
}

Forgets::Forgets(void (*forget)()) { Features().push_back(forget); }

void Forgets::All() {
    for (auto forget : Features()) forget();
}
