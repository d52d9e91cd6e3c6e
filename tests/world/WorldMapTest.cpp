/*
 * Checks the world map with the real tables and a sample player: walking from area to area,
 * difficulties, ships, gifts, the signs at the stages and the leader's figure. A test changes the
 * player's data first and opens the map afterwards, since the map draws what it finds when it
 * opens. User::CurArea tells where the map stands. Codes of areas carry the difficulty in their
 * letter, N, H or L in this order, and the same number means the same area in each. Answers of the
 * server come from a Peer or directly through Come.
 */
#include "world/WorldMap.h"
#include "battle/Stage.h"
#include "battle/units/UnitMgr.h"
#include "content/OpenContent.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "player/model/CPartyInfo.h"
#include "practice/Enter.h"
#include "scenes/CpUI_Loading.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/WindowTest.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_StageInfo.h"
#include "world/CpUI_WorldMap.h"

namespace {

// The sample player, who has come some way in the first difficulty, looks at the map.
class WorldMapTest : public GameTest {
protected:
    // The tables have to be there before the player enters, because his areas and stages point to
    // their rows.
    WorldMapTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        EnterAsSamplePlayer();
    }
    static void Press(eCmd command, int nValue = 0) { Windows::Press(command, nValue); }
    static const std::string& Open(std::string_view strArea = {}) {
        // With an empty code the map chooses the area itself; any other code is the one it opens.
        // Set before the window is shown, as it is read then.
        WorldMap::m_strCurAreaCode = strArea;
        UIMgr::Show(eUI::World);
        return User::CurArea->code;
    }
    static CpUI_WorldMap& Map() { return *CpUI_WorldMap::m_This; }
    static CStage& StageOf(std::string_view strArea, int nStage) {
        return *User::GetArea(strArea)->aStage[nStage];
    }
    // Three stars in every stage make the gift of an area ready to be taken.
    static void SetStars(std::string_view strArea, int nStars) {
        for (const Shared<CStage>& stage : User::GetArea(strArea)->aStage) stage->m_Data.byRank = nStars;
    }
};

}

