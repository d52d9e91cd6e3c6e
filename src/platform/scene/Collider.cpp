/*
 * Keeps the list of enabled colliders and finds which of them a ray meets first. HitBy goes
 * through All(), leaves out layers the camera doesn't show and asks each remaining collider for
 * its distance. Hit and WorldBounds both start from Box(), which fills in a missing width or
 * height, and carry it into the world with the owner's matrix.
 */
#include "platform/scene/Collider.h"

#include "platform/render/Camera.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/Panel.h"

REGISTER(Collider)

namespace {

// Holds plain pointers: OnDisabled must run before a collider goes.
List<Collider*> running;

// What the player sees of a widget, or of the content of a panel.
Rect AreaShownBy(const Object& object) {
    if (Ref<Widget> widget = object.Get<Widget>()) return widget->LocalArea();
    Ref<Panel> panel = object.Get<Panel>();
    return panel ? panel->ClipArea() : Rect();
}

}

List<Collider*> Collider::All() {
    // A copy, so callers may enable or disable colliders while they go through it.
    List<Collider*> all = running;
    std::erase_if(all, [](const Collider* collider) { return collider->IsGone(); });
    return all;
}

Collider::Bounds Collider::Box() const {
    Bounds box{m_centre, m_size};
    if (m_size.x != 0 && m_size.y != 0) return box;
    Rect shown = AreaShownBy(Owner());
    if (m_size.x == 0) {
        box.size.x = shown.width;
        // The set centre counts as an offset: an area from 10 with width 40 moves it by 30.
        box.centre.x += shown.x + shown.width / 2;
    }
    if (m_size.y == 0) {
        box.size.y = shown.height;
        box.centre.y += shown.y + shown.height / 2;
    }
    return box;
}

void Collider::OnEnabled() {
    running.push_back(this);
    m_since = Clock::RealTime();
}
void Collider::OnDisabled() { running.Remove(this); }

void Collider::SetSubject(std::size_t subject) {
    // Setting the same subject again keeps the time.
    if (std::exchange(m_subject, subject) != subject) m_since = Clock::RealTime();
}

Collider::Bounds Collider::WorldBounds() const {
    const Mat4& world = Owner().WorldMatrix();
    Bounds box = Box();
    Vec3 size(0);
    // Turned by 45 degrees, a 2 by 2 square becomes 2 * 0.71 + 2 * 0.71, about 2.83 wide.
    for (int axis = 0; axis < 3; ++axis) size += glm::abs(Vec3(world[axis]) * box.size[axis]);
    return {Owner().ToWorld(box.centre), size};
}

std::optional<float> Collider::Hit(const Ray& ray) const {
    // The box's edges as axes, so that it reaches from -1 to 1 on each. One that is flat gets its normal as
    // an axis, along which nothing but 0 is inside.
    const Mat4& world = Owner().WorldMatrix();
    glm::mat3 edges(0);
    Bounds box = Box();
    Vec3 reach(1);
    for (int axis = 0; axis < 3; ++axis) edges[axis] = Vec3(world[axis]) * box.size[axis] / 2.0f;
    for (int axis = 0; axis < 3; ++axis) {
        if (edges[axis] != Vec3(0)) continue;
        // With two flat axes this product is 0 too, and the determinant below turns the box down.
        edges[axis] = glm::cross(edges[(axis + 1) % 3], edges[(axis + 2) % 3]);
        reach[axis] = 0;
        break;
    }
    if (glm::determinant(edges) == 0) return {};

    glm::mat3 inward = glm::inverse(edges);
    // The direction isn't normalised, so distances stay in its lengths.
    Vec3 origin = inward * (ray.origin - Owner().ToWorld(box.centre)), direction = inward * ray.direction;
    float enter = 0, leave = std::numeric_limits<float>::infinity();
    for (int axis = 0; axis < 3; ++axis) {
        // Parallel to these sides: dividing would fail, and only the origin decides.
        if (direction[axis] == 0) {
            if (!(std::abs(origin[axis]) <= reach[axis])) return {};
            continue;
        }
        float a = (-reach[axis] - origin[axis]) / direction[axis],
              b = (reach[axis] - origin[axis]) / direction[axis];
        // From -3 with direction 1 and reach 1, a is 2 and b is 4. As enter starts at 0, a ray
        // from inside gives 0 and a box behind is missed.
        enter = std::max(enter, std::min(a, b));
        leave = std::min(leave, std::max(a, b));
    }
    if (!(enter <= leave)) return {};
    return enter;
}

Ref<Collider> HitBy(const Ray& ray, const Camera& camera) {
    Ref<Collider> nearest;
    float nearestDistance = std::numeric_limits<float>::infinity();
    for (Collider* collider : Collider::All()) {
        if (!camera.Shows(collider->Owner().Layer())) continue;
        std::optional<float> distance = collider->Hit(ray);
        if (!distance || *distance >= nearestDistance) continue;
        nearest = collider;
        nearestDistance = *distance;
    }
    return nearest;
}

std::optional<Vec3> MeetsPlane(const Ray& ray, const Vec3& point, const Vec3& normal) {
    float distance = glm::dot(point - ray.origin, normal) / glm::dot(ray.direction, normal);
    // A parallel ray gives infinity or, within the plane, NaN, which the negated comparison also
    // turns down.
    if (!(distance >= 0) || std::isinf(distance)) return {};
    return ray.origin + ray.direction * distance;
}
