/*
 * Checks where ResourceMgr looks for assets, what it logs when one is missing, and how long those
 * loaded in the background stay. The tests write files or add bundles, load through the two
 * helpers of the fixture, and compare the text found or the new log lines.
 */
#include "game/Main.h"
#include "support/ResourceTest.h"

namespace {

class ResourceMgrTest : public ResourceTest {
protected:
    // Gives "none" both when nothing is found and when the asset isn't a text, so that tests can
    // compare plain strings.
    static std::string Load(std::string_view path, std::string_view name, eLoadType type) {
        Ref<TextAsset> text = As<TextAsset>(ResourceMgr::Load(path, name, type));
        return text ? text->Bytes() : "none";
    }
    void LoadInBackground(const char* path, const char* name, eLoadType type) {
        // The task needs frames to get on, so time advances until it is done. Its result isn't
        // handed back; a later Load shows what it left.
        Task loading = Main::Instance()->Start(ResourceMgr::LoadAsync(path, name, type));
        EXPECT_TRUE(AdvanceUntil([&] { return loading.Done(); }));
    }
};

}

TEST_F(ResourceMgrTest, AssetsComeFromTheirFolderOrBundle) {
    WriteFile("content/Prefabs/UI/a.txt", "prefab");
    WriteFile("content/ui/a.txt", "other folder");
    AddBundle("ui", {{"a.txt", "bundle"}});
    // "UI" leads to Prefabs/UI and "ui" to the folder of that name, so case matters for loose
    // files. For bundles it doesn't: "Ui" finds "ui".
    EXPECT_EQ(Load("UI", "a", eLoadType::Resource), "prefab");
    EXPECT_EQ(Load("ui", "a", eLoadType::Resource), "other folder");
    EXPECT_EQ(Load("Ui", "a", eLoadType::AssetBundle), "bundle");
    // CNT finds what a background load has left; the direct loads above leave nothing for it.
    EXPECT_EQ(Load("UI", "a", eLoadType::CNT), "none");
    EXPECT_EQ(Load("UI", "b", eLoadType::Resource), "none");
    EXPECT_EQ(NewLines(), Texts());
}

TEST_F(ResourceMgrTest, DeveloperLogTellsWhatIsMissing) {
    AddBundle("ui", {{"pf_Empty.xml", "<Object/>"}, {"text.txt", ""}});
    EXPECT_TRUE(ResourceMgr::Instantiate("UI", "pf_Empty", eLoadType::AssetBundle));
    // An asset that is there but can't be instantiated gives nothing and logs nothing, unlike the
    // missing name below, which brings a line from the loading and one from Instantiate.
    EXPECT_FALSE(ResourceMgr::Instantiate("UI", "text", eLoadType::AssetBundle));
    EXPECT_EQ(NewLines(), Texts());
    EXPECT_FALSE(ResourceMgr::Instantiate("UI", "pf_None", eLoadType::AssetBundle));
    EXPECT_EQ(NewLines(), (Texts{"LoadResource Fail : pf_None", "[RESOURCE LOAD FAIL]: UI/pf_None"}));
    EXPECT_FALSE(ResourceMgr::Load("Unit", "Hero", eLoadType::AssetBundle));
    EXPECT_EQ(NewLines(), (Texts{"Cant Find Resource >> Unit - Hero"}));
    LoadInBackground("UI", "pf_None", eLoadType::AssetBundle);
    LoadInBackground("Unit", "Hero", eLoadType::AssetBundle);
    EXPECT_EQ(NewLines(), (Texts{"LoadResource Fail : pf_None", "Cant Find Resource >> Unit - Hero"}));
}

TEST_F(ResourceMgrTest, WhatWasLoadedInTheBackgroundIsThereUntilItsBundleGoes) {
    AddBundle("ui", {{"a.txt", "first"}});
    LoadInBackground("UI", "a", eLoadType::AssetBundle);
    // The helper keeps no reference to the asset, so it survives this call only if the manager
    // holds on to it.
    Assets::UnloadUnused();
    EXPECT_EQ(Load("UI", "a", eLoadType::CNT), "first");
    // The bundle is called "ui", and here, unlike in Load, the case has to match.
    ResourceMgr::DestroyAssetBundle("UI"); // not its name
    EXPECT_EQ(Load("UI", "a", eLoadType::CNT), "first");

    // A new bundle of the same name replaces the old one, and what was loaded from that goes with
    // it.
    AddBundle("ui", {{"a.txt", "second"}});
    EXPECT_EQ(Load("UI", "a", eLoadType::CNT), "none");
    EXPECT_EQ(Load("UI", "a", eLoadType::AssetBundle), "second");
    LoadInBackground("UI", "a", eLoadType::AssetBundle);
    EXPECT_EQ(Load("UI", "a", eLoadType::CNT), "second");
    ResourceMgr::DestroyAllBundles();
    EXPECT_EQ(Load("UI", "a", eLoadType::AssetBundle), "none");
}
