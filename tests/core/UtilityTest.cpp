/*
 * Checks the text helpers of Utility: choosing a language by font, colour codes, shrinking labels,
 * shortening names and placing one widget beside another. The fixture's label holds ten characters
 * at font size 20, so it is 100 units wide, and the expected scales and positions follow from
 * that.
 */
#include "core/Utility.h"

#include "core/KV_Font.h"
#include "core/Language.h"
#include "platform/render/FontFile.h"
#include "support/GameTest.h"

namespace {

// Without font files every character is half as wide as the font is high.
class UtilityTest : public GameTest {
protected:
    // Makes an object for each label, so that scaling or moving one leaves the other as it is.
    static Ref<Label> MakeLabel(std::string_view text) {
        Ref<Label> label = Object::Make("label")->Add<Label>();
        label->SetFontSize(20);
        label->SetText(text);
        return label;
    }
    Ref<Label> label = MakeLabel("1234567890");
};

}

TEST_F(UtilityTest, LanguageIsTheOneWhoseFontHasMostLetters) {
    using enum eLanguage;
    Font latin("latin", {FontFile::Installed("NotoSans-Bold.ttf", 0)}),
        korean("korean", {FontFile::Installed("NotoSansCJK-Bold.ttc", 1)});
    KV_Font::m_aFont[EN] = &latin;
    KV_Font::m_aFont[KR] = &korean;
    struct {
        eLanguage current;
        const char* text;
        eLanguage expected;
    } cases[] = {
        {KR, "Hi", KR}, {TH, "Hi", EN}, {TH, "Hi 안녕", KR}, {KR, "ที่", KR}, {TH, "ที่", EN}, {TH, "", TH},
    };
    // On a tie KR stays when it is current, as with "Hi" or with Thai letters that neither font
    // has; with TH current a tie goes to EN. An empty text keeps the current language.
    for (auto& expected : cases) {
        CurLanguage = expected.current;
        EXPECT_EQ(Utility::GetLanguage(expected.text), expected.expected) << expected.text;
    }
    // Two of four characters are in the latin font. Counting bytes would give 2 of 8, since a
    // Korean syllable takes three bytes in UTF-8.
    EXPECT_FLOAT_EQ(Utility::GetFontHaveGlyphRate(&latin, "a안녕b"), 0.5f);
}

TEST_F(UtilityTest, WhatPlayersTypeHasNoColours) {
    for (bool bTyped : {false, true}) {
        // Shown as typed, the text has 14 characters and is 140 wide; with its codes taken as
        // colours, just the three letters of "red" remain.
        Utility::SetTextWithFont(label, "[FF0000]red[-]", !bTyped);
        EXPECT_EQ(label->Width(), bTyped ? 140 : 30);
    }
}

TEST_F(UtilityTest, LongTextsAreShownSmaller) {
    Utility::ResizeLabel(label, 100);
    EXPECT_EQ(label->Owner().Scale(), Vec3(1));
    Utility::ResizeLabel_X(label, 80);
    EXPECT_EQ(label->Owner().Scale(), Vec3(0.8f, 1, 1));
    // The scale comes from the unscaled width, 50 / 100, and isn't multiplied onto the 0.8 that is
    // there already.
    Utility::ResizeLabel(label, 50);
    EXPECT_EQ(label->Owner().Scale(), Vec3(0.5f, 0.5f, 1));

    label->Owner().SetScale(1);
    label->SetSizing(LabelSizing::FixedWidth);
    label->SetWidth(25);
    // Without a limit the label's own width serves as one: 25 / 100 gives 0.25. That width has to
    // be the same afterwards.
    Utility::ResizeLabel(label);
    EXPECT_EQ(label->Owner().Scale(), Vec3(0.25f, 0.25f, 1));
    EXPECT_EQ(label->Width(), 25);
}

TEST_F(UtilityTest, BrokenTextsAreShownFlatter) {
    Utility::ResizeLabel_Y(label);
    EXPECT_EQ(label->Owner().Scale(), Vec3(1)) << "without a limit every text fits";
    // At 50 units the text breaks into two lines of five characters, so half the height brings it
    // back to that of one line.
    label->SetLineWidth(50);
    Utility::ResizeLabel_Y(label);
    EXPECT_EQ(label->Owner().Scale(), Vec3(1, 0.5f, 1));
    EXPECT_EQ(label->LineWidth(), 50);
}

TEST_F(UtilityTest, LongNamesEndInDots) {
    EXPECT_EQ(Utility::NameSizeOver(label, "Alexander", 90), "Alexander");
    // The result may itself be wider than the limit: "Alexa..." takes 80 units where 65 are given.
    EXPECT_EQ(Utility::NameSizeOver(label, "Alexander", 65), "Alexa...");
    // The full name stays in the label after the call, and the shortened one is just returned.
    EXPECT_EQ(label->Text(), "Alexander");
    EXPECT_EQ(Utility::NameSizeOver(label, "Alexander", 5), "...");
    label->SetFontSize(1); // a letter is less than one unit wide
    EXPECT_EQ(Utility::NameSizeOver(label, "Alexander", 4), "Ale...");
    // With a line width set, the name comes back whole and the label's text isn't touched, however
    // small the limit.
    label->SetLineWidth(30);
    EXPECT_EQ(Utility::NameSizeOver(label, "Bartholomew", 5), "Bartholomew");
    EXPECT_EQ(label->Text(), "Alexander");
}

TEST_F(UtilityTest, NeighboursStandBesideAText) {
    label->Owner().SetPosition({1000, 5, 7});
    Ref<Label> neighbour = MakeLabel("12");
    struct {
        Alignment alignment;
        float besideLabel, besideWidget;
    } cases[] = {
        {Alignment::Left, 1090, 930}, // widgets are central: half of 100, half of 20 and the gap
        {Alignment::Center, 1075, 0},
        {Alignment::Right, 890, 1070},
        {Alignment::Justified, 1000, 0},
    };
    for (auto& expected : cases) {
        // Starting from 0 again shows where x isn't moved; otherwise the result of the case before
        // would remain. The y of 3 stays the neighbour's own, while z becomes the label's 7.
        neighbour->Owner().SetPosition({0, 3, 0});
        Utility::SetWidgetPosFromWidget(expected.alignment, label, neighbour, 10);
        EXPECT_FLOAT_EQ(neighbour->Owner().Position().x, expected.besideWidget);
        Utility::SetLabelPos_Auto(expected.alignment, label, neighbour, 10);
        EXPECT_TRUE(Same(neighbour->Owner().Position(), {expected.besideLabel, 3, 7}));
    }
    EXPECT_EQ(Utility::SetLabelPos(Alignment::Left, {}, neighbour, 10), Vec3(0));
}
