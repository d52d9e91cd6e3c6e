#pragma once

#include "ui/Window.h"

// The hall of the player's guild.

class CpUI_LobbyGuild : public Window<CpUI_LobbyGuild> {
public:
    static void Check_GuildAlarm(); // the red dots
    static inline bool m_bAlarmManage = false, m_bAlarmRaid = false, m_bAlarmSkill = false,
                       m_bAlarmWar = false;
};
