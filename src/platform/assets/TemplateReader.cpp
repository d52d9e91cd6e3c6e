/*
 * Turns an XML text into a tree of objects. Make creates the object for an element, and Fill sets
 * its attributes, binds it to a field of something above it and goes on to the inner elements, in
 * that order. Fields that name other objects wait in m_named until the whole tree stands. Mistake
 * throws; Try catches it around a single step, so that one wrong attribute doesn't cost the rest,
 * while the limits on size, depth and count are tested outside Try and end the reading.
 */
#include "platform/assets/AssetKind.h"
#include "platform/assets/Assets.h"
#include "platform/base/Text.h"
#include "platform/scene/Scene.h"

#include <pugixml.hpp>

// Templates as people write them, see content/README.md. A mistake raises where it is found. Inside Try it is
// logged with its line, and what follows is still read; elsewhere it is the end of the whole file.

namespace {

constexpr std::size_t GreatestText = 4 << 20;
constexpr int GreatestDepth = 64;
constexpr int GreatestCount = 20'000;
constexpr int MostMistakes = 200;

template <class... Parts> [[noreturn]] void Mistake(fmt::format_string<Parts...> format, Parts&&... parts) {
    throw std::runtime_error(fmt::format(format, std::forward<Parts>(parts)...));
}

// The setter may take a const reference, so the value is kept in a plain local of the bare type.
// Nothing is set when the text can't be read.
template <class T> bool SetTo(Object& object, void (Object::*set)(T), std::string_view text) {
    std::remove_cvref_t<T> value{};
    if (!ReadValue(text, value)) return false;
    (object.*set)(value);
    return true;
}
// Makes a setter into a function of the one signature that objectAttributes holds.
template <auto Set> bool Read(Object& object, std::string_view text) { return SetTo(object, Set, text); }

bool ReadLayer(Object& object, std::string_view text) {
    int layer = 0;
    if (!ReadValue(text, layer) || layer < 0 || layer > 31) return false;
    object.SetLayerBelow(layer);
    return true;
}

// SetScale is overloaded, so T has to be spelled out to choose one. A text that is no single
// number is tried as a vector.
bool ReadScale(Object& object, std::string_view text) {
    return SetTo<float>(object, &Object::SetScale, text) ||
           SetTo<const Vec3&>(object, &Object::SetScale, text);
}

bool ReadEnabled(Component& component, std::string_view text) {
    bool enabled = true;
    if (!ReadValue(text, enabled)) return false;
    component.SetEnabled(enabled);
    return true;
}

// What can be said of every object, whatever it carries.
struct ObjectAttribute {
    std::string_view name;
    bool (*read)(Object& object, std::string_view text);
};
constexpr ObjectAttribute objectAttributes[] = {
    {"name", Read<&Object::SetName>},
    {"tag", Read<&Object::SetTag>},
    {"layer", ReadLayer},
    {"active", Read<&Object::SetActive>},
    {"at", Read<&Object::SetPosition>},
    {"turn", Read<&Object::SetAngles>},
    {"scale", ReadScale},
};

// The text up to the first dot, and what follows it.
std::pair<std::string_view, std::string_view> SplitAtDot(std::string_view path) {
    // "a.b.c" gives "a" and "b.c"; "a" and "a." both give "a" and nothing. The two min calls keep
    // substr within the text when there is no dot or nothing behind it.
    std::size_t dot = std::min(path.find('.'), path.size());
    return {path.substr(0, dot), path.substr(std::min(dot + 1, path.size()))};
}

int Count(const Object& object) {
    int count = 1;
    for (const Object* child : object.Children()) count += Count(*child);
    return count;
}

Ref<Object> FindDirectlyOrBelow(const Object& object, std::string_view name) {
    Ref<Object> child = object.Find(name);
    return child ? child : object.FindBelow(name);
}

// The nearest of this name: first below the object, then below what is above it.
Ref<Object> FindAround(Object& object, std::string_view name) {
    // The object itself counts first. From a button in a panel, a label beside the button is found
    // in the second round, when the search has moved up to the panel.
    for (Ref<Object> at = &object; at; at = at->Parent()) {
        if (at->Name() == name) return at;
        if (Ref<Object> found = FindDirectlyOrBelow(*at, name)) return found;
    }
    return {};
}

const ComponentType& TypeCalled(std::string_view name) {
    const ComponentType* type = ComponentType::Find(name);
    if (!type) Mistake("there is no component or template called {}", name);
    if (!type->make || !type->copy) Mistake("{} can't stand in a template", name);
    return *type;
}

// A template goes before a component of the same name. An unknown tag throws in TypeCalled, which
// Make catches.
std::unique_ptr<Object> MakeObject(std::string_view tag) {
    if (tag == "Object") return Scene::MakeTemplate("");
    if (Ref<Template> look = As<Template>(AssetForField(tag, IsKind<Template>)))
        return Scene::CopyForTemplate(*look->Root());
    auto object = Scene::MakeTemplate("");
    object->Add(TypeCalled(tag));
    return object;
}

// A field can take a child in two ways: bind puts the object itself in, record opens a part with
// fields of its own, which the child then stands for.
bool TakesChildren(const FieldKind* kind) { return kind && (kind->bind || kind->record); }

class TemplateReader {
public:
    explicit TemplateReader(const AssetSource& source) : m_source(source) {}

