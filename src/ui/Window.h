#pragma once

#include "ui/UIMgr.h"

// What every window of the game does: it opens from its template at its place, fades in, and fades out and
// goes when it is closed. So a new window is its template, its fields and what it does by itself:
//
//     class CpUI_Coupon : public Window<CpUI_Coupon> {
//     public:
//         static constexpr WindowPlan Plan{.strTemplate = "pf_Coupon", .vPos{0, 0, -90}};
//         static void Show(bool bShow);
//
//         Ref<Label> m_ulTitle;
//         FIELDS(m_ulTitle)
//     };
//
//     void CpUI_Coupon::Show(bool bShow) {
//         if (!bShow) return Close();
//         if (Open()) m_This->m_ulTitle->SetText(KW::Get("STR_COUPON"));
//     }
//
// What is done once, when the window is new, stands in its OnCreated.
//
// A window belongs to the screen over which it was opened: it goes with it, and before that the Back key
// closes it.

enum class eUIRoot { Normal, Clipping }; // see UIMgr

struct WindowPlan {
    // Its name in the bundle "UI", or the whole path of a template that ships with the application.
    std::string_view strTemplate;
    eUIRoot eRoot = eUIRoot::Clipping;
    Vec3 vPos{0}; // the smaller z, the nearer
    bool bFadeIn = true;
    // The normal root is as wide as the screen already.
    bool bFit = eRoot == eUIRoot::Clipping;
    // Whoever opens it closes it, too: neither the Back key does by itself, nor does it go with its screen.
    bool bStays = false;
    // What the developer log says when the template lacks the window; the usual text when it is empty.
    std::string_view strMissing = {};
};

template <class T> class Window : public Component {
public:
    // The open one. None from the moment it begins to close.
    static inline Ref<T> m_This;
    static bool IsShow() { return m_This && m_This->Owner().IsActiveSelf(); }

protected:
    // The open window, a hidden one that is shown again, or a new one; none when its template lacks it.
    static Ref<T> Open();
    static void Close(bool bDestroyImmediately = false);
    // For large windows, which stay for the next time.
    static void Hide() {
        if (m_This) m_This->SetActive(false);
    }
    // The player leaves it, or the screen below it. One that can't be closed by Show(false) or Close, or has
    // more to do then, has a function of this name.
    static void Leave() {
        if constexpr (requires { T::Show(false); })
            T::Show(false);
        else
            T::Close();
    }
};

// What is open over the screen: windows, and the lists that open in them. The Back key closes the newest.
namespace OverScreen {

void Add(bool (*isShown)(), void (*leave)());
bool IsAny();
void LeaveNewest();
// The screen changes. What was opened in this frame, or while a level loads, belongs to the next one.
void LeaveAll();
// What a screen opens while it is shown is the screen, not a window over it: those since then are none.
std::size_t Count();
void ForgetSince(std::size_t nCount);

}

// The steps of opening and closing, for whatever isn't a window by itself.
namespace WindowSteps {

// Below its root, in its place and fitted to the screen. None, with a line in the developer log, when the
// template lacks the window.
Ref<Component> Make(const WindowPlan& plan, const ComponentType& window);
void FadeIn(const Ref<Object>& window);
// In real time: game time stands still behind battle options and dialogues, and what has closed must not go
// on lying over them.
void FadeOutAndDestroy(const Ref<Object>& window);
// Nothing on it can be touched any more, nor does it keep touches from what lies below.
void IgnoreTouches(const Ref<Object>& window);
// The box of many windows grows while they open and shrinks while they close.
void GrowBox(const Ref<Object>& box);
void ShrinkBox(const Ref<Object>& box);

}

template <class T> Ref<T> Window<T>::Open() {
    if (IsShow()) return m_This;
    if (!m_This) m_This = As<T>(WindowSteps::Make(T::Plan, ComponentType::Of<T>()));
    if (!m_This) return {};
    m_This->SetActive(true);
    if (!T::Plan.bStays) OverScreen::Add(Window::IsShow, [] { T::Leave(); });
    if (T::Plan.bFadeIn) WindowSteps::FadeIn(&m_This->Owner());
    return m_This;
}

template <class T> void Window<T>::Close(bool bDestroyImmediately) {
    if (!m_This) return;
    Ref<Object> window = &m_This->Owner();
    m_This = nullptr;
    if (bDestroyImmediately)
        Destroy(window);
    else
        WindowSteps::FadeOutAndDestroy(window);
}
