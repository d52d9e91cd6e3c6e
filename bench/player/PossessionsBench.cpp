/*
 * Builds a full account as pages from the server and times three things: resetting the player,
 * receiving those pages, and choosing the best item for a hero. LoadTables registers the few kinds
 * of items and units that the entries name by index. Account fills lists and cuts them with
 * PagesOf, and Receive hands the pages to User, whose state is shared by the whole process.
 * InitPlayer has to run before Receive, to reset that state and set the slot counts.
 */
#include "core/Def.h"
#include "player/Possessions.h"
#include "player/Replies.h"
#include "player/model/CItem.h"
#include "tooltips/TooltipUnit.h"

#include <benchmark/benchmark.h>

// The possessions of a player who has everything: 150 heroes with four items each, 50 pets, 750 items with
// two cards each, and all else that there is room for.

namespace {

// LoadTables numbers its items from 1 in the order of its kinds, so these constants and that array
// must keep the same order.
constexpr int Sword = 1, Card = 2, Piece = 3, Stone = 4;
constexpr int Hero = 1, Pet = 2;

void LoadTables() {
    // The static flag makes the tables fill once in a process, however often this is called. The
    // arrays are static too, so the entries outlive the call.
    static const bool loaded = [] {
        static Array<CItemData, 4> items;
        static constexpr std::pair<const char*, eItemType> kinds[] = {{"Sword", eItemType::Weapon},
                                                                      {"Card", eItemType::Card},
                                                                      {"Piece", eItemType::Piece},
                                                                      {"Stone", eItemType::SoulStone}};
        for (int i = 0; i < std::ssize(items); ++i) {
            items[i].wIdx = static_cast<std::uint16_t>(i + 1);
            std::tie(items[i].code, items[i].itemType) = kinds[i];
            ItemTbl::Add(items[i]);
        }
        static Array<CUnitData, 2> units;
        units[0].wIdx = Hero;
        units[0].Code = "Hero";
        units[1].wIdx = Pet;
        units[1].Code = "Pet";
        units[1].unitDataType = eUnitDataType::Pet;
        for (const CUnitData& unit : units) UnitTbl::Add(unit);
        return true;
    }();
    benchmark::DoNotOptimize(loaded);
}

ITEM_DATA MakeItem(int wIdx, std::int64_t serial) {
    ITEM_DATA item;
    item.wIdx = wIdx;
    item.Serial = serial;
    item.nCount = 1;
    // Scatters the dates so that they do not follow the serials: serial 1 gets 856 and serial 2
    // gets 703. As 1009 is prime, 750 items in a row have no date twice.
    item.tDate = serial * 7919 % 1009;
    item.aOptionType = {U8(eOptionEff::AD), U8(eOptionEff::AP), U8(eOptionEff::GainGold),
                        U8(eOptionEff::GainItem)};
    // Values run from 0 to 16; serial 1 gets 14, 15, 16 and 0.
    for (int i = 0; i < 4; ++i) item.aOptionValue[i] = static_cast<float>((serial * 31 + i) % 17);
    // Sword 1 holds cards 10,002 and 10,003, and sword 750 holds 11,500 and 11,501. Account
    // numbers its cards to match.
    if (wIdx == Sword) item.CardSerial = {I64(10'000 + 2 * serial), I64(10'001 + 2 * serial)};
    return item;
}

// Pages as the server sends them.
template <class Page, class Entry, std::size_t N>
List<Page> PagesOf(const List<Entry>& entries, Array<Entry, N> Page::*field) {
    List<Page> pages;
    for (std::size_t i = 0; i < entries.size(); ++i) {
        if (i % N == 0) pages.emplace_back();
        (pages.back().*field)[i % N] = entries[i];
        // Overwritten with each entry, so it ends as the number in the page: 120 entries in pages
        // of 50 give 50, 50 and 20. An empty list gives no page at all.
        pages.back().wCount = i % N + 1;
    }
    return pages;
}

struct Account {
    List<UNITINVEN_RES_S_TO_C> heroes;
    List<PETINVEN_RES_S_TO_C> pets;
    List<ITEMINVEN_RES_S_TO_C> items;
    List<CARDINVEN_RES_S_TO_C> cards;
    List<PIECEINVEN_RES_S_TO_C> pieces;
    List<SOULSTONEINVEN_RES_S_TO_C> stones;

