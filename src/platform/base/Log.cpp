#include "platform/base/Log.h"

#include <spdlog/spdlog.h>

namespace {

std::mutex lock;
bool keeping = false;
bool developerLogOn = false;
List<LogLine> keptLines;
List<std::string> keptDeveloperLines;

// One call is one line, whatever a server or a file put into the text.
std::string OneLine(std::string_view text) {
    std::string line(text);
    std::replace_if(
        line.begin(), line.end(), [](char c) { return c == '\n' || c == '\r'; }, ' ');
    return line;
}

spdlog::level::level_enum ToSpdlog(LogLevel level) {
    if (level == LogLevel::Error) return spdlog::level::err;
    return level == LogLevel::Warning ? spdlog::level::warn : spdlog::level::info;
}

}

namespace Log {

void Write(std::string_view text, LogLevel level) {
    spdlog::default_logger_raw()->log(ToSpdlog(level), std::string_view(OneLine(text)));
    std::lock_guard held(lock);
    if (keeping) keptLines.push_back({level, std::string(text)});
}

void Warn(std::string_view text) { Write(text, LogLevel::Warning); }
void Error(std::string_view text) { Write(text, LogLevel::Error); }

void Keep() {
    std::lock_guard held(lock);
    keeping = true;
}

List<LogLine> Kept() {
    std::lock_guard held(lock);
    return keptLines;
}

}

namespace DeveloperLog {

void Write(std::string_view text) {
    std::lock_guard held(lock);
    if (!developerLogOn) return;
    spdlog::default_logger_raw()->log(spdlog::level::debug, std::string_view(OneLine(text)));
    if (keeping) keptDeveloperLines.emplace_back(text);
}

void SetEnabled(bool enabled) {
    std::lock_guard held(lock);
    developerLogOn = enabled;
    if (enabled) spdlog::set_level(spdlog::level::debug);
}

List<std::string> Kept() {
    std::lock_guard held(lock);
    return keptDeveloperLines;
}

}
