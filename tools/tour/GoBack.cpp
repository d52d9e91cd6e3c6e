#include "tour/GoBack.h"

#include "account/TollavenQuit.h"
#include "platform/input/Input.h"
#include "tour/Lessons.h"
#include "tour/Playing.h"
#include "ui/UIMgr.h"

namespace {

std::set<std::string> Open() {
    std::set<std::string> names;
    for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
        for (Object* window : root->Children())
            if (window->IsActive()) names.insert(window->Name());
    return names;
}

bool IsAskedToLeave() { return UIMgr::CurUIState() == eUI::Lobby && TollavenQuit::IsShow(); }

void Press() {
    constexpr float UntilFaded = 0.6f;
    Lessons::Listen(); // the key waits for whoever talks
    Input::PressKey(Key::Back);
    Playing::AdvanceFor(UntilFaded);
}

}

void GoBack(std::string_view from) {
    constexpr int Most = 12;
    for (int i = 0; i < Most && !IsAskedToLeave(); ++i) Press();
    if (!IsAskedToLeave())
        return Log::Error(fmt::format("Back leads from {} to {}", from, NameOf(UIMgr::CurUIState())));
    static const std::set<std::string> town = Open(); // of the first, which has nothing open
    for (const std::string& window : Open())
        if (!town.contains(window)) Log::Error(fmt::format("{} stays over the town after {}", window, from));
}
