/*
 * Opens the party window in its various states and checks what can be touched, what is shown and
 * how its lists behave. Party and CpUI_Party keep their state in static members, so each Open
 * builds on what the states before it have left, and several tests are about just that. Open
 * returns the window behind CpUI_Party::m_This, and a reference taken once still serves after
 * later calls. Where a test sets static state or the stage table itself, the window follows only
 * after Open, UpdateUI or Advance.
 */
#include "battle/Stage.h"
#include "core/Language.h"
#include "data/KW.h"
#include "guild/GuildRaid.h"
#include "party/CpUI_Party.h"
#include "party/CpUI_Party_Friend_Item.h"
#include "party/CpUI_Party_PartyMember_Item.h"
#include "party/EditParty.h"
#include "party/SellUnit.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/Button.h"
#include "player/User.h"
#include "support/PlayerWindowTest.h"

namespace {

using enum CpUI_Party::eState;

class PartyWindowTest : public PlayerWindowTest {
protected:
    PartyWindowTest() {
        CurLanguage = eLanguage::EN;
        // The stage gets a pointer to m_Tbl, not a copy. A test can change the table in place and
        // open the window again, without handing it over a second time.
        Party::Init();
        Stage::m_Stage = Shared<CStage>::Make();
        Stage::m_Stage->tbl = &m_Tbl;
    }

    static CpUI_Party& Open(CpUI_Party::eState state) {
        Party::Show(true, static_cast<int>(state));
        return *CpUI_Party::m_This;
    }
    // The first party is of these heroes, by their index.
    static void Fill(const List<int>& heroes) {
        // Unit and place get the same serial, i + 1, which is how a place refers to its hero.
        // Counting starts at 1 because a place with serial 0 is an empty one.
        for (int i = 0; i < std::ssize(heroes); ++i) {
            User::AddUnit(MakeUnit(heroes[i], i + 1), false);
            Party::m_TempParty.m_aParty[0]->m_aMember[i]->serial = i + 1;
        }
        Party::m_TempParty.UpdateParty();
    }
    static bool IsShown(const auto& part) { return part->Owner().IsActive(); }

    CStageData m_Tbl;
};

}

TEST_F(PartyWindowTest, WhoeverChoosesALeaderOrAFriendsPlaceCanTouchNothingElse) {
    Party::m_FriendList = {Shared<CFriend>::Make()};
    CpUI_Party& window = Open(SelectFriend);
    Ref<Object> start = &window.m_usBattleStart->Owner(), place = &window.m_aSlot[3]->Owner();
    // Touch::At gives whatever a finger would hit there, so getting the button itself means that
    // nothing lies over it.
    EXPECT_EQ(Touch::At(PlaceOf(start)), start);

    // The state is set directly and not through Open, so the window learns of it only by UpdateUI.
    // The start button then still has its place but is covered, while the friend's place and the
    // friend list stay within reach.
    CpUI_Party::UIState = SelectingFriend;
    window.UpdateUI();
    Advance();
    EXPECT_TRUE(window.m_upPanelFriend->IsRunning());
    EXPECT_NE(Touch::At(PlaceOf(start)), start);
    EXPECT_EQ(Touch::At(PlaceOf(place)), place);
    // Another friend is better
    Ref<Object> choose = &window.m_aFriendListItem[2]->m_SelectBtnBg->Owner();
    EXPECT_EQ(Touch::At(PlaceOf(choose)), choose);

    // Choosing a leader is laid over EditParty: that menu stays active beneath it, and the cover
    // must be gone once EditParty is opened again.
    Open(EditParty);
    Open(SelectLeader);
    Advance();
    EXPECT_TRUE(window.m_goMenu_EditParty->IsActive());
    EXPECT_EQ(Touch::At(PlaceOf(place)), place);
    Open(EditParty);
    EXPECT_FALSE(window.m_goMsgBlock->IsActive());
}

