/*
 * Reads and replaces whole files, keeping apart a missing file, a damaged one and one that can't
 * be examined. Look makes this distinction, and both Read and SetAside build on it. Write fills a
 * neighbouring file first and renames it over the old one only when its bytes are on the disk.
 * Failures that leave the content unknown are thrown, so that no caller takes them for an absent
 * file.
 */
#include "platform/app/KeptFile.h"

#include <fcntl.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {

struct CloseFile {
    void operator()(std::FILE* file) const { std::fclose(file); }
};
using File = std::unique_ptr<std::FILE, CloseFile>;

std::string Reason() { return std::error_code(errno, std::generic_category()).message(); }

File Create(const fs::path& file) {
    // Truncation clears what an interrupted write may have left under this name.
    int opened = open(file.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, S_IRUSR | S_IWUSR);
    return File(opened < 0 ? nullptr : fdopen(opened, "wb"));
}

bool WriteAll(const File& file, std::string_view bytes) {
    // fflush hands the bytes from the program to the system, and fsync from there to the disk.
    // Without the second, a power cut after the rename could leave the new name without its
    // content.
    return file && std::fwrite(bytes.data(), 1, bytes.size(), file.get()) == bytes.size() &&
           std::fflush(file.get()) == 0 && fsync(fileno(file.get())) == 0;
}

}

KeptFile::Unreadable::Unreadable(const fs::path& file, std::string_view why)
    : runtime_error(fmt::format("{} can't be read, and stays as it is: {}", file.string(), why)) {}

KeptFile::State KeptFile::Look(const fs::path& file, std::uintmax_t greatestSize) {
    std::error_code failure;
    fs::file_type type = fs::status(file, failure).type();
    // Has to come before the test of failure, because status may report a missing file there as
    // well.
    if (type == fs::file_type::not_found) return State::Absent;
    // A folder gets size 0 and no failure, and so counts as damaged, not as unreadable.
    std::uintmax_t size = type == fs::file_type::regular ? fs::file_size(file, failure) : 0;
    if (failure) throw Unreadable(file, failure.message());
    return type == fs::file_type::regular && size <= greatestSize ? State::Sound : State::Damaged;
}

std::optional<std::string> KeptFile::Read(const fs::path& file, std::uintmax_t greatestSize) {
    State state = Look(file, greatestSize);
    if (state == State::Absent) return {};
    std::string bytes;
    if (state == State::Damaged) return bytes;
    File stream(std::fopen(file.c_str(), "rbe"));
    if (!stream) throw Unreadable(file, Reason());
    std::array<char, 1 << 16> part;
    while (std::size_t size = std::fread(part.data(), 1, part.size(), stream.get()))
        bytes.append(part.data(), size);
    // fread returns 0 at the end and on an error alike; only this tells them apart, and a partly
    // read file is never returned.
    if (std::ferror(stream.get())) throw Unreadable(file, Reason());
    return bytes;
}

void KeptFile::Write(const fs::path& file, std::string_view bytes) {
    std::error_code failure;
    // A failure here needs no check, as creating the file below then fails too.
    fs::create_directories(file.parent_path(), failure);
    fs::path part = file.string() + ".part";
    if (!WriteAll(Create(part), bytes)) {
        // Taken before the removal, which can change errno.
        std::string reason = Reason();
        fs::remove(part, failure);
        throw std::runtime_error(fmt::format("{} can't be written: {}", file.string(), reason));
    }
    // Both names are in the same folder, so the rename replaces the old file in one step.
    fs::rename(part, file);
}

fs::path KeptFile::SetAside(const fs::path& file, std::initializer_list<std::string_view> endings) {
    fs::path aside;
    int number = 0;
    // Takes the first free number: if "save.1" exists, "save" becomes "save.2" and its "save.key"
    // becomes "save.2.key". The size limit of 0 doesn't matter, since only Absent ends the search.
    do aside = fmt::format("{}.{}", file.string(), ++number);
    while (Look(aside, 0) != State::Absent);
    fs::rename(file, aside);
    for (std::string_view ending : endings) {
        std::error_code absent;
        fs::rename(file.string().append(ending), aside.string().append(ending), absent);
    }
    return aside;
}
