#pragma once

#include "platform/render/Texture.h"

// Where everything is drawn: textured triangles, clip rectangles and blending, nothing else. Behind it stands
// a window, or a picture in memory when there is no display.

struct Vertex {
    Vec2 place; // pixels from the upper left
    Vec2 uv;    // 0 to 1 across the texture
    Color color;
};

enum class Blend2D { Alpha, Add, Multiply, Opaque };

class Canvas {
public:
    virtual ~Canvas() = default;

    virtual void SetClip(const std::optional<Rect>& pixels) = 0;
    // Three indices a triangle. Without a texture the colours stand alone.
    virtual void Draw(const Ref<Texture>& texture, std::span<const Vertex> vertices,
                      std::span<const int> indices, Blend2D blend) = 0;
    // Since the frame began; the benchmarks hold the drawing to it.
    virtual int DrawCalls() const = 0;
};

struct SDL_Window;

// What the screen shows, three bytes a pixel, red first, from the upper left.
struct ScreenPicture {
    int width = 0;
    int height = 0;
    std::vector<std::uint8_t> pixels;

    Color At(int x, int y) const;
};

// The screen of the running game. Without a window nothing is drawn and drawing costs nothing; a picture can
// be taken all the same.
namespace Screen {

// In pixels; drawing is stretched to the window when that has another size.
int Width();
int Height();
void SetSize(int width, int height);

// Draws every frame into this window from here on. Again after the drawing device was lost; null before the
// window closes.
void ShowIn(SDL_Window* window);
// Draws every frame into a picture in memory, to measure the drawing.
void ShowInMemory();

// What the game shows at this moment.
ScreenPicture TakePicture();
// Saves it as a PNG file; false when it can't be written.
bool SavePicture(const std::filesystem::path& file);

// Draws what each camera sees, in the order of their depths.
void Draw();
// Of the last frame.
int DrawCalls();

}
