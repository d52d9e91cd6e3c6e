#include "game/Main.h"
#include "battle/Stage.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Net.h"
#include "platform/app/Folders.h"
#include "platform/base/ReadValue.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Scene.h"
#include "platform/tasks/Clock.h"
#include "player/ServerDate.h"
#include "tour/Battle.h"
#include "tour/Fights.h"
#include "tour/GoBack.h"
#include "tour/Lessons.h"
#include "tour/Passing.h"
#include "tour/Playing.h"
#include "tour/Seen.h"
#include "tour/Strangers.h"
#include "tour/Tongue.h"
#include "tour/Way.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"

// tour [FOLDER] [PORT] [--screen 960x720] [--marks] [--german] [--fights] [--only NAME | --new]: plays the
// game from the first start on as a new player would, without a display. In the lobby it opens every window
// that there is and plays a battle, or only what begins with NAME or with one of several, with commas between
// them. It saves a picture of each screen in the folder; without one it is much faster. It needs a game
// server. With --new, and one for beginners (practice --new), it follows the tutorial instead, as far as that
// leads. With --marks, everybody types colours into his name and into all that he writes. With --german it
// changes the language then, and looks whether any window that was open before still speaks English. With
// --fights it fights in each kind of stage and looks from each camera.

namespace {

std::filesystem::path pictures; // none are saved without it
int taken = 0;
List<std::string> only{""}; // the pictures to take, by how their names begin
bool areFights = false;
bool isGerman = false;

void Save(std::string_view screen) {
    if (pictures.empty()) return;
    std::filesystem::path file = pictures / fmt::format("{:02}-{}.png", ++taken, screen);
    if (!Screen::SavePicture(file))
        throw std::runtime_error(fmt::format("{} can't be written", file.string()));
}

bool IsWanted(std::string_view screen) {
    return std::ranges::any_of(only, [&](const std::string& name) { return screen.starts_with(name); });
}

// Those that the game keeps for the next time stay.
void ReturnToTown() {
    for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
        for (Object* window : List(root->Children()))
            if (window->IsActiveSelf()) Destroy(window);
    Stage::m_eState = Stage::eState::CNT; // of those that show a battle
    UIMgr::Show(eUI::Lobby, 0, false);
}

void Visit(const TourWindow& window) {
    for (const auto& [name, screen] : OnScreen::All())
        if (window.name.starts_with(name)) CpUI_TrayUserInfo::Show(true, screen, true);
    BeginWay();
    bool isOpen = Guard(window.name, window.open);
    Playing::AdvanceFor(window.pause);
    Save(window.name);
    if (isOpen) Seen::Check(window.name);
    Strangers::Check(window.name);
    if (isOpen) Passing::Check(window.name);
    if (isOpen) GoBack(window.name);
    ReturnToTown();
}

// What has happened already doesn't open again, and some of it would be waited for.
void VisitInGerman(const TourWindow& window) {
    constexpr std::string_view others[] = {"arena-daily-reward", "hall-offer", "world-quick-battles",
                                           "game-console", "units" /* speak English only */};
    if (std::ranges::any_of(others, [&](auto name) { return window.name.starts_with(name); })) return;
    try {
        window.open();
    } catch (const std::exception&) {}
    Playing::AdvanceFor(0.1f);
    Tongue::Check(window.name);
    ReturnToTown();
}

bool Learn() {
    Main::OpenFirstScene();
    if (!Way::Go(Way::Beginner)) return false;
    Lessons::Follow([] { return Stage::CheckStageClear("Stage2003"); }, Save);
    Save("end");
    return true;
}

bool Tour() {
    Main::OpenFirstScene();
    if (!Way::Go(Way::NewPlayer, Save) || !Way::ArriveInLobby()) {
        Save("stuck");
        return false;
    }
    Playing::AdvanceFor(1);
    Save("lobby");
    if (areFights) return LookAtFights(Save, IsWanted);
    std::ranges::sort(Windows::All(), {}, &TourWindow::name);
    for (const TourWindow& window : Windows::All())
        if (IsWanted(window.name)) Visit(window);
    if (isGerman) {
        Tongue::ChangeToGerman();
        for (const TourWindow& window : Windows::All())
            if (IsWanted(window.name)) VisitInGerman(window);
    }
    if (!IsWanted("battle") || WatchBattle(Save)) return true;
    Log::Error("The battle doesn't end");
    return false;
}

// What follows a name on the command line, which goes away with it.
std::optional<std::string> Take(List<std::string>& options, std::string_view name) {
    auto at = std::ranges::find(options, name);
    if (at == options.end() || at + 1 == options.end()) return std::nullopt;
    std::string value = at[1];
    options.erase(at, at + 2);
    return value;
}

void SetScreen(std::string_view size) {
    int width = 0;
    int height = 0;
    List<std::string> sides = Split(size, 'x');
    if (sides.size() == 2 && ReadValue(sides[0], width) && ReadValue(sides[1], height))
        Screen::SetSize(width, height);
}

}

int main(int argc, char** argv) {
    List<std::string> options(argv + 1, argv + argc);
    bool isBeginner = options.Remove("--new");
    if (options.Remove("--marks")) Strangers::TypeMarks();
    areFights = options.Remove("--fights");
    isGerman = options.Remove("--german");
    if (auto names = Take(options, "--only")) only = Split(*names, ',');
    if (auto size = Take(options, "--screen")) SetScreen(*size);
    if (!options.empty() && ReadValue(options.back(), Net::m_nLogInPort)) options.pop_back();
    if (options.size() > 1) {
        fmt::print(stderr, "tour [FOLDER] [PORT] [--screen 960x720] [--marks] [--german] [--fights] "
                           "[--only NAME | --new]\n");
        return 2;
    }
    Clock::SetUtcSeconds(PlainNoon); // as its server's: practice --noon
    Folders::NewDevice device;
    bool isThrough = false;
    Guard("tour", [&] {
        if (!options.empty()) std::filesystem::create_directories(pictures = options[0]);
        isThrough = isBeginner ? Learn() : Tour();
    });
    Scene::End();
    if (taken > 0) fmt::print("{} pictures in {}\n", taken, pictures.string());
    return isThrough ? 0 : 1;
}
