/*
 * Checks the tables against each other and against the files that their codes name. Constant lists
 * say which columns belong together; a Checker, made for one call of CheckReferences, goes through
 * them and then makes the checks that need more than a pair of columns. PlacesOf turns the name of
 * a column into Places, one for each row and array element, and a Place reads its value or another
 * of the same record. Mistakes in the content are appended to the caller's list and the checks go
 * on, while a wrong name in the lists raises std::logic_error.
 */
#include "content/References.h"

#include "data/tables/AreaTbl.h"
#include "ui/commands/CpCmd.h"

namespace {

// Columns are named with their table and without the places in arrays.
struct Reference {
    std::string_view from;
    // The column that must contain the code. It need not be a key: nothing here asks that
    // CharData.strBaseCode stands only once. In assets this is the name of a bundle's folder
    // instead.
    std::string_view to;
};

// A column on the left that no table has raises in every run. One on the right is looked up only
// when the first code for it turns up, so a wrong name there can stay unnoticed while its column
// on the left is empty.
constexpr Reference references[] = {
    {"AreaStageData.AreaModeLink", "AreaStageData.Code"},
    {"AreaStageData.NextArea", "AreaStageData.Code"},
    {"AreaStageData.StageCode", "StageData.Code"},
    {"AreaStageData.strClearGift", "ItemData.code"},
    {"ChainData.HeroCode", "CharData.strBaseCode"},
    {"CharData.AwakenCode", "EvolutionData.code"},
    {"CharData.EventLineCode", "CharData.Code"},
    {"CharData.EvolutionCode", "EvolutionData.code"},
    {"CharData.LeaderBuff", "SkillData.code"},
    {"CharData.aSkill", "SkillData.code"},
    {"CharData.aStageFirstLine.strLine", "StoryStrData.code"},
    {"CharData.aStageLine.strLine", "StoryStrData.code"},
    {"CharData.strChainCode", "ChainData.Code"},
    {"CharData.strEnchantMaterial", "ItemData.code"},
    {"DefeatGuideData.Desc", "StringData.code"},
    {"DefeatGuideData.Title", "StringData.code"},
    {"DefenseDungeonData.StageCode", "StageData.Code"},
    {"DefenseDungeonData.aSkillCode", "SkillData.code"},
    {"EndlessDungeonData.aItemIcon", "ItemData.code"},
    {"EndlessDungeonData.aMobIcon", "CharData.Code"},
    {"EndlessDungeonData.aMobInfo.aMobCode", "CharData.Code"},
    {"EndlessDungeonData.aMobInfo.strMobRegenCode", "MobRegenData.StageCode"},
    {"EndlessDungeonData.areaBuffCode", "SkillData.code"},
    {"EndlessDungeonData.strClearEvent", "StoryData.Code"},
    {"EndlessDungeonData.strStartEvent", "StoryData.Code"},
    {"EvolutionData.aInfo.material.aItem.code", "ItemData.code"},
    {"EvolutionData.aInfo.material.unit", "CharData.Code"},
    {"EvolutionData.aInfo.resultUnit", "CharData.Code"},
    {"GradeData.strGrade", "StringData.code"},
    {"ItemData.SetItemCode", "SetItemData.code"},
    {"ItemData.UpgradeCode", "EquipUpgradeData.code"},
    {"ItemData.aItemOpt.option", "ItemOptionData.code"},
    {"ItemData.strArea", "StageData.Code"},
    {"ItemData.strUpgradeOpt", "ItemOptionData.code"},
    {"KVRateData.aGacha.Code", "RandBoxData.Code"},
    {"QuestData.EventDesc", "TutorialStrData.code"},
    {"QuestData.EventTitle", "TutorialStrData.code"},
    {"QuestData.aFinish.line", "QuestStrData.code"},
    {"QuestData.aFinish.name", "QuestStrData.code"},
    {"QuestData.aLobby.line", "QuestStrData.code"},
    {"QuestData.aLobby.name", "QuestStrData.code"},
    {"QuestData.aStart.line", "QuestStrData.code"},
    {"QuestData.aStart.name", "QuestStrData.code"},
    {"QuestData.strClearCode", "StageData.Code"},
    {"QuestData.strEventQuestTime", "StringData.code"},
    {"RefreshStoreData.strCode", "StoreData.Code"},
    {"SetItemData.SetItemCode", "ItemData.code"},
    {"StageData.aItemIcon", "ItemData.code"},
    {"StageData.aMobIcon", "CharData.Code"},
    {"StageData.aMobInfo.aMobCode", "CharData.Code"},
    {"StageData.aMobInfo.strMobRegenCode", "MobRegenData.StageCode"},
    {"StageData.areaBuffCode", "SkillData.code"},
    {"StageData.strClearEvent", "StoryData.Code"},
    {"StageData.strReqStage", "StageData.Code"},
    {"StageData.strStartEvent", "StoryData.Code"},
    {"StoreData.EventGachaCode1", "KVRateData.Code"},
    {"StoreData.EventGachaCode2", "KVRateData.Code"},
    {"StoreData.strKWCode", "StringData.code"},
    {"StoryData.aLineInfo.line", "TutorialStrData.code"},
    {"StoryData.aLineInfo.name", "TutorialStrData.code"},
    {"TutorialData.EventDesc", "TutorialStrData.code"},
    {"TutorialData.EventTitle", "TutorialStrData.code"},
    {"TutorialData.HelpMsg", "TutorialStrData.code"},
    {"TutorialData.aLineInfo.line", "TutorialStrData.code"},
    {"TutorialData.aLineInfo.name", "TutorialStrData.code"},
    {"VIPData.DescCode", "StringData.code"},
    {"VIPData.aBuff", "SkillData.code"},
    {"WantedData.strIcon", "ItemData.iconResCode"},
    {"WantedData.strStage", "StageData.Code"},
};

// Where another value of the same record says what a code names. Codes of a kind that isn't listed can be
// anything.
constexpr std::string_view AnyOther;
struct Kind {
    // The name of a member of the enumeration, which Place::Is parses.
    std::string_view kind;
    std::string_view to;
};
// Only units are looked up in CharData. The other kinds here, Gold and Gem among them, need a row
// in ItemData.
constexpr Kind rewards[] = {
    {"Unit", "CharData.Code"}, {"Item", "ItemData.code"},     {"Card", "ItemData.code"},
    {"Gold", "ItemData.code"}, {"HeroCoin", "ItemData.code"}, {"Gem", "ItemData.code"},
    {"GP", "ItemData.code"},   {"GCoin", "ItemData.code"},
};
// Gacha and Gacha_11 share the rows of KVRateData, whose aGacha.Code is in turn checked against
// RandBoxData.
constexpr Kind goods[] = {
    {"Unit", "CharData.Code"},    {"Item", "ItemData.code"},       {"Card", "ItemData.code"},
    {"Gacha", "KVRateData.Code"}, {"Gacha_11", "KVRateData.Code"}, {"Package", "PackageData.szCode"},
};
constexpr Kind materials[] = {{"Unit", "CharData.Code"}, {"Item", "ItemData.code"}};
// A RandomBox goes by way of KVRateData, while MagicJewel and QuadRuple name a row of RandBoxData
// directly. AnyOther has to stay last: the search in Check takes the first entry that fits and
// would never reach one behind it.
constexpr Kind making[] = {
    {"Card", "ItemData.code"},          {"SoulStone", "ItemData.code"},    {"RandomBox", "KVRateData.Code"},
    {"MagicJewel", "RandBoxData.Code"}, {"QuadRuple", "RandBoxData.Code"}, {"HeroStone", "StageData.Code"},
    {AnyOther, "ItemMakeData.code"},
};
// There is no AnyOther here, so strFunction may hold anything for the other effects, unlike in
// lasting.
constexpr Kind calling[] = {{"CallSkill", "SkillData.code"}, {"BuffExplosion", "SkillData.code"}};
// ChangeShape names a unit by its ResCode and the four damage effects by its strBaseCode, not by
// CharData.Code. For every other effect a code in strFunction must be that of a skill.
constexpr Kind lasting[] = {
    {"ChangeShape", "CharData.ResCode"},
    {"AddDmgToUnitBaseCode", "CharData.strBaseCode"},
    {"ReduceDmgToUnitBaseCode", "CharData.strBaseCode"},
    {"AddFixedDamageToUnitBaseCode", "CharData.strBaseCode"},
    {"ReduceFixedDamageToUnitBaseCode", "CharData.strBaseCode"},
    {AnyOther, "SkillData.code"},
};

struct ReferenceByKind {
    std::string_view from;
    // A column in the same record as from, written without its table because Place::Beside adds
    // the rest. For BArenaData.aReward.Code and nType, the kind of aReward[1].Code is read from
    // aReward[1].nType.
    std::string_view kind;
    std::span<const Kind> kinds;
};

constexpr ReferenceByKind referencesByKind[] = {
    {"AttendanceData.RewardCode", "rewardType", rewards},
    {"BArenaData.aReward.Code", "nType", rewards},
    {"BArenaGiftData.RewardCode", "RewardType", rewards},
    {"BArenaGiftData.strSeasonRewardCode", "seasonRewardType", rewards},
    {"ChainData.EffData.strFunction", "eEffect", lasting},
    {"EndRewData.aReward.Code", "nType", rewards},
    {"GWarRewData.aReward.Code", "nType", rewards},
    {"ItemData.makeCode", "itemType", making},
    {"ItemMakeData.aInfo.material.aItem.code", "nMatType", materials},
    {"ItemMakeData.aInfo.resultItem", "nResultType", materials},
    {"MileageData.gift.Code", "nKind", rewards},
    {"QuestData.aReward.Code", "nType", rewards},
    {"RaidRewData.aReward.Code", "nType", rewards},
    {"RandBoxData.aReward.Code", "rewardType", rewards},
    {"RealRaidRewData.aReward.Code", "nType", rewards},
    {"SetItemData.EffData.strFunction", "eEffect", lasting},
    {"SkillData.aActEffect.strFunction", "eEffect", calling},
    {"SkillData.aContEffect.strFunction", "eEffect", lasting},
    {"SkillData.aPassiveEffect.strFunction", "eEffect", lasting},
    {"StageData.Maxlv_Code", "nMaxlv_Kind", rewards},
    {"StoreData.GachaCode", "itemType", goods},
    {"VIPData.aGift.Code", "nKind", rewards},
};

// What units and skills look and sound like: templates, pictures and sounds of a bundle.
constexpr Reference assets[] = {
    {"CharData.BulletCode", "effect"},
    {"CharData.HitCode", "effect"},
    {"SkillData.aoeEffect", "effect"},
    {"SkillData.buffEffect", "effect"},
    {"SkillData.bullet", "effect"},
    {"SkillData.castingEffect", "effect"},
    {"SkillData.hitEffect", "effect"},
    {"SkillData.icon", "uitexture_icon_skill"},
    {"SkillData.invokeEffect", "effect"},
    {"CharData.AttackSound", "Sound_Effect"},
    {"CharData.BattleDefeatSound", "Sound_Effect"},
    {"CharData.BattleStartSound", "Sound_Effect"},
    {"CharData.BattleWinSound", "Sound_Effect"},
    {"CharData.BulletFireSound", "Sound_Effect"},
    {"CharData.EnterExploreSound", "Sound_Effect"},
    {"CharData.HitSound", "Sound_Effect"},
    {"CharData.LastHitSound", "Sound_Effect"},
    {"CharData.aAttackedSound", "Sound_Effect"},
    {"CharData.aShoutSound", "Sound_Effect"},
    {"SkillData.LastHitSound", "Sound_Effect"},
    {"SkillData.attackSound", "Sound_Effect"},
    {"SkillData.bulletSound", "Sound_Effect"},
    {"SkillData.castingSound", "Sound_Effect"},
    {"SkillData.hitSound", "Sound_Effect"},
};

// Values by which rows are found: each stands once.
constexpr std::string_view keys[] = {
    "AreaStageData.Code",
    "AttendanceData.nIdx",
    "BArenaData.Code",
    "ChainData.Code",
    "CharData.Code",
    "CharData.wIdx",
    "DefeatGuideData.wIdx",
    "DefenseDungeonData.StageCode",
    "EndlessDungeonData.Code",
    "EndlessDungeonData.wIdx",
    "EndRewData.nIdx",
    "EquipUpgradeData.code",
    "EquipUpgradeRateData.nLevel",
    "EvolutionData.code",
    "GWarRewData.nIdx",
    "ItemData.code",
    "ItemData.wIdx",
    "ItemMakeData.code",
    "ItemMakeData.nIdx",
    "ItemOptionData.code",
    "KVRateData.Code",
    "MileageData.wIdx",
    "MobRegenData.StageCode",
    "PackageData.szCode",
    "QuestStrData.code",
    "RaidRewData.nIdx",
    "RandBoxData.Code",
    "RealRaidRewData.nIdx",
    "RefreshStoreData.wIdx",
    "SetItemData.code",
    "SkillData.code",
    "SkillData.nIdx",
    "StageData.Code",
    "StageData.wIdx",
    "StoreData.Code",
    "StoreData.nIdx",
    "StoryData.Code",
    "StoryStrData.code",
    "StringData.code",
    "TutorialStrData.code",
    "VIPData.wIdx",
    "WantedData.nIdx",
};

// Indexes that the game walks through from 1 on: it must reach every row that has a value in the other
// column.
struct Run {
    std::string_view index;
    // A column beside the index, without its table. Rows in which it holds no code may lie behind
    // a gap.
    std::string_view having;
};
constexpr Run runs[] = {
    {"ItemData.wIdx", "makeCode"},
    {"ItemMakeData.nIdx", "code"},
    {"MileageData.wIdx", "Code"},
    {"VIPData.wIdx", "Code"},
};

// One value of one row.
struct Place {
    // A Place owns nothing: all three point into the tables given to the Checker, which must
    // neither change nor move while Places are in use.
    const TableSource* table;
    const SourceRow* row;
    const RowValue* value;

