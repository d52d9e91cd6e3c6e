/*
 * Runs a story as a list of timed cues. Show makes the window from the template of a part, rewinds
 * it and starts the music; OnUpdate then adds up the frame time and plays the cues that have come
 * due. When the part's length is reached, or the player skips, Skip closes the window and calls
 * what the part names as its follow-up: a film, a battle or the login. The running part is told by
 * m_eStep, a field of the window, so its value in a template must fit that template's place in
 * Parts.
 */
#include "account/CpUI_Openning.h"

#include "account/LogIn.h"
#include "battle/Stage.h"
#include "core/Game.h"
#include "core/Language.h"
#include "core/Utility.h"
#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "patch/CpUI_Patch.h"
#include "platform/app/Movie.h"
#include "platform/ui/Panel.h"
#include "scenes/SceneMgr.h"
#include "ui/Connecting.h"
#include "ui/CpTweenCmd.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_Openning)

namespace {

enum class eCue {
    Scene,    // shows one picture in place of the one before
    White,    // everything turns white,
    Clear,    // and comes back
    LinesIn,  // the captions appear as a group, empty at first
    LinesOut, // and go
    Line,     // one more caption
};

}

// Times are in seconds from the start of the part. Only Line uses strKey, x and y.
struct CpUI_Openning::Cue {
    float fTime;
    eCue what;
    float fDuration = 0;
    int nIdx = 0; // of the picture or the caption
    std::string_view strKey = "";
    float x = 0, y = 0;
};

