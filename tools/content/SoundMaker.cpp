/*
 * Turns written notes into an Ogg Vorbis file with one channel. MakeSound hands each line to a
 * Recording: a tempo line holds for the voices below it, and a voice line names an instrument, a
 * volume and notes. Each voice starts at the beginning of the sound and is added to those before
 * it in m_heights, so Save can only come after the last line. Mistakes are raised as
 * std::runtime_error, and those of a line get its file and number in MakeSound.
 */
#include "content/SoundMaker.h"

#include "platform/base/ReadValue.h"
#include "platform/base/Text.h"

#include <sndfile.h>

#include <fstream>
#include <random>

namespace {

constexpr int Rate = 44100;
constexpr float LongestSeconds = 300;
constexpr float Attack = 0.006f, Release = 0.03f; // seconds, so that no note clicks

// The height of a wave at a place from 0 to 1 of its length.
struct Instrument {
    std::string_view name;
    // Null for noise, whose heights Play draws itself.
    float (*wave)(float place);
};
constexpr Instrument instruments[] = {
    {"sine", [](float place) { return std::sin(place * 2 * std::numbers::pi_v<float>); }},
    {"triangle", [](float place) { return 1 - 4 * std::abs(place - 0.5f); }},
    {"square", [](float place) { return place < 0.5f ? 0.6f : -0.6f; }},
    {"saw", [](float place) { return 1 - 2 * place; }},
    {"noise", nullptr}, // as many random heights a second as its pitch says
};

struct Note {
    float from = 0, to = 0; // pitch; 0 is silence
    float beats = 1;
};

// "A4" or "Bb3"; 0 for anything else.
float PitchOf(std::string_view name) {
    constexpr int steps[] = {9, 11, 0, 2, 4, 5, 7}; // from C, for A to G
    if (name.size() < 2 || name[0] < 'A' || name[0] > 'G') return 0;
    int step = steps[name[0] - 'A'], octave = 0;
    name.remove_prefix(1);
    if (name[0] == '#') ++step;
    if (name[0] == 'b') --step;
    if (name[0] == '#' || name[0] == 'b') name.remove_prefix(1);
    if (!ReadValue(name, octave)) return 0;
    // Counts from A4, which is 440. Bb3 has octave 3 and step 10, which gives 440 * 2^(-1 + 1/12),
    // about 233.
    return 440 * std::exp2(static_cast<float>(octave - 4) + static_cast<float>(step - 9) / 12);
}

float ReadPitch(std::string_view text) {
    float pitch = PitchOf(text);
    // A pitch given as a number must lie below 22050, half the sample rate, since samples can't
    // carry higher ones.
    if (pitch > 0 || (ReadValue(text, pitch) && pitch > 0 && pitch < Rate / 2)) return pitch;
    throw std::runtime_error(fmt::format("{} is no pitch", text));
}

Note ReadNote(std::string_view text) {
    Note note;
    // A4>C5/2 glides from A4 to C5 in two beats. Without a slash a note lasts one beat, and -/2 is
    // a rest of two.
    std::size_t slash = std::min(text.find('/'), text.size());
    std::string_view pitch = text.substr(0, slash);
    if (slash < text.size() && !(ReadValue(text.substr(slash + 1), note.beats) && note.beats > 0))
        throw std::runtime_error(fmt::format("{} has no length", text));
    if (pitch == "-") return note;
    std::size_t glide = std::min(pitch.find('>'), pitch.size());
    note.from = ReadPitch(pitch.substr(0, glide));
    note.to = glide < pitch.size() ? ReadPitch(pitch.substr(glide + 1)) : note.from;
    return note;
}

class Recording {
public:
    void ReadLine(std::string_view line) {
        List<std::string> words = Split(line, ' ');
        std::erase(words, "");
        if (words.empty() || words[0].starts_with('#')) return;
        if (words[0] == "tempo") {
            // Written as a negation so that NaN is refused, too. Play divides by the tempo.
            if (words.size() != 2 || !ReadValue(words[1], m_tempo) || !(m_tempo >= 1))
                throw std::runtime_error("a tempo is beats a minute");
            return;
        }
        float volume = 0;
        if (words.size() < 3 || !ReadValue(words[1], volume))
            throw std::runtime_error("a voice is an instrument, its volume and its notes");
        // Each voice begins at 0 again, and each of its notes where the one before ended.
        std::size_t at = 0;
        for (std::size_t i = 2; i < words.size(); ++i)
            at = Play(InstrumentCalled(words[0]), volume, ReadNote(words[i]), at);
    }

