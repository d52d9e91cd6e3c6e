/*
 * Gives raid objects no head info, only an empty reference; ShowSelect calls NotBuiltYet() when
 * showing.
 */
#include "battle/presentation/Headinfo_RaidObject.h"
#include "pending/NotBuiltYet.h"

REGISTER(Headinfo_RaidObject)

PENDING Ref<Headinfo_RaidObject> Headinfo_RaidObject::InitHeadInfo(const Ref<CUnit>&) { return {}; }
PENDING void Headinfo_RaidObject::ShowSelect(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void Headinfo_RaidObject::OnAfterUpdate() {}
