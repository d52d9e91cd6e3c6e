#pragma once

#include "data/tables/BArenaTbl.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"

// A row of a list with what each class of the arena gets every day. No template has it yet.

class CpUI_ArenaDailyReward : public Component {
public:
    // Empty for none.
    void UpdateUI(Row<CBArenaGiftData> data);

    Ref<Label> m_ulRank, m_ulReward;
    Ref<Sprite> m_usSprite, m_usFrame;
    Ref<Picture> m_usGrade;
    FIELDS(m_ulRank, m_ulReward, m_usSprite, m_usFrame, m_usGrade)
};
