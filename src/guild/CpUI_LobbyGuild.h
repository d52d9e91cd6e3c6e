#pragma once

#include "ui/Window.h"

// The hall of the player's guild: he drags along it, and its places lead to all that the guild does. A red
// dot says where something waits for him.

class CpUI_LobbyGuild : public Window<CpUI_LobbyGuild> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_LobbyGuild", .eRoot = eUIRoot::Normal};

    static void Show(bool bShow);

    // Finds out anew where something waits; the hall shows it when it opens. The town reads it, too.
    static void Check_GuildAlarm();
    static inline bool m_bAlarmManage = false, m_bAlarmRaid = false, m_bAlarmSkill = false,
                       m_bAlarmWar = false;
};
