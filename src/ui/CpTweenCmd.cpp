/*
 * Changes objects at once or after a delay, for windows that script their steps one call after
 * another. Without a delay a call sets the value or begins a tween directly; with one, it packs
 * the change into a closure, which After puts into the queue of an object. That queue is a
 * component of this very class: OnUpdate counts the time of each step and runs it when its time is
 * up. The closures hold copies of what they need, since the caller has long returned by then.
 */
#include "ui/CpTweenCmd.h"

#include "core/Game.h"
#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "core/resources/IconResMgr.h"
#include "core/resources/SoundMgr.h"
#include "platform/ui/Picture.h"

REGISTER(CpTweenCmd)

namespace {

// A step that has waited also tells the tween by which clock it runs, and its object may be gone.
void Shape(const Ref<Tween>& tween, Curve method, PlayStyle style, std::optional<TimeBase> time = {}) {
    // Without a tween there is nothing to shape. Without a time, the tween keeps the time base it
    // began with.
    if (!tween) return;
    tween->SetCurve(method);
    tween->SetStyle(style);
    if (time) tween->SetTimeBase(*time);
}

// Label and Texture ask this first, because After reaches through the reference to find the queue.
bool Exists(const TweenTarget& dest) {
    if (!dest) CpDebug::Log("Active Error");
    return static_cast<bool>(dest);
}

void SetLabel(const Ref<Object>& dest, std::string_view strText, const std::optional<Color>& labelColor,
              const Color& effectColor) {
    // Looked up when the step runs, so a label that went in the meantime is simply skipped.
    // Without a label colour the present tint stays.
    Ref<Label> label = dest ? dest->Get<Label>() : nullptr;
    if (!label) return;
    Utility::SetTextWithFont(label, strText, true, true);
    if (labelColor) label->SetTint(*labelColor);
    label->SetEffectColor(effectColor);
}

Ref<Material> MaterialFor(const Ref<Texture>& texture, eShader shader) {
    // In the order of eShader, whose value is the index: Cutout is 4 and gives the fifth name. A
    // new shader needs its name at the same place, or it falls back to the first one.
    constexpr std::string_view names[] = {"Unlit/Transparent Colored", "Mobile/Alpha Blended", "Unlit/Opaque",
                                          "Mobile/Opaque", "Unlit/Cutout"};
    auto at = static_cast<std::size_t>(shader);
    Ref<Material> material = Material::Make(Shader::Find(names[at < std::size(names) ? at : 0]));
    if (material)
        material->SetTexture(Material::MainTexture, texture);
    else
        CpDebug::Log("Material is Null");
    return material;
}

}

void CpTweenCmd::Position(const TweenTarget& dest, float fDuration, const Vec3& pos, float fDelay,
                          Curve method, PlayStyle style, TimeBase time) {
    // The closure keeps its own reference to the object, and hands the time base on to the tween,
    // so that waiting and moving follow the same clock.
    if (fDelay != 0)
        return After(fDelay, dest, time,
                     [=] { Shape(TweenPosition::Begin(dest, fDuration, pos), method, style, time); });
    // Here a duration of 0 or less puts the object in its place without any tween.
    if (fDuration > 0)
        Shape(TweenPosition::Begin(dest, fDuration, pos), method, style);
    else
        dest->SetPosition(pos);
}

void CpTweenCmd::Scale(const TweenTarget& dest, float fDuration, const Vec3& scale, float fDelay,
                       Curve method, PlayStyle style, TimeBase time) {
    if (fDelay != 0)
        return After(fDelay, dest, time,
                     [=] { Shape(TweenScale::Begin(dest, fDuration, scale), method, style, time); });
    // There is no shortcut for a duration of 0 as in Position: the tween is begun in any case.
    Shape(TweenScale::Begin(dest, fDuration, scale), method, style);
}

