/*
 * Plays the game at random: touches buttons and empty places, drags, types, goes back, waits for
 * late answers, and reports what looks wrong. PlayFor is the main loop; it alternates TouchThings
 * with the search for a way back to the lobby. Let moves the time, and Eyes judges the screen
 * after each step. ServeBadly makes the server slow or faulty at random. Count and CountAnew list
 * what the player owns, so that the game's idea of it can be compared with the server's. The
 * choices depend on the seed, which is printed with each fault.
 */
#pragma once

#include "account/LogIn.h"
#include "platform/scene/Collider.h"
#include "platform/ui/InputField.h"
#include "platform/ui/Touch.h"
#include "player/model/CArea.h"
#include "player/model/CItem.h"
#include "player/model/CQuest.h"
#include "practice/StageTrip.h"
#include "support/Eyes.h"
#include "support/Twin.h"
#include "ui/MsgBox.h"

#include <random>

// Somebody who touches whatever there is and goes back from wherever he is, and looks at what comes of it;
// see support/Eyes.h.
class AnyTouchTest : public StageTripTest {
protected:
    // What the game asks before it is played is answered as always.
    static bool IsOfPlaying(Message request) {
        constexpr std::string_view before[] = {"INFO", "INVEN_REQ", "ROOM_REQ", "CONNECT"};
        std::string name = NameOf(request);
        return request.type != MSGT::LOGIN &&
               std::ranges::none_of(before, [&](auto part) { return name.find(part) != name.npos; });
    }
    template <auto Serve, Server::Trouble Worst = Server::Trouble::Lost> static void ServeBadly() {
        // Static, because the lambda below captures nothing and is still called after this line.
        static std::mt19937 random(Seed());
        Server::pace = Pace;
        Server::trouble = [](Message request) {
            // Often so late that he doesn't wait any more for what he only wanted to see.
            Server::delay = std::chrono::seconds(random() % 2 ? 1 + random() % 9 : 11 + random() % 2);
            // The delay above holds for each request, but trouble comes to one in five of those
            // that belong to playing.
            if (!IsOfPlaying(request) || random() % 5 != 0) return Server::Trouble::None;
            // Half of the troubles are plain lateness, the others lie between 1 and Worst. Worst
            // is a divisor here and must not be 0.
            return random() % 2 ? Server::Trouble::Late : Server::Trouble(1 + random() % int(Worst));
        };
        Serve();
    }

    struct Button {
        eCmd command;
        int value;
        Vec2 place;
        // What makes it the same button later on, wherever it has moved. Presses are counted by it
        // too.
        auto Name() const { return std::pair(command, value); }
    };
    // That a finger can reach.
    static List<Button> Buttons() {
        List<Button> buttons;
        for (Collider* collider : Collider::All()) {
            Ref<CpCmd> button = collider->Owner().Get<CpCmd>();
            // Leaves out what has no command, and the buttons that would end the run.
            if (!button || button->Cmd() == eCmd::CNT || Ends(button->Cmd())) continue;
            Vec2 place = Playing::PlaceOf(&collider->Owner());
            // A tap at its place has to hit the button itself. If something lies over it, a finger
            // would touch that instead.
            if (Touch::At(place) == &collider->Owner())
                buttons.push_back({button->Cmd(), button->Value[0], place});
        }
        return buttons;
    }
    static bool Ends(eCmd command) { return std::ranges::find(m_aEnd, command) != std::end(m_aEnd); }

