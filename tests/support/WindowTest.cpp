#include "support/WindowTest.h"

#include "content/OpenContent.h"
#include "ui/commands/CpCmd.h"

WindowTest::WindowTest() { OpenContent(BUILT_CONTENT); }

void WindowTest::Press(eCmd command, int nValue) {
    constexpr float BetweenCommands = 0.35f;
    for (const Ref<Object>& root : {UIMgr::UINormal(), UIMgr::UIClipping()})
        for (const Ref<CpCmd>& button : root->GetAllBelow<CpCmd>(Inactive::Skip)) {
            if (button->Cmd() != command || button->Value[0] != nValue) continue;
            Tap(&button->Owner());
            return AdvanceFor(BetweenCommands);
        }
    ADD_FAILURE() << "no button in view runs " << NameOf(command) << " " << nValue;
}
