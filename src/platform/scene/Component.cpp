/*
 * Keeps the component types by name for lookup, and carries out what components share: switching
 * on and off, stopping tasks and calling operations by name.
 */
#include "platform/scene/Scene.h"

namespace {

Map<std::string_view, const ComponentType*>& Registered() {
    // Made at first use, since other source files register during static initialisation, in no
    // fixed order.
    static Map<std::string_view, const ComponentType*> types;
    return types;
}

}

const ComponentField* ComponentType::FindField(std::string_view field) const {
    for (const ComponentField& known : m_fields) {
        if (IsFieldName(known.name, field)) return &known;
    }
    return nullptr;
}

const ComponentType* ComponentType::Find(std::string_view name) {
    auto* found = Registered().Find(name);
    return found ? *found : nullptr;
}

bool ComponentType::Register(const ComponentType& type) {
    // Keeps the address, so the type must stay alive; a duplicate name gives false and the first
    // stays.
    return Registered().emplace(type.name, &type).second;
}

void Component::SetActive(bool active) { m_owner->SetActive(active); }

void Component::SetEnabled(bool enabled) {
    if (m_enabled == enabled) return;
    m_enabled = enabled;
    if (m_serial && !m_owner->IsTemplate()) Scene::RefreshRunning(*this);
}

void Component::StopTasks() {
    if (!m_hasTasks) return;
    m_hasTasks = false;
    TaskRunner::StopAllOf(*this);
}

bool Component::Call(std::string_view operation, const Argument& argument) {
    bool isKnown = m_type->call;
    if (isKnown) Guard({m_type->name, operation}, [&] { isKnown = m_type->call(*this, operation, argument); });
    return isKnown;
}
