/*
 * Fills the window of the area in User::CurArea: a button for each stage that has one, a tray with
 * the area's name and the player's means, and the details of the stage in the middle. Show goes no
 * further without a current area, because the methods that fill the window dereference it. The
 * details take another path: the centring component calls onStart, and ShowCentred looks for the
 * button that is now in the middle. Buttons and stages are matched by index throughout, so
 * m_aStgBtn has to stay in the order of aStage.
 */
#include "world/CpUI_Area.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/ItemTbl.h"
#include "data/tables/UnitTbl.h"
#include "heroes/UnitProfile.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "player/model/CFriend.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"
#include "world/PlayerSigns.h"

REGISTER(CpUI_Area)
REGISTER(CpUI_Area_StageBtn)

namespace {

// Empty for what has no ribbon.
std::string_view TagOf(CStage::eType type) {
    // The caller hides the ribbon when the name is empty, so a new type without a case here simply
    // has none.
    switch (type) {
    case CStage::eType::New: return "Img_dungeon_tag2";
    case CStage::eType::ExpX2: return "Img_dungeon_tag1";
    case CStage::eType::DropX2: return "Img_dungeon_tag3";
    default: return {};
    }
}

void ShowQuestionMark(const Ref<Picture>& picture) {
    CpTweenCmd::Texture(picture, "UITexture_Icon_Etc", "icon_question");
}
void ShowMonster(const Ref<Picture>& picture, std::string_view strCode) {
    Row<CUnitData> monster = UnitTbl::GetData(strCode);
    // A code without a row in the table ends as a question mark, as it does for items below.
    if (!monster) return ShowQuestionMark(picture);
    CpTweenCmd::Texture(picture, "UITexture_Icon_Unit", monster->IconCode);
}
void ShowItem(const Ref<Picture>& picture, std::string_view strCode) {
    Row<CItemData> item = ItemTbl::GetData(strCode);
    if (!item) return ShowQuestionMark(picture);
    CpTweenCmd::Texture(picture, "UITexture_Icon_Item", item->iconResCode);
}

}

// A stage

void CpUI_Area_StageBtn::UpdateUI(const CStage& stage, std::string_view strNumber) {
    m_Stage->SetText(strNumber);
    m_BG->SetPicture(stage.bUnlock ? "Frame_dungeon_list_01" : "Frame_dungeon_list_01_1");
    m_Lock->SetActive(!stage.bUnlock);
    m_Info->SetActive(stage.bUnlock);
    // A locked stage shows just its number and the lock. The texts below keep their old values,
    // which stay hidden with m_Info until an update finds the stage open.
    if (!stage.bUnlock) return;

    Utility::SetTextWithFont(m_StageName, stage.tbl->Name[CurLanguage]);
    m_SpCost->SetText(fmt::format("SP -{}", stage.tbl->nCostSP));
    std::string strAttribute = UnitProfile::Get_AttributeSpr_L(stage.tbl->attribute);
    m_Attribute->SetActive(!strAttribute.empty());
    m_Attribute->SetPicture(strAttribute);
    m_Attribute->SetNaturalSize();
    m_TagSprite->SetActive(!TagOf(stage.type).empty());
    m_TagSprite->SetPicture(TagOf(stage.type));
    ShowProgress(stage);
}

void CpUI_Area_StageBtn::ShowProgress(const CStage& stage) {
    constexpr Color White, Orange{0.99f, 0.69f, 0, 1};
    // A level equal to the limit already counts as the most. The word then takes a smaller font
    // than a number, 26 instead of 40.
    bool bMost = stage.Level() >= stage.tbl->nLimitLv;
    m_Lv->SetText(bMost ? "MAX" : ToText(stage.Level()));
    m_Lv->SetFontSize(bMost ? 26 : 40);
    m_Lv->SetTint(bMost ? Orange : White);
    // The same share drives the gauge and the text: 3 steps of 12 fill a quarter and read 25%.
    float fDone = ShareOf(static_cast<float>(stage.CurProcCnt()), static_cast<float>(stage.tbl->nStepCnt));
    m_ProcessGage->SetFillAmount(fDone);
    m_Process->SetText(fmt::format("{}%", ToWhole<int>(fDone * 100)));
}

// The area

void CpUI_Area::OnCreated() {
    // Set once for the life of the window, so the handler can run when no area is current;
    // ShowCentred checks for that itself.
    m_CpCenterOnChild->onStart = [this] { ShowCentred(); };
}

