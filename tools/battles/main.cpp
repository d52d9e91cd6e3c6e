/*
 * Measures how hard stages are by fighting them many times and printing averages. After reading
 * the options, main opens the content and an account and hands over to one of four modes: plain
 * tries, beginners, guests or a comparison of heroes. Each of them fights through Play, which
 * enters the stage with the server, runs the fights and adds to a Result; the sums are divided
 * only when printed. The account's heroes, parties and bag are global, so changes last into later
 * fights unless a mode begins a new account or puts them back. Seeds come from the number of the
 * try or beginner.
 */
#include "Beginner.h"
#include "Fights.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/units/UnitMgr.h"
#include "content/OpenContent.h"
#include "core/Def.h"
#include "data/ControlTbl.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "heroes/UnitTranscendence.h"
#include "modes/TrialTower.h"
#include "net/protocol/Arena.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/NetResult.h"
#include "platform/app/Folders.h"
#include "platform/base/Random.h"
#include "platform/base/ReadValue.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "practice/Enter.h"
#include "practice/Make.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Parties.h"
#include "practice/answers/Player.h"
#include "practice/answers/Stages.h"
#include "practice/answers/TrialTower.h"
#include "ui/UIMgr.h"

// Fights the game's stages by the hundred, without drawing them, and says how hard they are. It asks the
// practice server, as the game does; heroes fight by themselves, and nobody gives them their special skills.

namespace {

constexpr std::string_view Usage = R"(battles [--new [--no-WAY]... | --guests | --heroes] [TRIES] [STAGE]...

Fights each stage TRIES times and prints the power that it asks for and that of the party, how many were won,
the seconds of all fights of a stage together, and the health that is left after a victory. Without stages: those of the world map, in their order.
    lent account   goes to each stage as he is
    --new          leads TRIES beginners from the first stage on, or along the named ones. Before each battle
                   they invest what they have won; when they lose, they repeat a stage before. Prints how often
                   that was on average and at most, what they own, and their battles so far. In the end: how
                   often they have grown in each way, and for how much gold
    --no-WAY       leaves out a way to grow, such as --no-evolve
    --guests       leads TRIES beginners along the map. As soon as one has the power that a named stage asks for, he
                   fights it, with heroes whom it admits; once the map is too hard for him, he only grows
    --heroes       each legendary hero of level 70 with the same four companions: the health that a party with him
                   has left, and what he himself has done, as a share of his party's; a stage must be named
)";

// Sums, not averages. A stage counts as won once, however many fights it has, and health adds up
// shares from 0 to 1: victories with 0.5 and 0.7 left give 1.2, which Percent turns into 60 for 2
// wins.
struct Result {
    int won = 0;
    float seconds = 0, health = 0; // of all that were fought, and of those that were won
};

// A whole of 0 counts as 1, so a stage that was never won shows 0% instead of dividing by zero.
float Percent(float part, int whole) { return 100 * part / static_cast<float>(std::max(whole, 1)); }

void Enter(Row<CStageData> row) {
    // Opens one stage after another until this one is found, or until OpenNext has no more to
    // open. A stage that is open already costs nothing.
    while (row->StageType == eStageType::Normal && !stages->Find(row->wIdx) && stages->OpenNext()) {}
    if (row->StageType == eStageType::TrialTower) tower->ClimbTo(*row);
    if (row->StageType == eStageType::DefenseDungeon) player->data.nDefenseClear = row->wIdx;
    constexpr int All = 99; // the floors below
    player->data.labyrinth_clear_data = Each{All};
    player->data.byEventDungeon = Each{All};
    ENTER_STAGE_REQ_C_TO_S req;
    constexpr int FirstFloor = 1; // of the endless dungeon, where everybody begins
    // The request names the first floor whichever floor is asked for; the fights themselves still
    // use the row that Play hands to FightThrough.
    req.wStageIdx = row->StageType == eStageType::EndlessDungeon ? FirstFloor : int(row->wIdx);
    req.byStageType = U8(row->StageType);
    // Filled up at each entry, so that whatever entering takes does not add up over hundreds of
    // tries.
    player->data.nSp = player->data.nAp = 1000;
    Stage::TakeAllyInfo(Ask<ENTER_STAGE_RES_S_TO_C>(req));
}

