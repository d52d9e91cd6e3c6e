/*
 * Sells the player more places for items, units, pets, cards and soul stones. Each button command
 * works out from the open window which kind is meant and calls ProcAddSlot, which takes limit,
 * price, request and texts from that kind's row in places. A yes to its question runs a command
 * again, and the box that is still open then tells ProcAddSlot to send instead of asking.
 */
#include "core/Def.h"
#include "inventory/InvenUnit.h"
#include "inventory/Kinds.h"
#include "net/Net.h"
#include "net/protocol/Card.h"
#include "net/protocol/Item.h"
#include "net/protocol/SoulStone.h"
#include "net/protocol/Unit.h"
#include "party/CpUI_Party.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// More places for what the player owns, for gems.

namespace {

// Gives one function per request type, so that the rows can hold them as plain function pointers.
template <class Request> void Send() { Net::SendOnce(Request()); }

struct Places {
    // A pointer to the member lets the constant table read the current count from User::data on
    // each use.
    U8 USER_DATA::*count;
    int nMost, nFirst, nEach; // places; the price grows from nFirst on
    int nGems;
    void (*send)();
    eCmd cmd; // that brings the player back here
    std::string_view strFull, strQuestion;
};
// By eAddSlot.
const Array<Places, 5> places{
    Places{&USER_DATA::byItemSlotCnt, Def::ITEM_SLOT_MAX, Def::ITEM_SLOT_START, Def::ITEM_ADD_SLOT_CNT,
           Def::ADD_ITEMSLOT_COST, Send<ADD_ITEMSLOT_REQ_C_TO_S>, eCmd::InvenItem_AddSlot, "STR_ADDSLOT_29_3",
           "STR_ADDITEMSLOT"},
    {&USER_DATA::byUnitSlotCnt, Def::UNIT_SLOT_MAX, Def::UNIT_SLOT_START, Def::UNIT_ADD_SLOT_CNT,
     Def::ADD_UNITSLOT_COST, Send<ADD_UNITSLOT_REQ_C_TO_S>, eCmd::InvenUnit_AddSlot, "STR_ADDSLOT_29_1",
     "STR_ADDUNITSLOT"},
    {&USER_DATA::byPetSlotCnt, Def::PET_SLOT_MAX, Def::PET_SLOT_START, Def::UNIT_ADD_SLOT_CNT,
     Def::ADD_UNITSLOT_COST, Send<ADD_PETSLOT_REQ_C_TO_S>, eCmd::InvenUnit_AddSlot, "STR_ADDSLOT_29_4",
     "STR_ADDPETSLOT"},
    {&USER_DATA::byCardSlotCnt, Def::CARD_SLOT_MAX, Def::CARD_SLOT_START, Def::CARD_ADD_SLOT_CNT,
     Def::ADD_CARDSLOT_COST, Send<ADD_CARDSLOT_REQ_C_TO_S>, eCmd::InvenCard_AddSlot, "STR_ADDSLOT_29_2",
     "STR_ADDCARDSLOT2"},
    {&USER_DATA::bySoulStoneSlotCnt, Def::SOUL_STONE_SLOT_MAX, Def::SOUL_STONE_SLOT_START,
     Def::SOUL_STONE_ADD_SLOT_CNT, Def::ADD_SOUL_STONE_SLOT_COST, Send<ADD_SOUL_STONE_SLOT_REQ_C_TO_S>,
     eCmd::InvenItem_AddSlot, "STR_SOUL20", "STR_SOUL23"},
};

}

int InvenItem::GetSlotPrice(eAddSlot kind, int nPlaces) {
    const Places& place = places[kind];
    // Only whole steps of nEach raise the price. If nFirst were 20, nEach 5 and nGems 10, then 20
    // places would give 10, 30 places (10 / 5 + 1) * 10 = 30, and 33 places still 30.
    return ((nPlaces - place.nFirst) / place.nEach + 1) * place.nGems;
}

void InvenItem::ProcAddSlot(eAddSlot kind) {
    const Places& place = places[kind];
    if (User::data.*place.count >= place.nMost) return MsgBox::Notice(KW::Get(place.strFull));
    int nPrice = GetSlotPrice(kind, User::data.*place.count);
    std::string strQuestion = Format(KW::Get(place.strQuestion), nPrice);
    // strQuestion is captured by reference, so the line added below for too few gems is part of
    // the text shown.
    auto ask = [&](eMsgBoxType type, eCmd yes) {
        MsgBox::Open(type, strQuestion, KW::Get("STR_ADDITEMSLOT_1"), yes, eCmd::CloseMsgBox, "default",
                     "default", "default", User::data.nGem, nPrice);
    };
    if (User::data.nGem < nPrice) {
        strQuestion += fmt::format("\n{}", KW::Get("STR_MESSAGE_27_35"));
        return ask(eMsgBoxType::BuyGem, eCmd::CloseMsgBox);
    }
    // By the time a yes gets here, the limit and the gems have been checked a second time.
    MsgBox::bShow() ? place.send() : ask(eMsgBoxType::UseGem, place.cmd);
}

// Where the buttons stand

void Cmd_InvenItem_AddSlot() {
    using enum InvenItem::eAddSlot;
    State state = OpenState();
    switch (state.tab) {
    case eShowType::ITEM: return state.work == eWork::Dismantle ? void() : InvenItem::ProcAddSlot(Item);
    case eShowType::CARD: return InvenItem::ProcAddSlot(Card);
    case eShowType::PIECE: return MsgBox::Notice(KW::Get("STR_PIECE_STR00"));
    case eShowType::SOULSTONE: return InvenItem::ProcAddSlot(SoulStone);
    default: return;
    }
}

void Cmd_InvenCard_AddSlot() { InvenItem::ProcAddSlot(InvenItem::eAddSlot::Card); }

void Cmd_InvenUnit_AddSlot() {
    using enum InvenItem::eAddSlot;
    // What InvenItem shows on its left goes before the unit window, and that before the party
    // window; with none of them open nothing happens.
    eInven shown = InvenItem::GetLeftUIState();
    if (shown == eInven::eSoulStone) return InvenItem::ProcAddSlot(SoulStone);
    if (shown == eInven::eCard) return InvenItem::ProcAddSlot(Card);
    if (InvenUnit::IsShow()) return InvenItem::ProcAddSlot(Unit);
    if (!CpUI_Party::IsShow()) return;
    InvenItem::ProcAddSlot(CpUI_Party::ListState == CpUI_Party::eListState::Pet ? Pet : Unit);
}
