/*
 * Checks sounds on two levels: the source component as the game sees it, and the voice that mixes
 * samples for the device. The source tests load a sound through a bundle, run the clock and ask
 * whether it still plays. The voice tests need no clock: they ask for a number of samples and
 * compare them with a rising series, in which each value tells its own position in the file.
 */
#include "platform/assets/Bundle.h"
#include "platform/audio/SoundSource.h"
#include "platform/audio/Voice.h"
#include "support/GameTest.h"
#include "support/Sounds.h"

namespace {

class SoundTest : public GameTest {
protected:
    Ref<Sound> Load(const std::string& bytes) {
        bundle = OpenBundle("sounds", MakeBundle({{"sound.wav", bytes}}));
        return bundle->Load<Sound>("sound");
    }
    // A silent sound will do, since these tests only ask how long it plays.
    Ref<SoundSource> SourceOf(float seconds) {
        Ref<SoundSource> source = Object::Make("source")->Add<SoundSource>();
        source->SetSound(Load(MakeSilence(seconds)));
        return source;
    }

    // Kept so that a test can unload it while a source is using its sound.
    Ref<Bundle> bundle;
};

// What the device gets of a sound.
class Listener {
public:
    explicit Listener(const std::string& bytes, float secondsBefore = 0)
        : voice(std::make_shared<SoundData>(bytes), secondsBefore) {}

    // The voice adds to what is in the buffer, so it starts from silence. Only the left side is
    // kept, and goesOn holds the answer of the latest call.
    List<float> Hear(std::size_t count) {
        std::vector<Vec2> samples(count, Vec2(0));
        goesOn = voice.AddTo(samples);
        List<float> left;
        for (Vec2 sample : samples) left.push_back(sample.x);
        return left;
    }

    Voice voice;
    bool goesOn = true;
};

// 0.001, 0.002, …
List<float> Rising(int count) {
    List<float> samples;
    for (int i = 1; i <= count; ++i) samples.push_back(static_cast<float>(i) / 1000);
    return samples;
}

}

TEST_F(SoundTest, LengthIsKnownFromTheFile) {
    List<float> samples(22050);
    EXPECT_FLOAT_EQ(Load(MakeSound(".wav", samples))->Length(), 0.5f);
    // Two channels don't double the length: both the samples and the rate count per channel.
    EXPECT_FLOAT_EQ(Load(MakeSound(".wav", samples, 44100, 2))->Length(), 0.5f);
    EXPECT_FLOAT_EQ(Load(MakeSound(".ogg", samples, 11025))->Length(), 2);
}

TEST_F(SoundTest, BrokenSoundsGiveNone) {
    std::string wav = MakeSound(".wav", Rising(1000));
    std::string standstill = wav;
    // Bytes 24 to 27 of a WAV header hold the sample rate. With 0 the length would be a division
    // by zero.
    standstill.replace(24, 4, 4, '\0');
    for (const std::string& bytes :
         {std::string(), std::string("RIFF"), std::string("no sound"), wav.substr(0, 40), standstill,
          MakeSound(".wav", {}), MakeSound(".wav", Rising(10), 44100, 6), MakeSound(".wav", Rising(10), 1)}) {
        EXPECT_FALSE(Load(bytes)) << bytes.size() << " bytes";
    }
    ExpectError("sounds/sound.wav: ");
}

TEST_F(SoundTest, SourcePlaysForTheLengthOfItsSoundInRealTime) {
    Ref<SoundSource> source = SourceOf(0.5f);
    EXPECT_FALSE(source->IsPlaying());
    // Game time stands still from here on, so the sound can only advance by real time.
    Clock::SetScale(0);
    // A quarter second of waiting and half a second of sound end at 0.75: it plays at 0.7 and is
    // over at 0.8. The waiting counts as playing.
    source->PlayAfter(0.25f);
    EXPECT_TRUE(source->IsPlaying());
    AdvanceFor(0.7f);
    EXPECT_TRUE(source->IsPlaying());
    AdvanceFor(0.1f);
    EXPECT_FALSE(source->IsPlaying());

    source->SetPitch(2);
    source->Play();
    AdvanceFor(0.125f);
    // At double pitch 0.125 seconds used up 0.25 of the sound. The remaining 0.25 takes 0.5
    // seconds at half pitch, so it still plays after 0.45 and has ended after 0.55.
    source->SetPitch(0.5f); // half of it is left
    AdvanceFor(0.45f);
    EXPECT_TRUE(source->IsPlaying());
    AdvanceFor(0.1f);
    EXPECT_FALSE(source->IsPlaying());
}