    // Everything goes faster than on the wall, the server too.
    void Let(float fSeconds) {
        constexpr float Frame = 1 / 16.0f;
        for (float fEnd = Clock::RealTime() + fSeconds; Clock::RealTime() < fEnd;) {
            // Taken before the frame is computed, so that this work counts as part of the wait. A
            // frame is 1/16 second for the game and 1/128 second on the wall.
            auto next = std::chrono::steady_clock::now() + std::chrono::duration<float>(Frame / Pace);
            Advance(Frame);
            std::this_thread::sleep_until(next);
        }
        // Errors are collected after each stretch of time, while the trail still ends with the
        // step that caused them.
        ReportErrors();
    }
    // False when he may be free without an answer.
    bool LetAnswersCome() {
        // Lies between the two kinds of delay in ServeBadly: answers after up to 9 seconds come in
        // time, those after 11 or 12 don't.
        constexpr float Longest = 9.5f;
        // Waits while the screen is held, but at most 19 seconds. If it is free after 4 the result
        // is true, after 11 it is false.
        const float fSince = Clock::RealTime();
        while (Sight::Now().bHeld && Clock::RealTime() < fSince + 2 * Longest) Let(0.5f);
        return Clock::RealTime() < fSince + Longest;
    }
    void Remember(std::string_view strStep) {
        // Has to be called before the step is taken, as it notes the screen on which the step
        // began.
        m_Trail.push_back(fmt::format("{} {}", NameOf(UIMgr::CurUIState()), strStep));
        // The last 30 steps are enough to see how he got there, and the report stays readable.
        if (m_Trail.size() > 30) m_Trail.erase(m_Trail.begin());
    }
    // Once.
    void Report(const std::string& strFault) {
        // The text is what makes a fault the same, so one that shows up on each screen is printed
        // a single time.
        if (!m_Reported.insert(strFault).second) return;
        fmt::print("{}\n  with seed {} after {}\n", strFault, Seed(), fmt::join(m_Trail, ", "));
        // Written out at once, so that the report isn't lost if the game dies soon after.
        std::fflush(stdout);
    }
    void ReportErrors() {
        List<LogLine> lines = Log::Kept();
        // Goes on where the last call stopped. This relies on the kept lines staying at their
        // places.
        for (; m_nRead < lines.size(); ++m_nRead)
            if (lines[m_nRead].level == LogLevel::Error) Report("ERROR " + lines[m_nRead].text);
    }
    void Look(Did did) {
        for (const std::string& strFault : m_Eyes.Look(did)) Report(strFault);
    }

    void TouchSomething() {
        List<Button> buttons = Buttons();
        // Of 20 ways, 0 is a blind touch, 1 a drag, 2 types before it presses, and 7 taps twice.
        // From 6 on he takes the button pressed least, below that one by chance.
        unsigned nWay = m_Random() % 20;
        if (buttons.empty() || nWay == 0) {
            Vec2 place(float(m_Random() % Screen::Width()), float(m_Random() % Screen::Height()));
            Remember(fmt::format("touch {:.0f} {:.0f}", place.x, place.y));
            return Playing::Tap(place);
        }
        if (nWay == 1) {
            Remember("drag");
            // From a button up to 300 in each direction, so it may end on another button or
            // outside the screen.
            return Playing::Drag(buttons[m_Random() % buttons.size()].place,
                                 {float(m_Random() % 600) - 300, float(m_Random() % 600) - 300}, 8);
        }
        // No return here: the text goes in first, and then a button is pressed as well.
        if (nWay == 2) Input::Type(m_Random() % 2 ? "Anselm" : "12");
        // What he hasn't pressed often, as a rule.
        std::ranges::shuffle(buttons, m_Random);
        auto chosen = nWay < 6 ? buttons.begin() : std::ranges::min_element(buttons, {}, [this](auto& each) {
            return m_Pressed[each.Name()];
        });
        PressButton(*chosen);
        // The second tap follows without any time between, and goes to the place even if the
        // button has just disappeared.
        if (nWay == 7) Playing::Tap(chosen->place);
    }
    void PressButton(const Button& button) {
        ++m_Pressed[button.Name()];
        Remember(fmt::format("{}({})", NameOf(button.command), button.value));
        Playing::Tap(button.place);
    }

    // By the Back key and what it asks, or by the end of a battle.
    bool ComeHome() {
        for (int i = 0; i < 400; ++i) {
            Let(1);
            // The lobby counts as reached only when no box covers it and its buttons can be
            // touched, otherwise the next round would begin with nothing to press.
            if (IsAt(eUI::Lobby) && !MsgBox::bShow() && !Buttons().empty()) return true;
            // Two tries with the Back key, then one with a button, for screens that Back doesn't
            // leave. Without buttons it is Back each time.
            if (i % 3 == 2 && !Buttons().empty())
                TouchSomething();
            else
                Input::PressKey(Key::Back);
        }
        return false;
    }

