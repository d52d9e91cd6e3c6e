/*
 * Opens a locked card socket in two passes through one command: the first asks in a message box,
 * and the box's left button sends the same command again, which clears the lock.
 */
#include "inventory/CardEquip.h"

#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

static bool IsLocked(int nIdx) {
    return nIdx >= 0 && nIdx < 2 && CardEquip::Item && CardEquip::Item->IsValid() &&
           CardEquip::Item->m_Data.bLock[nIdx] != 0;
}

void CardEquip::ClickCardSlot(int nIdx) {
    if (IsLocked(nIdx)) Cmd_CE_UnlockCardSlot(nIdx);
}

void Cmd_CE_ClickCardSlot(int nSlot) { CardEquip::ClickCardSlot(nSlot); }
void Cmd_CE_UnlockCardSlot(int nSlot) {
    if (MsgBox::bShow()) {
        if (IsLocked(nSlot)) CardEquip::Item->m_Data.bLock[nSlot] = 0;
        return;
    }
    MsgBox::Open(eMsgBoxType::TwoButtonWithImg, KW::Get("STR_MSG_ADDCARDSLOT"), "default",
                 eCmd::CE_UnlockCardSlot);
    // The slot number travels with the button, so the second pass knows which lock to clear.
    MsgBox::Btn()[MsgBox::eButton::Left].aCmdValue[0] = nSlot;
}
