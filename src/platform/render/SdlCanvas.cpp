/*
 * Draws textured triangles with SDL and sends as many at once as it can. Draw gathers vertices
 * while texture, blending and clip stay the same, and Flush sends them, so what changes one of
 * these has to flush first. Triangles that lie too far out, repeat their texture or are too large
 * for drawing in software are cut up on the way. A frame begins with Begin, goes on with SetView
 * and Draw, and ends with Show or Read; StartFading and EndFading enclose what fades as one.
 */
#include "platform/render/SdlCanvas.h"

#include "platform/render/Outline.h"

#include <SDL2/SDL.h>

#include <ranges>

namespace {

// Places further out than this are cut off: the device counts in whole numbers, and not in large ones.
constexpr float Edge = 8192;
// Without a graphics card the device counts pixels times texels, and crashes where twice the area of a
// triangle times the longer side of its texture comes near two thousand million.
constexpr float MostInSoftware = 5e8f;
// A texture that repeats more often than this within one triangle is too small to be seen.
constexpr float MostRepeats = 128;

// Pictures whose colours are multiplied by their opacity cover what is behind them by their opacity alone, so
// that light, which covers nothing, goes to the device together with solid things.
SDL_BlendMode Multiplied() {
    // The drawn colour is added whole, and what is behind is kept by one minus the opacity: at
    // opacity 0 both add up, at 1 nothing behind is left.
    return SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA,
                                      SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
                                      SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
}

// Two of a pixel's colours at once, rounded.
std::uint32_t TimesOpacity(std::uint32_t twoColors, std::uint32_t opacity) {
    constexpr std::uint32_t TwoBytes = 0x00FF00FF, Half = 0x00800080;
    // Each of the two colours has 16 bits of room. The most that comes about is 255 * 255 + 128 =
    // 65153, so the lower one doesn't run over into the upper.
    std::uint32_t product = (twoColors & TwoBytes) * opacity + Half;
    // Adding a 256th before dividing by 256 amounts to dividing by 255: 200 times 128 gives 25728
    // with the half, then 25828, and so 100.
    return (product + (product >> 8 & TwoBytes)) >> 8 & TwoBytes;
}

void MultiplyByOpacity(std::span<std::uint32_t> pixels) {
    constexpr std::uint32_t Solid = 0xFF000000;
    for (std::uint32_t& pixel : pixels) {
        // Neither kind would change: an opacity of 255 leaves the colours as they are, and nothing
        // stays nothing.
        if (pixel == 0 || pixel >= Solid) continue; // most of every picture
        std::uint32_t opacity = pixel >> 24;
        // Two colours go through together and the middle one alone, moved down and back up; the
        // opacity itself stays.
        pixel =
            (pixel & Solid) | TimesOpacity(pixel, opacity) | (TimesOpacity(pixel >> 8 & 0xFF, opacity) << 8);
    }
}

SDL_BlendMode ModeOf(Blend2D blend) {
    switch (blend) {
    case Blend2D::Add: return SDL_BLENDMODE_ADD;
    case Blend2D::Multiply: return SDL_BLENDMODE_MUL;
    case Blend2D::Opaque: return SDL_BLENDMODE_NONE;
    case Blend2D::Alpha: break;
    }
    return SDL_BLENDMODE_BLEND;
}

SDL_Rect WholePixels(const Rect& rect) {
    // The edges are rounded rather than the size, so that neighbours still meet: from 10.4 with a
    // width of 10.4 it reaches from 10 to 21, and the next one, from 20.8, begins at 21.
    int x = ToWhole<int>(std::round(rect.x)), y = ToWhole<int>(std::round(rect.y));
    return {x, y, ToWhole<int>(std::round(rect.x + rect.width)) - x,
            ToWhole<int>(std::round(rect.y + rect.height)) - y};
}

Vertex Between(const Vertex& from, const Vertex& to, float fraction) {
    return {glm::mix(from.place, to.place, fraction), glm::mix(from.uv, to.uv, fraction),
            Blend(from.color, to.color, fraction)};
}

bool FitsDevice(const Vertex& vertex) {
    // So little beyond the texture needs no cutting, as Add clamps it. A place that isn't a number
    // fails the comparisons and ends in AddCut, which drops it.
    constexpr float rounding = 1e-4f;
    return std::abs(vertex.place.x) <= Edge && std::abs(vertex.place.y) <= Edge && vertex.uv.x >= -rounding &&
           vertex.uv.y >= -rounding && vertex.uv.x <= 1 + rounding && vertex.uv.y <= 1 + rounding;
}

float TwiceAreaOf(std::span<const Vertex> outline) {
    float area = 0;
    // Adds up the triangles of a fan from the first corner, which is right as long as the outline
    // is convex. Fewer than three corners give 0.
    for (std::size_t i = 2; i < outline.size(); ++i) {
        Vec2 one = outline[i - 1].place - outline[0].place, other = outline[i].place - outline[0].place;
        area += std::abs(one.x * other.y - one.y * other.x);
    }
    return area;
}

bool IsParallelogram(const Vertex& a, const Vertex& b, const Vertex& c, const Vertex& d) {
    constexpr float rounding = 1e-3f;
    // The diagonals of a parallelogram share their middle, so a + c equals b + d. The texture
    // coordinates must fit as well, or the fourth corner wouldn't continue what the first three
    // show.
    Vec2 places = a.place + c.place - b.place - d.place, uvs = a.uv + c.uv - b.uv - d.uv;
    return std::abs(places.x) + std::abs(places.y) < rounding && std::abs(uvs.x) + std::abs(uvs.y) < rounding;
}

Vec2 SizeOf(SDL_Texture* texture) {
    int width = 0, height = 0;
    SDL_QueryTexture(texture, nullptr, nullptr, &width, &height);
    return {width, height};
}

float LongerSideOf(SDL_Texture* texture) {
    Vec2 size = SizeOf(texture);
    return std::max(size.x, size.y);
}

// Never destroyed: when the program ends, some textures go after them.
List<SdlCanvas*>& Canvases() {
    static auto& canvases = *new List<SdlCanvas*>;
    return canvases;
}

// Keeps what lies between two values of one coordinate.
template <class Coordinate>
void CutBetween(std::vector<Vertex>& outline, float low, float high, const Coordinate& coordinate) {
    CutOutline(
        outline, [&](const Vertex& vertex) { return coordinate(vertex) - low; }, Between);
    CutOutline(
        outline, [&](const Vertex& vertex) { return high - coordinate(vertex); }, Between);
}

}

