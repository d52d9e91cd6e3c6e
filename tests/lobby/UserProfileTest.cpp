/*
 * Checks what the profile window shows for the player himself, for a player he visits and for an
 * arena opponent. The cases write the static state of User, BattleArena or an answer packet first
 * and show the window afterwards, then read its labels through the live instance. A visit goes
 * through AskFor, which fetches a prepared answer, and ComeAwaited, which delivers it. The last
 * two cases cover the arena class and the way back between visits.
 */
#include "lobby/UserProfile.h"
#include "arena/BattleArena.h"
#include "lobby/CpUI_UserProfile.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "practice/Answers.h"
#include "support/Packets.h"
#include "support/SampleTest.h"

namespace {

class UserProfileTest : public SampleTest {
protected:
    static VISIT_USER_RES_S_TO_C AskFor(std::string_view strName) {
        VISIT_USER_REQ_C_TO_S req;
        req.szUserName = strName;
        // The first packet of the answers is taken as the visit's reply, so a reply of another
        // kind must not be put before it. It is returned by value, so a case can change it before
        // delivery.
        return Answers::To(PACKET(req)).front().As<VISIT_USER_RES_S_TO_C>();
    }
    static CpUI_UserProfile& Window() { return *CpUI_UserProfile::m_This; }
    static std::string Face() {
        const CUnitInfo& face = *UserProfile::m_LeaderUnitInfo;
        // A face without valid unit data becomes "nobody", so its table is never read.
        return face.IsValid() ? std::string(face.tbl->aName[CurLanguage]) : "nobody";
    }
};

}

TEST_F(UserProfileTest, WhoHasChosenNobodyIsRepresentedByHisLeader) {
    auto show = [](std::int64_t serial) {
        User::m_GuildInfo.m_nLeaderUnitSerial = serial;
        UIMgr::Show(eUI::UserProfile);
        return Face();
    };
    EXPECT_EQ(show(User::m_aUnit[20]->data.Serial), User::m_aUnit[20]->tbl->aName[CurLanguage]);
    // Zero and a serial that none of his units has end the same way: the face comes from the
    // normal party.
    EXPECT_EQ(show(0), "Keld");
    EXPECT_EQ(show(987'654), "Keld"); // sold
    EXPECT_TRUE(Window().m_btnComment->IsActive());
    // With that party reset there is nobody left to fall back on, so the power is 0 and the
    // leader's mark is hidden.
    User::aParty[eParty::Normal]->Init(true);
    EXPECT_EQ(show(0), "nobody");
    EXPECT_EQ(Window().m_ulPartyPower->Text(), "0");
    EXPECT_FALSE(Window().m_LeaderMark->IsActive());
}

TEST_F(UserProfileTest, VisitedPlayerIsShownWhateverTheServerLeavesOut) {
    VISIT_USER_RES_S_TO_C recv = AskFor("Anselm");
    ComeAwaited(recv);
    EXPECT_EQ(Window().m_UserName->Text(), "Anselm");
    EXPECT_EQ(Window().m_ulRankName->Text(), "Diamond II");
    EXPECT_TRUE(Window().m_btnNote->IsActive());
    EXPECT_FALSE(Window().m_goBtnKick->IsActive());

    // The same reply comes again with its gaps, over a window that is already filled, so nothing
    // of the first visit may remain.
    recv.PartyLeaderUnitIndex = 255;
    recv.LeaderUnitData = {};
    recv.szComment = "";
    recv.szGuildName = "";
    // Without a ranking the name is that of the class, here "Silver II".
    recv.nRanking = 0;
    recv.Arena_Class = eBA_Class::GRADE_SILVER_2;
    recv.UnitData[3] = {};
    // Negative experience is shown as 0%, not as a negative rate.
    recv.nExp = -5;
    ComeAwaited(recv);
    EXPECT_FALSE(Window().m_LeaderMark->IsActive());
    EXPECT_EQ(Face(), "nobody");
    EXPECT_EQ(Window().m_UserComment->Text(), "No motto yet.");
    EXPECT_EQ(Window().m_GuildName->Text(), "No guild");
    EXPECT_EQ(Window().m_ulRankName->Text(), "Silver II");
    EXPECT_FALSE(Window().m_aUnitIcon[3]->Owner().IsActive());
    EXPECT_EQ(Window().m_UserExpRate->Text(), "0%");
}

TEST_F(UserProfileTest, OpponentOfTheArenaHasTheExperienceOfHisLevel) {
    BattleArena::m_BAUserInfo.strName = "Oswin";
    BattleArena::m_BAUserInfo.nLv = 12;
    BattleArena::m_BAUserInfo.nRank = 1;
    UIMgr::Show(eUI::UserProfile, UserProfile::eType::BattleArena);
    EXPECT_EQ(Window().m_UserExpRate->Text(), "0%");
    EXPECT_EQ(Window().m_ulRankName->Text(), "Grand Champion");
    // The motto stays empty here, unlike in a visit, where an empty one reads "No motto yet."
    EXPECT_EQ(Window().m_UserComment->Text(), "");
}

TEST_F(UserProfileTest, FirstClassInTheArenaFollowsTheWayThroughTheWorld) {
    using enum eBA_Class;
    // With 0 stored and 0 points the class depends on the player's areas: BRONZE_1 with the sample
    // ones, BRONZE_3 with none. 2600 points give GOLD_1 even without areas, and negative points
    // give CNT, whose name falls back to "Bronze III".
    User::data.byBattleArena_Class = 0;
    EXPECT_EQ(BattleArena::GetArenaClass(0), GRADE_BRONZE_1);
    User::aArea.clear();
    EXPECT_EQ(BattleArena::GetArenaClass(0), GRADE_BRONZE_3);
    EXPECT_EQ(BattleArena::GetArenaClass(2600), GRADE_GOLD_1);
    EXPECT_EQ(BattleArena::GetArenaClass(-4), eBA_Class::CNT);
    EXPECT_EQ(BattleArena::GetArenaClassString(eBA_Class::CNT), "Bronze III");
}

TEST_F(UserProfileTest, BackLeadsToWhoWasVisited) {
    ComeAwaited(AskFor("Anselm"));
    UIMgr::Show(eUI::Friend);
    ComeAwaited(AskFor("Ottoline"));
    std::string strGuild = UserProfile::m_strGuildName;
    // The ways back are GiftNote to Ottoline, then to the friends, then to Anselm. Both visits use
    // the same static fields, so each return has to bring back the data of the one visited.
    UIMgr::Show(eUI::GiftNote);
    UIMgr::Return();
    EXPECT_EQ(Window().m_UserName->Text(), "Ottoline");
    EXPECT_EQ(UserProfile::m_strGuildName, strGuild);
    UIMgr::Return();
    UIMgr::Return();
    EXPECT_EQ(Window().m_UserName->Text(), "Anselm");
}
