/*
 * Runs the content builder on small source folders and looks at the output, the reported mistakes
 * and the number of files made. Each test writes its sources, builds, often changes something and
 * builds again in the same folders. Results are opened as bundles where the game's own reading of
 * them matters. Two tests lower the system's limit on file size to break off a write.
 */
#include "content/ContentBuilder.h"

#include "platform/assets/BundleCache.h"
#include "platform/assets/Files.h"
#include "platform/audio/Sound.h"
#include "platform/render/Texture.h"
#include "support/GameTest.h"

#include <csignal>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

std::string Svg(int width, int height, const char* color) {
    return fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" width="{0}" height="{1}">
                          <rect width="{0}" height="{1}" fill="{2}"/></svg>)",
                       width, height, color);
}

class ContentBuilderTest : public GameTest {
protected:
    // Each call makes a new builder, so what it knows of earlier builds can only come from the
    // disk.
    ContentBuilder Build() {
        ContentBuilder builder(Folder() / "source", Folder() / "output");
        builder.Build();
        return builder;
    }
    // An output that can't be read gives "nothing", which differs from all contents the tests
    // write.
    std::string Built(const std::filesystem::path& file) {
        return ReadFile(Folder() / "output" / file).value_or("nothing");
    }
};

Color PixelAt(const Texture& texture, float x, float y) {
    // Rows follow one another with four bytes to a pixel, so in a texture 100 wide the pixel at 2,
    // 1 begins at byte 408.
    auto* pixel =
        &texture.Pixels()[(static_cast<std::size_t>(y) * texture.Width() + static_cast<std::size_t>(x)) * 4];
    return {pixel[0] / 255.0f, pixel[1] / 255.0f, pixel[2] / 255.0f, pixel[3] / 255.0f};
}

}

TEST_F(ContentBuilderTest, SmallPicturesBecomeAnAtlas) {
    WriteFile("source/bundles/ui/Icons.atlas/Gem.svg", Svg(20, 30, "#ff0000"));
    WriteFile("source/bundles/ui/Icons.atlas/Frame.svg", Svg(40, 10, "#0000ff"));
    // Four numbers set the sides one by one; a single one, as for Gem, holds for all four.
    WriteFile("source/bundles/ui/Icons.atlas/borders.txt", "Frame 12 4 12 4\nGem 3\n");
    WriteFile("source/bundles/ui/windows/Words.txt", "hello");
    EXPECT_TRUE(Build().Mistakes().empty());

    Ref<Bundle> bundle = OpenBundleFile("ui", Folder() / "output/bundles/ui.archive");
    EXPECT_EQ(bundle->Load<TextAsset>("Words")->Text(), "hello");
    Ref<Atlas> icons = bundle->Load<Atlas>("Icons");
    EXPECT_EQ(icons->Page(), bundle->Load<Texture>("Icons"));
    const AtlasPicture* gem = icons->Find("Gem");
    const AtlasPicture* frame = icons->Find("Frame");
    EXPECT_EQ(gem->NaturalSize(), Vec2(20, 30));
    EXPECT_EQ(gem->border, Vec4(3));
    EXPECT_EQ(frame->border, Vec4(12, 4, 12, 4));
    EXPECT_EQ(PixelAt(*icons->Page(), gem->area.x, gem->area.y), Color::FromHex(0xFF0000));
    // Pictures are drawn at twice their size: Frame, 40 by 10, covers 80 by 20 pixels, and this is
    // the last of them. NaturalSize still gives the size in the source.
    EXPECT_EQ(PixelAt(*icons->Page(), frame->area.x + 79, frame->area.y + 19), Color::FromHex(0x0000FF));
}

TEST_F(ContentBuilderTest, WrittenNotesBecomeASound) {
    // At tempo 120 a beat lasts half a second. The sine line has one beat of A4, one of rest and
    // two of the slide, four beats or 2 seconds. The noise sounds along with it and adds no
    // length.
    WriteFile("source/bundles/sounds/Bell.notes",
              "# a bell\ntempo 120\nsine 0.5 A4 - C#5>C5/2\nnoise 0.1 900\n");
    WriteFile("source/bundles/sounds/Flat.notes", "sine 0.5 A4\nsine 0.5 H4\n");
    WriteFile("source/bundles/sounds/Long.notes", "sine 0.5 A4/1000\n");
    List<std::string> mistakes = Build().Mistakes();
    ASSERT_EQ(mistakes.size(), 2u);
    EXPECT_TRUE(mistakes[0].ends_with("Flat.notes:2: H4 is no pitch"));
    EXPECT_TRUE(mistakes[1].ends_with("Long.notes:1: no sound may be that long"));
    // The bundle is written although two of its sources are wrong.
    Ref<Bundle> bundle = OpenBundleFile("sounds", Folder() / "output/bundles/sounds.archive");
    EXPECT_NEAR(bundle->Load<Sound>("Bell")->Length(), 2, 0.01f);
}

