/*
 * Plays through the ways a hero or pet grows: feeding, evolution, succession and transcendence. A
 * test usually opens a screen for a unit of the sample player, presses commands, agrees to the
 * questions, and lets the practice server answer the request that was sent; only when that reply
 * is handed to the game do the units, money and items change. Much is checked on the way: which
 * refusal comes first, what a question warns of, and what a late reply may still do. Growth shares
 * the chosen unit among the screens, so a choice made on one shows on the next. A few tests call
 * the calculations directly with tables of cases.
 */
#include "battle/stage/Requests.h"
#include "core/Def.h"
#include "heroes/CpUI_GrowthPair.h"
#include "heroes/CpUI_UnitEvolution.h"
#include "heroes/CpUI_UnitUpgrade.h"
#include "heroes/LevelFromExp.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitProfile.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "party/EditParty.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "practice/Answers.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/SampleTest.h"
#include "support/Sounds.h"
#include "tooltips/TooltipExplore.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "tour/Lessons.h"
#include "ui/CpUI_SelectBox.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

// The sample player's heroes and pets grow in all ways but enchanting.
class GrowthTest : public SampleTest {
protected:
    GrowthTest() {
        server.Connect(LINE::GAME);
        server.TakeRest();
    }

    // Looks among the heroes first, then the pets, and returns an empty pointer when no valid unit
    // has the code. Since evolution changes the code, a unit that has evolved is no longer found
    // by its old one; tests that need it afterwards keep the pointer from before.
    static Shared<CUnitInfo> Find(std::string_view strCode) {
        for (const auto& units : {User::m_aUnit, User::m_aPet})
            for (const Shared<CUnitInfo>& unit : units)
                if (unit->IsValid() && unit->tbl->Code == strCode) return unit;
        return {};
    }
    // The unit must exist, as it is dereferenced at once. Choice and kind are set before the
    // command, so that the screen opens on this unit; nState picks the tab.
    Shared<CUnitInfo> Open(eCmd screen, std::string_view strWho, int nState = 0) {
        Shared<CUnitInfo> unit = Find(strWho);
        Growth::Choose(unit->data.Serial);
        Growth::SetKind(unit->tbl->unitDataType);
        CpCmd::ProcessCmd(screen, std::array{nState});
        AdvanceFor(0.35f); // before the next press counts
        return unit;
    }
    // Also until a list that has closed up can be touched again
    void Press(eCmd command, int nValue = 0) {
        // The base class does the press; the wait is added here so that the next press isn't
        // swallowed.
        SampleTest::Press(command, nValue);
        AdvanceFor(0.3f);
    }
    // What a press makes the game say; empty when it says nothing.
    std::string Try(eCmd command, int nValue = 0) {
        // A box left from an earlier press is closed first, so the text returned can only come
        // from this one.
        MsgBox::Close(true);
        Press(command, nValue);
        return MsgBox::bShow() ? MsgBox::m_This->m_Msg->Text() : "";
    }
    // To what the game asks.
    void Agree() {
        // Presses the left button of the open box. When a second question follows, it must be
        // agreed to by itself.
        Tap(MsgBox::Getbutton(MsgBox::eButton::Left));
        AdvanceFor(0.5f);
    }
    static std::string Text(std::string_view strKey) { return std::string(KW::Get(strKey)); }
    // He wears a weapon with a card in it. What is said of that before he leaves.
    static std::string Arm(CUnitInfo& leaver) {
        // Card and weapon are set right in the hero's equipment, without the player's inventory.
        // The text returned is the line that later stands before the question.
        leaver.equip[0]->m_Tbl = ItemTbl::GetData("WeapM0000");
        leaver.equip[0]->m_aCard[0]->m_Tbl = ItemTbl::GetData("CardHa002");
        return "Cards would be lost, too: The Oath (Gilded) ★★★\n";
    }
    // A ring, since the last question.
    static void PutOn(CUnitInfo& leaver) { leaver.data.Equip[int(eEquipSlot::Ring)] = 4'711; }
    // What the practice server says to the request that has just been sent.
    template <class Request, class Reply> Reply Answer() {
        // Takes the request the game has sent, fails if it is another one, and returns the first
        // reply of the practice server. Nothing has changed in the game yet: the caller still has
        // to pass the reply to Come, and may do something else before.
        return Answers::To(PACKET(server.Expect<Request>())).front().template As<Reply>();
    }

    // A row holds for the moment only, because the list closes up when someone is chosen. The unit
    // must be in the list; for one that isn't, the position past its end would be asked for.
    static int RowOf(std::string_view strCode) {
        auto& list = UnitUpgrade::m_InvenUnit;
        auto at = std::ranges::find_if(list, [&](auto& unit) { return unit->tbl->Code == strCode; });
        return CpUI_UnitUpgrade::m_This->m_CpUIList_Unit->GetListIdx(static_cast<int>(at - list.begin()));
    }

    Peer server;
};

}

