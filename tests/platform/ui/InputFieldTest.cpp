/*
 * Types into input fields through the simulated keyboard and checks the field's text, what its
 * label shows and who wants the keyboard. Typing and keys are queued in Input and reach the
 * selected field when a frame passes, in the order they were made. The fixture gives each test a
 * field 300 wide with the placeholder "Name" and counts its change notices.
 */
#include "support/GameTest.h"

#include "platform/render/Camera.h"
#include "platform/ui/InputField.h"

namespace {

class InputFieldTest : public GameTest {
protected:
    InputFieldTest() {
        Object::Make("camera")->Add<Camera>()->SetFlatHeight(720);
        field =
            Make(
                R"(<InputField placeholder="Name" Sprite.width="300" Sprite.height="40" Collider.size="300 40">
                            <Label name="label" size="20"/>
                        </InputField>)")
                ->Get<InputField>();
        label = field->OwnLabel();
        field->onChange = [this] { ++changes; };
    }

    void Type(std::string_view text) {
        Input::Type(text);
        Advance();
    }

    Ref<InputField> field;
    Ref<Label> label;
    int changes = 0;
};

}

TEST_F(InputFieldTest, TakesWhatIsTypedWhileItIsSelected) {
    EXPECT_EQ(label->Text(), "Name");
    // Nobody is selected, so the letter is lost and causes no notice.
    Type("x");
    EXPECT_EQ(field->Text(), "");
    Tap(&field->Owner());
    EXPECT_EQ(Input::WantedKeyboard(), Keyboard::Standard);
    EXPECT_EQ(label->Text(), "");
    Type("[-]영웅");
    // Erase and "!" come in one frame and keep their order: 웅 goes, then "!" follows 영. Each of
    // the two frames with typing gives one notice, so changes is 2.
    Input::PressKey(Key::Erase);
    Type("!");
    EXPECT_EQ(field->Text(), "[-]영!");
    EXPECT_EQ(label->Text(), "[-]영!");
    EXPECT_GT(label->Width(), 40); // brackets are letters here
    EXPECT_EQ(changes, 2);

    bool submitted = false;
    field->onSubmit = [&] { submitted = true; };
    Input::PressKey(Key::Enter);
    Advance();
    EXPECT_TRUE(submitted);
    EXPECT_FALSE(Input::WantedKeyboard());
}

TEST_F(InputFieldTest, NumberBeginsAnew) {
    field->SetKeyboard(Keyboard::Numbers);
    field->SetText("37");
    field->Select();
    EXPECT_LT(label->Alpha(), 1); // what is about to go
    // The first digit replaces the old 37, the second is added to it and gives 35.
    Type("3");
    EXPECT_EQ(field->Text(), "3");
    EXPECT_EQ(label->Alpha(), 1);
    Type("5");
    EXPECT_EQ(field->Text(), "35");
    field->Deselect();
    field->Select();
    // Erasing first means the number is to be changed, not replaced: 35 becomes 3, and 6 makes it
    // 36.
    Input::PressKey(Key::Erase);
    Type("6");
    EXPECT_EQ(field->Text(), "36"); // who erases, changes it
}

TEST_F(InputFieldTest, TabLeadsToTheNextFieldOfThePage) {
    // The middle field lies in a hidden object. Neither the list of fields nor Tab may stop at it.
    Ref<Object> page = Make(R"(<Panel>
        <InputField label="text"><Label name="text"/></InputField>
        <Object active="false"><InputField label="text"><Label name="text"/></InputField></Object>
        <InputField label="text"><Label name="text"/></InputField>
    </Panel>)");
    List<Ref<InputField>> fields = page->GetAllBelow<InputField>(Inactive::Skip);
    fields[0]->Select();
    // All of this arrives in one frame. Tab has to move the selection between the two texts, or
    // "ra" would land in the first field.
    Input::Type("Bran");
    Input::PressKey(Key::Tab);
    Input::Type("ra");
    Advance();
    Type("vens");
    EXPECT_EQ(fields[0]->Text(), "Bran");
    EXPECT_EQ(fields[1]->Text(), "ravens");
    // From the last field Tab goes round to the first, whose text is kept and added to.
    Input::PressKey(Key::Tab);
    Type("!");
    EXPECT_EQ(fields[0]->Text(), "Bran!");
}

