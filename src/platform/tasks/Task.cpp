/*
 * Runs coroutines piece by piece. Starting one puts its state in a list and runs it up to its
 * first wait, which leaves a condition in the state, or none. RunDue then goes through the list
 * and resumes what is ready, at most one segment of a task per frame. The state owns the
 * coroutine, which is destroyed when it ends or is stopped.
 */
#include "platform/tasks/Task.h"

#include "platform/scene/Object.h"

namespace {

List<std::shared_ptr<Task::State>> running;

// What the task still held is let go of at once, while its object is there.
void Finish(Task::State& state) {
    // Marked as ended and parted from its code first, since destroying the code runs destructors
    // that may stop this same task again.
    state.ended = true;
    state.lastFrame = Clock::Frame();
    if (auto code = std::exchange(state.code, nullptr)) Guard("ended task", [&] { code.destroy(); });
}

void RunSegment(Task::State& state) {
    state.lastFrame = Clock::Frame();
    // Cleared before resuming: waiting for NextFrame sets no condition and would otherwise inherit
    // the old one.
    state.ready = nullptr;
    state.running = true;
    state.code.resume();
    state.running = false;
    if (state.code.done() || state.stopped) Finish(state);
}

void Stop(Task::State& state) {
    if (state.ended) return;
    state.stopped = true;
    // A coroutine may be destroyed only while it is suspended, so a running one is left to the end
    // of RunSegment.
    if (!state.running && state.started) Finish(state);
}

}

Task::State::~State() {
    if (code) code.destroy();
}

bool Task::Done() const { return !m_state || !m_state->started || m_state->ended || m_state->stopped; }

void Task::Stop() {
    if (m_state) ::Stop(*m_state);
}

Task Task::promise_type::get_return_object() {
    auto created = std::make_shared<State>();
    created->code = std::coroutine_handle<promise_type>::from_promise(*this);
    // The promise lives inside the coroutine that the state owns; a strong pointer here would keep
    // both alive forever.
    state = created;
    return Task(created);
}

void Task::promise_type::unhandled_exception() {
    auto holder = state.lock()->holder;
    LogFailure({holder ? holder->Type().name : "ended component", "task"});
}

std::suspend_always Task::promise_type::await_transform(NextFrame) { return {}; }

std::suspend_always Task::promise_type::await_transform(Seconds wait) {
    return await_transform(Until([due = Clock::Time() + wait.seconds] { return Clock::Time() >= due; }));
}

std::suspend_always Task::promise_type::await_transform(Until wait) {
    state.lock()->ready = std::move(wait.condition);
    return {};
}

std::suspend_always Task::promise_type::await_transform(Task task) {
    if (task.m_state && !task.m_state->started) task = TaskRunner::Start(task, state.lock()->holder);
    // The awaited task's end counts from the frame after it, wherever the two stand in the list.
    return await_transform(Until([task, seen = std::int64_t(-1)]() mutable {
        if (!task.Done()) return false;
        // A task that ended in frame 10 lets the waiting one go on in frame 11.
        if (seen < 0) seen = task.m_state ? task.m_state->lastFrame : 0;
        return Clock::Frame() > seen;
    }));
}

Task TaskRunner::Start(Task task, Ref<Component> holder) {
    if (!task.m_state || task.m_state->started || !holder || !holder->Owner().IsActive()) return {};
    auto state = task.m_state;
    state->started = true;
    state->holder = holder;
    state->holderAddress = holder.Get();
    holder->m_hasTasks = true;
    running.push_back(state); // before it runs, for it may hide its own object
    RunSegment(*state);
    return task;
}

void TaskRunner::StopAllOf(const Component& holder) {
    // By index and with a copy of the pointer, because destructors that run here may start tasks
    // and so make the list grow.
    for (std::size_t i = 0; i < running.size(); ++i) {
        auto state = running[i];
        if (state->holderAddress == &holder) ::Stop(*state);
    }
}

void TaskRunner::RunDue() {
    // Tasks started meanwhile are appended; their first segment has run, and they go on next frame.
    for (std::size_t i = 0; i < running.size(); ++i) {
        auto state = running[i];
        if (state->ended || state->stopped || state->running || state->lastFrame == Clock::Frame()) continue;
        if (!state->holder) continue; // destroyed in this frame
        bool ready = true;
        if (state->ready &&
            !Guard({state->holder->Type().name, "task condition"}, [&] { ready = state->ready(); }))
            ::Stop(*state);
        if (ready && !state->stopped) RunSegment(*state);
    }
    // Removed only after the loop, so that no index shifts while segments run.
    std::erase_if(running, [](auto& state) { return state->ended; });
}