TEST_F(SoundTest, LoopGoesOnUntilItIsToldToEnd) {
    Ref<SoundSource> source = SourceOf(0.5f);
    source->SetLoops(true);
    source->Play();
    // This is the middle of the 21st round, with 0.25 seconds left to play.
    AdvanceFor(10.25f);
    EXPECT_TRUE(source->IsPlaying());
    source->SetLoops(false);
    EXPECT_TRUE(source->IsPlaying()) << "until the end of this round";
    AdvanceFor(0.3f);
    EXPECT_FALSE(source->IsPlaying());
    // Looping only prolongs what is playing and doesn't start a sound that has ended.
    source->SetLoops(true);
    EXPECT_FALSE(source->IsPlaying());
}

TEST_F(SoundTest, NothingPlaysWithoutASoundOrOnAnInactiveObject) {
    Ref<SoundSource> source = SourceOf(0.5f);
    source->Play();
    source->SetActive(false);
    EXPECT_FALSE(source->IsPlaying());
    // Playing on an inactive object is dropped and not made up for when the object becomes active.
    source->Play();
    source->SetActive(true);
    EXPECT_FALSE(source->IsPlaying());

    source->Play();
    EXPECT_TRUE(source->IsPlaying());
    bundle->Unload();
    EXPECT_FALSE(source->IsPlaying());
    source->Play();
    EXPECT_FALSE(source->IsPlaying());
}

TEST_F(SoundTest, DeviceGetsTheSamplesOfTheFile) {
    Listener listener(MakeSound(".wav", Rising(1000)), 2.0f / 44100);
    listener.voice.volume = 0.5f;
    // Two samples of delay come first, then 0.001 and 0.002 at half volume. The next call goes on
    // from there.
    EXPECT_EQ(listener.Hear(4), (List<float>{0, 0, 0.0005f, 0.001f}));
    EXPECT_EQ(listener.Hear(2), (List<float>{0.0015f, 0.002f}));
    EXPECT_TRUE(listener.goesOn);
    // Four samples of the file have been heard, so 996 are left and the end falls within this
    // call.
    listener.Hear(1000);
    EXPECT_FALSE(listener.goesOn);
}

TEST_F(SoundTest, PitchAndRateSetThePace) {
    // The file has half the device's rate, so at pitch 1 each device sample moves half a step.
    // Pitch 0 stays on the first sample, and pitch 4 moves by two: 1, 3, 5.
    std::string sound = MakeSound(".wav", Rising(1000), 22050);
    Listener slow(sound), usual(sound);
    slow.voice.pitch = 0;
    EXPECT_EQ(slow.Hear(3), (List<float>{0.001f, 0.001f, 0.001f}));
    usual.voice.pitch = 4;
    EXPECT_EQ(usual.Hear(3), (List<float>{0.001f, 0.003f, 0.005f}));
}

TEST_F(SoundTest, LoopHasNoGapAndAlwaysComesToAnEnd) {
    Listener listener(MakeSound(".wav", Rising(500)));
    listener.voice.loops = true;
    List<float> heard = listener.Hear(1001);
    EXPECT_EQ(heard[499], 0.5f);
    // The sample after the 500th is the first again, with no silence between, and index 1000
    // begins the third round.
    EXPECT_EQ(heard[500], 0.001f);
    EXPECT_EQ(heard[1000], 0.001f);
    listener.voice.stopped = true;
    // A stopped voice fades to zero within these 100 samples, since breaking off at once would be
    // heard.
    EXPECT_NEAR(listener.Hear(100).back(), 0, 1e-6f) << "without a crackle";
    EXPECT_FALSE(listener.goesOn);

    // Three samples are too short to be looped, so the voice ends in spite of the setting.
    Listener tooShort(MakeSound(".wav", Rising(3)));
    tooShort.voice.loops = true;
    tooShort.Hear(10);
    EXPECT_FALSE(tooShort.goesOn);
}
