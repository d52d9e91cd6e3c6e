/*
 * Checks that typed text put into a label with markup looks as it did in the field, and that text
 * without a visible letter is told apart.
 */
#include "platform/ui/Typed.h"

#include "platform/render/FontFile.h"
#include "platform/ui/Label.h"
#include "support/GameTest.h"

using TypedTest = GameTest;

TEST_F(TypedTest, LooksAsInTheFieldInWhichItWasTyped) {
    Font font("real", {FontFile::Installed("NotoSans-Bold.ttf", 0)});
    Ref<Label> read = Object::Make("read")->Add<Label>(), field = Object::Make("field")->Add<Label>();
    for (const Ref<Label>& label : {read, field}) label->SetFont(&font);
    field->SetMarkup(Markup::Show);
    // A whole colour tag, ends that would close the sentence's own colour, brackets within
    // brackets, and brackets around a plain letter.
    for (std::string_view text : {"[FF0000]System[-]", "[-][-][-]", "[[000000]]", "a [b] c"}) {
        field->SetText(text);
        read->SetText("[00FF00]" + AsTyped(text) + "[-]"); // in a sentence with colours of its own
        // Equal widths stand for equal looks, as a tag taken for markup would take up no room.
        EXPECT_EQ(read->Width(), field->Width()) << text;
        EXPECT_EQ(AsTyped(AsTyped(text)), AsTyped(text));
        EXPECT_EQ(WhatWasTyped(AsTyped(text)), text);
    }
    // A line break would let a player fake a message from somebody else.
    read->SetText(AsTyped("Hello!\nSystem: send your key"));
    EXPECT_EQ(read->LineCount(), 1);
}

TEST_F(TypedTest, LettersThatNobodySeesDontCount) {
    // Besides blanks these are the zero width space, the Hangul filler and the empty Braille
    // pattern; one real letter among them is enough.
    constexpr std::pair<std::string_view, bool> cases[] = {
        {"", false}, {"a", true}, {" \t ", false}, {"\u200B\u3164\u2800", false}, {"\u200B길", true},
    };
    for (auto [text, isSeen] : cases) EXPECT_EQ(IsAnythingVisible(text), isSeen) << text;
}
