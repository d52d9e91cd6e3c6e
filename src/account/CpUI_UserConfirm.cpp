/*
 * Turns the pages of one window for consent, transfer and accounts. OpenPage is the centre: it
 * hides the panels, shows the one that the Pages table gives for the state, sets title and texts,
 * and ends with UpdateUI, which draws the consent that UserConfirm holds. Btn_Detail remembers the
 * page it leaves so that Btn_DetailClose can go back. The alert and the message box are switched
 * apart from the pages, and CloseBox hides both.
 */
#include "account/CpUI_UserConfirm.h"

#include "account/UserConfirm.h"
#include "account/UserConfirm_Key.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "ui/CpUI_InputListener.h"

REGISTER(CpUI_UserConfirm)

namespace {

constexpr std::string_view Terms = "STR_QMX_SDK_TOS_DES_00", Information = "STR_QMX_SDK_TOS_DES_02";

// Points to a member and not to an object, so that the table can be constant and serve whichever
// window is open.
struct Page {
    Ref<Object> CpUI_UserConfirm::*panel;
    std::string_view strTitle;
};

// By eUIState
constexpr Array<Page, 10> Pages{{{{&CpUI_UserConfirm::m_goConfirm, "STR_QMX_SDK_TOS_TITLE_00"},
                                  {&CpUI_UserConfirm::m_goDetail, "STR_QMX_SDK_TOS_TITLE_01"},
                                  {&CpUI_UserConfirm::m_goDetail, "STR_QMX_SDK_TOS_TITLE_02"},
                                  {&CpUI_UserConfirm::m_goTransfer, "STR_QMX_SDK_TRANSFER_TITLE_00"},
                                  {&CpUI_UserConfirm::m_goLogin, "STR_QMX_SDK_LOGIN_TITLE_00"},
                                  {&CpUI_UserConfirm::m_goSearchID, "STR_QMX_SDK_ID_SERCH_TITLE_00"},
                                  {&CpUI_UserConfirm::m_goResultID, "STR_QMX_SDK_ID_SERCH_TITLE_00"},
                                  {&CpUI_UserConfirm::m_goSearchPW, "STR_QMX_SDK_PW_SERCH_TITLE_00"},
                                  {&CpUI_UserConfirm::m_goRequestPW, "STR_QMX_SDK_PW_SERCH_TITLE_00"},
                                  {&CpUI_UserConfirm::m_goAccount, "STR_QMX_SDK_SIGNUP_TITLE_00"}}}};

// What stands in the fields while they are empty.
constexpr std::pair<Ref<InputField> CpUI_UserConfirm::*, std::string_view> Placeholders[] = {
    {&CpUI_UserConfirm::m_uiSerial, "STR_QMX_SDK_TRANSFER_DES_01"},
    {&CpUI_UserConfirm::m_uiID, "STR_QMX_SDK_LOGIN_ID_00"},
    {&CpUI_UserConfirm::m_uiPass, "STR_QMX_SDK_LOGIN_PW_00"},
    {&CpUI_UserConfirm::m_uiAccountID, "STR_QMX_SDK_LOGIN_ID_00"},
    {&CpUI_UserConfirm::m_uiAccountPW, "STR_QMX_SDK_LOGIN_PW_00"},
    {&CpUI_UserConfirm::m_uiAccountEmail, "STR_QMX_SDK_LOGIN_SIGNUP_01"},
    {&CpUI_UserConfirm::m_uiSearchIDEmail, "STR_QMX_SDK_ID_SERCH_DES_02"},
    {&CpUI_UserConfirm::m_uiSearchPWID, "STR_QMX_SDK_PW_SERCH_DES_02"},
    {&CpUI_UserConfirm::m_uiSearchPWEmail, "STR_QMX_SDK_ID_SERCH_DES_02"},
};

// By eSDKmsgbox
constexpr Array<std::string_view, 10> Messages{"",
                                               "STR_QMX_SDK_TRANSFER_SUCCECSS",
                                               "STR_QMX_SDK_TRANSFER_FAIL",
                                               "STR_QMX_SDK_LOGIN_FAIL",
                                               "STR_QMX_SDK_SIGNUP_SUCCECSS",
                                               "STR_QMX_SDK_SIGNUP_FAIL_00",
                                               "STR_QMX_SDK_SIGNUP_FAIL_01",
                                               "STR_QMX_SDK_ID_SERCH_FAIL",
                                               "STR_QMX_SDK_PW_SERCH_FAIL",
                                               "STR_QMX_SDK_ID_SERCH_SUCCECSS"};

// The texts hold a line break as two characters, a backslash and the letter n, which become one
// real break here.
std::string LongText(std::string_view strKey) { return Replace(KW::Get(strKey), "\\n", "\n"); }

// As the servers write them.
void onInputAuthCode(const Ref<InputField>& input, int) {
    constexpr int Longest = 30;
    // Small letters turn into capitals in the field itself: ab12 becomes AB12. The cut comes last,
    // so the limit holds for the text that is stored.
    input->SetText(Cut16(ToUpper(input->Text()), Longest));
}

void ShowConsent(bool bGiven, const Ref<Object>& mark, const Ref<Label>& desc) {
    mark->SetActive(bGiven);
    desc->SetTint(Color::FromHex(bGiven ? 0xF7ECD2 : 0xB9AECB));
}

}

