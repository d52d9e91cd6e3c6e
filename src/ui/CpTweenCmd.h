#pragma once

#include "platform/anim/Tween.h"

// Scripts the short performances of windows, one line a step: a box grows, its text comes half a second
// later, and in the end all of it goes.
//
//     CpTweenCmd::Alpha(m_ulPrompt, 0.3f, 1, 2.5f);
//     CpTweenCmd::Destroy(&Owner(), 0.4f);
//
// Without a delay a step happens at once. Otherwise it waits in the queue of the object, which stands still
// while the object is inactive and goes with it; in game time unless the call says otherwise.

// What a step changes; a widget or any other component stands for its object.
class TweenTarget : public Ref<Object> {
public:
    using Ref<Object>::Ref;
    TweenTarget(const Ref<Object>& object) : Ref<Object>(object) {}
    template <std::derived_from<Component> T>
    TweenTarget(const Ref<T>& component) : Ref<Object>(component ? &component->Owner() : nullptr) {}
};

// How a picture is drawn.
enum class eShader { Alpha, Mobile_Alpha, Normal, Mobile_Diffuse, Cutout };

struct TWEEN_CMD {
    std::function<void()> run;
    float fStart = 0; // after so many seconds
    float fDTime = 0; // waited so far
    TimeBase time = TimeBase::Game;
};

class CpTweenCmd : public Component {
public:
    static void Position(const TweenTarget& dest, float fDuration, const Vec3& pos, float fDelay = 0,
                         Curve method = Curve::EaseOut, PlayStyle style = PlayStyle::Once,
                         TimeBase time = TimeBase::Game);
    static void Scale(const TweenTarget& dest, float fDuration, const Vec3& scale, float fDelay = 0,
                      Curve method = Curve::EaseOut, PlayStyle style = PlayStyle::Once,
                      TimeBase time = TimeBase::Game);
    static void Alpha(const TweenTarget& dest, float fDuration, float fAlpha, float fDelay = 0,
                      Curve method = Curve::EaseOut, PlayStyle style = PlayStyle::Once,
                      TimeBase time = TimeBase::Game);
    // Comes and goes without end, so that the player reads it.
    static void Pulse(const TweenTarget& dest);
    static void Destroy(const TweenTarget& dest, float fDelay = 0, TimeBase time = TimeBase::Game);

    // The texts that it shows, with the colour of its outline or shadow.
    static void Label(const TweenTarget& dest, std::string_view strText, const Color& effectColor,
                      float fDelay = 0, TimeBase time = TimeBase::Game);
    static void Label(const TweenTarget& dest, std::string_view strText, const Color& labelColor,
                      const Color& effectColor, float fDelay = 0, TimeBase time = TimeBase::Game);
    // Puts an icon of an icon bundle on a picture. False when there is no picture to put it on.
    static bool Texture(const TweenTarget& dest, std::string_view bundleName, std::string_view textureName,
                        float fDelay = 0, TimeBase time = TimeBase::Game, eShader shader = eShader::Alpha);

    // These wait in the queue of dest and change another object.
    static void Active(const TweenTarget& dest, const TweenTarget& activeTarget, bool bActive,
                       float fDelay = 0, TimeBase time = TimeBase::Game);
    // Nothing happens without a delay.
    static void SetPosition(const TweenTarget& dest, const TweenTarget& activeTarget, const Vec3& pos,
                            float fDelay, TimeBase time = TimeBase::Game);
    static void SetAlpha(const TweenTarget& dest, const TweenTarget& activeTarget, float fDuration,
                         float fAlpha, float fFrom, float fDelay = 0, Curve method = Curve::EaseOut,
                         PlayStyle style = PlayStyle::Once, TimeBase time = TimeBase::Game);

    // Is heard even when the window that asked for it has closed.
    static void Sound(std::string_view code, float fDelay = 0, float fPitch = 1);

    void OnUpdate() override;

private:
    static void After(float fDelay, const Ref<Object>& dest, TimeBase time, std::function<void()> run);

    List<TWEEN_CMD> m_CmdList;
};
