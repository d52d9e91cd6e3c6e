#pragma once

#include "data/tables/SkillTbl.h"
#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"

// The war between the two kingdoms: what is there of it before it breaks out. No window shows it yet.

namespace KingdomWar {

inline constexpr int PASSIVE_CNT = 6;
inline Array<Row<CSkillData>, PASSIVE_CNT> aPassive; // what a kingdom's areas bring its heroes
void Init();

}

// How the war has ended, and what the winners get.
class CpUI_KingdomWar_Alarm : public Component {
public:
    void Show();

    Ref<Object> m_Victory, m_VictoryBonus;
    Ref<Object> m_KingdomEffect_Velmora, m_KingdomEffect_Ostmar, m_KingdomEffect_Start;
    Ref<Sprite> m_VictoryBg, m_KingdomBg;
    Ref<Label> m_VictoryTitle, m_VictoryComment, m_KingdomName, m_KingdomBonus;
    FIELDS(m_Victory, m_VictoryBonus, m_KingdomEffect_Velmora, m_KingdomEffect_Ostmar, m_KingdomEffect_Start,
           m_VictoryBg, m_KingdomBg, m_VictoryTitle, m_VictoryComment, m_KingdomName, m_KingdomBonus)
};

// An area on the world map that both kingdoms want.
class CpUI_Area_KingdomArea : public Component {
public:
    // Writes down which parts its template lacks.
    void Check();

    Ref<Label> m_AreaName, m_VelmoraRate, m_OstmarRate, m_BossRate;
    Ref<Sprite> m_AreaGauge, m_AreaGaugeMaking, m_AreaState, m_BuffSprite, m_BossSprite, m_BossHPGauge;
    Ref<Object> m_Boss;
    FIELDS(m_AreaName, m_VelmoraRate, m_OstmarRate, m_BossRate, m_AreaGauge, m_AreaGaugeMaking, m_AreaState,
           m_BuffSprite, m_BossSprite, m_BossHPGauge, m_Boss)
};
