/*
 * Compares a hash of what each output file is made from with the record of the last build, and
 * makes those that differ on all cores. Build goes in rounds: single files and figures, then the
 * bundles packed from them, then the list that reads the finished bundles. Plan notes every file
 * with its source in m_sources, by which clashes of names and leftovers are found, and queues
 * stale ones in m_planned for MakeWhatIsPlanned. What fails in making is gathered in m_mistakes.
 * CheckTemplates opens the result and needs the m_sources of a Build before it.
 */
#include "content/ContentBuilder.h"

#include "battle/presentation/CpEffectCtrl.h"
#include "content/AtOnce.h"
#include "content/AtlasPacker.h"
#include "content/BuildTables.h"
#include "content/FigureMaker.h"
#include "content/OpenContent.h"
#include "content/SoundMaker.h"
#include "content/Sources.h"
#include "core/Build.h"
#include "data/KW.h"
#include "patch/PatchManager.h"
#include "platform/anim/Clips.h"
#include "platform/app/Folders.h"
#include "platform/assets/AssetKind.h"
#include "platform/assets/Bundle.h"
#include "platform/assets/Checksum.h"
#include "platform/assets/Files.h"
#include "platform/render/Texture.h"
#include "ui/CpUIKeyWordLabel.h"
#include "ui/commands/CpCmd.h"

#include <SDL_image.h>

namespace fs = std::filesystem;

namespace {

// How sources become files of the game, by their ending; others are copied. The build names the version of
// each maker's code, so that a change to it makes its files anew.
struct Maker {
    std::string_view ending;
    // The second is empty when there is one. Only the path with the first ending goes to make,
    // which puts the other file beside it.
    std::array<std::string_view, 2> made; // one or two endings
    void (*make)(const fs::path& source, const fs::path& made);
    std::string_view version;
};
constexpr Maker Makers[] = {
    {".atlas", {".atlas", ".png"}, PackAtlas, PICTURES_VERSION},
    {".svg", {".png"}, DrawSvg, PICTURES_VERSION},
    {".png", {".png"}, CopyPng, PICTURES_VERSION},
    {".notes", {".ogg"}, MakeSound, SOUNDS_VERSION},
};

// The game knows a bundle by the name of its file without the last eight characters.
constexpr std::string_view BundleEnding = ".archive";
static_assert(BundleEnding.size() == 8);
// And it looks for bundles by names in lower case.
std::string BundleFile(std::string_view name) { return ToLower(name).append(BundleEnding); }

std::string Read(const fs::path& file, std::uint64_t greatestSize = GreatestAsset) {
    std::optional<std::string> bytes = ReadFile(file, greatestSize);
    if (!bytes) throw std::runtime_error(file.string() + " can't be read");
    return std::move(*bytes);
}

// Of a file, or of a folder with all that is in it.
std::string AllBytes(const fs::path& source) {
    if (!fs::is_directory(source)) return Read(source);
    std::string all;
    for (const fs::path& file : FilesIn(source)) {
        std::string bytes = AllBytes(file);
        // Name and length stand before the bytes, so renaming a file or moving bytes from one to
        // the next changes the whole, too.
        all += fmt::format("{}/{}/{}", file.filename().string(), bytes.size(), bytes);
    }
    return all;
}

// A picture of the right size with nothing on it.
std::unique_ptr<Asset> ReadPictureSize(const AssetSource& source) {
    // In a PNG the width stands at byte 16 and the height at 20, behind 8 bytes of signature, 4 of
    // length and 4 of name, with the highest byte first. So the picture needn't be unpacked.
    auto side = [&](std::size_t at) {
        Uint32 pixels = 0;
        std::memcpy(&pixels, source.bytes.substr(at, sizeof pixels).data(), sizeof pixels);
        return static_cast<int>(SDL_SwapBE32(pixels));
    };
    return std::make_unique<Texture>(source.name, side(16), side(20), std::vector<std::uint8_t>());
}

}

ContentBuilder::ContentBuilder(Path source, Path output)
    : m_source(std::move(source)), m_output(std::move(output)), m_record(m_output / "made.txt") {}

