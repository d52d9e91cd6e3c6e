/*
 * Checks that the game takes in all that the server sends at the start. EnterAsSamplePlayer fills
 * both sides, the server's records and the game's User, and the first test then compares the two.
 * The second asks for the list of heroes alone, to see how it is split.
 */
#include "content/OpenContent.h"
#include "net/protocol/Unit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "player/model/CFriend.h"
#include "player/model/CPartyInfo.h"
#include "player/model/CQuest.h"
#include "practice/Answers.h"
#include "practice/Enter.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "support/GameTest.h"

namespace {

class SamplePlayerTest : public GameTest {
protected:
    SamplePlayerTest() { OpenContent(BUILT_CONTENT, Tables::All); }
};

}

TEST_F(SamplePlayerTest, FindsAPlaceForEverythingOwned) {
    EnterAsSamplePlayer();
    EXPECT_EQ(User::GetUnitCnt(), std::ssize(heroes->units));
    EXPECT_EQ(User::GetPetCnt(), std::ssize(heroes->pets));
    // Looked up by serial, since two items of the same kind must both have found a place.
    for (const ITEM_DATA& item : bag->items) EXPECT_TRUE(User::GetItem(item.Serial)) << item.wIdx;
    for (const ITEM_DATA& stone : bag->soulStones) EXPECT_TRUE(User::GetSoulStone(stone.Serial));
    EXPECT_TRUE(User::HaveCard());

    Shared<CPartyInfo::CParty> party = User::aParty[eParty::Normal]->CurParty();
    for (const auto& member : party->m_aMember) EXPECT_TRUE(member->IsValid());
    EXPECT_EQ(User::GetCurPartyLeader(eParty::Normal)->tbl->Code, "Keld00005");
    EXPECT_EQ(std::ranges::count_if(User::aArea, [](auto& area) { return area->bUnlock; }), 13);
    EXPECT_FALSE(User::QuestInfo[eQuestType::Story].empty());
    EXPECT_FALSE(User::FriendAcceptList.empty());
    for (const Shared<CFriend>& known : User::FriendList) EXPECT_TRUE(known->LeaderUnit->IsValid());
}

TEST_F(SamplePlayerTest, ManyHeroesComeInSteps) {
    Account::Begin("Mira");
    // Blank heroes will do, as only the number of replies is looked at.
    heroes->units.resize(130);
    auto repliesTo = [](int step) {
        UNITINVEN_REQ_C_TO_S req;
        req.byStep = step;
        return Answers::To(PACKET(req)).size();
    };
    // Thirteen replies for 130 heroes, which fits ten heroes to a reply and ten replies to a step.
    EXPECT_EQ(repliesTo(0), 10u);
    EXPECT_EQ(repliesTo(1), 3u);
}
