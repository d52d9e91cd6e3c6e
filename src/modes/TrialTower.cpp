/*
 * Keeps the rules of the trial tower: which floor comes next, whom a floor admits, and what its
 * conditions say in words. A tower's floors are rows of StageTbl that follow each other by wIdx,
 * so a floor is a distance from the tower's first row. The chosen level decides which first row,
 * record and entry count are read, and a floor index has a meaning only together with that level.
 * The checks and the text both read a floor's aEventRate through the one table Conditions, so they
 * stay in step. The commands at the end pass the player's presses on to the window.
 */
#include "modes/TrialTower.h"

#include "battle/Stage.h"
#include "modes/CpUI_TrialTower.h"
#include "modes/ModeEntry.h"
#include "party/EditParty.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/Remembers.h"
#include "ui/commands/Commands.h"

namespace {

// One tower. The pointers to members name the fields of TRIAL_TOWER_DATA that belong to it, so
// Record and EntriesLeft need no switch over the levels.
struct LEVEL {
    std::string_view strFirstFloor, strName;
    U16 TRIAL_TOWER_DATA::*wRecord;
    U8 TRIAL_TOWER_DATA::*byEntries;
};
using Data = TRIAL_TOWER_DATA;
// The rows stand in the order of eTrialTowerLevel, which serves as the index. CNT has no row, so
// it must not become the chosen level.
const LEVEL Levels[] = {
    {"TowerN000", "STR_TRIALTOWER02", &Data::wTrialtower_normal, &Data::byTrialtower_NCnt},
    {"TowerH000", "STR_TRIALTOWER03", &Data::wTrialtower_hard, &Data::byTrialtower_HCnt},
    {"TowerE000", "STR_TRIALTOWER05", &Data::wTrialtower_extreme, &Data::byTrialtower_ECnt},
};
const LEVEL& Level() { return Levels[static_cast<int>(TrialTower::m_eTrialTowerLevel)]; }
const Remembers remembers{TrialTower::m_eTrialTowerLevel, TrialTower::m_CurTrialTowerData};

// Whom a floor refuses, by the numbers of its aEventRate: heroes of one kind, or all others. Below 0 it
// doesn't mind. The first number is how many must come.
struct CONDITION {
    // Gives the hero's kind as the plain number that a floor's value is compared with.
    int (*kindOf)(const CUnitData& hero);
    // With nText 5 and nTexts 8 the texts run from STR_Stage_Condition05 to 12.
    int nText, nTexts; // "STR_Stage_Condition" for the first kind, and how many follow
    int nOnlyFrom = 0; // the numbers from here on admit one kind alone; 0 for none
};
// The order counts: row i belongs to aEventRate[i + 1], as number 0 is the size of the party. A
// new condition needs its place in both, and its texts must not run into those of the next row.
constexpr CONDITION Conditions[] = {
    {[](const CUnitData& hero) { return static_cast<int>(hero.unitDataType); }, 3, 2},
    {[](const CUnitData& hero) { return static_cast<int>(hero.classType); }, 5, 8, 4},
    {[](const CUnitData& hero) { return static_cast<int>(hero.gender); }, 13, 2},
    {[](const CUnitData& hero) { return static_cast<int>(hero.attackType); }, 15, 2},
    {[](const CUnitData& hero) { return static_cast<int>(hero.attribute); }, 17, 10, 5},
};

// For classes nOnlyFrom is 4. The value 2 refuses class 2, while 6 refuses whoever isn't of class
// 6 - 4 = 2. From 8 on, twice nOnlyFrom, a value refuses nobody. Without nOnlyFrom a value just
// refuses its own kind.
bool Refuses(const CONDITION& condition, int nValue, const CUnitData& hero) {
    int nKind = condition.kindOf(hero), nOnly = condition.nOnlyFrom;
    if (nOnly == 0 || nValue < nOnly) return nKind == nValue;
    return nValue < 2 * nOnly && nKind != nValue - nOnly;
}

// The number is filled up to two digits, as the keys are written: 3 asks for
// STR_Stage_Condition03.
std::string ConditionText(int nText) {
    return std::string(KW::Get(fmt::format("STR_Stage_Condition{:02}", nText)));
}

}