// Says how many fights of the stage were won.
int Play(Row<CStageData> row, Result& rResult) {
    Enter(row);
    int wonFights = Fights::FightThrough(row, rResult.seconds);
    bool hasWon = wonFights == row->nStepCnt;
    rResult.won += hasWon;
    // Must be read before another stage clears the units. FightThrough gives no recovery after the
    // last fight, so this is what the victory has left.
    if (hasWon)
        rResult.health += static_cast<float>(Stage::GetTotalCurHp(eUnitType::Ally)) /
                          static_cast<float>(Stage::GetTotalMaxHp(eUnitType::Ally));
    return wonFights;
}

// Counts the units that the last Play left on the field, so it has to follow one. Fights::OwnPower
// reads the party of the User instead and needs no fight.
int PartyPower() {
    int power = 0;
    for (const Ref<CUnit>& ally : UnitMgr::Allies()) power += CUnitInfo::Calc_Power(*ally->m_UnitInfo);
    return power;
}

// The beginner on his way

// A stage, and how all beginners together went on from it.
struct Step {
    // Holds only the tries at the stage itself; the repeats of earlier ones go into a Result that
    // is thrown away, and show just in battles and repeats.
    Result result;
    int battles = 0; // with the repeated ones
    int repeats = 0, mostRepeats = 0;
    int power = 0, level = 0, gold = 0, essences = 0;
};

// False when he has lost the stage however often he has repeated those before.
bool Pass(const List<Row<CStageData>>& way, std::size_t place, Step& rStep) {
    constexpr int Patience = 15;
    // Grows by one each time the repeated stage is lost too, and stays there for the rest of the
    // call. At place 5 he falls back to 4, then to 3; the minimum below stops at the first stage,
    // and at place 0 he repeats that stage itself.
    std::size_t back = 1; // to a stage that he wins for sure
    // Gives up to 16 tries, the first with no repeat before it. A win at the third try has repeats
    // at 2, which is what mostRepeats keeps.
    for (int repeats = 0; repeats <= Patience; ++repeats) {
        // Growing comes before each battle, the repeated ones too, so that what the last Report
        // brought in is spent first.
        Beginner::Grow();
        ++rStep.battles;
        int wonFights = Play(way[place], rStep.result);
        Fights::Report(way[place], wonFights);
        rStep.mostRepeats = std::max(rStep.mostRepeats, repeats);
        if (wonFights == way[place]->nStepCnt) return true;
        ++rStep.battles;
        ++rStep.repeats;
        Result ignored;
        Row<CStageData> before = way[place - std::min(place, back)];
        Beginner::Grow();
        Fights::Report(before, Play(before, ignored));
        if (ignored.won == 0) ++back;
    }
    return false;
}

void PrintWay(const List<Row<CStageData>>& way, const List<Step>& steps, int beginners) {
    fmt::print(
        "stage      advice  power  level  seconds  health    gold  essences  repeats  most  battles\n");
    float battles = 0;
    // Ends at the first stage that nobody won, which also keeps won from being 0 in the divisions
    // below. A beginner wins a stage at most once here, so won is the number of those who passed
    // it, and power, level, gold and essences are averages over them.
    for (std::size_t place = 0; place < way.size() && steps[place].result.won > 0; ++place) {
        const Step& step = steps[place];
        // Each loss adds a repeated battle and a repeat, so the difference is the tries at this
        // stage: a win at the third try makes 5 battles and 2 repeats, thus 3 fought.
        int won = step.result.won, fought = step.battles - step.repeats;
        battles += static_cast<float>(step.battles) / static_cast<float>(won);
        fmt::print("{:10} {:6} {:6} {:6} {:8.0f} {:6.0f}% {:7} {:9} {:8.1f} {:5} {:8.0f}\n", way[place]->Code,
                   way[place]->nPower, step.power / won, step.level / won,
                   step.result.seconds / static_cast<float>(fought), Percent(step.result.health, won),
                   step.gold / won, step.essences / won,
                   static_cast<float>(step.repeats) / static_cast<float>(won), step.mostRepeats, battles);
    }
    fmt::print("\n");
    for (const Beginner::Way& kind : Beginner::Ways())
        fmt::print("{:8} {:6} times {:8} gold\n", kind.name, kind.times / beginners, kind.gold / beginners);
}

