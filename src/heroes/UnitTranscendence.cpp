/*
 * Spends gold and a second unit to take a unit one upgrade further. The picker sets the base and
 * then the material, both kept as serials. Send checks the pair, asks up to two questions and
 * sends the request; each yes enters Send again with the pair the question was about, so the
 * checks are repeated before anything goes out. Units and gold change when
 * RecvUnitTranscendenceRes gets the answer.
 */
#include "heroes/UnitTranscendence.h"

#include "data/KW.h"
#include "heroes/CpUI_GrowthPair.h"
#include "heroes/Growth.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/MsgBox.h"

using namespace UnitTranscendence;
using eUIState = CpUI_InvenUnitPopUp::eUIState;

// The player has agreed that what the one who leaves wears goes, too.
static Growth::Pair undressed;

static bool IsPet() { return m_eUnit == eUnitDataType::Pet; }
Shared<CUnitInfo> UnitTranscendence::Base() { return User::GetUnit(m_lBaseUnit, IsPet()); }
Shared<CUnitInfo> UnitTranscendence::Material() { return User::GetUnit(m_MaterialUnit, IsPet()); }

void UnitTranscendence::Show(bool bShow) {
    // Closing drops the material, while m_lBaseUnit isn't touched here.
    if (!bShow) m_MaterialUnit = 0;
    CpUI_UnitTranscendence::Show(bShow);
}

static void UpdateUI() {
    if (CpUI_UnitTranscendence::m_This) CpUI_UnitTranscendence::m_This->UpdateUI();
}

// By the rules of the game

static bool IsAtItsPeak(const CUnitInfo& unit) {
    return unit.tbl->grade == eGrade::Legend && unit.data.byLevel == CUnitInfo::GetMaxLevel(unit);
}
// Null and invalid units are ruled out before IsAtItsPeak reads the table. With Most at 5, an
// upgrade of 4 still passes and 5 doesn't.
bool UnitTranscendence::CanTranscendence(const Shared<CUnitInfo>& unit) {
    return unit && unit->IsValid() && IsAtItsPeak(*unit) && unit->data.byUpgrade < Most;
}

// One of them can go for anybody.
static bool IsMirror(const CUnitInfo& unit) { return unit.tbl->Code == "EventCh04"; }
bool UnitTranscendence::CanHelp(const CUnitInfo& material, const CUnitInfo& base) {
    return IsMirror(material) || material.tbl->strBaseCode == base.tbl->strBaseCode;
}

// Choosing

void UnitTranscendence::OpenInvenUnitPopUp(int nUIState) {
    auto state = static_cast<eUIState>(nUIState);
    // Only the choice of a material has conditions, and each unmet one has its own notice. Pets
    // skip the check for the peak but share the limit on upgrades.
    if (state != eUIState::TranscendenceMaterialUnit) return Growth::OpenPicker(state);
    Shared<CUnitInfo> base = Base();
    if (!base) return MsgBox::Notice(KW::Get("STR_TRANSCENDENCE_13"));
    if (!base->IsPet() && !IsAtItsPeak(*base)) return MsgBox::Notice(KW::Get("STR_TRANSCENDENCE_14"));
    if (base->data.byUpgrade >= Most)
        return MsgBox::Notice(KW::Get(base->IsPet() ? "STR_PET43" : "STR_TRANSCENDENCE_09"));
    Growth::OpenPicker(state);
}

void UnitTranscendence::ProcClickInvenUnitPopUpSlot(int nUIIdx) {
    Shared<CUnitInfo> unit = CpUI_InvenUnitPopUp::GetUnitByUIIdx(nUIIdx);
    if (!unit || !CpUI_UnitTranscendence::m_This) return;
    bool bMaterial = CpUI_InvenUnitPopUp::m_eUIState == eUIState::TranscendenceMaterialUnit;
    // A new base clears the material, which was chosen for the former one. The base must be stored
    // before the picker opens below, because OpenInvenUnitPopUp checks it through Base().
    m_MaterialUnit = bMaterial ? std::int64_t(unit->data.Serial) : 0;
    if (!bMaterial) m_lBaseUnit = unit->data.Serial;
    UpdateUI();
    // Whoever was chosen to transcend needs somebody who goes for him.
    bMaterial ? Growth::ClosePicker()
              : OpenInvenUnitPopUp(static_cast<int>(eUIState::TranscendenceMaterialUnit));
}

