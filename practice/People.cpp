/*
 * Provides the other players from a constant table and works out what they own whenever it is
 * asked for. Their heroes, equipment and stones follow from level, team and place in the table, so
 * the same serials come out each time. Only the times at which the player last heard of them are
 * kept with the account. The methods of Person count from the start of the table, so they must be
 * called on its own entries and not on copies.
 */
#include "practice/People.h"

#include "data/tables/BArenaTbl.h"
#include "practice/Account.h"

namespace {

constexpr std::string_view Home = "Lanternwatch", Rivals = "Tidecallers";

// The place in this table gives the serials of everything a person owns. A row put in between
// renumbers the possessions of all below it. The rows are in the order of their ranks.
constexpr Person Known[] = {
    // clang-format off
    {"Serafine", 92, 1, 0, 0, Rivals, {"Come and take it.", "뺏어 봐요.", "Hol ihn dir doch."}},
    {"Corisande", 91, 2, 4, 4, "Emberkin"},
    {"Halvard", 90, 3, 3, 1, Rivals},
    {"Radomir", 89, 4, 0, 9},
    {"은하수", 88, 5, 6, 2, "별빛정원", {"도전 환영!"}},
    {"겨울나무", 87, 6, 2, 1, "별빛정원"},
    {"Ottoline", 86, 7, 1, 1, Rivals},
    {"Tancred", 85, 8, 5, 3, "Saltwind"},
    {"Melusine", 85, 9, 6, 30, "", {"Back from the sea", "바다에서 돌아왔어요", "Zurück von der See"}},
    {"Brandt", 84, 10, 7, 5, "Saltwind"},
    {"Leocadia", 83, 19, 4, 6},
    {"Valentin", 83, 44, 1, 11},
    {"Isolde", 82, 88, 2, 3, Rivals, {"Looking for a fifth for raids", "레이드 한 명 구해요", "Suche noch wen für Raids"}},
    {"Caspian", 80, 160, 4, 8, "Saltwind"},
    {"Wenzel", 78, 255, 5, 2, Rivals},
    {"Anselm", 71, 412, 0, 1, Home, {"The lamp stays lit.", "등불은 꺼지지 않아요.", "Die Lampe bleibt an."}},
    {"Theodora", 70, 690, 6, 4, Home},
    {"Ravno", 68, 1020, 3, 12, Rivals},
    {"Lisbet", 66, 1490, 7, 6},
    {"Quentin", 62, 2140, 2, 2, Home, {"Back on Thursday", "목요일에 돌아와요", "Donnerstag wieder da"}},
    {"Mirela", 58, 2760, 1, 3, Home, {"Tea, then the labyrinth", "차 한 잔 하고 미궁으로", "Erst Tee, dann Labyrinth"}},
    {"하늘다람쥐", 55, 3010, 4, 1, "별빛정원"},
    {"Gunnhild", 54, 3090, 3, 7, Rivals},
    {"Edmund", 53, 3150, 0, 2, "Saltwind"},
    {"Oswin", 52, 3240, 5, 2, Home},
    {"Fiammetta", 51, 3410, 6, 5, "Emberkin"},
    {"새벽별", 49, 3980, 2, 9, Home, {"밤에 접속해요"}},
    {"Jorund", 44, 5600, 3, 26, Home},
    {"Tamsin", 42, 8200, 1, 4, Rivals},
    {"Pilvi", 37, 11800, 4, 80, Home},
    {"달토끼", 33, 16500, 6, 5, "별빛정원", {"친구 구해요"}},
    {"Marek", 26, 24000, 7, 14, Home},
    {"Annika", 19, 41000, 5, 3, "Emberkin"},
    {"Bartolo", 8, 73000, 0, 1, "", {"Where do I get a pet?", "펫은 어디서 얻나요?", "Wo bekomme ich ein Tier?"}},
    // clang-format on
};

// Heroes and pets by what all their grades have in common, and the place of the leader.
struct Team {
    Array<std::string_view, 6> members; // by ePartyPos
    ePartyPos leader;
};
constexpr Team Teams[] = {
    {{"Keld0000", "Mordet00", "Corvane0", "Sivra000", "Dunho000", "PetOwl00"}, ePartyPos::BackLeft},
    {{"Hestrid0", "Veyra000", "Isaura00", "Ilmarin0", "Lunelle0", "PetFox00"}, ePartyPos::BackLeft},
    {{"Falgrove", "Tavoch00", "Nimmet00", "Sivra000", "Yaskel00", "PetCat00"}, ePartyPos::BackMid},
    {{"Hestrid0", "Pettrel0", "Dunho000", "Orlenna0", "Lunelle0", "PetTurt0"}, ePartyPos::FrontLeft},
    {{"Brannoc0", "Mordet00", "Wickett0", "Yaskel00", "Quillon0", "PetOtter"}, ePartyPos::BackMid},
    {{"Maristan", "Bexa00000", "Isaura00", "Morwyth0", "Corvane0", "PetFawn0"}, ePartyPos::FrontRight},
    {{"Keld0000", "Veyra000", "Nimmet00", "Ilmarin0", "Dunho000", "PetOwl00"}, ePartyPos::BackLeft},
    {{"Brannoc0", "Tavoch00", "Lunelle0", "Quillon0", "Sivra000", "PetFox00"}, ePartyPos::FrontLeft},
};

// When the player has last heard of somebody.
struct Sign {
    Text<14> szName;
    I64 tTime;
};
struct Signs {
    List<Sign> latest;
    FIELDS(latest)
};
Kept<Signs> signs;

// The pointer leads into the kept list and holds only until that list grows or is forgotten. The
// name is converted first, so that it is compared in the form in which it is kept.
Sign* SignOf(std::string_view name) {
    auto sign = std::ranges::find(signs->latest, Text<14>(name), &Sign::szName);
    return sign == signs->latest.end() ? nullptr : &*sign;
}

constexpr int HighestLevel = 70; // of a hero

// The lowest grade that can have reached the level.
int GradeAt(int level) { return std::clamp((level - 11) / 10, 0, 5); }

}

