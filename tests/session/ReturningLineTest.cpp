/*
 * Cuts the sample player's game line and checks what the game sends on the new one and what it
 * tells the player. LoseTheLine is the usual path: it clears what was sent before, closes the
 * line, accepts the game's new connection and returns the first packets, from which Find picks a
 * request. Some tests then answer as the server would and look at the player's data or at a
 * window. The alarm test goes through the same steps by hand, because something has to happen
 * while the line is down.
 */
#include "account/Option.h"
#include "net/Net.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/Gift.h"
#include "net/protocol/Party.h"
#include "net/protocol/Quest.h"
#include "party/EditParty.h"
#include "party/Party.h"
#include "player/User.h"
#include "session/Lines.h"
#include "social/CpUI_Friend.h"
#include "store/Store.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"
#include "tour/Market.h"
#include "ui/MsgBox.h"

namespace {

// The sample player's line is lost and comes back by itself.
class ReturningLineTest : public SampleTest {
protected:
    ReturningLineTest() {
        Net::m_ChatServer.szAddr = "127.0.0.1";
        Net::m_ChatServer.wChatPort = chat.Port();
        server.Connect(LINE::GAME, Net::GameLineCallback);
    }
    // What the game says first on the new line.
    List<PACKET> LoseTheLine() {
        // Takes away what was sent on the old line, so that the list returned holds nothing from
        // before the break.
        server.TakeRest();
        server.Close();
        // The state is still CONNECT until the game notices the break. Without this wait the
        // second one could be satisfied by the old line.
        EXPECT_TRUE(AdvanceUntil([] { return Net::eConnectState(LINE::GAME) == CONNECT_STATE::TRYCONNECT; }));
        server.Accept();
        EXPECT_TRUE(AdvanceUntil([] { return Net::eConnectState(LINE::GAME) == CONNECT_STATE::CONNECT; }));
        Advance();
        return server.TakeRest();
    }
    template <class Request> static std::optional<Request> Find(const List<PACKET>& requests) {
        auto found = std::ranges::find(requests, MessageOf<Request>(), &PACKET::What);
        // Gives the first request of that kind, or nullopt if there is none.
        return found == requests.end() ? std::nullopt : std::optional(found->template As<Request>());
    }
    static void BuyForMoney() {
        constexpr int LevelUpPack = 139;
        OpenMarket("US$ 0.99");
        // Nobody answers the purchase, so it is still open when the line breaks.
        Store::SendUseStore(StoreTbl::GetData(LevelUpPack), 0);
    }

    Peer chat, server;
};

}

TEST_F(ReturningLineTest, PlayerHearsWhatMayHaveWorked) {
    // The player is told when something that changes what he has was still unanswered, since the
    // server may have done it. Asking the time changes nothing, so it is passed over. The rows run
    // on the same game, and the last one shows that what was open before has been forgotten.
    const struct {
        std::string_view strOpen;
        void (*begin)();
        bool bTold;
    } cases[] = {
        {"nothing", [] {}, false},
        {"a question", [] { Net::Send(SERVER_TIME_REQ_C_TO_S()); }, false},
        {"a reward", [] { Net::SendOnce(QUEST_REWARD_REQ_C_TO_S()); }, true},
        {"battles of a run",
         [] {
             // The same request is open twice, and each waits for the battle's reward as its
             // answer.
             for (int i = 0; i < 2; ++i)
                 Net::SendEach(QUICKBATTLE_REQ_C_TO_S(), MessageOf<BATTLE_REWARD_RES_S_TO_C>());
         },
         true},
        {"a purchase in the app market", BuyForMoney, true},
        {"nothing any more", [] {}, false},
    };
    for (const auto& [strOpen, begin, bTold] : cases) {
        begin();
        LoseTheLine();
        std::string strTold = MsgBox::bShow() ? MsgBox::m_This->m_Msg->Text() : "";
        EXPECT_EQ(strTold, bTold ? KW::Get("STR_NOANSWER") : "") << strOpen;
        // Closed here so that a box seen in the next row belongs to that row.
        MsgBox::Close(true);
    }
}

