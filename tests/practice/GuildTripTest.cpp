/*
 * Membership is played from both sides: a player who hands over his guild, founds one, and joins
 * others, and a master who accepts, refuses and dismisses. The same command opens the hall for a
 * member and the offers for a player without a guild, so OpenHall and OpenOffers differ in the
 * window they wait for. Leave ends in the lobby, from where either can begin again. Between
 * leaving and joining, the clock has to be moved on.
 */
#include "data/KW.h"
#include "guild/CpUI_Guild.h"
#include "guild/CpUI_Guild_Manager.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/CpUI_Select_Option.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/UserProfile.h"
#include "practice/Trip.h"
#include "ui/MsgBox.h"

// Guilds against the practice server, by touch alone: coming, going, and who belongs to one.

namespace {

class GuildTripTest : public TripTest {
protected:
    void OpenGuild() {
        CpUI_Lobby::UpdatePanel_Pos(CpUI_Lobby::eOpenIcon::Store); // its neighbour
        AdvanceFor(1);
        Press(eCmd::GD_Open);
    }
    void OpenHall() {
        OpenGuild();
        ASSERT_TRUE(AdvanceUntil(CpUI_LobbyGuild::IsShow));
    }
    void OpenOffers() {
        OpenGuild();
        ASSERT_TRUE(AdvanceUntil(CpUI_Guild::IsShow));
    }
    // Taps the row with this name in the open list of members. If nobody bears it, nothing is
    // tapped and the wait below fails.
    void Visit(std::string_view strName) {
        for (const Ref<CpUI_Guild_Info_Item>& row :
             CpUI_Guild_Manager::m_This->Owner().GetAllBelow<CpUI_Guild_Info_Item>())
            if (row->m_ulName->Text() == strName) Playing::Tap(Playing::PlaceOf(row->m_goBtnInfo));
        ASSERT_TRUE(AdvanceUntil([&] { return UserProfile::m_strUserName == strName; }));
        AdvanceFor(1);
    }
    // Works on the member whose profile is open, so Visit has to come first. The first button in
    // the choice stands for the master's grade.
    void MakeMaster() {
        Press(eCmd::GD_ChangeGrade);
        Playing::Tap(Playing::PlaceOf(&CpUI_Select_Option::m_This->m_Button[0].m_Btn->Owner()));
        Press(eCmd::Vertical_Option_Send);
    }
    void Leave() {
        Press(eCmd::GD_MGR_Open);
        Press(eCmd::GD_Secede);
        Press(eCmd::GD_Secede); // he means it
        // Both are awaited, since the data may change before the lobby is back. The alarms belong
        // to the guild and must go with it.
        ASSERT_TRUE(AdvanceUntil([] { return !Guild::IsGuild() && CpUI_Lobby::IsShow(); }));
        EXPECT_FALSE(CpUI_LobbyGuild::m_bAlarmManage || CpUI_LobbyGuild::m_bAlarmRaid);
    }
    // Moves the clock by the time that must lie between two guilds, instead of playing through it.
    static void LetHoursPass() { Clock::SetUtcSeconds(Now() + Guild::HoursBetween * Hour); }
};

}

