/*
 * Lists a folder's entries in sorted order and writes bytes to a file.
 */
#include "content/Sources.h"

#include <fstream>

static bool IsHidden(const std::filesystem::path& file) {
    std::string name = file.filename().string();
    return name.starts_with('.') || name.ends_with('~');
}

List<std::filesystem::path> FilesIn(const std::filesystem::path& folder) {
    List<std::filesystem::path> files;
    // A folder that isn't there gives an empty list.
    if (!std::filesystem::is_directory(folder)) return files;
    for (auto& file : std::filesystem::directory_iterator(folder))
        if (!IsHidden(file)) files.push_back(file);
    std::sort(files.begin(), files.end());
    return files;
}

void WriteWhole(const std::filesystem::path& file, std::string_view bytes) {
    std::ofstream stream(file, std::ios::binary);
    // Without the flush, bytes still in the buffer would fail only in the destructor, which raises
    // nothing.
    if (!stream.write(bytes.data(), std::ssize(bytes)).flush())
        throw std::runtime_error(file.string() + " can't be written");
}
