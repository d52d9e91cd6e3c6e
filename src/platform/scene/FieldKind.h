#pragma once

#include "platform/base/ReadValue.h"

// How a template fills one kind of component field, and how a copy turns its references towards its own
// parts.

class Object;
class Component;
class Asset;

struct FieldKind {
    // From an attribute's text; false when the text doesn't fit.
    bool (*read)(void* field, std::string_view text) = nullptr;
    // From the child that bears the field's name; false when the child lacks what the field expects.
    bool (*bind)(void* field, Object& child) = nullptr;
    // References to parts of the template become references to the same parts of the copy being made.
    void (*redirect)(void* field) = nullptr;

    // Null for a type that no template can fill.
    template <class T> static const FieldKind* Of();
};

// The part of the copy that corresponds to a part of the original; the part itself when it isn't copied.
Object* CopiedPart(Object* original);
Component* CopiedPart(Component* original);

// The object itself, or its component of this type. Defined in Object.h.
template <class T> Ref<T> PartOn(Object& object);

// An asset by its built-in path, as any kind.
Ref<Asset> AssetForField(std::string_view path);

template <class T> struct FieldKindOf {
    static constexpr bool known = requires(std::string_view text, T& value) { ReadValue(text, value); };
    static constexpr FieldKind Make() {
        if constexpr (known)
            return {.read = [](void* field, std::string_view text) {
                return ReadValue(text, *static_cast<T*>(field));
            }};
        else
            return {};
    }
};

template <class T> struct FieldKindOf<Ref<T>> {
    static constexpr bool known = true;
    static Ref<T>& In(void* field) { return *static_cast<Ref<T>*>(field); }

    static constexpr FieldKind Make() {
        if constexpr (std::derived_from<T, Asset>) {
            return {.read = [](void* field, std::string_view path) {
                In(field) = As<T>(AssetForField(path));
                return static_cast<bool>(In(field));
            }};
        } else {
            return {.bind =
                        [](void* field, Object& child) {
                            In(field) = PartOn<T>(child);
                            return static_cast<bool>(In(field));
                        },
                    .redirect =
                        [](void* field) {
                            if (In(field)) In(field) = static_cast<T*>(CopiedPart(In(field).Get()));
                        }};
        }
    }
};

// A list grows by each child that bears its name; a fixed array fills its first free place.
template <class T> struct FieldKindOf<List<T>> {
    static constexpr bool known = FieldKindOf<T>::known;
    static constexpr FieldKind one = FieldKindOf<T>::Make();
    static List<T>& In(void* field) { return *static_cast<List<T>*>(field); }

    static constexpr FieldKind Make() {
        FieldKind kind;
        if (one.read)
            kind.read = [](void* field, std::string_view text) {
                List<T> values;
                while (!text.empty()) {
                    std::size_t end = std::min(text.find(','), text.size());
                    if (!one.read(&values.emplace_back(), Trimmed(text.substr(0, end)))) return false;
                    text.remove_prefix(std::min(end + 1, text.size()));
                }
                In(field) = std::move(values);
                return true;
            };
        if (one.bind)
            kind.bind = [](void* field, Object& child) { return one.bind(&In(field).emplace_back(), child); };
        if (one.redirect)
            kind.redirect = [](void* field) {
                for (T& value : In(field)) one.redirect(&value);
            };
        return kind;
    }
};

template <class T, std::size_t N> struct FieldKindOf<Array<Ref<T>, N>> {
    static constexpr bool known = true;
    static constexpr FieldKind one = FieldKindOf<Ref<T>>::Make();
    static Array<Ref<T>, N>& In(void* field) { return *static_cast<Array<Ref<T>, N>*>(field); }

    static constexpr FieldKind Make() {
        FieldKind kind;
        if (one.bind)
            kind.bind = [](void* field, Object& child) {
                for (Ref<T>& place : In(field)) {
                    if (!place) return one.bind(&place, child);
                }
                return false;
            };
        if (one.redirect)
            kind.redirect = [](void* field) {
                for (Ref<T>& value : In(field)) one.redirect(&value);
            };
        return kind;
    }
};

template <class T> const FieldKind* FieldKind::Of() {
    if constexpr (FieldKindOf<T>::known) {
        static constexpr FieldKind kind = FieldKindOf<T>::Make();
        return &kind;
    } else {
        return nullptr;
    }
}
