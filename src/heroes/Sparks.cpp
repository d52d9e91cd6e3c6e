/*
 * Carries sparks from slots to a target and can raise a gauge as they land. Make places a spark
 * beside the target and sets the course and target that the later steps read; Rise shows it and
 * hides the slot, Fly moves it and ends in Arrive. FlyTogether starts both steps for each spark
 * and returns at once. FillGauge starts the rises, then awaits one flight at a time and fills the
 * gauge before the next.
 */
#include "heroes/Sparks.h"

#include "battle/presentation/EffectMgr.h"
#include "core/resources/SoundMgr.h"
#include "heroes/LevelFromExp.h"
#include "platform/ui/Sprite.h"
#include "ui/CpDestroy.h"
#include "ui/CpTweenCmd.h"

namespace {

constexpr float StretchTime = 0.1f;

// How the two kinds of sparks differ. Times are in seconds.
struct Course {
    std::string_view strTemplate;
    float fTrail;            // from the burst that it rises from to its trail
    float fWait;             // before it turns to its target
    float fAim;              // before it flies
    Vec3 stretch;            // how it is drawn out in flight
    std::string_view strFly; // a sound
    std::string_view strHit; // what it does to the target
};
constexpr Course Fed{"UnitUpgradeEffect", 0.3f, 0, 1, {5, 0.5f, 1}, "", "UI_CharCard_Hit"};
constexpr Course Enhancing{"pf_ItemUpgradeEffect", 0.12f,           0.25f, 0.05f, {3, 0.5f, 1},
                           "CharEvolution_2",      "UI_Item_Hit_RN"};

}

class CpItemUpgradeEfx : public Component {
public:
    // Stands where the slot is, beside its target. None, with a line in the developer log, when there is no
    // such template.
    static Ref<CpItemUpgradeEfx> Make(const Course& course, const Ref<Object>& slot,
                                      const Ref<Object>& target);

    Task Rise(Ref<Object> slot, float fDelay);
    Task Fly();
    Task RiseAndFly(Ref<Object> slot, float fDelay) {
        co_await Rise(slot, fDelay);
        co_await Fly();
    }

    Ref<Sprite> m_usEfx;
    FIELDS(m_usEfx)

private:
    void MakeBeside(std::string_view strEffect) const;
    void Stretch(const Vec3& by) const;
    void TurnTo(const Vec3& place) const;
    void Arrive();

    const Course* m_Course = nullptr;
    Ref<Object> m_Target;
    Ref<CpEffectCtrl> m_Trail;
};
REGISTER(CpItemUpgradeEfx)

Ref<CpItemUpgradeEfx> CpItemUpgradeEfx::Make(const Course& course, const Ref<Object>& slot,
                                             const Ref<Object>& target) {
    constexpr float Nearer = -15;
    if (!slot || !target) return {};
    Ref<Object> object = ResourceMgr::Instantiate("UI", course.strTemplate, eLoadType::AssetBundle);
    if (!object) return {};
    Ref<Object> window = target->Parent();
    object->SetParent(window);
    object->SetLayerBelow(window->Layer());
    // Fly compares the local positions of spark and target, so the slot's place is converted into
    // the space of the parent that both share.
    object->SetPosition(window->ToLocal(slot->WorldPosition()));
    object->SetZ(Nearer);
    Ref<CpItemUpgradeEfx> spark = object->Get<CpItemUpgradeEfx>();
    spark->m_Course = &course;
    spark->m_Target = target;
    return spark;
}

void CpItemUpgradeEfx::MakeBeside(std::string_view strEffect) const {
    // This effect hangs on the parent and stays where it is. The trail hangs on the spark itself
    // and moves with it.
    if (Ref<CpEffectCtrl> effect = EffectMgr::CreateUIEffect(strEffect, Owner().Parent()))
        effect->Owner().SetPosition(Owner().Position());
}
void CpItemUpgradeEfx::Stretch(const Vec3& by) const {
    // The factors multiply the present scale: a fed spark becomes 5 times as wide for its flight,
    // and 0.2 on arrival brings that back to 1.
    CpTweenCmd::Scale(m_usEfx, StretchTime, m_usEfx->Owner().Scale() * by);
}
// Its back first.
void CpItemUpgradeEfx::TurnTo(const Vec3& place) const {
    Vec3 way = Owner().Position() - place;
    Owner().SetAngles({0, 0, glm::degrees(std::atan2(way.y, way.x))});
}

// The slot comes by value because the task runs on after FlyTogether has returned. It may be gone
// after the delay, hence the test below.
Task CpItemUpgradeEfx::Rise(Ref<Object> slot, float fDelay) {
    co_await Seconds(fDelay);
    m_usEfx->SetActive(true);
    MakeBeside("UI_Card_shine");
    SoundMgr::PlayUIEffectSound("CharUpgrade_1");
    SoundMgr::PlayUIEffectSound("CharUpgrade_2", 0.85f);
    if (slot) slot->SetActive(false);
    co_await Seconds(m_Course->fTrail);
    m_Trail = EffectMgr::CreateUIEffect("UI_Card_Paticle_2", &Owner());
}

