/*
 * Shows where an item is to be found and leads the player there. PlacesOf turns the item's row
 * into a list of codes, the window puts them into its slots, and Cmd_TE_ToStageInfo hands the
 * number of a place to GoToPlace. As only the number is passed on, showing and going must both
 * take their list from PlacesOf, or a number would mean another place. The item itself is read
 * back from the window's slot.
 */
#include "tooltips/TooltipExplore.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "tooltips/TooltipItem.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"
#include "ui/slots/CpUI_ItemSlot.h"
#include "world/CpUI_StageInfo.h"
#include "world/WorldMap.h"

class CpUI_TooltipExplore : public Window<CpUI_TooltipExplore> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Tooltip_Explore", .eRoot = eUIRoot::Normal, .vPos{0, 0, -100}};

    using Window::Close;
    using Window::Open;

    void UpdateUI(Row<CItemData> item) {
        m_cpItemSlot->UpdateData(item);
        m_usItemType->SetPicture(TooltipItem::GetItemTypeSprite(item->itemType));
        Utility::SetTextWithFont(m_ulTitle, item->aName[CurLanguage]);
        Utility::SetTextWithFont(m_ulItemGetDesc, item->get_desc[CurLanguage]);

        List<std::string_view> places = TooltipExplore::PlacesOf(*item);
        m_ulDefault->SetActive(places.empty());
        // The window has three slots: with two places the third is hidden, and a fourth place
        // would not be shown.
        for (std::size_t i = 0; i < m_cpStage.size(); ++i)
            if (i < places.size())
                m_cpStage[i]->UpdateUI_ExploreInfo(item->eNaviType, places[i]);
            else
                m_cpStage[i]->SetActive(false);
    }

    // The collection book says everything else itself.
    void UpdateUI_Book() {
        // Only x differs from the plan, so the window moves aside but keeps its depth.
        Owner().SetPosition({-307, 0, -100});
        m_goAboutItem->SetActive(false);
    }

    Ref<Object> m_goAboutItem;
    Ref<CpUI_ItemSlot> m_cpItemSlot;
    Ref<Sprite> m_usItemType;
    Ref<Label> m_ulTitle, m_ulItemGetDesc, m_ulDefault;
    Array<Ref<CpUI_StageInfo>, 3> m_cpStage;
    FIELDS(m_goAboutItem, m_cpItemSlot, m_usItemType, m_ulTitle, m_ulItemGetDesc, m_ulDefault, m_cpStage)
};
REGISTER(CpUI_TooltipExplore)

namespace {

constexpr std::pair<eQuestNaviType, std::string_view> modes[] = {
    {eQuestNaviType::Endless, "Icon_Navi_DimensionCrack"},
    {eQuestNaviType::Wanted, "Icon_Navi_WantedList"},
    {eQuestNaviType::Raid, "Icon_Navi_Raid"},
    {eQuestNaviType::HallOfHeroes, "Icon_Navi_HallOfHeroes"},
    {eQuestNaviType::BattleArena, "Icon_Navi_BattleArena"},
};

// Empty for what is no mode.
std::string_view GetNavigationCode(eQuestNaviType type) {
    auto mode = std::ranges::find(modes, type, &std::pair<eQuestNaviType, std::string_view>::first);
    return mode == std::end(modes) ? "" : mode->second;
}

}

// Entries that fail IsCode are left out and the rest close up: if only the first and third pass,
// they become places 0 and 2 - 1 = 1. The views own no text, so the list is good only as long as
// the text that it points to.
List<std::string_view> TooltipExplore::PlacesOf(const CItemData& item) {
    List<std::string_view> places;
    if (item.eNaviType == eQuestNaviType::Stage)
        std::ranges::copy_if(item.strArea, std::back_inserter(places), IsCode);
    else if (std::string_view strMode = GetNavigationCode(item.eNaviType); !strMode.empty())
        places.push_back(strMode);
    return places;
}

void TooltipExplore::GoToPlace(const CItemData& item, int nPlace) {
    // A mode has a single place and its type is enough to find it, so the number counts for stages
    // only.
    if (item.eNaviType != eQuestNaviType::Stage) return MoveToStage(item.eNaviType);
    List<std::string_view> places = PlacesOf(item);
    // A number outside the list is ignored; ssize is signed, which keeps the comparison with an
    // int sound.
    if (nPlace >= 0 && nPlace < std::ssize(places)) WorldMap::GoToStage(places[nPlace]);
}

void TooltipExplore::Show(bool bShow, Row<CItemData> data) {
    if (!bShow) return CpUI_TooltipExplore::Close();
    // The row is checked before Open, so a missing item doesn't leave an empty window behind.
    if (!data || !CpUI_TooltipExplore::Open()) return;
    // Above the heroes in person, and the item's panel that lies on them.
    Utility::SetLayer(&CpUI_TooltipExplore::m_This->Owner(), eLayer::GUI_MID, true);
    CpUI_TooltipExplore::m_This->UpdateUI(data);
    if (UIMgr::CurUIState() == eUI::Book) CpUI_TooltipExplore::m_This->UpdateUI_Book();
}

bool TooltipExplore::IsShow() { return CpUI_TooltipExplore::IsShow(); }

void Cmd_TI_CloseExploreInfo() { TooltipExplore::Show(false, {}); }
void Cmd_TE_ToStageInfo(int nPlace) {
    // The command may arrive while no window is there to read the item from.
    if (!CpUI_TooltipExplore::m_This) return;
    if (Row<CItemData> item = CpUI_TooltipExplore::m_This->m_cpItemSlot->m_Tbl)
        TooltipExplore::GoToPlace(*item, nPlace);
}