void CpTweenCmd::Alpha(const TweenTarget& dest, float fDuration, float fAlpha, float fDelay, Curve method,
                       PlayStyle style, TimeBase time) {
    if (fDelay != 0)
        return After(fDelay, dest, time,
                     [=] { Shape(TweenAlpha::Begin(dest, fDuration, fAlpha), method, style, time); });
    // Without a duration, the alpha goes straight to whatever can fade on the object; when there
    // is nothing of the kind, nothing happens.
    if (fDuration != 0)
        Shape(TweenAlpha::Begin(dest, fDuration, fAlpha), method, style);
    else if (Ref<Fadeable> fadeable = FadeableOf(*dest))
        fadeable->SetAlpha(fAlpha);
}

void CpTweenCmd::Pulse(const TweenTarget& dest) {
    constexpr float Legible = 0.6f;
    // Has to come first: the tween names only its goal of 1, so it sets out from the 0.6 given
    // here and swings between the two, 1.5 seconds each way.
    Alpha(dest, 0, Legible);
    Alpha(dest, 1.5f, 1, 0, Curve::EaseInOut, PlayStyle::PingPong);
}

void CpTweenCmd::Destroy(const TweenTarget& dest, float fDelay, TimeBase time) {
    // The leading colons reach the global function; without them the name would mean this method
    // again.
    if (fDelay == 0) return ::Destroy(dest);
    After(fDelay, dest, time, [=] { ::Destroy(dest); });
}

void CpTweenCmd::Label(const TweenTarget& dest, std::string_view strText, const Color& effectColor,
                       float fDelay, TimeBase time) {
    if (!Exists(dest)) return;
    if (fDelay == 0) return SetLabel(dest, strText, {}, effectColor);
    // The text is copied into a string, as the view may point to characters that are gone when the
    // step runs.
    After(fDelay, dest, time, [dest, text = std::string(strText), effectColor] {
        // A step that has waited draws the outline or shadow with an alpha of 1, whatever alpha
        // the colour came with.
        SetLabel(dest, text, {}, {effectColor.r, effectColor.g, effectColor.b, 1});
    });
}

void CpTweenCmd::Label(const TweenTarget& dest, std::string_view strText, const Color& labelColor,
                       const Color& effectColor, float fDelay, TimeBase time) {
    if (!Exists(dest)) return;
    if (fDelay == 0) return SetLabel(dest, strText, labelColor, effectColor);
    After(fDelay, dest, time, [dest, text = std::string(strText), labelColor, effectColor] {
        SetLabel(dest, text, labelColor, {effectColor.r, effectColor.g, effectColor.b, 1});
    });
}

bool CpTweenCmd::Texture(const TweenTarget& dest, std::string_view bundleName, std::string_view textureName,
                         float fDelay, TimeBase time, eShader shader) {
    if (!Exists(dest)) return false;
    if (fDelay != 0) {
        // Picture and icon are looked up when the step runs, not now; if either is missing by
        // then, the picture stays as it is.
        After(fDelay, dest, time, [dest, bundle = std::string(bundleName), name = std::string(textureName)] {
            Ref<Picture> picture = dest ? dest->Get<Picture>() : nullptr;
            Ref<::Texture> texture = picture ? IconResMgr::GetData(bundle, name) : nullptr;
            if (!texture) return;
            if (Ref<Material> material = MaterialFor(texture, eShader::Alpha)) picture->SetMaterial(material);
        });
        // Only says that the step is waiting, as nobody has looked for a picture yet.
        return true;
    }

    Ref<Picture> picture = dest->Get<Picture>();
    if (!picture) return false;
    Ref<::Texture> texture = IconResMgr::GetData(bundleName, textureName);
    // A missing icon still counts as true, because the picture itself is there; it keeps what it
    // showed before.
    if (!texture) {
        CpDebug::Log(fmt::format("Texture is Null : {}", textureName));
        return true;
    }
    Ref<Material> material = MaterialFor(texture, shader);
    if (!material) return false;
    // White, so that an earlier tint doesn't colour the icon.
    picture->SetTint({1, 1, 1, 1});
    picture->SetMaterial(material);
    picture->SetTexture(texture);
    return true;
}

