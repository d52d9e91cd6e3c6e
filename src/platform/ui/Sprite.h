#pragma once

#include "platform/ui/Widget.h"

// A picture of an atlas in a window: frames, buttons, icons, gauges.

enum class SpriteKind {
    Simple, // stretched
    Sliced, // the border that the atlas names keeps its size
    Tiled,  // repeated in its own size
    Filled, // only a part is shown, as in a gauge
};
// To which side a gauge grows.
enum class FillDirection { Right, Left, Up, Down };

class Sprite : public Widget {
public:
    Ref<Atlas> PictureAtlas() const { return m_atlas; }
    void SetAtlas(const Ref<Atlas>& atlas);
    // An empty or unknown name draws nothing.
    const std::string& PictureName() const { return m_picture; }
    void SetPicture(std::string_view name);
    // Takes the size that the picture has in the atlas.
    void SetNaturalSize();

    SpriteKind Kind() const { return m_kind; }
    void SetKind(SpriteKind kind);
    FillDirection Direction() const { return m_direction; }
    void SetDirection(FillDirection direction);
    // Within 0 to 1.
    float FillAmount() const { return Blend(0.0f, 1.0f, m_fill); }
    void SetFillAmount(float amount);

    FIELDS(Inherited<Widget>(this), m_atlas, m_picture, m_kind, m_direction, m_fill)

protected:
    void Fill(WidgetLook& look) const override;

private:
    Ref<Atlas> m_atlas;
    std::string m_picture;
    SpriteKind m_kind = SpriteKind::Simple;
    FillDirection m_direction = FillDirection::Right;
    float m_fill = 1;
};
