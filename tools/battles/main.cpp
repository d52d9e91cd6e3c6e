#include "Beginner.h"
#include "battle/ClientBattleSys.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/units/UnitMgr.h"
#include "content/OpenContent.h"
#include "core/Def.h"
#include "data/ControlTbl.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "net/protocol/Arena.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/NetResult.h"
#include "party/Party.h"
#include "platform/app/Folders.h"
#include "platform/app/Frame.h"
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
#include "ui/UIMgr.h"

// Fights the game's stages by the hundred, without drawing them, and says how hard they are. It asks the
// practice server, as the game does; heroes fight by themselves, and nobody gives them their special skills.

namespace {

constexpr std::string_view Usage = R"(battles [--new [--no-WAY]... | --heroes | --advised] [TRIES] [STAGE]...

Fights each stage TRIES times and prints the power that it asks for and that of the party, how many were won,
the seconds of all fights of a stage together, and the health that is left after a victory. Without stages: those of the world map, in their order.
    lent account   goes to each stage as he is
    --new          leads TRIES beginners from the first stage on, or along the named ones. Before each battle
                   they invest what they have won; when they lose, they repeat a stage before. Prints how often
                   that was on average and at most, what they own, and their battles so far. In the end: how
                   often they have grown in each way, and for how much gold
    --no-WAY       leaves out a way to grow, such as --no-evolve
    --heroes       each legendary hero of level 70 with the same four companions: the health that a party with him
                   has left, and what he himself has done, as a share of his party's; a stage must be named
    --advised      a party that is about as strong as each stage asks for
)";

constexpr float Longest = 300; // seconds of a fight

struct Result {
    int won = 0;
    float seconds = 0, health = 0; // of all that were fought, and of those that were won
};

float Percent(float part, int whole) { return 100 * part / static_cast<float>(std::max(whole, 1)); }

// Fighting

void AdvanceFight() {
    constexpr float FrameLength = 1.0f / 32;
    ClientBattleSys::Update();
    Stage::Update_Battle();
    UnitMgr::Update();
    Frame::Advance(FrameLength);
}

// True when the player has won. Whatever takes too long is lost.
bool Fight(float& rSeconds) {
    float begin = Clock::Time();
    Stage::m_eState = Stage::eState::Battle;
    Stage::m_eStep = eStep::Enter;
    do AdvanceFight();
    while (Stage::m_bBattle && Clock::Time() < begin + Longest);
    rSeconds += Clock::Time() - begin;
    Stage::ProcChangeState(Stage::eState::Explore);
    Stage::Update_Battle();
    return !Stage::m_bBattle && std::ranges::any_of(UnitMgr::Allies(), [](const Ref<CUnit>& ally) {
        return ally->CanBattle() && !ally->IsPet();
    });
}

void WalkOn() {
    for (const Ref<CUnit>& ally : List(UnitMgr::Allies())) {
        if (ally->CanBattle() && !ally->IsPet()) ally->BattleRecoverHP(eRecoverType::Battle);
        ally->SetPosition(Stage::GetBattlePos(eUnitType::Ally, ally->m_ePartyPos));
    }
}

void Enter(Row<CStageData> row) {
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = row;
    Stage::m_Stage->code = row->Code;
    if (auto played = std::ranges::find(stages->open, row->wIdx, &STAGE_DATA_S::wIdx);
        played != stages->open.end())
        Stage::m_Stage->m_Data.byLevel = played->byLevel;
    ENTER_STAGE_REQ_C_TO_S req;
    req.wStageIdx = row->wIdx;
    req.byStageType = U8(row->StageType);
    player->data.nSp = player->data.nAp = 1000;
    Stage::TakeAllyInfo(Ask<ENTER_STAGE_RES_S_TO_C>(req));
}

// Says how many fights of the stage were won.
int Play(Row<CStageData> row, Result& rResult) {
    UnitMgr::ClearAll();
    Enter(row);
    Stage::ProcCreateMyTeam();
    Stage::ProcResetMyTeamCoolTime();
    Stage::CastAreaBuff();
    int wonFights = 0;
    for (int i = 0; i < row->nStepCnt && wonFights == i; ++i) {
        Stage::m_nMobIdx = i;
        Stage::m_Stage->m_Data.wCurProcCnt = i + 1;
        Stage::ProcCreateEnemy();
        wonFights += Fight(rResult.seconds);
        if (i + 1 < row->nStepCnt) WalkOn();
    }
    bool hasWon = wonFights == row->nStepCnt;
    rResult.won += hasWon;
    if (hasWon)
        rResult.health += static_cast<float>(Stage::GetTotalCurHp(eUnitType::Ally)) /
                          static_cast<float>(Stage::GetTotalMaxHp(eUnitType::Ally));
    return wonFights;
}

