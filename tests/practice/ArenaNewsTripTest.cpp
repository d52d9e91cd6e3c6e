/*
 * Two trips through the windows around the arena, played by touch against the practice server: one
 * reads rankings and past fights, the other wins a fight and collects what the season and a new
 * class give. Both go in through EnterArena. LookAt opens one player's window from the list on
 * show and closes it again, so a list must be open before it is called.
 */
#include "arena/BattleArena.h"
#include "arena/CpUI_Area_BattleArena.h"
#include "arena/CpUI_BattleArena_Efx.h"
#include "arena/CpUI_BattleArena_Rank.h"
#include "arena/CpUI_BattleArena_Record.h"
#include "arena/CpUI_BattleArena_UserInfo.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/NewAlram.h"
#include "player/model/CGift.h"
#include "player/model/CItem.h"
#include "practice/StageTrip.h"
#include "ui/MsgBox.h"

// Who is who in the arena, and what it gives, by touch alone.

namespace {

class ArenaNewsTripTest : public StageTripTest {
protected:
    static constexpr int FirstRow = 2; // of a list; those before it wait above

    void EnterArena() {
        CpUI_Lobby::UpdatePanel_Pos(CpUI_Lobby::eOpenIcon::BattleArena); // he walks there
        AdvanceFor(1);
        Press(eCmd::ToBattleArena);
        ASSERT_TRUE(ArriveAt(eUI::BattleArena));
    }
    // Looks at somebody in the open list, and puts him away again.
    std::string LookAt(int nRow) {
        // Row 0 is the first player on show: LookAt(1) touches index 3, the second one.
        Touch(eCmd::BA_Show_UserInfo, FirstRow + nRow);
        EXPECT_TRUE(AdvanceUntil(CpUI_BattleArena_UserInfo::IsShow));
        const CBAUserInfo& player = BattleArena::m_BAUserInfo;
        for (int nParty = 0; nParty < 3; ++nParty)
            EXPECT_TRUE(player.m_Party.m_aParty[nParty]->Leader()->equip[0]->IsValid()) << nParty;
        Press(eCmd::BA_Close_UserInfo);
        return player.strName;
    }
};

}

TEST_F(ArenaNewsTripTest, PlayerReadsWhoIsAheadAndWhoHasAttackedHim) {
    Program server(Serve);
    Start(Way::NewPlayer);
    EXPECT_TRUE(NewAlram::BattleArena);
    EnterArena();

    Press(eCmd::BA_Show_Ranking);
    EXPECT_EQ(LookAt(1), "Corisande");
    Press(eCmd::BA_Close_Ranking);

    Press(eCmd::BA_Show_Season_Rank);
    EXPECT_EQ(LookAt(1), "Halvard");
    Press(eCmd::BA_Close_Ranking);

    Press(eCmd::BA_Show_Record);
    EXPECT_EQ(LookAt(0), "Oswin");
    // The flag has been up since the start and must be down once the record of fights has been
    // read.
    EXPECT_FALSE(NewAlram::BattleArena);
    Press(eCmd::BA_Close_Record);

    Press(eCmd::AM_OpenBattleArenaUI);
    Press(eCmd::AM_OpenBattleArenaUI, 3);
    Press(eCmd::Return);
    // One step back closes only the window over the arena, and the arena itself stays.
    EXPECT_FALSE(CpUI_Area_BattleArena::m_This);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::BattleArena);
}

TEST_F(ArenaNewsTripTest, PlayerRisesAClassAndIsRewarded) {
    Program server(Serve);
    Start(Way::NewPlayer);
    EnterArena();
    // Counted before the first claim, as both gifts are measured against it: one more after the
    // season's, two more after that of the new class.
    std::size_t nGifts = User::GiftList.size();
    Press(eCmd::BA_Req_SeasonGift);
    Press(eCmd::Event_ProcTutorial);
    EXPECT_EQ(User::BattleArenaData.bySeasonRewardState, 0);
    EXPECT_TRUE(AdvanceUntil([&] { return User::GiftList.size() == nGifts + 1; }));

    int nOldClass = User::data.byBattleArena_Class;
    Press(eCmd::BA_Show_Preview);
    Press(eCmd::EnterBattleArena);
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::BattleArena_Win);
    // A better class has a smaller number, so he rises when it falls.
    EXPECT_LT(int(User::data.byBattleArena_Class), nOldClass);
    Touch(eCmd::ToBattleArena);
    ASSERT_TRUE(ArriveAt(eUI::BattleArena));

    ASSERT_TRUE(CpUI_BattleArena_Efx::IsShow());
    Press(eCmd::BA_GradeUpReward);
    EXPECT_FALSE(CpUI_BattleArena_Efx::IsShow());
    ASSERT_TRUE(MsgBox::m_This);
    EXPECT_EQ(MsgBox::m_This->label_arena_grade->Text(),
              BattleArena::GetArenaClassString(eBA_Class(int(User::data.byBattleArena_Class))));
    Press(eCmd::Event_ProcTutorial);
    EXPECT_EQ(User::GiftList.size(), nGifts + 2);
}
