/*
 * Stores bundles as files, named by the last part of the address and the version, and hands them
 * out through Fetch. A stored file is opened at once; otherwise the bytes go into a ".part" file
 * on the carrier's thread, and back on the main thread State::Store checks, opens and renames it.
 * A file's time of last writing serves as its time of last use: MarkUsed sets it, MakeRoom and
 * Inspect go by it. Ready must come before the first transfer, as Fetch sees to, since it clears
 * away unfinished files.
 */
#include "platform/assets/BundleCache.h"

#include "platform/app/Folders.h"
#include "platform/assets/Archive.h"
#include "platform/assets/Background.h"
#include "platform/assets/Carrier.h"
#include "platform/assets/Checksum.h"
#include "platform/tasks/MainThread.h"

#include <unistd.h>

namespace fs = std::filesystem;

namespace {

// 4 GiB until SetGreatestSize changes it. It bounds the sum of the entries and also a single
// transfer.
std::int64_t greatestSize = std::int64_t(4) << 30;

fs::path Folder() { return Folders::Own() / "Bundles"; }

// Without a slash find_last_of gives npos, and npos + 1 is 0, so the whole address is its own last
// part.
std::string_view LastPart(std::string_view address) {
    return address.substr(address.find_last_of("/\\") + 1);
}

// "a/b/intro" and "c/intro" in version 3 are the same entry, whose file name ends in "@3".
fs::path FileOf(std::string_view address, int version) {
    return Folder() / fmt::format("{}@{}", Folders::NameFor(LastPart(address)), version);
}

constexpr std::string_view halfWritten = ".part";

// A bundle that is still coming. It becomes an entry when it is whole, and else goes.
class HalfWritten : public CarrierTarget {
public:
    // The count gives two transfers of the same entry files of their own. If the file can't be
    // opened, the stream stays null and the first Take ends the transfer.
    explicit HalfWritten(const fs::path& entry) {
        static int count = 0;
        m_file = entry.string() + fmt::format(".{}{}", ++count, halfWritten);
        m_stream = std::fopen(m_file.c_str(), "wb");
    }
    // Once Store has renamed the file, nothing is left under this name and the removal does
    // nothing.
    ~HalfWritten() override {
        Close();
        std::error_code ignored;
        fs::remove(m_file, ignored);
    }

    // The checksum goes on from chunk to chunk, so Store needn't read the file again. The leading
    // :: is needed because the member function of the same name hides the free one.
    bool Take(std::string_view bytes) override {
        m_checksum = ::Checksum(bytes, m_checksum);
        m_lacksRoom = !m_stream || std::fwrite(bytes.data(), 1, bytes.size(), m_stream) != bytes.size();
        return !m_lacksRoom;
    }
    std::string Finish() override {
        // On the disk before it gets its name, or a lost battery could leave a name without its bytes.
        bool written = m_stream && std::fflush(m_stream) == 0 && fsync(fileno(m_stream)) == 0;
        m_lacksRoom = !Close() || !written;
        if (m_lacksRoom) return "the bundle can't be stored";
        return IsWholeArchive(m_file) ? "" : "the file is no sound bundle";
    }

    const fs::path& File() const { return m_file; }
    std::uint32_t Checksum() const { return m_checksum; }
    bool LacksRoom() const { return m_lacksRoom; }

private:
    // The exchange leaves null behind, so the destructor may call this again after Finish. The
    // result of fclose counts too, as it may be the first to report a failed write.
    bool Close() {
        std::FILE* stream = std::exchange(m_stream, nullptr);
        return stream && std::fclose(stream) == 0;
    }

    fs::path m_file;
    std::FILE* m_stream = nullptr;
    std::uint32_t m_checksum = 0;
    std::atomic<bool> m_lacksRoom = false; // asked while the bytes come
};

struct Entry {
    fs::file_time_type used;
    std::int64_t size;
    fs::path file;
};

bool IsHalfWritten(const fs::path& file) { return file.string().ends_with(halfWritten); }

template <class Visit> void ForEachFile(const Visit& visit) {
    std::error_code error;
    for (fs::directory_iterator at(Folder(), error), end; !error && at != end; at.increment(error))
        visit(*at);
}

// Unfinished files are left out, so that neither MakeRoom nor Clear takes away what a transfer
// still writes.
List<Entry> Entries() {
    List<Entry> entries;
    ForEachFile([&](const fs::directory_entry& file) {
        std::error_code gone;
        Entry entry{file.last_write_time(gone), static_cast<std::int64_t>(file.file_size(gone)), file.path()};
        if (!gone && !IsHalfWritten(entry.file)) entries.push_back(std::move(entry));
    });
    return entries;
}

// Goes from the latest used to the oldest, and the sum keeps growing past the limit, so everything
// older goes too. With a limit of 4 GiB, entries of 2, 1.5, 1 and 0.25 add up to 2, 3.5, 4.5 and
// 4.75: the last two go, though the smallest would still have fitted.
void MakeRoom() {
    List<Entry> entries = Entries();
    std::sort(entries.begin(), entries.end(), [](auto& a, auto& b) { return a.used > b.used; });
    std::int64_t size = 0;
    for (const Entry& entry : entries) {
        size += entry.size;
        std::error_code ignored;
        if (size > greatestSize) fs::remove(entry.file, ignored);
    }
}

// Of what earlier runs have stored, so many are still to be looked through. None: it hasn't begun.
std::optional<std::size_t> uninspected;

// The last start has marked what it used. Older versions aren't worth the time.
void KeepThoseOfTheLastStart(List<Entry>& entries) {
    constexpr auto OneStart = std::chrono::hours(24);
    auto last = std::ranges::max_element(entries, {}, &Entry::used);
    if (last == entries.end()) return;
    // Shortens the list, not the folder: with the latest mark on Friday noon, what was last used
    // before Thursday noon is not looked through but stays stored.
    std::erase_if(entries,
                  [oldest = last->used - OneStart](const Entry& entry) { return entry.used < oldest; });
}

// The slow test runs in the background; removal and count come back to the main thread, where
// Inspection::Done reads the count.
void LookThrough(fs::path file) {
    Background::Run([file = std::move(file)] {
        bool isWhole = IsWholeArchive(file);
        MainThread::Post([=] {
            std::error_code ignored;
            if (!isWhole) fs::remove(file, ignored);
            --*uninspected;
        });
    });
}

// What the last run of the game left unfinished.
void RemoveHalfWritten() {
    ForEachFile([](const fs::path& file) {
        std::error_code ignored;
        if (IsHalfWritten(file)) fs::remove(file, ignored);
    });
}

}

