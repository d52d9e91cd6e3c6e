/*
 * Feeds triangles straight to a canvas that draws in memory and compares the pixels it reads back,
 * without scene or camera. Most tests use Drawn, which runs the needed order of Begin, Draw and
 * Read on a fresh canvas; the last one keeps a canvas open to change a texture between two draws.
 * Vertices hold a place in pixels, a place in the texture from 0 to 1 and a default colour, and
 * indices take them in threes.
 */
#include "platform/render/SdlCanvas.h"
#include "support/GameTest.h"

namespace {

constexpr Color Red{1, 0, 0}, Green{0, 1, 0}, Black{0, 0, 0};

// Its left half is red, its right half green.
Texture Halves(int side) {
    std::vector<std::uint8_t> pixels;
    for (int i = 0; i < side * side; ++i) {
        // The column is i % side, so with a side of 2 the pixels 0 and 2 are red, 1 and 3 green.
        bool left = i % side < side / 2;
        pixels.insert(pixels.end(), {std::uint8_t(left ? 255 : 0), std::uint8_t(left ? 0 : 255), 0, 255});
    }
    return {"halves", side, side, std::move(pixels)};
}

// What a canvas without a graphics card makes of it.
ScreenPicture Drawn(Texture& texture, Vec2 size, std::span<const Vertex> vertices,
                    std::span<const int> indices) {
    SdlCanvas canvas(int(size.x), int(size.y));
    canvas.Begin(int(size.x), int(size.y));
    canvas.Draw(&texture, vertices, indices, Blend2D::Alpha);
    return canvas.Read();
}

}

using SdlCanvasTest = GameTest;

TEST_F(SdlCanvasTest, LargeTiltedPicturesAreDrawnWithoutAGraphicsCard) {
    Texture texture = Halves(1024);
    // The middle line goes from the upper middle of the screen to the lower one, slightly aslant.
    Vertex corners[] = {{{-1500, -700}, {0, 0}, {}},
                        {{2700, -640}, {1, 0}, {}},
                        {{2780, 1400}, {1, 1}, {}},
                        {{-1420, 1340}, {0, 1}, {}}};
    int indices[] = {0, 1, 2, 0, 2, 3};
    ScreenPicture seen = Drawn(texture, {1280, 720}, corners, indices);
    for (int y = 0; y < 720; ++y)
        for (int x = 0; x < 1280; ++x) {
            // The border between the colours runs from (600, -670) to (680, 1370), which crosses
            // the screen from about x = 626 at the top to 655 at the bottom. The skipped strip
            // holds all of it.
            if (x > 600 && x < 680) continue;
            ASSERT_EQ(seen.At(x, y), x < 640 ? Red : Green) << x << " " << y;
        }
}

// They are drawn piece by piece.
TEST_F(SdlCanvasTest, LargePicturesHaveNoSeamsWithoutAGraphicsCard) {
    constexpr int width = 1280, height = 720;
    std::vector<std::uint8_t> pixels; // no two of them alike
    // The three colour bytes spell the index itself. 921600 pixels fit into 24 bits, so a shifted,
    // doubled or missing line between pieces would show as wrong values.
    for (int i = 0; i < width * height; ++i)
        pixels.insert(pixels.end(), {std::uint8_t(i), std::uint8_t(i >> 8), std::uint8_t(i >> 16), 255});
    Texture texture("backdrop", width, height, pixels);
    Vertex corners[] = {{{0, 0}, {0, 0}, {}},
                        {{width, 0}, {1, 0}, {}},
                        {{width, height}, {1, 1}, {}},
                        {{0, height}, {0, 1}, {}}};
    int indices[] = {0, 1, 2, 2, 3, 0};
    ScreenPicture seen = Drawn(texture, {width, height}, corners, indices);
    int wrong = 0;
    // The canvas gives three bytes a pixel, the texture has four. Byte 7 of the screen is the
    // green of pixel 2 and is compared with byte 2 * 4 + 1 = 9.
    for (std::size_t i = 0; i < seen.pixels.size(); ++i) wrong += seen.pixels[i] != pixels[i / 3 * 4 + i % 3];
    EXPECT_EQ(wrong, 0);
}