TEST_F(WorldMapTest, PlayerGoesAboutTheWorldByTouches) {
    // With its first area closed the third difficulty counts as not reached, which the choice of 2
    // further down relies on.
    User::GetArea("AreaL0000")->bUnlock = StageOf("AreaL0000", 0).bUnlock = false;
    Peer server;
    server.Connect(LINE::GAME);
    UIMgr::Show(eUI::Lobby);
    Press(eCmd::ToArea);
    ASSERT_TRUE(AdvanceUntil([] { return CpUI_WorldMap::IsShow() && !CpUI_Loading::IsShow(); }));
    AdvanceFor(1); // the loading picture fades

    EXPECT_EQ(User::CurArea->code, "AreaH0005");
    Press(eCmd::AM_ToggleDifficultLv);
    Press(eCmd::AM_SelectDifficultLv, 0);
    List<std::string> seen;
    // The player came from AreaH0005 and so stands in AreaN0005 now. The first step goes round to
    // AreaN0000, and the sixth ends where he began.
    for (int i = 0; i < 6; ++i) {
        Press(eCmd::AM_NextArea);
        seen.push_back(User::CurArea->code);
    }
    EXPECT_EQ(seen, (List<std::string>{"AreaN0000", "AreaN0001", "AreaN0002", "AreaN0003", "AreaN0004",
                                       "AreaN0005"}));
    Press(eCmd::AM_MoveWorld);
    EXPECT_TRUE(MsgBox::bShow()); // no ship sails yet
    MsgBox::Close(true);

    while (User::CurArea->code != "AreaN0001") Press(eCmd::AM_PrevArea);
    Press(eCmd::AM_ToggleDifficultLv);
    // A choice that can't be followed leaves the area as it is, but still closes the menu.
    Press(eCmd::AM_SelectDifficultLv, 2);
    EXPECT_EQ(User::CurArea->code, "AreaN0001"); // not reached yet
    EXPECT_FALSE(Map().m_goExpendMenu->IsActive());

    Press(eCmd::EnterMission, 2);
    EXPECT_TRUE(Map().m_goStageInfo->IsActive());
    EXPECT_EQ(Stage::m_Stage->code, "Stage2002");
    Press(eCmd::AM_CloseStageInfo);
    EXPECT_FALSE(Map().m_goStageInfo->IsActive());
    // The panel has now been closed by its own button; next come the way back, which must close
    // only the panel and not the map, and a visit to another window, after which it must not be
    // open again.
    Press(eCmd::EnterMission, 2);
    Cmd_Return();
    EXPECT_FALSE(Map().m_goStageInfo->IsActive());
    EXPECT_TRUE(CpUI_WorldMap::IsShow());
    UIMgr::Show(eUI::Quest);
    UIMgr::Return();
    EXPECT_TRUE(CpUI_WorldMap::IsShow());
    EXPECT_FALSE(Map().m_goStageInfo->IsActive());

    server.Rest();
    // The request names the area by its number, counted from 1: AreaN0001 is the second one.
    Press(eCmd::AM_Gift_Win, 1);
    Press(eCmd::AM_Get_Gift);
    EXPECT_EQ(server.Expect<AREA_GIFT_REQ_C_TO_S>().areaIdnx, 2);
    server.Send(AREA_GIFT_RES_S_TO_C());
    server.AdvanceUntilHandled();
    EXPECT_TRUE(MsgBox::bShow());
    MsgBox::Close(true);
    // Once the gift has been received, the same two touches must not ask for it again.
    Press(eCmd::AM_Gift_Win, 1);
    Press(eCmd::AM_Get_Gift);
    EXPECT_EQ(server.Rest(), List<std::string>());
}

TEST_F(WorldMapTest, GiftBelongsToTheAreaForWhichItWasAsked) {
    for (std::string_view area : {"AreaN0000", "AreaN0001", "AreaN0002"}) SetStars(area, 3);
    // Asks in one area, goes on to the next and only then lets the answer come. It returns the
    // gifts received so far, one bit for each area, so the second area gives 2. A refusal, any
    // result but 0, leaves the bits alone.
    auto take = [](std::string_view strArea, int nResult) {
        Open(strArea);
        WorldMap::Get_Gift();
        WorldMap::NextArea();
        AREA_GIFT_RES_S_TO_C res;
        res.nResult = nResult;
        Come(res);
        return std::int64_t(User::data.m_nClearGiftInfo);
    };
    EXPECT_EQ(take("AreaN0001", 1), 0);
    EXPECT_EQ(take("AreaN0001", 0), 2);
    EXPECT_EQ(WorldMap::m_eGfitState, WorldMap::eGiftState::Possible); // that of the next area
}

TEST_F(WorldMapTest, GiftThatComesInTownLeavesTheMapAlone) {
    SetStars("AreaN0001", 3);
    Open("AreaN0001");
    WorldMap::Get_Gift();
    UIMgr::Show(eUI::Lobby);
    // In town no area is chosen. The answer must set the bit nevertheless, and must neither need
    // an area nor choose one.
    User::CurArea = nullptr;
    Come(AREA_GIFT_RES_S_TO_C());
    EXPECT_EQ(User::data.m_nClearGiftInfo, 2);
    EXPECT_FALSE(User::CurArea);
}

