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
    if (after.fAddValue != 0) return Difference(std::trunc(after.fAddValue - before.fAddValue), "n0", "");
    double fPercent = std::round((after.fMultiValue - before.fMultiValue) * 1000) / 10;
    return Difference(fPercent, "n1", "%");
}

bool IsOption(const CONT_EFFECT& option) {
    return option.eEffect >= eContEff(0) && option.eEffect < eContEff::CNT;
}

// With what is better or worse than in the options before, of which each counts once; without them, as they
// are.
void AddOptions(Rows& rows, std::span<const CONT_EFFECT> options,
                const std::span<const CONT_EFFECT>* before) {
    List<CONT_EFFECT> left;
    if (before) left.assign(before->begin(), before->end());
    for (const CONT_EFFECT& option : options) {
        if (!IsOption(option)) continue;
        Column::Row row{std::string(TooltipItem::GetOptionString(option.eEffect)),
                        TooltipItem::GetValueString(option)};
        if (auto same = std::ranges::find(left, option.eEffect, &CONT_EFFECT::eEffect); same != left.end()) {
            row.strValue += DifferenceOf(*same, option);
            left.erase(same);
        } else if (before) {
            row.look = Column::Row::New;
        }
        rows.push_back(std::move(row));
    }
}

std::string MainValue(float fValue) { return fmt::format("+{}", fValue); }

// before is none for the item as it was.
void FillColumn(Column& column, const CItem& item, const CItem* before) {
    using enum eItemType;
    std::string strMain(TooltipItem::GetOptionFromItemType(item.m_Tbl->itemType));
    std::span<const CONT_EFFECT> options, enhanced;
    if (before) {
        options = before->m_aOption;
        enhanced = before->m_aUpExOption;
    }
    Rows above{{strMain, MainValue(static_cast<float>(item.m_Data.nValue) + item.m_fUpAddValue),
                Column::Row::Title}};
    if (before) above[0].strValue += Difference(item.m_Data.nValue - before->m_Data.nValue, "n0", "");
    AddOptions(above, item.m_aOption, before ? &options : nullptr);

    Rows below;
    if (item.m_Data.byUpgrade != 0) {
        below = {{std::string(KW::Get("STR_CARDTOOLTIP_03")),
                  fmt::format("{}{}", item.m_Data.byUpgrade, KW::Get("STR_ITUPGRADE_21_20")),
                  Column::Row::Title},
                 {strMain, MainValue(item.m_fUpAddValue)}};
        AddOptions(below, item.m_aUpExOption, before ? &enhanced : nullptr);
    }
    column.UpdateUI(above, below);
}

}

void Column::UpdateUI(std::span<const Row> options, std::span<const Row> enhanced) {
    constexpr float Pitch = 38, Gap = 18;
    constexpr Color White{1, 1, 1, 1}, Gold{1, 0.72f, 0, 1}, Green{0.44f, 0.99f, 0, 1};
    float y = 0;
    std::size_t nLine = 0;
    auto show = [&](const Row& row) {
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
    m_usLine->Owner().SetY(y + Pitch / 2 - Gap / 2);
    y -= Gap;
    std::ranges::for_each(enhanced, show);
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
    FillColumn(*m_RewardItemResetOp[0], before, nullptr);
    FillColumn(*m_RewardItemResetOp[1], *after, &before);
}