// The request

static void Refuse(std::string_view strPet, std::string_view strHero) {
    if (std::string_view strKey = IsPet() ? strPet : strHero; !strKey.empty())
        MsgBox::Notice(KW::Get(strKey));
}
static void Ask(std::string_view strMsg, eCmd yes, const Growth::Pair& pair) {
    MsgBox::Open(eMsgBoxType::TwoButton, strMsg, KW::Get("STR_MSG_WARNING"), yes,
                 eCmd::UT_CancelTranscendence);
    MsgBox::SetSubject(pair);
}

static void Send(const Growth::Pair& pair, bool bAgreed) {
    Shared<CUnitInfo> base = User::GetUnit(pair.lBase, IsPet());
    Shared<CUnitInfo> material = User::GetUnit(pair.lMaterial, IsPet());
    if (!base) return Refuse("STR_PET36", "");
    // A unit can't be its own material. CanHelp wouldn't catch this, since the base code is the
    // same.
    if (!material || material == base) return Refuse("STR_PET14", "");
    // The price rises with the upgrades the base has: with none it is TRANSCENDENCE_COST once,
    // with four it is five times that.
    int nCost = CostOf(base->data.byUpgrade);
    if (User::data.nMoney < nCost)
        return MsgBox::Notice(
            Format(KW::Get(IsPet() ? "STR_PET37" : "STR_TRANSCENDENCE_08"), ToText(nCost, "n0")));
    if (!IsPet() && !IsAtItsPeak(*base)) return Refuse("", "STR_TRANSCENDENCE_14");
    // A mirror passes here at any grade, and passes CanHelp below for any base. Other heroes need
    // grade Legend and the base's code; pets need the code alone.
    if (!IsPet() && material->tbl->grade != eGrade::Legend && !IsMirror(*material))
        return Refuse("", "STR_TRANSCENDENCE_STARS");
    if (!CanHelp(*material, *base)) return;
    // undressed stands for consent to this one pair, so a changed choice brings the question back.
    if (undressed != pair && Growth::Wears(*material))
        return Ask(KW::Get("STR_TRANSCENDENCE_10"), eCmd::UT_CheckEquip, pair);
    if (!bAgreed)
        return Ask(Growth::WarningOfCards(*material) +
                       std::string(KW::Get(IsPet() ? "STR_PET40" : "STR_TRANSCENDENCE_11")),
                   eCmd::UT_CheckTranscendence, pair);

    TRANSCENDENCE_UNIT_REQ_C_TO_S req;
    req.byType = IsPet() ? 1 : 0;
    req.TransUnit = pair.lBase;
    req.MaterialUnit = pair.lMaterial;
    Net::SendOnce(req);
}

static Growth::Pair Chosen() { return Growth::MakePair(m_lBaseUnit, UnitTranscendence::Material()); }
void UnitTranscendence::SendUnitTranscendenceReq() { Send(Chosen(), false); }
void UnitTranscendence::CheckEquip() {
    undressed = MsgBox::SubjectOr(Chosen());
    Send(undressed, false);
}
void UnitTranscendence::CheckTranscendence() { Send(MsgBox::SubjectOr(Chosen()), true); }
void UnitTranscendence::CancelTranscendence() { undressed = {}; }

void UnitTranscendence::RecvUnitTranscendenceRes(const TRANSCENDENCE_UNIT_RES_S_TO_C& recv) {
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    bool bPet = recv.byType != 0;
    // When Grow gives no unit, or the answer isn't awaited, nothing is celebrated, but gold and
    // possessions are still brought up to date.
    Shared<CUnitInfo> unit = Growth::Grow(recv.TransUnit, bPet);
    User::RemoveUnit(recv.MaterialUnit, bPet);
    RedrawPossessions();
    if (unit && Net::IsAwaited() && CpUI_UnitTranscendence::m_This)
        CpUI_UnitTranscendence::m_This->Celebrate(*unit);
}
