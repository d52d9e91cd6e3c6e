/*
 * Builds small scenes of plain coloured pictures and reads single pixels back to see what covers
 * what, and in which light. Almost all tests go through the fixture's Show, which makes a picture
 * from a white atlas entry and a tint, and Middle, which renders anew and returns the central
 * pixel. Changes to a scene therefore show without a frame passing, except where a test calls
 * Advance for its own reason. The screen is 100 pixels high for 10 units, so one unit is 10 pixels
 * until a test changes the size or the camera.
 */
#include "platform/render/Camera.h"
#include "platform/render/Lighting.h"
#include "platform/render/PictureGroup.h"
#include "platform/render/ScenePicture.h"
#include "support/GameTest.h"

namespace {

constexpr Color Red{1, 0, 0}, Green{0, 1, 0}, Blue{0, 0, 1}, Black{0, 0, 0};

// Sees 10 units in the height of the screen, and puts pictures of one colour before them.
class ScreenTest : public GameTest {
protected:
    ScreenTest() {
        Screen::SetSize(100, 100);
        camera = Object::Make("camera")->Add<Camera>();
        camera->SetFlatHeight(10);
    }

    Ref<ScenePicture> Show(const Color& color, const Vec3& place, Vec2 size) {
        Ref<ScenePicture> picture = Object::Make("picture")->Add<ScenePicture>();
        picture->SetPicture(&atlas, "white");
        picture->SetTint(color);
        picture->SetSize(size);
        picture->Owner().SetPosition(place);
        return picture;
    }
    Color Middle() { return Screen::TakePicture().At(50, 50); }

    Ref<Camera> camera;
    // Four pixels of four bytes each, all 255, so that the tint alone decides the colour. The
    // atlas below keeps a pointer to it and has to come after it.
    Texture white{"white", 2, 2, std::vector<std::uint8_t>(16, 255)};
    Atlas atlas{"atlas", &white, {{"white", {.area = {0, 0, 2, 2}}}}};
};

}

TEST_F(ScreenTest, PicturesAppearWhereTheCameraLooks) {
    Ref<ScenePicture> picture = Show(Red, {2, 3, 0}, {2, 2});
    ScreenPicture seen = Screen::TakePicture();
    // The centre is 50 + 2 * 10 across and 50 - 3 * 10 down, as y grows upwards in the scene but
    // downwards on the screen. The picture covers 60 to 80 across and 10 to 30 down.
    EXPECT_EQ(seen.At(70, 20), Red);
    EXPECT_EQ(seen.At(62, 12), Red);
    EXPECT_EQ(seen.At(58, 20), Black);
    EXPECT_EQ(seen.At(70, 32), Black);

    // Parts of the screen are counted from its lower left corner, so this is the lower right
    // quarter. On 200 pixels it begins at (100, 100), and the old pixel (70, 20) moves to (170,
    // 120).
    camera->SetScreenPart({0.5f, 0, 0.5f, 0.5f});
    Screen::SetSize(200, 200);
    seen = Screen::TakePicture();
    EXPECT_EQ(seen.At(170, 120), Red);
    picture->SetSize({50, 50});
    // The picture is now larger than the camera's part and would reach this pixel if it were not
    // clipped there.
    EXPECT_EQ(Screen::TakePicture().At(90, 150), Black);
    picture->SetPicture(&atlas, "unknown");
    EXPECT_EQ(Screen::TakePicture().At(170, 120), Black);
}

// A figure whose parts lie before and behind another one.
TEST_F(ScreenTest, GroupsCoverOthersAndFadeAsAWhole) {
    Ref<PictureGroup> figure = Object::Make("figure")->Add<PictureGroup>();
    Ref<ScenePicture> front = Show(Red, {0, 0, -1}, {4, 4}), back = Show(Green, {0, 0, 3}, {8, 8});
    Ref<ScenePicture> other = Show(Blue, {0, 0, 1}, {6, 6});
    for (const Ref<ScenePicture>& part : {front, back}) {
        part->SetActive(false);
        part->Owner().SetParent(&figure->Owner());
        part->SetMaterials({Material::Make(Shader::Find("Custom/Transparent"))});
        part->SetActive(true);
    }
    // Pixel 25 is 2.5 units left of the middle: inside the green and the blue picture but outside
    // the red one. Green lies at 3 and blue at 1, so only the group can bring it forward.
    EXPECT_EQ(Screen::TakePicture().At(25, 50), Green) << "the other one stands behind the whole figure";

    for (const Ref<ScenePicture>& part : {front, back})
        part->OwnMaterial()->SetColor("_Color", {1, 1, 1, 0.5f});
    Color seen = Middle();
    EXPECT_NEAR(seen.r, 0.5f, 0.02f);
    // Parts blended one after the other would leave a quarter of green: half of red over half of
    // green over blue.
    EXPECT_NEAR(seen.g, 0, 0.02f) << "its back shines through its front";
    EXPECT_NEAR(seen.b, 0.5f, 0.02f);
}

