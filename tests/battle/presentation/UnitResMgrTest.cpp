/*
 * Keeps bodies, shadows and run effects made ahead of time and hands them out when a unit needs
 * them. Add_ calls fill the store, New_ calls take from it or make a new object when nothing fits,
 * and Find_UnitRes() tells whether a body is waiting. Stored objects don't survive ClearAll() or a
 * change of level, after which New_ has to load again.
 */
#include "battle/presentation/UnitResMgr.h"

#include "battle/presentation/EffectMgr.h"
#include "platform/scene/Level.h"
#include "support/ResourceTest.h"

using UnitResMgrTest = ResourceTest;

TEST_F(UnitResMgrTest, BodiesMadeAheadAreTakenFirst) {
    AddBundle("unit", {{"Slime.xml", "<Object/>"}, {"SlimeKing.xml", "<Object/>"}});
    // An empty code and "None" stand for no body, so nothing is stored for them and New_UnitRes()
    // returns nothing.
    UnitResMgr::Add_UnitRes("");
    UnitResMgr::Add_UnitRes("None");
    EXPECT_FALSE(UnitResMgr::Find_UnitRes("Slime"));
    UnitResMgr::Add_UnitRes("SlimeKing");
    UnitResMgr::Add_UnitRes("Slime");
    EXPECT_TRUE(UnitResMgr::Find_UnitRes("slimeking"));

    // Codes ignore case and match the beginning of a name. SlimeKing was stored first, so it
    // answers to SLIME; the second call gets the stored Slime, and the third finds the store empty
    // and makes its own.
    Ref<Object> first = UnitResMgr::New_UnitRes("SLIME"), second = UnitResMgr::New_UnitRes("Slime"),
                third = UnitResMgr::New_UnitRes("Slime");
    EXPECT_EQ(first->Name(), "SlimeKing(Clone)") << "its name begins with the code";
    EXPECT_EQ(second->Name(), "Slime(Clone)");
    EXPECT_TRUE(first->IsActive() && second->IsActive() && third->IsActive());
    EXPECT_NE(second, third);
    EXPECT_FALSE(UnitResMgr::New_UnitRes(""));
    EXPECT_FALSE(UnitResMgr::New_UnitRes("None"));
}

TEST_F(UnitResMgrTest, ShadowsAreMadeWhenNoneIsLeft) {
    EXPECT_FALSE(UnitResMgr::New_CircleShadow());
    EXPECT_EQ(NewLines().back(), "Shadow 이펙트 리소스를 찾을 수 없습니다.");
    AddBundle("effect", {{"Shadow.xml", "<Object/>"}, {"Effect_Run.xml", "<Object/>"}});
    UnitResMgr::Add_CircleShadow();
    UnitResMgr::Add_RunEffect();
    // One shadow was made ahead, so the second round has to make a new one. Both must be active
    // and lie slightly above the ground.
    for (int i = 0; i < 2; ++i) {
        Ref<Object> shadow = UnitResMgr::New_CircleShadow();
        EXPECT_TRUE(shadow->IsActive());
        EXPECT_EQ(shadow->Position(), Vec3(0, 0.01f, 0));
    }
    EXPECT_EQ(UnitResMgr::New_RunEffect()->Name(), "Effect_Run(Clone)");
}

TEST_F(UnitResMgrTest, NothingMadeAheadOutlastsTheScene) {
    AddBundle("unit", {{"Slime.xml", "<Object name='Slime'/>"}});
    AddBundle("effect", {{"Shadow.xml", "<Object/>"}});
    UnitResMgr::Add_UnitRes("Slime");
    UnitResMgr::Add_CircleShadow();
    UnitResMgr::ClearAll();
    EffectMgr::ClearAll();
    EXPECT_FALSE(UnitResMgr::Find_UnitRes("Slime"));
    // With the bundles gone nothing can be made anew, so any object returned below could only be a
    // leftover from before the clearing.
    ResourceMgr::DestroyAllBundles();
    EXPECT_FALSE(UnitResMgr::New_UnitRes("Slime"));
    EXPECT_FALSE(UnitResMgr::New_CircleShadow());
}

TEST_F(UnitResMgrTest, WhatALevelChangeTookIsMadeAnew) {
    WriteFile("content/Levels/Lobby.xml", "<Object/>");
    AddBundle("unit", {{"Slime.xml", "<Object/>"}});
    AddBundle("effect", {{"Shadow.xml", "<Object/>"}});
    Level::Load("Lobby");
    UnitResMgr::Add_UnitRes("Slime");
    UnitResMgr::Add_CircleShadow();
    // The level asked for above is changed here, and the objects stored since then go with the old
    // one. The store must not hand out what has been destroyed; the bundles are still there, so
    // new ones can be made.
    Advance();
    EXPECT_FALSE(UnitResMgr::Find_UnitRes("Slime"));
    EXPECT_TRUE(UnitResMgr::New_UnitRes("Slime"));
    EXPECT_TRUE(UnitResMgr::New_CircleShadow());
}
