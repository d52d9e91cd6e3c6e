#pragma once

#include "heroes/CpUI_UnitIcon.h"

// A place of the party that the player sees, with who has it. It can be touched and dragged.

class CpUI_Party_PartyMember_Item : public Component {
public:
    Ref<CpUI_UnitIcon> m_UnitIcon;
    Ref<Sprite> m_LeaderMark, m_FriendMark;
    Ref<Sprite> m_Free;                  // an empty place that a friend may take
    std::pair<int, std::int64_t> m_Held; // the party and the hero that a finger drags
    FIELDS(m_UnitIcon, m_LeaderMark, m_FriendMark, m_Free)
};