namespace {

using Cue = CpUI_Openning::Cue;
using enum eCue;

// clang-format off
constexpr Cue HowTheFireWasLost[] = {
    { 0.5f, White, 1},
    { 1.5f, Scene, 0, 0},
    { 2.0f, Clear, 1},
    { 3.5f, LinesIn, 1},
    { 3.5f, Line, 1, 0, "opening00", 0, 270},
    { 8.5f, LinesOut, 1},
    { 9.3f, Scene, 0, 1},
    { 9.7f, LinesIn, 1},
    { 9.7f, Line, 0.7f, 0, "opening01", -315, 260},
    {11.7f, Line, 0.7f, 1, "opening02", 300, 260},
    {14.7f, Line, 1, 2, "opening03", -10, -260},
    {18.5f, LinesOut, 1.7f},
    {20.0f, LinesIn, 1},
    {20.0f, Line, 1, 0, "opening04", 0, -260},
    {22.2f, LinesOut, 1},
    {22.8f, LinesIn, 0.5f},
    {22.8f, Line, 2.2f, 0, "opening05", 0, -260},
    {27.3f, Scene, 0, 2},
    {27.4f, LinesOut, 0.1f},
    {28.2f, LinesIn, 0.8f},
    {28.2f, Line, 0.5f, 0, "opening06", 0, 290},
    {31.8f, Line, 0.5f, 1, "opening21", 0, 220},
    {35.3f, LinesOut, 0.5f},
    {36.0f, LinesIn, 0.8f},
    {36.0f, Line, 0.7f, 0, "opening07", 0, -260},
    {40.8f, Scene, 0, 3},
    {40.8f, LinesOut, 0.5f},
    {41.7f, LinesIn, 0.1f},
    {41.7f, Line, 0.5f, 0, "opening08", 0, -260},
    {44.5f, LinesOut, 1},
    {46.5f, LinesIn, 1},
    {46.5f, Line, 1, 0, "opening09", 0, -260},
    {52.9f, LinesOut, 1},
    {54.1f, LinesIn, 1},
    {54.1f, Line, 1, 2, "opening10", 0, -260},
    {60.1f, LinesOut, 0.5f},
    {60.8f, Scene, 0, 4},
    {61.6f, LinesIn, 1},
    {61.6f, Line, 1, 0, "opening11", -400, 240},
    {62.9f, LinesOut, 1},
    {64.1f, LinesIn, 1},
    {64.1f, Line, 1, 0, "opening12", 0, -260},
    {67.1f, LinesOut, 1},
    {68.8f, Scene, 0, 5},
    {68.9f, LinesIn, 1},
    {68.9f, Line, 1, 0, "opening13", 0, -10},
    {73.6f, LinesOut, 0.5f},
    {74.6f, LinesIn, 1},
    {74.6f, Line, 1, 0, "opening14", 0, -10},
    {80.6f, LinesOut, 1},
    {82.3f, White, 1.5f},
    {84.3f, Clear, 1.5f},
};

// Sorted by time, since OnUpdate stops at the first cue that is not yet due. Where times are equal
// the order counts too: at 3.5 LinesIn empties the captions and Line then fills one, which would
// be lost the other way round.
constexpr Cue NightAtTheKiln[] = {
    { 0.0f, White, 1},
    { 0.5f, White, 1},
    { 1.5f, Scene, 0, 0},
    { 1.5f, Clear, 1},
    { 2.0f, Clear, 1},
    { 3.5f, LinesIn, 1},
    { 3.5f, Line, 1, 0, "opening15", 0, 290},
    { 8.0f, LinesOut, 1},
    { 8.5f, LinesIn, 1},
    { 8.5f, Line, 1, 0, "opening16", 0, 290},
    {12.0f, Line, 1, 1, "opening17", 0, 230},
    {16.5f, LinesOut, 0.8f},
    {17.5f, Scene, 0, 1},
    {22.5f, Scene, 0, 2},
    {24.0f, LinesIn, 1},
    {24.0f, Line, 1, 2, "opening18", 0, -260},
    {28.0f, LinesOut, 1},
};

constexpr Cue AfterTheNight[] = {
    { 1.5f, Scene, 0, 0},
    { 3.5f, Scene, 0, 1},
    { 9.5f, Scene, 0, 2},
    {11.5f, LinesIn, 1},
    {11.5f, Line, 0.2f, 2, "opening20", 0, 200},
    {16.5f, LinesOut, 2},
};
// clang-format on

// What the player sees behind the login, and can touch again when no answer comes.
void ShowTitle() { CpUI_Patch::Show(true, CpUI_Patch::eUIState::PatchComplete); }

// The game stands still meanwhile. Main asks for the login when the film is over.
void PlayFilm() {
    ShowTitle();
    Game::m_openingFlag = true;
    Movie::Play("OpeningMovie.mp4", {0, 0, 0, 1}, MovieTouch::Ends);
}

void FightAtTheKiln() {
    Row<CStageData> tbl = StageTbl::GetData("StageTut0");
    if (!tbl) return;
    // ChangeScene is told nothing of the stage, so it is set up in Stage before the call.
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = tbl;
    Stage::m_Stage->code = tbl->Code;
    Stage::m_nMobIdx = 0;
    SceneMgr::ChangeScene(eScene::Battle, eUI::Battle, false, 0);
}

void AskForLogIn() {
    ShowTitle();
    Connecting::Show(true);
    LogIn::SendLogIn();
}

struct Part {
    std::string_view strTemplate, strMusic;
    float fLength;
    std::span<const Cue> aCue;
    void (*follow)(); // what comes after it
};

// Indexed by the numbers of eStep, so the order must stay.
constexpr Part Parts[] = {
    {"Openning_UI_0", "opening", 85.8f, HowTheFireWasLost, PlayFilm},
    {"Openning_UI_1", "gorzan_1", 32.5f, NightAtTheKiln, FightAtTheKiln},
    {"Openning_UI_2", "gorzan_2", 20, AfterTheNight, AskForLogIn},
};

const Part& PartAt(SubState nPart) {
    // A negative number turns into a huge one here, so -1 and 3 both end at part 0.
    auto at = static_cast<std::size_t>(static_cast<int>(nPart));
    return Parts[at < std::size(Parts) ? at : 0];
}

}