    // Takes the value for a string_view without asking its kind, so call it for columns of text
    // only. Number, Is and Bytes go through the kind's own writing and suit numbers and
    // enumerations.
    std::string_view Text() const {
        return *static_cast<const std::string_view*>(value->In(row->values.get()));
    }
    // As files hold it: equal values have equal bytes.
    std::string Bytes() const {
        TableWriter writer;
        value->kind->write(writer, value->In(row->values.get()));
        return writer.Bytes();
    }
    int Number() const {
        // Has to start at 0, since a value of fewer bytes than an int fills only the first of
        // them. Of a longer value, only as many bytes as an int has are taken.
        int number = 0;
        std::string bytes = Bytes();
        std::memcpy(&number, bytes.data(), std::min(bytes.size(), sizeof(number)));
        return number;
    }
    // Whether an enumeration has the member of this name.
    bool Is(std::string_view member) const {
        int parsed = 0;
        // If this fails, a name in this file is wrong and not the content, so it raises instead of
        // adding a mistake.
        if (!value->kind->parse(member, &parsed))
            throw std::logic_error(fmt::format("{} is unknown", member));
        return parsed == Number();
    }
    // Another value of the same record.
    Place Beside(std::string_view name) const {
        // For aReward[1].Code and nType this gives aReward[1].nType, in the same element of the
        // array. In a path without a dot rfind returns npos, adding 1 makes that 0, and the name
        // stands alone.
        std::string path = value->path.substr(0, value->path.rfind('.') + 1) + std::string(name);
        auto found = std::ranges::find(table->layout.values, path, &RowValue::path);
        if (found == table->layout.values.end()) throw std::logic_error(fmt::format("{} is unknown", path));
        return {table, row, &*found};
    }
};

// aReward[1].Code is in the column aReward.Code.
std::string ColumnOf(std::string_view path) {
    std::string column;
    // Takes the path apart at its brackets: aReward is kept, [1] is dropped and .Code is kept. In
    // a part that begins with a bracket, end first points at the closing one, and ++end drops
    // that, too.
    for (std::size_t end; !path.empty(); path.remove_prefix(end)) {
        end = std::min(path.find(path.front() == '[' ? ']' : '['), path.size());
        if (path.front() != '[')
            column += path.substr(0, end);
        else
            ++end;
    }
    return column;
}

class Checker {
public:
    Checker(const List<TableSource>& tables, const std::filesystem::path& bundles,
            List<std::string>& mistakes)
        : m_tables(tables), m_bundles(bundles), m_mistakes(mistakes) {}

