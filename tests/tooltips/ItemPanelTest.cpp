/*
 * Checks what the item tooltip says, how it looks and which buttons it offers. Some tests ask
 * LinesOf for the lines of an item made up on the spot and compare text, arrows or colours; others
 * open the panel and read or measure its labels. LinesOf also depends on shared state, namely the
 * hero of the unit tooltip and the item that is open on the other side, so a test sets these
 * before it asks. The last two tests go through the item table and the options in three languages
 * to find texts that are too small, overlap or stick out.
 */
#include "heroes/AbilitySources.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "support/SampleTest.h"
#include "tooltips/CpUI_ItemLines.h"
#include "tooltips/TooltipUnit.h"

namespace {

using enum eTTSide;
using State = TooltipItem::eUIState;

class ItemPanelTest : public SampleTest {
protected:
    static Shared<CItem> Make(std::string_view strCode, int nUpgrade = 0) {
        // The counter runs on from call to call, so two items of the same code still have
        // different serials and can be told apart.
        static std::int64_t Serial = 900'000;
        auto item = Shared<CItem>::Make();
        ITEM_DATA data;
        data.Serial = ++Serial;
        data.nCount = 1;
        data.byUpgrade = nUpgrade;
        data.aOptionType = Each{255};
        item->UpdateItem(data, ItemTbl::GetData(strCode));
        return item;
    }
    // fAdd is shown as a number and fMulti as a percentage: 1200 becomes "+1,200" and 0.05 becomes
    // "+5.0%".
    static CONT_EFFECT More(eContEff effect, float fAdd, float fMulti = 0) {
        return {.eEffect = effect, .fAddValue = fAdd, .fMultiValue = fMulti};
    }
    // "name value" of each line, with the arrow that it has.
    static std::string Text(std::span<const ItemLine> lines) {
        std::string text;
        for (const ItemLine& line : lines)
            text += fmt::format("{}{}{}{}\n", line.strName, line.strValue.empty() ? "" : " ", line.strValue,
                                line.nChange > 0   ? " up"
                                : line.nChange < 0 ? " down"
                                                   : "");
        return text;
    }
    static constexpr eLanguage Languages[] = {eLanguage::EN, eLanguage::DE, eLanguage::KR};
    // Captions are written when a panel opens.
    static void Speak(eLanguage language) {
        CurLanguage = language;
        // An open panel would keep the words of the language before, so both sides are closed and
        // the next Show writes them anew.
        for (eTTSide side : {Left, Right}) TooltipItem::Close(side);
    }
    // A text with its area in the coordinates of the panel that draws it; low is the corner with
    // the smaller x and y, high the opposite one. Areas can be compared within one panel only, as
    // each panel has coordinates of its own.
    struct Written {
        std::string strText;
        Ref<Panel> panel;
        Vec3 low, high;
        bool Overlaps(const Written& other) const {
            constexpr float Touching = 2;
            // The common part is negative where the areas lie apart. Areas from 0 to 100 and from
            // 99 to 200 share 1, which is within Touching and counts as side by side. Both
            // directions must go beyond it for an overlap.
            Vec3 common = glm::min(high, other.high) - glm::max(low, other.low);
            return panel == other.panel && common.x > Touching && common.y > Touching;
        }
    };
    // All its texts are large enough, beside one another and, where they can be scrolled, within the width.
    static void ExpectReadable(const Ref<TooltipItem>& shown) {
        constexpr float Smallest = 18;
        List<Written> texts;
        for (const Ref<Label>& label : shown->Owner().GetAllBelow<Label>(Inactive::Skip)) {
            if (label->Text().empty()) continue;
            Rect area = label->LocalArea();
            // Labels may be nested and scaled, so a corner goes from the label to the world and
            // from there to the panel.
            auto at = [&](float x, float y) {
                return label->DrawnBy()->Owner().ToLocal(label->Owner().ToWorld({x, y, 0}));
            };
            texts.push_back({label->Text(), label->DrawnBy(), at(area.x, area.y),
                             at(area.x + area.width, area.y + area.height)});
            Rect clip = label->DrawnBy()->ClipArea();
            const Written& text = texts.back();
            // Height in the panel divided by the label's own height. A font of 20 at a scale of
            // 0.8 counts as 16 and is too small.
            float fScale = (text.high.y - text.low.y) / area.height;
            EXPECT_GE(static_cast<float>(label->FinalFontSize()) * fScale, Smallest) << label->Text();
            // A clip width of 0 means that nothing is cut off. Only x is compared, since a text
            // may well be scrolled out of sight upwards or downwards.
            bool bWithin = clip.width == 0 || (text.low.x >= clip.x && text.high.x <= clip.x + clip.width);
            EXPECT_TRUE(bWithin) << label->Text();
        }
        // The inner loop stops before the outer text, so each pair is compared once and no text
        // with itself.
        for (auto text = texts.begin(); text != texts.end(); ++text)
            for (auto other = texts.begin(); other != text; ++other)
                EXPECT_FALSE(text->Overlaps(*other)) << text->strText << " and " << other->strText;
    }
    // The labels in the row of buttons, from left to right.
    static std::string Buttons(eTTSide side) {
        // The map sorts by x, whatever the order in m_goMenu. Hidden buttons are left out, and two
        // shown ones at the same x would count as one.
        std::map<float, std::string> row;
        for (const Ref<Object>& button : TooltipItem::GetThis(side)->m_goMenu)
            if (button->IsActive()) row[button->Position().x] = button->GetAllBelow<Label>()[0]->Text();
        std::string text;
        for (auto& [x, strLabel] : row) text += (text.empty() ? "" : ", ") + strLabel;
        return text;
    }
};

}