TEST_F(PartyWindowTest, ChoiceOfALeaderEndsAlsoForWhoeverHasBeenElsewhere) {
    // SelectLeader comes twice on purpose. If the second call noted the current state as the one
    // to go back to, CancelChoice would lead to SelectLeader again. One cancel has to reach
    // EditParty, and Purpose must still be the SelectFriend with which it all began.
    for (CpUI_Party::eState state : {SelectFriend, EditParty, SelectLeader, SelectLeader}) Open(state);
    EXPECT_TRUE(Party::CancelChoice());
    EXPECT_EQ(CpUI_Party::UIState, EditParty);
    EXPECT_EQ(CpUI_Party::Purpose, SelectFriend);
}

// Nothing is left over of what he has prepared before.
TEST_F(PartyWindowTest, LooksTheSameWhereverThePlayerComesFrom) {
    // Joins the names of all active widgets below the window, in their order, so that one part too
    // many or too few makes two strings differ.
    auto seen = [&](CpUI_Party::eState state) {
        std::string strParts;
        for (const Ref<Widget>& part : Open(state).Owner().GetAllBelow<Widget>(Inactive::Skip))
            strParts += part->Owner().Name() + " ";
        return strParts;
    };
    // Both choosing states are left out on either side, since what lies beneath them depends on
    // the state before.
    auto chooses = [](int nState) { return nState == int(SelectLeader) || nState == int(SelectingFriend); };
    for (int nState = 0; nState < int(CpUI_Party::eState::CNT); ++nState) {
        if (chooses(nState)) continue;
        auto state = static_cast<CpUI_Party::eState>(nState);
        std::string strFirst = seen(state);
        // nFrom also runs over the state itself, so opening the same state twice in a row must
        // change nothing either.
        for (int nFrom = 0; nFrom < int(CpUI_Party::eState::CNT); ++nFrom) {
            if (chooses(nFrom)) continue;
            Open(static_cast<CpUI_Party::eState>(nFrom));
            EXPECT_EQ(seen(state), strFirst) << NameOf(state) << " after " << nFrom;
        }
    }
}

TEST_F(PartyWindowTest, TheStartSaysWhatABattleCostsAndRestsWhileItIsRepeated) {
    m_Tbl.nCostSP = 5;
    CpUI_Party& window = Open(SelectFriend);
    EXPECT_EQ(window.m_lbEnterBattleCost->Text(), "-5");
    EXPECT_EQ(window.m_usCostType->PictureName(), "Img_SP");
    EXPECT_TRUE(IsShown(window.m_usAutoRe));

    m_Tbl.nCostSP = 0;
    Open(EnterLabyrinth);
    // While the battle is repeated, the start can't be pressed but the switch for repeating can,
    // or the player would have no way to end it here.
    Party::StartReEnter();
    EXPECT_FALSE(IsShown(window.m_usCostType));
    EXPECT_FALSE(window.m_usBattleStart->Owner().Get<Collider>()->IsEnabled());
    EXPECT_TRUE(window.m_usAutoRe->Owner().Get<Collider>()->IsEnabled());

    // Nothing has ended the repetition at this point. A wanted battle has no switch for it, so the
    // start has to be free again all the same.
    m_Tbl.StageType = eStageType::Wanted;
    Open(EnterWanted);
    EXPECT_TRUE(window.m_usBattleStart->Owner().Get<Collider>()->IsEnabled());
    EXPECT_FALSE(IsShown(window.m_usAutoRe));
}

