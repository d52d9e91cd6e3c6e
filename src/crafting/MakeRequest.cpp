/*
 * Carries a recipe of CpUI_ItemMake_Popup from the choice of materials to the booked answer.
 * ProposeHero and the hero picker fill m_MaterialUnit, and ChooseMaterials joins these heroes with
 * the serials of the item materials. Send checks, warns about precious things and sends; after a
 * warning it runs a second time with bConfirmed set. RecvItemMake books the losses and gains for
 * any successful answer, but reveals the result only when the answer was awaited.
 */
#include "core/debug/CpDebug.h"
#include "core/resources/SoundMgr.h"
#include "crafting/CpUI_Exchange_Essence.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "crafting/ItemMake.h"
#include "crafting/Recipe.h"
#include "heroes/Growth.h"
#include "inventory/CpUI_InvenUnitPopUp.h"
#include "inventory/GivingAway.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/Store.h"
#include "tooltips/TooltipItem.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// What CpUI_ItemMake_Popup sends, and what becomes of the answer.

namespace {

// Tells the player what is missing.
bool CanMakeItem(const CItemData& item, const CItemMakeInfo& recipe) {
    bool bDesign = item.itemType == eItemType::Design;
    // Other kinds of items are refused without a message.
    if (!bDesign && item.itemType != eItemType::Weapon && item.itemType != eItemType::Armor) return false;
    std::string_view strMissing;
    if (!Recipe::HasGold(recipe))
        strMissing = "HT_FRIEND_7_24";
    else if (!bDesign && User::GetEmptyItemSlotCnt() < 1)
        strMissing = "HT_STORE_12_1";
    else if (!Recipe::HasMaterials(recipe, bDesign ? &item : nullptr))
        strMissing = bDesign ? "STR_MSG_LACKITEM" : "STR_ITUPGRADE_21_3";
    if (!strMissing.empty()) MsgBox::Notice(KW::Get(strMissing));
    return strMissing.empty();
}

// What the player might not have meant to use up. Items are there for it, but for the cards in them.
std::string WarningOf(const CItemMakeInfo& recipe, std::span<const std::int64_t> aSerial) {
    PreciousThings precious;
    std::span<const Recipe::CMaterial> materials = Recipe::MaterialsOf(recipe);
    // The serials run parallel to the materials, as ChooseMaterials filled them. The hero is
    // dereferenced without a check because CanUseUp has already refused an empty slot.
    for (int i = 0; i < std::ssize(materials); ++i)
        if (materials[i].nMatType == eMakeType::Unit)
            precious.Consider(*User::GetUnit(aSerial[i]));
        else if (Shared<CItem> item = User::GetItem(aSerial[i]))
            precious.ConsiderCards(*item);
    return precious.Warning();
}

// Tells the player why not.
bool CanUseUp(const Shared<CUnitInfo>& hero) {
    if (!hero) {
        MsgBox::Notice(KW::Get("STR_MSG_LACKITEM"));
        return false;
    }
    // A hero who still wears something is refused, so the player has to take it off first.
    if (Growth::Wears(*hero)) {
        MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_MSG_WARNINGUNITEQUIP"), KW::Get("STR_MSG_WARNING"));
        return false;
    }
    return true;
}

}

// Heroes that are used up

bool CpUI_ItemMake_Popup::IsFree(const CUnitInfo& unit, std::string_view strCode) const {
    // A hero in any of the slots isn't free, which keeps one hero from filling two of them.
    return unit.IsValid() && unit.tbl->Code == strCode &&
           std::ranges::find(m_MaterialUnit, unit.data.Serial) == m_MaterialUnit.end();
}

void CpUI_ItemMake_Popup::ProposeHero(int nSlot, std::string_view strCode) {
    auto Fits = [&](const Shared<CUnitInfo>& unit) {
        return unit && IsFree(*unit, strCode) && Party::CanGiveAway(unit);
    };
    // The slot is emptied before Fits looks at its hero. Otherwise IsFree would find the hero in
    // this very slot and reject a choice that still holds.
    Shared<CUnitInfo> chosen = User::GetUnit(std::exchange(m_MaterialUnit[nSlot], 0));
    if (!Fits(chosen)) {
        chosen = nullptr;
        // The hero with the lowest level is proposed, and among equals the first: of levels 12, 5
        // and 5 it's the first 5.
        for (const Shared<CUnitInfo>& unit : User::m_aUnit)
            if (Fits(unit) && (!chosen || unit->data.byLevel < chosen->data.byLevel)) chosen = unit;
    }
    // 0 marks a slot for which no hero fits; ChooseMaterials then stops at it.
    m_MaterialUnit[nSlot] = chosen ? chosen->data.Serial : 0;
}

