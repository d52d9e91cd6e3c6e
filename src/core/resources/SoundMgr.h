#pragma once

#include "core/resources/ResourceMgr.h"
#include "platform/audio/SoundSource.h"

// The music and the sounds of the game. Everybody plays them by their code; the player's options say how
// loud.
//
//     SoundMgr::PlayUIEffectSound("LevelUp");
//     SoundMgr::PlayBGM(SoundMgr::BGM_BATTLE);

namespace SoundMgr {

inline constexpr std::string_view BGM_LOBBY = "00_Main";
inline constexpr std::string_view BGM_BATTLE = "Hero_Battle_sample";

// The music that is playing fades out meanwhile. Nothing happens for the music that was asked for last, even
// if it was stopped.
void PlayBGM(std::string_view code, float fVolumeScale = 1, eLoadType type = eLoadType::AssetBundle);
void StopBGMSound();

// After fDelay seconds. A volume of -1 is the one that the player has chosen. No code and "-1" play nothing.
void PlayUIEffectSound(std::string_view code, float fDelay = 0, float fPitch = 1, float fVolume = -1,
                       eLoadType type = eLoadType::AssetBundle);
void PlayGameEffectSound(std::string_view code, float fDelay = 0, float fPitch = 1, float fVolume = -1,
                         eLoadType type = eLoadType::AssetBundle);
void PlayEffectSound(std::string_view BundleName, std::string_view code, float fDelay = 0, float fPitch = 1,
                     float fVolume = -1, eLoadType type = eLoadType::AssetBundle);
void StopEffectSound();

// What the player has chosen: 0 is off.
void VolumeBGM(float fVolume);
void VolumeEffect(float fVolume);

// Sounds are kept until the scene changes, by their code alone: whichever folder one first came from is right
// for all. What is playing goes on.
Ref<Sound> LoadAudioClip(std::string_view BundleName, std::string_view code, eLoadType type);
void ClearAll();

Task FadeOut(Ref<SoundSource> audioSource, float FadeTime);

}
