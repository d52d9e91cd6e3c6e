#pragma once

#include "platform/assets/AssetKind.h"
#include "platform/base/ReadValue.h"

// How a template fills one kind of component field, and how a copy turns its references towards its own
// parts.

class Object;
class Component;
struct FieldKind;

struct FieldPlace {
    void* field = nullptr;
    const FieldKind* kind = nullptr;
};

struct FieldKind {
    // From an attribute's text; false when the text doesn't fit.
    bool (*read)(void* field, std::string_view text) = nullptr;
    // From the child that bears the field's name; false when the child lacks what the field expects.
    bool (*bind)(void* field, Object& child) = nullptr;
    // How many children it takes, and what each of them must carry.
    int places = 1;
    std::string_view expects;
    // References to parts of the template become references to the same parts of the copy being made.
    void (*redirect)(void* field) = nullptr;
    // How many such references it holds.
    int (*countReferences)(void* field) = nullptr;

    // For a record, a struct with FIELDS that gathers the parts of one row or block: the one at this place,
    // null behind the last, and its field of a name.
    void* (*record)(void* field, int place) = nullptr;
    FieldPlace (*fieldOf)(void* record, std::string_view name) = nullptr;

    // Null for a type that no template can fill.
    template <class T> static const FieldKind* Of();
};

// Templates may leave out a leading m_.
inline bool IsFieldName(std::string_view field, std::string_view name) {
    return field == name || (field.starts_with("m_") && field.substr(2) == name);
}

// The part of the copy that corresponds to a part of the original; the part itself when it isn't copied.
Object* CopiedPart(Object* original);
Component* CopiedPart(Component* original);

// The object itself, or its component of this type. Defined in Object.h.
template <class T> Ref<T> PartOn(Object& object);

template <class T>
concept Record = std::is_class_v<T> && HasFields<T> && !std::derived_from<T, Referable>;

// Each says which of the three ways there are to fill it.
template <class T> struct FieldKindOf {
    static constexpr bool reads = requires(std::string_view text, T& value) { ReadValue(text, value); };
    static constexpr bool binds = false;
    static constexpr bool isRecord = !reads && Record<T>;
    static T& In(void* field) { return *static_cast<T*>(field); }

    static constexpr FieldKind Make() {
        FieldKind kind;
        if constexpr (reads) {
            kind.read = [](void* field, std::string_view text) { return ReadValue(text, In(field)); };
        }
        if constexpr (isRecord) {
            kind.redirect = [](void* field) {
                In(field).VisitFields([]<class F>(std::string_view, F& part) {
                    const FieldKind* partKind = FieldKind::Of<F>();
                    if (partKind && partKind->redirect) partKind->redirect(&part);
                });
            };
            kind.countReferences = [](void* field) {
                int count = 0;
                In(field).VisitFields([&]<class F>(std::string_view, F& part) {
                    const FieldKind* partKind = FieldKind::Of<F>();
                    if (partKind && partKind->redirect) count += partKind->countReferences(&part);
                });
                return count;
            };
            kind.record = [](void* field, int place) { return place == 0 ? field : nullptr; };
            kind.fieldOf = [](void* record, std::string_view name) {
                FieldPlace found;
                In(record).VisitFields([&]<class F>(std::string_view part, F& field) {
                    if (IsFieldName(part, name)) found = {&field, FieldKind::Of<F>()};
                });
                return found;
            };
        }
        return kind;
    }
};

template <class T> struct FieldKindOf<Ref<T>> {
    static constexpr bool reads = std::derived_from<T, Asset>;
    static constexpr bool binds = !reads;
    static constexpr bool isRecord = false;
    static Ref<T>& In(void* field) { return *static_cast<Ref<T>*>(field); }

    static constexpr FieldKind Make() {
        FieldKind kind;
        kind.expects = TypeName<T>();
        if constexpr (reads) {
            kind.read = [](void* field, std::string_view path) {
                In(field) = As<T>(AssetForField(path, IsKind<T>));
                return static_cast<bool>(In(field));
            };
        } else {
            kind.bind = [](void* field, Object& child) {
                In(field) = PartOn<T>(child);
                return static_cast<bool>(In(field));
            };
            kind.redirect = [](void* field) {
                if (In(field)) In(field) = static_cast<T*>(CopiedPart(In(field).Get()));
            };
            kind.countReferences = [](void* field) { return In(field) ? 1 : 0; };
        }
        return kind;
    }
};

