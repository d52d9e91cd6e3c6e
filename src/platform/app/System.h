#pragma once

// What the game asks of the phone or computer that it runs on.

enum class SystemLanguage {
    Korean,
    English,
    Japanese,
    Thai,
    Indonesian,
    German,
    Spanish,
    French,
    Italian,
    Portuguese,
    Vietnamese,
    Chinese, // without saying how it is written
    SimplifiedChinese,
    TraditionalChinese,
    Other
};

namespace System {

SystemLanguage Language();

// The kind of phone as the login server numbers it: 11, or 8 for the other family.
int PlatformNumber();

// Shows a web page, a new mail or a page of the app market in the program that the system has for it. Other
// addresses are refused. Without a window it is only written down.
void OpenAddress(const std::string& address);
const List<std::string>& OpenedAddresses();

// Seconds without a touch until the screen goes dark, or one of these.
inline constexpr int NeverSleeps = -1;
inline constexpr int SleepsAsSet = -2; // in the system
int ScreenSleep();
void SetScreenSleep(int seconds);

// The keys that some phones show along the edge of the screen.
bool ShowsNavigationBar();
void ShowNavigationBar(bool show);

}
