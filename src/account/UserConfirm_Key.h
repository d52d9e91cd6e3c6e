#pragma once

#include "net/protocol/Login.h"

// The key with which the player takes an account to another phone.

namespace UserConfirm_Key {

enum class eUIState { Button, CNT };
void Show(bool bShow, eUIState nState);

void RecvKeyInfo(const AUTHORIZE_KEY_RES_S_TO_C& recv);

}
