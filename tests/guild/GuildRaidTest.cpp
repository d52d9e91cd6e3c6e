/*
 * Covers two parts of a guild: the raid with its bosses, ranking, reward and window, and the board
 * with its posts. Both fixtures build on a guild whose one member is the player. The tests play
 * the server: they hand in replies with Come() or ComeAwaited(), then read the window, the message
 * told or the request the client has sent.
 */
#include "guild/GuildRaid.h"
#include "battle/Stage.h"
#include "battle/stage/Team.h"
#include "core/Def.h"
#include "data/tables/StageTbl.h"
#include "guild/CpUI_GuildBoard.h"
#include "guild/CpUI_Guild_Raid.h"
#include "guild/Guild.h"
#include "guild/GuildBoard.h"
#include "player/ServerDate.h"
#include "player/User.h"
#include "support/AnsweredTest.h"
#include "ui/commands/Commands.h"

namespace {

// Puts the player alone into guild 1. The entry carries User::GameID, so that GetMyGuildInfo() can
// find it.
class MemberTest : public AnsweredTest {
protected:
    MemberTest() {
        auto player = Shared<GUILD_MEMBER_DATA>::Make();
        player->szName = Text<14>(User::GameID);
        Guild::m_MemberList = {player};
        Guild::m_Guild.nSeq = 1;
    }
};

class GuildRaidTest : public MemberTest {
protected:
    // Monday noon, well away from the time after midnight when rewards can't be claimed.
    GuildRaidTest() { SetTime(1, 12, 0); }
    // 4 January 1970 was a Sunday; days are counted from it.
    static std::int64_t At(int nDay, int nHour, int nMinute) {
        // Day 0 becomes Sunday the 4th, day 1 Monday the 5th. Nine hours are taken off because the
        // hours passed in belong to a clock nine hours ahead of the one the server time is counted
        // in.
        return SecondsAt({.day = 4 + nDay, .hour = nHour, .minute = nMinute}) - 9 * 3600;
    }
    static void SetTime(int nDay, int nHour, int nMinute) { User::SetServerTime(At(nDay, nHour, nMinute)); }
};

class GuildBoardTest : public MemberTest {
protected:
    static GUILDBOARD_DATA Post(std::string_view strWriter, int tTime, eGuildGrade grade) {
        return {.szName = Text<14>(strWriter), .byLv = U8(9), .nGrade = I32(grade), .tLogTime = I64(tTime)};
    }
    // Hands in a board as the server's reply. The posts go to the front of a fixed array, so there
    // must not be more of them than it holds.
    static void Bring(std::initializer_list<GUILDBOARD_DATA> posts) {
        GUILD_BOARD_INFO_RES_S_TO_C recv{{I32(NET_RESULT::RES_GUILD_BOARD_INFO_SUCCESS)}};
        std::ranges::copy(posts, recv.aGuildBoardData.begin());
        Come(recv);
    }
    void Open() {
        Cmd_GB_Open();
        server.Expect<GUILD_BOARD_INFO_REQ_C_TO_S>();
    }
    // nPost counts in the order of the board, and GetListIdx() turns it into the row that shows
    // that post. The result is empty when the post has no delete button.
    static Ref<CpCmd> DeleteButton(int nPost) {
        int nRow = CpUI_GuildBoard::m_This->m_CpUIList->GetListIdx(nPost);
        return Windows::Find(eCmd::GB_ClickDelete, nRow);
    }
};

}

TEST_F(GuildRaidTest, RankingLeavesTheGuildInItsOrder) {
    auto best = Shared<GUILD_MEMBER_DATA>::Make();
    best->nRaidPoint = 900;
    Guild::m_MemberList.push_back(best);
    // A copy, not a reference, so that sorting the guild's own list in place would show.
    const Guild::Members before = Guild::m_MemberList;
    CpUI_Guild_Raid::Show(true);
    const CpUI_Guild_Raid& window = *CpUI_Guild_Raid::m_This;
    // The player with fewer points comes first in the guild's list, so 900 in the top row proves
    // that the ranking was sorted.
    int nFirst = window.m_CpUIListMember->GetListIdx(0);
    Ref<Object> row = window.m_CpUIListMember->Owner().Children()[nFirst];
    EXPECT_EQ(row->Get<CpUI_Guild_Info_Item>()->m_ulScore->Text(), "900");
    EXPECT_EQ(Guild::m_MemberList, before);
}

