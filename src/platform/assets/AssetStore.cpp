/*
 * Turns files into assets when they are first asked for and shares them from then on. Load finds
 * the entries of a path and has Read make those not yet tried. A reader may come back through
 * AssetForField for other files; the chain of Reading records tells such a nested load which
 * folder it is in and who waits for it. Assets are made and freed on the main thread, while
 * background jobs fetch bytes and post them back.
 */
#include "platform/assets/AssetStore.h"

#include "platform/assets/Background.h"
#include "platform/scene/Object.h"
#include "platform/tasks/MainThread.h"

namespace {

constexpr int GreatestNesting = 32;

// Made at the first call, because ASSET_KIND registers from static variables of other files, which
// may be constructed before any of this file's.
Map<std::string, AssetReader>& Readers() {
    static Map<std::string, AssetReader> readers;
    return readers;
}

std::unique_ptr<Asset> ReadText(const AssetSource& source) {
    return std::make_unique<TextAsset>(source.name, source.bytes);
}

// Never destroyed, like the stores themselves.
List<AssetStore*>& AllStores() {
    static auto& stores = *new List<AssetStore*>;
    return stores;
}

// "Prefabs/LogIn/Patch.xml" gives "Prefabs/LogIn/", "Patch" and ".xml". The parts point into the
// given text, which must outlive them.
struct FileName {
    std::string_view folder; // with its slash
    std::string_view name;
    std::string_view ending; // with its dot

    explicit FileName(std::string_view file) {
        std::size_t nameAt = file.rfind('/') + 1;
        std::size_t endingAt = std::max(nameAt, std::min(file.rfind('.'), file.size()));
        folder = file.substr(0, nameAt);
        name = file.substr(nameAt, endingAt - nameAt);
        ending = file.substr(endingAt);
    }
};

// References to any part of a template keep it, but for those that its parts have to each other.
int CountReferences(const Object& object) {
    int count = object.References();
    for (Component* component : object.Components()) {
        count += component->References();
        // A child that is referred to by one component of the same template, and by nobody else,
        // adds 1 there and loses 1 here, so it doesn't keep the template.
        for (const ComponentField& field : component->Type().References())
            count -= field.kind->countReferences(field.In(*component));
    }
    for (const Object* child : object.Children()) count += CountReferences(*child);
    return count;
}

bool IsUsed(const Asset& asset) {
    auto* made = dynamic_cast<const Template*>(&asset);
    const Object* root = made ? made->Root().Get() : nullptr;
    return asset.References() + (root ? CountReferences(*root) : 0) > 0;
}

}

// The file that is becoming an asset, and through outer those that wait for it.
struct AssetStore::Reading {
    AssetStore& store;
    const Entry& entry;
    std::string_view folder;
    const Reading* outer;
    int depth = outer ? outer->depth + 1 : 1;
};
// The innermost file being read, a record on the stack of Read; null when there is none. No lock
// guards it, so reading has to stay on one thread.
const AssetStore::Reading* AssetStore::reading = nullptr;

bool RegisterAssetKind(std::string_view ending, AssetReader reader) {
    return Readers().insert_or_assign(std::string(ending), reader).second;
}

Ref<Asset> AssetForField(std::string_view path, AssetTest fits) {
    if (auto* reading = AssetStore::reading) {
        // Depth starts at 1, so it is a file at depth 33 asking for another one that raises.
        if (reading->depth > GreatestNesting)
            throw std::runtime_error(fmt::format("{} is used too deeply inside others", path));
        if (Ref<Asset> beside = reading->store.Load(std::string(reading->folder).append(path), fits))
            return beside;
    }
    if (Ref<Asset> builtIn = Assets::Load(path, fits)) return builtIn;
    return Assets::Load("Looks/" + std::string(path), fits);
}

AssetStore::AssetStore(std::string label, std::shared_ptr<const AssetFiles> files)
    : m_label(std::move(label)), m_files(std::move(files)) {
    List<std::string> names = m_files->Names();
    // Load takes the first entry that fits, so "Hero.png" is tried before "Hero.xml" in whatever
    // order the place lists them.
    std::sort(names.begin(), names.end());
    for (std::string& file : names) {
        FileName parts(file);
        std::string path = std::string(parts.folder).append(parts.name);
        m_entries[path].push_back({.file = std::move(file)});
    }
    AllStores().push_back(this);
}

AssetStore::~AssetStore() {
    AllStores().Remove(this);
    // References read as none before the first asset is destroyed, so assets that refer to one
    // another don't reach a freed one.
    ForEach([](Entry& entry) { entry.asset->LetGo(); });
}

