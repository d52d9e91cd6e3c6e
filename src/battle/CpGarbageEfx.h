#pragma once

#include "platform/scene/Object.h"

// Effects that are kept until something else happens.

namespace CpGarbageEfx {

enum class eType { Normal, BattleArena };
void Add(const Ref<Object>& garbage, eType type);
void Destroy(eType type);
void AllDestroy();

}
