/*
 * Writes the code of each sound to the log in place of playing it. Both kinds give the same line,
 * so the log doesn't tell them apart, and the other arguments are ignored.
 */
#include "core/resources/SoundMgr.h"

#include "core/debug/CpDebug.h"

void SoundMgr::PlayUIEffectSound(std::string_view code, float, float, float, eLoadType) {
    CpDebug::Log(fmt::format("sound {}", code));
}

void SoundMgr::PlayGameEffectSound(std::string_view code, float, float, float, eLoadType) {
    CpDebug::Log(fmt::format("sound {}", code));
}
