/*
 * Gives the arena the server's answers, good, wrong, late or missing, and checks what lists,
 * windows and celebrations make of them. Some answers are built by hand and handed in with Come or
 * ComeAwaited, others are made by Answers::To from the requests that the client really sent. The
 * results are kept in static fields of BattleArena and in User, where later steps find them.
 */
#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena_Efx.h"
#include "arena/CpUI_BattleArena_Record.h"
#include "arena/CpUI_BattleArena_UserInfo.h"
#include "battle/CpGarbageEfx.h"
#include "data/KW.h"
#include "player/User.h"
#include "support/AnsweredTest.h"
#include "support/Packets.h"
#include "ui/commands/Commands.h"

namespace {

using ArenaNewsTest = AnsweredTest;

// Joins the names into one text, so a single comparison checks both which entries are left and
// their order.
constexpr auto Names = [](const auto& list) {
    std::string strNames;
    for (const auto& entry : list) strNames += ToText(entry.szUserName);
    return strNames;
};

}

TEST_F(ArenaNewsTest, OnlyRealEntriesAreListed) {
    ARENA_RANK_LIST_RES_S_TO_C best;
    // Ranks 1 to 50 are real. Entries 0 and 1, with ranks 0 and 51, are dropped, while 2 and 3
    // keep the order in which they came, though 3 has the better rank.
    for (auto [i, nRank] : {std::pair(0, 0), {1, 51}, {2, 50}, {3, 1}})
        best.aRankData[i] = {.szUserName = Text<14>(std::to_string(i)), .nRank = I32(nRank)};
    Come(best);
    EXPECT_EQ(Names(BattleArena::m_aRankData), "23");

    ARENA_BATTLE_SEASON_RANK_RES_S_TO_C winners;
    // Level 0 means that the season has no winner, so entry 1 is dropped. The rest is turned
    // round: season 3, named 2, comes before season 1, named 0.
    for (auto [i, nLevel] : {std::pair(0, 5), {1, 0}, {2, 7}})
        winners.aSeasonRankData[i] = {
            .nSeason = I32(i + 1), .nLv = I32(nLevel), .szUserName = Text<14>(std::to_string(i))};
    Come(winners);
    EXPECT_EQ(Names(BattleArena::m_aSeasonRankData), "20") << "the latest first";

    // A refusal changes nothing.
    best = {};
    best.nResult = 1;
    Come(best);
    EXPECT_EQ(Names(BattleArena::m_aRankData), "23");
}

TEST_F(ArenaNewsTest, EquipmentOfSomebodyElseIsLeftOut) {
    ARENA_USER_INFO_RES_S_TO_C who{.szUserName = Text<14>("Anselm")};
    who.byLeaderSlot[0] = 200; // a place that no party has
    ComeAwaited(who);
    // The answer brought neither a level nor a comment, so level 1 and a ready-made comment take
    // their places.
    EXPECT_EQ(BattleArena::m_BAUserInfo.nLv, 1);
    EXPECT_EQ(BattleArena::m_BAUserInfo.strComment, KW::Get("STR_COMMENT_17_1"));
    // Both the name and the party have to fit. This answer has the right party but another name,
    // the next one the right name but party 3, and only the third opens the window.
    ARENA_USER_ITEM_INFO_RES_S_TO_C equip{.szUserName = Text<14>("Oswin"), .byPartyIdx = U8(2)};
    Come(equip);
    equip = {.szUserName = Text<14>("Anselm"), .byPartyIdx = U8(3)};
    Come(equip);
    EXPECT_FALSE(CpUI_BattleArena_UserInfo::IsShow());
    equip.byPartyIdx = 2;
    Come(equip);
    EXPECT_TRUE(CpUI_BattleArena_UserInfo::IsShow());
}

// Looking costs nothing, so there is nothing to find out before he asks again.
TEST_F(ArenaNewsTest, WhoeverGotNoAnswerJustAsksOnceMore) {
    // An answer can make the client ask again, so this goes on until a round finds no request.
    // TakeRest removes what it returns, so no request is answered twice.
    auto answerAll = [&] {
        for (List<PACKET> asked = server.TakeRest(); !asked.empty(); asked = server.TakeRest())
            for (const PACKET& req : asked)
                for (const PACKET& reply : Answers::To(req)) Net::Handle(LINE::GAME, reply);
    };
    auto lookAtTheFirst = [] { Cmd_BattleArena_Show_UserInfo(2); };
    // The plus turns the lambda into a plain function pointer, which gives all entries of the list
    // the same type.
    for (void (*ask)() : {Cmd_BattleArena_Show_Ranking, +lookAtTheFirst, Cmd_BattleArena_Show_Season_Rank,
                          Cmd_BattleArena_Show_Record}) {
        ask();
        EXPECT_EQ(server.TakeRest().size(), 1U) << "lost";
        // The first request was taken off the line without an answer. After 10.1 seconds the same
        // command has to work again, without any message to the player.
        AdvanceFor(10.1f);
        ask();
        EXPECT_EQ(Told(), "");
        answerAll();
        EXPECT_FALSE(CpUI_Connecting::IsShow());
    }
    EXPECT_TRUE(CpUI_BattleArena_UserInfo::IsShow());
    EXPECT_TRUE(CpUI_BattleArena_Record::IsShow());
}

