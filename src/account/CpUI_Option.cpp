/*
 * Shows the options and carries out commands of their window. UpdateUI draws everything anew from
 * stored state: the open tab, the marked value in the rows and the names of the languages. The tab
 * command changes that state and calls it again.
 */
#include "account/CpUI_Option.h"

#include "account/LogIn.h"
#include "battle/Stage.h"
#include "core/Build.h"
#include "core/Language.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "platform/app/System.h"
#include "player/User.h"
#include "ui/CSBox.h"
#include "ui/MsgBox.h"
#include "ui/Tabs.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_OptionRow)
REGISTER(CpUI_Option)

// Before its buttons look for their commands.
void CpUI_OptionRow::OnCreated() {
    for (std::size_t i = 0; i < m_aBtn.size(); ++i) {
        m_aBtn[i]->UICmd = NameOf(m_eOption);
        // The place of the button is the value it stands for, so m_aBtn and m_goSelect must have
        // the same order.
        m_aBtn[i]->Value[0] = static_cast<int>(i);
    }
}

void CpUI_OptionRow::UpdateUI() {
    auto nValue = static_cast<std::size_t>(Option::Get_OptionValue(m_eOption));
    // A negative value turns into a huge one in the cast and is caught here as well.
    if (nValue >= m_goSelect.size()) return;
    for (std::size_t i = 0; i < m_goSelect.size(); ++i) m_goSelect[i]->SetActive(i == nValue);
}

Ref<CpUI_Option> CpUI_Option::Show(bool bShow) {
    if (bShow && Open())
        UpdateUI();
    else
        Close(true);
    return m_This;
}

void CpUI_Option::OnCreated() { MsgBox::Close(false); }

void CpUI_Option::UpdateUI() {
    if (!m_This) return;
    UIMgr::ProcUpdate_UIKeyWordLabel(&m_This->Owner());
    ShowTabs(m_This->m_usTabSprite, m_eTapType);
    m_This->m_goGameSetting->SetActive(m_eTapType == eTapType::GAME);
    m_This->m_goEtcSetting->SetActive(m_eTapType == eTapType::ETC);
    m_This->m_goCreatorBtn->SetActive(UIMgr::CurUIState() == eUI::Lobby &&
                                      Stage::m_eState != Stage::eState::Battle &&
                                      User::m_chNationCode == "KR");
    for (const Ref<CpUI_OptionRow>& row : m_This->Owner().GetAllBelow<CpUI_OptionRow>()) row->UpdateUI();

    // Entry 0 is the present language, which stands in the closed field as well as in the first
    // slot. The list must have LanguageCount entries for the loop below.
    List<eLanguage> languages = LanguagesFrom(CurLanguage);
    auto show = [](const Ref<Label>& label, eLanguage language) {
        // Language 2, for example, is named by STR_LANGUAGE_2.
        Utility::SetTextWithFont(label, KW::Get(fmt::format("STR_LANGUAGE_{}", static_cast<int>(language))));
    };
    show(m_This->m_ulLanguage, languages[0]);
    for (int i = 0; i < LanguageCount; ++i) show(m_This->m_aLanguageSlot[i], languages[i]);
}

void CpUI_Option::ShowLanguageList(bool bShow) {
    if (!m_This) return;
    m_This->m_goLanguage->SetActive(bShow);
    if (!bShow) return;
    m_This->m_panelLanguageSlot->ResetToStart();
    // The first function tells whether the list is still open, the second closes it. The first may
    // be asked after the window is gone, hence its test of m_This.
    OverScreen::Add([] { return m_This && m_This->m_goLanguage->IsActive(); },
                    [] { ShowLanguageList(false); });
}

void Cmd_OPT_ChangeTab(int nTab) {
    CpUI_Option::m_eTapType = static_cast<CpUI_Option::eTapType>(nTab);
    CpUI_Option::UpdateUI();
}
void Cmd_OPT_SHOW_LANGUAGE() { CpUI_Option::ShowLanguageList(true); }

// Not every edition has all of them.
static void OpenPage(std::string_view strSetting) {
    std::string strAddress = Build::Setting(strSetting);
    if (strAddress.empty()) return CSBox::Open("");
    System::OpenAddress(strAddress);
}
void Cmd_OPT_REPLAY_OPENING() { OpenPage("OPENING_PAGE"); }
void Cmd_OPT_MOVE_CAFE() { OpenPage("FORUM_PAGE"); }
void Cmd_OPT_LOGOUT() {
    Option::Show(false); // while the server can still be told of changes
    LogIn::ProcLogOut();
}
