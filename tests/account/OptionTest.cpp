/*
 * Checks the options window together with the stored settings behind it: the defaults, the effect
 * of each touch, the alarms reported to the server and the choice of language. Option::Init fills
 * in defaults and puts stored values into effect, while Option::Show opens and closes the window.
 * Touches go through commands named like the options. RowOf and Marked read through
 * CpUI_Option::m_This, so the window must be open before they are used.
 */
#include "account/CpUI_Option.h"
#include "core/Language.h"
#include "core/resources/SoundMgr.h"
#include "game/Main.h"
#include "net/Net.h"
#include "platform/app/App.h"
#include "platform/app/System.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "support/Peer.h"
#include "support/Sounds.h"
#include "support/WindowTest.h"

namespace {

using enum eOptionType;

class OptionTest : public WindowTest {
protected:
    OptionTest() { CurLanguage = eLanguage::EN; }

    // Searches the rows below the window for the one that carries this option. Without such a row
    // the result is empty, and Marked would dereference it, so ask Marked only about options that
    // have a row.
    static Ref<CpUI_OptionRow> RowOf(eOptionType option) {
        for (const Ref<CpUI_OptionRow>& row : CpUI_Option::m_This->Owner().GetAllBelow<CpUI_OptionRow>())
            if (row->m_eOption == option) return row;
        return {};
    }
    // What the window marks as chosen; -1 for nothing.
    static int Marked(eOptionType option) {
        const List<Ref<Object>>& marks = RowOf(option)->m_goSelect;
        // The marks lie in the order of the option's values, so the index of the first active mark
        // is the chosen value. The projection turns each Ref into its Object, which lets
        // IsActiveSelf serve as the predicate.
        auto marked = std::ranges::find_if(marks, &Object::IsActiveSelf, &Ref<Object>::operator*);
        return marked == marks.end() ? -1 : static_cast<int>(marked - marks.begin());
    }
};

}

TEST_F(OptionTest, FirstStartTurnsOnWhatDoesNotCostPower) {
    Option::Init();
    for (int i = 0; i < static_cast<int>(CNT); ++i) {
        auto option = static_cast<eOptionType>(i);
        // These four start at 0, and !bOff gives the expected 1 for the others.
        bool bOff =
            option == OPT_BATTERY || option == OPT_GRAPHIC || option == OPT_FRAME || option == OPT_LANGUAGE;
        EXPECT_EQ(Settings::Int(NameOf(option)), !bOff) << NameOf(option);
    }
    EXPECT_FALSE(Settings::Has("OPT_LANGUAGE"));
    // The stored value is 1 at this point, yet the getter answers false: this option is read the
    // other way round, as the {1, 0} in the table of the next test shows too.
    EXPECT_FALSE(Option::GetBossOpeningSkip());

    Settings::Set("OPT_EFX", 0);
    // A second start must keep the player's 0 instead of putting the default 1 back. It also
    // stores the present language, which the first start left without an entry.
    Option::Init();
    EXPECT_EQ(Settings::Int("OPT_EFX"), 0);
    EXPECT_EQ(Settings::Int("OPT_LANGUAGE"), static_cast<int>(eLanguage::EN));
}

TEST_F(OptionTest, EveryTouchCountsAtOnceAndAgainAfterTheNextStart) {
    // The effect of OPT_BG is read as the volume of this piece, so it has to be playing first.
    SoundMgr::PlayBGM("opening");
    struct {
        eOptionType option;
        std::function<float()> effect;
        List<float> aExpected; // by value
    } cases[] = {
        {OPT_BG, [] { return VolumeOf("opening"); }, {0, 0.5f}},
        {OPT_EFX, [] { return VolumeOf("asnd_ObjectSelect"); }, {0, 0.5f}},
        {OPT_BATTERY, [] { return System::ScreenSleep(); }, {System::NeverSleeps, System::SleepsAsSet}},
        {OPT_SPECIAL, [] { return Option::GetSpecialSkill(); }, {0, 1}},
        {OPT_BOSS_OPENING_SKIP, [] { return Option::GetBossOpeningSkip(); }, {1, 0}},
        {OPT_GRAPHIC, [] { return Option::GetGraphicType(); }, {0, 1, 2}},
        {OPT_FRAME, [] { return App::FrameRate(); }, {60, 40, 20}},
        {OPT_EVENT, [] { return User::option.byAlarm_Event; }, {0, 1}},
        {OPT_RAID, [] { return User::option.byAlarm_Raid; }, {0, 1}},
        {OPT_BOSS, [] { return User::option.byAlarm_BattleRoom; }, {0, 1}},
        {OPT_MESSAGE, [] { return User::option.byAlarm_Note; }, {0, 1}},
        {OPT_BATTLEARENA, [] { return User::option.byAlarm_Battle; }, {0, 1}},
        {OPT_WANTED, [] { return User::option.byAlarm_Wanted; }, {0, 1}},
    };
    Option::Init();
    Option::Show(true);
    for (const auto& [option, effect, aExpected] : cases) {
        // Counts down so that each option ends at 0, the value that the check after the restart
        // expects. OPT_GRAPHIC, for example, goes through 2, 1 and 0.
        for (int nValue = static_cast<int>(aExpected.size()) - 1; nValue >= 0; --nValue) {
            // An option and its command share one name, and the new value travels as the command's
            // parameter.
            Press(CpCmd::GetCmdFromString(NameOf(option)), nValue);
            EXPECT_EQ(effect(), aExpected[nValue]) << NameOf(option) << " " << nValue;
            EXPECT_EQ(Marked(option), nValue) << NameOf(option);
        }
    }

    // As the program begins. The alarms are the server's to tell.
    SoundMgr::VolumeBGM(0.5f);
    // The values set here differ from those expected at the end, such as a volume of 0.5 against 0
    // or a frame rate of 30 against 60. So only Init, reading the stored settings, can bring the
    // expected ones back.
    SoundMgr::VolumeEffect(0.5f);
    System::SetScreenSleep(0);
    App::SetFrameRate(30);
    Option::Init();
    for (const auto& [option, effect, aExpected] : cases) EXPECT_EQ(effect(), aExpected[0]) << NameOf(option);
}

