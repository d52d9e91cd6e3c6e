/*
 * Loads the level of each stage in the tables and takes pictures of it from several viewpoints, to
 * find places where the camera would see nothing. Places collects the level names, the test enters
 * each one's map sector, and ShowsNothingSomewhere searches the rendered picture for black. Each
 * round ends with Leave_MapSector before the next level is loaded.
 */
#include "battle/stage/Battlefield.h"
#include "content/OpenContent.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "platform/render/Camera.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Level.h"
#include "support/GameTest.h"

namespace {

// The levels of all stages.
std::set<std::string> Places() {
    std::set<std::string> places;
    // An int counts here because a 16-bit index would wrap from 65535 to 0 and never end the loop.
    for (int i = 0; i <= std::numeric_limits<std::uint16_t>::max(); ++i)
        for (auto find : {static_cast<Row<CStageData> (*)(std::uint16_t)>(StageTbl::GetData),
                          static_cast<Row<CStageData> (*)(std::uint16_t)>(EndlessDungeonTbl::GetData)})
            if (Row<CStageData> stage = find(static_cast<std::uint16_t>(i))) places.emplace(stage->ResCode);
    return places;
}

bool ShowsNothingSomewhere() {
    ScreenPicture seen = Screen::TakePicture();
    // Three bytes make a pixel; one that is black in all three counts as undrawn.
    for (std::size_t i = 0; i < seen.pixels.size(); i += 3)
        if (!seen.pixels[i] && !seen.pixels[i + 1] && !seen.pixels[i + 2]) return true;
    return false;
}

}

using PlacesTest = GameTest;

TEST_F(PlacesTest, EveryStageHasGroundAndAHorizonAllAround) {
    OpenContent(BUILT_CONTENT, Tables::All);
    Screen::SetSize(64, 36);
    Screen::ShowInMemory();
    std::set<std::string> places = Places();
    // An empty set would let the loop below pass without testing anything.
    EXPECT_GT(places.size(), 6u);
    for (const std::string& place : places) {
        Level::Load(place);
        Advance();
        Stage::Enter_SetMapSector();
        EXPECT_GE(Stage::m_MapSector.size(), 2u) << place;
        for (const Stage::sMapSector& sector : Stage::m_MapSector) EXPECT_TRUE(sector.trigger) << place;
        EXPECT_TRUE(Stage::m_HighlightMap && Stage::m_CameraHideMap) << place;

        Ref<Camera> camera = Object::Make("camera")->Add<Camera>();
        camera->SetFieldOfView(90);
        for (float fWalked : {0.0f, 37.0f})
            for (const Vec3& turn : {Vec3(25, 180, 0), Vec3(-5, 250, 1), Vec3(-50, 220, 0)}) {
                camera->Owner().SetPosition({5 - fWalked, 2.5f, 3});
                camera->Owner().SetAngles(turn);
                EXPECT_FALSE(ShowsNothingSomewhere()) << place << " " << fWalked << " " << turn.y;
            }
        Stage::Leave_MapSector();
    }
}
