/*
 * Plays sounds through the speaker and judges the result by the samples that SDL's disk driver
 * writes to a file. The fixture opens the speaker on that file, a test starts and changes looping
 * sources, and the waiting methods advance the game until the end of the file is loud or silent.
 * The device plays at its own pace, so a check waits for the change instead of looking once.
 */
#include "platform/assets/Bundle.h"
#include "platform/audio/SoundSource.h"
#include "platform/audio/Speaker.h"
#include "support/GameTest.h"
#include "support/Sounds.h"

#include <fstream>

namespace {

// The device's stand-in writes what it plays to a file, at the pace of any other.
class SpeakerThreads : public GameTest {
protected:
    void SetUp() override {
        // SDL reads both variables when the audio device is opened, so they must be set before
        // Speaker::Open.
        setenv("SDL_AUDIODRIVER", "disk", 1);
        setenv("SDL_DISKAUDIOFILE", (Folder() / "heard").c_str(), 1);
        Speaker::Open();
        bundle = OpenBundle("sounds", MakeBundle({{"hum.ogg", MakeSound(".ogg", List<float>(44100, 0.5f))}}));
    }
    ~SpeakerThreads() override { Speaker::Close(); }

    Ref<SoundSource> Hum() {
        Ref<SoundSource> source = Object::Make("hum")->Add<SoundSource>();
        source->SetSound(bundle->Load<Sound>("hum"));
        source->SetLoops(true);
        source->Play();
        return source;
    }

    bool BecomesLoud() {
        return AdvanceUntil([&] { return Loudness() > 0.1f; });
    }
    bool BecomesSilent() {
        return AdvanceUntil([&] { return Loudness() == 0; });
    }

    std::uintmax_t Played() { return std::filesystem::file_size(Folder() / "heard"); }

    Ref<Bundle> bundle;

private:
    // Of the last that was heard.
    float Loudness() {
        // With fewer than 2048 bytes in the file the seek fails, the read does nothing and the
        // zeros stay, which counts as silence. Silence therefore proves something only after
        // loudness.
        std::ifstream stream(Folder() / "heard", std::ios::binary);
        std::array<float, 512> last{};
        stream.seekg(-static_cast<std::streamoff>(sizeof last), std::ios::end);
        stream.read(reinterpret_cast<char*>(last.data()), sizeof last);
        return *std::max_element(last.begin(), last.end());
    }
};

}

TEST_F(SpeakerThreads, PlayerHearsWhatPlaysUnlessTheGameIsInTheBackground) {
    Ref<SoundSource> source = Hum();
    EXPECT_TRUE(BecomesLoud());
    Speaker::SetSilent(true);
    EXPECT_TRUE(BecomesSilent());
    Speaker::SetSilent(false);
    EXPECT_TRUE(BecomesLoud());
    source->SetMuted(true);
    EXPECT_TRUE(BecomesSilent());
    source->SetMuted(false);
    EXPECT_TRUE(BecomesLoud());
    bundle->Unload();
    EXPECT_TRUE(BecomesSilent());
}

TEST_F(SpeakerThreads, ManySoundsBeginChangeAndEndWhileTheDevicePlays) {
    constexpr std::uintmax_t Enough = 100'000; // bytes, a quarter of a second
    for (int i = 0; i < 300 || Played() < Enough; ++i) {
        Ref<SoundSource> source = Hum();
        // The pitches run from 0 to 4, so a sound that stands still is among them. The sources
        // loop, so it is their destruction that ends them.
        source->SetPitch(static_cast<float>(i % 5));
        source->SetVolume(0.01f);
        DestroyAfter(&source->Owner(), 0.1f);
        Advance();
    }
    AdvanceFor(0.2f);
    EXPECT_TRUE(BecomesSilent());
}
