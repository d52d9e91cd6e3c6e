/*
 * Plays the video service with a scripted ending: Answer sets it, IsReady reports a video unless
 * it is Failed, and Show passes it to the callback in a posted task.
 */
#include "platform/services/RewardedVideo.h"

#include "platform/services/ServiceCalls.h"
#include "platform/tasks/MainThread.h"

namespace {

VideoEnd answer = VideoEnd::Failed;

}

namespace RewardedVideo {

void Start(std::string_view gameId, bool testMode) {
    if (ServiceCalls::CanDo("RewardedVideo.Start", {gameId}))
        ServiceCalls::Write(fmt::format("RewardedVideo.Start {}", testMode ? "in test mode" : "in earnest"));
}

bool IsReady() { return answer != VideoEnd::Failed; }

void Show(std::string_view placement, std::function<void(VideoEnd)> then) {
    ServiceCalls::Write(fmt::format("RewardedVideo.Show {}", placement));
    // The ending is fixed when the video is shown; a later Answer affects only later videos.
    MainThread::Post([then = std::move(then), end = answer] { then(end); });
}

void Answer(VideoEnd newAnswer) { answer = newAnswer; }

}
