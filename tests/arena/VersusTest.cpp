/*
 * Puts two fighting sides next to each other in the arena's preview, its user window, the splash
 * before a set and the log of a guild war. The tests write static state of BattleArena, Stage,
 * User and Guild first, then call a window's static Show, and read texts and active flags through
 * its m_This. The fixture's constructor sets two opponents, which the tests name by index. Since
 * state and windows are static, a case builds on what the case before has left, unless it closes
 * or overwrites it.
 */
#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArenaUserInfo.h"
#include "arena/CpUI_BattleArena_Preview.h"
#include "arena/CpUI_BattleArena_UserInfo.h"
#include "battle/Stage.h"
#include "battle/stage/SetMatch.h"
#include "data/tables/StageTbl.h"
#include "guild/CpUI_Guild_War_Log.h"
#include "guild/GuildWar.h"
#include "party/Party.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "practice/People.h"
#include "support/SampleTest.h"

namespace {

using enum CpUI_BattleArena_UserInfo::eInfoType;

// Makes an opponent out of a person of People. The name must be known there, as the result of Find
// is dereferenced at once.
Shared<CBAUserInfo> Opponent(std::string_view strName) {
    const Person& person = *People::Find(strName);
    auto enemy = Shared<CBAUserInfo>::Make();
    enemy->strName = strName;
    enemy->nLv = person.level;
    enemy->nRank = person.rank;
    // Every party slot the opponent has is filled, however few of them PartyCnt lets fight, so a
    // window that shows too many rows is found out.
    for (int i = 0; i < std::ssize(enemy->m_Party.m_aParty); ++i) {
        Person::Party party = person.GetParty(i);
        enemy->TakeParty(i, party.units, party.leader);
    }
    return enemy;
}

class VersusTest : public SampleTest {
protected:
    // The order counts: index 0 is Anselm, index 1 Mirela.
    VersusTest() { BattleArena::m_aEnemy = {Opponent("Anselm"), Opponent("Mirela")}; }

    static int RowsOf(const CpUI_PartyGrid& grid) {
        return static_cast<int>(std::ranges::count_if(
            grid.m_cpParty, [](const Ref<CpUI_PartyRow>& row) { return row->Owner().IsActiveSelf(); }));
    }
    // Before a set against the first opponent.
    static void Clash(std::string_view strStage, int nSet) {
        // Stage, table row and match have to be in place before Show, because the choice of the
        // splash, and whether there is one, depends on them.
        Stage::m_Stage = Shared<CStage>::Make();
        Stage::m_Stage->tbl = StageTbl::GetData(strStage);
        Stage::m_SetMatch = {.Enemy = BattleArena::m_aEnemy[0], .nCurSet = nSet};
        CpUI_BattleArenaUserInfo::Show(true);
    }
    // Only valid while a splash is open, since m_This is empty otherwise.
    static std::string Sign() { return CpUI_BattleArenaUserInfo::m_This->m_utVersus->UsedTexture()->Name(); }
};

}

