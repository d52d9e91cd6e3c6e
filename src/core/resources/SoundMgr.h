#pragma once

#include "core/resources/ResourceMgr.h"

// The music and the sounds of the game.

namespace SoundMgr {

// After fDelay seconds. A volume of -1 is the one that the player has chosen. No code and "-1" play nothing.
void PlayUIEffectSound(std::string_view code, float fDelay = 0, float fPitch = 1, float fVolume = -1,
                       eLoadType type = eLoadType::AssetBundle);
void PlayGameEffectSound(std::string_view code, float fDelay = 0, float fPitch = 1, float fVolume = -1,
                         eLoadType type = eLoadType::AssetBundle);

}
