#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "player/model/CCard.h"

// The upright frame in which windows show a card with its picture and its name.

class CpUI_CardSlot : public Component {
public:
    // One that the player owns; for none and for an empty place the frame is empty.
    void UpdateData(const Shared<CCard>& card);
    // Nothing changes for none.
    void UpdateData(Row<CItemData> tbl);
    // Whether the card is marked as new.
    void Update_NewAlram(const Shared<CCard>& card);

    Ref<Label> m_name;
    Ref<Sprite> m_grade;
    Ref<Sprite> m_new;
    Ref<Sprite> m_select; // for the window alone
    Ref<Picture> m_texcard;
    FIELDS(m_name, m_grade, m_new, m_select, m_texcard)
};
