/*
 * Puts the camera in place as each phase of a close-up begins. ProcHighlightMove hands the phase
 * to one of four methods, unless the stage keeps its camera. These choose by stage, by kind of
 * close-up and by the unit's style, then either apply a SetUp and name the move to follow, or use
 * the stage's own views. Update_HighlightMove goes on from what they leave in m_TargetUnit,
 * m_eHighlightMove and the distance, angle and height.
 */
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Flow.h"

// Where the camera stands at each phase of a close-up. How it goes on from there is in HighlightMoves.cpp.

namespace {

using Style = eUnitHighlightStyle;
using enum eStageType;

// By the numbers of the units' rows.
constexpr struct {
    // Both ends belong to the range; a number outside all of them gives CNT, the style without a
    // camera of its own.
    int nFirst, nLast;
    Style style;
} styles[] = {
    {6, 11, Style::Sivra},          {12, 17, Style::Mordet}, {18, 23, Style::Dunho},
    {60, 65, Style::Pettrel},       {90, 95, Style::Yaskel}, {40009, 40009, Style::Mordet},
    {40011, 40011, Style::Pettrel},
};

// Some stages keep their camera in all phases, and some in one.
constexpr eStageType still[] = {Raid, BattleArena, GuildRaid, GuildWar, HallOfHeroes, DefenseDungeon};
constexpr struct {
    eHighlight phase;
    eStageType stage;
} stillOnce[] = {
    {eHighlight::Start, RealTimeRaid}, {eHighlight::Step_1, Tutorial}, {eHighlight::Step_2, EndlessDungeon}};

bool KeepsCamera(eHighlight phase) {
    eStageType type = Stage::StageType();
    return std::ranges::find(still, type) != std::end(still) ||
           std::ranges::any_of(stillOnce,
                               [&](auto& once) { return once.phase == phase && once.stage == type; });
}

// Who has a camera of his own; in the tutorial also enemies.
Style StyleOf(const Ref<CUnit>& unit) {
    bool bCommon = unit->m_eUnitType == eUnitType::Enemy && Stage::StageType() != Tutorial;
    return bCommon ? Style::CNT : CpCameraCtrl::GetHighlightUnitStyle(unit);
}

constexpr auto SideView = eBattleCameraStyle::Side_Near;

}

// What a phase begins with; what it doesn't name stays as it is.
struct CpCameraCtrl::SetUp {
    enum { Stay, World, Party, Unit } from = Stay; // what the place counts from; its height is the world's
    Vec3 pos{0};
    std::optional<Vec3> turn;
    // The angle is a yaw for moves that call Yaw and a pitch for those that call Pitch, so it need
    // not agree with the turn: the fourth row of Start looks along yaw 160 but begins with an
    // angle of 20.
    std::optional<float> fov, distance, angle, height;

    // By eUnitHighlightStyle.
    static const Array<SetUp, 9> Start, Step_2;
};

// Indexed by style, so the rows must keep the order of the enum. After the turn come field of
// view, distance, angle and height; {} leaves a value as it was.
const Array<CpCameraCtrl::SetUp, 9> CpCameraCtrl::SetUp::Start{{{
    {Party, {-0.9f, 1.5f, 2.97f}, Vec3(10, 180, 0.79f), 70, 4, 180},
    {Party, {-0.9f, 1.95f, 2.97f}, Vec3(10, 125, 0.79f), 50, 4, 10, 1.2f},
    {Party, {-0.9f, 1.5f, 2.97f}, Vec3(20, 80, 0.79f), 70, {}, 80},
    {Party, {-0.9f, 1.95f, 2.97f}, Vec3(15, 160, 0.79f), 50, 1.6f, 20, 0.3f},
    {Party, {-0.9f, 1.95f, 2.97f}, Vec3(10, 125, 0.79f), 50, 4, 125, 1.2f},
    {Party, {-0.9f, 1.5f, 2.97f}, Vec3(20, 80, 0.79f), 70, {}, 80},
    {Party, {-0.9f, 1.95f, 2.97f}, Vec3(10, 125, 0.79f), 50, 4, 10, 1.2f},
    {Party, {-0.9f, 1.5f, 2.97f}, Vec3(20, 80, 0.79f), 70, {}, 80},
    {Party, {-0.9f, 1.5f, 2.97f}, Vec3(0, 280, 0.79f), 70, {}, 280},
}}};

