/*
 * Draws small scenes of coloured squares and compares single pixels with what the widgets should
 * show. The fixture sets up a camera, a window and a panel; most tests put squares below the
 * window and ask for the colour at a spot. Asking runs a frame first, so whatever a test changed
 * before the question is already drawn. Order, corners, sizes and positions are also read from the
 * objects directly.
 */
#include "platform/ui/Panel.h"
#include "platform/render/Camera.h"
#include "platform/ui/Anchor.h"
#include "platform/ui/FrontOrder.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "support/GameTest.h"

namespace {

constexpr std::uint32_t Black = 0x000000, White = 0xFFFFFF, Red = 0xFF0000, Green = 0x00FF00, Blue = 0x0000FF;

// Each colour fills a square of the texture; without a graphics card single pixels are drawn imprecisely.
constexpr int Cell = 16;

// Colours are listed row by row, the top row first. With two columns, pixel (20, 5) takes colour 5
// / 16 * 2 + 20 / 16 = 1, the second one.
Ref<Texture> MakeTexture(int columns, int rows, const List<std::uint32_t>& colors) {
    std::vector<std::uint8_t> pixels;
    for (int y = 0; y < rows * Cell; ++y) {
        for (int x = 0; x < columns * Cell; ++x) {
            std::uint32_t rgb = colors[y / Cell * columns + x / Cell];
            // The cast keeps the lowest byte, so the shifts need no mask. The fourth byte makes
            // the pixel opaque.
            for (std::uint32_t part : {rgb >> 16, rgb >> 8, rgb, 0xFFu})
                pixels.push_back(static_cast<std::uint8_t>(part));
        }
    }
    // Owns the textures until the program ends, so the returned Ref stays good in whichever test
    // asked for it.
    static List<std::unique_ptr<Texture>> made;
    return made
        .emplace_back(std::make_unique<Texture>("made", columns * Cell, rows * Cell, std::move(pixels)))
        .get();
}

// A window in the middle of the screen, on which a unit is a pixel.
class PanelTest : public GameTest {
protected:
    // The camera stands at z -1000, so of two widgets the one with the lower z is nearer.
    PanelTest() {
        camera->SetFlatHeight(720);
        camera->Owner().SetZ(-1000);
    }

    static Ref<Picture> AddSquare(const Ref<Object>& parent, std::uint32_t color, Vec3 place = Vec3(0),
                                  float size = 20) {
        // Made once and shared, so squares differ by tint alone and can go into one draw call.
        static Ref<Texture> white = MakeTexture(1, 1, {White});
        Ref<Object> object = Object::Make("square", parent);
        object->SetPosition(place);
        Ref<Picture> square = object->Add<Picture>();
        square->SetTexture(white);
        square->SetTint(Color::FromHex(color));
        square->SetWidth(size);
        square->SetHeight(size);
        return square;
    }

    // From the middle of the screen, y upward. Colours come out in steps of 255.
    std::uint32_t Seen(int x, int y) {
        Advance();
        Color color = Screen::TakePicture().At(640 + x, 359 - y);
        // Adding a half rounds to the nearest step, so 128 / 255 comes back as 128 even if the
        // float lies slightly below it.
        auto part = [](float value) { return ToWhole<std::uint32_t>(value * 255 + 0.5f); };
        return part(color.r) << 16 | part(color.g) << 8 | part(color.b);
    }

    Ref<Camera> camera = Object::Make("camera")->Add<Camera>();
    Ref<Object> window = Object::Make("window");
    // Initialised from the window, so it has to be declared after it.
    Ref<Panel> panel = window->Add<Panel>();
};

}

