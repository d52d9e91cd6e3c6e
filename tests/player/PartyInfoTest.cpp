/*
 * Checks who stands in a party and who leads it. A place holds a serial, and unit() finds the hero
 * or pet for it, so the bag may change while a party still names someone who is gone; UpdateParty
 * then clears such places. The fixture sets a knight at 0, an archer as leader at 3 and a cat at
 * 5.
 */
#include "player/model/CPartyInfo.h"
#include "support/PlayerTest.h"

namespace {

class PartyInfoTest : public PlayerTest {
protected:
    PartyInfoTest() {
        User::AddUnit(MakeUnit(Knight, 1), false);
        User::AddUnit(MakeUnit(Archer, 2), false);
        User::AddPet(MakeUnit(Cat, 3), false);
        Place(0, 1);
        Place(3, 2);
        Place(5, 3);
        party->Item(3)->bLeader = true;
        parties->UpdateParty();
    }
    void Place(int place, std::int64_t serial) { party->Item(place)->serial = serial; }
    List<std::int64_t> SerialsInParty() {
        List<std::int64_t> serials;
        for (const auto& member : party->m_aMember) serials.push_back(member->serial);
        return serials;
    }

    Shared<CPartyInfo> parties = User::aParty[eParty::Normal];
    // Has to be declared after parties, from which it is taken.
    Shared<CPartyInfo::CParty> party = parties->CurParty();
};

}

TEST_F(PartyInfoTest, WhoIsGoneLeavesTheParty) {
    EXPECT_EQ(party->Leader(), User::GetUnit(2));
    party->Item(3)->bFriend = true;
    User::RemoveUnit(2);
    Place(1, 3); // a pet among the heroes
    parties->UpdateParty();
    // The removed archer and the pet in a hero's place are cleared; the pet in place 5 stays.
    EXPECT_EQ(SerialsInParty(), (Serials{1, 0, 0, 0, 0, 3}));
    EXPECT_EQ(party->Leader(), User::GetUnit(1)); // in his place
    EXPECT_FALSE(party->Item(3)->bLeader);
    // Only the leadership moves on; the friend mark belongs to the place.
    EXPECT_TRUE(party->Item(3)->bFriend);
    EXPECT_EQ(party->Item(5)->unit(), User::GetPet(3));
}

TEST_F(PartyInfoTest, NobodyFightsInAnothersPlace) {
    User::RemoveUnit(2);
    User::AddUnit(MakeUnit(Wizard, 4), false); // takes the same object
    // The place still asks for serial 2, as UpdateParty has not run. The object alone is no proof,
    // since it now holds hero 4.
    EXPECT_FALSE(party->Item(3)->unit());
    EXPECT_FALSE(party->Leader());
    EXPECT_FALSE(User::GetCurPartyLeader(eParty::Normal));
}

TEST_F(PartyInfoTest, WorkingCopiesShareTheHeroes) {
    Shared<CPartyInfo> copy = Shared<CPartyInfo>::Make();
    copy->Copy(parties);
    EXPECT_EQ(copy->CurParty()->Item(0)->unit(), User::GetUnit(1));
    copy->Init(true);
    // Emptying the copy must not reach the party it was copied from.
    EXPECT_EQ(SerialsInParty(), (Serials{1, 0, 0, 2, 0, 3}));
    EXPECT_TRUE(User::GetUnit(1));
    copy->Copy(nullptr);
    EXPECT_TRUE(Logged("Copy Fail"));
}

TEST_F(PartyInfoTest, OpponentsKeepTheirRecords) {
    CPartyInfo opponent;
    Shared<CUnitInfo> hero = Shared<CUnitInfo>::Make();
    hero->UpdateData(MakeUnit(Wizard, 77), false);
    opponent.CurParty()->Item(1)->SetUnit(hero);
    EXPECT_EQ(opponent.CurParty()->Item(1)->unit(), hero);
    opponent.Init(false);
    EXPECT_EQ(opponent.CurParty()->Item(1)->unit(), hero);
    // With false, Init clears the hero's own record but leaves him in his place. With true, as
    // above, the heroes are spared.
    EXPECT_FALSE(hero->IsValid());
}

TEST_F(PartyInfoTest, PlacesOutsideAreEmpty) {
    // Places go from 0 to 5 and parties from 0 to 4.
    EXPECT_FALSE(party->Item(6) || party->Item(-1) || parties->Item(5));
    parties->m_byCurPartyIdx = 5;
    EXPECT_FALSE(parties->CurParty() || User::GetCurPartyLeader(eParty::Normal));
}