// Each case sets one entry of aEventRate and reads one letter for each of the first three places,
// x for a marked one. Class 1 marks the archer alone, and 4 + 1 marks everyone but him. With
// elements it turns at 5: 0 marks all three heroes, who share that element, 5 + 0 none of them,
// and 5 + 1 again all, as none has element 1.
TEST_F(PartyWindowTest, TheTowerMarksWhomAFloorRefuses) {
    Fill({Knight, Archer, Wizard}); // one who defends, one who attacks, a mage
    struct Case {
        int nEntry, nValue;
        const char* marked;
    };
    constexpr int Class = 2, Element = 5;
    for (const Case& c : {Case{Class, -1, "..."}, Case{Class, 1, ".x."}, Case{Class, 4 + 1, "x.x"},
                          Case{Class, 8, "..."}, Case{Element, 0, "xxx"}, Case{Element, 5 + 0, "..."},
                          Case{Element, 5 + 1, "xxx"}, Case{Element, 10, "..."}}) {
        // All entries go back to -1, which marks nobody, or the entry of the case before would
        // still count.
        m_Tbl.aEventRate = Each{-1};
        m_Tbl.aEventRate[c.nEntry] = c.nValue;
        CpUI_Party& window = Open(EnterTrialTower);
        std::string marked;
        for (int i = 0; i < 3; ++i) marked += IsShown(window.m_aSlotForbid[i]) ? 'x' : '.';
        EXPECT_EQ(marked, c.marked) << c.nEntry << " " << c.nValue;
    }
    // The marks belong to the purpose, not to the state on the screen: they outlast a detour
    // through EditParty and SelectLeader, and go when the window is opened for HeroManagement.
    m_Tbl.aEventRate[Element] = 0;
    for (auto state : {EnterTrialTower, EditParty, SelectLeader, EditParty}) Open(state);
    EXPECT_TRUE(IsShown(CpUI_Party::m_This->m_aSlotForbid[0]));
    EXPECT_FALSE(IsShown(Open(HeroManagement).m_aSlotForbid[0]));
}

TEST_F(PartyWindowTest, OnlyTodaysBossOfTheGuildIsAwake) {
    // The texts count from day 0 (07 + day), but the pictures have Sunday last: (day + 6) % 7 for
    // who is awake, and 7 more for who sleeps. Sunday, day 0, is 06 awake and 13 asleep; day 1
    // asleep is 07, day 6 asleep is 12.
    auto picture = [](int nDay) { return CpUI_Party::m_This->m_utGuildRaidDay[nDay]->UsedTexture()->Name(); };
    Guild::m_eToday = Guild::eUIGuildDay::Sunday;
    CpUI_Party& window = Open(EnterGuildRaid);
    EXPECT_EQ(window.m_ulGuildRaidDay[0]->Text(), KW::Get("STR_GUILDRAIDINFO07"));
    EXPECT_EQ(window.m_ulGuildRaidDay[6]->Text(), KW::Get("STR_GUILDRAIDINFO13"));
    EXPECT_EQ(picture(0), "Img_guildraid_06");
    EXPECT_EQ(picture(1), "Img_guildraid_07");
    EXPECT_EQ(picture(6), "Img_guildraid_12");
    EXPECT_FALSE(IsShown(window.m_usGuildRaidLock[0]));
    EXPECT_TRUE(IsShown(window.m_usGuildRaidLock[6]));

    // With CNT no day is today, so Sunday's boss sleeps too and the notice goes.
    Guild::m_eToday = Guild::eUIGuildDay::CNT; // nobody has said it yet
    window.UpdateUI();
    EXPECT_EQ(picture(0), "Img_guildraid_13");
    EXPECT_FALSE(IsShown(window.m_ulGuildRaidNotice));
}

TEST_F(PartyWindowTest, AFriendWhoHasHelpedRestsFirst) {
    constexpr std::int64_t Now = 1'700'000'000;
    Clock::SetUtcSeconds(Now);
    auto tired = Shared<CFriend>::Make();
    tired->type = eFriendType::Friend;
    // 3602 seconds are one hour and two seconds, hence 01:00:02 below.
    tired->data.tExplore = Now + 3602;
    Party::m_FriendList = {tired};
    CpUI_Party& window = Open(SelectFriend);
    int nRow = window.m_CpUIList_Friend->GetListIdx(0);
    const CpUI_Party_Friend_Item& row = *window.m_aFriendListItem[nRow];
    EXPECT_EQ(row.m_ExploreTimer->Text(), "01:00:02");
    EXPECT_TRUE(row.m_bActive);
    EXPECT_FALSE(IsShown(row.m_SelectBtnBg));

    // The rest is over in the very second of tExplore, not one later. Nobody calls UpdateUI here:
    // the row has to notice it by itself as time goes on.
    Clock::SetUtcSeconds(Now + 3602);
    Advance();
    EXPECT_FALSE(row.m_bActive);
    EXPECT_TRUE(IsShown(row.m_SelectBtnBg));
}

