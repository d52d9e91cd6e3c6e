#pragma once

// Short messages in the middle of the screen, which nobody has to press:
//
//     CenterMsg::Show(KW::Get("STR_MSG_DIFFICULTY_00"));

namespace CenterMsg {

// It is gone after two seconds; without bAutoDestroy it stays until Close.
void Show(std::string_view strText, bool bAutoDestroy = true);
// All that have stayed.
void Close();

}
