/*
 * Reports a call to a feature that isn't built, naming the function it came from, and for commands
 * and whole screens tells the player as well.
 */
#include "pending/NotBuiltYet.h"
#include "ui/CSBox.h"
#include "ui/MsgBox.h"

void NotBuiltYet(std::source_location where) {
    std::string_view strName = where.function_name();
    DeveloperLog::Write(fmt::format("{} isn't built yet", strName));
    // A name containing "Cmd_" also opens a box, so Cmd_OpenStore does and Store::Init only writes
    // to the log. Before UIMgr has an instance the box is left out.
    if (strName.find("Cmd_") != strName.npos && UIMgr::Instance()) CSBox::Open("");
}

void ScreenNotBuiltYet(std::source_location where) {
    // Passing where on keeps the caller's name in the log; without it the report would name this
    // function.
    NotBuiltYet(where);
    MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_COMING_24_1"), "default", eCmd::ToLobby);
}
