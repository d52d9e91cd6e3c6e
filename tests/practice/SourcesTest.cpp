/*
 * Checks that the content's items and heroes can be had, that the places an item names do give it,
 * and that stages can't be turned into a source of cheap gems. The first test gathers codes from
 * the tables that give things away and from quick battles, lets FollowWays add what can be made of
 * them, and compares the result with the items and heroes. The others read the loaded tables and
 * fight on the server's own stage records.
 */
#include "content/OpenContent.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "data/tables/ItemTbl.h"
#include "data/tables/StageTbl.h"
#include "data/tables/StoreTbl.h"
#include "data/tables/UnitTbl.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/Bonus.h"
#include "practice/Answers.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"
#include "practice/answers/Stages.h"
#include "support/GameTest.h"

#include <fstream>

namespace {

// Whatever the game has, a player can get, in the places that it names and for a price that holds.
class SourcesTest : public GameTest {
protected:
    SourcesTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        Account::Begin("Mira");
    }

    // Takes the first packet as the wanted reply without a look at its kind, so it suits only
    // requests that are answered with that one first.
    template <class Reply, class Request> static Reply Ask(const Request& req) {
        return Answers::To(PACKET(req)).front().template As<Reply>();
    }
    // Gives him the rank, stamina and tickets that a quick battle needs, so it can be repeated at
    // will. The request carries only the stage's index, so the stage passed in must be the
    // server's own record: a rank set on a copy would have no effect.
    static BATTLE_REWARD_RES_S_TO_C FightQuickly(STAGE_DATA_S& stage) {
        constexpr int Plenty = 100;
        stage.byRank = 3;
        player->data.nSp = Plenty;
        if (!bag->Find(*ItemTbl::GetData("RaidTick0"))) bag->Win("RaidTick0", Plenty);
        return Ask<BATTLE_REWARD_RES_S_TO_C>(QUICKBATTLE_REQ_C_TO_S{.wStageIdx = stage.wIdx});
    }
};

// A table as it is edited, each row's cells by their columns
using Cells = std::map<std::string, std::string>;
// The first line gives the titles. Empty cells at the end of a line may be missing from its row,
// so a reader must be ready for a column that isn't there. No row may have more cells than there
// are titles.
List<Cells> Read(std::string_view table) {
    std::ifstream file(fmt::format("{}/../content/tables/{}.tsv", SOURCES, table));
    auto split = [](const std::string& line) {
        List<std::string> cells;
        std::istringstream in(line);
        for (std::string cell; std::getline(in, cell, '\t');) cells.push_back(cell);
        return cells;
    };
    std::string line;
    std::getline(file, line);
    List<std::string> titles = split(line);
    List<Cells> rows;
    while (std::getline(file, line)) {
        List<std::string> cells = split(line);
        Cells& row = rows.emplace_back();
        for (std::size_t i = 0; i < cells.size(); ++i) row[titles[i]] = cells[i];
    }
    return rows;
}

using Codes = std::set<std::string, std::less<>>;
// Splits at semicolons and then at commas: "A, 5; B" gives "A", "5" and "B". Numbers stay among
// the codes, where nobody asks for them.
Codes CodesIn(const std::string& cell) {
    Codes codes;
    std::istringstream in(cell);
    for (std::string entry; std::getline(in, entry, ';');) {
        std::istringstream parts(entry);
        for (std::string part; std::getline(parts, part, ',');)
            codes.insert(part.substr(std::min(part.find_first_not_of(' '), part.size())));
    }
    return codes;
}

// Whoever has the first gets what the second names, if he has all that the third does.
struct Way {
    std::string_view table;
    // With no from, a row is open to everybody; with no needs, it asks for nothing more.
    std::string from, to, needs;
};
const Way ways[] = {{"ItemData", "code", "makeCode"},
                    {"KVRateData", "Code", "aGacha"},
                    {"RandBoxData", "Code", "aReward"},
                    {"CharData", "Code", "EvolutionCode"},
                    {"CharData", "Code", "AwakenCode"},
                    {"EvolutionData", "code", "aInfo[0].resultUnit", "aInfo[0].material.unit"},
                    {"ItemMakeData", "", "aInfo.resultItem", "aInfo.material.aItem"}};

