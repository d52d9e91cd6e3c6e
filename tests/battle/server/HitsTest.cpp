/*
 * Checks whether blows and skills reach their target at all, and which buffs they lay, use up or
 * trigger on the way. Strike deals a plain blow and Cast a skill from the table loaded by the
 * fixture; the outcome is read from the wolf's lost health and the buffs on both units. Hits of a
 * series are numbered from 0, and the first one has a special part because it alone lays buffs.
 * One test goes through the server's request path instead, where nothing is decided until the
 * request has been judged and the battle updated.
 */
#include "battle/ClientBattleSys.h"
#include "battle/units/SendAction.h"
#include "modes/RealTimeRaid.h"
#include "net/protocol/Packet.h"
#include "platform/base/Random.h"
#include "platform/tasks/Clock.h"
#include "support/DuelTest.h"

namespace {

using enum eContEff;

// The skills differ just enough to tell them apart by damage or by buff. Inferno is far stronger
// than Fire, Frost is Stun and Slow in one, and Dispel is a blow of Fire's strength that also
// removes buffs.
class HitsTest : public DuelTest {
protected:
    HitsTest() {
        LoadTable("SkillData", "nIdx\tcode\tbuffType\tnBuffOverlap\tfContEffectTime\tfContEffectInc\t"
                               "aContEffect\taActEffect\n"
                               "1\tStun\tDebuff\t\t4\t0.5\tStun\n"
                               "2\tFrost\tDebuff\t\t4\t\tStun; AttackSpeed, , -0.2\n"
                               "3\tSlow\tDebuff\t\t4\t\tAttackSpeed, , -0.2\n"
                               "4\tBless\tBuff\t\t4\t\tAD, 10\n"
                               "5\tMark\tDebuff\t9\t60\t\tAP, -1\n"
                               "6\tFire\tDebuff\t\t\t\t\tAddDmg, 500\n"
                               "7\tInferno\tDebuff\t\t\t\t\tAddDmg, 9000\n"
                               "8\tAnger\tBuff\t\t60\t\tSkillChain, , 1, 1, Inferno\n"
                               "9\tDispel\tDebuff\t\t\t\t\tAddDmg, 500; RemoveBuff\n"
                               "10\tDeath\tDebuff\t\t\t\t\tAbsoluteKill\n"
                               "11\tShield\tBuff\t\t60\t\tImmuneSkill, , , 1\n");
    }
    bool IsHurt(const std::function<void()>& action) { return Lost(wolf, action) > 0; }
};

}

TEST_F(HitsTest, SwordsDoNotReachTheSky) {
    Ref<CUnit> demon = AddIdle(eUnitType::Ally, ePartyPos::BackMid, "Demon");
    for (bool bFlies : {false, true}) {
        // Only the hero depends on this. The demon and a skill cast by nobody hurt a flying wolf
        // as well as one on the ground.
        wolf->m_bFly = bFlies;
        EXPECT_EQ(IsHurt([&] { Strike(); }), !bFlies);
        EXPECT_EQ(IsHurt([&] { Cast(hero, wolf, "Fire"); }), !bFlies);
        EXPECT_TRUE(IsHurt([&] { Cast(demon, wolf, "Fire"); })) << "he shoots";
        EXPECT_TRUE(IsHurt([&] { Cast({}, wolf, "Fire"); }));
    }
}

TEST_F(HitsTest, HigherOnesAreHarderToHit) {
    // Dodging counts only against an attacker of lower level, so 900 of it does nothing at equal
    // or higher level. Otherwise the dodge rate and 10 for each level go off the hit rate: 900 -
    // 50 - 10 = 840. The levels count up to 30, so 30 and 50 below both give 1000 - 300 - 300 =
    // 400.
    struct {
        float fHit, fDodge;
        int nLevelsBelow, nExpected; // of a thousand
    } cases[] = {{0, 0, 0, 0},         {1000, 900, 0, 1000}, {1000, 900, -10, 1000}, {900, 50, 1, 840},
                 {1000, 300, 30, 400}, {1000, 300, 50, 400}, {500, 200, 50, 0}};
    for (auto [fHit, fDodge, nLevelsBelow, nExpected] : cases) {
        hero->m_UnitInfo->aAbility[eAbility::HitRate] = fHit;
        wolf->m_UnitInfo->aAbility[eAbility::DodgeRate] = fDodge;
        hero->m_UnitInfo->data.byLevel = static_cast<std::uint8_t>(50 - nLevelsBelow);
        int nHits = 0;
        for (int i = 0; i < 1000; ++i) {
            // Filled up before each blow, since a thousand of them would kill the wolf and a dead
            // one loses nothing more.
            wolf->m_nCurHealth = 100000;
            nHits += IsHurt([&] { Strike(); });
        }
        bool bCertain = nExpected == 0 || nExpected == 1000;
        // Chance varies the count by about 16 at most as its standard deviation, so 50 leaves
        // ample room. The certain cases must match exactly.
        EXPECT_NEAR(nHits, nExpected, bCertain ? 0 : 50) << fHit << " " << nLevelsBelow;
    }
}

