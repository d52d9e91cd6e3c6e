/*
 * Turns a text of notes into an Ogg Vorbis sound with one channel. PlayNotes hands the lines to a
 * Sheet one by one; each instrument line is at once reckoned into samples, which Play adds to
 * those of the lines before. When all are read, Samples fixes the length, folds or keeps the end
 * and tames the loudness, and the result is written out. A line that can't be read stops it all,
 * with its file and number in the message.
 */
#include "content/Musician.h"

#include "platform/base/ReadValue.h"

#include <sndfile.h>

#include <fstream>
#include <numbers>

namespace {

constexpr int SamplesPerSecond = 32000;
constexpr double Tau = 2 * std::numbers::pi;

// Play divides by attack and by release, so neither may be 0. Unused partials are filled with
// zeros and skipped.
struct Instrument {
    std::string_view name;
    float attack;                                    // seconds until it is loud
    float fade;                                      // until it has lost most of that; 0 holds the tone
    float release;                                   // after the end of the note
    float noise;                                     // 0 for a pure tone, 1 for none
    float bend;                                      // by how many octaves a tone begins higher
    std::array<std::pair<float, float>, 5> partials; // pitch and loudness
};
constexpr Instrument Instruments[] = {
    {"harp", 0.004f, 1.1f, 0.6f, 0, 0, {{{1, 1}, {2, 0.35f}, {3, 0.14f}, {4, 0.06f}}}},
    {"strings", 0.3f, 0, 0.7f, 0, 0, {{{1, 0.6f}, {1.004f, 0.5f}, {2, 0.4f}, {3, 0.25f}, {4, 0.12f}}}},
    {"flute", 0.07f, 0, 0.25f, 0.015f, 0, {{{1, 1}, {2, 0.2f}, {3, 0.07f}}}},
    {"bell", 0.002f, 1.6f, 1.2f, 0, 0, {{{1, 1}, {2.76f, 0.5f}, {5.4f, 0.25f}, {8.9f, 0.1f}}}},
    {"drum", 0.002f, 0.35f, 0.2f, 0.12f, 1.5f, {{{1, 1}, {1.6f, 0.3f}}}},
    {"wind", 0.02f, 0.7f, 0.5f, 1, 0, {}},
    {"spark", 0.002f, 0.25f, 0.2f, 0.25f, 1, {{{1, 0.8f}, {2.3f, 0.4f}, {3.7f, 0.3f}}}},
};

// "A4", "Bb3", "C#5"; 0 when it is no tone.
float PitchOf(std::string_view tone) {
    // The place of a letter is its distance from C in half tones, with gaps for the black keys: D
    // is 2, F is 5, A is 9.
    constexpr std::string_view names = "C D EF G A B";
    std::size_t step = tone.empty() ? names.npos : names.find(tone[0]);
    if (step == names.npos || tone[0] == ' ') return 0;
    tone.remove_prefix(1);
    int half = static_cast<int>(step), octave = 0;
    if (tone.starts_with('#') || tone.starts_with('b')) {
        half += tone[0] == '#' ? 1 : -1;
        tone.remove_prefix(1);
    }
    if (!ReadValue(tone, octave)) return 0;
    // Counted from A4, which is 440. For "C#5" half is 1, so it is 1 - 9 + 12 = 4 half tones
    // higher, about 554.
    return 440 * std::exp2(static_cast<float>(half - 9 + 12 * (octave - 4)) / 12);
}

class Sheet {
public:
    // "harp 0.5 A3 C4*2 - D4+F4": a line goes back to the beginning, so lines sound together.
    void PlayLine(const std::string& line) {
        List<std::string> words = Split(line, ' ');
        std::erase(words, "");
        if (words.empty() || words[0].starts_with('#')) return;
        // Beats become seconds as soon as a note is read, so a tempo has to stand before the lines
        // it is meant for.
        if (words[0] == "tempo" && words.size() == 2 && ReadValue(words[1], m_beatsPerMinute)) return;
        if (line == "loop") {
            m_loops = true;
            return;
        }
        const Instrument* instrument = std::ranges::find(Instruments, words[0], &Instrument::name);
        float volume = 0, usual = 1, beat = 0;
        if (instrument == std::end(Instruments) || words.size() < 3 || !ReadValue(words[1], volume))
            throw std::runtime_error("an instrument, how loud it is, and its notes stand in a line");
        for (std::size_t i = 2; i < words.size(); ++i) {
            std::size_t star = words[i].find('*');
            float beats = usual;
            if (star != std::string::npos && !ReadValue(std::string_view(words[i]).substr(star + 1), beats))
                throw std::runtime_error("no length: " + words[i]);
            // A length without a tone, such as "*0.5", holds for the notes after it in this line.
            // "C4*2" changes only its own.
            if (star == 0) {
                usual = beats;
                continue;
            }
            for (const std::string& tone : Split(words[i].substr(0, star), '+'))
                if (tone != "-") Play(*instrument, tone, volume, beat, beats);
            // A rest is only this step. In the example above A3 begins at beat 0, C4 at 1, the
            // rest at 3 and the chord at 4, and the line ends at 5.
            beat += beats;
        }
        m_beats = std::max(m_beats, beat);
    }

