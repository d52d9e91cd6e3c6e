/*
 * Leads the player from a result down through its materials, keeping the path in m_ListResult,
 * whose last entry decides what is on screen. Begin starts the path, UpdateList lengthens it and
 * SelectTreeList cuts it back; each then draws the page, by ShowRecipe or ShowPlaces, and the row
 * of steps by ShowSteps. The heroes for the places are kept apart from the path, in
 * m_MaterialUnit.
 */
#include "crafting/CpUI_ItemMake_Popup.h"

#include "core/Utility.h"
#include "crafting/Recipe.h"
#include "lobby/Book.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "tooltips/TooltipExplore.h"
#include "tooltips/TooltipItem.h"
#include "ui/PlaceInRow.h"
#include "ui/commands/Commands.h"
#include "ui/slots/Icon.h"

REGISTER(CpUI_ItemMake_Popup)

namespace {

bool InBook() { return UIMgr::CurUIState() == eUI::Book; }

// What teaches to make it.
Row<CItemData> DesignFor(Row<CItemData> result) {
    // The way goes through the recipe: first the one that yields this item, then the first row of
    // ItemTbl whose makeCode names that recipe. Null when either is not there. The result itself
    // must not be null.
    Row<CItemMakeData> recipe = ItemMakeDataTbl::GetDataByResultItem(result->code);
    if (!recipe) return nullptr;
    // A result can carry the recipe's makeCode itself; without the first test it could be found as
    // its own design.
    auto teaches = [&](Row<CItemData> item) { return item != result && item->makeCode == recipe->code; };
    auto design = std::ranges::find_if(ItemTbl::Data(), teaches);
    return design != ItemTbl::Data().end() ? *design : nullptr;
}

}

void CpUI_ItemMake_Popup::Show(bool bShow) {
    // The hero picker belongs to a slot of what is shown now, so it goes first, whether the window
    // is then closed or filled anew.
    if (m_This) CloseInvenUnitPopUp();
    if (!bShow) return Close(true);
    if (Open()) m_This->Begin();
}

void CpUI_ItemMake_Popup::UpdateUI() {
    // The page of places is left as it is. The list is empty when Begin found nothing to make, and
    // back() may not be called on it then.
    if (!m_This || !m_This->m_goIM_ListInfo->IsActiveSelf() || m_This->m_ListResult.empty()) return;
    m_This->ShowRecipe(m_This->m_ListResult.back().item);
}

void CpUI_ItemMake_Popup::Begin() {
    // Nobody chosen for an earlier recipe may stay in a slot of this one.
    m_MaterialUnit = {};
    m_goBtnIM_Make->SetActive(!InBook());
    Row<CItemData> item =
        InBook() ? Book::m_SelectedItemData->m_Tbl : TooltipItem::aItem[int(eTTSide::Right)]->m_Tbl;
    Row<CItemData> design = InBook() ? DesignFor(item) : nullptr;
    // Outside the book design is always null, so there the item must have a recipe of its own.
    if (!design && !Recipe::Of(item)) return;
    AddStep(item, item);
    // With a design the path starts with two entries, the item and then its design, and the recipe
    // shown below is that of the design.
    if (design) AddStep(design, design);
    if (InBook()) Utility::SetLayer(&Owner(), eLayer::GUI_TOP_TRAY, true);
    ShowRecipe(m_ListResult.back().item);
    ShowSteps();
}

// The steps

void CpUI_ItemMake_Popup::AddStep(Row<CItemData> item, Row<CItemData> icon) {
    m_ListResult.push_back({item, icon});
}

void CpUI_ItemMake_Popup::ShowSteps() {
    auto nSteps = static_cast<int>(m_ListResult.size());
    for (int i = 0; i < std::ssize(m_cpList); ++i) {
        m_cpList[i]->SetActive(i < nSteps && !InBook());
        if (i < nSteps) m_cpList[i]->UpdateData(m_ListResult[i].icon);
    }
    // The path can grow longer than the row of three. With 5 steps the clamp gives 3 and the mark
    // stays on the last slot, index 2; with none it gives 1, so the index never falls below 0.
    m_usSelectList->SetPosition(
        m_cpList[std::clamp(nSteps, 1, int(m_cpList.size())) - 1]->Owner().Position());
    m_usSelectList->SetActive(!InBook());
    m_goBtnReturn->SetActive(nSteps > 1);
    m_goBtnClose->SetActive(nSteps <= 1);
    // The condition captures nothing and asks m_This first, since the window may be gone by the
    // time it is called.
    OverScreen::Add([] { return m_This && m_This->m_goBtnReturn->IsActive(); }, RevertItemList);
}

