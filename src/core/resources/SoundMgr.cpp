/*
 * Plays music and effects on two lists of sound channels, which belong to one lasting object and
 * grow as needed, and keeps loaded sounds in a map by code. A request finds its sound, takes a
 * channel that is not playing, sets it up and starts it. When new music begins, the channels still
 * playing fade out beside it, each in a task that the list of fades holds. The two volumes are
 * remembered here for whatever starts later.
 */
#include "core/resources/SoundMgr.h"

#include "core/Code.h"
#include "core/Game.h"
#include "core/debug/CpDebug.h"

namespace {

constexpr float BGMFadeTime = 2;
constexpr float ChosenVolume = -1;

using Channels = List<Ref<SoundSource>>;

Map<std::string, Ref<Sound>> m_mapData;
Channels m_aBGM;
Channels m_aEffect;
float m_fVolumeBGM = 0.5f;
float m_fVolumeEffect = 0.5f;
std::string m_strCurrBGM;

struct Fade {
    Ref<SoundSource> channel;
    Task task;
};
List<Fade> fades;

// Takes the first idle channel and adds one only when all are busy, so a list grows to the most
// that had to play at once and never shrinks.
Ref<SoundSource> FreeChannel(Channels& channels) {
    for (const Ref<SoundSource>& channel : channels) {
        if (!channel->IsPlaying()) return channel;
    }
    channels.push_back(Game::m_Lasting->Owner().Add<SoundSource>());
    return channels.back();
}

void StopAll(const Channels& channels) {
    for (const Ref<SoundSource>& channel : channels) channel->Stop();
}

void SetVolume(const Channels& channels, float fVolume) {
    // Reaches the channels that exist, idle ones too. Above 0 the mute is lifted again.
    for (const Ref<SoundSource>& channel : channels) {
        channel->SetVolume(fVolume);
        channel->SetMuted(fVolume <= 0);
    }
}

// A channel may have been stopped while it faded; what begins on it now must not fade with it.
void EndFades(const Ref<SoundSource>& channel) {
    // A channel that is still fading when yet another music starts gets a second fade, so the
    // whole list is searched. Finished fades of other channels go in the same pass.
    std::erase_if(fades, [&](Fade& fade) {
        if (fade.channel == channel) fade.task.Stop();
        return fade.task.Done();
    });
}

}

namespace SoundMgr {

void PlayBGM(std::string_view code, float fVolumeScale, eLoadType type) {
    if (code == m_strCurrBGM) return;
    m_strCurrBGM = code;
    Ref<SoundSource> channel = FreeChannel(m_aBGM);
    EndFades(channel);
    channel->SetSound(LoadAudioClip("Sound_BGM", code, type));
    channel->SetLoops(true);
    channel->SetVolume(m_fVolumeBGM * fVolumeScale);
    channel->Play();
    for (const Ref<SoundSource>& other : m_aBGM) {
        if (other != channel && other->IsPlaying())
            fades.push_back({other, Game::m_Lasting->Start(FadeOut(other, BGMFadeTime))});
    }
}

Task FadeOut(Ref<SoundSource> audioSource, float FadeTime) {
    float startVolume = audioSource->Volume();
    while (audioSource->Volume() > 0) {
        // The step is a share of the starting volume, so the time is the same however loud it was:
        // from 0.5 over 2 seconds, a frame of 0.1 seconds takes off 0.025, which makes 20 frames.
        audioSource->SetVolume(audioSource->Volume() - startVolume * Clock::Delta() / FadeTime);
        co_await NextFrame();
    }
    audioSource->Stop();
}

void PlayUIEffectSound(std::string_view code, float fDelay, float fPitch, float fVolume, eLoadType type) {
    if (IsCode(code)) PlayEffectSound("Sound_UI", code, fDelay, fPitch, fVolume, type);
}

void PlayGameEffectSound(std::string_view code, float fDelay, float fPitch, float fVolume, eLoadType type) {
    if (IsCode(code)) PlayEffectSound("Sound_Effect", code, fDelay, fPitch, fVolume, type);
}

void PlayEffectSound(std::string_view BundleName, std::string_view code, float fDelay, float fPitch,
                     float fVolume, eLoadType type) {
    Ref<Sound> sound = LoadAudioClip(BundleName, code, type);
    // Leaves before a channel is taken, so a missing sound adds none.
    if (!sound) return;
    // A silent blow is no reason to end the fight.
    Guard("PlayEffectSound", [&] {
        Ref<SoundSource> channel = FreeChannel(m_aEffect);
        channel->SetSound(sound);
        channel->SetVolume(fVolume == ChosenVolume ? m_fVolumeEffect : fVolume);
        channel->SetPitch(fPitch);
        channel->PlayAfter(fDelay);
    });
}

void VolumeBGM(float fVolume) {
    m_fVolumeBGM = fVolume;
    SetVolume(m_aBGM, fVolume);
}

void VolumeEffect(float fVolume) {
    m_fVolumeEffect = fVolume;
    SetVolume(m_aEffect, fVolume);
}

void StopBGMSound() { StopAll(m_aBGM); }
void StopEffectSound() { StopAll(m_aEffect); }

Ref<Sound> LoadAudioClip(std::string_view BundleName, std::string_view code, eLoadType type) {
    // An entry whose sound has become empty does not count: it is loaded again and replaced below.
    if (const Ref<Sound>* known = m_mapData.Find(code); known && *known) return *known;
    Ref<Sound> sound = As<Sound>(ResourceMgr::Load(BundleName, code, type));
    if (sound)
        m_mapData.insert_or_assign(std::string(code), sound);
    else if (code != NoCode)
        CpDebug::Log(fmt::format("오디오 파일 오류{}", code));
    return sound;
}

void ClearAll() { m_mapData.clear(); }

}