    void Check() {
        for (const Reference& reference : references) {
            for (const Place& place : PlacesOf(reference.from)) CheckCode(place, reference.to);
        }
        for (const ReferenceByKind& reference : referencesByKind) {
            for (const Place& place : PlacesOf(reference.from)) {
                // The first entry that fits decides. For ItemData.makeCode, a RandomBox is looked
                // up in KVRateData.Code, and an itemType that isn't listed comes to AnyOther and
                // so to ItemMakeData.code. AnyOther is tested before Is, which would otherwise
                // look for a member of that name.
                auto kind = std::ranges::find_if(reference.kinds, [&](const Kind& one) {
                    return one.kind == AnyOther || place.Beside(reference.kind).Is(one.kind);
                });
                if (kind != reference.kinds.end()) CheckCode(place, kind->to);
            }
        }
        for (const Reference& reference : assets) CheckAssets(reference.from, reference.to);
        CheckFigures();
        for (std::string_view key : keys) CheckKey(key);
        for (const Run& run : runs) CheckRun(run);
        CheckCommands("TutorialData.cmd");
        // Units whose nBook is -1 aren't in the collection book and are left out, here as in
        // CheckHeroes.
        CheckGrades("CharData.wIdx", "Code", "grade",
                    [](const Place& unit) { return unit.Beside("nBook").Number() != -1; });
        CheckGrades("ItemData.wIdx", "code", "nGrade", [](const Place& item) {
            return item.Beside("itemType").Is("Card") || item.Beside("itemType").Is("SoulStone");
        });
        CheckHeroes();
        CheckMap();
        CheckBounties();
    }

private:
    using Names = std::set<std::string, std::less<>>;