    Account() {
        List<UNIT_DATA> units, petUnits;
        for (int i = 0; i < Def::UNIT_SLOT_MAX; ++i) {
            UNIT_DATA& unit = units.emplace_back();
            unit.wIdx = Hero;
            unit.Serial = i + 1;
            // Hero 0 wears items 1 to 4 and hero 149 wears 597 to 600, so 150 of the 750 swords
            // are left for ChooseBestOf150Items.
            for (int slot = 0; slot < 4; ++slot) unit.Equip[slot] = 1 + i * 4 + slot;
        }
        for (int i = 0; i < Def::PET_SLOT_MAX; ++i) {
            petUnits.emplace_back().wIdx = Pet;
            petUnits.back().Serial = i + 1;
        }
        List<ITEM_DATA> swords, pieceItems, stoneItems;
        for (int i = 1; i <= 750; ++i) swords.push_back(MakeItem(Sword, i));
        for (int i = 1; i <= Def::PIECE_SLOT_MAX; ++i) pieceItems.push_back(MakeItem(Piece, i));
        for (int i = 1; i <= Def::SOUL_STONE_SLOT_MAX; ++i) stoneItems.push_back(MakeItem(Stone, i));
        List<CARD_DATA> allCards;
        // Serials run from 10,002 to 11,601: the first 1,500 are in the swords, and the last 100
        // are in none.
        for (int i = 0; i < 1600; ++i) {
            allCards.emplace_back().wIdx = Card;
            allCards.back().Serial = 10'002 + i;
        }
        heroes = PagesOf(units, &UNITINVEN_RES_S_TO_C::aUnit);
        pets = PagesOf(petUnits, &PETINVEN_RES_S_TO_C::aUnit);
        // The end is marked on the last page of pets, so there must be at least one pet.
        pets.back().byEnd = 1;
        items = PagesOf(swords, &ITEMINVEN_RES_S_TO_C::aItem);
        cards = PagesOf(allCards, &CARDINVEN_RES_S_TO_C::aCard);
        pieces = PagesOf(pieceItems, &PIECEINVEN_RES_S_TO_C::aPiece);
        stones = PagesOf(stoneItems, &SOULSTONEINVEN_RES_S_TO_C::aSoulStone);
    }

    // In this order heroes name items, and items name cards, that arrive only in later pages.
    void Receive() const {
        for (auto& page : heroes) User::RecvUnitData(page);
        for (auto& page : pets) User::RecvPetData(page);
        for (auto& page : items) User::RecvItemData(page);
        for (auto& page : cards) User::RecvCardData(page);
        for (auto& page : pieces) User::RecvPieceData(page);
        for (auto& page : stones) User::RecvSoulStoneData(page);
    }
};

void InitPlayer() {
    LoadTables();
    User::Init();
    User::data.byUnitSlotCnt = Def::UNIT_SLOT_MAX;
    User::data.byPetSlotCnt = Def::PET_SLOT_MAX;
    User::data.byItemSlotCnt = Def::ITEM_SLOT_MAX;
    User::data.byCardSlotCnt = Def::CARD_SLOT_MAX;
}

void EmptyAccount(benchmark::State& state) {
    LoadTables();
    for (auto _ : state) User::Init();
}
BENCHMARK(EmptyAccount)->Unit(benchmark::kMillisecond);

void FillFullAccount(benchmark::State& state) {
    Account account;
    for (auto _ : state) {
        state.PauseTiming();
        InitPlayer();
        state.ResumeTiming();
        account.Receive();
    }
    // Here -1 means that no slot is free. Anything else shows that the pages did not fill the
    // account, and the run is reported as an error.
    if (User::FindEmptyItemSlot() != -1 || User::FindEmptySlot() != -1)
        state.SkipWithError("places are left");
}
BENCHMARK(FillFullAccount)->Unit(benchmark::kMillisecond);

// Another order each time, so that the list is never sorted already.
void ChooseBestOf150Items(benchmark::State& state) {
    InitPlayer();
    Account().Receive();
    TooltipUnit::m_UnitInfo = User::m_aUnit[0];
    int sort = 0;
    for (auto _ : state) {
        sort = (sort + 1) % 3;
        benchmark::DoNotOptimize(
            User::GetBestItem(TooltipUnit::m_UnitInfo, eEquipSlot::Weapon, eSortBestItem(sort)));
    }
}
BENCHMARK(ChooseBestOf150Items)->Unit(benchmark::kMicrosecond);

}
