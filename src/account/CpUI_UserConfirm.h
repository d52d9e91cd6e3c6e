#pragma once

#include "ui/Window.h"

// The window with the terms, and that of the publisher's accounts.

class CpUI_UserConfirm : public Window<CpUI_UserConfirm> {
public:
    enum class eUIState {
        Confirm,
        Detail_Service,
        Detail_Info,
        Transfer,
        TollavenLogin,
        SearchID,
        ResultID,
        SearchPW,
        RequestPW,
        MakeAccount,
        CNT
    };
    eUIState m_eUIState = eUIState::Confirm;
};
