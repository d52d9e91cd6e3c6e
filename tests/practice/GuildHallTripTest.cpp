/*
 * The master goes through his guild's hall once, from attendance and gifts over the guild's level
 * and skills to the store. Values are noted before a command and compared with what Guild and User
 * hold after the reply. The order matters: the gift brings the points for the new level, and the
 * level is gained before the skills are learned and reset.
 */
#include "data/KW.h"
#include "guild/CpUI_Guild_Info_Item.h"
#include "guild/CpUI_Guild_Manager.h"
#include "guild/CpUI_Guild_Skill.h"
#include "guild/CpUI_Guild_Store.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/Guild.h"
#include "guild/GuildDay.h"
#include "guild/GuildSkills.h"
#include "lobby/CpUI_Lobby.h"
#include "practice/Trip.h"
#include "ui/MsgBox.h"

namespace {

using enum CpUI_Guild_Manager::eUIGuildManager;

// A master's day in his guild's hall, by touch alone.
class GuildHallTripTest : public TripTest {
protected:
    // A failed ASSERT leaves only this helper, and the test itself goes on.
    void EnterHall() {
        Press(eCmd::GD_Open);
        ASSERT_TRUE(AdvanceUntil(CpUI_LobbyGuild::IsShow));
        AdvanceFor(0.5f);
    }
    void OpenTab(CpUI_Guild_Manager::eUIGuildManager tab) {
        Press(eCmd::GD_MGR_Open, tab);
        // Checked at once, without a wait: a tab must open without waiting for the server.
        ASSERT_TRUE(CpUI_Guild_Manager::IsShow());
    }
    // What the box says, which closes.
    std::string Told() {
        // The text is read before the box is closed. The pause lets the box settle before it is
        // touched.
        EXPECT_TRUE(AdvanceUntil(MsgBox::bShow));
        std::string strText = MsgBox::m_This->m_Msg->Text();
        AdvanceFor(0.5f);
        Press(eCmd::CloseMsgBox);
        return strText;
    }
    static int Tickets() { return User::GetItemCount(ItemTbl::GetData("RaidTick0")->wIdx); }
    // Keeps the digits and drops the rest, so "+1,500" gives 1500. A text with two numbers would
    // run them together, "5 of 20" into 520, and one without digits makes stoi throw.
    static int NumberOf(std::string_view strKey) {
        std::string strNumber(KW::Get(strKey));
        std::erase_if(strNumber, [](char c) { return c < '0' || c > '9'; });
        return std::stoi(strNumber);
    }
};

}