SdlCanvas::SdlCanvas(SDL_Window* window) {
    m_renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_PRESENTVSYNC);
    if (!m_renderer) throw std::runtime_error(SDL_GetError());
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(m_renderer, &info);
    m_onWholePixels = info.flags & SDL_RENDERER_SOFTWARE;
    // A device that can't do the composed blending refuses it here, and the canvas then leaves
    // colours and opacity apart.
    m_multiplies = SDL_SetRenderDrawBlendMode(m_renderer, Multiplied()) == 0;
    Canvases().push_back(this);
}

SdlCanvas::SdlCanvas(int width, int height) {
    m_memory = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888);
    if (m_memory) m_renderer = SDL_CreateSoftwareRenderer(m_memory);
    m_onWholePixels = true;
    if (!m_renderer) {
        // After a throw in a constructor no destructor runs, so the surface has to go here. When
        // it is the surface that failed, there is nothing to free.
        SDL_FreeSurface(m_memory);
        throw std::runtime_error(SDL_GetError());
    }
    Canvases().push_back(this);
}

SdlCanvas::~SdlCanvas() {
    Canvases().Remove(this);
    // The renderer in memory draws into the surface, so it goes before it.
    SDL_DestroyRenderer(m_renderer); // and its textures
    SDL_FreeSurface(m_memory);
}

