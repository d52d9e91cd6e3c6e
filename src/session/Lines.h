#pragma once

#include "net/Network.h"

// What it means for the game that a line stands, or that its server can't be reached: whoever connects one
// hands it the second for the game line, the first for all others.

namespace Net {

void ConnectCallback(bool bConnect, LINE nLine, bool bAuto);
void GameLineCallback(bool bConnect, LINE nLine, bool bAuto);

// False when it can't even be tried. Where the content names a login server on this machine, it means the one
// that was started with the game: another may be somebody else's.
bool ConnectLogIn(const std::string& strAddr, int nPort = 10000);

// Asks for all that the server may have changed by itself; in a battle, as soon as that is over.
void LoadAgain();

// What a feature does when the game line was lost and the server knows the player again, so that nothing is
// lost with it. It stands in the feature's Replies.cpp:
//
//     static const LostLines party{[] { … }};
class LostLines {
public:
    explicit LostLines(void (*catchUp)());
};

}
