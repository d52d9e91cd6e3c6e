/*
 * Registers CpBound; Play calls NotBuiltYet() and hands back an empty reference.
 */
#include "battle/presentation/CpBound.h"
#include "pending/NotBuiltYet.h"

REGISTER(CpBound)

PENDING Ref<CpBound> CpBound::Play(const Ref<Object>&, const Vec3&, float, float, int) {
    NotBuiltYet();
    return {};
}
