#include "tour/GoBack.h"

#include "account/TollavenQuit.h"
#include "platform/input/Input.h"
#include "platform/ui/Label.h"
#include "social/CpUI_ChattingMini.h"
#include "tour/Playing.h"
#include "tour/Tongue.h"
#include "tour/Windows.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"
#include "ui/Window.h"

namespace {

bool IsAskedInTown() { return UIMgr::CurUIState() == eUI::Lobby && TollavenQuit::IsShow(); }

constexpr float UntilFaded = 0.6f;

void Settle() {
    Playing::AdvanceFor(UntilFaded);
    Playing::AdvanceUntil([] { return !CpUI_Connecting::IsShow(); });
}

// Windows to which the player can't come back as they were, by how their names begin. The tour has made up
// what they show,
constexpr std::string_view notAgain[] = {
    "arena-best", "arena-tired", "friends-none", "guild-level-up", "guild-members-newcomer",
    "guild-skills-none", "guild-war-waiting", "hero-board-empty", "hero-master", "mail-gifts-none",
    "mail-gifts-urgent", "mail-notes-none", "party-pets-none",
    // or he has left what he was at: choosing, reading a list, looking at a result, waiting for others,
    "chat-found-hero", "defense-dungeon-locked", "enchant", "essences", "growth", "guild-war-battles",
    "hall-summon", "hero-board-end", "inventory-dismantle", "inventory-exchange", "inventory-make",
    "inventory-sell", "map", "party-extract", "party-friend", "party-sell", "profile-hero",
    "profile-vip-next", "raid-waiting", "world-quick-battle",
    // or the way back leaves them out.
    "changing-store"};

// What each window says, without numbers, which may be a clock's. A line of the chat soon passes.
using Lines = std::set<std::string>;
std::map<std::string, Lines> Describe() {
    std::map<std::string, Lines> windows;
    for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
        for (const Object* window : root->Children()) {
            if (window->Get<CpUI_ChattingMini>()) continue;
            for (const Ref<Label>& label : window->GetAllBelow<Label>(Inactive::Skip))
                windows[window->Name()].insert(Tongue::WordsOf(label->Text()));
        }
    return windows;
}

// What the player has seen of a screen before he went on.
struct Sight {
    eUI screen = UIMgr::CurUIState();
    std::map<std::string, Lines> windows = Describe();
};
List<Sight> way;

bool IsPlainScreen() { return UIMgr::CurUIState() != eUI::Lobby && !OverScreen::IsAny() && !MsgBox::bShow(); }

// Where he has been before, he finds what was there. Windows that lay over it may be gone.
void CompareWithWay(std::string_view from) {
    auto earlier = std::ranges::find(way.rbegin(), way.rend(), UIMgr::CurUIState(), &Sight::screen);
    if (earlier == way.rend() || !IsPlainScreen()) return;
    for (const auto& [window, lines] : Describe())
        for (const std::string& line : earlier->windows[window])
            if (!lines.contains(line))
                Log::Error(fmt::format("Back from {} leads to {} without \"{}\"", from, window, line));
    way.erase(earlier.base() - 1, way.end());
}

void Press(std::string_view from) {
    Input::PressKey(Key::Back);
    way.empty() ? Playing::AdvanceFor(UntilFaded) : Settle();
    CompareWithWay(from);
}

// Goes to another screen and comes back.
void LookElsewhere(std::string_view from) {
    const eUI screen = UIMgr::CurUIState();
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
    bool isFoundAgain =
        isMetInTown && std::ranges::none_of(notAgain, [&](auto name) { return from.starts_with(name); });
    if (isFoundAgain && IsPlainScreen()) LookElsewhere(from);
    if (!isFoundAgain) BeginWay();
    if (!std::ranges::all_of(places, [&](auto isThere) { return PressUntil(from, isThere); }))
        return Log::Error(fmt::format("Back leads from {} to {}", from, NameOf(UIMgr::CurUIState())));
    if (std::string left = LeftOver(); IsAskedInTown() && !left.empty())
        Log::Error(fmt::format("{} stays over the town after {}", left, from));
}
