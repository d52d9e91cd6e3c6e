#pragma once

// Effects that are kept until something else happens.

namespace CpGarbageEfx {

enum class eType { Normal, BattleArena };
void Destroy(eType type);

}
