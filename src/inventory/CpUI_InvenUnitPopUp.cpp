/*
 * Offers heroes or pets from the player's possessions by means of a table whose rows tie a purpose
 * to a list, a filter and a text for the empty case. UpdateUI takes the row that fits m_eUIState
 * and the present growth screen, BaseOf finds who grows, and Offered filters the list into
 * m_aInven. Both the drawn rows and GetUnitByUIIdx read m_aInven, so a touched row leads to the
 * unit drawn there. The growth screens' own state is read only while UpdateUI runs, so it must be
 * set before Show.
 */
#include "inventory/CpUI_InvenUnitPopUp.h"

#include "core/Def.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "data/KW.h"
#include "data/tables/EvolutionDataTbl.h"
#include "heroes/CpUI_UnitEvolution.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "party/Party.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/Rows.h"

REGISTER(CpUI_InvenUnitPopUp)

namespace {

using Unit = const Shared<CUnitInfo>&;

// What the growth screens are about: all of them have pets, or all have heroes.
bool Pets() { return UnitEvolution::m_eUnit == eUnitDataType::Pet; }
bool Heroes() { return !Pets(); }
using eTab = CpUI_UnitEvolution::eState;
// Counts every state from first to last, both included, so it depends on the order of the
// enumerators in CpUI_UnitEvolution::eState. While the screen is about pets, no tab counts.
template <eTab first, eTab last> bool Tab() {
    return Heroes() && CpUI_UnitEvolution::UIState >= first && CpUI_UnitEvolution::UIState <= last;
}
constexpr auto Evolving = Tab<eTab::Evolution_BaseUnit, eTab::Evolution_Default>;
constexpr auto Awakening = Tab<eTab::Awaken_BaseUnit, eTab::Awaken_Default>;
constexpr auto Changing = Tab<eTab::Change_BaseUnit, eTab::Change_Default>;
bool Always() { return true; }

bool IsLegend(Unit unit) { return unit->tbl->grade == eGrade::Legend; }
bool IsGrown(Unit unit) { return CUnitInfo::CheckLvMax(*unit); }
bool IsSameHero(Unit unit, Unit base) { return unit->tbl->strBaseCode == base->tbl->strBaseCode; }
using UnitEvolution::eKind;

// Who can grow

template <eKind kind> bool CanEvolve(Unit unit, Unit) {
    // A legend can pass only for Awaken and Change; for the other kinds the last condition turns
    // him away even if he has a recipe.
    return UnitEvolution::IsGrown(*unit, kind) && UnitEvolution::RecipeOf(*unit, kind) &&
           (kind == eKind::Awaken || kind == eKind::Change || !IsLegend(unit));
}
bool CanInherit(Unit unit, Unit) {
    // A legend drops out only at LV_MAX_LEGEND; lower grades pass at any level, as long as
    // byUpgrade is 0.
    return unit->data.byUpgrade == 0 && !(IsLegend(unit) && unit->data.byLevel == Def::LV_MAX_LEGEND);
}
bool CanInheritSkill(Unit unit, Unit) { return IsGrown(unit) && IsLegend(unit); }
bool CanTranscend(Unit unit, Unit) { return UnitTranscendence::CanTranscendence(unit); }
bool CanPetTranscend(Unit unit, Unit) { return unit->data.byUpgrade < UnitTranscendence::Most; }
bool CanBeFed(Unit unit, Unit) { return InvenSort::IsPetGrowing() && !IsGrown(unit); }
bool IsNotTheFace(Unit unit, Unit) { return unit->data.Serial != User::m_GuildInfo.m_nLeaderUnitSerial; }

// Who can be given away for it, and isn't placed already

bool LiftsGrade(Unit unit, Unit base) {
    // The grade must be higher than the base's; one of the same grade isn't offered.
    return unit->tbl->strBaseCode == "Upslime00" && unit->tbl->grade > base->tbl->grade &&
           UnitEvolution::RecipeOf(*base, eKind::Evolution);
}
bool Changes(Unit unit, Unit base) {
    return UnitEvolution::IsMaster(*unit->tbl) && UnitEvolution::RecipeOf(*base, eKind::Change);
}
bool Bequeaths(Unit unit, Unit base) {
    // The same hero on both sides, neither of them upgraded, and at least one still below his
    // highest level.
    return unit->data.Serial != UnitSuccession::m_MaterialUnit && IsSameHero(unit, base) &&
           unit->data.byUpgrade == 0 && base->data.byUpgrade == 0 && !(IsGrown(unit) && IsGrown(base));
}
bool BequeathsSkill(Unit unit, Unit base) {
    // The reverse of Bequeaths in two points: the two must be different heroes, and both must be
    // fully grown.
    return unit->data.Serial != UnitSuccession::m_MaterialUnit && !IsSameHero(unit, base) && IsGrown(unit) &&
           IsLegend(unit) && IsGrown(base);
}
bool LiftsPetsLimit(Unit unit, Unit base) {
    return unit->data.Serial != UnitTranscendence::m_MaterialUnit && unit->data.byUpgrade == 0 &&
           UnitTranscendence::CanHelp(*unit, *base);
}
// Heroes follow the pets' rule, but the one given away must also be a legend.
bool LiftsLimit(Unit unit, Unit base) { return IsLegend(unit) && LiftsPetsLimit(unit, base); }
bool IsMaterial(Unit unit, Unit) {
    // CanGiveAway is asked here because this purpose has no base: with bGivesAway set in its row,
    // Offered would return an empty list.
    return Party::CanGiveAway(unit) && CpUI_ItemMake_Popup::IsMaterial(*unit);
}

// For whom

template <std::string_view CUnitData::*code> bool Grows(Unit base) {
    // Without a base this is false, so the text for an empty list stays hidden until somebody is
    // placed.
    return base && EvolutionDataTbl::GetData((*base->tbl).*code);
}
bool IsMaterialPlaced(Unit) { return CpUI_ItemMake_Popup::HasHero(); }

// Whom a purpose offers. Where it has several rows, the one counts whose time it is.
struct Purpose {
    CpUI_InvenUnitPopUp::eUIState state;
    bool (*isNow)();
    const List<Shared<CUnitInfo>>& aUnit;
    bool (*offers)(Unit unit, Unit base);
    std::string_view strNobody; // when there is nobody to choose
    // Who grows, by his serial; he isn't offered.
    const std::int64_t* lBase = nullptr;
    // Somebody is given away for him. Nobody who fights is offered then.
    bool bGivesAway = false;
    // Otherwise there is nothing to say of an empty list.
    bool (*isNeeded)(Unit base) = nullptr;
};
using enum CpUI_InvenUnitPopUp::eUIState;
// References and not copies, so the table sees units that come and go later.
const List<Shared<CUnitInfo>>&heroes = User::m_aUnit, &pets = User::m_aPet;

// The first row whose state matches and whose isNow holds is used. PromotionMaterialUnit has no
// row for pets or for awakening; the window then shows an empty list without a text.
const Purpose purposes[] = {
    {PromotionEnableUnit, Pets, pets, CanEvolve<eKind::Pet>, "STR_PET35", &UnitEvolution::m_lBaseUnit},
    {PromotionEnableUnit, Evolving, heroes, CanEvolve<eKind::Evolution>, "STR_MSG_UNITUPGRADE_06",
     &UnitEvolution::m_lBaseUnit},
    {PromotionEnableUnit, Awakening, heroes, CanEvolve<eKind::Awaken>, "STR_AROUSAL07",
     &UnitEvolution::m_lBaseUnit},
    {PromotionEnableUnit, Changing, heroes, CanEvolve<eKind::Change>, "STR_CHANGE_HERO07",
     &UnitEvolution::m_lBaseUnit},
    {PromotionMaterialUnit, Evolving, heroes, LiftsGrade, "STR_MSG_UNITUPGRADE_06",
     &UnitEvolution::m_lBaseUnit, true, Grows<&CUnitData::EvolutionCode>},
    {PromotionMaterialUnit, Changing, heroes, Changes, "STR_CHANGE_HERO07", &UnitEvolution::m_lBaseUnit, true,
     Grows<&CUnitData::AwakenCode>},
    {SuccessionEnableUnit, Pets, pets, CanInheritSkill, "STR_PET33", &UnitSuccession::m_lBaseUnit},
    {SuccessionEnableUnit, Heroes, heroes, CanInherit, "STR_SUCCESSION_03", &UnitSuccession::m_lBaseUnit},
    {SuccessionMaterialUnit, Pets, pets, BequeathsSkill, "STR_PET33", &UnitSuccession::m_lBaseUnit, true},
    {SuccessionMaterialUnit, Heroes, heroes, Bequeaths, "STR_SUCCESSION_03", &UnitSuccession::m_lBaseUnit,
     true},
    {TranscendenceEnableUnit, Pets, pets, CanPetTranscend, "STR_PET32", &UnitTranscendence::m_lBaseUnit},
    {TranscendenceEnableUnit, Heroes, heroes, CanTranscend, "STR_TRANSCENDENCE_03"},
    {TranscendenceMaterialUnit, Pets, pets, LiftsPetsLimit, "STR_PET32", &UnitTranscendence::m_lBaseUnit,
     true},
    {TranscendenceMaterialUnit, Heroes, heroes, LiftsLimit, "STR_TRANSCENDENCE_03",
     &UnitTranscendence::m_lBaseUnit, true},
    {ItemMakeMaterialUnit, Always, heroes, IsMaterial, "STR_ITEM_22_8", nullptr, false, IsMaterialPlaced},
    {LeaderUnitSelect, Always, heroes, IsNotTheFace, "STR_SUCCESSION_11"},
    {EnchantEnableUnit, Always, heroes, IsNotTheFace, "STR_TRANSCENDENCE_03"},
    {UnitUpgradeSelect, Always, pets, CanBeFed, "STR_SUCCESSION_11", &UnitUpgrade::m_lBaseUnit},
};

// A serial of 0 means that nobody is placed. Only the purpose's own list is searched, and the
// result is null if he is no longer in it or no longer valid.
Shared<CUnitInfo> BaseOf(const Purpose& purpose) {
    auto found = std::ranges::find_if(purpose.aUnit, [&](Unit unit) {
        return purpose.lBase && *purpose.lBase != 0 && unit->data.Serial == *purpose.lBase && unit->IsValid();
    });
    return found == purpose.aUnit.end() ? nullptr : *found;
}

List<Shared<CUnitInfo>> Offered(const Purpose& purpose, Unit base) {
    List<Shared<CUnitInfo>> offered;
    // This lets the filters of purposes that give somebody away use base without a check. The
    // other filters are called with a null base, too, and must not touch it.
    if (purpose.bGivesAway && !base) return offered;
    for (Unit unit : purpose.aUnit)
        if (unit->IsValid() && unit != base && (!purpose.bGivesAway || Party::CanGiveAway(unit)) &&
            purpose.offers(unit, base))
            offered.push_back(unit);
    return offered;
}

}

