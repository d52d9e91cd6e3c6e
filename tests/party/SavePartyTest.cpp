/*
 * Follows a party from the window to the server and back, mostly when a friend has taken a hero's
 * place for one fight. What the client sends waits in server until Serve passes it to Answers::To,
 * which changes the server's records such as parties, and hands the replies to Net::Handle. The
 * tests then read those records, through Known or directly, because what counts is what the server
 * believes when a fight or a login comes.
 */
#include "battle/stage/Requests.h"
#include "heroes/CpUI_UnitUpgrade.h"
#include "heroes/UnitUpgrade.h"
#include "net/protocol/Explore.h"
#include "net/protocol/Unit.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CNote.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Parties.h"
#include "social/CpUI_GiftNoteBox.h"
#include "support/AnsweredTest.h"

namespace {

using enum CpUI_Party::eState;

// What the server knows of the sample player's parties when it matters.
class SavePartyTest : public AnsweredTest {
protected:
    // Up to the next fight.
    void Serve() {
        // The first request to enter a stage ends the work: neither it nor what was sent after it
        // is answered. Known then shows the parties as they are when the fight would begin, so a
        // correction sent too late counts as missing.
        for (const PACKET& packet : server.TakeRest()) {
            if (packet.What() == MessageOf<ENTER_STAGE_REQ_C_TO_S>()) return;
            for (const PACKET& reply : Answers::To(packet)) Net::Handle(LINE::GAME, reply);
        }
    }
    // The pair holds copies, so a value kept from before a fight doesn't change along with the
    // records. It covers the leader too, who has to come back together with the hero.
    static auto Known(eParty type = eParty::Normal) {
        const auto& set = parties->sets[type];
        return std::pair(set.aParty[0], set.aLeader[0]);
    }
    // A friend has fought in a hero's place.
    void FightWithFriend(int nPlace, bool bHeard = true) {
        Party::m_FriendList = User::FriendList;
        Party::OpenForBattleReady(int(SelectFriend));
        Party::m_nSelectingIdx = 0;
        Party::PlaceFriend(nPlace);
        ASSERT_TRUE(Party::ProcLeaveUI(true));
        // Without bHeard the messages are thrown away, as if the line had died. The place is then
        // still taken on the server, which the next check makes sure of. A failed ASSERT ends only
        // this method, not the test that called it.
        bHeard ? Serve() : void(server.TakeRest());
        ASSERT_EQ(Known().first[nPlace] == 0, bHeard);
        // m_UnitPrevSerial is the hero who made room. He is noted here as he would be on the way
        // back from a fight.
        Party::m_TempUnitSerial = Party::m_UnitPrevSerial;
    }
};

}

TEST_F(SavePartyTest, WhoMadeRoomForAFriendIsBackBeforeAFightWithoutThePartyWindow) {
    constexpr void (*ways[])() = {
        [] {
            UIMgr::Show(eUI::GiftNote, 1);
            // The list wants its own index, so the note's position in User::NoteList is worked out
            // first and then translated by GetListIdx.
            auto bounty =
                std::ranges::find(User::NoteList, eNoteType::Wanted, [](auto& note) { return note->etype; });
            Stage::EnterWanted_CounterAttack(CpUI_GiftNoteBox::m_This->m_ulNoteList->GetListIdx(
                static_cast<int>(bounty - User::NoteList.begin())));
        },
        [] { UIMgr::Show(eUI::RealTimeRaid); },
    };
    const auto own = Known();
    for (auto enter : ways) {
        FightWithFriend(0);
        // Now the window holds the parties of another kind. The hero still has to return to the
        // normal party, which Known reads, and before the request to enter is sent.
        Party::OpenForBattleReady(int(EnterEndlessDungeon)); // other parties
        enter();
        Serve();
        EXPECT_EQ(Known(), own);
    }
}

TEST_F(SavePartyTest, WhoeverIsTakenOutAfterAFriendsFightStaysOut) {
    // The message for all parties says of the first place alike that it is free and that a friend has it.
    for (auto [nPlace, bOthers] : {std::pair(4, false), {0, true}}) {
        FightWithFriend(nPlace);
        Party::OpenForBattleReady(int(HeroManagement));
        Party::RemoveMember(0, nPlace);
        if (bOthers) Party::RemoveMember(1, 1);
        EXPECT_TRUE(Party::ProcLeaveUI(true));
        Serve();
        // The replies are dropped, as only the effect on the server matters. At a login it puts
        // back whoever made room for a friend, so a 0 after it proves that it no longer remembers
        // this hero.
        Answers::To(PACKET(PARTYINFO_REQ_C_TO_S())); // the next login
        EXPECT_EQ(Known().first[nPlace], 0) << nPlace;
    }
}