    // Gives the places row by row in the order of the table, on which CheckBounties relies. With
    // three rows and two elements in aReward, the column aReward.Code has six places. A table
    // without rows gives an empty list, but an unknown table or column raises, so that no check
    // silently does nothing.
    List<Place> PlacesOf(std::string_view column) const {
        // Only the first dot parts table and column: StageData.aMobInfo.aMobCode is the column
        // aMobInfo.aMobCode of StageData.
        std::size_t dot = column.find('.');
        auto table = std::ranges::find(m_tables, column.substr(0, dot),
                                       [](const TableSource& source) { return source.table->name; });
        List<const RowValue*> values;
        if (table != m_tables.end())
            for (const RowValue& value : table->layout.values)
                if (ColumnOf(value.path) == column.substr(dot + 1)) values.push_back(&value);
        if (values.empty()) throw std::logic_error(fmt::format("{} is unknown", column));

        List<Place> places;
        for (const SourceRow& row : table->rows)
            for (const RowValue* value : values) places.push_back({&*table, &row, value});
        return places;
    }

    void CheckCode(const Place& place, std::string_view to) {
        // Values that aren't codes, and NoGift, name no row. They are passed over before the other
        // column is read.
        if (!IsCode(place.Text()) || place.Text() == NoGift) return;
        // The codes of a column are gathered at its first use and kept, as many entries of the
        // lists lead to the same one, such as ItemData.code.
        auto [codes, isNew] = m_codes.try_emplace(to);
        if (isNew)
            for (const Place& code : PlacesOf(to)) codes->second.insert(code.Text());
        if (!codes->second.contains(place.Text()))
            AddMistake(place, fmt::format("\"{}\" is not in {}", place.Text(), to));
    }