    std::unique_ptr<Template> Read();

private:
    // What a mistake is about.
    struct Spot {
        pugi::xml_node element;
        std::string_view attribute;
    };
    // A field that names other objects, which may stand further down.
    struct NamedParts {
        Component* component;
        const ComponentField* field;
        std::string_view names;
        Spot spot;
    };

    std::unique_ptr<Object> Make(pugi::xml_node element);
    void Fill(Object& object, pugi::xml_node element, int depth);
    void SetAttribute(Object& object, std::string_view path, std::string_view text);
    void SetField(Component& component, std::string_view name, std::string_view text);
    void BindNamed(const NamedParts& parts);

    void BindToFieldAbove(Object& child, std::string_view naming, std::string_view path);
    FieldPlace FindFieldAbove(const Object& child, std::string_view name) const;
    void PutInto(FieldPlace place, std::string_view path, Object& child);

    template <class Call> void Try(const Spot& spot, const Call& call);
    int LineOf(const Spot& spot) const;
    int LineAt(std::size_t offset) const;

    // Only referred to, so the source must outlive the reader.
    const AssetSource& m_source;
    // Where the latest Try began. SetField copies it into m_named, so that a mistake found at the
    // end is still logged with the line of its attribute.
    Spot m_spot;
    int m_count = 0;
    int m_mistakes = 0;
    List<NamedParts> m_named;
    Map<const Object*, FieldPlace> m_records;                  // the record that an object stands for
    // The kind belongs to the key because a record and its first field can have the same address.
    std::map<std::pair<void*, const FieldKind*>, int> m_taken; // how many children a field has got
};

std::unique_ptr<Template> TemplateReader::Read() {
    const std::string& text = m_source.bytes;
    if (text.size() > GreatestText) Mistake("too large");
    pugi::xml_document document;
    auto parsed = document.load_buffer(text.data(), text.size(), pugi::parse_default, pugi::encoding_utf8);
    if (!parsed) {
        int line = LineAt(static_cast<std::size_t>(parsed.offset));
        Log::Error(fmt::format("{}:{}: {}", m_source.file, line, parsed.description()));
        return nullptr;
    }

    std::unique_ptr<Object> root = Make(document.document_element());
    // Set before Fill, so that a name attribute on the root still wins.
    root->SetName(m_source.name);
    Fill(*root, document.document_element(), 1);
    for (const NamedParts& parts : m_named) Try(parts.spot, [&] { BindNamed(parts); });
    return std::make_unique<Template>(m_source.name, std::move(root));
}

std::unique_ptr<Object> TemplateReader::Make(pugi::xml_node element) {
    std::unique_ptr<Object> object;
    Try({element, {}}, [&] { object = MakeObject(element.name()); });
    // An empty object takes the place of an unknown one, so that the elements inside it are still
    // read and their mistakes logged.
    if (!object) {
        object = Scene::MakeTemplate("");
        element.remove_attributes(); // what is said of an unknown thing has no meaning
    }
    object->SetName(element.name());
    // A tag that copies a template of 50 objects adds 50, so templates within templates count in
    // full.
    m_count += Count(*object);
    if (m_count > GreatestCount) Mistake("more objects than any template may have");
    return object;
}

void TemplateReader::Fill(Object& object, pugi::xml_node element, int depth) {
    if (depth > GreatestDepth) Mistake("elements stand too deeply inside each other");
    for (pugi::xml_attribute attribute : element.attributes()) {
        std::string_view name = attribute.name();
        // The field attribute is no property of the object; the binding below deals with it.
        if (name != "field") Try({element, name}, [&] { SetAttribute(object, name, attribute.value()); });
    }
    const char* naming = element.attribute("field") ? "field" : "name";
    // The root has nothing above it to be bound to. Binding comes before the inner elements, as
    // these may look for fields in the record this object stands for.
    if (depth > 1)
        Try({element, naming}, [&] { BindToFieldAbove(object, naming, element.attribute(naming).value()); });
    for (pugi::xml_node inner : element.children()) {
        // The parser's default options drop comments and blank text, so what is no element here is
        // real text.
        if (inner.type() != pugi::node_element) {
            Try({inner, {}}, [] { Mistake("texts stand in attributes, not between elements"); });
            continue;
        }
        // Added before it is filled, because the search for a field above goes by Parent. The
        // layer is passed on first too, so that the child's own layer attribute can change it.
        Object& child = Scene::AddToTemplate(object, Make(inner));
        child.SetLayerBelow(object.Layer());
        Fill(child, inner, depth + 1);
    }
}

// A dotted path means a field of a component already there, else something of an inner object,
// else a field of a component that is added now. So of "Light.range" and "Light.color" the first
// adds the component and the second finds it. For inner objects it calls itself, and
// "Panel.Label.active" walks down two steps.
void TemplateReader::SetAttribute(Object& object, std::string_view path, std::string_view text) {
    auto [first, rest] = SplitAtDot(path);
    if (!rest.empty()) {
        for (Component* component : object.Components()) {
            if (component->Type().name == first) return SetField(*component, rest, text);
        }
        if (Ref<Object> child = FindDirectlyOrBelow(object, first)) {
            // "name" both renames the inner object and may bind it; "field" just binds it.
            if (rest != "field") SetAttribute(*child, rest, text);
            if (rest == "field" || rest == "name") BindToFieldAbove(*child, rest, text);
            return;
        }
        return SetField(*object.Add(TypeCalled(first)), rest, text);
    }
    // These go before fields of components, so a component's own field called "name" is reached
    // only with the component's name and a dot.
    for (const ObjectAttribute& attribute : objectAttributes) {
        if (attribute.name != path) continue;
        if (!attribute.read(object, text)) Mistake("{} can't be \"{}\"", path, text);
        return;
    }
    for (Component* component : object.Components()) {
        // The first component that has the field gets it, and a bare "enabled" goes to the first
        // component.
        if (path == "enabled" || component->Type().FindField(path)) return SetField(*component, path, text);
    }
    Mistake("{} has no field {}",
            object.Components().empty() ? "Object" : object.Components()[0]->Type().name, path);
}

// A real field called "enabled" goes before the component's switch. A kind with read is set at
// once; one with bind alone waits in m_named, since the objects it names may not exist yet.
void TemplateReader::SetField(Component& component, std::string_view name, std::string_view text) {
    std::string_view owner = component.Type().name;
    const ComponentField* field = component.Type().FindField(name);
    bool fits = true;
    if (!field && name == "enabled")
        fits = ReadEnabled(component, text);
    else if (!field)
        Mistake("{} has no field {}", owner, name);
    else if (field->kind && field->kind->read)
        fits = field->kind->read(field->In(component), text);
    else if (field->kind && field->kind->bind)
        m_named.push_back({&component, field, text, m_spot});
    else
        Mistake("{}.{} can't be filled by a text", owner, name);
    if (!fits) Mistake("{}.{} can't be \"{}\"", owner, name, text);
}

void TemplateReader::BindNamed(const NamedParts& parts) {
    auto& [component, field, names, spot] = parts;
    // "A, B" binds two objects in this order. A mistake ends the list, but those before it stay
    // bound.
    for (const std::string& entry : Split(names, ',')) {
        std::string_view name = Trimmed(entry);
        Ref<Object> part = FindAround(component->Owner(), name);
        if (!part) Mistake("there is no object {}", name);
        if (!field->kind->bind(field->In(*component), *part))
            Mistake("{}.{} expects a {}, which {} is not", component->Type().name, field->name,
                    field->kind->expects, name);
    }
}

// In "slots.icon" a field attribute names the field "slots" and a part of its record; a name
// attribute is taken whole, dots included.
void TemplateReader::BindToFieldAbove(Object& child, std::string_view naming, std::string_view path) {
    auto [name, rest] = naming == "field" ? SplitAtDot(path) : std::pair(path, std::string_view());
    if (name.empty()) return;
    FieldPlace place = FindFieldAbove(child, name);
    if (place.kind) PutInto(place, rest, child);
    // Other names may be just names.
    else if (naming == "field" || name.starts_with("m_"))
        Mistake("nothing above has a field {}", name);
}

// The nearest object above wins, and on it a record goes before the components. Fields that can't
// take children are passed over, and the search goes on upwards.
FieldPlace TemplateReader::FindFieldAbove(const Object& child, std::string_view name) const {
    for (Ref<Object> above = child.Parent(); above; above = above->Parent()) {
        if (const FieldPlace* record = m_records.Find(above.Get())) {
            FieldPlace part = record->kind->fieldOf(record->field, name);
            if (TakesChildren(part.kind)) return part;
        }
        for (Component* component : above->Components()) {
            const ComponentField* field = component->Type().FindField(name);
            if (field && TakesChildren(field->kind)) return {field->In(*component), field->kind};
        }
    }
    return {};
}

void TemplateReader::PutInto(FieldPlace place, std::string_view path, Object& child) {
    auto& [field, kind] = place;
    int& taken = m_taken[{field, kind}];
    if (taken == kind->places) Mistake("the field takes no more than {}", kind->places);
    if (!kind->record) {
        if (!kind->bind(field, child)) Mistake("the field expects a {}", kind->expects);
        // Counted after the binding, so that an object of the wrong kind uses up no place.
        ++taken;
        return;
    }
    // Each child opens the next record. With field="slots.icon" on the second child, taken is 1,
    // so record 1 is opened and the child is then bound to its part "icon". If that part is a
    // record as well, the child stands for the inner one.
    void* record = kind->record(field, taken++);
    m_records[&child] = {record, kind};
    if (path.empty()) return;
    auto [first, rest] = SplitAtDot(path);
    FieldPlace part = kind->fieldOf(record, first);
    if (!TakesChildren(part.kind)) Mistake("the record has no field {}", first);
    PutInto(part, rest, child);
}

template <class Call> void TemplateReader::Try(const Spot& spot, const Call& call) {
    m_spot = spot;
    try {
        call();
    } catch (const std::exception& mistake) {
        Log::Error(fmt::format("{}:{}: {}", m_source.file, LineOf(spot), mistake.what()));
        // Thrown from the handler, this one isn't caught here and ends the reading at the 200th
        // mistake.
        if (++m_mistakes == MostMistakes) Mistake("more mistakes than anybody would make");
    }
}

int TemplateReader::LineOf(const Spot& spot) const {
    std::string_view text = m_source.bytes;
    std::size_t begin =
        text.find_first_not_of(" \t\r\n", static_cast<std::size_t>(spot.element.offset_debug()));
    // The parser tells where an element stands but not its attributes, so the name is searched for
    // in the text: it must follow a blank and come before "=". In Icon tint="on" on="1" a search
    // for "on" passes over the tag and the value and stops at the attribute. If nothing fits, the
    // element's line is given.
    for (std::size_t at = begin; !spot.attribute.empty() && at != text.npos;
         at = text.find(spot.attribute, at + 1)) {
        std::string_view after = Trimmed(text.substr(at + spot.attribute.size(), 8));
        if (at > begin && std::isspace(static_cast<unsigned char>(text[at - 1])) && after.starts_with('='))
            return LineAt(at);
    }
    return LineAt(begin);
}

// Lines count from 1. An offset beyond the end gives the last line, since substr cuts it off
// there.
int TemplateReader::LineAt(std::size_t offset) const {
    std::string_view before = std::string_view(m_source.bytes).substr(0, offset);
    return static_cast<int>(std::count(before.begin(), before.end(), '\n')) + 1;
}

std::unique_ptr<Asset> ReadTemplateFile(const AssetSource& source) { return TemplateReader(source).Read(); }
ASSET_KIND(".xml", ReadTemplateFile)

}

Ref<Template> ReadTemplate(std::string name, std::string text) {
    // There is no file here, so the name stands in for it in the log lines.
    AssetSource source{.name = name, .file = name, .bytes = std::move(text)};
    std::unique_ptr<Asset> made;
    Guard(name, [&] { made = ReadTemplateFile(source); });
    return As<Template>(Assets::Add(std::move(made)));
}