TEST_F(WorldMapTest, MapOpensWhereThePlayerWas) {
    std::string strFurthest = User::GetArea(WorldMap::Get_CanMaxAreaIdx())->code;
    EXPECT_EQ(Open(), strFurthest);
    Open("AreaN0001");
    UIMgr::Show(eUI::Lobby);
    EXPECT_EQ(Open(), strFurthest); // he has only looked

    Open("AreaN0001");
    // Only this call makes an area the one to return to. The look at AreaN0000 that follows
    // doesn't replace it.
    WorldMap::Save_UserAreaIdx(); // now he has played there
    Open("AreaN0000");
    UIMgr::Show(eUI::Lobby);
    EXPECT_EQ(Open(), "AreaN0001");

    Open("AreaN0000");
    EnterAsSamplePlayer(); // the game has been started anew
    // The window is shown directly here, since Open would overwrite the area code with an empty
    // one. Expected is AreaN0000, where he looked last, and not AreaN0001, where he played.
    UIMgr::Show(eUI::Lobby);
    UIMgr::Show(eUI::World);
    EXPECT_EQ(User::CurArea->code, "AreaN0000");
}

TEST_F(WorldMapTest, LastAreaIsPassedOverUntilThePlayerComesThereBySea) {
    // Opens the map at one area, takes a single step and tells where it has led.
    auto pass = [](std::string_view strFrom, void (*go)()) {
        Open(strFrom);
        go();
        return User::CurArea->code;
    };
    EXPECT_EQ(pass("AreaL0005", WorldMap::NextArea), "AreaL0000");
    EXPECT_EQ(pass("AreaL0000", WorldMap::PrevArea), "AreaL0005");
    // With the tenth stage of AreaL0010 won, AreaL0006 becomes part of the round. Before that
    // AreaL0005 and AreaL0000 are neighbours in both directions.
    StageOf("AreaL0010", 9).m_Data.byBossClear = 1;
    EXPECT_EQ(pass("AreaL0005", WorldMap::NextArea), "AreaL0006");
    EXPECT_EQ(pass("AreaL0000", WorldMap::PrevArea), "AreaL0006");
}

TEST_F(WorldMapTest, ShipsGoOverTheSeaAndBack) {
    Open("AreaL0005");
    // The boss of AreaL0005 opens the way over the sea, which leads to AreaL0007 and shows the
    // second background instead of the first.
    StageOf("AreaL0005", 9).m_Data.byBossClear = 1;
    Press(eCmd::AM_MoveWorld);
    EXPECT_EQ(User::CurArea->code, "AreaL0007");
    EXPECT_TRUE(Map().m_goBGTex2->IsActive() && !Map().m_goBGTex->IsActive());
    Press(eCmd::AM_ToValcrest);
    EXPECT_EQ(User::CurArea->code, "AreaL0005");
    Press(eCmd::AM_MoveWorld);
    // From now on the ship back lands one area further, in AreaL0006.
    StageOf("AreaL0006", 0).m_Data.byBossClear = 1;
    Press(eCmd::AM_ToValcrest);
    EXPECT_EQ(User::CurArea->code, "AreaL0006");
}

TEST_F(WorldMapTest, DifficultyShowsTheSameAreaOnceItIsReached) {
    // Every case starts at AreaN0001. It is enough that the first area of a difficulty is open:
    // with AreaH0000 as the furthest, choice 1 already shows AreaH0001. If even that one is
    // closed, the map stays where it is.
    struct {
        std::string_view strFurthest;
        int nChoice;
        std::string_view strShown;
    } cases[] = {
        {"AreaN0005", 0, "AreaN0001"}, {"AreaN0005", 1, "AreaN0001"}, {"AreaN0005", 2, "AreaN0001"},
        {"AreaH0000", 1, "AreaH0001"}, {"AreaH0000", 2, "AreaN0001"}, {"AreaL0000", 2, "AreaL0001"},
    };
    for (const auto& c : cases) {
        // Closes areas as well as opening them, so nothing of the case before remains.
        for (const Shared<CArea>& area : User::aArea)
            area->bUnlock = area->tbl->nIdx <= User::GetArea(c.strFurthest)->tbl->nIdx;
        Open("AreaN0001");
        // Opens the menu, so that the check below can see it closed by every choice, even one that
        // changes nothing.
        CpUI_WorldMap::Show_StageToggle();
        CpUI_WorldMap::SelectDifficultLv(c.nChoice);
        EXPECT_EQ(User::CurArea->code, c.strShown) << c.strFurthest << " " << c.nChoice;
        EXPECT_FALSE(Map().m_goExpendMenu->IsActive());
    }
}

