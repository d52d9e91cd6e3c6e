#include "lobby/UserProfile.h"
#include "practice/Trip.h"
#include "social/Friend.h"

namespace {

// Friends against the practice server, by touch alone.
class FriendTripTest : public TripTest {
protected:
    static void ServeQuickly() {
        Server::pace = 10;
        Serve();
    }
    static constexpr int FirstRow = 2; // two more wait above the view

    static bool Has(std::string_view strName) {
        return std::ranges::any_of(User::FriendList,
                                   [=](auto& who) { return who->data.szFriendName == strName; });
    }
};

}

TEST_F(FriendTripTest, PlayerFindsInvitesAcceptsAndRemovesFriends) {
    Program server(ServeQuickly);
    Start(Way::NewPlayer);
    Press(eCmd::FR_OpenFriend);
    Press(eCmd::FR_DeleteFriend, FirstRow);
    Press(eCmd::FR_DeleteFriend); // he means it
    EXPECT_TRUE(AdvanceUntil([] { return !Has("Anselm"); }));

    Press(eCmd::FR_OpenFriend, 1);
    Press(eCmd::FR_AcceptFriend, FirstRow);
    EXPECT_TRUE(AdvanceUntil([] { return Has("Oswin"); }));

    Press(eCmd::FR_OpenFriend, 3);
    Press(eCmd::FR_FindFriend, 0, "Lisbet");
    ASSERT_TRUE(AdvanceUntil([] { return Friend::m_FindExplorer.size() == 1; }));
    Press(eCmd::FR_VisitFriend, FirstRow);
    ASSERT_TRUE(AdvanceUntil([] { return UserProfile::m_strUserName == "Lisbet"; }));
    AdvanceFor(1);
    Press(eCmd::Return);
    Press(eCmd::FR_InviteFriend, FirstRow);
    Press(eCmd::CloseMsgBox);
    EXPECT_TRUE(AdvanceUntil([] { return Has("Lisbet"); }));

    // He has looked around, and somebody has seen him.
    ASSERT_TRUE(AdvanceUntil([] { return !User::FriendAcceptList.empty(); }));
    AdvanceFor(1);
    Press(eCmd::FR_OpenFriend, 1);
    Press(eCmd::FR_RejectFriend, FirstRow);
    EXPECT_TRUE(AdvanceUntil([] { return User::FriendAcceptList.empty(); }));

    Press(eCmd::Return);
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_TRUE(Has("Oswin") && Has("Lisbet") && !Has("Anselm"));
}
