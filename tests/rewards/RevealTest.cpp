/*
 * Checks the window that reveals a drawn hero, item or card, or an item's new options. It takes
 * what to reveal from static rows and items in Store, which have to be set before Show(true,
 * type). From there it runs by time through four effect stages, and AdvanceFor stops it at the
 * moments that matter. m_This is null once the window is closed.
 */
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "content/OpenContent.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/Store.h"
#include "support/GameTest.h"
#include "support/Sounds.h"
#include "support/WindowTest.h"
#include "tooltips/TooltipItem.h"
#include "ui/CenterBox.h"

// What was drawn, made or mixed comes out of its gate, its chest or its cards.

namespace {

using enum eRewardType;
using Reveal = CpUI_Store_Reward;

class RevealTest : public GameTest {
protected:
    RevealTest() {
        // The rows come from the built content, so it has to be open before the first GetData.
        OpenContent(BUILT_CONTENT, Tables::All);
        Store::m_UnitTbl = UnitTbl::GetData("Sivra0005");
        Store::m_ItemTbl = ItemTbl::GetData("WeapD0005");
        Store::m_CardTbl = ItemTbl::GetData("CardHa000");
    }

    static bool Shows(const Ref<Object>& panel) { return panel->IsActive(); }
    // How many effects each stage has made.
    static List<int> Effects() {
        List<int> counts;
        for (const Ref<Object>& stage : Reveal::m_This->m_goParentObj) counts.push_back(stage->ChildCount());
        return counts;
    }
};

}

TEST_F(RevealTest, HeroStandsThereAtHisMomentAndStrikes) {
    Reveal::Show(true, Unit);
    // Counted from Show, the hero appears between 4.4 and 4.55 seconds, the close button follows
    // by 4.95, and the attack starts between 5.85 and 6.15.
    AdvanceFor(4.4f);
    EXPECT_FALSE(Shows(Reveal::m_This->m_cUnit.m_goParentObj));
    AdvanceFor(0.15f);
    EXPECT_TRUE(Shows(Reveal::m_This->m_cUnit.m_goParentObj));
    EXPECT_FALSE(Shows(&Reveal::m_This->m_bcClose->Owner()));
    AdvanceFor(0.4f);
    EXPECT_TRUE(Shows(&Reveal::m_This->m_bcClose->Owner()));
    Ref<CpActCtrl> body = Reveal::m_This->m_cUnit.m_Model->m_goUnitObj->GetBelow<CpActCtrl>();
    AdvanceFor(0.9f);
    EXPECT_FALSE(body->m_CurAniType == eAniType::Attack);
    AdvanceFor(0.3f);
    EXPECT_TRUE(body->m_CurAniType == eAniType::Attack);
    Windows::Press(eCmd::CloseStoreReward);
    EXPECT_FALSE(Reveal::m_This);
    // The hero on show counts as a unit and has to leave UnitMgr together with the window.
    EXPECT_EQ(UnitMgr::GetUnitCnt(), 0);
}

TEST_F(RevealTest, NewsPassInFrontOfTheHero) {
    Reveal::Show(true, Unit);
    CenterBox::Open("A new note has come.");
    Ref<Camera> news = Camera::Showing(CenterBox::m_This->m_ulMsg->Owner().Layer());
    // The camera with the greater depth is the one in front.
    EXPECT_GT(news->Depth(), Reveal::m_This->m_cUnit.m_Model->m_camUnit->Depth());
}

TEST_F(RevealTest, EveryGradeHasItsEffects) {
    for (eRewardType type : {Unit, Item, Card})
        for (int nGrade = -1; nGrade <= 6; ++nGrade) {
            CUnitData hero = *Store::m_UnitTbl;
            CItemData item = *Store::m_ItemTbl, card = *Store::m_CardTbl;
            hero.grade = item.nGrade = card.nGrade = static_cast<eGrade>(nGrade);
            // The graded rows are copies that die with this round. The window is closed and the
            // old rows are put back before it ends, or Store would point at dead memory.
            auto keepRows = std::tuple(Store::m_UnitTbl, Store::m_ItemTbl, Store::m_CardTbl);
            std::tie(Store::m_UnitTbl, Store::m_ItemTbl, Store::m_CardTbl) =
                std::tuple(Row<CUnitData>(&hero), Row<CItemData>(&item), Row<CItemData>(&card));
            Reveal::Show(true, type);
            AdvanceFor(4.7f);
            EXPECT_EQ(Effects(), (List<int>{1, 1, 1, 1})) << NameOf(type) << " of grade " << nGrade;
            Reveal::Show(false, CNT);
            std::tie(Store::m_UnitTbl, Store::m_ItemTbl, Store::m_CardTbl) = keepRows;
        }
}

TEST_F(RevealTest, NextThingTakesThePlaceOfTheLast) {
    Reveal::Show(true, Unit);
    AdvanceFor(5);
    Reveal::Show(true, Item);
    // The item is there by 3.45 seconds, sooner than a hero. One child and no unit remain, so
    // nothing of the first reveal is left behind.
    AdvanceFor(3.45f);
    EXPECT_TRUE(Shows(Reveal::m_This->m_cItem.m_goParentObj));
    EXPECT_EQ(UIMgr::UINormal()->ChildCount(), 1);
    EXPECT_EQ(UnitMgr::GetUnitCnt(), 0);
}

