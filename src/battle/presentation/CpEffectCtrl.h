#pragma once

#include "battle/units/CUnit.h"

// Stands on every visual effect: lets it follow a unit and takes it away when it is over. EffectMgr makes
// effects.

enum class eEffectPos { eCenter, eBottom, eHead, CNT };

class CpEffectCtrl : public Component {
public:
    eEffectPos EffectPos = eEffectPos::eBottom; // where on a unit it sits
    Ref<Object> TargetPos;                      // whose place it follows
    Ref<Object> TargetRotate;                   // and whose turn
    Ref<CUnit> m_Unit;                          // none for an effect that belongs to nobody
    FIELDS(EffectPos, TargetPos, TargetRotate)
};