TEST_F(WorldMapTest, SignsSayHowFarThePlayerIsInEachStage) {
    // Full level and full experience together: the sign shows the reward instead of the usual
    // information.
    CStage& full = StageOf("AreaN0000", 1);
    full.m_Data.byLevel = full.tbl->nLimitLv;
    full.m_Data.wExp = full.tbl->nDungeonExp;
    // More stars than there are pictures for; the sign has to fall back on the one without stars.
    StageOf("AreaN0000", 2).m_Data.byRank = 7;
    StageOf("AreaN0000", 3).bUnlock = false;
    // The map has two sets of signs and shows one of them. The area is cut or filled to the given
    // number of stages, and the set in use is returned.
    auto signs = [](int nStages) {
        User::GetArea("AreaN0000")->aStage.resize(nStages);
        Open("AreaN0000");
        return Map().m_StageInfo[Map().m_goStage[0]->IsActive() ? 0 : 1];
    };
    // Kept because resize throws away the stages that are cut off.
    List<Shared<CStage>> all = User::GetArea("AreaN0000")->aStage;
    auto shown = signs(10);
    EXPECT_EQ(shown[0]->m_ulNumber->Text(), "[FFFFFF]1-1");
    EXPECT_TRUE(shown[1]->m_goReward->IsActive() && !shown[1]->m_goStageInfo->IsActive());
    EXPECT_EQ(shown[2]->m_usStageRank->PictureName(), "Img_RN_StageStar_00");
    EXPECT_EQ(shown[3]->m_ulNumber->Text(), "[AAAAAA]1-4");
    EXPECT_EQ(shown[9]->m_ulNumber->Text(), "[FFFFFF]BOSS");

    shown = signs(3);
    // The boss is the last stage of an area, whatever its number. With three stages it is the
    // third, and the signs behind it are hidden.
    EXPECT_EQ(shown[2]->m_ulNumber->Text(), "[FFFFFF]BOSS");
    EXPECT_FALSE(shown[3]->Owner().IsActive());

    // There is room for ten.
    User::GetArea("AreaN0000")->aStage = all;
    for (int i = 0; i < 5; ++i) User::GetArea("AreaN0000")->aStage.push_back(all[i]);
    EXPECT_EQ(signs(15)[9]->m_ulNumber->Text(), "[FFFFFF]1-10");
}

TEST_F(WorldMapTest, LeaderStandsAtTheStageThatWasPlayedLast) {
    // Exactly one child: the figure is there, and none has been left over from an earlier opening.
    // The extra frame gives it time to appear or to go.
    auto stands = [this](std::string_view strArea) {
        Open(strArea);
        Advance();
        return Map().m_goMyInfo->ChildCount() == 1;
    };
    WorldMap::Save_LastPlayStage(StageOf("AreaN0000", 4).tbl->wIdx);
    EXPECT_TRUE(stands("AreaN0000"));
    // The figure stands 20 below the middle of its stage, the fifth one of area 1.
    EXPECT_EQ(Vec2(Map().m_goMyInfo->Position()), Vec2(CpUI_WorldMap::GetStagePos(1, 4)) - Vec2(0, 20));
    EXPECT_FALSE(stands("AreaN0001"));
    EXPECT_TRUE(stands("AreaN0000"));

    UIMgr::Show(eUI::Lobby);
    EXPECT_TRUE(UnitMgr::Units().empty());
    // An index beyond the parties gives no leader; the map must open all the same, only without
    // the figure.
    User::aParty[eParty::Normal]->m_byCurPartyIdx = 9; // whatever the server says
    EXPECT_FALSE(stands("AreaN0000"));
}
