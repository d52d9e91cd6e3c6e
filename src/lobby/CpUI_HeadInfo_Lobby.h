#pragma once

#include "data/tables/UnitTbl.h"
#include "platform/ui/Label.h"

// What stands over a hero's head in the lobby: the stars of his grade, his level and a name.

class CpUI_HeadInfo_Lobby : public Component {
public:
    // A new one, for the caller to put over the hero's head.
    static Ref<CpUI_HeadInfo_Lobby> Create(int nLevel, std::string_view strLabel, eGrade grade);

    Array<Ref<Object>, 6> m_Grade;
    Ref<Label> m_Label;
    FIELDS(m_Grade, m_Label)
};
