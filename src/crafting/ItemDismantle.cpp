/*
 * Asks whether to break a piece of equipment, sends the request and books the answer.
 * ProcItemDismantle runs twice for one dismantling: the first call opens the question and gives
 * its left button the same component, and the second finds the box showing and sends.
 * RecvItemDismantle takes the broken item away before it adds the result, and goes on to the sound
 * and the message only for an awaited answer.
 */
#include "crafting/ItemDismantle.h"

#include "core/Language.h"
#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "heroes/UnitProfile.h"
#include "inventory/GivingAway.h"
#include "inventory/Kinds.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "tooltips/TooltipItem.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

constexpr bool CanBeExtracted(const CItemData& item) {
    constexpr std::size_t CodeLength = 9;
    return IsEquipment(item) && item.dismantleCode.size() == CodeLength;
}

// How many came out of it.
int TakeResult(const ITEM_DATA_S& result) {
    // The old count is read before the entry is taken away and added anew. With 3 before and 5 in
    // the answer, 2 are reported; for a new serial, or one that held another kind, it's all 5.
    Shared<CItem> own = User::GetItem(result.Serial);
    int nBefore = own && own->m_Data.wIdx == result.wIdx ? int(own->m_Data.nCount) : 0;
    TakeAway(KindOf(eShowType::ITEM), result.Serial); // what was broken may have become it
    User::AddItem(result, false);
    return result.nCount > nBefore ? result.nCount - nBefore : int(result.nCount);
}

}

void ItemDismantle::ProcItemDismantle(const Ref<Component>& component) {
    Shared<CItem> item = TooltipItem::GetOwnItem(component);
    if (!item || !CanBeExtracted(*item->m_Tbl)) return;
    User::Wearer wearer = User::GetWearer(item->m_Data.Serial);
    // A worn item can only be broken while an item slot is empty. One that isn't worn goes on
    // without this check.
    if (wearer.unit && User::FindEmptyItemSlot() < 0) return;
    if (!MsgBox::bShow()) {
        PreciousThings cards;
        cards.ConsiderCards(*item);
        MsgBox::Open(eMsgBoxType::TwoButton, cards.Warning() + std::string(KW::Get("STR_ITEMBREAK_16_1")),
                     KW::Get("STR_MSG_WARNING"), eCmd::TI_ItemDismantle);
        MsgBox::Btn()[MsgBox::eButton::Left].cmdComponent = component;
        return MsgBox::SetSubject(std::int64_t(item->m_Data.Serial));
    }
    ITEM_DISMANTLE_REQ_C_TO_S req;
    if (wearer.unit) {
        req.UnitSerial = wearer.unit->data.Serial;
        req.byEquipSlot = static_cast<int>(wearer.slot);
    }
    req.SourceSerial = item->m_Data.Serial;
    Net::SendOnce(req);
}

void ItemDismantle::RecvItemDismantle(const ITEM_DISMANTLE_RES_S_TO_C& recv) {
    Row<CItemData> result = ItemTbl::GetData(recv.ResultItem.wIdx);
    if (!result) return;
    TakeAway(KindOf(eShowType::ITEM), recv.RemoveItem);
    int nCnt = TakeResult(recv.ResultItem);
    RedrawPossessions();
    if (!Net::IsAwaited()) return;
    TooltipItem::Close();
    if (UIMgr::CurUIState() == eUI::UnitProfile) UnitProfile::PostEvent_DismantleItem();
    SoundMgr::PlayUIEffectSound("Shop_Buy");
    MsgBox::Open(eMsgBoxType::ConfirmItem, KW::Get("STR_MESSAGE_78"), result->aName[CurLanguage],
                 eCmd::CloseMsgBox, eCmd::CloseMsgBox, "default", "default", result->code, nCnt, -1,
                 result->iconResCode, result->nGrade);
}

void Cmd_TI_ItemDismantle(Ref<Component> component) { ItemDismantle::ProcItemDismantle(component); }
