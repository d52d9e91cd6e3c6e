/*
 * Follows a player through life with a guild: founding one, being taken in, a change of master,
 * being expelled, and the windows that come and go with it. The tests set User and Guild state by
 * hand, press buttons or hand in server replies, and let time advance until the expected window
 * shows. Guild state lives in globals that outlast the windows, so tests about a player without a
 * guild call HaveNone() before they open one.
 */
#include "guild/Guild.h"
#include "guild/CpUI_Guild.h"
#include "guild/CpUI_GuildBoard.h"
#include "guild/CpUI_Guild_Store.h"
#include "guild/CpUI_LobbyGuild.h"
#include "lobby/CpUI_Lobby.h"
#include "player/User.h"
#include "support/AnsweredTest.h"
#include "ui/CenterBox.h"

namespace {

using enum eGuildGrade;

class GuildTest : public AnsweredTest {
protected:
    // The guild is kept in two places, User::m_GuildInfo and Guild. Both are emptied, so that
    // neither still speaks of a member.
    static void HaveNone() {
        User::m_GuildInfo.m_nGuildChannel = 0;
        User::m_GuildInfo.m_szGuildName = "";
        Guild::m_Guild = {};
        Guild::m_MemberList.clear();
    }
    static void AddMember(std::string_view name, eGuildGrade grade) {
        GUILD_MEMBER_DATA member{.szName = Text<14>(name), .byLv = U8(40), .nGrade = I32(grade)};
        Guild::m_MemberList.push_back(Shared<GUILD_MEMBER_DATA>::Make(member));
    }
    // What the window has on its list of guilds; "no window" without one.
    static std::string Offers() {
        if (!CpUI_Guild::IsShow()) return "no window";
        std::string names;
        // Rows that are switched off are passed over, since the player sees no guild in them.
        for (auto& row : CpUI_Guild::m_This->Owner().GetAllBelow<CpUI_Guild_Item>())
            if (row->Owner().IsActive()) names += row->m_ulGuildName->Text() + " ";
        return names;
    }
};

}

TEST_F(GuildTest, GrowsWithItsLevel) {
    // Neighbouring levels stand on both sides of a step: 33 and 34 for the 31st member, 39 and 40
    // for the fourth vice-master, 49 and 50 for the 35th member.
    constexpr std::array<int, 3> cases[] = {// level, members, vice-masters
                                            {1, 30, 3},  {33, 30, 3}, {34, 31, 3}, {39, 32, 3},
                                            {40, 32, 4}, {49, 34, 4}, {50, 35, 5}, {51, 35, 4}};
    for (auto [nLv, nMembers, nViceMasters] : cases) {
        SCOPED_TRACE(nLv);
        EXPECT_EQ(Guild::MostMembers(nLv), nMembers);
        Guild::m_Guild.nLv = nLv;
        Guild::m_MemberList.clear();
        int nThere = 0;
        // Finds the limit by filling up: vice-masters are added until the check says no, which
        // with 3 allowed happens after the third.
        for (; Guild::ViceMasterCheck(); ++nThere) AddMember("Ada", eGD_ViceMaster);
        EXPECT_EQ(nThere, nViceMasters);
    }
}

