#pragma once

#include "platform/scene/Object.h"

// What the player gives away turns into sparks, which fly into what he strengthens. Feeding, medals and the
// enhancing of items use them.

namespace Sparks {

// Whoever is fed: everything that he gets flies at once, and goes by itself.
void FlyTogether(const List<Ref<Object>>& aSlot, const Ref<Object>& target);

// One after the other, and each fills the gauge by what it is worth:
//
//     Task CpUI_MedalUpgrade::Celebrate(…) {
//         co_await Sparks::FillGauge({.aSlot = …, .target = m_goTarget, …});
//         UpdateUI();
//     }
//
// It always ends, also when something is missing, and before that with the window whose task it is.
struct Gauge {
    List<Ref<Object>> aSlot; // they are hidden as their sparks rise
    Ref<Object> target;
    float fPause = 0.15f; // seconds before the first one flies
    List<int> aGain;      // what each is worth, by slot

    // Where the gauge begins, and the level that the server has given, which it never passes
    int nLevel = 0;
    int nExp = 0; // within the level
    int nLastLevel = 0;
    // How much fills a level. The gauge is full where nothing does.
    std::function<int(int nLevel)> Need;

    std::function<void(int nLevel, int nExp, float fFill)> Show; // each frame while it fills
    std::function<void(int nLevel)> LevelUp = {};                // the new one, before it is shown
    std::function<void(int nSlot)> Filled = {};                  // after what came from the slot
};
Task FillGauge(Gauge gauge);

}