namespace TrialTower {

void Show(bool bShow) { CpUI_TrialTower::Show(bShow); }

std::string_view NameOf(eTrialTowerLevel level) { return KW::Get(Levels[static_cast<int>(level)].strName); }

// Counts on from the wIdx of the tower's first floor, whose row has to exist. The sum is cast back
// to 16 bits because it becomes an int, and the table is asked by index here, not by name. The
// caller keeps nFloor from 0 to Floors - 1.
Row<CStageData> FloorAt(int nFloor) {
    return StageTbl::GetData(
        static_cast<std::uint16_t>(StageTbl::GetData(Level().strFirstFloor)->wIdx + nFloor));
}
// The reverse of FloorAt. It holds for floors of the chosen level alone, since it measures from
// that level's first row.
int FloorOf(const CStageData& tbl) { return tbl.wIdx - StageTbl::GetData(Level().strFirstFloor)->wIdx; }
// As floors count from 0, the number of cleared ones is also the index of the next: after 7
// cleared floors, floor 7 is the eighth. At 50 there is no next one.
int Record() { return std::min<int>(User::m_TrialTower.*Level().wRecord, Floors); }
int EntriesLeft() { return User::m_TrialTower.*Level().byEntries; }

// One refusal is enough. The size of the party, aEventRate[0], is left to the overload for
// parties.
bool Admits(const CStageData& floor, const CUnitData& hero) {
    for (std::size_t i = 0; i < std::size(Conditions); ++i) {
        int nValue = floor.aEventRate[i + 1];
        if (nValue >= 0 && Refuses(Conditions[i], nValue, hero)) return false;
    }
    return true;
}

// The size counts empty rows too: two heroes of the player and one of a friend make three, though
// the friend's row is null and skips the conditions. A number below 0 admits parties of any size.
bool Admits(const CStageData& floor, const List<Row<CUnitData>>& party) {
    int nAskedFor = floor.aEventRate[0];
    return (nAskedFor < 0 || nAskedFor == std::ssize(party)) &&
           std::ranges::all_of(party, [&](Row<CUnitData> hero) { return !hero || Admits(floor, *hero); });
}

void Enter_Party_TrialTower() {
    // Without a choice he gets the next floor. Once all 50 are cleared, min keeps to the last one,
    // index 49, which the check below then turns down as cleared.
    if (!m_CurTrialTowerData) m_CurTrialTowerData = FloorAt(std::min(Record(), Floors - 1));
    Row<CStageData> floor = m_CurTrialTowerData;
    int nFloor = FloorOf(*floor);
    // Just the floor whose index equals the record may be entered. Higher ones wait for those
    // below, lower ones are done, and both are told before the entries are looked at.
    if (nFloor > Record()) return MsgBox::Notice(KW::Get("STR_MESSAGE_54"));
    if (nFloor < Record()) return MsgBox::Notice(KW::Get("STR_MSG_TRIALTOWER01"));
    if (EntriesLeft() == 0) return MsgBox::Notice(KW::Get("STR_MSG_WANTED01"));
    ModeEntry::Choose(eStageType::TrialTower, ModeEntry::NewStage(floor), floor->wIdx);
}

// Builds the list that Admits expects from the party being edited, not from a saved one.
bool TrialEnterCheck(Row<CStageData> tbl) {
    Shared<CPartyInfo::CParty> party = Party::m_TempParty.CurParty();
    if (!tbl || !party) return false;
    List<Row<CUnitData>> heroes;
    // The places before Pet are those of the heroes, so a pet neither counts for the size nor
    // meets a condition.
    for (int i = 0; i < static_cast<int>(ePartyPos::Pet); ++i) {
        const CPartyInfo::CParty::CMember& member = *party->m_aMember[i];
        // An empty place is left out, or it would count as a hero. A friend's place stays in even
        // without a unit.
        if (!member.unit() && !member.bFriend) continue;
        Shared<CUnitInfo> hero = User::GetUnit(member.serial);
        // Whoever isn't among the player's own units goes in as null, which Admits counts but
        // doesn't examine.
        heroes.push_back(hero ? hero->tbl : nullptr);
    }
    return Admits(*tbl, heroes);
}

// Measures against the stage in Stage::m_Stage, not the floor chosen in the tower. An unknown
// serial passes, as a null row does in a party, and the size of the party isn't asked here.
bool TrialEnterCheck(std::int64_t Serial) {
    if (!Stage::m_Stage || !Stage::m_Stage->tbl) return false;
    Shared<CUnitInfo> hero = User::GetUnit(Serial);
    return !hero || Admits(*Stage::m_Stage->tbl, *hero->tbl);
}

// Without a floor, or with a floor that asks for nothing, the answer is text 1. Otherwise the
// parts are joined by commas in the order of aEventRate.
std::string TrialConditionString() {
    if (!m_CurTrialTowerData) return ConditionText(1);
    const auto& aValue = m_CurTrialTowerData->aEventRate;
    List<std::string> texts;
    if (aValue[0] >= 0) texts.push_back(Format(ConditionText(2), aValue[0]));
    for (std::size_t i = 0; i < std::size(Conditions); ++i) {
        const CONDITION& condition = Conditions[i];
        // Whoever isn't human is a monster here.
        int nValue = i == 0 ? std::min(aValue[1], 1) : aValue[i + 1];
        // A value beyond the texts of its row is passed over. Class value 6 gives 5 + 6,
        // STR_Stage_Condition11. A unit type of 3 was cut to 1 above and gives 3 + 1, number 04,
        // while a negative one stays negative and says nothing.
        if (nValue >= 0 && nValue < condition.nTexts)
            texts.push_back(ConditionText(condition.nText + nValue));
    }
    return texts.empty() ? ConditionText(1) : fmt::format("{}", fmt::join(texts, ", "));
}

}

void Cmd_ToTrialTower() {
    if (!Stage::TellIfClosed(eStageType::TrialTower)) UIMgr::Show(eUI::TrialTower);
}
void Cmd_TrialTowerUp() { CpUI_TrialTower::TurnPage(1); }
void Cmd_TrialTowerDown() { CpUI_TrialTower::TurnPage(-1); }
void Cmd_TrialTowerSelect(int nPlace) { CpUI_TrialTower::SelectFloor(nPlace); }
void Cmd_TrialModeSelect(int nValue) { CpUI_TrialTower::ModeSelect(nValue); }