void LeadBeginners(const List<Row<CStageData>>& way, int beginners) {
    List<Step> steps(way.size());
    for (int n = 0; n < beginners; ++n) {
        Account::Begin("Mira");
        Random::Seed(static_cast<std::uint64_t>(n + 1));
        // A beginner's way ends at the first stage that Pass gives up, so later steps hear nothing
        // of him.
        for (std::size_t place = 0; place < way.size() && Pass(way, place, steps[place]); ++place) {
            Step& step = steps[place];
            // When Pass succeeds, its last battle was the one just won, so the units on the field
            // are the party that won it.
            step.power += PartyPower();
            step.level += heroes->units[0].byLevel;
            step.gold += player->data.nMoney;
            for (const ITEM_DATA_S& essence : bag->essences) step.essences += essence.nCount;
        }
    }
    PrintWay(way, steps, beginners);
}

// Guests in other modes

constexpr int Heroes = 1000; // those after them are monsters and food

// Everybody at the grade that a hero has.
List<Row<CUnitData>> HeroesOf(eGrade grade) {
    List<Row<CUnitData>> all;
    for (std::uint16_t i = 1; i < Heroes; ++i)
        if (Row<CUnitData> row = UnitTbl::GetData(i);
            row && row->unitDataType == eUnitDataType::Human && row->grade == grade)
            all.push_back(row);
    return all;
}

// Whom a floor of the tower refuses makes room for somebody as strong whom it admits, and some stay at home.
void ChooseParty(const CStageData& floor) {
    constexpr int Places = 5;
    auto& set = parties->sets[eParty::Normal];
    // A negative entry sets no limit, which leaves all five places. With 3, the places after the
    // third hero who is found are emptied.
    int most = floor.aEventRate[0] < 0 ? Places : floor.aEventRate[0];
    List<std::string_view> there;
    for (I64& serial : std::span(set.aParty[set.byCurPartyIdx]).first(Places)) {
        UNIT_DATA_S* hero = heroes->Find(serial);
        if (!hero) continue;
        Row<CUnitData> own = UnitTbl::GetData(hero->wIdx);
        List<Row<CUnitData>> others = HeroesOf(own->grade);
        // The hero himself comes first, so he is replaced only if the floor refuses him or his
        // base code is already in the party.
        others.insert(others.begin(), own);
        auto one = std::ranges::find_if(others, [&](Row<CUnitData> other) {
            return TrialTower::Admits(floor, *other) && !there.Contains(other->strPartyBaseCode);
        });
        if (one == others.end() || std::ssize(there) == most) {
            // Serial 0 leaves the place empty.
            serial = 0;
            continue;
        }
        there.push_back((*one)->strPartyBaseCode);
        // Only the index changes: the substitute takes over level, enchantment and upgrades, which
        // keeps him as strong as the one he replaces. This alters the account's own hero, and
        // Visit puts him back.
        hero->wIdx = (*one)->wIdx;
    }
}

void Visit(Row<CStageData> stage, Result& rResult) {
    // Copies, taken before ChooseParty rewrites heroes and places, and put back after the fight.
    // Without them the guest would go on growing with the substitutes.
    List<UNIT_DATA_S> units = heroes->units;
    auto set = parties->sets[eParty::Normal];
    if (stage->StageType == eStageType::TrialTower) ChooseParty(*stage);
    Play(stage, rResult);
    heroes->units = units;
    parties->sets[eParty::Normal] = set;
}

