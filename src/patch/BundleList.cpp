/*
 * Picks the bundle names and their versions out of the text of a list, in the order of its lines.
 */
#include "patch/BundleList.h"

#include "platform/base/ReadValue.h"

bool CBundleEntry::ReadVersion(int& nVersion) const {
    // value() throws when there is no version, so the caller has to ask strVersion first.
    if (ReadValue(strVersion.value(), nVersion)) return true;
    Log::Warn(fmt::format("{}: \"{}\" is no version", strAssetName, *strVersion));
    return false;
}

List<CBundleEntry> ReadBundleList(std::string_view strFile, std::string_view strMark) {
    constexpr std::string_view name = "BundleName:", number = "VersionNumber:";
    List<CBundleEntry> entries;
    List<std::string> lines = SplitLines(strFile);
    for (std::size_t i = 0; i < lines.size(); ++i) {
        if (!lines[i].starts_with(strMark)) continue;
        // The cut is always as long as "BundleName:", whatever strMark is; min keeps substr from
        // throwing on a shorter line, which gives an empty name.
        CBundleEntry& entry = entries.emplace_back(lines[i].substr(std::min(name.size(), lines[i].size())));
        // Whatever it is, the next line is no name.
        if (++i < lines.size() && lines[i].starts_with(number))
            entry.strVersion = lines[i].substr(number.size());
    }
    return entries;
}
