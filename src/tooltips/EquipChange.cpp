/*
 * Compares a hero before and after a change of equipment and lets the differences float over his
 * panel. ProcEquipChangeTextEffect strengthens two heroes, collects a line for each difference and
 * notes the time; UpdateUI_Changes then moves the lines by that time alone. For a single place the
 * caller first fills m_TempUnequip and m_TempEquip, and the two heroes are made here. For AllSlots
 * the caller has to fill m_TempUnequipUnit and m_TempEquipUnit himself.
 */
#include "data/KW.h"
#include "heroes/AbilitySources.h"
#include "platform/tasks/Clock.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"

// What another piece of equipment changes: a line for each, green and rising for better, red and sinking for
// worse.

namespace {

struct Change {
    std::string strLine;
    bool bBetter = false;
};

Change Line(bool bBetter, std::string_view strName, std::string_view strMore) {
    // The colour stands in brackets before the text: a better "AD" with "+12" becomes "[72ff00]AD
    // +12".
    return {fmt::format("[{}]{} {}", bBetter ? "72ff00" : "ff0000", strName, strMore), bBetter};
}

// Holds both heroes by reference, so they must outlive it and stay unchanged while it compares.
class Changes {
public:
    Changes(const CUnitInfo& before, const CUnitInfo& after) : m_before(before), m_after(after) {}

    void Compare(std::string_view strName, eAbility ability) {
        float fMore = m_after.aAbility[ability] - m_before.aAbility[ability];
        if (fMore == 0) return;
        // A negative number brings its own sign; a positive one needs the plus.
        std::string strPlus = fMore > 0 ? "+" : "";
        if (ability != eAbility::AttackSpeed)
            return Add(Line(fMore > 0, strName, strPlus + ToText(ToWhole<int>(fMore), "n0")));
        // The time between two attacks, in thousandths of a second
        std::string strSeconds = ToText(std::abs(fMore) / 1000, "f2").append(KW::Get("STR_SECOND"));
        // Less time is better. From 1500 to 1200, fMore is -300: the line is green and shows 0.3
        // seconds without a sign. A longer time gets a plus and is red.
        Add(Line(fMore < 0, strName, strPlus + strSeconds));
    }
    void Compare(const CONT_EFFECT& option) {
        // eEffect is an index into aContEffect, so CNT and above have to be turned away first.
        if (option.eEffect >= eContEff::CNT) return;
        const CONT_EFFECT &was = m_before.aContEffect[option.eEffect],
                          &is = m_after.aContEffect[option.eEffect];
        std::string_view strName = TooltipItem::GetOptionString(option.eEffect);
        // The option only tells which effect to look at and whether it adds or multiplies. The
        // amounts come from the heroes' totals, so other pieces with the same effect are counted
        // in.
        CONT_EFFECT more{.eEffect = option.eEffect};
        if (option.fAddValue != 0)
            more.fAddValue = is.fAddValue - was.fAddValue;
        else if (option.fMultiValue != 0)
            more.fMultiValue = is.fMultiValue - was.fMultiValue;
        // At most one of the two is set, so the sum has the sign of the change.
        bool bBetter = more.fAddValue + more.fMultiValue > 0;
        if (std::string strMore = TooltipItem::GetValueString(more); !strMore.empty())
            Add(Line(bBetter, strName, strMore));
    }

    List<Change> lines;

private:
    void Add(Change change) { lines.push_back(std::move(change)); }

    const CUnitInfo &m_before, &m_after;
};

void CompareAll(Changes& changes) {
    using enum eAbility;
    for (eAbility ability : {Str, Dex, Int, AD, AP, ADDef, APReg, AttackSpeed, AttackDist})
        changes.Compare(TooltipItem::GetOptionString(ability), ability);
}

// What equipment in this place does above all, and the options of the new piece.
void ComparePlace(Changes& changes, int nSlot) {
    using enum eAbility;
    // nSlot also serves as eItemType below, so places and item types must keep the same numbers.
    constexpr Array<eAbility, 4> abilities{AD, ADDef, APReg, AP}; // by eEquipSlot
    changes.Compare(TooltipItem::GetOptionFromItemType(eItemType(nSlot)), abilities[nSlot]);
    // When a piece is only taken off, m_TempEquip is empty, and the old piece says which options
    // to compare.
    const Own<CItem>& item =
        TooltipUnit::m_TempEquip->IsValid() ? TooltipUnit::m_TempEquip : TooltipUnit::m_TempUnequip;
    // Totals are compared, so a repeated option would give the same line again.
    std::set<eContEff> compared; // a piece can have the same option twice
    for (const CONT_EFFECT& option : item->m_aOption)
        if (compared.insert(option.eEffect).second) changes.Compare(option);
}

}

void TooltipUnit::ProcEquipChangeTextEffect(const Shared<CUnitInfo>& equipUnit, std::uint8_t byEquipSlot) {
    if (!IsShow() || !equipUnit) return;
    bool bOne = byEquipSlot < equipUnit->equip.size();
    if (!bOne && byEquipSlot != AllSlots) return;
    // The heroes are copies that differ in this one place, so the player's own hero isn't touched.
    if (bOne) {
        *m_TempUnequipUnit = *m_TempEquipUnit = *equipUnit;
        *m_TempUnequipUnit->equip[byEquipSlot] = *m_TempUnequip;
        *m_TempEquipUnit->equip[byEquipSlot] = *m_TempEquip;
    }
    // The abilities follow from the equipment, so both are worked out anew before they are
    // compared.
    Strengthen(*m_TempUnequipUnit);
    Strengthen(*m_TempEquipUnit);
    Changes changes(*m_TempUnequipUnit, *m_TempEquipUnit);
    bOne ? ComparePlace(changes, byEquipSlot) : CompareAll(changes);

    UpdateUI(equipUnit);
    TooltipUnit& panel = *m_This;
    for (std::size_t i = 0; i < panel.m_ulAbilEffect.size(); ++i) {
        // Labels without a line are emptied, or they would show the last change again. Lines
        // beyond the last label are dropped.
        bool bLine = i < changes.lines.size();
        panel.m_ulAbilEffect[i]->SetText(bLine ? changes.lines[i].strLine : "");
        panel.m_aBetter[i] = bLine && changes.lines[i].bBetter;
    }
    panel.m_fChangeTime = Clock::Time();
    // The first line decides which effect plays for the whole change.
    const Ref<Object>& effect = panel.m_goEquipEffect[panel.m_aBetter[0] ? 0 : 1];
    effect->SetActive(false); // begins anew
    effect->SetActive(true);
}

// One after the other, each for a second.
void TooltipUnit::UpdateUI_Changes() {
    constexpr float Before = 0.5f, Between = 0.3f, Begin = -200, Rise = 98, Sink = -102;
    for (int i = 0; i < std::ssize(m_ulAbilEffect); ++i) {
        const Ref<Label>& line = m_ulAbilEffect[i];
        // The third line, i = 2, starts 0.5 + 0.6 = 1.1 seconds after the change and is gone at
        // 2.1.
        float fTime = Clock::Time() - m_fChangeTime - Before - Between * static_cast<float>(i);
        bool bShow = fTime >= 0 && fTime < 1 && !line->Text().empty();
        line->SetActive(bShow);
        // Within its second a line rises from -200 to about -102, or sinks to about -302.
        if (bShow) line->Owner().SetY(Begin + fTime * (m_aBetter[i] ? Rise : Sink));
    }
}
