/*
 * Finds and touches buttons by the command they run, and follows the way back through the screens.
 */
#include "support/WindowTest.h"

#include "content/OpenContent.h"

void Windows::Open(const std::filesystem::path& content) { OpenContent(content); }

Ref<CpCmd> Windows::Find(eCmd command, int nValue) {
    // A match in the normal interface wins over one in the clipping part.
    for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
        for (const Ref<CpCmd>& button : root->GetAllBelow<CpCmd>(Inactive::Skip))
            if (button->Cmd() == command && button->Value[0] == nValue) return button;
    return {};
}

void Windows::Press(eCmd command, int nValue) {
    constexpr float BetweenTouches = 0.7f; // a quicker one means what was there before
    Ref<CpCmd> button = Find(command, nValue);
    if (!button) {
        ADD_FAILURE() << "no button in view runs " << NameOf(command) << " " << nValue;
        return;
    }
    Playing::Tap(Playing::PlaceOf(&button->Owner()));
    Playing::AdvanceFor(BetweenTouches);
}

List<eUI> Windows::WayBack() {
    List<eUI> screens;
    // Ends when Return changes nothing or the lobby has been noted. From World, directly above the
    // lobby, the list is World, Lobby.
    for (eUI last = eUI::CNT; last != UIMgr::CurUIState() && last != eUI::Lobby; screens.push_back(last)) {
        last = UIMgr::CurUIState();
        UIMgr::Return();
    }
    return screens;
}