TEST_F(VersusTest, PreviewComparesThePartiesThatFight) {
    BattleArena::PartyCnt = 2;
    CpUI_BattleArena_Preview::Show(true, 1);
    // This reference is kept over the later calls of Show, so they must fill the same window again
    // instead of making another.
    const CpUI_BothSides& sides = *CpUI_BattleArena_Preview::m_This->m_cpSides;
    EXPECT_EQ(BattleArena::m_nEIdx, 1);
    EXPECT_EQ(sides.m_cpWho[1]->m_ulName->Text(), fmt::format("Lv.{} Mirela", BattleArena::m_aEnemy[1]->nLv));
    for (const Ref<CpUI_PartyGrid>& parties : sides.m_cpParties) EXPECT_EQ(RowsOf(*parties), 2);
    // A ranking of 0 reads "-" in the preview, but "0" in the user window further down.
    User::BattleArenaData.nRanking = 0;
    CpUI_BattleArena_Preview::Show(true, 1);
    EXPECT_EQ(sides.m_cpWho[0]->m_ulRank->Text(), "-");
    CpUI_BattleArena_UserInfo::Show(true, PLAYER, -1);
    EXPECT_EQ(CpUI_BattleArena_UserInfo::m_This->m_cpWho->m_ulRank->Text(), "0");

    // Somebody is sold, and the other opponent has sent nobody.
    CPartyInfo& own = *User::aParty[eParty::BattleArena];
    // Both powers are taken before the unit goes; afterwards its share could no longer be
    // computed. The 2 is the PartyCnt of this test, so parties that don't fight are left out.
    int nPower = Party::GetPower(own, 2),
        nSold = CUnitInfo::Calc_Power(*own.m_aParty[0]->m_aMember[1]->unit());
    User::RemoveUnit(own.m_aParty[0]->m_aMember[1]->serial, false);
    // Empties the whole party of Anselm, so his side has to do without leaders and shows a power
    // of 0.
    BattleArena::m_aEnemy[0]->m_Party.Init(false);
    CpUI_BattleArena_Preview::Show(true, 0);
    EXPECT_FALSE(sides.m_cpParties[0]->m_cpParty[0]->m_cpUnit[1]->Owner().IsActiveSelf());
    EXPECT_EQ(sides.m_cpWho[0]->m_ulPower->Text(), ToText(nPower - nSold, "n0"));
    EXPECT_FALSE(sides.m_cpWho[1]->m_cpLeader->Owner().IsActiveSelf());
    EXPECT_FALSE(sides.m_cpParties[1]->m_cpParty[0]->m_goLeader->IsActiveSelf());
    EXPECT_EQ(sides.m_cpWho[1]->m_ulPower->Text(), "0");

    // Index 5 is beyond the two opponents, and the index then is 0, as it was after the call
    // before.
    CpUI_BattleArena_Preview::Show(true, 5); // nobody
    EXPECT_EQ(BattleArena::m_nEIdx, 0);
}

TEST_F(VersusTest, WhoeverIsLookedUpIsShownWithThePartiesOfHisClass) {
    BattleArena::PartyCnt = 3;
    // A copy goes into m_BAUserInfo, and its rank of 300 is what gives it two rows under RANK,
    // though PartyCnt is 3.
    BattleArena::m_BAUserInfo = *Opponent("Mirela");
    BattleArena::m_BAUserInfo.nRank = 300;
    struct {
        CpUI_BattleArena_UserInfo::eInfoType eType;
        int nRows;
        // RANK comes first and last, so the window must also shrink again after it has been
        // larger.
        bool bProfile;
    } const cases[] = {{RANK, 2, true}, {ENEMY, 3, false}, {PLAYER, 3, false}, {RANK, 2, true}};
    const CPartyInfo& parties = BattleArena::m_BAUserInfo.m_Party;
    // The power under RANK counts five parties, though only two rows are seen. The check that both
    // sums differ keeps the later comparison from passing by chance.
    std::string strAll = ToText(Party::GetPower(parties, 5), "n0");
    EXPECT_NE(strAll, ToText(Party::GetPower(parties, 2), "n0"));
    List<float> heights;
    for (auto [eType, nRows, bProfile] : cases) {
        CpUI_BattleArena_UserInfo::Show(true, eType, 0);
        const CpUI_BattleArena_UserInfo& window = *CpUI_BattleArena_UserInfo::m_This;
        EXPECT_EQ(RowsOf(*window.m_cpParties), nRows);
        EXPECT_EQ(window.m_goBtn->IsActiveSelf(), bProfile);
        // Reads as "if RANK, then": the other types pass without a look at the power.
        EXPECT_TRUE(eType != RANK || window.m_cpWho->m_ulPower->Text() == strAll);
        heights.push_back(static_cast<float>(window.m_usBG->Height()));
    }
    // Two rows need less height than three, and the second RANK gives exactly the height of the
    // first.
    EXPECT_LT(heights[0], heights[1]);
    EXPECT_EQ(heights[0], heights[3]);
}

