#pragma once

#include "platform/scene/Object.h"

// Looks at the layers it is set to and shows them in its part of the screen. The interface has a camera of
// its own. A camera that is off neither draws nor passes touches. Projection is true without a display.

struct Ray {
    Vec3 origin{0};
    Vec3 direction{0, 0, 1};
};

class Camera : public Component {
public:
    // The enabled camera whose object carries the tag "MainCamera"; may be none.
    static Ref<Camera> Main();
    // Enabled and active ones, lowest depth first: the order of drawing.
    static List<Ref<Camera>> InOrder();
    // The first of them that shows this layer; may be none.
    static Ref<Camera> Showing(int layer);

    float Depth() const { return m_depth; }
    void SetDepth(float depth);
    // A bit a layer.
    std::uint32_t Layers() const { return m_layers; }
    void SetLayers(std::uint32_t layers) { m_layers = layers; }
    bool Shows(int layer) const { return layer >= 0 && layer < 32 && (m_layers >> layer & 1); }
    // Vertical, in degrees; more where the screen is narrower than the shape.
    float FieldOfView() const { return m_fieldOfView; }
    void SetFieldOfView(float degrees) { m_fieldOfView = degrees; }
    // Width by height of what is always in view, whatever the screen; 0 when only the height counts.
    float Shape() const { return m_shape; }
    void SetShape(float shape) { m_shape = shape; }
    float Far() const { return m_far; }
    void SetFar(float distance) { m_far = distance; }
    // The part of the screen it fills, 0 to 1 from the lower left.
    Rect ScreenPart() const { return m_screenPart; }
    void SetScreenPart(const Rect& part) { m_screenPart = part; }
    void SetScreenPartX(float x) { m_screenPart.x = x; }
    // The same in pixels of the canvas.
    Rect CanvasPart() const;
    // Above 0: no perspective, and this many units fill the height. The interface uses 720.
    float FlatHeight() const { return m_flatHeight; }
    void SetFlatHeight(float units) { m_flatHeight = units; }

    // Enlarges and moves the picture without moving the camera, as a sheet of paper behind a lens: by how
    // much, and how far to the right and upwards, in heights of its part of the screen.
    struct Framing {
        float zoom = 1;
        Vec2 shift{0};
    };
    const Framing& Frame() const { return m_frame; }
    void SetFrame(const Framing& frame) { m_frame = frame; }

    // How far in front of the camera a place lies. A flat camera also shows what lies behind it.
    float DistanceTo(const Vec3& world) const;
    float Near() const { return m_flatHeight > 0 ? -m_far : m_near; }

    // Pixels from the lower left; z is the distance in front of the camera.
    Vec3 ToScreen(const Vec3& world) const;
    Vec3 ToWorld(const Vec3& screen) const;
    Ray RayThrough(Vec2 screen) const;
    // For drawing: x and y of the result, divided by w, are canvas pixels. In a flat camera w is always 1.
    Mat4 ToCanvas() const;
    // How many a unit takes, at distance 1 when there is perspective.
    float PixelsPerUnit() const;
    // Whether a box in the world may be in view.
    bool Sees(const Vec3& centre, const Vec3& size) const;

    void OnEnabled() override;
    void OnDisabled() override;

    FIELDS(m_depth, m_layers, m_fieldOfView, m_near, m_far, m_flatHeight, m_shape, m_screenPart)

private:
    Vec2 Centre() const; // of the picture, on the canvas

    float m_depth = 0;
    std::uint32_t m_layers = ~0u;
    float m_fieldOfView = 60;
    float m_near = 0.1f;
    float m_far = 1000;
    float m_flatHeight = 0;
    float m_shape = 0;
    Rect m_screenPart{0, 0, 1, 1};
    Framing m_frame;
};
