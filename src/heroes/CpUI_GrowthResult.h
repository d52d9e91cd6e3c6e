#pragma once

#include "battle/presentation/CpEffectCtrl.h"
#include "heroes/CpUI_UnitModel.h"
#include "platform/ui/Label.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Picture.h"
#include "rewards/CpUI_TouchScreen.h"

// How the game celebrates a hero who has grown: a flash, the success in the player's language, and the hero
// himself, until the player touches the screen. Each of the growth windows has it over everything else:
//
//     <GrowthResult name="m_Result"/>
//
//     m_Result->Announce([] { UIMgr::Show(eUI::UnitEnchant, eState::Result, true); }); // the reply has come
//     m_Result->Show(hero->tbl, eCmd::UEN_OpenUnitEnchant);                           // in the state Result
//     m_Result->Hide();                                                               // in all others

class CpUI_GrowthResult : public Component {
public:
    // Sounds, and then what shows the success. Nothing can be touched until then.
    void Announce(std::function<void()> reveal);
    // Who has grown, as he looks now. A touch runs the command, which goes back to the window's nState.
    void Show(Row<CUnitData> unitTbl, eCmd back, int nState = 0);
    void Hide();
    bool IsShow() const { return m_UIResult->IsActiveSelf(); }

    // In whichever window. The Back key does what a touch does.
    static bool IsAnyShown();
    static void GoOn();

    void OnUpdate() override;

    Ref<Object> m_MsgBlock, m_UIResult;
    Ref<Panel> m_Bg_White; // the flash
    Ref<Picture> m_Title;
    Ref<Sprite> m_usGrade;
    Ref<Label> m_ulName;
    Ref<Object> m_UnitRoot; // where the light behind him shines
    Ref<CpUI_UnitModel> m_Unit;
    Ref<CpUI_TouchScreen> m_Result_TouchScreen;
    std::string m_strSound = "UnitEvolution_success";
    float m_fSoundDelay = 0;
    FIELDS(m_MsgBlock, m_UIResult, m_Bg_White, m_Title, m_usGrade, m_ulName, m_UnitRoot, m_Unit,
           m_Result_TouchScreen, m_strSound, m_fSoundDelay)

private:
    Task Lead(std::function<void()> reveal);
    void ShowName(const CUnitData& unit);
    Task Celebrate();

    Ref<CpEffectCtrl> m_UnitEffect;
    Task m_Lead, m_Celebration;
};
