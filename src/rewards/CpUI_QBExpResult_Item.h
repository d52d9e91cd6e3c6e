#pragma once

#include "heroes/CpUI_UnitIcon.h"

// A hero and what he has learnt, in the result of a battle and of quick ones.

class CpUI_QBExpResult_Item : public Component {
public:
    void UpdateUI(const Shared<CUnitInfo>& hero, int nExp, bool bLvUp);

    // A row for each hero of the party that fights on the world map; the others are hidden. What they have
    // learnt goes by their places in the party. Returns how many there are.
    static int ShowParty(std::span<const Ref<CpUI_QBExpResult_Item>> rows, const Array<int, 6>& aExp,
                         const Array<bool, 6>& aLvUp);

    Ref<CpUI_UnitIcon> m_UnitIcon;
    Ref<Label> m_ulExp;
    Ref<Sprite> m_usExpGage, m_usLevelUp;
    FIELDS(m_UnitIcon, m_ulExp, m_usExpGage, m_usLevelUp)
};
