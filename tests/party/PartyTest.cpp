/*
 * Covers the editing of parties: who may join, who leads, what the server is told, and the friend
 * who takes a hero's place for one battle. Edit copies the stored parties of User::aParty into
 * Party::m_TempParty, the edits go to that copy, and ProcLeaveUI writes it back and sends what has
 * changed. Store and Stored work on the stored side and Edited reads the copy, so a party must be
 * stored before Edit for the editor to see it.
 */
#include "arena/BattleArena.h"
#include "net/protocol/Friend.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"

namespace {

using enum Party::ePartyAddResult;
using CParty = CPartyInfo::CParty;

// A player with six heroes and a cat; the server hears what he changes. Heroes are called by letters: each
// serial is that of a hero, and "a" and "A" are the same one in two grades.
class PartyTest : public PlayerWindowTest {
protected:
    PartyTest() {
        // SmallA and GreatA share the base code A, which makes them one hero in two grades. The
        // rows must keep the order of Heroes, because the loop below gives the letter at i the
        // character 11 + i.
        LoadTable("CharData", "wIdx\tCode\tunitDataType\tclassType\tstrPartyBaseCode\tgrade\n"
                              "11\tSmallA\tHuman\tMage\tA\tNormal\n"
                              "12\tGreatA\tHuman\tMage\tA\tLegend\n"
                              "13\tB\tHuman\tMage\tB\tUnique\n"
                              "14\tC\tHuman\tMage\tC\tRare\n"
                              "15\tD\tHuman\tMage\tD\tRare\n"
                              "16\tSlime\tHuman\tEtc\t-1\tNormal\n");
        for (int i = 0; i < std::ssize(Heroes); ++i) User::AddUnit(MakeUnit(11 + i, Heroes[i]), false);
        User::AddPet(MakeUnit(Cat, 'c'), false);
        m_Server.Connect(LINE::GAME);
    }
    static constexpr std::string_view Heroes = "aABCDs";

    // As "AB.C.c", with the leader's place behind it.
    static void Store(std::string_view party, int nLeader = 0, int nParty = 0, eParty type = eParty::Normal) {
        // A dot becomes serial 0 and a letter its character code. Places behind the end of the
        // text are left as they are. nLeader isn't compared with the letters, so it can also mark
        // an empty place.
        auto& members = User::aParty[type]->m_aParty[nParty]->m_aMember;
        for (int i = 0; i < std::ssize(party); ++i) {
            members[i]->serial = party[i] == '.' ? 0 : party[i];
            members[i]->bLeader = i == nLeader;
        }
        User::aParty[type]->UpdateParty();
    }
    // Gives the places as letters and then the place of whoever leads: "AB.C.c1" is led by B.
    // Without a leader no digit follows, and two leaders would give two digits, so a wrong number
    // of them shows up in a comparison.
    static std::string Read(const CParty& party) {
        std::string text, leader;
        for (const auto& member : party.m_aMember) {
            if (member->bLeader) leader += fmt::format("{}", text.size());
            text += member->bFriend ? '?' : member->serial == 0 ? '.' : static_cast<char>(member->serial);
        }
        return text + leader;
    }
    static std::string Stored(int nParty = 0, eParty type = eParty::Normal) {
        return Read(*User::aParty[type]->m_aParty[nParty]);
    }
    static std::string Edited(int nParty = 0) { return Read(*Party::m_TempParty.m_aParty[nParty]); }
    static void Edit(eParty type = eParty::Normal) {
        Party::m_eParty = type;
        Party::ProcEnterUI();
    }
    // Anselm takes a place.
    static void TakeAlong(int nPlace) {
        // Anselm brings a B of his own, character 13. His serial 99 is also the code of the cat's
        // 'c', which is why Read looks at bFriend before the serial.
        auto Anselm = Shared<CFriend>::Make();
        Anselm->data.szFriendName = "Anselm";
        Anselm->LeaderUnit->UpdateData(MakeUnit(13, 99), false);
        Party::m_FriendList = {Anselm};
        Party::m_nSelectingIdx = 0;
        Party::PlaceFriend(nPlace);
    }
    // The place comes before the party here, while AddMember takes them the other way round. Only
    // 'c' is looked up among the pets.
    static auto Add(char hero, int nPlace, int nParty = 0) {
        return Party::AddMember(hero == 'c' ? User::GetPet(hero) : User::GetUnit(hero), nParty, nPlace);
    }

