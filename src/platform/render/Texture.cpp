/*
 * Loads PNG pictures as textures and counts the bytes that live textures take. A load reads the
 * sides from the header, checks the limits and makes room before it unpacks anything, or leaves
 * unpacking to the first access to the pixels. Both constructors add Size() to the shared sum and
 * the destructor takes the same amount off.
 */
#include "platform/render/Texture.h"

#include "platform/assets/AssetKind.h"
#include "platform/assets/Assets.h"
#include "platform/render/SdlCanvas.h"

#include <png.h>

namespace {

constexpr std::uint32_t GreatestSide = 4096; // what the weakest phones can draw

std::atomic<std::size_t> sum = 0;

void MakeRoomFor(std::size_t bytes) {
    // Textures destroyed here lower the sum, so the next line reads it anew.
    if (sum + bytes > Texture::GreatestSum) Assets::UnloadUnused();
    if (sum + bytes > Texture::GreatestSum) throw std::runtime_error("all pictures together are too large");
}

// The width or height as it stands in a PNG file's header; 0 for a cut file.
std::uint32_t SideAt(std::string_view png, std::size_t offset) {
    // The most significant byte comes first: 0, 0, 2, 128 gives 2 * 256 + 128 = 640.
    std::uint32_t side = 0;
    for (char c : png.substr(std::min(offset, png.size()), 4))
        side = side << 8 | static_cast<unsigned char>(c);
    return side;
}

Texture::Bytes Unpack(std::string_view png) {
    png_image picture{.version = PNG_IMAGE_VERSION};
    Texture::Bytes pixels;
    if (png_image_begin_read_from_memory(&picture, png.data(), png.size())) {
        // Has to be set before the size is asked for, which depends on it.
        picture.format = PNG_FORMAT_RGBA;
        pixels.resize(PNG_IMAGE_SIZE(picture));
        png_image_finish_read(&picture, nullptr, pixels.data(), 0, nullptr);
    }
    // Catches a failure of either step.
    if (PNG_IMAGE_FAILED(picture)) throw std::runtime_error(picture.message);
    return pixels;
}

std::unique_ptr<Asset> ReadTexture(const AssetSource& source) {
    std::uint32_t width = SideAt(source.bytes, 16), height = SideAt(source.bytes, 20);
    // Checked before multiplying: at most 4 * 4096 * 4096 = 67108864 bytes are asked for.
    if (width > GreatestSide || height > GreatestSide)
        throw std::runtime_error(fmt::format("{} x {} pixels are too many", width, height));
    MakeRoomFor(std::size_t(4) * width * height);
    auto make = [&](auto pixels) {
        return std::make_unique<Texture>(source.name, ToWhole<int>(width), ToWhole<int>(height),
                                         std::move(pixels));
    };
    if (!Texture::IsUnpackedLate) return make(Unpack(source.bytes));
    return make(std::function([png = source.bytes] { return Unpack(png); }));
}
ASSET_KIND(".png", ReadTexture)

}

Texture::Texture(std::string name, int width, int height, Bytes pixels)
    : Asset(std::move(name)), m_width(width), m_height(height), m_pixels(std::move(pixels)) {
    m_pixels.resize(Size());
    sum += Size();
}

Texture::Texture(std::string name, int width, int height, std::function<Bytes()> unpack)
    : Asset(std::move(name)), m_width(width), m_height(height), m_unpack(std::move(unpack)) {
    sum += Size();
}

Texture::~Texture() {
    sum -= Size();
    // The canvas finds its copies by the texture's address, which a later texture may get again.
    SdlCanvas::Forget(*this);
}

std::size_t Texture::Size() const {
    return static_cast<std::size_t>(m_width) * static_cast<std::size_t>(m_height) * 4;
}

Texture::Bytes& Texture::Unpacked() const {
    // Emptied before the call, so it runs once at most; if it throws, later accesses find zeroes.
    if (m_unpack) m_pixels = std::exchange(m_unpack, nullptr)();
    m_pixels.resize(Size());
    return m_pixels;
}

void Texture::Write(int x, int y, int width, int height, std::span<const std::uint8_t> pixels) {
    if (x < 0 || y < 0 || width < 0 || height < 0 || x + width > m_width || y + height > m_height ||
        pixels.size() < static_cast<std::size_t>(width) * static_cast<std::size_t>(height) * 4)
        throw OutOfRange(Name() + ": a part that doesn't fit");
    // Unpacks first, or late unpacking would overwrite the change.
    Bytes& own = Unpacked();
    for (int row = 0; row < height; ++row) {
        auto from = pixels.begin() + static_cast<std::ptrdiff_t>(row) * width * 4;
        std::copy_n(from, width * 4, own.begin() + (static_cast<std::ptrdiff_t>(y + row) * m_width + x) * 4);
    }
    ++m_version;
}
