#pragma once

// FIELDS names the fields of a type once, in reading order. Template binding, table reading and writing and
// test output all follow from that list:
//
//     struct CAreaData {
//         int nIdx = 0;
//         std::string Code;
//         FIELDS(nIdx, Code)
//     };
//
//     row.VisitFields([](std::string_view name, auto& field) { ... });

#define FIELDS(...)                                                                                          \
    template <class Visitor> void VisitFields(Visitor&& visitor) {                                           \
        static constexpr auto names = SplitFieldNames<CountFields(#__VA_ARGS__)>(#__VA_ARGS__);              \
        VisitEachField(visitor, names.data(), __VA_ARGS__);                                                  \
    }                                                                                                        \
    template <class Visitor> void VisitFields(Visitor&& visitor) const {                                     \
        static constexpr auto names = SplitFieldNames<CountFields(#__VA_ARGS__)>(#__VA_ARGS__);              \
        VisitEachField(visitor, names.data(), __VA_ARGS__);                                                  \
    }

template <class T>
concept HasFields = requires(T& object) {
    object.VisitFields([](std::string_view, auto&) {});
};

// In a list of fields: two arrays of one length whose entries alternate, a0 b0 a1 b1 …
template <class A, class B> struct PairedFields {
    A& first;
    B& second;
};
template <class A, class B> PairedFields<A, B> Pairs(A& first, B& second) { return {first, second}; }

// In a list of fields: texts whose "\n" marks become line breaks.
template <class T> struct LinesField { T& field; };
template <class T> LinesField<T> Lines(T& texts) { return {texts}; }

// In a list of fields: one that files hold as another type than the game does, StoredAs<int>(fFunc).
template <class Stored, class T> struct StoredField {
    using StoredType = Stored;
    T& field;
};
template <class Stored, class T> StoredField<Stored, T> StoredAs(T& field) { return {field}; }

// In a list of fields: those of the base class, as in FIELDS(Inherited<Widget>(this), m_text).
template <class T> struct InheritedFields { T& base; };
template <class T> InheritedFields<T> Inherited(T* self) { return {*self}; }
template <class T> InheritedFields<const T> Inherited(const T* self) { return {*self}; }

constexpr std::size_t CountFields(std::string_view list) {
    std::size_t count = list.empty() ? 0 : 1;
    int depth = 0;
    for (char c : list) {
        if (c == '(' || c == '<') ++depth;
        if (c == ')' || c == '>') --depth;
        if (c == ',' && depth == 0) ++count;
    }
    return count;
}

template <std::size_t N> constexpr std::array<std::string_view, N> SplitFieldNames(std::string_view list) {
    std::array<std::string_view, N> names;
    int depth = 0;
    std::size_t begin = 0, at = 0;
    auto take = [&](std::size_t end) {
        std::string_view name = list.substr(begin, end - begin);
        while (!name.empty() && name.front() == ' ') name.remove_prefix(1);
        // Lines(aDesc) is still the field aDesc.
        if (name.ends_with(')') && name.find(',') == name.npos)
            name = name.substr(name.rfind('(') + 1, name.size() - name.rfind('(') - 2);
        names[at++] = name;
        begin = end + 1;
    };
    for (std::size_t i = 0; i < list.size(); ++i) {
        if (list[i] == '(' || list[i] == '<') ++depth;
        if (list[i] == ')' || list[i] == '>') --depth;
        if (list[i] == ',' && depth == 0) take(i);
    }
    if (N) take(list.size());
    return names;
}

template <class Visitor, class T> void VisitField(Visitor& visitor, std::string_view name, T& field) {
    visitor(name, field);
}
template <class Visitor, class T>
void VisitField(Visitor& visitor, std::string_view, InheritedFields<T>& inherited) {
    inherited.base.VisitFields(visitor);
}

template <class Visitor, class... Fields>
void VisitEachField(Visitor& visitor, const std::string_view* names, Fields&&... fields) {
    (VisitField(visitor, *names++, fields), ...);
}