// Copies are found by the address of their texture. One that isn't forgotten would be taken for
// that of a new texture which happens to get the same address.
void SdlCanvas::Forget(const Texture& texture) {
    for (SdlCanvas* canvas : Canvases()) {
        auto known = canvas->m_copies.find(&texture);
        if (known == canvas->m_copies.end()) continue;
        canvas->Flush(); // what waits to be drawn may show it
        // Flush leaves this set, and no pointer to the destroyed copy may stay behind.
        canvas->m_texture = nullptr;
        SDL_DestroyTexture(known->second.texture);
        canvas->m_copies.erase(known);
    }
}

void SdlCanvas::Begin(int width, int height) {
    // From here on the flag tells whether a copy has been used in this frame, which CopyOf needs
    // to know before it writes into one.
    for (auto& [original, copy] : m_copies) copy.isShown = false;
    m_drawCalls = 0;
    if (Vec2 size(width, height); std::exchange(m_size, size) != size)
        SDL_DestroyTexture(std::exchange(m_faded, nullptr));
    int deviceWidth = width, deviceHeight = height;
    SDL_GetRendererOutputSize(m_renderer, &deviceWidth, &deviceHeight);
    // Places are given in pixels of the canvas, whatever the device has: 1280 on a device 2560
    // wide are drawn at twice the size.
    SDL_RenderSetScale(m_renderer, static_cast<float>(deviceWidth) / static_cast<float>(width),
                       static_cast<float>(deviceHeight) / static_cast<float>(height));
    // Emptied so that SetView sets the clip on the device again even when its numbers are the
    // same, as the scale may have changed.
    m_clip = {}; // in pixels of the last frame
    SetView({0, 0, static_cast<float>(width), static_cast<float>(height)});
    SDL_SetRenderDrawColor(m_renderer, 0, 0, 0, 255);
    SDL_RenderClear(m_renderer);
}

void SdlCanvas::SetView(const Rect& pixels) {
    m_view = pixels;
    SetClip({});
}

void SdlCanvas::SetClip(const std::optional<Rect>& pixels) {
    // Whatever is asked for, the clip stays within the camera's view; without a wish it is the
    // whole view.
    SDL_Rect view = WholePixels(m_view), asked = pixels ? WholePixels(*pixels) : view, clip{};
    SDL_IntersectRect(&asked, &view, &clip);
    std::array<int, 4> wanted = {clip.x, clip.y, clip.w, clip.h};
    // The same clip again costs nothing, and what is waiting can go on growing.
    if (wanted == m_clip) return;
    Flush();
    m_clip = wanted;
    SDL_RenderSetClipRect(m_renderer, &clip);
}

void SdlCanvas::Draw(const Ref<Texture>& texture, std::span<const Vertex> vertices,
                     std::span<const int> indices, Blend2D blend) {
    // Where clip and view have nothing in common, the width or height is 0 or less, and nothing
    // would be seen.
    if (m_clip[2] <= 0 || m_clip[3] <= 0) return;
    // This may flush, so it has to happen while m_texture and m_blend still describe what is
    // waiting.
    SDL_Texture* copy = texture ? CopyOf(texture) : nullptr;
    if (texture && !copy) return;
    // Kept apart because the next line hides it from the blend mode. Add then gives such vertices
    // an opacity of 0, and light can wait in one batch with see-through pictures of the same
    // texture.
    m_isLight = blend == Blend2D::Add;
    if (m_multiplies && m_isLight) blend = Blend2D::Alpha;
    if (copy != m_texture || blend != m_blend) Flush();
    m_texture = copy;
    m_blend = blend;

    auto triangle = [&](std::size_t i) {
        return std::array{vertices[indices[i]], vertices[indices[i + 1]], vertices[indices[i + 2]]};
    };
    bool fits = std::all_of(vertices.begin(), vertices.end(), FitsDevice);
    // The size matters to the software device alone; one triangle that is too large sends all of
    // them through the cutting.
    for (std::size_t i = 0; m_onWholePixels && fits && i + 2 < indices.size(); i += 3)
        fits = !IsTooLarge(triangle(i));
    if (!fits) {
        for (std::size_t i = 0; i + 2 < indices.size(); i += 3) {
            auto [a, b, c] = triangle(i);
            std::vector<Vertex> outline = {a, b, c};
            // The pieces of a whole picture are rectangles, which the device draws exactly; those of its
            // halves would be a pixel beside one another.
            if (i + 5 < indices.size() && indices[i + 3] == indices[i + 2] && indices[i + 5] == indices[i]) {
                // Triangles listed as 0 1 2 and 2 3 0 are the halves of one shape, and 3 is its
                // fourth corner. When they form a parallelogram, both are cut as one, and the
                // second is skipped.
                const Vertex& d = vertices[indices[i + 4]];
                if (IsParallelogram(a, b, c, d)) {
                    outline.push_back(d);
                    i += 3;
                }
            }
            AddCut(std::move(outline));
        }
        return;
    }
    // The indices count from the start of this call's vertices, so they are moved behind those
    // already waiting.
    auto first = static_cast<int>(m_vertices.size());
    for (const Vertex& vertex : vertices) Add(vertex);
    for (std::size_t i = 0; i + 2 < indices.size(); i += 3)
        AddTriangle(first + indices[i], first + indices[i + 1], first + indices[i + 2]);
}