    // Whatever is going on; what he mustn't reach then would change at once.
    void GoBack() {
        // Whatever changed until now belongs to the last touch and has to be looked at before the
        // key is pressed.
        Look(Did::Touch);
        // Noted before the key, because the answer may free the screen meanwhile and the looks
        // below depend on how it was.
        bool bHeld = m_Eyes.IsHeld(), bTwice = m_Random() % 4 == 0;
        Remember(bTwice ? "Back twice" : "Back");
        // A bool counts as 0 or 1, so this runs once or twice. Each press gets a frame of its own.
        for (int i = 0; i <= bTwice; ++i) {
            Input::PressKey(Key::Back);
            Advance();
        }
        if (bHeld) Look(Did::Back);
        Let(0.9f);
        LetAnswersCome();
        // If the screen was held, Back did nothing, and what has changed by now came from the
        // touch before it.
        Look(bHeld ? Did::Touch : bTwice ? Did::BackTwice : Did::Back);
    }
    // He makes up his mind what to touch, but late answers come before he does it.
    void Ponder() {
        List<Button> buttons = Buttons();
        // Battles talk to the server by themselves.
        if (buttons.empty() || m_Eyes.IsHeld() || SceneMgr::CurScene() == eScene::Battle) return;
        const Button chosen = buttons[m_Random() % buttons.size()];
        // Asked before the wait, to be compared with what the same tap would send afterwards.
        const std::string strMeant = Twin::WhatATapSends(chosen.place);
        // 3 to 11 seconds, long enough for many of the late answers to arrive.
        Let(3 + float(m_Random() % 9));
        Remember("waits");
        Look(Did::Wait);
        buttons = Buttons();
        // The list is new, so the button has to be found by its name. If it is gone, has moved or
        // can't be used now, he would notice, and there is nothing to compare.
        auto same = std::ranges::find(buttons, chosen.Name(), &Button::Name);
        if (m_Eyes.IsHeld() || same == buttons.end() || same->place != chosen.place) return;
        // The button looks the same but means something else now: he would buy or sell what he
        // didn't choose.
        if (std::string strSent = Twin::WhatATapSends(chosen.place); strSent != strMeant)
            Report(fmt::format("{} now sends {} instead of {}", NameOf(chosen.command), strSent, strMeant));
        PressButton(chosen);
    }
    void TouchThings(int nThings) {
        for (int i = 0; i < nThings; ++i) {
            const unsigned nWay = m_Random() % 10;
            if (nWay == 0) {
                GoBack();
                continue;
            }
            TouchSomething();
            // Gives the touch time to take effect before anything is judged or pressed next.
            Let(0.6f);
            // The next touch then comes while the answer is still on its way, and nobody looks at
            // the screen in between.
            if (m_Random() % 8 == 0) continue; // he is in a hurry
            const bool bAnswered = LetAnswersCome();
            if (bAnswered && nWay == 1) Let(5); // until all has moved to its place
            Look(Did::Touch);
            // When the answer didn't come in time it is still to be expected, which is just what
            // Ponder waits for. Otherwise it is done for one way in ten.
            if (!bAnswered || nWay == 1) Ponder();
        }
    }
    void LookForTheWayHome() {
        if (ComeHome()) return;
        // The picture is taken first, as FAIL leaves the method.
        Screen::SavePicture(fmt::format("dead-end-{}.png", Seed()));
        FAIL() << "There is no way home after " << fmt::format("{}", fmt::join(m_Trail, ", "));
    }
    void PlayFor(float fSeconds) {
        for (float fEnd = Clock::RealTime() + fSeconds; Clock::RealTime() < fEnd;) {
            // The time is looked at between rounds, so a round that has begun is finished, with
            // the way home, even if fSeconds are over.
            TouchThings(60);
            // FAIL ends only the method it stands in. This check ends the loop too, or he would go
            // on touching in the dead end.
            ASSERT_NO_FATAL_FAILURE(LookForTheWayHome());
        }
        std::set<std::string_view> pressed;
        // Buttons that differ in their value share a name here, so there may be fewer names than
        // buttons.
        for (const auto& [button, nTimes] : m_Pressed) pressed.insert(NameOf(button.first));
        fmt::print("{} different buttons: {}\n", m_Pressed.size(), fmt::join(pressed, " "));
    }

