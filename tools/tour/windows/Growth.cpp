/*
 * Names the views of raising heroes and pets: feeding, evolution, transcendence and succession.
 * Open chooses somebody by code, shows the growth window and presses on to the screen wanted.
 * Materials are then put straight into the static state of that screen, followed by an update so
 * that they show. The evolution command also serves awakening, with states 4 and 6, and calling,
 * with 8 and 10. Finished results are either pressed for and awaited, or shown directly with
 * Celebrate or a later state.
 */
#include "heroes/Growth.h"
#include "heroes/CpUI_GrowthPair.h"
#include "heroes/CpUI_UnitEvolution.h"
#include "heroes/CpUI_UnitUpgrade.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "player/Possessions.h"
#include "player/model/CItem.h"
#include "tooltips/TooltipItem.h"
#include "tour/Windows.h"
#include "ui/MsgBox.h"

namespace {

// Somebody of the lent account.
Shared<CUnitInfo> Find(std::string_view strCode) {
    // Heroes are searched before pets. The braces copy both lists, but the entries are shared, so
    // the one returned is the account's own and not a copy. Without a match the result is empty.
    for (const auto& units : {User::m_aUnit, User::m_aPet})
        for (const Shared<CUnitInfo>& unit : units)
            if (unit->IsValid() && unit->tbl->Code == strCode) return unit;
    return {};
}
void Open(eCmd screen, std::string_view strWho, int nState = 0) {
    Shared<CUnitInfo> unit = Find(strWho);
    // Somebody who is not found becomes serial 0 and the kind Human, which gives the views with
    // nobody chosen.
    Growth::Choose(unit ? std::int64_t(unit->data.Serial) : 0);
    Growth::SetKind(unit ? unit->tbl->unitDataType : eUnitDataType::Human);
    UIMgr::Show(eUI::UnitUpgrade);
    // The growth window already opens on feeding, so only the other screens need a press, with
    // nState as its argument.
    if (screen != eCmd::OpenUnitUpgrade) Press(screen, nState);
}

// Opens feeding and puts in four slimes by serial. Find is used here without asking, so the
// account has to own all four.
void Feed(std::string_view strWho) {
    Open(eCmd::OpenUnitUpgrade, strWho);
    for (std::string_view strFood : {"TSlime000", "FSlime000", "WSlime001", "MSlime002"})
        UnitUpgrade::m_MaterialUnitList.Put(Find(strFood)->data.Serial);
    // The list of heroes is made anew once the slimes are chosen, and only then drawn.
    UnitUpgrade::ProcMakeInvenUnit();
    CpUI_UnitUpgrade::m_This->UpdateUI();
}

}

