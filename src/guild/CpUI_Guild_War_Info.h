#pragma once

#include "guild/Guild.h"
#include "heroes/CpUI_UnitIcon.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The battle map of a guild war: who takes part on both sides, the flags that are left to each, and whom the
// player can attack. It shows both guilds as they were when he came; GuildWar.h opens it.

class CpUI_Guild_War_Info_Slot : public Component {
public:
    void UpdateUI(const GUILD_MEMBER_DATA& member, int nFlag);
    void UpdateButton(bool bInBattle, int nFlag);

    Ref<CpUI_UnitIcon> m_CpUI_UnitIcon;
    Ref<Label> m_ulName;
    Ref<Label> m_ulBattleCount; // his attacks
    Ref<Object> m_goFlag, m_usDefeat;
    Array<Ref<Sprite>, 3> m_usFlag;
    Ref<Sprite> m_usBtnVS; // its command gets the row
    Ref<Label> m_ulBtnVS;
    FIELDS(m_CpUI_UnitIcon, m_ulName, m_ulBattleCount, m_goFlag, m_usDefeat, m_usFlag, m_usBtnVS, m_ulBtnVS)
};

class CpUI_Guild_War_Info : public Window<CpUI_Guild_War_Info> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Guild_War_Info", .vPos{0, 0, -10}};
    static void Show(bool bShow);

    // Which opponent a row shows; empty for none.
    static std::string EnemyAt(int nListIdx);

    void OnCreated() override;
    void OnUpdate() override;

    // One of the guilds
    struct CSide {
        Ref<Label> m_ulName, m_ulLv, m_ulRank, m_ulFlag;
        Ref<CpUIList> m_CpUIList;
        FIELDS(m_ulName, m_ulLv, m_ulRank, m_ulFlag, m_CpUIList)

        Array<Ref<CpUI_Guild_War_Info_Slot>, 8> m_aSlot;
    };
    CSide m_Ally, m_Enemy;
    Ref<Label> m_ulTime;
    FIELDS(m_Ally, m_Enemy, m_ulTime)

private:
    void Update_UI();
    void UpdateUI_Slot_Ally(int nListIdx, int nDataIdx);
    void UpdateUI_Slot_Enemy(int nListIdx, int nDataIdx);
};
