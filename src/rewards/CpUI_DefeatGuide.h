#pragma once

#include "data/tables/DefeatGuideTbl.h"
#include "rewards/CpUI_RewardSlot.h"

// After a lost battle the player reads what would make him stronger, and a press takes him there. Sometimes
// there is a present instead. The result window has all of it as one part:
//
//     <DefeatAdvice at="0 -60"/>
//
//     CpUI_Reward::CheckDefeatGuide();

// A piece of advice, or the present.
class CpUI_DefeatGuide : public Component {
public:
    // nValue is what the advice is about: so many heroes, items, quests.
    void UpdateUI(eDefeat eState, int nValue);
    // False when nothing has been given.
    bool UpdateUI_Reward();

    Ref<Sprite> m_usIcon;
    Ref<Picture> m_uITexture;
    Ref<Label> m_ulTitle, m_ulDesc, m_ulTerms, m_ulBtn;
    Array<Ref<CpUI_RewardSlot>, 3> m_cpReward;
    FIELDS(m_usIcon, m_uITexture, m_ulTitle, m_ulDesc, m_ulTerms, m_ulBtn, m_cpReward)
};

class CpUI_DefeatAdvice : public Component {
public:
    // Finds the advice. The server may add a present, then its reply shows both.
    void CheckDefeatGuide();
    void UpdateUI_DefeatGuide();

    void OnCreated() override { m_This = this; }

    static inline Ref<CpUI_DefeatAdvice> m_This; // of the open result window

    Array<Ref<CpUI_DefeatGuide>, 3> m_goBtn; // two pieces of advice, then the present
    Ref<Object> m_goNavi_Btn;                // of the first
    FIELDS(m_goBtn, m_goNavi_Btn)

private:
    struct Advice {
        eDefeat kind;
        int nValue;
    };
    static List<Advice> FindAdvice();

    List<Advice> m_nDefeatState; // one or two
};
