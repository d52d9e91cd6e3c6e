/*
 * Checks the guild's daily duties, skills and experience and the windows that show them. The
 * fixture loads two small tables and puts one member, the player as master, into the global guild
 * state. A test changes that state, lets the code recompute or redraw, and reads flags, labels and
 * sprites.
 */
#include "guild/GuildDay.h"
#include "guild/CpUI_Guild_Manager.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/Guild.h"
#include "guild/GuildSkills.h"
#include "player/User.h"
#include "support/Packets.h"
#include "support/Tables.h"
#include "support/WindowTest.h"

namespace {

// The master of a guild that has something of everything.
class GuildDayTest : public WindowTest {
protected:
    GuildDayTest() {
        LoadTable("SkillData", "nIdx\tcode\tnContents\tnSkillUpGold\tfSkillUpGoldAdjust\n"
                               "1\tGuildS000\tNormal\t1000\t250.5\n"
                               "2\tGuildS001\tNormal\t900\t0\n");
        LoadTable("GuildExpData", "nLv\tnPrevGuildExp\tnGuildExp\n"
                                  "0\t0\t0\n"
                                  "1\t1000\t3000\n");
        // Has to equal the name in me, or the player's own entry would not be found among the
        // members.
        User::GameID = "Mira";
        Guild::m_Guild = {.nSeq = I64(1), .nLv = I32(1), .nPoint = I64(1'000'000), .bySkillPoint = U8(1)};
        Guild::m_MemberList = {Shared<GUILD_MEMBER_DATA>::Make(me)};
    }
    // Dereferences at once, so the list must still hold the player; after m_MemberList.clear() it
    // can't be used.
    GUILD_MEMBER_DATA& Me() { return *Guild::GetMyGuildInfo(); }
    // Recomputes the four alarms and gives a letter for each that is set, in the order m, s, r, w,
    // so "sw" means skill and war.
    static std::string Dots() {
        CpUI_LobbyGuild::Check_GuildAlarm();
        using Hall = CpUI_LobbyGuild;
        std::string strDots;
        if (Hall::m_bAlarmManage) strDots += 'm';
        if (Hall::m_bAlarmSkill) strDots += 's';
        if (Hall::m_bAlarmRaid) strDots += 'r';
        if (Hall::m_bAlarmWar) strDots += 'w';
        return strDots;
    }
    // Initialised before the constructor's body runs, so the body can already use it. As it is
    // const, it also serves as the untouched member of a new day.
    const GUILD_MEMBER_DATA me{.szName = Text<14>("Mira"), .byRaidCnt = U8(1)};
};

}

TEST_F(GuildDayTest, RewardGrowsWithWhoAttends) {
    std::string strGrades;
    for (int nAttend : {0, 1, 4, 5, 9, 10, 19, 20, 29, 30, 35})
        strGrades += ToText(Guild::AttendGrade(nAttend));
    // One digit per number of members: the grade rises at 1, 5, 10, 20 and 30, so 4 still gives 1
    // and 35 gives 5.
    EXPECT_EQ(strGrades, "01122334455");
}

TEST_F(GuildDayTest, RedDotsSayWhereSomethingWaits) {
    CpUI_LobbyGuild::Show(true);
    EXPECT_EQ(Dots(), "msr");
    EXPECT_TRUE(CpUI_LobbyGuild::m_This->m_usAlarmManage->Owner().IsActive()); // who is there sees it
    Me().byAttend = 1;
    EXPECT_EQ(Dots(), "msr"); // the contribution is still to come
    Me().byContribute = 1;
    Me().byRaidCnt = 0;
    Guild::m_Guild.byWarState = 2;
    EXPECT_EQ(Dots(), "sw");

    // A skill waits for its price, a point and the master.
    constexpr int nCheapest = 900;
    // At level 0 the two skills cost 1000 and 900, so 900 points are just enough for one and 899
    // for none.
    Guild::m_Guild.nPoint = nCheapest;
    EXPECT_EQ(Dots(), "sw");
    Guild::m_Guild.nPoint = nCheapest - 1;
    EXPECT_EQ(Dots(), "w");
    // Put back, so that the missing skill point alone puts out the letter.
    Guild::m_Guild.nPoint = nCheapest;
    Guild::m_Guild.bySkillPoint = 0;
    EXPECT_EQ(Dots(), "w");
    Guild::m_Guild.bySkillPoint = 1;
    Me().nGrade = static_cast<int>(eGuildGrade::eGD_ViceMaster);
    EXPECT_EQ(Dots(), "w");

    // Without a guild nothing is left of them.
    Guild::m_MemberList.clear();
    EXPECT_EQ(Dots(), "");
}

