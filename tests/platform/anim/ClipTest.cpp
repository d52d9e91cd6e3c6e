/*
 * Plays small clips, written as XML text, on a hero with a body and an arm, and checks poses,
 * calls and playing state after known stretches of time. The fixture hands each clip to the hero's
 * ClipPlayer, which moves the objects that the clip's parts name, while the clip's events call
 * operations of Witness, which gathers them in one string. A test adds clips, starts them, lets
 * time pass, and then reads the pose or takes that string with Seen(). The fixture owns the clips;
 * the player gets plain pointers to them.
 */
#include "platform/anim/Clips.h"
#include "support/GameTest.h"

namespace {

// A figure with a body and an arm, and a component that writes down what the clips call.
class ClipTest : public GameTest {
protected:
    class Witness : public Component {
    public:
        void Hit(int number) { Add(fmt::format("hit {}", number)); }
        void Say(std::string text) { Add(text); }
        // Stop and Strike reach back into the player while it is still sending the event that
        // called them.
        void Stop() { Owner().Get<ClipPlayer>()->Stop(); }
        void Strike() { Owner().Get<ClipPlayer>()->Play("strike"); }
        OPERATIONS(Hit, Say, Stop, Strike)

        void Add(std::string line) { seen += (seen.empty() ? "" : ", ") + line; }
        std::string seen;
    };

    ClipTest() {
        hero = Object::Make("hero");
        body = Object::Make("body", hero);
        arm = Object::Make("arm", body);
        witness = hero->Add<Witness>();
        player = hero->Add<ClipPlayer>();
    }

    // The list holds owners, not the clips themselves, so a clip keeps its address when the list
    // grows and the player's pointer to it stays good.
    void AddClip(std::string name, std::string text) {
        clips.push_back(Clip::Read({.name = std::move(name), .bytes = std::move(text)}));
        player->AddClip(clips.back().get());
    }
    // Empties the record while reading it, so each check covers only the calls since the one
    // before.
    std::string Seen() { return std::exchange(witness->seen, ""); }

    std::vector<std::unique_ptr<Clip>> clips;
    Ref<Object> hero, body, arm;
    Ref<Witness> witness;
    Ref<ClipPlayer> player;
};

}

TEST_F(ClipTest, PartsMoveFromWhereTheyStandInTheTemplate) {
    // Moves are added to this place and scales multiply this scale. Half-way the move is (2, 1),
    // which gives (12, 51, -3), and the factor is 0.75, which turns (-2, 2, 1) into (-1.5, 1.5,
    // 0.75).
    arm->SetPosition({10, 50, -3});
    arm->SetScale({-2, 2, 1});
    AddClip("wave", R"(<Clip length="1">
        <Part name="arm" move="0: 0 0, 1: 4 2" turn="0: 0, 1: 90" scale="0: 1, 1: 0.5"/>
        <Part name="body" scale="0: 2 1" active="0: true, 0.5: false"/>
    </Clip>)");
    player->Play("wave");
    EXPECT_TRUE(player->IsPlaying("wave"));
    AdvanceFor(0.5f);
    EXPECT_TRUE(Same(arm->Position(), {12, 51, -3}));
    EXPECT_NEAR(arm->Angles().z, 45, 1e-3f);
    EXPECT_TRUE(Same(arm->Scale(), {-1.5f, 1.5f, 0.75f}));
    EXPECT_TRUE(Same(body->Scale(), {2, 1, 1}));
    EXPECT_FALSE(body->IsActive());

    AdvanceFor(0.5f);
    EXPECT_FALSE(player->IsPlaying("wave"));
    // Time beyond the end changes nothing more: the arm stays at the last key, 10 + 4 and 50 + 2.
    AdvanceFor(0.5f);
    EXPECT_EQ(arm->Position(), Vec3(14, 52, -3));
}