TEST_F(HitsTest, SomeMissAndSomeDodge) {
    Give(wolf, DodgePerRate, 0, 1);
    EXPECT_FALSE(IsHurt([&] { Strike(); }));
    // Drops the dodging given above, so that the next miss is due to the hero's blindness alone.
    wolf->UpdateAbility();
    Give(hero, Blind, 0);
    EXPECT_FALSE(IsHurt([&] { Strike(); }));
    EXPECT_TRUE(IsHurt([&] { Cast(hero, wolf, "Dispel"); })) << "it is no sword";

    // The wolf doesn't dodge his own skill or one from nobody. Dispel is dodged with fFunc 0 and
    // hits with 1, while Death hits even with 0. Death stands last because nothing can hurt the
    // wolf after it.
    struct {
        const char* strSkill;
        float fFunc;
        Ref<CUnit> actor;
        bool bHurt;
    } cases[] = {{"Fire", 0, hero, false},   {"Fire", 0, wolf, true},   {"Fire", 0, {}, true},
                 {"Dispel", 0, hero, false}, {"Dispel", 1, hero, true}, {"Death", 0, hero, true}};
    for (const auto& [strSkill, fFunc, actor, bHurt] : cases) {
        Give(wolf, DodgeSkill, 0, 1, fFunc);
        EXPECT_EQ(IsHurt([&] { Cast(actor, wolf, strSkill); }), bHurt) << strSkill << " " << fFunc;
    }
}

TEST_F(HitsTest, MarksAddUpToOneGreatBlow) {
    // Three marks have to lie on the wolf before a blow becomes great, so it is the fourth: 1000 *
    // (1 + 2) + 5000 = 8000. That blow takes the marks away and lays none, and the fifth starts
    // again from one.
    Give(hero, RemoveBuffWithDmgByHit, 5000, 2, 3, "Mark");
    for (bool bGreat : {false, false, false, true, false}) {
        int nLost = Lost(wolf, [&] { Strike(); });
        EXPECT_NEAR(nLost, bGreat ? 8000 : 1000, bGreat ? 800 : 100);
        EXPECT_EQ(BuffsOf(wolf), bGreat ? "" : "Mark");
        // If this second hit of two laid a mark as well, the great blow would come too early.
        Strike(2, 1); // only the first of several hits lays one
    }
}

// The server of the real-time raid, where the hero is played on somebody's phone.
TEST_F(HitsTest, ServerTellsWhatBecomesOfAPhonesBlow) {
    // Static because the lambda below captures nothing and can reach only such a variable.
    static List<std::string> told;
    ClientBattleSys::m_Tell = [](const PACKET& news) { told.push_back(NameOf(news.What())); };
    StartBattle(eStageType::RealTimeRaid);
    RealTimeRaid::m_nIndunIdx = 1;
    Give(hero, RemoveBuffWithDmgByHit, 5000, 2, 3, "Mark");
    // On this stage the blow alone sends no news. The same blow counts only once it arrives as a
    // request.
    Strike();
    EXPECT_TRUE(told.empty()) << "the phone has to ask";
    ACT_ATTACK_HIT_REQ_C_TO_S req;
    req.byActorIdx = GetActorIdx(hero);
    req.byTargetIdx = GetActorIdx(wolf);
    req.byHitCntMax = 1;
    // The first hit, since a later one wouldn't lay the mark expected below.
    req.byCurHit = 0;
    EXPECT_TRUE(IsHurt([&] {
        ClientBattleSys::Judge(req);
        ClientBattleSys::Update();
    }));
    EXPECT_EQ(BuffsOf(wolf), "Mark");
    // The order is part of the check: the new buff is told before the hit that laid it.
    EXPECT_EQ(told, (List<std::string>{"ACT_BUFF_ADD_RES_S_TO_C", "ACT_ATTACK_HIT_RES_S_TO_C",
                                       "ACT_SKILL_HIT_RES_S_TO_C"}));
}

