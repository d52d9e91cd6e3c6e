/*
 * Registers CpUI_SkillHighlight; Play answers false for any unit row, the combo count stays 0, and
 * loading and releasing do nothing.
 */
#include "battle/presentation/CpUI_SkillHighlight.h"
#include "pending/NotBuiltYet.h"

REGISTER(CpUI_SkillHighlight)

PENDING bool CpUI_SkillHighlight::Play(Row<CUnitData>) { return false; }
PENDING int CpUI_SkillHighlight::Get_ComboCount() { return 0; }
PENDING void CpUI_SkillHighlight::OnUpdate() {}
PENDING void CpUI_SkillHighlight::OnDestroyed() {}
PENDING void CpUI_SkillHighlight::LoadRes() {}
PENDING void CpUI_SkillHighlight::ReleaseRes() {}