TEST_F(ClipTest, WhatIsNeverSeenMovesOnlyWhereOthersMeasure) {
    Ref<Object> hand = Object::Make("hand", arm), hat = Object::Make("hat", body);
    // The hand is measured, so the arm that carries it has to move, to (2, 1) at half time.
    // Nothing measured hangs on the hat, so it stays at 0 instead of going to (0, 4). Switching
    // the body off is done all the same.
    player->SetMeasured({hand});
    AddClip("wave", R"(<Clip length="1"><Part name="arm" move="0: 0 0, 1: 4 2"/>
        <Part name="hat" move="0: 0 0, 1: 0 8"/><Part name="body" active="0: true, 0.5: false"/></Clip>)");
    ClipTime::MoveOnlyMeasured();
    player->Play("wave");
    AdvanceFor(0.5f);
    EXPECT_TRUE(Same(hand->WorldPosition(), {2, 1, 0}));
    EXPECT_EQ(hat->Position(), Vec3(0));
    EXPECT_FALSE(body->IsActive());
}

TEST_F(ClipTest, EveryEventComesOnceAndInTimeOrderHoweverLongTheFrames) {
    AddClip("walk", R"(<Clip length="0.5" loop="true">
        <Event time="0.5" call="Say" text="right"/><Event time="0.25" call="Say" text="left"/>
    </Clip>)");
    AddClip("strike", R"(<Clip length="0.75"><Event time="0" call="Say" text="ha"/>
        <Event time="0.375" call="Hit" number="7"/><Event time="0.75" call="Say" text="done"/></Clip>)");
    // The walk says left at 0.25 and 0.75 and right at 0.5 and 1; the strike adds ha at 0, hit 7
    // at 0.375 and done at 0.75. Where both fall on 0.75, the walk on the lower layer comes first.
    const std::string expected = "ha, left, hit 7, right, left, done, right";
    // The first length puts two rounds of the walk and the whole strike into a single frame; the
    // others spread them over many.
    for (float frame : {1.0f, 0.25f, 1 / 64.0f, 0.13f}) {
        player->Play("walk");
        player->SetLayer("strike", 1);
        player->Play("strike");
        for (float time = 0; time < 1;) {
            // Cuts the last step short so that each run lasts one second: 0.13 fits seven times,
            // and 0.09 is left.
            float step = std::min(frame, 1 - time);
            Advance(step);
            time += step;
        }
        EXPECT_EQ(Seen(), expected) << frame;
        player->Stop();
    }
}

// The fraction of 2.9 is dropped, and -1e20 becomes the least int, since a plain conversion of a
// float outside the range of int is undefined in C++.
TEST_F(ClipTest, EventsGiveNoNumberBeyondWhatTheOperationTakes) {
    AddClip("strike", R"(<Clip length="1">
        <Event time="0" call="Hit" number="2.9"/><Event time="0" call="Hit" number="-1e20"/>
    </Clip>)");
    player->Play("strike");
    Advance();
    EXPECT_EQ(Seen(), "hit 2, hit -2147483648");
}

TEST_F(ClipTest, FadingClipPlaysOnAndStillSendsEvents) {
    AddClip("strike",
            R"(<Clip length="1"><Event time="0.25" call="Hit"/><Event time="0.75" call="Say" text="late"/>
        <Part name="arm" move="0: 8 0"/></Clip>)");
    AddClip("idle", R"(<Clip length="1" loop="true"><Part name="arm" move="0: 0 0"/></Clip>)");
    player->Play("strike");
    Advance();
    // After half of the fade the arm stands half-way between the strike's 8 and the idle clip's 0.
    // The strike has run on past 0.25 meanwhile, and its event without a number gives 0.
    player->CrossFade("idle", 0.5f);
    AdvanceFor(0.25f);
    EXPECT_NEAR(arm->Position().x, 4, 0.01f);
    EXPECT_EQ(Seen(), "hit 0");
    EXPECT_TRUE(player->IsPlaying("strike"));
    // One long frame passes both the end of the fade and the strike's event at 0.75. The fade ends
    // first, when the strike is only a little past 0.5, so "late" is not said.
    Advance(1);
    EXPECT_FALSE(player->IsPlaying("strike"));
    EXPECT_EQ(Seen(), "");
    EXPECT_EQ(arm->Position().x, 0);
}

