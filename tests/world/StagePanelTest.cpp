/*
 * Checks the panels that describe a stage: the one for entering it, the sign with its last reward
 * or the place where an item is found, and the first step into the stage. The fixture makes an
 * area numbered 3 with its stages and table rows; the tests change a row, have a panel draw itself
 * and look at what is visible. One panel serves all cases of a test, so each drawing also has to
 * clear away what the last one left. Only the last test needs a server.
 */
#include "battle/Stage.h"
#include "core/resources/ResourceMgr.h"
#include "net/protocol/Friend.h"
#include "party/Party.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_StageEnter_Info.h"
#include "world/CpUI_StageInfo.h"
#include "world/CpUI_WorldMap.h"

namespace {

// An area of twelve stages, all of them open.
class StagePanelTest : public PlayerWindowTest {
protected:
    StagePanelTest() {
        m_Area.areaNumber = 3;
        User::CurArea = Shared<CArea>::Make();
        User::CurArea->tbl = &m_Area;
        // Codes run from Stage3000 to Stage3011 while wIdx counts from 1, so Stage3004 has index
        // 4, wIdx 5 and is shown as 3 - 5.
        for (int i = 0; i < 12; ++i) {
            m_aCode[i] = fmt::format("Stage30{:02}", i);
            m_aTbl[i] = {.wIdx = std::uint16_t(i + 1), .Code = m_aCode[i], .nDungeonExp = 100};
            m_aTbl[i].Name[eLanguage::KR] = "Road";
            auto stage = Shared<CStage>::Make();
            stage->code = m_aCode[i];
            stage->bUnlock = true;
            stage->tbl = &m_aTbl[i];
            User::CurArea->aStage.push_back(stage);
        }
    }
    // Every call makes a new panel from the template and hangs it under the normal windows.
    template <class Panel> static Ref<Panel> Open(std::string_view strTemplate) {
        Ref<Object> panel = ResourceMgr::Instantiate("UI", strTemplate, eLoadType::AssetBundle);
        panel->SetParent(UIMgr::UINormal());
        return panel->Get<Panel>();
    }

    CAreaData m_Area;
    Array<std::string, 12> m_aCode;
    Array<CStageData, 12> m_aTbl;
};

}

TEST_F(StagePanelTest, PanelSaysWhichStageItIsAndWhatIsThere) {
    auto panel = Open<CpUI_StageEnter_Info>("pf_WorldMap_StageInfo");
    // The second hero is unknown and the second item is "-1", so the place in the middle stays
    // empty. The third pair keeps its own place and doesn't move up, hence "11 00 11".
    m_aTbl[8].aMobIcon = {"Knight", "Nobody", "Archer"};
    m_aTbl[8].aItemIcon = {"Sword", "-1", "Ring"};
    m_aTbl[8].nDungeonExp = 0;
    // Index 8 is the ninth stage, index 9 the boss. The boss comes second because its row has no
    // icons, which shows that those of the stage before are gone.
    for (int nStage : {8, 9}) {
        Stage::m_Stage = User::CurArea->aStage[nStage];
        panel->UpdateUI(false);
        EXPECT_EQ(panel->m_ulStageName->Text(),
                  nStage == 9 ? "[FFFFFF]3-BOSS [ffaa00]Road" : "[FFFFFF]3-9 [ffaa00]Road");
        std::string strShown;
        for (int i = 0; i < 5; ++i)
            strShown += fmt::format("{:d}{:d} ", panel->m_RewardUnit[i]->Owner().IsActiveSelf(),
                                    panel->m_RewardItem[i]->Owner().IsActiveSelf());
        EXPECT_EQ(strShown, nStage == 8 ? "11 00 11 00 00 " : "00 00 00 00 00 ");
    }
}