template <class Call> void AssetStore::ForEach(const Call& call) {
    auto each = [&](List<Entry>& entries) {
        for (Entry& entry : entries) {
            if (entry.asset) call(entry);
        }
    };
    for (auto& [path, entries] : m_entries) each(entries);
    each(m_added);
}

Ref<Asset> AssetStore::Load(std::string_view path, AssetTest fits) {
    List<Entry>* entries = m_entries.Find(path);
    if (!entries) return {};
    // Raised after the loop, as a later entry of the path may still fit. If A asks for B and B
    // asks for A, A is found among the outer records and this is set; if A asks for A, the search
    // starts above A and finds nothing.
    const Entry* circle = nullptr;
    for (Entry& entry : *entries) {
        if (!entry.asked) Read(entry, m_files->Read(entry.file));
        if (entry.asset && fits(*entry.asset)) return entry.asset.get();
        // A file may name its own path and mean what else is called so, but not lead back to one that waits
        // for it.
        for (const Reading* at = reading ? reading->outer : nullptr; at; at = at->outer) {
            if (&at->entry == &entry) circle = &entry;
        }
    }
    if (circle) throw std::runtime_error(fmt::format("{} uses itself", circle->file));
    return {};
}

void AssetStore::Read(Entry& entry, std::optional<std::string> bytes) {
    // Set before the reader runs: a file that leads back to itself is then found asked but without
    // asset, instead of being read again without end.
    entry.asked = true;
    // Such a failure lasts, since UnloadUnusedOnce resets asked just for entries that had an
    // asset.
    if (!bytes) return;
    FileName file(entry.file);
    AssetSource source{std::string(file.name), m_label + entry.file, std::move(*bytes),
                       [&](std::string_view name) -> std::optional<std::string> {
                           std::string beside = std::string(file.folder).append(name);
                           const List<Entry>* entries =
                               m_entries.Find(std::string(file.folder).append(FileName(name).name));
                           if (!entries) return {};
                           for (const Entry& known : *entries) {
                               if (known.file == beside) return m_files->Read(beside);
                           }
                           return {};
                       }};
    AssetReader* reader = Readers().Find(file.ending);
    Reading here{*this, entry, file.folder, reading};
    reading = &here;
    Guard(source.file, [&] { entry.asset = (reader ? *reader : ReadText)(source); });
    // Reached after a failure too, because Guard holds back what the reader raises. Otherwise
    // reading would point at a record that is gone.
    reading = here.outer;
}

Ref<Asset> AssetStore::Add(std::unique_ptr<Asset> asset) {
    if (!asset) return {};
    m_added.push_back({.asset = std::move(asset)});
    return m_added.back().asset.get();
}

AssetLoading AssetStore::LoadInBackground(std::string_view path) {
    auto state = std::make_shared<AssetLoading::State>();
    List<Entry>* entries = m_entries.Find(path);
    if (!entries || entries->front().asked) {
        state->result = Load(path, IsKind<Asset>);
        state->done = true;
        return AssetLoading(state);
    }
    // Whatever holds references belongs to the main thread: the job hands its hold on the state on and keeps
    // none.
    Background::Run([state, store = weak_from_this(), files = m_files, path = std::string(path),
                     file = entries->front().file]() mutable {
        // The job has its own share of files, so they stay readable even if the store is destroyed
        // meanwhile.
        std::optional<std::string> bytes = files->Read(file);
        MainThread::Post([state = std::move(state), store = std::move(store), path = std::move(path),
                          bytes = std::move(bytes)]() mutable {
            if (auto alive = store.lock()) {
                Entry& entry = alive->m_entries[path].front();
                // An ordinary Load may have come first; then these bytes are dropped.
                if (!entry.asked) alive->Read(entry, std::move(bytes));
                state->result = alive->Load(path, IsKind<Asset>);
            }
            // Set even when the store is gone, so that a waiting task goes on, with no result.
            state->done = true;
        });
    });
    return AssetLoading(state);
}

void AssetStore::UnloadUnused() {
    bool any = true;
    while (std::exchange(any, false)) {
        // Freeing a template can leave its picture unused, so rounds repeat until one frees
        // nothing. Unlike ||, |= still calls the other stores once any is true.
        for (AssetStore* store : AllStores()) any |= store->UnloadUnusedOnce();
    }
}

bool AssetStore::UnloadUnusedOnce() {
    bool any = false;
    ForEach([&](Entry& entry) {
        if (IsUsed(*entry.asset)) return;
        entry.asset.reset();
        // Lets the next Load read the file again. An added asset has no file, so its entry is
        // erased below, after the loop that still walks the list.
        entry.asked = false;
        any = true;
    });
    std::erase_if(m_added, [](const Entry& entry) { return !entry.asset; });
    return any;
}
