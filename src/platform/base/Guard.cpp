#include "platform/base/Guard.h"

void LogFailure(const GuardName& name) noexcept {
    try {
        std::string where(name.who);
        if (!name.what.empty()) where.append(".").append(name.what);
        try {
            throw;
        } catch (const std::exception& error) { Log::Error(where + ": " + error.what()); } catch (...) {
            Log::Error(where + ": unknown failure");
        }
    } catch (...) {
        // Without memory for a log line the game still goes on.
    }
}
