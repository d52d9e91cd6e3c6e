#include "core/Build.h"

#include "platform/assets/Assets.h"
#include "platform/base/ReadValue.h"

namespace {

List<int> ReadVersionFile() {
    Ref<TextAsset> file = Assets::Load<TextAsset>("buildversion");
    if (!file) return {324, static_cast<int>(eClientBuildType::KOREA), 0, 0};
    List<int> numbers;
    for (const std::string& line : SplitLines(file->Text())) {
        if (Trimmed(line).empty()) continue;
        if (!ReadValue(line, numbers.emplace_back()))
            throw std::runtime_error(fmt::format("buildversion: \"{}\" is no number", line));
    }
    return numbers;
}

}

int Build::GetVersionData(eVersionData data) {
    // The developer log asks from any thread.
    static const List<int> numbers = ReadVersionFile();
    return numbers[data];
}