TEST_F(RevealTest, SkippingLeadsToTheBurstOnce) {
    Reveal::Show(true, Card);
    AdvanceFor(1);
    Tap(&Windows::Find(eCmd::ST_SkipStoreResult)->Owner());
    AdvanceFor(0.35f);
    EXPECT_TRUE(Reveal::m_This);
    EXPECT_EQ(Effects(), (List<int>{0, 1, 1, 0}));
    AdvanceFor(0.2f);
    EXPECT_TRUE(Shows(Reveal::m_This->m_goCard));
    // The burst has come by now, and nothing is left to skip.
    EXPECT_FALSE(Reveal::UpdateUi_Effect_Skip());
}

TEST_F(RevealTest, SkippingLateMakesNoEffectTwice) {
    Reveal::Show(true, Unit);
    AdvanceFor(4);
    EXPECT_TRUE(Reveal::UpdateUi_Effect_Skip());
    AdvanceFor(0.5f);
    // The skip comes late, when effects have already been made; the two middle stages must still
    // hold one each, not two.
    EXPECT_EQ(Effects(), (List<int>{0, 1, 1, 0}));
    AdvanceFor(1);
    EXPECT_FALSE(Reveal::UpdateUi_Effect_Skip());
}

TEST_F(RevealTest, NothingToRevealLeavesTheScreenAsItIs) {
    // The rows are null, this test sets no items for ItemReOption, and Package has no reveal here:
    // Show must not even leave a window behind.
    Store::m_UnitTbl = nullptr;
    Store::m_ItemTbl = Store::m_CardTbl = nullptr;
    for (eRewardType type : {Unit, Item, Card, ItemReOption, Package}) {
        Reveal::Show(true, type);
        EXPECT_FALSE(Reveal::m_This) << NameOf(type);
    }
}

TEST_F(RevealTest, ProfileComesBackBehindABoughtHero) {
    UIMgr::Show(eUI::Book);
    // Both are noted as windows to bring back. After closing, the one added last is in front, not
    // the Book that was open before.
    Reveal::addBackUIList(Reveal::BackUIType::Chatting);
    Reveal::addBackUIList(Reveal::BackUIType::UnitProfile);
    Reveal::Show(true, HeroCoin);
    AdvanceFor(4.6f);
    EXPECT_TRUE(Shows(Reveal::m_This->m_cUnit.m_goParentObj));
    Reveal::Show(false, CNT);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::UnitProfile);
}

// Whatever was revealed before.
TEST_F(RevealTest, SoundHintsAtTheGradeOfWhatComes) {
    Reveal::Show(true, Card);
    Advance();
    // The fixture holds a hero and an item as well, but the card alone may choose the sound. A
    // volume of -1 means that the sound isn't playing.
    EXPECT_GE(VolumeOf("Gacha_0"), 0);
    EXPECT_EQ(VolumeOf("Gacha_2"), -1);
}

TEST_F(RevealTest, NewOptionsStandBesideTheOldOnes) {
    auto option = [](eContEff effect, float fAdd, float fMulti = 0) {
        return CONT_EFFECT{.eEffect = effect, .fAddValue = fAdd, .fMultiValue = fMulti};
    };
    using enum eContEff;
    auto before = Shared<CItem>::Make();
    before->m_Tbl = Store::m_ItemTbl;
    before->m_Data.nValue = 240;
    before->m_aOption = {{option(AD, 35), option(AD, 10), option(CriticalRate, 0, 0.05f), option(AP, 5)}};
    auto after = Shared<CItem>::Make(*before);
    after->m_Data.nValue = 230;
    after->m_aOption = {
        {option(AD, 35.6f), option(CNT, 0), option(AD, 1020), option(CriticalRate, 0, 0.075f)}};
    Store::m_BaseItem = before;
    Store::m_ResetItem = after;
    Reveal::Show(true, ItemReOption);
    AdvanceFor(4.1f);
    const CpUI_Reward_ItemOpResetSlot& column = *Reveal::m_This->m_goItemReset->m_RewardItemResetOp[1];
    List<std::string> values;
    for (const Ref<Label>& value : column.m_randValue)
        if (value->Owner().IsActive()) values.push_back(value->Text());
    // Options are compared by effect and order, not by slot: the second AD, 1,020, is set against
    // the old 10 across an empty slot and gains 1,010. CriticalRate goes from 0.05 to 0.075, a
    // gain of 2.5%. From 35 to 35.6 only the rounded 36 is shown, without a difference.
    EXPECT_EQ(values, (List<std::string>{"+230[F70006] (-10)", "+36", "+1,020[71FD00] (+ 1,010)",
                                         "+7.5%[71FD00] (+ 2.5%)"}));
    EXPECT_FALSE(column.m_usLine->Owner().IsActive()); // it was never enhanced
}

TEST_F(RevealTest, ValuesOfOptionsReadAsPlayersExpect) {
    using enum eContEff;
    // An added value wins over a multiplied one and is rounded to a whole number; a multiplied one
    // reads as a percentage with one decimal. ReduceCoolTime turns the sign round, so 0.1 reads
    // -10.0%. Two zeros give no text, and neither does ImmuneSkill, even with 5.
    struct {
        eContEff effect;
        float fAdd, fMulti;
        std::string_view strText;
    } cases[] = {{AD, 1234.4f, 0.5f, "+1,234"},
                 {CriticalRate, 0, 0.05f, "+5.0%"},
                 {AD, 0, -0.05f, "-5.0%"},
                 {ReduceCoolTime, 0, 0.1f, "-10.0%"},
                 {AD, 0, 0, ""},
                 {ImmuneSkill, 5, 0, ""}};
    for (const auto& [effect, fAdd, fMulti, strText] : cases)
        EXPECT_EQ(TooltipItem::GetValueString({.eEffect = effect, .fAddValue = fAdd, .fMultiValue = fMulti}),
                  strText);
    EXPECT_EQ(TooltipItem::GetOptionString(CNT), "");
}
