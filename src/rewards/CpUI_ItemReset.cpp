/*
 * Shows an item before and after its options were changed, in two columns side by side. FillColumn
 * turns an item into rows of text, with AddOptions pairing each option with its earlier
 * counterpart, and Column::UpdateUI lays the rows out on a fixed set of labels. The old item is
 * compared with nothing, so differences and new options are marked in the second column alone.
 */
#include "rewards/CpUI_ItemReset.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "tooltips/TooltipItem.h"

REGISTER(CpUI_Reward_ItemOpResetSlot)
REGISTER(CpUI_ItemReset)

namespace {

using Column = CpUI_Reward_ItemOpResetSlot;
using Rows = List<Column::Row>;

// " (+ 5)" in green, " (-5)" in red, nothing for no difference.
std::string Difference(double fValue, const NumberForm& form, std::string_view strUnit) {
    if (fValue == 0) return "";
    return fmt::format("{}{}{})", fValue > 0 ? "[71FD00] (+ " : "[F70006] (", ToText(fValue, form), strUnit);
}

std::string DifferenceOf(const CONT_EFFECT& before, const CONT_EFFECT& after) {
    // The new option decides whether it is a plain number or a percentage. Plain differences lose
    // their fraction, so 10.2 to 10.9 shows nothing.
    if (after.fAddValue != 0) return Difference(std::trunc(after.fAddValue - before.fAddValue), "n0", "");
    // Rounds to a tenth of a percent: 0.125 to 0.15 gives 25 / 10 = 2.5, while a change of 0.0004
    // becomes 0 and isn't shown.
    double fPercent = std::round((after.fMultiValue - before.fMultiValue) * 1000) / 10;
    return Difference(fPercent, "n1", "%");
}

bool IsOption(const CONT_EFFECT& option) {
    return option.eEffect >= eContEff(0) && option.eEffect < eContEff::CNT;
}

// The options of the item as it was; none for that item itself, which is compared with nothing.
using Before = std::optional<std::span<const CONT_EFFECT>>;

// Of several equal options before, each counts once.
void AddOptions(Rows& rows, std::span<const CONT_EFFECT> options, const Before& before) {
    List<CONT_EFFECT> left;
    if (before) left.assign(before->begin(), before->end());
    for (const CONT_EFFECT& option : options) {
        if (!IsOption(option)) continue;
        Column::Row row{std::string(TooltipItem::GetOptionString(option.eEffect)),
                        TooltipItem::GetValueString(option)};
        if (auto same = std::ranges::find(left, option.eEffect, &CONT_EFFECT::eEffect); same != left.end()) {
            row.strValue += DifferenceOf(*same, option);
            // Without this, a second equal option would be compared with the same old one. If an
            // effect was there twice and is now there three times, the third finds no partner and
            // is marked New.
            left.erase(same);
        } else if (before) {
            row.look = Column::Row::New;
        }
        rows.push_back(std::move(row));
    }
}

std::string MainValue(float fValue) { return "+" + ToText(fValue, "n0"); }

void FillColumn(Column& column, const CItem& item, const CItem* before) {
    std::string strMain(TooltipItem::GetOptionFromItemType(item.m_Tbl->itemType));
    // The bonus from upgrading is in the value shown but not in the difference: nValue going from
    // 90 to 100 with a bonus of 20 reads +120 (+ 10).
    int nChange = before ? item.m_Data.nValue - before->m_Data.nValue : 0;
    float fValue = static_cast<float>(item.m_Data.nValue) + item.m_fUpAddValue;
    Rows options{{strMain, MainValue(fValue) + Difference(nChange, "n0", ""), Column::Row::Title}};
    AddOptions(options, item.m_aOption, before ? Before(before->m_aOption) : std::nullopt);

    Rows enhanced;
    // For an item that was never upgraded the list stays empty, and UpdateUI then hides the
    // dividing line.
    if (item.m_Data.byUpgrade != 0) {
        std::string strLevel = fmt::format("{}{}", item.m_Data.byUpgrade, KW::Get("STR_ITUPGRADE_21_20"));
        enhanced = {{std::string(KW::Get("STR_CARDTOOLTIP_03")), strLevel, Column::Row::Title},
                    {strMain, MainValue(item.m_fUpAddValue)}};
        AddOptions(enhanced, item.m_aUpExOption, before ? Before(before->m_aUpExOption) : std::nullopt);
    }
    column.UpdateUI(options, enhanced);
}

}

void Column::UpdateUI(std::span<const Row> options, std::span<const Row> enhanced) {
    constexpr float Pitch = 38, Gap = 18;
    constexpr Color White{1, 1, 1, 1}, Gold{1, 0.72f, 0, 1}, Green{0.44f, 0.99f, 0, 1};
    float y = 0;
    std::size_t nLine = 0;
    auto show = [&](const Row& row) {
        // Rows beyond the number of labels are dropped. m_randValue is read with the same index,
        // so it needs at least as many labels as m_rand.
        if (nLine == m_rand.size()) return;
        const Ref<Label>&name = m_rand[nLine], &value = m_randValue[nLine];
        ++nLine;
        Utility::SetTextWithFont(name, row.strName);
        Utility::SetTextWithFont(value, row.strValue);
        name->SetTint(row.look == Row::Title ? Gold : row.look == Row::New ? Green : White);
        value->SetTint(Gold);
        for (const Ref<Label>& label : {name, value}) {
            label->SetActive(true);
            label->Owner().SetY(y);
        }
        y -= Pitch;
    };
    std::ranges::for_each(options, show);
    m_usLine->SetActive(!enhanced.empty());
    // y is already one row further down. After two options it is -76, so the line goes to -76 + 19
    // - 9 = -66, halfway between the last option at -38 and the next block at -94.
    m_usLine->Owner().SetY(y + Pitch / 2 - Gap / 2);
    y -= Gap;
    std::ranges::for_each(enhanced, show);
    // Labels left over would otherwise still show rows of an item displayed earlier.
    for (; nLine < m_rand.size(); ++nLine) {
        m_rand[nLine]->SetActive(false);
        m_randValue[nLine]->SetActive(false);
    }
}

void CpUI_ItemReset::UpdateUI(const CItem& before, const Shared<CItem>& after) {
    m_ResetItem->UpdateData(after);
    m_usItemMark->SetPicture(TooltipItem::GetItemTypeSprite(after->m_Tbl->itemType));
    m_usItemMark->SetNaturalSize();
    TooltipItem::_UpdateUI_Tooltip_Name(m_ulItemName, after);
    // The heading above describes the new item, so the old one appears in this column alone.
    FillColumn(*m_RewardItemResetOp[0], before, nullptr);
    FillColumn(*m_RewardItemResetOp[1], *after, &before);
}
