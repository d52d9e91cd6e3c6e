#include "platform/render/LetterPages.h"

namespace {

constexpr int PageSize = 1024;
constexpr int Gap = 1; // keeps a stretched letter from showing its neighbour
constexpr std::size_t UsualPages = 4;

// Letters of similar height that stand side by side.
struct Shelf {
    Ref<Texture> page;
    int y, height;
    int used = Gap;
};

List<std::unique_ptr<Texture>> pages;
List<Shelf> shelves;
int pageUsed = PageSize; // height of the last page that has shelves
std::uint32_t version = 1;
std::size_t enough = UsualPages;
bool startedAnew = false;

Shelf& ShelfFor(int width, int height) {
    for (Shelf& shelf : shelves) {
        if (shelf.height >= height && shelf.height <= height + height / 4 + 2 &&
            shelf.used + width + Gap <= PageSize)
            return shelf;
    }
    if (pageUsed + height + Gap > PageSize) {
        pages.push_back(
            std::make_unique<Texture>("letters", PageSize, PageSize, std::vector<std::uint8_t>()));
        pageUsed = Gap;
    }
    shelves.push_back({pages.back().get(), pageUsed, height});
    pageUsed += height + Gap;
    return shelves.back();
}

}

TextPicture LetterPages::Add(int width, int height, std::span<const std::uint8_t> pixels) {
    if (width <= 0 || height <= 0 || width > PageSize - 2 * Gap || height > PageSize - 2 * Gap) return {};
    Shelf& shelf = ShelfFor(width, height);
    shelf.page->Write(shelf.used, shelf.y, width, height, pixels);
    TextPicture picture{shelf.page, Rect{static_cast<float>(shelf.used), static_cast<float>(shelf.y),
                                         static_cast<float>(width), static_cast<float>(height)}};
    shelf.used += width + Gap;
    return picture;
}

std::uint32_t Font::PagesVersion() { return version; }

void Font::TidyPages() {
    // What is on the screen fills the pages anew at once. When that alone needs many pages, they are left
    // alone.
    if (startedAnew) enough = std::max(UsualPages, pages.size() * 2);
    startedAnew = pages.size() > enough;
    if (!startedAnew) return;
    pages.clear();
    shelves.clear();
    pageUsed = PageSize;
    ++version;
}
