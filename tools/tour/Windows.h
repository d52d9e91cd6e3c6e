#pragma once

#include "ui/UIMgr.h"
#include "ui/commands/CpCmd.h"

// Windows that the tour opens in the lobby, to save a picture of each. Every feature has a file in windows/
// with a list like this one; nobody needs to know of it:
//
//     static const Windows help{
//         {"help-arena", [] { Press(eCmd::HelpOpen, 3); }},
//     };

struct TourWindow {
    std::string_view name; // of the picture, beginning with the feature
    void (*open)();
    float pause = 1; // before the picture, in seconds
};

class Windows {
public:
    Windows(std::initializer_list<TourWindow> windows) { All().insert(All().end(), windows); }
    static List<TourWindow>& All() {
        static List<TourWindow> all;
        return all;
    }
};

// Windows of other screens than the lobby, by how their names begin. The top bar is as it is there.
class OnScreen {
public:
    OnScreen(eUI screen, std::initializer_list<std::string_view> names) {
        for (std::string_view name : names) All().emplace_back(name, screen);
    }
    static List<std::pair<std::string_view, eUI>>& All() {
        static List<std::pair<std::string_view, eUI>> all;
        return all;
    }
};

inline void Press(eCmd button, int nValue = 0) { CpCmd::ProcessCmd(button, std::array{nValue}); }
