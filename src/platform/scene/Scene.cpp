/*
 * Holds the roots of the live tree and decides when the callbacks of components run. Creation,
 * changes of activity and destruction all lead to RefreshRunning, which keeps m_running and the
 * update lists in step; a component with a first frame or updates passes through RunFirstFrames
 * before it enters those lists. Destruction has two steps: Remove unlinks and queues, then
 * RemoveDestroyed runs the last callbacks and frees the memory. Templates are built and copied
 * here too, but stay out of the roots and get no callbacks.
 */
#include "platform/scene/Scene.h"

#include "platform/ui/Touch.h"

namespace {

// The components that have one kind of update, in the order in which they run.
class UpdateList {
public:
    // They run from the next time on.
    void Add(Component& component, std::int64_t serial) {
        // Kept apart from the entries so that Run can go on through them while callbacks add
        // components.
        m_added.push_back({component.Type().order, serial, &component});
    }
    void Remove(Component& component, std::int64_t serial);
    template <class Call> void Run(const char* callback, const Call& call);

private:
    struct Entry {
        int order;
        std::int64_t serial;
        Component* component; // none where it was removed; the gap closes before the next run

        // Lower order first, then the older component: order 0 with serial 9 runs before order 5
        // with serial 2.
        bool operator<(const Entry& other) const {
            return std::pair(order, serial) < std::pair(other.order, other.serial);
        }
    };
    void TakeAdded();

    List<Entry> m_entries;
    List<Entry> m_added;
};

struct DelayedDestruction {
    Ref<Object> object;
    float due;
    TimeBase time;
};

List<Object*> roots;
List<Ref<Component>> waitingForFirstFrame;
UpdateList updates;
UpdateList afterUpdates;
// Out of the tree but in memory until RemoveDestroyed. A component is queued by itself only when
// its owner wasn't destroyed before it, and it has left the owner's list, so nothing is deleted
// twice.
List<Object*> goingObjects;
List<Component*> goingComponents;
// Parts of templates, which may be gone before them. They have no callbacks.
List<std::unique_ptr<Component>> goingParts;
List<std::unique_ptr<Object>> goingBranches;
List<DelayedDestruction> delayed;
std::int64_t componentCount = 0;

void UpdateList::Remove(Component& component, std::int64_t serial) {
    Entry removed{component.Type().order, serial, &component};
    // An emptied entry keeps its order and serial, so the search works despite gaps. Entries are
    // emptied and not erased because Run may be in the middle of them. A component that isn't
    // found here was added since the last run and leaves m_added instead.
    auto found = std::lower_bound(m_entries.begin(), m_entries.end(), removed);
    if (found != m_entries.end() && found->component == &component)
        found->component = nullptr;
    else
        std::erase_if(m_added, [&](const Entry& entry) { return entry.component == &component; });
}

void UpdateList::TakeAdded() {
    std::erase_if(m_entries, [](const Entry& entry) { return !entry.component; });
    if (m_added.empty()) return;
    std::sort(m_added.begin(), m_added.end());
    // An index, since the insertion may move the entries in memory. Both halves are sorted, which
    // the merge needs.
    auto middle = static_cast<std::ptrdiff_t>(m_entries.size());
    m_entries.insert(m_entries.end(), m_added.begin(), m_added.end());
    std::inplace_merge(m_entries.begin(), m_entries.begin() + middle, m_entries.end());
    m_added.clear();
}

template <class Call> void UpdateList::Run(const char* callback, const Call& call) {
    TakeAdded();
    for (std::size_t i = 0; i < m_entries.size(); ++i) {
        Component* component = m_entries[i].component;
        if (component && !component->IsGone())
            Guard({component->Type().name, callback}, [&] { call(*component); });
    }
}

template <class Visit> void VisitAllComponents(Object& object, const Visit& visit) {
    for (Component* component : object.Components()) visit(*component);
    for (Object* child : object.Children()) VisitAllComponents(*child, visit);
}

}

const List<Object*>& Scene::Roots() { return roots; }

void Scene::AddRoot(Object& object) { roots.push_back(&object); }
void Scene::RemoveRoot(Object& object) { roots.Remove(&object); }

void Scene::Created(Component& component) {
    Guard({component.Type().name, "OnCreated"}, [&] { component.OnCreated(); });
    RefreshRunning(component);
}

