#include "tour/GoBack.h"

#include "account/TollavenQuit.h"
#include "platform/input/Input.h"
#include "tour/Playing.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"

namespace {

bool IsAskedInTown() { return UIMgr::CurUIState() == eUI::Lobby && TollavenQuit::IsShow(); }

void Press() {
    constexpr float UntilFaded = 0.6f;
    Input::PressKey(Key::Back);
    Playing::AdvanceFor(UntilFaded);
}

bool PressUntil(bool (*isThere)()) {
    constexpr int Most = 12;
    for (int i = 0; i < Most; ++i) {
        Press();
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

void GoBack(std::string_view from) {
    BackLeads::Places places{IsAskedInTown};
    for (const auto& [name, others] : BackLeads::All())
        if (from.starts_with(name)) places = others;
    if (!std::ranges::all_of(places, PressUntil))
        return Log::Error(fmt::format("Back leads from {} to {}", from, NameOf(UIMgr::CurUIState())));
    if (std::string left = LeftOver(); IsAskedInTown() && !left.empty())
        Log::Error(fmt::format("{} stays over the town after {}", left, from));
}