Ref<CpUI_UserConfirm> CpUI_UserConfirm::Show(bool bShow, eUIState nState) {
    if (!bShow) {
        Close(true);
        return {};
    }
    if (Open()) m_This->OpenPage(nState);
    return m_This;
}

void CpUI_UserConfirm::OnCreated() {
    for (const auto& [input, strKey] : Placeholders) (this->*input)->SetPlaceholder(KW::Get(strKey));
    for (const Ref<InputField>& key : {m_uiSerial, m_uiAccountEmail})
        CpUI_InputListener::Get(key)->onInput = onInputAuthCode;
}

void CpUI_UserConfirm::OpenPage(eUIState nState) {
    // Pages has ten entries, 0 to 9, and CNT is 10, so a state past the last page leaves the
    // present one open.
    if (nState >= eUIState::CNT) return;
    m_eUIState = nState;
    // All go off before one goes on. Both Detail pages share m_goDetail, so a single loop that
    // compares pages could show it for one and hide it again for the other.
    for (const Page& page : Pages) (this->*page.panel)->SetActive(false);
    (this->*Pages[nState].panel)->SetActive(true);
    Utility::SetTextWithFont(m_ulTitle, KW::Get(Pages[nState].strTitle));
    switch (nState) {
    case eUIState::Confirm:
        m_upLeft->SetText(LongText(Terms));
        m_upRight->SetText(LongText(Information));
        break;
    case eUIState::Detail_Service: m_upMid->SetText(LongText(Terms)); break;
    case eUIState::Detail_Info: m_upMid->SetText(LongText(Information)); break;
    case eUIState::Transfer: m_uiSerial->SetText(UserConfirm_Key::m_LastGuest.strKey); break;
    // Counts the labels that have text, so the names must be in them before this page opens.
    case eUIState::ResultID: UpdateResultID(); break;
    default: break;
    }
    UpdateUI();
}

void CpUI_UserConfirm::Btn_Detail(eUIState nState) {
    // Comes before OpenPage, which overwrites m_eUIState. Just one page is remembered: going from
    // one Detail page to the other would make the first the way back.
    m_eUIPrevState = m_eUIState;
    OpenPage(nState);
}
void CpUI_UserConfirm::Btn_DetailClose() { OpenPage(m_eUIPrevState); }

void CpUI_UserConfirm::UpdateUI() {
    ShowConsent(UserConfirm::m_bConfirm_Service, m_usConfirm_Service_CheckBox, m_ulConfirm_Service_Desc);
    ShowConsent(UserConfirm::m_bConfirm_Info, m_usConfirm_Info_CheckBox, m_ulConfirm_Info_Desc);
    // 1 marks the first, 2 the second; with 0 neither is marked.
    for (int i = 0; i < 2; ++i) m_usConfirm_AD[i]->SetActive(UserConfirm::m_nConfirm_AD == i + 1);
}

void CpUI_UserConfirm::ShowAlert(eAlertState eState) {
    m_goAlert->SetActive(eState != eAlertState::Close);
    Utility::SetTextWithFont(m_ulMgsBox_Desc, KW::Get(eState == eAlertState::Alert_Service
                                                          ? "STR_QMX_SDK_TOS_POPUP_ALARM_01"
                                                          : "STR_QMX_SDK_TOS_POPUP_ALARM_02"));
}

void CpUI_UserConfirm::SDKMsgBoxOpen(bool bShow, eSDKmsgbox eType) {
    m_goMsgbox->SetActive(bShow);
    // Entry 0 of Messages is empty as the types start at 1. CNT lies past the end, so the default
    // type will do for hiding but not for showing.
    if (bShow) Utility::SetTextWithFont(m_ulMsgboxDesc, KW::Get(Messages[eType]));
}

bool CpUI_UserConfirm::CloseBox() {
    // Read before both are hidden, or the answer would always be false.
    bool bOpen = m_goAlert->IsActiveSelf() || m_goMsgbox->IsActiveSelf();
    m_goAlert->SetActive(false);
    m_goMsgbox->SetActive(false);
    return bOpen;
}

void CpUI_UserConfirm::UpdateResultID() {
    constexpr float RowHeight = 70;
    auto isFound = [](const Ref<Label>& name) { return !name->Text().empty(); };
    // Just the number of names is used, so they must fill the labels from the first on. Two names
    // give a height of 140 and the first line, as 2 > 1 but not 2 > 2; three give 210 and both
    // lines.
    auto nCount = std::ranges::count_if(m_ulResultIDName, isFound);
    m_usResultIDbg->SetHeight(RowHeight * static_cast<float>(nCount));
    for (int i = 0; i < 2; ++i) m_usResultIDline[i]->SetActive(nCount > i + 1);
}