Ref<CpUI_Area> CpUI_Area::Show(bool bShow, bool bDestroyImmediately) {
    if (!bShow) {
        Close(bDestroyImmediately);
        return {};
    }
    // Without a current area a window that is already open stays as it is, and the caller still
    // gets it.
    if (!User::CurArea || !Open()) return m_This;
    m_This->UpdateKW();
    m_This->UpdateUI();
    return m_This;
}

void CpUI_Area::UpdateKW() {
    PlayerSigns::ShowMenu(m_ulMenuUnit, m_ulMenuParty, m_ulMenuShop, m_ulMenuFriend);
}

void CpUI_Area::UpdateUI() {
    CpTweenCmd::Texture(m_AreaBG, "UITexture_Etc", "Area_BG5");
    UpdateUI_StageBtn();
    UpdateUI_Tray();
    m_ulFriend->SetText(fmt::format("{}/{}", User::FriendList.size(), User::data.byFriendMax));
}

// Other kinds of areas have no row of stages.
void CpUI_Area::UpdateUI_StageBtn() {
    const CArea& area = *User::CurArea;
    if (area.tbl->areaType != eAreaType::Explore) return;
    for (std::size_t i = 0; i < m_aStgBtn.size(); ++i) {
        // Buttons beyond the last stage are hidden, and stages beyond the fifteenth button aren't
        // shown. The check also keeps aStage[i] within its list.
        bool bThere = i < area.aStage.size();
        m_aStgBtn[i]->SetActive(bThere);
        if (!bThere) continue;
        // The number joins the area's index and the stage's place counted from 1: the first stage
        // of area 3 reads 3-1.
        bool bNamed = area.tbl->StageCode[i] != NoCode;
        m_aStgBtn[i]->UpdateUI(*area.aStage[i], bNamed ? fmt::format("{}-{}", area.tbl->nIdx, i + 1) : "");
    }
    // Comes after the loop, which decides how many buttons are there to be centred on.
    m_CpCenterOnChild->Recenter();
}

void CpUI_Area::UpdateUI_Tray() {
    const CAreaData& area = *User::CurArea->tbl;
    // Only these two kinds of areas get the second background behind the name.
    bool bDanger = area.areaType == eAreaType::BattleArena || area.areaType == eAreaType::Wanted;
    m_Worldmap->SetPicture(bDanger ? "Img_Worldmap_Name_Bg2" : "Img_Worldmap_Name_Bg");
    Utility::SetTextWithFont(m_AreaName, area.Name[CurLanguage]);
    PlayerSigns::ShowKingdom(m_Kingdom, static_cast<eKingdom>(User::data.byKingdom) == eKingdom::Ostmar);
    PlayerSigns::ShowSp(m_SP, m_SPGauge);
    PlayerSigns::ShowAp(m_AP, m_APGauge);
}

void CpUI_Area::ShowCentred() {
    Ref<Object> centred = m_CpCenterOnChild->centeredObject();
    // The smaller of the two sizes keeps the index valid for buttons and stages alike. With no
    // current area, or when no button is in the middle, the loop falls through and the details are
    // blanked.
    for (std::size_t i = 0; User::CurArea && i < std::min(m_aStgBtn.size(), User::CurArea->aStage.size());
         ++i)
        if (centred == &m_aStgBtn[i]->Owner()) return ShowDetails(*User::CurArea->aStage[i]);
    Utility::SetTextWithFont(m_DI_Name, "");
    Utility::SetTextWithFont(m_DI_Level, "");
    std::ranges::for_each(m_aDI_Unit, ShowQuestionMark);
    std::ranges::for_each(m_aDI_Item, ShowQuestionMark);
}

// What waits in a locked stage is a secret.
void CpUI_Area::ShowDetails(const CStage& stage) {
    Utility::SetTextWithFont(m_DI_Name, stage.tbl->Name[CurLanguage]);
    // The level shown adds the stage's level, the first monster's base level and 1: level 2 with a
    // base of 10 gives 13.
    Utility::SetTextWithFont(m_DI_Level,
                             fmt::format("{} {}", KW::Get("STR_MESSAGE_27_18"),
                                         AtLevel(stage.Level() + stage.tbl->aMobInfo[0].nBaseLv + 1)));
    for (std::size_t i = 0; i < m_aDI_Unit.size(); ++i)
        ShowMonster(m_aDI_Unit[i], stage.bUnlock ? stage.tbl->aMobIcon[i] : "");
    for (std::size_t i = 0; i < m_aDI_Item.size(); ++i)
        ShowItem(m_aDI_Item[i], stage.bUnlock ? stage.tbl->aItemIcon[i] : "");
}