bool CpUI_ItemMake_Popup::IsMaterial(const CUnitInfo& unit) {
    if (!m_This || m_This->m_ListResult.empty()) return false;
    // The last entry of m_ListResult is the item that Send makes as well. The slot is the one for
    // which the picker was last opened.
    Row<CItemMakeData> recipe = Recipe::Of(m_This->m_ListResult.back().item);
    return recipe && m_This->IsFree(unit, recipe->aInfo.material.aItem[m_This->m_slotIdx].code);
}

void CpUI_ItemMake_Popup::OpenInvenUnitPopUp(int nUIState, int nSlot) {
    if (!m_This || nSlot < 0 || nSlot >= std::ssize(m_This->m_MaterialUnit)) return;
    // Stored only after the range check, because IsMaterial and ProcClickInvenUnitPopUpSlot use it
    // as an index without another one.
    m_This->m_slotIdx = nSlot;
    CpUI_InvenUnitPopUp::Show(true, CpUI_InvenUnitPopUp::eUIState(nUIState));
    constexpr float AboveTheDesign = Plan.vPos.z - 10;
    if (CpUI_InvenUnitPopUp::m_This) CpUI_InvenUnitPopUp::m_This->Owner().SetZ(AboveTheDesign);
}

void CpUI_ItemMake_Popup::ProcClickInvenUnitPopUpSlot(int nUIIdx) {
    Shared<CUnitInfo> hero = CpUI_InvenUnitPopUp::GetUnitByUIIdx(nUIIdx);
    if (!m_This || !hero) return;
    m_This->m_MaterialUnit[m_This->m_slotIdx] = hero->data.Serial;
    CloseInvenUnitPopUp();
    m_This->m_aMaterial[m_This->m_slotIdx].m_cpUnit->UpdateUI(hero, true, true, true);
}

void CpUI_ItemMake_Popup::CloseInvenUnitPopUp() {
    using enum CpUI_InvenUnitPopUp::eUIState;
    // The same picker serves other purposes too, and stays open if it was opened for one of those.
    if (CpUI_InvenUnitPopUp::m_eUIState == ItemMakeMaterialUnit) CpUI_InvenUnitPopUp::Show(false, Default);
}

// The request

std::optional<CpUI_ItemMake_Popup::Serials>
CpUI_ItemMake_Popup::ChooseMaterials(const CItemMakeInfo& recipe) const {
    // Starts with zeros, so places that the recipe doesn't use stay 0. The serials found so far go
    // to SerialOf with each item material.
    Serials aSerial{};
    std::span<const Recipe::CMaterial> materials = Recipe::MaterialsOf(recipe);
    for (int i = 0; i < std::ssize(materials); ++i) {
        bool bHero = materials[i].nMatType == eMakeType::Unit;
        // Nothing more to tell the player at the caller: CanUseUp has shown the reason.
        if (bHero && !CanUseUp(User::GetUnit(m_MaterialUnit[i]))) return {};
        aSerial[i] = bHero ? m_MaterialUnit[i] : Recipe::SerialOf(materials[i].code, aSerial);
    }
    return aSerial;
}

void CpUI_ItemMake_Popup::Send(bool bConfirmed) {
    if (!m_This || m_This->m_ListResult.empty()) return;
    Row<CItemData> item = m_This->m_ListResult.back().item;
    Row<CItemMakeData> recipe = Recipe::Of(item);
    if (!recipe || !CanMakeItem(*item, recipe->aInfo)) return;
    std::optional<Serials> materials = m_This->ChooseMaterials(recipe->aInfo);
    if (!materials) return;

    ITEM_MAKE_REQ_C_TO_S req;
    bool bDesign = item->itemType == eItemType::Design;
    req.byMakeIdx = bDesign ? 0 : 1;
    // The first place names what the recipe belongs to: a design by the serial of the owned piece,
    // equipment by its index in the item table. The materials follow from place 1.
    req.aSerial[0] = bDesign ? User::GetItemSerial(item) : item->wIdx;
    std::ranges::copy(*materials, req.aSerial.begin() + 1);
    // The second call works out the warning again but doesn't stop for it. The request goes to the
    // box as its subject, so that a "yes" can send what the player was asked about.
    if (std::string strWarning = WarningOf(recipe->aInfo, *materials); !strWarning.empty() && !bConfirmed) {
        MsgBox::Open(eMsgBoxType::TwoButton, strWarning + std::string(KW::Get("STR_UNITUPGRADE_GO_ON")),
                     KW::Get("STR_MSG_WARNING"), eCmd::IM_CheckUnit);
        return MsgBox::SetSubject(req);
    }
    Net::SendOnce(MsgBox::SubjectOr(req));
}

void CpUI_ItemMake_Popup::SendItemMake() { Send(false); }
void CpUI_ItemMake_Popup::CheckUnit() { Send(true); }