SDL_Texture* SdlCanvas::CopyOf(const Ref<Texture>& texture) {
    // The first use makes an empty entry, which is filled below.
    auto [known, isNew] = m_copies.try_emplace(texture.Get());
    Copy& copy = known->second;
    // True when the copy was already used in this frame. Such a copy is replaced by a new one,
    // while one not used yet is written over in place.
    bool isShown = std::exchange(copy.isShown, true);
    if (!isNew && copy.version == texture->Version()) return copy.texture;
    Flush(); // what waits to be drawn still means the old picture
    // Writing into one that the device is drawing would wait until it has done so.
    if (isNew || isShown) {
        SDL_DestroyTexture(copy.texture);
        copy.texture = SDL_CreateTexture(m_renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC,
                                         texture->Width(), texture->Height());
    }
    // Noted even when the copy then fails, so that the error is logged once for each version and
    // not in every frame.
    copy.version = texture->Version();
    std::span<const std::uint8_t> original = texture->Pixels();
    const void* pixels = original.data();
    if (m_multiplies) {
        // The multiplying happens in a buffer of the canvas, because the pixels of the texture
        // have to stay as they are for other canvases and later copies.
        m_multiplied.resize(original.size() / sizeof m_multiplied[0]);
        std::memcpy(m_multiplied.data(), original.data(), original.size());
        MultiplyByOpacity(m_multiplied);
        pixels = m_multiplied.data();
    }
    if (!copy.texture || SDL_UpdateTexture(copy.texture, nullptr, pixels, texture->Width() * 4))
        Log::Error(fmt::format("The picture {} can't be drawn: {}", texture->Name(), SDL_GetError()));
    else
        SDL_SetTextureScaleMode(copy.texture, SDL_ScaleModeLinear);
    return copy.texture;
}

void SdlCanvas::Add(const Vertex& vertex) {
    auto byte = [](float part) { return ToWhole<std::uint8_t>(part * 255 + 0.5f); };
    // Rounded here already, since IsTakenForRectangle compares places for equality and has to see
    // what the device will see.
    Vec2 place = m_onWholePixels ? glm::round(vertex.place) : vertex.place;
    // Fractions of texels are cut off as well, and 419.9999 is 420.
    Vec2 uv = vertex.uv + (m_onWholePixels ? 1e-5f : 0);
    Color color = vertex.color;
    // The group's opacity comes on top in EndFading, so it is taken out here: a part at 0.5 in a
    // group at 0.5 is drawn solid and covers the parts behind it, and one at 0.25 is drawn at 0.5.
    // Outside a group m_opacity is 1 and nothing changes.
    color.a = std::min(color.a / m_opacity, 1.0f);
    // A red of 0.8 at an opacity of 0.5 becomes 0.4. For light the opacity is then set to 0, so
    // that it adds without covering.
    if (m_multiplies && m_blend != Blend2D::Opaque)
        color = {color.r * color.a, color.g * color.a, color.b * color.a, m_isLight ? 0 : color.a};
    m_vertices.push_back({{place.x, place.y},
                          {byte(color.r), byte(color.g), byte(color.b), byte(color.a)},
                          {std::clamp(uv.x, 0.0f, 1.0f), std::clamp(uv.y, 0.0f, 1.0f)}});
}

