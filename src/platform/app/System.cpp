/*
 * Answers questions about the device and passes wishes on to it through SDL. The language comes
 * from matching the system's first preference against a table. Addresses are checked before they
 * are noted and opened, while settings such as the screen's sleep are kept here so that they can
 * be read back.
 */
#include "platform/app/System.h"

#include "platform/app/App.h"

#include <SDL2/SDL.h>

namespace {

int screenSleep = System::SleepsAsSet;
bool showsNavigationBar = true;
List<std::string> openedAddresses;

struct Locale {
    std::string_view language;
    std::string_view country; // empty: any
    SystemLanguage meaning;
};

// The first match counts, so rows with a country must stand before the row of the same language
// without one. "zh" with "TW" gives TraditionalChinese, and "zh" with a country not listed falls
// through to Chinese.
constexpr Locale locales[] = {
    {"ko", "", SystemLanguage::Korean},
    {"en", "", SystemLanguage::English},
    {"ja", "", SystemLanguage::Japanese},
    {"th", "", SystemLanguage::Thai},
    {"id", "", SystemLanguage::Indonesian},
    {"in", "", SystemLanguage::Indonesian}, // its old code, which some phones still give
    {"de", "", SystemLanguage::German},
    {"es", "", SystemLanguage::Spanish},
    {"fr", "", SystemLanguage::French},
    {"it", "", SystemLanguage::Italian},
    {"pt", "", SystemLanguage::Portuguese},
    {"vi", "", SystemLanguage::Vietnamese},
    {"zh", "CN", SystemLanguage::SimplifiedChinese},
    {"zh", "SG", SystemLanguage::SimplifiedChinese},
    {"zh", "TW", SystemLanguage::TraditionalChinese},
    {"zh", "HK", SystemLanguage::TraditionalChinese},
    {"zh", "MO", SystemLanguage::TraditionalChinese},
    {"zh", "", SystemLanguage::Chinese},
};

std::string_view OrEmpty(const char* text) { return text ? text : ""; }

// Blanks and signs that no address has could mean something to the program that gets it.
bool MayOpen(const std::string& address) {
    std::string scheme = address.substr(0, address.find(':') + 1);
    std::transform(scheme.begin(), scheme.end(), scheme.begin(),
                   [](unsigned char c) { return std::tolower(c); });
    constexpr std::array<std::string_view, 4> known{"https:", "http:", "mailto:", "market:"};
    // Bytes beyond ASCII are refused whether char is signed or not: they are either negative, and
    // so below the blank, or above '~'.
    return std::find(known.begin(), known.end(), scheme) != known.end() &&
           std::none_of(address.begin(), address.end(),
                        [](char c) { return c <= ' ' || c == '"' || c == '\\' || c > '~'; });
}

}

namespace System {

SystemLanguage Language() {
    // SDL returns a list in order of preference, in one block that a single SDL_free releases.
    // Just its first entry is looked at.
    std::unique_ptr<SDL_Locale, decltype(&SDL_free)> preferred(SDL_GetPreferredLocales(), SDL_free);
    if (!preferred) return SystemLanguage::Other;
    // SDL may leave the country null, and a string_view must not be made from null.
    std::string_view language = OrEmpty(preferred->language), country = OrEmpty(preferred->country);
    auto found = std::find_if(std::begin(locales), std::end(locales), [&](const Locale& locale) {
        return locale.language == language && (locale.country.empty() || locale.country == country);
    });
    return found == std::end(locales) ? SystemLanguage::Other : found->meaning;
}

// Every platform but iOS gets 11, desktops included.
int PlatformNumber() { return std::string_view(SDL_GetPlatform()) == "iOS" ? 8 : 11; }

void OpenAddress(const std::string& address) {
    if (!MayOpen(address)) {
        Log::Warn("Not an address to open: " + address);
        return;
    }
    // Noted before the attempt, so the list also has addresses that failed to open or came while
    // there was no window.
    openedAddresses.push_back(address);
    if (App::HasWindow() && SDL_OpenURL(address.c_str()) < 0)
        Log::Warn(fmt::format("{} can't be opened: {}", address, SDL_GetError()));
}

const List<std::string>& OpenedAddresses() { return openedAddresses; }

int ScreenSleep() { return screenSleep; }

void SetScreenSleep(int seconds) {
    screenSleep = seconds;
    // Only NeverSleeps keeps the screen on. Any other number is remembered, but SDL is merely told
    // to allow the screen saver, not after how many seconds.
    if (seconds == NeverSleeps)
        SDL_DisableScreenSaver();
    else
        SDL_EnableScreenSaver();
}

bool ShowsNavigationBar() { return showsNavigationBar; }
void ShowNavigationBar(bool show) { showsNavigationBar = show; }

}
