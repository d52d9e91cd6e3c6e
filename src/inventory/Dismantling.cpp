/*
 * Has the chosen possessions taken apart, from the question to the result. The command runs twice:
 * first it opens the question, then "Yes" calls it again and the request goes out. The answer
 * removes the items, adds the rewards, then sorts and redraws.
 */
#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/GivingAway.h"
#include "inventory/Kinds.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// Equipment and soul stones are taken apart, up to ten at a time.

// "Yes" comes back here.
void Cmd_II_DismantleItem() {
    if (OpenState().work != eWork::Dismantle) return;
    if (m_SelectList.empty()) return CpDebug::Log("선택된 아이템이 없음");
    // A box that is already open means that this call is the answer to it.
    if (!MsgBox::bShow())
        return MsgBox::Open(eMsgBoxType::TwoButton,
                            PreciousPicks().Warning() + std::string(KW::Get("STR_MSG_ITEMBREAK_00")),
                            KW::Get("STR_MSG_WARNING"), eCmd::II_DismantleItem);
    DISMANTLE_ITEM_REQ_C_TO_S req;
    req.byType = static_cast<std::uint8_t>(InvenItem::UISubState());
    req.wCnt = static_cast<std::uint16_t>(m_SelectList.size());
    // The selection must fit into aSerial, which is filled from the front; wCnt tells how many
    // entries count.
    std::ranges::transform(m_SelectList, req.aSerial.begin(), &ListSlot::m_nSerial);
    // If nothing was sent, the selection stays as it is.
    if (Net::SendOnce(req)) ForgetSelection();
}

static void ShowWhatCame(std::span<const REWARD> rewards) {
    CpUI_Reward_ExtractUnit::Fill(rewards);
    CpUI_Reward_ExtractUnit::Show(true);
    if (CpUI_Reward_ExtractUnit::m_This)
        Utility::SetTextWithFont(CpUI_Reward_ExtractUnit::m_This->m_ulTitle, KW::Get("STR_ITEMBREAK_00"));
    InvenItem::CloseCompanions();
}

void InvenItem::RecvDismantleItemRes(const DISMANTLE_ITEM_RES_S_TO_C& recv) {
    // The type is a sub state, as in the request, and decides which possessions the serials belong
    // to.
    bool bStones = recv.byType == int(eUISubState::Dismantle_SoulStone);
    const Kind& kind = KindOf(bStones ? eShowType::SOULSTONE : eShowType::ITEM);
    for (std::int64_t Serial : Valid(recv.aRemoveItem, recv.wRemoveCnt)) TakeAway(kind, Serial);
    std::span<const REWARD> rewards = Valid(recv.aReward, recv.wRewardCnt);
    for (const REWARD& reward : rewards) User::AddReward(reward);
    InvenSort::Sort(eInven::eItem);
    InvenSort::Sort(eInven::eSoulStone);
    // The possessions change in any case; the reward window opens only if an answer is awaited.
    if (Net::IsAwaited()) ShowWhatCame(rewards);
    RedrawPossessions();
}
