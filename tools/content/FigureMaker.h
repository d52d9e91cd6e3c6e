#pragma once

// Heroes, pets and monsters are paper figures, put together from shared parts and a palette;
// content/README.md shows how. A figure becomes an atlas with a picture for each of its joints, a template
// for each of its grades, and the portraits that windows show of it.

struct FigurePlan {
    std::filesystem::path source;
    List<std::filesystem::path> files; // that are made of it, in folders called like their bundles
    std::string origin;                // everything that they are made from
    std::function<void()> make;        // raises when something is wrong with it
};

// None for a folder that isn't there. Raises when a file can't be read.
List<FigurePlan> PlanFigures(const std::filesystem::path& figures, const std::filesystem::path& bundles);