void CpTweenCmd::Active(const TweenTarget& dest, const TweenTarget& activeTarget, bool bActive, float fDelay,
                        TimeBase time) {
    // An object can't be its own target here: its queue stands still while it is inactive, so a
    // step in it could never wake it up.
    if (!dest || !activeTarget || dest == activeTarget) return CpDebug::Log("Active Error");
    if (fDelay == 0) return activeTarget->SetActive(bActive);
    // The queue belongs to dest, so activeTarget may go while the step waits and is checked again
    // when it runs.
    After(fDelay, dest, time, [=] {
        if (activeTarget) activeTarget->SetActive(bActive);
    });
}

void CpTweenCmd::SetPosition(const TweenTarget& dest, const TweenTarget& activeTarget, const Vec3& pos,
                             float fDelay, TimeBase time) {
    if (fDelay == 0) return;
    After(fDelay, dest, time, [=] {
        if (activeTarget) activeTarget->SetPosition(pos);
    });
}

void CpTweenCmd::SetAlpha(const TweenTarget& dest, const TweenTarget& activeTarget, float fDuration,
                          float fAlpha, float fFrom, float fDelay, Curve method, PlayStyle style,
                          TimeBase time) {
    // Shared by both ways below. Only a step that has waited passes a time base.
    auto fade = [=](std::optional<TimeBase> base) {
        Ref<TweenAlpha> tween = TweenAlpha::Begin(activeTarget, fDuration, fAlpha);
        // Begin takes just the goal, so the alpha to start from is set afterwards.
        tween->SetFrom(fFrom);
        Shape(tween, method, style, base);
    };
    if (fDelay == 0) return fade({});
    After(fDelay, dest, time, [=] {
        if (activeTarget) fade(time);
    });
}

void CpTweenCmd::Sound(std::string_view code, float fDelay, float fPitch) {
    if (fDelay == 0) return SoundMgr::PlayGameEffectSound(code, 0, fPitch);
    // Waits in the queue of the lasting game object, since the queue of a window would go with the
    // window.
    After(fDelay, &Game::m_Lasting->Owner(), TimeBase::Game,
          [code = std::string(code), fPitch] { SoundMgr::PlayGameEffectSound(code, 0, fPitch); });
}

// Needs an existing object, which gets a queue if it has none. Steps on one object share that
// queue, but each counts its own time, so a later call with a shorter delay runs first.
void CpTweenCmd::After(float fDelay, const Ref<Object>& dest, TimeBase time, std::function<void()> run) {
    Ref<CpTweenCmd> queue = dest->GetOrAdd<CpTweenCmd>();
    queue->m_CmdList.push_back({std::move(run), fDelay, 0, time});
    // OnUpdate switches an empty queue off, so it has to be switched on again for the new step.
    queue->SetEnabled(true);
}

void CpTweenCmd::OnUpdate() {
    for (std::size_t at = 0; at < m_CmdList.size();) {
        TWEEN_CMD& cmd = m_CmdList[at];
        cmd.fDTime += cmd.time == TimeBase::Real ? Clock::RealDelta() : Clock::Delta();
        // The time waited must exceed the delay, not just reach it: with a delay of 0.5 and frames
        // of 0.25 seconds, the step still waits at 0.5 and runs at 0.75.
        if (cmd.fStart >= cmd.fDTime) {
            ++at;
            continue;
        }
        // Taken out of the list before it runs, because the step may add others to this same
        // queue, which can move the elements and leave cmd dangling. The index stays, as the next
        // step has moved up to it.
        auto run = std::move(cmd.run);
        m_CmdList.erase(m_CmdList.begin() + at);
        Guard("CpTweenCmd", run);
    }
    // An empty queue costs nothing.
    if (m_CmdList.empty()) SetEnabled(false);
}