    void CheckAssets(std::string_view column, std::string_view bundle) {
        auto [names, isNew] = m_assets.try_emplace(bundle);
        // Reads the folder only once, for the first column that names this bundle.
        if (isNew) names->second = NamesBelow(m_bundles / bundle);
        for (const Place& place : PlacesOf(column))
            if (IsCode(place.Text()) && !names->second.contains(place.Text()))
                AddMistake(place, fmt::format("\"{}\" is not in the bundle {}", place.Text(), bundle));
    }

    // Gives the names at any depth without their last extension, those of subfolders among them. A
    // folder that doesn't exist gives no names, so each code that should be found there becomes a
    // mistake and the run goes on.
    static Names NamesBelow(const std::filesystem::path& folder) {
        Names names;
        if (is_directory(folder))
            for (const auto& file : std::filesystem::recursive_directory_iterator(folder))
                names.insert(file.path().stem().string());
        return names;
    }

    // Sivra.xml makes a body for each grade, Sivra0 to Sivra5.
    void CheckFigures() {
        // The folder figures lies beside that of the bundles, not in it.
        Names figures = NamesBelow(m_bundles.parent_path() / "figures");
        for (const Place& place : PlacesOf("CharData.ResCode")) {
            std::string_view body = place.Text();
            // A body is found by its whole name or by the name without its last sign: Sivra3 has
            // no file of its own but comes from Sivra.xml.
            if (IsCode(body) && !figures.contains(body) && !figures.contains(body.substr(0, body.size() - 1)))
                AddMistake(place, fmt::format("\"{}\" has no file in figures", body));
        }
    }

