/*
 * Checks the flight of bullets: how many a skill fires, whom they hit, how many hits they carry
 * and when they end. Fire builds the result of an action by hand and passes it to FireBullets, and
 * Flying finds the bullets among the roots of the scene. Time is then advanced and the health of
 * the wolf and of the unit behind it is compared. Bullets outlive the call that fired them, so
 * tests with several cases clear them or wait until they are gone.
 */
#include "battle/presentation/CpBullet.h"

#include "battle/stage/Highlight.h"
#include "battle/units/CActResult.h"
#include "battle/units/CpActCtrl.h"
#include "core/resources/ResourceMgr.h"
#include "platform/scene/Scene.h"
#include "platform/tasks/Clock.h"
#include "support/DuelTest.h"

namespace {

class CpBulletTest : public DuelTest {
protected:
    CpBulletTest() {
        // The skills differ in what decides a flight. Dart and Lance differ only in penetration,
        // Snare and Fuse act on an area and have a time limit, and Ring sends five bullets at
        // once.
        LoadTable("SkillData",
                  "nIdx\tcode\ttargeting\tnBulletType\tnBulletFireType\tnBulletCnt\tfBulletSize\t"
                  "nBulletPenetrate\tfBulletDistance\tfBulletDestroyTime\taActEffect\n"
                  "1\tRing\tEnemy\t2\t2\t5\t0.1\t0\t3\t0\tAddDmg, 100\n"
                  "2\tDart\tEnemy\t2\t6\t1\t0.5\t0\t9\t0\tAddDmg, 100\n"
                  "3\tLance\tEnemy\t2\t6\t1\t0.5\t1\t9\t0\tAddDmg, 100\n"
                  "4\tSnare\tEnemy\t5\t5\t1\t2\t0\t0\t9\tAddDmg, 100\n"
                  "5\tFuse\tEnemy\t4\t5\t1\t2\t0\t0\t1\tAddDmg, 100\n"
                  "6\tArrow\tEnemy\t0\t6\t1\t0.5\t0\t0\t0\tAddDmg, 100\n");
        ResourceMgr::AddBundle("effect",
                               OpenBundle("effect", MakeBundle({
                                                        {"Once.xml", "<CpBullet/>"},
                                                        {"Thrice.xml", R"(<CpBullet nHitCnt="3"/>)"},
                                                        {"Never.xml", R"(<CpBullet nHitCnt="0"/>)"},
                                                    })));
        hero->SetPosition({0, 0, 0});
        // Both enemies stand in one line from the hero, the wolf in front, so that a straight shot
        // comes to the wolf first.
        wolf->SetPosition({-2, 0, 0});
        other = AddIdle(eUnitType::Enemy, ePartyPos::BackMid, "Wolf");
        other->SetPosition({-3, 0, 0});
    }
    void Fire(std::string_view strSkill, std::string_view strBullet, float fSpeed = 8, int nHits = 1) {
        // The result lives only until the end of this call, so bullets in flight have to work from
        // something of their own.
        CActResult result{.actor = hero, .target = wolf, .skillTbl = SkillTbl::GetData(strSkill)};
        result.DmgInfo.byHitCntMax = static_cast<std::uint8_t>(nHits);
        CpBullet::FireBullets(result, strBullet, fSpeed);
    }
    static List<Ref<CpBullet>> Flying() {
        List<Ref<CpBullet>> bullets;
        for (Object* object : Scene::Roots())
            if (Ref<CpBullet> bullet = object->Get<CpBullet>()) bullets.push_back(bullet);
        return bullets;
    }

    Ref<CUnit> other;
};

}

TEST_F(CpBulletTest, EachOfAVolleyCarriesWhatItWasFiredWith) {
    // The hits of the action are multiplied by the nHitCnt of the bullet: 2 * 3 = 6. 200 * 3 = 600
    // does not fit the eight-bit count and must stop at 255 instead of wrapping round.
    for (auto [nFired, nCarried] : {std::pair{2, 6}, {200, 255}}) {
        Fire("Ring", "Thrice", 8, nFired);
        List<Ref<CpBullet>> bullets = Flying();
        ASSERT_EQ(bullets.size(), 5);
        for (const Ref<CpBullet>& bullet : bullets)
            EXPECT_EQ(bullet->NextHit()->DmgInfo.byHitCntMax, nCarried);
        Advance(0.1f);
        for (int i = 0; i < 5; ++i) { // all around him
            Vec3 way = bullets[i]->Owner().Forward();
            // Five bullets around a circle are 72 degrees apart, and the cosine of that is 0.309.
            // The remainder pairs the last bullet with the first.
            EXPECT_NEAR(glm::dot(way, bullets[(i + 1) % 5]->Owner().Forward()), 0.309f, 0.01f);
        }
        CpBullet::ClearAll();
        EXPECT_TRUE(Flying().empty());
    }
}