TEST_F(ItemPanelTest, EachFifthLevelBringsAnotherOption) {
    // The 1 is the line that the ring has without any enhancement. The enhanced levels here add 2
    // lines and one more for each full five levels: 4 gives 2, 14 gives 2 + 2 and 15 gives 2 + 3.
    for (auto [nLevel, nLines] : {std::pair{0, 0}, {4, 2}, {5, 3}, {14, 4}, {15, 5}}) {
        Shared<CItem> ring = Make("RingA0002", nLevel);
        // All the options are filled in, so it is the level alone that decides how many are shown.
        ring->m_aUpExOption.fill(More(eContEff::HitRate, 0, 0.02f));
        EXPECT_EQ(std::ssize(LinesOf(*ring, Left)), 1 + nLines) << nLevel;
    }
}

TEST_F(ItemPanelTest, ShowsWhatCountsAndLeavesNoGaps) {
    Shared<CItem> armour = Make("ArmoD0002");
    armour->m_Data.nValue = 300;
    // CNT is the end of the list of effects and no option. It stands first here, and must leave no
    // empty line above Health.
    armour->m_aOption = {More(eContEff::CNT, 1), More(eContEff::Health_Max, 1200),
                         More(eContEff::DodgeRate, 0, 0.05f)};
    // The card is in the second socket while the first is empty. In armour its AD and AP do not
    // count, so of the four options just +3 and +4 are shown.
    CCard& card = *armour->m_aCard[1];
    card.m_Tbl = ItemTbl::GetData("CardHa000");
    card.m_aOption = {More(eContEff::AD, 1), More(eContEff::AP, 2), More(eContEff::ADDef, 3),
                      More(eContEff::APReg, 4)};
    EXPECT_EQ(Text(LinesOf(*armour, Left)), "For defenders\nArmour +300\nHealth +1,200\nDodging +5.0%\n"
                                            "Cards in it\nArmour +3\nMagic resistance +4\n");
}

TEST_F(ItemPanelTest, SetsAreLitAsFarAsTheHeroWearsThem) {
    auto hero = Shared<CUnitInfo>::Make(*User::m_aUnit[0]);
    // Whether a set is lit depends on what this hero wears, so he gets three pieces of it, and his
    // fourth slot is emptied to add nothing.
    TooltipUnit::m_UnitInfo = hero;
    for (int i = 0; auto code : {"WeapD0005", "ArmoD0005", "NeckB0005"}) hero->equip[i++]->Copy(Make(code));
    hero->equip[3]->Init();
    // Counts the lines that are written in green, that is with much green and little red.
    auto lit = [](const CItem& item) {
        List<ItemLine> lines = LinesOf(item, Left);
        return std::ranges::count_if(lines,
                                     [](auto& line) { return line.color.g > 0.8f && line.color.r < 0.5f; });
    };
    EXPECT_EQ(lit(*hero->equip[0]), 2);
    // It has the same code as the worn weapon, but the hero does not wear this very item, so
    // nothing is lit.
    EXPECT_EQ(lit(*Make("WeapD0005")), 0); // another one
}

TEST_F(ItemPanelTest, ArrowsSayWhatTheHeroWouldGain) {
    Shared<CItem> worn = Make("WeapD0002"), better = Make("WeapD0002");
    worn->m_Data.nValue = 100;
    worn->m_aOption = {More(eContEff::HitRate, 0, 0.02f), More(eContEff::AddDmg, 0, 0.04f)};
    better->m_Data.nValue = 120;
    // Options are compared by effect and not by place, since the two items have them in different
    // order. Damage falls from 4% to 3%, accuracy stays at 2% and has no arrow, and tenacity is
    // new and counts as a gain.
    better->m_aOption = {More(eContEff::AddDmg, 0, 0.03f), More(eContEff::HitRate, 0, 0.02f),
                         More(eContEff::Tenacity, 5)};
    TooltipItem::Show(better, State::Default, Right);
    auto shown = [&] { return Text(LinesOf(*better, Right)); };
    constexpr std::string_view Alone = "Attack +120\nDamage +3.0%\nAccuracy +2.0%\nTenacity +5\n";
    EXPECT_EQ(shown(), Alone);
    // The arrows are there just as long as the worn item is open on the other side.
    TooltipItem::Show(worn, State::UnitEquip, Left);
    EXPECT_EQ(shown(), "Attack +120 up\nDamage +3.0% down\nAccuracy +2.0%\nTenacity +5 up\n");
    TooltipItem::Close(Left);
    EXPECT_EQ(shown(), Alone);
}