// An empty row changes nothing, so the second move sets out from the very place, angle and
// distance that the first one has reached.
const Array<CpCameraCtrl::SetUp, 9> CpCameraCtrl::SetUp::Step_2{{{
    {World, {3.56f, 0.88f, -0.4f}, {}, 70, {}, 190},
    {Party, {-0.9f, 1.95f, 2.97f}, Vec3(20, 55, 0.79f), 70, 0.7f, 10, 1.8f},
    {},
    {Unit, {-3.7f, 0.4f, 3.2f}, Vec3(7, 120, 0.79f), 70},
    {Stay, {}, {}, 70},
    {},
    {Party, {-0.9f, 1.95f, 2.97f}, Vec3(20, 55, 0.79f), 70, 0.7f, 55, 1.8f},
    {Unit, {-3.7f, 0.4f, 3.2f}, Vec3(7, 120, 0.79f), 70},
    {Party, {-0.9f, 1.5f, 2.97f}, Vec3(10, 240, 0.79f), 70, 1, 240},
}}};

// Relies on the enum listing the moves in pairs from Mordet_Start on, first and second phase, in
// the order of the styles: style 3 gives Mordet_Start + 6, or + 7 for the second phase.
CpCameraCtrl::eHighlightMove CpCameraCtrl::MoveOf(Style style, bool bSecond) {
    int nFirst = static_cast<int>(eHighlightMove::Mordet_Start) + 2 * static_cast<int>(style);
    return style == Style::CNT ? eHighlightMove::CNT : static_cast<eHighlightMove>(nFirst + bSecond);
}

// Set m_TargetUnit before calling this, since a place counted from the unit reads it; without a
// target it counts from the origin. With the party at x = 20, an offset of -0.9 puts the camera at
// 19.1.
void CpCameraCtrl::Take(const SetUp& setUp) {
    Vec3 from = setUp.from == SetUp::Party                  ? Vec3(Stage::ExplorationPoint(), 0, 0)
                : setUp.from == SetUp::Unit && m_TargetUnit ? m_TargetUnit->Position()
                                                            : Vec3(0);
    from.y = 0;
    if (setUp.from != SetUp::Stay) Owner().SetWorldPosition(from + setUp.pos);
    if (setUp.turn) SetTurn(*setUp.turn);
    if (setUp.fov) SetFov(*setUp.fov);
    m_fHighlightCamDist = setUp.distance.value_or(m_fHighlightCamDist);
    m_fHighlightRotateDist = setUp.angle.value_or(m_fHighlightRotateDist);
    m_fHighlightHeight = setUp.height.value_or(m_fHighlightHeight);
}

eUnitHighlightStyle CpCameraCtrl::GetHighlightUnitStyle(const Ref<CUnit>& unit) {
    if (!IsLive(unit)) return Style::CNT;
    int nIdx = unit->Tbl()->wIdx;
    auto found = std::ranges::find_if(
        styles, [&](auto& units) { return nIdx >= units.nFirst && nIdx <= units.nLast; });
    return found == std::end(styles) ? Style::CNT : found->style;
}

void CpCameraCtrl::ProcHighlightMove(eHighlight highlight) {
    // Target and move stay as they are, too: in the tutorial Step_1 is skipped, and the move that
    // Start has set remains.
    if (KeepsCamera(highlight)) return;
    switch (highlight) {
    case eHighlight::Start: return ProcHighlight_Start();
    case eHighlight::Step_1: return ProcHighlight_Step_1();
    case eHighlight::Step_2: return ProcHighlight_Step_2();
    case eHighlight::End: return ProcHighlight_End();
    case eHighlight::CNT: return;
    }
}

