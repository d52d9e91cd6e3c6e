/*
 * Checks components that animate objects by themselves: a drifting picture, a spin, a sheet of
 * cells and a billboard. The tests build an object, let game time pass in seconds or frames, and
 * read the part, angle, offset or rotation that results.
 */
#include "core/components/CpAnimateTiledTexture.h"
#include "core/components/CpBillboard.h"
#include "core/components/CpRotate.h"
#include "core/components/CpUvAnimation.h"
#include "platform/render/Camera.h"
#include "platform/render/ScenePicture.h"
#include "support/GameTest.h"

using DecorationTest = GameTest;

TEST_F(DecorationTest, PictureDriftsWithoutEnd) {
    Ref<Object> cloud = Make(R"(<Picture m_part="0.5 0.25 0.5 0.5" CpUvAnimation.m_fSpeed="0.5"
        CpUvAnimation.m_Type="Left"/>)");
    auto part = [&] { return cloud->Get<Picture>()->Part(); };
    AdvanceFor(0.5f);
    // Half a second at a speed of 0.5 takes x from 0.5 to 0.75. Width and height become 1 although
    // the picture started with 0.5.
    EXPECT_EQ(part(), (Rect{0.75f, 0.25f, 1, 1}));
    cloud->SetActive(false);
    AdvanceFor(1);
    cloud->SetActive(true);
    // The second spent hidden doesn't count, so the drift goes on from where it was.
    EXPECT_EQ(part(), (Rect{0.75f, 0.25f, 1, 1}));
    AdvanceFor(0.5f);
    // The part reaches 1 and starts again from 0 in the next frame, so x doesn't grow with time.
    EXPECT_FLOAT_EQ(part().x, 1);
    Advance();
    EXPECT_EQ(part().x, 0);
}

TEST_F(DecorationTest, SpinGrowsFasterAndEnds) {
    Ref<Object> gear = Object::Make("gear");
    gear->SetAngles({0, 0, 50});
    CpRotate::Begin(gear, 1, 0.5f, 1);
    // The spin waits for half a second first, so one frame before that the angle is still the old
    // one.
    AdvanceFor(0.5f - FrameLength);
    EXPECT_NEAR(gear->Angles().z, 50, 1e-3f);
    AdvanceFor(0.5f);
    // The angle runs down from 360, so the difference is how far the gear has turned. The 50
    // degrees it had before are not part of it.
    float half = 360 - gear->Angles().z;
    AdvanceFor(0.5f + FrameLength);
    float whole = 360 - gear->Angles().z;
    EXPECT_GT(half, 5);
    // A steady spin would turn twice as far in twice the time; more than three times as far shows
    // that it speeds up.
    EXPECT_GT(whole, 3 * half);
    AdvanceFor(1);
    EXPECT_FLOAT_EQ(360 - gear->Angles().z, whole);

    CpRotate::Begin(gear, 10);
    gear->SetActive(false);
    gear->SetActive(true);
    AdvanceFor(1);
    EXPECT_FLOAT_EQ(360 - gear->Angles().z, whole) << "hiding ends it";
    EXPECT_FALSE(CpRotate::Begin({}, 1));
}

TEST_F(DecorationTest, SheetShowsCellAfterCell) {
    Ref<Object> fire = Object::Make("fire");
    Ref<Material> sheet = Material::Make(Shader::Find("Unlit/Transparent Colored"));
    fire->Add<ScenePicture>()->SetMaterials({sheet});
    Ref<CpAnimateTiledTexture> animation = fire->Add<CpAnimateTiledTexture>();
    animation->colCount = 2;
    animation->rowNumber = 1;
    animation->totalCells = 3;
    animation->fps = 1;
    auto shown = [&] { return fire->Get<ScenePicture>()->Materials()[0]->OffsetOf(); };
    // Cells change once a second, so reading in the middle of a second keeps clear of the change.
    // A cell to the right adds 0.5 to x, the next row takes 0.25 from y, and after three cells the
    // first one returns.
    AdvanceFor(0.5f);
    EXPECT_EQ(shown(), Vec2(0, 0.5f));
    AdvanceFor(1);
    EXPECT_EQ(shown(), Vec2(0.5f, 0.5f));
    AdvanceFor(1);
    EXPECT_EQ(shown(), Vec2(0, 0.25f));
    AdvanceFor(1);
    EXPECT_EQ(shown(), Vec2(0, 0.5f));
    EXPECT_EQ(sheet->OffsetOf(), Vec2(0)) << "others that share it stand still";

    // With no cells at all there is nothing to divide by; the frame just has to pass.
    animation->colCount = animation->rowCount = animation->totalCells = 0;
    Advance();
}

TEST_F(DecorationTest, BillboardTurnsWithTheCamera) {
    Ref<Object> parent = Object::Make("parent"), board = Object::Make("board", parent),
                eye = Object::Make("eye");
    // The turned parent makes sure that the board matches the camera in the world and not merely
    // in its local angles.
    parent->SetAngles({0, 40, 0});
    eye->Add<Camera>();
    eye->SetTag("MainCamera");
    eye->SetAngles({10, 20, 0});
    board->Add<CpBillboard>();
    AdvanceFrames(2);
    EXPECT_TRUE(Same(board->WorldRotation(), eye->WorldRotation()));
}
