/*
 * Reads zip archives through libzip and writes them in memory. Opening lists the entries by name
 * and raises for what doesn't fit; after that Read unpacks one file at a time. The sizes that an
 * archive states are treated as claims: they limit what is unpacked and are compared with what
 * comes out.
 */
#include "platform/assets/Archive.h"

#include "platform/assets/Bundle.h"
#include "platform/assets/Files.h"

#include <zip.h>

namespace {

struct ZipError : zip_error_t {
    ZipError() { zip_error_init(this); }
    ~ZipError() { zip_error_fini(this); }
};

using ZipFile = std::unique_ptr<zip_file_t, decltype(&zip_fclose)>;

// Of all its files, unpacked.
constexpr std::uint64_t GreatestBundle = std::uint64_t(1) << 30;

// The exception copies the text, which the ZipError frees while the stack unwinds.
[[noreturn]] void Fail(zip_error_t* error) { throw std::runtime_error(zip_error_strerror(error)); }

// Reads from an archive in memory or on disk.
class ArchiveFiles : public AssetFiles {
public:
    ArchiveFiles(std::string label, std::string bytes)
        : m_label(std::move(label)), m_bytes(std::move(bytes)) {
        ZipError error;
        Open(zip_source_buffer_create(m_bytes.data(), m_bytes.size(), 0, &error), error);
    }
    ArchiveFiles(std::string label, const std::filesystem::path& file, int flags = 0)
        : m_label(std::move(label)) {
        ZipError error;
        Open(zip_source_file_create(file.c_str(), 0, -1, &error), error, flags);
    }

    // Raises unless all files are as they were packed.
    void Check() const {
        std::uint64_t sum = 0;
        std::string part(1 << 16, '\0');
        for (auto& [name, index] : m_files) {
            std::uint64_t size = SizeOf(index);
            // Adds the claimed size before unpacking, so no work goes into the file that passes
            // the limit.
            if ((sum += size) > GreatestBundle) throw std::runtime_error("all of it together is too large");
            std::uint64_t checked = 0;
            for (ZipFile file = OpenFile(index); std::uint64_t read = ReadOn(file, part);) {
                checked += read;
                // Ends a file that yields more than it claims: with 100 claimed and 65536 read,
                // the comparison below raises.
                if (checked > size) break;
            }
            if (checked != size) throw std::runtime_error(name + " is cut or longer than it says");
        }
    }

    List<std::string> Names() const override {
        List<std::string> names;
        for (auto& [name, index] : m_files) names.push_back(name);
        return names;
    }

    std::optional<std::string> Read(const std::string& name) const override {
        // One libzip handle must not be used by two threads at once, and files are read from the
        // main thread and from background jobs.
        std::lock_guard held(m_lock);
        std::optional<std::string> bytes;
        // The name has to be one from Names, as what Find gives is used directly. When Unpack
        // raises, bytes stays none.
        Guard(m_label + name, [&] { bytes = Unpack(*m_files.Find(name)); });
        return bytes;
    }

private:
    void Open(zip_source_t* source, ZipError& error, int flags = 0) {
        if (!source) Fail(&error);
        m_zip.reset(zip_open_from_source(source, ZIP_RDONLY | flags, &error));
        if (!m_zip) {
            // After a failure the source still belongs to the caller; after a success the archive
            // has taken it over.
            zip_source_free(source);
            Fail(&error);
        }
        for (zip_int64_t i = 0; i < zip_get_num_entries(m_zip.get(), 0); ++i) {
            const char* name = zip_get_name(m_zip.get(), static_cast<zip_uint64_t>(i), 0);
            if (!name) Fail(zip_get_error(m_zip.get()));
            if (std::string_view(name).find_first_of("/\\") != std::string_view::npos)
                throw std::runtime_error(fmt::format("\"{}\" lies in a folder, and a bundle has none", name));
            // Of two entries with the same name, the later one stays.
            m_files[name] = static_cast<zip_uint64_t>(i);
        }
        if (m_files.empty()) throw std::runtime_error("there is nothing in it");
    }