    Peer m_Server;
};

}

TEST_F(PartyTest, NobodyStandsBesideHimself) {
    Store("A....."); // the first two parties of each kind
    Store(".B....", 1, 1);
    for (eParty type : {eParty::EndlessDungeon, eParty::BattleArena}) {
        Store("A.....", 0, 0, type);
        Store(".B....", 1, 1, type);
    }
    // A stands in the party being edited and B in the second one. The adventures let B join both;
    // the endless dungeon and the arena refuse him, each with its own result. Places 0 to 4 are
    // for heroes and 5 is for the pet, so C fails in 5, the cat fails in 1, and 6 is no place at
    // all.
    struct {
        eParty type;
        char hero;
        int nPlace;
        Party::ePartyAddResult result;
    } cases[] = {
        {eParty::Normal, 'a', 1, SameUnit},
        {eParty::Normal, 'a', 0, SameUnit}, // not even in his own place
        {eParty::Normal, 'B', 1, Success},
        {eParty::EndlessDungeon, 'B', 1, UseAlready},
        {eParty::EndlessDungeon, 'C', 1, Success},
        {eParty::BattleArena, 'B', 1, SameUnit_BattleArena},
        {eParty::BattleArena, 's', 1, Success},
        {eParty::Normal, 'C', 5, Fail},
        {eParty::Normal, 'c', 1, Fail},
        {eParty::Normal, 'c', 5, Success},
        {eParty::Normal, 'C', 6, Fail},
    };
    for (auto [type, hero, nPlace, result] : cases) {
        // Edit makes the copy anew, so a hero added in one case isn't there in the next.
        Edit(type);
        EXPECT_EQ(Add(hero, nPlace), result) << int(type) << hero << nPlace;
    }
    Edit();
    Add('s', 2);
    // The very same unit gives PartyAlready, whereas another grade of a hero gives SameUnit.
    EXPECT_EQ(Add('s', 3), PartyAlready);
}

TEST_F(PartyTest, SomebodyAlwaysLeads) {
    Edit();
    Add('c', 5);
    // A pet can't lead, so no digit follows. B, the first hero, then leads from place 1 and keeps
    // the lead when D comes to place 0. When the leader is removed the lead passes to D, and with
    // the last hero the digit disappears again.
    EXPECT_EQ(Edited(), ".....c");
    Add('B', 1);
    Add('C', 3);
    Add('D', 0);
    EXPECT_EQ(Edited(), "DB.C.c1");
    Add('A', 1); // takes the leader's place
    EXPECT_EQ(Edited(), "DA.C.c1");
    Party::RemoveMember(0, 1);
    EXPECT_EQ(Edited(), "D..C.c0");
    Party::RemoveMember(0, 0);
    Party::RemoveMember(0, 3);
    EXPECT_EQ(Edited(), ".....c");
}

TEST_F(PartyTest, ServerHearsOfEveryChange) {
    auto lead = [](int nParty, int nPlace) {
        auto& members = Party::m_TempParty.m_aParty[nParty]->m_aMember;
        for (int i = 0; i < std::ssize(members); ++i) members[i]->bLeader = i == nPlace;
    };
    // One request has to cover the change: the choice of a party, a new leader, one party's
    // members, or all parties once two of them differ. In the third case the choice and the leader
    // both change, and the leader's request alone is enough.
    struct {
        std::function<void()> change;
        List<std::string> requests;
    } cases[] = {
        {[] {}, {}},
        {[] { Party::NextParty(); }, {"SELECT_PARTY_REQ_C_TO_S"}},
        {[&] { Party::NextParty(), lead(1, 1); }, {"UPDATE_PARTYLEADER_REQ_C_TO_S"}},
        {[] { Party::SwapMembers(0, 2); }, {"UPDATE_PARTYINFO_REQ_C_TO_S"}},
        {[&] { lead(1, 1), lead(2, 1); }, {"UPDATE_PARTYINFO_ALL_REQ_C_TO_S"}},
        {[&] { Party::RemoveMember(1, 1), lead(2, 1); }, {"UPDATE_PARTYINFO_ALL_REQ_C_TO_S"}},
    };
    for (std::size_t i = 0; i < std::size(cases); ++i) {
        // Leaving writes the edit back, so the parties have to be stored afresh for the next case.
        for (int nParty = 0; nParty < 3; ++nParty) Store("AB.C.c", 0, nParty);
        User::aParty[eParty::Normal]->m_byCurPartyIdx = 0;
        Edit();
        cases[i].change();
        EXPECT_TRUE(Party::ProcLeaveUI(true));
        EXPECT_EQ(m_Server.Rest(), cases[i].requests) << i;
        for (int nParty = 0; nParty < 3; ++nParty) EXPECT_EQ(Stored(nParty), Edited(nParty)) << i;
    }
}