// One step of those who play on after the map. False when there is nothing more.
bool GrowOn(UNIT_DATA_S& rHero) {
    constexpr int MostTranscended = UnitTranscendence::Most;
    if (rHero.wIdx >= Heroes) return false;
    eGrade grade = UnitTbl::GetData(rHero.wIdx)->grade;
    // One step for each call: enchantment first, then grades up to Legend, then transcendence. A
    // hero two enchantments and one grade short, with no upgrades, takes 3 calls to reach
    // transcendence, and MostTranscended more until it returns false.
    if (rHero.byEnchant < Def::UNIT_ENCHANT_MAX)
        rHero.byEnchant += 1;
    else if (grade < eGrade::Legend)
        rHero.wIdx += 1; // the next grade has the next index
    else if (rHero.byUpgrade < MostTranscended)
        rHero.byUpgrade += 1;
    else
        return false;
    rHero.byLevel = CUnitInfo::GetMaxLevel(grade, rHero.byUpgrade);
    return true;
}
bool GrowBeyondTheMap() {
    bool hasGrown = false;
    // The |= calls GrowOn for each hero, even when one has grown already; a short-circuiting ||
    // would stop at the first.
    for (UNIT_DATA_S& hero : heroes->units) hasGrown |= GrowOn(hero);
    // Equipment rises along with the heroes but does not count as growth, so LeadGuests ends when
    // no hero can grow, whatever the items still lack.
    for (ITEM_DATA_S& item : bag->items)
        if (IsEquipment(*ItemTbl::GetData(item.wIdx)))
            item.byUpgrade = std::min<int>(item.byUpgrade + 1, Def::ITEM_UPGRADE_MAX);
    return hasGrown;
}

void LeadGuests(const List<Row<CStageData>>& wanted, int beginners) {
    struct Visits {
        Result result;
        int count = 0, power = 0;
    };
    List<Visits> visits(wanted.size());
    List<Row<CStageData>> way = Fights::WorldMap();
    for (int n = 0; n < beginners; ++n) {
        Account::Begin("Mira");
        Random::Seed(static_cast<std::uint64_t>(n + 1));
        Step ignored;
        std::size_t place = 0;
        // One mark for each wanted stage, new for each guest, so he visits a stage once, at the
        // first round in which his power is enough.
        List<bool> seen(wanted.size());
        for (bool isOnMap = true;;) {
            // Once false, isOnMap stays false and Pass is not called again. The round in which the
            // map ends goes straight on to GrowBeyondTheMap, and the loop ends when that finds
            // nothing more.
            isOnMap = isOnMap && place < way.size() && Pass(way, place++, ignored);
            if (!isOnMap && !GrowBeyondTheMap()) break;
            // OwnPower reads the User's party, while growing has changed the server's heroes, so
            // he enters anew in between.
            EnterAsPlayer();
            int power = Fights::OwnPower();
            for (std::size_t i = 0; i < wanted.size(); ++i) {
                if (seen[i] || power < wanted[i]->nPower) continue;
                seen[i] = true;
                ++visits[i].count;
                visits[i].power += power;
                Visit(wanted[i], visits[i].result);
            }
        }
    }
    fmt::print("stage      advice  power   won  seconds  health\n");
    for (std::size_t i = 0; i < wanted.size(); ++i) {
        const auto& [result, count, power] = visits[i];
        // The averages are over the guests who were strong enough to come. A stage that none
        // reached has a count of 0, and prints zeros.
        fmt::print("{:10} {:6} {:6} {:4.0f}% {:8.0f} {:6.0f}%\n", wanted[i]->Code, wanted[i]->nPower,
                   power / std::max(count, 1), Percent(static_cast<float>(result.won), count),
                   result.seconds / static_cast<float>(std::max(count, 1)),
                   Percent(result.health, result.won));
    }
}

// Comparing heroes

constexpr std::string_view Companions[] = {"Keld00005", "Mordet005", "Sivra0005", "Dunho0005"};

// Of what the party has done in its last fight, in percent.
float ShareOfLast(eStatistic kind) {
    int all = 0, own = 0;
    // The assignment inside leaves own with the value of the last ally, so the compared hero has
    // to be last: with 10, 20, 30, 40 and 100 the sum is 200 and his share 50.
    for (const Ref<CUnit>& ally : UnitMgr::Allies()) all += own = ally->m_aStatistic[kind];
    return Percent(static_cast<float>(own), all);
}