TEST_F(GrowthTest, BackClosesWhatLiesOverTheEvolutionFirst) {
    Open(eCmd::UE_OpenUnitEvolution, "Hestrid03");
    Press(eCmd::UE_ClickMaterialItem);
    // This panel lies over the item's, so two returns are needed, and each must close just the
    // topmost one.
    Press(eCmd::TI_OpenExploreInfo);
    Cmd_Return();
    EXPECT_FALSE(TooltipExplore::IsShow());
    EXPECT_TRUE(TooltipItem::IsShow(eTTSide::Right));
    Cmd_Return();
    EXPECT_FALSE(TooltipItem::IsShow(eTTSide::Right));
    Press(eCmd::TU_ShowEvolutionTooltip, 1);
    Cmd_Return();
    EXPECT_FALSE(TooltipUnit::IsShow());
    EXPECT_EQ(UIMgr::CurUIState(), eUI::UnitEvolution);
}

TEST_F(GrowthTest, WhoShallEvolveIsChosenWhereTheEssenceLay) {
    Open(eCmd::UE_OpenUnitEvolution, "Hestrid03");
    Press(eCmd::UE_ClickMaterialItem);
    // The picker opens while the item's panel is still there. Choosing its first row must replace
    // Hestrid03 as the one to evolve.
    Press(eCmd::IUP_Open, 1);
    Press(eCmd::IUP_ClickUnitSlot, CpUI_InvenUnitPopUp::m_This->m_CpUIList->GetListIdx(0));
    EXPECT_NE(UnitEvolution::Base(), Find("Hestrid03"));
}

TEST_F(GrowthTest, ArrowLeadsFromASuccessBackToItsWindow) {
    Open(eCmd::US_OpenUnitSuccession, "Hestrid03");
    // The success is shown directly, without a request, since only the way back from it matters
    // here.
    CpUI_UnitSuccession::m_This->Celebrate(*Find("Hestrid03"), *Find("Hestrid04"));
    AdvanceFor(2);
    ASSERT_TRUE(CpUI_GrowthResult::IsAnyShown());
    Press(eCmd::Return);
    EXPECT_FALSE(CpUI_GrowthResult::IsAnyShown());
    EXPECT_EQ(UIMgr::CurUIState(), eUI::UnitSuccession);
}

// Feeding

TEST_F(GrowthTest, SlimesTeachAHero) {
    Shared<CUnitInfo> pupil = Open(eCmd::OpenUnitUpgrade, "Maristan0");
    int nHealth = int(pupil->aAbility[eAbility::Health_Max]), nMoney = User::data.nMoney;
    Press(eCmd::UU_SelectUnit, RowOf("MSlime002"));
    Press(eCmd::UU_SelectUnit, RowOf("WSlime001"));
    // Taking back the first one moves the second up, so WSlime001 is now in place 0.
    Press(eCmd::UU_UnSelectUnit, 0);
    EXPECT_EQ(UnitUpgrade::m_MaterialUnitList[0].Serial, Find("WSlime001")->data.Serial);
    // The row is looked up again: the slime has returned to the list, perhaps to another place.
    Press(eCmd::UU_SelectUnit, RowOf("MSlime002"));
    // The prices of both add up to 1650, which is also what the reply takes from the player's
    // gold.
    EXPECT_EQ(UnitUpgrade::AllFood().nGold, 550 + 1100);

    EXPECT_EQ(Try(eCmd::UpgradeUnit),
              "Precious: Metal Slime ★★★, Dew Slime ★★\n" + Text("STR_UNITUPGRADE_GO_ON"));
    Agree();
    // The reply is kept, because it is delivered again further down to play a late one.
    auto recv = Answer<UPGRADE_UNIT_REQ_C_TO_S, UPGRADE_UNIT_RES_S_TO_C>();
    Come(recv);
    EXPECT_GT(pupil->data.byLevel, 8);
    EXPECT_GT(int(pupil->aAbility[eAbility::Health_Max]), nHealth);
    EXPECT_EQ(User::data.nMoney, nMoney - 1650);
    EXPECT_FALSE(Find("MSlime002"));
    EXPECT_TRUE(AdvanceUntil([] { return CpUI_UnitUpgrade::IsResult(); }));
    Cmd_Return();
    // The result is up but its numbers are still counting, and a return at this moment must not
    // close it.
    EXPECT_TRUE(CpUI_UnitUpgrade::IsResult()) << "his new numbers are still to come";
    AdvanceFor(2);
    EXPECT_EQ(CpUI_UnitUpgrade::m_This->m_UIResult->m_aNext[0]->Text(), ToText(pupil->data.byLevel));
    // A volume of -1 stands for a sound that hasn't played, so anything from 0 up means it has.
    EXPECT_GE(VolumeOf("CharUpgrade_3"), 0);
    EXPECT_EQ(VolumeOf("UnitEvolution_success"), -1) << "training has a sound of its own";
    Press(eCmd::UU_CloseResult);
    EXPECT_FALSE(CpUI_UnitUpgrade::IsResult());

    UIMgr::Show(eUI::Lobby);
    Come(recv); // comes late
    // The same reply comes once in the lobby and once while another hero is chosen. In neither
    // case may a result window open for it.
    Open(eCmd::OpenUnitUpgrade, "Ilmarin01");
    Come(recv);
    AdvanceFor(5);
    EXPECT_FALSE(CpUI_UnitUpgrade::IsResult()) << "another hero has nothing to do with it";
}

