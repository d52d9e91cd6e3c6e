#pragma once

#include "core/Code.h"
#include "core/Language.h"

// A reference to a row of a game table: a hero's, an item's, a stage's numbers and texts. Rows never change
// and last as long as the program. Using none raises an error, as with every reference.

template <class T> class Row {
public:
    Row() = default;
    Row(std::nullptr_t) {}
    Row(const T* row) : m_row(row) {}

    const T* Get() const { return m_row; }
    const T* operator->() const {
        if (!m_row) [[unlikely]]
            RaiseMissing(TypeName<T>());
        return m_row;
    }
    const T& operator*() const { return *operator->(); }
    explicit operator bool() const { return m_row; }
    bool operator==(const Row&) const = default;

private:
    const T* m_row = nullptr;
};

// For rows that are not read yet.
template <std::size_t N> constexpr Array<std::string_view, N> NoCodes() {
    Array<std::string_view, N> codes;
    codes.fill(NoCode);
    return codes;
}
inline constexpr LocalText NoText = NoCodes<LanguageCount>();
