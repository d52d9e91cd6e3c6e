/*
 * Swings an object about its starting place along a sine, either for a number of full swings or
 * with a reach that shrinks at each update.
 */
#include "battle/presentation/CpBound.h"

#include "platform/tasks/Clock.h"

REGISTER(CpBound)

Ref<CpBound> CpBound::Play(const Ref<Object>& gameObject, const Vec3& dir, float fSpeed, float fDist,
                           int nCnt) {
    if (!gameObject) return {};
    Ref<CpBound> bound = gameObject->GetOrAdd<CpBound>();
    // One that bounces already only takes another direction.
    if (!bound->m_bPlays) {
        // Taken only at rest: in mid-swing the displaced position would become the new centre, and
        // the object would wander off.
        bound->m_StartPos = gameObject->Position();
        bound->m_fTime = 0;
        bound->m_fDistance = fDist;
        bound->m_bPlays = true;
    }
    bound->m_MoveDir = Normalized(dir);
    bound->m_fSpeed = fSpeed;
    bound->m_nCnt = nCnt;
    return bound;
}

void CpBound::OnUpdate() {
    constexpr float Decay = 0.8f, Turn = 2 * std::numbers::pi_v<float>;
    if (!m_bPlays) return;
    // Real time keeps the swing independent of the game's speed.
    m_fTime += Clock::RealDelta();
    if (m_nCnt == -1) m_fDistance *= Decay;
    // Two swings at speed 100 last 2 × 6.28 / 100, about 0.13 s. The last update then uses an
    // offset of 0, which puts the object back exactly.
    m_bPlays = m_fDistance != 0 && (m_nCnt == -1 || m_fTime <= Turn / m_fSpeed * static_cast<float>(m_nCnt));
    float fAway = m_bPlays ? std::sin(m_fTime * m_fSpeed) * m_fDistance : 0;
    Owner().SetPosition(m_StartPos + m_MoveDir * fAway);
}
