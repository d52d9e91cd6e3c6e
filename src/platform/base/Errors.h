#pragma once

// What goes wrong inside one callback: a missing thing was used, or an index lies outside its list.
// Nobody catches these by hand; Guard does, and the game goes on.

struct Missing : std::runtime_error {
    using runtime_error::runtime_error;
};

struct OutOfRange : std::runtime_error {
    using runtime_error::runtime_error;
};

[[noreturn]] void RaiseMissing(std::string_view typeName);
[[noreturn]] void RaiseOutOfRange(std::int64_t index, std::size_t size);

// The name of a type as it stands in the code, for logs and for finding components by name.
template <class T> constexpr std::string_view TypeName() {
    constexpr std::string_view text = __PRETTY_FUNCTION__;
    constexpr std::size_t begin = text.find("T = ") + 4;
    constexpr std::size_t end = text.find_first_of(";]", begin);
    constexpr std::string_view name = text.substr(begin, end - begin);
    constexpr std::string_view unnamed = "{anonymous}::";
    return name.starts_with(unnamed) ? name.substr(unnamed.size()) : name;
}