void ContentBuilder::Build() {
    PlanFolder(m_source / "builtin", m_output / "builtin", false);
    List<std::string> bundles;
    for (const Path& bundle : FilesIn(m_source / "bundles")) {
        bundles.push_back(bundle.filename().string());
        PlanFolder(bundle, m_output / "unpacked" / bundles.back(), true);
    }
    // May add bundles that have only figures, so it has to come before the loop that packs them.
    PlanFigures(bundles);
    MakeWhatIsPlanned();
    // Before the bundles are planned, because PlanBundle packs whatever lies in the unpacked
    // folder, old files included.
    for (const char* folder : {"builtin", "unpacked"}) RemoveLeftovers(m_output / folder);

    for (const std::string& bundle : bundles) PlanBundle(bundle);
    PlanTableBundle();
    // The list is made from the origins of the bundles and reads their bytes, so they have to be
    // finished first.
    MakeWhatIsPlanned();
    PlanBundleList();
    MakeWhatIsPlanned();
    // Only now, when the list itself has been planned; earlier it would be taken for a leftover.
    RemoveLeftovers(m_output / "bundles");
    // The origins of the last round and the leftovers that were forgotten are only in memory until
    // here.
    m_record.Save();
    MakeServerFolder();
}

// When flat, files of inner folders land directly in the target, as a bundle has no folders. Two
// of the same name then clash, which Plan reports.
void ContentBuilder::PlanFolder(const Path& from, const Path& to, bool flat) {
    for (const Path& file : FilesIn(from)) {
        Path made = to / file.filename();
        // Asked before whether it is a folder, so that a folder ending in .atlas is one source and
        // isn't walked through.
        auto maker = std::ranges::find(Makers, file.extension(), &Maker::ending);
        if (maker != std::end(Makers)) {
            List<Path> files;
            for (std::string_view ending : maker->made)
                if (!ending.empty()) files.push_back(made.replace_extension(ending));
            // The work runs after this loop has ended, so it holds copies of the paths. The maker
            // may stay a pointer, as the table lives as long as the program.
            Plan(file, files, AllBytes(file).append(maker->version), [=] { maker->make(file, files[0]); });
        } else if (fs::is_directory(file)) {
            PlanFolder(file, flat ? to : made, flat);
        } else {
            Plan(file, {made}, Read(file),
                 [=] { fs::copy_file(file, made, fs::copy_options::overwrite_existing); });
        }
    }
}

void ContentBuilder::PlanFigures(List<std::string>& bundles) {
    Path figures = m_source / "figures";
    for (FigurePlan& plan : ::PlanFigures(figures, m_output / "unpacked"))
        Plan(plan.source, std::move(plan.files), plan.origin, std::move(plan.make));
    for (const char* bundle :
         {"unit", "uitexture_icon_unit", "uitexture_skillportrait", "uitexture_unitportrait"})
        if (fs::is_directory(figures) && !bundles.Contains(bundle)) bundles.push_back(bundle);
}

void ContentBuilder::PlanBundle(const std::string& name) {
    Path unpacked = m_output / "unpacked" / name, packed = m_output / "bundles" / BundleFile(name);
    std::string origin;
    // The recorded origins stand for the contents, so no file has to be read to see whether the
    // bundle is current. A file added, renamed or taken away changes the text as well.
    for (const Path& file : FilesIn(unpacked))
        origin += fmt::format("{} {}\n", m_record.OriginOf(file), file.filename().string());
    Plan(m_source / "bundles" / name, {packed}, origin, [=] {
        std::map<std::string, std::string> files;
        for (const Path& file : FilesIn(unpacked)) files[file.filename().string()] = Read(file);
        WriteWhole(packed, MakeBundle(files));
    });
}

void ContentBuilder::PlanTableBundle() {
    Path tables = m_source / "tables", packed = m_output / "bundles" / BundleFile("DataTable");
    if (!fs::is_directory(tables)) return;
    // Read each time: mistakes show until they are mended, and what a row holds is up to the game's code.
    BuiltTables built = BuildTables(tables);
    // A mistake begins with its file within the folder, so joining both gives a full place, as in
    // "tables/ControlData.tsv:2:" and what follows.
    for (const std::string& mistake : built.mistakes) m_mistakes.push_back((tables / mistake).string());
    std::string origin;
    for (auto& [name, bytes] : built.files) origin += fmt::format("{}/{}/{}", name, bytes.size(), bytes);
    // Holds a copy of the built files, as it runs when this method has returned. Mistakes don't
    // keep the bundle from being packed.
    Plan(tables, {packed}, origin, [=] { WriteWhole(packed, MakeBundle(built.files)); });
}

