#include "net/protocol/Card.h"
#include "net/protocol/Item.h"
#include "net/protocol/Unit.h"
#include "player/Possessions.h"
#include "player/Replies.h"
#include "practice/Answers.h"
#include "practice/Player.h"
#include "support/GameTest.h"

namespace {

// The account of the practice server, as the game takes it in.
class SamplePlayerTest : public GameTest {
protected:
    SamplePlayerTest() {
        LoadTables(BUILT_CONTENT);
        User::Init();
        player = MakeSamplePlayer("Mira");
    }

    template <class Reply, class Request> static int Take(Request req, void (*receive)(const Reply&)) {
        int count = 0;
        for (const PACKET& packet : Answers::To(PACKET(req)))
            if (packet.What() == MessageOf<Reply>()) ++count, receive(packet.As<Reply>());
        return count;
    }
};

}

TEST_F(SamplePlayerTest, FindsAPlaceForEverythingOwned) {
    Take(USERINFO_REQ_C_TO_S(), User::RecvUserInfo);
    Take(USERINFO_REQ_C_TO_S(), User::RecvStageInfo);
    Take(USERINFO_REQ_C_TO_S(), User::RecvQuestInfo);
    Take(USERINFO_REQ_C_TO_S(), User::RecvSoulScrollData);
    Take(PARTYINFO_REQ_C_TO_S(), User::RecvPartyInfo);
    Take(UNITINVEN_REQ_C_TO_S(), User::RecvUnitData);
    Take(PETINVEN_REQ_C_TO_S(), User::RecvPetData);
    Take(ITEMINVEN_REQ_C_TO_S(), User::RecvItemData);
    Take(CARDINVEN_REQ_C_TO_S(), User::RecvCardData);
    Take(SOULSTONEINVEN_REQ_C_TO_S(), User::RecvSoulStoneData);
    Take(FRIENDINFO_REQ_C_TO_S(), User::RecvFriendInfo);

    EXPECT_EQ(User::data.chName, "Mira");
    EXPECT_EQ(User::GetUnitCnt(), std::ssize(player.units));
    EXPECT_EQ(User::GetPetCnt(), std::ssize(player.pets));
    for (const ITEM_DATA& item : player.items) EXPECT_TRUE(User::GetItem(item.Serial)) << item.wIdx;
    for (const ITEM_DATA& stone : player.soulStones) EXPECT_TRUE(User::GetSoulStone(stone.Serial));
    EXPECT_TRUE(User::HaveCard());

    Shared<CPartyInfo::CParty> party = User::aParty[eParty::Normal]->CurParty();
    for (const auto& member : party->m_aMember) EXPECT_TRUE(member->IsValid());
    EXPECT_EQ(User::GetCurPartyLeader(eParty::Normal)->tbl->Code, "Keld00005");
    EXPECT_EQ(std::ranges::count_if(User::aArea, [](auto& area) { return area->bUnlock; }), 4);
    EXPECT_FALSE(User::QuestInfo[eQuestType::Story].empty());
    EXPECT_FALSE(User::FriendAcceptList.empty());
    for (const Shared<CFriend>& known : User::FriendList) EXPECT_TRUE(known->LeaderUnit->IsValid());
}

TEST_F(SamplePlayerTest, ManyHeroesComeInSteps) {
    player.units.assign(130, player.units.front());
    auto take = [](int step) {
        UNITINVEN_REQ_C_TO_S req;
        req.byStep = step;
        return Take(req, User::RecvUnitData);
    };
    EXPECT_EQ(take(0), 10);
    EXPECT_EQ(take(1), 3);
}
