#pragma once

namespace re2 {
class RE2;
}

// A regular expression, as the table of banned words holds them. It is searched for anywhere in a text and
// minds no case, in any script.
//
//     if (Pattern(row->strID).IsIn(strName)) …
//     strChat = Pattern(strWord).Replace(strChat, std::string(Len16(strWord), '*'));
//
// Each is compiled once. An empty or faulty one is logged and is in no text.

class Pattern {
public:
    explicit Pattern(std::string_view expression);

    bool IsIn(std::string_view text) const;
    // Every place where it stands.
    std::string Replace(std::string_view text, std::string_view by) const;

private:
    std::shared_ptr<const re2::RE2> m_compiled; // null when faulty
};
