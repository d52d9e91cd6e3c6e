/*
 * Wraps the games service for polling: Login raises m_bAsking, the sign-in callback or LogOut
 * lowers it, and a caller waits on IsAsking before it reads the result from bIsLogIn.
 */
#include "account/GoogleManager.h"

#include "core/Build.h"
#include "core/debug/CpDebug.h"
#include "platform/services/GamesService.h"

static bool m_bAsking = false;

void GoogleManager::Start() {
    GamesService::Start(Build::Setting("GAMES_SERVICE_ID"));
    Log::Write("********Google Manager Start*********");
}

void GoogleManager::Login() {
    if (GamesService::IsSignedIn()) return Log::Write("authenticated: True");
    Log::Write("********Login()*********");
    m_bAsking = true;
    GamesService::BeginSignIn([](bool) { m_bAsking = false; });
}

bool GoogleManager::IsAsking() { return m_bAsking; }
// Being signed in without a code counts as not logged in.
bool GoogleManager::bIsLogIn() { return GamesService::IsSignedIn() && !strAuthCode().empty(); }
const std::string& GoogleManager::strAuthCode() { return GamesService::AuthCode(); }

void GoogleManager::LogOut() {
    m_bAsking = false;
    if (!GamesService::IsSignedIn()) return;
    GamesService::SignOut();
    CpDebug::Log("GoogleManager LogOut");
}
