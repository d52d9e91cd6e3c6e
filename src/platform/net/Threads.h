#pragma once

// Work on threads of its own: the readers and writers of the connections, the waiting for a server that
// doesn't answer. Such a thread never holds up the end of the program. When the program ends, the thread
// halts for good at its next wait, and one that is stuck in a wait never comes back from it.

namespace Threads {

// A failure is logged under the name.
void Run(std::string name, std::function<void()> work);

void Sleep(std::chrono::milliseconds time);

// Whatever may wait for the outside world goes through here: Wait([&] { return recv(…); }). The call must not
// touch what the program destroys at its end.
class Waiting {
public:
    Waiting();
    ~Waiting();
    Waiting(const Waiting&) = delete;
    Waiting& operator=(const Waiting&) = delete;
};
template <class Call> auto Wait(Call&& call) {
    Waiting waiting;
    return std::forward<Call>(call)();
}

}
