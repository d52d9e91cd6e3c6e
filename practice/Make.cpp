/*
 * Makes heroes, items and cards from the game's tables. What varies in them is worked out from the
 * serial, so the same serial gives the same options and value again. LoadContent must have run
 * before, and the codes must be in the tables. Roll draws its own number from the account, while
 * the other functions get theirs from the caller.
 */
#include "practice/Make.h"

#include "core/resources/ResourceMgr.h"
#include "data/Tables.h"
#include "data/tables/ExpTbl.h"
#include "data/tables/ItemOptionTbl.h"
#include "data/tables/ItemTbl.h"
#include "data/tables/UnitTbl.h"
#include "platform/app/Folders.h"
#include "platform/tasks/WallClock.h"
#include "practice/Account.h"

void LoadContent(const std::filesystem::path& content) {
    Folders::SetBuiltIn(content / "builtin");
    for (std::string_view name : {"datatable", "unit", "effect"}) {
        std::string bundle(name);
        ResourceMgr::AddBundle(bundle, OpenBundleFile(bundle, content / "bundles" / (bundle + ".archive")));
    }
    // The tables come last, when the bundles are in place.
    for (const TableInfo& table : DataTblMgr::AllTables()) table.Load();
}

std::int64_t Now() { return WallClock::Now(); }

// Neighbours have nothing to do with one another: a box is drawn, and then what is in it.
static std::int64_t LuckOf(std::int64_t number) {
    // Unsigned, because the products are meant to wrap round. The last shift clears the top bit,
    // so the result is not negative and its remainder can serve as an index.
    auto luck = static_cast<std::uint64_t>(number) * 0x9E3779B97F4A7C15;
    luck = (luck ^ luck >> 30) * 0xBF58476D1CE4E5B9;
    luck = (luck ^ luck >> 27) * 0x94D049BB133111EB;
    return static_cast<std::int64_t>((luck ^ luck >> 31) >> 1);
}

// Gives 0 to nSides - 1, and nSides must be above 0. Each roll uses up a serial, so a saved
// account goes on with new numbers.
int Roll(int nSides) { return static_cast<int>(LuckOf(Account::NextSerial()) % nSides); }

UNIT_DATA_S MakeUnit(std::int64_t serial, std::string_view code, int level, int enchant, int upgrade) {
    Row<CUnitData> row = UnitTbl::GetData(code);
    UNIT_DATA_S unit;
    unit.wIdx = row->wIdx;
    unit.Serial = serial;
    unit.byLevel = level;
    // The experience that this grade needs for the level, so that the two agree.
    unit.nExp = UnitExpTbl::GetData(level)->aNeedTotalExp[row->grade];
    unit.byEnchant = enchant;
    unit.byUpgrade = upgrade;
    unit.wMedalLevel = row->unitDataType == eUnitDataType::Pet ? 0 : 1;
    // One level more for every 20 of the hero: 1 up to level 19, and 4 at level 70.
    unit.aSkillLevel = Each{1 + level / 20};
    unit.tDate = Now() - Day;
    return unit;
}

// One of seven places from the least to the most.
static float Between(float least, float most, std::int64_t luck) {
    // Six steps have seven ends. From 10 to 40, a luck of 3 gives 25, 6 gives 40, and 7 begins
    // again at 10.
    constexpr int Steps = 6;
    return least + (most - least) * static_cast<float>(luck % (Steps + 1)) / Steps;
}

// One number decides both things: the remainder picks the option and the quotient its value. With
// three possible options, luck 7 takes the one at index 1 and place 2 of the seven, so 21 numbers
// in a row meet each combination once. Where nothing is possible, type and value stay as the
// caller set them.
void GiveOption(std::string_view strOption, std::int64_t luck, U8& type, F32& value) {
    Row<CItemOptionData> row = ItemOptionTbl::GetData(strOption);
    if (!row) return;
    List<CItemOptionRateInfo> possible;
    // The rate only decides whether an option can come at all. Those that can are equally likely.
    std::ranges::copy_if(row->aOption, std::back_inserter(possible),
                         [](auto& option) { return option.nRate > 0; });
    if (possible.empty()) return;
    const CItemOptionRateInfo& option = possible[luck % std::ssize(possible)];
    type = option.nOption;
    value = Between(option.fMin, option.fMax, luck / std::ssize(possible));
}

