#pragma once

// Puts a folder of small PNG and SVG pictures into one, a PNG file beside the atlas, which says where each of
// them lies. A line "Frame 12 8 12 8" in the folder's borders.txt keeps so much of a picture unstretched
// on the left, top, right and bottom; "Frame 12" means all four sides.

// Raises when a picture can't be read or they don't fit into one.
void PackAtlas(const std::filesystem::path& folder, const std::filesystem::path& atlas);

// Pictures that are drawn on the way instead of lying in a folder. Empty edges are cut off them.
struct Drawing {
    std::string name, svg;
    Rect area{}; // what is left of it, in units of the SVG from its upper left
};
void PackDrawings(List<Drawing>& drawings, const std::filesystem::path& atlas);

// An SVG picture as a PNG file. Raises when it can't be read.
void DrawSvg(const std::filesystem::path& svg, const std::filesystem::path& png);
// With a lean its sides are cut as those of a leaning card, which go so many pixels to the left.
void DrawSvgText(const std::string& svg, const std::filesystem::path& png, int lean = 0);
// The part of it where something is drawn, from its upper left.
Rect DrawnPartOf(const std::string& svg);
// One that is a PNG file already.
void CopyPng(const std::filesystem::path& from, const std::filesystem::path& to);
