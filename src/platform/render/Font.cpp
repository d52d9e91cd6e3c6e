/*
 * Reads font assets, measures letters and keeps their pictures for labels. Measure adds up Advance
 * letter by letter, Advance adds Closer between two Latin letters, and both ask the FontFile that
 * FileFor picks. What a file answered stays in Known, which exists only when the font has files,
 * so m_files must be checked before m_known is touched. Widths last as long as the font, while
 * pictures are dropped once PagesVersion changes.
 */
#include "platform/render/Font.h"

#include "platform/assets/AssetKind.h"
#include "platform/assets/Assets.h"
#include "platform/base/ReadValue.h"
#include "platform/render/FontFile.h"
#include "platform/render/LetterPages.h"

namespace {

constexpr float AdvanceWithoutFiles = 0.5f;
// Letters are a little smaller than their line, so that lines don't touch; the tall Chinese and Korean ones
// stand in its middle.
constexpr float LetterSize = 0.9f;
constexpr float BaseLine = 0.84f;

constexpr std::size_t Plain = 0x10000; // characters that have a place in the tables of their own
constexpr std::size_t Latin = 128;

bool IsLatinLetter(char32_t character) {
    return character < Latin && (character | 0x20) >= 'a' && (character | 0x20) <= 'z';
}

// "NotoSansCJK-Bold.ttc 1": a file, and which of its faces. None when there is no such file.
std::shared_ptr<FontFile> FindFile(std::string_view line, const AssetSource& source) {
    int face = 0;
    std::size_t blank = line.rfind(' ');
    std::string_view name = line;
    // Without a number after the last blank the whole line is the name, so names may contain
    // blanks.
    if (blank != std::string_view::npos && ReadValue(line.substr(blank), face))
        name = Trimmed(line.substr(0, blank));
    if (std::optional<std::string> bytes = source.beside(name))
        return std::make_shared<FontFile>(std::string(name), face, std::move(*bytes));
    return FontFile::Installed(name, face);
}

std::unique_ptr<Asset> ReadFont(const AssetSource& source) {
    constexpr std::string_view pictures = "pictures ";
    List<std::shared_ptr<FontFile>> files;
    List<Ref<Atlas>> atlases;
    for (const std::string& text : SplitLines(source.bytes)) {
        std::string_view line = Trimmed(text);
        if (line.empty() || line.starts_with('#')) continue;
        if (line.starts_with(pictures)) {
            atlases.push_back(As<Atlas>(AssetForField(Trimmed(line.substr(pictures.size())), IsKind<Atlas>)));
            // A missing atlas fails the whole font, while a missing font file costs only a
            // warning.
            if (!atlases.back()) throw std::runtime_error(fmt::format("there are no {}", line));
        } else if (auto file = FindFile(line, source)) {
            files.push_back(file);
        } else {
            Log::Warn(fmt::format("Font {}: there is no file {}", source.name, line));
        }
    }
    auto font = std::make_unique<Font>(source.name, std::move(files));
    for (const Ref<Atlas>& atlas : atlases) {
        for (const auto& [name, picture] : atlas->Pictures()) font->AddPicture(name, atlas, name);
    }
    return font;
}
ASSET_KIND(".font", ReadFont)

}

struct Font::Known {
    // -1 means not measured yet; 0 is a valid width.
    std::vector<float> advances = std::vector<float>(Plain, -1);
    // The difference may be negative, so the largest float, not -1, marks a pair that isn't
    // measured yet.
    std::vector<float> closer = std::vector<float>(Latin * Latin, std::numeric_limits<float>::max());
    std::unordered_map<std::uint32_t, float> rareAdvances;
    Map<std::string, std::uint32_t> marked; // numbers for letters with marks, beyond those of all characters
    std::unordered_map<std::uint64_t, TextPicture> pictures;
    std::uint32_t pagesVersion = 0;

    std::uint32_t NumberOf(const Letter& letter) {
        if (!letter.hasMarks) return letter.character;
        if (std::uint32_t* number = marked.Find(letter.text)) return *number;
        // 0x10FFFF is the last Unicode character. The first letter with marks gets 0x110000, the
        // next 0x110001; entries must not be removed one by one, or numbers would repeat.
        auto number = static_cast<std::uint32_t>(0x110000 + marked.size());
        return marked[std::string(letter.text)] = number;
    }
};

Font::Font(std::string name, List<std::shared_ptr<FontFile>> files)
    : Asset(std::move(name)), m_files(std::move(files)) {
    if (!m_files.empty()) m_known = std::make_unique<Known>();
}

Font::~Font() = default;

Ref<Font> Font::Standard() {
    static Ref<Font> standard = Assets::Load<Font>("Fonts/Standard");
    static auto& withoutFiles = *new Font("Standard");
    return standard ? standard : Ref<Font>(&withoutFiles);
}

