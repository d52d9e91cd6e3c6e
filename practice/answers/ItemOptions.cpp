/*
 * Handles two requests about the player's equipment. Dismantling spends the item, takes it off its
 * wearer and wins a source chosen by its grade. Resetting takes gold or a ticket first and then
 * gives the item new options. Both go through Equipment, which turns away everything else before
 * anything is spent.
 */
#include "net/protocol/Item.h"
#include "net/protocol/NetResult.h"
#include "player/model/CItem.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

// Equipment that is broken down into a source, and equipment that gets other options.

namespace {

// None for what isn't equipment of the player's.
Row<CItemData> Equipment(const ITEM_DATA_S* item) {
    Row<CItemData> row = RowOf(item);
    return row && IsEquipment(*row) ? row : nullptr;
}

struct Source {
    std::string_view code;
    int count;
};
Source SourceOf(const CItemData& item) {
    constexpr Source sources[] = {{"Source001", 2}, {"Source001", 5}, {"Source002", 3},
                                  {"Source002", 6}, {"Source003", 4}, {"Source004", 3}};
    // The grade is the index, so it must lie between 0 and 5, and a further grade would need an
    // entry of its own. Grade 2 gives three of Source002.
    return sources[static_cast<std::size_t>(item.nGrade)];
}

void TakeOff(I64 unit, I64 item) {
    UNIT_DATA_S* wearer = heroes->Find(unit);
    // A unit that isn't found ends the loop at once, so an item that nobody wears is fine. Equip
    // and EquipIndex are cleared together to keep the slot consistent.
    for (int slot = 0; wearer && slot < std::ssize(wearer->Equip); ++slot)
        if (wearer->Equip[slot] == item) wearer->Equip[slot] = wearer->EquipIndex[slot] = 0;
}

bool PayForOptions(const ITEM_RESET_OPTION_REQ_C_TO_S& req, const ITEM_DATA_S& item, const CItemData& row) {
    enum { Gold, Ticket };
    // Any flag other than 0 means payment by ticket.
    if (req.byUseFlag == Gold)
        return player->Pay(&USER_DATA_S::nMoney,
                           CItem::CalcResetOptionCost(int(row.nGrade), item.byUpgrade, item.byState));
    Row<CItemData> ticket = RowOf(bag->Find(req.TicketSerial));
    // The type is checked before spending, or any item named in the request could be used up as a
    // ticket.
    return ticket && ticket->itemType == eItemType::ResetOptionTicket && bag->Spend(req.TicketSerial, 1);
}

}

static const Answers answers{
    [](const ITEM_DISMANTLE_REQ_C_TO_S& req) -> ITEM_DISMANTLE_RES_S_TO_C {
        Row<CItemData> row = Equipment(bag->Find(req.SourceSerial));
        // The row is fetched before the item is spent, because its grade still decides the source
        // afterwards.
        if (!row || !bag->Spend(req.SourceSerial, 1)) return {{I32(NET_RESULT::RES_INVALID_ITEM_SERIAL)}};
        TakeOff(req.UnitSerial, req.SourceSerial);
        Source source = SourceOf(*row);
        I64 result = bag->Win(source.code, source.count).Serial;
        Happened(eQuestGoal::Item_Dismantle);
        return {.UnitSerial = req.UnitSerial,
                .byEquipSlot = req.byEquipSlot,
                .ResultItem = *bag->Find(result),
                .RemoveItem = req.SourceSerial};
    },
    [](const ITEM_RESET_OPTION_REQ_C_TO_S& req) -> ITEM_RESET_OPTION_RES_S_TO_C {
        ITEM_DATA_S* item = bag->Find(req.ItemSerial);
        Row<CItemData> row = Equipment(item);
        if (!row) return {{I32(NET_RESULT::RES_INVALID_ITEM_SERIAL)}};
        // The last check: new options are given only once the gold or the ticket has been taken.
        if (!PayForOptions(req, *item, *row)) return {{I32(NET_RESULT::RES_NEED_MORE_MONEY)}};
        item = bag->Find(req.ItemSerial); // a ticket that has gone may have moved it
        GiveNewOptions(*item);
        return {.ItemData = *item, .nMoney = player->data.nMoney};
    },
};
