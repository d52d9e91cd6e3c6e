#pragma once

#include "content/BuildRecord.h"
#include "platform/assets/Asset.h"

// Turns the sources of the game's content into what the game loads; content/README.md shows both sides. Only
// what has changed is made anew, on all cores.

class ContentBuilder {
public:
    ContentBuilder(std::filesystem::path source, std::filesystem::path output);

    void Build();
    // Reads every template that was built, as the game will, but for the pictures in it.
    void CheckTemplates();

    int FilesMade() const { return m_filesMade; }
    // One a line, with the file to be mended and, for templates and tables, its line.
    const List<std::string>& Mistakes() const { return m_mistakes; }

private:
    using Path = std::filesystem::path;

    // Files of the output that are made in one go.
    struct Product {
        List<Path> files;
        std::string origin;
        std::function<void()> make;
        std::string mistake;
    };

    void PlanFolder(const Path& from, const Path& to, bool flat);
    void PlanFigures(List<std::string>& bundles); // adds those that hold them
    void PlanBundle(const std::string& name);
    void PlanTableBundle();
    void PlanBundleList();
    // What they are made from says whether they are made anew: the source's bytes and the maker's own code.
    void Plan(const Path& source, List<Path> files, std::string_view origin, std::function<void()> make);
    void MakeWhatIsPlanned();

    void MakeServerFolder();
    // Of commands and texts, which the template's fields take as they are.
    void CheckNames(const Path& source, const Ref<Template>& window);
    void RemoveLeftovers(const Path& folder);
    // The files made in a folder of the output, with their sources.
    std::map<std::string, Path> MadeIn(const Path& folder) const;

    Path m_source;
    Path m_output;
    BuildRecord m_record;
    std::map<Path, Path> m_sources; // of every file of the output
    List<Product> m_planned;        // those that aren't what they should be
    List<std::string> m_mistakes;
    int m_filesMade = 0;
};
