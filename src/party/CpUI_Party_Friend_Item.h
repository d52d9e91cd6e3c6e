#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "player/model/CFriend.h"

// A friend who may come along into a battle, with his leading hero. Who has just helped needs a rest, and the
// row counts it down.

class CpUI_Party_Friend_Item : public Component {
public:
    // Nothing happens for none.
    void UpdateUI(const Shared<CFriend>& FriendInfo);
    void UpdateUI_Select(bool bSelect);

    bool m_bActive = false; // he is resting

    Ref<CpUI_UnitIcon> m_CpUI_UnitIcon;
    Ref<Label> m_ulLv, m_ulfriendname, m_ulPower;
    Ref<Label> friendtype; // for somebody who isn't a friend
    Ref<Object> selected;
    // To choose him, or how long he still rests
    Ref<Label> m_SelectBtnLabel;
    Ref<Sprite> m_SelectBtnBg;
    Ref<Object> m_ExploreInfo;
    Ref<Label> m_ExploreTimer;
    FIELDS(m_CpUI_UnitIcon, m_ulLv, m_ulfriendname, m_ulPower, friendtype, selected, m_SelectBtnLabel,
           m_SelectBtnBg, m_ExploreInfo, m_ExploreTimer)

    void OnUpdate() override;

private:
    void UpdateExploreTime();

    std::int64_t m_tRested = 0; // when his rest is over, 0 for one who needs none
};
