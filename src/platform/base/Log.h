#pragma once

// The two logs. The platform log takes a line from any thread in every build; the developer log is silent
// outside developer and test builds. Tests read both back.

enum class LogLevel { Normal, Warning, Error };

struct LogLine {
    LogLevel level = LogLevel::Normal;
    std::string text;
};

namespace Log {

void Write(std::string_view text, LogLevel level = LogLevel::Normal);
void Warn(std::string_view text);
void Error(std::string_view text);

// From here on lines are kept, so that a test can look at them.
void Keep();
List<LogLine> Kept();

}

namespace DeveloperLog {

void Write(std::string_view text);
void SetEnabled(bool enabled);
List<std::string> Kept();

}
