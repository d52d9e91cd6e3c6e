/*
 * Opens, closes and draws the three fold-out menus of the top bar: the shortcuts, the boards of
 * daily visits and the games service. Each keeps a flag for whether it is open; a toggle flips the
 * flag first, and the drawing code then reads it as the state to reach. Movement is left to timed
 * tweens, so a part that closes is switched off with a delay.
 */
#include "core/Utility.h"
#include "lobby/CpUI_LobbyPopupMenu.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "platform/app/System.h"
#include "player/User.h"
#include "player/model/CFriend.h"
#include "quests/CpUI_Attendance.h"
#include "ui/CpTweenCmd.h"

// The menus of the top bar.

using Tray = CpUI_TrayUserInfo;

// The tween moves x alone. The other coordinates are read once, at the call, and held for the
// whole move.
static void MoveTo(const Ref<Object>& part, float x, float fDuration, Curve curve) {
    Vec3 pos = part->Position();
    CpTweenCmd::Position(part, fDuration, {x, pos.y, pos.z}, 0, curve);
}

// The column of shortcuts. In the lobby it stands open beside the town; elsewhere it opens over the screen,
// and a touch beside it closes it.

constexpr float QuickMenuAway = 132; // to the right, beyond the screen
constexpr float ExploreAway = 112;   // the button beside it takes its place

// Whatever else a screen shows, the open menu lies over it.
void Tray::LiftQuickMenu(bool bLift) {
    for (const Ref<Object>& part : {m_goBGCollider, m_goQuickParent})
        Utility::SetLayer(part, bLift ? eLayer::GUI_TOP_TRAY : eLayer::GUI, true);
}

// Sets the start state at once, without tweens. The touch area is off and the layer is the normal
// one even for an open menu, because a menu that starts open stands beside the town and covers no
// screen.
void Tray::InitQuickMenu(bool bExpended) {
    m_bShowQuickBtn = bExpended;
    LiftQuickMenu(false);
    m_goQuickMenu->SetPosition({bExpended ? 0 : QuickMenuAway, m_goQuickMenu->Position().y, 0});
    m_goBtn_explore->SetPosition(Vec3(0));
    m_goBGCollider->SetActive(false);
    m_aniQuickButton->Trigger(bExpended ? "open" : "close");
}

// Without a bar the flag stays as it is. Otherwise it must flip before MoveQuickMenu, which takes
// it as the target.
void Tray::ToggleQuickMenu() {
    if (!m_This) return;
    m_bShowQuickBtn = !m_bShowQuickBtn;
    m_This->MoveQuickMenu();
    m_This->UpdateUI_QuickMenu();
}

void Tray::MoveQuickMenu() {
    bool bOpen = m_bShowQuickBtn, bLobby = m_State == eUI::Lobby;
    float fDuration = bOpen ? 0.18f : 0.12f;
    Curve curve = bOpen ? Curve::EaseInOut : Curve::EaseIn;
    MoveTo(m_goQuickMenu, bOpen ? 0 : QuickMenuAway, fDuration, curve);
    m_aniQuickButton->Trigger(bOpen ? "open" : "close");
    // In the lobby the explore button gives way, to 0 when the menu opens and 112 to the right
    // when it closes. The return skips the money, layer and touch area, which matter where the
    // menu lies over a screen.
    if (bLobby) return MoveTo(m_goBtn_explore, bOpen ? 0 : ExploreAway, fDuration, curve);
    // Opening shows the money on every screen but the lobby. Closing hides it again on the profile
    // and friend screens and leaves it alone elsewhere.
    if (bOpen || m_State == eUI::UserProfile || m_State == eUI::Friend) m_MoneyRoot->SetActive(bOpen);
    LiftQuickMenu(bOpen);
    if (bOpen) m_goBGCollider->SetActive(true);
    CpTweenCmd::Alpha(m_goBGCollider, fDuration, bOpen ? 1 : 0, 0, curve);
    // The touch area goes off after fDuration, when its fade has ended; at once, the fade would
    // not be seen.
    if (!bOpen) CpTweenCmd::Active(m_goQuickParent, m_goBGCollider, false, fDuration);
}

void Tray::UpdateUI_QuickMenu() {
    m_ulFriendsCount->SetText(fmt::format("{}/{}", User::FriendList.size(), User::data.byFriendMax));
    UpdateUI_Alram();
}

// The boards of daily visits

void Tray::TogglePopupMenu() {
    m_bShowPopupBtn = !m_bShowPopupBtn;
    if (m_This) m_This->UpdateUI_PopupMenu();
}

// The boards are counted after ShowWays has dealt with them, so the width fits what is active. Two
// active boards give 230 + 108 * 2 = 446.
void Tray::UpdateUI_PopupMenu() {
    constexpr float TurnTime = 0.1f, WithoutBoards = 230, Board = 108;
    CpUI_Attendance::ShowWays(m_aBoard);
    auto nBoards = std::ranges::count_if(m_aBoard, [](auto& board) { return board->IsActiveSelf(); });
    m_goPopupMenu_Child->Get<Widget>()->SetWidth(WithoutBoards + Board * static_cast<float>(nBoards));
    // Acting on a change alone keeps a repeated refresh from starting the arrow's turn again. A
    // scale of -1 mirrors the arrow while the menu is open.
    if (m_goPopupMenu_Child->IsActiveSelf() != m_bShowPopupBtn) {
        m_goPopupMenu_Child->SetActive(m_bShowPopupBtn);
        CpTweenCmd::Scale(m_goArrow, TurnTime, {m_bShowPopupBtn ? -1 : 1, 1, 1}, 0, Curve::Linear);
    }
}

// The phone's games service, where there is one.

constexpr float Folded = 0.01f;

void Tray::InitGoogleMenu() {
    constexpr int Android = 11;
    m_goGoogleParent->SetActive(m_State == eUI::Lobby && System::PlatformNumber() == Android);
    m_goGoogleMenu->SetScale({Folded, 1, 1});
    m_goGoogleMenu->SetActive(false);
    m_bShowGoogleMenu = false;
}

void Tray::ToggleGoogleMenu() {
    if (!m_This) return;
    constexpr float UnfoldTime = 0.1f;
    m_bShowGoogleMenu = !m_bShowGoogleMenu;
    const Ref<Object>& menu = m_This->m_goGoogleMenu;
    // The menu must be active before it unfolds, or the growth from 0.01 to 1 would be invisible.
    // On closing it is switched off after 0.08 seconds, shortly before the fold of 0.1 seconds
    // ends.
    if (m_bShowGoogleMenu) menu->SetActive(true);
    CpTweenCmd::Scale(menu, UnfoldTime, {m_bShowGoogleMenu ? 1 : Folded, 1, 1}, 0, Curve::Linear);
    if (!m_bShowGoogleMenu) CpTweenCmd::Active(m_This->m_goGoogleParent, menu, false, 0.08f);
    // Neither function holds on to a particular bar, and both test m_This, so they can still be
    // called after the bar is gone.
    OverScreen::Add([] { return m_This && m_bShowGoogleMenu; }, ToggleGoogleMenu);
}
