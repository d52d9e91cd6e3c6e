#pragma once

// The content server's two small files: which version of the game its content is for, and what there is. Both
// name one bundle after the other, each with a number:
//
//     BundleName:ui.archive
//     VersionNumber:12

struct CBundleEntry {
    std::string strAssetName;
    std::optional<std::string> strVersion; // none when another line follows the name

    // False, with a log line, for what is no number.
    bool ReadVersion(int& nVersion) const;
};

// Lines that begin with neither are passed over. strMark is what a name begins with.
List<CBundleEntry> ReadBundleList(std::string_view strFile, std::string_view strMark);
