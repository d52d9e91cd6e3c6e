#include "support/WindowTest.h"

#include "content/OpenContent.h"
#include "ui/commands/CpCmd.h"

void Windows::Open(const std::filesystem::path& content) { OpenContent(content); }

void Windows::Press(eCmd command, int nValue) {
    constexpr float BetweenCommands = 0.35f;
    for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
        for (const Ref<CpCmd>& button : root->GetAllBelow<CpCmd>(Inactive::Skip)) {
            if (button->Cmd() != command || button->Value[0] != nValue) continue;
            Playing::Tap(Playing::PlaceOf(&button->Owner()));
            return Playing::AdvanceFor(BetweenCommands);
        }
    ADD_FAILURE() << "no button in view runs " << NameOf(command) << " " << nValue;
}

List<eUI> Windows::WayBack() {
    List<eUI> screens;
    for (eUI last = eUI::CNT; last != UIMgr::CurUIState() && last != eUI::Lobby; screens.push_back(last)) {
        last = UIMgr::CurUIState();
        UIMgr::Return();
    }
    return screens;
}
