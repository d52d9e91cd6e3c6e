/*
 * Creates effects by name and checks where they appear: at a marked spot on a unit's body, at a
 * fixed place or at an object such as a bullet. The fixture builds one unit whose Dummy_ children
 * stand at different heights, so the height of an effect tells which of them was chosen. Names and
 * targets that can't be used yield an empty reference, and the log shows which of these count as
 * errors.
 */
#include "battle/presentation/EffectMgr.h"

#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "support/ResourceTest.h"

namespace {

class EffectMgrTest : public ResourceTest {
protected:
    EffectMgrTest() {
        AddBundle("effect", {{"Plain.xml", R"(<Object turn="0 90 0"/>)"},
                             {"Bottom.xml", "<CpEffectCtrl/>"},
                             {"Head.xml", R"(<CpEffectCtrl EffectPos="eHead"/>)"},
                             {"Center.xml", R"(<CpEffectCtrl EffectPos="eCenter"/>)"},
                             {"Muzzle.xml", R"(<CpEffectCtrl EffectPos="eFire"/>)"},
                             {"Unset.xml", R"(<CpEffectCtrl EffectPos="CNT"/>)"},
                             {"Blt_Arrow001.xml", "<CpEffectCtrl/>"}});
        unit.m_UnitInfo = Shared<CUnitInfo>::Make();
        unit.m_UnitInfo->tbl = &row;
        unit.m_GameObject = Make(R"(<CpActCtrl at="1 0 0" turn="0 180 0">
            <Object name="Dummy_Hit" at="0 1 0"/>
            <Object name="Dummy_Center" at="0 2 0"/>
            <Object name="Dummy_Head" at="0 3 0"/>
            <Object name="Dummy_Fire" at="0 4 0"/>
        </CpActCtrl>)");
        unit.m_ActCtrl = unit.m_GameObject->Get<CpActCtrl>();
        NewLines(); // this body has no motions
    }

    // The unit's info points to this row, so it is declared first and destroyed last. Tests change
    // its unitDataType to alter the kind of the unit.
    CUnitData row;
    CUnit unit;
};

}

TEST_F(EffectMgrTest, EffectSitsOnItsUnitWhereItsTemplateSays) {
    // The body is at height 0, Dummy_Hit at 1, Dummy_Center at 2, Dummy_Head at 3 and Dummy_Fire
    // at 4. An unset position means the center. For Gorzan and GuildRaidBoss the template's wish
    // is overruled and the effect goes to Dummy_Hit.
    struct {
        const char* effect;
        eUnitDataType kind;
        float height;
    } cases[] = {
        {"Bottom", eUnitDataType::Human, 0},         {"Head", eUnitDataType::Human, 3},
        {"Center", eUnitDataType::Pet, 2},           {"Unset", eUnitDataType::Vethra, 2},
        {"Muzzle", eUnitDataType::Human, 4},         {"Head", eUnitDataType::Gorzan, 1},
        {"Bottom", eUnitDataType::GuildRaidBoss, 1},
    };
    for (auto& expected : cases) {
        row.unitDataType = expected.kind;
        Ref<CpEffectCtrl> effect = EffectMgr::CreateEffect(expected.effect, &unit);
        EXPECT_TRUE(Same(effect->Owner().WorldPosition(), {1, expected.height, 0})) << expected.effect;
        // The effect takes over the turn of the body, which faces 180 degrees.
        EXPECT_TRUE(Same(effect->Owner().WorldRotation(), FromAngles({0, 180, 0})));
        EXPECT_EQ(effect->TargetRotate, unit.m_GameObject);
    }
}

TEST_F(EffectMgrTest, EffectAppearsAtABodyThatLacksItsPlace) {
    row.unitDataType = eUnitDataType::Gorzan;
    Ref<CpEffectCtrl> buff = EffectMgr::CreateEffect("Bottom", &unit);
    unit.m_GameObject = Make(R"(<CpActCtrl at="5 0 0"/>)"); // he has become a frog
    unit.m_ActCtrl = unit.m_GameObject->Get<CpActCtrl>();
    NewLines();
    // The effect was placed on the old body, so it has to be placed again after the change. The
    // new body has no Dummy_ children, which leaves the position of the body itself.
    EffectMgr::SetEffectTargetPos(buff);
    for (const Ref<CpEffectCtrl>& effect : {buff, EffectMgr::CreateEffect("Head", &unit)})
        EXPECT_TRUE(Same(effect->Owner().WorldPosition(), {5, 0, 0}));
}

TEST_F(EffectMgrTest, EffectStandsAtAPlaceOrFollowsAnObject) {
    Ref<CpEffectCtrl> effect = EffectMgr::CreateEffect("Plain", Vec3(1, 2, 3));
    EXPECT_TRUE(Same(effect->Owner().Position(), {1, 2, 3}));
    // At a fixed place there is no body to turn with, so the turn from the template stays.
    EXPECT_TRUE(Same(effect->Owner().Rotation(), FromAngles({0, 90, 0})));

    Ref<Object> bullet = Object::Make("bullet");
    bullet->SetPosition({4, 5, 6});
    // A bullet must be visible even if its effect is missing: the arrow stands in for it, but the
    // failed load is still logged.
    effect = EffectMgr::CreateBulletEffect("NoBullet", bullet);
    EXPECT_EQ(effect->Owner().Name(), "Blt_Arrow001(Clone)");
    EXPECT_EQ(effect->TargetPos, bullet);
    EXPECT_TRUE(Same(effect->Owner().Position(), {4, 5, 6}));
    EXPECT_EQ(NewLines(), (Texts{"LoadResource Fail : NoBullet", "리소스 없음NoBullet"}));
}

TEST_F(EffectMgrTest, OnlyWhatIsMissingIsLogged) {
    // An empty name, "-1" and an empty target mean that no effect is wanted, so they stay silent.
    // "None" isn't among them here: it is looked up like a real name, and its failure is logged.
    EXPECT_FALSE(EffectMgr::GetData(""));
    EXPECT_FALSE(EffectMgr::CreateEffect("-1", &unit));
    EXPECT_FALSE(EffectMgr::CreateEffect("Head", Ref<CUnit>()));
    EXPECT_FALSE(EffectMgr::CreateEffect("Head", Ref<Object>(), Ref<Object>()));
    EffectMgr::SetEffectTargetPos({});
    EXPECT_EQ(NewLines(), Texts());
    EXPECT_FALSE(EffectMgr::CreateEffect("None", Vec3(0)));
    EXPECT_EQ(NewLines(), (Texts{"LoadResource Fail : None", "리소스 없음None",
                                 "이펙트 리소스를 찾을 수 없습니다.None"}));
}
