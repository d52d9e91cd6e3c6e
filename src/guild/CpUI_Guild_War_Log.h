/*
 * Declares the log window and its row. The window owns a fixed set of rows that the list fills
 * again and again while scrolling, so a row keeps nothing of the fight it shows.
 */
#pragma once

#include "net/protocol/Guild.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The fights of this guild war, both guilds' attacks.

class CpUI_Guild_War_Log_Slot : public Component {
public:
    void UpdateUI(const GUILD_LOG_DATA& fight);

    Ref<Picture> m_utBackPanel;
    Ref<Label> m_ulAttackDefense, m_ulBattleMsg;
    FIELDS(m_utBackPanel, m_ulAttackDefense, m_ulBattleMsg)
};

class CpUI_Guild_War_Log : public Window<CpUI_Guild_War_Log> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Guild_War_Log", .vPos{0, 0, -70}, .bFadeIn = false};

    // Those of Guild::m_aGuildWarLogData.
    static void Show(bool bShow);

    void OnCreated() override;

    Ref<CpUIList> m_CpUIList;
    Ref<Object> m_goEmpty; // nobody has fought yet
    FIELDS(m_CpUIList, m_goEmpty)

private:
    // Made in OnCreated and therefore left out of FIELDS. Nine rows serve a log of any length.
    Array<Ref<CpUI_Guild_War_Log_Slot>, 9> m_aGuildWarLog;
};
