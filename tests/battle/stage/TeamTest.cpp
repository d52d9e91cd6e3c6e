/*
 * Checks how the player's party is put on the field from what the server has said of it. The
 * constructor gives the user three heroes and sets the same three into a normal and an arena
 * party; Expect writes the server's health, record and abilities for one place. ProcCreateMyTeam
 * then makes the units, which the tests read through UnitMgr and compare with the user's own
 * records.
 */
#include "battle/stage/DirectorTest.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CPartyInfo.h"

namespace {

class TeamTest : public DirectorTest {
protected:
    TeamTest() {
        // Units left from the base fixture would be counted among the allies below.
        UnitMgr::ClearAll();
        User::Init();
        for (Shared<CPartyInfo>& parties : User::aParty) parties = Shared<CPartyInfo>::Make();
        for (int i = 0; i < 3; ++i) {
            User::m_aUnit[i] = Hero(i + 1);
            for (eParty type : {eParty::Normal, eParty::BattleArena}) {
                CPartyInfo::CParty::CMember& member = *User::aParty[type]->CurParty()->m_aMember[i];
                member.serial = i + 1;
                member.SetUnit(User::GetUnitAt(i));
            }
            Expect(i, 500, 800);
        }
    }
    static Shared<CUnitInfo> Hero(std::int64_t Serial) {
        UNIT_DATA data;
        data.wIdx = 1;
        data.byLevel = 1;
        data.Serial = Serial;
        auto info = Shared<CUnitInfo>::Make();
        info->UpdateData(data, false);
        // The gauge of 700 is a mark: a unit that shows 0 instead doesn't work on this record.
        info->data.nSpecial = 700;
        return info;
    }
    // What the server says of a place.
    static void Expect(int nPlace, int nHp, int nHpMax) {
        Stage::m_aAllyGenInfo[nPlace].m_nHp = nHp;
        Stage::m_aAllyGenInfo[nPlace].m_nHp_Max = nHpMax;
        Stage::m_aAllyInfo[nPlace].unit = Hero(nPlace + 1)->data;
        Stage::m_aAllyInfo[nPlace].aAbility[eAbility::Health_Max] = 800;
        // The number stands out, so a unit that shows it has taken its ability from the server and
        // hasn't reckoned it from level and table.
        Stage::m_aAllyInfo[nPlace].aAbility[eAbility::AD] = 4321;
    }
};

}

TEST_F(TeamTest, PartyComesAsTheServerKnowsIt) {
    // A maximum of 0 means that nobody comes at this place, while 0 of 800 at the next one brings
    // a fallen hero. Of three places two allies remain, and the fallen one keeps his own position,
    // BackLeft.
    Expect(1, 0, 0);
    Expect(2, 0, 800);
    Stage::ProcCreateMyTeam();
    ASSERT_EQ(UnitMgr::GetAllyCnt(), 2);
    Ref<CUnit> standing = UnitMgr::GetAllyAt(0), fallen = UnitMgr::GetAllyAt(1);
    EXPECT_EQ(standing->m_nCurHealth, 500);
    EXPECT_EQ(standing->MaxHealth(), 800);
    EXPECT_EQ(standing->Ability(eAbility::AD), 4321);
    EXPECT_EQ(fallen->m_ePartyPos, ePartyPos::BackLeft);
    EXPECT_EQ(fallen->m_eUnitState, eUnitState::Die);
    EXPECT_FALSE(fallen->CanBattle());
    // Making the team uses up what the server has said, so the place is empty again.
    EXPECT_EQ(Stage::m_aAllyGenInfo[0].m_nHp_Max, 0);
}

TEST_F(TeamTest, OnlyTheDefenceKeepsNothingOfAHero) {
    for (eStageType type : {eStageType::Normal, eStageType::DefenseDungeon}) {
        Begin(type, Stage::eState::Explore);
        UnitMgr::ClearAll();
        Expect(0, 500, 800);
        Stage::ProcCreateMyTeam();
        Ref<CUnit> ally = UnitMgr::GetAllyAt(0);
        bool bOwn = type == eStageType::Normal;
        // In a normal stage the unit works on the user's record itself and brings its gauge of 700
        // along. In the defence it has a record of its own with a gauge of 0, and the user's must
        // keep its 700.
        EXPECT_EQ(ally->m_UnitInfo == User::GetUnit(1), bOwn);
        EXPECT_EQ(ally->m_UnitInfo->data.nSpecial, bOwn ? 700 : 0);
        EXPECT_EQ(User::GetUnit(1)->data.nSpecial, 700);
        // As strong as he comes home he goes on in his other parties.
        EXPECT_EQ(User::aParty[eParty::BattleArena]->CurParty()->m_aMember[0]->unit(), User::GetUnit(1));
    }
}

TEST_F(TeamTest, FriendComesAlongOnce) {
    // These marks lie in another party than the current one, and in every type of party. Making
    // the team has to clear them too, not just the one at the friend's place.
    for (Shared<CPartyInfo>& parties : User::aParty) parties->m_aParty[4]->m_aMember[5]->bFriend = true;
    CPartyInfo::CParty::CMember& member = *User::aParty[eParty::Normal]->CurParty()->m_aMember[3];
    member.bFriend = true;
    User::PartyFriendUnit = Hero(99);
    Expect(3, 500, 800);
    Stage::ProcCreateMyTeam();
    ASSERT_TRUE(UnitMgr::GetAlly(ePartyPos::BackMid));
    EXPECT_FALSE(member.bFriend);
    for (Shared<CPartyInfo>& parties : User::aParty)
        EXPECT_FALSE(parties->m_aParty[4]->m_aMember[5]->bFriend);
}

TEST_F(TeamTest, FriendWhomTheServerStillExpectsTakesNobodysRecord) {
    Expect(0, 500, 800);
    // The party has hero 1 at this place, but the server's record there carries serial 99. Written
    // over his, it would make 1 impossible to find and let 99 turn up among the user's units.
    Stage::m_aAllyInfo[0].unit = Hero(99)->data;
    Stage::ProcCreateMyTeam();
    EXPECT_TRUE(User::GetUnit(1));
    EXPECT_FALSE(User::GetUnit(99));
}
