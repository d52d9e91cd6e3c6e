#pragma once

// The key with which the player takes an account to another phone.

namespace UserConfirm_Key {

enum class eUIState { Button, CNT };
void Show(bool bShow, eUIState nState);

}