TEST_F(ClipTest, EventThatStopsItsClipEndsTheRowOfEvents) {
    AddClip("trip",
            R"(<Clip length="1"><Event time="0.25" call="Stop"/><Event time="0.5" call="Hit"/></Clip>)");
    AddClip("strike", R"(<Clip length="0.5"><Event time="0.5" call="Strike"/></Clip>)");
    player->Play("trip");
    // Both events of the clip fall into this one frame; the stop at 0.25 must keep the hit at 0.5
    // from being sent.
    Advance(2);
    EXPECT_EQ(Seen(), "");
    // The event at the very end starts the same clip again, and the ending of the old run must not
    // take the new one with it.
    player->Play("strike");
    Advance(2);
    EXPECT_TRUE(player->IsPlaying("strike")) << "it was started once more at its very end";
}

TEST_F(ClipTest, DefaultClipPlaysFromTheActivationOn) {
    AddClip("idle", R"(<Clip length="1" loop="true"><Part name="arm" move="0: 0 0, 1: 8 0"/></Clip>)");
    player->SetDefaultClip("idle");
    // The copy brings the clip and the default name along and plays without any call to Play.
    Ref<ClipPlayer> copy = Copy(hero)->Get<ClipPlayer>();
    EXPECT_TRUE(copy->IsPlaying("idle"));
    AdvanceFor(0.5f);
    EXPECT_EQ(copy->Time("idle"), 0.5f);

    copy->Owner().SetActive(false);
    EXPECT_FALSE(copy->IsPlaying());
    // Play does nothing on an inactive object. Activation then starts the default clip at 0, not
    // at the 0.5 reached before.
    copy->Play("idle");
    EXPECT_FALSE(copy->IsPlaying());
    copy->Owner().SetActive(true);
    EXPECT_TRUE(copy->IsPlaying());
    EXPECT_EQ(copy->Time("idle"), 0);
}

TEST_F(ClipTest, SpeedAndTimeAreKeptForEachClip) {
    AddClip("strike", R"(<Clip length="1"><Event time="0.5" call="Hit"/></Clip>)");
    // Speed 100 and clock scale 0.01 cancel out, so the clip runs as fast as the time given to
    // AdvanceFor.
    player->SetSpeed("strike", 100);
    player->Play("strike");
    Clock::SetScale(0.01f);
    AdvanceFor(0.75f);
    EXPECT_NEAR(player->Time("strike"), 0.75f, 1e-4f);
    EXPECT_EQ(Seen(), "hit 0");

    // Going back lets the event at 0.5 be passed, and sent, a second time.
    player->SetTime("strike", 0);
    AdvanceFor(0.75f);
    EXPECT_EQ(Seen(), "hit 0");
    // At speed 0 the clip waits at 0.75 and still counts as playing; the 0.5 after that carries it
    // over its end at 1.
    player->SetSpeed("strike", 0);
    AdvanceFor(2);
    EXPECT_TRUE(player->IsPlaying("strike"));
    player->SetSpeed("strike", 100);
    AdvanceFor(0.5f);
    EXPECT_FALSE(player->IsPlaying());
}

