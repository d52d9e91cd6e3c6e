#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"
#include "tooltips/ItemLines.h"

// A line with a name on the left, a value on the right and, when items are compared, an arrow.

class CpUI_ItemLine : public Component {
public:
    // Its height within the width.
    float UpdateUI(const ItemLine& line, float fWidth) const;

    Ref<Label> m_ulName, m_ulValue;
    Ref<Sprite> m_usArrow;
    Ref<Sprite> m_usLine; // over a title that isn't the first line
    FIELDS(m_ulName, m_ulValue, m_usArrow, m_usLine)
};

// The part of an item's panel that says what the item does. Each line stands below the one before, however
// many rows that takes in the player's language. What has no room can be scrolled to.

class CpUI_ItemLines : public Component {
public:
    // From the top, or where the player has scrolled to.
    void UpdateUI(std::span<const ItemLine> lines, bool bFromTop);

    float m_fWidth = 380;
    FIELDS(m_fWidth)

private:
    const CpUI_ItemLine& LineAt(std::size_t nIdx);

    List<Ref<CpUI_ItemLine>> m_aLine; // as many as were needed so far
};
