/*
 * Loads small pictures or draws them from SVG text, finds a place for each on one page, and writes
 * the page as a PNG beside a text that tells where each lies. PackAtlas and PackDrawings both
 * gather a list of parts and hand it to Pack, which sorts, places, draws and saves them. Pictures
 * pass through Opened on loading, so the code behind it can count on four bytes a pixel with the
 * opacity last. The remaining functions use the same loading and saving for single pictures.
 */
#include "content/AtlasPacker.h"

#include "content/Sources.h"
#include "platform/assets/Checksum.h"
#include "platform/base/ReadValue.h"

#include <SDL_image.h>
#include <zlib.h>

#include <fstream>

namespace fs = std::filesystem;

namespace {

// Bounds width and height alike. It is a multiple of WidthStep, so a width that grows by steps
// meets it exactly and never passes it.
constexpr int GreatestSide = 2048;
constexpr int WidthStep = 64;
// Drawn pictures have so many pixels a unit, that they are sharp on large screens, too.
constexpr int DrawnDetail = 2;
// Each picture repeats its edge around itself, so that none shows its neighbours when it is scaled.
constexpr int Edge = 1;

// Lets a unique_ptr own a surface, which is then freed when an error is thrown halfway, too.
struct FreeSurface {
    void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, FreeSurface>;

struct Part {
    std::string name;
    Surface picture;
    // Where the picture itself lies on the page, without the edge around it. Place fills it in.
    SDL_Rect place{};
    Vec4 border{0};
    // Pixels a unit: 1 for a PNG, DrawnDetail for what is drawn from SVG.
    int detail = 1;
};

// Takes over the loaded surface, which may be null when loading failed; that raises here with
// SDL's own reason. Without blending, a later blit copies colour and opacity as they are instead
// of mixing them with what lies below.
Surface Opened(const fs::path& file, SDL_Surface* loaded) {
    Surface opened(loaded);
    Surface picture(opened ? SDL_ConvertSurfaceFormat(opened.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr);
    if (!picture) throw std::runtime_error(file.string() + ": " + SDL_GetError());
    SDL_SetSurfaceBlendMode(picture.get(), SDL_BLENDMODE_NONE);
    return picture;
}

Surface Load(const fs::path& file) { return Opened(file, IMG_Load(file.c_str())); }

// An SVG is loaded twice: first in its own size to learn its width, then at the width times
// DrawnDetail. One 40 wide becomes 80 pixels wide, and the height 0 lets it follow in proportion.
Part LoadPart(const fs::path& file) {
    Part part{file.stem().string(), Load(file)};
    if (file.extension() != ".svg") return part;
    part.detail = DrawnDetail;
    SDL_RWops* stream = SDL_RWFromFile(file.c_str(), "rb");
    part.picture = Opened(file, IMG_LoadSizedSVG_RW(stream, part.picture->w * DrawnDetail, 0));
    SDL_RWclose(stream);
    return part;
}

Surface Draw(const std::string& name, const std::string& svg, int detail) {
    // A stream is used up by reading, so each pass opens a new one on the same text, which isn't
    // copied.
    auto read = [&](int width) {
        SDL_RWops* stream = SDL_RWFromConstMem(svg.data(), static_cast<int>(svg.size()));
        Surface drawn = Opened(name, IMG_LoadSizedSVG_RW(stream, width, 0));
        SDL_RWclose(stream);
        return drawn;
    };
    Surface natural = read(0);
    // The move is needed, as the two branches would otherwise ask for a copy of a surface that has
    // one owner.
    return detail == 1 ? std::move(natural) : read(natural->w * detail);
}

// From top to bottom both sides go so far to the left.
void CutLeaning(SDL_Surface& picture, float lean) {
    for (int y = 0; y < picture.h; ++y) {
        auto* row = static_cast<std::uint8_t*>(picture.pixels) + y * picture.pitch;
        // Measured at the middle of the row. With a lean of 10 and a height of 100 the left side
        // begins at 9.95 in the first row and at 0.05 in the last.
        float down = (static_cast<float>(y) + 0.5f) / static_cast<float>(picture.h);
        float left = lean * (1 - down), right = static_cast<float>(picture.w) - lean * down;
        for (int x = 0; x < picture.w; ++x) {
            auto at = static_cast<float>(x);
            // How much of this pixel lies between both sides, which keeps the cut smooth. With the
            // left side at 9.95, pixel 8 gets 0, pixel 9 gets 0.05 and pixel 10 gets 1.
            float inside = std::clamp(std::min(at + 1 - left, right - at), 0.0f, 1.0f);
            row[x * 4 + 3] = static_cast<std::uint8_t>(static_cast<float>(row[x * 4 + 3]) * inside);
        }
    }
}

// What isn't see-through of a picture.
SDL_Rect DrawnPart(const SDL_Surface& picture) {
    // Begins with a box turned inside out, which the first visible pixel sets right. Right and
    // bottom are one past the last such pixel.
    int left = picture.w, top = picture.h, right = 0, bottom = 0;
    for (int y = 0; y < picture.h; ++y) {
        auto* row = static_cast<const std::uint8_t*>(picture.pixels) + y * picture.pitch;
        for (int x = 0; x < picture.w; ++x) {
            if (!row[x * 4 + 3]) continue;
            left = std::min(left, x);
            right = std::max(right, x + 1);
            top = std::min(top, y);
            bottom = y + 1;
        }
    }
    // With nothing drawn, right - left is negative, so the size becomes 0 by 0. PackDrawings tells
    // an empty drawing by that.
    return {left, top, std::max(right - left, 0), std::max(bottom - top, 0)};
}

std::string BigEndian(std::uint32_t number) {
    number = SDL_SwapBE32(number);
    return {reinterpret_cast<const char*>(&number), sizeof number};
}

// A PNG file whose rows stand in it as they are. Most programs write how they differ from the row above, but
// cut paper gets smaller this way and is unpacked in half the time.
void Save(const SDL_Surface& picture, const fs::path& file) {
    std::string rows;
    for (int y = 0; y < picture.h; ++y) {
        // PNG wants a byte before each row that names its filter; zero means none.
        rows += '\0';
        // Row by row, since a surface may have unused bytes at the end of each row, which mustn't
        // get into the file.
        rows.append(static_cast<const char*>(picture.pixels) + y * picture.pitch,
                    static_cast<std::size_t>(picture.w) * 4);
    }
    // Room for the worst case. Then compress puts the real length into size, and the text is cut
    // to it.
    uLongf size = compressBound(rows.size());
    std::string packed(size, '\0');
    compress(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(rows.data()),
             rows.size());
    packed.resize(size);

    std::string png = "\x89PNG\r\n\x1a\n";
    // A part is its name of four letters and its data. The length before it leaves out the name,
    // hence the 4, but the checksum behind it covers both.
    auto add = [&](const std::string& part) {
        png += BigEndian(static_cast<std::uint32_t>(part.size() - 4)) + part + BigEndian(Checksum(part));
    };
    // The length is given because the text would otherwise end at the first zero byte.
    constexpr std::string_view RedGreenBlueOpacity{"\x08\x06\0\0\0", 5};
    add(fmt::format("IHDR{}{}{}", BigEndian(picture.w), BigEndian(picture.h), RedGreenBlueOpacity));
    add("IDAT" + packed);
    add("IEND");
    WriteWhole(file, png);
}

// Without such a file no line is read, and the borders stay 0. When a name comes twice, the later
// line counts.
void ReadBorders(const fs::path& file, List<Part>& parts) {
    std::ifstream stream(file);
    std::string line;
    for (int number = 1; std::getline(stream, line); ++number) {
        // With no blank in the line the name is all of it and the sides are empty.
        std::size_t blank = std::min(line.find(' '), line.size());
        auto part = std::find_if(parts.begin(), parts.end(),
                                 [&](Part& one) { return one.name == line.substr(0, blank); });
        float all = 0;
        std::string_view sides = std::string_view(line).substr(blank);
        if (Trimmed(line).empty()) continue;
        // One number is tried first and goes to all four sides; otherwise four are read straight
        // into the border.
        if (part != parts.end() && ReadValue(sides, all))
            part->border = Vec4(all);
        else if (part == parts.end() || !ReadValue(sides, part->border))
            throw std::runtime_error(fmt::format("{}:{}: no picture of this name with one or four numbers",
                                                 file.string(), number));
    }
}

// What is free lies below a line of steps.
struct Step {
    // The steps stand from left to right without gaps, and their widths add up to that of the
    // page. Each y is the first free row below what has been placed there.
    int x, width, y;
};

// Where something so wide lies when its left edge is at this step.
int HeightAt(std::span<const Step> steps, int width) {
    // The lowest of the steps below it decides. With steps of width 30 at 10 and width 70 at 4,
    // something 40 wide lies at 10 from the first step and at 4 from the second. Past the right
    // side of the page it gets the greatest int, so it never wins.
    int y = 0;
    for (const Step& step : steps) {
        y = std::max(y, step.y);
        if ((width -= step.width) <= 0) return y;
    }
    return std::numeric_limits<int>::max();
}

// Puts one step in place of those that a new picture hides and shortens the one it hides in part.
// Steps of 30 at 10 and 70 at 4, covered from the left by 40 down to 25, become 40 at 25 and 60 at
// 4.
void Cover(std::vector<Step>& steps, std::size_t first, int width, int y) {
    Step covered{steps[first].x, width, y};
    auto end = steps.begin() + static_cast<std::ptrdiff_t>(first);
    for (; end != steps.end() && end->x + end->width <= covered.x + width; ++end) {}
    if (end != steps.end()) {
        // The width has to shrink before x moves, as the difference is taken from the old x.
        end->width -= std::max(covered.x + width - end->x, 0);
        end->x = std::max(end->x, covered.x + width);
    }
    steps.insert(steps.erase(steps.begin() + static_cast<std::ptrdiff_t>(first), end), covered);
}

// Each as high up as it fits, beginning with the highest pictures. The height that is needed.
int Place(List<Part>& parts, int width) {
    std::vector<Step> steps{{0, width, 0}};
    int bottom = 0;
    for (Part& part : parts) {
        int w = part.picture->w + 2 * Edge, h = part.picture->h + 2 * Edge;
        std::size_t best = 0;
        int top = std::numeric_limits<int>::max();
        // Of places equally high up the leftmost is kept, since only a smaller y replaces it.
        for (std::size_t i = 0; i < steps.size(); ++i)
            if (int y = HeightAt(std::span(steps).subspan(i), w); y < top) {
                best = i;
                top = y;
            }
        // Also true of a picture wider than the page. The places are then unfinished, so a caller
        // must not use them when the result is above GreatestSide.
        if (top > GreatestSide) return top;
        part.place = {steps[best].x + Edge, top + Edge, part.picture->w, part.picture->h};
        Cover(steps, best, w, top + h);
        bottom = std::max(bottom, top + h);
    }
    return bottom;
}

void DrawWithEdge(const Part& part, SDL_Surface& page) {
    // The order matters: slanting shifts come first, straight ones paint over them, and the
    // picture itself comes last. So only the corners keep the slanting ones, and the picture's own
    // pixels stay whole.
    constexpr SDL_Point offsets[] = {{-1, -1}, {1, -1}, {-1, 1}, {1, 1}, {0, -1},
                                     {0, 1},   {-1, 0}, {1, 0},  {0, 0}};
    for (auto [x, y] : offsets) {
        SDL_Rect place{part.place.x + x * Edge, part.place.y + y * Edge, 0, 0};
        SDL_BlitSurface(part.picture.get(), nullptr, &page, &place);
    }
}

void Pack(List<Part>& parts, const fs::path& atlas) {
    // The name decides between equal heights, so the atlas doesn't depend on the order in which
    // the folder lists its files.
    std::sort(parts.begin(), parts.end(), [](const Part& a, const Part& b) {
        return std::pair(-a.picture->h, a.name) < std::pair(-b.picture->h, b.name);
    });
    // Widens the page until it is no higher than wide. If 128 needs a height of 200 and 192 needs
    // 180, the page becomes 192 by 180.
    int width = WidthStep;
    while (Place(parts, width) > width && width < GreatestSide) width += WidthStep;
    int height = Place(parts, width);
    if (height > GreatestSide)
        throw std::runtime_error(atlas.stem().string() + ": too many pictures for one atlas");

    // Without any parts the height is 0, and the page still gets one row.
    Surface page(SDL_CreateRGBSurfaceWithFormat(0, width, std::max(height, 1), 32, SDL_PIXELFORMAT_RGBA32));
    std::string index;
    for (const Part& part : parts) {
        DrawWithEdge(part, *page);
        auto& [x, y, w, h] = part.place;
        auto& border = part.border;
        index += fmt::format("{} {} {} {} {} {} {} {} {} {}\n", x, y, w, h, part.detail, border.x, border.y,
                             border.z, border.w, part.name);
    }
    Save(*page, fs::path(atlas).replace_extension(".png"));
    WriteWhole(atlas, index);
}

}

void PackAtlas(const fs::path& folder, const fs::path& atlas) {
    List<Part> parts;
    for (auto& file : fs::directory_iterator(folder)) {
        fs::path ending = file.path().extension();
        if (ending == ".png" || ending == ".svg") parts.push_back(LoadPart(file));
    }
    ReadBorders(folder / "borders.txt", parts);
    Pack(parts, atlas);
}

void PackDrawings(List<Drawing>& drawings, const fs::path& atlas) {
    List<Part> parts;
    for (Drawing& drawing : drawings) {
        Surface whole = Draw(drawing.name, drawing.svg, DrawnDetail);
        SDL_Rect drawn = DrawnPart(*whole);
        // Asked before the cut, which needs a size above 0.
        if (!drawn.w) throw std::runtime_error(drawing.name + " is empty");
        Surface cut(SDL_CreateRGBSurfaceWithFormat(0, drawn.w, drawn.h, 32, SDL_PIXELFORMAT_RGBA32));
        SDL_BlitSurface(whole.get(), &drawn, cut.get(), nullptr);
        // A new surface with opacity blends by default, which would mix the picture with the page
        // and its own shifted copies.
        SDL_SetSurfaceBlendMode(cut.get(), SDL_BLENDMODE_NONE);
        constexpr float Size = 1.0f / DrawnDetail;
        // Back from pixels to units of the SVG: 6 pixels from the left and 41 wide become 3 and
        // 20.5.
        drawing.area = {static_cast<float>(drawn.x) * Size, static_cast<float>(drawn.y) * Size,
                        static_cast<float>(drawn.w) * Size, static_cast<float>(drawn.h) * Size};
        parts.push_back({.name = drawing.name, .picture = std::move(cut), .detail = DrawnDetail});
    }
    Pack(parts, atlas);
}

void DrawSvg(const fs::path& svg, const fs::path& png) { Save(*Load(svg), png); }

void DrawSvgText(const std::string& svg, const fs::path& png, int lean) {
    // The path serves only as the name in an error here.
    Surface picture = Draw(png.string(), svg, 1);
    if (lean > 0) CutLeaning(*picture, static_cast<float>(lean));
    Save(*picture, png);
}

Rect DrawnPartOf(const std::string& svg) {
    // Drawn at a detail of 1, so its pixels are the units of the result.
    SDL_Rect drawn = DrawnPart(*Draw("a drawing", svg, 1));
    return {static_cast<float>(drawn.x), static_cast<float>(drawn.y), static_cast<float>(drawn.w),
            static_cast<float>(drawn.h)};
}

void CopyPng(const fs::path& from, const fs::path& to) {
    // Loaded only to raise when it can't be read, before the copy replaces what was there.
    Load(from);
    fs::copy_file(from, to, fs::copy_options::overwrite_existing);
}
