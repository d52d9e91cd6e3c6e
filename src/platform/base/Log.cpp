/*
 * Writes lines to spdlog and, once Keep was called, also collects them for reading back. Both logs
 * share one mutex, one output logger and one keeping flag, so Log::Keep starts the collecting of
 * developer lines as well. A writer holds the mutex through output and collecting, so kept lines
 * stand in the order they were logged.
 */
#include "platform/base/Log.h"

#include "platform/base/Text.h"

#include <spdlog/spdlog.h>

namespace {

std::mutex lock;
bool keeping = false;
bool developerLogOn = false;
List<LogLine> keptLines;
List<std::string> keptDeveloperLines;

// One call is one line, and no control code reaches the terminal, whatever a server or a file put into the
// text.
std::string OneLine(std::string_view text) {
    std::string line;
    while (!text.empty()) {
        std::string_view before = text;
        char32_t character = TakeCharacter(text);
        // Control codes and U+FFFD each become one space, so "a\nb" is logged as "a b".
        bool isReadable = character >= 0x20 && (character < 0x7F || character >= 0xA0) && character != 0xFFFD;
        line += isReadable ? before.substr(0, before.size() - text.size()) : " ";
    }
    return line;
}

// Never destroyed: a thread may still write while the program ends.
spdlog::logger& Output() {
    static spdlog::logger* output = [] {
        // A copy, so that letting debug lines through here leaves the default logger's own level
        // alone.
        auto* created = new spdlog::logger(*spdlog::default_logger());
        created->set_level(spdlog::level::debug);
        return created;
    }();
    return *output;
}

spdlog::level::level_enum ToSpdlog(LogLevel level) {
    if (level == LogLevel::Error) return spdlog::level::err;
    return level == LogLevel::Warning ? spdlog::level::warn : spdlog::level::info;
}

}

namespace Log {

void Write(std::string_view text, LogLevel level) {
    std::lock_guard held(lock);
    Output().log(ToSpdlog(level), std::string_view(OneLine(text)));
    // Kept as given, line breaks and control codes included.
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
    // Lines written while this log is off are not kept either.
    if (!developerLogOn) return;
    Output().log(spdlog::level::debug, std::string_view(OneLine(text)));
    if (keeping) keptDeveloperLines.emplace_back(text);
}

void SetEnabled(bool enabled) {
    std::lock_guard held(lock);
    developerLogOn = enabled;
}

List<std::string> Kept() {
    std::lock_guard held(lock);
    return keptDeveloperLines;
}

}
