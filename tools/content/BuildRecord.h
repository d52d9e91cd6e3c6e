#pragma once

// Remembers what each file of a build was made from, so that the next build makes only what has changed.

class BuildRecord {
public:
    using Path = std::filesystem::path;

    // Goes on where the last build ended.
    explicit BuildRecord(Path file);
    void Save() const;

    // What a file was made from, as a short text that is another one for anything else; empty for a file that
    // isn't there or wasn't finished.
    std::string OriginOf(const Path& made) const;
    void SetOrigin(const Path& made, std::string origin) { m_origins[made] = std::move(origin); }
    // Before it is made anew: when that breaks off, the next build doesn't take the rest for the whole.
    void Forget(const Path& made) { m_origins.erase(made); }

    static std::string Short(std::string_view origin);

private:
    Path m_file;
    std::map<Path, std::string> m_origins;
};