TEST_F(ScreenTest, NearerPicturesCoverFartherOnes) {
    Ref<ScenePicture> near = Show(Red, {0, 0, 1}, {4, 4}), far = Show(Green, {0, 0, 2}, {4, 4});
    EXPECT_EQ(Middle(), Red);
    // The sorting order counts before the distance.
    far->SetSortingOrder(1);
    EXPECT_EQ(Middle(), Green);

    far->Owner().SetLayer(3);
    // Layers are a mask of bits, and this one leaves out just layer 3, so the green picture is
    // left to the second camera.
    camera->SetLayers(~(1u << 3));
    EXPECT_EQ(Middle(), Red);
    Ref<Camera> front = Object::Make("front")->Add<Camera>();
    front->SetFlatHeight(10);
    front->SetLayers(1u << 3);
    EXPECT_EQ(Middle(), Green);
    // A camera of lower depth is drawn earlier, so the first camera's red now lies on top.
    front->SetDepth(-1);
    EXPECT_EQ(Middle(), Red);
    Destroy(near);
    // What the earlier camera drew stays visible where the later one has nothing to draw.
    EXPECT_EQ(Middle(), Green);
    front->SetEnabled(false);
    EXPECT_EQ(Middle(), Black);
}

TEST_F(ScreenTest, EffectInAWindowStandsAtItsDistanceOrJustBeforeItsWidget) {
    auto batch = [&](const Color& color, float z, int queue) {
        Ref<ScenePicture> picture = Show(color, {0, 0, z}, {4, 4});
        Ref<Material> material = Material::Make(Shader::Find("Unlit/Transparent Colored"));
        material->SetDrawQueue(queue);
        picture->SetMaterials({material});
        return picture;
    };
    Ref<ScenePicture> effect = Show(Green, {0, 0, -5}, {4, 4});
    batch(Red, 0, 3000);
    EXPECT_EQ(Middle(), Green);
    Ref<ScenePicture> message = batch(Blue, -300, 3002);
    // The message is far nearer than the effect, at -300 against -5.
    EXPECT_EQ(Middle(), Blue);
    effect->Owner().SetZ(-300);
    // At equal distance the effect, which has no material of its own yet, comes before the widget.
    EXPECT_EQ(Middle(), Green);

    effect->SetMaterials(message->Materials());
    // The effect must own its material before the queue changes, or the message sharing it would
    // get 3001 too. With 3001 against 3002 the message is drawn later and covers the effect.
    effect->OwnMaterial()->SetDrawQueue(3001);
    EXPECT_EQ(Middle(), Blue);
    message->SetEnabled(false);
    EXPECT_EQ(Middle(), Green);
}

TEST_F(ScreenTest, ChangedTexturesAreDrawnAnewAndGoneOnesNotAtAll) {
    Screen::ShowInMemory();
    Ref<ScenePicture> picture = Show({}, {0, 0, 0}, {4, 4});
    // Draws the white texture once, so that the write below has to replace pixels already in use.
    Advance();
    const std::uint8_t blue[] = {0, 0, 255, 255, 0, 0, 255, 255, 0, 0, 255, 255, 0, 0, 255, 255};
    white.Write(0, 0, 2, 2, blue);
    Advance();
    EXPECT_EQ(Middle(), Blue);

    auto other = std::make_unique<Texture>("other", 2, 2, std::vector<std::uint8_t>(16, 255));
    Atlas otherAtlas("other", other.get(), {{"white", {.area = {0, 0, 2, 2}}}});
    picture->SetPicture(&otherAtlas, "white");
    EXPECT_EQ(Middle(), Color());
    EXPECT_EQ(other->References(), 1) << "being drawn keeps a picture loaded, and not only its atlas";
    // The atlas outlives its texture here, and drawing has to notice that the texture is gone.
    other.reset();
    EXPECT_EQ(Middle(), Black);
}

