/*
 * Puts equipment on and takes it off in the player's own data, shows the result and sends the
 * request with a way back. The order matters throughout: checks come first, then a Worn is made
 * while nothing has moved, then the items are exchanged and the heroes strengthened. The pieces or
 * heroes to compare are stored in TooltipUnit before ShowChange uses them. The commands at the end
 * choose by item type, as cards and soul stones go other ways than equipment.
 */
#include "core/Language.h"
#include "core/debug/CpDebug.h"
#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "heroes/AbilitySources.h"
#include "heroes/UnitProfile.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/InvenItem.h"
#include "inventory/Worn.h"
#include "net/Net.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipSoulScroll.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// Puts on and takes off what an item's panel shows. The player sees it at once, and the server is told.

namespace {

using enum eTTSide;

// None when the button belongs to something else.
Shared<CItem> ItemOn(const Ref<Component>& component) {
    Ref<TooltipItem> panel = As<TooltipItem>(component);
    if (!panel || TooltipItem::aTTType[panel->m_eSide] != eTTType::Item) return nullptr;
    return TooltipItem::aItem[panel->m_eSide];
}

// Reads what the caller has left in TooltipUnit's temporary items or heroes, so those must be
// filled first. nSlot may be AllSlots.
void ShowChange(const Shared<CUnitInfo>& hero, int nSlot) {
    TooltipUnit::ProcEquipChangeTextEffect(hero, static_cast<std::uint8_t>(nSlot));
    TooltipUnit::Update_EquipUnequipItem();
    if (UIMgr::CurUIState() == eUI::Inven_Item) InvenItem::PostEvent_EquipUnequipItem(nSlot);
    if (UIMgr::CurUIState() == eUI::UnitProfile) UnitProfile::PostEvent_EquipUnequipItem();
}

void GoOnWithLesson() {
    using First = eTutorial_0;
    using Second = eTutorial_1;
    if (Tutorial::CheckTutorial(First::Equip_Item_5))
        Tutorial::StartTutorialAfter(Second::Upgrade_Item_0, Second::Upgrade_Item_1, Second::Upgrade_Item_2);
    else
        Tutorial::StartTutorialAfter(First::Equip_Item_0, First::Equip_Item_4, First::Equip_Item_5);
}

void Wear(CUnitInfo& hero, int nSlot, std::int64_t Serial) {
    // The serial is kept beside the item itself. The caller exchanges the item first, because
    // Strengthen works from what the hero wears.
    hero.data.Equip[nSlot] = Serial;
    Strengthen(hero);
}

// It may come from another hero, who then wears what this one has worn.
void SendEquipItem(const CItem& shown) {
    Shared<CUnitInfo> hero = TooltipUnit::m_UnitInfo;
    Shared<CItem> item = User::GetItem(shown.m_Data.Serial);
    // Pets wear nothing, and cards or stones don't belong in a hero's places.
    if (!hero || !hero->IsValid() || hero->IsPet() || !item || !IsEquipment(*shown.m_Tbl)) return;
    if (!CUnitInfo::CanEquip(hero->tbl, shown.m_Tbl)) return MsgBox::Notice(KW::Get("STR_MSG_EQUIPLIMIT00"));

    Worn before;
    int nSlot = static_cast<int>(shown.m_Tbl->itemType);
    // Looked up before anything moves, as the item will have a new wearer afterwards.
    Shared<CUnitInfo> other = User::GetWearer(shown.m_Data.Serial).unit;
    TooltipUnit::m_TempEquip->Copy(item);
    // item is the place where the new piece lay, in the bag or on another hero. After the exchange
    // it holds what this hero wore, so the next lines read the old piece from it.
    item->Swarp(hero->equip[nSlot]);
    TooltipUnit::m_TempUnequip->Copy(item);
    // If the hero wore 7 and takes 9 from another, the other now gets serial 7 and the hero 9.
    // Both are strengthened, since both have changed.
    if (other) Wear(*other, nSlot, item->m_Data.Serial);
    Wear(*hero, nSlot, shown.m_Data.Serial);

    EQUIP_ITEM_REQ_C_TO_S req;
    req.UnitSerial = hero->data.Serial;
    req.aItemSerial[0] = shown.m_Data.Serial;
    GoOnWithLesson();
    TooltipItem::ShowPutOn(hero, nSlot);
    Net::SendShown(req, before.PutBack());
}

// Only reports what the caller has already done. With AllSlots as nSlot, one request covers every
// place.
void SendUnequip(const CUnitInfo& hero, int nSlot, const Worn& before) {
    SoundMgr::PlayUIEffectSound("Equip");
    UNEQUIP_ITEM_REQ_C_TO_S req;
    req.UnitSerial = hero.data.Serial;
    req.byUnequipSlot = nSlot;
    Net::SendShown(req, before.PutBack());
}

void TakeOff(const Shared<CItem>& shown) {
    auto [hero, slot] = User::GetWearer(shown->m_Data.Serial);
    if (!hero) return;
    int nSlot = static_cast<int>(slot), nFree = User::FindEmptyItemSlot();
    // Taking off is an exchange with an empty slot of the bag. Without one it ends here, before
    // anything has changed.
    if (nFree < 0) return MsgBox::Notice(KW::Get("STR_MSG_ERRUNEQUIPITEM"));
    Worn before;
    TooltipUnit::m_TempUnequip->Copy(hero->equip[nSlot]);
    User::Item[nFree]->Swarp(hero->equip[nSlot]);
    // An empty new piece makes the comparison use the options of the one taken off.
    TooltipUnit::m_TempEquip->Init();
    Wear(*hero, nSlot, 0);
    ShowChange(hero, nSlot);
    SendUnequip(*hero, nSlot, before);
}

void TakeAllOff() {
    Shared<CUnitInfo> hero = TooltipUnit::m_UnitInfo;
    if (!hero) return;
    auto isWorn = [](const Own<CItem>& item) { return item->IsValid(); };
    // All or nothing: with three pieces worn and two free slots, none comes off.
    if (User::GetEmptyItemSlotCnt() < std::ranges::count_if(hero->equip, isWorn))
        return MsgBox::Notice(KW::Get("STR_MSG_ERRUNEQUIPITEM"));
    Worn before;
    // Brings the abilities up to date before the copy, so that the comparison starts from the
    // right values.
    Strengthen(*hero);
    TooltipUnit::m_TempUnequipUnit->Copy(hero);
    // The free slot is looked for anew each time, as the last one has just been filled. The count
    // above ensures that there is one for each piece.
    for (const Own<CItem>& item : hero->equip | std::views::filter(isWorn))
        User::Item[User::FindEmptyItemSlot()]->Swarp(item);
    hero->data.Equip = {};
    Strengthen(*hero);
    TooltipUnit::m_TempEquipUnit->Copy(hero);
    // With AllSlots the two heroes copied here are compared, not single pieces.
    ShowChange(hero, TooltipUnit::AllSlots);
    SendUnequip(*hero, TooltipUnit::AllSlots, before);
}

// The question's "yes" goes on in the soul scroll's panel.
void SendUnequipSoulStone(const CItem& stone) {
    int nPrice = TooltipSoulScroll::PriceOfTakingOut(stone.m_Tbl->nGrade);
    if (User::data.nMoney < nPrice) return MsgBox::Notice(KW::Get("STR_SOUL09"));
    // An open box means that a question is already there. Unlike with card sockets, "yes" doesn't
    // come back here.
    if (MsgBox::bShow()) return;
    // The command carries no argument, so the stone has to be noted before the question is asked.
    TooltipSoulScroll::ChooseStone(stone.m_Data.Serial);
    MsgBox::Ask(Format(KW::Get("STR_SOUL08"), nPrice), eCmd::TI_UnequipSoulStone);
}

}

