/*
 * Shows the patch and login screen in the states that eUIState names. Show opens the window and
 * hands the state to UpdateUI, which switches the parts by the table Displays and then does what a
 * few states need besides. The progress setters are static and do nothing while there is no
 * window, so they can be called before it opens. The language list works on CurLanguage: a choice
 * goes through m_lanList, is written to the settings and draws the Language state anew.
 */
#include "patch/CpUI_Patch.h"

#include "account/Channel.h"
#include "account/LoginSelect.h"
#include "core/Build.h"
#include "core/Language.h"
#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "patch/PatchManager.h"
#include "platform/app/System.h"
#include "platform/assets/Assets.h"
#include "platform/render/Material.h"
#include "platform/settings/Settings.h"
#include "ui/CpTweenCmd.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_Patch)

namespace {

// What the states show and hide.
enum Part : unsigned {
    Effect = 1 << 0,
    IsDownLoad = 1 << 1,
    Status = 1 << 2,
    Progress = 1 << 3,
    TouchArea = 1 << 4,
    Data = 1 << 5,
    Black = 1 << 6,
    Languages = 1 << 7,
    Channels = 1 << 8,
};

struct Display {
    // Parts named in neither set stay as the state before left them, so what a line of the table
    // shows depends on where the screen came from.
    unsigned nHidden;
    unsigned nShown;
    std::string_view strStatus;
};

// Found by the number of the eUIState, so the lines must keep its order. The last one also serves
// numbers beyond the table.
constexpr Display Displays[] = {
    // clang-format off
    /* Begin */                          {Progress | TouchArea, Status | IsDownLoad, "패치여부 확인중.."},
    /* DownLoadAssetBundleVersionInfo */ {Languages | IsDownLoad | Progress, Effect | Status, "버전 확인중.."},
    /* CompareAssetBundleVersion */      {0, 0, "버전 비교중.."},
    /* AssetBundleDownLoading */         {0, Progress | IsDownLoad, "데이터 내려받기 중.."},
    /* LoadCaching */                    {IsDownLoad, Progress, "캐싱 로드중"},
    /* PatchComplete */                  {Languages | Black | Status | Progress, TouchArea, ""},
    /* LoadData */                       {Status | TouchArea | Progress, Data, ""},
    /* LogIn */                          {Languages | Status | Progress | Data, Black, ""},
    /* AccountChange */                  {Status | Progress | Data | Black | Languages | Channels, 0, ""},
    /* Language */                       {Status | TouchArea | Progress | Effect | Data | Black | Channels, Languages, ""},
    /* LogInSelect */                    {Languages | Status | Progress | Effect | TouchArea | Data | Channels, Black, ""},
    /* CNT */                            {Status | TouchArea | Progress | Effect | Data | Black | Languages | Channels, 0, ""},
    // clang-format on
};

struct LanguageLook {
    std::string_view strSprite;
    std::string_view strSelect;
    std::string_view strNext;
};

constexpr LanguageLook LanguageLooks[LanguageCount] = {
    {"Img_language_KR", "언어 선택", "다음"},   {"Img_language_EN", "Language", "Next"},
    {"Img_language_CHb", "語言", "Next"},       {"Img_language_CH", "语言", "Next"},
    {"Img_language_JA", "言語選択", "Next"},    {"Img_language_TH", "ภาษา", "Next"},
    {"Img_language_IN", "Bahasa", "Next"},      {"Img_language_DU", "Sprache", "Weiter"},
    {"Img_language_ES", "Idioma", "Siguiente"}, {"Img_language_FR", "Langage", "Suivant"},
    {"Img_language_IT", "Lingua", "Avanti"},    {"Img_language_PO", "Idioma", "Avançar"},
    {"Img_language_VT", "Ngôn ngữ", "Next"},
};

// The table is indexed by eLanguage and must keep its order. A number outside it, a negative one
// included, falls back to English.
const LanguageLook& LookOf(eLanguage language) {
    auto at = static_cast<std::size_t>(language);
    return LanguageLooks[at < std::size(LanguageLooks) ? at : static_cast<std::size_t>(eLanguage::EN)];
}

// The two kinds of Chinese are settled here, the rest by LanguageFor; with no match the present
// language stays.
eLanguage LanguageOfSystem() {
    SystemLanguage system = System::Language();
    if (system == SystemLanguage::SimplifiedChinese) return eLanguage::CH;
    if (system == SystemLanguage::TraditionalChinese) return eLanguage::TW;
    return LanguageFor(system).value_or(CurLanguage);
}

// A build type outside the table gets the letter D, as number 0 does. Number 5 puts TB before the
// version.
std::string VersionText() {
    constexpr std::string_view letters[] = {"D", "T", "K", "E", "C", "TB", "B"};
    auto type = static_cast<std::size_t>(Build::TYPE());
    return fmt::format("{}{}", letters[type < std::size(letters) ? type : 0], Build::VERSION());
}

}

