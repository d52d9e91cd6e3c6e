#pragma once

#include "account/CpUI_UserConfirm.h"

// What a new player agrees to before the first login, and the pages of the publisher's accounts: the screen
// TollavenLogin, whose sub-states are the pages of CpUI_UserConfirm.

namespace UserConfirm {

// An open window goes on to another page.
void Show(bool bShow, CpUI_UserConfirm::eUIState nState);
bool IsShow();
// From a page of the terms back to where the player was.
void Btn_DetailClose();

// Both are needed. That they were given is stored as "USER_CONFIRM".
inline bool m_bConfirm_Service = false;
inline bool m_bConfirm_Info = false;
inline int m_nConfirm_AD = 2; // news and offers: 1 for yes, 2 for no

}