TEST_F(PanelTest, FrontOrderIsTheSameForDrawingAndTouch) {
    struct Place {
        float z;
        int panel, depth;
    };
    // The nearer one first. The other is the later child, which wins only when all else is equal.
    const std::pair<Place, Place> cases[] = {
        {{-1, 0, 0}, {0, 9, 9}},
        {{0, 1, 0}, {0, 0, 9}},
        {{0, 0, 1}, {0, 0, 0}},
    };
    auto add = [](const Place& place, std::uint32_t color) {
        Ref<Object> around = Object::Make("window");
        around->Add<Panel>()->SetNumber(place.panel);
        Ref<Picture> square = AddSquare(around, color, {0, 0, place.z});
        square->SetDepth(place.depth);
        return square;
    };
    // The z outweighs the panel number, and that outweighs the depth: in the first case -1 wins
    // against a 9 in both.
    for (const auto& [near, far] : cases) {
        Ref<Picture> a = add(near, Red), b = add(far, Blue);
        EXPECT_TRUE(IsInFront(a->Owner(), b->Owner()));
        EXPECT_FALSE(IsInFront(b->Owner(), a->Owner()));
        EXPECT_EQ(Seen(0, 0), Red);
        Destroy(a->Owner().Parent());
        Destroy(b->Owner().Parent());
    }

    Ref<Picture> earlier = AddSquare(window, Red), later = AddSquare(window, Blue);
    EXPECT_TRUE(IsInFront(later->Owner(), earlier->Owner()));
    EXPECT_EQ(Seen(0, 0), Blue);
    // Index 1 is the last place of two, so the earlier square now counts as the later child.
    earlier->Owner().SetPositionAmongChildren(1);
    EXPECT_TRUE(IsInFront(earlier->Owner(), later->Owner()));
    EXPECT_EQ(Seen(0, 0), Red);

    // The number given here counts before the widgets do: by the widgets alone the earlier square
    // would be in front.
    FrontPlace nearCamera(later->Owner(), 1), farCamera(earlier->Owner(), 0);
    EXPECT_TRUE(IsInFront(nearCamera, farCamera));
}

TEST_F(PanelTest, BareColliderStandsBehindTheWidgetsOfItsOwnButton) {
    Ref<Object> row = Object::Make("row", window);
    Ref<Picture> icon = AddSquare(row, Red), button = AddSquare(row, Blue);
    icon->SetDepth(3);
    button->SetDepth(5);
    Ref<Picture> backdrop = AddSquare(window, White);
    backdrop->SetDepth(2);
    // The row has no widget, so its place has to come from those below it: in front of depth 2,
    // but behind the button at depth 5.
    EXPECT_TRUE(IsInFront(*row, backdrop->Owner()));
    EXPECT_TRUE(IsInFront(button->Owner(), *row));
}

TEST_F(PanelTest, ManyWidgetsNeedFewDrawCallsAndStillCoverEachOther) {
    Ref<Texture> other = MakeTexture(1, 1, {White});
    for (int i = 0; i < 300; ++i) {
        // Thirty columns are 40 apart and ten rows 60 apart, so squares of 30 don't touch their
        // neighbours and can be drawn together by texture. Number 165 lands at (0, 0).
        Vec3 place(static_cast<float>(i % 30) * 40 - 600, static_cast<float>(i / 30) * 60 - 300, 0);
        AddSquare(window, Red, place, 30);
        AddSquare(window, Blue, place, 20)->SetTexture(other);
    }
    Screen::ShowInMemory();
    EXPECT_EQ(Seen(0, 0), Blue);
    EXPECT_EQ(Seen(12, 0), Red);
    EXPECT_LE(Screen::DrawCalls(), 5);

    // This one can't go with the other red ones: blue lies between.
    AddSquare(window, Green, {0, 0, 0}, 10);
    EXPECT_EQ(Seen(0, 0), Green);
    EXPECT_EQ(Seen(8, 0), Blue);
}

