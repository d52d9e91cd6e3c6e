#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "party/SellUnit.h"
#include "pending/NotBuiltYet.h"

PENDING Ref<CpUI_Party> CpUI_Party::Show(bool bShow, eState, bool) {
    if (bShow) NotBuiltYet();
    return {};
}
PENDING void CpUI_Party::UpdateUI() { NotBuiltYet(); }
PENDING void CpUI_Party::UpdateUI_SellHero() { NotBuiltYet(); }
PENDING void CpUI_Party::UpdateUI_ExtractHero() { NotBuiltYet(); }
PENDING void CpUI_Party::TrialPartyCheck() { NotBuiltYet(); }