    void Save(const std::filesystem::path& file) {
        SF_INFO form{.samplerate = Rate, .channels = 1, .format = SF_FORMAT_OGG | SF_FORMAT_VORBIS};
        SNDFILE* out = sf_open(file.c_str(), SFM_WRITE, &form);
        if (!out) throw std::runtime_error(sf_strerror(nullptr));
        // Voices are added up and can exceed the range from -1 to 1.
        for (float& height : m_heights) height = std::clamp(height, -1.0f, 1.0f);
        // In parts, since the encoder keeps on its stack what it is given.
        std::span<const float> rest = m_heights;
        while (!rest.empty()) {
            auto part = rest.first(std::min<std::size_t>(4096, rest.size()));
            if (sf_write_float(out, part.data(), std::ssize(part)) != std::ssize(part)) break;
            rest = rest.subspan(part.size());
        }
        // Closes the file before a failed write is raised, so the handle is freed either way.
        sf_close(out);
        if (!rest.empty()) throw std::runtime_error(file.string() + " can't be written");
    }

private:
    static const Instrument& InstrumentCalled(std::string_view name) {
        for (const Instrument& instrument : instruments) {
            if (instrument.name == name) return instrument;
        }
        throw std::runtime_error(fmt::format("there is no instrument {}", name));
    }

    // Over what other voices play there. The place at which the note ends.
    std::size_t Play(const Instrument& instrument, float volume, const Note& note, std::size_t begin) {
        float seconds = note.beats * 60 / m_tempo;
        // At tempo 120 one beat is 0.5 seconds, or 22050 samples.
        auto length = static_cast<std::size_t>(seconds * Rate);
        if (static_cast<float>(begin + length) > LongestSeconds * Rate)
            throw std::runtime_error("no sound may be that long");
        // Only ever grows, so a short voice doesn't cut off a longer one. New samples are 0, and a
        // rest lengthens the sound, too.
        m_heights.resize(std::max(m_heights.size(), begin + length));
        if (note.from == 0) return begin + length;
        float place = 0, height = 0;
        for (std::size_t i = 0; i < length; ++i) {
            float time = static_cast<float>(i) / Rate, passed = time / seconds;
            // Adding up the steps keeps the wave unbroken while its pitch changes. The pitch
            // changes by equal ratios in equal times: from 220 to 880 it is 440 halfway.
            place += note.from * std::pow(note.to / note.from, passed) / Rate;
            // Must be asked before the next line takes the whole part away. Noise keeps its height
            // until then.
            bool isNewWave = place >= 1;
            place -= std::floor(place);
            if (instrument.wave)
                height = instrument.wave(place);
            else if (isNewWave)
                height = std::uniform_real_distribution<float>(-1, 1)(m_random);
            // Rises from 0 within Attack, falls to 0 within Release, and fades on the way to 0.3
            // of its loudness. Halfway through a note of one second it is 0.65.
            float loudness =
                std::min({time / Attack, (seconds - time) / Release, 1.0f}) * (1 - 0.7f * passed);
            m_heights[begin + i] += height * volume * loudness;
        }
        return begin + length;
    }

    std::vector<float> m_heights;
    // Starts from the same default seed in each Recording, so the same notes give the same noise
    // again.
    std::mt19937 m_random;
    float m_tempo = 60;
};

}

void MakeSound(const std::filesystem::path& written, const std::filesystem::path& recorded) {
    std::ifstream stream(written);
    Recording recording;
    std::string line;
    for (int number = 1; std::getline(stream, line); ++number) {
        try {
            recording.ReadLine(line);
        } catch (const std::runtime_error& mistake) {
            throw std::runtime_error(fmt::format("{}:{}: {}", written.string(), number, mistake.what()));
        }
    }
    recording.Save(recorded);
}
