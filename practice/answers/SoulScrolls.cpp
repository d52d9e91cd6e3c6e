/*
 * Opens the places of the soul scrolls, sets a scroll's type and puts stones in or takes them out.
 * Scrolls hold only serials, with 0 for an empty place; the stones themselves stay in the bag.
 * Every request is checked for page and slot before anything is indexed, and a stone lies in one
 * place at most, since TakeOutOfAll runs before it is set.
 */
#include "net/protocol/User.h"
#include "player/model/CSoulScroll.h"
#include "practice/Answers.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

#include <ranges>

// The game changes its soul scrolls at once. What the player isn't entitled to is refused.

namespace {

constexpr int Pages = 4, Slots = 5;
enum { Open, Locked };

bool IsPlace(int page, int slot) { return page >= 0 && page < Pages && slot >= 0 && slot < Slots; }

// Only ever opens, so places bought with gems stay open whatever the level.
void OpenWhatTheLevelReaches() {
    for (int page = 0; page < Pages; ++page)
        for (int slot = 0; slot < Slots; ++slot)
            if (player->data.byLevel >= SoulScrollPlaces[page][slot].nLevel)
                bag->soulScrolls[page].aLock[slot] = Open;
}

// A stone's subtype is the slot it belongs to: subtype 2 fits only slot 2, on every page.
bool FitsInto(int slot, I64 serial) {
    Row<CItemData> row = RowOf(bag->Find(serial));
    return row && row->itemType == eItemType::SoulStone && row->nSubType == slot;
}

void TakeOutOfAll(I64 serial) {
    for (SOUL_SCROLL_DATA_S& scroll : bag->soulScrolls) std::ranges::replace(scroll.aEquip, serial, I64(0));
}

}

static const Answers answers{
    // The game doesn't ask for them.
    [](const USERINFO_REQ_C_TO_S&) {
        OpenWhatTheLevelReaches();
        return SOULSCROLL_RES_S_TO_C{.aSoulScroll = bag->soulScrolls};
    },
    [](const SOULSCROLL_UNLOCK_REQ_C_TO_S& req) {
        auto res = Refused<SOULSCORLL_UNLOCK_RES_S_TO_C>(NET_RESULT::RES_FAILED);
        if (!IsPlace(req.byIdx, req.byUnlockSlot)) return res;
        U8& lock = bag->soulScrolls[req.byIdx].aLock[req.byUnlockSlot];
        // An open place fails here before Pay, so it can't be paid for again.
        if (lock != Locked ||
            !player->Pay(&USER_DATA_S::nGem, SoulScrollPlaces[req.byIdx][req.byUnlockSlot].nGem))
            return res;
        lock = Open;
        return SOULSCORLL_UNLOCK_RES_S_TO_C{.aSoulScroll = bag->soulScrolls};
    },
    [](const SOULSCROLL_STAGE_REQ_C_TO_S& req) {
        bool isTaken =
            std::ranges::any_of(bag->soulScrolls, [&](auto& scroll) { return scroll.byType == req.byType; });
        // A type belongs to one scroll at a time; if any has it, nothing changes. Slot 0 always
        // exists, so IsPlace tests just the page.
        if (IsPlace(req.byIdx, 0) && !isTaken) bag->soulScrolls[req.byIdx].byType = req.byType;
    },
    [](const EQUIP_SOULSTONE_REQ_C_TO_S& req) {
        OpenWhatTheLevelReaches();
        auto isRight = [&](int slot) {
            I64 serial = req.aItemSerial[slot];
            return serial == 0 || (bag->soulScrolls[req.byIdx].aLock[slot] == Open && FitsInto(slot, serial));
        };
        // The page is checked first, as isRight uses it as an index. All slots are checked before
        // one is changed, so a refused request leaves every scroll as it was.
        if (!IsPlace(req.byIdx, 0) || !std::ranges::all_of(std::views::iota(0, Slots), isRight))
            return Refused<EQUIP_SOULSTONE_RES_S_TO_C>(NET_RESULT::RES_FAILED);
        for (int slot = 0; slot < Slots; ++slot) {
            I64 serial = req.aItemSerial[slot];
            // 0 leaves the place as it is; taking a stone out has its own request, which costs
            // money.
            if (serial == 0) continue;
            // The other way round, it would take out the stone just put in.
            TakeOutOfAll(serial);
            bag->soulScrolls[req.byIdx].aEquip[slot] = serial;
            Happened(eQuestGoal::SoulStone_Equip);
        }
        return EQUIP_SOULSTONE_RES_S_TO_C();
    },
    [](const UNEQUIP_SOULSTONE_REQ_C_TO_S& req) {
        constexpr int Base = 5000;
        auto res = Refused<UNEQUIP_SOULSTONE_RES_S_TO_C>(NET_RESULT::RES_FAILED);
        if (!IsPlace(req.byIdx, req.byUnequipSlot)) return res;
        I64& set = bag->soulScrolls[req.byIdx].aEquip[req.byUnequipSlot];
        // The request has to name the stone that really lies there.
        ITEM_DATA_S* stone = set == req.aItemSerial ? bag->Find(set) : nullptr;
        if (!stone ||
            !player->Pay(&USER_DATA_S::nMoney, Base + Base * int(ItemTbl::GetData(stone->wIdx)->nGrade)))
            return res;
        set = 0;
        // The reply began as a refusal; this turns it into a success.
        res.nResult = 0;
        return res;
    },
};
