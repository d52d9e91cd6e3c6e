/*
 * Reads two texts at their first use and answers from the kept results. GetVersionData finds a
 * number by its place, Setting a value by its name.
 */
#include "core/Build.h"

#include "platform/assets/Assets.h"
#include "platform/base/ReadValue.h"

namespace {

List<int> ReadVersionFile() {
    Ref<TextAsset> file = Assets::Load<TextAsset>("buildversion");
    // Without the file the build counts as version 324 for Korea, with the last two entries 0.
    if (!file) return {324, static_cast<int>(eClientBuildType::KOREA), 0, 0};
    List<int> numbers;
    for (const std::string& line : SplitLines(file->Text())) {
        if (Trimmed(line).empty()) continue;
        // Numbers are found by their place, so the filled lines have to follow the order of
        // eVersionData, one for each entry.
        if (!ReadValue(line, numbers.emplace_back()))
            throw std::runtime_error(fmt::format("buildversion: \"{}\" is no number", line));
    }
    return numbers;
}

Map<std::string, std::string> ReadSettings() {
    Map<std::string, std::string> settings;
    Ref<TextAsset> file = Assets::Load<TextAsset>("buildsettings");
    if (!file) return settings;
    for (const std::string& line : SplitLines(file->Text())) {
        // A line without a blank is all name, and its value is empty.
        std::size_t blank = std::min(line.find(' '), line.size());
        settings.emplace(line.substr(0, blank), Trimmed(std::string_view(line).substr(blank)));
    }
    return settings;
}

}

int Build::GetVersionData(eVersionData data) {
    // The developer log asks from any thread.
    static const List<int> numbers = ReadVersionFile();
    return numbers[data];
}

std::string Build::Setting(std::string_view strName) {
    static const Map<std::string, std::string> settings = ReadSettings();
    const std::string* found = settings.Find(strName);
    return found ? *found : "";
}
