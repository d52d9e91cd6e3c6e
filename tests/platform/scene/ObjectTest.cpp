/*
 * Pins down when objects and their components are created, updated, copied and destroyed. A
 * component called Diary adds a line to a shared list in each callback and then runs a function of
 * the test's, which can destroy, move or add things in the middle of a frame. Tests act, call
 * Advance to let a frame pass, and take the lines with Read, which also empties the list for the
 * next check. Other tests cover delayed destruction, level loads and the arithmetic of places.
 */
#include "platform/scene/Level.h"
#include "platform/scene/Scene.h"
#include "support/GameTest.h"

using ObjectTest = GameTest;

namespace {

// Writes down its callbacks, and does something of the test's in one of them.
class Diary : public Component {
public:
    static inline List<std::string> lines;
    static inline std::function<void(Diary&, std::string_view)> then;

    void OnCreated() override { Write("created"); }
    void OnEnabled() override { Write("enabled"); }
    void OnFirstFrame() override { Write("first frame"); }
    void OnUpdate() override { Write("update"); }
    void OnAfterUpdate() override { Write("after-update"); }
    void OnDisabled() override { Write("disabled"); }
    void OnDestroyed() override { Write("destroyed"); }

    // A copy has to point these at its own parts where the target was copied too. Left empty, the
    // first one serves to provoke a failure.
    Ref<Object> m_goFriend;
    Ref<Diary> m_Other;
    FIELDS(m_goFriend, m_Other)

private:
    void Write(std::string_view what) {
        // The line is written before the test's function runs, so a callback that throws is still
        // on record.
        lines.push_back(Owner().Name() + " " + std::string(what));
        if (then) then(*this, what);
    }
};

List<std::string> Read() { return std::exchange(Diary::lines, {}); }

}

TEST_F(ObjectTest, CallbacksComeInTheirOrder) {
    Ref<Object> hero = Object::Make("hero");
    hero->Add<Diary>();
    // Both come within Add, before any frame.
    EXPECT_EQ(Read(), (List<std::string>{"hero created", "hero enabled"}));

    Advance();
    EXPECT_EQ(Read(), (List<std::string>{"hero first frame", "hero update", "hero after-update"}));

    hero->SetActive(false);
    Advance();
    EXPECT_EQ(Read(), (List<std::string>{"hero disabled"}));

    hero->SetActive(true);
    Advance();
    // Enabling again does not repeat the first frame.
    EXPECT_EQ(Read(), (List<std::string>{"hero enabled", "hero update", "hero after-update"}));

    Destroy(hero);
    EXPECT_TRUE(Read().empty());
    Advance();
    // Destroy only marks the object. The next frame ends it and gives it no further update.
    EXPECT_EQ(Read(), (List<std::string>{"hero disabled", "hero destroyed"}));
}

TEST_F(ObjectTest, InactiveObjectsAreCreatedButWaitForTheRest) {
    Ref<Object> room = Object::Make("room");
    room->SetActive(false);
    Ref<Object> hero = Object::Make("hero", room);
    hero->Add<Diary>();
    Advance();
    // Its own switch is on, but the room above it is off, so it gets neither enabled nor a first
    // frame.
    EXPECT_EQ(Read(), (List<std::string>{"hero created"}));

    room->SetActive(true);
    room->SetActive(false);
    // Switching works at once, without a frame in between.
    EXPECT_EQ(Read(), (List<std::string>{"hero enabled", "hero disabled"}));
}

