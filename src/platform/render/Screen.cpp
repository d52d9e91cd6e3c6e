/*
 * Keeps the list of all that can be drawn and paints it for one camera after the other, each time
 * sorted from back to front. Draw paints onto the canvas of the window or of memory and shows it;
 * TakePicture paints in the same way but reads the pixels instead. The size, the canvas and the
 * list are shared by all functions here, and without a canvas Draw does nothing.
 */
#include "platform/render/Camera.h"
#include "platform/render/Drawable.h"
#include "platform/render/SdlCanvas.h"

#include <SDL2/SDL_image.h>

namespace {

struct Shown {
    Drawable* drawable;
    const Component* component; // null for a batch of widgets

    bool IsGone() const { return component && component->IsGone(); }
    std::string_view Name() const { return component ? component->Type().name : "widgets"; }
};

int width = 1280;
int height = 720;
SDL_Window* window = nullptr;
std::unique_ptr<SdlCanvas> canvas;
List<Shown> drawables;
int drawCalls = 0;

struct Placed {
    DrawOrder order;
    Shown shown;

    bool HasQueue() const { return order.queue != DrawOrder::NoQueue; }
    bool operator<(const Placed& other) const {
        // Distances are negated so that the farthest comes first. The address of the group keeps
        // the parts of two groups at the same distance from mixing, which would break up their
        // fading.
        return std::tuple(order.sorting, order.queue, -order.distance, order.group, -order.distanceInGroup) <
               std::tuple(other.order.sorting, other.order.queue, -other.order.distance, other.order.group,
                          -other.order.distanceInGroup);
    }
};

// What one camera shows, from back to front.
List<Placed> SeenBy(const Camera& camera) {
    List<Placed> placed;
    for (const Shown& shown : drawables) {
        if (shown.IsGone() || !camera.Shows(shown.drawable->DrawnLayer())) continue;
        DrawOrder order = shown.drawable->OrderIn(camera);
        // A distance that isn't a number would leave the sorting without a valid order.
        if (std::isfinite(order.distance)) placed.push_back({order, shown});
    }
    // Those with and without a queue can't be compared in one consistent order, so each kind is
    // sorted alone and the two are merged below. Stable sorting keeps equals in the order in which
    // they were added.
    auto queued = std::stable_partition(placed.begin(), placed.end(), std::not_fn(&Placed::HasQueue));
    std::stable_sort(placed.begin(), queued);
    std::stable_sort(queued, placed.end());

    // Each of those without a queue comes before the first one that is nearer.
    List<Placed> inOrder;
    auto isBehind = [](const Placed& free, const Placed& other) {
        return std::pair(free.order.sorting, -free.order.distance) <
               std::pair(other.order.sorting, -other.order.distance);
    };
    auto next = placed.begin();
    // With queued ones at 30 and 10 and a free one at 20, all of the same sorting, the order
    // becomes 30, 20, 10.
    for (auto at = queued; at != placed.end(); ++at) {
        while (next != queued && isBehind(*next, *at)) inOrder.push_back(*next++);
        inOrder.push_back(*at);
    }
    inOrder.insert(inOrder.end(), next, queued);
    return inOrder;
}

// None for what isn't see-through, or stands alone.
const PictureGroup* StartFading(const Placed& first, SdlCanvas& to) {
    // The part drawn first decides for the whole group; the canvas divides the parts' own opacity
    // by it.
    float opacity = first.order.groupOpacity;
    if (opacity >= 1 || opacity <= 0) return nullptr;
    to.StartFading(opacity);
    return first.order.group;
}

void DrawWhatSees(const Camera& camera, SdlCanvas& to) {
    to.SetView(camera.CanvasPart());
    const PictureGroup* fading = nullptr; // as a whole
    for (const Placed& each : SeenBy(camera)) {
        // The fading ends as soon as something from outside the group is next, since that has to
        // go onto the screen itself.
        if (fading && each.order.group != fading) to.EndFading();
        if (each.order.group != fading) fading = StartFading(each, to);
        Guard({each.shown.Name(), "Draw"}, [&] { each.shown.drawable->Draw(to, camera); });
        // A clip that one drawable has set must not hold for the next.
        to.SetClip({});
    }
    if (fading) to.EndFading();
}

void DrawAll(SdlCanvas& to) {
    // Clears once for all cameras, so later ones paint over what earlier ones have left.
    to.Begin(width, height);
    for (const Ref<Camera>& camera : Camera::InOrder()) DrawWhatSees(*camera, to);
}

}

Color ScreenPicture::At(int x, int y) const {
    std::size_t column = CheckedIndex(x, static_cast<std::size_t>(width));
    std::size_t row = CheckedIndex(y, static_cast<std::size_t>(height));
    const std::uint8_t* pixel = &pixels[(row * static_cast<std::size_t>(width) + column) * 3];
    return Color::FromHex(static_cast<std::uint32_t>(pixel[0] << 16 | pixel[1] << 8 | pixel[2]));
}

namespace Screen {

int Width() { return width; }
int Height() { return height; }

void SetSize(int newWidth, int newHeight) {
    width = std::max(newWidth, 1);
    height = std::max(newHeight, 1);
    // The picture in memory has a fixed size and is made anew, while a window's canvas adapts in
    // Begin.
    if (canvas && !window) ShowInMemory();
}

void ShowIn(SDL_Window* in) {
    // The old canvas goes first, because SDL allows a window one renderer at a time. Without a
    // window none is left.
    canvas.reset();
    window = in;
    if (window) Guard("drawing device", [] { canvas = std::make_unique<SdlCanvas>(window); });
}

void ShowInMemory() {
    ShowIn(nullptr);
    canvas = std::make_unique<SdlCanvas>(width, height);
}

ScreenPicture TakePicture() {
    // A window shows one of two pictures in turn, so the present one is drawn again rather than read back.
    if (!canvas) {
        SdlCanvas memory(width, height);
        DrawAll(memory);
        return memory.Read();
    }
    DrawAll(*canvas);
    return canvas->Read();
}

bool SavePicture(const std::filesystem::path& file) {
    bool saved = false;
    Guard("Picture of the screen", [&] {
        ScreenPicture picture = TakePicture();
        // The surface borrows the pixels and doesn't copy them, so the picture has to outlive it.
        SDL_Surface* surface =
            SDL_CreateRGBSurfaceWithFormatFrom(picture.pixels.data(), picture.width, picture.height, 24,
                                               picture.width * 3, SDL_PIXELFORMAT_RGB24);
        saved = surface && IMG_SavePNG(surface, file.c_str()) == 0;
        SDL_FreeSurface(surface);
    });
    return saved;
}

void Add(Drawable& drawable) { drawables.push_back({&drawable, dynamic_cast<const Component*>(&drawable)}); }

void Remove(Drawable& drawable) {
    std::erase_if(drawables, [&](const Shown& shown) { return shown.drawable == &drawable; });
}

void Draw() {
    if (!canvas) return;
    DrawAll(*canvas);
    canvas->Show();
    // Taken over here alone, so that a picture taken in between doesn't change the number of the
    // last shown frame.
    drawCalls = canvas->DrawCalls();
}

int DrawCalls() { return drawCalls; }

}
