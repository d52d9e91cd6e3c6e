#pragma once

#include "heroes/CpUI_UnitModel.h"
#include "platform/ui/Panel.h"

// How the game celebrates a hero who has grown: a flash, the success in the player's language, and the hero
// himself, until the player touches the screen. Each of the growth windows has it over everything else:
//
//     <GrowthResult name="m_Result" m_Result_TouchScreen.CpCmd.UICmd="UEN_OpenUnitEnchant"/>
//
//     m_Result->Announce([] { UIMgr::Show(eUI::UnitEnchant, eState::Result, true); }); // the reply has come
//     m_Result->Show(hero->tbl);                                                      // in the state Result
//     m_Result->Hide();                                                               // in all others

class CpUI_GrowthResult : public Component {
public:
    // Sounds, and then what shows the success. Nothing can be touched until then.
    void Announce(std::function<void()> reveal);
    // Who has grown, as he looks now. The touch opens the window's nState.
    void Show(Row<CUnitData> unitTbl, int nState = 0);
    void Hide();

    void OnAfterUpdate() override;

    Ref<Object> m_UIResult, m_MsgBlock;
    Ref<Panel> m_Bg_White, m_Result_TouchScreen;
    Ref<Object> m_goResultEffect, m_goPetResultEffect; // the words
    Ref<CpUI_UnitModel> m_Model;
    FIELDS(m_UIResult, m_MsgBlock, m_Bg_White, m_Result_TouchScreen, m_goResultEffect, m_goPetResultEffect,
           m_Model)
};
