#pragma once

#include "platform/scene/Component.h"

// A thing in the game's world or in a window: it has a name, a place, children and components. Everything
// on the screen is made of these.

enum class Inactive { Skip, Count };
enum class KeepPlace { Local, World };
enum class TimeBase { Game, Real };

class Object : public Referable {
public:
    // A new object is active, at the origin of its parent, unscaled, on layer 0 and without a tag.
    static Ref<Object> Make(std::string name, Ref<Object> parent = {});
    ~Object();

    const std::string& Name() const { return m_name; }
    void SetName(std::string name) { m_name = std::move(name); }
    const std::string& Tag() const { return m_tag; }
    void SetTag(std::string tag) { m_tag = std::move(tag); }
    int Layer() const { return m_layer; }
    void SetLayer(int layer) { m_layer = layer; }
    void SetLayerBelow(int layer); // this object and all below it

    // Active in the tree: its own flag and those of all its ancestors are on.
    bool IsActive() const { return m_activeInTree; }
    bool IsActiveSelf() const { return m_active; }
    void SetActive(bool active);

    Ref<Object> Parent() const { return m_parent; }
    void SetParent(Ref<Object> parent, KeepPlace keep = KeepPlace::Local);
    const List<Object*>& Children() const { return m_children; }
    int ChildCount() const { return static_cast<int>(m_children.size()); }
    Ref<Object> Child(int position) const { return m_children[position]; }
    // By exact name or by a path with slashes; inactive ones count. None when there is none.
    Ref<Object> Find(std::string_view path) const;
    // By exact name at any depth, in child order.
    Ref<Object> FindBelow(std::string_view name) const;
    void SetPositionAmongChildren(int position);

    // Place, turn and size within the parent.
    Vec3 Position() const { return m_position; }
    void SetPosition(const Vec3& position);
    void SetX(float x) { SetPosition({x, m_position.y, m_position.z}); }
    void SetY(float y) { SetPosition({m_position.x, y, m_position.z}); }
    void SetZ(float z) { SetPosition({m_position.x, m_position.y, z}); }
    Quat Rotation() const { return m_rotation; }
    void SetRotation(const Quat& rotation);
    Vec3 Angles() const { return ToAngles(m_rotation); }
    void SetAngles(const Vec3& degrees) { SetRotation(FromAngles(degrees)); }
    Vec3 Scale() const { return m_scale; }
    void SetScale(const Vec3& scale);
    void SetScale(float scale) { SetScale(Vec3(scale)); }

    // The same in the world.
    Vec3 WorldPosition() const { return ToWorld(Vec3(0)); }
    void SetWorldPosition(const Vec3& position);
    Quat WorldRotation() const;
    void SetWorldRotation(const Quat& rotation);
    Vec3 Forward() const { return WorldRotation() * Vec3(0, 0, 1); }

    Vec3 ToWorld(const Vec3& point) const { return Vec3(WorldMatrix() * Vec4(point, 1)); }
    Vec3 ToLocal(const Vec3& worldPoint) const;
    Vec3 DirectionToWorld(const Vec3& direction) const { return WorldRotation() * direction; }
    Vec3 DirectionToLocal(const Vec3& direction) const { return glm::inverse(WorldRotation()) * direction; }
    const Mat4& WorldMatrix() const;
    // Grows whenever the place in the world may have changed.
    std::uint32_t Moves() const { return m_moves; }
    // Grows whenever an object gets another parent or another place among its siblings.
    static std::uint32_t Regroupings() { return m_regroupings; }

    // Components by type; a base class finds its derived ones too. None when there is none.
    template <class T> Ref<T> Get() const;
    template <class T> Ref<T> GetExactly() const;
    template <class T> Ref<T> Add();
    template <class T> Ref<T> GetOrAdd();
    Ref<Component> Add(const ComponentType& type);
    const List<Component*>& Components() const { return m_components; }

    // The first one on this object or an ancestor.
    template <class T> Ref<T> GetAbove() const;
    // On this object and everything below it, in child order.
    template <class T> Ref<T> GetBelow(Inactive inactive = Inactive::Count) const;
    template <class T> List<Ref<T>> GetAllBelow(Inactive inactive = Inactive::Count) const;

