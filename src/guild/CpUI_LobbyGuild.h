#pragma once

#include "platform/ui/Sprite.h"
#include "ui/Street.h"
#include "ui/Window.h"

// The hall of the player's guild: he drags along it, and its places lead to all that the guild does. A red
// dot says where something waits for him.

class CpUI_LobbyGuild : public Window<CpUI_LobbyGuild>, public Street {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_LobbyGuild", .eRoot = eUIRoot::Normal};

    static void Show(bool bShow);

    // Finds out anew where something waits. The town reads it, too.
    static void Check_GuildAlarm();
    static inline bool m_bAlarmManage = false, m_bAlarmRaid = false, m_bAlarmSkill = false,
                       m_bAlarmWar = false;

    // What the finger moves; the layers follow it, the far one less.
    Ref<Panel> m_goDragObj;
    Ref<Object> m_Layer1, m_Layer2;
    Ref<Sprite> m_usAlarmManage, m_usAlarmRaid, m_usAlarmSkill, m_usAlarmWar;
    FIELDS(m_goDragObj, m_Layer1, m_Layer2, m_usAlarmManage, m_usAlarmRaid, m_usAlarmSkill, m_usAlarmWar)

    void OnCreated() override;
    void OnUpdate() override;

private:
    Ref<Panel> Dragged() const override { return m_goDragObj; }
    void Update_Alarm();
};
