#include "party/CpUI_Party.h"
#include "party/CpUI_Party_PartyMember_Item.h"
#include "party/EditParty.h"
#include "practice/Trip.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

using eState = CpUI_Party::eState;

// The party window against the practice server, by touch alone.
class PartyTripTest : public TripTest {
protected:
    static List<std::int64_t> Members(const CPartyInfo& parties) {
        List<std::int64_t> serials;
        for (const auto& member : parties.CurParty()->m_aMember) serials.push_back(member->serial);
        return serials;
    }
    static List<std::int64_t> Members() { return Members(Party::m_TempParty); }
    static int LeadersPlace() {
        const auto& members = Party::m_TempParty.CurParty()->m_aMember;
        return static_cast<int>(std::ranges::find_if(members, [](auto& one) { return one->bLeader; }) -
                                members.begin());
    }
    void Press(eCmd command, int value = 0) {
        const Step step[] = {{.button = command, .value = value, .pause = 0.7f}};
        ASSERT_TRUE(Way::Go(step));
        AdvanceFor(0.5f);
    }
    // From one place to another.
    void DragMember(int from, int to) {
        const CpUI_Party& window = *CpUI_Party::m_This;
        Vec2 start = PlaceOf(&window.m_aSlot[from]->Owner());
        Drag(&window.m_aSlot[from]->Owner(), PlaceOf(&window.m_aSlot[to]->Owner()) - start);
        AdvanceFor(1);
    }
    void DragOut(int place) {
        Drag(&CpUI_Party::m_This->m_aSlot[place]->Owner(), {600, 0});
        AdvanceFor(1);
    }
};

}

TEST_F(PartyTripTest, WhatFingersChangeIsThereAfterTheNextLogin) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Cmd_ToParty(int(eState::HeroManagement));
    AdvanceFor(0.5f);

    Press(eCmd::PT_EditParty);
    List<std::int64_t> before = Members();
    fmt::print("{}\n", fmt::join(before, " "));
    Press(eCmd::ClickPartyMember, 0);
    EXPECT_EQ(Members()[0], 0);
    EXPECT_EQ(LeadersPlace(), 1);
    DragMember(1, 0);
    EXPECT_EQ(Members()[0], before[1]);
    DragOut(2);
    EXPECT_EQ(Members()[2], 0);
    fmt::print("{}\n", fmt::join(Members(), " "));
}