TEST_F(GuildRaidTest, WhoeverIsThereWhenTheDayChangesSeesTheNewOne) {
    Guild::m_MyGuildRaidRankData.szGuildName = "Owls";
    Guild::GetMyGuildInfo()->nRaidPoint = 900;
    CpUI_Guild_Raid::Show(true);
    GUILD_INFO_RES_S_TO_C recv{{I32(NET_RESULT::RES_GUILD_FRIST_CONNECT_SUCCESS)}};
    recv.GuildData.nSeq = 1;
    recv.nCnt = 1;
    // nRaidPoint stays 0 in this entry, which takes the place of the one with 900 points.
    recv.aGuildMemberData[0].szName = Text<14>(User::GameID);
    recv.aGuildMemberData[0].byWarReward = 1;
    Come(recv);
    // The client asks for the ranking of its own accord once the new guild data are in.
    server.Expect<GUILD_RAID_RANK_REQ_C_TO_S>();
    Come(GUILD_RAID_RANK_RES_S_TO_C{{I32(NET_RESULT::RES_GUILD_RAID_RANK_DATA_SUCCESS)}});
    const CpUI_Guild_Raid& window = *CpUI_Guild_Raid::m_This;
    EXPECT_EQ(window.m_ulMyRaidPoint->Text(), Format(KW::Get("STR_MESSAGE_24"), 0));
    Ref<Object> row = window.m_CpUIListMember->Owner().Children()[window.m_CpUIListMember->GetListIdx(0)];
    EXPECT_EQ(row->Get<CpUI_Guild_Info_Item>()->m_ulScore->Text(), "0");
}

TEST_F(GuildRaidTest, BossesCanGrowAsLongAsTheyAreFought) {
    constexpr int nGrowths = int(Def::GUILD_RAID_TIME / Def::GUILD_RAID_ENEMY_POWERUP_TIME);
    for (std::uint16_t nStage = 471; nStage <= 477; ++nStage) {
        const CMobGenInfo& group = StageTbl::GetData(nStage)->aMobInfo[0];
        Shared<CUnitInfo> boss = Stage::MakeInfo(UnitTbl::GetData(group.aMobCode[0]), 1 + group.nBaseLv);
        // A cap on the level, reached on the way, would leave the boss short of the sum checked
        // below.
        for (int i = 0; i < nGrowths; ++i) boss->SetLevel(boss->data.byLevel + 1);
        EXPECT_EQ(boss->data.byLevel, 1 + group.nBaseLv + nGrowths) << nStage;
    }
}

TEST_F(GuildRaidTest, EachDayHasItsBoss) {
    for (int nDay = 0; nDay < 7; ++nDay) {
        // Midnight is the first moment of a day, so a clock running behind would bring the boss of
        // the day before. Sunday has stage 471, Saturday 477.
        ComeAwaited(GUILD_RAID_ENTER_RES_S_TO_C{.tTime = I64(At(nDay, 0, 0))});
        EXPECT_EQ(Stage::m_Stage->tbl->wIdx, 471 + nDay);
        EXPECT_EQ(static_cast<int>(Guild::m_eToday), nDay);
    }
}

TEST_F(GuildRaidTest, RewardIsClaimedOnceAndNotWhileTheServerCounts) {
    Guild::m_Guild.nRaidOldPoint = 0;
    Cmd_GD_Raid_Reward();
    EXPECT_EQ(Told(), KW::Get("STR_GUILDRAID_MSG05"));
    Guild::m_Guild.nRaidOldPoint = 1;
    // At 0:29 the claim is still refused although there are points; one minute later it goes out.
    SetTime(1, 0, 29);
    Cmd_GD_Raid_Reward();
    EXPECT_EQ(Told(), KW::Get("STR_CHECK000"));
    SetTime(1, 0, 30);
    Cmd_GD_Raid_Reward();
    server.Expect<GUILD_RAID_REWARD_REQ_C_TO_S>();
    ComeAwaited(GUILD_RAID_REWARD_RES_S_TO_C{{I32(NET_RESULT::RES_GUILD_RAID_REWARD_SUCCESS)}});
    EXPECT_EQ(Told(), "");
    Cmd_GD_Raid_Reward();
    EXPECT_EQ(Told(), KW::Get("STR_GUILDWAR_MSG016"));
    // The claim after the success was turned down without asking the server again.
    EXPECT_EQ(server.Rest(), List<std::string>());
}

