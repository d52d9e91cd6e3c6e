#pragma once

#include "heroes/CpUI_UnitIcon.h"

// What the battle screen shows in one kind of stage alone.

// Both sides of a match of several sets, with its clock.
class CpUI_SetMatch : public Component {
public:
    void UpdateUI();
    void OnUpdate() override;

    struct CSide {
        Ref<Object> m_goSide;
        Ref<CpUI_UnitIcon> m_UnitIcon;
        Ref<Label> m_ulName;
        Ref<Sprite> m_HPGage, m_HPGageAfter;
        Array<Ref<Sprite>, 5> m_usLamp; // a party each, lit until it has lost
        FIELDS(m_goSide, m_UnitIcon, m_ulName, m_HPGage, m_HPGageAfter, m_usLamp)
    };
    Array<CSide, 2> m_aSide; // the player's and the other one
    Ref<Picture> m_utRound;
    Ref<Label> m_ulArenaBattleTime;
    FIELDS(m_aSide, m_utRound, m_ulArenaBattleTime)
};

class CpUI_EndlessDungeonInfo : public Component {
public:
    void UpdateUI();
    void OnUpdate() override;

    Ref<Label> m_ulEndlessDungeon_StageIndex, m_ulEndlessDungeon_StageName;
    Ref<Label> m_ulEndlessDungeon_StageScore, m_ulEndlessDungeon_StageGold;
    FIELDS(m_ulEndlessDungeon_StageIndex, m_ulEndlessDungeon_StageName, m_ulEndlessDungeon_StageScore,
           m_ulEndlessDungeon_StageGold)
};

class CpUI_GuildRaidInfo : public Component {
public:
    void UpdateUI();
    void OnUpdate() override;

    Ref<Label> m_ulGuildRaid_StageTime, m_ulGuildRaid_StagePoint;
    FIELDS(m_ulGuildRaid_StageTime, m_ulGuildRaid_StagePoint)
};

// The boss of a raid, and what the player can fire at it.
class CpUI_RaidInfo : public Component {
public:
    void UpdateUI();
    void OnAfterUpdate() override;

    struct CUIRaidObj {
        Ref<Object> m_goObject;
        Ref<Sprite> gage;
        Ref<Label> gage_value;
        List<Ref<Object>> m_goReady; // it can be fired
        FIELDS(m_goObject, gage, gage_value, m_goReady)
    };
    Ref<Label> m_Raid_Boss_Name, m_Raid_Boss_GageValue;
    Ref<Sprite> m_Raid_Boss_Gage;
    Array<CUIRaidObj, 2> m_aObject; // ballista and blocker
    FIELDS(m_Raid_Boss_Name, m_Raid_Boss_GageValue, m_Raid_Boss_Gage, m_aObject)
};