// The answer

namespace {

// The byMakeIdx of an answer for which Reveal takes the text about essences. Send itself uses only
// 0 and 1.
constexpr int EssenceFromDesign = 2;

// A material, wherever it lies.
Shared<CItem> MaterialOf(std::int64_t Serial) {
    // The inventory comes first, then the essences, then the pieces. The result can still be null,
    // which the callers check.
    Shared<CItem> item = User::GetItem(Serial, eFromType::Inven);
    if (!item) item = User::GetEssence(Serial);
    return item ? item : User::GetPiece(Serial);
}

void AddMade(const ITEM_DATA& item) {
    Row<CItemData> row = ItemTbl::GetData(item.wIdx);
    // Essences are kept apart from other items, so the type decides which function adds it. An
    // index without a row adds nothing.
    if (row) (row->itemType == eItemType::Essence ? User::AddEssence : User::AddItem)(item, true);
}

bool IsExchange(const ITEM_MAKE_RES_S_TO_C& recv) {
    // An exchange has a success code of its own, so RecvItemMake has to accept two codes.
    return recv.nResult == NET_RESULT::RES_ESSENCE_CHANGE_SUCCES;
}

void Reveal(const ITEM_MAKE_RES_S_TO_C& recv) {
    if (eMakeType(int(recv.nResultType)) == eMakeType::Unit) {
        TooltipItem::Close(eTTSide::Right);
        return Store::RevealHero(UnitTbl::GetData(recv.wResultUnit));
    }
    SoundMgr::PlayUIEffectSound("Shop_Buy");
    if (IsExchange(recv)) return; // they are shown where they were exchanged
    Row<CItemData> item = ItemTbl::GetData(recv.Create.wIdx);
    if (!item) return;
    bool bEssence = recv.byMakeIdx == EssenceFromDesign;
    MsgBox::Open(eMsgBoxType::ConfirmItem, KW::Get(bEssence ? "STR_EXTRACTION_12" : "STR_MESSAGE_79"),
                 item->aName[CurLanguage], eCmd::CloseMsgBox, eCmd::CloseMsgBox, "default", "default",
                 item->code, recv.nCreateCnt, -1, item->iconResCode, item->nGrade);
}

// The panel of something that was used up shows how many are left, and closes after the last one.
void UpdatePanel(const ITEM_MAKE_RES_S_TO_C& recv) {
    std::int64_t Serial = TooltipItem::aItem[int(eTTSide::Right)]->m_Data.Serial;
    // Unused entries of recv.aItem have serial 0. Without the first check a panel that shows no
    // owned item would match one of them.
    bool bUsed = Serial != 0 && std::ranges::find(recv.aItem, Serial, &ITEM_S_S::Serial) != recv.aItem.end();
    // This relies on the counts being booked already. A panel whose item can't be found, but which
    // wasn't used up here, is left open.
    if (Shared<CItem> shown = MaterialOf(Serial))
        TooltipItem::UpdateItem(shown);
    else if (bUsed && TooltipItem::IsShow(eTTSide::Right))
        TooltipItem::Close(eTTSide::Right);
}

}

void CpUI_ItemMake_Popup::RecvItemMake(const ITEM_MAKE_RES_S_TO_C& recv) {
    // Any other result leaves gold and possessions untouched.
    if (recv.nResult != NET_RESULT::RES_SUCCESS && !IsExchange(recv)) return CpDebug::Log("recv wrong data");
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    // First what has gone: the only free place may be that of the design.
    for (const ITEM_S_S& left : recv.aItem) {
        // The used entries stand at the front, and the first serial 0 ends them.
        if (left.Serial == 0) break;
        if (Shared<CItem> item = MaterialOf(left.Serial)) item->SetCount(left.nCnt);
    }
    if (eMakeType(int(recv.nResultType)) == eMakeType::Item) AddMade(recv.Create);
    // Here zeros are skipped one by one, so heroes after a gap are removed too.
    for (std::int64_t Serial : recv.aSerial)
        if (Serial > 0) User::RemoveUnit(Serial);

    // Possessions have changed whoever asked for it, so the windows are redrawn before the check
    // for an awaited answer.
    RedrawPossessions();
    ItemMake::ItemMakeComplete();
    UpdateUI();
    if (IsExchange(recv)) CpUI_Exchange_Essence::RecvExchangeEssence(recv);
    if (!Net::IsAwaited()) return;
    Reveal(recv);
    RevertItemList();
    UpdatePanel(recv);
}

void Cmd_TI_MakeItem() { CpUI_ItemMake_Popup::SendItemMake(); }
void Cmd_IM_CheckUnit() { CpUI_ItemMake_Popup::CheckUnit(); }
