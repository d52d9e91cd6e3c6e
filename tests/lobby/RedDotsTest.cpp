/*
 * Checks when the red dots call the player to something new. The tests put quests, gifts, notes
 * and heroes straight into User, set the Clock where time matters, and ask the getters of
 * NewAlram. The dot of the arena is a stored flag instead, which Update_BattleArenaLastTime() sets
 * from the time of a battle and from what it was told before.
 */
#include "lobby/NewAlram.h"
#include "platform/settings/Settings.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "player/model/CGift.h"
#include "player/model/CNote.h"
#include "player/model/CQuest.h"
#include "support/PlayerTest.h"

namespace {

constexpr int Hour = 60 * 60, Day = 24 * Hour;

class RedDotsTest : public PlayerTest {
protected:
    // A fixed time, far enough from zero that going back two days stays above it.
    RedDotsTest() { Clock::SetUtcSeconds(1000 * Day); }

    static Shared<CQuest> QuestIn(eQuestState state) {
        auto quest = Shared<CQuest>::Make();
        quest->m_Data.byState = static_cast<std::uint8_t>(state);
        return quest;
    }
    static void ReceiveNote(std::int64_t date) {
        auto note = Shared<CNote>::Make();
        note->date = date;
        User::NoteList.insert(User::NoteList.begin(), note);
    }
};

}

TEST_F(RedDotsTest, OnlyRewardsThatThePlayerCanTakeThereCount) {
    using enum eQuestType;
    // Rewards in Story and EventClear raise none of these dots. The tray calls for events and
    // missions, but not for daily or monthly quests.
    struct {
        eQuestType list;
        bool bNormal, bEvent, bMission;
    } cases[] = {{Daily, true, false, false},   {Monthly, true, false, false},
                 {Story, false, false, false},  {EventClear, false, false, false},
                 {Event_1, false, true, false}, {MissionClear_1, false, false, true}};
    for (const auto& [list, bNormal, bEvent, bMission] : cases) {
        // Emptied for each case, so that one list alone has a reward.
        User::QuestInfo = {};
        User::QuestInfo[list] = {QuestIn(eQuestState::Reward)};
        EXPECT_EQ(NewAlram::Get_AllNormalQuestAlram(), bNormal) << NameOf(list);
        EXPECT_EQ(NewAlram::Get_AllEventQuestAlram(), bEvent) << NameOf(list);
        EXPECT_EQ(NewAlram::Get_MissionAlram(), bMission) << NameOf(list);
        EXPECT_EQ(NewAlram::Get_QuickTrayMenu(), bMission || bEvent) << NameOf(list);
    }
    // Missions come one after the other.
    User::QuestInfo[Mission_0] = {QuestIn(eQuestState::Play), QuestIn(eQuestState::Reward)};
    // The last case left a reward here, which would raise the dot by itself. Now the only reward
    // stands behind a mission that is still in play.
    User::QuestInfo[MissionClear_1] = {};
    EXPECT_FALSE(NewAlram::Get_MissionAlram());
}

TEST_F(RedDotsTest, NotesAreNewUntilTheyWereLookedAtInAnyTimeZone) {
    // Local time here is hours behind UTC, so mixing the two would misjudge notes that are seconds
    // apart.
    setenv("TZ", "America/New_York", 1);
    // The C library takes up the changed TZ with this call.
    tzset();
    User::GiftList = {Shared<CGift>::Make()};
    EXPECT_TRUE(NewAlram::Get_AllMailAlram());
    EXPECT_FALSE(NewAlram::Get_TabNoteAlram());

    User::GiftList.clear();
    ReceiveNote(Clock::UtcSeconds() - 5);
    EXPECT_TRUE(NewAlram::Get_AllMailAlram());
    NewAlram::Set_NoteLastCheckTime();
    EXPECT_FALSE(NewAlram::Get_AllMailAlram());
    // Only a note dated after the last look is new: the one from five seconds before it no longer
    // counts, this one does.
    ReceiveNote(Clock::UtcSeconds() + 1);
    EXPECT_TRUE(NewAlram::Get_TabNoteAlram());
}

TEST_F(RedDotsTest, ArenaTellsOfBattlesOfTheLastDayThatThePlayerHasNotReadOf) {
    struct {
        std::string_view what;
        int ago; // hours
        bool bDot;
    } cases[] = {
        {"while he was away", 1, true}, {"long ago", 48, false}, {"before he last looked", 1, false}};
    // The order of the cases matters. The first and the third battle have the same time, and the
    // third raises no dot because the earlier calls have dealt with it.
    for (const auto& [what, ago, bDot] : cases) {
        NewAlram::Update_BattleArenaLastTime(Clock::UtcSeconds() - ago * Hour);
        EXPECT_EQ(NewAlram::BattleArena, bDot) << what;
    }
    Clock::SetUtcSeconds(Clock::UtcSeconds() + Hour);
    NewAlram::Update_BattleArenaLastTime(Clock::UtcSeconds() - 60);
    EXPECT_TRUE(NewAlram::BattleArena);
    // Zero stands for no battle and takes the dot away.
    NewAlram::Update_BattleArenaLastTime(0);
    EXPECT_FALSE(NewAlram::BattleArena);
}

TEST_F(RedDotsTest, GiftOfTheHourCallsAlsoWhenTheDaysAreTaken) {
    User::data.nConnectRewardCnt = 5;
    User::m_tCurServerTime = Clock::UtcSeconds();
    // Exactly 3600 seconds are not enough; the dot comes at 3601.
    User::data.tLastConnectReward = User::m_tCurServerTime - Hour;
    EXPECT_FALSE(NewAlram::Get_ConnectRewardAlram());
    User::data.tLastConnectReward -= 1;
    EXPECT_TRUE(NewAlram::Get_ConnectRewardAlram());
}

TEST_F(RedDotsTest, NewThingsShowOnTheirOwnTabs) {
    User::AddEssence(MakeItem(Essence, 70), true);
    EXPECT_TRUE(NewAlram::Get_AllItemAlram());
    EXPECT_TRUE(NewAlram::Get_TabInvenEssence());
    // The dot for all items gathers those of the tabs, but a tab answers only for its own kind.
    EXPECT_FALSE(NewAlram::Get_TabInvenItem());
    EXPECT_FALSE(NewAlram::Get_AllUnitAlram());
    User::AddUnit(MakeUnit(Knight, 71), true);
    EXPECT_TRUE(NewAlram::Get_AllUnitAlram());
    EXPECT_TRUE(NewAlram::Get_AllQuickAlram());
}
