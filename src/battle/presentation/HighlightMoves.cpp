/*
 * Carries out the move that the phase set-up has chosen. Update_HighlightMove looks
 * m_eHighlightMove up in a table and runs one step on a HighlightMoves made for that frame. The
 * angle, distance and height it changes are references into the camera, so they last from frame to
 * frame, while the frame time and the target's position are read afresh. Most steps change these
 * values, turn the camera and then stand it behind the target.
 */
#include "battle/presentation/CpBullet.h"
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/stage/Camera.h"
#include "platform/tasks/Clock.h"

// How the camera moves in a close-up, a frame at a time: round the hero, along the line of battle, after an
// arrow. Each move goes on from where the last one has left it.

struct CpCameraCtrl::HighlightMoves {
    CpCameraCtrl& camera;
    float fDelta = Clock::Delta();
    float& fAngle = camera.m_fHighlightRotateDist;
    float& fDistance = camera.m_fHighlightCamDist;
    float& fHeight = camera.m_fHighlightHeight;
    Vec3 target = camera.HasTarget() ? camera.m_TargetUnit->Position() : Vec3(0);

    // Units or degrees a second.
    void Grow(float& fValue, float fSpeed, float fMost) const {
        // A value already past the limit is set to it at once, here and in Shrink, so the set-up
        // must begin on the right side of it.
        fValue = std::min(fValue + fSpeed * fDelta, fMost);
    }
    void Shrink(float& fValue, float fSpeed, float fLeast) const {
        fValue = std::max(fValue - fSpeed * fDelta, fLeast);
    }

    // Replaces the yaw by the angle and keeps the roll; the pitch stays, too, but for what is
    // added.
    void Yaw(float fPitchMore = 0) {
        Vec3 turn = ToAngles(camera.Turn());
        camera.SetTurn({turn.x + fPitchMore, fAngle, turn.z});
    }
    // Upwards as far as the camera stays above the ground.
    void Pitch() {
        constexpr float Lowest = 0.15f;
        // With a height of 1.2 and a distance of 4 this is 1.05 / 4, so the angle stops at about
        // -15.2 degrees. The clamp keeps asin within its domain and, at or below the lowest
        // height, allows no upward look. The distance must be above 0.
        float fRoom = std::clamp((fHeight - Lowest) / fDistance, 0.0f, 1.0f);
        fAngle = std::max(fAngle, -glm::degrees(std::asin(fRoom)));
        Vec3 turn = ToAngles(camera.Turn());
        camera.SetTurn({fAngle, turn.y, turn.z});
    }
    void StandBehind(float fAbove) { camera.StandBehind(target + Vec3(0, fAbove, 0), fDistance); }
    // Swings between -2 and 2 as the angle goes round, so Circle keeps a distance of 1 to 5.
    float Sway() const { return 2 * std::sin(glm::radians(fAngle)); }

    void Mordet_Start() {
        Shrink(fDistance, 3, 1.8f);
        Yaw();
        StandBehind(0.5f);
    }
    void Mordet_Step_2() {
        fDistance += 6 * fDelta;
        Grow(fAngle, 200, 220);
        Yaw(0.2f);
        StandBehind(0.5f);
    }

    void Sivra_Start() {
        fAngle -= 50 * fDelta;
        Pitch();
        StandBehind(fHeight);
    }
    void Sivra_Step_2() {
        Shrink(fAngle, 600, -125);
        OrbitClose();
    }
    void Tavoch_Step_2() {
        Grow(fAngle, 600, 220);
        OrbitClose();
    }
    // Beyond a certain angle it goes on round the hero, but looks past him.
    void OrbitClose() {
        constexpr float LastFollowed = 190;
        const Quat orbit = FromAngles({20, fAngle, 0.79f}), past = FromAngles({17.44f, 222.15f, 0.79f});
        // Taken before the turn is set to the orbit, as the blend has to start from last frame's
        // view. The orbit is then set only to find the place, and the view is put back after it.
        // Only Tavoch passes 190: from 55 at 600 degrees a second, after about 0.23 seconds.
        Quat turn = fAngle <= LastFollowed ? orbit : Blend(camera.Turn(), past, 10 * fDelta);
        camera.SetTurn(orbit);
        StandBehind(fHeight);
        camera.SetTurn(turn);
        Shrink(fHeight, 2, 1.2f);
        Grow(fDistance, 3, 1.8f);
    }

    void Dunho_Start() { Circle(-120); }
    void Dunho_Step_2() { Recede(-60); }
    void Bexa_Start() { Circle(120); }
    void Bexa_Step_2() { Recede(60); }
    void Circle(float fSpeed) {
        fAngle += fSpeed * fDelta;
        Yaw();
        fDistance = Sway() + 3;
        StandBehind(1);
    }
    // Turns half as fast as Circle, from the angle that Circle has left, and draws away without a
    // limit.
    void Recede(float fSpeed) {
        fAngle += fSpeed * fDelta;
        Yaw();
        StandBehind(0.5f);
        fDistance += 3 * fDelta;
    }