TEST_F(ObjectTest, DestroyedObjectReadsAsNoneAtOnceAndStaysUsableForItself) {
    Ref<Object> room = Object::Make("room");
    Ref<Object> hero = Object::Make("hero", room);
    Ref<Diary> diary = hero->Add<Diary>();
    Advance();
    Read();

    Diary::then = [&](Diary& self, std::string_view what) {
        if (what != "update") return;
        Destroy(&self.Owner());
        // From here on references read as none, even one made anew from the living component,
        // while the callback can go on using its own object until the frame ends it.
        EXPECT_FALSE(hero);
        EXPECT_FALSE(diary);
        EXPECT_FALSE(Ref<Diary>(&self));
        EXPECT_FALSE(room->Find("hero"));
        EXPECT_EQ(room->ChildCount(), 0);
        EXPECT_EQ(self.Owner().Name(), "hero");
        self.Owner().SetPosition({1, 2, 3});
    };
    Advance();
    // The after-update is left out, and the end comes within the same frame.
    EXPECT_EQ(Read(), (List<std::string>{"hero update", "hero disabled", "hero destroyed"}));
    EXPECT_THROW(hero->Name(), Missing);
}

TEST_F(ObjectTest, DestroyedObjectStaysWhereItIsAndTakesNothingWithIt) {
    Ref<Object> room = Object::Make("room"), hero = Object::Make("hero");
    hero->Add<Diary>();
    Object::Make("hand", hero)->Add<Diary>();
    Advance();
    Read();
    Diary::then = [&](Diary& self, std::string_view what) {
        if (what != "update") return;
        Destroy(&self.Owner());
        self.Owner().SetParent(room);
        self.Owner().SetPositionAmongChildren(0);
        // The late component is created but not enabled, as its object is already marked. It is
        // therefore destroyed without having been disabled, which is why the lines below have one
        // "hero disabled" but two "hero destroyed".
        self.Owner().Add<Diary>();
    };
    Advance();
    EXPECT_EQ(room->ChildCount(), 0);
    // All are disabled before the first is destroyed, parents ahead of children. The hand gets no
    // update because its parent was marked earlier in the frame.
    EXPECT_EQ(Read(), (List<std::string>{"hero update", "hero created", "hero disabled", "hand disabled",
                                         "hero destroyed", "hero destroyed", "hand destroyed"}));
    Advance();
    EXPECT_TRUE(Read().empty());
}

TEST_F(ObjectTest, DelayedDestructionCountsGameTime) {
    Ref<Object> hero = Object::Make("hero"), ghost = Object::Make("ghost");
    DestroyAfter(hero, 1);
    DestroyAfter(ghost, 1, TimeBase::Real);
    Clock::SetScale(0.5f);
    // One real second is half a second of game time, so only the ghost is due. After 1.1 more the
    // game has reached 1.05, and the hero goes too.
    AdvanceFor(1);
    EXPECT_TRUE(hero);
    EXPECT_FALSE(ghost);
    AdvanceFor(1.1f);
    EXPECT_FALSE(hero);
}

TEST_F(ObjectTest, CopyPointsIntoItself) {
    Ref<Object> window = Object::Make("window");
    Ref<Object> title = Object::Make("title", window), outside = Object::Make("outside");
    Ref<Diary> diary = window->Add<Diary>();
    diary->m_goFriend = title;
    diary->m_Other = title->Add<Diary>();
    title->Get<Diary>()->m_goFriend = outside;

    Read();
    Diary::then = [](Diary& self, std::string_view what) {
        if (what != "created" || self.Owner().Name() != "window(Clone)") return;
        // The window's callback comes before the title's, so copying must build and link all
        // objects before it calls any of them.
        EXPECT_EQ(self.m_Other, self.Owner().Find("title")->Get<Diary>()) << "the whole copy exists by now";
    };
    Ref<Object> copy = Copy(window);
    EXPECT_EQ(Read(), (List<std::string>{"window(Clone) created", "window(Clone) enabled", "title created",
                                         "title enabled"}));
    EXPECT_EQ(copy->Name(), "window(Clone)");
    EXPECT_EQ(copy->Get<Diary>()->m_goFriend, copy->Find("title"));
    EXPECT_EQ(copy->Get<Diary>()->m_Other, copy->Find("title")->Get<Diary>());
    // The target was not part of what was copied, so the copy keeps pointing at the original.
    EXPECT_EQ(copy->Find("title")->Get<Diary>()->m_goFriend, outside);
    EXPECT_FALSE(Copy(Ref<Object>()));
}

