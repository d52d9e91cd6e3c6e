#include "platform/net/Threads.h"

using namespace std::chrono_literals;

namespace {

// None of this is ever destroyed: threads look at it until the process is gone.
constinit std::mutex lock;
constinit int working = 0; // threads that are not waiting
constinit bool ending = false;
constinit thread_local bool isOurs = false;

void BeginToWork() {
    {
        std::lock_guard held(lock);
        if (!ending) {
            ++working;
            return;
        }
    }
    for (;;) std::this_thread::sleep_for(1h);
}

void StopWorking() {
    std::lock_guard held(lock);
    --working;
}

bool AnybodyWorks() {
    std::lock_guard held(lock);
    return working > 0;
}

// Runs before the game's data are destroyed, so that no thread meets their remains.
void Halt() {
    {
        std::lock_guard held(lock);
        ending = true;
        if (std::exchange(isOurs, false)) --working; // this very thread ends the program
    }
    for (auto waited = 0ms; AnybodyWorks() && waited < 1000ms; waited += 1ms)
        std::this_thread::sleep_for(1ms);
}

}

namespace Threads {

void Run(std::string name, std::function<void()> work) {
    [[maybe_unused]] static const int registered = std::atexit(Halt);
    std::thread([name = std::move(name), work = std::move(work)]() mutable {
        isOurs = true;
        BeginToWork();
        Guard(name, work);
        work = nullptr; // what it holds goes while the game is there
        StopWorking();
    }).detach();
}

void Sleep(std::chrono::milliseconds time) {
    Wait([=] { std::this_thread::sleep_for(time); });
}

Waiting::Waiting() {
    if (isOurs) StopWorking();
}

Waiting::~Waiting() {
    int error = errno; // the caller still has to look at it
    if (isOurs) BeginToWork();
    errno = error;
}

}
