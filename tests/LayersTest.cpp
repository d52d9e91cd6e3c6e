#include "platform/base/Text.h"

#include <fstream>

// Each folder calls those below it and its neighbours, never the other way round; docs/architecture.md says
// why. What carries a feature isn't named here: features are neighbours.

namespace {

struct Layer {
    std::string_view strFolder;
    int nHeight;
};
constexpr int Features = 6;
constexpr Layer Layers[] = {{"platform/", 0}, {"core/", 1},   {"net/protocol/", 2},
                            {"data/", 2},     {"player/", 3}, {"ui/", 4},
                            {"net/", 5},      {"game/", 7},   {"main.cpp", 7}};

int HeightOf(std::string_view strFile) {
    for (const Layer& layer : Layers)
        if (strFile.starts_with(layer.strFolder)) return layer.nHeight;
    return Features;
}

// The project's own, by their path from src/.
List<std::string> IncludesOf(const std::filesystem::path& file) {
    constexpr std::string_view strBegin = "#include \"";
    List<std::string> includes;
    std::ifstream stream(file);
    for (std::string strLine; std::getline(stream, strLine);)
        if (strLine.starts_with(strBegin))
            includes.push_back(strLine.substr(strBegin.size(), strLine.rfind('"') - strBegin.size()));
    return includes;
}

}

TEST(LayersTest, NobodyIncludesWhatLiesAbove) {
    const std::filesystem::path sources = SOURCES;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(sources)) {
        if (!entry.is_regular_file()) continue;
        std::string strFile = std::filesystem::relative(entry, sources).string();
        for (const std::string& strInclude : IncludesOf(entry))
            EXPECT_LE(HeightOf(strInclude), HeightOf(strFile)) << strFile << " includes " << strInclude;
    }
}