TEST_F(GrowthTest, AQuickSecondTapFeedsNobodyElse) {
    Open(eCmd::OpenUnitUpgrade, "Maristan0");
    // The row is looked up once and kept on purpose: after the first tap someone else has moved
    // into it.
    int nRow = RowOf("MSlime002");
    int nFed = 0;
    // The second press comes while the list still closes up, first on the same row, then on the
    // one below. Either way just one place more may be filled: place 0 in the first round with 1
    // still empty, place 1 in the second with 2 still empty.
    for (int nNext : {nRow, nRow + 1}) { // all of them have moved up
        Tap(&Windows::Find(eCmd::UU_SelectUnit, nRow)->Owner());
        AdvanceFor(0.5f);
        Press(eCmd::UU_SelectUnit, nNext);
        EXPECT_NE(UnitUpgrade::m_MaterialUnitList[nFed++].Serial, 0);
        EXPECT_EQ(UnitUpgrade::m_MaterialUnitList[nFed].Serial, 0);
    }
    EXPECT_EQ(UnitUpgrade::m_MaterialUnitList[0].Serial, Find("MSlime002")->data.Serial);
}

TEST_F(GrowthTest, ALightShinesBehindEverySuccess) {
    Shared<CUnitInfo> hero = Open(eCmd::OpenUnitUpgrade, "Maristan0");
    const Ref<CpUI_GrowthResult>& result = CpUI_UnitUpgrade::m_This->m_Result;
    // The second round shows that hiding the result doesn't keep the next one from having its
    // light.
    for (int nSuccess = 1; nSuccess <= 2; ++nSuccess) {
        result->Show(hero->tbl, eCmd::UU_CloseResult);
        // Eleven seconds later the effect must still be there, so it can't be one that plays once
        // and goes.
        AdvanceFor(11);
        EXPECT_FALSE(result->m_UnitRoot->Children().empty()) << nSuccess;
        result->Hide();
        AdvanceFor(1);
    }
}

TEST_F(GrowthTest, NewHeroesStandBeforeOldSlimes) {
    Shared<CUnitInfo> hero = Find("Wickett00");
    // Later dates come first in the list, so this puts the hero ahead of the slime.
    hero->data.tDate += 1'000'000;
    Open(eCmd::OpenUnitUpgrade, "Maristan0");
    auto place = [](const Shared<CUnitInfo>& unit) {
        // Gives the place in the list as an iterator; comparing two of them tells who stands
        // first.
        return std::ranges::find(UnitUpgrade::m_InvenUnit, unit);
    };
    EXPECT_LT(place(hero), place(Find("MSlime002")));
}

TEST_F(GrowthTest, ALessonLeadsThroughTheFirstTime) {
    using enum eTutorial_0;
    User::data.nTutorialQuater = 0;
    User::data.nTutorialInfo = Tutorial::Bits(Enter_Stage_0_0, Upgrade_Unit_1);
    // The newest unit heads the list. With a hero there, the lesson has to look for a slime and
    // can't just take the first row.
    Find("Wickett00")->data.tDate += 1'000'000; // he isn't the one to teach
    // Touches through the lesson. The pause before each touch gives the teacher's step time to
    // appear, and the one at the end lets the last touch take effect.
    auto listen = [this](int nTouches) {
        for (int i = 0; i < nTouches; ++i) {
            AdvanceFor(0.7f);
            Lessons::Listen();
        }
        AdvanceFor(0.4f);
    };
    UnitProfile::m_UnitInfo = Find("Maristan0");
    UIMgr::Show(eUI::UnitProfile);
    server.Expect<TUTORIAL_REQ_C_TO_S>();
    listen(2);
    ASSERT_EQ(UnitUpgrade::Target(), Find("Maristan0")) << "his panel has the button";
    server.Expect<TUTORIAL_REQ_C_TO_S>();
    listen(2); // what the teacher says, and the first slime
    EXPECT_EQ(User::GetUnit(UnitUpgrade::m_MaterialUnitList[0].Serial)->tbl->strBaseCode, "MSlime00");
    server.Expect<TUTORIAL_REQ_C_TO_S>();
    listen(1);
    // Presses the cancel buttons that are visible during the lesson. They must neither open the
    // question nor disturb the steps that follow.
    for (const Ref<CpCmd>& button : CpUI_UnitUpgrade::m_This->Owner().GetAllBelow<CpCmd>(Inactive::Skip))
        if (button->Cmd() == eCmd::UU_ResetUnit) Tap(&button->Owner());
    EXPECT_FALSE(MsgBox::bShow()) << "“Cancel” trains nobody";
    listen(1);
    Agree();
    Come(Answer<UPGRADE_UNIT_REQ_C_TO_S, UPGRADE_UNIT_RES_S_TO_C>());
    // This step is complete when the result appears, the one after it when the player closes the
    // result.
    EXPECT_TRUE(AdvanceUntil([] { return Tutorial::CheckTutorial(Upgrade_Unit_5); }));
    listen(1);
    AdvanceFor(1);
    Press(eCmd::UU_CloseResult);
    EXPECT_TRUE(Tutorial::CheckTutorial(Upgrade_Unit_6));
}

TEST_F(GrowthTest, WhoeverLeavesWhileHisHeroLearnsHasHadTheLesson) {
    using enum eTutorial_0;
    User::data.nTutorialQuater = 0;
    // The lesson stands in the middle, after the player has been led to the training.
    User::data.nTutorialInfo = Tutorial::Bits(Enter_Stage_0_0, Upgrade_Unit_4);
    Open(eCmd::OpenUnitUpgrade, "Maristan0");
    // Leaving the screen counts as the end of the lesson: its last step is marked, though no reply
    // has come and no result was seen.
    UIMgr::Show(eUI::Lobby);
    EXPECT_TRUE(Tutorial::CheckTutorial(Upgrade_Unit_9)) << "the next ones wait for it";
}

