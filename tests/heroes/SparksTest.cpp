/*
 * Runs the animation in which things fly to a target and fill a gauge one by one, and records what
 * the gauge reports. The callbacks write into the fixture: Show keeps the latest state as text,
 * LevelUp lists the levels, and Filled copies the latest text once a thing has been counted. The
 * tests advance time until the task is done and then read these lists.
 */
#include "heroes/Sparks.h"

#include "support/WindowTest.h"

// Three things lie in a window; each is worth 60, and a level takes 100.
class SparksTest : public WindowTest {
protected:
    Ref<Object> MakeAt(float x) {
        Ref<Object> object = Object::Make("thing", window);
        object->SetX(x);
        return object;
    }
    Task Fill(Sparks::Gauge gauge) { return UIMgr::Instance()->Start(Sparks::FillGauge(std::move(gauge))); }
    // The callbacks hold this, so the task must not run on after the fixture is gone.
    Sparks::Gauge Gauge(int nLastLevel) {
        return {
            .aSlot = slots,
            .target = target,
            .aGain = {60, 60, 60},
            .nLevel = 4,
            .nExp = 30,
            .nLastLevel = nLastLevel,
            .Need = [](int) { return 100; },
            .Show = [this](int nLevel, int nExp, float) { shown = fmt::format("{} and {}", nLevel, nExp); },
            .LevelUp = [this](int nLevel) { levels.push_back(nLevel); },
            .Filled = [this](int) { afterEach.push_back(shown); }};
    }

    // Must stay above target and slots, whose initialisers call MakeAt and need the window as
    // parent.
    Ref<Object> window = Object::Make("window", UIMgr::UINormal());
    Ref<Object> target = MakeAt(300);
    List<Ref<Object>> slots{MakeAt(-100), MakeAt(0), MakeAt(100)};
    std::string shown;
    List<int> levels;
    List<std::string> afterEach;
};

TEST_F(SparksTest, FillTheGaugeOneAfterTheOther) {
    Task filling = Fill(Gauge(9));
    AdvanceFor(1.4f);
    EXPECT_FALSE(slots[0]->IsActive());
    EXPECT_TRUE(afterEach.empty()) << "a second for each, after its flight";
    AdvanceUntil([&] { return filling.Done(); });
    // 30 + 60 is 90; 60 more makes 150, which is level 5 with 50; 60 more makes 110, which is
    // level 6 with 10.
    EXPECT_EQ(afterEach, (List<std::string>{"4 and 90", "5 and 50", "6 and 10"}));
    EXPECT_EQ(levels, (List<int>{5, 6}));
    AdvanceFor(3);
    // The four that remain are the target and the three slots.
    EXPECT_EQ(window->ChildCount(), 4) << "sparks and bursts go by themselves";
}

TEST_F(SparksTest, GiveNoLevelThatTheServerHasNotGiven) {
    Task filling = Fill(Gauge(5));
    AdvanceUntil([&] { return filling.Done(); });
    // The gains would reach level 6, but at the last level the gauge stops full at 100.
    EXPECT_EQ(afterEach.back(), "5 and 100");
}

TEST_F(SparksTest, FillItAlsoWhenSomethingIsMissing) {
    Sparks::Gauge gauge = Gauge(9);
    gauge.aSlot[1] = nullptr;
    gauge.aGain.pop_back();
    Task filling = Fill(gauge);
    AdvanceFor(1);
    Destroy(target);
    AdvanceUntil([&] { return filling.Done(); });
    // The missing slot still counts with its 60, and the third slot has no gain: 30 + 60 + 60 is
    // level 5 with 50.
    EXPECT_EQ(afterEach.back(), "5 and 50");
}
