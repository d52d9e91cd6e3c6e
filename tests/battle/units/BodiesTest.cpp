/*
 * Instantiates the body that each unit row of the built tables names and gathers, as lines of
 * text, what that body lacks for its row; a test passes when the text is empty. WhatIsLacking
 * walks the table and hands each body with its row to a Body, whose Lacks runs the checks, and
 * these append to one shared list. Two further tests create a unit through UnitMgr instead and
 * follow its height or the ring it stands in.
 */
#include "battle/stage/Team.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/SkillSys.h"
#include "battle/units/UnitMgr.h"
#include "content/OpenContent.h"
#include "core/resources/IconResMgr.h"
#include "core/resources/ResourceMgr.h"
#include "platform/anim/Clips.h"
#include "platform/render/ScenePicture.h"
#include "support/GameTest.h"

namespace {

constexpr std::string_view Always[] = {"idle", "run",      "casting", "struck",       "die",
                                       "win",  "stand_up", "provoke", "provoke_start"};
constexpr std::string_view InTheAir[] = {"fly_idle",     "fly_move",       "fly_casting",
                                         "fly_struck",   "fly_drop_start", "fly_drop",
                                         "fly_drop_end", "fly_up_start",   "fly_up_end"};

// A unit's body beside what its row in the table wants of it.
class Body {
public:
    Body(const Ref<Object>& body, const CUnitData& unit) : m_unit(unit) {
        // An empty body leaves both members empty, which Lacks reports as one single line.
        if (body) m_body = body->GetBelow<CpActCtrl>(), m_clips = body->GetBelow<ClipPlayer>();
    }

    List<std::string> Lacks() {
        // The checks below dereference both members without asking again, so this has to come
        // first.
        if (!m_body || !m_clips) return {"all of it"};
        for (std::string_view clip : Always) Need(clip);
        // The loop above has already asked for this clip, so a body without it gets "die" in the
        // list twice. The set in WhatIsLacking makes one line of both.
        if (Ref<Clip> die = Need("die"); die && die->Loops()) m_lacks.push_back("an end of die");
        bool bHitInFront = m_unit.unitDataType == eUnitDataType::Gorzan ||
                           m_unit.unitDataType == eUnitDataType::GuildRaidBoss;
        if (bHitInFront && !m_body->Dummy_Hit) m_lacks.push_back("Dummy_Hit");
        // This relies on the order of the enumerators: a type placed after Monster is not
        // measured.
        if (m_unit.unitDataType <= eUnitDataType::Monster) CheckHeight();
        if (m_unit.unitDataType != eUnitDataType::Pet) CheckAttacks();
        CheckSkills();
        CheckFace();
        return m_lacks;
    }

private:
    // A missing clip is noted here and comes back as an empty Ref, so callers test the result
    // before using it and needn't report it themselves.
    Ref<Clip> Need(std::string_view name) {
        for (const Ref<Clip>& clip : m_clips->Clips())
            if (clip->Name() == name) return clip;
        m_lacks.push_back(std::string(name));
        return {};
    }

    // Higher up is the upper edge of the battle's picture.
    void CheckHeight() {
        constexpr float Highest = 2.1f;
        // The head is measured on the body as instantiated, so the row's scale is multiplied in
        // here. A head at 1.6 with a scale of 1.5 counts as 2.4 and is too high.
        float fHead = m_body->Dummy_Head->WorldPosition().y * m_unit.fCharScale;
        if (fHead > Highest) m_lacks.push_back(fmt::format("room for a head at {:.1f}", fHead));
    }

    // No limb of the far side comes before it.
    void CheckFace() {
        // A limb whose name ends with "Back" must have a greater z than the head; the same z is
        // reported too. Without a "Head" there is nothing to compare with, and no limb is
        // reported.
        Ref<Object> head = m_body->Owner().FindBelow("Head");
        for (const Ref<ScenePicture>& picture : m_body->Owner().GetAllBelow<ScenePicture>()) {
            const Object& limb = picture->Owner();
            if (head && limb.Name().ends_with("Back") && limb.WorldPosition().z <= head->WorldPosition().z)
                m_lacks.push_back(fmt::format("a face before {}", limb.Name()));
        }
    }

    // Nothing else than these events hurts anybody, heals or helps.
    void CheckBlows(std::string_view name, bool bFires, int nCounted, float fLatest) {
        // Blows of the wrong kind are reported but still counted, so a clip that hits where it
        // should fire doesn't also get a wrong number. With a length of 1 and fLatest 0.9, an
        // event at 0.95 comes too late.
        Ref<Clip> clip = Need(name);
        if (!clip) return;
        int nBlows = 0;
        for (const Clip::Event& event : clip->Events()) {
            if (event.operation != "ActEvent_Hit" && event.operation != "ActEvent_FireBullet") continue;
            ++nBlows;
            if (bFires != (event.operation == "ActEvent_FireBullet"))
                m_lacks.push_back(fmt::format("{} that {}", name, bFires ? "fires" : "hits"));
            if (event.time > clip->Length() * fLatest)
                m_lacks.push_back(fmt::format("time for the last blow of {}", name));
        }
        // A clip without blows is reported even if nCounted is 0 as well, for such an attack would
        // do nothing.
        if (!nBlows || nBlows != nCounted)
            m_lacks.push_back(fmt::format("{} blows of {}, which has {}", nCounted, name, nBlows));
    }

    void CheckAttacks() {
        // The next attack cuts off the rest.
        constexpr float Played = 0.9f;
        const List<int>& counts = m_body->aAttack_Cnt;
        // The loop runs at least once. If no counts are given, attack_00 is held against 0, and
        // CheckBlows reports that whether the clip has blows or not.
        for (int i = 0; i < std::max<int>(1, static_cast<int>(std::ssize(counts))); ++i)
            CheckBlows(fmt::format("attack_{:02}", i), IsCode(m_unit.BulletCode),
                       counts.empty() ? 0 : counts[i], Played);
    }

