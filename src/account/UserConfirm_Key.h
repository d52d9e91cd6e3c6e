#pragma once

#include "net/protocol/Login.h"

// The key with which the player takes his account to another phone. The server makes it when he asks for it
// in this window; it is remembered for each account and channel.

namespace UserConfirm_Key {

enum class eState {
    Start, // only for somebody without a key; whoever has one goes on to his daily visit
    Button,
    CNT
};
void Show(bool bShow, eState eUIState);
bool IsShow();
// What its button does.
void Btn_Close();

// Empty when there is none.
std::string AuthKey();

void RecvKeyInfo(const AUTHORIZE_KEY_RES_S_TO_C& recv);

}