void CpUI_ItemMake_Popup::ShowStep(Row<CItemData> item) {
    CloseInvenUnitPopUp();
    // Designs and items whose eNaviType is Make lead on to a recipe; everything else ends at the
    // places where it is found.
    bool bMade = item->itemType == eItemType::Design || item->eNaviType == eQuestNaviType::Make;
    bMade ? ShowRecipe(item) : ShowPlaces(item);
}

void CpUI_ItemMake_Popup::UpdateList(int nMaterial) {
    if (!m_This || nMaterial < 0 || nMaterial >= std::ssize(m_This->m_aMaterial)) return;
    // Held in a local, because ShowStep can fill this same slot with a material of the next
    // recipe.
    Row<CItemData> item = m_This->m_aMaterial[nMaterial].m_cpItem->m_Tbl;
    if (!item) return;
    // A design is known by what it makes.
    Row<CItemMakeData> recipe = item->itemType == eItemType::Design ? Recipe::Of(item) : nullptr;
    // resultItem is a code of ItemTbl only for this result type. A design for a hero therefore
    // keeps its own icon.
    bool bMakesItem = recipe && recipe->aInfo.nResultType == eMakeType::Item;
    Row<CItemData> result = bMakesItem ? ItemTbl::GetData(recipe->aInfo.resultItem) : nullptr;
    m_This->AddStep(item, result ? result : item);
    m_This->ShowStep(item);
    m_This->ShowSteps();
}

void CpUI_ItemMake_Popup::SelectTreeList(int nStep) {
    // The last step is refused as well, as it is already shown, so the resize below can only
    // shorten the path. With 4 steps, 1 leaves two of them and 3 does nothing.
    if (!m_This || nStep < 0 || nStep + 1 >= std::ssize(m_This->m_ListResult)) return;
    m_This->m_ListResult.resize(nStep + 1);
    m_This->ShowStep(m_This->m_ListResult.back().item);
    m_This->ShowSteps();
}

void CpUI_ItemMake_Popup::RevertItemList() {
    if (!m_This) return;
    // From 3 steps this goes to index 1, which leaves 2. A path of one step, or none, closes the
    // window together with the panel on the right.
    if (m_This->m_ListResult.size() > 1) return SelectTreeList(int(m_This->m_ListResult.size()) - 2);
    TooltipItem::Close(eTTSide::Right);
    Show(false);
}

void CpUI_ItemMake_Popup::ShowPage(const Ref<Object>& page) {
    m_goIM_ListInfo->SetActive(page == m_goIM_ListInfo);
    m_goCost->SetActive(page == m_goIM_ListInfo);
    m_goIM_StageInfo->SetActive(page == m_goIM_StageInfo);
}

// A recipe

void CpUI_ItemMake_Popup::ShowRecipe(Row<CItemData> item) {
    ShowPage(m_goIM_ListInfo);
    Row<CItemMakeData> recipe = Recipe::Of(item);
    if (!recipe) return;
    const CItemMakeInfo& info = recipe->aInfo;
    ShowResult(info);
    for (int i = 0; i < std::ssize(m_aMaterial); ++i) {
        m_aMaterial[i].m_goPlace->SetActive(i < info.nMatCount);
        // Places past nMatCount are hidden above and keep their old content.
        if (i >= info.nMatCount) continue;
        constexpr float Between = 132;
        m_aMaterial[i].m_goPlace->SetX(PlaceInRow(i, info.nMatCount, Between));
        ShowMaterial(i, info.material.aItem[i]);
    }
    // Three materials take Img_MakeLine3, a single one the plain arrow. The size is set
    // afterwards, since it follows from the picture.
    m_usMaterialLine->SetPicture(info.nMatCount > 1 ? fmt::format("Img_MakeLine{}", info.nMatCount)
                                                    : "Img_Make_UpArrow");
    m_usMaterialLine->SetNaturalSize();
    int nGold = info.material.nGold;
    // Red only when the money falls short; exactly enough stays in the usual colour.
    m_ulCostValue->SetText((User::data.nMoney < nGold ? "[FF0000]" : "") + ToText(nGold, "n0"));
}