TEST_F(StagePanelTest, LastRewardIsAHeroOrAnItemOrNothing) {
    // A hero appears only if his code is known. All rewards have a count of 3, but the sword is
    // shown without it; coins appear as an item, and a gacha as nothing.
    struct {
        eRewardType type;
        std::string_view strCode;
        bool bHero, bItem;
        std::string_view strCount;
    } cases[] = {
        {eRewardType::Unit, "Knight", true, false, ""},  {eRewardType::Item, "Sword", false, true, ""},
        {eRewardType::Item, "Ring", false, true, "3"},   {eRewardType::GCoin, "Potion", false, true, "3"},
        {eRewardType::Gacha, "Sword", false, false, ""}, {eRewardType::Unit, "Nobody", false, false, ""},
    };
    auto sign = Open<CpUI_StageInfo>("pf_WorldMap_StageSlot");
    for (const auto& c : cases) {
        sign->GetMaxRewardTex({.nMaxlv_Kind = c.type, .Maxlv_Code = c.strCode, .nMaxlv_Count = 3}, false);
        EXPECT_EQ(sign->m_RewardMaxUnit->Owner().IsActiveSelf(), c.bHero) << c.strCode;
        EXPECT_EQ(sign->m_RewardMaxItem->Owner().IsActiveSelf(), c.bItem) << c.strCode;
        // The count means something only where an item is shown; a hidden one may keep its old
        // text.
        EXPECT_TRUE(!c.bItem || sign->m_RewardMaxItem->m_Count->Text() == c.strCount) << c.strCode;
    }
}

TEST_F(StagePanelTest, SignSaysWhereAnItemIsFound) {
    // A code that isn't in the table hides the sign. For Endless the code is a picture and the
    // sign stays without a number, while Make has no place to show at all.
    struct {
        eQuestNaviType type;
        std::string_view strCode, strNumber;
        bool bShown;
    } cases[] = {
        {eQuestNaviType::Stage, "Stage3004", "[-]3 - 5", true},
        {eQuestNaviType::Stage, "Stage3009", "[-]3 - BOSS", true},
        {eQuestNaviType::Stage, "Stage9999", "", false},
        {eQuestNaviType::Endless, "icon_question", "", true},
        {eQuestNaviType::Make, "", "", false},
    };
    // The way to a stage leads from its code through this table to its wIdx, and then to the area
    // in User::aArea that has it, so the numbers must agree with those of the fixture.
    LoadTable("StageData", "wIdx\tCode\n5\tStage3004\n10\tStage3009\n");
    m_Area.nIdx = 1;
    User::aArea = {User::CurArea};
    auto sign = Open<CpUI_StageInfo>("pf_WorldMap_StageSlot");
    for (const auto& c : cases) {
        sign->UpdateUI_ExploreInfo(c.type, c.strCode);
        EXPECT_EQ(sign->Owner().IsActiveSelf(), c.bShown) << c.strCode;
        EXPECT_TRUE(!c.bShown || sign->m_ulNumber->Text() == c.strNumber) << sign->m_ulNumber->Text();
    }
}

TEST_F(StagePanelTest, WayIntoAStageBeginsWithThoseWhoCouldComeAlong) {
    Peer server;
    server.Connect(LINE::GAME);
    server.Rest();
    const Shared<CArea> area = User::CurArea;
    User::aArea = {area};
    // A copy, so the stage in the area can't be found by comparing the objects.
    Stage::m_Stage = Shared<CStage>::Make(*area->aStage[4]);
    // Two reasons to be turned away, one after the other: first the map is blocked, then the stage
    // is locked. Neither may send anything.
    CpUI_WorldMap::m_bBlock = true;
    Cmd_AM_ClickMission(0);
    EXPECT_TRUE(MsgBox::bShow());
    CpUI_WorldMap::m_bBlock = false;
    area->aStage[4]->bUnlock = false;
    Cmd_AM_ClickMission(0);
    EXPECT_EQ(server.Rest(), List<std::string>());

    area->aStage[4]->bUnlock = true;
    // The click has to lead back to the area that contains the stage; the index 4 is counted
    // there, and the request carries its wIdx, 5.
    User::CurArea = Shared<CArea>::Make(); // the map shows where he was last
    Cmd_AM_ClickMission(0);
    EXPECT_EQ(User::CurArea, area);
    EXPECT_EQ(Party::m_nCurrentStageIndex, 4);
    EXPECT_EQ(server.Expect<EXPLORER_INFO_REQ_C_TO_S>().wStageIdx, 5);
}