    // What is still heard at the end of music that goes round belongs to its beginning.
    List<float> Samples() const {
        // The written beats, rests at the end included but not what still sounds after them. A
        // loop is cut to just this, so that it goes round in time.
        auto length = static_cast<std::size_t>(SecondsOf(m_beats) * SamplesPerSecond);
        List<float> samples(m_loops ? length : std::max(length, m_samples.size()));
        // Where there is no loop the index is never beyond the end and the remainder changes
        // nothing. The test for empty keeps it from dividing by 0.
        for (std::size_t i = 0; i < m_samples.size() && !samples.empty(); ++i)
            samples[i % samples.size()] += m_samples[i];
        // Lines that sound together can add up to more than 1. This bends them smoothly below it
        // and hardly changes what is quiet.
        for (float& sample : samples) sample = std::tanh(sample);
        return samples;
    }

private:
    float SecondsOf(float beats) const { return beats * 60 / m_beatsPerMinute; }

    void Play(const Instrument& instrument, std::string_view tone, float volume, float beat, float beats) {
        float pitch = PitchOf(tone), held = SecondsOf(beats);
        if (pitch == 0) throw std::runtime_error(fmt::format("no tone: {}", tone));
        auto begin = static_cast<std::size_t>(SecondsOf(beat) * SamplesPerSecond);
        // A harp note of one second takes 1.6 seconds, as its release follows: 51200 samples. The
        // next note begins without waiting for that.
        auto count = static_cast<std::size_t>((held + instrument.release) * SamplesPerSecond);
        if (m_samples.size() < begin + count) m_samples.resize(begin + count);
        double phase = 0; // a float would soon be out of tune
        float rustle = 0;
        for (std::size_t i = 0; i < count; ++i) {
            float at = static_cast<float>(i) / SamplesPerSecond;
            float loud = std::min(at / instrument.attack, 1.0f);
            // After the time in fade about a twentieth is left, as exp(-3) is 0.05.
            if (instrument.fade > 0) loud *= std::exp(-3 * at / instrument.fade);
            if (at > held) loud *= 1 - (at - held) / instrument.release;
            // Added up step by step because the pitch changes while a bend wears off. The drum
            // starts 1.5 octaves higher, at 2.8 times its pitch, and after a tenth of a second is
            // within 0.08 octaves of it.
            phase += pitch * std::exp2(instrument.bend * std::exp(-30 * at)) / SamplesPerSecond;
            float sound = 0;
            for (auto [height, share] : instrument.partials)
                if (share > 0) sound += share * static_cast<float>(std::sin(Tau * phase * height));
            // The higher the tone, the brighter the noise.
            m_noise = m_noise * 1664525 + 1013904223;
            // The upper 24 bits fit a float exactly and give -1 up to just below 1. The row always
            // starts from the same number, so equal notes give equal samples.
            float white = static_cast<float>(m_noise >> 8) / (1 << 23) - 1;
            // Follows the noise only in part, which takes off its heights. For A4 the share is
            // 0.11, and from 4000 on it is 1, which lets all of it through.
            rustle += (white - rustle) * std::min(pitch * 8 / SamplesPerSecond, 1.0f);
            m_samples[begin + i] +=
                volume * loud * (sound * (1 - instrument.noise) * 0.5f + rustle * instrument.noise * 2);
        }
    }

    float m_beatsPerMinute = 60;
    float m_beats = 0;
    bool m_loops = false;
    std::uint32_t m_noise = 1;
    List<float> m_samples;
};

}

void PlayNotes(const std::filesystem::path& notes, const std::filesystem::path& sound) {
    Sheet sheet;
    std::ifstream stream(notes);
    std::string line;
    for (int number = 1; std::getline(stream, line); ++number) {
        try {
            sheet.PlayLine(line);
        } catch (const std::runtime_error& mistake) {
            throw std::runtime_error(fmt::format("{}:{}: {}", notes.string(), number, mistake.what()));
        }
    }
    List<float> samples = sheet.Samples();
    SF_INFO info{.samplerate = SamplesPerSecond, .channels = 1, .format = SF_FORMAT_OGG | SF_FORMAT_VORBIS};
    SNDFILE* file = sf_open(sound.c_str(), SFM_WRITE, &info);
    if (!file) throw std::runtime_error(sound.string() + " can't be written");
    // In pieces: the encoder keeps each on its stack.
    constexpr std::ptrdiff_t Piece = 4096;
    for (std::ptrdiff_t at = 0; at < std::ssize(samples); at += Piece)
        sf_write_float(file, samples.data() + at, std::min(Piece, std::ssize(samples) - at));
    // Also finishes the file; before this, part of the sound may not be written yet.
    sf_close(file);
}
