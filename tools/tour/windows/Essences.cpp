/*
 * Names the steps of exchanging essences. Open leads to the first slot and Choose goes on to an
 * essence and an amount, so each later view repeats the earlier steps.
 */
#include "crafting/CpUI_Exchange_Essence.h"
#include "inventory/InvenItem.h"
#include "tour/Windows.h"
#include "ui/Connecting.h"

static void Open() {
    UIMgr::Show(eUI::Inven_Item, InvenItem::eUISubState::Exchange_Essence);
    Press(eCmd::II_ClickEssenceSlot, 0);
}
static void Choose() {
    Open();
    Press(eCmd::II_ExEssenceSelect, 2);
    Press(eCmd::II_ExEssenceCountChange, 0);
}

static const Windows essences{
    {"essences-exchange", Open},
    {"essences-amount", Choose},
    {"essences-check",
     [] {
         Choose();
         Press(eCmd::II_ExEssenceChange);
     }},
    {"essences-exchanged",
     [] {
         Choose();
         Press(eCmd::II_ExEssenceChange);
         Press(eCmd::II_ExEssenceChangeCheck);
         // The exchange is answered later; the view is ready once the connecting window is gone.
         Await([] { return !CpUI_Connecting::m_This; });
     }},
};