TEST_F(GuildTripTest, PlayerFoundsAGuildLeavesItAndIsAcceptedByAnother) {
    Program server(ServeQuickly);
    Start(Way::NewPlayer);

    // He takes in somebody, opens the guild to all, and hands it over.
    OpenHall();
    Press(eCmd::GD_MGR_Open);
    Press(eCmd::GD_MGR_Open, 3);
    ASSERT_TRUE(AdvanceUntil([] { return !Guild::m_AskList.empty(); }));
    // Rows 0 and 1 lie above the view, so 2 is the first that can be touched.
    Press(eCmd::GD_Accept, 2);
    ASSERT_TRUE(AdvanceUntil([] { return Guild::IsMyGuild("Lisbet"); }));
    Press(eCmd::GD_MGR_Open);
    Press(eCmd::GD_State_Change);
    ASSERT_TRUE(AdvanceUntil([] { return Guild::m_Guild.byType == U8(eGuildState::eGDS_Auto); }));
    AdvanceFor(1);
    Visit("Anselm");
    MakeMaster();
    ASSERT_TRUE(AdvanceUntil([] { return Guild::m_Guild.szMaster == "Anselm"; }));
    // Whoever hands over the guild becomes an ordinary member himself.
    EXPECT_EQ(Guild::GetGuildGrade(), eGuildGrade::eGD_NewMember);
    EXPECT_TRUE(AdvanceUntil([] { return Guild::m_Guild.szBoardNotice == KW::Get("STR_GUILD96"); }));
    Press(eCmd::Return);
    Leave();

    OpenOffers();
    // Noted before the founding, whose price is taken from it.
    int nGold = User::data.nMoney;
    Press(eCmd::GD_Open, 1);
    Press(eCmd::GD_Create, 0, "Nightowls");
    ASSERT_TRUE(AdvanceUntil(CpUI_LobbyGuild::IsShow));
    EXPECT_FALSE(CpUI_Guild::IsShow());
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nMoney == nGold - Guild::FoundingPrice; }));
    EXPECT_EQ(Guild::GetGuildGrade(), eGuildGrade::eGD_Master);
    Press(eCmd::CloseMsgBox);
    Leave();

    // This one takes in everybody, and bids him welcome, but not at once.
    OpenOffers();
    Press(eCmd::GD_Find, 0, "Emberkin");
    ASSERT_TRUE(AdvanceUntil([] { return Guild::m_RecommendList.size() == 1; }));
    Press(eCmd::GD_Join, 2); // the first row in view
    // The first try comes too soon after leaving and brings only a box. The same row works once
    // the hours have passed.
    ASSERT_TRUE(AdvanceUntil(MsgBox::bShow));
    Press(eCmd::CloseMsgBox);
    LetHoursPass();
    Press(eCmd::GD_Join, 2);
    ASSERT_TRUE(AdvanceUntil(CpUI_LobbyGuild::IsShow));
    Press(eCmd::CloseMsgBox);
    Leave();
    LetHoursPass();

    OpenOffers();
    Press(eCmd::GD_Find, 0, "Saltwind");
    ASSERT_TRUE(AdvanceUntil([] { return Guild::m_RecommendList.size() == 1; }));
    Press(eCmd::GD_FindGuild, 2);
    ASSERT_TRUE(AdvanceUntil([] { return !Guild::m_FindMemberList.empty(); }));
    // The number of members before he joins. In the hall there must be one more, himself.
    auto nThere = Guild::m_FindMemberList.size();
    Press(eCmd::GD_SelectJoin);
    // This guild doesn't take him in at once, so he waits where he is until his own data names it.
    ASSERT_TRUE(AdvanceUntil([] { return User::m_GuildInfo.m_szGuildName == "Saltwind"; }));
    ASSERT_TRUE(AdvanceUntil(CpUI_Lobby::IsShow)); // nothing is left to wait for
    OpenHall();
    EXPECT_EQ(Guild::m_MemberList.size(), nThere + 1);
    AdvanceFor(1);
    Leave();
    LetHoursPass();

    // His first guild is as he has left it.
    OpenOffers();
    Press(eCmd::GD_Find, 0, "Lanternwatch");
    ASSERT_TRUE(AdvanceUntil([] { return Guild::m_RecommendList.size() == 1; }));
    Press(eCmd::GD_Join, 2);
    ASSERT_TRUE(AdvanceUntil(CpUI_LobbyGuild::IsShow));
    // Lisbet, whom he took in, and Anselm, to whom he gave the guild, are still there. He comes
    // back without his old rank.
    EXPECT_TRUE(Guild::IsMyGuild("Lisbet"));
    EXPECT_EQ(Guild::m_Guild.szMaster, "Anselm");
    EXPECT_EQ(Guild::GetGuildGrade(), eGuildGrade::eGD_NewMember);
    Press(eCmd::CloseMsgBox);
    Press(eCmd::Return);
    EXPECT_TRUE(AdvanceUntil(CpUI_Lobby::IsShow));
}

TEST_F(GuildTripTest, MasterDecidesWhoBelongsToTheGuild) {
    Program server(Serve);
    Start(Way::NewPlayer);
    OpenHall();
    Press(eCmd::GD_MGR_Open);
    Press(eCmd::GD_NoticeChange);
    // The text is added to the notice that is already there, which is why it begins with a space.
    Press(eCmd::GD_NoticeChange, 0, " Bring soup.");
    EXPECT_TRUE(
        AdvanceUntil([] { return ToText(Guild::m_Guild.szNotice) == "Raid on Saturday! Bring soup."; }));

    Press(eCmd::GD_MGR_Open, 3);
    ASSERT_TRUE(AdvanceUntil([] { return Guild::m_AskList.size() == 2; }));
    Press(eCmd::GD_Accept, 2);
    EXPECT_TRUE(AdvanceUntil([] { return Guild::IsMyGuild("Lisbet"); }));
    // The same row again: with the first request gone, the second has moved up into its place.
    Press(eCmd::GD_Refusal, 2);
    EXPECT_TRUE(AdvanceUntil([] { return Guild::m_AskList.empty(); }));

    Press(eCmd::GD_MGR_Open);
    Visit("Theodora");
    Press(eCmd::GD_KickMember);
    // The second touch confirms the first.
    Press(eCmd::GD_KickMember);
    EXPECT_TRUE(AdvanceUntil([] { return !Guild::IsMyGuild("Theodora"); }));
    EXPECT_TRUE(AdvanceUntil(CpUI_Guild_Manager::IsShow));
}