TEST_F(PartyWindowTest, TheListStaysWhereItIsUntilItsOrderChanges) {
    // Sixty heroes make the list long enough to be moved by more than three lines.
    for (int i = 1; i <= 60; ++i) User::AddUnit(MakeUnit(Knight, i), false);
    CpUI_Party& window = Open(EditParty);
    Advance();
    window.m_upPanelUnit->MoveBy({-1000, 0});
    Advance();
    int nLine = window.m_CpUIList_Unit->m_nStartLineIdx;
    EXPECT_GT(nLine, 3);
    window.UpdateUI();
    Advance();
    EXPECT_EQ(window.m_CpUIList_Unit->m_nStartLineIdx, nLine);

    // A new order puts other heroes into the same lines, so the list goes back to its beginning.
    Tap(&window.m_aSortBg[1]->Owner());
    EXPECT_EQ(InvenSort::m_Sort_Unit, eSortUnit::Level);
    EXPECT_EQ(window.m_CpUIList_Unit->m_nStartLineIdx, 0);

    // What happens while it is hidden doesn't count.
    window.m_upPanelUnit->MoveBy({-1000, 0});
    Advance();
    // UpdateUI comes while the window is hidden and the list is still moved. The next opening must
    // begin at the first line regardless.
    Party::Show(false, 0);
    window.UpdateUI();
    Open(EditParty);
    Advance();
    EXPECT_EQ(window.m_CpUIList_Unit->m_nStartLineIdx, 0);
}

TEST_F(PartyWindowTest, HeroesStandInTheOrderThatThePlayerChooses) {
    // The levels are added neither rising nor falling, so each order found below must come from
    // sorting.
    for (int nLevel : {3, 1, 2}) {
        UNIT_DATA unit = MakeUnit(Knight, nLevel);
        unit.byLevel = static_cast<std::uint8_t>(nLevel);
        User::AddUnit(unit, false);
    }
    // Reads the player's own units and not the rows of the window: sorting rearranges User's list
    // itself.
    auto first = [] { return int(User::GetUnitAt(0)->data.byLevel); };
    CpUI_Party& window = Open(HeroManagement);
    Ref<Object> level = &window.m_aSortBg[1]->Owner();
    auto arrow = [&](int nOrder) { return window.m_aSortBg[nOrder]->Owner().Find("direction"); };
    Tap(level);
    EXPECT_EQ(first(), 3);
    EXPECT_TRUE(arrow(1)->IsActive());
    EXPECT_FALSE(arrow(0)->IsActive());
    EXPECT_EQ(arrow(1)->Scale().y, 1);
    AdvanceFor(1); // or it would be one press
    // A second tap on the same order turns it round: level 1 comes first and the arrow is flipped
    // by a scale of -1.
    Tap(level);
    EXPECT_EQ(first(), 1);
    EXPECT_EQ(arrow(1)->Scale().y, -1);

    // It comes back after slimes have been looked for
    Party::StartSellUnit();
    // This sorts by slimes for the time being. Cancelling has to bring back the direction as well
    // as the kind of order, so level 1 is first again and not level 3.
    Party::SelectSlime();
    Party::CancleSellUnit();
    EXPECT_EQ(first(), 1);
    EXPECT_EQ(InvenSort::m_Sort_Unit, eSortUnit::Level);
}
