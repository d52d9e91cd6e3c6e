#pragma once

#include "account/CpUI_LongText.h"
#include "platform/ui/InputField.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// The pages that a player may see before the login: the terms that a new one agrees to, an old account that
// moves here, and the publisher's own accounts. UserConfirm is for everybody else.

class CpUI_UserConfirm : public Window<CpUI_UserConfirm> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_UserConfirm",
                                     .bStays = true,
                                     .strMissing = "CpUI_UserConfirm is Nothing. Prefabs/UI/pf_UserConfirm"};

    enum class eUIState {
        Confirm,
        Detail_Service, // the terms of service in full,
        Detail_Info,    // and those on personal information
        Transfer,
        TollavenLogin,
        SearchID,
        ResultID,
        SearchPW,
        RequestPW,
        MakeAccount,
        CNT
    };
    static Ref<CpUI_UserConfirm> Show(bool bShow, eUIState nState);
    void UpdateUI();

    // A page of the terms, and back from there.
    void Btn_Detail(eUIState nState);
    void Btn_DetailClose();

    enum class eAlertState { Close, Alert_Service, Alert_Info, CNT };
    void ShowAlert(eAlertState eState);

    enum class eSDKmsgbox {
        TransferSuccess = 1,
        TransferFail,
        TollavenLoginFail,
        TollavenSignupSuccess,
        TollavenSignupFail,
        TooMuchAccount,
        IDSearchFail,
        PWSearchFail,
        PWSearchSuccess,
        CNT
    };
    void SDKMsgBoxOpen(bool bShow, eSDKmsgbox eType = eSDKmsgbox::CNT);
    // Either of them; false when none lies over the page.
    bool CloseBox();

    void OnCreated() override;

    eUIState m_eUIState = eUIState::Confirm;

    Ref<Label> m_ulTitle;
    Ref<Object> m_goConfirm, m_goDetail, m_goTransfer, m_goLogin, m_goSearchID, m_goResultID, m_goSearchPW,
        m_goRequestPW, m_goAccount;
    Ref<CpUI_LongText> m_upLeft, m_upRight, m_upMid; // both terms, and either of them on a page of its own
    Ref<Object> m_usConfirm_Service_CheckBox, m_usConfirm_Info_CheckBox;
    Ref<Label> m_ulConfirm_Service_Desc, m_ulConfirm_Info_Desc;
    Array<Ref<Object>, 2> m_usConfirm_AD; // yes and no
    Ref<Object> m_goAlert;
    Ref<Label> m_ulMgsBox_Desc;
    Ref<Object> m_goMsgbox;
    Ref<Label> m_ulMsgboxDesc;
    Ref<InputField> m_uiSerial;
    Ref<InputField> m_uiID, m_uiPass;
    Ref<InputField> m_uiAccountID, m_uiAccountPW;
    Ref<InputField> m_uiAccountEmail; // takes a transfer key
    Ref<InputField> m_uiSearchIDEmail, m_uiSearchPWID, m_uiSearchPWEmail;
    // The IDs that a search has found, with lines between them
    Ref<Sprite> m_usResultIDbg;
    Array<Ref<Label>, 3> m_ulResultIDName;
    Array<Ref<Object>, 2> m_usResultIDline;
    FIELDS(m_ulTitle, m_goConfirm, m_goDetail, m_goTransfer, m_goLogin, m_goSearchID, m_goResultID,
           m_goSearchPW, m_goRequestPW, m_goAccount, m_upLeft, m_upRight, m_upMid,
           m_usConfirm_Service_CheckBox, m_usConfirm_Info_CheckBox, m_ulConfirm_Service_Desc,
           m_ulConfirm_Info_Desc, m_usConfirm_AD, m_goAlert, m_ulMgsBox_Desc, m_goMsgbox, m_ulMsgboxDesc,
           m_uiSerial, m_uiID, m_uiPass, m_uiAccountID, m_uiAccountPW, m_uiAccountEmail, m_uiSearchIDEmail,
           m_uiSearchPWID, m_uiSearchPWEmail, m_usResultIDbg, m_ulResultIDName, m_usResultIDline)

private:
    void OpenPage(eUIState nState);
    void UpdateResultID();

    eUIState m_eUIPrevState = eUIState::Confirm;
};