TEST_F(OptionTest, ServerHearsOfChangedAlarmsOnceTheWindowIsClosed) {
    Peer server;
    server.Connect(LINE::GAME);
    // Both alarms start at 1, so the report shows which one was changed and that the other was
    // left alone.
    User::option.byAlarm_Raid = User::option.byAlarm_Event = 1;
    // The first round switches the raid alarm off before closing, the second closes without a
    // change. Both are over before the server looks, so one message and an empty rest prove that
    // the second round sent nothing.
    for (int nOff : {0, 1}) {
        Option::Show(true);
        if (nOff == 0) Press(eCmd::OPT_RAID, 0);
        Option::Show(false);
    }
    auto req = server.Expect<USER_EVENTALRAM_REQ_C_TO_S>();
    EXPECT_EQ(req.byRaid, 0);
    EXPECT_EQ(req.byEvent, 1);
    EXPECT_EQ(server.Rest(), List<std::string>());

    Option::Show(true);
    Press(eCmd::OPT_EVENT, 0);
    Press(eCmd::OPT_ChangeTab, 1);
    // The window is still open here, so the changed alarm has to be sent by the log-out itself,
    // and before the connection ends. After that message the server can read nothing more.
    Press(eCmd::OPT_LOGOUT);
    EXPECT_EQ(server.Expect<USER_EVENTALRAM_REQ_C_TO_S>().byEvent, 0) << "the log-out ends the line";
    EXPECT_THROW(server.Next(), ConnectionLost);
}

TEST_F(OptionTest, MarksShowTheAlarmsThatTheServerHas) {
    Option::Init();
    // Init has just stored the default 1 for this option, so a mark at 0 can only come from
    // User::option.
    User::option.byAlarm_Raid = 0;
    Option::Show(true);
    EXPECT_EQ(Marked(OPT_RAID), 0);
}

TEST_F(OptionTest, LanguageListBeginsWithThePresentOneAndItsNeighbours) {
    using enum eLanguage;
    // The list has two groups, KR to VI and EN to PT. The present language comes first, then the
    // rest of its group in the usual order, then the other group. For DE that is DE, EN, FR, IT,
    // ES, PT and then KR to VI.
    const List<eLanguage> cases[] = {
        {KR, JP, CH, TW, TH, ID, VI, EN, FR, DE, IT, ES, PT},
        {DE, EN, FR, IT, ES, PT, KR, JP, CH, TW, TH, ID, VI},
        {TH, KR, JP, CH, TW, ID, VI, EN, FR, DE, IT, ES, PT},
    };
    for (const List<eLanguage>& languages : cases) EXPECT_EQ(LanguagesFrom(languages[0]), languages);
}

TEST_F(OptionTest, PlayerChangesTheLanguageOfWhatIsOnTheScreen) {
    Option::Show(true);
    auto music = [] { return RowOf(OPT_BG)->Owner().GetBelow<Label>()->Text(); };
    EXPECT_EQ(music(), "Music");
    Press(eCmd::OPT_SHOW_LANGUAGE);
    // The parameter is a place in the list that begins with the present language, not a language
    // number. From EN the list runs EN, FR, DE, IT, ES, PT, KR, so place 6 is KR.
    Press(eCmd::OPT_LANGUAGE, 6);
    EXPECT_EQ(CurLanguage, eLanguage::KR);
    EXPECT_EQ(Settings::Int("OPT_LANGUAGE"), static_cast<int>(eLanguage::KR));
    // The language and its setting change at once, but the texts on the screen are given two
    // frames to follow.
    AdvanceFrames(2);
    EXPECT_EQ(music(), "배경 음악");
    EXPECT_EQ(CpUI_Option::m_This->m_ulLanguage->Text(), "한국어");
    EXPECT_FALSE(CpUI_Option::m_This->m_goLanguage->IsActive());
}

TEST_F(OptionTest, CreditsAreForKoreansInTheLobby) {
    // Both conditions have to hold: the button is missing for DE in the lobby and for KR on the
    // world screen.
    const std::tuple<eUI, std::string_view, bool> cases[] = {
        {eUI::Lobby, "KR", true}, {eUI::Lobby, "DE", false}, {eUI::World, "KR", false}};
    for (const auto& [screen, strNation, bShown] : cases) {
        UIMgr::Show(screen);
        User::m_chNationCode = strNation;
        Option::Show(true);
        EXPECT_EQ(CpUI_Option::m_This->m_goCreatorBtn->IsActiveSelf(), bShown);
        Option::Show(false);
    }
}
