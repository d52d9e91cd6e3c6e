/*
 * Wraps the social login for the rest of the game. Login raises m_bAsking and the callback lowers
 * it; after that bIsLogIn tells how it went.
 */
#include "account/FacebookManager.h"

#include "core/Build.h"
#include "core/debug/CpDebug.h"
#include "platform/services/SocialLogin.h"
#include "platform/tasks/Clock.h"

static bool m_bAsking = false;

static void InitCallBack() {
    if (SocialLogin::IsReady())
        SocialLogin::ReportActivation();
    else
        CpDebug::Log("Failed to FB InitCallBack");
}

// Nobody plays behind the service's own screens.
static void OnCover(bool bCovered) { Clock::SetScale(bCovered ? 0.0f : 1.0f); }

void FacebookManager::Start() {
    // Once the service is ready, a further call reports the activation and does not start it
    // again.
    if (SocialLogin::IsReady()) return SocialLogin::ReportActivation();
    SocialLogin::Start(Build::Setting("SOCIAL_LOGIN_ID"), InitCallBack, OnCover);
}

static void AuthCallback(const std::string& strError) {
    // Comes first, so that it holds for error, success and failure alike.
    m_bAsking = false;
    Log::Write("Facebook Login Callback");
    if (!strError.empty()) {
        CpDebug::Log(strError);
        Log::Write("Error : " + strError);
    } else if (SocialLogin::IsLoggedIn()) {
        Log::Write("Facebook Login Complete : ");
    } else {
        CpDebug::Log("Failed to FB AuthCallback");
        Log::Write("Failed to FB AuthCallback");
    }
}

void FacebookManager::Login() {
    Log::Write("Facebook Login Try");
    // Raised before the call, or an answer that came at once would be overwritten.
    m_bAsking = true;
    SocialLogin::LogIn({"public_profile", "email"}, AuthCallback);
}

bool FacebookManager::IsAsking() { return m_bAsking; }
bool FacebookManager::bIsLogIn() { return SocialLogin::IsLoggedIn(); }

void FacebookManager::LogOut() {
    // Lowered before the test below, as a login that got no answer would otherwise still count as
    // running.
    m_bAsking = false;
    if (!SocialLogin::IsLoggedIn()) return;
    SocialLogin::LogOut();
    CpDebug::Log("FacebookManager LogOut");
}
