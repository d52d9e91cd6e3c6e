#include "content/ContentBuilder.h"

#include "content/AtlasPacker.h"
#include "content/BuildTables.h"
#include "content/OpenContent.h"
#include "content/SoundMaker.h"
#include "content/Sources.h"
#include "core/Build.h"
#include "data/KW.h"
#include "patch/PatchManager.h"
#include "platform/app/Folders.h"
#include "platform/assets/Bundle.h"
#include "platform/assets/Files.h"
#include "ui/CpUIKeyWordLabel.h"
#include "ui/commands/CpCmd.h"

#include <SDL_stdinc.h>

#include <fstream>

namespace fs = std::filesystem;

namespace {

// The game knows a bundle by the name of its file without the last eight characters.
constexpr std::string_view BundleEnding = ".archive";
static_assert(BundleEnding.size() == 8);
// And it looks for bundles by names in lower case.
std::string BundleFile(std::string_view name) { return ToLower(name).append(BundleEnding); }

// Of a file, or of a folder with all that is in it.
fs::file_time_type LastChange(const fs::path& file) {
    fs::file_time_type newest = fs::last_write_time(file);
    for (const fs::path& inner : FilesIn(file)) newest = std::max(newest, LastChange(inner));
    return newest;
}

void Write(const fs::path& file, const std::string& bytes) {
    std::ofstream stream(file, std::ios::binary);
    if (!stream.write(bytes.data(), std::ssize(bytes)).flush())
        throw std::runtime_error(file.string() + " can't be written");
}

}

ContentBuilder::ContentBuilder(Path source, Path output, fs::file_time_type ownChange)
    : m_source(std::move(source)), m_output(std::move(output)), m_ownChange(ownChange) {}

void ContentBuilder::Build() {
    BuildFolder(m_source / "builtin", m_output / "builtin", false);
    for (const Path& bundle : FilesIn(m_source / "bundles")) BuildBundle(bundle.filename().string());
    BuildTableBundle();
    WriteBundleList();
    MakeServerFolder();
    for (const char* folder : {"builtin", "bundles", "unpacked"}) RemoveLeftovers(m_output / folder);
}

void ContentBuilder::BuildFolder(const Path& from, const Path& to, bool flat) {
    for (const Path& file : FilesIn(from)) {
        Path made = to / file.filename();
        if (file.extension() == ".atlas") {
            made.replace_extension();
            Make(file, {made.string() + ".atlas", made.string() + ".png"}, [&] { PackAtlas(file, made); });
        } else if (fs::is_directory(file)) {
            BuildFolder(file, flat ? to : made, flat);
        } else if (file.extension() == ".svg") {
            made.replace_extension(".png");
            Make(file, {made}, [&] { DrawSvg(file, made); });
        } else if (file.extension() == ".notes") {
            made.replace_extension(".ogg");
            Make(file, {made}, [&] { MakeSound(file, made); });
        } else {
            Make(file, {made}, [&] { fs::copy_file(file, made, fs::copy_options::overwrite_existing); });
        }
    }
}

void ContentBuilder::BuildBundle(const std::string& name) {
    Path unpacked = m_output / "unpacked" / name;
    BuildFolder(m_source / "bundles" / name, unpacked, true);
    RemoveLeftovers(unpacked);
    Path packed = m_output / "bundles" / BundleFile(name);
    Make(unpacked, {packed}, [&] {
        std::map<std::string, std::string> files;
        for (const Path& file : FilesIn(unpacked)) files[file.filename().string()] = ReadFile(file).value();
        Write(packed, MakeBundle(files));
    });
}

void ContentBuilder::BuildTableBundle() {
    Path tables = m_source / "tables";
    if (!fs::is_directory(tables)) return;
    // Checked each time, so that mistakes show until they are mended.
    BuiltTables built = BuildTables(tables);
    for (const std::string& mistake : built.mistakes) m_mistakes.push_back((tables / mistake).string());
    Path packed = m_output / "bundles" / BundleFile("DataTable");
    Make(tables, {packed}, [&] { Write(packed, MakeBundle(built.files)); });
}

// What the patcher reads first: every bundle with its version, which changes whenever the bundle does.
void ContentBuilder::WriteBundleList() {
    std::string list;
    for (auto& [name, source] : MadeIn("bundles")) {
        std::string bytes =
            ReadFile(m_output / "bundles" / name, std::numeric_limits<std::uint64_t>::max()).value();
        std::uint32_t version = SDL_crc32(0, bytes.data(), bytes.size()) >> 1;
        list += fmt::format("BundleName:{}\nVersionNumber:{}\n", name, version);
    }
    Path file = m_output / "bundles" / "bundleControlFile.txt";
    m_made.emplace(file, m_source);
    fs::create_directories(file.parent_path());
    Write(file, list);
}

