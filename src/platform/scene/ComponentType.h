#pragma once

#include "platform/base/EachOf.h"
#include "platform/scene/FieldKind.h"

// What the layer knows about each class of components: its name in templates, its fields, which callbacks
// it has, how to make and copy one. REGISTER lets templates name the class; it stands in the source file:
//
//     REGISTER(CpUI_Notice)
//
// A class that must update before or after others says so: static constexpr int Order = 10;

class Component;
class Object;

// What an operation called by name is given: nothing, a text, a whole number or a float.
using Argument = std::variant<std::monostate, std::string, int, float>;

struct ComponentField {
    std::string_view name;
    std::ptrdiff_t offset = 0;
    const FieldKind* kind = nullptr; // null for what a template can't fill

    void* In(Component& component) const { return reinterpret_cast<char*>(&component) + offset; }
};

class ComponentType {
public:
    std::string_view name;
    int order = 0;
    bool hasFirstFrame = false;
    bool hasUpdate = false;
    bool hasAfterUpdate = false;

    std::unique_ptr<Component> (*make)() = nullptr;
    std::unique_ptr<Component> (*copy)(const Component&) = nullptr;
    bool (*call)(Component&, std::string_view operation, const Argument&) = nullptr;

    // Templates may leave out a leading m_. Null when the class has no such field.
    const ComponentField* FindField(std::string_view field) const;
    // The fields that refer to objects and components.
    std::span<const ComponentField> References() const { return m_references; }

    template <class T> static const ComponentType& Of();
    // Null for a name that nobody registered.
    static const ComponentType* Find(std::string_view name);
    static bool Register(const ComponentType& type);

private:
    List<ComponentField> m_fields;
    List<ComponentField> m_references;

    template <class T> static ComponentType Describe();
};

#define REGISTER(Class)                                                                                      \
    [[maybe_unused]] static const bool registered##Class =                                                   \
        ComponentType::Register(ComponentType::Of<Class>());

// Names the operations that clips, templates and the device may call, as in OPERATIONS(ActEvent_Effect,
// UISize). One that returns a Task is started.
#define OPERATIONS(...)                                                                                      \
    bool CallOperation(std::string_view called, const Argument& argument) {                                  \
        using Self = std::remove_reference_t<decltype(*this)>;                                               \
        EACH_OF(CALL_IF_NAMED, __VA_ARGS__)                                                                  \
        return false;                                                                                        \
    }
#define CALL_IF_NAMED(Name)                                                                                  \
    if (called == #Name) return CallWith(*this, &Self::Name, argument);