eBA_Class Person::ArenaClass() const { return People::ArenaClassAt(rank); }

// The usual time moves along with the clock, and the later of the two counts. For somebody usually
// three hours away, a sign from one hour ago wins, but one from five hours ago no longer matters.
std::int64_t Person::LastLogin() const {
    std::int64_t usual = Now() - hoursAway * Hour;
    const Sign* sign = SignOf(name);
    return sign ? std::max<std::int64_t>(sign->tTime, usual) : usual;
}

// The last digit of the level spreads the fights over ten hours: level 80 is done after the given
// seconds, level 92 two hours later and level 89 nine hours later.
bool Person::HasFoughtSince(std::int64_t begin, std::int64_t seconds) const {
    constexpr int Hours = 10;
    return Now() >= begin + level % Hours * Hour + seconds;
}

// Everything that others own has a number, too.
constexpr int NumbersEach = 10'000, NumbersAParty = 100, Parties = 5;

// Each person has a block of 10,000 numbers and each party 100 of them: party 1 of the second
// person begins with 20,101. A party uses 26, for six units and four pieces for each of the five
// heroes. The number must stay below Parties, because the soul stones come after that. All this
// lies far below the player's own serials, which start above 7,000,000.
Person::Party Person::GetParty(int number) const {
    // Wraps round: team 7 has Teams[0] as its party 1.
    const Team& chosen = Teams[(team + number) % std::ssize(Teams)];
    std::int64_t serial = (this - Known + 1) * NumbersEach + number * NumbersAParty;
    auto next = [&] { return ++serial; };
    int heroLevel = std::min(level, HighestLevel);
    // Level 92 means heroes of level 70 with upgrade 7, as 22 / 3 is rounded down.
    int upgrade = (level - heroLevel) / 3; // the best go on beyond that
    Party party{static_cast<int>(chosen.leader)};
    for (int i = 0; i < std::ssize(chosen.members); ++i) {
        // The grade completes the code: "Keld0000" at grade 5 becomes "Keld00005".
        std::string code = fmt::format("{}{}", chosen.members[i], GradeAt(heroLevel));
        bool isPet = i == static_cast<int>(ePartyPos::Pet);
        party.units[i] = MakeUnit(next(), code, heroLevel, heroLevel / 10, isPet ? 0 : upgrade);
        party.equip[i].EquipUnitSerial = party.units[i].Serial;
        // Takes the next four numbers, so the first hero has 10,001, his equipment 10,002 to
        // 10,005 and the second hero 10,006. Pets wear nothing and use one number.
        if (!isPet) party.equip[i].ItemData = MakeEquipment(party.units[i], next);
    }
    return party;
}

