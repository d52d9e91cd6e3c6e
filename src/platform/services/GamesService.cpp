/*
 * Plays the games service with scripted sign-ins. Answer picks how later ones end; a success fills
 * the file-wide user id and code, and SignOut empties both. Being signed in means no more than a
 * user id that isn't empty. Requests go to ServiceCalls, and those that carry an identifier are
 * dropped when it is empty.
 */
#include "platform/services/GamesService.h"

#include "platform/services/ServiceCalls.h"
#include "platform/tasks/MainThread.h"

namespace {

SignIn answer = SignIn::Fails;
std::string authCode;
std::string userId;

}

namespace GamesService {

void Start(std::string_view applicationId) {
    if (ServiceCalls::CanDo("GamesService.Start", {applicationId})) ServiceCalls::Write("GamesService.Start");
}

bool IsSignedIn() { return !userId.empty(); }
const std::string& AuthCode() { return authCode; }
const std::string& UserId() { return userId; }

void BeginSignIn(std::function<void(bool success)> then) {
    ServiceCalls::Write("GamesService.BeginSignIn");
    if (answer == SignIn::NoAnswer) return;
    // The ending is copied now, so a later Answer doesn't alter a sign-in that is under way. The
    // user id and code are set before the callback runs, which can therefore read them.
    MainThread::Post([then = std::move(then), end = answer] {
        bool success = end == SignIn::Success || end == SignIn::SuccessWithoutCode;
        if (success) {
            userId = "player";
            authCode = end == SignIn::Success ? "code" : "";
        }
        then(success);
    });
}

void SignOut() {
    ServiceCalls::Write("GamesService.SignOut");
    userId.clear();
    authCode.clear();
}

void ReportScore(std::string_view board, std::int64_t score) {
    if (ServiceCalls::CanDo("GamesService.ReportScore", {board}))
        ServiceCalls::Write(fmt::format("GamesService.ReportScore {} {}", board, score));
}

void ReportAchievement(std::string_view achievement, float percent) {
    if (ServiceCalls::CanDo("GamesService.ReportAchievement", {achievement}))
        ServiceCalls::Write(fmt::format("GamesService.ReportAchievement {} {}", achievement, percent));
}

void ShowScores() { ServiceCalls::Write("GamesService.ShowScores"); }
void ShowAchievements() { ServiceCalls::Write("GamesService.ShowAchievements"); }

void Answer(SignIn newAnswer) { answer = newAnswer; }

}
