/*
 * Mixes one playing into the device's samples, at the device's rate and the wanted pitch. AddTo
 * first uses up the wait, then moves m_between along between two samples of the sound, which
 * TakeNext replaces. A voice told to end fades to nothing over one more block.
 */
#include "platform/audio/Voice.h"

// A loop that is shorter couldn't be heard, only keep the device busy.
constexpr float ShortestLoop = 0.01f;

Voice::Voice(std::shared_ptr<const SoundData> sound, float secondsBefore)
    : m_sound(std::move(sound)), m_before(ToWhole<std::size_t>(secondsBefore * SamplesPerSecond)) {}

bool Voice::AddTo(std::span<Vec2> samples) {
    bool isEnding = stopped || m_sound->unloaded;
    // Nothing has been heard yet, so there is nothing to fade.
    if (isEnding && !m_reader) return false;
    std::size_t silent = std::min(m_before, samples.size());
    m_before -= silent;
    samples = samples.subspan(silent);
    if (samples.empty()) return true;

    float loudness = isEnding ? 0 : volume.load();
    if (!m_reader) {
        m_reader.emplace(m_sound);
        m_loudness = loudness;
    }
    // A sudden change would crackle.
    float change = (loudness - m_loudness) / static_cast<float>(samples.size());
    // Samples of the sound for each one of the device: 0.5 for a 22050 Hz sound at pitch 1.
    float step = pitch * static_cast<float>(m_reader->SamplesPerSecond()) / SamplesPerSecond;
    for (Vec2& sample : samples) {
        // As m_between begins at 2, the first round fills both m_last and m_next.
        for (; m_between >= 1; m_between -= 1) {
            if (!TakeNext()) return false;
        }
        m_loudness += change;
        sample += glm::mix(m_last, m_next, m_between) * m_loudness;
        m_between += step;
    }
    return !isEnding;
}

bool Voice::TakeNext() {
    m_last = m_next;
    ++m_sinceBegin;
    if (m_reader->Take(m_next)) return true;
    if (!loops || m_sinceBegin < ShortestLoop * m_reader->SamplesPerSecond()) return false;
    m_sinceBegin = 0;
    m_reader->Rewind();
    return m_reader->Take(m_next);
}