TEST_F(PanelTest, WhatChangesIsSeenInTheNextFrame) {
    Ref<Picture> square = AddSquare(window, Red);
    EXPECT_EQ(Seen(0, 0), Red);
    square->SetTint(Color::FromHex(Green));
    EXPECT_EQ(Seen(0, 0), Green);
    window->SetX(100);
    EXPECT_EQ(Seen(0, 0), Black);
    EXPECT_EQ(Seen(100, 0), Green);
    square->SetActive(false);
    EXPECT_EQ(Seen(100, 0), Black);
    square->SetActive(true);
    EXPECT_EQ(Seen(100, 0), Green);

    Ref<Object> hidden = Object::Make("hidden");
    hidden->SetActive(false);
    // The square itself stays active; a parent that is off is enough to hide it.
    square->Owner().SetParent(hidden);
    EXPECT_EQ(Seen(100, 0), Black);
    square->Owner().SetParent(window);
    EXPECT_EQ(Seen(100, 0), Green);
    Destroy(Ref<Component>(square));
    EXPECT_EQ(Seen(100, 0), Black);
}

TEST_F(PanelTest, PictureOfAnUnloadedTextureIsGoneAndNoWhiteBox) {
    auto texture =
        std::make_unique<Texture>("going", Cell, Cell, std::vector<std::uint8_t>(Cell * Cell * 4, 255));
    Ref<Picture> square = AddSquare(window, White);
    square->SetTexture(texture.get());
    EXPECT_EQ(Seen(0, 0), White);
    // The picture still refers to the texture that goes away here.
    texture.reset();
    EXPECT_EQ(Seen(0, 0), Black);
    // Moving changes the square's place on the screen, which must not bring it back.
    window->SetX(5);
    EXPECT_EQ(Seen(0, 0), Black);
}

TEST_F(PanelTest, AlphaCoversEverythingBelow) {
    Ref<Picture> frame = AddSquare(window, Blue);
    // The page has a panel of its own, yet still takes on the alpha of the frame and of the
    // window's panel.
    Ref<Object> page = Object::Make("page", &frame->Owner());
    page->Add<Panel>()->SetNumber(1);
    AddSquare(page, Red, {50, 0, 0});
    EXPECT_EQ(Seen(50, 0), Red);
    frame->SetAlpha(0.5f);
    EXPECT_EQ(Seen(50, 0), 0x800000u);
    panel->SetAlpha(0.5f);
    // The factors multiply on the way down: 0.5 * 0.5 leaves a quarter, 0x40 of 0xFF.
    EXPECT_EQ(Seen(50, 0), 0x400000u);
    EXPECT_EQ(Seen(0, 0), 0x000040u);

    // Kept as set, but nothing gets brighter than it is.
    panel->SetAlpha(-3);
    EXPECT_EQ(panel->Alpha(), -3);
    EXPECT_EQ(Seen(50, 0), Black);
    panel->SetAlpha(7);
    frame->SetAlpha(7);
    frame->SetTint({255, 0, 0, 7});
    EXPECT_EQ(frame->Tint().r, 255);
    EXPECT_EQ(Seen(0, 0), Red);
}

TEST_F(PanelTest, PanelShowsItsClipRegionAlone) {
    AddSquare(window, Red, {0, 0, 0}, 200);
    // Middle (10, 0), size 40 by 20: the region spans x from -10 to 30 and y from -10 to 10.
    panel->SetClipRegion({10, 0, 40, 20});
    EXPECT_EQ(Seen(-9, 0), Red);
    EXPECT_EQ(Seen(-12, 0), Black);
    EXPECT_EQ(Seen(29, 9), Red);
    EXPECT_EQ(Seen(29, 11), Black);

    // A scrolled page: the panel goes one way, its region the other.
    window->SetY(50);
    panel->SetClipOffset({0, -50});
    EXPECT_EQ(Seen(29, 9), Red);
    EXPECT_EQ(Seen(29, 11), Black);
    Array<Vec3, 4> corners = panel->WorldCorners();
    EXPECT_TRUE(Same(corners[0], {-10, -10, 0}));
    EXPECT_TRUE(Same(corners[2], {30, 10, 0}));

    // Within a clipped panel no other shows more.
    Ref<Object> page = Object::Make("page", window);
    // The window stands at y 50, so -50 brings the middle of this region back to 0.
    page->Add<Panel>()->SetClipRegion({0, -50, 1000, 1000});
    AddSquare(page, Blue, {0, 0, 0}, 200);
    EXPECT_EQ(Seen(0, 0), Blue);
    // Blue reaches up to 150 and its own panel would show it, but the outer region ends at 10.
    EXPECT_EQ(Seen(0, 15), Black);
}

