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

// The player's; empty when there is none.
std::string AuthKey();

// The guest who has just logged out. He may take his account to the login that he chooses next; nobody else
// is shown his key. Nobody, once somebody plays again.
struct Guest {
    std::string strName, strKey;
};
inline Guest m_LastGuest;
void KeepGuest(); // whoever plays now, if he is one

void RecvKeyInfo(const AUTHORIZE_KEY_RES_S_TO_C& recv);

}
