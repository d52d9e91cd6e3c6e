/*
 * Checks that IconResMgr finds icons among loose files and in bundles, and remembers them by name
 * until ClearAll. The test saves the tiny screen as a picture and puts it into two bundles under
 * one name, so that a remembered icon can be told from a newly loaded one.
 */
#include "core/resources/IconResMgr.h"

#include "platform/assets/Files.h"
#include "platform/render/Canvas.h"
#include "support/ResourceTest.h"

using IconResMgrTest = ResourceTest;

TEST_F(IconResMgrTest, IconIsKnownByItsNameAloneUntilTheSceneChanges) {
    Screen::SetSize(2, 2);
    std::filesystem::create_directories(Folder() / "content/Icons");
    ASSERT_TRUE(Screen::SavePicture(Folder() / "content/Icons/Gem.png"));
    std::string png = ReadFile(Folder() / "content/Icons/Gem.png").value();
    Ref<Bundle> items = AddBundle("uitexture_icon_item", {{"Sword.png", png}, {"text.txt", ""}}),
                units = AddBundle("uitexture_icon_unit", {{"Sword.png", png}});

    EXPECT_EQ(IconResMgr::GetData("", "Icons/Gem")->Width(), 2);
    Ref<Texture> sword = items->Load<Texture>("Sword");
    EXPECT_EQ(IconResMgr::GetData("UITexture_Icon_Item", "Sword"), sword);
    // The unit bundle has a Sword too, but the one loaded first is returned, because the folder
    // isn't part of what is remembered.
    EXPECT_EQ(IconResMgr::GetData("UITexture_Icon_Unit", "Sword"), sword);
    EXPECT_FALSE(IconResMgr::GetData("UITexture_Icon_Item", "text"));
    EXPECT_FALSE(IconResMgr::GetData("UITexture_Icon_Unit", "text"));
    EXPECT_EQ(NewLines().size(), 2u);
    IconResMgr::ClearAll();
    EXPECT_EQ(IconResMgr::GetData("UITexture_Icon_Unit", "Sword"), units->Load<Texture>("Sword"));
}