// What the patcher reads first: every bundle with its version, which changes whenever the bundle does.
void ContentBuilder::PlanBundleList() {
    Path bundles = m_output / "bundles", list = bundles / "bundleControlFile.txt";
    List<std::string> names;
    std::string origin;
    // The list isn't planned yet at this point, so it doesn't name itself.
    for (auto& [name, source] : MadeIn(bundles)) {
        names.push_back(name);
        origin += fmt::format("{} {}\n", m_record.OriginOf(bundles / name), name);
    }
    Plan(m_source, {list}, origin, [=] {
        std::string lines;
        for (const std::string& name : names) {
            // Without the limit for a single asset, as a bundle holds many of them.
            std::string bytes = Read(bundles / name, std::numeric_limits<std::uint64_t>::max());
            // Dropping the lowest bit keeps the number within 2147483647, so that it fits a signed
            // int of 32 bits.
            std::uint32_t version = Checksum(bytes) >> 1;
            lines += fmt::format("BundleName:{}\nVersionNumber:{}\n", name, version);
        }
        WriteWhole(list, lines);
    });
}

// The bundles under the names by which this version of the game asks for them. Any web server that offers the
// folder is a content server, and without one the game reads it as it is.
void ContentBuilder::MakeServerFolder() {
    Folders::SetBuiltIn(m_output / "builtin");
    // Made from nothing each time. This removes the links but not the bundles they lead to.
    fs::remove_all(m_output / "server");
    fs::create_directories(m_output / "server");
    WriteWhole(PatchManager::VERSION_URL(),
               fmt::format("BundleName:buildversion\nVersionNumber:{}\n", Build::VERSION()));
    for (std::string folder :
         {PatchManager::STR_PATCH_URL(), PatchManager::STR_CONTROL_FILE_FULL_BUILD_URL()}) {
        folder.pop_back();
        // The target counts from the folder in which the link lies, so it still holds when the
        // whole output is moved.
        fs::create_directory_symlink("../bundles", folder);
    }
}

void ContentBuilder::Plan(const Path& source, List<Path> files, std::string_view origin,
                          std::function<void()> make) {
    std::string brief = BuildRecord::Short(origin);
    bool isCurrent = true;
    for (const Path& file : files) {
        // Noted even when the file is current, or RemoveLeftovers would delete it. On a clash the
        // first source keeps the name, and nothing is planned for the second.
        auto [other, isFirst] = m_sources.emplace(file, source);
        if (!isFirst)
            return m_mistakes.push_back(
                fmt::format("{}: {} has the same name", source.string(), other->second.string()));
        // One stale file is enough to make all of them anew: an atlas whose PNG is gone is packed
        // as a whole.
        isCurrent = isCurrent && m_record.OriginOf(file) == brief;
    }
    if (!isCurrent) m_planned.push_back({std::move(files), std::move(brief), std::move(make)});
}

void ContentBuilder::MakeWhatIsPlanned() {
    // Leaves an empty list for the next round.
    List<Product> products = std::exchange(m_planned, {});
    if (products.empty()) return;
    for (const Product& product : products) {
        for (const Path& file : product.files) {
            m_record.Forget(file);
            // Done here by one thread, so that the makers find their folders.
            fs::create_directories(file.parent_path());
        }
    }
    // Forget changes only the memory. The file must lose these entries before the first maker
    // runs, or a build that breaks off would leave half a file recorded as whole.
    m_record.Save();
    IMG_Init(IMG_INIT_PNG); // which isn't for several threads at once
    ForEachAtOnce(products, [](Product& product) {
        // Caught for each product, since an exception that got out would end this worker's share
        // of the list. Each thread writes only to its own product.
        try {
            product.make();
        } catch (const std::exception& failure) { product.mistake = failure.what(); }
        SDL_TLSCleanup(); // the text of an error outlives its thread otherwise
    });
    // One thread again, as the record and the mistakes have no lock.
    for (const Product& product : products) {
        if (!product.mistake.empty()) m_mistakes.push_back(product.mistake);
        for (const Path& file : product.files) {
            if (product.mistake.empty())
                m_record.SetOrigin(file, product.origin);
            else
                fs::remove(file);
        }
        if (product.mistake.empty()) m_filesMade += static_cast<int>(product.files.size());
    }
}

// Works from the inside out, so a folder whose last file goes is removed itself. Files are looked
// up by the path under which they were planned, so the folder has to begin with m_output as it did
// there.
void ContentBuilder::RemoveLeftovers(const Path& folder) {
    for (const Path& file : FilesIn(folder)) {
        if (fs::is_directory(file)) {
            RemoveLeftovers(file);
        } else if (!m_sources.contains(file)) {
            fs::remove(file);
            m_record.Forget(file);
        }
    }
    if (fs::is_directory(folder) && fs::is_empty(folder)) fs::remove(folder);
}

