/*
 * Asks the practice server's answers directly, without windows, what draws and adverts give and
 * cost. Two tests compare the tables with a long run of draws and with the help text in three
 * languages. The other two change the server's own record of the player, send purchases through
 * Take and look at the result code and at what is left. Their purchases build on each other: gems,
 * free turns and slots used by one decide the answer to the next.
 */
#include "practice/answers/Draws.h"
#include "content/OpenContent.h"
#include "data/KW.h"
#include "data/tables/ItemTbl.h"
#include "data/tables/StoreTbl.h"
#include "data/tables/UnitTbl.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/Store.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"
#include "support/GameTest.h"

#include <numeric>
#include <re2/re2.h>

// What comes out of the store's draws is what the tables say, and what the player is told before he pays.

namespace {

class DrawsTest : public GameTest {
protected:
    DrawsTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        Account::Begin("Mira");
        // The key is the draw's code, so articles that share a draw are tested once, with the text
        // of the first.
        for (Row<CStoreData> goods : StoreTbl::m_mapData.Rows())
            if (goods->itemType == eRewardType::Gacha) m_Draws.emplace(goods->GachaCode, goods->strKWCode);
    }

    // Of each thing that may come.
    static std::map<const sRewardInfo*, double> Chances(const CGachaData& draw) {
        // The 0.0 decides the type of the sum. With whole numbers, 1 / 4 would be 0 instead of
        // 0.25.
        auto sum = [](const auto& entries) {
            return std::transform_reduce(entries.begin(), entries.end(), 0.0, std::plus(),
                                         [](auto& entry) { return entry.nRate; });
        };
        std::map<const sRewardInfo*, double> chances;
        for (const sGachaInfo& part : draw.aGacha) {
            // A part that cannot come is left out before its box is looked up.
            if (part.nRate == 0) continue;
            const CRandBoxData& box = *RandBoxTbl::GetData(part.Code);
            // With part rates 70 and 30 and box rates 1 and 3, the last thing of the second box
            // has 0.3 * 0.75 = 0.225.
            for (const sRewardInfo& thing : box.aReward)
                if (thing.nRate > 0)
                    chances[&thing] = part.nRate / sum(draw.aGacha) * thing.nRate / sum(box.aReward);
        }
        return chances;
    }
    static int StarsOf(const sRewardInfo& thing) {
        Row<CUnitData> hero = UnitTbl::GetData(thing.Code);
        // The code is tried as a hero's first; the item table is read when there is no such hero.
        return 1 + static_cast<int>(hero ? hero->grade : ItemTbl::GetData(thing.Code)->nGrade);
    }

    // What the server says to somebody who wants this article.
    static PACKET Take(int nGoods, int how) {
        // Builds the same request the game would send and hands it over without a network. The
        // first reply carries the result; an empty packet stands for no reply.
        USE_STORE_REQ_C_TO_S req;
        req.wStoreIdx = nGoods;
        req.nTimeType = how;
        Replies replies = Answers::To(PACKET(req));
        return replies.empty() ? PACKET() : replies[0];
    }
    static NET_RESULT ResultOf(const PACKET& reply) { return NET_RESULT(int(reply.As<Reply>().nResult)); }

    std::map<std::string_view, std::string_view> m_Draws; // with the key of what is said of them
};

}

TEST_F(DrawsTest, ChancesComeTrueInAHundredThousandDraws) {
    constexpr int Draws = 100'000;
    ASSERT_GE(m_Draws.size(), 5u);
    for (auto [code, _] : m_Draws) {
        const CGachaData& draw = *GachaTbl::GetData(code);
        std::map<const sRewardInfo*, int> come;
        // Counts addresses, so Draw has to return a reference into the table and not a copy.
        for (int i = 0; i < Draws; ++i) ++come[&Draw(draw)];
        for (auto [thing, chance] : Chances(draw)) {
            double expected = chance * Draws;
            // The tolerance grows with the square root: 10,000 expected may be off by 500, but 100
            // by 50.
            EXPECT_NEAR(come[thing], expected, 5 * std::sqrt(expected)) << code << ": " << thing->Code;
            come.erase(thing);
        }
        // Whatever is still here was drawn without having a chance in the tables.
        EXPECT_TRUE(come.empty()) << code;
    }
}

