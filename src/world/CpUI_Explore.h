#pragma once

#include "platform/assets/Asset.h"
#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"

// The screen on which a stage is explored: a menu, the story's quest, what the player has left to spend, and
// how far the party has come. No screen shows it yet; whoever makes one from the template calls what follows.

class CpUI_Explore : public Component {
public:
    static inline Ref<Template> m_Res;
    static void LoadRes();
    static void ReleaseRes() { m_Res = nullptr; }

    void UpdateKW();
    void UpdateUI_KingdomInfo();
    void UpdateUI_QuestInfo(); // of the story
    void UpdateUI_SpAp();
    // The stage that the player is in, as far as he has come; the second goes on to there.
    void Init_StageInfo();
    void UpdateUI_Stage();

    Ref<Label> m_ulMenuUnit, m_ulMenuParty, m_ulMenuShop, m_ulMenuFriend, m_ulMenuLobby, m_ulMenuReturn;
    Ref<Sprite> m_usKingdom, m_usQuestIcon, m_usQuestBG;
    Ref<Label> m_ulQuestTitle;
    Ref<Label> m_ulSp, m_ulAp;
    Ref<Sprite> m_usSp, m_usAp;
    Ref<Label> m_ulStageName, m_ulLvTitle, m_ulLvValue, m_ulPercent, m_ulCostSP;
    Ref<Sprite> m_usStageAttr;
    Ref<Sprite> m_usGauge; // one unit wide; its scale is its length
    Ref<Sprite> m_usChar;  // goes along with the gauge's end
    FIELDS(m_ulMenuUnit, m_ulMenuParty, m_ulMenuShop, m_ulMenuFriend, m_ulMenuLobby, m_ulMenuReturn,
           m_usKingdom, m_usQuestIcon, m_usQuestBG, m_ulQuestTitle, m_ulSp, m_ulAp, m_usSp, m_usAp,
           m_ulStageName, m_ulLvTitle, m_ulLvValue, m_ulPercent, m_ulCostSP, m_usStageAttr, m_usGauge,
           m_usChar)

private:
    float LengthOfGauge() const;
};
