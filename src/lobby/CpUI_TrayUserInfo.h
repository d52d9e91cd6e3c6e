#pragma once

#include "platform/anim/Clips.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// The bar at the top of nearly every screen. In the lobby it says who the player is and leads everywhere;
// elsewhere it names the screen and leads back. What he owns is always there, as it is now. UIMgr shows it,
// and whoever changes something else that it shows refreshes it.

class CpUI_TrayUserInfo : public Window<CpUI_TrayUserInfo> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Tray_UserInfo",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -50},
                                     .bFadeIn = false,
                                     .bStays = true,
                                     .strMissing = "CpUI_TrayUserInfo 없음 Prefabs/UI/Tray_UserInfo"};

    // Laid out for a screen; some have none.
    static void Show(bool bShow, eUI nState, bool bDestroyImmediately);
    // Out of sight for a while, as it is.
    static void Hide(bool bHide);

    // Nothing happens in all below while there is no bar.
    static void UpdateUI_UserInfo();
    static void UpdateUI_Alram(); // the red dots alone
    // When the map has moved to another area.
    static void ChangeAreaName();

    // Its menus, see TrayMenus.cpp: the column of shortcuts on the right, the boards of daily visits, and the
    // phone's games service.
    static inline bool m_bShowQuickBtn = false, m_bShowPopupBtn = false, m_bShowGoogleMenu = false;
    static void ToggleQuickMenu();
    static void TogglePopupMenu();
    static void ToggleGoogleMenu();

    static inline eUI m_State = eUI::LogIn; // the screen it was last laid out for

    Ref<Object> m_BoxCollider; // over the whole screen: keeps the player from touching anything

    // The name of the screen, and the way back
    Ref<Object> m_goInfo;
    Ref<Label> m_ulUIName;
    Ref<Sprite> m_usBGFrame;
    Ref<Object> m_goBtnChatting;

    // The player
    Ref<Object> m_UserInfoRoot;
    Ref<Label> m_ulName, m_ulLv, m_ulExp, m_ulVipInfo;
    Ref<Sprite> m_usExp;
    Ref<Picture> m_usGrade; // his class in the arena

    // What he owns
    Ref<Object> m_MoneyRoot;
    Ref<Object> m_goInfo_SP, m_goInfo_AP, m_goInfo_Gold, m_goInfo_Gem, m_goInfo_HC, m_goInfo_GP;
    Ref<Label> m_ulSp, m_ulAp, m_ulMoney, m_ulGem, m_ulHcoin, m_ulGp;

    // Where he can go from the lobby
    Ref<Object> m_goStore, m_goConnectReward, m_goLvPackage, m_goUserConfirm_Key;
    Ref<Object> m_goEvent, m_goSpecialEvent, m_goNotice, m_goEventDungeon, m_goVipBtn, m_goPopupBtn;
    Ref<Label> m_ulRemainTime, m_ulPeriodDay;
    Ref<Sprite> m_usPeriod;

    // The menus
    Ref<Object> m_goQuickParent, m_goQuickMenu, m_goBGCollider, m_goBtn_explore;
    Ref<ClipPlayer> m_aniQuickButton;
    Ref<Label> m_ulFriendsCount;
    Ref<Object> m_goPopupMenu, m_goArrow, m_goPopupMenu_Child;
    Ref<Object> m_goNewAt, m_goComeBackAt, m_goEventAt;
    Array<Ref<Object>, 3> m_aBoard; // of daily visits, which run for a while
    Ref<Object> m_goGoogleParent, m_goGoogleMenu;

    // The red dots
    Ref<Object> m_goNew_Hero, m_goNew_Item, m_goNew_NormalQuest, m_goNew_EventQuest, m_goNew_Friend;
    Ref<Object> m_goNew_Mail, m_goNew_SoulScroll, m_goNew_Mission, m_goNew_SpecialEvent, m_goNewPopupMenu;
    Ref<Object> m_goNew_ConnectReward, m_goNew_Advertize, m_goNew_All;

    FIELDS(m_BoxCollider, m_goInfo, m_ulUIName, m_usBGFrame, m_goBtnChatting, m_UserInfoRoot, m_ulName,
           m_ulLv, m_ulExp, m_ulVipInfo, m_usExp, m_usGrade, m_MoneyRoot, m_goInfo_SP, m_goInfo_AP,
           m_goInfo_Gold, m_goInfo_Gem, m_goInfo_HC, m_goInfo_GP, m_ulSp, m_ulAp, m_ulMoney, m_ulGem,
           m_ulHcoin, m_ulGp, m_goStore, m_goConnectReward, m_goLvPackage, m_goUserConfirm_Key, m_goEvent,
           m_goSpecialEvent, m_goNotice, m_goEventDungeon, m_goVipBtn, m_goPopupBtn, m_ulRemainTime,
           m_ulPeriodDay, m_usPeriod, m_goQuickParent, m_goQuickMenu, m_goBGCollider, m_goBtn_explore,
           m_aniQuickButton, m_ulFriendsCount, m_goPopupMenu, m_goArrow, m_goPopupMenu_Child, m_goNewAt,
           m_goComeBackAt, m_goEventAt, m_aBoard, m_goGoogleParent, m_goGoogleMenu, m_goNew_Hero,
           m_goNew_Item, m_goNew_NormalQuest, m_goNew_EventQuest, m_goNew_Friend, m_goNew_Mail,
           m_goNew_SoulScroll, m_goNew_Mission, m_goNew_SpecialEvent, m_goNewPopupMenu, m_goNew_ConnectReward,
           m_goNew_Advertize, m_goNew_All)

    void OnCreated() override;
    void OnAfterUpdate() override;

private:
    void UpdateUI_Layout();
    void UpdateUI();
    void ShowTitle();
    void ShowPlayer();
    void ShowPackage();

    void InitQuickMenu(bool bExpended);
    void LiftQuickMenu(bool bLift);
    void MoveQuickMenu();
    void UpdateUI_QuickMenu();
    void UpdateUI_PopupMenu();
    void InitGoogleMenu();

    std::string_view m_strClass; // whose sign m_usGrade shows
};
