/*
 * Unpacks a sound held in memory block by block with libsndfile, which reaches the bytes through
 * the callbacks Size, Seek, Read and Tell. The constructor refuses other formats and unusual rates
 * or lengths. Take then hands out stereo samples from a small buffer and has Unpack refill it when
 * it is used up.
 */
#include "platform/audio/SoundReader.h"

#include <sndfile.h>

namespace {

constexpr float LongestSound = 3600;

using Place = SoundReader::Place;

sf_count_t Size(void* place) { return std::ssize(static_cast<Place*>(place)->bytes); }

sf_count_t Tell(void* place) { return static_cast<Place*>(place)->at; }

// Refuses a sum that overflows or a place outside the bytes and then leaves the place as it was.
// Read counts on it lying between 0 and the size.
sf_count_t Seek(sf_count_t offset, int from, void* place) {
    sf_count_t begin = from == SEEK_SET ? 0 : from == SEEK_CUR ? Tell(place) : Size(place);
    sf_count_t wanted = 0;
    if (__builtin_add_overflow(begin, offset, &wanted) || wanted < 0 || wanted > Size(place)) return -1;
    return static_cast<Place*>(place)->at = wanted;
}

sf_count_t Read(void* target, sf_count_t count, void* place) {
    auto& [bytes, at] = *static_cast<Place*>(place);
    sf_count_t read = std::clamp<sf_count_t>(count, 0, std::ssize(bytes) - at);
    std::copy_n(bytes.data() + at, read, static_cast<char*>(target));
    at += read;
    return read;
}

// What is no number or too loud would hurt the ears.
float Bounded(float sample) { return sample >= -1 ? std::min(sample, 1.0f) : -1; }

}

SoundReader::SoundReader(std::shared_ptr<const SoundData> data)
    : m_data(std::move(data)), m_place{m_data->bytes}, m_file(nullptr, sf_close) {
    // The library knows many more kinds; the fewer it looks at, the safer.
    if (!m_place.bytes.starts_with("RIFF") && !m_place.bytes.starts_with("OggS"))
        throw std::runtime_error("neither a WAV nor an Ogg file");
    SF_VIRTUAL_IO access{Size, Seek, Read, nullptr, Tell};
    SF_INFO info{};
    // The library keeps the address of m_place, so the reader must stay where it was made.
    m_file.reset(sf_open_virtual(&access, SFM_READ, &info, &m_place));
    if (!m_file) throw std::runtime_error(sf_strerror(nullptr));

    m_rate = info.samplerate;
    m_channels = static_cast<std::size_t>(info.channels);
    m_length = static_cast<float>(info.frames) / static_cast<float>(m_rate);
    // A rate of 0 has only made the length above infinite or no number, and is refused here.
    if (m_channels > 2 || m_rate < 4000 || m_rate > 192000)
        throw std::runtime_error(fmt::format("{} channels, {} samples a second", m_channels, m_rate));
    if (!(m_length > 0 && m_length <= LongestSound))
        throw std::runtime_error(fmt::format("{} s long", m_length));
}

bool SoundReader::Take(Vec2& sample) {
    if (m_at == m_end && !Unpack()) return false;
    // With one channel both indices are equal, so the same sample goes left and right.
    sample = {Bounded(m_unpacked[m_at]), Bounded(m_unpacked[m_at + m_channels - 1])};
    m_at += m_channels;
    return true;
}

bool SoundReader::Unpack() {
    // Counted in samples for all channels together: 1024 for one channel, 512 for two.
    auto room = static_cast<sf_count_t>(m_unpacked.size() / m_channels);
    sf_count_t read = sf_readf_float(m_file.get(), m_unpacked.data(), room);
    m_at = 0;
    m_end = read > 0 ? static_cast<std::size_t>(read) * m_channels : 0;
    return m_end > 0;
}

void SoundReader::Rewind() {
    sf_seek(m_file.get(), 0, SEEK_SET);
    // Otherwise the rest of the old block would be heard before the beginning.
    m_at = m_end = 0;
}
