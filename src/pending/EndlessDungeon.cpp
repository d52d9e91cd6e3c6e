/*
 * Logs a request to create the dungeon's scene object; ActiveObject does nothing and leaves no log
 * line.
 */
#include "modes/EndlessDungeon.h"

#include "pending/NotBuiltYet.h"

PENDING void EndlessDungeon::CreateEndlessDungeonObject(const Ref<CpSceneObject>&) { NotBuiltYet(); }
PENDING void EndlessDungeon::ActiveObject(eObjectAniType) {}