TEST_F(GuildRaidTest, WindowSaysHowFarTheGuildIs) {
    // The percentage is nRanking of nLastRank, cut and held to 100: 3 of 40 is 7.5, shown as 7,
    // and 50 of 40 shows 100. A 0 on either side also gives 100, so there is no division by 0. The
    // seal changes from F to D at 500,000 points.
    struct {
        int nPoints, nRanking, nLastRank;
        std::string_view strSeal, strPercent;
    } cases[] = {
        {0, 0, 40, "Img_Rank_none", "(100%)"},
        {499'999, 3, 40, "Img_Rank_F", "(7%)"},
        {500'000, 3, 0, "Img_Rank_D", "(100%)"},
        {10'000'000, 50, 40, "Img_Rank_S", "(100%)"},
    };
    Guild::GuildRaidOpen(true, 0);
    for (const auto& [nPoints, nRanking, nLastRank, strSeal, strPercent] : cases) {
        Guild::m_Guild.nRaidPoint = nPoints;
        Guild::m_MyGuildRaidRankData.nRanking = nRanking;
        Guild::m_MyGuildRaidRankData.nLastRank = nLastRank;
        CpUI_Guild_Raid::UpdateUI_Info();
        EXPECT_EQ(CpUI_Guild_Raid::m_This->m_utGRank->UsedTexture()->Name(), strSeal);
        EXPECT_EQ(CpUI_Guild_Raid::m_This->m_ulGRank->Text(), std::to_string(nRanking));
        EXPECT_EQ(CpUI_Guild_Raid::m_This->m_ulRankPercent->Text(), strPercent);
    }
}

TEST_F(GuildBoardTest, PostThatThePlayerHasChosenIsDeletedWhateverComesMeanwhile) {
    using enum eGuildGrade;
    Open();
    Bring({Post("Anselm", 70, eGD_NewMember), Post("Quentin", 60, eGD_NewMember)});
    DeleteButton(0)->ProcessCmd();
    // The new post pushes Anselm's to second place while the question is open. A place remembered
    // from the click would now mean Pilvi's, so the request must carry the name and time of the
    // chosen post.
    Bring({Post("Pilvi", 80, eGD_NewMember), Post("Anselm", 70, eGD_NewMember)});
    SayYes();
    auto req = server.Expect<GUILD_BOARD_DELETE_REQ_C_TO_S>();
    EXPECT_EQ(req.szName, "Anselm");
    EXPECT_EQ(req.tLogTime, 70);
}

TEST_F(GuildBoardTest, RankSaysWhosePostsCanBeDeleted) {
    using enum eGuildGrade;
    struct {
        eGuildGrade own;
        Array<bool, 4> deletable; // the player's, a master's, a vice-master's, a member's
    } cases[] = {{eGD_Master, {true, true, true, true}},
                 {eGD_ViceMaster, {true, false, false, true}},
                 {eGD_NewMember, {true, false, false, false}}};
    for (const auto& [own, deletable] : cases) {
        Guild::GetMyGuildInfo()->nGrade = static_cast<int>(own);
        Open();
        // The first post is the player's by its writer's name. That is why a plain member can
        // delete it, but not the one by C, who has the same rank.
        Bring({Post("Mira", 4, own), Post("A", 3, eGD_Master), Post("B", 2, eGD_ViceMaster),
               Post("C", 1, eGD_NewMember)});
        for (int i = 0; i < std::ssize(deletable); ++i)
            EXPECT_EQ(static_cast<bool>(DeleteButton(i)), deletable[i]) << NameOf(own) << i;
        Cmd_GB_Close();
        AdvanceFor(0.1f);
    }
}

TEST_F(GuildBoardTest, WhatCantBePostedStaysInItsFieldAndFitsOnTheWire) {
    Open();
    const Ref<InputField>& input = CpUI_GuildBoard::m_This->m_InputContents;
    EXPECT_EQ(input->Limit(), 39);
    input->SetText("Soup!");
    // A refusal must leave the text for another try; the success further down clears it.
    Come(GUILD_BOARD_WRITE_RES_S_TO_C{{I32(NET_RESULT::RES_GUILD_BOARD_WRITE_FAILED)}});
    EXPECT_EQ(Told(), KW::Get("STR_Review07"));
    EXPECT_EQ(input->Text(), "Soup!");
    ComeAwaited(GUILD_BOARD_WRITE_RES_S_TO_C{{I32(NET_RESULT::RES_GUILD_BOARD_WRITE_SUCCESS)}});
    EXPECT_EQ(input->Text(), "");
}
