/*
 * Two tests run the game against a practice server whose lines fail on purpose. One loses the
 * answer to a single kind of request and expects the claimed reward to be there after reloading.
 * The other plays rounds of random touches under random cuts, finds its way home and compares what
 * the game shows with what is counted anew. Both come home through ComeHomeAndReload, so a check
 * starts from a lobby whose login is complete. The trail of touches in m_Trail names the steps
 * when a round fails.
 */
#include "net/protocol/Quest.h"
#include "practice/AnyTouch.h"
#include "quests/Quest.h"
#include "session/Lines.h"

// Somebody touches whatever there is while the lines are cut again and again, mostly when the server has just
// done what he wanted. Asked whether to load everything anew, he does. Then the game shows what the server
// has.

namespace {

class LostLinesTest : public AnyTouchTest {
protected:
    // The generator has its default seed, so each run draws the same numbers. Of the six values, 0
    // cuts before the server acts, 1 and 2 cut after it, and 3 to 5 let the request through.
    // Requests that don't belong to playing still draw a number but are never cut.
    static void ServeOnBadLines() {
        static std::mt19937 random;
        Server::pace = Pace;
        Server::trouble = [](Message request) {
            const unsigned nChance = random() % 6;
            if (!IsOfPlaying(request) || nChance > 2) return Server::Trouble::None;
            return nChance == 0 ? Server::Trouble::CutBefore : Server::Trouble::CutAfter;
        };
        Serve();
    }

    // By "yes", and then from the title.
    bool Reloads() {
        // The question is known by the command on its left button, not by its text. True means
        // that something was pressed and the screen may have changed, so callers must look again
        // before they go on.
        constexpr auto Yes = MsgBox::eButton::Left;
        if (MsgBox::bShow() && MsgBox::Btn()[Yes].cmd == eCmd::Exp_AttrChange) {
            Remember("reloads");
            Tap(MsgBox::Getbutton(Yes));
            Let(2);
            return true;
        }
        List<Button> buttons = Buttons();
        auto title = std::ranges::find(buttons, eCmd::LI_OpenLogIn, &Button::command);
        if (title == buttons.end()) return false;
        PressButton(*title);
        Let(2);
        return true;
    }
    bool IsHome() {
        return IsAt(eUI::Lobby) && User::m_NetState == eNetState::UserInfoRecvComplete && !MsgBox::bShow() &&
               !Buttons().empty();
    }
    bool ComeHomeAndReload() {
        // After 400 steps it gives up with false, which the callers turn into a failure. Reloading
        // goes first in each step, as an open question would keep IsHome false.
        for (int i = 0; i < 400; ++i) {
            Let(1);
            if (Reloads()) continue;
            if (IsHome()) return true;
            // Steps 2, 5, 8 and so on touch something at random, the others press Back. A window
            // that Back doesn't close can still be left this way.
            if (i % 3 == 2 && !Buttons().empty())
                TouchSomething();
            else
                Input::PressKey(Key::Back);
        }
        return false;
    }
    // Each begins somewhere else, where there is something to get or to spend.
    void PlayARound(int nRound) {
        constexpr eCmd doors[] = {eCmd::OpenInven_Item, eCmd::QU_OpenQuest,    eCmd::OpenStore,
                                  eCmd::ToArea,         eCmd::ToParty,         eCmd::GN_Open,
                                  eCmd::BK_Open,        eCmd::OpenUnitUpgrade, eCmd::GD_Open,
                                  eCmd::ToWanted,       eCmd::OpenStrongHold,  eCmd::BR_OpenBattleRecord};
        constexpr int Touches = 40;
        m_Trail.clear();
        // With twelve doors, rounds 0 and 12 both begin in the inventory. 150 rounds use each door
        // twelve times and the first six once more.
        const eCmd door = doors[nRound % std::size(doors)];
        Remember(NameOf(door));
        CpCmd::ProcessCmd(door);
        Let(1);
        for (int i = 0; i < Touches; ++i) {
            if (!Reloads()) TouchSomething();
            Let(0.6f);
        }
        // What was on its way when he came home may still bring the question.
        for (int i = 0; i < 2; ++i) {
            ASSERT_TRUE(ComeHomeAndReload()) << fmt::format("after {}", fmt::join(m_Trail, ", "));
            Let(3);
        }
    }
    // What differs from the server's record; empty when nothing does.
    std::string CompareWithTheServer() {
        // The order counts: what is shown is taken before anything is counted anew.
        Owned shown = Count(), has = CountAnew();
        // Just one more is forgiven: shown 10 and has 11 is equal, but 12 or 9 is reported.
        if (has["GP"] == shown["GP"] + 1) ++shown["GP"]; // it grows by itself
        Owned all = shown;
        // Only the names in this union matter. A thing that one side lacks is read there as zero,
        // so it is reported too.
        all.insert(has.begin(), has.end());
        std::string strDifferences;
        for (const auto& [strWhat, n] : all)
            if (shown[strWhat] != has[strWhat])
                strDifferences +=
                    fmt::format(" {}: shown {}, has {};", strWhat, shown[strWhat], has[strWhat]);
        return strDifferences;
    }
    void PlayRounds(int nRounds) {
        Program server(ServeOnBadLines);
        Start(Way::NewPlayer);
        for (int i = 0; i < nRounds; ++i) {
            // An ASSERT inside PlayARound leaves only that method; this macro ends the whole run
            // as well. A mere difference in the counts lets the next round go on.
            ASSERT_NO_FATAL_FAILURE(PlayARound(i));
            const std::string strDifferences = CompareWithTheServer();
            EXPECT_EQ(strDifferences, "") << fmt::format("after {}", fmt::join(m_Trail, ", "));
        }
        fmt::print("{} rounds, {} lines lost\n", nRounds, m_nLost);
    }

    static inline int m_nLost = 0;
    static inline const Net::LostLines counting{[] { ++m_nLost; }};
};

}

TEST_F(LostLinesTest, RewardWhoseAnswerIsLostIsThereAfterReloading) {
    Program server([] {
        Server::trouble = [](Message request) {
            bool bClaims = request == MessageOf<QUEST_REWARD_REQ_C_TO_S>();
            return bClaims ? Server::Trouble::CutAfter : Server::Trouble::None;
        };
        Serve();
    });
    Start(Way::NewPlayer);
    auto isDone = [](auto& quest) { return Quest::StateOf(*quest) == eQuestState::Reward; };
    auto& quests = User::QuestInfo[eQuestType::Daily];
    auto done = std::ranges::find_if(quests, isDone);
    ASSERT_NE(done, quests.end());
    // The type is copied before the claim, because the quest has to be looked up again once
    // everything is loaded anew.
    const int nType = (*done)->m_Data.byType;
    Quest::Claim(*done);
    ASSERT_TRUE(AdvanceUntil([] { return MsgBox::bShow(); }));
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_NOANSWER"));
    ASSERT_TRUE(ComeHomeAndReload());
    auto claimed = std::ranges::find(quests, nType, [](auto& quest) { return int(quest->m_Data.byType); });
    ASSERT_NE(claimed, quests.end());
    EXPECT_EQ(Quest::StateOf(**claimed), eQuestState::Clear);
}

// tests --gtest_also_run_disabled_tests --gtest_filter=LostLines* --gtest_random_seed=1
TEST_F(LostLinesTest, DISABLED_HoweverOftenTheyAreCut) { PlayRounds(150); }
