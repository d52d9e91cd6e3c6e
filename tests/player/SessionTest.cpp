/*
 * Checks what belongs to a login: who the player is, how that outlives a lost connection, his
 * level, and what his requests say about him. The fixture gives each test the same identity, the
 * name abc with the numbers 7, 8 and 9, and a table of four levels. The tests then change the
 * static User and look at it again.
 */
#include "account/Channel.h"
#include "net/protocol/Chat.h"
#include "support/PlayerTest.h"

namespace {

class SessionTest : public PlayerTest {
protected:
    SessionTest() {
        // Reaching a total exactly is enough for its level. Level 2 is the one with limits to hand
        // out: 30, 40 and 5.
        LoadTable("UserExpData",
                  "nLv\tnNeedTotalExp\tnSp\tnAp\tnFriend\n1\t0\n2\t100\t30\t40\t5\n3\t200\n4\t500\n");
        User::GameID = "abc";
        User::data.byDID = 7;
        User::data.nID_Umbrick = 8;
        User::data.nSessionKey = 9;
    }
};

}

TEST_F(SessionTest, ThePlayersRecordKeepsTheIdentityOfTheLogin) {
    // The game's clock is moved off zero, so that the server's time can't be right by chance.
    AdvanceFor(3);
    USERINFO_RES_S_TO_C recv;
    recv.tCurSeverTime = 1000;
    // Other numbers than those of the login, which must not replace them.
    recv.u.byDID = recv.u.nID_Umbrick = 1;
    recv.u.nSessionKey = 1;
    recv.u.byLevel = 2;
    recv.u.nMoney = 500;
    recv.u.byBattleArena_Class = 4;
    User::RecvUserInfo(recv);
    EXPECT_EQ(User::data.byDID, 7);
    EXPECT_EQ(User::data.nID_Umbrick, 8);
    EXPECT_EQ(User::data.nSessionKey, 9u);
    EXPECT_EQ(User::data.nMoney, 500);
    // The limits come from the table's row for level 2: 30 + 40 + 5 = 75.
    EXPECT_EQ(User::data.nSpMax + User::data.nApMax + User::data.byFriendMax, 75);
    EXPECT_EQ(User::BattleArenaData.byArenaClass, 4);
    EXPECT_EQ(User::ServerTime(), 1000);
}

TEST_F(SessionTest, AnInterruptedSessionIsResumedOnce) {
    User::ReConnect_Save();
    // Init wipes the session, so what comes back below can only come from what was saved before.
    User::Init();
    EXPECT_EQ(User::data.nSessionKey, 0u);
    EXPECT_EQ(User::m_byLogin, 0);
    User::GameID = "";
    User::ReConnect();
    EXPECT_EQ(User::GameID, "abc");
    // 7 + 8 + 9, the three numbers of the fixture.
    EXPECT_EQ(User::data.byDID + User::data.nID_Umbrick + User::data.nSessionKey, 24u);
    User::data.nSessionKey = 10;
    // The saved session was used up by the first call, so the newer key stays.
    User::ReConnect();
    EXPECT_EQ(User::data.nSessionKey, 10u);
}

TEST_F(SessionTest, SettingsBelongToAnAccountOnAChannel) {
    User::m_nRecentChannel = 12;
    EXPECT_EQ(User::PlayerPrefsID(), "abc12");
}

TEST_F(SessionTest, ExperienceRaisesTheLevel) {
    User::data.byLevel = 1;
    User::data.nExp = 200;
    // One call may climb several levels: 200 leads from level 1 straight to 3.
    EXPECT_TRUE(User::LevelUp());
    EXPECT_EQ(User::data.byLevel, 3);
    EXPECT_FALSE(User::LevelUp());
    User::data.nExp = 100000;
    User::LevelUp();
    // The table ends at level 4, however much experience there is.
    EXPECT_EQ(User::data.byLevel, 4);
}

TEST_F(SessionTest, RequestsNameThePlayer) {
    User::data.byKingdom = 1;
    User::wChatChannel = 3;
    // The request fills itself from User when it is made, so User has to be set before.
    CHANGE_CHANNEL_REQ_C_TO_S req;
    EXPECT_EQ(req.c.szName, "abc");
    EXPECT_EQ(req.c.nSessionKey, 9u);
    EXPECT_EQ(req.byGroup, 1);
    EXPECT_EQ(req.wOldChannel, 3);
    EXPECT_EQ(RECONNECT_REQ_C_TO_S().nID_Umbrick, 8);
    EXPECT_EQ(AREA_GIFT_REQ_C_TO_S().areaIdnx, 0);
}
