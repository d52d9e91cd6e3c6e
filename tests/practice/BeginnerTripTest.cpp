/*
 * Plays a newcomer's first day by touch: a stage, a mission, a new hero, a party and a guild. Each
 * step builds on the one before, since the mission is fulfilled by the stage and the party takes
 * in the new hero. At the end Everything is noted, the player logs out and in again, and the same
 * must be there, so that what the server has kept is compared with what the game showed.
 */
#include "guild/CpUI_Guild_Manager.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/Guild.h"
#include "lobby/CpUI_Lobby.h"
#include "net/protocol/Login.h"
#include "party/CpUI_Party.h"
#include "player/model/CQuest.h"
#include "practice/StageTrip.h"
#include "practice/answers/Player.h"
#include "store/Store.h"

namespace {

// The first day of somebody who has just begun and needs no lessons, by touch alone.
class BeginnerTripTest : public StageTripTest {
protected:
    static void ServeTheTaught() {
        // The lessons are marked as done when he registers, before the game begins to teach him.
        Answers taught{[](const REGIST_REQ_C_TO_S&) {
            player->data.nTutorialQuater = 4;
            player->data.byTutorialClear = 1;
            player->data.nTutorial_IgnoreQuater = -1;
        }};
        ServeBeginner();
    }
    // What greets him lies over the lobby.
    void ComeToTheLobby() {
        ASSERT_TRUE(Way::ArriveInLobby());
        AdvanceFor(2);
        // A window is closed as often as it is found, and one that is not there is passed over, so
        // this works after the second login too.
        for (eCmd close : {eCmd::AC_CloseAttendance, eCmd::DB_CloseBanner})
            while (Windows::Find(close)) Press(close);
    }
    void WinFirstStage() {
        Press(eCmd::ToArea);
        ASSERT_TRUE(ArriveAt(eUI::World));
        Press(eCmd::EnterMission, 0);
        Press(eCmd::AM_ClickMission);
        // The battle can be entered only once the party window has come to the choice of a friend.
        ASSERT_TRUE(PlayUntil([] { return CpUI_Party::UIState == CpUI_Party::eState::SelectFriend; }));
        Press(eCmd::PT_EnterBattle);
        EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::Win);
        Touch(eCmd::SC_ButtonCombine, 2);
        ASSERT_TRUE(ArriveAt(eUI::Lobby));
    }
    static int Members() {
        const auto& party = User::aParty[eParty::Normal]->m_aParty[0]->m_aMember;
        // A place with serial 0 is empty.
        return static_cast<int>(
            std::ranges::count_if(party, [](auto& member) { return member->serial != 0; }));
    }
    static int Mission() { return User::QuestInfo[eQuestType::Mission_0].front()->m_Data.byStep; }
    static auto Everything() {
        // Gathered in one value, so that a single comparison covers it all.
        return std::tuple(User::data.nMoney, User::data.nExp, User::GetUnitCnt(), Members(), Mission(),
                          User::m_GuildInfo.m_szGuildName);
    }
};

}

TEST_F(BeginnerTripTest, FirstDayIsThereOnTheNext) {
    Program server(ServeTheTaught);
    Main::OpenFirstScene();
    ASSERT_TRUE(Way::Go(Way::NewPlayer));
    ComeToTheLobby();
    WinFirstStage();

    // His first mission was that.
    int nGold = User::data.nMoney;
    Press(eCmd::TUI_TogglePopupMenu);
    Press(eCmd::MU_OpenMission);
    Press(eCmd::MU_GetReward);
    ASSERT_TRUE(AdvanceUntil([] { return Mission() == 1; }));
    EXPECT_GT(User::data.nMoney, nGold);
    Touch(eCmd::CloseReward);
    Press(eCmd::MU_MissionClose);

    // Somebody joins him for nothing.
    int nHeroes = User::GetUnitCnt();
    CpUI_Lobby::UpdatePanel_Pos(CpUI_Lobby::eOpenIcon::Store);
    AdvanceFor(1);
    Press(eCmd::OpenStore, eStore::GHero);
    Press(eCmd::SelectStore, 2);
    ASSERT_TRUE(AdvanceUntil([&] { return User::GetUnitCnt() == nHeroes + 1; }));
    Touch(eCmd::ST_SkipStoreResult);
    Touch(eCmd::CloseStoreReward);
    Press(eCmd::Return);
    Press(eCmd::ToParty);
    Press(eCmd::PT_EditParty);
    Press(eCmd::PT_AutoParty);
    Press(eCmd::PT_ApplyEditParty);
    // The party had room for everybody: those he began with and the one who has just joined.
    EXPECT_EQ(Members(), nHeroes + 1);
    Press(eCmd::Return);

    // A guild takes him, and he is there.
    Press(eCmd::GD_Open);
    Touch(eCmd::GD_Join, 2);
    ASSERT_TRUE(AdvanceUntil(Guild::IsGuild));
    AdvanceFor(1);
    // The same command that offered him guilds to join now opens the window of his own.
    Press(eCmd::GD_Open);
    ASSERT_TRUE(AdvanceUntil(CpUI_LobbyGuild::IsShow));
    Press(eCmd::GD_MGR_Open);
    Press(eCmd::GD_MGR_Open, CpUI_Guild_Manager::eUIGuildManager::Attend);
    Press(eCmd::GD_Attend);
    EXPECT_TRUE(AdvanceUntil([] { return Guild::GetMyGuildInfo()->byAttend == 1; }));
    Press(eCmd::Return);
    Press(eCmd::Return);

    // Noted only after the last change, or the comparison after the login would fail.
    auto owned = Everything();
    ASSERT_TRUE(Way::Go(Way::LogOutAndInAgain));
    ComeToTheLobby();
    EXPECT_EQ(Everything(), owned);
}
