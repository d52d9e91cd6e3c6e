#pragma once

#include "data/tables/ItemTbl.h"
#include "net/protocol/Data.h"
#include "platform/base/Shared.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"

// The square in which some forty windows show an item, a reward, a material or a price. Templates put it in
// place, and the window says what it shows:
//
//     <ItemSlot name="m_aSlot"/>
//
//     m_aSlot[i]->UpdateData(User::Item[i]);
//
// A template may leave out what its window never shows.

class CItem;

class CpUI_ItemSlot : public Component {
public:
    // An item that the player owns; an empty square for none and for an empty place.
    void UpdateData(const Shared<CItem>& item);
    void UpdateData(const ITEM_DATA& data, Row<CItemData> tbl);
    // Only a part of the shown stack, such as what the player hasn't chosen yet.
    void UpdateCount(int nCount);
    // An item that nobody owns yet: rewards, materials, goods.
    void UpdateData(Row<CItemData> tbl);
    // A hero or a pet.
    void UpdateData(Row<CUnitData> tbl);

    // A reward with its count; below 1 there is none to be seen.
    void UpdateMsgData(const Shared<CItem>& item, int nCnt);
    // With how many the player has; red for none, and not shown below 0.
    void UpdateMsgData(Row<CItemData> tbl, int nCnt);
    // With the player's gems, which are red when they are too few.
    void UpdateMsgData(Row<CItemData> tbl, int nPrice, int nUserGem);
    // An icon by its name: of goods in the store when there is no grade, otherwise of an item.
    void UpdateMsgData(std::string_view strIcon, eGrade eItemGrade);

    // Whether the item is marked as new; the mark goes when the player has seen the list.
    void Update_NewAlram();

    Ref<Picture> m_Icon;
    Ref<Label> m_Upgrade;
    Ref<Label> m_Count;
    Ref<Sprite> m_Grade;
    Ref<Object> m_goNewObj;
    Ref<Sprite> m_usNew;
    // For the window alone
    Ref<Sprite> m_Select, m_Mask, m_Bg;
    Ref<Sprite> m_usGauge, m_usGaugeBG; // how many pieces there are of those that it takes
    Ref<Label> m_sortNum;
    FIELDS(m_Icon, m_Upgrade, m_Count, m_Grade, m_Select, m_Mask, m_Bg, m_goNewObj, m_usNew, m_usGauge,
           m_usGaugeBG, m_sortNum)

    // What is shown, as far as it was said
    Shared<CItem> m_Item;
    Row<CItemData> m_Tbl;
    Row<CUnitData> m_UnitTbl;

private:
    void ShowIcon(std::string_view strBundle, std::string_view strIcon);
    void ShowIconOf(const CItemData& tbl);
    void ShowCount(std::string_view strCount);
};
