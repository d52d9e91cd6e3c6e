#pragma once

#include "platform/scene/Object.h"
#include "platform/ui/Touch.h"

// Stands on every visual effect: lets it follow a unit and takes it away when it is over. EffectMgr makes
// effects.

class CUnit;

enum class eEffectPos { eCenter, eBottom, eHead, eFire, CNT }; // eFire: where bullets leave it

class CpEffectCtrl : public Component, public TouchListener {
public:
    // Its end effect takes its place.
    void End();

    Ref<CUnit> m_Unit;        // none for an effect that belongs to nobody
    Ref<Object> TargetPos;    // whose place it follows
    Ref<Object> TargetRotate; // and whose turn

    eEffectPos EffectPos = eEffectPos::eBottom; // where on a unit it sits
    float PlayTime = 10;                        // seconds
    bool bLoop = false;                         // goes on until somebody ends it
    bool bUpdatePosition = false;
    float m_fLoopShowDelayTime = 0; // seconds until a part of it comes
    Ref<Object> m_goEffectByShowDelayTime;
    std::string m_strStartEffect, m_strEndEffect;
    bool bDestroyWhenClick = false;
    float m_fDestroyTime = 0; // seconds until a touch can do so
    int m_Cmd = 617;          // an eCmd: what the touch does besides; 617 for nothing
    Array<int, 5> m_aValue{};
    std::string m_strValue;
    FIELDS(EffectPos, TargetPos, TargetRotate, PlayTime, bLoop, bUpdatePosition, m_fLoopShowDelayTime,
           m_goEffectByShowDelayTime, m_strStartEffect, m_strEndEffect, bDestroyWhenClick, m_fDestroyTime,
           m_Cmd, m_aValue, m_strValue)

    void OnFirstFrame() override;
    void OnUpdate() override;
    void OnClick(const TouchInfo& touch) override;

private:
    float m_fStartTime = 0;
};
