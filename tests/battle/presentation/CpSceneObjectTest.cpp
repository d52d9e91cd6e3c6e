/*
 * Builds scene objects from small templates in memory and checks how they play their clips, spawn
 * effects from clip events and log what a template lacks. Log lines are compared whole and in
 * order, and NewLines() hands over those written since it was last asked.
 */
#include "battle/presentation/CpSceneObject.h"

#include "platform/scene/Level.h"
#include "support/ResourceTest.h"

namespace {

class CpSceneObjectTest : public ResourceTest {
protected:
    Ref<CpSceneObject> MakeDragon(const std::string& attributes) {
        AddBundle("level",
                  {{"idle.clip", R"(<Clip length="1" loop="true"/>)"},
                   {"attack.clip", R"(<Clip length="1"><Event time="0.25" call="ActEvent_Effect" text="Fire"/>
                                               <Event time="0.25" call="ActEvent_TestMonitorShake" number="3"/></Clip>)"},
                   {"Dragon.xml", "<CpSceneObject ClipPlayer.clips='idle, attack' " + attributes + "/>"}});
        return ResourceMgr::Instantiate("level", "Dragon", eLoadType::AssetBundle)->Get<CpSceneObject>();
    }
    static bool Plays(const Ref<CpSceneObject>& dragon, const char* clip) {
        return dragon->Owner().Get<ClipPlayer>()->IsPlaying(clip);
    }
};

}

TEST_F(CpSceneObjectTest, StrikesAndThenIdlesAgain) {
    AddBundle("effect", {{"Fire.xml", R"(<Object scale="3"/>)"}});
    Ref<CpSceneObject> dragon =
        MakeDragon("Idle='idle' Attack='attack' m_Type='ETC1' Speed_Attack='2' at='1 2 3'");
    EXPECT_TRUE(Plays(dragon, "idle"));
    // The template has no child to fire from, so the object itself takes that part.
    EXPECT_EQ(dragon->Dummy_Fire, Ref<Object>(&dragon->Owner()));
    EXPECT_EQ(NewLines(), (Texts{"[Die] 애니메이션 클립이 없습니다."}));

    dragon->Action(eObjectAniType::Attack);
    // At speed 2 the one second clip lasts 0.5 seconds and its events come at 0.125. So after 0.4
    // the effect exists and the clip still runs, and after 0.9 idle is back.
    AdvanceFor(0.4f);
    EXPECT_TRUE(Plays(dragon, "attack"));
    Ref<Object> fire = Level::Find("Fire(Clone)");
    EXPECT_TRUE(Same(fire->Position(), {1, 2, 3}));
    // The scale of 3 in the effect's template doesn't survive the spawning.
    EXPECT_EQ(fire->Scale(), Vec3(1));
    AdvanceFor(0.5f);
    EXPECT_FALSE(Plays(dragon, "attack"));
    EXPECT_TRUE(Plays(dragon, "idle"));

    // An action without a clip changes the current type but leaves the running clip alone. Its
    // lack was logged at creation and isn't logged again.
    dragon->Action(eObjectAniType::Die);
    EXPECT_TRUE(Plays(dragon, "idle")) << "without a clip for it";
    EXPECT_EQ(dragon->CurAniType(), eObjectAniType::Die);
    EXPECT_EQ(NewLines(), Texts());
}

TEST_F(CpSceneObjectTest, DeveloperLogTellsWhatATemplateLacks) {
    MakeDragon("");
    EXPECT_EQ(NewLines(), (Texts{"[Idle] 애니메이션 클립이 없습니다.", "[Die] 애니메이션 클립이 없습니다.",
                                 "[BUG] (CpSceneObject::Validate_1)"}));
    Object::Make("nothing")->Add<CpSceneObject>();
    EXPECT_EQ(NewLines(), (Texts{"[Animation] Component 를 찾을 수 없습니다.",
                                 "[BUG] (CpSceneObject::Validate_1)", "[BUG] (CpSceneObject::Validate_2)"}));
}
