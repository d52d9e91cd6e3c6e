#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "player/model/CStage.h"
#include "ui/CpCenterOnChild.h"
#include "ui/Window.h"

// One area as a row of its stages; the one in the middle tells who waits there and what can be found. No
// button opens it: the world map shows areas.

class CpUI_Area_StageBtn : public Component {
public:
    // The number is empty for a stage that the area's row doesn't name.
    void UpdateUI(const CStage& stage, std::string_view strNumber);

    Ref<Sprite> m_BG, m_Lock;
    Ref<Label> m_Stage; // its number
    Ref<Object> m_Info; // the rest, of a stage that is open
    Ref<Label> m_StageName, m_Lv, m_SpCost, m_Process;
    Ref<Sprite> m_ProcessGage, m_Attribute;
    Ref<Sprite> m_TagSprite;
    FIELDS(m_BG, m_Lock, m_Stage, m_Info, m_StageName, m_Lv, m_SpCost, m_Process, m_ProcessGage, m_Attribute,
           m_TagSprite)

private:
    void ShowProgress(const CStage& stage);
};

class CpUI_Area : public Window<CpUI_Area> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Map_Area"};
    static Ref<CpUI_Area> Show(bool bShow, bool bDestroyImmediately = false);

    void UpdateKW();
    void UpdateUI();

    void OnCreated() override;

    Array<Ref<CpUI_Area_StageBtn>, 15> m_aStgBtn;
    Ref<CpCenterOnChild> m_CpCenterOnChild;
    // The stage in the middle
    Ref<Label> m_DI_Name, m_DI_Level;
    Array<Ref<Picture>, 5> m_aDI_Unit;
    Array<Ref<Picture>, 3> m_aDI_Item;

    Ref<Picture> m_AreaBG;
    Ref<Label> m_AreaName;
    Ref<Sprite> m_Worldmap; // behind the name
    Ref<Sprite> m_Kingdom;
    Ref<Label> m_SP, m_AP, m_ulFriend;
    Ref<Sprite> m_SPGauge, m_APGauge;
    Ref<Label> m_ulMenuUnit, m_ulMenuParty, m_ulMenuShop, m_ulMenuFriend;
    FIELDS(m_aStgBtn, m_CpCenterOnChild, m_DI_Name, m_DI_Level, m_aDI_Unit, m_aDI_Item, m_AreaBG, m_AreaName,
           m_Worldmap, m_Kingdom, m_SP, m_AP, m_ulFriend, m_SPGauge, m_APGauge, m_ulMenuUnit, m_ulMenuParty,
           m_ulMenuShop, m_ulMenuFriend)

private:
    void UpdateUI_StageBtn();
    void UpdateUI_Tray();
    void ShowCentred();
    void ShowDetails(const CStage& stage);
};
