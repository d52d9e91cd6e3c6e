#pragma once

#include "account/CpUI_UserConfirm.h"

// Terms and the publisher's accounts.

namespace UserConfirm {

void Show(bool bShow, CpUI_UserConfirm::eUIState nState);
bool IsShow();
// From a page of the terms back to where the player was.
void Btn_DetailClose();

}
