#pragma once

// Unpacks a WAV or Ogg file while it plays: music would take too much memory and time at once. For the audio
// module alone.

// The file's bytes, shared by all who play them.
struct SoundData {
    std::string bytes;
    std::atomic<bool> unloaded = false;
};

struct sf_private_tag;

class SoundReader {
public:
    // Raises for bytes that are no sound.
    explicit SoundReader(std::shared_ptr<const SoundData> data);
    SoundReader(const SoundReader&) = delete;

    int SamplesPerSecond() const { return m_rate; }
    // In seconds, as the file says.
    float Length() const { return m_length; }

    // The next sample, left and right; false at the end.
    bool Take(Vec2& sample);
    void Rewind();

    // Where the unpacking library reads.
    struct Place {
        std::string_view bytes;
        std::int64_t at = 0;
    };

private:
    bool Unpack();

    std::shared_ptr<const SoundData> m_data;
    Place m_place;
    std::unique_ptr<sf_private_tag, int (*)(sf_private_tag*)> m_file;
    int m_rate = 0;
    std::size_t m_channels = 0;
    float m_length = 0;
    std::array<float, 1024> m_unpacked;
    std::size_t m_at = 0;
    std::size_t m_end = 0;
};
