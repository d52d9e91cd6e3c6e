/*
 * Checks that a change of equipment shows at once, before the server has answered, and that a
 * refusal takes back that change and no later one. PutOn() and TakeOff() act through the commands
 * of the item tooltip, Seen() writes the state as one string to compare, and Come() answers the
 * oldest request that waits. Where the client can't know what the server holds, the tests expect
 * the message STR_NOANSWER instead of STR_REFUSED.
 */
#include "inventory/Worn.h"

#include "heroes/AbilitySources.h"
#include "inventory/CpUI_RecommendItem.h"
#include "net/Net.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "support/AnsweredTest.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/commands/Commands.h"

namespace {

using enum eTTSide;
using State = TooltipItem::eUIState;

class WornTest : public AnsweredTest {
protected:
    WornTest() {
        // The tests need both of these heroes to wear a ring.
        hero = User::m_aUnit[0];
        other = User::m_aUnit[1];
        wearsNothing = *std::ranges::find_if(
            User::m_aUnit, [](auto& unit) { return unit->IsValid() && !unit->equip[0]->IsValid(); });
        for (const Shared<CUnitInfo>& unit : User::m_aUnit)
            if (unit->IsValid()) Strengthen(*unit);
        // PutOn() gives the item to the hero whose window is open, so a window has to be open
        // before any change.
        TooltipUnit::Show(true, hero, TooltipUnit::eState::Default);
    }

    // What the player sees of it: who wears and holds what, how strong that makes him, and what he has paid.
    static std::string Seen() {
        std::string strSeen = fmt::format("{} {}", User::data.nMoney, User::data.nGem);
        // Each place is written twice, as the serial in the hero's data and as the item he holds,
        // so the two coming apart would show as well. Empty places in the list of heroes are
        // passed over.
        for (const Shared<CUnitInfo>& unit : User::m_aUnit)
            for (int i = 0; unit->IsValid() && i < std::ssize(unit->equip); ++i)
                strSeen +=
                    fmt::format(" {}/{}/{:.0f}", std::int64_t(unit->data.Equip[i]),
                                std::int64_t(unit->equip[i]->m_Data.Serial), unit->aAbility[eAbility::AD]);
        for (const Shared<CSoulScroll>& scroll : User::aSoulScroll)
            for (int i = 0; i < std::ssize(scroll->m_aEquip); ++i)
                strSeen += fmt::format(" {}/{}", std::int64_t(scroll->m_aEquip[i]->m_Data.Serial),
                                       int(scroll->m_Data.aLock[i]));
        // A ring that is taken off fills a place in the bag, so the free places have to come back
        // too.
        return strSeen + fmt::format(" {}", User::GetEmptyItemSlotCnt());
    }
    // Handles the replies to one request only. With two changes under way it has to be called
    // twice, and the first call answers the first change.
    void Come(bool isRefused) {
        for (const PACKET& reply : Answers::To(server.Next(), isRefused)) Net::Handle(LINE::GAME, reply);
    }

    // Static, so that the lambdas in the table of changes need no capture and can be plain
    // function pointers. The constructor sets them anew for each test.
    static inline Shared<CUnitInfo> hero, other, wearsNothing;
};

void PutOn(const Shared<CItem>& item) { Cmd_TI_EquipItem(TooltipItem::Show(item, State::Default, Right)); }
void TakeOff(const Shared<CItem>& item) {
    Cmd_TI_UnequipItem(TooltipItem::Show(item, State::UnitEquip, Left));
}

}

TEST_F(WornTest, WhatTheServerRefusesIsToldAndTakenBack) {
    static const struct {
        std::string_view strWhat;
        void (*act)();
    } changes[] = {
        {"another hero's ring", [] { PutOn(other->equip[eEquipSlot::Ring]); }},
        {"taking off", [] { TakeOff(hero->equip[eEquipSlot::Ring]); }},
        {"taking all off", [] { TooltipItem::SendUnequipItem({}, true); }},
        {"the best of the bag",
         [] {
             TooltipUnit::Show(true, wearsNothing, TooltipUnit::eState::Default);
             CpUI_RecommendItem::Show(true);
             Cmd_TU_SetBestEquip();
         }},
    };
    for (const auto& [strWhat, act] : changes) {
        // Opened again for each case, since the last one leaves the window of another hero open.
        TooltipUnit::Show(true, hero, TooltipUnit::eState::Default);
        std::string strBefore = Seen();
        act();
        // Without this a command that did nothing would pass, as there would be nothing to take
        // back.
        EXPECT_NE(Seen(), strBefore) << strWhat;
        Come(true);
        EXPECT_EQ(Seen(), strBefore) << strWhat;
        EXPECT_EQ(Told(), KW::Get("STR_REFUSED")) << strWhat;
    }
}