// The bundles under the names by which this version of the game asks for them. Any web server that offers the
// folder is a content server, and without one the game reads it as it is.
void ContentBuilder::MakeServerFolder() {
    Folders::SetBuiltIn(m_output / "builtin");
    fs::remove_all(m_output / "server");
    fs::create_directories(m_output / "server");
    Write(PatchManager::VERSION_URL(),
          fmt::format("BundleName:buildversion\nVersionNumber:{}\n", Build::VERSION()));
    for (std::string folder :
         {PatchManager::STR_PATCH_URL(), PatchManager::STR_CONTROL_FILE_FULL_BUILD_URL()}) {
        folder.pop_back();
        fs::create_directory_symlink("../bundles", folder);
    }
}

void ContentBuilder::Make(const Path& from, const List<Path>& to, const std::function<void()>& make) {
    fs::file_time_type newest = std::max(LastChange(from), m_ownChange);
    bool fresh = true;
    for (const Path& file : to) {
        auto [other, isFirst] = m_made.emplace(file, from);
        if (!isFirst)
            return m_mistakes.push_back(
                fmt::format("{}: {} has the same name", from.string(), other->second.string()));
        fresh = fresh && fs::exists(file) && fs::last_write_time(file) >= newest;
    }
    if (fresh) return;
    try {
        fs::create_directories(to[0].parent_path());
        make();
        m_filesMade += static_cast<int>(to.size());
    } catch (const std::exception& failure) {
        m_mistakes.push_back(failure.what());
        for (const Path& file : to) fs::remove(file);
    }
}

void ContentBuilder::RemoveLeftovers(const Path& folder) {
    for (const Path& file : FilesIn(folder)) {
        if (fs::is_directory(file))
            RemoveLeftovers(file);
        else if (!m_made.contains(file))
            fs::remove(file);
    }
    if (fs::is_directory(folder) && fs::is_empty(folder)) fs::remove(folder);
}

void ContentBuilder::CheckTemplates() {
    Log::Keep();
    std::size_t known = Log::Kept().size();
    OpenContent(m_output);
    std::map<std::string, Path> sources = MadeIn("builtin"); // by the names that stand in log lines
    for (auto& [file, source] : sources) {
        if (source.extension() == ".xml")
            CheckNames(source, Assets::Load<Template>(Path(file).replace_extension().generic_string()));
    }
    Ref<Bundle> bundle;
    for (auto& [file, source] : MadeIn("unpacked")) {
        sources[file] = source;
        std::string name = Path(file).parent_path().string();
        if (!bundle || bundle->Name() != name)
            bundle = OpenBundleFile(name, m_output / "bundles" / BundleFile(name));
        if (bundle && source.extension() == ".xml")
            CheckNames(source, bundle->Load<Template>(source.stem().string()));
    }

    List<LogLine> lines = Log::Kept();
    for (std::size_t i = known; i < lines.size(); ++i) {
        const std::string& text = lines[i].text;
        std::size_t end = std::min(text.find(':'), text.size());
        auto source = sources.find(text.substr(0, end));
        m_mistakes.push_back(source == sources.end() ? text : source->second.string() + text.substr(end));
    }
}

void ContentBuilder::CheckNames(const Path& source, const Ref<Template>& window) {
    if (!window) return;
    auto complain = [&](std::string_view what, std::string_view name) {
        m_mistakes.push_back(fmt::format("{}: there is no {} {}", source.string(), what, name));
    };
    for (const Ref<CpCmd>& button : window->Root()->GetAllBelow<CpCmd>())
        if (button->UICmd != "Default" && CpCmd::GetCmdFromString(button->UICmd) == eCmd::CNT)
            complain("command", button->UICmd);
    for (const Ref<CpUIKeyWordLabel>& label : window->Root()->GetAllBelow<CpUIKeyWordLabel>())
        if (KW::Get(eLanguage::EN, label->strKeyWord) == "NONE") complain("text", label->strKeyWord);
}

std::map<std::string, fs::path> ContentBuilder::MadeIn(const char* folder) const {
    std::map<std::string, Path> made;
    for (auto& [file, source] : m_made) {
        std::string name = file.lexically_relative(m_output / folder).generic_string();
        if (!name.starts_with("..")) made[name] = source;
    }
    return made;
}
