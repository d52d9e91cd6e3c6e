/*
 * Finds which of the active pictures on an object and below it a finger meets at a point of the
 * world. At asks Covers about each sprite and keeps the frontmost that passes. Covers multiplies
 * the picture's own alpha, which AlphaAt reads from the atlas page, by the fading of the objects
 * above the sprite.
 */
#include "platform/ui/TouchedBySight.h"

#include "platform/ui/Sprite.h"

REGISTER(TouchedBySight)

namespace {

// Of its picture at a part of its area, from the lower left. Frames and the like are full.
float AlphaAt(const Sprite& sprite, Vec2 part) {
    const AtlasPicture* picture =
        sprite.PictureAtlas() ? sprite.PictureAtlas()->Find(sprite.PictureName()) : nullptr;
    if (!picture) return 0;
    if (sprite.Kind() != SpriteKind::Simple) return 1;
    const Texture& page = *sprite.PictureAtlas()->Page();
    // Clamped, for a share of exactly 1 would land one pixel past the page when the picture ends
    // at its edge. From 64 with a length of 32, a share of 0.5 gives pixel 80.
    auto pixelAt = [](float from, float length, float share, int end) {
        return std::clamp(ToWhole<int>(from + length * share), 0, end - 1);
    };
    int x = pixelAt(picture->area.x, picture->area.width, part.x, page.Width());
    // The part counts from below but the picture's area from above, so it is turned over.
    int y = pixelAt(picture->area.y, picture->area.height, 1 - part.y, page.Height());
    return static_cast<float>(page.Pixels()[(std::size_t(y) * page.Width() + x) * 4 + 3]) / 255;
}

bool Covers(const Sprite& sprite, const Vec3& world) {
    constexpr float Half = 0.5f;
    Rect area = sprite.LocalArea();
    Vec2 place = sprite.Owner().ToLocal(world);
    if (!area.Contains(place)) return false;
    float alpha = AlphaAt(sprite, (place - Vec2(area.x, area.y)) / Vec2(area.width, area.height));
    // Begins at the sprite's own object, so a fadeable there counts too. 0.9 in the picture under
    // a parent at 0.5 leaves 0.45, and the finger goes past.
    for (const Object* at = &sprite.Owner(); at; at = at->Parent().Get())
        if (Ref<Fadeable> fadeable = at->Get<Fadeable>()) alpha *= fadeable->Alpha();
    return alpha > Half;
}

}

std::optional<FrontPlace> TouchedBySight::At(const Vec3& world) const {
    std::optional<FrontPlace> nearest;
    for (const Ref<Sprite>& sprite : Owner().GetAllBelow<Sprite>(Inactive::Skip)) {
        if (!Covers(*sprite, world)) continue;
        FrontPlace place(sprite->Owner());
        if (!nearest || IsInFront(place, *nearest)) nearest = place;
    }
    return nearest;
}
