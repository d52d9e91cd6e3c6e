#pragma once

#include "platform/anim/Clip.h"

// Plays clips on an object: how a hero walks, strikes and falls, how an effect runs and a window opens. Clips
// are named; nothing happens for a name that the object has no clip for, nor while it is inactive.
//
//     m_Animation->CrossFade("run", 0.1f, StopClips::All);
//     if (!m_Animation->IsPlaying("attack_00")) m_Unit->ProcActEnd();

// Which other clips end when one is started.
enum class StopClips { OnItsLayer, All };

class Performance;

class ClipPlayer : public Component {
public:
    ClipPlayer();
    ClipPlayer(const ClipPlayer& original);
    ~ClipPlayer() override;

    static constexpr float UsualFade = 0.3f;

    // A clip that is playing goes on from where it is; any other begins.
    void Play(std::string_view clip);
    void CrossFade(std::string_view clip, float seconds = UsualFade, StopClips stop = StopClips::OnItsLayer);
    // Begins it once more, at a speed of its own, while the run that is playing fades out.
    void PlayAnew(std::string_view clip, float fade, float speed);
    // Cross-fades to it when all clips on its layer have ended. Starting another clip there calls it off.
    void Queue(std::string_view clip, float fade = UsualFade);
    void Stop();
    // Cross-fades to the clip of this name, unless it was the last trigger: for things that open and close.
    void Trigger(std::string_view name);

    // Until a clip that plays once has ended, also while it fades out or stands still at speed 0. When it has
    // ended, all parts stay as they are.
    bool IsPlaying() const;
    bool IsPlaying(std::string_view clip) const;

    const List<Ref<Clip>>& Clips() const { return m_clips; }
    void AddClip(const Ref<Clip>& clip);
    bool Has(std::string_view clip) const;
    float Length(std::string_view clip) const;
    // Starts by itself whenever the object becomes active; empty for none.
    const std::string& DefaultClip() const { return m_default; }
    void SetDefaultClip(std::string clip) { m_default = std::move(clip); }

    // 0 to 100 times as fast, from here on.
    float Speed(std::string_view clip) const;
    void SetSpeed(std::string_view clip, float speed);
    // Seconds from its beginning. Of a clip that isn't playing, where it will begin next time.
    float Time(std::string_view clip) const;
    void SetTime(std::string_view clip, float seconds);
    // Clips on a higher layer cover those on lower ones until they end.
    void SetLayer(std::string_view clip, int layer);

    // Others measure from these parts, such as the hand that shots leave. Say so before the first clip runs.
    void SetMeasured(List<Ref<Object>> parts) { m_measured = std::move(parts); }
    const List<Ref<Object>>& Measured() const { return m_measured; }

    void OnEnabled() override;
    void OnDisabled() override;

    FIELDS(m_clips, m_default)

private:
    friend struct ClipTime;

    // Where the clip stands in the list, or -1.
    int Find(std::string_view clip) const;
    int FindToStart(std::string_view clip) const;
    Performance& Played();

    List<Ref<Clip>> m_clips;
    std::string m_default;
    List<Ref<Object>> m_measured;
    std::unique_ptr<Performance> m_played; // none before the first use
};

// For the frame function: moves all clips on by the game time and sends their events.
struct ClipTime {
    static void AdvanceAll();
    // In a program that never shows anything: from here on, parts only move where others measure.
    static void MoveOnlyMeasured();
};