void CpCameraCtrl::ProcHighlight_Start() {
    if (Stage::m_eHighlightType != eHighlightType::Solo) return;
    // The field of view is already that of the explore view which Step_1 places next, so between
    // the two phases only place and turn change.
    if (Stage::StageType() == EndlessDungeon)
        return Place(Stage::GetCamPos(eBattleCameraStyle::EndlessDungeon_Highlight),
                     Stage::GetCamRotate(eBattleCameraStyle::EndlessDungeon_Highlight),
                     Stage::GetCamFOV(eBattleCameraStyle::EndlessDungeon_Explore));

    // Nobody is looked at when nobody has begun it: then the camera holds still.
    const Ref<CUnit>& unit = Stage::m_HighlightUnit;
    // Without a unit, Pettrel's row still gives the camera a place, but the empty target keeps his
    // move from running.
    Style style = unit ? StyleOf(unit) : Style::Pettrel;
    m_TargetUnit = style == Style::CNT ? nullptr : unit;
    m_eHighlightMove = MoveOf(style, false);
    if (style != Style::CNT) return Take(SetUp::Start[style]);
    Place(Stage::GetCamPos(SideView), Stage::GetCamRotate(SideView), Stage::GetCamFOV(SideView));
}

void CpCameraCtrl::ProcHighlight_Step_1() {
    if (Stage::StageType() == EndlessDungeon) {
        constexpr auto view = eBattleCameraStyle::EndlessDungeon_Explore;
        return Place(Stage::GetCamPos(view), Stage::GetCamRotate(view), Stage::GetCamFOV(view));
    }
    // An enemy is tested first, whatever the type of the close-up. A solo unit with a style of its
    // own matches no branch, so its first move simply goes on.
    const Ref<CUnit>& unit = Stage::m_HighlightUnit;
    if (unit && unit->m_eUnitType == eUnitType::Enemy)
        MoveToPos(unit->Position() + Vec3(0.6f, 6, 14.8f), 18);
    else if (Stage::m_eHighlightType != eHighlightType::Solo)
        MoveToPos({Stage::ExplorationPoint() - 5.5f, 1, 1.5f}, 2);
    else if (unit && GetHighlightUnitStyle(unit) == Style::CNT)
        MoveToPos(Stage::GetCamZoomInPos(unit->Position(), SideView), 18);
}

void CpCameraCtrl::ProcHighlight_Step_2() {
    const Ref<CUnit>& unit = Stage::m_HighlightUnit;
    if (!unit || Stage::m_eHighlightType != eHighlightType::Solo) {
        m_TargetUnit = unit;
        m_eHighlightMove = eHighlightMove::Team_Step_2;
        // Set anew each time, because Team_Step_2 slows this value down as it runs.
        m_fMoveSpeed = 2.5f;
        return Place({Stage::ExplorationPoint() - 4, 3.3f, 3}, FromAngles({17, 120, 0.79f}), 70);
    }
    Style style = StyleOf(unit);
    if (style != Style::CNT) {
        m_TargetUnit = unit;
        m_eHighlightMove = MoveOf(style, true);
        return Take(SetUp::Step_2[style]);
    }
    // Only a solo unit of common style gets here. If some move is still set, the camera jumps to
    // the zoomed-in place; with CNT it sets out from where it is, such as where Step_1 has taken
    // it. Either way it then draws back to the zoomed-out place.
    if (m_eHighlightMove != eHighlightMove::CNT)
        Owner().SetWorldPosition(Stage::GetCamZoomInPos(unit->Position(), SideView));
    SetTurn(Stage::GetCamRotate(SideView));
    SetFov(Stage::GetCamFOV(SideView));
    MoveToPos(Stage::GetCamZoomOutPos(SideView), 40);
}

void CpCameraCtrl::ProcHighlight_End() {
    if (Stage::StageType() == EndlessDungeon) {
        if (Stage::IsBattleState()) Stage::ChangeToBattleCamera();
        return;
    }
    bool bOfOne = Stage::m_HighlightUnit && Stage::m_eHighlightType == eHighlightType::Solo;
    // Reads the style of the old target and clears it in one step. It stands apart from the
    // condition below because || could skip it there, and the target would outlive the close-up.
    bool bOwnCamera = GetHighlightUnitStyle(std::exchange(m_TargetUnit, nullptr)) != Style::CNT;
    // The camera is put back at once after a team's close-up, a style of its own, or when the
    // battle isn't seen from SideView. Otherwise it glides back from where Step_2 has left it.
    if (!bOfOne || bOwnCamera || Stage::CurBCamStyle() != SideView)
        Place(Stage::GetCamPos(), Stage::GetCamRotate(), Stage::GetCamFOV());
    MoveToPos(Stage::GetCamPos(), 15);
}
