#pragma once

// The mailbox, as a screen: see CpUI_GiftNoteBox.

namespace GiftNote {

void Show(bool bShow, int nSubstate);

}