void TooltipItem::ShowPutOn(const Shared<CUnitInfo>& hero, int nSlot) {
    if (CurLanguage == eLanguage::KR) {
        SoundMgr::PlayGameEffectSound(hero->tbl->EquipItemSound);
        SoundMgr::PlayUIEffectSound("Equip");
    }
    ShowChange(hero, nSlot);
}

void TooltipItem::SendUnequipItem(const Ref<Component>& component, bool bUnequipAll) {
    // The whole hero is meant, so the component doesn't matter and may be null.
    if (bUnequipAll) return TakeAllOff();
    if (Shared<CItem> shown = ItemOn(component)) TakeOff(shown);
}

void TooltipItem::SendEquipSoulStone(const Ref<Component>& component) {
    Shared<CItem> shown = ItemOn(component);
    // Only a stone from the bag will do; one that already lies in a scroll isn't found.
    Shared<CItem> stone = shown ? User::GetSoulStone(shown->m_Data.Serial, eFromType::Inven) : nullptr;
    if (!stone) return;
    CSoulScroll& page = *User::aSoulScroll[TooltipSoulScroll::m_eScrollPage];
    // The stone's subtype is its place on the open page. One beyond the page is logged and goes to
    // place 0.
    auto nSlot = static_cast<std::size_t>(stone->m_Tbl->nSubType);
    if (nSlot >= page.m_aEquip.size()) {
        CpDebug::Log("비정상적인 서브타입");
        nSlot = 0;
    }
    // A stone never replaces another here: the place has to be empty and unlocked.
    if (page.m_aEquip[nSlot]->IsValid() || page.m_Data.aLock[nSlot] != 0)
        return MsgBox::Notice(KW::Get("STR_SOUL07"));
    Worn before;
    stone->Swarp(page.m_aEquip[nSlot]);

    EQUIP_SOULSTONE_REQ_C_TO_S req;
    req.byIdx = TooltipSoulScroll::m_eScrollPage;
    // The request lists the whole page and not just the new stone, so it is filled after the
    // exchange.
    for (std::size_t i = 0; i < page.m_aEquip.size(); ++i)
        req.aItemSerial[i] = page.m_aEquip[i]->m_Data.Serial;
    Net::SendShown(req, before.PutBack());
    TooltipSoulScroll::UpdateUI();
    if (CpUI_InvenItem::IsShow()) CpUI_InvenItem::m_This->UpdateUI();
    CpUI_InvenItemPopUp::UpdateUI(CpUI_InvenItemPopUp::m_eUIState, CpUI_InvenItemPopUp::m_eTab);
    Close(Right);
}

