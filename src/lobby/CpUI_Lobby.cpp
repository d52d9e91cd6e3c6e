/*
 * Shows the street of the lobby and moves its layers by different shares of the finger's way.
 * Opening it starts the music, refreshes the signs over the buildings, and then runs the checks
 * for newly opened contents and for lessons. On each update the panel's place is copied into
 * static fields, from which the next window starts where this one was left, and the layers are set
 * from that same place. The static refreshers work on m_This and return early without it, though
 * UpdateUI still refreshes the top bar.
 */
#include "lobby/CpUI_Lobby.h"

#include "battle/Stage.h"
#include "core/resources/SoundMgr.h"
#include "lobby/CpUI_GoldTree.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "lobby/GoldTree.h"
#include "lobby/NewAlram.h"
#include "platform/scene/Level.h"
#include "platform/ui/ScrollView.h"

REGISTER(CpUI_Lobby)

namespace {

// How far the street can be dragged to either side.
constexpr float Reach = 570;

// With the panel at x 300 the four layers stand at 300, 192, 96 and 9, which makes the street look
// deep.
struct Layer {
    Ref<Object> CpUI_Lobby::*layer;
    float fPart; // of the way that the finger goes
};
constexpr Layer Layers[] = {
    {&CpUI_Lobby::m_goLayer_1, 1},
    {&CpUI_Lobby::m_goLayer_Build, 0.64f},
    {&CpUI_Lobby::m_goLayer_3, 0.32f},
    {&CpUI_Lobby::m_goLayer_4, 0.03f},
};

struct RedDot {
    Ref<Sprite> CpUI_Lobby::*dot;
    bool (*isNew)();
    // Left at CNT, the dot has no stage to wait for and goes by isNew alone, as for the shop, the
    // guild and the refresh store.
    eStageType type = eStageType::CNT; // must be open
};
constexpr RedDot RedDots[] = {
    {&CpUI_Lobby::m_usAlramEndless, NewAlram::Get_LobbyEndless, eStageType::EndlessDungeon},
    {&CpUI_Lobby::m_usAlramHeroes, NewAlram::Get_LobbyHallOfHeroes, eStageType::HallOfHeroes},
    {&CpUI_Lobby::m_usAlramBattleArena, [] { return NewAlram::BattleArena; }, eStageType::BattleArena},
    {&CpUI_Lobby::m_usAlramWanted, NewAlram::Get_LobbyWanted, eStageType::Wanted},
    {&CpUI_Lobby::m_usAlramRaid, NewAlram::Get_LobbyRaid, eStageType::Raid},
    {&CpUI_Lobby::m_usAlramTrial, NewAlram::Get_LobbyTrial, eStageType::TrialTower},
    {&CpUI_Lobby::m_usAlramShop, NewAlram::Get_LobbyStore},
    {&CpUI_Lobby::m_usAlramGuild, NewAlram::Get_LobbyGuild},
    {&CpUI_Lobby::m_usAlramRefreshStore, NewAlram::Get_RefreshStore},
};

struct Place {
    CpUI_Lobby::eOpenIcon icon;
    float x;
};
using enum CpUI_Lobby::eOpenIcon;
constexpr Place Places[] = {
    {EndlessDungeon, 244.9402f}, {Raid, 568.5f},   {BattleArena, 568.5f}, {Wanted, -75}, {Hero, -568.5f},
    {Labyrinth, 568.5f},         {Store, -568.5f}, {Lobby, -75},
};

// Nobody sees it behind the street, but it would be drawn all the same.
void ShowBackdrop(bool bShow) {
    if (Ref<Object> town = Level::Find("Lobby/Town")) town->SetActive(bShow);
}

}

Ref<CpUI_Lobby> CpUI_Lobby::Show(bool bShow) {
    if (!bShow) {
        Close(true);
        return {};
    }
    if (!Open()) return {};
    SoundMgr::PlayBGM(SoundMgr::BGM_LOBBY);
    UpdateUI();
    Check_OpenContents();
    if (!m_bAttendance) Check_Tutorial();
    return m_This;
}

void CpUI_Lobby::OnCreated() {
    // Zero stands for nothing kept yet, so on the first opening the template's own place and
    // clipping remain.
    if (m_Lobby != Vec3(0)) m_upClipping->Owner().SetPosition(m_Lobby);
    if (m_Clipping != Vec4(0)) m_upClipping->SetClipRegion(m_Clipping);
    if (m_ClipOffset != Vec2(0)) m_upClipping->SetClipOffset(m_ClipOffset);
    SetReach(Reach);
}

void CpUI_Lobby::OnEnabled() { ShowBackdrop(false); }
void CpUI_Lobby::OnDisabled() { ShowBackdrop(true); }

void CpUI_Lobby::UpdateUI() {
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    UpdateUI_Icon();
    UpdateUI_Alram();
    UpdateHottimeUI();
    UpdateUI_Goldtree();
}

void CpUI_Lobby::UpdateUI_Alram() {
    if (!m_This) return;
    const CpUI_Lobby& lobby = *m_This;
    for (const RedDot& each : RedDots) {
        bool bOpen = each.type == eStageType::CNT || Stage::CheckContentsClear(each.type);
        (lobby.*each.dot)->SetActive(bOpen && each.isNew());
    }
}

void CpUI_Lobby::UpdateHottimeUI() {
    if (!m_This) return;
    // The second event lights both signs, the first only the normal one.
    m_This->m_goNormalHot->SetActive(m_byEvent[0] || m_byEvent[1]);
    m_This->m_goEndlessHot->SetActive(m_byEvent[1]);
}

void CpUI_Lobby::UpdateUI_Goldtree() {
    if (!m_This) return;
    GoldTree::ChangeClientTimeState();
    m_This->m_uIGoldTree->UpdateUI();
}

void CpUI_Lobby::UpdatePanel_Pos(eOpenIcon type) {
    auto place = std::ranges::find(Places, type, &Place::icon);
    // The strongholds, Defence and TrialTower have no row in Places, so asking for them moves
    // nothing.
    if (!m_This || place == std::end(Places)) return;
    m_This->Way()->StopSpring();
    Vec3 at = m_This->m_upClipping->Owner().Position();
    m_This->m_upClipping->MoveContent({place->x, at.y, at.z});
}

void CpUI_Lobby::OnUpdate() {
    Update_UIScroll();
    Check_AfterTutorial();
}

void CpUI_Lobby::Update_UIScroll() {
    m_Lobby = m_upClipping->Owner().Position();
    m_Clipping = m_upClipping->ClipRegion();
    m_ClipOffset = m_upClipping->ClipOffset();
    // Only the layers are held within Reach; m_Lobby keeps the panel's own place, even when it
    // lies beyond.
    float x = std::clamp(m_Lobby.x, -Reach, Reach);
    for (const Layer& each : Layers) (this->*each.layer)->SetPosition({x * each.fPart, m_Lobby.y, m_Lobby.z});
}