TEST_F(PartyTest, NobodyLeavesWithoutHeroes) {
    Edit();
    EXPECT_FALSE(Party::ProcLeaveUI(true));
    EXPECT_TRUE(MsgBox::bShow());
    Store("..B...", 2, 3);
    // An index beyond the parties must not be used. The choice falls on party 3, where the only
    // hero stands.
    User::aParty[eParty::Normal]->m_byCurPartyIdx = 200; // says a server
    Edit();
    EXPECT_TRUE(Party::ProcLeaveUI(true));
    EXPECT_EQ(User::aParty[eParty::Normal]->m_byCurPartyIdx, 3);

    // A hero in the arena's party 4 doesn't help while its party 0 is empty.
    BattleArena::PartyCnt = 9;
    Store("B.....", 0, 4, eParty::BattleArena);
    Edit(eParty::BattleArena);
    EXPECT_FALSE(Party::ProcLeaveUI(true)); // the first one fights first
}

TEST_F(PartyTest, NewKindsBeginWithThePartyOfTheAdventures) {
    // There is no hero among the adventures yet, so nothing is copied or sent, and Raid still
    // counts as new for the next call.
    Party::ProcFirstUIParty(eParty::Raid);
    EXPECT_TRUE(Party::Check_FirstEnter(eParty::Raid));
    EXPECT_EQ(m_Server.Rest(), List<std::string>());
    Store("AB...c", 1);
    Party::ProcFirstUIParty(eParty::Raid);
    EXPECT_EQ(m_Server.Expect<UPDATE_PARTYINFO_REQ_C_TO_S>().byPartyType, eParty::Raid);
    EXPECT_EQ(Stored(0, eParty::Raid), "AB...c1");
    // A plain copy of the adventures' CPartyInfo would have brought their kind along with the
    // members.
    EXPECT_EQ(User::aParty[eParty::Raid]->m_eParty, eParty::Raid);
    EXPECT_EQ(Edited(), "AB...c1");

    UPDATE_PARTYINFO_RES_S_TO_C recv{.byPartyType = U8(eParty::Raid)};
    recv.aParty[0][2] = 'C';
    Come(recv);
    EXPECT_EQ(Stored(0, eParty::Raid), "..C...1");
    EXPECT_TRUE(User::aParty[eParty::Raid]->m_aParty[0]->m_aMember[2]->unit());
    recv.byPartyType = 200;
    Come(recv); // there is no such kind
}

TEST_F(PartyTest, AutomaticPartyIsTheStrongestThatMayBe) {
    Store("DC....");
    Edit();
    Party::AutoParty();
    EXPECT_EQ(Edited(), "ABCDsc0"); // the small one stands back
    EXPECT_EQ(Stored(), "DC....0");
    EXPECT_EQ(m_Server.Rest(), List<std::string>());

    // In the endless dungeon a hero serves in one party only. With A and B in the second, the
    // first gets C, D, a and the slime; a may come because A isn't in the same party. Nobody is
    // left for party 2.
    Edit(eParty::EndlessDungeon);
    Add('A', 0, 1);
    Add('B', 1, 1);
    Party::AutoParty();
    EXPECT_EQ(Edited(), "CDas.c0"); // all of them fight

    Party::SelectParty(2);
    EXPECT_FALSE(Party::AutoParty());
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_PARTY_NOBODY"));
}

// A friend takes a hero's place for one battle

