/*
 * Placeholder refresh for the gift and note box: its contents stay as they were.
 */
#include "social/CpUI_GiftNoteBox.h"

#include "pending/NotBuiltYet.h"

PENDING void CpUI_GiftNoteBox::UpdateUI() { NotBuiltYet(); }