TEST_F(GrowthTest, WhoFightsOrStandsForThePlayerTeachesNobody) {
    Find("Mordet005")->data.tDate += 1000; // first in the list
    User::aParty[eParty::BattleArena] = {};
    Open(eCmd::OpenUnitUpgrade, "Ilmarin01");
    // Nobody has been chosen as food yet, which is refused before anything else.
    EXPECT_EQ(Try(eCmd::UpgradeUnit), Text("STR_MESSAGE_5"));
    // The party must be respected both with and without a party that is being edited, hence a
    // second round with m_TempParty emptied.
    for (bool bPartyWindowWasOpen : {true, false}) {
        if (!bPartyWindowWasOpen) Party::m_TempParty = {};
        UnitUpgrade::UpdateUI();
        Object& row = Windows::Find(eCmd::UU_SelectUnit, RowOf("Mordet005"))->Owner();
        EXPECT_TRUE(row.Get<CpUI_UnitSlot>()->m_party->Owner().IsActive());
        EXPECT_TRUE(
            Try(eCmd::UU_SelectUnit, RowOf("Mordet005")).starts_with("This hero fights in your party 1."));
    }
    User::m_GuildInfo.m_nLeaderUnitSerial = Find("TSlime000")->data.Serial;
    // Whoever leads for the guild is refused, while the next slime may be chosen and gives the
    // training a price.
    EXPECT_EQ(Try(eCmd::UU_SelectUnit, RowOf("TSlime000")), Text("STR_error_LeaderHero2"));
    EXPECT_EQ(Try(eCmd::UU_SelectUnit, RowOf("FSlime000")), "");
    User::SetMoney(eMoneyType::Gold, 219);
    EXPECT_EQ(Try(eCmd::UpgradeUnit), Text("HT_FRIEND_7_24"));
    // Eight at most, and none who can't teach him anything more
    for (int nSerial = 9001; nSerial <= 9007; ++nSerial) {
        // These seven join FSlime000, which was chosen above, and make the eight places full. They
        // are put into the list directly, as no rows are needed for them.
        User::AddUnit({.wIdx = Find("FSlime000")->data.wIdx, .Serial = I64(nSerial), .byLevel = U8(1)},
                      false);
        UnitUpgrade::m_MaterialUnitList.Put(nSerial);
    }
    // TSlime000 still leads for the guild, but the full list is what the player is told of first.
    EXPECT_EQ(Try(eCmd::UU_SelectUnit, RowOf("TSlime000")), Text("STR_UNITUPGRADE_WARNING2"));
    // With so much experience he can learn nothing more, and that message comes even before the
    // one about the full list.
    User::GetUnit(UnitUpgrade::m_lBaseUnit)->data.nExp = 10'000'000;
    EXPECT_EQ(Try(eCmd::UU_SelectUnit, RowOf("WSlime001")), Text("STR_MSG_UNITUPGRADE00"));
    // Not one of the refused presses may have sent a request.
    EXPECT_TRUE(server.TakeRest().empty());
}

TEST_F(GrowthTest, AdviceAfterADefeatLeadsToHeroes) {
    // The last kind looked at was pets; the advice must switch back to heroes by itself.
    Growth::SetKind(eUnitDataType::Pet);
    CpUI_Reward::m_eDefeat[0] = eDefeat::eUnitUpgrade;
    Stage::MoveToUI(0);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::UnitUpgrade);
    EXPECT_EQ(UnitUpgrade::m_eUpGradeUnit, UnitUpgrade::eUpGradeUnit::Unit);
}

TEST_F(GrowthTest, APetEatsSoManyPieces) {
    Shared<CUnitInfo> pet = Open(eCmd::OpenUnitUpgrade, "PetFox002");
    // The pointer is kept, because the stack leaves the list when all of it is chosen and comes
    // back when it is taken out.
    Shared<CItem> treats = UnitUpgrade::m_InvenItem[0];
    EXPECT_TRUE(std::ranges::all_of(UnitUpgrade::m_InvenItem, [](auto& item) {
        return item->m_Tbl->nExp > 0;
    })) << "what teaches it nothing would be lost";
    int nRow = CpUI_UnitUpgrade::m_This->m_CpUIList_Item->GetListIdx(0), nOwned = treats->m_Data.nCount;
    // The first round takes 3 of the stack, the second asks for 900 and is held to the number
    // owned.
    for (std::string_view strCount : {"3", "900"}) { // no more than there are
        Press(eCmd::UU_SelectUnit, nRow);
        CpUI_SelectBox::m_This->m_upInput->SetText(strCount);
        Press(eCmd::UU_SelectBox);
    }
    EXPECT_EQ(UnitUpgrade::m_MaterialItemList[0].nCnt, nOwned);
    EXPECT_NE(UnitUpgrade::m_InvenItem[0], treats);
    Press(eCmd::UU_UnSelectUnit, 0);
    EXPECT_EQ(UnitUpgrade::m_InvenItem[0], treats);

    Press(eCmd::IS_ClickSortBtn, 1);
    EXPECT_EQ(CpUI_UnitUpgrade::m_This->m_aSortBg[1]->PictureName(), "TabOn");
    eHighLow direction = InvenSort::m_Sort_Item_HighLow;
    UnitUpgrade::m_MaterialItemList.Add(treats->m_Data.Serial, 5);
    // A second press on the same sort button turns the order around. It also empties the food,
    // which is why the five pieces are put in again below.
    Press(eCmd::IS_ClickSortBtn, 1);
    EXPECT_NE(InvenSort::m_Sort_Item_HighLow, direction);
    EXPECT_TRUE(UnitUpgrade::m_MaterialItemList.IsEmpty());
    UnitUpgrade::m_MaterialItemList.Add(treats->m_Data.Serial, 5);
    Press(eCmd::UpgradeUnit);
    int nExp = pet->data.nExp;
    Come(Answer<UPGRADE_UNIT_REQ_C_TO_S, UPGRADE_UNIT_RES_S_TO_C>());
    // Each piece teaches its table's nExp, so five of them add five times that, and five leave the
    // stack.
    EXPECT_EQ(pet->data.nExp, nExp + 5 * treats->m_Tbl->nExp);
    EXPECT_EQ(treats->m_Data.nCount, nOwned - 5);
}

