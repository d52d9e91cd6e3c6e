/*
 * Gathers the services' calls in one list, which Read hands over and leaves empty.
 */
#include "platform/services/ServiceCalls.h"

namespace {

List<std::string> calls;

}

namespace ServiceCalls {

List<std::string> Read() { return std::exchange(calls, {}); }

void Write(std::string call) { calls.push_back(std::move(call)); }

bool CanDo(std::string_view call, std::initializer_list<std::string_view> settings) {
    // One empty setting is enough to refuse the call.
    if (std::find(settings.begin(), settings.end(), "") == settings.end()) return true;
    Log::Write(fmt::format("{}: not set up in this build", call));
    return false;
}

}
