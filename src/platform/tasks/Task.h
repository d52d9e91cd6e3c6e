#pragma once

#include "platform/tasks/Clock.h"

// Work that waits: a function that goes on frame by frame until it is done. A window fades, waits and
// closes; the patcher fetches one bundle after another.
//
//     Task CpUI_Notice::Play() {
//         co_await Seconds(2);
//         co_await Until([] { return !MsgBox::bShow(); });
//         co_await Move(m_ulText);   // another task, started here and waited for
//     }
//
//     m_Play = Start(Play());
//
// A task takes its parameters by value and is never a lambda with captures: it outlives the call.

class Component;

class Task {
public:
    struct State;
    struct promise_type;

    Task() = default;

    // Ended, stopped, or never started.
    bool Done() const;
    // The segment that is running finishes, the rest never runs. What this task waits for goes on.
    void Stop();

    explicit operator bool() const { return !Done(); }
    bool operator==(const Task&) const = default;

private:
    friend class Component;
    friend struct TaskRunner;

    explicit Task(std::shared_ptr<State> state) : m_state(std::move(state)) {}

    std::shared_ptr<State> m_state;
};

// What a task can wait for, beside other tasks and everything that can say Done().
struct NextFrame {};
struct Seconds { // game time
    float seconds;
    explicit Seconds(float seconds) : seconds(seconds) {}
};
struct Until {
    std::function<bool()> condition;
    explicit Until(std::function<bool()> condition) : condition(std::move(condition)) {}
};

template <class T>
concept Waitable = requires(const T& operation) {
    { operation.Done() } -> std::convertible_to<bool>;
};

struct Task::State {
    std::coroutine_handle<promise_type> code;
    Ref<Component> holder;
    const Component* holderAddress = nullptr; // known also while the holder is being destroyed
    std::function<bool()> ready;              // none: the next frame will do
    std::int64_t lastFrame = 0;
    bool started = false;
    bool running = false;
    bool stopped = false;
    bool ended = false;

    ~State();
};

struct Task::promise_type {
    std::weak_ptr<State> state;

    Task get_return_object();
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception();

    std::suspend_always await_transform(NextFrame);
    std::suspend_always await_transform(Seconds wait);
    std::suspend_always await_transform(Until wait);
    std::suspend_always await_transform(Task task);
    template <Waitable T> std::suspend_always await_transform(T operation) {
        return await_transform(Until([operation = std::move(operation)] { return operation.Done(); }));
    }
    template <Waitable T> std::suspend_always await_transform(Ref<T> operation) {
        return await_transform(
            Until([operation = std::move(operation)] { return !operation || operation->Done(); }));
    }
};

// For the frame function and for components.
struct TaskRunner {
    static Task Start(Task task, Ref<Component> holder);
    static void StopAllOf(const Component& holder);
    static void RunDue();
};