// The line dies at "Start". The server has heard of the friend or it hasn't, and is told again.
TEST_F(SavePartyTest, WhoMadeRoomForAFriendIsBackAfterTheNextLogin) {
    const auto own = Known();
    // If the server has heard already, the place is empty when it is told the second time. It must
    // not take that emptiness for the hero to be put back, or the login would restore nobody.
    for (auto [nPlace, bHeard] : {std::pair(0, false), {0, true}, {4, false}, {4, true}}) {
        FightWithFriend(nPlace, bHeard);
        Party::SendAgain();
        Serve();
        EXPECT_EQ(Known().first[nPlace], 0);
        Answers::To(PACKET(PARTYINFO_REQ_C_TO_S())); // the next login
        EXPECT_EQ(Known(), own);
        // Ends the friend's visit on the client, so that the next case begins without one.
        Party::InitPartyFriend();
    }
}

// From the result, a defeat's advice or a quest leads to where heroes are fed.
TEST_F(SavePartyTest, WhoMadeRoomForAFriendIsNoFoodAfterTheFight) {
    User::aParty[eParty::BattleArena]->Init(true);
    FightWithFriend(4);
    const std::int64_t lAway = Party::m_UnitPrevSerial;
    UIMgr::Show(eUI::Battle);
    Growth::Choose(User::m_aUnit[0]->data.Serial);
    UIMgr::Show(eUI::UnitUpgrade);
    List<Shared<CUnitInfo>>& rows = UnitUpgrade::m_InvenUnit;
    // The rows on the screen cover only part of the list. With the hero in entry 0, GetListIdx(0)
    // names a row that can be pressed.
    std::swap(rows[0],
              *std::ranges::find(rows, lAway, [](auto& unit) { return unit->data.Serial; })); // in view
    Press(eCmd::UU_SelectUnit, CpUI_UnitUpgrade::m_This->m_CpUIList_Unit->GetListIdx(0));
    // On the server his place is empty by now, yet he still counts as a member of the first party
    // and is refused by its name.
    EXPECT_EQ(Told(), Format(KW::Get("STR_UNITUPGRADE_WARNING1"), "your party 1"));
    EXPECT_FALSE(UnitUpgrade::m_MaterialUnitList.Has(lAway));
    EXPECT_FALSE(Party::CanGiveAway(User::GetUnit(lAway)));
}

TEST_F(SavePartyTest, RaidBeginsAnewWhenAllWhoFoughtThereHaveGone) {
    // A reference to the server's own record, so the checks at the end see what Serve has changed.
    // Each of the first two raid parties gets one hero, taken from the end of the list.
    auto& raid = parties->sets[eParty::Raid].aParty;
    raid = {};
    for (int i = 0; i < 2; ++i) raid[i][0] = heroes->units.rbegin()[i].Serial;
    EnterAsPlayer();
    // They go after the login and on the client only; the server's raid parties still name them.
    // With none of the members left, it counts as a first entry, and the first raid party is
    // filled from the first normal one.
    for (int i = 0; i < 2; ++i) User::RemoveUnit(raid[i][0]);
    ASSERT_TRUE(Party::Check_FirstEnter(eParty::Raid));
    Party::ProcFirstUIParty(eParty::Raid);
    Party::OpenForBattleReady(int(EnterRaid));
    EXPECT_TRUE(Party::ProcLeaveUI(true));
    Serve();
    EXPECT_EQ(raid[0], parties->sets[eParty::Normal].aParty[0]);
    EXPECT_EQ(raid[1][0], 0);
}

TEST_F(SavePartyTest, NobodyWhoHasGoneGoesIntoARaid) {
    // The hero vanishes in two ways: as food while the game runs, so that the client hears of it
    // by the reply, or on the server between two logins. Each round starts with the sample player
    // anew, since the one before has used up a hero.
    for (bool bLogin : {false, true}) {
        EnterAsSamplePlayer();
        const I64 eats = heroes->units[0].Serial, goes = heroes->units.back().Serial;
        parties->sets[eParty::Raid].aParty[0] = {goes};
        EnterAsPlayer();
        if (bLogin) {
            heroes->Remove(goes);
            EnterAsPlayer();
        } else {
            UPGRADE_UNIT_REQ_C_TO_S feed{.UnitSerial = eats};
            feed.aMaterial[0] = goes;
            for (const PACKET& reply : Answers::To(PACKET(feed))) Net::Handle(LINE::GAME, reply);
        }
        ASSERT_FALSE(User::GetUnit(goes));
        Party::OpenForBattleReady(int(EnterRaid));
        EXPECT_TRUE(Party::ProcLeaveUI(true));
        Serve();
        EXPECT_EQ(Known(eParty::Raid).first[0], 0) << bLogin;
    }
}
