/*
 * Gathers calls under a lock and runs them in batches.
 */
#include "platform/tasks/MainThread.h"

namespace {

std::mutex lock;
std::vector<std::function<void()>> posted;

}

namespace MainThread {

void Post(std::function<void()> call) {
    std::lock_guard held(lock);
    posted.push_back(std::move(call));
}

void RunPosted() {
    std::vector<std::function<void()>> due;
    {
        std::lock_guard held(lock);
        // Swapped out so that the lock is free while they run: a call may post another, which
        // waits for the next batch.
        due.swap(posted);
    }
    for (auto& call : due) Guard("posted call", call);
}

}
