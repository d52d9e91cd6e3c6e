/*
 * Shows the end of an upgrade as a timed run of moving parts, lamps and sounds. One task leads
 * through the stages: each lays out its tweens and sounds ahead with delays, and the task waits
 * until they have run before it goes on. A new start stops the old task and resets the parts
 * first.
 */
#include "crafting/CpItemUpgradeEffect.h"

#include "core/components/CpRotate.h"
#include "platform/base/Random.h"
#include "ui/CpTweenCmd.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpItemUpgradeEffect)

namespace {

constexpr float Side = 150; // from where the two come that strike each other

// When lamps light up after the first two, in seconds, and when the last one flickers faster.
struct Course {
    float fThird, fFourth, fLast;
    Array<float, 4> flicker;
};
constexpr Course courses[] = {
    {1.05f, 1.55f, 2.05f, {2.1f, 2.9f, 3.5f, 3.78f}},
    {0.95f, 1.25f, 1.45f, {1.5f, 2.3f, 2.9f, 3.18f}},
    {1.15f, 1.85f, 2.65f, {2.7f, 3.5f, 4.1f, 4.38f}},
};

}

void CpItemUpgradeEffect::Init() {
    // Stopped first, or the old task would go on switching the parts that are reset below.
    m_Play.Stop();
    m_bcTouchBox->SetActive(false);
    for (const Ref<Object>& part : {m_goHit, m_goUpgrade, m_goResult}) part->SetActive(false);
    for (const Ref<Object>& lamp : m_aLamp) CpTweenCmd::Alpha(lamp, 0.05f, 0);
    m_goLeft->SetX(-Side);
    m_goRight->SetX(Side);
}

void CpItemUpgradeEffect::Start_Efx(bool bResult, std::string_view strOpt) {
    SetActive(true);
    Init();
    // The text is copied because the task outlives this call, and the caller's view may not.
    m_Play = Start(Play(bResult, std::string(strOpt)));
}

Task CpItemUpgradeEffect::Play(bool bResult, std::string strOpt) {
    m_bcTouchBox->SetActive(true);
    // The box takes touches from the start, but its command stays off until the result has been up
    // for half a second.
    m_bcTouchBox->Get<CpCmd>()->SetEnabled(false);
    Strike();
    co_await Seconds(1.2f);
    // LightLamps returns at once with the length of what it has laid out. With the first course
    // that is 2.05 + 2.8 = 4.85 seconds for a success and 3.95 for a failure.
    co_await Seconds(LightLamps(bResult));
    if (!bResult) DarkenLamps();
    // Lets the lamps go dark first: the lowest starts last, at 0.2, and takes 0.05 seconds, so
    // 0.26 just covers it.
    co_await Seconds(bResult ? 0 : 0.26f);
    ShowResult(bResult, strOpt);
    co_await Seconds(0.5f);
    m_bcTouchBox->Get<CpCmd>()->SetEnabled(true);
}

void CpItemUpgradeEffect::Strike() const {
    CpTweenCmd::Sound("ItemUpgrade_Light");
    CpRotate::Begin(m_aRotate[0], 6.1f, 0, 3);
    CpRotate::Begin(m_aRotate[1], 5.6f, 0.5f, 1.8f);
    for (const Ref<Object>& part : {m_goLeft, m_goRight})
        CpTweenCmd::Position(part, 0.35f, m_goHit->Position(), 0.5f, Curve::EaseIn);
    // The two meet after 0.5 + 0.35 = 0.85 seconds; the hit shows a moment before.
    CpTweenCmd::Active(&Owner(), m_goHit, true, 0.83f);
    CpTweenCmd::Sound("ItemUpgrade_Start", 1.1f);
    CpTweenCmd::Active(&Owner(), m_goHit, false, 1.2f);
}

float CpItemUpgradeEffect::LightLamps(bool bResult) const {
    // Drawn without regard to the result, so the rhythm of the lamps does not give it away.
    const Course& course = courses[Random::Below(std::size(courses))];
    const Array<float, 5> lights{0.05f, 0.55f, course.fThird, course.fFourth, course.fLast};
    for (int i = 0; i < std::ssize(m_aLamp); ++i) {
        CpTweenCmd::Alpha(m_aLamp[i], 0.05f, 1, lights[i]);
        CpTweenCmd::Sound("ItemUpgrade_Gauge", lights[i]);
    }
    constexpr Array<float, 4> lengths{0.2f, 0.15f, 0.07f, 0.03f};
    for (int i = 0; i < std::ssize(lengths); ++i) {
        CpTweenCmd::SetAlpha(m_aLamp.back(), m_aLamp.back(), lengths[i], 1, 0, course.flicker[i],
                             Curve::Linear, PlayStyle::PingPong);
        // Two sounds for each speed, one full swing apart: at 0.2 seconds each way, the second
        // comes 0.4 after the first.
        for (float fAgain : {0.0f, 2 * lengths[i]})
            CpTweenCmd::Sound("ItemUpgrade_Gauge", course.flicker[i] + fAgain);
    }
    if (!bResult) return course.fLast + 1.9f;
    CpTweenCmd::Active(&Owner(), m_goUpgrade, true, course.fLast + 1.6f);
    CpTweenCmd::Sound("ItemUpgrade_Light2", course.fLast + 1.6f);
    return course.fLast + 2.8f;
}

void CpItemUpgradeEffect::DarkenLamps() const {
    for (int i = 0; i < std::ssize(m_aLamp); ++i)
        CpTweenCmd::Alpha(m_aLamp[i], 0.05f, 0, 0.2f - 0.04f * static_cast<float>(i));
}

void CpItemUpgradeEffect::ShowResult(bool bResult, std::string_view strOpt) const {
    m_goResult->SetActive(true);
    m_usResultIcon->SetPicture(bResult ? "Img_Item_Upgrade_Success" : "Img_Item_Upgrade_Fail");
    // A success shrinks onto its place from five times its size; a failure grows from almost
    // nothing.
    m_usResultIcon->Owner().SetScale(bResult ? 5 : 0.01f);
    CpTweenCmd::Scale(m_usResultIcon, 0.3f, Vec3(1), bResult ? 0.1f : 0, Curve::BounceIn);
    CpTweenCmd::Sound(bResult ? "ItemUpgrade_Success" : "ItemUpgrade_Fail", 0.3f);
    m_ulOption->SetText(strOpt);
    m_ulOption->SetActive(bResult && !strOpt.empty());
}