TEST_F(GuildDayTest, ExperienceFillsTheGaugeUntilTheMasterRaisesTheGuild) {
    struct Case {
        int nLv, nExp;
        eGuildGrade grade;
        std::string_view strPercent; // none: the button
    };
    using enum eGuildGrade;
    // Level 1 runs from 1000 to 3000: at 2999 it has 1999 of 2000, or 99.95%, cut to 99%. At 3000
    // the master gets the button, while the vice-master reads 100%. Level 50 has no row in the
    // table and shows 0%.
    static constexpr Case cases[] = {
        {1, 1000, eGD_Master, "0%"},       {1, 2999, eGD_Master, "99%"},   {1, 3000, eGD_Master, ""},
        {1, 3000, eGD_ViceMaster, "100%"}, {50, 99'999, eGD_Master, "0%"},
    };
    CpUI_Guild_Manager::Show(true);
    for (const Case& each : cases) {
        SCOPED_TRACE(each.nExp);
        Guild::m_Guild.nLv = each.nLv;
        Guild::m_Guild.nExp = each.nExp;
        Me().nGrade = static_cast<int>(each.grade);
        CpUI_Guild_Manager::Redraw();
        const CpUI_Guild_Manager& window = *CpUI_Guild_Manager::m_This;
        EXPECT_EQ(window.m_goBtnLvUp->IsActive(), each.strPercent.empty());
        EXPECT_EQ(window.m_ulPersent->Owner().IsActive() ? window.m_ulPersent->Text() : "", each.strPercent);
    }
}

TEST_F(GuildDayTest, EachLevelOfASkillCostsMore) {
    Row<CSkillData> skill = Guild::GuildSkills()[0];
    EXPECT_EQ(Guild::SkillUpCost(*skill, 0), 1000);
    // 1000 + 3 * 250.5 is 1751.5, and the fraction is dropped.
    EXPECT_EQ(Guild::SkillUpCost(*skill, 3), 1751);
}

TEST_F(GuildDayTest, TouchingTheChosenOrderOfTheMembersChangesNothing) {
    while (Guild::m_MemberList.size() < 30)
        Guild::m_MemberList.push_back(Shared<GUILD_MEMBER_DATA>::Make(me));
    CpUI_Guild_Manager::Show(true);
    Press(eCmd::GD_MemberSorting, 1);
    const Ref<CpUIList>& list = CpUI_Guild_Manager::m_This->m_CpUIListManager;
    list->Owner().GetAbove<ScrollView>()->MoveBy({0, 1000});
    Advance();
    const int nLine = list->m_nStartLineIdx;
    EXPECT_GT(nLine, 0);
    // The same order again: a list that was sorted and rebuilt here would jump back from the line
    // noted above.
    Press(eCmd::GD_MemberSorting, 1);
    EXPECT_EQ(list->m_nStartLineIdx, nLine);
}

TEST_F(GuildDayTest, NewDayShowsWhatIsToBeDoneAgain) {
    Me().byAttend = 1;
    CpUI_Guild_Manager::Show(true, int(CpUI_Guild_Manager::eUIGuildManager::Attend));
    const Ref<Sprite>& button = CpUI_Guild_Manager::m_This->m_usBtnAttend;
    EXPECT_EQ(button->PictureName(), "ButtonGray");
    GUILD_INFO_RES_S_TO_C recv{{I32(NET_RESULT::RES_GUILD_FRIST_CONNECT_SUCCESS)}};
    recv.GuildData = Guild::m_Guild;
    recv.nCnt = 1;
    // This member has byAttend 0, so the reply undoes the attendance set above, and the open
    // window must redraw its button by itself.
    recv.aGuildMemberData[0] = me;
    Come(recv);
    EXPECT_EQ(button->PictureName(), "Button");
}

// A change of scene takes the window along, and the next one shows everything again.
TEST_F(GuildDayTest, WindowIsFilledAgainAfterAChangeOfScene) {
    Guild::m_Guild.szName = "Lanternwatch";
    CpUI_Guild_Manager::Show(true);
    // The window goes without its own Show() being told, and the next one has to take the name
    // from m_Guild again.
    UIMgr::DestroyAllUIImmediately();
    Advance();
    CpUI_Guild_Manager::Show(true);
    EXPECT_EQ(CpUI_Guild_Manager::m_This->m_ulGuildName->Text(), "Lanternwatch");
}
