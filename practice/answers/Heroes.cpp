/*
 * Keeps the player's heroes and pets in two lists, and answers the requests to show, sell,
 * extract, buy and choose them. Begin and Lend fill the lists from the tables of codes below.
 * Selling and extracting share TakeAway, which copies each unit out before it is removed, so that
 * its price or essence can still be worked out. Buying goes through the bag, and the new unit is
 * then found here by its serial. Who stands for the player is kept as a serial and looked up when
 * needed.
 */
#include "practice/answers/Heroes.h"

#include "battle/units/SkillSys.h"
#include "core/Def.h"
#include "data/tables/UnitTbl.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/Unit.h"
#include "net/protocol/User.h"
#include "practice/Make.h"
#include "practice/Pages.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

namespace {

// One entry of the tables below. What an entry leaves out keeps its default: a bare code makes a
// unit of level 1 without enchant or upgrade.
struct Hero {
    std::string_view code;
    int level = 1, enchant = 0, upgrade = 0;
};

// They are ready to learn something.
constexpr Hero FirstHeroes[] = {{"Keld00000", 2}, {"Mordet000", 2}, {"Dunho0000", 2}, {"Sivra0000", 2}};

// Each five of the first fifteen make a party.
constexpr Hero Lent[] = {
    {"Keld00005", 70, 8, 1},
    {"Mordet005", 72, 10, 2},
    {"Sivra0005", 70, 7},
    {"Dunho0005", 66, 4},
    {"Lunelle05", 61, 3},
    {"Falgrove4", 60, 2},
    {"Veyra0004", 57, 1},
    {"Yaskel004", 55},
    {"Isaura004", 52},
    {"Pettrel04", 48},
    {"Hestrid03", 50},
    {"Tavoch003", 44},
    {"Morwyth03", 41},
    {"Nimmet003", 37},
    {"Quillon03", 30},
    {"Corvane02", 40},
    {"Brannoc02", 22},
    {"Orlenna01", 30},
    {"Ilmarin01", 14},
    {"Wickett00", 20},
    {"Maristan0", 8},
    // For a succession, a new calling and a transcendence
    {"Hestrid04", 20},
    {"Corvane05", 70},
    {"EventCh09"},
    {"EventCh04"},
    // To learn from
    {"Upslime00"},
    {"Upslime01"},
    {"TSlime000"},
    {"FSlime000"},
    {"WSlime001"},
    {"MSlime002"},
};
constexpr Hero LentPets[] = {{"PetOwl004", 43}, {"PetFox002", 25}, {"PetTurt01", 12}, {"PetFawn00", 3},
                             {"PetCat005", 70}, {"PetCat005", 70}, {"PetOtter5", 70}, {"PetFox001", 30}};

List<UNIT_DATA_S> MakeAll(std::span<const Hero> wanted) {
    List<UNIT_DATA_S> units;
    for (const Hero& hero : wanted) {
        units.push_back(MakeUnit(Account::NextSerial(), hero.code, hero.level, hero.enchant, hero.upgrade));
        // The size is read after the push, so the first unit gets 1 added to its date, the second
        // 2 and so on. Units made in the same moment still sort in the order of the table.
        units.back().tDate += std::ssize(units); // the last one is the newest
    }
    return units;
}

}

// Giving them away

namespace {

// Three tenths of the upgrade cost, after a tenth of that cost is added for each level. A cost of
// 1000 at level 10 gives (1000 + 1000) * 0.3 = 600; a fraction is dropped.
int Price(const UNIT_DATA_S& unit) {
    auto cost = static_cast<float>(UnitTbl::GetData(unit.wIdx)->nUpgradeCost);
    return static_cast<int>((cost * static_cast<float>(unit.byLevel) * 0.1f + cost) * 0.3f);
}
// Puts the essence into the bag as well as returning it. The attribute's number ends the item
// code, and the grade sets the count: grade 0 gives 2, grade 2 gives 2 + 3 * 2 = 8.
REWARD_S Essence(const UNIT_DATA_S& unit) {
    Row<CUnitData> row = UnitTbl::GetData(unit.wIdx);
    return bag->Win(fmt::format("Essence0{}", int(row->attribute)), 2 + 3 * int(row->grade));
}

// Those of them that the player really has, but for the one who stands for him.
template <class Request> List<UNIT_DATA_S> TakeAway(const Request& req) {
    List<UNIT_DATA_S> taken;
    for (I64 serial : Valid(req.aSerial, req.wCount)) {
        const UNIT_DATA_S* unit = heroes->Find(serial);
        // A serial that is listed twice is found only the first time, since the unit is removed in
        // between. So the result can be shorter than the request.
        if (!unit || serial == heroes->face) continue;
        // The copy has to come before Remove, which erases the unit that the pointer leads to.
        taken.push_back(*unit);
        heroes->Remove(serial);
    }
    return taken;
}

}

