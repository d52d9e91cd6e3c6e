/*
 * Plays the game with random taps, drags, typed text and the Back key, and checks that the lobby
 * can be reached again after each round of 60 steps. PlayFor is the loop that both tests share:
 * TouchSomething chooses and does a step, GoHome finds the way back, and Note keeps the trail that
 * a failure prints. One test has an orderly server and compares possessions after a new login; the
 * other has a server that loses, refuses, delays or repeats some of its replies. SEED and MINUTES
 * in the environment set the choices and the length.
 */
#include "account/LogIn.h"
#include "net/protocol/BattleRoom.h"
#include "net/protocol/Explore.h"
#include "net/protocol/Party.h"
#include "net/protocol/Unit.h"
#include "net/protocol/User.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Collider.h"
#include "platform/ui/InputField.h"
#include "platform/ui/Touch.h"
#include "player/model/CItem.h"
#include "practice/Trip.h"
#include "scenes/CpUI_Loading.h"
#include "ui/MsgBox.h"
#include "ui/commands/CpCmd.h"

#include <random>

namespace {

// Somebody who can't read touches whatever he sees, types nonsense and goes back now and then. Nothing may
// break, and he always finds home.
class RandomPlayTest : public TripTest {
protected:
    void PlayFor(float fSeconds) {
        // The end is looked at between rounds only, so play runs over by the rest of a round and
        // the way home.
        for (float fEnd = Clock::RealTime() + fSeconds; Clock::RealTime() < fEnd;) {
            for (int i = 0; i < 60; ++i) TouchSomething();
            ASSERT_TRUE(GoHome()) << Steps();
        }
    }

    // What the game believes and what the server knows are the same.
    void CompareWithServer() {
        // Taken before the logout, this is what the client has added up by itself during play. The
        // second count follows a new login, when the server has told everything afresh.
        Owned before = Count();
        LogIn::ProcLogOut();
        static constexpr Step back[] = {{eCmd::DL_LoginSelect, 5}, {eCmd::LI_OpenLogIn}};
        ASSERT_TRUE(Way::Go(back) && Way::ArriveInLobby());
        Owned after = Count();
        // A code that only the second count has gets a zero here, or the loop below would pass
        // over it. The opposite case needs no such step, as after[] gives zero for what it lacks.
        for (const auto& [strWhat, nCount] : after) before.try_emplace(strWhat, 0);
        for (const auto& [strWhat, nCount] : before) EXPECT_EQ(nCount, after[strWhat]) << strWhat;
    }

private:
    using Owned = std::map<std::string, std::int64_t>;
    // Things are counted by code, not by serial, so stacks of one item add up and their order
    // doesn't matter.
    static Owned Count() {
        const USER_DATA& user = User::data;
        Owned owned{{"gold", user.nMoney},           {"gems", user.nGem},
                    {"hero coins", user.nHCoin},     {"GP", user.nGp},
                    {"level", user.byLevel},         {"experience", user.nExp},
                    {"guild coins", user.nGuildCoin}};
        for (const auto* places : {&User::Item, &User::Essence, &User::Piece, &User::Medal, &User::SoulStone})
            for (const Shared<CItem>& item : *places)
                if (item->IsValid()) owned[std::string(item->m_Tbl->code)] += item->m_Data.nCount;
        for (const Shared<CCard>& card : User::Card)
            if (card->IsValid()) ++owned[std::string(card->m_Tbl->code)];
        // The level is part of the name: a hero at level 3 here and 4 there shows as two
        // differences, one for each level.
        for (const auto* heroes : {&User::m_aUnit, &User::m_aPet})
            for (const Shared<CUnitInfo>& hero : *heroes)
                if (hero->IsValid())
                    ++owned[fmt::format("{} of level {}", hero->tbl->Code, hero->data.byLevel)];
        return owned;
    }

    // Gives 0 to nEnd - 1. nEnd must be at least 1, since 0 - 1 wraps round to the largest size.
    int Random(std::size_t nEnd) {
        return static_cast<int>(std::uniform_int_distribution<std::size_t>(0, nEnd - 1)(m_Random));
    }

