/*
 * Fills a square with an item, a unit or a bare icon. For an owned item the overloads build on
 * each other: the first checks it and updates its mark, the next adds upgrade or count, and the
 * one for a table row sets icon and stars and empties both texts beforehand. The variants for
 * messages show an icon with at most a count. Some of them remember the item or its row, on which
 * UpdateCount and Update_NewAlram depend later.
 */
#include "ui/slots/CpUI_ItemSlot.h"

#include "player/DB.h"
#include "player/model/CItem.h"
#include "ui/CpTweenCmd.h"
#include "ui/slots/Icon.h"

REGISTER(CpUI_ItemSlot)

namespace {

constexpr std::string_view ItemIcons = "UITexture_Icon_Item";

using Icon::Show;

// A template may have none.
void SetText(const Ref<Label>& label, std::string_view strText) {
    if (label) label->SetText(strText);
}

}

void CpUI_ItemSlot::UpdateData(const Shared<CItem>& item) {
    bool bThere = item && item->IsValid();
    // Must come before Update_NewAlram, which takes the serial from it.
    m_Item = bThere ? item : nullptr;
    if (bThere) {
        Update_NewAlram();
        return UpdateData(item->m_Data, item->m_Tbl);
    }
    m_Tbl = nullptr;
    Show(m_Upgrade, false);
    Show(m_Count, false);
    Show(m_Icon, false);
    if (m_Grade) m_Grade->SetPicture(""); // it stays shown for the next item, unless its window hides it
    if (m_goNewObj) m_goNewObj->SetActive(false);
}

void CpUI_ItemSlot::UpdateData(const ITEM_DATA& data, Row<CItemData> tbl) {
    // Empties both texts, so an upgrade of 0 or an item that doesn't stack shows none from the
    // item before.
    UpdateData(tbl);
    if (!m_Upgrade || !tbl) return;
    if (IsEquipment(*tbl)) {
        if (data.byUpgrade) m_Upgrade->SetText(fmt::format("+{}", data.byUpgrade));
        return Show(m_Upgrade, true);
    }
    if (!m_Count) return;
    if (tbl->nOverlap >= 2 && data.nCount >= 1) m_Count->SetText(ToText(data.nCount, "n0"));
    if (tbl->itemType != eItemType::Piece) {
        m_Count->SetFontSize(24);
        m_Count->SetEffectDistance({2, 2});
    }
    Show(m_Count, true);
}

void CpUI_ItemSlot::UpdateCount(int nCount) {
    // Goes by the row of an earlier update; an item with an nOverlap of 1 gets no number.
    SetText(m_Count, m_Tbl && m_Tbl->nOverlap >= 2 ? ToText(nCount, "n0") : "");
}

void CpUI_ItemSlot::UpdateData(Row<CItemData> tbl) {
    m_Tbl = tbl;
    if (tbl) {
        ShowIconOf(*tbl);
        Icon::SetStars(m_Grade, tbl->nGrade);
    }
    SetText(m_Upgrade, "");
    SetText(m_Count, "");
}

void CpUI_ItemSlot::UpdateData(Row<CUnitData> tbl) {
    if (!tbl) return;
    m_UnitTbl = tbl;
    ShowIcon("UITexture_Icon_Unit", tbl->IconCode);
    Icon::SetStars(m_Grade, tbl->grade);
    SetText(m_Upgrade, "");
    SetText(m_Count, "");
}

void CpUI_ItemSlot::UpdateMsgData(const Shared<CItem>& item, int nCnt) {
    m_Item = item;
    // The item and its row must be there, as neither is checked.
    m_Tbl = item->m_Tbl;
    ShowIconOf(*m_Tbl);
    Icon::SetStars(m_Grade, m_Tbl->nGrade);
    ShowCount(nCnt < 1 ? "" : ToText(nCnt, "n0"));
}

void CpUI_ItemSlot::UpdateMsgData(Row<CItemData> tbl, int nCnt) {
    // The row isn't remembered, so a later UpdateCount still goes by the one before.
    ShowIconOf(*tbl);
    ShowCount(nCnt < 0 ? "" : nCnt == 0 ? "[ff0000]0" : ToText(nCnt, "n0"));
}

void CpUI_ItemSlot::UpdateMsgData(Row<CItemData> tbl, int nPrice, int nUserGem) {
    ShowIconOf(*tbl);
    // Having just enough is not too few: at a price of 50, 49 gems are red and 50 are white.
    ShowCount((nUserGem < nPrice ? "[ff0000]" : "[ffffff]") + ToText(nUserGem, "n0"));
}

void CpUI_ItemSlot::UpdateMsgData(std::string_view strIcon, eGrade eItemGrade) {
    CpTweenCmd::Texture(m_Icon, eItemGrade == eGrade::CNT ? "UITexture_Icon_Store" : ItemIcons, strIcon);
    Show(m_Upgrade, false);
    Show(m_Count, false);
}

void CpUI_ItemSlot::Update_NewAlram() {
    if (!m_Item) return;
    bool bNew = DB::IsNew(std::to_string(m_Item->m_Data.Serial));
    if (bNew && m_usNew) m_usNew->SetNaturalSize();
    if (m_goNewObj) m_goNewObj->SetActive(bNew);
}

void CpUI_ItemSlot::ShowIcon(std::string_view strBundle, std::string_view strIcon) {
    if (!m_Icon) return;
    CpTweenCmd::Texture(m_Icon, strBundle, strIcon);
    // An empty square has hidden the icon, so it must be shown again.
    Show(m_Icon, true);
}

// All cards of a grade look alike in a square.
void CpUI_ItemSlot::ShowIconOf(const CItemData& tbl) {
    if (tbl.itemType != eItemType::Card) return ShowIcon(ItemIcons, tbl.iconResCode);
    // The grade's number ends the name: 3 gives Icon_Card00003.
    ShowIcon(ItemIcons, Icon::WithGrade("Icon_Card0000", tbl.nGrade));
}

// In messages, where nothing but the count is of interest.
void CpUI_ItemSlot::ShowCount(std::string_view strCount) {
    SetText(m_Upgrade, "");
    if (!strCount.empty()) SetText(m_Count, strCount);
    // Without a count the label keeps its old text, but hidden.
    Show(m_Count, !strCount.empty());
}
