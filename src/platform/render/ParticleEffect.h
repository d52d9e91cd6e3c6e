#pragma once

#include "platform/render/Renderer.h"

// Many small pictures that burst, rise or rain: hits, skills, level-ups, the glitter of a window. Their
// places follow from the time alone, so an effect costs next to nothing while nobody looks, and any moment of
// it can be shown. Particles show their material's texture or, by chance, one of several pictures of an
// atlas, which they share with other effects.

class ParticleEffect : public Renderer {
public:
    // These three act on the effects below this object too. An effect begins anew whenever it becomes active.
    void Play(); // from where it stands, or from the beginning when it has ended
    void Pause();
    // Shows the effect as it is after so many seconds; it goes on playing or standing still.
    void SimulateTo(float seconds);

    // False once the last particle of an effect that doesn't repeat is gone.
    bool IsPlaying() const { return m_playing; }
    float Time() const { return static_cast<float>(m_time); }
    int ParticleCount() const;

    float Speed() const { return m_speed; } // 1 is normal
    void SetSpeed(float speed) { m_speed = speed; }
    float StartDelay() const { return m_startDelay; }
    void SetStartDelay(float seconds) { m_startDelay = seconds; }
    // In units of the world, whatever the scale of the object.
    float StartSize() const { return m_startSize; }
    void SetStartSize(float size) { m_startSize = size; }
    float StartSpeed() const { return m_startSpeed; }
    void SetStartSpeed(float unitsPerSecond) { m_startSpeed = unitsPerSecond; }
    float StartRotation() const { return m_startRotation; }
    void SetStartRotation(float degrees) { m_startRotation = degrees; }

    void OnEnabled() override;
    void OnUpdate() override;
    void Draw(Canvas& canvas, const Camera& camera) override;

    FIELDS(Inherited<Renderer>(this), m_playsAtOnce, m_repeats, m_speed, m_startDelay, m_duration, m_rate,
           m_burst, m_life, m_startSize, m_endSize, m_startSpeed, m_startRotation, m_turns, m_spin, m_flutter,
           m_drag, m_fall, m_spread, m_area, m_startColor, m_endColor, m_atlas, m_pictures)

private:
    struct Particle {
        std::uint32_t number; // all that is random about it follows from this
        float age;            // in seconds
    };
    bool HasEnded() const { return !m_repeats && m_time > m_startDelay + m_duration + m_life; }
    template <class Visit> void ForEachParticle(const Visit& visit) const;
    Vec3 PlaceOf(const Particle& particle) const;
    // Where on which texture a particle's picture lies, and the picture's form, its longer side being 1.
    struct Source {
        Rect part{0, 0, 1, 1};
        Vec2 form{1};
    };
    Source SourceOf(const Particle& particle) const;
    List<Ref<ParticleEffect>> AllBelow() const { return Owner().GetAllBelow<ParticleEffect>(); }

    bool m_playsAtOnce = true;
    bool m_repeats = false;
    float m_speed = 1;
    float m_startDelay = 0;
    float m_duration = 1; // how long particles come out
    float m_rate = 10;    // how many in a second
    int m_burst = 0;      // how many more at the very beginning
    float m_life = 1;     // of a particle, in seconds

    float m_startSize = 1;
    float m_endSize = 1;
    float m_startSpeed = 1;
    float m_startRotation = 0;
    float m_turns = 0;    // degrees, by chance; 360 for any direction
    float m_spin = 0;     // degrees a second
    float m_flutter = 0;  // how often it turns over in a second, like falling paper
    float m_drag = 0;     // what slows it down: after 1 / m_drag seconds a third of its speed is left
    float m_fall = 0;     // units a second, faster each second
    float m_spread = 360; // degrees around the object's up
    Vec3 m_area{0};       // the box around the object in which particles begin
    Color m_startColor;
    Color m_endColor{1, 1, 1, 0};
    Ref<Atlas> m_atlas;
    List<std::string> m_pictures;

    double m_time = 0;
    bool m_playing = false;
};