    void Pettrel_Start() {
        fAngle -= 8 * fDelta;
        Pitch();
        StandBehind(fHeight);
        // Changed after the camera is placed, so the new distance and height show in the next
        // frame.
        fDistance = std::max(fDistance + 1.5f * fDelta, 1.2f);
        Grow(fHeight, 0.3f, 1.2f);
    }
    void PassBy() { // also Nimmet_Step_2
        camera.Owner().SetWorldPosition(camera.Owner().WorldPosition() + Vec3(4 * fDelta, 0, 0));
        camera.LookAt(target + Vec3(0, 2, 0));
    }

    void Yaskel_Start() {
        fAngle += 20 * fDelta;
        Yaw();
        camera.StandBehind(target + Vec3(-0.5f, fHeight, 0), fDistance);
        Shrink(fHeight, 1, 0.5f);
        Shrink(fDistance, 3, 1.8f);
    }
    // After the arrow of his special skill.
    void Yaskel_Step_2() {
        Ref<CpBullet> arrow = CpBullet::CheckMyBullet(camera.m_TargetUnit);
        const CActResult* hit = arrow ? arrow->NextHit() : nullptr;
        // Until an arrow of that skill is in flight, and once it is gone, the camera holds still.
        // The test for an empty row keeps a missing skill from matching a missing special one.
        if (!hit || !hit->skillTbl || hit->skillTbl != camera.m_TargetUnit->SkillAt(SpecialSkill)) return;
        Vec3 beside = arrow->Owner().WorldPosition() + Vec3(-3, 1.7f, 0);
        camera.Owner().SetWorldPosition(BlendDirection(camera.Owner().WorldPosition(), beside, 2 * fDelta));
        camera.LookAt(target + Vec3(0, 2, 0));
    }

    void Nimmet_Start() {
        // Nothing here changes the angle, so the distance holds: an angle of 80 gives 2 * 0.985 +
        // 3, about 4.97.
        fDistance = Sway() + 3;
        StandBehind(0);
    }

    void Falgrove_Start() {
        fAngle -= 650 * fDelta;
        Yaw();
        fDistance = 2.5f - Sway();
        StandBehind(0.5f);
    }
    void Falgrove_Step_2() {
        // Falgrove_Start lets the angle fall without end, so this counts on the set-up giving it a
        // new one: from 240 it reaches -125 in about a quarter of a second.
        Shrink(fAngle, 1500, -125);
        Yaw();
        StandBehind(0.8f);
        Grow(fDistance, 6, 3);
    }

    // Along the line of battle, slower towards its end.
    void Team_Step_2() {
        float x0 = Stage::ExplorationPoint();
        Vec3 pos = camera.Owner().WorldPosition();
        pos.x -= camera.m_fMoveSpeed * fDelta;
        // The set-up begins at x0 - 4, so at a speed of 2.5 the slowing starts after 2.4 seconds;
        // x0 - 15 is a hard stop.
        if (pos.x < x0 - 10) camera.m_fMoveSpeed = Blend(camera.m_fMoveSpeed, 0, fDelta);
        pos.x = std::max(pos.x, x0 - 15);
        camera.Owner().SetWorldPosition(pos);
        camera.LookAt({x0 - 8, 0, 0});
    }
};

bool CpCameraCtrl::Update_HighlightMove() {
    using Move = HighlightMoves;
    // Indexed by the move, so the order must be that of the enum.
    static constexpr Array<void (Move::*)(), 20> moves{
        nullptr,
        &Move::Team_Step_2,
        &Move::Mordet_Start,
        &Move::Mordet_Step_2,
        &Move::Sivra_Start,
        &Move::Sivra_Step_2,
        &Move::Dunho_Start,
        &Move::Dunho_Step_2,
        &Move::Pettrel_Start,
        &Move::PassBy,
        &Move::Yaskel_Start,
        &Move::Yaskel_Step_2,
        &Move::Bexa_Start,
        &Move::Bexa_Step_2,
        &Move::Sivra_Start, // Tavoch does the same
        &Move::Tavoch_Step_2,
        &Move::Nimmet_Start,
        &Move::PassBy,
        &Move::Falgrove_Start,
        &Move::Falgrove_Step_2,
    };
    if (m_eHighlightMove == eHighlightMove::CNT) return false;
    // The moves up to Team_Step_2 need no target. The others read one and are left out without it,
    // yet the result is still true, as a move is set.
    bool bOfTeam = m_eHighlightMove <= eHighlightMove::Team_Step_2;
    if (auto move = moves[m_eHighlightMove]; move && (bOfTeam || HasTarget())) (Move{*this}.*move)();
    return true;
}