    // These end the game or the session, as they should.
    static bool LeadsAway(eCmd command) {
        using enum eCmd;
        constexpr eCmd out[] = {DQ_ProcQuit, Destroy,        GoogleStore,     OPT_LOGOUT,
                                DL_Transfer, Exp_AttrChange, DL_TransferAdmit};
        return std::ranges::find(out, command) != std::end(out);
    }
    // The buttons of a message box share ClickMsgBox, so the command behind one is looked up by
    // its object. Without that, LeadsAway wouldn't recognise a box that confirms a logout. CNT
    // stands for whatever has no command.
    static eCmd CommandOf(const Object& object) {
        Ref<CpCmd> button = object.Get<CpCmd>();
        if (!button) return eCmd::CNT;
        if (button->Cmd() != eCmd::ClickMsgBox || !MsgBox::bShow()) return button->Cmd();
        for (const MsgBox::BUTTON& each : MsgBox::Btn())
            if (each.gameObject.Get() == &object) return each.cmd;
        return eCmd::CNT;
    }

    // What hasn't been touched often comes first.
    Ref<Object> ChooseObject() {
        List<Ref<Object>> there;
        for (Collider* collider : Collider::All()) {
            Ref<Object> object = &collider->Owner();
            Vec2 place = PlaceOf(object);
            bool bInside =
                place.x > 0 && place.y > 0 && place.x < Screen::Width() && place.y < Screen::Height();
            // Touch::At must give back the same object, which leaves out what lies beneath
            // something else.
            if (bInside && Touch::At(place) == object && !LeadsAway(CommandOf(*object)))
                there.push_back(object);
        }
        if (there.empty()) return {};
        Ref<Object> chosen;
        // Four draws, of which the least touched command wins and the first wins a tie: with
        // counts 3, 0, 5, 0 it is the second. Counts go by command, so the rows of one list share
        // theirs.
        for (int i = 0; i < 4; ++i) {
            Ref<Object> other = there[Random(there.size())];
            if (!chosen || m_aTouched[CommandOf(*other)] < m_aTouched[CommandOf(*chosen)]) chosen = other;
        }
        return chosen;
    }

    void TouchSomething() {
        // Between 0.2 and 1.3 seconds pass, so some steps come while the last one is still at
        // work.
        AdvanceFor(0.2f + 0.1f * static_cast<float>(Random(12)));
        WaitForOthers();
        if (Random(15) == 0) return Back();
        Ref<Object> object = ChooseObject();
        if (!object) return Note("nothing to touch");
        // The command, and below it the input field, are looked up before the tap, since what the
        // tap sets off may take the object away.
        eCmd command = CommandOf(*object);
        ++m_aTouched[command];
        Note(fmt::format("{} {}", NameOf(command), object->Name()));
        if (Random(10) == 0) return Drag(object, {Random(600) - 300, Random(400) - 200});
        bool bField = static_cast<bool>(object->Get<InputField>());
        Tap(object);
        if (bField) Input::Type(Random(2) ? "12" : "Hi, \xEC\x95\x88\xEB\x85\x95!");
    }
    void Back() {
        Note("Back");
        Input::PressKey(Key::Back);
        AdvanceFor(0.1f);
    }

    // The lobby's state alone isn't enough: under a loading screen or a message box he isn't home
    // yet.
    static bool IsHome() {
        return UIMgr::CurUIState() == eUI::Lobby && !CpUI_Loading::IsShow() && !MsgBox::bShow();
    }
    bool GoHome() {
        for (int i = 0; i < 100; ++i) {
            if (IsHome()) return true;
            AdvanceFor(1);
            WaitForOthers();
            // Back is tried first. In a battle, or once 41 tries haven't led home, he touches
            // things at random instead, as some screens may only be left by a button.
            if (UIMgr::CurUIState() == eUI::Battle || i > 40)
                TouchSomething();
            else
                Back();
        }
        Screen::SavePicture("/tmp/stuck.png");
        return false;
    }

