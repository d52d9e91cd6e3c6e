#include "party/Party.h"
#include "party/CpUI_Party.h"
#include "pending/NotBuiltYet.h"

PENDING Ref<CpUI_Party> CpUI_Party::Show(bool bShow, eState, bool) {
    if (bShow) NotBuiltYet();
    return {};
}
PENDING void CpUI_Party::UpdateUI() { NotBuiltYet(); }
PENDING void CpUI_Party::UpdateUI_SellHero() { NotBuiltYet(); }
PENDING void CpUI_Party::UpdateUI_ExtractHero() { NotBuiltYet(); }
PENDING void CpUI_Party::TrialPartyCheck() { NotBuiltYet(); }
PENDING void CpUI_Party::onPartyMemberDragStart(CpDrag&) { NotBuiltYet(); }
PENDING void CpUI_Party::onPartyMemberDragFinished(const Ref<Object>&) { NotBuiltYet(); }
PENDING bool CpUI_Party::SelectFriend(int) {
    NotBuiltYet();
    return false;
}
PENDING void CpUI_Party::Select_Unit(int, bool) { NotBuiltYet(); }
PENDING void CpUI_Party::UnitListPosReset() { NotBuiltYet(); }

PENDING void Party::RecvExplorerInfoRes(const EXPLORER_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Party::RecvUpdatePartyInfo(const UPDATE_PARTYINFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Party::RecvSellUnit(const SELL_UNIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Party::RecvExtractUnitRes(const EXTRACT_UNIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Party::RecvBuyGP(const BUY_GP_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Party::StartReEnter() { NotBuiltYet(); }
PENDING void Party::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Party::ProcEnterUI() {}
PENDING void Party::MakeTempParty() {}
PENDING bool Party::ProcLeaveUI(bool) { return true; }
PENDING void Party::Init() { NotBuiltYet(); }
PENDING void Party::SendExplorerInfoReq(int) { NotBuiltYet(); }
PENDING void Party::InitPartyFriend() {}
PENDING void Party::EnterBattle() { NotBuiltYet(); }
PENDING bool Party::CheckInvenForEnterStage() { return true; }
PENDING bool Party::CheckInvenForStageMaxReward(Row<CStageData>) { return true; }
PENDING void Party::StopReEnter() { NotBuiltYet(); }
