/*
 * Writes short sounds through libsndfile into a temporary file and hands back its bytes, and tells
 * what the game's sound sources play. Heard and VolumeOf walk the same list from Sources, so
 * sounds are named, and the first match is picked, in its order.
 */
#include "support/Sounds.h"

#include "game/Main.h"
#include "platform/audio/SoundSource.h"

#include <sndfile.h>

#include <fstream>

std::string MakeSound(std::string_view ending, const List<float>& samples, int samplesPerSecond,
                      int channels) {
    std::string file = (std::filesystem::temp_directory_path() / "sound-XXXXXX").string();
    // mkstemp puts the real name in place of the X's and creates the file. Only the name is
    // needed, as libsndfile opens it anew.
    close(mkstemp(file.data()));
    SF_INFO info{.samplerate = samplesPerSecond,
                 .channels = channels,
                 .format =
                     ending == ".ogg" ? SF_FORMAT_OGG | SF_FORMAT_VORBIS : SF_FORMAT_WAV | SF_FORMAT_FLOAT};
    SNDFILE* sound = sf_open(file.c_str(), SFM_WRITE, &info);
    List<float> all;
    // Channels are interleaved: 0.1 and 0.2 in two channels become 0.1, 0.1, 0.2, 0.2.
    for (float sample : samples) all.insert(all.end(), static_cast<std::size_t>(channels), sample);
    sf_write_float(sound, all.data(), std::ssize(all));
    // Closing completes the file, so it comes before the reading.
    sf_close(sound);
    std::ifstream stream(file, std::ios::binary);
    std::string bytes((std::istreambuf_iterator<char>(stream)), {});
    std::filesystem::remove(file);
    return bytes;
}

// All sounds of the game come from its one lasting object.
static List<Ref<SoundSource>> Sources() { return Main::Instance()->Owner().GetAllBelow<SoundSource>(); }

std::string Heard() {
    std::string heard;
    for (const Ref<SoundSource>& source : Sources())
        if (source->IsPlaying())
            heard += fmt::format("{}{} {:.2f}", heard.empty() ? "" : ", ", source->UsedSound()->Name(),
                                 source->IsMuted() ? 0 : source->Volume());
    return heard;
}

float VolumeOf(std::string_view sound) {
    for (const Ref<SoundSource>& source : Sources())
        if (source->UsedSound() && source->UsedSound()->Name() == sound) return source->Volume();
    return -1;
}

std::string MakeSilence(float seconds) {
    return MakeSound(".wav", List<float>(static_cast<std::size_t>(seconds * 4000)), 4000);
}
