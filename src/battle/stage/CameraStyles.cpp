/*
 * Holds a table of camera poses and the styles now chosen, and answers from both where the camera
 * stands, how it is turned and how wide it sees. Load fills the choices from the settings;
 * ProcChangeBattleCamera moves the one for the current stage on to its successor, saves it and
 * shows it. Reading and changing both go through ChoiceFor, so they agree on which choice belongs
 * to which stage. Positions in the table are relative and are shifted to the party, or to the
 * defence camera's point, only when they are asked for.
 */
#include "battle/Stage.h"
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Director.h"
#include "platform/settings/Settings.h"

// From where a battle can be looked at, and what the player has chosen.

namespace {

using namespace Stage;
using enum eBattleCameraStyle;
using Style = eBattleCameraStyle;

constexpr std::string_view CAM_STYLE = "CAM_STYLE";

// x counts from the exploration point, in defence from the middle of all units. The last row is for whatever
// else the settings may hold.
struct Pose {
    Style style;
    Vec3 pos, turn;
    float fov;
    Vec3 zoomOut{-8.1f, 3.4f, 8.5f}; // from where a close-up comes back
};
// The CNT row has to stay last, because PoseOf falls back by position and not by name. A row that
// names no zoomOut, such as EndlessDungeon_Summon, takes the default from Pose.
constexpr Pose poses[] = {
    {Side_Near, {-8.1f, 9.31f, 24.4f}, {20, 180, -1}, 10, {-8.1f, 13.53f, 34.21f}},
    {Side_Far, {-8.1f, 3.67f, 8.5f}, {20, 180, -1}, 33, {-8.1f, 3.67f, 8.5f}},
    {Quarter_0, {-2.5f, 4.49f, 5.16f}, {32.12f, 223.16f, 0.79f}, 30, {-2.5f, 4.49f, 5.16f}},
    {Quarter_1, {-0.9f, 3.03f, 2.97f}, {21.5f, 242.36f, 0.79f}, 30, {-0.9f, 3.03f, 2.97f}},
    {Quarter_2, {-8.1f, 14, 23.76f}, {30, 180, 0}, 10, {-8.1f, 7, 11.44f}},
    {Quarter_3, {-8.1f, 14, 23.76f}, {30, 180, 0}, 11.1f, {-8.1f, 7, 11.44f}},
    {Quarter_4, {-8.1f, 14, 23.76f}, {30, 180, 0}, 14, {-8.1f, 7, 11.44f}},
    {Top_0, {-6.4f, 7, 6.7f}, {45.24f, 193, 0.79f}, 28, {-6.4f, 7, 6.7f}},
    {EndlessDungeon_Battle, {-0.8f, 2.5f, 0.55f}, {20, 263, 0}, 41.6f, {2, 2.5f, 0.55f}},
    {EndlessDungeon_Explore, {-2.3f, 1.42f, 0.55f}, {8, 263, 0}, 50, {-2.3f, 1.42f, 0.55f}},
    {EndlessDungeon_Highlight, {-2.3f, 0.9f, 0.55f}, {0, 263, 0}, 50, {-2.3f, 0.9f, 0.55f}},
    {EndlessDungeon_Summon, {-1.48f, 2.5f, 0.55f}, {20, 180, -1}, 32},
    {EndlessDungeon_End, {-8.1f, 3.4f, 8.5f}, {358.1f, 263, 2}, 59},
    {BattleArena_Battle1, {-8.1f, 9.31f, 24.4f}, {19.86f, 180, 0.54f}, 12.75f},
    {BattleArena_Battle2, {-8.1f, 14, 23.76f}, {30, 180, 0}, 17},
    {BattleArena_Battle3, {-0.9f, 3.03f, 2.97f}, {18.5f, 250, 0.8f}, 46},
    {BattleArena_Battle4, {-6.4f, 7, 6.7f}, {46, 197, 0.79f}, 30},
    {BattleArena_Battle5, {-0.9f, 3.03f, 2.97f}, {15, 252, 0.79f}, 48},
    {TrialTower_0, {1.9f, 3.3f, 0.09f}, {17, 270, 359.5f}, 28},
    {TrialTower_1, {-7.8f, 9.31f, 24.4f}, {20, 179.5f, 359.5f}, 12},
    {TrialTower_2, {-15.4f, 8.41f, 7.53f}, {37, 134, 0}, 25},
    {TrialTower_Start, {6, 3.8f, 0}, {18, 270, 359.2f}, 22},
    {HallOfHeros_0, {-8.1f, 9.31f, 24.4f}, {18, 179.3f, 0}, 14},
    {HallOfHeros_1, {-13, 7, 7.6f}, {35.44f, 148.2f, 0.94f}, 52},
    {GuildRaid, {-2.512551f, 0.6f, 5.06f}, {334.4999f, 226.5f, 0}, 70},
    {DefenseDungeon, {12, 11, 5}, {43, 245, 0}, 25},
    {AreaSkill, {-6.4f, 7, 6.7f}, {45.24f, 193, 0.79f}, 25},
    {Style::CNT, {-8.1f, 3.4f, 8.5f}, {20, 180, -1}, 32},
};

// Searches by the style field, so the other rows may stand in any order. Load doesn't check the
// range of its numbers; one without a row gets its pose from the fallback here.
const Pose& PoseOf(Style camStyle) {
    auto found = std::ranges::find(poses, camStyle, &Pose::style);
    return found == std::end(poses) ? poses[std::size(poses) - 1] : *found;
}
// Only x moves with the party. With an exploration point of 20, the x of -6.4 in Top_0 becomes
// 13.6.
Vec3 FromParty(const Vec3& pos) { return pos + Vec3(ExplorationPoint(), 0, 0); }

Style m_eBCamStyle_EndlessDungeon = EndlessDungeon_Battle;
Style m_eBCamStyle_TrialTower = TrialTower_0;
Style m_eBCamStyle_HallOfHeros = HallOfHeros_0;
Style m_eBCamStyle_DefenseDungeon = DefenseDungeon;

// In the order in which the settings have them.
constexpr Style* stored[] = {&m_eBCamStyle_Normal,          &m_eBCamStyle_EndlessDungeon,
                             &m_eBCamStyle_BattleArenaLoad, &m_eBCamStyle_TrialTower,
                             &m_eBCamStyle_HallOfHeros,     &m_eBCamStyle_DefenseDungeon};

// A reference, because ProcChangeBattleCamera assigns through it. Raids, the tutorial and whatever
// else isn't named share m_eBCamStyle_Normal.
Style& ChoiceFor(eStageType type) {
    switch (type) {
    case eStageType::BattleArena:
    case eStageType::GuildWar: return m_eBCamStyle_BattleArena;
    case eStageType::TrialTower: return m_eBCamStyle_TrialTower;
    case eStageType::HallOfHeroes: return m_eBCamStyle_HallOfHeros;
    case eStageType::EndlessDungeon: return m_eBCamStyle_EndlessDungeon;
    case eStageType::DefenseDungeon:
    case eStageType::RealTimeRaid: return m_eBCamStyle_DefenseDungeon;
    default: return m_eBCamStyle_Normal;
    }
}

// The one that follows on the way; from its end and from elsewhere it begins again.
Style Next(Style style, std::initializer_list<Style> way, Style first) {
    // The search leaves out the last entry, so at[1] exists whenever something is found, and a
    // style that is last or missing yields first. The list must not be empty.
    auto at = std::find(way.begin(), way.end() - 1, style);
    return at == way.end() - 1 ? first : at[1];
}

Style NextFor(eStageType type, Style style) {
    switch (type) {
    case eStageType::BattleArena:
    case eStageType::GuildWar:
        // Battle4 isn't in the list below and needs its own step. Battle5 isn't either, so it
        // leads back to Battle1.
        if (style == BattleArena_Battle4) return BattleArena_Battle5;
        return Next(style, {BattleArena_Battle1, BattleArena_Battle2, BattleArena_Battle3},
                    BattleArena_Battle1);
    case eStageType::TrialTower: return Next(style, {TrialTower_0, TrialTower_1, TrialTower_2}, TrialTower_0);
    case eStageType::HallOfHeroes: return Next(style, {HallOfHeros_0, HallOfHeros_1}, HallOfHeros_0);
    case eStageType::EndlessDungeon:
        return Next(style, {EndlessDungeon_Battle, EndlessDungeon_Explore, Quarter_1, Quarter_2, Top_0},
                    EndlessDungeon_Battle);
    case eStageType::DefenseDungeon:
    case eStageType::RealTimeRaid: return DefenseDungeon;
    // Side_Near stands at both ends to close the circle: Quarter_1 leads to Side_Near, and that to
    // Quarter_3. Quarter_2 is thus only for styles outside the list, such as Side_Far.
    default: return Next(style, {Side_Near, Quarter_3, Quarter_2, Top_0, Quarter_1, Side_Near}, Quarter_2);
    }
}

}

