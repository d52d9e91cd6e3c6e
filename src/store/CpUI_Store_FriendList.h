#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "player/model/CFriend.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// To which friend a present shall go. What becomes of the choice stands in Present.cpp.

class CpUI_Store_FriendList_Slot : public Component {
public:
    void UpdateUI(const CFriend& who);

    Ref<CpUI_UnitIcon> m_aUnit;
    Ref<Label> m_ulLv, m_ulName, m_ulLastLogin;
    FIELDS(m_aUnit, m_ulLv, m_ulName, m_ulLastLogin)
};

class CpUI_Store_FriendList : public Window<CpUI_Store_FriendList> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Store_FriendList", .vPos{0, 0, -60}};
    static void Show(bool bShow);

    void OnCreated() override;

    Ref<CpUIList> m_CpUIList;
    Ref<Object> m_goHelpLabel; // nobody is there
    FIELDS(m_CpUIList, m_goHelpLabel)

private:
    Array<Ref<CpUI_Store_FriendList_Slot>, 8> m_aUnit;
};
