/*
 * Takes the server's replies about possessions, writes them into User and has the screens follow.
 * The table at the end ties each message to its handler. Balances and numbers of places come as
 * new totals and replace the old values, so nothing is added up here. More places and potions both
 * end in RedrawPossessions, after the data has changed. A potion also goes through TakeAway, which
 * selling uses too, so that picks and panels keep in step with the stack.
 */
#include "battle/Stage.h"
#include "inventory/Kinds.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "net/Handler.h"
#include "net/protocol/Unit.h"
#include "party/CpUI_Party.h"
#include "party/Party.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/Store.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipSoulScroll.h"
#include "ui/MsgBox.h"

namespace Net {

using enum NET_RESULT;

static void RecvAddUnit(const ADD_UNIT_RES_S_TO_C& recv) {
    // The row decides whether the newcomer is kept as a pet or as a hero. Without a row for the
    // index nothing is added.
    Row<CUnitData> row = UnitTbl::GetData(recv.Unit.wIdx);
    if (!row) return;
    if (row->unitDataType == eUnitDataType::Pet)
        User::AddPet(recv.Unit, true);
    else
        User::AddUnit(recv.Unit, true);

    constexpr int Revealed = 1;
    // While CpUI_Reward_ExtractUnit exists, the newcomer isn't queued here. Otherwise its row
    // joins the queue, and the showing is started from here unless CpUI_Store_Reward is open; then
    // the row just waits in the queue.
    if (recv.byType == Revealed && !CpUI_Reward_ExtractUnit::m_This) {
        Store::m_aEventUnitTbl.push_back(row);
        if (!CpUI_Store_Reward::IsShow()) Store::ProcShowEventUnit();
    }
    if (CpUI_Party::IsShow()) CpUI_Party::m_This->UpdateUI();
}

// More places

template <class Record> static void AddPlaces(U8& bySlotCnt, const Record& recv) {
    // The reply's count is the new total: with 40 places and a reply of 45, 45 is stored. The
    // field has eight bits, so totals up to 255 fit. The gems are likewise what is left after
    // paying.
    bySlotCnt = static_cast<std::uint8_t>(recv.wCount);
    User::SetMoney(eMoneyType::Gem, recv.nGem);
    RedrawPossessions();
}

static void RecvAddUnitSlot(const ADD_UNITSLOT_RES_S_TO_C& recv) {
    AddPlaces(User::data.byUnitSlotCnt, recv);
}
static void RecvAddPetSlot(const ADD_PETSLOT_RES_S_TO_C& recv) { AddPlaces(User::data.byPetSlotCnt, recv); }
static void RecvAddItemSlot(const ADD_ITEMSLOT_RES_S_TO_C& recv) {
    AddPlaces(User::data.byItemSlotCnt, recv);
}
static void RecvAddCardSlot(const ADD_CARDSLOT_RES_S_TO_C& recv) {
    AddPlaces(User::data.byCardSlotCnt, recv);
}
static void RecvAddSoulStoneSlot(const ADD_SOUL_STONE_SLOT_RES_S_TO_C& recv) {
    AddPlaces(User::data.bySoulStoneSlotCnt, recv);
}

// Potions

static void TellOf(const CItemData& potion, std::string_view strFilled, std::string_view strGained) {
    // A potion with this nValueMin gets the fixed text; for any other, nFuncValue is put into the
    // text for a gain.
    constexpr int FillsUp = 6;
    TooltipItem::Close(eTTSide::Right);
    MsgBox::Notice(potion.nValueMin == FillsUp ? std::string(KW::Get(strFilled))
                                               : Format(KW::Get(strGained), potion.nFuncValue));
}

// The new balance of what the potion fills up. False when the player has no such potion, or does something
// else by now.
static bool Drink(std::int64_t Serial, I32& nBalance, int nValue, std::string_view strFilled,
                  std::string_view strGained) {
    // The balance is taken over before the potion is looked up, so it is right even when the
    // potion can't be found any more.
    nBalance = nValue;
    Shared<CItem> potion = User::GetItem(Serial, eFromType::Inven);
    // Settled before TakeAway, because taking the last potion changes the very thing that is asked
    // about here.
    bool bGoesOn = potion && potion->IsValid() && IsAwaited();
    if (bGoesOn) TellOf(*potion->m_Tbl, strFilled, strGained);
    // One is drunk for each reply: a stack of 5 goes on with 4, and a last one with 0, which
    // TakeAway treats as gone. This happens even if the player does something else by now; just
    // the notice is left out.
    if (potion) TakeAway(KindOf(eShowType::ITEM), Serial, potion->m_Data.nCount - 1);
    RedrawPossessions();
    return bGoesOn;
}

static void RecvUseSpPotion(const USE_SP_POTION_RES_S_TO_C& recv) {
    Drink(recv.UseItem, User::data.nSp, recv.nSp, "STR_MSG_SPMSG03", "STR_MSG_SPMSG01");
}

static void RecvUseApPotion(const USE_AP_POTION_RES_S_TO_C& recv) {
    // Drink has stored the balance and drawn everything again even when it returns false; what is
    // skipped is going on with the battle.
    if (!Drink(recv.UseItem, User::data.nAp, recv.nAp, "STR_MSG_APMSG03", "STR_MSG_APMSG01")) return;
    // What had stopped for the lack of it goes on: before a battle. Whoever is in one walks on there.
    const Shared<CStage>& stage = Stage::m_Stage;
    // Entering again needs all of it: the party screen, the automatic replay switched on, a stage
    // that is still known, and a type of stage that can be replayed.
    bool bBefore = UIMgr::CurUIState() == eUI::Party;
    if (bBefore && User::bAutoReplay && stage && StageTbl::CanReplay(stage->tbl->StageType))
        Party::StartReEnter();
}

// Equipping, and taking off an item, run Nothing when they succeed, so no possession is changed by
// those replies here. They also name OrTakenBack where the other requests of the player name
// OrReason.
static const Handlers inventory{
    On<ADD_UNIT_RES_S_TO_C>("Net_AddUnit", RecvAddUnit),
    On<ADD_UNITSLOT_RES_S_TO_C>("Net_AddUnitSlot", RecvAddUnitSlot, OrReason),
    On<ADD_PETSLOT_RES_S_TO_C>("Net_AddPetSlot", RecvAddPetSlot, OrReason),
    On<ADD_ITEMSLOT_RES_S_TO_C>("Net_AddItemSlot", RecvAddItemSlot, OrReason),
    On<ADD_CARDSLOT_RES_S_TO_C>("Net_AddCardSlot", RecvAddCardSlot, OrReason),
    On<ADD_SOUL_STONE_SLOT_RES_S_TO_C>("Net_AddSoulStoneSlot", RecvAddSoulStoneSlot, OrReason),
    On<USE_AP_POTION_RES_S_TO_C>("Net_UseApPotion", RecvUseApPotion, OrReason),
    On<USE_SP_POTION_RES_S_TO_C>("Net_UseSpPotion", RecvUseSpPotion, OrReason),
    On<ADD_ITEM_RES_S_TO_C>("Net_AddItem", [](const auto& recv) { User::AddItem(recv.Item, true); }),
    On<ADD_CARD_RES_S_TO_C>("Net_AddCard", [](const auto& recv) { User::AddCard(recv.Card, true); },
                            {.strLog = "Net_AddCard"}),
    On<ADD_ESSENCE_RES_S_TO_C>("Net_AddEssence",
                               [](const auto& recv) { User::AddEssence(recv.Essence, true); }),
    On<ADD_PIECE_RES_S_TO_C>("Net_AddPiece", [](const auto& recv) { User::AddPiece(recv.Piece, true); }),
    On<ADD_MEDAL_RES_S_TO_C>("Net_AddMedal", [](const auto& recv) { User::AddMedal(recv.Medal, true); }),
    On<ADD_SOUL_STONE_RES_S_TO_C>("Net_AddSoulStone",
                                  [](const auto& recv) { User::AddSoulStone(recv.SoulStone, true); }),
    On<SELL_ITEM_RES_S_TO_C>("Net_SellItem", InvenItem::RecvSellItemRes, OrReason),
    On<DISMANTLE_ITEM_RES_S_TO_C>("Net_DismantleItem", InvenItem::RecvDismantleItemRes, OrReason),
    On<SELL_CARD_RES_S_TO_C>("Net_SellCard", InvenItem::RecvSellCardRes, OrReason),
    On<EQUIP_ITEM_RES_S_TO_C>("Net_EquipItem", Nothing, OrTakenBack),
    On<UNEQUIP_ITEM_RES_S_TO_C>("Net_UnequipItem", Nothing, OrTakenBack),
    On<EQUIP_SOULSTONE_RES_S_TO_C>("Net_EquipSoulStone", Nothing, OrTakenBack),
    On<UNEQUIP_SOULSTONE_RES_S_TO_C>("Net_UnequipSoulStone", TooltipSoulScroll::RecvStoneTakenOut, OrReason),
    On<SOULSCORLL_UNLOCK_RES_S_TO_C>("Net_SoulScrollUnlock", TooltipSoulScroll::RecvPlaceUnlocked, OrReason),
};

}