// Compares what should be with m_running and acts on a difference alone, so repeated calls do no
// harm. To run, a component must be enabled on an object that is active in the tree, with neither
// of them destroyed.
void Scene::RefreshRunning(Component& component) {
    const ComponentType& type = component.Type();
    bool active = component.Owner().IsActive();
    // Tasks depend on the object's activity and not on m_enabled, hence before the early return.
    if (component.m_hasTasks && !active) component.StopTasks();

    bool isGoing = component.IsGone() || component.Owner().IsGone();
    bool shouldRun = component.m_enabled && active && !isGoing;
    if (shouldRun == component.m_running) return;
    component.m_running = shouldRun;
    if (shouldRun) {
        component.m_runningSince = Clock::Frame();
        // The first time, RunFirstFrames puts the component into the update lists; after that it
        // joins them directly.
        if (!component.m_started && (type.hasFirstFrame || type.hasUpdate || type.hasAfterUpdate)) {
            waitingForFirstFrame.push_back(&component);
        } else {
            if (type.hasUpdate) updates.Add(component, component.m_serial);
            if (type.hasAfterUpdate) afterUpdates.Add(component, component.m_serial);
        }
        // State and lists are settled by now, as the callback may switch the component off again
        // and come back here.
        Guard({type.name, "OnEnabled"}, [&] { component.OnEnabled(); });
    } else {
        if (component.m_started && type.hasUpdate) updates.Remove(component, component.m_serial);
        if (component.m_started && type.hasAfterUpdate) afterUpdates.Remove(component, component.m_serial);
        Guard({type.name, "OnDisabled"}, [&] { component.OnDisabled(); });
    }
}

void Scene::RefreshActive(Object& object) {
    // First the flags of the whole tree, then the callbacks: they may change the tree.
    List<Component*> changed;
    auto refresh = [&](auto& self, Object& at, bool parentActive) -> void {
        bool active = parentActive && at.m_active;
        // Nothing below can change when this object's state stays the same: a child that is
        // switched off itself ends the walk when its parent is switched on.
        if (active == at.m_activeInTree) return;
        at.m_activeInTree = active;
        changed.insert(changed.end(), at.m_components.begin(), at.m_components.end());
        for (Object* child : at.m_children) self(self, *child, active);
    };
    refresh(refresh, object, !object.m_parent || object.m_parent->m_activeInTree);
    for (Component* component : changed) RefreshRunning(*component);
}

void Scene::RunFirstFrames() {
    List<Ref<Component>> due;
    due.swap(waitingForFirstFrame);
    for (Ref<Component>& waiting : due) {
        // Switching a component off and on while it waits lists it twice; m_started makes the
        // second entry count for nothing.
        if (!waiting || !waiting->m_running || waiting->m_started) continue;
        // One that began to run in this frame waits for a later one: enabled in frame 7, called in
        // frame 8 at the earliest.
        if (waiting->m_runningSince == Clock::Frame()) {
            waitingForFirstFrame.push_back(waiting);
            continue;
        }
        Component& component = *waiting;
        component.m_started = true;
        // Before the callback, so that RefreshRunning can take the component out of the lists
        // again when OnFirstFrame switches it off.
        if (component.Type().hasUpdate) updates.Add(component, component.m_serial);
        if (component.Type().hasAfterUpdate) afterUpdates.Add(component, component.m_serial);
        Guard({component.Type().name, "OnFirstFrame"}, [&] { component.OnFirstFrame(); });
    }
}

void Scene::RunUpdates() {
    updates.Run("OnUpdate", [](Component& component) { component.OnUpdate(); });
}

void Scene::RunAfterUpdates() {
    afterUpdates.Run("OnAfterUpdate", [](Component& component) { component.OnAfterUpdate(); });
}

// No callback runs and nothing is freed here; for live objects OnDisabled and OnDestroyed follow
// in RemoveDestroyed. The whole branch lets go at once, but only its top is unlinked and queued,
// as deleting that deletes the rest.
void Scene::Remove(Object& object) {
    auto letGo = [](auto& self, Object& at) -> void {
        at.LetGo();
        for (Component* component : at.m_components) component->LetGo();
        for (Object* child : at.m_children) self(self, *child);
    };
    letGo(letGo, object);
    if (object.IsTemplate()) {
        // The template itself keeps its root.
        if (!object.m_parent) return;
        object.m_parent->m_children.Remove(&object);
        goingBranches.emplace_back(&object);
        return;
    }
    if (object.m_parent)
        object.m_parent->m_children.Remove(&object);
    else
        RemoveRoot(object);
    goingObjects.push_back(&object);
}