FontFile& Font::FileFor(const Letter& letter) const {
    auto has = [&](const std::shared_ptr<FontFile>& file) { return file->Has(letter.character); };
    auto found = std::find_if(m_files.begin(), m_files.end(), has);
    // When no file has the letter, the first one stands in. front() needs at least one file, which
    // Advance and Draw check before they come here.
    return found == m_files.end() ? *m_files.front() : **found;
}

float Font::Advance(const Letter& letter, const Letter& before) const {
    if (m_files.empty()) return AdvanceWithoutFiles;
    std::uint32_t number = m_known->NumberOf(letter);
    float& advance = number < Plain ? m_known->advances[number]
                                    : m_known->rareAdvances.try_emplace(number, -1).first->second;
    if (advance < 0) advance = std::max(FileFor(letter).Advance(std::string(letter.text)), 0.0f) * LetterSize;
    if (letter.hasMarks || !IsLatinLetter(letter.character) || !IsLatinLetter(before.character))
        return advance;
    return advance + Closer(before.character, letter.character);
}

// Pairs such as "AV" and "To" stand closer than their letters alone would.
float Font::Closer(char32_t before, char32_t character) const {
    // Advance lets only Latin letters through, so the index stays inside the table: "AV" is 65 *
    // 128 + 86 = 8406.
    float& closer = m_known->closer[before * Latin + character];
    if (closer == std::numeric_limits<float>::max()) {
        FontFile& file = FileFor({.character = character});
        std::string first(1, static_cast<char>(before)), second(1, static_cast<char>(character));
        // With 1.2 for the pair and 0.7 and 0.6 for its letters alone, this gives (1.2 - 0.7 -
        // 0.6) * 0.9 = -0.09. All three are measured in the second letter's file, or the
        // difference would mean nothing.
        closer = (file.Advance(first + second) - file.Advance(first) - file.Advance(second)) * LetterSize;
    }
    return closer;
}

float Font::Measure(std::string_view text, float size) const {
    float width = 0;
    for (Letter before; !text.empty();) {
        Letter letter = TakeLetter(text);
        width += Advance(letter, before);
        before = letter;
    }
    return width * size;
}

TextPicture Font::Draw(const Letter& letter, int pixels, int outline) const {
    if (m_files.empty() || letter.IsBlank()) return {};
    // The areas kept here point into pages that may hold other letters by now, so each picture
    // must be drawn again.
    if (m_known->pagesVersion != PagesVersion()) m_known->pictures.clear();
    m_known->pagesVersion = PagesVersion();

    // The number takes the upper 32 bits, the size 24 and the outline 8: an "A" at 40 pixels with
    // outline 2 has 65 above and 40 * 256 + 2 = 10242 below.
    std::uint64_t key = static_cast<std::uint64_t>(m_known->NumberOf(letter)) << 32 |
                        static_cast<std::uint64_t>(pixels & 0xFFFFFF) << 8 | (outline & 0xFF);
    auto [known, isNew] = m_known->pictures.try_emplace(key);
    if (isNew) {
        int size = std::max(ToWhole<int>(std::round(static_cast<float>(pixels) * LetterSize)), 1);
        FontFile::Picture picture = FileFor(letter).Draw(letter, size, outline);
        known->second = LetterPages::Add(picture.width, picture.height, picture.pixels);
        // picture.y counts from the base line, negative above it. At 40 pixels the base line is at
        // round(33.6) = 34, so a y of -26 puts the picture 8 below the line's upper edge.
        known->second.offset = {picture.x, std::round(BaseLine * static_cast<float>(pixels)) +
                                               static_cast<float>(picture.y)};
    }
    return known->second;
}

bool Font::HasGlyph(char16_t unit) const {
    return std::any_of(m_files.begin(), m_files.end(),
                       [&](const std::shared_ptr<FontFile>& file) { return file->Has(unit); });
}

void Font::AddPicture(std::string sequence, Ref<Atlas> atlas, std::string picture) {
    if (sequence.empty()) return;
    // Inserting before the first shorter one keeps the longest in front, so "12" is tried before
    // "1"; of equal texts the first added wins.
    auto shorter = std::find_if(m_sequences.begin(), m_sequences.end(),
                                [&](const Sequence& known) { return known.text.size() < sequence.size(); });
    m_sequences.insert(shorter, {std::move(sequence), std::move(atlas), std::move(picture)});
}

const Font::Sequence* Font::SequenceAt(std::string_view text) const {
    for (const Sequence& sequence : m_sequences) {
        if (text.starts_with(sequence.text)) return &sequence;
    }
    return nullptr;
}
