#include "crafting/CpUI_Exchange_Essence.h"
#include "player/Possessions.h"
#include "tour/Playing.h"
#include "tour/Windows.h"
#include "ui/Connecting.h"

using Box = CpUI_Exchange_Essence;
using enum Box::eExChageType;

static void Open() {
    Box::m_SelectEssence = User::GetEssence("Essence00");
    for (int i = 0; i < 4; ++i) Box::m_aEssence[i] = User::GetEssence(fmt::format("Essence0{}", i + 1));
    Box::Show(true, int(ECT_SELECT), 0);
}
static void Choose() {
    Open();
    Press(eCmd::II_ExEssenceSelect, 2);
    Press(eCmd::II_ExEssenceCountChange, 0);
}

static const OnScreen essencesInInventory{eUI::Inven_Item, {"essences"}};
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
         Playing::AdvanceUntil([] { return !CpUI_Connecting::m_This; });
     }},
};
