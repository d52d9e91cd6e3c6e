/*
 * One long trip changes parties, sells and extracts heroes, and takes a friend into a battle, all
 * in the party window. Two states matter: Shown is the party being edited, Stored is the player's
 * own, and an edit passes from one to the other when it is applied. Both are turned into short
 * texts so that whole parties can be compared at once. The parties noted on the way, first and
 * last, have to be the same after the battle and after a new login.
 */
#include "battle/units/UnitMgr.h"
#include "party/CpUI_Party.h"
#include "party/CpUI_Party_PartyMember_Item.h"
#include "party/EditParty.h"
#include "practice/Trip.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"
#include "ui/commands/Commands.h"

namespace {

using eState = CpUI_Party::eState;

// The party window against the practice server, by touch alone.
class PartyTripTest : public TripTest {
protected:
    // Who is where; the leader has a star.
    using Members = List<std::string>;
    static Members Of(const CPartyInfo::CParty& party) {
        Members members;
        // Serial 12 becomes "12", or "12*" if it leads; an empty place is "0".
        for (const auto& member : party.m_aMember)
            members.push_back(fmt::format("{}{}", member->serial, member->bLeader ? "*" : ""));
        return members;
    }
    static Members Stored(int party = 0) { return Of(*User::aParty[eParty::Normal]->m_aParty[party]); }
    static Members Shown() { return Of(*Party::m_TempParty.CurParty()); }

    // On the hero's row, which must be in view.
    void PressHero(std::string_view code) {
        const List<Shared<CUnitInfo>>& units = User::m_aUnit;
        auto hero =
            std::ranges::find_if(units, [&](auto& unit) { return unit->tbl && unit->tbl->Code == code; });
        ASSERT_NE(hero, units.end());
        // The row comes from the hero's place among all units, so the list has to keep their
        // order. The first unit with this code is taken.
        int row = CpUI_Party::m_This->m_CpUIList_Unit->GetListIdx(static_cast<int>(hero - units.begin()));
        Press(eCmd::PT_ClickUnitSlot, row);
    }
    void DragMember(int from, Vec2 way) {
        Drag(&CpUI_Party::m_This->m_aSlot[from]->Owner(), way);
        AdvanceFor(1);
    }
    void DragMember(int from, int to) {
        const auto& slots = CpUI_Party::m_This->m_aSlot;
        // The way is the difference between the two places, so the slot is dropped right on the
        // other one.
        DragMember(from, PlaceOf(&slots[to]->Owner()) - PlaceOf(&slots[from]->Owner()));
    }
    bool ArriveIn(eScene scene) {
        // The scene may already have changed while the loading screen still covers it, and touches
        // would not reach what lies below.
        return AdvanceUntil([&] { return SceneMgr::CurScene() == scene && !CpUI_Loading::IsShow(); });
    }
};

}

TEST_F(PartyTripTest, WhatFingersChangeIsThereAfterTheNextLogin) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Cmd_ToParty(int(eState::HeroManagement));
    const Members at = Stored();

    // In and out, to other places, and who leads
    Press(eCmd::PT_EditParty);
    // Taking out the leader empties place 0 and hands the star to the next member.
    Press(eCmd::ClickPartyMember, 0);
    EXPECT_EQ(Shown(), (Members{"0", at[1] + "*", at[2], at[3], at[4], at[5]}));
    DragMember(1, 0);
    // Far to the side there is no place to land on, so this member leaves the party, while the
    // drag before only moved one to the empty place 0.
    DragMember(2, {500, 0});
    EXPECT_EQ(Shown(), (Members{at[1] + "*", "0", "0", at[3], at[4], at[5]}));
    // She takes the first empty place, which is 1; place 2 stays empty.
    PressHero("Isaura004");
    const Members changed = Shown();
    Press(eCmd::ToParty, int(eState::SelectLeader));
    Press(eCmd::Return); // from the choice alone
    EXPECT_EQ(Shown(), changed);
    Press(eCmd::ToParty, int(eState::SelectLeader));
    Press(eCmd::ClickPartyMember, 4);
    Press(eCmd::PT_ApplyEditParty);
    Members first = Stored();
    // Her serial isn't known beforehand, so first[1] is compared with itself here, and the next
    // line makes sure that the place is filled.
    EXPECT_EQ(first, (Members{at[1], first[1], "0", at[3], at[4] + "*", at[5]}));
    EXPECT_NE(first[1], "0");

    // The strongest
    Press(eCmd::PT_EditParty);
    Press(eCmd::SelectParty, 4);
    Press(eCmd::PT_AutoParty);
    Press(eCmd::PT_ApplyEditParty);
    Members last = Stored(4);
    EXPECT_FALSE(last.Contains("0"));
    EXPECT_EQ(std::ranges::count_if(last, [](auto& member) { return member.ends_with('*'); }), 1);

    // Heroes for gold and for essences
    int nUnits = User::GetUnitCnt(), nMoney = User::data.nMoney, nGp = User::data.nGp;
    Press(eCmd::PT_StartSellUnit);
    Press(eCmd::PT_SelectSlime);
    // The button before has marked all the slimes, and this press unmarks one. Of four, three are
    // sold and the last is left for the extraction, hence 3 fewer heroes now and 4 fewer later.
    PressHero("TSlime000"); // this one stays
    Press(eCmd::PT_SellUnit);
    Press(eCmd::PT_SellUnit);
    EXPECT_TRUE(AdvanceUntil([&] { return User::GetUnitCnt() == nUnits - 3; }));
    EXPECT_GT(User::data.nMoney, nMoney);
    Press(eCmd::Return); // from the sale alone
    Press(eCmd::PT_StartExtractUnit);
    Press(eCmd::PT_SelectSlime);
    Press(eCmd::PT_ApplyExtractUnit);
    Press(eCmd::PT_ApplyExtractUnit);
    EXPECT_TRUE(AdvanceUntil([&] { return User::GetUnitCnt() == nUnits - 4; }));
    EXPECT_LT(User::data.nGp, nGp);
    Press(eCmd::PT_CloseReward);

    // With a friend into a battle. Whose place he takes comes back.
    Press(eCmd::PT_CancleExtractUnit);
    Cmd_ToWorld();
    ASSERT_TRUE(ArriveIn(eScene::Lobby));
    Press(eCmd::EnterMission, 0);
    Press(eCmd::AM_ClickMission);
    ASSERT_TRUE(AdvanceUntil([] { return CpUI_Party::UIState == eState::SelectFriend; }));
    Press(eCmd::SelectParty, 0);
    int row = CpUI_Party::m_This->m_CpUIList_Friend->GetListIdx(1);
    Press(eCmd::AM_SelectFriend, row);
    // Return takes back the choice of the friend, not the window, so he can be chosen again from
    // the same row.
    Press(eCmd::Return);
    Press(eCmd::AM_SelectFriend, row);
    // The friend takes the leader's place 4. The party shown has "0" there, but the battle must
    // have an ally at BackRight.
    Press(eCmd::ClickPartyMember, 4);
    EXPECT_EQ(Shown()[4], "0");
    Press(eCmd::PT_EnterBattle);
    ASSERT_TRUE(ArriveIn(eScene::Battle));
    EXPECT_TRUE(UnitMgr::GetAlly(ePartyPos::BackRight));
    Cmd_SC_Option_ToWorld();
    ASSERT_TRUE(ArriveIn(eScene::Lobby));
    // The exchange was for this battle only: the stored party has its leader at place 4 again.
    EXPECT_EQ(Stored(), first);

    Cmd_ToLobby();
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(Stored(), first);
    EXPECT_EQ(Stored(4), last);
}
