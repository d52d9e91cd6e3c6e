/*
 * Checks when a component's coroutine tasks run, wait and end. Worker's tasks note each step in
 * m_Done, and the tests advance frames and compare the notes. Where a task must have ended, an
 * ADD_FAILURE stands behind its last co_await and reports if it goes on.
 */
#include "support/GameTest.h"

using TaskTest = GameTest;

namespace {

class Worker : public Component {
public:
    List<std::string> m_Done;

    Task Walk() {
        m_Done.push_back("begins");
        co_await NextFrame();
        m_Done.push_back("next frame");
        co_await Seconds(0.5f);
        m_Done.push_back("later");
    }
    Task Nothing() { co_return; }
    Task WaitForNothing() {
        co_await Nothing();
        m_Done.push_back("went on");
    }
    Task Vanish() {
        // The task ends with its object, but not in the middle of a segment: the next line still
        // runs and still uses the component.
        Destroy(&Owner());
        m_Done.push_back("vanished");
        co_await NextFrame();
        ADD_FAILURE() << "a task outlived its object";
    }
    Task Hide() {
        SetActive(false);
        m_Done.push_back("hidden");
        co_await NextFrame();
        ADD_FAILURE() << "a task went on behind a hidden object";
    }
    Task EndItself() {
        // Gives the test a frame to store the started task in m_Own; before that Stop would reach
        // another task or none.
        co_await NextFrame();
        m_Own.Stop();
        m_Done.push_back("stopped");
        co_await NextFrame();
        ADD_FAILURE() << "a task outlived its end";
    }
    Task m_Own;
    Task Fail() {
        co_await NextFrame();
        // An empty Ref, so the call raises the error that FailedTaskEndsAlone waits for.
        Ref<Object>()->SetActive(true);
    }
    OPERATIONS(Walk)
};

}

TEST_F(TaskTest, TaskRunsItsFirstSegmentAtOnceAndThenOncePerFrame) {
    Ref<Worker> worker = Object::Make("worker")->Add<Worker>();
    Task walk = worker->Start(worker->Walk());
    EXPECT_EQ(worker->m_Done, (List<std::string>{"begins"}));
    // However long the frame, it runs one segment: the half second begins only now.
    Advance(10);
    EXPECT_EQ(worker->m_Done.size(), 2u);
    // With the clock's scale at 0, a second goes by without bringing the wait nearer to its end.
    Clock::SetScale(0);
    AdvanceFor(1);
    EXPECT_FALSE(walk.Done());
    Clock::SetScale(1);
    AdvanceFor(0.6f);
    EXPECT_EQ(worker->m_Done.back(), "later");
    EXPECT_TRUE(walk.Done());
    worker->Start("Walk");
    EXPECT_EQ(worker->m_Done.back(), "begins");
}

TEST_F(TaskTest, WaiterGoesOnOneFrameAfterTheAwaitedTask) {
    Ref<Worker> worker = Object::Make("worker")->Add<Worker>();
    worker->Start(worker->WaitForNothing());
    // Nothing() ends at once, yet its waiter still goes on a frame later.
    EXPECT_TRUE(worker->m_Done.empty());
    Advance();
    EXPECT_EQ(worker->m_Done, (List<std::string>{"went on"}));
}

TEST_F(TaskTest, TaskEndsWithItsObject) {
    Ref<Worker> worker = Object::Make("worker")->Add<Worker>();
    Task walk = worker->Start(worker->Walk());
    worker->SetActive(false);
    EXPECT_TRUE(walk.Done());
    // A hidden object starts no task. Not even the first segment runs, so "begins" is noted just
    // once.
    EXPECT_FALSE(worker->Start(worker->Walk()));
    EXPECT_EQ(worker->m_Done.size(), 1u);

    worker->SetActive(true);
    worker->Start(worker->Vanish());
    AdvanceFrames(3);
    EXPECT_FALSE(worker);
}

TEST_F(TaskTest, TaskMayEndItselfAndFinishesItsSegment) {
    Ref<Worker> worker = Object::Make("worker")->Add<Worker>();
    worker->m_Own = worker->Start(worker->EndItself());
    // Hiding the object ends the EndItself started before it too, which is why that is started
    // again below and "stopped" appears once.
    Task hide = worker->Start(worker->Hide());
    EXPECT_TRUE(hide.Done());
    worker->SetActive(true);
    worker->m_Own = worker->Start(worker->EndItself());
    AdvanceFrames(3);
    EXPECT_TRUE(worker->m_Own.Done());
    EXPECT_EQ(worker->m_Done, (List<std::string>{"hidden", "stopped"}));
}

TEST_F(TaskTest, FailedTaskEndsAlone) {
    ExpectError("Worker.task: Object is none");
    Ref<Worker> worker = Object::Make("worker")->Add<Worker>();
    Task fail = worker->Start(worker->Fail()), walk = worker->Start(worker->Walk());
    AdvanceFrames(2);
    EXPECT_TRUE(fail.Done());
    EXPECT_FALSE(walk.Done());
}
