/*
 * Plays the social network with scripted logins. Start keeps the listener for covering screens and
 * posts the news that the service is ready; LogIn posts the ending that Answer has set, and a
 * success fills the user id and token that LogOut clears.
 */
#include "platform/services/SocialLogin.h"

#include "platform/services/ServiceCalls.h"
#include "platform/tasks/MainThread.h"

namespace {

SocialAnswer answer = SocialAnswer::Fails;
bool isReady = false;
std::function<void(bool)> onCover;
std::string userId;
std::string token;

}

namespace SocialLogin {

void Start(std::string_view applicationId, std::function<void()> ready,
           std::function<void(bool covered)> covers) {
    // Without an application id neither callback is kept: ready is never called and IsReady stays
    // as it was.
    if (!ServiceCalls::CanDo("SocialLogin.Start", {applicationId})) return;
    ServiceCalls::Write("SocialLogin.Start");
    onCover = std::move(covers);
    MainThread::Post([ready = std::move(ready)] {
        isReady = true;
        ready();
    });
}

bool IsReady() { return isReady; }
void ReportActivation() { ServiceCalls::Write("SocialLogin.ReportActivation"); }

void LogIn(const List<std::string>& permissions, std::function<void(const std::string& error)> then) {
    ServiceCalls::Write(fmt::format("SocialLogin.LogIn {}", fmt::join(permissions, " ")));
    MainThread::Post([then = std::move(then), end = answer] {
        if (end == SocialAnswer::Success) {
            userId = "player";
            token = "token";
        }
        // Cancelled gives an empty error too, and leaves the user id and token as they were.
        then(end == SocialAnswer::Fails ? "there is no social network here" : "");
    });
}

bool IsLoggedIn() { return !token.empty(); }
const std::string& UserId() { return userId; }
const std::string& Token() { return token; }

void LogOut() {
    ServiceCalls::Write("SocialLogin.LogOut");
    userId.clear();
    token.clear();
}

void Answer(SocialAnswer newAnswer) { answer = newAnswer; }

void Cover(bool covered) {
    MainThread::Post([covered] {
        // The copy keeps the listener alive while it runs, even if it calls Start again.
        if (auto listener = onCover) listener(covered);
    });
}

}
