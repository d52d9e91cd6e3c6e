/*
 * Sends two requests from around the result window and applies their answers. Each has a mark for
 * what is pending, m_Rewarding for a stage's last reward and m_bWaitRecvDefeatGuideRes for the
 * gift with the advice. The mark is set only if sending succeeded, and the answer takes it away,
 * so an answer that nobody waits for, or a second one, has no effect on the player. MoveToUI sends
 * nothing itself: it ends the reward and opens the screen for a card.
 */
#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "battle/stage/Replies.h"
#include "battle/stage/Requests.h"
#include "core/debug/CpDebug.h"
#include "heroes/Growth.h"
#include "heroes/UnitProfile.h"
#include "inventory/SortMenu.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "player/Forgets.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_WorldMap.h"

// What the result offers besides: the reward for a stage's last level, and advice after a defeat.

namespace {

using namespace Stage;

Shared<CStage> m_Rewarding; // whose last reward is on its way
const Forgets forgets{[] { m_Rewarding = nullptr; }};

void UpdateStageReward() {
    CpUI_WorldMap::UpdateUI_Stages();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    CpUI_Reward::UpdateUI_Win_StageMaxLvReward();
    CpUI_Reward_QuickBattle::UpdateUI_StageMaxLvReward();
}

bool m_bWaitRecvDefeatGuideRes = false;

}

namespace Stage {

bool SendStageLvMaxRewardReq() {
    if (!m_Stage || !m_Stage->tbl) return false;
    STAGE_LV_MAX_REWARD_REQ_C_TO_S req;
    req.wStageIdx = m_Stage->tbl->wIdx;
    if (!Net::SendOnce(req)) return false;
    // Keeps the stage itself, since m_Stage may be another one by the time the answer comes.
    m_Rewarding = m_Stage;
    return true;
}

void RecvStageLvMaxRewardRes(const STAGE_LV_MAX_REWARD_RES_S_TO_C& recv) {
    Shared<CStage> stage = std::exchange(m_Rewarding, nullptr);
    if (!stage) return;
    if (recv.nResult == NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT) {
        static constexpr std::pair<eRewardType, std::string_view> texts[] = {
            {eRewardType::Unit, "STR_MSG_ERRUNUIT"},
            {eRewardType::Item, "STR_MSG_ERRUNEQUIP"},
            {eRewardType::Card, "STR_MSG_ERRUCARD"}};
        for (auto [type, strKey] : texts)
            if (recv.Reward.byType == type) MsgBox::Notice(KW::Get(strKey));
    }
    // Nothing is booked on a failure, and as the mark is already gone, the player has to ask
    // again.
    if (recv.nResult != 0) return;
    User::AddReward(recv.Reward);
    stage->m_Data.byLvMaxReward = 1;
    stage->SetExp(0);
    // The reward is booked in any case; only its window depends on somebody still waiting for it.
    if (Net::IsAwaited()) {
        RewardSys::Fill({&recv.Reward, 1});
        RewardSys::Begin(RewardSys::eType::StageLvMax);
    }
    UpdateStageReward();
}

void SendDefeatGuideReq(int nValue) {
    auto advice = static_cast<eDefeat>(nValue);
    // Only these four kinds are sent to the server; any other just redraws the advice.
    if (advice != eDefeat::eUnitUpgrade && advice != eDefeat::eSkillUpgrade && advice != eDefeat::eNothing &&
        advice != eDefeat::eFirstDefeat)
        return CpUI_Reward::UpdateUI_DefeatGuide();
    DEFEATGUIDE_REQ_C_TO_S req;
    req.nDefeatType = nValue;
    if (Net::SendAside(req)) m_bWaitRecvDefeatGuideRes = true;
}

void RecvDefeatGuideRewardRes(const DEFEATGUIDE_RES_S_TO_C& recv) {
    CpDebug::Log(fmt::format("AreaMap::RecvDefeatGuideRewardRes {}", int(recv.nResult)));
    if (!std::exchange(m_bWaitRecvDefeatGuideRes, false)) return;
    RewardSys::Receive(recv.aGacha);
    CpUI_Reward::UpdateUI_DefeatGuide();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void MoveToUI(int nCard) {
    RewardSys::End();
    // Tested after End, so a card out of range still ends the reward.
    if (nCard < 0 || nCard >= std::ssize(CpUI_Reward::m_eDefeat)) return;
    switch (CpUI_Reward::m_eDefeat[nCard]) {
    case eDefeat::eUnitUpgrade: Growth::SetKind(eUnitDataType::Human); return Cmd_OpenUnitUpgrade(0);
    case eDefeat::eQuestReward: return Cmd_QU_OpenQuest(0);
    case eDefeat::eReceiveGift: return Cmd_GN_Open(0);
    // The one case that goes on below the switch; the others return with their own screen.
    case eDefeat::eSkillUpgrade: break;
    default: return Cmd_OpenInven_Item(0);
    }
    InvenSort::PutPartyFirst();
    UnitProfile::m_UnitInfo = User::GetUnitAt(0);
    if (UnitProfile::m_UnitInfo && UnitProfile::m_UnitInfo->IsValid()) UIMgr::Show(eUI::UnitProfile);
}

}
