/*
 * Finds a font file, measures text in it and draws letters as white RGBA pictures cropped to their
 * visible pixels, all through SDL_ttf. Has, Advance and Draw first call IsOpen, which opens the
 * file twice on first use: one handle keeps its size and has no hinting, for widths, while the
 * other changes size, outline and direction with each letter drawn. If opening fails they report
 * no glyph, a width of 0 and an empty picture.
 */
#include "platform/render/FontFile.h"

#include <SDL2/SDL_ttf.h>

namespace {

// Widths are taken at this size, at which whole pixels are precise enough for any other.
constexpr int MeasuredSize = 2000;

constexpr std::string_view SystemFolders[] = {"/usr/share/fonts", "/usr/local/share/fonts", "/system/fonts",
                                              "/System/Library/Fonts"};

const Map<std::string, std::filesystem::path>& InstalledFiles() {
    static const auto files = [] {
        Map<std::string, std::filesystem::path> found;
        std::error_code error;
        for (std::string_view folder : SystemFolders) {
            std::filesystem::recursive_directory_iterator at(
                folder, std::filesystem::directory_options::skip_permission_denied, error),
                end;
            // A folder that is missing or can't be read sets the error and is skipped; opening the
            // next one successfully clears it.
            for (; !error && at != end; at.increment(error)) found.emplace(at->path().filename(), at->path());
        }
        return found;
    }();
    return files;
}

int WidthOf(TTF_Font* font, const std::string& text) {
    int width = 0;
    TTF_SizeUTF8(font, text.c_str(), &width, nullptr);
    return width;
}

}

FontFile::FontFile(std::string name, int face, std::string bytes)
    : m_name(std::move(name)), m_face(face), m_bytes(std::move(bytes)) {}

// The handles may still read from m_bytes, so they are closed here, before the members go.
FontFile::~FontFile() {
    if (m_measuring) TTF_CloseFont(m_measuring);
    if (m_drawing) TTF_CloseFont(m_drawing);
}

std::shared_ptr<FontFile> FontFile::Installed(std::string_view name, int face) {
    const std::filesystem::path* path = InstalledFiles().Find(name);
    if (!path) return {};
    auto file = std::make_shared<FontFile>(std::string(name), face, "");
    file->m_path = *path;
    return file;
}

TTF_Font* FontFile::Open(int size) const {
    // SDL_RWFromConstMem doesn't copy, so m_bytes must stay unchanged while a handle is open.
    SDL_RWops* source = m_path.empty() ? SDL_RWFromConstMem(m_bytes.data(), static_cast<int>(m_bytes.size()))
                                       : SDL_RWFromFile(m_path.c_str(), "rb");
    // The 1 makes SDL_ttf close the source, even when opening the font fails.
    return source ? TTF_OpenFontIndexRW(source, 1, size, m_face) : nullptr;
}

bool FontFile::IsOpen() {
    // The first attempt decides for good: a file that failed is neither opened nor logged again.
    if (m_opened) return m_measuring && m_drawing;
    m_opened = true;
    if (!TTF_WasInit()) TTF_Init();
    m_measuring = Open(MeasuredSize);
    m_drawing = Open(MeasuredSize);
    if (!m_measuring || !m_drawing) {
        Log::Error(fmt::format("The font file {} can't be read: {}", m_name, TTF_GetError()));
        return false;
    }
    TTF_SetFontHinting(m_measuring, TTF_HINTING_NONE);
    TTF_SetFontHinting(m_drawing, TTF_HINTING_LIGHT);
    return true;
}

bool FontFile::Has(char32_t character) { return IsOpen() && TTF_GlyphIsProvided32(m_measuring, character); }

float FontFile::Advance(const std::string& text) {
    if (!IsOpen()) return 0;
    // Between two bars, for a text's own width leaves out blanks and counts what leans out of a letter.
    int width = WidthOf(m_measuring, "|" + text + "|") - WidthOf(m_measuring, "||");
    // A width of 2200 between the bars and 900 for the bars alone give 1300 / 2000 = 0.65 sizes.
    return static_cast<float>(width) / MeasuredSize;
}

FontFile::Picture FontFile::Draw(const Letter& letter, int size, int outline) {
    Picture picture;
    if (!IsOpen()) return picture;
    if (TTF_GetFontOutline(m_drawing) != outline) TTF_SetFontOutline(m_drawing, outline);
    TTF_SetFontSize(m_drawing, size);
    // The handle keeps the direction of the letter before, so it is set in both cases.
    TTF_SetFontDirection(m_drawing,
                         RunsFromRightToLeft(letter.character) ? TTF_DIRECTION_RTL : TTF_DIRECTION_LTR);
    SDL_Surface* surface =
        TTF_RenderUTF8_Blended(m_drawing, std::string(letter.text).c_str(), {255, 255, 255, 255});
    if (!surface) return picture;

    auto alphaAt = [&](int x, int y) {
        auto* row = static_cast<const std::uint8_t*>(surface->pixels) +
                    static_cast<std::ptrdiff_t>(y) * surface->pitch;
        return static_cast<std::uint8_t>(reinterpret_cast<const std::uint32_t*>(row)[x] >> 24);
    };
    // The box starts inside out and stays so when no pixel is visible. right and bottom lie one
    // past the last pixel: ink in columns 3 to 10 gives 3 and 11, a width of 8.
    int left = surface->w, top = surface->h, right = 0, bottom = 0;
    for (int y = 0; y < surface->h; ++y) {
        for (int x = 0; x < surface->w; ++x) {
            if (!alphaAt(x, y)) continue;
            left = std::min(left, x), right = std::max(right, x + 1);
            top = std::min(top, y), bottom = std::max(bottom, y + 1);
        }
    }
    if (left < right) {
        picture.width = right - left;
        picture.height = bottom - top;
        picture.pixels.reserve(static_cast<std::size_t>(picture.width * picture.height) * 4);
        for (int y = top; y < bottom; ++y) {
            for (int x = left; x < right; ++x)
                picture.pixels.insert(picture.pixels.end(), {255, 255, 255, alphaAt(x, y)});
        }
        // What reaches out to the left of the pen, or above the font's usual height, shifts the picture.
        int leansOut = 0;
        TTF_GlyphMetrics32(m_drawing, letter.character, &leansOut, nullptr, nullptr, nullptr, nullptr);
        int towers = std::max(surface->h - TTF_FontHeight(m_drawing) - 2 * outline, 0);
        picture.x = left - outline + std::min(leansOut, 0);
        // With top 8, towers 6, ascent 40 and outline 2 this is 8 - 6 - 38 = -36: the picture
        // begins 36 pixels above the base line.
        picture.y = top - towers - (TTF_FontAscent(m_drawing) - outline);
    }
    SDL_FreeSurface(surface);
    return picture;
}