    // All that the player has, by what it is called.
    using Owned = std::map<std::string, std::int64_t>;
    static Owned Count() {
        const USER_DATA& user = User::data;
        Owned owned{{"gold", user.nMoney},
                    {"hero coins", user.nHCoin},
                    {"gems", user.nGem},
                    {"GP", user.nGp},
                    {"guild coins", user.nGuildCoin},
                    {"level", user.byLevel},
                    {"experience", user.nExp},
                    {"mileage", user.nMileage},
                    {"places for items", user.byItemSlotCnt},
                    {"places for heroes", user.byUnitSlotCnt},
                    {"bounties left", user.byWantedCnt},
                    {"fights left in the arena", user.byBattleArenaCnt},
                    {"raids left", user.byRaidCnt}};
        // Added up by code: two stacks of 3 and 4 of the same item give one entry of 7.
        for (const auto* places : {&User::Item, &User::Essence, &User::Piece, &User::Medal, &User::SoulStone})
            for (const Shared<CItem>& item : *places)
                if (item->IsValid()) owned[std::string(item->m_Tbl->code)] += item->m_Data.nCount;
        for (const Shared<CCard>& card : User::Card)
            if (card->IsValid()) ++owned[std::string(card->m_Tbl->code)];
        // The level is part of the name, so a hero who rises takes 1 from one entry and adds it to
        // another.
        for (const auto* heroes : {&User::m_aUnit, &User::m_aPet})
            for (const Shared<CUnitInfo>& hero : *heroes)
                if (hero->IsValid())
                    ++owned[fmt::format("{} of level {}", hero->tbl->Code, hero->data.byLevel)];
        CountWorn(owned);
        CountParties(owned);
        CountStages(owned);
        CountQuests(owned);
        return owned;
    }
    // What the server has, as the next login tells it.
    static Owned CountAnew() {
        // Only a new login makes the server tell everything again. Comparing the result with an
        // earlier Count shows where the game had a wrong idea of it.
        LogIn::ProcLogOut();
        static constexpr Step back[] = {{eCmd::DL_LoginSelect, 5}, {eCmd::LI_OpenLogIn}};
        // A failure here is noted but doesn't stop the method, so there is a count in any case.
        EXPECT_TRUE(Way::Go(back) && Way::ArriveInLobby());
        return Count();
    }
    // The value is the serial of the item, not a number of them: changing a sword for another of
    // the same kind shows as well.
    static void CountWorn(Owned& rOwned) {
        for (const Shared<CUnitInfo>& hero : User::m_aUnit)
            for (const Own<CItem>& item : hero->equip)
                if (hero->IsValid() && item->IsValid())
                    rOwned[fmt::format("{} worn by {}", item->m_Tbl->code, std::int64_t(hero->data.Serial))] =
                        item->m_Data.Serial;
    }
    static void CountParties(Owned& rOwned) {
        for (const Shared<CPartyInfo>& parties : User::aParty)
            for (int i = 0; i < std::ssize(parties->m_aParty); ++i)
                for (int m = 0; m < int(ePartyPos::CNT); ++m) {
                    const CPartyInfo::CParty::CMember& member = *parties->m_aParty[i]->m_aMember[m];
                    // Part of the name, so that another leader makes a difference even if nobody
                    // changes his place.
                    std::string strWho = member.bLeader ? "leader" : "member";
                    // A member whose unit isn't known is left out, like an empty place.
                    if (member.unit())
                        rOwned[fmt::format("{} {} of party {} for {}", strWho, m, i,
                                           int(parties->m_eParty))] = member.serial;
                }
    }
    static void CountStages(Owned& rOwned) {
        for (const Shared<CArea>& area : User::aArea)
            for (const Shared<CStage>& stage : area->aStage) {
                // Closed stages and those of other types are left out.
                if (!stage->bUnlock || stage->tbl->StageType != eStageType::Normal) continue;
                rOwned[stage->code + " level"] = stage->Level();
                rOwned[stage->code + " experience"] = stage->Exp();
                rOwned[stage->code + " stars"] = stage->m_Data.byRank;
            }
    }

    // Quests with a type beyond the server's array are left out, as its message has no place for
    // them. Step and state share one number: step 3 with state 1 gives 31, which is clear as long
    // as a state is below 10.
    static void CountQuests(Owned& rOwned) {
        for (const auto& quests : User::QuestInfo)
            for (const Shared<CQuest>& quest : quests)
                if (quest->m_Data.byType < std::ssize(QUESTINFO_RES_S_TO_C().aQuest))
                    rOwned[fmt::format("step and state of quest {}", quest->m_Data.byType)] =
                        quest->m_Data.byStep * 10 + quest->m_Data.byState;
    }

    static int Seed() { return ::testing::UnitTest::GetInstance()->random_seed(); }

    static constexpr float Minute = 60;
    // Let divides its waiting by this, and ServeBadly gives it to the server. Both need the same
    // value, or answers would come too early or too late by the game's clock.
    static constexpr float Pace = 8; // of everything
    // Pressing one of these would log the player out or close the game in the middle of a run, so
    // Buttons leaves them out.
    static constexpr eCmd m_aEnd[] = {eCmd::OPT_LOGOUT, eCmd::DQ_ProcQuit};
    // One generator for all choices of the player, so a further call anywhere changes each choice
    // that follows.
    std::mt19937 m_Random{static_cast<unsigned>(Seed())};
    std::map<std::pair<eCmd, int>, int> m_Pressed;
    List<std::string> m_Trail;
    Eyes m_Eyes;
    std::set<std::string> m_Reported;
    std::size_t m_nRead = 0;
};