    void CheckKey(std::string_view column) {
        std::map<std::string, std::string_view> places;
        for (const Place& place : PlacesOf(column)) {
            // Comparing bytes serves numbers and texts alike. try_emplace leaves an existing entry
            // as it is, so of three equal keys the second and the third are reported, both with
            // the place of the first.
            auto [first, isNew] = places.try_emplace(place.Bytes(), place.row->place);
            if (!isNew) AddMistake(place, fmt::format("stands in {}, too", first->second));
        }
    }

    void CheckRun(const Run& run) {
        List<Place> places = PlacesOf(run.index);
        std::set<int> indexes;
        for (const Place& place : places) indexes.insert(place.Number());
        // With the indexes 1, 2, 4 and 5 this stops at 3, and the rows 4 and 5 are mistakes if
        // they have a code. Without a gap it stops one above the highest index, so no row lies
        // behind it. Indexes below 1 are never reported.
        int gap = 1;
        while (indexes.contains(gap)) ++gap;
        for (const Place& place : places) {
            if (place.Number() > gap && IsCode(place.Beside(run.having).Text()))
                AddMistake(place, fmt::format("lies behind a gap, there is no {}", gap));
        }
    }

    void CheckCommands(std::string_view column) {
        for (const Place& place : PlacesOf(column)) {
            // CNT is taken as the answer for a text that names no command.
            if (IsCode(place.Text()) && CpCmd::GetCmdFromString(place.Text()) == eCmd::CNT)
                AddMistake(place, fmt::format("\"{}\" is no command", place.Text()));
        }
    }

    // The collection book steps from a grade to the next by the index. The last sign of the code is the
    // grade.
    void CheckGrades(std::string_view index, std::string_view code, std::string_view grade,
                     auto&& hasGrades) {
        // All codes are gathered before any is compared, since the row with the next index may
        // stand anywhere in the table. Where an index stands twice, the later row counts here;
        // CheckKey reports the repetition.
        Map<int, std::string> codes;
        for (const Place& place : PlacesOf(index)) codes[place.Number()] = place.Beside(code).Text();
        for (const Place& place : PlacesOf(index)) {
            // An empty code must be left out before next.back() below, which needs at least one
            // sign. Legend is the last grade and has no next one.
            if (!hasGrades(place) || place.Beside(grade).Is("Legend") || codes[place.Number()].empty())
                continue;
            std::string next = codes[place.Number()];
            // Raises the last sign without a carry, so a grade must be a single sign. A code that
            // ends in 2 at index 12 asks for the same code ending in 3 at index 13. If there is no
            // index 13, that is reported as well.
            ++next.back();
            if (codes[place.Number() + 1] != next)
                AddMistake(place, fmt::format("the next grade, {}, isn't the next index", next));
        }
    }

    // By the codes of a table's rows, what stands in another of their columns.
    Map<std::string_view, std::string_view> ByCode(std::string_view code, std::string_view other) const {
        // While code is a column for PlacesOf, other goes to Beside and must be a path of the
        // layout, with its places in arrays: aInfo[0].resultUnit. If a code stands twice, the
        // later row wins.
        Map<std::string_view, std::string_view> found;
        for (const Place& place : PlacesOf(code)) found[place.Text()] = place.Beside(other).Text();
        return found;
    }

