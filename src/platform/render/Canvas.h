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

// The screen of the running game.
namespace Screen {

int Width();
int Height();
void SetSize(int width, int height);

// Saves what is on the screen now as a PNG file; false when it can't be written.
bool SavePicture(const std::filesystem::path& file);

// What draws itself in each frame, in the order of its camera's depth: the world's cameras and the panels.
void Draw();

}