TEST_F(PanelTest, WidgetTurnedByHalfIsMirrored) {
    Ref<Picture> picture = AddSquare(window, White);
    picture->SetTexture(MakeTexture(2, 1, {Red, Blue}));
    EXPECT_EQ(Seen(-9, 0), Red);
    // Half a turn shows the back, which is drawn with left and right swapped rather than left out.
    picture->Owner().SetAngles({0, 180, 0});
    EXPECT_EQ(Seen(-9, 0), Blue);
    EXPECT_EQ(Seen(9, 0), Red);
}

TEST_F(PanelTest, CardKeepsItsOrderWhileItTurnsOver) {
    AddSquare(window, Blue, {0, 0, 0}, 200);
    AddSquare(window, Red, {-80, 0, 0});
    AddSquare(window, Red, {80, 0, 0});
    // This halves the distances across, 80 * cos 60 = 40, and takes one red square about 69
    // farther away than the middle of the blue one. Red must still cover blue there, so distance
    // in the world can't decide the order.
    window->SetAngles({0, 60, 0});
    EXPECT_EQ(Seen(-40, 0), Red);
    EXPECT_EQ(Seen(40, 0), Red);
}

TEST_F(PanelTest, EffectsFindThePlaceOfAWidgetOnceItWasDrawn) {
    Ref<Picture> below = AddSquare(window, Red), above = AddSquare(window, Blue);
    above->Owner().SetZ(-5);
    EXPECT_FALSE(below->Batch());
    Advance();
    EXPECT_EQ(below->Batch()->queue, DrawOrder::FirstQueue);
    // Both squares use the same texture, but they differ in z and land in different batches.
    EXPECT_EQ(above->Batch()->queue, DrawOrder::FirstQueue + 2);
    window->SetActive(false);
    Advance();
    EXPECT_FALSE(above->Batch());
}

TEST_F(PanelTest, SpriteShowsItsPictureInEveryKind) {
    // Red, blue, blue, green, with borders to the left and to the right.
    Atlas atlas("gauges", MakeTexture(4, 1, {Red, Blue, Blue, Green}),
                {{"gauge", {{0, 0, 64, 16}, {16, 0, 16, 0}}}});
    Ref<Sprite> sprite = Object::Make("sprite", window)->Add<Sprite>();
    // Without an atlas, or with a name the atlas doesn't have, nothing is drawn.
    EXPECT_EQ(Seen(0, 0), Black);
    sprite->SetAtlas(&atlas);
    sprite->SetPicture("unknown");
    EXPECT_EQ(Seen(0, 0), Black);
    sprite->SetPicture("gauge");
    sprite->SetNaturalSize();
    EXPECT_EQ(sprite->Width(), 64);
    EXPECT_EQ(sprite->Height(), 16);

    // The fraction is cut off, not rounded.
    sprite->SetWidth(80.9f);
    sprite->SetHeight(10);
    EXPECT_EQ(sprite->Width(), 80);
    // Stretched to 80, the four colours get 20 each: red ends at -20 and green begins at 20.
    EXPECT_EQ(Seen(-22, 0), Red);
    EXPECT_EQ(Seen(22, 0), Green);
    sprite->SetKind(SpriteKind::Sliced);
    // The borders keep their 16, so red ends at -24 and green begins at 24; blue takes the 48
    // between.
    EXPECT_EQ(Seen(-26, 0), Red);
    EXPECT_EQ(Seen(-22, 0), Blue);
    EXPECT_EQ(Seen(22, 0), Blue);
    sprite->SetKind(SpriteKind::Tiled);
    // Copies of 64 start at the left edge, -40: green spans 8 to 24, then the next copy begins
    // with red.
    EXPECT_EQ(Seen(15, 0), Green);
    EXPECT_EQ(Seen(35, 0), Red);

    sprite->SetKind(SpriteKind::Filled);
    // Half the width remains, from the left edge to the middle. The direction is the way the
    // filling grows, so Left leaves the right half and Up the lower one.
    sprite->SetFillAmount(0.5f);
    EXPECT_EQ(Seen(-38, 0), Red);
    EXPECT_EQ(Seen(38, 0), Black);
    sprite->SetDirection(FillDirection::Left);
    EXPECT_EQ(Seen(-38, 0), Black);
    EXPECT_EQ(Seen(38, 0), Green);
    sprite->SetDirection(FillDirection::Up);
    EXPECT_EQ(Seen(38, 2), Black);
    EXPECT_EQ(Seen(38, -2), Green);
    // Unlike an alpha, the amount is limited when it is set.
    sprite->SetFillAmount(3);
    EXPECT_EQ(sprite->FillAmount(), 1);
}