TEST_F(GrowthTest, ALevelIsReachedWithItsExperience) {
    // Made-up spans: level 1 goes from 10 to 20, level 2 from 20 to 30, and so on.
    auto tens = [](int nLevel) -> std::optional<LevelSpan> {
        return LevelSpan{nLevel * 10, nLevel * 10 + 10};
    };
    constexpr struct {
        int nExp, nLevel;
        // The share is how far he is within his level: 15 lies halfway from 10 to 20, so 0.5. The
        // upper end belongs to the next level, so 20 is level 2 with share 0. Level 4 is the last
        // one allowed here, and there the bar is full from its first point on: 40 and 900 both
        // give 1.
        float fShare;
    } cases[] = {{15, 1, 0.5f}, {19, 1, 0.9f}, {20, 2, 0}, {34, 3, 0.4f}, {40, 4, 1}, {900, 4, 1}};
    for (const auto& c : cases) {
        LevelReached reached = LevelFromExp(1, 4, c.nExp, tens);
        EXPECT_EQ(reached.nLevel, c.nLevel) << c.nExp;
        EXPECT_FLOAT_EQ(reached.fShare, c.fShare) << c.nExp;
    }
}

// Evolution

TEST_F(GrowthTest, AHeroEvolvesByARecipe) {
    Shared<CUnitInfo> hero = Open(eCmd::UE_OpenUnitEvolution, "Hestrid03");
    // Looks at the hero he would become, of whom there is only a table row and no unit.
    Press(eCmd::TU_ShowEvolutionTooltip, 1);
    EXPECT_FALSE(TooltipUnit::m_This->m_goEquip->IsActive()) << "nobody can dress who isn't there yet";
    Press(eCmd::TU_CloseTooltipUnit);

    Shared<CItem> essence = User::GetEssence("Essence08");
    int nHealth = int(hero->aAbility[eAbility::Health_Max]), nOwned = essence->m_Data.nCount;
    int nNeeded = EvolutionDataTbl::GetData(hero->tbl->EvolutionCode)->aInfo[0].material.aItem[0].nCnt;
    // One essence too few is refused; with the old number back, the same press asks its question.
    essence->m_Data.nCount = nNeeded - 1;
    EXPECT_EQ(Try(eCmd::UE_ClickResultUnit), Text("STR_MSG_LACKITEM"));
    essence->m_Data.nCount = nOwned;
    EXPECT_EQ(Try(eCmd::UE_ClickResultUnit), Text("STR_Promotion00"));
    Agree();
    auto recv = Answer<EVOLUTION_UNIT_REQ_C_TO_S, EVOLUTION_UNIT_RES_S_TO_C>();
    // The reply is already made for the first tab's recipe. If the open tab decided what is used
    // up, the wrong essence would be taken below.
    Press(eCmd::UE_OpenUnitEvolution, 4); // another tab doesn't change what it took
    Come(recv);
    EXPECT_EQ(hero->tbl->Code, "Hestrid04");
    EXPECT_EQ(hero->data.byLevel, 50);
    EXPECT_GT(int(hero->aAbility[eAbility::Health_Max]), nHealth);
    EXPECT_EQ(essence->m_Data.nCount, nOwned - nNeeded);
    AdvanceFor(0.2f);
    // Both the state of the screen and the result window must tell of the success.
    EXPECT_EQ(CpUI_UnitEvolution::UIState, CpUI_UnitEvolution::eState::Evolution_Result);
    EXPECT_TRUE(CpUI_UnitEvolution::m_This->m_Result->m_UIResult->IsActive());

    UIMgr::Show(eUI::Lobby);
    Come(recv); // comes late
    AdvanceFor(0.2f);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby);
}