List<Row<CStageData>> WorldMap() {
    List<Row<CStageData>> stages;
    for (Row<CAreaData> area : AreaTbl::Data())
        for (std::string_view code : area->StageCode)
            if (Row<CStageData> row = StageTbl::GetData(code); row && area->areaType == eAreaType::Explore)
                stages.push_back(row);
    return stages;
}

int PartyPower() {
    int power = 0;
    for (const Ref<CUnit>& ally : UnitMgr::Allies()) power += CUnitInfo::Calc_Power(*ally->m_UnitInfo);
    return power;
}

// The beginner on his way

// The server hears how it has gone, and gives what there is for it.
void Report(Row<CStageData> row, int wonFights) {
    for (int i = 0; i < row->nStepCnt && i <= wonFights; ++i) {
        Answers::To(PACKET(START_EXPLORE_REQ_C_TO_S()));
        if (i == 1) Answers::To(PACKET(START_EXPLORE_REQ_C_TO_S())); // gold lay on the way
        Answers::To(PACKET(BATTLE_REWARD_REQ_C_TO_S{.byWin = U8(i < wonFights)}));
    }
}

// A stage, and how all beginners together went on from it.
struct Step {
    Result result;
    int battles = 0; // with the repeated ones
    int repeats = 0, mostRepeats = 0;
    int power = 0, level = 0, gold = 0, essences = 0;
};

// False when he has lost the stage however often he has repeated those before.
bool Pass(const List<Row<CStageData>>& way, std::size_t place, Step& rStep) {
    constexpr int Patience = 15;
    std::size_t back = 1; // to a stage that he wins for sure
    for (int repeats = 0; repeats <= Patience; ++repeats) {
        Beginner::Grow();
        ++rStep.battles;
        int wonFights = Play(way[place], rStep.result);
        Report(way[place], wonFights);
        rStep.mostRepeats = std::max(rStep.mostRepeats, repeats);
        if (wonFights == way[place]->nStepCnt) return true;
        ++rStep.battles;
        ++rStep.repeats;
        Result ignored;
        Row<CStageData> before = way[place - std::min(place, back)];
        Beginner::Grow();
        Report(before, Play(before, ignored));
        if (ignored.won == 0) ++back;
    }
    return false;
}

void PrintWay(const List<Row<CStageData>>& way, const List<Step>& steps, int beginners) {
    fmt::print(
        "stage      advice  power  level  seconds  health    gold  essences  repeats  most  battles\n");
    float battles = 0;
    for (std::size_t place = 0; place < way.size() && steps[place].result.won > 0; ++place) {
        const Step& step = steps[place];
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
        for (std::size_t place = 0; place < way.size() && Pass(way, place, steps[place]); ++place) {
            Step& step = steps[place];
            step.power += PartyPower();
            step.level += heroes->units[0].byLevel;
            step.gold += player->data.nMoney;
            for (const ITEM_DATA_S& essence : bag->essences) step.essences += essence.nCount;
        }
    }
    PrintWay(way, steps, beginners);
}

// Comparing heroes

constexpr std::string_view Companions[] = {"Keld00005", "Mordet005", "Sivra0005", "Dunho0005"};

List<Row<CUnitData>> Legends() {
    List<Row<CUnitData>> legends;
    constexpr int Heroes = 1000; // those after them are monsters
    for (std::uint16_t i = 1; i < Heroes; ++i)
        if (Row<CUnitData> row = UnitTbl::GetData(i);
            row && row->unitDataType == eUnitDataType::Human && row->grade == eGrade::Legend)
            legends.push_back(row);
    return legends;
}

// Of what the party has done in its last fight, in percent.
float ShareOfLast(eStatistic kind) {
    int all = 0, own = 0;
    for (const Ref<CUnit>& ally : UnitMgr::Allies()) all += own = ally->m_aStatistic[kind];
    return Percent(static_cast<float>(own), all);
}