    // Calls the operation of every component here that has it.
    void Call(std::string_view operation, const Argument& argument = {});
    // Only of the first one here or above that has it. Buttons write such a call as "Close" or "ShowTab 2".
    void CallAbove(std::string_view call);

    // Level loads leave this object and all below it alone.
    void SurviveLevelLoads() { m_survives = true; }
    bool SurvivesLevelLoads() const { return m_survives; }
    // Part of an asset: has no callbacks and is never drawn.
    bool IsTemplate() const { return m_isTemplate; }

private:
    friend struct Scene;
    friend Object* CopiedPart(Object* original);

    explicit Object(std::string name) : m_name(std::move(name)) {}
    void MarkMoved();
    Mat4 LocalMatrix() const;
    template <class Visit>
    bool VisitBelow(Inactive inactive, const Visit& visit) const; // stops at the first true

    std::string m_name;
    std::string m_tag;
    Object* m_parent = nullptr;
    List<Object*> m_children;
    List<Component*> m_components;

    Vec3 m_position{0};
    Vec3 m_scale{1};
    Quat m_rotation{1, 0, 0, 0};
    mutable Mat4 m_world{1};
    mutable bool m_worldKnown = false;
    std::uint32_t m_moves = 0;
    static inline std::uint32_t m_regroupings = 0;

    int m_layer = 0;
    bool m_active = true;
    bool m_activeInTree = false;
    bool m_survives = false;
    bool m_isTemplate = false;
    Object* m_copy = nullptr; // while a copy of this object is being made
};

// A deep copy without a parent: references between parts of the original point into the copy. It is named
// after the original with CopySuffix behind it. None for none.
inline constexpr std::string_view CopySuffix = "(Clone)";
Ref<Object> Copy(const Ref<Object>& original);
Ref<Object> Copy(const Ref<Object>& original, const Vec3& position, const Quat& rotation);

// From here on nobody finds or draws the object any more; its memory lasts until the end of the frame.
// Nothing happens for none.
void Destroy(const Ref<Object>& object);
void Destroy(const Ref<Component>& component);
// Until then it works fully.
void DestroyAfter(const Ref<Object>& object, float seconds, TimeBase time = TimeBase::Game);

template <class T> Ref<T> Object::Get() const {
    for (Component* component : m_components) {
        if (component->m_type == &ComponentType::Of<T>()) return static_cast<T*>(component);
    }
    for (Component* component : m_components) {
        if (T* found = dynamic_cast<T*>(component)) return found;
    }
    return {};
}

template <class T> Ref<T> Object::GetExactly() const {
    for (Component* component : m_components) {
        if (component->m_type == &ComponentType::Of<T>()) return static_cast<T*>(component);
    }
    return {};
}

template <class T> Ref<T> Object::Add() { return static_cast<T*>(Add(ComponentType::Of<T>()).Get()); }

template <class T> Ref<T> Object::GetOrAdd() {
    Ref<T> found = Get<T>();
    return found ? found : Add<T>();
}

template <class T> Ref<T> Object::GetAbove() const {
    for (const Object* object = this; object; object = object->m_parent) {
        if (Ref<T> found = object->Get<T>()) return found;
    }
    return {};
}

template <class Visit> bool Object::VisitBelow(Inactive inactive, const Visit& visit) const {
    if (inactive == Inactive::Skip && !m_activeInTree) return false;
    if (visit(*this)) return true;
    for (Object* child : m_children) {
        if (child->VisitBelow(inactive, visit)) return true;
    }
    return false;
}

template <class T> Ref<T> Object::GetBelow(Inactive inactive) const {
    Ref<T> found;
    VisitBelow(inactive, [&](const Object& object) { return static_cast<bool>(found = object.Get<T>()); });
    return found;
}

template <class T> List<Ref<T>> Object::GetAllBelow(Inactive inactive) const {
    List<Ref<T>> found;
    VisitBelow(inactive, [&](const Object& object) {
        for (Component* component : object.m_components) {
            if (T* match = dynamic_cast<T*>(component)) found.push_back(match);
        }
        return false;
    });
    return found;
}

template <class T> Ref<T> PartOn(Object& object) {
    if constexpr (std::same_as<T, Object>)
        return &object;
    else
        return object.Get<T>();
}