// Each answer brings the next question.
TEST_F(ArenaNewsTest, OtherOpponentsComeToWhoHasPaidHoweverLateEachAnswerIs) {
    Cmd_BattleArena_Refresh_MatchList();
    SayYes();
    // The limit of 10 rounds ends the loop if the questions never lead to the arena. Each round
    // lets 12 seconds pass before it answers, so every answer comes late.
    for (int nAnswers = 0; UIMgr::CurUIState() != eUI::BattleArena && nAnswers < 10; ++nAnswers) {
        AdvanceFor(12);
        for (const PACKET& req : server.TakeRest())
            for (const PACKET& reply : Answers::To(req)) Net::Handle(LINE::GAME, reply);
    }
    EXPECT_EQ(UIMgr::CurUIState(), eUI::BattleArena);
    EXPECT_EQ(BattleArena::m_aEnemy.size(), 5U);
}

TEST_F(ArenaNewsTest, ABetterClassIsCelebratedOnce) {
    struct {
        int nShown, nReached, nMaxRanking, nOldRanking;
        bool bCelebrated;
    } const cases[] = {
        {0, 19, 5000, 99'999, true},                        // his first one
        {12, 11, 801, 1500, true},   {5, 8, 21, 60, false}, // he has fallen
        {12, 15, 1, 1, false},                              // from where he had fallen to before
        {12, 0, 1, 1, false},                               // the server knows of no class
        {8, 8, 1, 1, false},
    };
    // A smaller number is a better class: 12 to 11 is celebrated, 5 to 8 is not. A shown class of
    // 0 means none so far, so reaching 19 from there counts, but a reached class of 0 does not.
    for (const auto& c : cases) {
        BATTLE_ARENA_DATA& arena = User::BattleArenaData;
        arena.byArenaClass = c.nShown;
        arena.nMaxRanking = c.nMaxRanking;
        arena.nOldRanking = c.nOldRanking;
        User::data.byBattleArena_Class = c.nReached;
        BattleArena::ArenaClassUp();
        EXPECT_EQ(CpUI_BattleArena_Efx::IsShow(), c.bCelebrated) << c.nShown;
        // The shown class follows the reached one in each case, downwards too. That is what keeps
        // the second call below quiet, as it finds no difference any more.
        EXPECT_EQ(arena.byArenaClass, c.nReached);
        // Removes the celebration of the first call, so that the next check can only see a new
        // one.
        CpGarbageEfx::Destroy(CpGarbageEfx::eType::BattleArena);
        BattleArena::ArenaClassUp();
        EXPECT_FALSE(CpUI_BattleArena_Efx::IsShow()) << "once more";
    }
}

TEST_F(ArenaNewsTest, BattlesAreDatedByTheServersClock) {
    // In UTC the time 3600 is 01:00 on the first day, but the window has to say 10:00. The nine
    // hours therefore can't come from the time zone of the machine.
    setenv("TZ", "UTC", 1);
    ARENA_BATTLE_RECORD_RES_S_TO_C battles;
    battles.aRecordData[0].tBattleTime = 3600;
    ComeAwaited(battles);
    const CpUI_BattleArena_Record& window = *CpUI_BattleArena_Record::m_This;
    std::string strTime = window.m_cpRecordInfo[window.m_ulRankList->GetListIdx(0)]->m_ulTime_value->Text();
    EXPECT_TRUE(strTime.ends_with(Format("[FFA900]1{0} 10:00", KW::Get("STR_MESSAGE_38")))) << strTime;
}

// The battle's result brings the class, and a message of its own does, too.
TEST_F(ArenaNewsTest, ClassThatIsToldTwiceIsStillNews) {
    User::BattleArenaData.byArenaClass = 14;
    User::data.byBattleArena_Class = 11;
    // Only the reached class may be touched by this message. The shown one stays at 14, so the
    // comparison with 11 is still to come and the celebration isn't lost.
    Come(USER_UPDATE_CLASS_UP_S_TO_C{.byArenaClass = U8(11)});
    EXPECT_EQ(User::BattleArenaData.byArenaClass, 14);
}
