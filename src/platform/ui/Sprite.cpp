/*
 * Turns a picture of an atlas into rectangles for the widget's look. Each kind cuts the width and
 * the height into stretches on their own, and every pair of a horizontal and a vertical stretch
 * becomes one rectangle. Stretches count in units of the sprite and of the picture's natural size;
 * only the last step in Fill turns them into places in the window and on the atlas page. The
 * setters merely store a value and report the change.
 */
#include "platform/ui/Sprite.h"

#include "platform/ui/WidgetLook.h"

REGISTER(Sprite)

namespace {

// A stretch of a sprite along one axis and what it shows of the picture, both from the left or upper edge.
struct Stretch {
    float from, to;
    float pictureFrom, pictureTo;
};

// The borders keep their size while there is room for both.
Array<Stretch, 3> Slices(float length, float picture, float before, float after) {
    // Borders of 20 and 20 in a length of 30 get the scale 0.75: each takes 15 and the middle is
    // empty. They still show their whole part of the picture, squeezed rather than cut.
    float scale = before + after > length ? length / (before + after) : 1;
    return {Stretch{0, before * scale, 0, before},
            Stretch{before * scale, length - after * scale, before, picture - after},
            Stretch{length - after * scale, length, picture - after, picture}};
}

// The last one is cut where the sprite ends. More than anybody could tell apart are one.
List<Stretch> Tiles(float length, float picture) {
    constexpr float most = 64;
    // This also catches a picture of length 0, with which the loop below would never advance.
    if (length > picture * most) return {{0, length, 0, picture}};
    List<Stretch> tiles;
    // A length of 100 and a picture of 40 give tiles of 40, 40 and 20, the last showing only the
    // first 20 of the picture.
    for (float from = 0; from < length; from += picture) {
        float shown = std::min(picture, length - from);
        tiles.push_back({from, from + shown, 0, shown});
    }
    return tiles;
}

// Cuts sprite and picture by the same fractions, so a gauge uncovers its picture instead of
// squeezing it: 0 to 0.25 of a length of 200 and a picture of 100 gives 50 and 25.
Stretch Filled(float length, float picture, float from, float to) {
    return {length * from, length * to, picture * from, picture * to};
}

}

void Sprite::SetAtlas(const Ref<Atlas>& atlas) {
    m_atlas = atlas;
    Changed();
}

void Sprite::SetPicture(std::string_view name) {
    if (m_picture == name) return;
    m_picture = name;
    Changed();
}

void Sprite::SetKind(SpriteKind kind) {
    m_kind = kind;
    Changed();
}

void Sprite::SetDirection(FillDirection direction) {
    m_direction = direction;
    Changed();
}

void Sprite::SetFillAmount(float amount) {
    // The same amount again causes no new drawing.
    if (m_fill == amount) return;
    m_fill = amount;
    Changed();
}

void Sprite::SetNaturalSize() {
    const AtlasPicture* picture = m_atlas ? m_atlas->Find(m_picture) : nullptr;
    if (!picture) return;
    SetWidth(picture->NaturalSize().x);
    SetHeight(picture->NaturalSize().y);
}

void Sprite::Fill(WidgetLook& look) const {
    const AtlasPicture* picture = m_atlas ? m_atlas->Find(m_picture) : nullptr;
    Ref<Texture> texture = picture ? m_atlas->Page() : nullptr;
    // The texture is null whenever the picture is, so the picture can be read after the first
    // test.
    if (!texture || picture->area.width <= 0 || picture->area.height <= 0) return;

    Rect whole = LocalArea();
    Vec2 shown = picture->NaturalSize();
    Vec2 page(texture->Width(), texture->Height());
    // The unit is the share of the page that one natural unit covers: with a detail of 2 and a
    // page 1024 wide, 32 units span 64 / 1024 = 0.0625.
    Vec2 corner = Vec2(picture->area.x, picture->area.y) / page, unit = picture->detail / page;
    auto add = [&](const Stretch& x, const Stretch& y) {
        // Drops what has no extent: borders of 0, a middle without room, a gauge at 0.
        if (x.to <= x.from || y.to <= y.from) return;
        // Stretches count downwards from the upper edge, the area upwards from the lower: 0 to 20
        // in a height of 100 starts at 80.
        look.Add(texture, {whole.x + x.from, whole.y + whole.height - y.to, x.to - x.from, y.to - y.from},
                 {corner.x + x.pictureFrom * unit.x, corner.y + y.pictureFrom * unit.y,
                  (x.pictureTo - x.pictureFrom) * unit.x, (y.pictureTo - y.pictureFrom) * unit.y},
                 Tint());
    };

    const Vec4& border = picture->border;
    switch (m_kind) {
    case SpriteKind::Simple:
        add(Filled(whole.width, shown.x, 0, 1), Filled(whole.height, shown.y, 0, 1));
        break;
    case SpriteKind::Sliced:
        // The border holds left, upper, right and lower in this order.
        for (const Stretch& y : Slices(whole.height, shown.y, border.y, border.w)) {
            for (const Stretch& x : Slices(whole.width, shown.x, border.x, border.z)) add(x, y);
        }
        break;
    case SpriteKind::Tiled:
        for (const Stretch& y : Tiles(whole.height, shown.y)) {
            for (const Stretch& x : Tiles(whole.width, shown.x)) add(x, y);
        }
        break;
    case SpriteKind::Filled: {
        bool isLevel = m_direction == FillDirection::Right || m_direction == FillDirection::Left;
        bool fromEnd = m_direction == FillDirection::Left || m_direction == FillDirection::Up;
        // A gauge that grows to the left or upwards starts at the far end of its axis: at 0.25, Up
        // shows 0.75 to 1, the lowest quarter.
        float from = fromEnd ? 1 - FillAmount() : 0, to = fromEnd ? 1 : FillAmount();
        add(Filled(whole.width, shown.x, isLevel ? from : 0, isLevel ? to : 1),
            Filled(whole.height, shown.y, isLevel ? 0 : from, isLevel ? 1 : to));
        break;
    }
    }
}
