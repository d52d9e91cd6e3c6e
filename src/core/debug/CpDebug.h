#pragma once

// The developer log: every feature writes here what a developer wants to know. Builds for players are silent.

namespace CpDebug {

// Any value that can be printed; from any thread.
void Log(std::string_view message);
template <class T>
requires(!std::convertible_to<T, std::string_view>) void Log(const T& message) {
    Log(std::string_view(fmt::format("{}", message)));
}

}
