/*
 * Drives the party window with commands, touches and changes of window, using the sample player's
 * own heroes. Visit sets the current stage and opens the window in a given state; the tests then
 * press buttons and look at the stored parties or at what the window shows. Edits stay in
 * Party::m_TempParty until they are applied, so a change in what Members returns means that
 * something has been stored.
 */
#include "battle/Stage.h"
#include "heroes/CpUI_UnitSlot.h"
#include "heroes/UnitProfile.h"
#include "modes/ModeEntry.h"
#include "net/protocol/Unit.h"
#include "party/CpUI_Party.h"
#include "party/CpUI_Party_PartyMember_Item.h"
#include "party/EditParty.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "support/AnsweredTest.h"
#include "ui/CenterBox.h"
#include "ui/commands/Commands.h"

namespace {

using enum CpUI_Party::eState;

// The sample player comes to the party window for one thing, and later for another.
class PartyVisitTest : public AnsweredTest {
protected:
    using Serials = List<std::int64_t>;
    // Lists a kind's parties place by place, with 0 for an empty place. Two lists therefore differ
    // even when heroes have only changed places.
    static Serials Members(eParty type) {
        Serials serials;
        for (const auto& party : User::aParty[type]->m_aParty)
            for (const auto& member : party->m_aMember) serials.push_back(member->serial);
        return serials;
    }
    void Visit(CpUI_Party::eState state, std::string_view strStage) {
        Stage::m_Stage = ModeEntry::NewStage(StageTbl::GetData(strStage));
        Party::OpenForBattleReady(int(state));
        AdvanceFor(0.5f);
    }
};

}

TEST_F(PartyVisitTest, ArenaSetsUpItsOwnParties) {
    const Serials adventures = Members(eParty::Normal), arena = Members(eParty::BattleArena);
    UIMgr::Show(eUI::BattleArena);
    AdvanceFor(0.5f);
    Press(eCmd::ToParty, int(EditBattleArenaParty));
    // A click on a member in the editor takes him out, so applying it must change the arena's list
    // and leave that of the adventures alone.
    Press(eCmd::ClickPartyMember, 0);
    Press(eCmd::PT_ApplyEditParty);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::BattleArena);
    EXPECT_EQ(Members(eParty::Normal), adventures);
    EXPECT_NE(Members(eParty::BattleArena), arena);
}

TEST_F(PartyVisitTest, EmptyPlaceLeadsToTheEditorBeforeABattle) {
    User::aParty[eParty::Normal]->CurParty()->m_aMember[0]->Init(true);
    // The same click on an empty place opens the editor from SelectFriend and changes nothing in
    // HeroManagement.
    for (auto [state, next] : {std::pair(HeroManagement, HeroManagement), {SelectFriend, EditParty}}) {
        Visit(state, "Stage1002");
        Press(eCmd::ClickPartyMember, 0);
        EXPECT_EQ(CpUI_Party::UIState, next);
    }
}

TEST_F(PartyVisitTest, HeroesTakeTheFirstFreePlace) {
    Visit(HeroManagement, "Stage1002");
    Press(eCmd::PT_EditParty);
    // The first clicks empty places 1 and 3, and the last one meets the empty 3. That must not
    // reserve it: the next hero still goes to 1.
    for (int nPos : {1, 3, 3}) Press(eCmd::ClickPartyMember, nPos);
    auto isFree = [](int nPos) { return !Party::m_TempParty.CurParty()->m_aMember[nPos]->IsValid(); };
    // A row may show a hero who can't join, for instance because he is in the party already, so up
    // to eight are tried. Stopping at the first success keeps a second hero from filling place 3.
    for (int i = 0; i < 8 && isFree(1); ++i)
        Press(eCmd::PT_ClickUnitSlot, CpUI_Party::m_This->m_CpUIList_Unit->GetListIdx(i));
    EXPECT_FALSE(isFree(1));
    EXPECT_TRUE(isFree(3));
}