TEST_F(ClipTest, HigherLayerCoversLowerOnesUntilItEnds) {
    AddClip(
        "idle",
        R"(<Clip length="1" loop="true"><Part name="arm" move="0: 1 0"/><Part name="body" move="0: 1 0"/></Clip>)");
    AddClip("strike", R"(<Clip length="0.5"><Part name="arm" move="0: 5 0"/></Clip>)");
    player->SetLayer("strike", 1);
    player->Play("strike");
    // The idle clip starts last and yet doesn't take the arm, because the layer decides and not
    // the order of starting. The body, which the strike doesn't move, follows the idle clip.
    player->Play("idle");
    AdvanceFor(0.25f);
    EXPECT_EQ(arm->Position().x, 5);
    EXPECT_EQ(body->Position().x, 1);
    AdvanceFor(0.5f);
    EXPECT_EQ(arm->Position().x, 1);

    player->Play("strike");
    // StopClips::All makes the strike on the other layer fade out too. Half-way through, the arm
    // is between 5 and 1, at 3; after 0.25 the strike is gone, though it has only run half its
    // length.
    player->CrossFade("idle", 0.25f, StopClips::All);
    AdvanceFor(0.125f);
    EXPECT_NEAR(arm->Position().x, 3, 1e-4f);
    AdvanceFor(0.125f);
    EXPECT_FALSE(player->IsPlaying("strike"));
}

TEST_F(ClipTest, QueuedClipFollowsUnlessAnotherIsStarted) {
    AddClip("attack", R"(<Clip length="0.5"><Part name="arm" move="0: 8 0"/></Clip>)");
    AddClip("idle", R"(<Clip length="1" loop="true"><Part name="arm" move="0: 0 0"/></Clip>)");
    AddClip("die", R"(<Clip length="0.5"/>)");
    player->Play("attack");
    // The queued clip starts when the attack ends at 0.5, not at once, and then fades in over 0.5.
    // A quarter second later the arm has come half the way from 8 to 0.
    player->Queue("idle", 0.5f);
    AdvanceFor(0.25f);
    EXPECT_FALSE(player->IsPlaying("idle"));
    AdvanceFor(0.25f);
    EXPECT_FALSE(player->IsPlaying("attack"));
    EXPECT_TRUE(player->IsPlaying("idle"));
    AdvanceFor(0.25f);
    EXPECT_NEAR(arm->Position().x, 4, 0.2f) << "it fades from the pose that the attack left";

    player->Play("attack");
    player->Queue("idle");
    // Starting another clip discards the queue. The looping idle clip would otherwise still be
    // playing after the second that follows.
    player->Play("die");
    AdvanceFor(1);
    EXPECT_FALSE(player->IsPlaying());
}

TEST_F(ClipTest, ClipStartsAnewWhileItsLastRunFadesOut) {
    AddClip("attack", R"(<Clip length="1"><Event time="0.5" call="Hit"/></Clip>)");
    player->Play("attack");
    AdvanceFor(0.375f);
    // The old run goes on from 0.375 while it fades, and passes the event at 0.5. The new run at
    // speed 2 gets from 0 to 0.5 in the same 0.25 and sends it as well, hence two hits. Time()
    // then tells of the new run.
    player->PlayAnew("attack", 0.25f, 2);
    AdvanceFor(0.25f);
    EXPECT_EQ(Seen(), "hit 0, hit 0");
    EXPECT_EQ(player->Time("attack"), 0.5f);
    player->SetSpeed("attack", 1);
    AdvanceFor(0.375f);
    EXPECT_TRUE(player->IsPlaying("attack"));
    AdvanceFor(0.125f);
    EXPECT_FALSE(player->IsPlaying());
}

TEST_F(ClipTest, TriggersOpenAndCloseOnce) {
    AddClip("open", R"(<Clip length="0.25"/>)");
    AddClip("close", R"(<Clip length="0.25"/>)");
    player->Trigger("open");
    EXPECT_TRUE(player->IsPlaying("open"));
    AdvanceFor(0.5f);
    // A second "open" without a "close" in between starts nothing, and neither does a trigger for
    // which there is no clip.
    player->Trigger("open");
    player->Trigger("jump");
    EXPECT_FALSE(player->IsPlaying());
    player->Trigger("close");
    EXPECT_TRUE(player->IsPlaying("close"));
}