Ref<CpUI_Patch> CpUI_Patch::Show(bool bShow, eUIState nState) {
    if (!bShow) {
        Close(true);
        return {};
    }
    // The template is tested only while there is no window; without it nothing is opened and the
    // caller gets an empty reference.
    if (!m_This && !Assets::Load(Plan.strTemplate)) {
        CpDebug::Log(fmt::format("리소스 없음 {}", Plan.strTemplate));
        return {};
    }
    if (Open()) m_This->UpdateUI(nState);
    return m_This;
}

// Japanese has its own logo and both kinds of Chinese share one; other languages use the plain
// name. The texture goes into the material, which stays as it was if either fails to load.
void CpUI_Patch::OnCreated() {
    using enum eLanguage;
    std::string_view suffix = CurLanguage == JP ? "_JP" : CurLanguage == CH || CurLanguage == TW ? "_TW" : "";
    auto logo = Assets::Load<Texture>(fmt::format("UITexture_Login/Login_Logo{}", suffix));
    auto material = Assets::Load<Material>("Prefabs/LogIn/Materials/Login_Logo");
    if (logo && material) material->SetTexture(Material::MainTexture, logo);
}

void CpUI_Patch::ShowParts(unsigned nParts, bool bShow) {
    // Data has two lines because one bit switches two objects, so the loop must not stop at the
    // first match.
    const std::pair<Part, Ref<Object>> parts[] = {
        {Effect, m_goPatchEffect},
        {IsDownLoad, m_goIsDownLoad},
        {Status, &m_ulCurrentState->Owner()},
        {Progress, m_goPatchProgress},
        {TouchArea, &m_upTouchScreen->Owner()},
        {Data, m_goDataProgress},
        {Data, &m_ulDataState->Owner()},
        {Black, m_goBlack},
        {Languages, m_goLanguage},
        {Channels, m_goChannel},
    };
    for (const auto& [part, object] : parts)
        if (nParts & part) object->SetActive(bShow);
}

void CpUI_Patch::UpdateUI(eUIState nState) {
    m_UIState = nState;
    // Has to run before ShowParts turns the language panel on. On entering the state the system's
    // language is taken; when SelectLanguage comes here the panel is already on, and the player's
    // choice is kept.
    if (nState == eUIState::Language && !m_goLanguage->IsActiveSelf()) CurLanguage = LanguageOfSystem();

    auto at = std::min(static_cast<std::size_t>(nState), std::size(Displays) - 1);
    const Display& display = Displays[at];
    ShowParts(display.nHidden, false);
    ShowParts(display.nShown, true);
    std::string_view strLoading = PatchManager::KWLoading();
    // An empty text in the table leaves the label alone. Otherwise the loading text of
    // PatchManager, if there is one, replaces the state's own.
    if (!display.strStatus.empty())
        Utility::SetTextWithFont(m_ulCurrentState, strLoading.empty() ? display.strStatus : strLoading);

    if (nState == eUIState::PatchComplete) InviteToTouch();
    if (nState == eUIState::Language) ShowLanguages();
    if (nState == eUIState::LogInSelect) LoginSelect::Show(true, LoginSelect::eUIState::RestartLogin);

    Utility::SetTextWithFont(m_ulInfo, PatchManager::KWOnlyOnce());
    Utility::SetTextWithFont(m_ulVersion, VersionText());
}

void CpUI_Patch::InviteToTouch() {
    constexpr float Fade = 0.5f, Again = 1.7f;
    m_upTouchScreen->SetAlpha(0);
    for (float fDelay : {0.0f, Again})
        CpTweenCmd::Alpha(m_upTouchScreen, Fade, 1, fDelay, Curve::Linear, PlayStyle::PingPong);
    if (!Channel::OnlyChannel()) m_goChannel->SetActive(true);
    UpdateUI_KW();
}