    // Whoever is in the collection book can be won, made of keepsakes and led to the next grade.
    void CheckHeroes() {
        // Only the first result of an evolution counts for the next grade.
        auto evolved = ByCode("EvolutionData.code", "aInfo[0].resultUnit");
        auto designs = ByCode("ItemData.code", "makeCode"),
             made = ByCode("ItemMakeData.code", "aInfo.resultItem");
        std::set<std::string_view> drawn;
        for (const Place& place : PlacesOf("RandBoxData.aReward.Code")) drawn.insert(place.Text());

        for (const Place& unit : PlacesOf("CharData.Code")) {
            bool isHero = unit.Beside("unitDataType").Is("Human");
            if (unit.Beside("nBook").Number() == -1 || !(isHero || unit.Beside("unitDataType").Is("Pet")))
                continue;
            // For a unit Abc2, base is Abc and next becomes Abc3.
            std::string next(unit.Text()), base = next.substr(0, next.size() - 1);
            ++next.back();
            bool isLast = unit.Beside("grade").Is("Legend");
            // EvolutionCode must lead to the row of EvolutionData that makes exactly the next
            // grade. Units of the grade Legend are spared this check, but not the one for
            // keepsakes.
            if (Place evolution = unit.Beside("EvolutionCode"); !isLast && evolved[evolution.Text()] != next)
                AddMistake(evolution, fmt::format("names no row of EvolutionData that makes {}", next));
            // Follows three steps: strEnchantMaterial is a code of ItemData, the makeCode of that
            // item is a code of ItemMakeData, and the result of that row must begin with base. A
            // step that leads nowhere ends in the same mistake. Any grade of the unit will do,
            // although the message proposes grade 2.
            if (Place keepsake = unit.Beside("strEnchantMaterial");
                !made[designs[keepsake.Text()]].starts_with(base))
                AddMistake(keepsake, fmt::format("names no keepsake in ItemData whose makeCode, a row of "
                                                 "ItemMakeData, makes {}2",
                                                 base));
            // Pets, units of the grade Legend and those of a group other than Normal need not be
            // in a draw.
            if (isHero && !isLast && unit.Beside("unitGroup").Is("Normal") && !drawn.contains(unit.Text()))
                AddMistake(unit, "is in no draw: add it to a box of its grade in RandBoxData");
        }
    }

    // Nobody finds a stage of the map that no area has.
    void CheckMap() {
        // Looks in the opposite direction to the entry in references: there the StageCode of each
        // area must be a stage, here each Normal stage must have an area. Stages of other types
        // may go without one.
        std::set<std::string_view> onMap;
        for (const Place& place : PlacesOf("AreaStageData.StageCode")) onMap.insert(place.Text());
        for (const Place& stage : PlacesOf("StageData.Code"))
            if (stage.Beside("StageType").Is("Normal") && !onMap.contains(stage.Text()))
                AddMistake(stage, "is in no area: add it to the StageCode of one in AreaStageData");
    }

    // A day's list ends where one is closed.
    void CheckBounties() {
        // Goes by the order of the rows, for each day on its own. If nStartHour is -1, 9 and -1 in
        // three rows of one day, the third is reported, since the second has hours. A row is
        // tested before its own day is added, or the first one with hours would count as standing
        // behind itself.
        std::set<int> daysWithHours;
        for (const Place& place : PlacesOf("WantedData.nStartHour")) {
            int day = place.Beside("nDayOfWeek").Number();
            if (daysWithHours.contains(day)) AddMistake(place, "stands behind one that is closed at times");
            if (place.Number() != -1) daysWithHours.insert(day);
        }
    }

    void AddMistake(const Place& place, std::string_view what) {
        // Appends to what the list already holds, and names the row as well as the full path, with
        // its places in arrays.
        m_mistakes.push_back(Mistake(place.row->place, place.value->path, what));
    }

    // These three belong to the caller of CheckReferences. The Checker lives only within that
    // call.
    const List<TableSource>& m_tables;
    const std::filesystem::path& m_bundles;
    List<std::string>& m_mistakes;
    // Both columns and codes are views, into the lists above and into the rows of the tables, so
    // nothing is copied.
    Map<std::string_view, std::set<std::string_view>> m_codes; // by column
    // Names are strings of their own, since the paths they come from are gone after the search.
    // std::less<> lets contains take a string_view without making a string of it.
    Map<std::string_view, Names> m_assets;                     // by bundle
};

}

void CheckReferences(const List<TableSource>& tables, const std::filesystem::path& bundles,
                     List<std::string>& mistakes) {
    // The Checker keeps its gathered codes and names only for this call, so the next one reads
    // tables and folders afresh.
    Checker(tables, bundles, mistakes).Check();
}
