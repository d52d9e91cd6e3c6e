#pragma once

#include "platform/assets/Asset.h"

// Turns the sources of the game's content into what the game loads; content/README.md shows both sides. Only
// what has changed is made anew.

class ContentBuilder {
public:
    // What was made before the builder's own last change is made anew.
    ContentBuilder(std::filesystem::path source, std::filesystem::path output,
                   std::filesystem::file_time_type ownChange = std::filesystem::file_time_type::min());

    void Build();
    // Reads every template that was built, as the game will.
    void CheckTemplates();

    int FilesMade() const { return m_filesMade; }
    // One a line, with the file to be mended and, for templates and tables, its line.
    const List<std::string>& Mistakes() const { return m_mistakes; }

private:
    using Path = std::filesystem::path;

    void BuildFolder(const Path& from, const Path& to, bool flat);
    void BuildBundle(const std::string& name);
    void BuildTableBundle();
    void WriteBundleList();
    void MakeServerFolder();
    // Of commands and texts, which the template's fields take as they are.
    void CheckNames(const Path& source, const Ref<Template>& window);
    void RemoveLeftovers(const Path& folder);
    // The files made in a folder of the output, with their sources.
    std::map<std::string, Path> MadeIn(const char* folder) const;
    void Make(const Path& from, const List<Path>& to, const std::function<void()>& make);

    Path m_source;
    Path m_output;
    std::filesystem::file_time_type m_ownChange;
    std::map<Path, Path> m_made; // every file of the output, with its source
    List<std::string> m_mistakes;
    int m_filesMade = 0;
};
