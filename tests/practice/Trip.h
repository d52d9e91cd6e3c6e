#pragma once

#include "game/Main.h"
#include "net/Net.h"
#include "net/protocol/Item.h"
#include "platform/app/Folders.h"
#include "platform/input/Input.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CNote.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/Server.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"
#include "support/GameTest.h"
#include "tour/Playing.h"
#include "tour/Way.h"
#include "ui/UIMgr.h"

#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

// Something that runs beside the test, and ends with whoever has started it.
class Program {
public:
    explicit Program(const std::function<void()>& main) {
        // Whatever another thread holds at this moment, the program would wait for in vain.
        Playing::WaitForOthers();
        m_id = fork();
        if (m_id != 0) return;
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        main();
        std::fflush(nullptr);
        _exit(::testing::Test::HasFailure());
    }
    ~Program() { Kill(); }
    void Kill() {
        if (m_id > 0) kill(m_id, SIGKILL);
        HasSucceeded();
    }
    // It is there, but does nothing any more until it goes on.
    void Hang() { kill(m_id, SIGSTOP); }
    void GoOn() { kill(m_id, SIGCONT); }
    // Waits for its end.
    bool HasSucceeded() {
        int status = 0;
        return m_id > 0 && waitpid(std::exchange(m_id, 0), &status, 0) > 0 && status == 0;
    }

private:
    pid_t m_id = 0;
};

// The game as it ships on a new device, and its server, each a program of its own.
class TripTest : public GameTest {
protected:
    TripTest() {
        Folders::SetBuiltIn(std::filesystem::path(BUILT_CONTENT) / "builtin");
        // Below those that the system hands out, so that no other test takes it before the server is there.
        Net::m_nLogInPort = 12'000 + getpid() % 20'000;
    }

    static void ServeAs(bool isForBeginner) {
        LoadContent(BUILT_CONTENT);
        Server::Open(Net::m_nLogInPort, isForBeginner);
        for (;;) pause();
    }
    static void Serve() { ServeAs(false); }
    static void ServeBeginner() { ServeAs(true); }
    // Other players don't let him wait.
    static void ServeQuickly() {
        Server::pace = 10;
        Serve();
    }
    // Dies of this request, before anything that it brings about is on the disk.
    template <class Request> static void ServeUntil() {
        Answers dying{[](const Request&) { _exit(0); }};
        Serve();
    }

    void Start(std::span<const Step> way) {
        Main::OpenFirstScene();
        GoToLobby(way);
    }
    void GoToLobby(std::span<const Step> way) {
        ASSERT_TRUE(Way::Go(way) && Way::ArriveInLobby());
        EXPECT_EQ(User::data.chName, "Mira");
        EXPECT_TRUE(User::GetCurPartyLeader(eParty::Normal));
        EXPECT_GT(User::GetUnitCnt(), 20);
        EXPECT_FALSE(User::NoteList.empty());
    }
    // A button, and what was typed before.
    void Press(eCmd command, SubState value = 0, std::string_view typed = {}) {
        const Step step[] = {{.button = command, .value = value, .typed = typed, .pause = 0.7f}};
        ASSERT_TRUE(Way::Go(step));
        AdvanceFor(0.5f); // until the next one can be pressed
    }
    // From the moment when the player goes into a battle: the Back key keeps nobody from it.
    bool ComeThereInSpiteOfBack() {
        return AdvanceUntil([] {
            bool bThere = SceneMgr::CurScene() == eScene::Battle && !CpUI_Loading::IsShow();
            if (!bThere) Input::PressKey(Key::Back);
            return bThere;
        });
    }
    void BeginAnew() {
        static constexpr Step way[] = {
            {eCmd::CI_Close},
            {eCmd::LI_OpenLogIn},
            {.button = eCmd::LI_RegistAccount, .typed = "Nova"},
            {.button = eCmd::SkipOpening, .pause = 6},
            {eCmd::CNT},
            {eCmd::TT_Skip}, // the story's battle
            {eCmd::TT_Skip},
        };
        Main::OpenFirstScene();
        ASSERT_TRUE(Way::Go(way) && Way::ArriveInLobby());
        EXPECT_EQ(User::data.chName, "Nova");
        EXPECT_EQ(User::data.byLevel, 1);
        EXPECT_TRUE(User::GetCurPartyLeader(eParty::Normal));
    }
};
