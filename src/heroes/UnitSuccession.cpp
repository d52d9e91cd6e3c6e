/*
 * Lets one unit take over from another, who is used up. The choice is kept as two serials and a
 * kind, and the units are looked up anew on each use. Send checks the pair and may stop to ask,
 * first about worn equipment and then about the succession; a yes comes back through CheckEquip or
 * CheckSuccession and runs the checks again from the top. Send itself changes no unit and no
 * money: that happens when the answer reaches RecvUnitSuccesionRes. Succeeded works out the result
 * on a copy.
 */
#include "heroes/UnitSuccession.h"

#include "core/Def.h"
#include "data/KW.h"
#include "heroes/AbilitySources.h"
#include "heroes/CpUI_GrowthPair.h"
#include "heroes/Growth.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "ui/MsgBox.h"

using namespace UnitSuccession;
using eUIState = CpUI_InvenUnitPopUp::eUIState;

// The player has agreed that what these two wear goes, too.
static Growth::Pair undressed;

static bool IsPet() { return m_eUnit == eUnitDataType::Pet; }
Shared<CUnitInfo> UnitSuccession::Base() { return User::GetUnit(m_lBaseUnit, IsPet()); }
Shared<CUnitInfo> UnitSuccession::Material() { return User::GetUnit(m_MaterialUnit, IsPet()); }

// The one who suits best is there already.
static void PickMaterial() {
    // Pets get no suggestion, and what m_MaterialUnit holds stays. For a hero it is overwritten,
    // with 0 when there is no base or nobody fits.
    if (IsPet()) return;
    Shared<CUnitInfo> material = Base() ? PickMaterialUnit(Base()) : nullptr;
    m_MaterialUnit = material ? std::int64_t(material->data.Serial) : 0;
}

void UnitSuccession::Show(bool bShow) {
    if (bShow) PickMaterial();
    CpUI_UnitSuccession::Show(bShow);
}

// By the rules of the game

int UnitSuccession::SuccessionCost(int baseUnitGrade, int materialUnitGrade) {
    constexpr int dear[] = {Def::SUCCESSION_COST_09, Def::SUCCESSION_COST_10, Def::SUCCESSION_COST_11,
                            Def::SUCCESSION_COST_12}; // from nine stars on
    int nStars = baseUnitGrade + materialUnitGrade;
    // This has to come before the table is read: with both at most 6 the sum is at most 12, so the
    // index stays within 0 to 3. Stars 3 and 4 cost 7 times SUCCESSION_COST_01; stars 5 and 6 make
    // 11 and take dear[2].
    if (baseUnitGrade > 6 || materialUnitGrade > 6) return 0;
    return nStars > 8 ? dear[nStars - 9] : Def::SUCCESSION_COST_01 * nStars;
}

int UnitSuccession::CostOf(const CUnitInfo& base, const CUnitInfo& material) {
    auto stars = [](const CUnitInfo& unit) { return static_cast<int>(unit.tbl->grade) + 1; };
    return base.IsPet() ? Def::FUSION_PET : SuccessionCost(stars(base), stars(material));
}

CUnitInfo UnitSuccession::Succeeded(const CUnitInfo& base, const CUnitInfo& material) {
    CUnitInfo heir = base;
    if (base.IsPet()) return heir;
    int nLevel = std::max<int>(base.data.byLevel, material.data.byLevel);
    bool bTranscended = base.data.byUpgrade != 0 || material.data.byUpgrade != 0;
    if (base.tbl->grade == material.tbl->grade && !bTranscended)
        nLevel = CUnitInfo::GetMaxLevel(base.tbl->grade);
    // The better grade is kept by taking the material's table index. A base of grade 4 at level 40
    // and a material of grade 5 at level 20 give the material's index and level 40.
    if (base.tbl->grade < material.tbl->grade) heir.data.wIdx = material.tbl->wIdx;
    for (std::size_t i = 0; i < heir.data.aSkillLevel.size(); ++i)
        heir.data.aSkillLevel[i] = std::max(base.data.aSkillLevel[i], material.data.aSkillLevel[i]);
    heir.UpdateData(UNIT_DATA(heir.data), false);
    heir.SetLevel(nLevel);
    Strengthen(heir);
    return heir;
}

Shared<CUnitInfo> UnitSuccession::PickMaterialUnit(const Shared<CUnitInfo>& unitinfo) {
    const CUnitInfo& base = *unitinfo;
    if (base.data.byUpgrade != 0) return {};
    Shared<CUnitInfo> crossed, usual, first;
    for (const Shared<CUnitInfo>& unit : User::m_aUnit) {
        if (!unit->IsValid() || unit == unitinfo || unit->tbl->strBaseCode != base.tbl->strBaseCode) continue;
        if (unit->data.byUpgrade != 0 || !Party::CanGiveAway(unit)) continue;
        // One has the better level, the other the better grade: both are worth keeping.
        int nLevels = unit->data.byLevel - base.data.byLevel;
        int nGrades = static_cast<int>(unit->tbl->grade) - static_cast<int>(base.tbl->grade);
        // A product below 0 means that level and grade differ in opposite ways: a base of level 40
        // and grade 4 against level 30 and grade 5 gives -10 * 1. Among such units the highest
        // level wins, on a tie the earlier one.
        if (nLevels * nGrades < 0 && (!crossed || crossed->data.byLevel < unit->data.byLevel)) crossed = unit;
        if (!first) first = unit;
        if (!usual && !CUnitInfo::CheckLvMax(*unit)) usual = unit;
    }
    if (crossed) return crossed;
    // Otherwise the order of the list decides. A base at his top level gets the first who isn't at
    // his own, or none; another base gets the first who passed the checks.
    return CUnitInfo::CheckLvMax(base) ? usual : first;
}