void CpUI_ItemMake_Popup::ShowResult(const CItemMakeInfo& info) {
    // The result code is looked up only in the table that nResultType names, so at most one of the
    // two rows is set.
    Row<CUnitData> unit = info.nResultType == eMakeType::Unit ? UnitTbl::GetData(info.resultItem) : nullptr;
    Row<CItemData> item = info.nResultType == eMakeType::Item ? ItemTbl::GetData(info.resultItem) : nullptr;
    m_cpResultUnit->SetActive(static_cast<bool>(unit));
    m_cpResultItem->SetActive(static_cast<bool>(item));
    m_cpResultItem->UpdateData(item);
    if (unit) {
        m_cpResultUnit->UpdateUI(unit, false);
        Icon::SetStars(m_cpResultUnit->m_Grade, unit->grade);
        Icon::Show(m_cpResultUnit->m_Grade, true);
    }
    m_ulDesignName->SetText(unit ? unit->aName[CurLanguage] : item ? item->aName[CurLanguage] : "");
}

void CpUI_ItemMake_Popup::ShowMaterial(int nSlot, const CItemMakeInfo::CMaterialInfo::CItemInfo& material) {
    const Material& place = m_aMaterial[nSlot];
    Row<CItemData> item = material.nMatType == eMakeType::Item ? ItemTbl::GetData(material.code) : nullptr;
    place.m_cpItem->SetActive(static_cast<bool>(item));
    place.m_cpItem->UpdateData(item);
    place.m_ulCount->SetActive(static_cast<bool>(item));
    place.m_cpUnit->SetActive(material.nMatType == eMakeType::Unit);
    // Cleared for each material, as the place may have held a hero before; ShowHero puts it back
    // when nobody is there.
    place.m_usMask->SetActive(false);
    if (material.nMatType == eMakeType::Unit) return ShowHero(nSlot, material.code);
    int nOwned = User::GetOwnedCnt(item);
    if (InBook())
        place.m_ulCount->SetText(ToText(material.nCnt));
    else
        place.m_ulCount->SetText(fmt::format("{}{}[-]/{}", nOwned < material.nCnt ? "[FF0000]" : "[FFFFFF]",
                                             nOwned, material.nCnt));
}

void CpUI_ItemMake_Popup::ShowHero(int nSlot, std::string_view strCode) {
    // Must come first: the serial read below is the one it has settled on, or 0 for nobody.
    ProposeHero(nSlot, strCode);
    const Material& place = m_aMaterial[nSlot];
    Shared<CUnitInfo> hero = User::GetUnit(m_MaterialUnit[nSlot]);
    place.m_usMask->SetActive(!hero);
    if (hero) return place.m_cpUnit->UpdateUI(hero, true, true, true);
    // With no hero to show, the place shows the kind that is wanted, with the grade from its table
    // row.
    Row<CUnitData> unit = UnitTbl::GetData(strCode);
    place.m_cpUnit->UpdateUI(unit, false);
    if (unit) Icon::SetStars(place.m_cpUnit->m_Grade, unit->grade);
    Icon::Show(place.m_cpUnit->m_Grade, true);
}

// Where it is found

void CpUI_ItemMake_Popup::ShowPlaces(Row<CItemData> item) {
    ShowPage(m_goIM_StageInfo);
    m_cpStageInfoItem->UpdateData(item);
    m_ulStageInfoName->SetText(item->aName[CurLanguage]);
    std::string_view strWay = item->get_desc[CurLanguage];
    // NoCode marks a missing description and must not reach the player as text.
    m_ulGetItemDesc->SetText(strWay == NoCode ? "" : strWay);
    List<std::string_view> places = TooltipExplore::PlacesOf(*item);
    for (int i = 0; i < std::ssize(m_cpStageInfo); ++i) {
        // Places beyond the length of m_cpStageInfo are not listed; with none at all the default
        // label takes their stead.
        m_cpStageInfo[i]->SetActive(i < std::ssize(places));
        if (i < std::ssize(places)) m_cpStageInfo[i]->UpdateUI_ExploreInfo(item->eNaviType, places[i]);
    }
    m_ulDefaultList->SetActive(places.empty());
}

void CpUI_ItemMake_Popup::CheckToStage(int nPlace) {
    if (!m_This) return;
    if (Row<CItemData> item = m_This->m_cpStageInfoItem->m_Tbl) TooltipExplore::GoToPlace(*item, nPlace);
}

// UpdateList and SelectTreeList check the number against their own lists, so it is passed on as it
// comes.
void Cmd_UpdateItemList(int nMaterial) { CpUI_ItemMake_Popup::UpdateList(nMaterial); }
void Cmd_ClickItemListTree(int nStep) { CpUI_ItemMake_Popup::SelectTreeList(nStep); }
void Cmd_RevertItemList() { CpUI_ItemMake_Popup::RevertItemList(); }
void Cmd_AM_ToStageInfo(int nPlace) { CpUI_ItemMake_Popup::CheckToStage(nPlace); }