// Buying one in the collection book

namespace {

// None for who isn't sold.
Row<CUnitData> Goods(std::uint16_t wIdx) {
    Row<CUnitData> row = UnitTbl::GetData(wIdx);
    // A price of 0 still counts as sold; only a negative one means that the unit isn't for sale.
    return row && row->nHeroBuy >= 0 ? row : nullptr;
}
// Both the question whether one may buy and the purchase itself go through here, so they follow
// the same rules. The goods are checked first because the price is read from them; the bag has the
// last word.
NET_RESULT MayBuy(Row<CUnitData> goods) {
    if (!goods) return NET_RESULT::RES_FAILED;
    return player->data.nHCoin < goods->nHeroBuy ? NET_RESULT::RES_NEED_MORE_HEROCOIN
                                                 : bag->RoomFor(goods->Code);
}

}

// Heroes are searched before pets, and serial 0 finds nobody. The pointer leads into the list
// itself, so changes through it are kept, but it shouldn't be held while units are added or
// removed.
UNIT_DATA_S* Heroes::Find(I64 serial) {
    for (List<UNIT_DATA_S>* list : {&units, &pets})
        if (auto unit = std::ranges::find(*list, serial, &UNIT_DATA_S::Serial);
            serial != 0 && unit != list->end())
            return &*unit;
    return nullptr;
}
const UNIT_DATA_S& Heroes::Face() {
    UNIT_DATA_S* chosen = Find(face);
    // When the chosen serial is no longer found, the first hero stands in, so there must be at
    // least one hero.
    return chosen ? *chosen : units[0];
}

// Looks at heroes only, not at pets. Empty places hold 0, so the item must be a real serial.
bool Heroes::Wear(I64 item) {
    return std::ranges::any_of(units, [&](const UNIT_DATA_S& unit) {
        return std::ranges::find(unit.Equip, item) != unit.Equip.end();
    });
}

void Heroes::Remove(I64 serial) {
    for (List<UNIT_DATA_S>* list : {&units, &pets}) {
        auto unit = std::ranges::find(*list, serial, &UNIT_DATA_S::Serial);
        if (unit == list->end()) continue;
        // The equipment goes first, because the list of what he wears disappears with the unit.
        for (I64 item : unit->Equip) bag->Remove(item);
        list->erase(unit);
    }
}

void Heroes::Begin() {
    units = MakeAll(FirstHeroes);
    // Set after the list is made, as the serials are new each time.
    face = units[0].Serial;
}

bool CanLearn(const CUnitInfo& hero, int slot) {
    // The order matters: the skill row is read only once CanSkillLvUp has agreed. Teach repeats
    // this check until it fails.
    return SkillSys::CanSkillLvUp(hero, slot) && hero.aSkill[slot].tbl->nSkillUpLvAdjust > 0;
}

// Most of what they can learn at their level
static void Teach(UNIT_DATA_S& unit) {
    CUnitInfo hero;
    hero.UpdateData(unit, false);
    for (int slot = 0; slot < std::ssize(hero.aSkill); ++slot) {
        while (CanLearn(hero, slot)) hero.data.aSkillLevel[slot] += 1;
        // The loop above finds the highest level on hero.data, and the unit gets four fifths of it
        // in whole numbers: 10 becomes 8, 4 becomes 3. A 1 would become 0, so the maximum keeps
        // what the unit already knows.
        unit.aSkillLevel[slot] = std::max<int>(unit.aSkillLevel[slot], hero.data.aSkillLevel[slot] * 4 / 5);
    }
}

void Heroes::Lend() {
    constexpr int InParties = 10;
    units = MakeAll(Lent);
    // Only the first ten of Lent are taught, so their order in the table matters and there must be
    // at least ten.
    for (UNIT_DATA_S& unit : std::span(units).first(InParties)) Teach(unit);
    units[0].wMedalLevel = 37;
    pets = MakeAll(LentPets);
    face = units[0].Serial;
}

