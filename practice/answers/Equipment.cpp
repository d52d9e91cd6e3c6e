/*
 * Puts things on heroes and takes them off. Each hero holds, slot by slot, the serial and the
 * table index of what he wears, and Wear writes both together. Requests are checked as a whole
 * first, so a refused one changes nothing.
 */
#include "data/tables/UnitTbl.h"
#include "net/protocol/Item.h"
#include "net/protocol/NetResult.h"
#include "player/model/CUnitInfo.h"
#include "practice/Answers.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"

// What heroes wear. It stays in the bag's list, and they name it.

namespace {

// None when he can't wear it, or the player has no such thing.
Row<CItemData> FitFor(const UNIT_DATA_S& hero, I64 serial) {
    Row<CItemData> row = RowOf(bag->Find(serial));
    return row && CUnitInfo::CanEquip(UnitTbl::GetData(hero.wIdx), row) ? row : nullptr;
}

void Wear(UNIT_DATA_S& hero, std::size_t nSlot, I64 serial) {
    const ITEM_DATA_S* item = bag->Find(serial);
    // Serial 0 empties the slot: no item is found, and the index becomes 0 too.
    hero.Equip[nSlot] = serial;
    hero.EquipIndex[nSlot] = item ? int(item->wIdx) : 0;
}

// Whoever has worn it gets what it takes the place of.
void PutOn(UNIT_DATA_S& hero, I64 serial) {
    // The item's type serves as the slot number. FitFor must not be null here, so the caller has
    // to have checked the serial before.
    auto nSlot = static_cast<std::size_t>(FitFor(hero, serial)->itemType);
    // Kept before the loop for the swap: if this hero wears 11 and another wears 22, putting on 22
    // leaves the other with 11, or with 0 if this slot was empty.
    I64 old = hero.Equip[nSlot];
    for (UNIT_DATA_S& other : heroes->units)
        if (other.Equip[nSlot] == serial) Wear(other, nSlot, old);
    Wear(hero, nSlot, serial);
}

}

static const Answers answers{
    [](const EQUIP_ITEM_REQ_C_TO_S& req) {
        EQUIP_ITEM_RES_S_TO_C res{{.nResult = I32(NET_RESULT::RES_FAILED)}, req.UnitSerial};
        UNIT_DATA_S* hero = heroes->Find(req.UnitSerial);
        // All serials are tested before the first is put on. A serial of 0 leaves its slot as it
        // is.
        for (I64 serial : req.aItemSerial)
            if (!hero || (serial != 0 && !FitFor(*hero, serial))) return res;
        for (I64 serial : req.aItemSerial)
            if (serial != 0) PutOn(*hero, serial);
        res.nResult = 0;
        return res;
    },
    [](const UNEQUIP_ITEM_REQ_C_TO_S& req) {
        UNEQUIP_ITEM_RES_S_TO_C res{
            {.nResult = I32(NET_RESULT::RES_FAILED)}, req.UnitSerial, req.byUnequipSlot};
        UNIT_DATA_S* hero = heroes->Find(req.UnitSerial);
        if (!hero) return res;
        constexpr int All = 255;
        List<std::size_t> slots;
        // Slots that are empty already aren't collected, so they need no place in the bag.
        for (std::size_t nSlot = 0; nSlot < hero->Equip.size(); ++nSlot)
            if (hero->Equip[nSlot] != 0 && (req.byUnequipSlot == All || req.byUnequipSlot == int(nSlot)))
                slots.push_back(nSlot);
        // Either everything fits or nothing is taken off.
        if (bag->FreePlaces() < std::ssize(slots)) return res;
        for (std::size_t nSlot : slots) Wear(*hero, nSlot, {});
        res.nResult = 0;
        return res;
    },
};
