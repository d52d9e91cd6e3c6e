/*
 * Leads from the chosen stage to the party's window, and fetches rewards for rankings and the
 * areas of the kingdoms' war. Requests are refused here, with a message, where the client can
 * already tell that they would be in vain. A reply carries no word of which raid it is about, so
 * that is remembered from the request until the reward has been taken.
 */
#include "world/AreaMap.h"

#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "battle/stage/Requests.h"
#include "net/Ask.h"
#include "party/Party.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_BattleInfo.h"
#include "world/CpUI_WorldMap.h"
#include "world/RankingTimes.h"
#include "world/WorldMap.h"

static int nAskedRaid = 0; // whose reward is on its way; the player may have turned the page since

void AreaMap::Show(bool bShow) {
    if (bShow) WorldMap::Show(true, static_cast<int>(CpUI_WorldMap::eUISubState::Area));
}

void AreaMap::ClickStage() {
    if (CpUI_WorldMap::m_bBlock) return MsgBox::Notice(KW::Get("STR_MESSAGE_54"));
    if (!Stage::m_Stage || !Stage::m_Stage->tbl || !User::CurArea) return;
    if (CpUI_WorldMap::m_This) CpUI_WorldMap::m_This->m_goStageInfo->SetActive(false);

    // He may have been led here from elsewhere, while the map shows where he was last.
    auto [area, stage] = WorldMap::FindStage(Stage::m_Stage->tbl->Code);
    // A stage that isn't on the map has no index to set, so the request goes out with 0, and area
    // and index stay as they were.
    if (!stage) return Party::SendExplorerInfoReq(0);
    if (!stage->bUnlock) return;
    User::CurArea = area;
    // The position within its own area, counted from 0; it fits only together with CurArea, which
    // is why both are set here.
    Party::m_nCurrentStageIndex =
        static_cast<int>(std::ranges::find(area->aStage, stage) - area->aStage.begin());
    Party::SendExplorerInfoReq(stage->tbl->wIdx);
}

// Rewards

void AreaMap::SendReceiveRaidRewardReq() {
    // A page that belongs to no raid counts as raid 0, since the number is later an index into
    // User::aRaid.
    int nRaid = std::max(CpUI_BattleInfo::RaidOf(CpUI_BattleInfo::m_UIState), 0);
    if (RankingTimes::IsCounting(CpUI_BattleInfo::PeriodOf(nRaid)))
        return MsgBox::Mention(KW::Get("STR_CHECK000"));
    if (User::GetEmptyItemSlotCnt() == 0) return MsgBox::Mention(KW::Get("STR_MSG_ERRUNEQUIP"));
    RECEIVE_RAID_REWARD_REQ_C_TO_S req;
    req.byType = nRaid;
    // Remembered only if the request really went out. Otherwise a press on another raid's page
    // would credit the reply still awaited to the wrong raid.
    if (Net::SendOnce(req)) nAskedRaid = nRaid;
}

void AreaMap::RecvReceiveRaidRewardRes(const RECEIVE_RAID_REWARD_RES_S_TO_C& recv) {
    RewardSys::Take(recv.aGacha);
    // Cleared before UpdateUI, so that the window is drawn with the new state.
    User::aRaid[nAskedRaid].byRewardState = 0;
    CpUI_BattleInfo::UpdateUI();
}

void AreaMap::SendReceiveKingdomWarRewardReq() { Net::SendOnce(RECEIVE_KINGDOM_WAR_REWARD_REQ_C_TO_S()); }
void AreaMap::RecvReceiveKingdomWarRewardRes(const RECEIVE_KINGDOM_WAR_REWARD_RES_S_TO_C&) {
    MsgBox::Notice(KW::Get("STR_MESSAGE_84"));
}

// The war of the kingdoms

void AreaMap::SendKingdomWarAreaInfoReq() { Net::Ask(KINGDOM_WAR_AREA_INFO_REQ_C_TO_S()); }
void AreaMap::RecvKingdomWarAreaInfoRes(const KINGDOM_WAR_AREA_INFO_RES_S_TO_C& recv) {
    KingdomWarAreaList.assign(recv.aAreaData.begin(), recv.aAreaData.end());
    // The list is replaced in either case, but the map opens only if somebody is waiting for the
    // reply.
    if (Net::IsAwaited()) Show(true);
}

void AreaMap::ClickKingdomWarArea(std::string_view strArea) {
    if (!KingdomWarAreaList.empty()) Stage::EnterKingdomWar(strArea);
}
void AreaMap::ClickKingdomWarAreaRaid(int nIndex) {
    if (nIndex >= 0 && !KingdomWarAreaList.empty()) Stage::EnterKingdomWarRaid("Area00005");
}

eKingdom AreaMap::OccupyingKingdom(const KINGDOM_WAR_AREA_DATA& area) {
    if (area.byState != static_cast<int>(eKingdomWarAreaStateType::Occupation)) return eKingdom::CNT;
    // A tie goes to Ostmar: 100 to 100 is his.
    return area.nOstmarScore >= area.nVelmoraScore ? eKingdom::Ostmar : eKingdom::Velmora;
}

void Cmd_AM_ClickMission(int) {
    User::bAutoReplay = false;
    AreaMap::ClickStage();
}
void Cmd_ReceiveRaidReward() { AreaMap::SendReceiveRaidRewardReq(); }
void Cmd_AM_KW_ReceiveReward() { AreaMap::SendReceiveKingdomWarRewardReq(); }
