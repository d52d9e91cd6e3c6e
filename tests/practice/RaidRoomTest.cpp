/*
 * Talks to a raid room over a real socket, packet by packet, to check who is its master and what
 * happens when a player leaves or loses the line. Enter goes through the whole handshake, from
 * waiting for members to the start of the battle, and stores the room's number, which Strike
 * needs. Hear reads forward and discards other kinds of records, so a test has to ask for them in
 * the order in which they come.
 */
#include "net/protocol/BattleAction.h"
#include "net/protocol/Raid.h"
#include "practice/Trip.h"

using namespace std::chrono_literals;

// The room as the player's phone hears of it, without a game behind it.
class RaidRoomTest : public TripTest {
protected:
    // The server's program is started first, as Connect in the body keeps trying until somebody
    // listens.
    RaidRoomTest() : m_Program(ServeFast) { Connect(); }

    static void ServeFast() {
        Server::pace = 20;
        Serve();
    }

    void Connect() {
        List<HostAddress> addresses;
        LookUp("127.0.0.1", addresses);
        // The state is 0 while a try is under way, 1 once connected and -1 after a failure. A
        // failed try is repeated after 5 ms with a new socket, as the server may still be
        // starting.
        for (std::atomic<int> state = 0; state != 1; std::this_thread::sleep_for(5ms)) {
            state = 0;
            m_Line = Socket();
            m_Line.Connect(addresses.front(), Net::m_nLogInPort,
                           [&](std::error_code error) { state = error ? -1 : 1; });
            while (state == 0) std::this_thread::sleep_for(1ms);
        }
        // Keeps Hear from waiting forever for a record that doesn't come: after 20 s without a
        // packet the test ends with an error.
        m_Line.SetTimeout(20s);
    }

    template <class Request> void Send(Request req) {
        req.c.szName = "Mira";
        SendPacket(m_Line, PACKET(req));
    }
    // The next one of its kind.
    template <class Record> Record Hear() {
        // What is passed over here is lost, and a later call can't find it any more.
        for (;;) {
            std::optional<PACKET> packet = ReceivePacket(m_Line);
            if (!packet) throw std::runtime_error("the room says nothing more");
            if (packet->What() == MessageOf<Record>()) return packet->As<Record>();
        }
    }

    void AskForRoom(int stage = 2000) {
        INDUN_ENTER_WAIT_REQ_C_TO_S req;
        req.nStageIdx = stage;
        Send(req);
    }
    // Until the battle begins; gives the members' names.
    List<std::string> Enter() {
        AskForRoom();
        List<std::string> names;
        while (names.size() < 5) {
            auto res = Hear<INDUN_ENTER_WAIT_RES_S_TO_C>();
            m_nRoom = res.nInDunIdx;
            // Each reply lists all members so far, so the names are collected afresh instead of
            // being added to the last ones.
            names.clear();
            for (const RAID_MEMBER_DATA_S& member : res.aMember)
                if (!member.szName.Empty()) names.push_back(ToText(member.szName));
        }
        // The battle starts only after the client has said that it is ready, and it can say so
        // only once it has been let in.
        Hear<INDUN_ENTER_RES_S_TO_C>();
        INDUN_READY_COMPLETE_REQ_C_TO_S req;
        req.nInDunIdx = m_nRoom;
        Send(req);
        Hear<INDUN_START_BATTLE_RES_S_TO_C>();
        return names;
    }
    // A blow of one of the units.
    void Strike(int actor, int target) {
        ACT_ATTACK_HIT_REQ_C_TO_S req;
        req.nIndunIdx = m_nRoom;
        req.byActorIdx = actor;
        req.byTargetIdx = target;
        req.byHitCntMax = 1;
        req.byCurHit = 0;
        Send(req);
    }
    // Blows of other units are skipped, since the rest of the party and the boss fight on
    // meanwhile.
    DMG_INFO HearBlow(int actor) {
        for (;;)
            if (auto res = Hear<ACT_ATTACK_HIT_RES_S_TO_C>(); res.byActorIdx == actor) return res.DmgInfo;
    }

    static constexpr int Boss = 6;
    int m_nRoom = 0;

private:
    Program m_Program;
    Socket m_Line;
};

// The second room of a server has a master who doesn't stay, and the player comes next.
TEST_F(RaidRoomTest, PlayerTakesOverFromTheMasterWhoLeaves) {
    AskForRoom();
    // The member list can have empty places, which Enter leaves out of the names, so the indexes
    // here and below needn't be the same.
    EXPECT_EQ(Hear<INDUN_ENTER_WAIT_RES_S_TO_C>().aMember[2].szName, "Mira");
    List<std::string> names = Enter();
    EXPECT_EQ(names[1], "Mira");

    // Until then somebody else plays the boss.
    Strike(Boss, 1);
    Strike(1, Boss);
    EXPECT_EQ(HearBlow(1).byTargetIdx, Boss);
    // The boss acts without being told to by this player, so another master is moving it.
    while (Hear<ACT_ACTION_RES_S_TO_C>().byActorIdx != Boss) {}

    EXPECT_EQ(Hear<INDUN_MASTER_INFO_RES_S_TO_C>().szMasterName, names[0]);
    EXPECT_EQ(Hear<INDUN_MASTER_INFO_RES_S_TO_C>().szMasterName, "Mira");
    // Now the player is master and his order to the boss has to take effect, with unit 2 as its
    // target.
    Strike(Boss, 2);
    while (HearBlow(Boss).byTargetIdx != 2) {} // the last master's blow may still land
}

TEST_F(RaidRoomTest, WhoeverLeavesOrIsCutOffFindsAnotherRoom) {
    Enter();
    int first = m_nRoom;
    Send(INDUN_LEAVE_DUNGEON_REQ_C_TO_S());
    Hear<INDUN_LEAVE_DUNGEON_RES_S_TO_C>();
    Enter();
    EXPECT_GT(m_nRoom, first);
    // Replaces the socket without a farewell, so to the server the player is cut off in the middle
    // of the battle.
    Connect();
    Enter();
    // An answered blow shows that the new room is really fighting and listens to the new
    // connection.
    Strike(0, Boss);
    EXPECT_GT(HearBlow(0).nTargetHP, 0);

    // A stage that has no such room must be refused with a result other than 0.
    AskForRoom(1);
    EXPECT_NE(Hear<INDUN_ENTER_WAIT_RES_S_TO_C>().nResult, 0);
}
