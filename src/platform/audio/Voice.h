#pragma once

#include "platform/audio/SoundReader.h"

// One playing of a sound. The main thread says how it is to sound, the device's thread asks for its samples.
// For the audio module alone.

class Voice {
public:
    // The rate of most sounds, so that they pass through unchanged.
    static constexpr int SamplesPerSecond = 44100;

    Voice(std::shared_ptr<const SoundData> sound, float secondsBefore);

    std::atomic<float> volume = 1;
    std::atomic<float> pitch = 1;
    std::atomic<bool> loops = false;
    std::atomic<bool> stopped = false;

    // Adds its next samples; false when it is over. Raises for a sound that can't be unpacked.
    bool AddTo(std::span<Vec2> samples);

private:
    bool TakeNext();

    std::shared_ptr<const SoundData> m_sound;
    std::optional<SoundReader> m_reader; // from the first sample on
    std::size_t m_before;                // samples until it begins
    int m_sinceBegin = 0;
    float m_loudness = 0;
    // What is heard lies between two samples of the sound; at the start both are still to be taken.
    Vec2 m_last{0};
    Vec2 m_next{0};
    float m_between = 2;
};