TEST_F(CpBulletTest, HitsThoseItIsMeantFor) {
    struct Case {
        std::string_view strSkill;
        float fTime;
        bool bWolf, bOther;
    };
    // Dart stops at the wolf, and Lance goes through to the one behind. Snare hits both almost at
    // once, while Fuse does nothing until its destroy time of 1 second is up.
    for (const Case& c : {Case{"Dart", 1, true, false},
                          {"Lance", 1, true, true},
                          {"Snare", 0.2f, true, true},
                          {"Fuse", 0.8f, false, false},
                          {"Fuse", 1.2f, true, true},
                          {"", 1, true, false}}) {
        // Health is not restored between cases, so each one compares with what was left before its
        // own shot.
        int nWolf = wolf->m_nCurHealth, nOther = other->m_nCurHealth;
        Fire(c.strSkill, "Once");
        Wait(c.fTime);
        EXPECT_EQ(wolf->m_nCurHealth < nWolf, c.bWolf) << c.strSkill;
        EXPECT_EQ(other->m_nCurHealth < nOther, c.bOther) << c.strSkill;
        CpBullet::ClearAll();
    }
}

TEST_F(CpBulletTest, AStepThatEndsAsFarBeyondItsAimArrives) {
    wolf->SetPosition({-0.5f, 0, 0});
    int nLost = Lost(wolf, [&] {
        // This speed covers one unit per frame. With the wolf half a unit away, a step ends as far
        // behind it as it began in front, so the distance is no smaller than before, and the
        // bullet must still count as arrived.
        Fire("", "Once", 1 / FrameLength);
        for (int i = 0; i < 3; ++i) AdvanceBattle();
    });
    EXPECT_GT(nLost, 0);
    EXPECT_TRUE(Flying().empty());
}

TEST_F(CpBulletTest, WithoutHitsOrLimitsItEndsByItself) {
    // The bullet Never has a hit count of 0, so no hit can end these flights.
    for (std::string_view strSkill : {"Dart", "Snare", "Fuse", ""}) Fire(strSkill, "Never");
    hero->m_ActCtrl = nullptr; // and without a body to leave from
    Fire("Dart", "Never");
    // That is longer than the longest destroy time used here, the 9 seconds of Snare.
    Wait(10.1f);
    EXPECT_TRUE(Flying().empty());
    EXPECT_EQ(wolf->m_nCurHealth, wolf->MaxHealth());
}

TEST_F(CpBulletTest, ACloseUpEndsWithItsShotAlsoWhenThatHitsNobody) {
    // At speed 8 a way of 9 units takes a little over a second, which leaves time to change things
    // while the bullet is in the air.
    wolf->SetPosition({9, 0, 0});
    other->SetPosition({9, 0, 0});
    for (std::string_view strSkill : {"Dart", "Arrow"}) {
        hero->Skill()[6].tbl = SkillTbl::GetData(strSkill);
        Stage::m_eHighlight = eHighlight::Step_2;
        Stage::m_eHighlightType = eHighlightType::Solo;
        Stage::m_HighlightUnit = hero;
        Fire(strSkill, "Once");
        Wait(0.1f);
        // The close-up has to last as long as its shot is still flying.
        EXPECT_EQ(Stage::m_eHighlight, eHighlight::Step_2);
        // The target is lost after the shot has left, and the close-up must end all the same
        // instead of waiting for a hit.
        wolf->m_bValid = false; // somebody else was quicker
        Wait(1.5f);
        EXPECT_EQ(Stage::m_eHighlight, eHighlight::CNT) << strSkill;
        // The wolf has to be a valid target again for the shot of the next skill.
        wolf->m_bValid = true;
    }
}
