/*
 * Hands out no head info: InitHeadInfo returns an empty reference for any unit. Showing one calls
 * NotBuiltYet(), while hiding, scaling, ments and buff updates do nothing.
 */
#include "battle/presentation/HeadInfo.h"
#include "pending/NotBuiltYet.h"

REGISTER(HeadInfo)

PENDING void HeadInfo::Init() {}
PENDING Ref<HeadInfo> HeadInfo::InitHeadInfo(const Ref<CUnit>&) { return {}; }
PENDING void HeadInfo::Delete(const Ref<HeadInfo>&) {}
PENDING void HeadInfo::SetScaleAllHeadInfo(float) {}
PENDING void HeadInfo::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void HeadInfo::SetScale(float) {}
PENDING void HeadInfo::ProcMent(std::string_view, float) {}
PENDING void HeadInfo::UpdateUI_BuffDebuff() {}
PENDING void HeadInfo::UpdateUI_BuffDebuffAlram(const CBuff&) {}
PENDING void HeadInfo::OnAfterUpdate() {}