static void GiveOptions(auto& owned, const CItemData& row, std::int64_t number) {
    // 255 remains in each place that gets no option.
    owned.aOptionType = Each{255};
    // Each place has a number of its own. With four places, item 5 uses 20 to 23 and item 6 uses
    // 24 to 27.
    for (int i = 0; i < std::ssize(row.aItemOpt); ++i)
        GiveOption(row.aItemOpt[i].option, LuckOf(number * std::ssize(row.aItemOpt) + i),
                   owned.aOptionType[i], owned.aOptionValue[i]);
}

ITEM_DATA_S MakeItem(std::int64_t serial, std::string_view code, int count) {
    Row<CItemData> row = ItemTbl::GetData(code);
    ITEM_DATA_S item;
    item.wIdx = row->wIdx;
    item.Serial = serial;
    item.nCount = count;
    item.nValue = ToWhole<int>(Between(float(row->nValueMin), float(row->nValueMax), serial));
    item.tDate = Now() - Day;
    item.bLock[1] = 1; // the second socket is for sale
    item.aUpExOptionType = Each{255};
    GiveOptions(item, *row, serial);
    return item;
}

void GiveNewOptions(ITEM_DATA_S& item) {
    // Counted first, since the count goes into the number: item 500 at its second change draws
    // from 502.
    item.byState += 1;
    GiveOptions(item, *ItemTbl::GetData(item.wIdx), item.Serial + item.byState);
}

CARD_DATA_S MakeCard(std::int64_t serial, std::string_view code) {
    Row<CItemData> row = ItemTbl::GetData(code);
    CARD_DATA_S card;
    card.wIdx = row->wIdx;
    card.Serial = serial;
    card.tDate = Now() - Day;
    GiveOptions(card, *row, serial);
    return card;
}

// Weapons and armour are for one class each, and all equipment comes in three qualities.
static Array<std::string, 4> EquipmentFor(const CUnitData& hero) {
    // The letters stand in the order of eClassType, whose value is the index here.
    constexpr std::string_view classes = "DASM";
    bool fightsInFront = hero.classType == eClassType::Defencer || hero.classType == eClassType::Attacker;
    char forClass = classes[static_cast<std::size_t>(hero.classType)], variant = fightsInFront ? 'A' : 'B';
    // Class letter A, variant A and quality 2 give WeapA0002, ArmoA0002, NeckA0002 and RingA0002.
    int quality = hero.grade >= eGrade::Legend ? 5 : hero.grade >= eGrade::Rare ? 2 : 0;
    return {fmt::format("Weap{}000{}", forClass, quality), fmt::format("Armo{}000{}", forClass, quality),
            fmt::format("Neck{}000{}", variant, quality), fmt::format("Ring{}000{}", variant, quality)};
}

// Needs a unit whose wIdx is set, and writes the serials and table indexes of the four pieces into
// it. It takes four serials, in the order of the slots.
Array<ITEM_DATA_S, 4> MakeEquipment(UNIT_DATA_S& unit, const std::function<std::int64_t()>& nextSerial) {
    Array<ITEM_DATA_S, 4> worn;
    Array<std::string, 4> codes = EquipmentFor(*UnitTbl::GetData(unit.wIdx));
    for (int slot = 0; slot < std::ssize(codes); ++slot) {
        worn[slot] = MakeItem(nextSerial(), codes[slot]);
        unit.Equip[slot] = worn[slot].Serial;
        unit.EquipIndex[slot] = worn[slot].wIdx;
    }
    return worn;
}
