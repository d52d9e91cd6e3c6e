#pragma once

#include "platform/scene/Object.h"

// The box in which an object can be touched. Buttons, heroes and full-screen covers carry one. Where it has
// no width or height of its own, it is as wide or high as the widget beside it, or as what the panel there
// shows.

struct Ray;
class Camera;

class Collider : public Component {
public:
    Vec3 Size() const { return Box().size; }
    void SetSize(const Vec3& size) { m_size = size; }
    Vec3 Centre() const { return Box().centre; }
    void SetCentre(const Vec3& centre) { m_centre = centre; }

    // The smallest upright box around it in the world; valid also while it is disabled.
    struct Bounds {
        Vec3 centre;
        Vec3 size;
    };
    Bounds WorldBounds() const;

    // How far along the ray it is hit, in lengths of the direction; none when it isn't.
    std::optional<float> Hit(const Ray& ray) const;
    // The real time from which on it could be hit, with the same meaning.
    float Since() const { return m_since; }
    // Tells apart what touches here are about, for a row that shows one record after the other.
    std::size_t Subject() const { return m_subject; }
    void SetSubject(std::size_t subject);
    // Every enabled one on an active object.
    static List<Collider*> All();

    void OnEnabled() override;
    void OnDisabled() override;

    FIELDS(m_size, m_centre)

private:
    Bounds Box() const; // in the object's own space

    Vec3 m_size{0};
    Vec3 m_centre{0};
    float m_since = 0;
    std::size_t m_subject = 0;
};

// The nearest enabled collider on the camera's layers, or none.
Ref<Collider> HitBy(const Ray& ray, const Camera& camera);
// Where a ray meets the plane through a point; none when it never does.
std::optional<Vec3> MeetsPlane(const Ray& ray, const Vec3& point, const Vec3& normal);