TEST_F(DrawsTest, ChancesAreToldToThePlayer) {
    static const re2::RE2 stars(R"((\d)[^\d%]*?(\d+)%)"); // "3-star 70%", "3성 70%", "3 Sterne 70%"
    for (auto [code, help] : m_Draws) {
        std::map<int, double> expected;
        for (auto [thing, chance] : Chances(*GachaTbl::GetData(code)))
            expected[StarsOf(*thing)] += chance * 100;
        for (eLanguage language : {eLanguage::EN, eLanguage::KR, eLanguage::DE}) {
            std::string text(KW::Get(language, help));
            std::map<int, double> told;
            int nStars = 0;
            double percent = 0;
            // Each match moves rest behind itself, so the loop walks through the text once. It
            // points into text, which therefore must live as long as the loop.
            for (re2::StringPiece rest(text); re2::RE2::FindAndConsume(&rest, stars, &nStars, &percent);)
                told[nStars] = percent;
            // With equal sizes, a wrong grade in the text still shows below, where its missing
            // partner is read as 0.
            ASSERT_EQ(told.size(), expected.size()) << text;
            for (auto [nGrade, chance] : expected) EXPECT_NEAR(told[nGrade], chance, 0.01) << text;
        }
    }
}

TEST_F(DrawsTest, CostWhatTheTablesSayOrNothingWhenFree) {
    constexpr int Announced = 1, Hero = 2, ElevenHeroes = 3, Item = 5, Top = 0, Free = 1, Beginner = 4;
    using enum NET_RESULT;
    USER_DATA_S& data = player->data;
    // Enough for eleven heroes at 3000, with 299 left over, which is too little for a single one.
    data.nGem = 3299;
    data.nMileage = data.nTutorialQuater = 0;
    std::size_t owned = heroes->units.size();
    auto eleven = Take(ElevenHeroes, Top).As<USE_STORE_GACHA_11_RES_S_TO_C>();
    EXPECT_EQ(eleven.nResult, RES_SUCCESS);
    // Despite its name, the field carries the gems that are left and not the price.
    EXPECT_EQ(eleven.nCostValue, 299);
    EXPECT_EQ(eleven.nMileage, 300);
    EXPECT_EQ(heroes->units.size(), owned + 11);
    EXPECT_EQ(ResultOf(Take(Hero, Top)), RES_WANT_FOR_GEM);

    for (int draw : {Announced, Item}) {
        EXPECT_EQ(ResultOf(Take(draw, Free)), RES_SUCCESS);
        EXPECT_EQ(ResultOf(Take(draw, Free)), RES_INVALID_STORE_INDEX) << "not so soon";
    }
    // Another article, but its free turn went with the announced one, because both sell the same
    // draw.
    EXPECT_EQ(ResultOf(Take(Hero, Free)), RES_INVALID_STORE_INDEX) << "it is the same draw";
    // The time stored lies more than a day ahead, so it is not the moment of the draw just made.
    EXPECT_GT(data.tLastStoreFreeUnit, Now() + Day);
    EXPECT_EQ(ResultOf(Take(Hero, Beginner)), RES_SUCCESS);
    EXPECT_EQ(ResultOf(Take(Hero, Beginner)), RES_INVALID_STORE_INDEX);
    // Still the 299 from above: neither the free draws nor the beginner's draw cost gems, nor did
    // a refusal.
    EXPECT_EQ(data.nGem, 299);

    data.nGem = 30'000;
    // Ten free places are one too few for eleven heroes, and with 30,000 gems money cannot be the
    // reason for the refusal.
    data.byUnitSlotCnt = static_cast<int>(heroes->units.size()) + 10;
    EXPECT_EQ(ResultOf(Take(ElevenHeroes, Top)), RES_UNIT_INVEN_NEED_EMPTY_SLOT);
    EXPECT_EQ(data.nGem, 30'000);
}

TEST_F(DrawsTest, AdvertsGiveSomethingNowAndThen) {
    constexpr int Gems = 60, Watched = 13, Unwatched = 0;
    int nGems = player->data.nGem;
    // Without a watched video there is no reward, and right after a rewarded one there is no
    // second.
    EXPECT_NE(ResultOf(Take(Gems, Unwatched)), NET_RESULT::RES_SUCCESS);
    EXPECT_EQ(ResultOf(Take(Gems, Watched)), NET_RESULT::RES_SUCCESS);
    EXPECT_NE(ResultOf(Take(Gems, Watched)), NET_RESULT::RES_SUCCESS);
    EXPECT_EQ(player->data.nGem, nGems + 5);
}
