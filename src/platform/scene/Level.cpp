/*
 * Swaps the contents of the scene for another level. Load only queues the name with a shared flag;
 * ChangeIfAsked later clears the scene, copies the level's template into it and sets the flag that
 * the waiting LevelLoading reads.
 */
#include "platform/scene/Level.h"

#include "platform/assets/Bundle.h"
#include "platform/scene/Scene.h"

namespace {

struct Change {
    std::string name;
    std::shared_ptr<bool> done;
};

std::string current;
List<Change> asked;

}

namespace Level {

LevelLoading Load(std::string_view name) {
    asked.push_back({std::string(name), std::make_shared<bool>(false)});
    return LevelLoading(asked.back().done);
}

const std::string& Name() { return current; }
bool IsChanging() { return !asked.empty(); }

Ref<Object> Find(std::string_view path) {
    std::string_view first = path.substr(0, path.find('/'));
    for (Object* root : Scene::Roots()) {
        if (root->Name() == path) return root;
        Ref<Object> found;
        // A bare name is sought at any depth; a path must start at a root.
        if (first.size() == path.size())
            found = root->FindBelow(path);
        else if (root->Name() == first)
            found = root->Find(path.substr(first.size() + 1));
        if (found) return found;
    }
    return {};
}

void ChangeIfAsked() {
    // Taking the list first lets callbacks of the new level ask for another, which then waits for
    // the next call.
    List<Change> changes;
    changes.swap(asked);
    for (Change& change : changes) {
        Scene::Clear();
        current = change.name;
        Ref<Template> level = FindLevel(change.name);
        if (level)
            Copy(level->Root())->SetName(change.name);
        else
            Log::Error("There is no level " + change.name);
        *change.done = true;
    }
}

}
