/*
 * Makes windows from templates, animates their coming and going, and keeps the list of what is
 * open over the screen. Make creates, checks, parents and places a window. OverScreen knows each
 * entry by two functions: one tells whether it is shown, the other leaves it. Windows don't sign
 * off when they close; ForgetClosed drops them before the list is counted or left.
 */
#include "ui/Window.h"

#include "core/debug/CpDebug.h"
#include "core/resources/ResourceMgr.h"
#include "platform/scene/Collider.h"
#include "platform/scene/Level.h"
#include "ui/CpTweenCmd.h"
#include "ui/PutAside.h"

namespace {

constexpr float FadeTime = 0.3f;
constexpr float CloseTime = 0.4f;
constexpr float BoxTime = 0.2f, SmallBox = 0.2f;

// The last slash parts path and name: "A/B/pf_X" is loaded as "pf_X" from "A/B" in the
// application's resources. Without a slash the bundle "UI" is used.
Ref<Object> MakeFrom(std::string_view strTemplate) {
    std::size_t slash = strTemplate.rfind('/');
    if (slash == strTemplate.npos) return ResourceMgr::Instantiate("UI", strTemplate, eLoadType::AssetBundle);
    return ResourceMgr::Instantiate(strTemplate.substr(0, slash), strTemplate.substr(slash + 1),
                                    eLoadType::Resource);
}

// Compares the type itself, so a component of a derived class doesn't count.
Ref<Component> FindExactly(const Ref<Object>& object, const ComponentType& type) {
    if (!object) return {};
    for (Component* component : object->Components())
        if (&component->Type() == &type) return component;
    return {};
}

struct Opened {
    bool (*isShown)();
    void (*leave)();
    std::int64_t nFrame;
    bool bWhileLoading;

    bool BelongsToNextScreen() const { return bWhileLoading || nFrame == Clock::Frame(); }
};
List<Opened> over; // the newest last

void ForgetClosed() {
    std::erase_if(over, [](const Opened& window) { return !window.isShown(); });
}

}

void OverScreen::Add(bool (*isShown)(), void (*leave)()) {
    // isShown identifies a window. One that is opened again loses its old entry and becomes the
    // newest.
    std::erase_if(over, [&](const Opened& window) { return window.isShown == isShown; });
    over.push_back({isShown, leave, Clock::Frame(), Level::IsChanging()});
}

bool OverScreen::IsAny() {
    ForgetClosed();
    return !over.empty();
}
void OverScreen::LeaveNewest() {
    if (IsAny()) over.back().leave();
}

void OverScreen::LeaveAll() {
    ForgetClosed();
    List<Opened> left;
    // The list is emptied and refilled with what stays before any leave runs, so a leave that
    // opens or closes windows doesn't disturb this loop. Both halves keep their order, and the
    // newest goes first: A, B, C are left as C, B, A.
    std::ranges::partition_copy(std::exchange(over, {}), std::back_inserter(over), std::back_inserter(left),
                                &Opened::BelongsToNextScreen);
    for (; !left.empty(); left.pop_back()) Guard("Leave", left.back().leave);
}

std::size_t OverScreen::Count() {
    ForgetClosed();
    return over.size();
}
void OverScreen::ForgetSince(std::size_t nCount) {
    // With nCount 2 and five entries the newest three go; the minimum keeps resize from adding
    // empty entries when some have closed meanwhile.
    over.resize(std::min(over.size(), nCount));
    for (Opened& window : over) window.bWhileLoading = false; // this is the next screen
}

Ref<Component> WindowSteps::Make(const WindowPlan& plan, const ComponentType& type) {
    Ref<Object> window = MakeFrom(plan.strTemplate);
    Ref<Component> component = FindExactly(window, type);
    if (!component) {
        bool isPath = plan.strTemplate.find('/') != plan.strTemplate.npos;
        CpDebug::Log(plan.strMissing.empty() ? fmt::format("{} 없음 {}{}", type.name,
                                                           isPath ? "" : "Prefabs/UI/", plan.strTemplate)
                                             : std::string(plan.strMissing));
        Destroy(window);
        return {};
    }
    UIMgr::ApplyShader(window);
    window->SetParent(plan.eRoot == eUIRoot::Normal ? UIMgr::UINormal() : UIMgr::UIClipping());
    // Has to come before AdjustUISize, which may stretch the window itself; set afterwards, this
    // would undo it.
    window->SetScale(1);
    plan.eRoot == eUIRoot::Normal ? window->SetPosition(plan.vPos) : PutAside::At(window, plan.vPos);
    if (plan.bFit) UIMgr::AdjustUISize(window);
    return component;
}

void WindowSteps::FadeIn(const Ref<Object>& window) {
    // A duration of 0 makes it transparent first, so that the fade starts from nothing.
    CpTweenCmd::Alpha(window, 0, 0);
    CpTweenCmd::Alpha(window, FadeTime, 1);
}

void WindowSteps::FadeOutAndDestroy(const Ref<Object>& window) {
    if (!window->IsActive()) return Destroy(window); // its steps would wait until it is shown again
    IgnoreTouches(window);                           // the next one is for what lies below
    CpTweenCmd::Alpha(window, FadeTime, 0);
    // CloseTime is 0.1 s longer than FadeTime, so the window is destroyed only after the time of
    // its fade.
    CpTweenCmd::Destroy(window, CloseTime, TimeBase::Real);
}

void WindowSteps::IgnoreTouches(const Ref<Object>& window) {
    for (const Ref<Collider>& collider : window->GetAllBelow<Collider>()) collider->SetEnabled(false);
}

void WindowSteps::GrowBox(const Ref<Object>& box) {
    box->SetScale(SmallBox);
    CpTweenCmd::Scale(box, BoxTime, Vec3(1));
}

void WindowSteps::ShrinkBox(const Ref<Object>& box) { CpTweenCmd::Scale(box, BoxTime, Vec3(SmallBox)); }
