#pragma once

#include "platform/ui/Widget.h"

// Draws the widgets below it in batches, and shows only the part inside its clip region: a window, or the
// page that scrolls in it. Everything below fades with it.

class Panel : public Fadeable {
public:
    ~Panel() override;

    float Alpha() const override { return m_alpha; }
    void SetAlpha(float alpha) override { m_alpha = alpha; }

    // Greater is nearer among panels at the same place along z.
    int Number() const { return m_number; }
    void SetNumber(int number);

    // Centre x, centre y, width and height in the panel's own space. Without width and height all is shown.
    Vec4 ClipRegion() const { return m_clip; }
    void SetClipRegion(const Vec4& region);
    bool Clips() const { return m_clip.z != 0 || m_clip.w != 0; }
    // Shifts the region. A scroll view moves the panel one way and the region the other.
    Vec2 ClipOffset() const { return m_clipOffset; }
    void SetClipOffset(const Vec2& offset) { m_clipOffset = offset; }
    // The rectangle it shows, in its own space.
    Rect ClipArea() const;
    // Of the shifted region: lower left, upper left, upper right, lower right.
    Array<Vec3, 4> WorldCorners() const;
    // Moves what it shows to a place within the parent; the region stays where it is on the screen.
    void MoveContent(const Vec3& position);

    void OnEnabled() override;
    void OnDisabled() override;

    FIELDS(m_alpha, m_number, m_clip, m_clipOffset)

private:
    float m_alpha = 1;
    int m_number = 0;
    Vec4 m_clip{0};
    Vec2 m_clipOffset{0};
};
