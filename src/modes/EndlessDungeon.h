#pragma once

#include "core/components/CpSceneObject.h"

// The endless dungeon.

namespace EndlessDungeon {

void Show(bool bShow, int nState, bool bDestroyImmediately);

// What stands at the end of the level and takes part in its performance.
void CreateEndlessDungeonObject(const Ref<CpSceneObject>& object);

}
