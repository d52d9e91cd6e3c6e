#pragma once

#include "ui/UIMgr.h"
#include "ui/commands/CpCmd.h"

// Windows that the tour opens in the lobby, to save a picture of each. Every feature has a file in windows/
// with a list like this one; nobody needs to know of it:
//
//     static const Windows mail{
//         {"mail-gifts", [] { Press(eCmd::GN_Open); }},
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

// Where the Back key leads from windows that the player doesn't meet in town, by how their names begin: what
// he comes to, one after the other. Nothing where nobody ever meets them.
class BackLeads {
public:
    using Places = List<bool (*)()>;
    BackLeads(std::initializer_list<std::string_view> names, const Places& places) {
        for (std::string_view name : names) All().emplace_back(name, places);
    }
    static List<std::pair<std::string_view, Places>>& All() {
        static List<std::pair<std::string_view, Places>> all;
        return all;
    }
};

// Entries go the player's way, and fail where he couldn't go on.

// A button that he sees: of several with this command that with this value. He presses it when he is free to.
void Press(eCmd button, int nValue = 0);
// What comes by an answer of the server, or after a while.
void Await(const std::function<bool()>& isThere);
// For what has no button here: lessons, tables and the game itself lead there.
inline void Command(eCmd command, int nValue = 0) { CpCmd::ProcessCmd(command, std::array{nValue}); }