TEST_F(ReturningLineTest, PartiesOfEachKindThatWasChangedAreToldAgain) {
    for (eParty kind : {eParty::Raid, eParty::Normal}) {
        Party::m_eParty = kind;
        Party::MakeTempParty();
        Party::NextParty();
        ASSERT_TRUE(Party::ProcLeaveUI(true));
    }
    Party::m_eParty = eParty::EndlessDungeon; // he only looks at it
    Party::MakeTempParty();
    // Keyed by kind, so the order of the requests does not matter, while a third kind, such as the
    // dungeon he just looked at, would make the maps differ.
    std::map<int, int> told;
    for (const PACKET& packet : LoseTheLine())
        if (packet.What() == MessageOf<UPDATE_PARTYINFO_ALL_REQ_C_TO_S>()) {
            auto req = packet.As<UPDATE_PARTYINFO_ALL_REQ_C_TO_S>();
            told[req.byPartyType] = req.byCurPartyIdx;
        }
    EXPECT_EQ(told, (std::map<int, int>{{int(eParty::Normal), User::aParty[eParty::Normal]->m_byCurPartyIdx},
                                        {int(eParty::Raid), User::aParty[eParty::Raid]->m_byCurPartyIdx}}));
}

TEST_F(ReturningLineTest, FriendsAreThoseThatTheServerKnows) {
    UIMgr::Show(eUI::Friend, CpUI_Friend::eUIState::FriendList);
    ASSERT_GT(User::FriendList.size(), 1u);
    const Shared<CFriend> stays = User::FriendList[0];
    ASSERT_TRUE(Find<FRIENDINFO_REQ_C_TO_S>(LoseTheLine()));
    // The server's list comes in two pages: the first keeps friend 0, the second ends the list and
    // adds one made from the same data under another name. Friends in neither page must be gone,
    // so exactly two are left.
    FRIENDINFO_RES_S_TO_C known{.wCnt = U16(1)};
    known.aFriendData[0] = stays->data;
    Come(known);
    known.byEnd = 1;
    known.aFriendData[0].szFriendName = "Wystan"; // has said yes meanwhile
    Come(known);
    EXPECT_EQ(User::FriendList.size(), 2u);
    EXPECT_TRUE(User::FriendInviteList.empty());
    int nRow = CpUI_Friend::m_This->m_CpUIList->GetListIdx(1);
    EXPECT_EQ(CpUI_Friend::FriendAt(nRow), User::FriendList[1]) << "its button is about him";
    // At login the end of this list makes the game ask for the gifts. After a lost line it must
    // not go on to the other lists.
    EXPECT_FALSE(Find<GIFTINFO_REQ_C_TO_S>(server.TakeRest()));
}

TEST_F(ReturningLineTest, GameShowsWhatTheServerHasAndKeepsWhatHeHasLearnt) {
    User::data.nTutorialInfo = 7;
    auto asked = Find<USERINFO_REQ_C_TO_S>(LoseTheLine());
    ASSERT_TRUE(asked);
    // A returning line says 0 here, where a new login says 1.
    EXPECT_EQ(asked->byLogin, 0);
    // Starts as a copy of the player's own data, so the record differs in just two fields. The
    // gems are taken from the server, but its tutorial value 3 is behind the 7 reached here and
    // must not replace it.
    USERINFO_RES_S_TO_C record{.u = User::data};
    record.u.nGem = User::data.nGem + 1000;
    record.u.nTutorialInfo = 3;
    Come(record);
    EXPECT_EQ(User::data.nGem, record.u.nGem);
    EXPECT_EQ(User::data.nTutorialInfo, 7);
    EXPECT_TRUE(server.TakeRest().empty()) << "he goes on playing";
}

// What the server tells then would replace them.
TEST_F(ReturningLineTest, AlarmsThatWereSwitchedOnADeadLineAreToldFirst) {
    // Switched on first, so that setting it to 0 below is a change that has to be told.
    User::option.byAlarm_Raid = 1;
    server.Close();
    ASSERT_TRUE(AdvanceUntil([] { return Net::eConnectState(LINE::GAME) == CONNECT_STATE::TRYCONNECT; }));
    Option::Show(true);
    Option::Set_Option(eOptionType::OPT_RAID, 0);
    Option::Show(false);
    server.Accept();
    ASSERT_TRUE(AdvanceUntil([] { return Net::eConnectState(LINE::GAME) == CONNECT_STATE::CONNECT; }));
    Advance();
    const List<PACKET> told = server.TakeRest();
    auto place = [&](Message message) { return std::ranges::find(told, message, &PACKET::What); };
    auto alarms = place(MessageOf<USER_EVENTALRAM_REQ_C_TO_S>());
    ASSERT_NE(alarms, told.end());
    EXPECT_EQ(alarms->As<USER_EVENTALRAM_REQ_C_TO_S>().byRaid, 0);
    // Both are places in the same list, so the smaller one was sent earlier.
    EXPECT_LT(alarms, place(MessageOf<USERINFO_REQ_C_TO_S>()));
}