bool SdlCanvas::IsTooLarge(std::span<const Vertex> outline) const {
    return m_onWholePixels && m_texture && TwiceAreaOf(outline) * LongerSideOf(m_texture) >= MostInSoftware;
}

// The cells are the same for all, so that no gaps open between neighbours.
void SdlCanvas::AddInCells(const std::vector<Vertex>& outline) {
    // Twice the area of a square cell times the texture's longer side has to stay below the limit:
    // for 2048 texels the root is 349.4 and the side 348, which makes about 496 million. As the
    // cells pass the test in AddOutline, the two methods don't call each other without end.
    float side = std::floor(std::sqrt(MostInSoftware / 2 / LongerSideOf(m_texture))) - 1;
    auto x = [](const Vertex& vertex) { return vertex.place.x; };
    auto y = [](const Vertex& vertex) { return vertex.place.y; };
    auto [left, top, width, height] = m_clip;
    // Cells cover just the clip, for nothing outside of it would be seen. A shape much larger than
    // the screen thus makes no more cells than one that fills it.
    for (int column = 0; static_cast<float>(column) * side < static_cast<float>(width); ++column) {
        std::vector<Vertex> strip = outline;
        float from = static_cast<float>(left) + static_cast<float>(column) * side;
        CutBetween(strip, from, std::min(from + side, static_cast<float>(left + width)), x);
        for (int row = 0; static_cast<float>(row) * side < static_cast<float>(height); ++row) {
            std::vector<Vertex> cell = strip;
            from = static_cast<float>(top) + static_cast<float>(row) * side;
            CutBetween(cell, from, std::min(from + side, static_cast<float>(top + height)), y);
            if (cell.empty()) continue;
            // The device knows a rectangle only by the diagonal from its upper left corner.
            std::ranges::rotate(cell, std::ranges::min_element(cell, {}, [&](const Vertex& vertex) {
                                    return x(vertex) + y(vertex);
                                }));
            AddOutline(cell);
        }
    }
}

void SdlCanvas::AddOutline(const std::vector<Vertex>& outline) {
    if (IsTooLarge(outline)) return AddInCells(outline);
    auto first = static_cast<int>(m_vertices.size());
    for (const Vertex& vertex : outline) Add(vertex);
    // A fan from the first corner, 0 1 2 and 0 2 3 for a rectangle, which needs a convex outline.
    // Fewer than three corners add no triangle.
    for (int i = 2; i < static_cast<int>(outline.size()); ++i) AddTriangle(first, first + i - 1, first + i);
}

void SdlCanvas::AddTriangle(int a, int b, int c) {
    // A triangle without area keeps neighbours apart.
    if (m_onWholePixels && IsTakenForRectangle(a, b, c)) m_indices.insert(m_indices.end(), {a, a, a});
    m_indices.insert(m_indices.end(), {a, b, c});
}

