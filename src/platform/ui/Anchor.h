#pragma once

#include "platform/scene/Object.h"

// Keeps its object at the same place of the screen, whatever the screen's size: buttons in a corner, names
// above heroes.

class Anchor : public Component {
public:
    // In fractions of the screen from the lower left. The object's place along z stays as it is.
    Vec2 Place() const { return m_place; }
    void SetPlace(Vec2 fractions);
    // Further away from there, in units of the interface.
    Vec2 Offset() const { return m_offset; }
    void SetOffset(Vec2 offset);

    void OnEnabled() override { Apply(); }
    void OnAfterUpdate() override;

    FIELDS(m_place, m_offset)

private:
    void Apply();

    Vec2 m_place{0.5f};
    Vec2 m_offset{0};
    Vec2 m_appliedTo{0}; // the size of the screen
};
