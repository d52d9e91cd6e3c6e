#include "practice/answers/Heroes.h"

#include "net/protocol/Unit.h"
#include "practice/Make.h"
#include "practice/Pages.h"

namespace {

struct Hero {
    std::string_view code;
    int level = 1, enchant = 0, upgrade = 0;
};

constexpr Hero FirstHeroes[] = {{"Keld00000"}, {"Mordet000"}, {"Dunho0000"}, {"Sivra0000"}};

// Each five of the first fifteen make a party.
constexpr Hero Lent[] = {
    {"Keld00005", 70, 8, 1}, {"Mordet005", 72, 10, 2},
    {"Sivra0005", 70, 7},    {"Dunho0005", 66, 4},
    {"Lunelle05", 61, 3},    {"Falgrove4", 60, 2},
    {"Veyra0004", 57, 1},    {"Yaskel004", 55},
    {"Isaura004", 52},       {"Pettrel04", 48},
    {"Hestrid03", 50},       {"Tavoch003", 44},
    {"Morwyth03", 41},       {"Nimmet003", 37},
    {"Quillon03", 30},       {"Corvane02", 40},
    {"Brannoc02", 22},       {"Orlenna01", 30},
    {"Ilmarin01", 14},       {"Wickett00", 20},
    {"Maristan0", 8},        {"TSlime000"},
    {"FSlime000"},           {"WSlime001"},
    {"MSlime002"},           {"Upslime00"},
};
constexpr Hero LentPets[] = {{"PetOwl004", 43}, {"PetFox002", 25}, {"PetTurt01", 12}, {"PetFawn00", 3}};

List<UNIT_DATA_S> MakeAll(std::span<const Hero> wanted) {
    List<UNIT_DATA_S> units;
    for (const Hero& hero : wanted)
        units.push_back(MakeUnit(Account::NextSerial(), hero.code, hero.level, hero.enchant, hero.upgrade));
    return units;
}

}

void Heroes::Begin() { units = MakeAll(FirstHeroes); }

void Heroes::Lend() {
    units = MakeAll(Lent);
    pets = MakeAll(LentPets);
}

static const Answers answers{
    [](const UNITINVEN_REQ_C_TO_S& req) {
        return Step(req.byStep, &UNITINVEN_RES_S_TO_C::aUnit, heroes->units);
    },
    [](const PETINVEN_REQ_C_TO_S& req) {
        return Step(req.byStep, &PETINVEN_RES_S_TO_C::aUnit, heroes->pets);
    },
};