// Without a graphics card the device draws two triangles at once when they look like a rectangle. It also
// thinks so of a slanting one whose halves both have an upright and a level side, it doesn't see that the
// texture is turned, and it leaves the texture out when less than a texel of it is shown.
bool SdlCanvas::IsTakenForRectangle(int a, int b, int c) const {
    // Without a triangle before it there is nothing to be paired with.
    if (m_indices.empty()) return false;
    // A corner counts when one of its sides is upright and the other level.
    auto isCorner = [&](int corner, int above, int beside) {
        SDL_FPoint at = m_vertices[corner].position;
        return at.x == m_vertices[above].position.x && at.y == m_vertices[beside].position.y;
    };
    for (auto [corner, above, beside] :
         {std::array{a, b, c}, {a, c, b}, {b, a, c}, {b, c, a}, {c, a, b}, {c, b, a}}) {
        if (!isCorner(corner, above, beside)) continue;
        // The last three indices are the triangle before. Places are compared instead of indices,
        // since each picture brings vertices of its own.
        bool isShared = std::any_of(m_indices.end() - 3, m_indices.end(), [&](int last) {
            SDL_FPoint at = m_vertices[corner].position, other = m_vertices[last].position;
            return at.x == other.x && at.y == other.y;
        });
        // In a real rectangle 0 1 2 3 with the halves 0 1 2 and 0 2 3, the right angle of the
        // second half lies at 3, which the first doesn't have. When the first has it too, the
        // shape is slanting and the halves must be kept apart. Without a texture nothing more can
        // go wrong.
        if (isShared || !m_texture) return isShared;
        auto texel = [&](int vertex) {
            SDL_FPoint uv = m_vertices[vertex].tex_coord;
            return Vec2(uv.x, uv.y) * SizeOf(m_texture);
        };
        Vec2 up = glm::abs(texel(above) - texel(corner)), aside = glm::abs(texel(beside) - texel(corner));
        // Along the upright side only the row of the texture may change and along the level side
        // only its column, each by a texel or more. Otherwise the halves are drawn singly.
        return up.x >= 1 || aside.y >= 1 || up.y < 1 || aside.x < 1;
    }
    return false;
}

void SdlCanvas::AddCut(std::vector<Vertex> outline) {
    for (const Vertex& vertex : outline) {
        // A single value that is infinite or not a number makes the sum so too. No cut could be
        // worked out from it, so the whole outline is dropped.
        if (!std::isfinite(vertex.place.x + vertex.place.y + vertex.uv.x + vertex.uv.y)) return;
    }
    CutBetween(outline, -Edge, Edge, [](const Vertex& vertex) { return vertex.place.x; });
    CutBetween(outline, -Edge, Edge, [](const Vertex& vertex) { return vertex.place.y; });
    if (outline.empty()) return;

    auto u = [](const Vertex& vertex) { return vertex.uv.x; };
    auto v = [](const Vertex& vertex) { return vertex.uv.y; };
    auto [left, right] = std::ranges::minmax(outline | std::views::transform(u));
    auto [top, bottom] = std::ranges::minmax(outline | std::views::transform(v));
    // Without a texture its coordinates don't matter. With too many repeats the outline stays
    // whole, and Add clamps the coordinates instead of repeating them.
    if (!m_texture || right - left > MostRepeats || bottom - top > MostRepeats) return AddOutline(outline);
    // Cuts along the whole numbers, as each piece may show one repeat at most: from -0.5 to 1.5
    // the columns are -1, 0 and 1.
    for (float column = std::floor(left); column < right; ++column) {
        std::vector<Vertex> strip = outline;
        CutBetween(strip, column, column + 1, u);
        for (float row = std::floor(top); row < bottom; ++row) {
            std::vector<Vertex> cell = strip;
            CutBetween(cell, row, row + 1, v);
            // Moves the piece back into the texture: what ran from -0.5 to 0 in column -1 now runs
            // from 0.5 to 1.
            for (Vertex& vertex : cell) vertex.uv -= Vec2(column, row);
            // Cells that the outline misses are empty and add nothing.
            AddOutline(cell);
        }
    }
}

void SdlCanvas::Flush() {
    // While a group fades, this gathers the bounds of all that goes into its texture, for
    // EndFading to copy no more than that.
    if (m_opacity != 1)
        for (const SDL_Vertex& vertex : m_vertices) {
            Vec2 place(vertex.position.x, vertex.position.y);
            m_fadedLow = glm::min(m_fadedLow, place);
            m_fadedHigh = glm::max(m_fadedHigh, place);
        }
    if (!m_indices.empty()) {
        SDL_BlendMode mode = m_multiplies && m_blend == Blend2D::Alpha ? Multiplied() : ModeOf(m_blend);
        // SDL takes the blending from the texture when there is one and from the renderer
        // otherwise, so both are set.
        if (m_texture) SDL_SetTextureBlendMode(m_texture, mode);
        SDL_SetRenderDrawBlendMode(m_renderer, mode);
        SDL_RenderGeometry(m_renderer, m_texture, m_vertices.data(), static_cast<int>(m_vertices.size()),
                           m_indices.data(), static_cast<int>(m_indices.size()));
        ++m_drawCalls;
    }
    // Texture and blending stay as they are, so that the next Draw with the same ones needn't
    // flush.
    m_vertices.clear();
    m_indices.clear();
}