// Adds to rKnown whatever can be reached from it, in several rounds, as a thing made in one may be
// the material for another in the next.
void FollowWays(Codes& rKnown) {
    std::map<std::string_view, List<Cells>> tables;
    for (const Way& way : ways) tables.try_emplace(way.table, Read(way.table));
    // Goes on as long as the last round has found something: with sizes 10, 12 and 12, it compares
    // 0 with 10, 10 with 12, and stops at 12 with 12. The set only grows and the tables are
    // finite, so it ends.
    for (std::size_t before = 0; std::exchange(before, rKnown.size()) != rKnown.size();)
        for (const Way& way : ways)
            for (Cells& row : tables[way.table]) {
                if (!way.from.empty() && !rKnown.contains(row[way.from])) continue;
                Codes needs = way.needs.empty() ? Codes() : CodesIn(row[way.needs]);
                // A cell of materials holds amounts too. What is neither hero nor item is no
                // condition.
                bool isComplete = std::ranges::all_of(needs, [&](const std::string& code) {
                    bool isThing = UnitTbl::GetData(code) || ItemTbl::GetData(code);
                    return !isThing || rKnown.contains(code);
                });
                if (isComplete) rKnown.merge(CodesIn(row[way.to]));
            }
}

}

TEST_F(SourcesTest, EverythingCanBeHad) {
    Codes known{"GiftBox00"};                              // from friends
    known.insert({"IGP000000", "Sp0000000", "Ap0000000"}); // what comes back by itself
    // These tables give things away, so a code counts in whichever column it stands.
    for (std::string_view table :
         {"AreaStageData", "AttendanceData", "BArenaData", "BArenaGiftData", "DefeatGuideData",
          "EndlessDungeonData", "EndRewData", "GWarRewData", "MileageData", "QuestData", "RaidRewData",
          "RealRaidRewData", "StageData", "StoreData", "VIPData"})
        for (const Cells& row : Read(table))
            for (const auto& [column, cell] : row) known.merge(CodesIn(cell));
    for (const Cells& row : Read("CharData"))
        if (auto price = row.find("nHeroBuy"); price != row.end() && !price->second.empty())
            known.insert(row.at("Code"));
    // Slimes come along on the map.
    constexpr int Often = 12;
    // Goes through a copy, since a victory may change the list of open stages. The record to fight
    // on is looked up by its index each time.
    for (STAGE_DATA_S& stage : List(stages->open))
        for (int i = 0; i < Often; ++i) {
            // All but the first hero go, so that slimes always find a place and come as rewards.
            heroes->units.erase(heroes->units.begin() + 1, heroes->units.end());
            for (const REWARD_S& reward : FightQuickly(*stages->Find(stage.wIdx)).aReward)
                if (Row<CUnitData> slime = reward.wIdx >= 30000 ? UnitTbl::GetData(reward.wIdx) : nullptr)
                    known.insert(std::string(slime->Code));
        }
    // Comes last, as it can only build on what is known by then.
    FollowWays(known);

    for (Row<CItemData> item : ItemTbl::Data()) EXPECT_TRUE(known.contains(item->code)) << item->code;
    // A hero who only comes at a higher grade is there. Those from 40000 on are the story's.
    constexpr int Heroes = 1000, Slimes = 30000, Story = 40000;
    Codes kinds;
    for (const Cells& row : Read("CharData"))
        if (known.contains(row.at("Code"))) kinds.insert(row.at("strBaseCode"));
    // Below 30000 any grade of the hero will do, while a slime must be known by its own code.
    // Nothing is asked of 1000 to 29999, nor from 40000 on: 500 and 35000 are checked, 2000 and
    // 41000 aren't.
    for (const Cells& row : Read("CharData")) {
        int index = std::stoi(row.at("wIdx"));
        bool isThere =
            index >= Slimes ? known.contains(row.at("Code")) : kinds.contains(row.at("strBaseCode"));
        EXPECT_TRUE(isThere || (index >= Heroes && index < Slimes) || index >= Story) << row.at("Code");
    }
}

