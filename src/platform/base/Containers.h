#pragma once

#include "platform/base/Errors.h"

// The game's lists, arrays and dictionaries. An index may be a number or an enumeration, and one that lies
// outside raises an error instead of reading what isn't there.

template <class I>
concept Index = std::is_enum_v<I> || std::convertible_to<I, std::int64_t>;

template <Index I> constexpr std::size_t CheckedIndex(const I& index, std::size_t size) {
    std::int64_t at = 0;
    if constexpr (std::is_enum_v<I>)
        at = static_cast<std::int64_t>(index);
    else
        at = static_cast<std::int64_t>(
            static_cast<std::conditional_t<std::is_arithmetic_v<I>, I, std::int64_t>>(index));
    if (at < 0 || static_cast<std::size_t>(at) >= size) [[unlikely]]
        RaiseOutOfRange(at, size);
    return static_cast<std::size_t>(at);
}

template <class T> class List : public std::vector<T> {
public:
    using std::vector<T>::vector;

    template <Index I> decltype(auto) operator[](const I& index) {
        return std::vector<T>::operator[](CheckedIndex(index, this->size()));
    }
    template <Index I> decltype(auto) operator[](const I& index) const {
        return std::vector<T>::operator[](CheckedIndex(index, this->size()));
    }

    bool Contains(const T& value) const {
        return std::find(this->begin(), this->end(), value) != this->end();
    }
    // Takes the first equal entry out; false when there was none.
    bool Remove(const T& value) {
        auto found = std::find(this->begin(), this->end(), value);
        if (found == this->end()) return false;
        this->erase(found);
        return true;
    }
};

template <class T, std::size_t N> struct Array : std::array<T, N> {
    template <Index I> constexpr T& operator[](const I& index) {
        return std::array<T, N>::operator[](CheckedIndex(index, N));
    }
    template <Index I> constexpr const T& operator[](const I& index) const {
        return std::array<T, N>::operator[](CheckedIndex(index, N));
    }
};

// Looks texts up by any kind of text without making a copy.
struct KeyHash {
    using is_transparent = void;
    template <class K> std::size_t operator()(const K& key) const {
        if constexpr (std::convertible_to<K, std::string_view>)
            return std::hash<std::string_view>{}(key);
        else
            return std::hash<K>{}(key);
    }
};

template <class K, class V> class Map : public std::unordered_map<K, V, KeyHash, std::equal_to<>> {
public:
    using std::unordered_map<K, V, KeyHash, std::equal_to<>>::unordered_map;

    // The value under a key, or null.
    template <class Key> V* Find(const Key& key) {
        auto found = this->find(key);
        return found == this->end() ? nullptr : &found->second;
    }
    template <class Key> const V* Find(const Key& key) const {
        auto found = this->find(key);
        return found == this->end() ? nullptr : &found->second;
    }
};