TEST_F(GuildTest, FoundingNeedsANameALevelAndGold) {
    struct Case {
        std::string_view strName;
        int nLv, nGold;
        std::string_view strAsked, strKey; // none: it is founded
    };
    // Each refused case lacks one thing and meets the other conditions, so the message must name
    // that one. Level 10 and 100,000 gold are just enough. The founding that succeeds comes last,
    // as its request is still unanswered afterwards.
    static constexpr Case cases[] = {
        {"Owls", 10, 100'000, "Saltwind", "STR_MSG_GUILD30"},
        {"", 10, 100'000, "", "STR_MSG_GUILD28"},
        {" \u3164", 10, 100'000, "", "STR_MSG_GUILD28"}, // nobody sees any of it
        {"Owls", 9, 100'000, "", "STR_MSG_GUILD43"},
        {"Owls", 10, 99'999, "", "STR_MSG_GUILD42"},
        {"길", 10, 100'000, "", ""},
    };
    HaveNone();
    UIMgr::Show(eUI::Guild, Guild::eUIGuild::Create);
    for (const Case& each : cases) {
        SCOPED_TRACE(each.strKey);
        CpUI_Guild::m_This->m_InputGuildName->SetText(each.strName);
        User::data.byLevel = each.nLv;
        User::SetMoney(eMoneyType::Gold, each.nGold);
        User::m_GuildInfo.m_szAskGuildName = each.strAsked;
        Press(eCmd::GD_Create);
        EXPECT_EQ(Told(), each.strKey.empty() ? "" : KW::Get(each.strKey));
    }
    EXPECT_EQ(server.Expect<GUILD_CREATE_REQ_C_TO_S>().szGuildName, "길");
    Press(eCmd::GD_Create); // paid once
    EXPECT_TRUE(server.Rest().empty());
}

TEST_F(GuildTest, WhoHasLeftOneWaitsForFullHours) {
    // Seconds are cut to full hours with 1 as the least: 7199 gives 1, 7200 gives 2, and -5 still
    // 1. The blanks around the digit keep 1 from being found in a number such as 11.
    for (auto [nSeconds, strHours] : {std::pair(-5, " 1 "), {3599, " 1 "}, {7199, " 1 "}, {7200, " 2 "}}) {
        ComeAwaited(GUILD_JOIN_RES_S_TO_C{{I32(NET_RESULT::RES_GUILD_JOIN_MORE_TIME)}, {}, I64(nSeconds)});
        EXPECT_NE(Told().find(strHours), std::string::npos) << nSeconds;
    }
}

TEST_F(GuildTest, NewMasterTakesTheOldOnesPlace) {
    Guild::m_MemberList.clear();
    AddMember(User::GameID, eGD_Master);
    AddMember("Ada", eGD_ViceMaster);
    Come(GUILD_GRADE_CHANGE_RES_S_TO_C{
        {I32(NET_RESULT::RES_GUILD_GRADE_CHANGE_SUCCESS)}, Text<14>("Ada"), {}});
    EXPECT_EQ(Guild::WhatIsHisGrade("Ada"), eGD_Master);
    // The old master falls to plain member, not to vice-master.
    EXPECT_EQ(Guild::GetGuildGrade(), eGD_NewMember);
    EXPECT_EQ(Guild::m_Guild.szMaster, "Ada");
    EXPECT_EQ(Guild::m_Guild.byMasterLv, 40);
}

TEST_F(GuildTest, WhoIsTakenInLaterLeavesTheDoorWhenHeHasPutDownWhatHeIsAt) {
    HaveNone();
    UIMgr::Show(eUI::Guild, Guild::eUIGuild::Create);
    // The open question is what keeps the player busy. The message about the guild comes at once,
    // but the window may change only after the question is done with.
    MsgBox::Ask("Really?", eCmd::CloseMsgBox);
    Come(GUILD_SERVER_NOTICE_RES_S_TO_C{{I32(NET_RESULT::RES_GUILD_SERVER_JOIN_ACCEPT)},
                                        {.nSeq = I64(2), .szName = Text<16>("Owls")}});
    EXPECT_EQ(CenterBox::m_This->m_ulMsg->Text(), Format(KW::Get("STR_MSG_GUILD34"), "Owls"));
    AdvanceFor(0.5f);
    EXPECT_TRUE(CpUI_Guild::IsShow());
    EXPECT_EQ(Told(), "Really?");
    EXPECT_TRUE(AdvanceUntil(CpUI_Lobby::IsShow));
    EXPECT_FALSE(CpUI_Guild::IsShow());
}

TEST_F(GuildTest, BackLeadsFromALookAtAGuildToTheTown) {
    HaveNone();
    UIMgr::Show(eUI::Guild, Guild::eUIGuild::Find);
    Guild::SendGuildInfoFind("Tidecallers");
    Answer<GUILD_FIND_INFO_REQ_C_TO_S>();
    EXPECT_TRUE(CpUI_Guild::m_This->m_goInfo->IsActive());
    // Goes straight to the lobby, not back to the list under Find.
    UIMgr::Return();
    EXPECT_TRUE(AdvanceUntil(CpUI_Lobby::IsShow));
}

TEST_F(GuildTest, WhoIsExpelledFindsHimselfInTheStreet) {
    // A member who asks for Find lands in the hall, as the guild's own data are requested instead
    // of offers.
    Guild::GuildOpen(Guild::eUIGuild::Find);
    Answer<GUILD_INFO_REQ_C_TO_S>();
    ASSERT_TRUE(CpUI_LobbyGuild::IsShow());
    EXPECT_TRUE(CpUI_LobbyGuild::m_bAlarmManage);
    UIMgr::Show(eUI::GuildStore);
    CpUI_GuildBoard::Show(true);
    Come(GUILD_SERVER_NOTICE_RES_S_TO_C{{I32(NET_RESULT::RES_GUILD_SERVER_MEMBER_KICK)}});
    EXPECT_TRUE(AdvanceUntil(CpUI_Lobby::IsShow));
    EXPECT_FALSE(CpUI_LobbyGuild::IsShow() || CpUI_Guild_Store::IsShow() || CpUI_GuildBoard::IsShow());
    // The alarm is a static flag that outlives its window, so losing the guild has to clear it
    // too.
    EXPECT_FALSE(CpUI_LobbyGuild::m_bAlarmManage || Guild::IsGuild() || Guild::GetMyGuildInfo());
}

TEST_F(GuildTest, OffersAreThereAgainAfterABattle) {
    HaveNone();
    Guild::GuildOpen(Guild::eUIGuild::Find);
    Answer<GUILD_RECOMMEND_REQ_C_TO_S>();
    std::string strOffers = Offers();
    EXPECT_NE(strOffers.find("Tidecallers"), std::string::npos);
    UIMgr::DestroyAllUIImmediately();
    EXPECT_EQ(Offers(), "no window");
    // No answer is given this time: the new window has to fill itself from the offers that are
    // still kept.
    UIMgr::Show(eUI::Guild, Guild::eUIGuild::Find);
    EXPECT_EQ(Offers(), strOffers);
}

TEST_F(GuildTest, MembersBeyondTheLastPlaceAreLeftOut) {
    GUILD_INFO_RES_S_TO_C recv{{I32(NET_RESULT::RES_GUILD_FIND_INFO_SUCESS)}};
    // More than the record has places for. Its 35 entries are read, the nameless one is left out
    // and 34 remain; a negative count gives none.
    recv.nCnt = 40;
    for (GUILD_MEMBER_DATA& member : recv.aGuildMemberData) member.szName = "Ada";
    recv.aGuildMemberData[3].szName = "";
    EXPECT_EQ(Guild::MembersOf(recv).size(), 34u);
    recv.nCnt = -1;
    EXPECT_TRUE(Guild::MembersOf(recv).empty());
}

TEST_F(GuildTest, HallShowsWhatTheNewDayBrings) {
    Guild::GuildOpen(Guild::eUIGuild::Find);
    Answer<GUILD_INFO_REQ_C_TO_S>();
    Shared<GUILD_MEMBER_DATA> me = Guild::GetMyGuildInfo();
    // Both duties are done, so that the mark is off before the news comes.
    me->byAttend = me->byContribute = 1;
    CpUI_LobbyGuild::Check_GuildAlarm();
    const Ref<Sprite>& mark = CpUI_LobbyGuild::m_This->m_usAlarmManage;
    ASSERT_FALSE(mark->Owner().IsActive());
    // The body of the usual guild request goes under the type for the day's first connection. The
    // replies to it are then handed to Net as if the server had sent them unasked.
    const PACKET news(GUILD_INFO_REQ_C_TO_S(), MSGT_GUILD::_GUILD_FRIST_CONNECT_INFO_REQ_C_TO_S);
    for (const PACKET& reply : Answers::To(news)) Net::Handle(LINE::GAME, reply);
    EXPECT_TRUE(mark->Owner().IsActive());
}