void CpUI_Patch::UpdateUI_KW() {
    if (!m_This) return;
    UIMgr::ProcUpdate_UIKeyWordLabel(&m_This->Owner());
    std::string_view strChannel = Channel::GetServerString();
    Utility::SetTextWithFont(m_This->m_ulChannel, strChannel.empty() ? "" : KW::Get(strChannel));
    Utility::SetTextWithFont(m_This->m_ulChannelChange, KW::Get("STR_SEVER_00"));
}

void CpUI_Patch::SetProgressStep(std::string_view AssetBundleName, int nCurStep, int nMaxStep,
                                 std::string_view strMsg) {
    if (!m_This) return;
    const Ref<Label>&step = m_This->m_ulProgress, &bundle = m_This->m_ulCurrentAssetBundleName;
    if (!step || !bundle) {
        auto name = [](const Ref<Label>& label) { return label ? label->Owner().Name() : "null"; };
        return CpDebug::Log(name(step) + "/////" + name(bundle));
    }
    // Step 3 of 12 reads "(3 / 12)" after the message and fills the gauge to 0.25. nMaxStep must
    // not be 0, or the quotient below is no usable fraction.
    Utility::SetTextWithFont(step, fmt::format("{}({} / {})", strMsg, nCurStep, nMaxStep));
    bundle->SetText(AssetBundleName);
    SetProgressPercent(static_cast<float>(nCurStep) / static_cast<float>(nMaxStep));
}

// Takes a fraction from 0 to 1: 0.25 is written as 25% while the gauge gets the 0.25 itself.
void CpUI_Patch::SetProgressPercent(float fPercent) {
    if (!m_This || !m_This->m_ulPercent) return;
    m_This->m_ulPercent->SetText(ToText(fPercent * 100, "f0") + "%");
    m_This->m_usGauge->SetFillAmount(fPercent);
}

void CpUI_Patch::SetCurrentAssetBundleProgress(float fPercent) {
    if (m_This) m_This->m_usCurrentAssetBundleGauge->SetFillAmount(fPercent);
}

// Languages

std::string_view CpUI_Patch::GetLanguageSpriteName(eLanguage language) { return LookOf(language).strSprite; }

// The others are read in English, and say so before anybody chooses them.
static bool HasTexts(eLanguage language) {
    return language == eLanguage::KR || language == eLanguage::EN || language == eLanguage::DE;
}

void CpUI_Patch::ShowLanguages() {
    const LanguageLook& look = LookOf(CurLanguage);
    Utility::SetTextWithFont(m_ulLanguageSelect, look.strSelect);
    Utility::SetTextWithFont(m_ulNext, look.strNext);
    // The pictures and SelectLanguage both go by this list, so a tap on picture i means
    // m_lanList[i]. It has to hold LanguageCount entries for the loop.
    m_lanList = LanguagesFrom(CurLanguage);
    for (int i = 0; i < LanguageCount; ++i) {
        m_usLanguageList[i]->SetPicture(GetLanguageSpriteName(m_lanList[i]));
        m_usLanguageList[i]->Owner().Find("english")->SetActive(!HasTexts(m_lanList[i]));
    }
    m_usNowLanguage->SetPicture(look.strSprite);
}

void CpUI_Patch::OpenLanguage() {
    if (!m_This) return;
    m_This->ShowLanguageList(true);
    // Both functions look at m_This when they run; if the window has closed meanwhile, the first
    // says false instead of reaching into it.
    OverScreen::Add([] { return m_This && m_This->m_goLanguageBG->IsActive(); },
                    [] { m_This->ShowLanguageList(false); });
}

void CpUI_Patch::ShowLanguageList(bool bShow) {
    m_goButton->SetActive(!bShow);
    m_goLanguageBG->SetActive(bShow);
    m_DragablePanel->SetActive(bShow);
}

void CpUI_Patch::KeepLanguage() {
    for (const char* key : {"Install", "OPT_LANGUAGE"}) Settings::Set(key, static_cast<int>(CurLanguage));
}

void CpUI_Patch::SelectLanguage(int nValue) {
    if (!m_This) return;
    // nValue is a place in the list shown, not the number of a language. It is read before
    // UpdateUI, which fills the list anew from the new language.
    CurLanguage = m_This->m_lanList[nValue];
    KeepLanguage();
    m_This->ShowLanguageList(false);
    m_This->m_usNowLanguage->SetActive(true);
    m_This->UpdateUI(eUIState::Language);
}

void Cmd_LI_OpenLanguage() { CpUI_Patch::OpenLanguage(); }
void Cmd_SelectLanguage(int nIdx) { CpUI_Patch::SelectLanguage(nIdx); }