TEST_F(VersusTest, EachSetBeginsWithASignOfItsOwn) {
    struct {
        std::string_view strStage;
        int nParties, nSet;
        std::string_view strSign;
    } const cases[] = {{"StageBa00", 1, 0, "Img_VS_00"},
                       {"StageBa00", 3, 0, "Img_VS_06"},
                       {"StageBa00", 3, 1, "Img_VS_02"},
                       {"StageBa00", 3, 2, "Img_VS_03"},
                       {"GuildWar0", 3, 0, "Img_VS_01"}};
    // The level is that of the leader in the current party, not the nLv that the preview shows.
    std::string strOpponent =
        fmt::format("Lv.{} Anselm", BattleArena::m_aEnemy[0]->CurParty()->Leader()->data.byLevel);
    for (auto [strStage, nParties, nSet, strSign] : cases) {
        BattleArena::PartyCnt = nParties;
        Clash(strStage, nSet);
        EXPECT_EQ(Sign(), strSign) << strStage << nSet;
        EXPECT_EQ(CpUI_BattleArenaUserInfo::m_This->m_cpWho[1]->m_ulName->Text(), strOpponent);
        // Closes the splash, so the next case and the check after the loop start without one.
        CpUI_BattleArenaUserInfo::Show(false, true);
    }
    Clash("Stage1000", 0); // which is no match
    EXPECT_FALSE(CpUI_BattleArenaUserInfo::m_This);
}

TEST_F(VersusTest, NoSplashKeepsTheBattleWaiting) {
    // Lives outside the lambda because the player is given a bare pointer to it.
    std::unique_ptr<Clip> endless =
        Clip::Read({.name = "endless", .bytes = "<Clip length='1' loop='true'/>"});
    // Opens a splash, lets the caller change its animation and counts the seconds until it is
    // gone. After 9 seconds it gives up, so a splash that stays makes the test fail instead of
    // hang.
    auto timeUntilClosed = [&](const std::function<void(ClipPlayer&)>& change) {
        Clash("StageBa00", 0);
        change(*CpUI_BattleArenaUserInfo::m_This->m_AnimBattleArena);
        float fStart = Clock::Time();
        while (CpUI_BattleArenaUserInfo::m_This && Clock::Time() < fStart + 9) Advance();
        return Clock::Time() - fStart;
    };
    // Untouched, the splash goes with its clip after 2.3 seconds; with a stopped player it goes at
    // once; with a looping clip, which never ends by itself, it goes after 5.
    EXPECT_NEAR(timeUntilClosed([](ClipPlayer&) {}), 2.3, 0.1);
    EXPECT_LT(timeUntilClosed([](ClipPlayer& player) { player.Stop(); }), 0.1);
    EXPECT_NEAR(timeUntilClosed([&](ClipPlayer& player) {
                    player.AddClip(endless.get());
                    player.CrossFade("endless", 0);
                }),
                5, 0.1);
}

TEST_F(VersusTest, FightsOfAWarAreToldFromTheOwnSide) {
    Guild::m_Guild.szName = "Lanternwatch";
    struct {
        std::string_view strAttacked;
        int nFlags;
        std::string_view strText;
    } const cases[] = {{"Oakenhold", 2, "Mira has beaten Tam. Flags taken: 2"},
                       {"Oakenhold", 0, "Mira couldn't get past Tam."},
                       {"Lanternwatch", 1, "Tam has lost to Mira. Flags lost: 1"},
                       {"Lanternwatch", 0, "Tam has held off Mira."}};
    // The guild name is the one that was attacked. With "Oakenhold" the own side attacks, so 2
    // flags are "taken"; with "Lanternwatch" it defends, so 1 flag is "lost". No flags mean that
    // the attack failed.
    for (auto [strAttacked, nFlags, strText] : cases) {
        GUILD_LOG_DATA fight;
        fight.szGuildName = strAttacked;
        fight.szAttackName = "Mira";
        fight.szDeffenseName = "Tam";
        fight.byStealFlag = static_cast<std::uint8_t>(nFlags);
        Guild::m_aGuildWarLogData = {fight};
        CpUI_Guild_War_Log::Show(true);
        List<std::string> texts;
        // Slots may exist without being in use, so only active ones count, and one fight must give
        // exactly one text.
        for (auto& slot : CpUI_Guild_War_Log::m_This->Owner().GetAllBelow<CpUI_Guild_War_Log_Slot>())
            if (slot->Owner().IsActiveSelf()) texts.push_back(slot->m_ulBattleMsg->Text());
        EXPECT_EQ(texts, List<std::string>{std::string(strText)});
    }
}
