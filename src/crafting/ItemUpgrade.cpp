/*
 * Keeps the chosen target and its materials, and carries an enhancement from the choice to the
 * server's answer. The choice is held as serials, not as items, so Target, MaterialAt and
 * FreeCount look at what the player owns at the time of the call. The first item picked becomes
 * the target and later ones become materials. SendUpgradeItem checks, asks if needed and sends;
 * RecvItemUpgrade books the answer and leaves the target chosen, so that the next round can start
 * with new materials.
 */
#include "crafting/ItemUpgrade.h"

#include "core/Def.h"
#include "crafting/CpUI_ItemUpgrade.h"
#include "crafting/Enhancing.h"
#include "data/KW.h"
#include "heroes/MedalUpgrade.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/GivingAway.h"
#include "inventory/InvenItem.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "tooltips/TooltipItem.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "ui/slots/ChosenSlots.h"

namespace {

// 0 as long as nothing is chosen.
std::int64_t m_lTarget = 0;
ChosenSlots<Enhancing::Materials> m_aMaterial{Owned::Items};

// What is left of a material. Returns the experience that it could have brought.
int TakeOver(const ITEM_S_S& left) {
    Shared<CItem> item = User::GetItem(left.Serial, eFromType::Inven);
    if (!item) return 0;
    // The full value from the table, whatever share of it the server granted and however many are
    // left. Three materials of 100 each add up to 300 in RecvItemUpgrade.
    int nMostExp = item->m_Tbl->nUpgradeExp;
    item->SetCount(left.nCnt);
    if (item->IsValid()) User::AddItem(item->m_Data, true);
    return nMostExp;
}

// What to ask before the materials are gone. Empty when neither cards nor earlier enhancing go with them.
std::string QuestionAboutMaterials() {
    PreciousThings cards;
    bool bEnhanced = false;
    for (int i = 0; i < Enhancing::Materials; ++i) {
        Shared<CItem> item = ItemUpgrade::MaterialAt(i);
        // Upgrade stones raise no question, as they serve only as materials.
        if (!item || item->m_Tbl->itemType == eItemType::UpgradeStone) continue;
        cards.ConsiderCards(*item);
        bEnhanced = bEnhanced || item->m_Data.byUpgrade != 0;
    }
    std::string strWarning = cards.Warning();
    if (strWarning.empty() && !bEnhanced) return "";
    // One enhanced material is enough for the question about enhancing, which then follows the
    // warning about cards, if there is one. Cards alone get the general question.
    return strWarning + std::string(KW::Get(bEnhanced ? "STR_ITUPGRADE_22_01" : "STR_UNITUPGRADE_GO_ON"));
}

}

void ItemUpgrade::Begin(const Shared<CItem>& target) {
    // The old choice has to go before the new target is set. Show(true) comes last and leaves the
    // choice as it is.
    UpgradeCancel();
    if (target && target->IsValid()) m_lTarget = target->m_Data.Serial;
    Show(true);
}

void ItemUpgrade::Show(bool bShow) {
    if (!bShow) UpgradeCancel();
    CpUI_ItemUpgrade::Show(bShow);
}
bool ItemUpgrade::IsShow() { return CpUI_ItemUpgrade::IsShow(); }
void ItemUpgrade::UpdateUI() { CpUI_ItemUpgrade::UpdateUI(); }

void ItemUpgrade::UpgradeCancel() {
    m_lTarget = 0;
    m_aMaterial.Clear();
}

Shared<CItem> ItemUpgrade::Target() { return User::GetItem(m_lTarget); }
Shared<CItem> ItemUpgrade::MaterialAt(int nSlot) { return User::GetItem(m_aMaterial[nSlot].Serial); }

int ItemUpgrade::FreeCount(const CItem& item) {
    std::int64_t Serial = item.m_Data.Serial;
    // Of a stack of 5 with 2 in the material slots 3 are free, or 2 if the stack is also the
    // target.
    return item.m_Data.nCount - m_aMaterial.CountOf(Serial) - (Serial == m_lTarget ? 1 : 0);
}

void ItemUpgrade::ProcSelectItemInInvenItemPopUp(const Shared<CItem>& item) {
    if (!item || !IsShow() || FreeCount(*item) < 1) return;
    if (!Target())
        m_lTarget = item->m_Data.Serial;
    else
        m_aMaterial.Put(item->m_Data.Serial);
    UpdateUI();
}

