#include "platform/render/Camera.h"
#include "platform/render/Drawable.h"
#include "platform/render/SdlCanvas.h"

#include <SDL2/SDL_image.h>

namespace {

struct Shown {
    Drawable* drawable;
    const Component* component; // none for a batch of widgets
};

int width = 1280;
int height = 720;
SDL_Window* window = nullptr;
std::unique_ptr<SdlCanvas> canvas;
List<Shown> drawables;
int drawCalls = 0;

void DrawWhatSees(const Camera& camera, SdlCanvas& to) {
    struct Placed {
        DrawOrder order;
        Shown shown;
    };
    List<Placed> placed;
    for (const Shown& shown : drawables) {
        if ((shown.component && shown.component->IsGone()) || !camera.Shows(shown.drawable->DrawnLayer())) continue;
        DrawOrder order = shown.drawable->OrderIn(camera);
        if (std::isfinite(order.distance)) placed.push_back({order, shown});
    }
    std::stable_sort(placed.begin(), placed.end(), [](const Placed& a, const Placed& b) {
        return std::tuple(a.order.sorting, a.order.queue, -a.order.distance) <
               std::tuple(b.order.sorting, b.order.queue, -b.order.distance);
    });
    to.SetView(camera.CanvasPart());
    for (const Placed& each : placed) {
        std::string_view who = each.shown.component ? each.shown.component->Type().name : "widgets";
        Guard({who, "Draw"}, [&] { each.shown.drawable->Draw(to, camera); });
        to.SetClip({});
    }
}

void DrawAll(SdlCanvas& to) {
    to.Begin(width, height);
    for (const Ref<Camera>& camera : Camera::InOrder()) DrawWhatSees(*camera, to);
}

}

Color ScreenPicture::At(int x, int y) const {
    if (x < 0 || x >= width || y < 0 || y >= height)
        RaiseOutOfRange(x < 0 || x >= width ? x : y, pixels.size());
    const std::uint8_t* pixel = &pixels[(static_cast<std::size_t>(y) * static_cast<std::size_t>(width) +
                                         static_cast<std::size_t>(x)) *
                                        3];
    return Color::FromHex(static_cast<std::uint32_t>(pixel[0] << 16 | pixel[1] << 8 | pixel[2]));
}

namespace Screen {

int Width() { return width; }
int Height() { return height; }

void SetSize(int newWidth, int newHeight) {
    width = std::max(newWidth, 1);
    height = std::max(newHeight, 1);
    if (canvas && !window) ShowInMemory();
}

void ShowIn(SDL_Window* in) {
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
    ScreenPicture picture = TakePicture();
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(
        picture.pixels.data(), picture.width, picture.height, 24, picture.width * 3, SDL_PIXELFORMAT_RGB24);
    bool saved = surface && IMG_SavePNG(surface, file.c_str()) == 0;
    SDL_FreeSurface(surface);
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
    drawCalls = canvas->DrawCalls();
}

int DrawCalls() { return drawCalls; }

}