TEST_F(ScreenTest, NeighboursOfOneTextureAreDrawnTogether) {
    Screen::ShowInMemory();
    // Fills 5 columns and 4 rows with touching pictures of one atlas; a single draw call has to
    // carry all 20.
    for (int i = 0; i < 20; ++i) Show(Red, {i % 5, i / 5, 0}, {1, 1});
    Advance();
    EXPECT_EQ(Screen::DrawCalls(), 1);
}

TEST_F(ScreenTest, GroundThatReachesBehindTheCameraIsCutOff) {
    camera->SetFlatHeight(0);
    Ref<ScenePicture> ground = Show(Green, {0, -1, 0}, {100, 100});
    ground->Owner().SetAngles({90, 0, 0});
    ScreenPicture seen = Screen::TakePicture();
    EXPECT_EQ(seen.At(50, 99), Green);
    EXPECT_EQ(seen.At(50, 55), Green);
    EXPECT_EQ(seen.At(50, 45), Black);
}

TEST_F(ScreenTest, WorldIsShownInTheLightOfItsLevel) {
    constexpr Color Yellow{1, 1, 0}, White;
    Ref<ScenePicture> picture = Show(White, {0, 0, 5}, {9, 9});
    Ref<LevelLight> level = Object::Make("level")->Add<LevelLight>();
    Lighting::SetBaked(Yellow);
    EXPECT_EQ(Middle(), White) << "the interface has no light";
    camera->SetFlatHeight(0);
    EXPECT_EQ(Middle(), Yellow);

    Ref<Light> light = Object::Make("light")->Add<Light>();
    light->SetTint(Red);
    light->SetIntensity(4);
    // Red stays full, green falls from FF to 99 and blue stays at none.
    EXPECT_EQ(Middle(), Color::FromHex(0xFF9900));
    Lighting::SetSurrounding(Blue);
    EXPECT_EQ(Middle(), Color::FromHex(0xFF9900));
    Lighting::SetBaked({});
    // The surrounding light had no effect while the baked one was yellow; it takes over once that
    // is set back to its default.
    EXPECT_EQ(Middle(), Blue);

    picture->SetMaterials({Material::Make(Shader::Find("Custom/BRDF"))});
    EXPECT_EQ(Middle(), Blue);
    picture->OwnMaterial()->SetShader(Shader::Find("Custom/SelfIllumin"));
    picture->OwnMaterial()->SetColor(Material::MainColor, White);
    picture->SetTint(Color::FromHex(0x666666));
    // This shader shows the tint as it is, whatever the light.
    EXPECT_EQ(Middle(), Color::FromHex(0x666666));
    picture->SetTint(White);

    picture->SetMaterials({});
    Destroy(&light->Owner());
    Destroy(&level->Owner());
    // Destruction is carried out as the frame advances. Without the level's light the picture has
    // its plain colour again.
    Advance();
    EXPECT_EQ(Middle(), White);
}

TEST_F(ScreenTest, AbsurdPlacesAndSizesAreHarmless) {
    float infinite = std::numeric_limits<float>::infinity();
    for (float value : {1e30f, -1e30f, 1e8f, infinite, std::nanf("")}) {
        Show(Red, {value, 0, 0}, {1, 1});
        Show(Red, {0, 0, 0}, {value, 1});
    }
    // It lies nearer than the red pictures, so the middle is blue only if none of the absurd
    // values spoils the drawing of the rest.
    Show(Blue, {0, 0, -1}, {1e6f, 1e6f});
    EXPECT_EQ(Middle(), Blue);
}

TEST_F(ScreenTest, PictureIsSavedWithoutADisplay) {
    std::filesystem::path file =
        std::filesystem::temp_directory_path() / fmt::format("screen-{}.png", ::getpid());
    EXPECT_TRUE(Screen::SavePicture(file));
    EXPECT_GT(std::filesystem::file_size(file), 0u);
    std::filesystem::remove(file);
    // The file was just removed, so the path leads through a folder that does not exist.
    EXPECT_FALSE(Screen::SavePicture(file / "nowhere.png"));
}