TEST_F(SdlCanvasTest, LargePicturesTurnWithoutAGraphicsCard) {
    constexpr int side = 1024;
    std::vector<std::uint8_t> pixels; // redder to the right, greener downwards
    for (int i = 0; i < side * side; ++i)
        pixels.insert(pixels.end(), {std::uint8_t(i % side / 4), std::uint8_t(i / side / 4), 0, 255});
    Texture texture("backdrop", side, side, pixels);
    // An eighth of a turn about the middle of the screen
    Vertex corners[] = {{{640, -1040}, {0, 0}, {}},
                        {{2040, 360}, {1, 0}, {}},
                        {{640, 1760}, {1, 1}, {}},
                        {{-760, 360}, {0, 1}, {}}};
    int indices[] = {0, 1, 2, 2, 3, 0};
    ScreenPicture seen = Drawn(texture, {1280, 720}, corners, indices);
    for (int y = 0; y < 720; ++y)
        for (int x = 0; x < 1280; ++x) {
            // Undoes the turn: way starts at the corner with uv (0, 0), and both sides of the
            // square run 1400 across and 1400 down or back. The middle of the screen gives way (0,
            // 1400) and so uv (0.5, 0.5).
            Vec2 way(x - 640, y + 1040), uv = Vec2(way.x + way.y, way.y - way.x) / 2800.0f;
            Color color = seen.At(x, y);
            // The byte grows by 1 every 4 pixels, so red is nearly u itself; 0.02 allows about 5
            // steps of 255.
            ASSERT_NEAR(color.r, uv.x, 0.02f) << x << " " << y;
            ASSERT_NEAR(color.g, uv.y, 0.02f) << x << " " << y;
        }
}

TEST_F(SdlCanvasTest, SlantingPicturesAreNoRectangles) {
    Texture texture = Halves(2);
    Vertex corners[] = {
        {{10, 10}, {0, 0}, {}}, {{50, 10}, {0, 1}, {}}, {{90, 50}, {0, 1}, {}}, {{50, 50}, {0, 0}, {}}};
    int indices[] = {3, 0, 1, 1, 2, 3};
    ScreenPicture seen = Drawn(texture, {100, 100}, corners, indices);
    // This point lies in the first triangle and the next one in the second, on either side of the
    // diagonal at x = 50.
    EXPECT_EQ(seen.At(40, 20), Red);
    EXPECT_EQ(seen.At(60, 40), Red);
    // Inside the box around the corners, but at y = 20 the picture ends at x = 60. Filling the box
    // would paint it red.
    EXPECT_EQ(seen.At(80, 20), Black);
}

// As the page of letters does when a window brings new ones.
TEST_F(SdlCanvasTest, PictureThatChangesWithinAFrameStaysAsItWasWhereItIsDrawnAlready) {
    Texture texture = Halves(2);
    SdlCanvas canvas(100, 100);
    canvas.Begin(100, 100);
    for (float x : {0.0f, 50.0f}) {
        Vertex corners[] = {{{x, 0}, {0, 0}, {}},
                            {{x + 40, 0}, {0, 0}, {}},
                            {{x + 40, 100}, {0, 1}, {}},
                            {{x, 100}, {0, 1}, {}}};
        int indices[] = {0, 1, 2, 0, 2, 3};
        canvas.Draw(&texture, corners, indices, Blend2D::Alpha);
        std::uint8_t green[] = {0, 255, 0, 255, 0, 255, 0, 255};
        // Turns the left column green, the only one that the vertices use, after the draw call and
        // before the canvas is read. The first strip must keep the red it was drawn with.
        texture.Write(0, 0, 1, 2, green);
    }
    ScreenPicture seen = canvas.Read();
    EXPECT_EQ(seen.At(20, 50), Red);
    EXPECT_EQ(seen.At(70, 50), Green);
}