TEST_F(HitsTest, BuffTurnsOneSkillIntoAnother) {
    auto isGreat = [&](int nSlot, int nHits, int nHit) {
        // Fire has 500 and Inferno 9000, so 1000 tells them apart even when Inferno is split over
        // two hits.
        return Lost(wolf, [&] { Cast(hero, wolf, "Fire", nSlot, nHits, nHit); }) > 1000;
    };
    Cast({}, hero, "Anger");
    EXPECT_FALSE(isGreat(0, 1, 0));
    EXPECT_TRUE(isGreat(1, 2, 0));
    // The second hit of the same cast must still be Inferno. Only afterwards is Anger gone, and
    // Fire from the same slot is itself again.
    EXPECT_TRUE(isGreat(1, 2, 1));
    EXPECT_EQ(BuffsOf(hero), "");
    EXPECT_FALSE(isGreat(1, 1, 0));
}

TEST_F(HitsTest, BuffsLastAsLongAsTheirTargetLetsThem) {
    // Only a skill in a slot has a level. At level 2 Stun lasts 4 + 2 * 0.5 = 5 seconds, which the
    // rows below start from.
    hero->m_UnitInfo->aSkill[3].tbl = SkillTbl::GetData("Stun");
    hero->m_UnitInfo->data.aSkillLevel[3] = 2;
    // MezResist shortens Stun by its share, 5 * 0.75 = 3.75, but leaves Slow at its full 4. A buff
    // isn't laid at all when none of its effects gets through. Frost loses its stun to ImmuneStun
    // and still lasts for the sake of its slowing.
    struct {
        const char* strSkill;
        eContEff kind;
        float fMulti, fSeconds; // none for no buff
    } cases[] = {
        {"Stun", ImmuneFear, 0, 5},    {"Stun", MezResist, 0.25f, 3.75f}, {"Stun", MezResist, 1, 0},
        {"Stun", ImmuneStun, 0, 0},    {"Stun", ImmuneContEff, 0, 0},     {"Stun", ImmuneDebuff, 0, 0},
        {"Stun", Banish, 0, 0},        {"Stun", ImmuneSkill, 0, 0},       {"Slow", ImmuneContEff, 0, 4},
        {"Slow", ImmuneSkill, 0, 4},   {"Slow", MezResist, 0.5f, 4},      {"Slow", ImmuneDebuff, 0, 0},
        {"Bless", ImmuneDebuff, 0, 4}, {"Bless", Banish, 0, 0},           {"Frost", ImmuneStun, 0, 4},
    };
    for (auto [strSkill, kind, fMulti, fSeconds] : cases) {
        // Has to remove the immunity of the row before as well as the buff. A Banish left over,
        // for one, would keep off everything after it.
        wolf->ClearBuff(true);
        Give(wolf, kind, 0, fMulti);
        Cast(hero, wolf, strSkill, strSkill == std::string_view("Stun") ? 3 : NoSlot, 3, 1);
        EXPECT_EQ(BuffsOf(wolf), "") << "only the first of several hits lays one";
        Cast(hero, wolf, strSkill, strSkill == std::string_view("Stun") ? 3 : NoSlot, 3, 0);
        Shared<CBuff> buff = wolf->m_BuffCtrl.GetBuff(SkillTbl::GetData(strSkill));
        EXPECT_NEAR(buff ? buff->fEndTime - Clock::Time() : 0, fSeconds, 1e-4)
            << strSkill << " against " << NameOf(kind);
    }
    // Looks at what the last row left on the wolf, so Frost has to stay at the end of the table.
    EXPECT_FALSE(wolf->IsUnder(Stun)) << "the frost only slows him";
    EXPECT_TRUE(wolf->IsUnder(AttackSpeed));
}

TEST_F(HitsTest, ShieldAgainstSkillsTakesOneOfThem) {
    Cast({}, wolf, "Shield");
    // A plain blow neither stops at this shield nor uses it up, or Fire would hurt next.
    EXPECT_TRUE(IsHurt([&] { Strike(); }));
    EXPECT_FALSE(IsHurt([&] { Cast(hero, wolf, "Fire"); }));
    EXPECT_EQ(BuffsOf(wolf), "");
    EXPECT_TRUE(IsHurt([&] { Cast(hero, wolf, "Fire"); }));

    Cast({}, wolf, "Shield");
    // A skill without damage uses up the shield too, and its own buff isn't laid.
    Cast(hero, wolf, "Stun");
    EXPECT_EQ(BuffsOf(wolf), "");
}
