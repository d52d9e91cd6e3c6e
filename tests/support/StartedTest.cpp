/*
 * Starts the game through its Main object, with language and settings in place before the first
 * frame, then removes the splash and lets two seconds pass; the login line waits for ConnectLogin.
 */
#include "support/StartedTest.h"

#include "core/Language.h"
#include "game/Main.h"
#include "net/Net.h"
#include "platform/settings/Settings.h"
#include "session/Lines.h"

StartedTest::StartedTest(std::string_view strBuild) : WindowTest(strBuild) {
    constexpr float Film = 2;
    CurLanguage = eLanguage::EN;
    Settings::Set("FIRST_CHECK", 0);
    Settings::Set("Install", 0);
    Main::Instance()->SetEnabled(true);
    Advance();
    Destroy(UIMgr::UICamera()->Find("CoporateIdentity(Clone)"));
    AdvanceFor(Film);
}

void StartedTest::ConnectLogin() {
    if (Net::eConnectState(LINE::LOGIN) != CONNECT_STATE::CONNECT)
        m_Server.Connect(LINE::LOGIN, Net::ConnectCallback);
}
