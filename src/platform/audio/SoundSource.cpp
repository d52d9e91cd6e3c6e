/*
 * Keeps track of what plays by the clock alone, so the answers don't depend on a device. PlayAfter
 * makes a new Voice for each playing and hands it to the Speaker. The setters store a value and
 * pass it on through TellVoice to the voice's atomics, which the device's thread reads.
 */
#include "platform/audio/SoundSource.h"

#include "platform/audio/Speaker.h"
#include "platform/audio/Voice.h"
#include "platform/tasks/Clock.h"

namespace {

constexpr float GreatestPitch = 8;

// What is no number counts as 0.
float Within(float value, float greatest) { return value > 0 ? std::min(value, greatest) : 0; }

}

SoundSource::SoundSource(const SoundSource& original)
    : Component(original), m_sound(original.m_sound), m_loops(original.m_loops), m_muted(original.m_muted),
      m_volume(original.m_volume), m_pitch(original.m_pitch) {}

SoundSource::~SoundSource() = default;

void SoundSource::SetSound(const Ref<Sound>& sound) {
    Stop();
    m_sound = sound;
}

void SoundSource::PlayAfter(float seconds) {
    Stop();
    if (!m_sound || !IsRunning()) return;
    seconds = seconds > 0 ? seconds : 0;
    m_started = true;
    m_position = 0;
    // During the wait this lies in the future, and Position holds the negative difference at 0.
    m_countedFrom = Clock::RealTime() + seconds;
    m_voice = std::make_shared<Voice>(m_sound->m_data, seconds);
    // Must come before Play, or the first samples could be mixed with the voice's default values.
    TellVoice();
    Speaker::Play(m_voice);
}

void SoundSource::Stop() {
    // The last of a sound that has ended by itself may still be on its way to the device.
    if (IsPlaying() && m_voice) m_voice->stopped = true;
    m_voice.reset();
    m_started = false;
}

bool SoundSource::IsPlaying() const {
    return m_started && m_sound && (m_loops || Position() < m_sound->Length());
}

float SoundSource::Position() const {
    return m_position + std::max(Clock::RealTime() - m_countedFrom, 0.0f) * m_pitch;
}

// Has to run before pitch or looping changes, because Position applies the present pitch to all
// the time since m_countedFrom. After 3 s at pitch 1, a change to 2 fixes the position at 3, and a
// second later it is 5 instead of 8.
void SoundSource::CountFromNow() {
    if (!IsPlaying())
        Stop();
    else if (Clock::RealTime() > m_countedFrom) {
        // A 2 s sound that has looped for 5 s stands at 1, so when looping is turned off it still
        // plays its last second.
        m_position = std::fmod(Position(), m_sound->Length());
        m_countedFrom = Clock::RealTime();
    }
}

void SoundSource::TellVoice() {
    if (!m_voice) return;
    m_voice->volume = m_muted ? 0 : m_volume;
    m_voice->pitch = m_pitch;
    m_voice->loops = m_loops;
}

void SoundSource::SetLoops(bool loops) {
    CountFromNow();
    m_loops = loops;
    TellVoice();
}

void SoundSource::SetPitch(float pitch) {
    CountFromNow();
    m_pitch = Within(pitch, GreatestPitch);
    TellVoice();
}

void SoundSource::SetVolume(float volume) {
    m_volume = Within(volume, 1);
    TellVoice();
}

void SoundSource::SetMuted(bool muted) {
    m_muted = muted;
    TellVoice();
}
