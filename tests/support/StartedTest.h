#pragma once

#include "support/Peer.h"
#include "support/WindowTest.h"

// The game has started on a device on which nobody has played yet, and splash and film are over. So all that
// drives it works, its lines included, and there is a login server for it.
//
//     TEST_F(StartedTest, PlayerWhomNobodyKnowsIsAskedForAName) {
//         ConnectLogin();
//         LogIn::ProcStartLogIn();
//         m_Server.Expect<LOGIN_REQ_C_TO_S>();
//         …
//     }

class StartedTest : public WindowTest {
protected:
    explicit StartedTest(std::string_view strBuild = {});

    // Unless the line stands already.
    void ConnectLogin();

    Peer m_Server;
};