TEST_F(SourcesTest, WhereToGetItNamesPlacesThatHaveIt) {
    constexpr std::pair<eQuestNaviType, eStageType> places[] = {
        {eQuestNaviType::Labyrinth, eStageType::Labyrinth},
        {eQuestNaviType::DefenseDungeon, eStageType::DefenseDungeon},
        {eQuestNaviType::TrialTower, eStageType::TrialTower},
        {eQuestNaviType::HallOfHeroes, eStageType::HallOfHeroes},
        {eQuestNaviType::Wanted, eStageType::Wanted},
        {eQuestNaviType::Endless, eStageType::EndlessDungeon}};
    // The tables are searched by index, up to but not including this one.
    constexpr std::uint16_t Last = 3000;
    // A stage gives what its icons show, and also the present for its highest level.
    auto gives = [](const CStageData& stage, std::string_view code) {
        return std::ranges::find(stage.aItemIcon, code) != stage.aItemIcon.end() || stage.Maxlv_Code == code;
    };
    for (Row<CItemData> item : ItemTbl::Data()) {
        // Entries that aren't codes name no stage and are passed over.
        for (std::string_view stage : item->strArea)
            EXPECT_TRUE(!IsCode(stage) || gives(*StageTbl::GetData(stage), item->code))
                << item->code << " " << stage;
        bool isSold = false, isThere = false;
        for (int i = 1; i < Last; ++i)
            isSold |= StoreTbl::GetData(i) && StoreTbl::GetData(i)->GachaCode == item->code;
        EXPECT_TRUE(isSold || item->eNaviType != eQuestNaviType::Store) << item->code;
        auto place =
            std::ranges::find(places, item->eNaviType, &std::pair<eQuestNaviType, eStageType>::first);
        // Bounties have awakening stones by luck, and soul stones are fused from lower ones.
        if (place == std::end(places) || item->code == "Arousal00") continue;
        std::string code(item->code);
        // The lowest stone of its kind ends in 0, so that one is looked for: SoulW0003 becomes
        // SoulW0000.
        if (item->itemType == eItemType::SoulStone) code.back() = '0';
        for (std::uint16_t i = 1; i < Last; ++i)
            for (Row<CStageData> stage : {StageTbl::GetData(i), EndlessDungeonTbl::GetData(i)})
                isThere |= stage && stage->StageType == place->second && gives(*stage, code);
        EXPECT_TRUE(isThere) << item->code;
    }
}

TEST_F(SourcesTest, NoStageGivesMoreGemsThanItsStaminaCosts) {
    // The lowest price of a point of stamina in the store, starting from one gem. A tonic pack at
    // 30 gems for 2 of 50 points each would bring it to 0.3.
    float fGemsAPoint = 1;
    for (int i = 1; i < 1000; ++i) {
        Row<CStoreData> goods = StoreTbl::GetData(i);
        bool isForGems = goods && goods->emoney == eMoneyType::Gem && goods->itemType == eRewardType::Item;
        Row<CItemData> tonic = isForGems ? ItemTbl::GetData(goods->GachaCode) : nullptr;
        if (tonic && tonic->itemType == eItemType::SpPotion && goods->fCost > 0)
            fGemsAPoint =
                std::min(fGemsAPoint, goods->fCost / (goods->fValue * static_cast<float>(tonic->nFuncValue)));
    }
    // By reference, unlike above, because the fights have to raise the experience in this very
    // record.
    for (STAGE_DATA_S& stage : stages->open) {
        Row<CStageData> row = StageTbl::GetData(stage.wIdx);
        if (row->nMaxlv_Kind != eRewardType::Gem) continue;
        stage.byLevel = row->nLimitLv;
        stage.byLvMaxReward = 1; // the first one is a present
        stage.wExp = 0;
        int nWins = 0;
        // Counts the victories that fill the last level. A refused fight would add no experience
        // and the loop would never end, so the first one stops the test.
        for (; stage.wExp < row->nDungeonExp; ++nWins) ASSERT_EQ(FightQuickly(stage).nResult, 0);
        // With 20 victories at 5 points each and 0.3 gems a point, the way costs 30 gems, and the
        // prize must be less than that.
        EXPECT_GT(fGemsAPoint * static_cast<float>(nWins * row->nCostSP),
                  static_cast<float>(row->nMaxlv_Count))
            << row->Code;
    }
}
