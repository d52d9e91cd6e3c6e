/*
 * Renders endless rows and a surrounding panorama through a perspective camera and compares pixels
 * of the finished screen. The fixture dresses each piece of scenery in one shared material, whose
 * texture has four columns of plain colour, so the colour of a pixel tells which part of the
 * picture landed there. Black means that nothing was drawn.
 */
#include "platform/render/Scenery.h"
#include "platform/render/Camera.h"
#include "support/GameTest.h"

namespace {

constexpr Color Red{1, 0, 0}, Green{0, 1, 0}, Blue{0, 0, 1}, White, Black{0, 0, 0};

Texture FourColumns() {
    constexpr int Width = 32;
    std::vector<std::uint8_t> pixels;
    // With 32 pixels, x * 4 / 32 gives red for 0 to 7, green for 8 to 15, blue for 16 to 23 and
    // white for 24 to 31.
    for (int x = 0; x < Width; ++x)
        for (const Color& color : {std::array{Red, Green, Blue, White}[x * 4 / Width]})
            pixels.insert(pixels.end(), {std::uint8_t(color.r * 255), std::uint8_t(color.g * 255),
                                         std::uint8_t(color.b * 255), 255});
    return {"columns", Width, 1, std::move(pixels)};
}

// A camera that stands 3 above the origin and looks ahead.
class SceneryTest : public GameTest {
protected:
    SceneryTest() {
        Screen::SetSize(320, 180);
        camera = Object::Make("camera")->Add<Camera>();
        camera->Owner().SetPosition({0, 3, 0});
    }

    template <class Kind> Ref<Kind> Show(const Vec3& place, const Vec3& turn) {
        Ref<Kind> shown = Object::Make("scenery")->Add<Kind>();
        shown->SetMaterials({look});
        shown->Owner().SetPosition(place);
        shown->Owner().SetAngles(turn);
        return shown;
    }
    // How many pixels between two lines have this colour.
    int Count(const Color& color, int from = 0, int to = 180) {
        ScreenPicture seen = Screen::TakePicture();
        int count = 0;
        for (int y = from; y < to; ++y)
            for (int x = 0; x < 320; ++x) count += seen.At(x, y) == color;
        return count;
    }

    Ref<Camera> camera;
    // Must stay declared before the material below, whose initializer takes its address; members
    // are built in this order and destroyed in the opposite one.
    Texture columns = FourColumns();
    Ref<Material> look = [&] {
        Ref<Material> made = Material::Make(Shader::Find("Unlit/Opaque"));
        made->SetTexture(Material::MainTexture, &columns);
        return made;
    }();
};

}

TEST_F(SceneryTest, GroundGoesOnForeverWithoutGaps) {
    look->SetOffset(Material::MainTexture, {0.375f, 0});
    // A horizontal scale of 0 leaves just the offset: 0.375 * 32 is column 12, the middle of
    // green.
    look->SetScale(Material::MainTexture, {0, 1}); // all green
    Show<PictureRow>({0, 0, 30}, {90, 0, 0})->SetSize({7, 80});
    for (float x : {0.0f, 3.4f, -5000.0f})
        for (const Vec3& turn : {Vec3(35, 0, 0), Vec3(35, 28, 3), Vec3(40, -60, -1)}) {
            camera->Owner().SetX(x);
            camera->Owner().SetAngles(turn);
            EXPECT_EQ(Count(Green, 30), 320 * 150) << x << " " << turn.y;
        }
}

TEST_F(SceneryTest, RowsStandToTheRightAndAreOpenFromBehind) {
    Ref<PictureRow> row = Show<PictureRow>({0, 3, 10}, {0, 0, 0});
    row->SetSize({2, 2});
    // Two pictures end the row: 12 pixels either side of the middle lie in the first, 20 and 43 to
    // the right in the second, and 51 is past both.
    row->m_count = 2;
    ScreenPicture seen = Screen::TakePicture();
    EXPECT_EQ(seen.At(160 - 12, 90), Red);
    EXPECT_EQ(seen.At(160 + 12, 90), White);
    EXPECT_EQ(seen.At(160 + 20, 90), Red);
    EXPECT_EQ(seen.At(160 + 43, 90), White);
    EXPECT_EQ(seen.At(160 + 51, 90), Black);

    camera->Owner().SetPosition({0, 3, 20});
    camera->Owner().SetAngles({0, 180, 0});
    EXPECT_LT(Count(Black), 320 * 180);
    row->SetOneSided(true);
    EXPECT_EQ(Count(Black), 320 * 180);
    camera->Owner().SetPosition({0, 3, 0});
    camera->Owner().SetAngles({0, 0, 0});
    EXPECT_LT(Count(Black), 320 * 180);
}

TEST_F(SceneryTest, HorizonSurroundsWhoeverLooks) {
    Ref<Panorama> sky = Show<Panorama>({0, 0, 0}, {0, 0, 0});
    // One picture now spans the whole circle, 90 degrees to a column, so a turn of 45 meets the
    // middle of red and -45 equals 315.
    sky->m_width = 360;
    struct {
        float turn;
        Color ahead;
    } cases[] = {{45, Red}, {135, Green}, {225, Blue}, {315, White}, {-45, White}};
    for (auto& [turn, ahead] : cases) {
        camera->Owner().SetAngles({0, turn, 0});
        EXPECT_EQ(Screen::TakePicture().At(160, 90), ahead) << turn;
        // Moving far away between the cases must change nothing, because the panorama goes with
        // the camera.
        camera->Owner().SetPosition({turn * 1000, 50, -7});
    }
    for (float pitch : {-85.0f, -40.0f, 60.0f}) {
        camera->Owner().SetAngles({pitch, 10, 5});
        EXPECT_EQ(Count(Black), 0) << pitch;
    }
}
