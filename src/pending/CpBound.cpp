/*
 * Placeholder bound effect that logs a message and starts nothing.
 */
#include "battle/presentation/CpBound.h"

#include "core/debug/CpDebug.h"

Ref<CpBound> CpBound::Play(const Ref<Object>&, const Vec3&, float, float, int) {
    CpDebug::Log("CpBound::Play isn't built yet");
    // Callers get a default-constructed Ref and must check it before use.
    return {};
}
