#include "platform/assets/Bundle.h"

#include "platform/assets/AssetStore.h"
#include "platform/assets/Files.h"

#include <zip.h>

namespace {

struct ZipError : zip_error_t {
    ZipError() { zip_error_init(this); }
    ~ZipError() { zip_error_fini(this); }
};

[[noreturn]] void Fail(zip_error_t* error) { throw std::runtime_error(zip_error_strerror(error)); }

// Reads from an archive in memory or on disk.
class ArchiveFiles : public AssetFiles {
public:
    ArchiveFiles(std::string label, std::string bytes)
        : m_label(std::move(label)), m_bytes(std::move(bytes)) {
        ZipError error;
        Open(zip_source_buffer_create(m_bytes.data(), m_bytes.size(), 0, &error), error);
    }
    ArchiveFiles(std::string label, const std::filesystem::path& file) : m_label(std::move(label)) {
        ZipError error;
        Open(zip_source_file_create(file.c_str(), 0, -1, &error), error);
    }

    List<std::string> Names() const override {
        List<std::string> names;
        for (auto& [name, index] : m_files) names.push_back(name);
        return names;
    }

    std::optional<std::string> Read(const std::string& name) const override {
        std::lock_guard held(m_lock);
        std::optional<std::string> bytes;
        Guard(m_label + name, [&] { bytes = Unpack(*m_files.Find(name)); });
        return bytes;
    }

private:
    void Open(zip_source_t* source, ZipError& error) {
        if (!source) Fail(&error);
        m_zip.reset(zip_open_from_source(source, ZIP_RDONLY, &error));
        if (!m_zip) {
            zip_source_free(source);
            Fail(&error);
        }
        for (zip_int64_t i = 0; i < zip_get_num_entries(m_zip.get(), 0); ++i) {
            const char* name = zip_get_name(m_zip.get(), static_cast<zip_uint64_t>(i), 0);
            if (!name) Fail(zip_get_error(m_zip.get()));
            if (std::string_view(name).find_first_of("/\\") != std::string_view::npos)
                throw std::runtime_error(fmt::format("\"{}\" lies in a folder, and a bundle has none", name));
            m_files[name] = static_cast<zip_uint64_t>(i);
        }
        if (m_files.empty()) throw std::runtime_error("there is nothing in it");
    }

    std::string Unpack(zip_uint64_t index) const {
        zip_stat_t info;
        if (zip_stat_index(m_zip.get(), index, 0, &info) != 0) Fail(zip_get_error(m_zip.get()));
        if (info.size > GreatestAsset) throw std::runtime_error("too large");
        std::unique_ptr<zip_file_t, decltype(&zip_fclose)> file(zip_fopen_index(m_zip.get(), index, 0),
                                                                zip_fclose);
        if (!file) Fail(zip_get_error(m_zip.get()));
        // One byte more than it should have, because its sum is checked only at its end.
        std::string bytes(info.size + 1, '\0');
        zip_int64_t size = 0, read = 0;
        while ((read = zip_fread(file.get(), bytes.data() + size,
                                 bytes.size() - static_cast<std::size_t>(size))) > 0)
            size += read;
        if (read < 0) Fail(zip_file_get_error(file.get()));
        if (static_cast<zip_uint64_t>(size) != info.size)
            throw std::runtime_error("cut or longer than it says");
        bytes.pop_back();
        return bytes;
    }

    std::string m_label;
    std::string m_bytes;
    std::unique_ptr<zip_t, decltype(&zip_discard)> m_zip{nullptr, zip_discard};
    Map<std::string, zip_uint64_t> m_files;
    mutable std::mutex m_lock;
};

// Never destroyed, like the built-in assets.
List<std::unique_ptr<Bundle>>& Loaded() {
    static auto& bundles = *new List<std::unique_ptr<Bundle>>;
    return bundles;
}

template <class Source> Ref<Bundle> Open(std::string name, Source source) {
    Ref<Bundle> opened;
    Guard("bundle " + name, [&] {
        std::string label = name + "/";
        auto assets =
            std::make_shared<AssetStore>(label, std::make_shared<ArchiveFiles>(label, std::move(source)));
        Loaded().push_back(std::make_unique<Bundle>(name, std::move(assets)));
        opened = Loaded().back().get();
    });
    return opened;
}

}

Bundle::Bundle(std::string name, std::shared_ptr<AssetStore> assets)
    : m_name(std::move(name)), m_assets(std::move(assets)) {}
Bundle::~Bundle() = default;

Ref<Asset> Bundle::Load(std::string_view name, AssetTest fits) { return m_assets->Load(name, fits); }
AssetLoading Bundle::LoadInBackground(std::string_view name) { return m_assets->LoadInBackground(name); }

void Bundle::Unload() {
    std::erase_if(Loaded(), [&](const std::unique_ptr<Bundle>& bundle) { return bundle.get() == this; });
}

Ref<Bundle> OpenBundle(std::string name, std::string bytes) {
    return Open(std::move(name), std::move(bytes));
}
Ref<Bundle> OpenBundleFile(std::string name, const std::filesystem::path& file) {
    return Open(std::move(name), file);
}

std::string MakeBundle(const std::map<std::string, std::string>& files) {
    ZipError error;
    zip_source_t* target = zip_source_buffer_create(nullptr, 0, 0, &error);
    zip_t* zip = target ? zip_open_from_source(target, ZIP_TRUNCATE, &error) : nullptr;
    if (!zip) Fail(&error);
    zip_source_keep(target);
    for (auto& [name, bytes] : files) {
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

Ref<Template> FindLevel(std::string_view name) {
    if (Ref<Template> builtIn = Assets::Load<Template>("Levels/" + std::string(name))) return builtIn;
    for (auto& bundle : Loaded()) {
        if (Ref<Template> level = bundle->Load<Template>(name)) return level;
    }
    return {};
}
