/*
 * Lists what an item can have, with ranges where values vary, and places the window to suit where
 * it was opened from. The item and the kind of opening are shared state in CpResetItemOption and
 * must be set before Show. UpdateUI builds a new Sheet each time, hands its lines to
 * m_ItemOptions, and leaves position, layer and buttons to UpdateStyle.
 */
#include "crafting/CpUI_Reset_Item_Option.h"

#include "core/Utility.h"
#include "crafting/CpResetItemOption.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "data/KW.h"
#include "lobby/Book.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/PutAside.h"

REGISTER(CpUI_Reset_Item_Option)

namespace {

using eUIType = CpResetItemOption::eUIType;

constexpr Color Gold{1, 0.72f, 0, 1};

// What the item can have, from top to bottom.
class Sheet {
public:
    // The order of these calls is the order of the lines on screen.
    Sheet(const CItem& item, bool bBook) {
        const CItemData& row = *item.m_Tbl;
        AddMainValue(row);
        AddOptions(row);
        if (IsEquipment(row)) AddUpgrades(item, bBook);
        Row<SetItemData> set = bBook ? SetItemTbl::GetData(row.SetItemCode) : nullptr;
        if (set) AddSet(m_lines, *set, 0);
    }
    std::span<const ItemLine> Lines() const { return m_lines; }

private:
    void AddTitle(std::string_view strName, std::string strValue = {}) {
        m_lines.push_back({ItemLine::Title, std::string(strName), std::move(strValue), Gold});
    }

    void AddMainValue(const CItemData& item) {
        std::string_view strClass = TooltipItem::GetEquipTypeString(item.eEquipType);
        if (!strClass.empty()) m_lines.push_back({ItemLine::Text, std::string(strClass)});
        if (!IsEquipment(item)) return;
        std::string strValue = ToText(item.nValueMin, "n0");
        // Equal ends show as one number: 120 to 150 gives "120 ~ 150", 120 to 120 only "120".
        if (item.nValueMax != item.nValueMin) strValue += Format(" ~ {0:n0}", item.nValueMax);
        AddTitle(TooltipItem::GetOptionFromItemType(item.itemType), strValue);
    }

    void AddOptions(const CItemData& item) {
        constexpr int Certain = 1000;
        for (int nNumber = 1; const sItemOpt& option : item.aItemOpt) {
            // Skipped before it is counted, so the numbers have no gaps. Rates of 1000, 0 and 300
            // give options 1 and 2, and the second gets the extra words for being less than
            // certain.
            if (option.nRate <= 0) continue;
            std::string strNumber = fmt::format("{}{}", KW::Get("STR_MENU_OPTION"), nNumber++);
            if (option.nRate < Certain) strNumber += fmt::format(" {}", KW::Get("STR_EQUIPOPTION09"));
            AddGroup(std::move(strNumber), option.option);
        }
    }

    // Each five levels bring one more. In the book nobody has enhanced the item.
    void AddUpgrades(const CItem& item, bool bBook) {
        AddTitle(KW::Get("STR_CARDTOOLTIP_03"),
                 bBook ? "" : fmt::format("{}{}", item.m_Data.byUpgrade, KW::Get("STR_ITUPGRADE_21_20")));
        // The level follows from the position in strUpgradeOpt: 5, 10, 15 and so on.
        for (int nLevel = 5; std::string_view strGroup : item.m_Tbl->strUpgradeOpt) {
            AddGroup(fmt::format("{} +{}", KW::Get("HT_ITEM_4_29"), nLevel), strGroup);
            nLevel += 5;
        }
    }

    void AddGroup(std::string strName, std::string_view strGroup) {
        // The heading goes in before the lookup, so it stays even when the group isn't found.
        m_lines.push_back({ItemLine::Option, std::move(strName), {}, Gold});
        Row<CItemOptionData> group = ItemOptionTbl::GetData(strGroup);
        if (!group) return;
        for (const CItemOptionRateInfo& option : group->aOption) {
            if (option.nRate <= 0) continue;
            CONT_EFFECT least = CItem::ConvertOptionEffToContEff(option.nOption, option.fMin);
            std::string strLeast = TooltipItem::GetValueString(least);
            std::string strMost =
                TooltipItem::GetValueString(CItem::ConvertOptionEffToContEff(option.nOption, option.fMax));
            // The texts are compared, not the numbers, so ends that look the same once formatted
            // show as one value.
            bool bRange = !strLeast.empty() && strMost != strLeast;
            m_lines.push_back({.strName = std::string(TooltipItem::GetOptionString(least.eEffect)),
                               .strValue = bRange ? strLeast + " ~ " + strMost : strLeast});
        }
    }

    List<ItemLine> m_lines;
};

}

void CpUI_Reset_Item_Option::Show(bool bShow) {
    if (!bShow) {
        // In the book the recipe stands beside this window, and the two close together.
        if (CpResetItemOption::m_eUIType == eUIType::Book) CpUI_ItemMake_Popup::Show(false);
        // The figure comes back only if no panel on the left is still open.
        if (m_This) TooltipUnit::ShowActorAndTopLayer(!TooltipItem::IsShow(eTTSide::Left));
        return Close();
    }
    // UpdateUI reads the item without asking, so the window doesn't open without one.
    if (!CpResetItemOption::m_ResetOptionItem || !Open()) return;
    m_This->UpdateUI();
    TooltipUnit::ShowActorAndTopLayer(false); // he would stand in front of it
}

void CpUI_Reset_Item_Option::UpdateUI() {
    const Shared<CItem>& item = CpResetItemOption::m_ResetOptionItem;
    m_ResetItem->UpdateData(item);
    TooltipItem::_UpdateUI_Tooltip_Name(m_ulItemResetOptionTitle, item);
    m_usItemResetOptionMark->SetPicture(TooltipItem::GetItemTypeSprite(item->m_Tbl->itemType));
    // The lines belong to the Sheet, which lasts only until the end of this statement.
    m_ItemOptions->UpdateUI(Sheet(*item, CpResetItemOption::m_eUIType == eUIType::Book).Lines(), true);
    UpdateStyle(*item->m_Tbl);
}

// In the book it stands beside the recipe, if there is one, and over the top bar, as in the chat. Beside an
// item's panel it takes the other side.
void CpUI_Reset_Item_Option::UpdateStyle(const CItemData& item) {
    constexpr float Side = 315;
    eUIType type = CpResetItemOption::m_eUIType;
    bool bForSale = type == eUIType::ResetOption, bBook = type == eUIType::Book;
    bool bMiddle = type == eUIType::Chatting || (bBook && !Book::m_bFindDesign);
    // The serial is compared too: only the panel of this very item moves the window to the left,
    // not one of another item.
    bool bLeft =
        bForSale && TooltipItem::IsShow(eTTSide::Right, CpResetItemOption::m_ResetOptionItem->m_Data.Serial);
    // The x is 0 in the middle, otherwise 315 to the left or right; the depth stays that of the
    // Plan.
    PutAside::At(&Owner(), {bMiddle ? 0 : bLeft ? -Side : Side, 0, Plan.vPos.z});
    Utility::SetLayer(&Owner(), bForSale ? eLayer::GUI : eLayer::GUI_TOP_TRAY, true);
    m_goButtons->SetActive(bForSale);
    m_goGrade->SetActive(bBook && item.itemType == eItemType::SoulStone);
}