// Choosing

void UnitSuccession::ProcClickInvenUnitPopUpSlot(int nUIIdx) {
    Shared<CUnitInfo> unit = CpUI_InvenUnitPopUp::GetUnitByUIIdx(nUIIdx);
    if (!unit || !CpUI_UnitSuccession::m_This) return;
    // For a pet this 0 stands, since PickMaterial leaves pets alone, and the material of the
    // former base is dropped.
    m_MaterialUnit = 0;
    if (CpUI_InvenUnitPopUp::m_eUIState == eUIState::SuccessionMaterialUnit) {
        m_MaterialUnit = unit->data.Serial;
    } else {
        m_lBaseUnit = unit->data.Serial;
        PickMaterial();
    }
    Growth::ClosePicker();
    CpUI_UnitSuccession::m_This->UpdateUI();
}

// The request

static void Refuse(std::string_view strPet, std::string_view strHero) {
    if (std::string_view strKey = IsPet() ? strPet : strHero; !strKey.empty())
        MsgBox::Notice(KW::Get(strKey));
}
static void Ask(std::string_view strMsg, eCmd yes, const Growth::Pair& pair) {
    MsgBox::Open(eMsgBoxType::TwoButton, strMsg, KW::Get("STR_MSG_WARNING"), yes, eCmd::US_CancelSuccession);
    MsgBox::SetSubject(pair);
}

static void Send(const Growth::Pair& pair, bool bAgreed) {
    Shared<CUnitInfo> base = User::GetUnit(pair.lBase, IsPet());
    Shared<CUnitInfo> material = User::GetUnit(pair.lMaterial, IsPet());
    if (!material) return Refuse("STR_PET33", "STR_SUCCESSION_03");
    if (material->data.byUpgrade != 0) return Refuse("STR_PET45", "");
    if (!base) return Refuse("STR_PET36", "");
    int nCost = CostOf(*base, *material);
    if (User::data.nMoney < nCost)
        return MsgBox::Notice(
            Format(KW::Get(IsPet() ? "STR_PET15" : "STR_SUCCESSION_09"), ToText(nCost, "n0")));
    bool bSameKind = base->tbl->strBaseCode == material->tbl->strBaseCode;
    // Heroes need the same base code, pets different ones. So equal values are the bad case: same
    // kind and a pet, or another kind and a hero.
    if (bSameKind == IsPet()) return Refuse("STR_PET33", "STR_SUCCESSION_07");
    // A hero paired with himself gets this far; a pet paired with itself was refused above for
    // having the same base code.
    if (base == material) return;
    if (Growth::Wears(*base))
        return MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_SUCCESSION_12"), KW::Get("STR_MSG_WARNING"),
                            eCmd::US_CancelSuccession);
    // The consent holds for one pair. Another base or material no longer equals undressed and is
    // asked about again.
    if (undressed != pair && Growth::Wears(*material))
        return Ask(KW::Get("STR_TRANSCENDENCE_10"), eCmd::US_CheckEquip, pair);
    if (!bAgreed)
        return Ask(Growth::WarningOfCards(*material) +
                       std::string(KW::Get(IsPet() ? "STR_PET39" : "STR_SUCCESSION_10")),
                   eCmd::US_CheckSuccession, pair);

    SUCCESSION_UNIT_REQ_C_TO_S req;
    req.byType = IsPet() ? 1 : 0;
    req.SuccessionUnit = pair.lBase;
    req.MaterialUnit = pair.lMaterial;
    Net::SendOnce(req);
}

static Growth::Pair Chosen() { return Growth::MakePair(m_lBaseUnit, UnitSuccession::Material()); }
void UnitSuccession::SendUnitSuccessionReq() { Send(Chosen(), false); }
void UnitSuccession::CheckEquip() {
    // Set before Send, or the same question would come up again. bAgreed stays false, so the
    // question about the succession itself follows.
    undressed = MsgBox::SubjectOr(Chosen());
    Send(undressed, false);
}
void UnitSuccession::CheckSuccession() { Send(MsgBox::SubjectOr(Chosen()), true); }
void UnitSuccession::CancelSuccession() { undressed = {}; }

void UnitSuccession::RecvUnitSuccesionRes(const SUCCESSION_UNIT_RES_S_TO_C& recv) {
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    bool bPet = recv.byType != 0;
    User::RemoveUnit(recv.MaterialUnit, bPet);
    Shared<CUnitInfo> base = User::GetUnit(recv.SuccessionUnit.Serial, bPet);
    // Copied before Grow runs, because Celebrate is given the unit both as he was and as he is.
    CUnitInfo before = base ? *base : CUnitInfo();
    Growth::Grow(recv.SuccessionUnit, bPet);
    RedrawPossessions();
    if (!Net::IsAwaited()) return;
    m_lBaseUnit = m_MaterialUnit = 0;
    if (base && CpUI_UnitSuccession::m_This) CpUI_UnitSuccession::m_This->Celebrate(before, *base);
}