TEST_F(ObjectTest, FailureEndsOnlyItsOwnCallback) {
    // The message joins the class, the callback and what was thrown: m_goFriend is empty, and
    // using it throws.
    ExpectError("Diary.OnUpdate: Object is none");
    Ref<Object> first = Object::Make("first"), second = Object::Make("second");
    first->Add<Diary>();
    second->Add<Diary>();
    Diary::then = [](Diary& self, std::string_view what) {
        if (what == "update" && self.Owner().Name() == "first") self.m_goFriend->SetActive(false);
    };
    Advance();
    EXPECT_TRUE(Read().Contains("second update"));
}

TEST_F(ObjectTest, ComponentsComeAndGoWhileUpdatesRun) {
    for (const char* name : {"a", "b", "c"}) Object::Make(name)->Add<Diary>();
    Advance();
    Read();
    Diary::then = [](Diary& self, std::string_view what) {
        if (what != "update" || self.Owner().Name() != "a") return;
        // The frame is in the middle of its updates, with a done, b and c still to come. Removing
        // b must not make it skip c, and d has to wait for a later frame.
        Destroy(Level::Find("b"));
        Object::Make("d")->Add<Diary>();
    };
    Frame::Advance(0);
    List<std::string> lines = Read();
    EXPECT_FALSE(lines.Contains("b update"));
    EXPECT_TRUE(lines.Contains("c update"));
    EXPECT_FALSE(lines.Contains("d update"));
}

TEST_F(ObjectTest, LevelLoadKeepsOnlySurvivors) {
    ExpectError("There is no level Nowhere");
    Ref<Object> game = Object::Make("game"), pooled = Object::Make("pooled"),
                part = Object::Make("part", game);
    game->SurviveLevelLoads();
    pooled->SetActive(false);
    // The level does not exist, so an error is reported, but the change still goes through at the
    // next frame.
    LevelLoading loading = Level::Load("Nowhere");
    EXPECT_TRUE(pooled);
    EXPECT_FALSE(loading.Done());
    Advance();
    EXPECT_TRUE(loading.Done());
    EXPECT_EQ(Level::Name(), "Nowhere");
    // Survives through its parent; being inactive does not save the pooled one.
    EXPECT_TRUE(part);
    EXPECT_FALSE(pooled);
}

TEST_F(ObjectTest, PlacesTurnsAndSizesCombine) {
    Ref<Object> parent = Object::Make("parent"), child = Object::Make("child", parent);
    parent->SetPosition({10, 0, 0});
    parent->SetAngles({0, 90, 0});
    parent->SetScale({2, 2, -2});
    child->SetPosition({0, 1, 3});
    // Scale first: (0, 1, 3) becomes (0, 2, -6). The turn by 90 takes z to x, giving (-6, 2, 0),
    // and the parent's place adds 10. ToLocal goes the same way back.
    EXPECT_TRUE(Same(child->WorldPosition(), {4, 2, 0}));
    EXPECT_TRUE(Same(parent->ToLocal({4, 2, 0}), {0, 1, 3}));

    parent->SetX(0);
    EXPECT_TRUE(Same(child->WorldPosition(), {-6, 2, 0}));
    // Without its parent the child's own place has to become the one it had in the world.
    child->SetParent(nullptr, KeepPlace::World);
    EXPECT_TRUE(Same(child->Position(), {-6, 2, 0}));

    for (Vec3 angles : {Vec3(30, 200, 10), Vec3(-40, 5, 300), Vec3(90, 30, 0)}) {
        parent->SetAngles(angles);
        // Other angles may describe the same turn, so the turns themselves are compared, and a
        // quaternion and its negative mean the same one. The pitch of 90 is the case where the
        // angles are not unique.
        EXPECT_TRUE(Same(FromAngles(parent->Angles()), FromAngles(angles)) ||
                    Same(FromAngles(parent->Angles()), -FromAngles(angles)));
        EXPECT_GE(parent->Angles().x, 0);
    }
}
