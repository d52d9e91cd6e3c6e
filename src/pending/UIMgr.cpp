/*
 * Keeps the current screen in one file-wide variable: Show logs and stores it, CurUIState reads it
 * back, and the other calls do nothing.
 */
#include "ui/UIMgr.h"

#include "core/debug/CpDebug.h"

static eUI current = eUI::Lobby;

void UIMgr::Show(eUI state, SubState nSubState, bool, int) {
    CpDebug::Log(fmt::format("screen {} {}", NameOf(state), static_cast<int>(nSubState)));
    current = state;
}
eUI UIMgr::CurUIState() { return current; }
void UIMgr::Return() {}
void UIMgr::DestroyAllUIImmediately() {}
void UIMgr::ProcUpdate_UIKeyWordLabel(const Ref<Object>&) {}
// The co_return is what makes this a coroutine; without it the body would return no Task.
Task UIMgr::StartPreAsynLoad() { co_return; }