TEST_F(ContentBuilderTest, OnlyWhatChangedIsMadeAnew) {
    for (const char* file :
         {"builtin/a.txt", "builtin/b.txt", "bundles/ui/c.txt", "bundles/ui/d.txt", "bundles/unit/e.txt"})
        WriteFile(std::filesystem::path("source") / file, "first");
    // This name hides the List template for the rest of the test.
    constexpr int List = 1; // of the bundles
    // Five files and the archives of ui and unit make 7.
    EXPECT_EQ(Build().FilesMade(), 7 + List);
    EXPECT_EQ(Build().FilesMade(), 0);

    WriteFile("source/builtin/a.txt", "other");
    WriteFile("source/bundles/ui/c.txt", "other");
    // The two changed files and the archive of ui; b, d and e, and the archive of unit, stay as
    // they are.
    EXPECT_EQ(Build().FilesMade(), 3 + List);

    std::filesystem::remove_all(Folder() / "source/bundles/unit");
    std::filesystem::remove(Folder() / "source/bundles/ui/d.txt");
    // Only the archive of ui is packed again. What is removed doesn't count as made, but the list
    // of bundles changes.
    EXPECT_EQ(Build().FilesMade(), 1 + List);
    Ref<Bundle> bundle = OpenBundleFile("ui", Folder() / "output/bundles/ui.archive");
    EXPECT_EQ(bundle->Load<TextAsset>("c")->Text(), "other");
    EXPECT_FALSE(bundle->Load("d"));
    EXPECT_FALSE(std::filesystem::exists(Folder() / "output/bundles/unit.archive"));
    EXPECT_EQ(Built("bundles/bundleControlFile.txt").find("unit"), std::string::npos);
}

