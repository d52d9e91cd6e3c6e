/*
 * Loads each built portrait and counts the drawn pixels along its left, upper and right edges,
 * where a single one fails the test.
 */
#include "content/Sources.h"
#include "platform/assets/BundleCache.h"
#include "platform/render/Texture.h"
#include "support/GameTest.h"

using PortraitsTest = GameTest;

// Only below, where the paper lies on which his words stand.
TEST_F(PortraitsTest, NobodyWhoSpeaksIsCutOff) {
    const std::filesystem::path built = BUILT_CONTENT;
    Ref<Bundle> bundle =
        OpenBundleFile("uitexture_unitportrait", built / "bundles/uitexture_unitportrait.archive");
    for (const std::filesystem::path& file : FilesIn(built / "unpacked/uitexture_unitportrait")) {
        Ref<Texture> portrait = bundle->Load<Texture>(file.stem().string());
        ASSERT_TRUE(portrait) << file;
        // The width serves as the height too, so a portrait must be at least as high as it is
        // wide.
        int nSide = portrait->Width(), nCut = 0;
        // The fourth byte of a pixel is its opacity.
        auto isDrawn = [&](int x, int y) { return portrait->Pixels()[(y * nSide + x) * 4 + 3] > 0; };
        for (int i = 0; i < nSide; ++i) nCut += isDrawn(i, 0) || isDrawn(0, i) || isDrawn(nSide - 1, i);
        EXPECT_EQ(nCut, 0) << file;
    }
}