// What lists and arrays have in common: they are filled the way that their entries are.
template <class T, class Entries> struct ManyFieldKind {
    using Entry = FieldKindOf<T>;
    static constexpr bool reads = Entry::reads;
    static constexpr bool binds = Entry::binds;
    static constexpr FieldKind one = Entry::Make();
    static Entries& In(void* field) { return *static_cast<Entries*>(field); }

    static constexpr FieldKind Make(int places) {
        FieldKind kind;
        kind.places = places;
        kind.expects = one.expects;
        if constexpr (binds || Entry::isRecord) {
            kind.redirect = [](void* field) {
                for (T& entry : In(field)) one.redirect(&entry);
            };
            kind.countReferences = [](void* field) {
                int count = 0;
                for (T& entry : In(field)) count += one.countReferences(&entry);
                return count;
            };
        }
        return kind;
    }

    // Values with commas between them, each for the next place; false when one doesn't fit or finds no place.
    template <class NextPlace> static bool ReadEach(std::string_view text, const NextPlace& nextPlace) {
        while (!text.empty()) {
            std::size_t end = std::min(text.find(','), text.size());
            T* place = nextPlace();
            if (!place || !one.read(place, Trimmed(text.substr(0, end)))) return false;
            text.remove_prefix(std::min(end + 1, text.size()));
        }
        return true;
    }
};

// A list grows by each child that bears its name. One of records is filled by code alone.
template <class T> struct FieldKindOf<List<T>> : ManyFieldKind<T, List<T>> {
    using Many = ManyFieldKind<T, List<T>>;
    static constexpr bool isRecord = false;

    static constexpr FieldKind Make() {
        FieldKind kind = Many::Make(std::numeric_limits<int>::max());
        if constexpr (Many::reads)
            kind.read = [](void* field, std::string_view text) {
                List<T> values;
                if (!Many::ReadEach(text, [&] { return &values.emplace_back(); })) return false;
                Many::In(field) = std::move(values);
                return true;
            };
        if constexpr (Many::binds)
            kind.bind = [](void* field, Object& child) {
                return Many::one.bind(&Many::In(field).emplace_back(), child);
            };
        return kind;
    }
};

// A fixed array fills its first free place.
template <class T, std::size_t N> struct FieldKindOf<Array<T, N>> : ManyFieldKind<T, Array<T, N>> {
    using Many = ManyFieldKind<T, Array<T, N>>;
    static constexpr bool isRecord = FieldKindOf<T>::isRecord;

    static constexpr FieldKind Make() {
        FieldKind kind = Many::Make(N);
        if constexpr (Many::reads)
            kind.read = [](void* field, std::string_view text) {
                Array<T, N> values{};
                std::size_t count = 0;
                if (!Many::ReadEach(text, [&] { return count < N ? &values[count++] : nullptr; }))
                    return false;
                Many::In(field) = std::move(values);
                return true;
            };
        if constexpr (Many::binds)
            kind.bind = [](void* field, Object& child) {
                auto& places = Many::In(field);
                auto free = std::find(places.begin(), places.end(), T());
                return free != places.end() && Many::one.bind(&*free, child);
            };
        if constexpr (isRecord) {
            kind.record = [](void* field, int place) -> void* {
                return place < static_cast<int>(N) ? &Many::In(field)[place] : nullptr;
            };
            kind.fieldOf = Many::one.fieldOf;
        }
        return kind;
    }
};

template <class T> const FieldKind* FieldKind::Of() {
    using Kind = FieldKindOf<T>;
    if constexpr (Kind::reads || Kind::binds || Kind::isRecord) {
        static constexpr FieldKind kind = Kind::Make();
        return &kind;
    } else {
        return nullptr;
    }
}
