#include "tour/GoBack.h"

#include "account/TollavenQuit.h"
#include "platform/input/Input.h"
#include "platform/ui/Label.h"
#include "platform/ui/ScrollView.h"
#include "tour/Playing.h"
#include "tour/Windows.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"
#include "ui/Window.h"

namespace {

bool IsAskedInTown() { return UIMgr::CurUIState() == eUI::Lobby && TollavenQuit::IsShow(); }

void Settle() {
    constexpr float UntilFaded = 0.6f;
    Playing::AdvanceFor(UntilFaded);
    Playing::AdvanceUntil([] { return !CpUI_Connecting::IsShow(); });
}

// What a window says, without digits, which may be a clock's, and how far its lists are moved.
std::set<std::string> Describe(const Object& window) {
    std::set<std::string> lines;
    for (const Ref<Label>& label : window.GetAllBelow<Label>(Inactive::Skip)) {
        std::string text = label->Text();
        std::erase_if(text, [](char letter) { return letter >= '0' && letter <= '9'; });
        lines.insert(text);
    }
    for (const Ref<ScrollView>& list : window.GetAllBelow<ScrollView>(Inactive::Skip))
        lines.insert(fmt::format("list at {:.0f}", list->Owner().Position().y));
    return lines;
}

// What the player has seen of a screen before he went on. Windows that lay over it may be gone.
struct Sight {
    eUI screen = UIMgr::CurUIState();
    std::map<std::string, std::set<std::string>> windows;

    Sight() {
        constexpr std::string_view passing[] = {"ChattingMini", "Notice", "pf_CenterMsg", "CenterBox"};
        for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
            for (const Object* window : root->Children())
                if (window->IsActive() &&
                    std::ranges::none_of(passing, [&](auto name) { return window->Name().starts_with(name); }))
                    windows[window->Name()] = Describe(*window);
    }
};
List<Sight> way;

std::string Without(const std::set<std::string>& lines, const std::set<std::string>& others) {
    std::string left;
    for (const std::string& line : lines)
        if (!others.contains(line)) left += line + "; ";
    return left;
}

// Where the player has been before, he finds what was there.
void CompareWithWay(std::string_view from) {
    auto earlier = std::ranges::find(way.rbegin(), way.rend(), UIMgr::CurUIState(), &Sight::screen);
    if (earlier == way.rend() || OverScreen::IsAny() || MsgBox::bShow()) return;
    Sight now;
    for (const auto& [name, shown] : now.windows)
        if (auto old = earlier->windows.find(name); old != earlier->windows.end() && shown != old->second)
            Log::Error(fmt::format("Back from {} to {}: {} instead of {}", from, name,
                                   Without(shown, old->second), Without(old->second, shown)));
    way.erase(earlier.base() - 1, way.end());
}

void Press(std::string_view from) {
    Input::PressKey(Key::Back);
    Settle();
    CompareWithWay(from);
}

// Reads on in all lists, goes to another screen and comes back.
void LookElsewhere(std::string_view from) {
    constexpr Vec2 Further{0, 130};
    const eUI screen = UIMgr::CurUIState();
    if (screen == eUI::Lobby || OverScreen::IsAny() || MsgBox::bShow()) return;
    for (const Ref<ScrollView>& list : UIMgr::Instance()->Owner().GetAllBelow<ScrollView>(Inactive::Skip)) {
        list->MoveBy(Further);
        list->PullBack(true);
    }
    Settle();
    NoteOnTheWay();
    UIMgr::Show(screen == eUI::GiftNote ? eUI::Friend : eUI::GiftNote);
    Settle();
    Press(from);
    if (UIMgr::CurUIState() != screen)
        Log::Error(fmt::format("Back leads to {} instead of {}", NameOf(UIMgr::CurUIState()), from));
}

bool PressUntil(std::string_view from, bool (*isThere)()) {
    constexpr int Most = 12;
    for (int i = 0; i < Most; ++i) {
        Press(from);
        if (isThere()) return true;
    }
    return false;
}

// What is open, and belongs neither to the town nor passes by itself.
std::string LeftOver() {
    constexpr std::string_view town[] = {"pf_Lobby",     "pf_Tray_UserInfo", "pf_TollavenQuit",
                                         "street",       "ChattingMini",     "Notice",
                                         "pf_CenterMsg", "pf_CenterBox_UI",  "backdrop" /* the tour's own */};
    for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
        for (Object* window : root->Children())
            if (window->IsActive() &&
                std::ranges::none_of(town, [&](auto name) { return window->Name().starts_with(name); }))
                return window->Name();
    return "";
}

}

void BeginWay() { way.clear(); }
void NoteOnTheWay() {
    if (UIMgr::CurUIState() != eUI::Lobby) way.emplace_back(); // in town much moves by itself
}

void GoBack(std::string_view from) {
    BackLeads::Places places{IsAskedInTown};
    bool isMetInTown = true;
    for (const auto& [name, others] : BackLeads::All())
        if (from.starts_with(name)) {
            places = others;
            isMetInTown = false;
        }
    if (isMetInTown) LookElsewhere(from);
    if (!std::ranges::all_of(places, [&](auto isThere) { return PressUntil(from, isThere); }))
        return Log::Error(fmt::format("Back leads from {} to {}", from, NameOf(UIMgr::CurUIState())));
    if (std::string left = LeftOver(); IsAskedInTown() && !left.empty())
        Log::Error(fmt::format("{} stays over the town after {}", left, from));
}