TEST_F(ItemPanelTest, DesignsAndCardsOfTheBookSayWhatTheyCanBe) {
    // The tags in square brackets are part of the text, so they are compared along with it.
    EXPECT_EQ(Text(LinesOf(*Make("Design001"), Right)),
              "Shows how it is made, down to the last rivet.\nIt makes\nEmberfang\nAttack 900 ~ 1,300\n"
              "[FAA802]Rune 1 [-]Attack +5.0% ~ +7.5%\nRunes left to chance [FDB120]+1 ~ 2[-]\n");
    // A card of the book lies in no item, so it lists what it does in either kind; a card in a
    // socket shows only the half that fits.
    CCard card;
    card.m_Tbl = ItemTbl::GetData("CardHa002");
    EXPECT_EQ(Text(LinesOf(card)), "In weapons and rings\nAttack +1.2%\nCritical hits +1.2%\n"
                                   "In armour and necklaces\nArmour +1.2%\nHealth +1.2%\n");
}

TEST_F(ItemPanelTest, OffersWhatCanBeDone) {
    // The weapon comes first in several states and on both sides, as these decide about the
    // buttons as much as the kind of item does: Equip is offered at the right, but not at the
    // left. Items of one kind can differ, too: Essence00 can be fused and Essence05 cannot.
    const struct {
        std::string_view code;
        State state;
        eTTSide side;
        std::string_view buttons;
    } cases[] = {
        {"WeapD0002", State::Default, Right, "Sell, New runes, Enhance, Equip"},
        {"WeapD0002", State::Default, Left, "Sell, New runes, Enhance"},
        {"WeapD0002", State::UnitEquip, Left, "Enhance, Unequip, New runes"},
        {"WeapD0002", State::UserProfile, Right, ""},
        {"HeroSton0", State::UserProfile, Right, "Store, Where from"},
        {"SpPotion0", State::Default, Right, "Sell, Store, Use"},
        {"SpPotion0", State::Store, Right, ""},
        {"Essence00", State::Default, Right, "Where from, Fuse"},
        {"Essence05", State::Default, Right, "Where from"},
        {"Piece0006", State::Default, Right, "Sell, Make"},
        {"Medal0000", State::Default, Right, ""},
        {"SoulT0004", State::SoulScroll, Left, "Unequip"},
        {"SoulT0004", State::Default, Right, "Sell, Equip, Fuse"},
        {"RaidTick0", State::Default, Right, "Sell"},
    };
    for (const auto& [code, state, side, buttons] : cases) {
        // Nothing is closed between the cases, so a button left over from the item before would be
        // found.
        TooltipItem::Show(Make(code), state, side);
        EXPECT_EQ(Buttons(side), buttons) << code;
    }
}

// An error of the log fails it, such as a picture that is missing.
TEST_F(ItemPanelTest, EverythingInTheTablesCanBeReadInEveryLanguage) {
    for (eLanguage language : Languages) {
        Speak(language);
        for (Row<CItemData> row : ItemTbl::Data()) {
            auto card = Shared<CCard>::Make();
            card->m_Tbl = row;
            // Make builds a CItem, and the tooltip takes cards as a CCard, so cards get an object
            // with nothing but their table row.
            bool bCard = row->itemType == eItemType::Card;
            ExpectReadable(bCard ? TooltipItem::Show(card, State::Default, Right)
                                 : TooltipItem::Show(Make(row->code), State::Default, Right));
            // In the book a card has other lines than among the player's own, so it is measured in
            // both states.
            if (bCard) ExpectReadable(TooltipItem::Show(card, State::Book, Right));
        }
    }
}

// Whatever options an item has got, enhanced as far as can be and full of cards.
TEST_F(ItemPanelTest, LongestOptionsHaveRoomInEveryLanguage) {
    // The worn piece stays open at the left, so that the lines of the other one have their arrows,
    // too. Level 15 brings the most lines from enhancing.
    Shared<CItem> worn = Make("ArmoD0005"), item = Make("ArmoD0005", 15);
    item->m_Data.nValue = 99'999;
    item->m_Data.bLock = {};
    // A real card is copied to make each socket count as filled; its options are replaced below.
    for (Own<CCard>& card : item->m_aCard) card->Copy(User::Card[0]);
    for (eLanguage language : Languages) {
        Speak(language);
        TooltipItem::Show(worn, State::UnitEquip, Left);
        for (int i = 0; i < int(eContEff::CNT); ++i) {
            auto effect = static_cast<eContEff>(i);
            // Effects without a text of their own make no line to measure.
            if (TooltipItem::GetOptionString(effect).empty()) continue;
            // Both ways of writing a value get a long one: -9.999 is -999.9%, and a million has
            // seven digits and two commas.
            item->m_aOption.fill(More(effect, 0, -9.999f));
            item->m_aUpExOption.fill(More(effect, 1'000'000));
            for (Own<CCard>& card : item->m_aCard) card->m_aOption = item->m_aOption;
            ExpectReadable(TooltipItem::Show(item, State::Default, Right));
        }
    }
}
