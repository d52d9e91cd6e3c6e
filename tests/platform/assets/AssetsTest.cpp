/*
 * Checks how assets are found, shared, kept and unloaded, both from the content folder and from
 * bundles built in memory. A small asset kind that counts its living instances shows when
 * something is really unloaded, and a component with references to a song, an object and another
 * component gives templates something to hold. Assets from the folder go when nothing uses them
 * any more, while those of a bundle go with the bundle, even if references to them are still
 * around.
 */
#include "platform/assets/AssetKind.h"
#include "platform/assets/Bundle.h"
#include "platform/scene/Level.h"
#include "support/GameTest.h"

namespace {

class Song : public Asset {
public:
    // Goes up in the constructor and down in the destructor, so 0 means that no song is left in
    // memory.
    static inline int alive = 0;
    explicit Song(std::string name) : Asset(std::move(name)) { ++alive; }
    ~Song() override { --alive; }
};
// Only the name is used, so the bytes written into the test's song files don't matter.
std::unique_ptr<Asset> ReadSong(const AssetSource& source) { return std::make_unique<Song>(source.name); }
ASSET_KIND(".song", ReadSong)

class Singer : public Component {
public:
    Ref<Song> m_Song;
    Ref<Object> m_goMouth;
    Ref<Singer> m_Second;
    FIELDS(m_Song, m_goMouth, m_Second)
};
REGISTER(Singer)

}

using AssetsTest = GameTest;

TEST_F(AssetsTest, BuiltInAssetsAreFoundByPathAndKindAndShared) {
    WriteFile("content/Sound/Hymn.song", "la");
    // The three bytes in front are the UTF-8 byte order mark, which Text() leaves out. The file
    // shares its path with the song, so the kind asked for has to decide between them.
    WriteFile("content/Sound/Hymn.txt", "\xEF\xBB\xBFÖde");
    WriteFile("secret.txt", "secret");

    Ref<Song> song = Assets::Load<Song>("Sound/Hymn");
    EXPECT_EQ(song->Name(), "Hymn");
    EXPECT_EQ(Assets::Load("Sound/Hymn"), Ref<Asset>(song));
    EXPECT_EQ(Assets::Load<TextAsset>("Sound/Hymn")->Text(), "Öde");
    // In turn these lack the folder, carry an extension, name a folder, name nothing, and climb
    // out of the content folder to a file that does exist.
    for (const char* missing : {"Hymn", "Sound/Hymn.song", "Sound", "", "../secret", "Sound/../../secret"})
        EXPECT_FALSE(Assets::Load(missing)) << missing;
    EXPECT_FALSE(Assets::Load<Template>("Sound/Hymn"));
    // An asset that isn't there, or is of another kind, is an ordinary answer and not an error
    // worth logging.
    EXPECT_TRUE(Log::Kept().empty());
}

TEST_F(AssetsTest, OnlyWhatNobodyUsesIsUnloaded) {
    WriteFile("content/Hymn.song", "la");
    WriteFile("content/Bard.xml", R"(<Singer Song="Hymn"><Object name="m_goMouth"/></Singer>)");
    Ref<Object> bard = Copy(Assets::Load("Bard"));
    Assets::UnloadUnused();
    EXPECT_EQ(Song::alive, 1) << "an object sings it";

    // This refers to a part inside the template, not inside the copy. Such a reference is enough
    // to keep the whole template, and through it the song, when the copy is gone.
    Ref<Object> mouth = Assets::Load<Template>("Bard")->Root()->Find("m_goMouth");
    Destroy(bard);
    Advance();
    Assets::UnloadUnused();
    EXPECT_EQ(Song::alive, 1) << "its template is held by a part";

    mouth = nullptr;
    Assets::UnloadUnused();
    EXPECT_EQ(Song::alive, 0);
    EXPECT_TRUE(Copy(Assets::Load("Bard"))->Get<Singer>()->m_Song) << "and loads again";
}

TEST_F(AssetsTest, TemplateMayLosePartsAndGoInTheSameFrame) {
    WriteFile("content/Duet.xml", "<Singer><Singer name='m_Second'/><Object name='m_goMouth'/></Singer>");
    Ref<Template> duet = Assets::Load<Template>("Duet");
    // No frame passes between these calls and the unloading, so the template is looked at while
    // the destruction of its parts is still fresh.
    Destroy(duet->Root()->Get<Singer>()->m_Second);
    Destroy(duet->Root()->Get<Singer>()->m_goMouth);
    Assets::UnloadUnused();
    EXPECT_TRUE(duet) << "it is still used";
    Destroy(duet->Root());
    // The template object outlives its root here, and copying it then gives null.
    EXPECT_FALSE(Copy(duet));
    duet = nullptr;
    Assets::UnloadUnused();
    Advance();
}