Array<ITEM_DATA_S, 5> Person::SoulStones() const {
    constexpr std::string_view kinds = "FWTIE";
    Array<ITEM_DATA_S, 5> stones;
    // Starts behind the numbers of all five parties: the first person's stones are 10,500 to
    // 10,504.
    for (int i = 0; i < std::ssize(stones); ++i)
        stones[i] = MakeItem((this - Known + 1) * NumbersEach + Parties * NumbersAParty + i,
                             fmt::format("Soul{}000{}", kinds[i], GradeAt(level)));
    return stones;
}

UNIT_DATA_S Person::Leader() const {
    Party party = GetParty();
    return party.units[party.leader];
}

namespace People {

// The gaps grow by one from place to place: 0, 1, 2, 3 and 4 have the ranks 1, 2, 4, 7 and 11.
int RankAt(std::size_t place) { return static_cast<int>(place * (place + 1) / 2) + 1; }
int PercentAt(int rank) {
    constexpr int Percent = 100, Players = 13'000;
    // Rounded down but at least 1: rank 650 gives 5, and ranks 1 to 259 give 1. Rank 0 counts as
    // 100.
    return rank == 0 ? Percent : std::max(1, rank * Percent / Players);
}
LEADER_UNIT_DATA_S InRanking(const UNIT_DATA_S& hero) {
    return {.wIdx = hero.wIdx, .Serial = hero.Serial, .byLevel = hero.byLevel, .byUpgrade = hero.byUpgrade};
}

std::span<const Person> All() { return Known; }

// The result points into the constant table, so it stays valid and nobody has to free it. An
// unknown name gives null.
const Person* Find(std::string_view name) {
    auto found = std::ranges::find(Known, name, &Person::name);
    return found == std::end(Known) ? nullptr : found;
}

List<const Person*> OfGuild(std::string_view guild) {
    List<const Person*> members;
    // Several people have no guild, and an empty name would gather them as if they were one.
    for (const Person& person : Known)
        if (!guild.empty() && person.guild == guild) members.push_back(&person);
    return members;
}

// Names outside the table are ignored, and each known one has at most one sign, so the list cannot
// outgrow the table.
void WasHere(std::string_view name, std::int64_t time) {
    if (!Find(name)) return;
    Sign* sign = SignOf(name);
    if (!sign) sign = &signs->latest.emplace_back(Sign{Text<14>(name)});
    // An older time that is reported late does not set the sign back.
    sign->tTime = std::max<std::int64_t>(sign->tTime, time);
}

// All worlds have the same classes, and the table lists those of the first one first.
eBA_Class ArenaClassAt(int rank) {
    int place = 0;
    // Stops at the first class whose last rank is not passed. With ends at 10 and 50, rank 30
    // stops at place 1 and gets class 2. The bound keeps whoever is behind all ends in the last
    // class before CNT.
    while (place + 1 < static_cast<int>(eBA_Class::CNT) - 1 && rank > BArenaTbl::GetData(place)->nEnd_Rank)
        ++place;
    return static_cast<eBA_Class>(place + 1);
}

}
