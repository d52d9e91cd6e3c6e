/*
 * Compiles regular expressions with RE2 and keeps the results by their text, faulty ones as null.
 * A Pattern shares ownership of its compiled expression, so it stays usable after the store is
 * emptied.
 */
#include "platform/base/Pattern.h"

#include "platform/base/Text.h"

#include <re2/re2.h>

namespace {

using Compiled = std::shared_ptr<const re2::RE2>;

Compiled Compile(std::string_view expression) {
    re2::RE2::Options options;
    options.set_case_sensitive(false);
    options.set_log_errors(false);
    options.set_max_mem(1 << 20);
    auto compiled =
        std::make_shared<const re2::RE2>(re2::StringPiece(expression.data(), expression.size()), options);
    // An empty expression would compile and match every text, so it counts as faulty.
    if (compiled->ok() && !expression.empty()) return compiled;
    Log::Warn(fmt::format("pattern \"{}\" matches nothing: {}", expression,
                          expression.empty() ? "it is empty" : compiled->error()));
    return nullptr;
}

const Compiled& Find(std::string_view expression) {
    static Map<std::string, Compiled> known;
    if (const Compiled* found = known.Find(expression)) return *found;
    // More than all tables hold: somebody makes up patterns, which must not fill the memory.
    if (known.size() >= 20'000) known.clear();
    // A null is stored too, so a faulty expression is not compiled and logged again while it is
    // known.
    return known.emplace(expression, Compile(expression)).first->second;
}

re2::StringPiece Piece(std::string_view text) { return {text.data(), text.size()}; }

}

Pattern::Pattern(std::string_view expression) : m_compiled(Find(expression)) {}

bool Pattern::IsIn(std::string_view text) const {
    return m_compiled && re2::RE2::PartialMatch(Piece(text), *m_compiled);
}

std::string Pattern::Replace(std::string_view text, std::string_view by) const {
    std::string replaced(text);
    // RE2 reads \1 in the replacement as a group; doubled backslashes come out as plain ones.
    if (m_compiled) re2::RE2::GlobalReplace(&replaced, *m_compiled, ::Replace(by, "\\", "\\\\"));
    return replaced;
}
