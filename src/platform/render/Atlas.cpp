#include "platform/assets/AssetKind.h"
#include "platform/base/ReadValue.h"
#include "platform/base/Text.h"
#include "platform/render/Texture.h"

// An atlas is a picture and, beside it, a text with a line for each part of it:
//
//     x y width height detail left top right bottom name

namespace {

void ReadPicture(std::string_view line, const Texture& page, Map<std::string, AtlasPicture>& pictures) {
    std::array<float, 9> numbers;
    for (float& number : numbers) {
        std::size_t end = std::min(line.find(' '), line.size());
        if (!ReadValue(line.substr(0, end), number))
            throw std::runtime_error(fmt::format("\"{}\" is no number", line.substr(0, end)));
        line.remove_prefix(std::min(end + 1, line.size()));
    }
    auto [x, y, width, height, detail, left, top, right, bottom] = numbers;
    if (!(detail > 0)) throw std::runtime_error(fmt::format("{} has no detail", line));
    if (!(x >= 0 && y >= 0 && width >= 0 && height >= 0 && x + width <= static_cast<float>(page.Width()) &&
          y + height <= static_cast<float>(page.Height())))
        throw std::runtime_error(fmt::format("{} lies outside the picture", line));
    pictures[std::string(line)] = {{x, y, width, height}, {left, top, right, bottom}, detail};
}

std::unique_ptr<Asset> ReadAtlas(const AssetSource& source) {
    Ref<Texture> page = As<Texture>(AssetForField(source.name, IsKind<Texture>));
    if (!page) throw std::runtime_error("its picture is missing");
    Map<std::string, AtlasPicture> pictures;
    for (const std::string& line : SplitLines(source.bytes)) {
        if (!line.empty()) ReadPicture(line, *page, pictures);
    }
    return std::make_unique<Atlas>(source.name, page, std::move(pictures));
}
ASSET_KIND(".atlas", ReadAtlas)

}

Atlas::Atlas(std::string name, Ref<Texture> texture, Map<std::string, AtlasPicture> pictures)
    : Asset(std::move(name)), m_texture(std::move(texture)), m_pictures(std::move(pictures)) {}