// The first finger drags, and the second one touches.
TEST_F(PartyVisitTest, FingerThrowsOutOnlyWhomItHasTaken) {
    Visit(HeroManagement, "Stage1002");
    Press(eCmd::PT_EditParty);
    auto count = [] {
        const auto& members = Party::m_TempParty.CurParty()->m_aMember;
        return std::ranges::count_if(members, [](auto& member) { return member->IsValid(); });
    };
    // Finger 0 drags the hero of slot 1 away while finger 1 presses a button. If the press changes
    // the party, the slot no longer holds the hero who was taken, and letting go throws nobody
    // out. The second SelectParty finds party 1 already chosen, so that drag still counts and one
    // hero goes.
    struct {
        eCmd touched;
        int nValue, nThrownOut;
    } cases[] = {{eCmd::SelectParty, 1, 0}, {eCmd::SelectParty, 1, 1}, {eCmd::PT_AutoParty, 0, 0}};
    for (auto [touched, nValue, nThrownOut] : cases) {
        Vec2 place = PlaceOf(&CpUI_Party::m_This->m_aSlot[1]->Owner());
        Input::FingerDown(0, place);
        AdvanceFor(0.1f);
        Input::FingerMove(0, place + Vec2(500, 0));
        AdvanceFor(0.1f);
        Vec2 button = PlaceOf(&Windows::Find(touched, nValue)->Owner());
        Input::FingerDown(1, button);
        Advance();
        Input::FingerUp(1);
        AdvanceFor(0.5f);
        // Counted after the press, which may itself change the number of members, so that the
        // difference below comes from the drag alone.
        auto nThere = count();
        Input::FingerUp(0);
        AdvanceFor(1);
        EXPECT_EQ(count(), nThere - nThrownOut) << NameOf(touched);
    }
}

TEST_F(PartyVisitTest, EditorKeepsWhatIsDoneAlone) {
    struct {
        std::function<void()> leave;
        bool bKept;
    } cases[] = {{[&] { Press(eCmd::PT_CancleEditParty); }, false},
                 {[&] { Press(eCmd::Return); }, false},
                 {[&] { UIMgr::Show(eUI::Friend); }, false}, // by a shortcut
                 {[&] { Press(eCmd::PT_ApplyEditParty); }, true}};
    for (const auto& [leave, bKept] : cases) {
        Visit(HeroManagement, "Stage1002");
        Press(eCmd::PT_EditParty);
        // Taken anew in each round, since an applied edit changes the stored list for whatever
        // follows.
        const Serials before = Members(eParty::Normal);
        Press(eCmd::ClickPartyMember, 0);
        leave();
        EXPECT_EQ(Members(eParty::Normal) != before, bKept);
    }
}

TEST_F(PartyVisitTest, WhatThePlayerHasSeenBeforeDoesNotChangeWhoIsChosen) {
    Visit(SelectFriend, "Stage1002");
    Press(eCmd::PT_SimpleAutoParty);
    const Serials strongest = Members(eParty::Normal);
    // The first six serials are the first party. With a 0 among them, the comparisons below would
    // be made with a party that isn't full.
    EXPECT_EQ(std::ranges::count(std::span(strongest).first(6), 0), 0) << "all places are taken";
    // Each state is visited on another stage before the first choice is repeated. Whatever such a
    // visit leaves behind in the window or in static fields would show as a different party.
    for (int nState = 0; nState < int(CpUI_Party::eState::CNT); ++nState) {
        Visit(static_cast<CpUI_Party::eState>(nState), "TowerE017");
        Visit(SelectFriend, "Stage1002");
        Press(eCmd::PT_SimpleAutoParty);
        EXPECT_EQ(Members(eParty::Normal), strongest) << "after " << nState;
    }
}

TEST_F(PartyVisitTest, AutomaticSaysWhyNobodyJoinsAndLeavesThePartyOfTheAdventures) {
    const Serials before = Members(eParty::Normal);
    Visit(EnterTrialTower, "TowerE017");
    // The stage's row comes from the table, so the test alters a copy that no hero fits and points
    // the stage at it.
    CStageData nobody = *Stage::m_Stage->tbl;
    constexpr int Kind = 1;
    nobody.aEventRate[Kind] = int(eUnitDataType::Human);
    Stage::m_Stage->tbl = &nobody;
    CPartyInfo::CParty& party = *Party::m_TempParty.CurParty();
    for (bool bEmpty : {false, true}) {
        // This takes out the pet as well. The check for a pet below therefore shows that one is
        // still put in when no hero may join.
        if (bEmpty)
            for (auto& member : party.m_aMember) member->Init(true);
        Press(eCmd::PT_SimpleAutoParty);
        EXPECT_EQ(Told(), KW::Get("STR_PARTY_TOWER_NOBODY"));
        EXPECT_FALSE(CenterBox::bShow()) << "that it is the strongest";
        EXPECT_EQ(Party::HasHero(party), !bEmpty);
        EXPECT_TRUE(party.m_aMember[ePartyPos::Pet]->IsValid());
        EXPECT_EQ(Members(eParty::Normal), before);
    }
}