void ItemUpgrade::ClickItemSlot(int nSlot) {
    // Slot 0 is the target and the materials count from 1, so slot 3 takes back m_aMaterial[2].
    if (nSlot == 0)
        UpgradeCancel();
    else
        m_aMaterial.TakeBack(nSlot - 1);
    Show(true);
    CpUI_InvenItemPopUp::UpdateUI_ItemList(false);
}

int ItemUpgrade::GetUpgradeCost() {
    Shared<CItem> target = Target();
    if (!target) return 0;
    int nCount = 0;
    // Each filled slot costs the same: 3 materials at a price of 200 make 600. A chosen serial
    // that the player no longer owns isn't counted.
    for (int i = 0; i < Enhancing::Materials; ++i) nCount += MaterialAt(i) ? 1 : 0;
    return nCount * Enhancing::Price(*target->m_Tbl, target->m_Data.byUpgrade);
}

void ItemUpgrade::SendUpgradeItem() {
    Shared<CItem> target = Target();
    if (!target) return MsgBox::Notice(KW::Get("STR_ITUPGRADE_21_2"));
    if (m_aMaterial.IsEmpty()) return MsgBox::Notice(KW::Get("STR_ITUPGRADE_21_3"));
    // This has to come before the gold is checked: at the highest level the price is 0, which
    // would pass for affordable.
    if (target->m_Data.byUpgrade >= Def::ITEM_UPGRADE_MAX)
        return MsgBox::Notice(KW::Get("STR_ITUPGRADE_21_1"));
    if (User::data.nMoney < GetUpgradeCost()) return MsgBox::Notice(KW::Get("HT_FRIEND_7_24"));

    ITEM_UPGRADE_REQ_C_TO_S req;
    req.UpgradeItemSerial = m_lTarget;
    for (int i = 0; i < Enhancing::Materials; ++i) req.aMaterialSerial[i] = m_aMaterial[i].Serial;
    std::string strQuestion = QuestionAboutMaterials();
    // The request is built before the question and handed to the box, so that the answer concerns
    // the items asked about. On "yes" this function runs again with all its checks, finds the box
    // showing and goes on to send.
    if (!MsgBox::bShow() && !strQuestion.empty()) {
        MsgBox::Ask(strQuestion, eCmd::IU_SendUpgradeItem);
        return MsgBox::SetSubject(req);
    }
    Net::SendOnce(MsgBox::SubjectOr(req));
}

void ItemUpgrade::RecvItemUpgrade(const ITEM_UPGRADE_RES_S_TO_C& recv) {
    int nMostExp = 0;
    for (const ITEM_S_S& left : recv.aMaterialItem) nMostExp += TakeOver(left);
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    Shared<CItem> target = User::GetItem(recv.Upgrade.Serial);
    // A copy, because UpdateItem overwrites the level and the experience from which the effect
    // starts.
    const ITEM_DATA before = target ? target->m_Data : ITEM_DATA();
    if (target) {
        ITEM_DATA data = recv.Upgrade;
        // The count in the answer is not used; the player's own count stays.
        data.nCount = before.nCount;
        target->UpdateItem(data, target->m_Tbl);
        TooltipItem::UpdateItem(target);
    }
    // An answer that nobody here waited for clears the materials only if it concerns the chosen
    // target.
    if (Net::IsAwaited() || recv.Upgrade.Serial == m_lTarget) m_aMaterial.Clear();
    if (Net::IsAwaited()) {
        if (target) CpUI_ItemUpgrade::ItemUpgrade_Efx(recv, before.byUpgrade, before.nExp, nMostExp);
        using enum eTutorial_1;
        Tutorial::StartTutorialAfter(Upgrade_Item_0, Upgrade_Item_4, Upgrade_Item_5);
    }
    UpdateUI();
    RedrawPossessions();
}

void Cmd_IU_CloseItemUpgrade() {
    // Elsewhere the panel has stayed beside it.
    bool bBesidePanels = UIMgr::CurUIState() == eUI::UnitProfile || UIMgr::CurUIState() == eUI::Inven_Item;
    bBesidePanels ? void(InvenItem::LeaveWorkshop()) : ItemUpgrade::Show(false);
}
void Cmd_IU_ClickItemSlot(int nSlot) {
    UIMgr::CurUIState() == eUI::Inven_Item || MedalUpgrade::IsShow()
        ? InvenItem::ProcClickItemUpgradeItemSlot(nSlot)
        : ItemUpgrade::ClickItemSlot(nSlot);
}
void Cmd_IU_SendUpgradeItem() { ItemUpgrade::SendUpgradeItem(); }
void Cmd_IU_InitUI() { CpUI_ItemUpgrade::Show(true); }