void Scene::Remove(Component& component) {
    component.LetGo();
    component.Owner().m_components.Remove(&component);
    if (component.Owner().IsTemplate())
        goingParts.emplace_back(&component);
    else
        goingComponents.push_back(&component);
}

// Does more than ask: it first destroys what DestroyAfter has scheduled and is now due, and drops
// entries whose object no longer exists.
bool Scene::HasDestroyed() {
    for (std::size_t i = 0; i < delayed.size();) {
        float now = delayed[i].time == TimeBase::Real ? Clock::RealTime() : Clock::Time();
        if (delayed[i].object && now < delayed[i].due) {
            ++i;
            continue;
        }
        Ref<Object> object = delayed[i].object;
        delayed.erase(delayed.begin() + static_cast<std::ptrdiff_t>(i));
        Destroy(object);
    }
    return !goingObjects.empty() || !goingComponents.empty() || !goingParts.empty() || !goingBranches.empty();
}

// Goes over all the components in rounds: first tasks and OnDisabled, then OnDestroyed, and memory
// is freed last. So a callback can still reach the others that go at the same time.
void Scene::RemoveDestroyed() {
    goingParts.clear();
    goingBranches.clear();
    // What is destroyed from here on goes next time, after it has lost its fingers, too.
    List<Object*> objects;
    List<Component*> components;
    objects.swap(goingObjects);
    components.swap(goingComponents);
    Touch::ReleaseDestroyed();

    List<Component*> all = components;
    for (Object* object : objects)
        VisitAllComponents(*object, [&](Component& component) { all.push_back(&component); });
    for (Component* component : all) {
        component->StopTasks();
        // Being destroyed, the component should no longer run, so this takes it out of the update
        // lists before it is deleted.
        RefreshRunning(*component);
    }
    for (Component* component : all)
        Guard({component->Type().name, "OnDestroyed"}, [&] { component->OnDestroyed(); });
    for (Component* component : components) delete component;
    for (Object* object : objects) delete object;
}

// Survivors inside an object that goes become roots at the same place in the world. That must come
// before Remove, which lets go of the whole branch, because SetParent ignores what is gone. A
// survivor deeper down is freed by the call for its own parent, so the result is true just for an
// object that survives itself.
void Scene::Clear() {
    auto clear = [](auto& self, Object& object) -> bool { // true when something below survived
        if (object.IsGone()) return false; // by a callback of one that was freed from its parent
        if (object.SurvivesLevelLoads()) return true;
        List<Object*> children = object.m_children;
        for (Object* child : children) {
            if (self(self, *child)) child->SetParent(nullptr, KeepPlace::World);
        }
        Remove(object);
        return false;
    };
    List<Object*> all = roots;
    for (Object* root : all) clear(clear, *root);
}

// Takes the survivors of level loads as well, and repeats because an OnDestroyed may destroy
// further objects.
void Scene::End() {
    List<Object*> all = roots;
    for (Object* root : all) Remove(*root);
    while (HasDestroyed()) RemoveDestroyed();
}

void Scene::ForEachRunning(const char* callback, const std::function<void(Component&)>& call) {
    List<Ref<Component>> running;
    for (Object* root : roots) {
        VisitAllComponents(*root, [&](Component& component) {
            if (component.IsRunning()) running.push_back(&component);
        });
    }
    for (Ref<Component>& component : running) {
        if (component) Guard({component->Type().name, callback}, [&] { call(*component); });
    }
}

std::unique_ptr<Object> Scene::MakeTemplate(std::string name) {
    auto object = std::unique_ptr<Object>(new Object(std::move(name)));
    object->m_isTemplate = true;
    return object;
}

Object& Scene::AddToTemplate(Object& parent, std::string name) {
    return AddToTemplate(parent, MakeTemplate(std::move(name)));
}

Object& Scene::AddToTemplate(Object& parent, std::unique_ptr<Object> child) {
    child->m_parent = &parent;
    parent.m_children.push_back(child.get());
    return *child.release();
}

Ref<Component> Object::Add(const ComponentType& type) {
    if (!type.make) throw std::logic_error(fmt::format("{} can't be made without values", type.name));
    Component* component = type.make().release();
    component->m_owner = this;
    component->m_type = &type;
    component->m_serial = ++componentCount;
    m_components.push_back(component);
    if (!m_isTemplate) Scene::Created(*component);
    return component;
}