Ref<CpUI_Openning> CpUI_Openning::Show(bool bShow, int nOpenType) {
    if (!bShow) {
        if (!m_This) return {};
        Close();
        SoundMgr::StopBGMSound();
        SoundMgr::StopEffectSound();
        return {};
    }
    const Part& part = PartAt(nOpenType);
    if (!m_This) {
        // The template depends on the part, so the plan is made here and not as a constant of the
        // class.
        WindowPlan plan{.strTemplate = part.strTemplate, .eRoot = eUIRoot::Normal, .vPos{0, 0, -5}};
        m_This = As<CpUI_Openning>(WindowSteps::Make(plan, ComponentType::Of<CpUI_Openning>()));
    }
    if (!m_This) return {};
    m_This->Restart();
    SoundMgr::PlayBGM(part.strMusic);
    if (nOpenType == 0 && CurLanguage == eLanguage::KR) SoundMgr::PlayUIEffectSound("opening_n");
    return m_This;
}

void CpUI_Openning::Restart() {
    // Time and cue go back together: with the time alone at 0, the cues already played would not
    // come again.
    m_fDtime = 0;
    m_nCue = 0;
    for (const Ref<Object>& scene : m_aScene) scene->SetActive(false);
    m_utWhite->SetAlpha(0);
    m_upLines->SetAlpha(0);
}

void CpUI_Openning::OnUpdate() {
    if (m_This != this) return; // it fades out
    const Part& part = PartAt(m_eStep);
    // One long frame can pass several cues. From 9.2 to 9.8 in the first part, the loop plays the
    // picture of 9.3 and then both cues of 9.7.
    m_fDtime += Clock::Delta();
    while (m_nCue < part.aCue.size() && part.aCue[m_nCue].fTime <= m_fDtime) Play(part.aCue[m_nCue++]);
    // Stays last, because Skip closes this very window.
    if (m_fDtime >= part.fLength) Skip();
}

void CpUI_Openning::Play(const Cue& cue) {
    auto appear = [&](const auto& what) {
        what->SetAlpha(0);
        CpTweenCmd::Alpha(what, cue.fDuration, 1, 0, Curve::EaseIn);
    };
    switch (cue.what) {
    case Scene:
        for (int i = 0; i < static_cast<int>(m_aScene.size()); ++i) m_aScene[i]->SetActive(i == cue.nIdx);
        break;
    // Unlike the captions, the white is not set to 0 first. The second part asks for it at 0 and
    // again at 0.5, and a reset would make it drop out in the middle of the first fade.
    case White: CpTweenCmd::Alpha(m_utWhite, cue.fDuration, 1, 0, Curve::EaseIn); break;
    case Clear: CpTweenCmd::Alpha(m_utWhite, cue.fDuration, 0); break;
    case LinesIn:
        // Otherwise old captions would come back with the panel: the group at 9.7 in the first
        // part fills three, the one at 20 just the first.
        for (const Ref<Label>& line : m_ulLines) line->SetText("");
        appear(m_upLines);
        break;
    case LinesOut: CpTweenCmd::Alpha(m_upLines, cue.fDuration, 0); break;
    case Line:
        Utility::SetTextWithFont(m_ulLines[cue.nIdx], T_KW::Get(cue.strKey));
        // The same three labels serve all captions, so a Line brings its place along.
        m_ulLines[cue.nIdx]->Owner().SetPosition({cue.x, cue.y, 0});
        appear(m_ulLines[cue.nIdx]);
        break;
    }
}

void CpUI_Openning::Skip() {
    if (!m_This) return;
    // Read while the window is still there; m_This is gone after Close.
    auto follow = PartAt(m_This->m_eStep).follow;
    // The music is left running here, unlike in Show(false).
    SoundMgr::StopEffectSound();
    Close(true);
    follow();
}

void Cmd_SkipOpening() { CpUI_Openning::Skip(); }
