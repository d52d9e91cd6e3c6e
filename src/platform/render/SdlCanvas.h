#pragma once

#include "platform/render/Canvas.h"

// The canvas on the drawing device of a window, or on a picture in memory. Only Screen uses it.

struct SDL_Renderer;
struct SDL_Surface;
struct SDL_Texture;
struct SDL_Vertex;

class SdlCanvas : public Canvas {
public:
    // Raises an error when the device can't be had.
    explicit SdlCanvas(SDL_Window* window);
    SdlCanvas(int width, int height);
    ~SdlCanvas() override;
    // For textures that go. The device's copies go with them and don't keep them loaded.
    static void Forget(const Texture& texture);

    void Begin(int width, int height);
    // Nothing is drawn outside of it, whatever the clip.
    void SetView(const Rect& pixels);
    // What is drawn in between fades as one picture: its parts are as solid towards each other as they were
    // when the whole still was.
    void StartFading(float opacity);
    void EndFading();
    ScreenPicture Read();
    void Show();

    void SetClip(const std::optional<Rect>& pixels) override;
    void Draw(const Ref<Texture>& texture, std::span<const Vertex> vertices, std::span<const int> indices,
              Blend2D blend) override;
    int DrawCalls() const override { return m_drawCalls; }

private:
    // The device's copy of a texture.
    struct Copy {
        std::uint32_t version = 0;
        SDL_Texture* texture = nullptr;
        bool isShown = false; // in this frame already
    };
    SDL_Texture* CopyOf(const Ref<Texture>& texture);
    void Add(const Vertex& vertex);
    void AddTriangle(int a, int b, int c); // of the vertices that wait
    bool IsTakenForRectangle(int a, int b, int c) const;
    void AddOutline(const std::vector<Vertex>& outline);
    // A triangle of which the device can't draw every part as it is.
    void AddCut(std::vector<Vertex> outline);
    bool IsTooLarge(std::span<const Vertex> outline) const;
    void AddInCells(const std::vector<Vertex>& outline);
    void Flush();

    SDL_Surface* m_memory = nullptr;
    SDL_Renderer* m_renderer = nullptr;
    // Without a graphics card, the fractions of places and sizes are cut off one by one, which leaves gaps
    // between the pieces of a picture.
    bool m_onWholePixels = false;
    // With a graphics card, colours are multiplied by their opacity.
    bool m_multiplies = false;
    std::vector<std::uint32_t> m_multiplied; // the last picture that was sent to it
    std::unordered_map<const Texture*, Copy> m_copies;

    // What neighbours in the drawing order have in common goes to the device in one call.
    std::vector<SDL_Vertex> m_vertices;
    std::vector<int> m_indices;
    SDL_Texture* m_texture = nullptr;
    Blend2D m_blend = Blend2D::Alpha;
    bool m_isLight = false; // what is being added to them

    SDL_Texture* m_faded = nullptr; // as large as the canvas; none before the first time
    float m_opacity = 1;
    Vec2 m_fadedLow{0}, m_fadedHigh{0}; // the part of it that is drawn on

    Vec2 m_size{0};
    Rect m_view;
    std::array<int, 4> m_clip{}; // x, y, width, height in whole pixels
    int m_drawCalls = 0;
};
