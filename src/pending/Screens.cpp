#include "pending/NotBuiltYet.h"
#include "ui/MsgBox.h"

void ScreenNotBuiltYet(std::source_location where) {
    NotBuiltYet(where);
    MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_COMING_24_1"), "default", eCmd::ToLobby);
}
