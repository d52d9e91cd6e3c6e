/*
 * Checks the store's draws from two sides: how often things really come, and which chances the
 * help text names. The constructor collects the draws that the store sells, and Chances works out
 * from the tables how likely each thing is. One test draws very often and compares the counts with
 * these chances. The other adds the chances up by stars and compares them with the percentages
 * read from the text in three languages.
 */
#include "content/OpenContent.h"
#include "data/KW.h"
#include "data/tables/ItemTbl.h"
#include "data/tables/StoreTbl.h"
#include "data/tables/UnitTbl.h"
#include "practice/Account.h"
#include "practice/answers/Draws.h"
#include "support/GameTest.h"

// What comes out of the store's draws is what the tables say, and what the player is told before he pays.

namespace {

class DrawChancesTest : public GameTest {
protected:
    DrawChancesTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        Account::Begin("Mira");
        // Several articles may sell the same draw; emplace keeps the text key of the first one
        // met.
        for (auto& [nIdx, goods] : StoreTbl::m_mapData)
            if (goods->itemType == eRewardType::Gacha) m_Draws.emplace(goods->GachaCode, goods->strKWCode);
    }

    // Of each thing that may come.
    static std::map<const sRewardInfo*, double> Chances(const CGachaData& draw) {
        // Starting at 0.0 makes the total a double, so the divisions below keep their fractions
        // even if the rates are whole numbers.
        auto sum = [](const auto& entries) {
            return std::transform_reduce(entries.begin(), entries.end(), 0.0, std::plus(),
                                         [](auto& entry) { return entry.nRate; });
        };
        // Keyed by the address of the table row, so the same article listed twice in a box counts
        // as two things.
        std::map<const sRewardInfo*, double> chances;
        for (const sGachaInfo& part : draw.aGacha) {
            if (part.nRate == 0) continue;
            const CRandBoxData& box = *RandBoxTbl::GetData(part.Code);
            // The chance of the box times the chance within it: a part with 30 of 100 and a thing
            // with 1 of 4 give 0.3 * 0.25 = 0.075.
            for (const sRewardInfo& thing : box.aReward)
                if (thing.nRate > 0)
                    chances[&thing] = part.nRate / sum(draw.aGacha) * thing.nRate / sum(box.aReward);
        }
        return chances;
    }
    static int StarsOf(const sRewardInfo& thing) {
        Row<CUnitData> hero = UnitTbl::GetData(thing.Code);
        // Grades count from zero and stars from one. A code that is no hero's is looked up among
        // the items.
        return 1 + static_cast<int>(hero ? hero->grade : ItemTbl::GetData(thing.Code)->nGrade);
    }

    std::map<std::string_view, std::string_view> m_Draws; // with the key of what is said of them
};

}

TEST_F(DrawChancesTest, ComeTrueInAHundredThousandDraws) {
    constexpr int Draws = 100'000;
    // Without this, an empty list of draws would let the loop pass unnoticed.
    ASSERT_GE(m_Draws.size(), 5u);
    for (auto [code, _] : m_Draws) {
        const CGachaData& draw = *GachaTbl::GetData(code);
        std::map<const sRewardInfo*, int> come;
        for (int i = 0; i < Draws; ++i) ++come[&Draw(draw)];
        for (auto [thing, chance] : Chances(draw)) {
            double expected = chance * Draws;
            // Five times the square root allows for chance: for 1000 expected, between about 842
            // and 1158 may come. A thing that never came is read as 0.
            EXPECT_NEAR(come[thing], expected, 5 * std::sqrt(expected)) << code << ": " << thing->Code;
            come.erase(thing);
        }
        // What was expected has been erased, so anything left came although the tables give it no
        // chance.
        EXPECT_TRUE(come.empty()) << code;
    }
}

TEST_F(DrawChancesTest, AreToldToThePlayer) {
    static const std::regex stars(R"((\d)[^\d%]*?(\d+)%)"); // "3-star 70%", "3성 70%", "3 Sterne 70%"
    for (auto [code, help] : m_Draws) {
        std::map<int, double> expected;
        for (auto [thing, chance] : Chances(*GachaTbl::GetData(code)))
            expected[StarsOf(*thing)] += chance * 100;
        for (eLanguage language : {eLanguage::EN, eLanguage::KR, eLanguage::DE}) {
            std::string text(KW::Get(language, help));
            std::map<int, double> told;
            for (std::sregex_iterator it(text.begin(), text.end(), stars), end; it != end; ++it)
                told[std::stoi((*it)[1])] = std::stod((*it)[2]);
            // Compared first, so a grade missing from the text or named in excess stops the test
            // here.
            ASSERT_EQ(told.size(), expected.size()) << text;
            for (auto [nStars, percent] : expected) EXPECT_NEAR(told[nStars], percent, 0.01) << text;
        }
    }
}