void CpUI_InvenUnitPopUp::Show(bool bShow, eUIState state) {
    if (!bShow) return Close(true);
    // Set before UpdateUI, which picks its row of the table by it.
    m_eUIState = state;
    if (Open()) m_This->UpdateUI();
}

void CpUI_InvenUnitPopUp::OnCreated() {
    MakeRows<CpUI_UnitSlot>(&m_CpUIList->Owner(), "pf_Inven_Unit_PopUp_Slot", m_aUnit);
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const Ref<CpUI_UnitSlot>& row = m_aUnit[nListIdx];
        const Shared<CUnitInfo>* unit = EntryFor(row, m_aInven, nDataIdx);
        if (!unit) return;
        row->UpdateUI(*unit, true);
        // The mark stands for either membership, the one that IsPartyMember knows or a place in
        // the Normal party.
        row->m_party->SetActive(Party::IsPartyMember(*unit) || Party::IsMember(eParty::Normal, *unit));
    };
}

void CpUI_InvenUnitPopUp::UpdateUI() {
    // Rows of one state differ in isNow, so the same state can lead to heroes or pets, depending
    // on the growth screen.
    auto purpose = std::ranges::find_if(
        purposes, [](const Purpose& row) { return row.state == m_eUIState && row.isNow(); });
    m_aInven.clear();
    m_ulDefault->SetActive(false);
    if (purpose != std::end(purposes)) {
        Shared<CUnitInfo> base = BaseOf(*purpose);
        m_aInven = Offered(*purpose, base);
        m_ulDefault->SetText(KW::Get(purpose->strNobody));
        // Without isNeeded an empty list always shows its text. For evolution material with nobody
        // placed, Grows is false and the list stays blank instead.
        m_ulDefault->SetActive(m_aInven.empty() && (!purpose->isNeeded || purpose->isNeeded(base)));
    }
    m_CpUIList->ShowFromStart(static_cast<int>(m_aInven.size()));
}

Shared<CUnitInfo> CpUI_InvenUnitPopUp::GetUnitByUIIdx(int nListIdx) {
    if (!m_This) return {};
    // The row's number isn't the entry's: 28 rows serve a list of any length, so the list itself
    // is needed to get from one to the other.
    const Shared<CUnitInfo>* unit = EntryOf(m_This->m_CpUIList, nListIdx, m_This->m_aInven);
    return unit ? *unit : nullptr;
}
