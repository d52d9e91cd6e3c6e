/*
 * Applies the server's replies about what the player owns: new heroes and pets, bought places,
 * used potions, upgrades and rerolled item options. The handlers follow one pattern: write the
 * server's values into User, then redraw whichever windows are open, so that these show the new
 * state. Balances are taken over as sent and never worked out here. The upgrade and the reroll
 * also lean on what UnitUpgrade and CpResetItemOption noted beforehand, because their replies
 * don't repeat it.
 */
#include "battle/Stage.h"
#include "crafting/CpResetItemOption.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenUnit.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/replies/Replies.h"
#include "party/CpUI_Party.h"
#include "party/Party.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/Store.h"
#include "tooltips/TooltipItem.h"
#include "ui/MsgBox.h"

namespace Net {

void Net_AddUnit(const ADD_UNIT_RES_S_TO_C& recv) {
    Row<CUnitData> row = UnitTbl::GetData(recv.Unit.wIdx);
    // A unit that the table doesn't know is dropped whole, since without its row nobody can tell a
    // pet from a hero.
    if (!row) return;
    if (row->unitDataType == eUnitDataType::Pet)
        User::AddPet(recv.Unit, true);
    else
        User::AddUnit(recv.Unit, true);

    constexpr int Revealed = 1;
    // Skipped while the extraction's reward window exists. Otherwise the unit joins the queue, and
    // the show is started only if none is running: with m_bEventUnit set, a second unit is merely
    // appended.
    if (recv.byType == Revealed && !CpUI_Reward_ExtractUnit::m_This) {
        Store::m_aEventUnitTbl.push_back(row);
        if (!Store::m_bEventUnit) Store::m_bEventUnit = Store::ProcShowEventUnit();
    }
    if (CpUI_Party::IsShow()) CpUI_Party::m_This->UpdateUI();
}

// More places

static void RedrawPossessions() {
    // At most one of these windows is redrawn, the first that is open. The tray follows in any
    // case, because it shows the player's own figures.
    if (CpUI_InvenItem::IsShow())
        CpUI_InvenItem::m_This->UpdateUI();
    else if (CpUI_InvenUnit::IsShow())
        CpUI_InvenUnit::m_This->UpdateUI();
    else if (CpUI_Party::IsShow())
        CpUI_Party::m_This->UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

// wCount is the new total and not what was added, and it must fit into eight bits. With 40 places
// and 5 bought the reply has to say 45.
template <class Record> static void AddPlaces(U8& bySlotCnt, const Record& recv) {
    bySlotCnt = static_cast<std::uint8_t>(recv.wCount);
    User::data.nGem = recv.nGem;
    RedrawPossessions();
}

void Net_AddUnitSlot(const ADD_UNITSLOT_RES_S_TO_C& recv) { AddPlaces(User::data.byUnitSlotCnt, recv); }
void Net_AddPetSlot(const ADD_PETSLOT_RES_S_TO_C& recv) { AddPlaces(User::data.byPetSlotCnt, recv); }
void Net_AddItemSlot(const ADD_ITEMSLOT_RES_S_TO_C& recv) { AddPlaces(User::data.byItemSlotCnt, recv); }
void Net_AddCardSlot(const ADD_CARDSLOT_RES_S_TO_C& recv) { AddPlaces(User::data.byCardSlotCnt, recv); }
void Net_AddSoulStoneSlot(const ADD_SOUL_STONE_SLOT_RES_S_TO_C& recv) {
    AddPlaces(User::data.bySoulStoneSlotCnt, recv);
}

// Potions

static void UseUp(const Shared<CItem>& item) {
    // A stack of 2 becomes 1, while the last piece resets the whole item, so that no stack with a
    // count of 0 stays in the bag.
    if (item->m_Data.nCount >= 2)
        item->m_Data.nCount -= 1;
    else
        item->Init();
}

// The new balance of what the potion fills up. False when the player has no such potion.
static bool Drink(std::int64_t Serial, I32& nBalance, int nValue, std::string_view strFilled,
                  std::string_view strGained) {
    constexpr int FillsUp = 6;
    Shared<CItem> potion = User::GetItem(Serial, eFromType::Inven);
    // Without a valid potion nothing changes, not even the balance, and the caller learns of it by
    // the false.
    if (!potion || !potion->IsValid()) return false;
    TooltipItem::Close(eTTSide::Right);
    MsgBox::Notice(potion->m_Tbl->nValueMin == FillsUp
                       ? std::string(KW::Get(strFilled))
                       : Format(KW::Get(strGained), potion->m_Tbl->nFuncValue));
    // Comes after the message, which still reads the potion's table row: the last piece is reset
    // here.
    UseUp(potion);
    nBalance = nValue;
    if (CpUI_InvenItem::IsShow()) CpUI_InvenItem::m_This->UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    return true;
}

void Net_UseSpPotion(const USE_SP_POTION_RES_S_TO_C& recv) {
    Drink(recv.UseItem, User::data.nSp, recv.nSp, "STR_MSG_SPMSG03", "STR_MSG_SPMSG01");
}

static bool IsRepeated(const Shared<CStage>& stage) {
    // The stage may be null when the player isn't in one, so it is tested before its table is
    // read.
    if (!stage || !User::bAutoReplay) return false;
    eStageType type = stage->tbl->StageType;
    return type == eStageType::EndlessDungeon || type == eStageType::Labyrinth ||
           type == eStageType::EventDungeon;
}

void Net_UseApPotion(const USE_AP_POTION_RES_S_TO_C& recv) {
    if (!Drink(recv.UseItem, User::data.nAp, recv.nAp, "STR_MSG_APMSG03", "STR_MSG_APMSG01")) return;
    // What had stopped for the lack of it goes on.
    if (IsRepeated(Stage::m_Stage)) Party::StartReEnter();
}

// Growth and crafting

// The reply doesn't say whether it was a hero or a pet.
void Net_UpgradeUnit(const UPGRADE_UNIT_RES_S_TO_C& recv) {
    // The choice rests on m_eUpGradeUnit, which must still name what the request was for when the
    // reply arrives.
    bool bPet = UnitUpgrade::m_eUpGradeUnit == UnitUpgrade::eUpGradeUnit::Pet;
    (bPet ? UnitUpgrade::RecvUpgradePet : UnitUpgrade::RecvUpgradeUnit)(recv);
}

static bool IsTicket(const Shared<CItem>& item) {
    return item && item->IsValid() && item->m_Tbl->itemType == eItemType::ResetOptionTicket;
}

// Sorting may have moved it. Should its serial be unknown, the noted place counts while it holds a ticket.
static Shared<CItem> FindTicket() {
    using namespace CpResetItemOption;
    if (Shared<CItem> ticket = User::GetItem(m_ResetTicketSerial, eFromType::Inven); IsTicket(ticket))
        return ticket;
    // The noted place may be negative or lie behind the end of the bag, and neither may be used as
    // an index.
    if (m_nTicketIndex < 0 || m_nTicketIndex >= std::ssize(User::Item)) return nullptr;
    const Shared<CItem>& there = User::Item[m_nTicketIndex];
    return IsTicket(there) ? there : nullptr;
}

static bool ShowsItem(eTTSide side, std::int64_t Serial) {
    auto at = static_cast<std::size_t>(side);
    // The order matters: the item at that side is touched only once the tooltip is known to be
    // open and to show an item.
    return TooltipItem::IsShow(side) && TooltipItem::aTTType[at] == eTTType::Item &&
           TooltipItem::aItem[at]->m_Data.Serial == Serial;
}

void Net_ItemResetOption(const ITEM_RESET_OPTION_RES_S_TO_C& recv) {
    Shared<CItem> item = User::GetItem(recv.ItemData.Serial);
    if (!item) return;
    // A copy, made before the item is overwritten, keeps the old options. m_ResetItem below is the
    // live item with the new ones.
    Store::m_BaseItem = Shared<CItem>::Make(*item);
    // Both sets of options are emptied first, so that none of the old ones outlasts the update.
    item->m_aOption = {};
    item->m_aUpExOption = {};
    item->UpdateItem(recv.ItemData, item->m_Tbl);
    Store::m_ResetItem = item;
    User::data.nMoney = recv.nMoney;
    if (CpResetItemOption::m_eResetCostkind == CpResetItemOption::eResetCostKind::Ticket)
        if (Shared<CItem> ticket = FindTicket()) UseUp(ticket);

    CpUI_Store_Reward::Show(true, eRewardType::ItemReOption);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    // The tooltip is shown again where it already describes this item, on the right, and otherwise
    // on the left.
    eTTSide side = ShowsItem(eTTSide::Right, item->m_Data.Serial) ? eTTSide::Right : eTTSide::Left;
    TooltipItem::Show(item, TooltipItem::eUIState::Default, side);
}

}
