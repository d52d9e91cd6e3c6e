/*
 * Lets the player fill slots with soul stones of one kind, asks the server to mix them and books
 * the reply. The slots hold serials only; stones, kind, cost and the expected result are looked up
 * from them anew each time. UpdateUI therefore has to run after each change to the slots or to the
 * player's stones. SendSoulStoneMix itself changes neither gold nor stones: that waits for
 * RecvSoulStoneMix.
 */
#include "crafting/SoulStoneMix.h"

#include "core/resources/SoundMgr.h"
#include "crafting/Mixing.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/InvenItem.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/Store.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "ui/slots/ChosenSlots.h"

namespace {

// The choice lives outside the window class, so IsInSelectedSoulStones can answer without a
// window.
ChosenSlots<Mixing::Materials> m_aMaterialSoulStone{Owned::SoulStones};

// The stone in a slot; none when it is empty or the player has lost the stone meanwhile.
Shared<CItem> StoneAt(int nSlot) { return User::GetSoulStone(m_aMaterialSoulStone[nSlot].Serial); }

List<Row<CItemData>> Chosen() {
    List<Row<CItemData>> rows;
    // Empty slots are skipped and the list closes up: with stones in slots 0 and 2 it has two
    // rows, so a row's place doesn't tell its slot.
    for (int i = 0; i < Mixing::Materials; ++i)
        if (Shared<CItem> stone = StoneAt(i)) rows.push_back(stone->m_Tbl);
    return rows;
}

// All of them are of one kind; none before the first one is chosen.
Row<CItemData> Kind() {
    List<Row<CItemData>> chosen = Chosen();
    return chosen.empty() ? nullptr : chosen.front();
}

}

class CpUI_SoulStoneMix : public Window<CpUI_SoulStoneMix> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "SoulStoneMix",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -40},
                                     .bFadeIn = false,
                                     .bStays = true};

    static void Show(bool bShow) {
        if (!bShow) return Close(true);
        if (Open()) UpdateUI();
    }
    static void UpdateUI() {
        // Replies may arrive while there is no window, and then there is nothing to draw.
        if (!m_This) return;
        for (int i = 0; i < Mixing::Materials; ++i) {
            Shared<CItem> stone = StoneAt(i);
            m_This->m_aMaterial[i]->SetActive(static_cast<bool>(stone));
            m_This->m_aMaterial[i]->UpdateData(stone);
        }
        Row<CItemData> kind = Kind();
        m_This->m_ulKW_Select->SetActive(!kind);
        // ResultOf needs a row, so it is asked only once there is a kind. Without a kind, or with
        // one that has no next, the result slot is hidden.
        Row<CItemData> result = kind ? Mixing::ResultOf(*kind) : nullptr;
        m_This->m_Result->SetActive(static_cast<bool>(result));
        m_This->m_Result->UpdateData(result);
        m_This->m_ulMixCost->SetText(ToText(Mixing::CostOf(Chosen()), "n0"));
    }

    Array<Ref<CpUI_ItemSlot>, Mixing::Materials> m_aMaterial;
    Ref<CpUI_ItemSlot> m_Result;
    Ref<Label> m_ulMixCost, m_ulKW_Select;
    FIELDS(m_aMaterial, m_Result, m_ulMixCost, m_ulKW_Select)
};
REGISTER(CpUI_SoulStoneMix)

bool SoulStoneMix::IsShow() { return CpUI_SoulStoneMix::IsShow(); }
void SoulStoneMix::Show(bool bShow) {
    // Cleared first, because showing the window draws the slots at once.
    m_aMaterialSoulStone.Clear();
    CpUI_SoulStoneMix::Show(bShow);
}

bool SoulStoneMix::IsInSelectedSoulStones(std::int64_t Serial) { return m_aMaterialSoulStone.Has(Serial); }

void SoulStoneMix::ProcSelectSoulStoneInInvenItemPopUp(const Shared<CItem>& soulStone) {
    if (!soulStone || !soulStone->IsValid() || !IsShow()) return;
    if (IsInSelectedSoulStones(soulStone->m_Data.Serial)) return;
    // Rows compare by address, so one kind means the very same table row. The first stone sets the
    // kind for the others.
    if (!m_aMaterialSoulStone.IsEmpty() && soulStone->m_Tbl != Kind()) return;
    m_aMaterialSoulStone.Put(soulStone->m_Data.Serial);
    CpUI_SoulStoneMix::UpdateUI();
}

void SoulStoneMix::ClickSoulStoneSlot(int nSlotIdx) {
    m_aMaterialSoulStone.TakeBack(nSlotIdx);
    CpUI_SoulStoneMix::UpdateUI();
}

void SoulStoneMix::SendSoulStoneMix() {
    // Chosen counts only stones that the player still has, so one lost since it was chosen stops
    // the request here, although its serial is still in a slot.
    if (Chosen().size() < Mixing::Materials) return MsgBox::Notice(KW::Get("STR_SOUL_STONE_03"));
    if (User::data.nMoney < Mixing::CostOf(Chosen())) return MsgBox::Notice(KW::Get("STR_SOUL_STONE_04"));
    SOUL_STONE_MIX_REQ_C_TO_S req;
    for (int i = 0; i < Mixing::Materials; ++i) req.aSoulStoneSerial[i] = m_aMaterialSoulStone[i].Serial;
    if (Net::SendOnce(req)) SoundMgr::PlayUIEffectSound("CardMix_Select");
}

void SoulStoneMix::RecvSoulStoneMix(const SOUL_STONE_MIX_RES_S_TO_C& recv) {
    // The gold is set to the value in the reply, not lowered by the cost worked out here.
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    for (std::int64_t Serial : recv.aRemoveSoulStone)
        if (Shared<CItem> stone = User::GetSoulStone(Serial)) stone->Init();
    if (recv.ResultSoulStone.wIdx != 0) User::AddSoulStone(recv.ResultSoulStone, true);

    CpUI_SoulStoneMix::UpdateUI();
    RedrawPossessions();
    // By now gold and stones are booked, whether or not a request waits for this reply; only the
    // windows below depend on that.
    if (!Net::IsAwaited()) return;
    if (UIMgr::CurUIState() == eUI::Inven_Item) InvenItem::Show(true, InvenItem::eUISubState::SoulStone);
    if (CpUI_InvenItemPopUp::IsShow()) {
        // This empties the slots, so it comes before the picker's list is rebuilt, which leaves
        // out chosen stones.
        Show(true);
        CpUI_InvenItemPopUp::UpdateUI_ItemList(false);
    }
    // The call that opens the reward window passes only a type, so the row is stored beforehand.
    // Without a row the window isn't opened.
    Store::m_ItemTbl = ItemTbl::GetData(recv.ResultSoulStone.wIdx);
    if (Store::m_ItemTbl) CpUI_Store_Reward::Show(true, eRewardType::Item);
}

void Cmd_SSM_CloseSoulStoneMix() { InvenItem::LeaveWorkshop(); }
void Cmd_SSM_ProcSoulStoneMix() { SoulStoneMix::SendSoulStoneMix(); }
void Cmd_SSM_ClickSoulStoneSlot(int nSlot) { InvenItem::ProcClickSoulStoneMixSoulStoneSlot(nSlot); }