void SdlCanvas::Show() {
    Flush();
    SDL_RenderPresent(m_renderer);
}

// The opacity has to lie between 0 and 1, both excluded: Add divides by it, and 1 means that
// nothing is fading.
void SdlCanvas::StartFading(float opacity) {
    // What came before belongs onto the screen and not into the texture.
    Flush();
    int width = ToWhole<int>(m_size.x), height = ToWhole<int>(m_size.y);
    if (!m_faded)
        m_faded =
            SDL_CreateTexture(m_renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET, width, height);
    // If there is no such texture, m_opacity stays 1. The parts are then drawn straight onto the
    // screen, each with its own opacity, and EndFading has nothing to copy.
    if (!m_faded || SDL_SetRenderTarget(m_renderer, m_faded) != 0) return;
    m_opacity = opacity;
    // Low starts at the far corner and high at the near one, so that the first vertex sets both.
    // If none comes, low stays beyond high, and EndFading copies nothing.
    m_fadedLow = m_size;
    m_fadedHigh = Vec2(0);
    // The texture still holds the last figure, so it is made wholly see-through.
    SDL_SetRenderDrawColor(m_renderer, 0, 0, 0, 0);
    SDL_RenderClear(m_renderer);
}

void SdlCanvas::EndFading() {
    // Comes before the target and m_opacity change back, because what is waiting still belongs
    // into the texture and its bounds.
    Flush();
    if (m_opacity == 1) return;
    SDL_SetRenderTarget(m_renderer, nullptr);
    auto opacity = ToWhole<std::uint8_t>(std::exchange(m_opacity, 1.0f) * 255);
    SDL_SetTextureBlendMode(m_faded, m_multiplies ? Multiplied() : SDL_BLENDMODE_BLEND);
    SDL_SetTextureAlphaMod(m_faded, opacity);
    // Colours that are already multiplied have to shrink along with their opacity, or the figure
    // would shine instead of fading.
    if (m_multiplies) SDL_SetTextureColorMod(m_faded, opacity, opacity, opacity);
    // A copy of the whole screen for each figure would take longer than all else.
    Vec2 low = glm::max(glm::floor(m_fadedLow), Vec2(0)), high = glm::min(glm::ceil(m_fadedHigh), m_size);
    if (low.x >= high.x || low.y >= high.y) return;
    SDL_Rect area{ToWhole<int>(low.x), ToWhole<int>(low.y), ToWhole<int>(high.x - low.x),
                  ToWhole<int>(high.y - low.y)};
    SDL_RenderCopy(m_renderer, m_faded, &area, &area);
    ++m_drawCalls;
}

ScreenPicture SdlCanvas::Read() {
    Flush();
    ScreenPicture picture;
    // The size is the device's and can differ from the one given to Begin.
    SDL_GetRendererOutputSize(m_renderer, &picture.width, &picture.height);
    picture.pixels.resize(static_cast<std::size_t>(picture.width) * static_cast<std::size_t>(picture.height) *
                          3);
    SDL_Rect all{0, 0, picture.width, picture.height};
    // Rows follow one another without gaps, three bytes to a pixel, as ScreenPicture::At counts
    // them.
    if (SDL_RenderReadPixels(m_renderer, &all, SDL_PIXELFORMAT_RGB24, picture.pixels.data(),
                             picture.width * 3))
        throw std::runtime_error(SDL_GetError());
    return picture;
}