TEST_F(GuildHallTripTest, MasterAttendsGivesLearnsAndBuys) {
    constexpr int FirstRow = 2; // of a list; those before it wait above
    Program server(Serve);
    Start(Way::NewPlayer);
    EXPECT_TRUE(CpUI_Lobby::m_This->m_usAlramGuild->Owner().IsActive());
    EnterHall();
    // A reference, so each later comparison sees the guild as the last reply has left it.
    const GUILD_DATA& guild = Guild::m_Guild;
    EXPECT_TRUE(CpUI_LobbyGuild::m_This->m_usAlarmManage->Owner().IsActive());

    OpenTab(Manager);
    for (const Ref<CpUI_Guild_Info_Item>& member :
         CpUI_Guild_Manager::m_This->Owner().GetAllBelow<CpUI_Guild_Info_Item>(Inactive::Skip))
        EXPECT_NE(member->m_ulLastLoginTime->Text(), KW::Get("STR_GUILD17")) << "over a month ago";
    OpenTab(Attend);
    int nHere = guild.wNowAttend;
    Press(eCmd::GD_Attend);
    ASSERT_TRUE(AdvanceUntil([&] { return guild.wNowAttend == nHere + 1; }));
    EXPECT_EQ(Guild::GetMyGuildInfo()->byAttend, 1);
    // A second attendance on the same day is answered by a box.
    Press(eCmd::GD_Attend);
    EXPECT_EQ(Told(), KW::Get("STR_MSG_GUILD48"));
    int nCoins = User::data.nGuildCoin;
    Press(eCmd::GD_AttendReward);
    // The reward follows the attendance of the day before, not today's. Each grade is worth ten
    // coins: grade 3 would bring 30.
    int nReward = Guild::AttendGrade(guild.wBeforeAttend);
    EXPECT_EQ(Told(), Format(KW::Get("STR_MSG_GUILD55"), nReward));
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nGuildCoin == nCoins + 10 * nReward; }));

    // The window has promised what it brings.
    OpenTab(Contribute);
    const Guild::Contribution& gift = Guild::Contributions[1];
    int nGold = User::data.nMoney, nOwn = Guild::GetMyGuildInfo()->nGuildPoint;
    std::int64_t nPoint = guild.nPoint;
    nCoins = User::data.nGuildCoin;
    Press(eCmd::GD_Contribute, 1);
    EXPECT_EQ(Told(), KW::Get(gift.strThanks));
    // Gold and coins stand in one condition, so the wait ends when both are booked. The points
    // below are compared without a further wait.
    EXPECT_TRUE(AdvanceUntil([&] {
        return User::data.nMoney == nGold - gift.nCost &&
               User::data.nGuildCoin == nCoins + NumberOf(gift.strCoin);
    }));
    EXPECT_EQ(guild.nPoint, nPoint + NumberOf(gift.strPoint));
    EXPECT_EQ(Guild::GetMyGuildInfo()->nGuildPoint, nOwn + NumberOf(gift.strPoint));
    // Another kind of gift is refused as well, so the limit is one gift and not one of each kind.
    Press(eCmd::GD_Contribute, 0);
    EXPECT_EQ(Told(), KW::Get("STR_MSG_GUILD50"));

    // That was what the guild still needed.
    OpenTab(Manager);
    int nLevel = guild.nLv, nSkillPoint = guild.bySkillPoint;
    Press(eCmd::GD_Lv_Up);
    EXPECT_EQ(Told(), KW::Get("STR_MSG_GUILD63"));
    EXPECT_EQ(guild.nLv, nLevel + 1);
    EXPECT_EQ(guild.bySkillPoint, nSkillPoint + 2);

    Press(eCmd::Return);
    EXPECT_FALSE(CpUI_LobbyGuild::m_This->m_usAlarmManage->Owner().IsActive());
    Press(eCmd::GD_Skill_Open);
    int nSkill = guild.aSkill[0];
    // Read again, because the gift and the new level have come since it was last noted. The cost,
    // too, is reckoned from the skill's level before the step.
    nPoint = guild.nPoint;
    int nCost = Guild::SkillUpCost(*Guild::GuildSkills()[0], nSkill);
    Press(eCmd::GD_Skill_Up, FirstRow);
    ASSERT_TRUE(AdvanceUntil([&] { return guild.aSkill[0] == nSkill + 1; }));
    EXPECT_EQ(guild.nPoint, nPoint - nCost);
    Press(eCmd::GD_Skill_Reset);
    Press(eCmd::GD_Skill_Reset); // "yes"
    ASSERT_TRUE(AdvanceUntil([&] { return guild.aSkill[0] == 0; }));
    // Two points for each level, with nothing spent: a guild of level 5 would have 10. The reset
    // must give back what earlier steps had used.
    EXPECT_EQ(guild.bySkillPoint, 2 * guild.nLv);
    AdvanceFor(0.5f);

    // The store is at the end of the hall.
    Press(eCmd::Return);
    Playing::Drag({900, 300}, {-500, 0}, 8);
    AdvanceFor(1);
    Press(eCmd::GD_Store_Open);
    int nTickets = Tickets();
    nCoins = User::data.nGuildCoin;
    // The slots are counted across rows of four, so the first one in view is 2 * 4 = 8.
    Press(eCmd::GD_Store_SelectSlot, FirstRow * 4);
    Press(eCmd::UseStore);
    EXPECT_TRUE(
        AdvanceUntil([&] { return Tickets() == nTickets + 10 && User::data.nGuildCoin == nCoins - 40; }));
}
