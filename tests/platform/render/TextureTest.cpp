/*
 * Packs small files into bundles in memory and loads them back as textures, atlases and materials,
 * to see that good ones arrive whole and bad ones give none with an error that names the file. The
 * expected error is announced before the load that raises it. Pictures are made with SDL, saved as
 * PNG in the test's folder and read again as bytes.
 */
#include "platform/render/Texture.h"
#include "platform/assets/Bundle.h"
#include "platform/assets/Files.h"
#include "platform/render/Material.h"
#include "support/GameTest.h"

#include <SDL_image.h>

#include <fstream>

namespace {

class TextureTest : public GameTest {
protected:
    TextureTest() { Texture::IsUnpackedLate = false; }

    // The bytes of a small picture.
    std::string MakeNoise() {
        std::string file = (Folder() / "noise.png").string();
        SDL_Surface* noise = SDL_CreateRGBSurfaceWithFormat(0, 8, 8, 32, SDL_PIXELFORMAT_RGBA32);
        // 8 * 8 pixels of 4 bytes are 256 bytes. As 97 is odd, i * 97 cut to a byte takes each
        // value from 0 to 255 once, so misplaced bytes do not go unnoticed.
        for (int i = 0; i < 256; ++i)
            static_cast<std::uint8_t*>(noise->pixels)[i] = static_cast<std::uint8_t>(i * 97);
        IMG_SavePNG(noise, file.c_str());
        SDL_FreeSurface(noise);
        std::ifstream stream(file, std::ios::binary);
        return {std::istreambuf_iterator<char>(stream), {}};
    }
};

}

TEST_F(TextureTest, MaterialFindsItsPictureAlsoWhereAnotherMaterialBearsTheSameName) {
    Ref<Bundle> bundle = OpenBundle(
        "ui", MakeBundle({{"Sky.png", MakeNoise()},
                          {"Sky.material", R"(<Material shader="Unlit/Opaque" _MainTex="Sky"/>)"},
                          {"Dusk.material", R"(<Material shader="Unlit/Opaque" _MainTex="Sky"/>)"}}));
    // "Sky" names both a picture and a material, so the lookup has to go by kind as well. When
    // Dusk loads, the material called Sky has been loaded before it.
    for (const char* name : {"Sky", "Dusk"}) EXPECT_TRUE(bundle->Load<Material>(name)->TextureOf()) << name;
}

TEST_F(TextureTest, SmallBundleCanNotTakeAllMemory) {
    constexpr int Side = 64, Fitting = 4;
    // Room for four unpacked pictures: 64 * 64 * 4 is 16384 bytes each, 65536 together. The file
    // holds one byte a pixel before compression, so its own size says little about the memory
    // needed.
    Texture::GreatestSum = Fitting * Side * Side * 4;
    std::string file = (Folder() / "sky.png").string();
    SDL_Surface* sky = SDL_CreateRGBSurfaceWithFormat(0, Side, Side, 8, SDL_PIXELFORMAT_INDEX8);
    IMG_SavePNG(sky, file.c_str());
    SDL_FreeSurface(sky);
    std::string bytes = ReadFile(file).value();
    Ref<Bundle> bundle = OpenBundle("ui", MakeBundle({{"a.png", bytes}, {"b.png", bytes}, {"c.png", bytes}}));

    List<Ref<Asset>> held;
    // Three held textures leave room for one more. They count by their sides, although they are
    // given no bytes.
    for (int i = 1; i < Fitting; ++i)
        held.push_back(Assets::Add(std::make_unique<Texture>("", Side, Side, std::vector<std::uint8_t>())));
    // The result is dropped at once, so its room can go to "b". That one is held, which makes
    // four, and "c" no longer fits.
    EXPECT_TRUE(bundle->Load<Texture>("a"));
    Ref<Texture> last = bundle->Load<Texture>("b");
    EXPECT_TRUE(last) << "nobody uses the one before";
    ExpectError("ui/c.png: all pictures together are too large");
    EXPECT_FALSE(bundle->Load<Texture>("c"));
}

TEST_F(TextureTest, BrokenPicturesGiveNone) {
    std::string sound = MakeNoise(), giant = sound;
    // A PNG keeps its width from byte 16 and its height from byte 20, highest byte first. Both go
    // from 8 to 0x7F000008, over two thousand million.
    giant[16] = giant[20] = 0x7F;

    Ref<Bundle> bundle = OpenBundle("ui", MakeBundle({{"sound.png", sound},
                                                      {"cut.png", sound.substr(0, sound.size() / 2)},
                                                      {"giant.png", giant},
                                                      {"text.png", "no picture"},
                                                      {"sound.atlas", "0 0 4 8 1 1 1 1 1 half of it\n"},
                                                      {"text.atlas", ""},
                                                      {"outside.png", sound},
                                                      {"outside.atlas", "4 0 8 8 1 0 0 0 0 a\n"},
                                                      {"wrong.png", sound},
                                                      {"wrong.atlas", "4 0 x 8 1 0 0 0 0 a\n"}}));
    Ref<Texture> texture = bundle->Load<Texture>("sound");
    EXPECT_EQ(texture->Width(), 8);
    // The last byte is 255 * 97 = 24735, which leaves 159 after division by 256.
    EXPECT_EQ(texture->Pixels()[255], static_cast<std::uint8_t>(255 * 97));
    // The first four numbers are the area, here the left half, and the name runs to the end of the
    // line, spaces included.
    EXPECT_EQ(bundle->Load<Atlas>("sound")->Find("half of it")->area, (Rect{0, 0, 4, 8}));

    for (const char* picture : {"cut", "giant", "text"}) {
        ExpectError(fmt::format("ui/{}.png: ", picture));
        EXPECT_FALSE(bundle->Load<Texture>(picture)) << picture;
    }
    // One is empty beside a broken picture, one has an area from 4 to 12 in a picture 8 wide, and
    // one has a letter for a number.
    for (const char* atlas : {"text", "outside", "wrong"}) {
        ExpectError(fmt::format("ui/{}.atlas: ", atlas));
        EXPECT_FALSE(bundle->Load<Atlas>(atlas)) << atlas;
    }
}
