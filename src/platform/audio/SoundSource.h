#pragma once

#include "platform/audio/Sound.h"
#include "platform/scene/Object.h"

// Plays one sound at a time: the music of a level, a hero's blow. Sounds run in real time, whatever the time
// scale, and end after their length even when the device has nothing to play them with.
//
//     m_Blow->SetSound(blow);
//     m_Blow->PlayAfter(0.2f);

class SoundSource : public Component {
public:
    SoundSource() = default;
    SoundSource(const SoundSource& original); // is silent until it is told to play
    ~SoundSource() override;

    // May be none. Ends what was playing.
    Ref<Sound> UsedSound() const { return m_sound; }
    void SetSound(const Ref<Sound>& sound);

    // From the beginning. Nothing starts without a sound or on an inactive object.
    void Play() { PlayAfter(0); }
    void PlayAfter(float seconds);
    void Stop();
    // Also while it waits for its beginning.
    bool IsPlaying() const;

    // All of these count at once, also for what is playing.
    bool Loops() const { return m_loops; }
    void SetLoops(bool loops);
    // 0 to 1.
    float Volume() const { return m_volume; }
    void SetVolume(float volume);
    bool IsMuted() const { return m_muted; }
    void SetMuted(bool muted);
    // 2 is twice as fast and an octave higher; at 0 it stands still. At most 8.
    float Pitch() const { return m_pitch; }
    void SetPitch(float pitch);

    void OnDisabled() override { Stop(); }

private:
    float Position() const;
    void CountFromNow();
    void TellVoice();

    Ref<Sound> m_sound;
    bool m_loops = false;
    bool m_muted = false;
    float m_volume = 1;
    float m_pitch = 1;

    bool m_started = false;
    float m_countedFrom = 0; // real time
    float m_position = 0;    // at that time, in seconds of the sound
    std::shared_ptr<class Voice> m_voice;
};
