/*
 * Taps and holds buttons with simulated fingers and checks which callbacks run and how the sprite
 * is tinted. Buttons are made from templates, and a camera of height 720 lets touches find them.
 * Counter stands in for a game window whose operations a template calls by name.
 */
#include "support/GameTest.h"

#include "platform/render/Camera.h"
#include "platform/ui/Button.h"
#include "platform/ui/Sprite.h"

namespace {

class Counter : public Component {
public:
    void Buy(int count) { bought += count; }

    int bought = 0;
    OPERATIONS(Buy)
};
// Lets a template create the component by its name.
REGISTER(Counter)

constexpr Color Gold{1, 0.5f, 0, 1}, Dark{0.7f, 0.35f, 0, 1}, Blue{0, 0, 1, 1};

}

using ButtonTest = GameTest;

TEST_F(ButtonTest, PressCallsTheWindowAndWhoeverListens) {
    Object::Make("camera")->Add<Camera>()->SetFlatHeight(720);
    // The button finds Buy on the Counter two objects above it; the plain Object between them has
    // no such operation.
    Ref<Object> shop = Make(
        R"(<Counter><Object><Button name="buy" onClick="Buy 3" Collider.size="80 80"/></Object></Counter>)");
    Ref<Button> button = shop->GetBelow<Button>();
    int heard = 0;
    button->onClick = [&] { ++heard; };
    Tap(&button->Owner());
    EXPECT_EQ(shop->Get<Counter>()->bought, 3);
    EXPECT_EQ(heard, 1);
    button->SetEnabled(false);
    Tap(&button->Owner());
    EXPECT_EQ(heard, 1);
}

TEST_F(ButtonTest, DarkensWhilePressedAndKeepsTheColoursOfTheGame) {
    Object::Make("camera")->Add<Camera>()->SetFlatHeight(720);
    Ref<Object> object = Make(R"(<Button Sprite.color="FF8000" Collider.size="80 80"/>)");
    Ref<Sprite> sprite = object->Get<Sprite>();
    sprite->SetTint(Gold);
    // Dark is Gold with its colours times 0.7: 1 becomes 0.7 and 0.5 becomes 0.35, while alpha
    // stays. What happens during the press must survive the release.
    auto pressAnd = [&](const std::function<void()>& happens) {
        Input::FingerDown(1, PlaceOf(object));
        Advance();
        EXPECT_EQ(sprite->Tint(), Dark);
        happens();
        Input::FingerUp(1);
        Advance();
    };
    pressAnd([&] { sprite->SetAlpha(0.5f); });
    EXPECT_EQ(sprite->Tint(), (Color{1, 0.5f, 0, 0.5f}));
    sprite->SetAlpha(1);
    // Letting go must not bring back the Gold from before the press, as the game has chosen Blue
    // since.
    pressAnd([&] { sprite->SetTint(Blue); });
    EXPECT_EQ(sprite->Tint(), Blue);
    sprite->SetTint(Gold);
    pressAnd([&] {
        Input::FingerMove(1, {10, 10}); // letting go here is no click
        Advance();
        EXPECT_EQ(sprite->Tint(), Gold);
    });
}

TEST_F(ButtonTest, LooksDisabledHoweverItBecameSo) {
    Ref<Object> fromTemplate = Make(R"(<Button enabled="false" Sprite.color="FFFFFF"/>)");
    EXPECT_EQ(fromTemplate->Get<Sprite>()->Tint().g, 0.5f);
    Ref<Object> hidden = Make(R"(<Button active="false" Sprite.color="FFFFFF"/>)");
    // The object is hidden, so the grey look can't wait for a frame or for being shown.
    hidden->Get<Button>()->SetEnabled(false);
    EXPECT_EQ(hidden->Get<Sprite>()->Tint().g, 0.5f);
    hidden->Get<Button>()->SetEnabled(true);
    EXPECT_EQ(hidden->Get<Sprite>()->Tint().g, 1);
}
