#pragma once

// The window in which the player chooses how to log in.

namespace LoginSelect {

enum class eUIState { FirstLogin, LoginComplete, RestartLogin, CNT };
void Show(bool bShow, eUIState UIState);

}
