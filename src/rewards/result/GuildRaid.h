#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"

// What the player has done to the boss of his guild.

class CpUI_GuildRaidResult : public Component {
public:
    void UpdateUI();

    Ref<Picture> m_utGuildRaid_text;
    Ref<Label> m_ulGuildRaidRecord;
    Ref<Object> m_usGuildNewRecord;
    FIELDS(m_utGuildRaid_text, m_ulGuildRaidRecord, m_usGuildNewRecord)
};