TEST_F(WornTest, ChangeThatCameAfterTheRefusedOneStays) {
    // Kept as numbers, because the places hold other items once the changes are made.
    std::int64_t nRing = hero->equip[eEquipSlot::Ring]->m_Data.Serial,
                 nWanted = other->equip[eEquipSlot::Ring]->m_Data.Serial;
    TakeOff(hero->equip[eEquipSlot::Ring]);
    PutOn(other->equip[eEquipSlot::Ring]);
    // Refuses the taking off. The old ring may not return to the hero, for the wanted one lies in
    // its place by now, so it stays in the bag.
    Come(true);
    EXPECT_EQ(hero->equip[eEquipSlot::Ring]->m_Data.Serial, nWanted);
    EXPECT_TRUE(User::GetItem(nRing, eFromType::Inven));
    Come(false);
    EXPECT_EQ(hero->data.Equip[3], nWanted);
}

// It may have worked the first time.
TEST_F(WornTest, RefusalOfWhatIsSentAgainLeadsToTheServersState) {
    TakeOff(hero->equip[eEquipSlot::Ring]);
    // Taken after the ring came off: the refusal of the repeated request must not put it back on.
    std::string strShown = Seen();
    server.Next(); // the line breaks before the reply has come
    // Greeting the line anew makes the client send the unanswered request again, and that is what
    // Come() refuses.
    Net::Greet(LINE::GAME, [] {});
    Come(true);
    Advance();
    EXPECT_EQ(Seen(), strShown);
    EXPECT_EQ(Told(), KW::Get("STR_NOANSWER"));
}

// His sale was on its way when the ring was taken off.
TEST_F(WornTest, WhatHasGoneWithItsHeroLeadsToTheServersState) {
    TakeOff(hero->equip[eEquipSlot::Ring]);
    // The one who would get the ring back is no longer there, so the refusal can't simply be
    // undone.
    User::RemoveUnit(hero->data.Serial);
    Come(true);
    Advance();
    EXPECT_EQ(Told(), KW::Get("STR_NOANSWER"));
}

TEST_F(WornTest, TwoRefusedChangesInOnePlaceLeaveWhatWasThereAtFirst) {
    const Shared<CUnitInfo>& third = *std::ranges::find_if(User::m_aUnit, [](auto& unit) {
        return unit != hero && unit != other && unit->IsValid() && unit->equip[eEquipSlot::Ring]->IsValid();
    });
    std::string strBefore = Seen();
    PutOn(other->equip[eEquipSlot::Ring]);
    // The place has now held three rings: his own, that of the other and that of the third.
    // Undoing only the last step would leave the second ring, whose change was refused too, so the
    // end has to be his own.
    PutOn(third->equip[eEquipSlot::Ring]);
    for (int i = 0; i < 2; ++i) {
        EXPECT_NE(Seen(), strBefore);
        Come(true);
        Told();
    }
    EXPECT_EQ(Seen(), strBefore);
}

// A sale was answered while the player looked at what is best for the hero.
TEST_F(WornTest, NobodyPutsOnWhatWasForAHeroWhoHasGone) {
    TooltipUnit::Show(true, wearsNothing, TooltipUnit::eState::Default);
    CpUI_RecommendItem::Show(true);
    // The newcomer has the same data but another serial. Whoever looked only at the place in the
    // list would take him for the hero that the window was opened for.
    UNIT_DATA next = wearsNothing->data;
    User::RemoveUnit(wearsNothing->data.Serial);
    next.Serial = next.Serial + 1'000'000;
    User::AddUnit(next, true); // into the place that is free now
    std::string strBefore = Seen();
    Cmd_TU_SetBestEquip();
    EXPECT_EQ(Seen(), strBefore);
    // The command may not even ask the server.
    EXPECT_TRUE(server.Rest().empty());
    Advance();
    EXPECT_FALSE(TooltipUnit::IsShow());
}