// Faster and faster.
Task CpItemUpgradeEfx::Fly() {
    co_await Seconds(m_Course->fWait);
    if (m_Target) TurnTo(m_Target->Position());
    co_await Seconds(m_Course->fAim);
    SoundMgr::PlayUIEffectSound(m_Course->strFly);
    Stretch(m_Course->stretch);
    // At 0.02 seconds a frame the first step is 2500 * 0.02 = 50; the speed then grows to 2850 and
    // the next step is 57. Once the target is gone, the spark ends where it is.
    for (float fSpeed = 2500; m_Target; fSpeed += fSpeed * 7 * Clock::Delta()) {
        Vec3 place = m_Target->Position(), at = Owner().Position();
        place.z = at.z;
        float fWay = glm::distance(place, at), fStep = fSpeed * Clock::Delta();
        // The last step lands exactly on the target instead of passing it. A way of 0 also ends
        // here, so the division below can't meet it.
        if (fStep >= fWay) {
            Owner().SetPosition(place);
            break;
        }
        Owner().SetPosition(at + (place - at) * (fStep / fWay));
        co_await NextFrame();
    }
    Arrive();
}

void CpItemUpgradeEfx::Arrive() {
    if (m_Trail) Destroy(&m_Trail->Owner());
    Stretch({0.2f, 1, 1});
    CpTweenCmd::Alpha(&Owner(), StretchTime, 0);
    MakeBeside(m_Course->strHit);
    CpDestroy::Begin(&Owner(), 1);
}

// Those that haven't flown yet go with the task.
struct Waiting : List<Ref<CpItemUpgradeEfx>> {
    ~Waiting() {
        // FillGauge empties the entry of a spark before it flies, which leaves the ending of that
        // one to Arrive.
        for (const Ref<CpItemUpgradeEfx>& spark : *this)
            if (spark) Destroy(&spark->Owner());
    }
};

void Sparks::FlyTogether(const List<Ref<Object>>& aSlot, const Ref<Object>& target) {
    constexpr float Between = 0.1f;
    float fDelay = 0;
    for (const Ref<Object>& slot : aSlot) {
        if (Ref<CpItemUpgradeEfx> spark = CpItemUpgradeEfx::Make(Fed, slot, target))
            spark->Start(spark->RiseAndFly(slot, fDelay));
        fDelay += Between;
    }
}

Task Sparks::FillGauge(Gauge gauge) {
    constexpr float Between = 0.04f, FillTime = 1;
    Waiting sparks;
    float fDelay = 0;
    for (int i = 0; i < std::ssize(gauge.aSlot); ++i) {
        // The gaps widen by 0.04: five slots rise at 0, 0.04, 0.12, 0.24 and 0.4 seconds, and with
        // the default pause the first Fly starts at 0.55.
        fDelay += Between * static_cast<float>(i);
        // An empty one goes in too, so that sparks[i] belongs to slot i.
        sparks.push_back(CpItemUpgradeEfx::Make(Enhancing, gauge.aSlot[i], gauge.target));
        if (sparks[i]) sparks[i]->Start(sparks[i]->Rise(gauge.aSlot[i], fDelay));
    }
    co_await Seconds(fDelay + gauge.fPause);

    int nLevel = gauge.nLevel;
    float fBefore = 0;
    for (int i = 0; i < std::ssize(gauge.aSlot); ++i) {
        if (Ref<CpItemUpgradeEfx> spark = std::exchange(sparks[i], nullptr))
            co_await spark->Start(spark->Fly());
        auto fGain = static_cast<float>(i < std::ssize(gauge.aGain) ? gauge.aGain[i] : 0);
        for (float fTime = 0; fTime < FillTime && fGain > 0;) {
            co_await NextFrame();
            fTime = std::min(fTime + Clock::Delta(), FillTime);
            // Counted from the start in each frame, so that rounding doesn't add up. With 40 at
            // first, 100 from earlier slots and 60 from this one, half a second gives 40 + 100 +
            // 30 = 170.
            float fExp = static_cast<float>(gauge.nExp) + fBefore + fGain * fTime / FillTime;
            LevelWithin now = FillLevels({gauge.nLevel, fExp}, gauge.nLastLevel, gauge.Need);
            // One frame may pass several levels. LevelUp is called for each, with 4 and then 5 on
            // the way from 3 to 5.
            while (nLevel < now.nLevel)
                if (++nLevel; gauge.LevelUp) gauge.LevelUp(nLevel);
            auto fNeed = static_cast<float>(gauge.Need(nLevel));
            gauge.Show(nLevel, ToWhole<int>(now.fExp), fNeed > 0 ? now.fExp / fNeed : 1);
        }
        fBefore += fGain;
        if (gauge.Filled) gauge.Filled(i);
    }
}