void CompareHeroes(const List<Row<CStageData>>& stages, int tries) {
    constexpr int Level = 70;
    constexpr eStatistic kinds[] = {eStatistic::TotalDmg, eStatistic::TakenDmg, eStatistic::HealthRecovery};
    fmt::print("hero         won  seconds  health  damage  taken  healed\n");
    for (Row<CUnitData> hero : HeroesOf(eGrade::Legend)) {
        // Replaces the account's heroes and does not restore them. Pets go as well, so that they
        // neither help nor take a share.
        heroes->units.clear();
        heroes->pets.clear();
        for (std::string_view code : Companions)
            heroes->units.push_back(MakeUnit(Account::NextSerial(), code, Level));
        // Added after the companions because ShareOfLast takes the last ally for him.
        heroes->units.push_back(MakeUnit(Account::NextSerial(), hero->Code, Level));
        parties->Begin();
        EnterAsPlayer();
        Result result;
        Array<float, 3> shares{};
        for (Row<CStageData> stage : stages)
            for (int n = 0; n < tries; ++n) {
                // The seeds start again for each hero and stage, so all heroes meet the same ones.
                Random::Seed(static_cast<std::uint64_t>(n + 1));
                Play(stage, result);
                for (int i = 0; i < std::ssize(kinds); ++i) shares[i] += ShareOfLast(kinds[i]);
            }
        auto all = static_cast<float>(tries * std::ssize(stages));
        // Health is divided by all tries, so a defeat counts as 0 here: 2 wins in 4 tries with 0.8
        // left each give 40%, where FightAll would print 80%.
        fmt::print("{:10} {:4.0f}% {:8.0f} {:6.0f}% {:6.0f}% {:5.0f}% {:6.0f}%\n", hero->Code,
                   100 * static_cast<float>(result.won) / all, result.seconds / all,
                   100 * result.health / all, shares[0] / all, shares[1] / all, shares[2] / all);
    }
}

void FightAll(const List<Row<CStageData>>& wanted, int tries) {
    fmt::print("stage      advice  power   won  seconds  health\n");
    for (Row<CStageData> row : wanted) {
        EnterAsPlayer();
        Result result;
        for (int n = 0; n < tries; ++n) {
            Random::Seed(static_cast<std::uint64_t>(n + 1));
            Play(row, result);
        }
        // Play has left the party of the last try on the field, and PartyPower reads it from
        // there.
        fmt::print("{:10} {:6} {:6} {:4.0f}% {:8.0f} {:6.0f}%\n", row->Code, row->nPower, PartyPower(),
                   Percent(static_cast<float>(result.won), tries), result.seconds / static_cast<float>(tries),
                   Percent(result.health, result.won));
    }
}

}

int main(int argc, char** argv) try {
    List<std::string> options(argv + 1, argv + argc);
    // Options are taken out wherever they stand, so that what remains is the number of tries, if
    // given, and then the codes of stages.
    bool isBeginner = options.Remove("--new"), areHeroes = options.Remove("--heroes"),
         areGuests = options.Remove("--guests");
    for (Beginner::Way& way : Beginner::Ways())
        way.isLeftOut = options.Remove(fmt::format("--no-{}", way.name));
    int tries = 10;
    if (!options.empty() && ReadValue(options[0], tries)) options.erase(options.begin());

    Folders::NewDevice device;
    OpenContent(Folders::BuiltIn().parent_path(), Tables::All);
    ControlTbl::Load("ControlData");
    UIMgr::Show(eUI::Battle);
    List<Row<CStageData>> wanted;
    for (const std::string& code : options) {
        Row<CStageData> stage = StageTbl::GetData(code);
        // The endless dungeon has a table of its own, asked only when the first knows no such
        // code. An option that was not taken out above is looked up as a code too, and ends with
        // the usage and 2.
        wanted.push_back(stage ? stage : EndlessDungeonTbl::GetData(code));
        if (wanted.back()) continue;
        fmt::print(stderr, "There is no stage {}.\n\n{}", code, Usage);
        return 2;
    }
    Account::Open(isBeginner || areGuests);
    Account::Begin("Mira");
    User::bAutoSkill = true;
    // When several modes are given, the first in this order wins. Only beginners and plain tries
    // fall back to the world map when no stage is named.
    if (areHeroes)
        CompareHeroes(wanted, tries);
    else if (areGuests)
        LeadGuests(wanted, tries);
    else if (isBeginner)
        LeadBeginners(wanted.empty() ? Fights::WorldMap() : wanted, tries);
    else
        FightAll(wanted.empty() ? Fights::WorldMap() : wanted, tries);
} catch (const std::exception& failure) {
    fmt::print(stderr, "{}\n", failure.what());
    return 1;
}