    std::uint64_t SizeOf(zip_uint64_t index) const {
        zip_stat_t info;
        if (zip_stat_index(m_zip.get(), index, 0, &info) != 0) Fail(zip_get_error(m_zip.get()));
        // Checked before Unpack takes memory for the claimed size.
        if (info.size > GreatestAsset) throw std::runtime_error("too large");
        return info.size;
    }

    ZipFile OpenFile(zip_uint64_t index) const {
        ZipFile file(zip_fopen_index(m_zip.get(), index, 0), zip_fclose);
        if (!file) Fail(zip_get_error(m_zip.get()));
        return file;
    }

    // How much came; 0 at the end, which is also where the file's sum is checked.
    static std::uint64_t ReadOn(const ZipFile& file, std::span<char> target) {
        zip_int64_t read = zip_fread(file.get(), target.data(), target.size());
        if (read < 0) Fail(zip_file_get_error(file.get()));
        return static_cast<std::uint64_t>(read);
    }

    std::string Unpack(zip_uint64_t index) const {
        std::uint64_t expected = SizeOf(index), size = 0;
        ZipFile file = OpenFile(index);
        // One byte more than it should have, because its sum is checked only at its end.
        std::string bytes(expected + 1, '\0');
        while (std::uint64_t read = ReadOn(file, std::span(bytes).subspan(size))) size += read;
        // With 10 bytes claimed, the first read may give 10; the next has room for one more, meets
        // the end and so checks the sum. A longer file gives 11 and fails here. With room for just
        // 10, the second read would ask for nothing and miss the end.
        if (size != expected) throw std::runtime_error("cut or longer than it says");
        bytes.pop_back();
        return bytes;
    }

    std::string m_label;
    std::string m_bytes;
    // Discarding closes without writing. Declared after m_bytes, so it is destroyed first, while
    // the bytes that it reads from are still there.
    std::unique_ptr<zip_t, decltype(&zip_discard)> m_zip{nullptr, zip_discard};
    Map<std::string, zip_uint64_t> m_files;
    mutable std::mutex m_lock;
};

}

std::shared_ptr<const AssetFiles> OpenArchive(std::string label, std::string bytes) {
    return std::make_shared<ArchiveFiles>(std::move(label), std::move(bytes));
}
std::shared_ptr<const AssetFiles> OpenArchive(std::string label, const std::filesystem::path& file) {
    return std::make_shared<ArchiveFiles>(std::move(label), file);
}

bool IsWholeArchive(const std::filesystem::path& file) {
    // Opening happens inside Guard too, so a file that is no archive gives false instead of
    // raising. ZIP_CHECKCONS adds libzip's own checks of the archive's structure.
    return Guard("bundle " + file.filename().string(),
                 [&] { ArchiveFiles("", file, ZIP_CHECKCONS).Check(); });
}

// Packs the files in the order of their names and with one fixed date, so the time of packing does
// not show in the result.
std::string MakeBundle(const std::map<std::string, std::string>& files) {
    ZipError error;
    zip_source_t* target = zip_source_buffer_create(nullptr, 0, 0, &error);
    zip_t* zip = target ? zip_open_from_source(target, ZIP_TRUNCATE, &error) : nullptr;
    if (!zip) Fail(&error);
    // zip_close gives up the archive's hold on target; this second one keeps the written bytes for
    // reading below.
    zip_source_keep(target);
    for (auto& [name, bytes] : files) {
        // Refers to the bytes without copying them. They are read in zip_close, so they have to
        // stay unchanged until then.
        zip_source_t* content = zip_source_buffer(zip, bytes.data(), bytes.size(), 0);
        zip_int64_t index = zip_file_add(zip, name.c_str(), content, ZIP_FL_ENC_UTF_8);
        if (index < 0) Fail(zip_get_error(zip));
        constexpr zip_uint16_t firstDay = 1 << 5 | 1; // 1 January 1980
        zip_file_set_dostime(zip, static_cast<zip_uint64_t>(index), 0, firstDay, 0);
    }
    if (zip_close(zip) != 0) Fail(zip_get_error(zip));

    zip_stat_t info;
    if (zip_source_open(target) != 0 || zip_source_stat(target, &info) != 0) Fail(zip_source_error(target));
    std::string bytes(info.size, '\0');
    zip_source_read(target, bytes.data(), bytes.size());
    zip_source_close(target);
    zip_source_free(target);
    return bytes;
}