void Cmd_TI_EquipItem(Ref<Component> component) {
    using enum eTutorial_0;
    // In the lesson about cards, the finger points at whichever panel is open.
    if (Tutorial::AreDone(Equip_Item_0, Equip_Item_8) && !Tutorial::CheckTutorial(Equip_Item_9))
        return TooltipItem::SendTu_EquipCardToItem(TooltipItem::GetThis(Right));
    Ref<TooltipItem> panel = As<TooltipItem>(component);
    if (!panel || !TooltipItem::aItemTbl[panel->m_eSide]) return;
    switch (TooltipItem::aItemTbl[panel->m_eSide]->itemType) {
    case eItemType::SoulStone: return TooltipSoulScroll::ProcSendEquipSoulStone(component);
    case eItemType::Card: return TooltipItem::SendEquipCardToItem(component);
    default:
        // ItemOn gives none if the panel shows another kind of thing, and SendEquipItem turns away
        // what isn't equipment.
        if (Shared<CItem> shown = ItemOn(component)) SendEquipItem(*shown);
    }
}
void Cmd_TI_TutoEquipItem() { Cmd_TI_EquipItem(TooltipItem::GetThis(Right)); }

void Cmd_TI_UnequipItem(Ref<Component> component) {
    Shared<CItem> shown = ItemOn(component);
    if (!shown) return;
    // Taking out a stone costs gold, so it is asked about first. Equipment comes off at once.
    if (shown->m_Tbl->itemType == eItemType::SoulStone) return SendUnequipSoulStone(*shown);
    TakeOff(shown);
}
