/*
 * Decodes the built sounds sample by sample and holds their loudness, peak and ends against limits
 * for each bundle.
 */
#include "content/Sources.h"
#include "platform/assets/Files.h"
#include "platform/audio/SoundReader.h"

#include <gtest/gtest.h>

namespace {

struct Measured {
    float fPeak = 0, fLoudest = 0; // the loudest twentieth of a second, in decibels
    float fEdges = 0;              // the height with which it begins or ends
};

Measured Measure(const std::filesystem::path& file) {
    auto data = std::make_shared<SoundData>();
    data->bytes = ReadFile(file, 1 << 26).value();
    SoundReader reader(data);
    // At 44100 samples per second a part has 2205.
    int nPart = reader.SamplesPerSecond() / 20, nCount = 0;
    Measured sound;
    float fPower = 0;
    Vec2 sample(0);
    while (reader.Take(sample)) {
        float fHeight = std::abs(sample.x);
        if (nCount == 0) sound.fEdges = fHeight;
        sound.fPeak = std::max(sound.fPeak, fHeight);
        fPower += fHeight * fHeight;
        // A rest shorter than a part is left out. A sound without one full part keeps fLoudest at
        // 0 and fails the upper limit.
        if (++nCount % nPart) continue;
        // The small addend keeps the logarithm finite: a silent part gives -90. Taking the power
        // also resets it for the next part.
        float fLoudness = 10 * std::log10(std::exchange(fPower, 0) / static_cast<float>(nPart) + 1e-9f);
        // The first part replaces the initial 0, which would otherwise win over the negative
        // values that follow.
        sound.fLoudest = nCount == nPart ? fLoudness : std::max(sound.fLoudest, fLoudness);
    }
    sound.fEdges = std::max(sound.fEdges, std::abs(sample.x));
    return sound;
}

}

// Music lies below what happens in the game.
TEST(SoundsTest, AreNeitherTooLoudNorTooQuietAndDontClick) {
    struct Case {
        std::string_view strBundle;
        float fQuietest, fLoudest;
    };
    for (const Case& c : {Case{"Sound_BGM", -21, -17}, {"Sound_Effect", -21, -8}, {"Sound_UI", -22, -8}})
        for (const std::filesystem::path& file :
             FilesIn(std::filesystem::path(BUILT_CONTENT) / "unpacked" / c.strBundle)) {
            Measured sound = Measure(file);
            EXPECT_GT(sound.fLoudest, c.fQuietest) << file;
            EXPECT_LT(sound.fLoudest, c.fLoudest) << file;
            EXPECT_LT(sound.fPeak, 0.95f) << file;
            EXPECT_LT(sound.fEdges, 0.02f) << file;
        }
}
