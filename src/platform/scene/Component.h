#pragma once

#include "platform/scene/ComponentType.h"
#include "platform/tasks/Task.h"

// What gives an object its behaviour: a window, a label, a hero's body. A component overrides the callbacks
// that it needs; the others cost nothing.

class Component : public Referable {
public:
    virtual ~Component() = default;

    // The object that carries this component; valid also while it is being destroyed.
    Object& Owner() const { return *m_owner; }
    const ComponentType& Type() const { return *m_type; }

    // Shows or hides the object.
    void SetActive(bool active);

    bool IsEnabled() const { return m_enabled; }
    virtual void SetEnabled(bool enabled);
    // Enabled, and its object is active.
    bool IsRunning() const { return m_running; }

    // Runs the first segment at once. On an inactive object nothing starts.
    Task Start(Task task) { return TaskRunner::Start(std::move(task), this); }
    // The same for the one among this class's OPERATIONS that has this name.
    void Start(std::string_view name) { Call(name); }
    void StopTasks();

    // Clips, templates and the device call operations by name; an unknown name is ignored and gives false.
    bool Call(std::string_view operation, const Argument& argument = {});

    // The whole copy exists; also on inactive objects.
    virtual void OnCreated() {}
    // Each time the component becomes enabled on an active object.
    virtual void OnEnabled() {}
    // Once, at the start of the first whole frame in which the component runs.
    virtual void OnFirstFrame() {}
    virtual void OnUpdate() {}
    // After all updates, tasks and clips of the frame.
    virtual void OnAfterUpdate() {}
    virtual void OnDisabled() {}
    virtual void OnDestroyed() {}

    virtual void OnPaused(bool /*paused*/) {}
    virtual void OnFocused(bool /*focused*/) {}
    virtual void OnQuit() {}

protected:
    Component() = default;
    Component(const Component& original) : Referable(original), m_enabled(original.m_enabled) {}

private:
    friend class Object;
    friend struct Scene;
    friend struct TaskRunner;

    Object* m_owner = nullptr;
    const ComponentType* m_type = nullptr;
    std::int64_t m_serial = 0;       // counts components in creation order
    std::int64_t m_runningSince = 0; // the frame in which it last began to run
    bool m_enabled = true;
    bool m_running = false;
    bool m_started = false; // had its first frame
    bool m_hasTasks = false;
};

template <class T> const ComponentType& ComponentType::Of() {
    static const ComponentType type = Describe<T>();
    return type;
}

template <class T> ComponentType ComponentType::Describe() {
    ComponentType type;
    type.name = TypeName<T>();
    if constexpr (requires { T::Order; }) type.order = T::Order;
    type.hasFirstFrame = !std::same_as<decltype(&T::OnFirstFrame), void (Component::*)()>;
    type.hasUpdate = !std::same_as<decltype(&T::OnUpdate), void (Component::*)()>;
    type.hasAfterUpdate = !std::same_as<decltype(&T::OnAfterUpdate), void (Component::*)()>;
    if constexpr (std::is_default_constructible_v<T>)
        type.make = []() -> std::unique_ptr<Component> { return std::make_unique<T>(); };
    if constexpr (std::is_copy_constructible_v<T>)
        type.copy = [](const Component& original) -> std::unique_ptr<Component> {
            return std::make_unique<T>(static_cast<const T&>(original));
        };
    if constexpr (requires(T & object) { object.CallOperation("", Argument()); })
        type.call = [](Component& component, std::string_view operation, const Argument& argument) {
            return static_cast<T&>(component).CallOperation(operation, argument);
        };
    if constexpr (HasFields<T> && std::is_default_constructible_v<T>) {
        T sample;
        auto* begin = reinterpret_cast<char*>(static_cast<Component*>(&sample));
        sample.VisitFields([&]<class F>(std::string_view name, F& field) {
            ComponentField described{name, reinterpret_cast<char*>(&field) - begin, FieldKind::Of<F>()};
            type.m_fields.push_back(described);
            if (described.kind && described.kind->redirect) type.m_references.push_back(described);
        });
    }
    return type;
}

// Turns the argument into what the operation takes; a missing one is 0 or empty. A text may hold a number.
template <class Taken> Taken ArgumentAs(const Argument& argument) {
    if constexpr (std::is_arithmetic_v<Taken> || std::is_enum_v<Taken>) {
        if (auto* number = std::get_if<int>(&argument)) return static_cast<Taken>(*number);
        if (auto* number = std::get_if<float>(&argument)) {
            if constexpr (std::floating_point<Taken>)
                return *number;
            else if constexpr (std::integral<Taken>)
                return ToWhole<Taken>(*number);
            else
                return static_cast<Taken>(ToWhole<int>(*number));
        }
        Taken read{};
        if (auto* text = std::get_if<std::string>(&argument)) ReadValue(*text, read);
        return read;
    } else {
        auto* text = std::get_if<std::string>(&argument);
        return text ? Taken(*text) : Taken();
    }
}

template <class T, class Class, class Result, class... Parameters>
bool CallWith(T& component, Result (Class::*operation)(Parameters...), const Argument& argument) {
    static_assert(sizeof...(Parameters) <= 1, "an operation called by name takes one argument at most");
    if constexpr (std::same_as<Result, Task>)
        component.Component::Start(
            (component.*operation)(ArgumentAs<std::remove_cvref_t<Parameters>>(argument)...));
    else
        (component.*operation)(ArgumentAs<std::remove_cvref_t<Parameters>>(argument)...);
    return true;
}