TEST_F(AssetsTest, UnloadingABundleUnloadsItsAssets) {
    Ref<Bundle> bundle = OpenBundle("ui", MakeBundle({{"Hymn.song", "la"},
                                                      {"Bard.xml", R"(<Singer Song="Hymn" layer="3"/>)"},
                                                      {"Words.txt", std::string(100'000, 'x')},
                                                      {"Empty.txt", ""}}));
    Ref<Template> bard = bundle->Load<Template>("Bard");
    Ref<Song> song = bundle->Load<Song>("Hymn");
    // The attribute in the bundled template finds the song of the same bundle, and it is the same
    // instance that a direct load returns.
    EXPECT_EQ(bard->Root()->Get<Singer>()->m_Song, song);
    EXPECT_EQ(bundle->Load<TextAsset>("Words")->Bytes().size(), 100'000u);
    EXPECT_EQ(bundle->Load<TextAsset>("Empty")->Bytes(), "");
    EXPECT_FALSE(bundle->Load("Nobody"));

    Ref<Object> copy = Copy(bard);
    LevelLoading level = Level::Load("Bard");
    Advance();
    EXPECT_TRUE(Level::Find("Bard")->Get<Singer>());
    copy = Copy(bard);

    bundle->Unload();
    // Unlike UnloadUnused, this doesn't ask who still holds the assets: the references turn null
    // under their holders.
    EXPECT_FALSE(bundle || bard || song);
    // The copy itself stays usable and only its reference to the song is emptied, so components
    // must expect a field to become null.
    EXPECT_FALSE(copy->Get<Singer>()->m_Song);
    EXPECT_FALSE(FindLevel("Bard"));
}

TEST_F(AssetsTest, WhatIsNoSoundBundleGivesNone) {
    // The first text is filled up with spaces to 1000 characters, the second is a single letter.
    std::string sound = MakeBundle({{"a.txt", fmt::format("{:1000}", "a")}, {"b.txt", "b"}});
    for (const char* name : {"../a.txt", "/etc/a.txt", "folder/a.txt", "..\\a.txt"}) {
        ExpectError("bundle tricky: ");
        EXPECT_FALSE(OpenBundle("tricky", MakeBundle({{name, ""}}))) << name;
    }
    for (std::string bytes :
         {std::string(), std::string("PK"), sound.substr(0, sound.size() / 2), std::string(9999, 'x')}) {
        ExpectError("bundle broken: ");
        EXPECT_FALSE(OpenBundle("broken", bytes));
    }
    ExpectError("bundle missing: ");
    EXPECT_FALSE(OpenBundleFile("missing", Folder() / "missing"));

    // Every single damaged byte gives the same assets, fewer or none.
    ExpectError("bundle worn: ");
    ExpectError("worn/a.txt: ");
    ExpectError("worn/b.txt: ");
    for (std::size_t i = 0; i < sound.size(); ++i) {
        std::string bytes = sound;
        // The mask flips four of the eight bits, so the byte always differs from the one before.
        bytes[i] ^= 0x55;
        Ref<Bundle> bundle = OpenBundle("worn", bytes);
        if (!bundle) continue;
        Ref<TextAsset> text = bundle->Load<TextAsset>("b");
        // Damage may cost the text but must not change it. The other text is loaded below only to
        // see that reading it does no harm.
        EXPECT_TRUE(!text || text->Bytes() == "b") << i;
        bundle->Load("a");
        bundle->Unload();
    }
}

using AssetThreadsTest = GameTest;

TEST_F(AssetThreadsTest, AssetsLoadInTheBackground) {
    WriteFile("content/Hymn.song", "la");
    Ref<Bundle> bundle =
        OpenBundle("ui", MakeBundle({{"Bard.xml", "<Singer Song='Hymn'/>"}, {"Lost.txt", ""}}));
    // Two requests for one asset run at once, and both have to end with the same instance.
    AssetLoading bard = bundle->LoadInBackground("Bard"), again = bundle->LoadInBackground("Bard");
    AssetLoading song = Assets::LoadInBackground("Hymn"), missing = Assets::LoadInBackground("Nobody");
    // Even a small asset isn't there on return from the call; it takes frames for the request to
    // be done.
    EXPECT_FALSE(bard.Done());
    ASSERT_TRUE(AdvanceUntil([&] { return bard.Done() && again.Done() && song.Done() && missing.Done(); }));
    EXPECT_TRUE(As<Template>(bard.Result()));
    EXPECT_EQ(again.Result(), bard.Result());
    EXPECT_EQ(song.Result(), Assets::Load("Hymn"));
    EXPECT_FALSE(missing.Result());
    // What is already loaded needs no waiting.
    EXPECT_TRUE(bundle->LoadInBackground("Bard").Done());

    AssetLoading lost = bundle->LoadInBackground("Lost");
    // The request is still open when its bundle goes. It has to end without a result, or whoever
    // waits for it would wait forever.
    bundle->Unload();
    ASSERT_TRUE(AdvanceUntil([&] { return lost.Done(); }));
    EXPECT_FALSE(lost.Result());
}