Ref<Object> Copy(const Ref<Object>& original) {
    if (!original) return {};
    return Scene::CopyTree(*original, original->Position(), original->Rotation());
}

Ref<Object> Copy(const Ref<Object>& original, const Vec3& position, const Quat& rotation) {
    if (!original) return {};
    return Scene::CopyTree(*original, position, rotation);
}

std::unique_ptr<Object> Scene::CopyForTemplate(Object& original) {
    List<Component*> created;
    return CopyParts(original, true, created);
}

// Works in three passes: copy the tree and note each object's copy in its m_copy, turn the
// references of the copied components by way of CopiedPart, then clear m_copy again. A reference
// to something outside the tree finds no m_copy and stays as it is. The new components are handed
// back in created, so that the caller can run their callbacks.
std::unique_ptr<Object> Scene::CopyParts(Object& original, bool forTemplate, List<Component*>& created) {
    auto copyObject = [&](auto& self, Object& from, Object* parent) -> Object* {
        auto* to = new Object(from.m_name);
        from.m_copy = to;
        to->m_tag = from.m_tag;
        to->m_position = from.m_position;
        to->m_rotation = from.m_rotation;
        to->m_scale = from.m_scale;
        to->m_layer = from.m_layer;
        to->m_active = from.m_active;
        to->m_survives = from.m_survives;
        to->m_parent = parent;
        to->m_isTemplate = forTemplate;
        // Set without RefreshActive; the parent's flag is ready because a parent is copied before
        // its children.
        to->m_activeInTree = !forTemplate && to->m_active && (!parent || parent->m_activeInTree);
        to->m_components.reserve(from.m_components.size());
        for (Component* component : from.m_components) {
            Component* copy = component->Type().copy(*component).release();
            copy->m_owner = to;
            copy->m_type = component->m_type;
            copy->m_serial = ++componentCount;
            to->m_components.push_back(copy);
            created.push_back(copy);
        }
        to->m_children.reserve(from.m_children.size());
        for (Object* child : from.m_children) to->m_children.push_back(self(self, *child, to));
        return to;
    };
    std::unique_ptr<Object> copy(copyObject(copyObject, original, nullptr));
    for (Component* component : created) {
        for (const ComponentField& field : component->Type().References())
            field.kind->redirect(field.In(*component));
    }
    auto forgetCopies = [](auto& self, Object& at) -> void {
        at.m_copy = nullptr;
        for (Object* child : at.m_children) self(self, *child);
    };
    forgetCopies(forgetCopies, original);
    return copy;
}

Ref<Object> Scene::CopyTree(Object& original, const Vec3& position, const Quat& rotation) {
    List<Component*> created;
    Object* copy = CopyParts(original, false, created).release();
    copy->m_name += CopySuffix;
    // Written without MarkMoved, as the world matrix of a new object starts out unknown.
    copy->m_position = position;
    copy->m_rotation = rotation;
    AddRoot(*copy);
    Ref<Object> result = copy;
    // Only now, with every part in place and the references turned, so that OnCreated meets a
    // complete copy.
    for (Component* component : created) Created(*component);
    return result;
}

Object* CopiedPart(Object* original) { return original->m_copy ? original->m_copy : original; }

Component* CopiedPart(Component* original) {
    Object* copy = CopiedPart(&original->Owner());
    if (copy == &original->Owner()) return original;
    const List<Component*>& components = original->Owner().Components();
    // Copies keep the order of components, so the third one here corresponds to the third one
    // there.
    return copy->Components()[std::find(components.begin(), components.end(), original) - components.begin()];
}

void Destroy(const Ref<Object>& object) {
    if (object) Scene::Remove(*object);
}

void Destroy(const Ref<Component>& component) {
    // What stands on a destroyed object goes with it.
    if (component && !component->Owner().IsGone()) Scene::Remove(*component);
}

void DestroyAfter(const Ref<Object>& object, float seconds, TimeBase time) {
    if (!object) return;
    float now = time == TimeBase::Real ? Clock::RealTime() : Clock::Time();
    // At time 10 with 2.5 seconds, due is 12.5 on the clock that HasDestroyed will read; 0 seconds
    // means its next call.
    delayed.push_back({object, now + seconds, time});
}