TEST_F(PanelTest, NeighboursMeetWhereverAListIsScrolledTo) {
    // Eleven rows of 20 span -110 to 110. The largest shift is 39 * 0.33 = 12.87, so the pixels
    // checked lie within the list at each step.
    for (int row = -5; row <= 5; ++row) AddSquare(window, White, {0, row * 20, 0});
    for (int i = 0; i < 40; ++i) {
        window->SetY(static_cast<float>(i) * 0.33f);
        Advance();
        // One picture serves for 180 pixels; Seen would run a frame for each.
        ScreenPicture picture = Screen::TakePicture();
        for (int y = -90; y < 90; ++y) ASSERT_EQ(picture.At(640, 360 + y).r, 1) << i << " " << y;
    }
}

TEST_F(PanelTest, PictureShowsAPartOfItsTextureAndRepeatsIt) {
    Ref<Picture> picture = AddSquare(window, White);
    picture->SetTexture(MakeTexture(2, 2, {Red, Green, Blue, White}));
    EXPECT_EQ(Seen(-9, 9), Red);
    EXPECT_EQ(Seen(-9, -9), Blue);
    // Starts half-way across and is one texture wide: the right half comes first, then the left
    // half again.
    picture->SetPart({0.5f, 0, 1, 1});
    EXPECT_EQ(Seen(-9, -9), White);
    EXPECT_EQ(Seen(9, -9), Blue);

    Ref<Material> material = Material::Make(Shader::Find("Unlit/Transparent Colored"));
    // The material's texture replaces the picture's own, also for the natural size: 3 * 16 = 48 by
    // 2 * 16 = 32.
    material->SetTexture(Material::MainTexture, MakeTexture(3, 2, List<std::uint32_t>(6, Green)));
    picture->SetMaterial(material);
    EXPECT_EQ(Seen(0, 0), Green);
    picture->SetNaturalSize();
    EXPECT_EQ(picture->Width(), 48);
    EXPECT_EQ(picture->Height(), 32);
}

TEST_F(PanelTest, AnchorKeepsItsPlaceOnTheScreen) {
    Ref<Object> corner = Object::Make("corner", window);
    corner->SetZ(-7);
    Ref<Anchor> anchor = corner->Add<Anchor>();
    // The lower right corner of a screen of 1280 by 720: 640 - 20 = 620 and -360 + 10 = -350. The
    // z stays as it was.
    anchor->SetPlace({1, 0});
    anchor->SetOffset({-20, 10});
    EXPECT_TRUE(Same(corner->WorldPosition(), {620, -350, -7}));
    Screen::SetSize(1440, 720);
    // The new size reaches the anchor with the next frame: 720 - 20 = 700.
    Advance();
    EXPECT_TRUE(Same(corner->WorldPosition(), {700, -350, -7}));
}