void ContentBuilder::CheckTemplates() {
    Log::Keep();
    // Lines from before this count are left out below, so only what the loading logs becomes a
    // mistake.
    std::size_t known = Log::Kept().size();
    // Set before anything is loaded, so that pictures give their size without being unpacked.
    RegisterAssetKind(".png", ReadPictureSize);
    OpenContent(m_output);
    std::map<std::string, Path> sources =
        MadeIn(m_output / "builtin"); // by the names that stand in log lines
    for (auto& [file, source] : sources) {
        if (source.extension() == ".xml")
            CheckNames(source, Assets::Load<Template>(Path(file).replace_extension().generic_string()));
    }
    Ref<Bundle> bundle;
    for (auto& [file, source] : MadeIn(m_output / "unpacked")) {
        sources[file] = source;
        std::string name = Path(file).parent_path().string();
        // The map is sorted by name, so the files of one bundle follow each other and it is opened
        // once for all of them.
        if (!bundle || bundle->Name() != name)
            bundle = OpenBundleFile(name, m_output / "bundles" / BundleFile(name));
        if (bundle && file.ends_with(".xml"))
            CheckNames(source, bundle->Load<Template>(Path(file).stem().string()));
    }

    List<LogLine> lines = Log::Kept();
    for (std::size_t i = known; i < lines.size(); ++i) {
        const std::string& text = lines[i].text;
        // A line begins with the name of its file up to the colon, which is exchanged for the
        // source: "effect/Hit.xml: bad" shows the path of the source before ": bad". A line with
        // no known name stays as it is.
        std::size_t end = std::min(text.find(':'), text.size());
        auto source = sources.find(text.substr(0, end));
        m_mistakes.push_back(source == sources.end() ? text : source->second.string() + text.substr(end));
    }
}

void ContentBuilder::CheckNames(const Path& source, const Ref<Template>& window) {
    if (!window) return;
    CheckEffects(source, *window);
    auto complain = [&](std::string_view what, std::string_view name) {
        m_mistakes.push_back(fmt::format("{}: there is no {} {}", source.string(), what, name));
    };
    // CNT is taken to mean that no command has this name. "Default" is let through without asking.
    for (const Ref<CpCmd>& button : window->Root()->GetAllBelow<CpCmd>())
        if (button->UICmd != "Default" && CpCmd::GetCmdFromString(button->UICmd) == eCmd::CNT)
            complain("command", button->UICmd);
    // Only the English text is looked up, and "NONE" counts as having none.
    for (const Ref<CpUIKeyWordLabel>& label : window->Root()->GetAllBelow<CpUIKeyWordLabel>())
        if (KW::Get(eLanguage::EN, label->strKeyWord) == "NONE") complain("text", label->strKeyWord);
}

// That clips and other effects call for.
void ContentBuilder::CheckEffects(const Path& source, const Template& shown) {
    // An empty name calls for nothing. Others are sought among the planned files and not on the
    // disk, so this works only after Build.
    auto check = [&](std::string_view bundle, std::string_view name, std::string_view ending) {
        if (!name.empty() &&
            !m_sources.contains(m_output / "unpacked" / bundle / fmt::format("{}{}", name, ending)))
            m_mistakes.push_back(
                fmt::format("{}: there is no {} in the bundle {}", source.string(), name, bundle));
    };
    for (const Ref<CpEffectCtrl>& effect : shown.Root()->GetAllBelow<CpEffectCtrl>()) {
        check("effect", effect->m_strStartEffect, ".xml");
        check("effect", effect->m_strEndEffect, ".xml");
    }
    for (const Ref<ClipPlayer>& clips : shown.Root()->GetAllBelow<ClipPlayer>())
        for (const Ref<Clip>& clip : clips->Clips())
            for (const Clip::Event& event : clip ? clip->Events() : List<Clip::Event>()) {
                // The argument may be of another type, and only a text can name something. The
                // operation decides whether that is an effect or a sound.
                const auto* name = std::get_if<std::string>(&event.argument);
                if (name && event.operation == "ActEvent_Effect") check("effect", *name, ".xml");
                if (name && event.operation == "ActEvent_Sound") check("Sound_Effect", *name, ".ogg");
            }
}

// Gives the sources by the names of their files within the folder. It goes by the text of the
// paths alone, so the files needn't be there yet. One that lies elsewhere begins with "..", as
// "../bundles/unit.archive" does seen from "unpacked", and is left out.
std::map<std::string, fs::path> ContentBuilder::MadeIn(const Path& folder) const {
    std::map<std::string, Path> made;
    for (auto& [file, source] : m_sources) {
        std::string name = file.lexically_relative(folder).generic_string();
        if (!name.starts_with("..")) made[name] = source;
    }
    return made;
}