static const Windows growth{
    {"growth-feed", [] { Feed("Maristan0"); }},
    {"growth-feed-nobody", [] { Open(eCmd::OpenUnitUpgrade, ""); }},
    {"growth-feed-pet",
     [] {
         Open(eCmd::OpenUnitUpgrade, "PetFox002");
         // Takes twelve of the first item on offer. The list is read after Open, and must not be
         // empty.
         UnitUpgrade::m_MaterialItemList.Add(UnitUpgrade::m_InvenItem[0]->m_Data.Serial, 12);
         UnitUpgrade::ProcMakeInvenItem();
         CpUI_UnitUpgrade::m_This->UpdateUI();
     }},
    {"growth-feed-pet-count",
     [] {
         Open(eCmd::OpenUnitUpgrade, "PetFox002");
         Press(eCmd::UU_SelectUnit, 14);
     }},
    {"growth-trained",
     [] {
         Feed("Maristan0");
         Press(eCmd::UpgradeUnit);
         Press(eCmd::UpgradeUnit); // although there is something precious among it
         // The result comes later than the press, so the view waits for it before its 3 begin to
         // count.
         Await([] { return CpUI_UnitUpgrade::IsResult(); });
     },
     3},
    {"growth-evolution", [] { Open(eCmd::UE_OpenUnitEvolution, "Hestrid03"); }},
    {"growth-evolution-nobody", [] { Open(eCmd::UE_OpenUnitEvolution, ""); }},
    {"growth-evolution-pet", [] { Open(eCmd::UE_OpenUnitEvolution, "PetFox001"); }},
    {"growth-evolution-who",
     [] {
         Open(eCmd::UE_OpenUnitEvolution, "Hestrid03");
         Press(eCmd::IUP_Open, 1);
     }},
    {"growth-evolution-after",
     [] {
         Open(eCmd::UE_OpenUnitEvolution, "Hestrid03");
         Press(eCmd::TU_ShowEvolutionTooltip, 1);
     }},
    {"growth-evolution-item",
     [] {
         Open(eCmd::UE_OpenUnitEvolution, "Hestrid03");
         Press(eCmd::UE_ClickMaterialItem);
     }},
    {"growth-evolution-places",
     [] {
         Open(eCmd::UE_OpenUnitEvolution, "Hestrid03");
         Press(eCmd::UE_ClickMaterialItem);
         // Goes through CpCmd and not Press, because the command has to be handed the tooltip on
         // the right. The press on the material comes first.
         CpCmd::ProcessCmd(eCmd::TI_OpenExploreInfo, {}, {}, TooltipItem::GetThis(eTTSide::Right));
     }},
    {"growth-evolved",
     [] {
         Open(eCmd::UE_OpenUnitEvolution, "Orlenna01");
         Press(eCmd::UE_ClickResultUnit);
         Press(eCmd::UE_CheckEvol);
         // State 0 is the one before any result, so leaving it means the evolution has been
         // answered.
         Await([] { return CpUI_UnitEvolution::UIState != CpUI_UnitEvolution::eState(0); });
     },
     3},
    {"growth-awakening", [] { Open(eCmd::UE_OpenUnitEvolution, "Sivra0005", 4); }},
    {"growth-awakening-done",
     [] { Open(eCmd::UE_OpenUnitEvolution, "Sivra0005", 4), Command(eCmd::UE_OpenUnitEvolution, 6); }, 3},
    {"growth-calling", [] { Open(eCmd::UE_OpenUnitEvolution, "Corvane05", 8); }},
    {"growth-calling-done",
     [] { Open(eCmd::UE_OpenUnitEvolution, "Corvane05", 8), Command(eCmd::UE_OpenUnitEvolution, 10); }, 3},
    {"growth-transcendence-nobody", [] { Open(eCmd::UT_OpenUnitTranscendence, ""); }},
    {"growth-transcendence",
     [] {
         Open(eCmd::UT_OpenUnitTranscendence, "Sivra0005");
         // Chosen after Open and without a touch on the list, so the window has to be told to
         // update.
         UnitTranscendence::m_MaterialUnit = Find("EventCh04")->data.Serial;
         CpUI_UnitTranscendence::m_This->UpdateUI();
     }},
    {"growth-transcendence-done",
     [] {
         Open(eCmd::UT_OpenUnitTranscendence, "Sivra0005");
         // Plays the celebration on the hero as it is; no transcendence is pressed for.
         CpUI_UnitTranscendence::m_This->Celebrate(*Find("Sivra0005"));
     },
     3},
    {"growth-succession", [] { Open(eCmd::US_OpenUnitSuccession, "Hestrid03"); }},
    {"growth-succession-done",
     [] {
         Open(eCmd::US_OpenUnitSuccession, "Hestrid03");
         // Celebrate takes both heroes by value or reference, not as pointers, so Hestrid03 and
         // Hestrid04 both have to be in the account.
         CpUI_UnitSuccession::m_This->Celebrate(*Find("Hestrid03"), *Find("Hestrid04"));
     },
     3},
    {"growth-succession-pet",
     [] {
         Open(eCmd::US_OpenUnitSuccession, "PetOtter5");
         UnitSuccession::m_MaterialUnit = Find("PetCat005")->data.Serial;
         CpUI_UnitSuccession::m_This->UpdateUI();
     }},
    {"growth-succeeded-pet",
     [] {
         Open(eCmd::US_OpenUnitSuccession, "PetOtter5");
         UnitSuccession::m_MaterialUnit = Find("PetCat005")->data.Serial;
         Press(eCmd::US_ClickSuccession);
         Press(eCmd::US_CheckSuccession);
         // The base goes back to 0 when the succession is through, which is what the wait looks
         // for.
         Await([] { return UnitSuccession::m_lBaseUnit == 0; });
     },
     3},
};
