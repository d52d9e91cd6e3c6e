#pragma once

// Runs one of several independent things: a component's update, a reply's handler, a boot step. If it
// fails, the failure is logged under its name and the next one runs.

struct GuardName {
    std::string_view who;
    std::string_view what;

    GuardName(const char* name) : who(name) {}
    GuardName(std::string_view name) : who(name) {}
    GuardName(const std::string& name) : who(name) {}
    GuardName(std::string_view who, std::string_view what) : who(who), what(what) {}
};

// Logs the exception being handled; for the few places that must catch by themselves.
void LogFailure(const GuardName& name) noexcept;

// False when the call failed.
template <class Call> bool Guard(const GuardName& name, Call&& call) noexcept {
    try {
        std::forward<Call>(call)();
        return true;
    } catch (...) {
        LogFailure(name);
        return false;
    }
}
