/*
 * Keeps the party screen and the party's rules callable. What the player does and what the server
 * replies is mostly logged, while questions get a fixed answer, mostly without a log line. The
 * answers fit an empty party: nobody is a member, power and prices are 0, and adding someone
 * fails. The inventory checks before a stage say yes.
 */
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "party/SellUnit.h"
#include "pending/NotBuiltYet.h"

// The Ref is empty on opening as well as on closing, so the caller has to test it before use.
PENDING Ref<CpUI_Party> CpUI_Party::Show(bool bShow, eState, bool) {
    if (bShow) NotBuiltYet();
    return {};
}
// CpUI_Party.cpp defines this too. Both are weak, so they link together, and either may be the one
// kept.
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

PENDING void Party::Init() { NotBuiltYet(); }
PENDING void Party::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Party::OpenForBattleReady(int, eParty) { NotBuiltYet(); }
// This and MakeTempParty leave no log line, so a test can't find them with Logged().
PENDING void Party::ProcEnterUI() {}
PENDING void Party::MakeTempParty() {}
// Leaving isn't refused here, whatever the argument.
PENDING bool Party::ProcLeaveUI(bool) { return true; }
PENDING void Party::SendExplorerInfoReq(int) { NotBuiltYet(); }
PENDING void Party::SendBattleRoomExplorerInfoReq(int) { NotBuiltYet(); }
PENDING void Party::InitPartyFriend() {}
PENDING void Party::EnterBattle() { NotBuiltYet(); }
PENDING void Party::EnterStage(int) { NotBuiltYet(); }
// Both inventory checks pass without counting anything, so a full inventory doesn't stop a stage
// here.
PENDING bool Party::CheckInvenForEnterStage() { return true; }
PENDING bool Party::CheckInvenForStageMaxReward(Row<CStageData>) { return true; }
PENDING void Party::StartReEnter() { NotBuiltYet(); }
PENDING void Party::StopReEnter() { NotBuiltYet(); }
// The three member checks say false for a null unit too, as none of them looks at its argument.
PENDING bool Party::IsPartyMember(const Shared<CUnitInfo>&) { return false; }
PENDING bool Party::IsBattleArenaMember(const Shared<CUnitInfo>&) { return false; }
PENDING bool Party::IsCurPartyMember(const Shared<CUnitInfo>&) { return false; }
PENDING bool Party::Check_FirstEnter(eParty) { return false; }
PENDING void Party::ProcFirstUIParty(eParty) { NotBuiltYet(); }
// 0 for any party, so comparing two parties by power gives a tie.
PENDING int Party::GetPower(const CPartyInfo::CParty&) { return 0; }
// Receivers.cpp repeats this reply and the next, the three at the end, and StartReEnter. A change
// made here belongs there too.
PENDING void Party::RecvExplorerInfoRes(const EXPLORER_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Party::RecvUpdatePartyInfo(const UPDATE_PARTYINFO_RES_S_TO_C&) { NotBuiltYet(); }

PENDING void Party::StartEditParty() { NotBuiltYet(); }
PENDING void Party::ApplyEditParty() { NotBuiltYet(); }
PENDING void Party::CancleEditParty() { NotBuiltYet(); }
PENDING void Party::PrevParty() { NotBuiltYet(); }
PENDING void Party::NextParty() { NotBuiltYet(); }
PENDING void Party::SelectParty(int) { NotBuiltYet(); }
PENDING void Party::AutoParty() { NotBuiltYet(); }
PENDING void Party::SimpleAutoParty() { NotBuiltYet(); }
PENDING void Party::ClickPartyMember(int) { NotBuiltYet(); }
PENDING void Party::ClickUnitSlot(int) { NotBuiltYet(); }
// AddMember gives the same answer, so checking first and adding afterwards agree: the party stays
// as it was.
PENDING Party::ePartyAddResult Party::CheckAddMember(const Shared<CUnitInfo>&, int, int) {
    return ePartyAddResult::Fail;
}
PENDING Party::ePartyAddResult Party::AddMember(const Shared<CUnitInfo>&, int, int, bool, bool) {
    return ePartyAddResult::Fail;
}
PENDING void Party::RemoveMember(int, int) { NotBuiltYet(); }
// The party comes by non-const reference and could be changed; here its leader stays in place.
PENDING void Party::HandLeaderOn(CPartyInfo::CParty&, int) {}
PENDING void Party::SelectFriend(int) { NotBuiltYet(); }
PENDING void Party::SetFriendSlot(int, int) { NotBuiltYet(); }

PENDING void Party::StartSellUnit() { NotBuiltYet(); }
PENDING void Party::SendSellUnitReq() { NotBuiltYet(); }
PENDING void Party::CancleSellUnit() { NotBuiltYet(); }
PENDING void Party::StartExtractUnit() { NotBuiltYet(); }
PENDING void Party::ApplyExtractUnit() { NotBuiltYet(); }
PENDING void Party::CancleExtractUnit() { NotBuiltYet(); }
PENDING void Party::ShowExtractReward() { NotBuiltYet(); }
PENDING void Party::BuyGP() { NotBuiltYet(); }
PENDING int Party::GetSellCost() { return 0; }
PENDING int Party::GetExtractCost() { return 0; }
// True for any unit, a party member included. Selling and extracting only log, so no unit is given
// away after this answer.
PENDING bool Party::CanGiveAway(const Shared<CUnitInfo>&) { return true; }
PENDING void Party::SelectSlime() { NotBuiltYet(); }
PENDING void Party::SelectTab(int) { NotBuiltYet(); }
// No id is found, and the empty Shared has to be tested before use.
PENDING Shared<CUnitInfo> Party::GetListedUnit(std::int64_t) { return {}; }
PENDING void Party::RecvSellUnit(const SELL_UNIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Party::RecvExtractUnitRes(const EXTRACT_UNIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Party::RecvBuyGP(const BUY_GP_RES_S_TO_C&) { NotBuiltYet(); }