TEST_F(ContentBuilderTest, HalfOfABuildIsNotTakenForTheWhole) {
    WriteFile("source/builtin/a.txt", "first");
    Build();
    WriteFile("source/builtin/a.txt", std::string(100'000, 'x'));
    // The limit and the sudden end must strike only a copy of the test program.
    pid_t build = fork();
    if (build == 0) {
        rlimit tooLittle{10'000, 10'000};
        setrlimit(RLIMIT_FSIZE, &tooLittle); // a longer file ends the program
        Build();
        _exit(0);
    }
    int end = 0;
    ASSERT_EQ(waitpid(build, &end, 0), build);
    // Had the build ended normally, nothing would have been interrupted and the rest would prove
    // nothing.
    ASSERT_TRUE(WIFSIGNALED(end));
    // The broken write must have touched the output, or the check at the end would pass without
    // any repair.
    ASSERT_NE(Built("builtin/a.txt"), "first");

    // The source is again what the last complete build saw. A builder that compared only sources
    // would find nothing to do and leave the torn file.
    WriteFile("source/builtin/a.txt", "first");
    Build();
    EXPECT_EQ(Built("builtin/a.txt"), "first");
}

TEST_F(ContentBuilderTest, FullDiskIsAMistakeAndTheNextBuildMakesTheRest) {
    WriteFile("source/bundles/sounds/Storm.notes", "noise 0.5 9000/20\n");
    WriteFile("source/bundles/sounds/Words.txt", "hello");
    rlimit enough{};
    getrlimit(RLIMIT_FSIZE, &enough);
    // Only the soft limit is lowered. The hard one stays, since an ordinary process couldn't raise
    // it again afterwards.
    rlimit tooLittle{10'000, enough.rlim_max};
    // With the signal ignored, a write beyond the limit fails with an error instead of ending the
    // program.
    signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &tooLittle);
    List<std::string> mistakes = Build().Mistakes();
    setrlimit(RLIMIT_FSIZE, &enough);
    ASSERT_EQ(mistakes.size(), 1u);
    EXPECT_TRUE(mistakes[0].ends_with("Storm.ogg can't be written")) << mistakes[0];
    // No source has changed since, so a file that failed must not be remembered as made.
    EXPECT_EQ(Build().Mistakes(), List<std::string>());
    Ref<Bundle> bundle = OpenBundleFile("sounds", Folder() / "output/bundles/sounds.archive");
    EXPECT_TRUE(bundle->Load<Sound>("Storm"));
}

TEST_F(ContentBuilderTest, MistakesShowUntilTheyAreMended) {
    WriteFile("source/tables/ItemData.tsv", "wIdx\tcode\tnBook\n1\tGold\tmany\n");
    WriteFile("source/bundles/ui/Gem.svg", "no picture");
    WriteFile("source/bundles/ui/Ruby.svg", Svg(20, 30, "#ff0000"));
    // Nothing changes between the two rounds: a mistake must be told again by a build that finds
    // its source unchanged.
    for (int i = 0; i < 2; ++i) {
        List<std::string> mistakes = Build().Mistakes();
        ASSERT_EQ(mistakes.size(), 2u);
        EXPECT_TRUE(mistakes[0].starts_with((Folder() / "source/bundles/ui/Gem.svg: ").string()));
        EXPECT_EQ(mistakes[1],
                  (Folder() / "source/tables/ItemData.tsv:2: nBook: \"many\" is no int").string());
    }
    WriteFile("source/tables/ItemData.tsv", "wIdx\tcode\tnBook\n1\tGold\t2\n");
    WriteFile("source/bundles/ui/Gem.svg", Svg(10, 10, "#00ff00"));
    EXPECT_EQ(Build().Mistakes(), List<std::string>());
    EXPECT_TRUE(OpenBundleFile("ui", Folder() / "output/bundles/ui.archive")->Load<Texture>("Gem"));
    // The bundle is asked for as DataTable although its file is written in small letters.
    Ref<Bundle> tables = OpenBundleFile("DataTable", Folder() / "output/bundles/datatable.archive");
    EXPECT_TRUE(tables->Load<TextAsset>("_bin_ItemData"));
}

TEST_F(ContentBuilderTest, MistakesNameTheirSource) {
    WriteFile("source/builtin/Looks/Frame.xml", "<Object>\n<Nothing/></Object>");
    // Assets are found by name without their folder, so two of the same name in one bundle clash.
    // The one in store is reported.
    WriteFile("source/bundles/ui/party/pf_Store.xml", "<Frame/>");
    WriteFile("source/bundles/ui/store/pf_Store.xml", "<Frame/>");
    WriteFile("source/bundles/ui/store/pf_Shop.xml", "<Frame\ncolour='red'/>");
    WriteFile("source/bundles/ui/store/pf_Buttons.xml",
              "<CpCmd UICmd='Buy'><Label CpUIKeyWordLabel.strKeyWord='STR_BUY'/></CpCmd>");
    WriteFile("source/bundles/ui/Icons.atlas/Gem.svg", "no picture");
    // The effect names itself, which is right, and Smoke, which doesn't exist. Its clip calls for
    // the sound Bang, and that is reported for Hit.xml, not for the clip.
    WriteFile("source/bundles/effect/Hit.xml",
              "<CpEffectCtrl m_strStartEffect='Hit' m_strEndEffect='Smoke' ClipPlayer.clips='Burst'/>");
    WriteFile("source/bundles/effect/Burst.clip",
              "<Clip length='1'><Event time='0' call='ActEvent_Sound' text='Bang'/></Clip>");
    ContentBuilder builder = Build();
    ExpectError("Looks/Frame.xml:2: ");
    ExpectError("ui/pf_Shop.xml:2: ");
    // The list is read only after this check, so that it holds what both steps found.
    builder.CheckTemplates();

    std::string all;
    for (const std::string& mistake : builder.Mistakes()) all += mistake + "\n";
    for (const char* part : {"builtin/Looks/Frame.xml:2: there is no component or template called Nothing",
                             "bundles/ui/store/pf_Shop.xml:2: Object has no field colour",
                             "bundles/ui/store/pf_Buttons.xml: there is no command Buy",
                             "bundles/ui/store/pf_Buttons.xml: there is no text STR_BUY",
                             "bundles/effect/Hit.xml: there is no Smoke in the bundle effect",
                             "bundles/effect/Hit.xml: there is no Bang in the bundle Sound_Effect",
                             "bundles/ui/store/pf_Store.xml: ", "bundles/ui/Icons.atlas/Gem.svg: "})
        EXPECT_NE(all.find((Folder() / "source" / part).string()), all.npos) << part << " in\n" << all;
    // The loop shows that the expected mistakes are there; the count shows that there are no
    // others.
    EXPECT_EQ(builder.Mistakes().size(), 8u) << all;
}
