/*
 * Tests the life of a unit from its creation to its release: its serial, health, scale and
 * collider, and what can still be read from a reference once the unit is gone. Units come from a
 * table of one human and one pet, or straight from a unit info where the health of the server or a
 * missing table row matters.
 */
#include "platform/scene/Collider.h"
#include "support/BattleTest.h"
#include "support/Tables.h"

class UnitLifeTest : public BattleTest {
protected:
    UnitLifeTest() {
        LoadTable("CharData", "wIdx\tCode\tunitDataType\tfCharScale\tResCode\n"
                              "1\tKnight\tHuman\t1.5\tKnight0\n"
                              "2\tCat\tPet\t1\tCat0\n");
    }
    static Shared<CUnitInfo> Knight() {
        UNIT_DATA data;
        data.wIdx = 1;
        auto info = Shared<CUnitInfo>::Make();
        info->UpdateData(data, false);
        return info;
    }
};

TEST_F(UnitLifeTest, ReleasedUnitIsReadAsNobody) {
    Ref<CUnit> knight = Add(eUnitType::Ally, ePartyPos::BackMid, "Knight");
    Ref<CUnit> cat = Add(eUnitType::Enemy, ePartyPos::Pet, "Cat");
    Ref<Object> model = knight->m_GameObject;
    // If he stood at the origin, the same check after his release would prove nothing.
    ASSERT_NE(knight->Position(), Vec3(0));
    cat->m_ActTarget = knight;

    UnitMgr::ProcDestroyAlly();
    AdvanceBattle();
    // A reference to a released unit still counts as set, unlike the one to its model. Testing the
    // reference is therefore not enough; IsKnown and IsLive tell the difference.
    ASSERT_TRUE(cat->m_ActTarget);
    EXPECT_FALSE(IsKnown(knight) || IsLive(knight) || model);
    EXPECT_EQ(knight->Position(), Vec3(0));
    EXPECT_EQ(knight->Ability(eAbility::Health_Max), 0);
    EXPECT_FALSE(knight->IsUnder(eContEff::Stun));
    EXPECT_FALSE(knight->SkillAt(0));
    EXPECT_EQ(UnitMgr::Units(), List<Ref<CUnit>>{cat});
}

TEST_F(UnitLifeTest, NobodyGetsTheSerialOfAnother) {
    Ref<CUnit> knight = Add(eUnitType::Ally, ePartyPos::BackMid, "Knight");
    // 600 rounds are more than twice the 256 values of a byte. Serials of that width have to be
    // used again, and must then skip NoUnit and the one the knight still holds.
    for (int i = 0; i < 600; ++i) {
        Ref<CUnit> cat = Add(eUnitType::Enemy, ePartyPos::Pet, "Cat");
        ASSERT_NE(cat->m_bySerial, knight->m_bySerial);
        ASSERT_NE(cat->m_bySerial, NoUnit);
        ASSERT_EQ(UnitMgr::GetUnit(cat->m_bySerial), cat);
        UnitMgr::Delete(cat);
    }
}

TEST_F(UnitLifeTest, ItsHealthIsWhatTheServerSays) {
    struct {
        // -1 means that no health is given, so he starts with all of it, while 0 stays 0. More
        // than the maximum is cut down to it.
        int nHp, nHpMax, nExpected;
    } cases[] = {{500, 300, 300}, {200, 300, 200}, {0, 300, 0}, {-1, 300, 300}};
    for (auto [nHp, nHpMax, nExpected] : cases) {
        Ref<CUnit> knight = UnitMgr::CreateUnit(Knight(), eUnitType::Ally, ePartyPos::BackMid, nHp, nHpMax);
        EXPECT_EQ(knight->m_nCurHealth, nExpected) << nHp << " of " << nHpMax;
        EXPECT_EQ(knight->MaxHealth(), nHpMax);
    }
}

TEST_F(UnitLifeTest, OnlyAlliedHeroesCanBeTouched) {
    struct {
        eUnitType eType;
        const char* strCode;
        bool bTouchable;
    } cases[] = {{eUnitType::Ally, "Knight", true},
                 {eUnitType::Ally, "Cat", false},
                 {eUnitType::Enemy, "Knight", false}};
    for (auto [eType, strCode, bTouchable] : cases) {
        Ref<CUnit> unit = Add(eType, ePartyPos::BackMid, strCode);
        Ref<Collider> collider = unit->m_GameObject->GetBelow<Collider>();
        EXPECT_EQ(collider->IsEnabled(), bTouchable) << strCode;
        EXPECT_EQ(collider->Owner().Tag() == "Player", bTouchable) << strCode;
    }
}

TEST_F(UnitLifeTest, EnemiesAreMirrored) {
    EXPECT_EQ(Add(eUnitType::Ally, ePartyPos::BackMid, "Knight")->m_GameObject->Scale(), Vec3(1.5f));
    // Only x is negative, which mirrors the figure and keeps its size.
    EXPECT_EQ(Add(eUnitType::Enemy, ePartyPos::BackMid, "Knight")->m_GameObject->Scale(),
              Vec3(-1.5f, 1.5f, 1.5f));
}

TEST_F(UnitLifeTest, WhoeverIsInNoTableTakesPartInNothing) {
    // An empty info has no row in CharData. The unit is created all the same, so a frame of battle
    // has to get along with it.
    Ref<CUnit> nobody = UnitMgr::CreateUnit(Shared<CUnitInfo>::Make(), eUnitType::Enemy, ePartyPos::BackMid);
    EXPECT_FALSE(nobody->m_bValid || nobody->CanBattle());
    EXPECT_FALSE(UnitMgr::GetUnit(NoUnit));
    AdvanceBattle();
}