    // Called before the step is carried out, and flushed at the end, so the last line printed
    // names the step that broke the game even if the process dies in it.
    void Note(std::string strStep) {
        std::string strBox = MsgBox::bShow() ? " \"" + MsgBox::m_This->m_Msg->Text() + "\"" : "";
        m_aStep.push_back(fmt::format("{:7.1f} {:15} {}{}", Clock::RealTime(), NameOf(UIMgr::CurUIState()),
                                      strStep, strBox));
        fmt::print("{}\n", m_aStep.back());
        for (std::size_t nLine = std::exchange(m_nLines, Log::Kept().size()); nLine < m_nLines; ++nLine)
            if (LogLine line = Log::Kept()[nLine]; line.level != LogLevel::Normal)
                fmt::print("     !!! {}\n", line.text);
        std::fflush(stdout);
    }
    std::string Steps() const {
        std::string all;
        // The last 60 steps. The comparison comes first because the sizes are unsigned: 75 steps
        // start at 15, but 20 - 60 would wrap.
        for (std::size_t i = m_aStep.size() > 60 ? m_aStep.size() - 60 : 0; i < m_aStep.size(); ++i)
            all += m_aStep[i] + "\n";
        return all;
    }

    std::mt19937 m_Random{std::getenv("SEED") ? std::atoi(std::getenv("SEED")) : 1u};
    std::map<eCmd, int> m_aTouched;
    List<std::string> m_aStep;
    std::size_t m_nLines = 0;
};

}

// The result is in seconds: MINUTES=2 gives 120, and without it play lasts 60, a single minute.
static float Minutes() {
    return std::getenv("MINUTES") ? 60.0f * static_cast<float>(std::atoi(std::getenv("MINUTES"))) : 60;
}

TEST_F(RandomPlayTest, NothingBreaksWhateverIsTouched) {
    Program server(Serve);
    Start(Way::NewPlayer);
    PlayFor(Minutes());
    CompareWithServer();
}

namespace {

// What a refusal says is the same for most requests.
PACKET Refuse(const PACKET& request) {
    // The refusal goes out as the kind of message that the request's proper reply would be, so it
    // reaches whoever waits for that.
    PACKET refusal(Reply{.nResult = I32(NET_RESULT::RES_FAILED)}, Net::ReplyTo(request.What()));
    return refusal;
}
bool CanBeRefused(Message request) {
    static const Message never[] = {MessageOf<UPDATE_PARTYINFO_REQ_C_TO_S>(),
                                    MessageOf<BUY_UNIT_REQ_C_TO_S>(),
                                    MessageOf<TUTORIAL_REQ_C_TO_S>(),
                                    MessageOf<DISMANTLE_ITEM_REQ_C_TO_S>(),
                                    MessageOf<TUTORIAL_IGNORE_QUATER_REQ_C_TO_S>(),
                                    MessageOf<START_EXPLORE_REQ_C_TO_S>()};
    return request.Line() == LINE::GAME && NameOf(Net::ReplyTo(request)).ends_with("_RES_S_TO_C") &&
           std::ranges::find(never, request) == std::end(never);
}

// From the moment at which the player has come in.
Replies AnswerUnreliably(const PACKET& request) {
    // These live as long as the server's process. The seed is 1 whatever SEED says, and the draws
    // follow the order in which requests arrive.
    static std::mt19937 random(1);
    static bool bBegun = false;
    if (request.What() == MessageOf<BATTLE_ROOM_REQ_C_TO_S>()) bBegun = true;
    // Of 30 fates, 0 loses the request, 1 refuses it, 2 answers 0.2 seconds late, 3 loses the
    // reply and 4 sends it twice. The other 25, and -1 before the start, change nothing.
    int nFate = bBegun ? static_cast<int>(random() % 30) : -1;
    if (nFate == 0) return {};
    if (nFate == 1 && CanBeRefused(request.What())) {
        Replies refusal;
        refusal.push_back(Refuse(request));
        return refusal;
    }
    if (nFate == 2) usleep(200'000);
    Replies replies = Answers::To(request);
    // Unlike fate 0, the request has been carried out by now, and only the player doesn't learn of
    // it.
    if (nFate == 3) return {};
    // The loop runs over a copy, as adding to a list while walking through it would break the
    // walk. Replies A, B become A, B, A, B.
    if (nFate == 4)
        for (const PACKET& again : List<PACKET>(replies)) replies.push_back(again);
    return replies;
}

}

// Possessions aren't compared here: a reply lost after its request was carried out leaves game and
// server apart.
TEST_F(RandomPlayTest, NothingBreaksWhateverTheServerDoes) {
    Program server([] {
        Answers::Unreliably = AnswerUnreliably;
        Serve();
    });
    Start(Way::NewPlayer);
    PlayFor(Minutes());
}
