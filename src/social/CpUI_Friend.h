#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "platform/ui/InputField.h"
#include "player/model/CFriend.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The window of the friends: whom the player has, who asks to be one, whom he has asked himself, and whom he
// could ask. What its buttons do stands in Friend.cpp.

class CpUI_Friend_Item;

class CpUI_Friend : public Window<CpUI_Friend> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Friend"};

    enum class eUIState { FriendList, FriendAccept, FriendRequest, FriendFind, CNT };

    static void Show(bool bShow, eUIState tab);
    // When the lists have changed. Nothing happens while the window is closed.
    static void Redraw();
    static void ShowTab(eUIState tab);
    static void ClearInput();
    // Who stands in this row; none in an empty one, and while the window is closed.
    static Shared<CFriend> FriendAt(int nRow);

    static inline eUIState m_UIState = eUIState::CNT; // the open tab; CNT while there is none
    static inline bool m_bProventRefresh = false;     // the recommendations are still new

    void OnCreated() override;

    Array<Ref<Sprite>, 4> m_aTab; // by eUIState
    Ref<Object> m_goAlram;
    Ref<Label> m_ulCountValue;
    Ref<Object> m_goFriends, m_FindFriend; // one of both: the list, or the other one with the search
    Ref<CpUIList> m_CpUIList, m_CpUIListFind;
    Ref<Label> m_FriendFindInfo; // nobody is there
    Ref<InputField> m_InputFindFriend;
    FIELDS(m_aTab, m_goAlram, m_ulCountValue, m_goFriends, m_FindFriend, m_CpUIList, m_CpUIListFind,
           m_FriendFindInfo, m_InputFindFriend)

private:
    void UpdateUI(eUIState tab);
    void MakeList(const Ref<CpUIList>& list, std::span<Ref<CpUI_Friend_Item>> aItem);
    const Ref<CpUIList>& OpenList() const;

    Array<Ref<CpUI_Friend_Item>, 9> m_aItem;
    Array<Ref<CpUI_Friend_Item>, 8> m_aItemFind;
};

class CpUI_Friend_Item : public Component {
public:
    void UpdateUI(const CFriend& who, CpUI_Friend::eUIState tab);

    Ref<CpUI_UnitIcon> m_UnitIcon;
    Ref<Label> m_UserName, m_Lv, m_LastLogIn;
    Array<Ref<Object>, 4> m_aBtn; // the buttons of each tab
    FIELDS(m_UnitIcon, m_UserName, m_Lv, m_LastLogIn, m_aBtn)
};
