#pragma once

#include "data/tables/ItemMakeDataTbl.h"
#include "heroes/CpUI_UnitIcon.h"
#include "net/protocol/Item.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"
#include "world/CpUI_StageInfo.h"

// Makes an item or a hero from a design that the player owns: what it takes, what of it he has, and where to
// get the rest. It stands on the left beside the panel of the design, and in the collection book, where it
// only shows.
//
// A touch on a material leads to what that is made of, or to where it is found, and so on. These steps are a
// list, whose last entry is shown.

class CpUI_ItemMake_Popup : public Window<CpUI_ItemMake_Popup> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_ItemMake_Popup",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -60},
                                     .bFadeIn = false,
                                     .bStays = true};

    // In the collection book it shows what makes Book::m_SelectedItemData.
    static void Show(bool bShow);
    static void UpdateUI(); // what the player has of it now

    // To a material of what is shown.
    static void UpdateList(int nMaterial);
    // Back to a step, the first one for 0.
    static void SelectTreeList(int nStep);
    // One step back, and from the first one out of the window.
    static void RevertItemList();
    // Leads the player to one of the places where the shown material is found.
    static void CheckToStage(int nPlace);

    // Heroes that are used up are chosen in the hero picker. It offers those for whom this is true.
    static bool IsMaterial(const CUnitInfo& unit);
    // Whether somebody is proposed for the place that is being chosen.
    static bool HasHero() { return m_This && m_This->m_MaterialUnit[m_This->m_slotIdx] != 0; }
    static void OpenInvenUnitPopUp(int nUIState, int nSlot);
    static void ProcClickInvenUnitPopUpSlot(int nUIIdx);
    static void CloseInvenUnitPopUp();

    // Asks before heroes of a better grade or cards are used up.
    static void SendItemMake();
    static void CheckUnit(); // "yes"
    // Also answers the essences that are made or exchanged elsewhere.
    static void RecvItemMake(const ITEM_MAKE_RES_S_TO_C& recv);

    Array<Ref<CpUI_ItemSlot>, 3> m_cpList; // the steps
    Ref<Object> m_usSelectList;            // marks the last one
    Ref<Object> m_goBtnReturn, m_goBtnClose;

    Ref<Object> m_goIM_ListInfo; // what it is made of
    Ref<CpUI_ItemSlot> m_cpResultItem;
    Ref<CpUI_UnitIcon> m_cpResultUnit;
    Ref<Label> m_ulDesignName;
    Ref<Sprite> m_usMaterialLine; // joins the materials
    struct Material {
        Ref<Object> m_goPlace;
        Ref<CpUI_ItemSlot> m_cpItem;
        Ref<Label> m_ulCount;
        Ref<CpUI_UnitIcon> m_cpUnit;
        Ref<Object> m_usMask; // nobody there for it
        FIELDS(m_goPlace, m_cpItem, m_ulCount, m_cpUnit, m_usMask)
    };
    Array<Material, CItemMakeInfo::ITEM_MAKE_MATERIAL_ITEM_CNT> m_aMaterial;
    Ref<Label> m_ulCostValue;
    Ref<Object> m_goCost, m_goBtnIM_Make;

    Ref<Object> m_goIM_StageInfo; // where it is found
    Ref<CpUI_ItemSlot> m_cpStageInfoItem;
    Ref<Label> m_ulStageInfoName, m_ulGetItemDesc, m_ulDefaultList;
    Array<Ref<CpUI_StageInfo>, 3> m_cpStageInfo;
    FIELDS(m_cpList, m_usSelectList, m_goBtnReturn, m_goBtnClose, m_goIM_ListInfo, m_cpResultItem,
           m_cpResultUnit, m_ulDesignName, m_usMaterialLine, m_aMaterial, m_ulCostValue, m_goCost,
           m_goBtnIM_Make, m_goIM_StageInfo, m_cpStageInfoItem, m_ulStageInfoName, m_ulGetItemDesc,
           m_ulDefaultList, m_cpStageInfo)

private:
    void Begin();
    void AddStep(Row<CItemData> item, Row<CItemData> icon);
    void ShowSteps();
    void ShowStep(Row<CItemData> item);
    void ShowPage(const Ref<Object>& page);
    void ShowRecipe(Row<CItemData> item);
    void ShowResult(const CItemMakeInfo& recipe);
    void ShowMaterial(int nSlot, const CItemMakeInfo::CMaterialInfo::CItemInfo& material);
    void ShowHero(int nSlot, std::string_view strCode);
    void ShowPlaces(Row<CItemData> item);

    // Keeps whom the player has chosen for a slot, and otherwise takes the one whom he will miss least.
    void ProposeHero(int nSlot, std::string_view strCode);
    // True for who can be used up for a slot, and is for none yet.
    bool IsFree(const CUnitInfo& unit, std::string_view strCode) const;
    // What to send for the materials; none when something is missing, of which the player is told.
    using Serials = Array<std::int64_t, CItemMakeInfo::ITEM_MAKE_MATERIAL_ITEM_CNT>;
    std::optional<Serials> ChooseMaterials(const CItemMakeInfo& recipe) const;
    static void Send(bool bConfirmed);

    struct Step {
        Row<CItemData> item; // a design, or what is made straight from materials
        Row<CItemData> icon;
    };
    List<Step> m_ListResult;
    Serials m_MaterialUnit{}; // 0 for nobody
    int m_slotIdx = 0;        // for which the hero picker is open
};