void CompareHeroes(const List<Row<CStageData>>& stages, int tries) {
    constexpr int Level = 70;
    constexpr eStatistic kinds[] = {eStatistic::TotalDmg, eStatistic::TakenDmg, eStatistic::HealthRecovery};
    fmt::print("hero         won  seconds  health  damage  taken  healed\n");
    for (Row<CUnitData> hero : Legends()) {
        heroes->units.clear();
        heroes->pets.clear();
        for (std::string_view code : Companions)
            heroes->units.push_back(MakeUnit(Account::NextSerial(), code, Level));
        heroes->units.push_back(MakeUnit(Account::NextSerial(), hero->Code, Level));
        parties->Begin();
        EnterAsPlayer();
        Result result;
        Array<float, 3> shares{};
        for (Row<CStageData> stage : stages)
            for (int n = 0; n < tries; ++n) {
                Random::Seed(static_cast<std::uint64_t>(n + 1));
                Play(stage, result);
                for (int i = 0; i < std::ssize(kinds); ++i) shares[i] += ShareOfLast(kinds[i]);
            }
        auto all = static_cast<float>(tries * std::ssize(stages));
        fmt::print("{:10} {:4.0f}% {:8.0f} {:6.0f}% {:6.0f}% {:5.0f}% {:6.0f}%\n", hero->Code,
                   100 * static_cast<float>(result.won) / all, result.seconds / all,
                   100 * result.health / all, shares[0] / all, shares[1] / all, shares[2] / all);
    }
}

// Five who have grown evenly, first in levels and then by enchanting, with what they wear.
void MakeParty(int steps) {
    constexpr std::string_view team[] = {"Keld0000", "Mordet00", "Corvane0", "Sivra000", "Dunho000"};
    constexpr int HighestLevel = 70, LevelsAGrade = 10;
    int level = std::min(steps, HighestLevel), grade = std::clamp((level - 1) / LevelsAGrade - 1, 0, 5);
    heroes->units.clear();
    heroes->pets.clear();
    bag->items.clear();
    for (std::string_view code : team) {
        UNIT_DATA_S& hero = heroes->units.emplace_back(
            MakeUnit(Account::NextSerial(), fmt::format("{}{}", code, grade), level, steps - level));
        for (const ITEM_DATA_S& item : MakeEquipment(hero, Account::NextSerial)) bag->items.push_back(item);
    }
    parties->Begin();
    EnterAsPlayer();
}
void BecomeAsStrongAs(int power) {
    constexpr int Most = 120;
    for (int steps = 1; steps <= Most; ++steps) {
        MakeParty(steps);
        if (Party::GetPower(*User::aParty[eParty::Normal]->CurParty()) >= power) return;
    }
}

void FightAll(const List<Row<CStageData>>& wanted, int tries, bool isAdvised) {
    fmt::print("stage      advice  power   won  seconds  health\n");
    for (Row<CStageData> row : wanted) {
        isAdvised ? BecomeAsStrongAs(row->nPower) : EnterAsPlayer();
        Result result;
        for (int n = 0; n < tries; ++n) {
            Random::Seed(static_cast<std::uint64_t>(n + 1));
            Play(row, result);
        }
        fmt::print("{:10} {:6} {:6} {:4.0f}% {:8.0f} {:6.0f}%\n", row->Code, row->nPower, PartyPower(),
                   Percent(static_cast<float>(result.won), tries), result.seconds / static_cast<float>(tries),
                   Percent(result.health, result.won));
    }
}

}

int main(int argc, char** argv) {
    List<std::string> options(argv + 1, argv + argc);
    bool isBeginner = options.Remove("--new"), areHeroes = options.Remove("--heroes"),
         isAdvised = options.Remove("--advised");
    for (Beginner::Way& way : Beginner::Ways())
        way.isLeftOut = options.Remove(fmt::format("--no-{}", way.name));
    int tries = 10;
    if (!options.empty() && ReadValue(options[0], tries)) options.erase(options.begin());

    std::string own = (std::filesystem::temp_directory_path() / "battles-XXXXXX").string();
    Folders::SetOwn(mkdtemp(own.data()));
    OpenContent(Folders::BuiltIn().parent_path(), Tables::All);
    ControlTbl::Load("ControlData");
    UIMgr::Show(eUI::Battle);
    List<Row<CStageData>> wanted;
    for (const std::string& code : options) {
        Row<CStageData> stage = StageTbl::GetData(code);
        wanted.push_back(stage ? stage : EndlessDungeonTbl::GetData(code));
        if (wanted.back()) continue;
        fmt::print(stderr, "There is no stage {}.\n\n{}", code, Usage);
        return 2;
    }
    Account::Open(isBeginner);
    Account::Begin("Mira");
    User::bAutoSkill = true;
    if (areHeroes)
        CompareHeroes(wanted, tries);
    else if (isBeginner)
        LeadBeginners(wanted.empty() ? WorldMap() : wanted, tries);
    else
        FightAll(wanted.empty() ? WorldMap() : wanted, tries, isAdvised);
    std::filesystem::remove_all(own);
}