TEST_F(PartyTest, WhoMadeRoomForAFriendIsInHisPartyAgainWhenThePlayerIsHome) {
    for (char back : {'B', '\0'}) { // from the battle, or because he wasn't let in
        Store("AB.C.c");
        Edit();
        TakeAlong(1);
        EXPECT_TRUE(Party::ProcLeaveUI(true));
        // Leaving has stored the party with Anselm in B's place, so B is missing until the lobby
        // is shown.
        EXPECT_FALSE(Party::IsMember(eParty::Normal, User::GetUnit('B')));
        Party::m_TempUnitSerial = back;
        SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, true, 0);
        EXPECT_TRUE(Party::IsMember(eParty::Normal, User::GetUnit('B')));
    }
}

TEST_F(PartyTest, FriendGoesFromThePartyWindowIntoTheBattleAndNowhereElse) {
    Store("AB.C.c");
    // The way to the battle keeps PartyFriendID and leaves B out; the way to the labyrinth clears
    // the one and brings back the other. The second round begins without a new Store, from what
    // the first has left.
    for (auto [next, bComesAlong] : {std::pair(eUI::Battle, true), {eUI::Labyrinth, false}}) {
        UIMgr::Show(eUI::Party, CpUI_Party::eState::SelectFriend);
        TakeAlong(1);
        EXPECT_TRUE(Party::ProcLeaveUI(true));
        UIMgr::Show(next);
        EXPECT_EQ(User::PartyFriendID, bComesAlong ? "Anselm" : "");
        EXPECT_EQ(Party::IsMember(eParty::Normal, User::GetUnit('B')), !bComesAlong);
    }
}

TEST_F(PartyTest, WhoMakesRoomForAFriendComesBackToHisPlaceAlone) {
    Store("AB.C.c", 1);
    Store("D.....", 0, 1);
    Edit();
    // He thinks better of it
    TakeAlong(1);
    // A friend doesn't inherit the lead, so it goes from B to A at place 0. Sending him away must
    // restore both B and his lead.
    EXPECT_EQ(Edited(), "A?.C.c0");
    Party::InitPartyFriend();
    EXPECT_EQ(Edited(), "AB.C.c1");

    TakeAlong(1);
    m_Server.TakeRest();
    EXPECT_TRUE(Party::ProcLeaveUI(true));
    auto saved = m_Server.Expect<UPDATE_PARTYINFO_REQ_C_TO_S>();
    EXPECT_EQ(saved.byFriend, 1);
    EXPECT_EQ(saved.UnitSerial, 'B');

    // After the battle he comes to other parties first.
    User::aParty[eParty::Normal]->m_aParty[0]->m_aMember[1]->bFriend = false;
    // m_TempUnitSerial names the hero who is due back. The first Edit resets it to 0 although it
    // opens another kind, whose party stays empty. B must still turn up in party 0, in his old
    // place and leading, even with party 1 selected.
    Party::m_TempUnitSerial = 'B';
    Edit(eParty::EndlessDungeon);
    EXPECT_EQ(Edited(), "......");
    EXPECT_EQ(Party::m_TempUnitSerial, 0);
    Edit();
    Party::SelectParty(1);
    EXPECT_EQ(Edited(), "AB.C.c1");
    EXPECT_EQ(Edited(1), "D.....0");
    // The server still thinks that he is away.
    EXPECT_TRUE(Party::ProcLeaveUI(true));
    // This request carries one party, so aParty[1] is place 1. The request for all parties is
    // indexed by party first and then by place.
    EXPECT_EQ(m_Server.Expect<UPDATE_PARTYINFO_REQ_C_TO_S>().aParty[1], 'B');

    // The last one doesn't leave, and neither does the pet.
    TakeAlong(0);
    TakeAlong(5);
    EXPECT_EQ(Edited(1), "D.....0");
}

// One message for all parties can't say who has made room.
TEST_F(PartyTest, ServerHearsWhoMadeRoomWhateverElseHasChanged) {
    Store("AB.C.c");
    Store("D.....", 0, 1);
    Edit();
    TakeAlong(1);
    // With this, two parties differ, which would otherwise be told in the request for all parties
    // alone. Both requests are expected here, since UnitSerial is read from the single one.
    EXPECT_EQ(Add('s', 1, 1), Success);
    m_Server.TakeRest();
    EXPECT_TRUE(Party::ProcLeaveUI(true));
    EXPECT_EQ(m_Server.Expect<UPDATE_PARTYINFO_REQ_C_TO_S>().UnitSerial, 'B');
    EXPECT_EQ(m_Server.Expect<UPDATE_PARTYINFO_ALL_REQ_C_TO_S>().aParty[1][1], 's');
}