TEST_F(GrowthTest, ThePlayerIsToldWhatAHeroLacksButNothingWithoutAWay) {
    constexpr struct {
        // Where the tab offers a way, the player is told what lacks. An empty text stands for a
        // tab with no way for this hero: the press does nothing then.
        std::string_view strWho;
        int nState; // of the tab
        std::string_view strText;
    } cases[] = {
        {"PetOtter5", 0, "STR_PET36"},
        {"Hestrid03", 4, "STR_AROUSAL08"},
        {"Sivra0005", 0, ""},
        {"Corvane05", 4, ""},
    };
    for (const auto& [strWho, nState, strText] : cases) {
        Open(eCmd::UE_OpenUnitEvolution, strWho, nState);
        EXPECT_EQ(Try(eCmd::UE_ClickResultUnit), strText.empty() ? "" : Text(strText)) << strWho;
    }
    // The first round has the last hero of the table above, the second nobody at all. Transcending
    // stays silent in both.
    for (std::int64_t base : {UnitEvolution::m_lBaseUnit, std::int64_t(0)}) {
        Growth::Choose(base);
        Press(eCmd::UT_OpenUnitTranscendence);
        EXPECT_EQ(Try(eCmd::UT_ClickTranscendence), "");
    }
}

TEST_F(GrowthTest, ASlimeLiftsAHeroToItsOwnGrade) {
    constexpr struct {
        std::string_view strSlime, strBecomes;
        int nPrice;
    } cases[] = {
        {"Upslime00", "Wickett03", 50'000},
        {"Upslime01", "Wickett04", 100'000},
        {"Upslime02", "Wickett05", 200'000},
        {"Upslime03", "Wickett01", 100'000}, // the small one: always a single grade
        {"TSlime002", "", 0},
    };
    for (const auto& c : cases) {
        Row<CUnitData> slime = UnitTbl::GetData(c.strSlime), hero = UnitTbl::GetData("Wickett00");
        Row<CUnitData> becomes = UnitEvolution::AfterSlime(*hero, *slime);
        EXPECT_EQ(becomes ? becomes->Code : "", c.strBecomes) << c.strSlime;
        EXPECT_EQ(UnitEvolution::SlimePrice(*slime), c.nPrice) << c.strSlime;
    }
    // He has already reached the grade this slime lifts to, so it can do nothing for him.
    EXPECT_FALSE(UnitEvolution::AfterSlime(*UnitTbl::GetData("Wickett03"), *UnitTbl::GetData("Upslime00")));

    Shared<CUnitInfo> hero = Open(eCmd::UE_OpenUnitEvolution, "Wickett00");
    auto choose = [this] {
        Press(eCmd::UE_OpenUnitList, 2);
        Press(eCmd::IUP_ClickUnitSlot, CpUI_InvenUnitPopUp::m_This->m_CpUIList->GetListIdx(0));
    };
    choose();
    EXPECT_EQ(UnitEvolution::CurPlan().nGold, 50'000);
    // Pressing a filled place empties it instead of opening the list, so the slime has to be
    // chosen again afterwards.
    Press(eCmd::UE_OpenUnitList, 2); // takes it back
    EXPECT_EQ(UnitEvolution::m_MaterialUnit, 0);
    choose();
    std::string strCards = Arm(*Find("Upslime00"));
    EXPECT_EQ(Try(eCmd::UE_ClickResultUnit),
              strCards + Text("STR_MSG_WARNINGUNITEQUIP") + "\n" + Text("STR_Promotion00"));
    Agree();
    Come(Answer<EVOLUTION_UNIT_REQ_C_TO_S, EVOLUTION_UNIT_RES_S_TO_C>());
    EXPECT_EQ(hero->tbl->Code, "Wickett03");
    EXPECT_FALSE(Find("Upslime00"));
}

TEST_F(GrowthTest, LegendsAwakenOrTakeUpANewCalling) {
    Shared<CUnitInfo> sivra = Open(eCmd::UE_OpenUnitEvolution, "Sivra0005", 4);
    int nMoney = User::data.nMoney;
    // Without gold and still dressed she would fail twice. Her equipment is named first, and the
    // price only once that is off.
    User::SetMoney(eMoneyType::Gold, 0);
    EXPECT_EQ(Try(eCmd::UE_ClickResultUnit), Text("STR_AROUSAL09")) << "first she takes everything off";
    for (Own<CItem>& item : sivra->equip) item->Init();
    EXPECT_EQ(Try(eCmd::UE_ClickResultUnit), Text("HT_FRIEND_7_24"));
    User::SetMoney(eMoneyType::Gold, nMoney);
    EXPECT_EQ(Try(eCmd::UE_ClickResultUnit), Text("STR_AROUSAL06"));
    Agree();
    Come(Answer<EVOLUTION_UNIT_REQ_C_TO_S, EVOLUTION_UNIT_RES_S_TO_C>());
    EXPECT_EQ(sivra->tbl->Code, "Sivra0A05");
    EXPECT_EQ(sivra->data.byEnchant, 7) << "she keeps her memories";
    AdvanceFor(0.2f);

    // The other tab changes the calling instead of awakening. Here the enchant level goes back to
    // 0, and the unit EventCh09 is used up.
    Shared<CUnitInfo> corvane = Open(eCmd::UE_OpenUnitEvolution, "Corvane05", 8);
    corvane->data.byEnchant = 3;
    Press(eCmd::UE_ClickResultUnit);
    Agree();
    Come(Answer<EVOLUTION_UNIT_REQ_C_TO_S, EVOLUTION_UNIT_RES_S_TO_C>());
    EXPECT_EQ(corvane->tbl->Code, "CorvaneC5");
    EXPECT_EQ(corvane->data.byEnchant, 0) << "she begins anew";
    EXPECT_FALSE(Find("EventCh09"));
}

// Succession

TEST_F(GrowthTest, TheHeirGetsTheBestOfBoth) {
    constexpr struct {
        std::string_view strBase;
        int nBaseLevel;
        std::string_view strOther;
        int nOtherLevel;
        std::string_view strBecomes;
        int nLevel, nCost;
    } cases[] = {
        {"Hestrid04", 30, "Hestrid02", 40, "Hestrid04", 40, 40'000},
        {"Hestrid02", 25, "Hestrid04", 20, "Hestrid04", 25, 40'000},
        {"Hestrid03", 35, "Hestrid03", 42, "Hestrid03", 50, 40'000}, // two equals: all that the grade allows
        {"Hestrid04", 60, "Hestrid03", 50, "Hestrid04", 60, 50'000},
        {"Hestrid05", 69, "Hestrid05", 1, "Hestrid05", 70, 100'000},
        {"Hestrid00", 1, "Hestrid00", 2, "Hestrid00", 20, 10'000},
    };
    auto make = [](std::string_view strCode, int nLevel, int nSkill) {
        CUnitInfo unit;
        unit.data.wIdx = UnitTbl::GetData(strCode)->wIdx;
        unit.data.byLevel = nLevel;
        unit.data.aSkillLevel[0] = nSkill;
        // A copy is passed, since UpdateData would otherwise read from the very data it is
        // writing. It also sets the table row that Succeeded relies on.
        unit.UpdateData(UNIT_DATA(unit.data), false);
        return unit;
    };
    for (const auto& c : cases) {
        // The better skill is with the other one, so an heir who kept only the base's would have 3
        // and not 5.
        CUnitInfo base = make(c.strBase, c.nBaseLevel, 3), other = make(c.strOther, c.nOtherLevel, 5);
        CUnitInfo heir = UnitSuccession::Succeeded(base, other);
        EXPECT_EQ(heir.tbl->Code, c.strBecomes);
        EXPECT_EQ(heir.data.byLevel, c.nLevel) << c.strBase << " and " << c.strOther;
        EXPECT_EQ(heir.data.aSkillLevel[0], 5);
        EXPECT_EQ(UnitSuccession::CostOf(base, other), c.nCost) << c.strBase << " and " << c.strOther;
    }
}

TEST_F(GrowthTest, AHeroSucceedsAnother) {
    Shared<CUnitInfo> heir = Open(eCmd::US_OpenUnitSuccession, "Hestrid03"), other = Find("Hestrid04");
    EXPECT_EQ(UnitSuccession::m_MaterialUnit, other->data.Serial) << "is there already";
    // The pair costs 50,000, and one gold less is refused with the price in the text.
    User::SetMoney(eMoneyType::Gold, 49'999);
    EXPECT_EQ(Try(eCmd::US_ClickSuccession), Format(KW::Get("STR_SUCCESSION_09"), "50,000"));
    User::SetMoney(eMoneyType::Gold, 50'000);
    // The first question is about what the other one wears, the second about the succession with
    // the card that would be lost.
    std::string strQuestion = Arm(*other) + Text("STR_SUCCESSION_10");
    EXPECT_EQ(Try(eCmd::US_ClickSuccession), Text("STR_TRANSCENDENCE_10"));
    Agree();
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), strQuestion);
    Agree();
    server.Expect<SUCCESSION_UNIT_REQ_C_TO_S>();
    // After the refusal everything is as before and the player may try again. What he wears hasn't
    // changed, so the first question isn't repeated.
    Come(Refused<SUCCESSION_UNIT_RES_S_TO_C>(NET_RESULT::RES_FAILED));
    EXPECT_EQ(Try(eCmd::US_ClickSuccession), strQuestion) << "each one is asked for";
    // A ring has been added since the player agreed, and that brings the first question back.
    PutOn(*other);
    EXPECT_EQ(Try(eCmd::US_ClickSuccession), Text("STR_TRANSCENDENCE_10")) << "that would go, too";
    Agree();
    Agree();
    // The heir takes on the other's row, and the other one is gone. His pointer still exists, but
    // it is no longer valid.
    Come(Answer<SUCCESSION_UNIT_REQ_C_TO_S, SUCCESSION_UNIT_RES_S_TO_C>());
    EXPECT_EQ(heir->tbl->Code, "Hestrid04");
    EXPECT_EQ(heir->data.byLevel, 50);
    EXPECT_FALSE(other->IsValid());
    EXPECT_TRUE(CpUI_UnitSuccession::m_This->m_Pair->m_Result->m_UIResult->IsActive());
    AdvanceFor(1.5f);
    // Opening the screen again puts the finished result away.
    Press(eCmd::US_OpenUnitSuccession);
    EXPECT_FALSE(CpUI_UnitSuccession::m_This->m_Pair->m_Result->m_UIResult->IsActive());
}

TEST_F(GrowthTest, APetLearnsFromAnotherKind) {
    Shared<CUnitInfo> otter = Open(eCmd::US_OpenUnitSuccession, "PetOtter5"), cat = Find("PetCat005");
    // Unlike for the hero above, nobody has been put in for the otter, because the only other pet
    // is of another kind.
    EXPECT_EQ(Try(eCmd::US_ClickSuccession), Text("STR_PET33"));
    EXPECT_EQ(CpUI_UnitSuccession::m_This->m_Pair->m_Cost->Text(), Growth::PriceText(Def::FUSION_PET));
    UnitSuccession::m_MaterialUnit = cat->data.Serial;
    EXPECT_EQ(Try(eCmd::US_ClickSuccession), Text("STR_PET39"));
    Agree();
    // Read before the reply, which takes the cat away together with its skills.
    Row<CSkillData> learned = cat->aSkill[0].tbl;
    Come(Answer<SUCCESSION_UNIT_REQ_C_TO_S, SUCCESSION_UNIT_RES_S_TO_C>());
    EXPECT_EQ(otter->aSkill[4].tbl, learned);
    const auto& skills = CpUI_UnitSuccession::m_This->m_ResultPetSkill.m_ulSkillName;
    // The labels begin one place later than the skills: the name of skill 4 stands in label 3.
    EXPECT_EQ(skills[3]->Text(), learned->aName[eLanguage::EN]);
}

// Transcendence

TEST_F(GrowthTest, AHeroTranscends) {
    Shared<CUnitInfo> sivra = Open(eCmd::UT_OpenUnitTranscendence, "Sivra0005");
    // Only a hero at his highest level may transcend. That is 70 for her, so with 69 not even the
    // picker opens.
    sivra->data.byLevel = 69;
    EXPECT_EQ(Try(eCmd::IUP_Open, 6), Text("STR_TRANSCENDENCE_14"));
    sivra->data.byLevel = 70;
    EXPECT_EQ(Try(eCmd::IUP_Open, 6), "");
    Press(eCmd::IUP_ClickUnitSlot, CpUI_InvenUnitPopUp::m_This->m_CpUIList->GetListIdx(0));
    EXPECT_EQ(UnitTranscendence::Material(), Find("EventCh04")) << "a mirror is whoever is needed";
    Press(eCmd::IUP_Open, 6);
    EXPECT_TRUE(CpUI_InvenUnitPopUp::m_This->m_ulDefault->Owner().IsActive()) << "it is placed already";
    Growth::ClosePicker();
    // The mirror wears nothing, so the only question is the one about transcending. Sivra's own
    // equipment brings no warning.
    EXPECT_EQ(Try(eCmd::UT_ClickTranscendence), Text("STR_TRANSCENDENCE_11")) << "Sivra keeps what she wears";
    std::string strCards = Arm(*UnitTranscendence::Material());
    EXPECT_EQ(Try(eCmd::UT_ClickTranscendence), Text("STR_TRANSCENDENCE_10"));
    Agree();
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), strCards + Text("STR_TRANSCENDENCE_11"));
    // Put on while the second question is open. The next press has to start over with the first
    // one, although it was agreed to a moment ago.
    PutOn(*UnitTranscendence::Material());
    EXPECT_EQ(Try(eCmd::UT_ClickTranscendence), Text("STR_TRANSCENDENCE_10")) << "that would go, too";
    Agree();
    // Read before the last question is agreed to, so that the whole price shows in the difference.
    int nMoney = User::data.nMoney;
    Agree();
    Come(Answer<TRANSCENDENCE_UNIT_REQ_C_TO_S, TRANSCENDENCE_UNIT_RES_S_TO_C>());
    EXPECT_EQ(sivra->data.byUpgrade, 1);
    // One transcendence raises the highest level from 70 to 72. She is still at 70, and so the
    // picker refuses her again below.
    EXPECT_EQ(CUnitInfo::GetMaxLevel(*sivra), 72);
    EXPECT_EQ(User::data.nMoney, nMoney - 50'000);
    EXPECT_FALSE(Find("EventCh04"));
    AdvanceFor(1.5f);
    Press(eCmd::UT_OpenUnitTranscendence);
    EXPECT_EQ(Try(eCmd::IUP_Open, 6), Text("STR_TRANSCENDENCE_14")) << "two levels more before the next time";
}

TEST_F(GrowthTest, QuestOfAPetFindsNoHeroInItsPlace) {
    Open(eCmd::UT_OpenUnitTranscendence, "Sivra0005");
    UIMgr::Show(eUI::Lobby);
    // The quest is about pets, but a hero was the last one chosen. The screen must open without
    // her, and the picker answers that someone has to be chosen first.
    TooltipExplore::MoveToStage(eQuestNaviType::PetEnchant);
    AdvanceFor(1);
    EXPECT_EQ(Try(eCmd::IUP_Open, 6), Text("STR_TRANSCENDENCE_13"));
}

// Whoever is chosen on one of the screens is there on the others.
TEST_F(GrowthTest, TheHeroStaysWhenThePlayerLooksAtOtherWays) {
    Open(eCmd::UE_OpenUnitEvolution, "Hestrid03");
    Press(eCmd::IUP_Open, 1);
    Press(eCmd::IUP_ClickUnitSlot, CpUI_InvenUnitPopUp::m_This->m_CpUIList->GetListIdx(0));
    EXPECT_NE(UnitEvolution::Base(), Find("Hestrid03"));
    // The picker of the evolution screen changes the unit for training as well, so the training
    // screen opens with the new one and not with Hestrid03.
    EXPECT_EQ(UnitUpgrade::m_lBaseUnit, UnitEvolution::m_lBaseUnit);
    Press(eCmd::OpenUnitUpgrade, 1);
    EXPECT_EQ(UnitUpgrade::Target(), UnitEvolution::Base());
}
