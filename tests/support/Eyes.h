#pragma once

#include "ui/UIMgr.h"

// See what a player would call wrong, though no log has an error. Whoever plays looks after each of his
// steps:
//
//     Playing::Tap(place);
//     AdvanceFor(1);
//     for (const std::string& fault : eyes.Look(Did::Touch)) …
//
// Each kind of fault is a row in Eyes.cpp.

enum class Did { Wait, Touch, Back, BackTwice };

// What is open on the screen, from the back to the front.
struct Sight {
    struct Window {
        std::string strName;
        eUI over = eUI::CNT;  // the screen on which it has opened
        std::string strTexts; // but no numbers: clocks go on by themselves
    };
    eUI screen = eUI::CNT;
    bool bBattle = false;
    bool bHeld = false; // the player waits, or somebody talks to him
    List<Window> windows;

    static Sight Now();
    const Window* Find(std::string_view strName) const;
};

class Eyes {
public:
    // What is wrong now or with the way here since the last look, a line each.
    List<std::string> Look(Did did);
    // While he is held, a touch does nothing but go on.
    bool IsHeld() const { return m_Last.bHeld; }

private:
    // What was always open when he had come to a screen by touch.
    struct Usual {
        std::set<std::string> names;
        int nTimes = 0;
    };

    Sight m_Last;
    Map<eUI, Usual> m_Usual;
};
