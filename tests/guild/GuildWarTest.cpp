/*
 * Presses the guild war commands as a player would and compares the message box with the text
 * expected for each refusal. The fixture fills the static state of User and Guild with a guild of
 * five and a fixed server time; the tests then change one condition at a time and press again.
 * Server replies are fed in by hand where a step depends on them. The last test leaves the
 * commands aside and checks how much of a war remains.
 */
#include "guild/GuildWar.h"
#include "guild/CpUI_Guild_War.h"
#include "net/protocol/NetResult.h"
#include "player/User.h"
#include "support/Packets.h"
#include "support/WindowTest.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

using Guild::eGuildWarState;

namespace {

class GuildWarTest : public WindowTest {
protected:
    GuildWarTest() {
        // Mira is the player and also stands in the member list, since the tests dereference what
        // GetMyGuildInfo returns.
        User::GameID = "Mira";
        User::SetServerTime(Thursday);
        Guild::m_Guild.nSeq = 1;
        for (const char* name : {"Mira", "Anselm", "Quentin", "Oswin", "Pilvi"})
            Guild::m_MemberList.push_back(
                Shared<GUILD_MEMBER_DATA>::Make(GUILD_MEMBER_DATA{.szName = Text<14>(name)}));
    }
    // What the box says after a press; empty when nothing is refused.
    static std::string Refusal(void (*press)()) {
        press();
        std::string strText = MsgBox::bShow() ? MsgBox::m_This->m_Msg->Text() : "";
        // The box must go before the next press, or its old text would be taken for a new refusal.
        MsgBox::Close(true);
        return strText;
    }
    // Midnight UTC of a Thursday, in seconds.
    static constexpr std::int64_t Thursday = 1'798'070'400;
};

}

TEST_F(GuildWarTest, OnlyWhoManagesALargeEnoughGuildAppliesAndOnlyOnce) {
    GUILD_MEMBER_DATA& me = *Guild::GetMyGuildInfo();
    me.nGrade = int(eGuildGrade::eGD_NewMember);
    EXPECT_EQ(Refusal(Cmd_GD_Enter_War), KW::Get("STR_MSG_GUILD31"));
    me.nGrade = int(eGuildGrade::eGD_ViceMaster);
    EXPECT_EQ(Refusal(Cmd_GD_Enter_War), "");
    Come(GUILD_WAR_MATCHING_RES_S_TO_C{{I32(NET_RESULT::RES_GUILD_WAR_MATCHING_SUCCESS)}, I64(Thursday)});
    EXPECT_EQ(Refusal(Cmd_GD_Enter_War), KW::Get("STR_GUILDWAR_MSG01"));
    Guild::m_Guild.byWarState = int(eGuildWarState::Normal);
    // With the war state back to Normal, the member count alone is left to refuse: four are too
    // few, while the five of the fixture were enough.
    Guild::m_MemberList.pop_back();
    EXPECT_EQ(Refusal(Cmd_GD_Enter_War), KW::Get("STR_GUILD79"));
}

TEST_F(GuildWarTest, PlayerLearnsWhyAFightCannotBegin) {
    static auto refuse = [] {
        ComeAwaited(GUILD_WAR_ENEMY_CHECK_RES_S_TO_C{{I32(NET_RESULT::RES_GUILD_WAR_ENEMY_CHECK_FAILED)}});
    };
    EXPECT_EQ(Refusal(refuse), KW::Get("STR_GUILDWAR_NO_START"));
    Guild::GetMyGuildInfo()->byWarCnt = Guild::AttacksOfEach;
    EXPECT_EQ(Refusal(refuse), KW::Get("STR_GUILDWAR_NO_ATTACKS"));
}

TEST_F(GuildWarTest, RewardWaitsForWhoWasRankedUntilHeHasIt) {
    constexpr int Hour = 3600, Day = 24 * Hour;
    // The server's clock runs nine hours ahead of UTC, so its Monday begins nine hours before
    // midnight UTC.
    constexpr std::int64_t Monday = Thursday + 4 * Day - 9 * Hour; // midnight by the server's clock
    EXPECT_EQ(Refusal(Cmd_GD_War_Reward), KW::Get("STR_GUILDWAR_MSG015"));
    Guild::m_MyGuildRankData.nOldRanking = 3;
    // The reward opens half an hour after midnight: at 29 minutes the press is still refused, at
    // exactly 30 it goes through.
    User::SetServerTime(Monday + 29 * 60);
    EXPECT_EQ(Refusal(Cmd_GD_War_Reward), KW::Get("STR_CHECK000"));
    User::SetServerTime(Monday + 30 * 60);
    EXPECT_EQ(Refusal(Cmd_GD_War_Reward), "");
    Guild::GetMyGuildInfo()->byWarReward = 1;
    EXPECT_EQ(Refusal(Cmd_GD_War_Reward), KW::Get("STR_GUILDWAR_MSG016"));
}

// Also one that began while the player was there.
TEST_F(GuildWarTest, WarLastsSevenHours) {
    constexpr int Lasts = 7 * 3600;
    EXPECT_EQ(Guild::GetWarTime(), 0);
    Guild::m_MyBattleRoom.nWarTime = Thursday + 10;
    // The clock may have moved on since the fixture set it, so the seconds passed are taken off.
    // With none passed, a war that starts in ten seconds has 25,200 + 10 = 25,210 left.
    EXPECT_EQ(Guild::GetWarTime(), Lasts + 10 - (User::ServerTime() - Thursday));
    Guild::m_MyBattleRoom.nWarTime = User::ServerTime() - Lasts;
    EXPECT_EQ(Guild::GetWarTime(), 0);
}