    void CheckSkills() {
        List<Row<CSkillData>> skills;
        // Codes without a row keep their place in the list, as the index is also the slot, the
        // number in the clip's name and the index into aSkillAtkCnt.
        for (std::string_view code : m_unit.aSkill) skills.push_back(SkillTbl::GetData(code));
        bool bFlies = std::ranges::any_of(
            skills, [](Row<CSkillData> skill) { return SkillSys::HaveActEff(skill, eActEff::Takeoff); });
        // One skill with Takeoff is enough to ask for the whole set of clips in the air, and below
        // for a flying twin of each active skill with the same number of blows.
        if (bFlies)
            for (std::string_view clip : InTheAir) Need(clip);
        for (int slot = 0; slot < std::ssize(skills); ++slot) {
            if (!skills[slot] || skills[slot]->type != eSkillType::Active) continue;
            bool bFires = IsCode(skills[slot]->bullet);
            int nCounted = m_body->aSkillAtkCnt[slot];
            CheckBlows(fmt::format("skill_{:02}", slot), bFires, nCounted, 1);
            if (bFlies) CheckBlows(fmt::format("fly_skill_{:02}", slot), bFires, nCounted, 1);
        }
    }

    // Only a reference is held, so the row must outlive the Body.
    const CUnitData& m_unit;
    Ref<CpActCtrl> m_body;
    Ref<ClipPlayer> m_clips;
    List<std::string> m_lacks;
};

// In two halves, as reading all their pictures takes its time.
class BodiesTest : public GameTest {
protected:
    BodiesTest() { OpenContent(BUILT_CONTENT, Tables::All); }

    static std::string WhatIsLacking(bool bPeople) {
        // Units with the same ResCode share one body, which is instantiated once but checked
        // against the row of each. A body that couldn't be loaded stays here empty and isn't tried
        // again.
        std::map<std::string_view, Ref<Object>> bodies;
        // Rows that share a body often lack the same things; the set keeps one line of each, in
        // sorted order.
        std::set<std::string> lacking;
        // The counter is an int because a 16-bit one would wrap from 65535 to 0 and the loop would
        // never end.
        for (int wIdx = 0; wIdx <= std::numeric_limits<std::uint16_t>::max(); ++wIdx) {
            Row<CUnitData> unit = UnitTbl::GetData(static_cast<std::uint16_t>(wIdx));
            if (!unit || (unit->unitDataType == eUnitDataType::Human) != bPeople) continue;
            auto [body, isNew] = bodies.emplace(unit->ResCode, nullptr);
            if (isNew) body->second = ResourceMgr::Instantiate("Unit", unit->ResCode, eLoadType::AssetBundle);
            // Lacks returns its list by value, so the loop may go on after the temporary Body is
            // gone.
            for (const std::string& what : Body(body->second, *unit).Lacks())
                lacking.insert(fmt::format("{} lacks {}", unit->ResCode, what));
            if (!IconResMgr::GetData("UITexture_Icon_Unit", unit->IconCode))
                lacking.insert(fmt::format("{} lacks an icon", unit->Code));
        }
        // Without this answer, a table with no matching rows would give an empty text and the test
        // would pass with nothing checked.
        return bodies.empty() ? "nobody is there" : fmt::format("{}", fmt::join(lacking, "\n"));
    }
};

}

TEST_F(BodiesTest, HeroesCanDoWhatTheTablesSay) { EXPECT_EQ(WhatIsLacking(true), ""); }
TEST_F(BodiesTest, PetsAndMonstersCanDoWhatTheTablesSay) { EXPECT_EQ(WhatIsLacking(false), ""); }

// The opening of a raid can be skipped while he is in the air.
TEST_F(BodiesTest, DragonStandsOnTheGround) {
    Ref<CUnit> dragon = UnitMgr::CreateUnit(Stage::MakeInfo(UnitTbl::GetData("Gorzan000"), 1),
                                            eUnitType::Enemy, ePartyPos::FrontLeft);
    auto height = [&] { return dragon->m_ActCtrl->Dummy_Center->WorldPosition().y; };
    AdvanceFor(1);
    // The height at rest is taken from the unit itself, so the test doesn't depend on where
    // Dummy_Center sits in the body.
    float fStanding = height();
    dragon->m_ActCtrl->Action(eAniType::ProvokeStart);
    AdvanceFor(1);
    EXPECT_GT(height(), fStanding + 5);
    // Idle cuts in while he is still more than 5 above his standing height, and has to bring him
    // back to within 0.2 of it.
    dragon->m_ActCtrl->Action(eAniType::Idle);
    AdvanceFor(1);
    EXPECT_NEAR(height(), fStanding, 0.2f);
}

TEST_F(BodiesTest, OnlyTheLivingStandInARing) {
    Ref<CUnit> wolf = UnitMgr::CreateUnit(Stage::MakeInfo(UnitTbl::GetData("Wolf00011"), 1), eUnitType::Enemy,
                                          ePartyPos::FrontLeft);
    // The loop dereferences the ring, so the test stops here if there is none.
    ASSERT_TRUE(wolf->m_SideRing);
    // The last 1 shows that the ring comes back with health and isn't gone for good. Health is set
    // directly, so the ring has to follow in UnitMgr::Update.
    for (int nHealth : {1, 0, 1}) {
        wolf->m_nCurHealth = nHealth;
        UnitMgr::Update();
        EXPECT_EQ(wolf->m_SideRing->IsActiveSelf(), nHealth > 0);
    }
}