TEST_F(InputFieldTest, ChangeMayCloseThePage) {
    Ref<Object> page = Make(R"(<Panel><InputField label="text"><Label name="text"/></InputField></Panel>)");
    Ref<InputField> code = page->GetBelow<InputField>();
    // The page goes away while the Tab of the same frame is still to be handled. The keyboard must
    // not stay up for a field nobody sees.
    code->onChange = [&] { page->SetActive(false); };
    code->Select();
    Input::Type("VALCREST");
    Input::PressKey(Key::Tab);
    Advance();
    EXPECT_FALSE(Input::WantedKeyboard());
}

TEST_F(InputFieldTest, LimitCountsSixteenBitUnitsAndChangesInsideTheNoticeAreQuiet) {
    field->SetLimit(4);
    field->onChange = [this] {
        ++changes;
        field->SetText(field->Text() + "5");
    };
    // The emoji counts as two units, so "12😀" fills the limit of 4 and the 3 is cut off. The 5
    // added in the notice finds no room either.
    field->SetText("12😀3");
    EXPECT_EQ(field->Text(), "12😀");
    EXPECT_EQ(changes, 1);
    // The text stays the same, so there is no notice.
    field->SetText("12😀");
    EXPECT_EQ(changes, 1);
    // The notice itself makes "15" of it. That inner change is shown in the label but gives no
    // further notice, which would otherwise go on without end.
    field->SetText("1");
    EXPECT_EQ(field->Text(), "15");
    EXPECT_EQ(label->Text(), "15");
    EXPECT_EQ(changes, 2);
}

TEST_F(InputFieldTest, WhoeverComesNearTheLimitSeesIt) {
    Ref<InputField> name = Make(R"(<InputField label="text" count="count" limit="13" Sprite.width="300">
                                       <Label name="text"/><Label name="count" active="false"/>
                                   </InputField>)")
                               ->Get<InputField>();
    Ref<Label> count = name->Owner().Find("count")->Get<Label>();
    // Nine letters show no count, eleven show 11/13, and the seventeen of the last name are cut to
    // 13.
    for (auto [text, shown] :
         {std::pair("Christoph", ""), {"Christopher", "11/13"}, {"Christopher Robin", "13/13"}}) {
        name->SetText(text);
        EXPECT_EQ(count->Owner().IsActiveSelf() ? count->Text() : "", shown);
    }
}

TEST_F(InputFieldTest, LettersThatFoundNoRoomAreNotErased) {
    field->SetLimit(3);
    field->Select();
    Input::Type("12345");
    // The field holds 123, as 4 and 5 were never taken. One Erase therefore removes the 3, even in
    // the same frame.
    Input::PressKey(Key::Erase);
    Advance();
    EXPECT_EQ(field->Text(), "12");
}

TEST_F(InputFieldTest, PasswordsShowStarsAndLongTextsTheirEnd) {
    field->SetSecret(true);
    field->SetText("secret");
    EXPECT_EQ(label->Text(), "******");
    field->SetSecret(false);
    std::string longText = std::string(10000, 'a') + std::string(10000, 'b');
    field->SetText(longText);
    // While nobody types, the label shows the beginning that fits into the field; once selected it
    // shows the end, where new letters appear.
    EXPECT_TRUE(longText.starts_with(label->Text()));
    EXPECT_LE(label->Width(), 300);
    field->Select();
    EXPECT_TRUE(longText.ends_with(label->Text()));
    // An empty label would pass the checks for beginning and end too, so it has to be reasonably
    // filled.
    EXPECT_GT(label->Width(), 200);
}

TEST_F(InputFieldTest, LosesTheKeyboardWhenSomethingElseIsTouchedOrItIsGone) {
    field->Select();
    // The touch is outside the field and takes the selection from it.
    Input::FingerDown(1, {10, 10});
    Advance();
    EXPECT_FALSE(field->IsSelected());
    field->Select();
    Input::WantKeyboard({}); // the player has put it away
    Advance();
    EXPECT_FALSE(field->IsSelected());
    field->Select();
    Destroy(&field->Owner());
    Advance();
    EXPECT_FALSE(Input::WantedKeyboard());
}
