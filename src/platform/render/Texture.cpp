#include "platform/render/Texture.h"

Texture::Texture(std::string name, int width, int height, std::vector<std::uint8_t> pixels)
    : Asset(std::move(name)), m_width(width), m_height(height), m_pixels(std::move(pixels)) {
    m_pixels.resize(static_cast<std::size_t>(width) * static_cast<std::size_t>(height) * 4);
}

Texture::~Texture() = default;

void Texture::Write(int x, int y, int width, int height, std::span<const std::uint8_t> pixels) {
    if (x < 0 || y < 0 || width < 0 || height < 0 || x + width > m_width || y + height > m_height ||
        pixels.size() < static_cast<std::size_t>(width) * static_cast<std::size_t>(height) * 4)
        throw OutOfRange(Name() + ": a part that doesn't fit");
    for (int row = 0; row < height; ++row) {
        auto from = pixels.begin() + static_cast<std::ptrdiff_t>(row) * width * 4;
        std::copy_n(from, width * 4,
                    m_pixels.begin() + (static_cast<std::ptrdiff_t>(y + row) * m_width + x) * 4);
    }
    ++m_version;
}

Atlas::Atlas(std::string name, Ref<Texture> texture, Map<std::string, AtlasPicture> pictures)
    : Asset(std::move(name)), m_texture(std::move(texture)), m_pictures(std::move(pictures)) {}
