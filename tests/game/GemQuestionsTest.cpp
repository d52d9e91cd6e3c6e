/*
 * Checks that saying yes to a paid question sends nothing once the thing has come for free in the
 * meantime. In a case, ask empties the stock or starts a wait and opens the question, and come
 * brings new stock or lets the wait end. Both ways are played, with and without come, and the
 * packets the server got are counted: none or one.
 */
#include "modes/RealTimeRaid.h"
#include "player/User.h"
#include "store/RefreshStore.h"
#include "support/AnsweredTest.h"
#include "ui/commands/Commands.h"

// Midnight passes, or a wait ends, while the player is asked whether he would pay for that.
using GemQuestionsTest = AnsweredTest;

TEST_F(GemQuestionsTest, NobodyPaysForWhatHasComeByItself) {
    constexpr int Fresh = 3 * 3600;
    const struct {
        std::string_view strWhat;
        void (*ask)();
        void (*come)();
    } cases[] = {
        {"bounties",
         [] {
             User::data.byWantedCnt = 0;
             Cmd_WT_EnterWanted(0);
         },
         [] { User::data.byWantedCnt = 2; }},
        {"raids together",
         [] {
             User::data.byRealRaidCnt = 0;
             RealTimeRaid::SendEnterWait();
         },
         [] { User::data.byRealRaidCnt = 5; }},
        {"summons",
         [] {
             User::m_HeroStone.wHeroStoneRemainingvalue = 0;
             Cmd_BR_ShowResetSummonCount();
         },
         [] { User::m_HeroStone.wHeroStoneRemainingvalue = 3; }},
        {"the end of the wait for a summon",
         [] {
             User::m_HeroStone.tHeroStoneCoolTime = User::ServerTime() + 2;
             Cmd_BR_ShowResetSummonCooldown();
         },
         [] { Playing::AdvanceFor(3); }},
        {"new goods",
         [] {
             RefreshStore::m_Type = eRefreshStore(0);
             // With a span of 10,800 seconds this start leaves 2 seconds to wait, so the 3 seconds
             // of come end it.
             User::m_RefeshStore.refreshInfo[0].tTime = User::ServerTime() + 2 - Fresh;
             Cmd_RE_Product_Renewal();
         },
         [] { Playing::AdvanceFor(3); }},
    };
    // Enough gems, so that a missing packet can't come from an empty purse.
    User::SetMoney(eMoneyType::Gem, 1000);
    for (const auto& [strWhat, ask, come] : cases)
        for (bool bHasCome : {true, false}) {
            ask();
            ASSERT_TRUE(MsgBox::bShow()) << strWhat;
            if (bHasCome) come();
            SayYes();
            EXPECT_EQ(server.TakeRest().size(), bHasCome ? 0u : 1u) << strWhat;
            // A box left open would let the next round's bShow() pass without a question of its
            // own.
            MsgBox::Close(true);
        }
}
