/*
 * Checks how SoundMgr fades music, shares channels among effects, applies volumes and remembers
 * clips. The constructor provides bundles of short silent sounds; the tests start some, let time
 * pass and compare Heard, which lists names with volumes, as in "a 0.50".
 */
#include "core/resources/SoundMgr.h"

#include "game/Main.h"
#include "support/ResourceTest.h"
#include "support/Sounds.h"

namespace {

class SoundMgrTest : public ResourceTest {
protected:
    SoundMgrTest() {
        std::string sound = MakeSilence(1);
        AddBundle("sound_bgm", {{"a.wav", sound}, {"b.wav", sound}, {"c.wav", sound}});
        AddBundle("sound_ui", {{"click.wav", sound}});
        AddBundle("sound_effect", {{"blow.wav", sound}, {"click.wav", sound}});
    }
};

}

TEST_F(SoundMgrTest, MusicFadesIntoTheNext) {
    SoundMgr::PlayBGM("a");
    AdvanceFor(3);
    EXPECT_EQ(Heard(), "a 0.50") << "it loops";
    SoundMgr::PlayBGM("b", 0.5f);
    AdvanceFor(1);
    // One second into a fade of two, the old music is halfway down from 0.50. The new one is
    // already at its own level, half of 0.50.
    EXPECT_EQ(Heard(), "a 0.25, b 0.25");
    AdvanceFor(1.1f);
    EXPECT_EQ(Heard(), "b 0.25");
    // Music that can't be found still ends what is playing.
    SoundMgr::PlayBGM("none");
    AdvanceFor(2.1f);
    EXPECT_EQ(Heard(), "");
    EXPECT_EQ(NewLines(), (Texts{"LoadResource Fail : none", "오디오 파일 오류none"}));
}

TEST_F(SoundMgrTest, StoppedMusicStaysSilentUntilAnotherBegins) {
    SoundMgr::PlayBGM("a");
    SoundMgr::PlayBGM("b");
    Advance();
    SoundMgr::StopBGMSound();
    // The stopped music still counts as the current one, so asking for it again changes nothing.
    SoundMgr::PlayBGM("b");
    EXPECT_EQ(Heard(), "");
    // On the channel that was fading.
    SoundMgr::PlayBGM("a");
    AdvanceFor(3);
    EXPECT_EQ(Heard(), "a 0.50");
}

TEST_F(SoundMgrTest, MusicCanBeSwitchedOffAndOn) {
    SoundMgr::PlayBGM("a");
    SoundMgr::VolumeBGM(0);
    AdvanceFor(1);
    // At volume 0 the music goes on unheard, which is why it returns without another PlayBGM.
    EXPECT_EQ(Heard(), "a 0.00");
    SoundMgr::VolumeBGM(0.5f);
    EXPECT_EQ(Heard(), "a 0.50");
}

TEST_F(SoundMgrTest, EffectsPlayOnceOnFreeChannels) {
    SoundMgr::PlayUIEffectSound("click");
    SoundMgr::PlayGameEffectSound("blow", 0.5f, 1, 0.2f);
    // The 0.2 replaces the usual volume of 0.50. The blow also outlasts the click and is still
    // heard after 1.1 seconds.
    EXPECT_EQ(Heard(), "click 0.50, blow 0.20");
    AdvanceFor(1.1f);
    EXPECT_EQ(Heard(), "blow 0.20");
    SoundMgr::PlayGameEffectSound("blow");
    // The new blow is listed first because it takes the channel that the click has left; no third
    // source is made.
    EXPECT_EQ(Heard(), "blow 0.50, blow 0.20");
    EXPECT_EQ(Main::Instance()->Owner().GetAllBelow<SoundSource>().size(), 2u);

    SoundMgr::VolumeEffect(0);
    SoundMgr::PlayUIEffectSound("click", 0, 1, 0.2f);
    // The volume setting reaches effects that are already playing, even the one with its own 0.2.
    // The click starts afterwards, and its explicit volume holds.
    EXPECT_EQ(Heard(), "blow 0.00, blow 0.00, click 0.20");
    SoundMgr::StopEffectSound();
    EXPECT_EQ(Heard(), "");
}

TEST_F(SoundMgrTest, NothingIsHeardOfWhatIsMissing) {
    // An empty code and "-1" stand for no sound and are passed over without a log line.
    SoundMgr::PlayUIEffectSound("");
    SoundMgr::PlayGameEffectSound("-1");
    EXPECT_EQ(NewLines(), Texts());
    SoundMgr::PlayGameEffectSound("none");
    EXPECT_EQ(NewLines(), (Texts{"LoadResource Fail : none", "오디오 파일 오류none"}));
    EXPECT_EQ(Heard(), "");
}

TEST_F(SoundMgrTest, SoundIsKnownByItsCodeAloneUntilTheSceneChanges) {
    Ref<Sound> click = SoundMgr::LoadAudioClip("Sound_UI", "click", eLoadType::AssetBundle);
    EXPECT_EQ(SoundMgr::LoadAudioClip("Sound_Effect", "click", eLoadType::AssetBundle), click);
    SoundMgr::PlayUIEffectSound("click");
    SoundMgr::ClearAll();
    // Forgetting the clips doesn't stop one that is playing.
    EXPECT_EQ(Heard(), "click 0.50");
    EXPECT_NE(SoundMgr::LoadAudioClip("Sound_Effect", "click", eLoadType::AssetBundle), click);
}
