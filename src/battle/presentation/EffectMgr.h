#pragma once

#include "battle/presentation/CpEffectCtrl.h"
#include "platform/assets/Asset.h"

// Makes visual effects by their code: hits, buffs, a level up, a flourish in a window. Their templates are
// kept until the scene changes.
//
//     EffectMgr::CreateEffect("UI_Unit_Lv_Up", unit);

namespace EffectMgr {

// None, with a line in the developer log, when there is no such effect; an empty code is none without a line.
Ref<Template> GetData(std::string_view Code);

Ref<CpEffectCtrl> CreateEffect(std::string_view strCode, const Vec3& pos);
// One that follows the place of an object and the turn of the same or another one.
Ref<CpEffectCtrl> CreateEffect(std::string_view strCode, const Ref<Object>& TargetPos,
                               const Ref<Object>& TargetRotate);
// One that sits on a unit, where its template says.
Ref<CpEffectCtrl> CreateEffect(std::string_view strCode, const Ref<CUnit>& unit);
// One in a window, over an object of it; none for none.
Ref<CpEffectCtrl> CreateUIEffect(std::string_view strCode, const Ref<Object>& place);
// What flies to a target; an arrow when there is no such effect.
Ref<CpEffectCtrl> CreateBulletEffect(std::string_view strCode, const Ref<Object>& target);

// A mark that its owner moves, shows and hides.
Ref<Object> CreateMark(std::string_view strCode);

// Brings an effect back to its unit, whose body may be another one by now.
void SetEffectTargetPos(const Ref<CpEffectCtrl>& effect);

void ClearAll();

}