static const Answers answers{
    [](const UNITINVEN_REQ_C_TO_S& req) {
        return Step(req.byStep, &UNITINVEN_RES_S_TO_C::aUnit, heroes->units);
    },
    [](const PETINVEN_REQ_C_TO_S& req) {
        return Step(req.byStep, &PETINVEN_RES_S_TO_C::aUnit, heroes->pets);
    },
    [](const SELL_UNIT_REQ_C_TO_S& req) {
        SELL_UNIT_RES_S_TO_C res{.byType = req.byType};
        for (const UNIT_DATA_S& unit : TakeAway(req)) {
            player->Earn(Price(unit));
            // wCount is both the next free place and the number sold, so the reply names just
            // those who really went.
            res.aSerial[res.wCount] = unit.Serial;
            res.wCount += 1;
        }
        res.nMoney = player->data.nMoney;
        return res;
    },
    [](const EXTRACT_UNIT_REQ_C_TO_S& req) {
        constexpr int Points = 5;
        EXTRACT_UNIT_RES_S_TO_C res{.byType = req.byType};
        // The points must cover everyone asked for, but are taken only for those who go: a request
        // for 3 needs 15, and costs 10 if one of them stands for the player.
        if (player->data.nGp < Points * req.wCount) {
            res.nResult = NET_RESULT::RES_WANT_FOR_GP;
            return res;
        }
        for (const UNIT_DATA_S& unit : TakeAway(req)) {
            player->data.nGp -= Points;
            res.aSerial[res.wRemoveCount] = unit.Serial;
            res.aReward[res.wRemoveCount] = Essence(unit);
            res.wRemoveCount += 1;
        }
        // Each extracted unit gives exactly one reward, at the same index as its serial.
        res.wRewardCount = res.wRemoveCount;
        Happened(eQuestGoal::Unit_Extract, res.wRemoveCount);
        res.nGp = player->data.nGp;
        return res;
    },
    [](const BUY_UNIT_CAN_REQ_C_TO_S& req) -> BUY_UNIT_CAN_RES_S_TO_C {
        return {{I32(MayBuy(Goods(req.wIdx)))}};
    },
    [](const BUY_UNIT_REQ_C_TO_S& req) -> Replies {
        Row<CUnitData> goods = Goods(req.wIdx);
        if (MayBuy(goods) != NET_RESULT::RES_SUCCESS)
            return BUY_UNIT_RES_S_TO_C{.nHCoin = player->data.nHCoin};
        player->data.nHCoin -= goods->nHeroBuy;
        I64 serial = bag->Win(goods->Code, 1).Serial;
        bool bPet = goods->unitDataType == eUnitDataType::Pet;
        // The unit itself comes first, then the answer to the purchase with the coins that are
        // left. Find must succeed here, so the win has to put heroes and pets into these lists.
        return {ADD_UNIT_RES_S_TO_C{.byType = U8(bPet), .Unit = *heroes->Find(serial)},
                BUY_UNIT_RES_S_TO_C{.nHCoin = player->data.nHCoin}};
    },
    [](const LEADER_UNIT_UPDATE_REQ_C_TO_S& req) -> LEADER_UNIT_UPDATE_RES_S_TO_C {
        // Searches the heroes alone instead of calling Find, so a pet can't stand for the player.
        if (std::ranges::find(heroes->units, req.nLeaderUnitSerial, &UNIT_DATA_S::Serial) ==
            heroes->units.end())
            return {{I32(NET_RESULT::RES_FAILED)}};
        heroes->face = req.nLeaderUnitSerial;
        return {.nLeaderUnitSerial = heroes->face};
    },
    [](const BUY_GP_REQ_C_TO_S&) -> BUY_GP_RES_S_TO_C {
        if (!player->Pay(&USER_DATA_S::nGem, Def::GP_GEM_COST)) return {{I32(NET_RESULT::RES_NEED_MORE_GEM)}};
        // Fills up to the maximum instead of adding, so the price is the same however much was
        // left.
        player->data.nGp = Def::GP_MAX;
        return {.nGp = player->data.nGp, .nGem = player->data.nGem};
    },
};
