/*
 * Serves the battle screen's calls without drawing or keeping anything. Both Show methods and
 * ShowToolTip call NotBuiltYet() when asked to show and return at once when asked to hide. The
 * update and Proc calls ignore their arguments, so their order makes no difference. Both queries
 * answer false, even right after a Show, because no call here records a state.
 */
#include "battle/CpUI_Battle.h"
#include "battle/CpUI_BattleEndless.h"
#include "pending/NotBuiltYet.h"

PENDING void CpUI_Battle::Show(bool bShow, eUIState, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Battle::LoadRes() {}
PENDING void CpUI_Battle::ReleaseRes() {}
PENDING void CpUI_Battle::UpdateUI() {}
PENDING void CpUI_Battle::UpdateUI_KW() {}
PENDING void CpUI_Battle::ProcUpdateStageStep(float) {}
PENDING void CpUI_Battle::ProcMeetBoss(bool) {}
PENDING void CpUI_Battle::UpdateArenaBattleInfo(bool) {}
PENDING void CpUI_Battle::UpdateGuildWarInfo(bool) {}
PENDING bool CpUI_Battle::IsShowDefenceInfo() { return false; }
PENDING void CpUI_Battle::UpdateUI_AutoSkill() {}
PENDING void CpUI_Battle::UpdateUI_AutoReplay() {}
PENDING void CpUI_Battle::UpdateUI_DoubleSpeed() {}
PENDING void CpUI_Battle::UpdateUI_AllSelect() {}
PENDING void CpUI_Battle::UpdateSpecialGage(const Ref<CUnit>&) {}
PENDING void CpUI_Battle::ProcCooltimeComplete(const Ref<CUnit>&, int, bool) {}
PENDING void CpUI_Battle::UpdateUI_ReserveSkill(const Ref<CUnit>&, int) {}
PENDING void CpUI_Battle::ProcSkillReserveComplete() {}
PENDING void CpUI_Battle::ProcReleaseSkillReserve() {}
PENDING void CpUI_Battle::ShowToolTip(bool bShow, const Ref<CUnit>&, Row<CSkillData>) {
    if (bShow) NotBuiltYet();
}
PENDING bool CpUI_Battle::IsShowToolTip() { return false; }
PENDING void CpUI_Battle::UpdateUI_SkillAreaTooltip(bool, Row<CSkillData>) {}

PENDING void CpUI_BattleEndless::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
