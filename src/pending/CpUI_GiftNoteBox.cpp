#include "social/CpUI_GiftNoteBox.h"

#include "pending/NotBuiltYet.h"

void CpUI_GiftNoteBox::UpdateUI() { NotBuiltYet(); }