TEST_F(ClipTest, PartsAndClipsMayVanishWhileTheyAreUsed) {
    AddClip("strike", R"(<Clip length="1"><Event time="0.25" call="Hit"/>
        <Part name="arm" turn="0: 0, 1: 90"/><Part name="tail" turn="0: 0, 1: 90"/></Clip>)");
    player->Play("strike");
    AdvanceFor(0.125f);
    EXPECT_TRUE(Logged("hero has no tail for clip strike"));
    // The lost arm and the tail that never existed are passed over, and the events of the clip
    // still come.
    Destroy(arm);
    AdvanceFor(0.125f);
    EXPECT_EQ(Seen(), "hit 0");
    // Destroys the clip in the middle of its run. The player has to notice this by itself: it
    // stops, and no longer has the clip under its name.
    clips.clear();
    Advance();
    EXPECT_FALSE(player->IsPlaying());
    player->Play("strike");
    EXPECT_FALSE(player->Has("strike"));
}

TEST_F(ClipTest, MotionIsSmoothAndNeverShootsOver) {
    AddClip("swing", R"(<Clip length="1" loop="true">
        <Part name="arm" turn="0: 0, 0.25: 60, 0.5: 60, 1: 0"/><Part name="body" turn="0: 0, 1: 360"/></Clip>)");
    const Clip& swing = *clips.back();
    float last = 0;
    // Steps of 1/256 are exact in binary, so the loop does reach 1. The steepest stretch, 60
    // degrees in 0.25, takes about 0.94 a step when even; the limit of 1.5 leaves room for easing
    // but not for a jump.
    for (float time = 0; time <= 1; time += 1 / 256.0f) {
        float turn = swing.Tracks()[0].At(time).z;
        EXPECT_TRUE(turn >= 0 && turn <= 60.001f) << time;
        EXPECT_LT(std::abs(turn - last), 1.5f) << time;
        last = turn;
        EXPECT_NEAR(swing.Tracks()[1].At(time).z, 360 * time, 1e-3f) << "a wheel turns evenly";
    }
}

TEST_F(ClipTest, MistakesAreNamedWithTheirLine) {
    struct Case {
        std::string_view text, expected;
    };
    // Each text is paired with a piece of the message it must log. A key has to come at least
    // 0.001 after the one before it and not after the clip's end, which rules out both the key at
    // 2 and the repeated 0.5.
    for (const Case& mistake : {
             Case{"", "line 1"},
             Case{"<Clip length='1'>\n<Part", "line 2"},
             Case{"<Clip/>", "\"\" is no time from 0.01 to 3600"},
             Case{"<Clip length='1e-30' loop='true'/>", "no time"},
             Case{"<Clip length='nan'/>", "no time"},
             Case{"<Clip length='1'>\n<Part name='arm' trun='0: 1'/></Clip>",
                  "line 2: \"trun\" is no motion"},
             Case{"<Clip length='1'><Part turn='0: 1, 2: 5'/></Clip>", "\"2\" is no time from 0.001 to 1"},
             Case{"<Clip length='1'><Part turn='0.5: 1, 0.5: 5'/></Clip>", "no time"},
             Case{"<Clip length='1'><Part move='0: inf 0'/></Clip>", "\"inf 0\" is no value for move"},
             Case{"<Clip length='1'><Part active='0'/></Clip>", "\"0\" is no \"time: value\""},
             Case{"<Clip length='1'><Part active=''/></Clip>", "no motion"},
             Case{"<Clip length='1'><Event time='0'/></Clip>", "no operation to call"},
         }) {
        // Announces the error before Read logs it; Read then gives back no clip.
        ExpectError(mistake.expected);
        EXPECT_FALSE(Clip::Read({.name = "broken", .bytes = std::string(mistake.text)})) << mistake.text;
        EXPECT_TRUE(Logged(mistake.expected)) << mistake.text;
    }
}