struct BundleFetch::State {
    std::string name;
    fs::path entry;
    std::uint32_t checksum = 0;
    std::shared_ptr<HalfWritten> file;
    std::optional<Carried> carried;

    bool done = false;
    float progress = 0;
    std::string error;
    bool lacksRoom = false;
    Ref<Bundle> bundle;

    // The callback holds a bare this, as a shared_ptr would make the state keep itself alive.
    // Destroying carried keeps the callback from coming afterwards.
    void Begin(std::string_view address) {
        file = std::make_shared<HalfWritten>(entry);
        carried.emplace(address, greatestSize, file,
                        [this](const std::string& failure) { End(failure.empty() ? Store() : failure); });
    }

    // Progress and lacksRoom must be read before the resets. This may run inside the callback of
    // carried itself; the posted report still holds the job, and with it the running function.
    void End(std::string failure) {
        progress = std::min(carried->Progress(), 0.999f);
        error = std::move(failure);
        lacksRoom = file->LacksRoom();
        done = true;
        carried.reset();
        file.reset();
    }

    // An error text when it can't be used.
    std::string Store() {
        if (checksum && checksum != file->Checksum()) return "the checksum differs";
        // Opened before it is renamed, so that only a file that opens gets the name of an entry.
        Ref<Bundle> opened = OpenBundleFile(name, file->File());
        if (!opened) return "the file is no sound bundle";
        std::error_code failure;
        fs::rename(file->File(), entry, failure);
        if (failure) {
            opened->Unload();
            return failure.message();
        }
        MakeRoom();
        bundle = opened;
        return {};
    }
};

bool BundleFetch::Done() const { return m_state->done; }
const std::string& BundleFetch::Error() const { return m_state->error; }
bool BundleFetch::LacksRoom() const { return m_state->lacksRoom; }
Ref<Bundle> BundleFetch::Result() const { return m_state->bundle; }

// Held below 1 because Store still has to run when all bytes have come. While done is false,
// carried is set: Fetch calls Begin in just that case.
float BundleFetch::Progress() const {
    if (m_state->done) return m_state->error.empty() ? 1 : m_state->progress;
    return std::min(m_state->carried->Progress(), 0.999f);
}

void BundleFetch::Dispose() {
    if (!m_state->done) m_state->End("given up");
}

namespace BundleCache {

// Tries again at each call until the folder is there, but logs the failure once. The cleaning must
// not be repeated, for later ".part" files belong to running transfers.
bool Ready() {
    static bool ready = false, told = false;
    if (ready) return true;
    std::error_code failure;
    fs::create_directories(Folder(), failure);
    if (!failure) {
        RemoveHalfWritten();
        ready = true;
    } else if (!std::exchange(told, true)) {
        Log::Error(fmt::format("{} can't be made: {}", Folder().string(), failure.message()));
    }
    return ready;
}

// An empty optional doesn't equal 0, so this is false until Inspect has been called.
bool Inspection::Done() const { return uninspected == 0u; }

Inspection Inspect() {
    if (uninspected) return {};
    List<Entry> entries = Entries();
    KeepThoseOfTheLastStart(entries);
    // Set before the first LookThrough, whose posted step lowers it. Without entries it is 0, and
    // the inspection is done at once.
    uninspected = entries.size();
    for (Entry& entry : entries) LookThrough(std::move(entry.file));
    return {};
}

std::int64_t GreatestSize() { return greatestSize; }

void SetGreatestSize(std::int64_t bytes) {
    greatestSize = bytes;
    MakeRoom();
}

void Clear() {
    std::error_code ignored;
    for (const Entry& entry : Entries()) fs::remove(entry.file, ignored);
}

bool IsStored(std::string_view address, int version) {
    std::error_code error;
    return fs::is_regular_file(FileOf(address, version), error);
}

void MarkUsed(std::string_view address, int version) {
    std::error_code ignored;
    fs::last_write_time(FileOf(address, version), fs::file_time_type::clock::now(), ignored);
}

BundleFetch Fetch(std::string_view address, int version, std::uint32_t checksum) {
    Ready();
    auto state = std::make_shared<BundleFetch::State>();
    state->name = LastPart(address);
    state->entry = FileOf(address, version);
    state->checksum = checksum;
    if (IsStored(address, version)) {
        MarkUsed(address, version);
        state->bundle = OpenBundleFile(state->name, state->entry);
        state->done = static_cast<bool>(state->bundle);
    }
    // A stored copy that has spoiled is fetched anew.
    if (!state->done) state->Begin(address);
    return BundleFetch(std::move(state));
}

}
