/*
 * Keeps the tree of objects and the place of each one in the world. An object stores its place
 * within its parent; the world matrix is worked out on demand and cached, and a move drops the
 * cache for everything below. Changes of parent and of activity are passed on to Scene, which
 * holds the roots and runs the callbacks of components.
 */
#include "platform/scene/Object.h"

#include "platform/scene/Scene.h"

Ref<Object> Object::Make(std::string name, Ref<Object> parent) {
    auto* object = new Object(std::move(name));
    object->m_activeInTree = true;
    // It starts as an active root, so SetParent finds it in the list that it takes it from, and
    // switches it off when the parent is inactive.
    Scene::AddRoot(*object);
    Ref<Object> made = object;
    if (parent) made->SetParent(parent);
    return made;
}

// An object owns its components and children. The parent's list isn't touched here, so an object
// that is deleted alone must have been taken out of it before.
Object::~Object() {
    for (Component* component : m_components) delete component;
    for (Object* child : m_children) delete child;
}

void Object::SetLayerBelow(int layer) {
    m_layer = layer;
    for (Object* child : m_children) child->SetLayerBelow(layer);
}

void Object::SetActive(bool active) {
    if (m_active == active) return;
    m_active = active;
    if (!m_isTemplate) Scene::RefreshActive(*this);
}

void Object::SetParent(Ref<Object> parent, KeepPlace keep) {
    if (IsGone()) return; // a new parent would keep it beyond its end
    for (const Object* above = parent.Get(); above; above = above->m_parent) {
        if (above == this) throw std::logic_error(m_name + " can't be put below itself");
    }
    if (parent.Get() == m_parent) return;
    // Read before the links change, while the old parent still counts.
    Vec3 position = WorldPosition();
    Quat rotation = WorldRotation();
    if (m_parent)
        m_parent->m_children.Remove(this);
    else
        Scene::RemoveRoot(*this);
    m_parent = parent.Get();
    if (m_parent)
        m_parent->m_children.push_back(this);
    else
        Scene::AddRoot(*this);
    MarkMoved();
    ++m_regroupings;
    if (keep == KeepPlace::World) {
        SetWorldRotation(rotation);
        SetWorldPosition(position);
    }
    Scene::RefreshActive(*this);
}

void Object::SetPositionAmongChildren(int position) {
    if (!m_parent || IsGone()) return;
    List<Object*>& siblings = m_parent->m_children;
    siblings.Remove(this);
    // The object itself is out of the list by now, so with four siblings, itself included,
    // position 9 becomes 3, the last place.
    auto at = std::clamp<std::ptrdiff_t>(position, 0, static_cast<std::ptrdiff_t>(siblings.size()));
    siblings.insert(siblings.begin() + at, this);
    MarkMoved();
    ++m_regroupings;
}

Ref<Object> Object::Find(std::string_view path) const {
    std::size_t slash = path.find('/');
    for (Object* child : m_children) {
        if (child->m_name == path) return child;
        if (slash == std::string_view::npos || child->m_name != path.substr(0, slash)) continue;
        // Siblings may share a name: when this branch has no match, the next one is tried.
        if (Ref<Object> found = child->Find(path.substr(slash + 1))) return found;
    }
    return {};
}

Ref<Object> Object::FindBelow(std::string_view name) const {
    for (Object* child : m_children) {
        if (child->m_name == name) return child;
        if (Ref<Object> found = child->FindBelow(name)) return found;
    }
    return {};
}

void Object::SetPosition(const Vec3& position) {
    if (m_position == position) return;
    m_position = position;
    MarkMoved();
}

void Object::SetRotation(const Quat& rotation) {
    if (m_rotation == rotation) return;
    m_rotation = glm::normalize(rotation);
    MarkMoved();
}

void Object::SetScale(const Vec3& scale) {
    if (m_scale == scale) return;
    m_scale = scale;
    MarkMoved();
}

void Object::SetWorldPosition(const Vec3& position) {
    SetPosition(m_parent ? m_parent->ToLocal(position) : position);
}

Quat Object::WorldRotation() const { return m_parent ? m_parent->WorldRotation() * m_rotation : m_rotation; }

void Object::SetWorldRotation(const Quat& rotation) {
    // The parent's inverse in front leaves the object's own share: 90 degrees wanted under a
    // parent at 30, about the same axis, give 60.
    SetRotation(m_parent ? glm::inverse(m_parent->WorldRotation()) * rotation : rotation);
}

Vec3 Object::ToLocal(const Vec3& worldPoint) const {
    // Something scaled to nothing has no inside; its centre stands for all of it.
    if (glm::determinant(WorldMatrix()) == 0) return Vec3(0);
    return Vec3(glm::inverse(WorldMatrix()) * Vec4(worldPoint, 1));
}

Mat4 Object::LocalMatrix() const {
    Mat4 matrix = glm::mat4_cast(m_rotation);
    // Scaling the columns applies scale first, then rotation, then position: unrotated at x 5 with
    // scale 2, a point at x 1 lands at 7.
    for (int axis = 0; axis < 3; ++axis) matrix[axis] *= m_scale[axis];
    matrix[3] = Vec4(m_position, 1);
    return matrix;
}

const Mat4& Object::WorldMatrix() const {
    if (!m_worldKnown) {
        // Asking the parent first makes every ancestor known too; MarkMoved relies on that when it
        // stops early.
        m_world = m_parent ? m_parent->WorldMatrix() * LocalMatrix() : LocalMatrix();
        m_worldKnown = true;
    }
    return m_world;
}

void Object::MarkMoved() {
    ++m_moves;
    // Whoever stands below an unknown place has an unknown place already.
    if (!m_worldKnown) return;
    m_worldKnown = false;
    for (Object* child : m_children) child->MarkMoved();
}

void Object::Call(std::string_view operation, const Argument& argument) {
    // A copy, since an operation may add or remove components here.
    List<Component*> components = m_components;
    for (Component* component : components) component->Call(operation, argument);
}

void Object::CallAbove(std::string_view call) {
    std::size_t blank = std::min(call.find(' '), call.size());
    std::string_view operation = call.substr(0, blank), text = Trimmed(call.substr(blank));
    // "ShowTab 2" calls ShowTab with the text 2; "Close" leaves the argument empty.
    Argument argument;
    if (!text.empty()) argument = std::string(text);
    for (Object* object = this; object; object = object->m_parent) {
        for (Component* component : List<Component*>(object->m_components)) {
            if (component->Call(operation, argument)) return;
        }
    }
}