TEST_F(PartyVisitTest, EditorMarksWhoIsInAnyPartyOfItsKindOrOfTheArena) {
    constexpr int Other = 3; // than the party on show
    for (auto [type, bMarked] :
         {std::pair(eParty::Normal, true), {eParty::BattleArena, true}, {eParty::Raid, false}}) {
        Visit(HeroManagement, "Stage1002");
        const std::int64_t serial = User::GetUnitAt(0)->data.Serial;
        // The hero is first taken out of all parties of all kinds, so the one place set afterwards
        // is the only possible reason for a mark.
        for (Shared<CPartyInfo>& parties : User::aParty)
            for (auto& party : parties->m_aParty)
                for (auto& member : party->m_aMember)
                    if (member->serial == serial) member->Init(true);
        User::aParty[type]->m_aParty[Other]->m_aMember[0]->serial = serial;
        // The window was opened before these changes, so its copy of the parties has to be made
        // again.
        Party::MakeTempParty();
        Press(eCmd::PT_EditParty);
        const CpUI_Party& window = *CpUI_Party::m_This;
        const CpUI_UnitSlot& row = *window.m_aUnit[window.m_CpUIList_Unit->GetListIdx(0)];
        EXPECT_EQ(row.m_party->Owner().IsActiveSelf(), bMarked) << int(type);
    }
}

TEST_F(PartyVisitTest, WayBackFromAPetLeadsToThePets) {
    Visit(HeroManagement, "Stage1002");
    // The chosen tab is kept in the static ListState, which has to survive the way to the profile
    // and back.
    Press(eCmd::PT_SelectTab, int(CpUI_Party::eListState::Pet));
    UnitProfile::m_UnitInfo = User::m_aPet[0];
    UIMgr::Show(eUI::UnitProfile);
    AdvanceFor(0.5f);
    Press(eCmd::Return);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Party);
    EXPECT_EQ(CpUI_Party::ListState, CpUI_Party::eListState::Pet);
}

TEST_F(PartyVisitTest, MorePlacesAreSoldBesideTheirCount) {
    Visit(HeroManagement, "Stage1002");
    server.TakeRest();
    int nUnits = User::data.byUnitSlotCnt, nPets = User::data.byPetSlotCnt;
    Press(eCmd::InvenUnit_AddSlot);
    SayYes();
    Answer<ADD_UNITSLOT_REQ_C_TO_S>();
    EXPECT_EQ(User::data.byUnitSlotCnt, nUnits + 5);
    // The label has to follow the answer at once, without another visit to the window.
    EXPECT_TRUE(CpUI_Party::m_This->m_lbUnitSlotCnt->Text().ends_with(std::to_string(nUnits + 5)));
    AdvanceFor(0.5f);
    // The same button sells places for the tab on show, so after this it asks for pet places
    // instead of hero places.
    Press(eCmd::PT_SelectTab, 1);
    Press(eCmd::InvenUnit_AddSlot);
    SayYes();
    Answer<ADD_PETSLOT_REQ_C_TO_S>();
    EXPECT_EQ(User::data.byPetSlotCnt, nPets + 5);
}

TEST_F(PartyVisitTest, WheelHasTheOrdersWithoutATab) {
    Visit(HeroManagement, "Stage1002");
    const Ref<Sprite>& wheel = CpUI_Party::m_This->m_aSortBg[3];
    EXPECT_EQ(wheel->PictureName(), "TabOff");
    Press(eCmd::ToggleInvenSort);
    AdvanceFor(1);
    // Pressing Atk a second time must leave it chosen. The wheel then lights up, as the sign that
    // one of its own orders is in use.
    for (eSortUnit order : {eSortUnit::Level, eSortUnit::Atk, eSortUnit::Atk})
        Press(eCmd::ClickSortMenu, int(order));
    EXPECT_EQ(InvenSort::m_Sort_Unit, eSortUnit::Atk);
    EXPECT_EQ(wheel->PictureName(), "TabOn");
}