namespace Stage {

float ExplorationPoint() { return m_fCamStartX - m_fCurExploreDist; }

// In guild raids nobody chooses.
Style CurBCamStyle() { return StageType() == eStageType::GuildRaid ? GuildRaid : ChoiceFor(StageType()); }

Vec3 GetCamPos(Style camStyle) {
    Vec3 pos = PoseOf(camStyle).pos;
    // The defence camera doesn't follow the exploration. Its x and z are offsets from
    // m_vDefenseCameraSet, while the height comes from the table alone.
    if (camStyle != DefenseDungeon) return FromParty(pos);
    return pos + Vec3(m_vDefenseCameraSet.x, 0, m_vDefenseCameraSet.z);
}
Quat GetCamRotate(Style camStyle) { return FromAngles(PoseOf(camStyle).turn); }
float GetCamFOV(Style camStyle) { return PoseOf(camStyle).fov; }

Vec3 GetCamZoomInPos(const Vec3& actorPos, Style camStyle) {
    // Only Side_Near goes close to the actor; the other styles return their zoom-out place and
    // ignore actorPos.
    return camStyle == Side_Near ? actorPos + Vec3(-0.6f, 6, 14.8f) : GetCamZoomOutPos(camStyle);
}
Vec3 GetCamZoomOutPos(Style camStyle) { return FromParty(PoseOf(camStyle).zoomOut); }

void Save() {
    std::string strStyles;
    // The place in the list is all that tells the numbers apart, so a new choice belongs at the
    // end of stored; anywhere else it would shift what players have saved.
    for (const Style* style : stored)
        strStyles += fmt::format("{}{}", strStyles.empty() ? "" : ",", static_cast<int>(*style));
    Settings::Set(CAM_STYLE, strStyles);
}

void Load() {
    // With nothing saved yet, the present choices are written first and then read back unchanged.
    if (!Settings::Has(CAM_STYLE)) Save();
    List<std::string> pieces = Split(Settings::Text(CAM_STYLE), ',');
    // A shorter list leaves the remaining choices as they are, surplus pieces are ignored, and a
    // piece that can't be read changes nothing.
    for (std::size_t i = 0; i < std::min(pieces.size(), std::size(stored)); ++i)
        if (int nStyle = 0; ReadValue(pieces[i], nStyle)) *stored[i] = static_cast<Style>(nStyle);
}

void ProcChangeBattleCamera() {
    if (m_eState != eState::Battle) return;
    Style& style = ChoiceFor(StageType());
    style = NextFor(StageType(), style);
    // The settings keep m_eBCamStyle_BattleArenaLoad and not the variable that ChoiceFor gives for
    // a match, so the copy must be made before Save.
    if (IsMatch()) m_eBCamStyle_BattleArenaLoad = style;
    Save();
    ProcHideObject();
    // During a highlight the new choice is saved, but the camera is left to the highlight.
    if (m_eHighlight == eHighlight::CNT) ShowStyle(CurBCamStyle(), 1.1f);
}

void ProcHideObject() {
    // Reads the choice itself, so it has to be called after a change. The object is hidden only
    // for TrialTower_1.
    if (m_eState == eState::Battle && m_CameraHideMap && StageType() == eStageType::TrialTower)
        m_CameraHideMap->SetActive(m_eBCamStyle_TrialTower != TrialTower_1);
}

}
